/*
 * Builds a scene with a camera, a global light, snow and four houses. Build lists them, and House
 * makes each house from a picture among the Construction sprites. Light, smoke and sparks hang on
 * it as children, which Point places at spots named in the sprite, so another picture moves them
 * without a change here.
 */
namespace Brindlemoor.Game;

/// <summary>A corner of the village in which everything that the world can show is to be seen.</summary>
static class GalleryWorld
{
    [Scene("Gallery")]
    static IEnumerable<SceneObject> Build() =>
    [
        new("Camera") { Components = { new Camera() } },
        new("Sun") { Components = { new Light { IsGlobal = true, Color = Color.Hex("#6878CE") } } },
        new("Snow") { Components = { new Particles { Emitter = Emitters.Snow } } },
        House("Furnace/Lv5", 0, 0.5f),
        House("Canteen/Lv2", 3.4f, 5.5f),
        House("Hospital/Lv2", -3.2f, 5),
        House("WoodCutter/Lv2", 3.2f, -3),
    ];

    static SceneObject House(string picture, float x, float y)
    {
        var sprite = Sprites.Find("Construction", picture);
        return new SceneObject(picture)
        {
            Transform = { LocalPosition = new Vector3(x, y, 0) },
            Components = { new SpriteRenderer { Sprite = sprite } },
            Children =
            {
                new SceneObject("Light")
                {
                    // Relative to the house, so its x and y must not be added; the sparks use this
                    // same point.
                    Transform = { LocalPosition = Point(sprite, "Light") },
                    Components = { new Light { Color = Color.Hex("#FFC98A"), InnerRadius = 0.5f, OuterRadius = 4 } },
                },
                new SceneObject("Smoke")
                {
                    Transform = { LocalPosition = Point(sprite, "Smoke") },
                    Components = { new Particles { Emitter = Emitters.Smoke } },
                },
                new SceneObject("Sparks")
                {
                    Transform = { LocalPosition = Point(sprite, "Light") },
                    Components = { new Particles { Emitter = Emitters.Sparks, Glows = true } },
                },
            },
        };
    }

    /// <summary>
    /// Divides pixels down to units and sets z to 0. Without a sprite or a point of that name the
    /// result is zero, the house's own origin.
    /// </summary>
    static Vector3 Point(Sprite? sprite, string name) =>
        sprite is not null && sprite.Points.TryGetValue(name, out var at) ? (at / Sprite.PixelsPerUnit).At(0) : default;
}
