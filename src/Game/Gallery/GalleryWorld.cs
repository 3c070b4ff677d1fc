namespace Brindlemoor.Game;

/// <summary>A corner of the village in which everything that the world can show is to be seen.</summary>
static class GalleryWorld
{
    [Scene("Gallery")]
    static IEnumerable<SceneObject> Build() =>
    [
        new("Camera") { Components = { new Camera() } },
        new("Sun") { Components = { new Light { IsGlobal = true, Color = Color.Hex("#6878CE") } } },
        House("Generator/Lv2", 0, 1),
        House("Canteen/Lv2", 3.4f, 5.5f),
        House("Hospital/Lv2", -3.2f, 5),
        House("WoodCutter/Lv2", 3.2f, -3),
    ];

    static SceneObject House(string picture, float x, float y) => new(picture)
    {
        Transform = { LocalPosition = new Vector3(x, y, 0) },
        Components = { new SortingGroup(), new SpriteRenderer { Sprite = Sprites.Find("Construction", picture) } },
        Children =
        {
            new SceneObject("Light")
            {
                Components = { new Light { Color = Color.Hex("#FFC98A"), InnerRadius = 0.5f, OuterRadius = 4, Intensity = 1.2f } },
            },
        },
    };
}
