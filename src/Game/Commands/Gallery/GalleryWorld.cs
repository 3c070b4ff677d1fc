/*
 * Builds a small dusk scene in code: ground, four houses with light, smoke and sparks, three
 * villagers and a bar of buttons. Build puts the tree together from helpers that each return a
 * finished SceneObject, and pictures carry named points that say where land pieces and house
 * effects belong. Villager wires a GalleryVillager to its figure and speech bubble before
 * returning it, as that component uses both without checking. From then on the component runs by
 * itself: frames walk it between two ends, and a tap or the green button makes it stop and greet.
 */
namespace Brindlemoor.Game;

/// <summary>A corner of the village at dusk: what the world can show, and somebody who answers.</summary>
static class GalleryWorld
{
    [Scene("Gallery")]
    static IEnumerable<SceneObject> Build()
    {
        // Kept in a variable because the green button below reaches into this villager to make him
        // answer; the other two answer only to taps on themselves.
        var villager = Villager("Worker/0", "3", new(0.4f, -2.6f), new(3.9f, -2.8f));
        return
        [
            new("Camera") { Transform = { LocalPosition = new(0, 1.2f, 0) }, Components = { new Camera { Size = 10.5f } } },
            new("Sun") { Components = { new Light { IsGlobal = true, Color = Color.Hex("#8A96DC") } } },
            new("Snow") { Components = { new Particles { Emitter = Emitters.Snow } } },
            Ground(),
            House("Furnace/Lv5", 0, 0),
            House("Canteen/Lv2", -3.75f, 5.5f),
            House("WoodCutter/Lv2", 3.75f, 5.5f),
            House("Hospital/Lv2", -3.75f, -5.5f),
            villager,
            Villager("Worker/1", "7", new(-3.9f, 2.5f), new(3.6f, 2.7f)),
            Villager("Worker/0", "12", new(-4.2f, -2.5f), new(-1.2f, -2.6f)),
            Ui.Box("Interface", new Canvas()).With(
                Counters(),
                Ui.Row(24,
                    Ui.Button("Green_Large", "Gallery/Hello", () => villager.Get<GalleryVillager>()!.Answer(), 320),
                    Ui.Button("Blue_Large", "Gallery/Widgets", () => Scenes.Load("Gallery.Buttons"), 320)).At(Align.LowerCenter, 0, 70)),
        ];
    }

    static SceneObject Ground()
    {
        var sprite = Sprites.Find("Ground/0");
        var ground = new SceneObject("Ground") { Components = { new SpriteRenderer { Sprite = sprite, Order = -200 } } };
        // Without the picture there are no points to place anything on, so the bare ground object
        // is returned.
        if (sprite is null) return ground;
        // Points are measured in pixels and divided into world units. The name up to its first
        // space picks the picture, so points called "Tree 1" and "Tree 2" would both show "Tree".
        foreach (var (name, at) in sprite.Points)
            ground.Children.Add(new SceneObject(name)
            {
                Transform = { LocalPosition = (at / Sprite.PixelsPerUnit).At(0) },
                Components = { new SpriteRenderer { Sprite = Sprites.Find("Land", name.Split(' ')[0]) } },
            });
        return ground;
    }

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
                    // Sparks further down use this same point, so they rise from where the light
                    // sits.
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
    /// Turns a picture's named point from pixels into a local position. A missing picture or point
    /// gives zero, which puts the effect at the house's own origin instead of failing.
    /// </summary>
    static Vector3 Point(Sprite? sprite, string name) =>
        sprite is not null && sprite.Points.TryGetValue(name, out var at) ? (at / Sprite.PixelsPerUnit).At(0) : default;

    static SceneObject Villager(string rig, string skin, Vector2 from, Vector2 to)
    {
        var bubble = Ui.Picture("Kit/Speech", "Bubble").With(new Canvas { InWorld = true });
        var villager = new GalleryVillager { From = from, To = to, Bubble = bubble };
        // Keep hands the label to the component, which writes each greeting into it. The tail is
        // ignored by the layout, so the bubble takes its size from the text and the padding.
        bubble.With(new ColumnLayout { Padding = new(30, 18) }, new SizeFitter { Width = Fit.Preferred, Height = Fit.Preferred }, new CanvasGroup { BlocksTaps = false })
            .With(Ui.Text("", 30, ink: true).Keep(out villager._txtBubble), Ui.Picture("Kit/Speech_Tail").At(Align.LowerCenter, 0, -22).With(new LayoutElement { Ignored = true }));
        // The pivot is at the middle of the lower edge, so a longer greeting widens the bubble
        // evenly and its foot stays above his head.
        bubble.Rect.Pivot = new(0.5f, 0);
        bubble.Active = false;
        return new SceneObject("Villager")
        {
            Transform = { LocalPosition = from.At(0) },
            Components = { villager, new BoxCollider { Size = new(1, 1.6f), Offset = new(0, 0.8f) } },
            Children =
            {
                new SceneObject("Body") { Components = { new Figure(rig) { Skin = skin, Animation = "Walk" } } }.Keep(out villager._figure),
                new SceneObject("Above") { Transform = { LocalPosition = new(0, 2.1f, 0) }, Children = { bubble } },
            },
        };
    }

    /// <summary>
    /// The amounts are fixed texts, so this bar needs no save behind it.
    /// </summary>
    static SceneObject Counters() => Ui.Row(18, Counter("Material/Wood", "1.2k"), Counter("Material/Gem", "85"), Counter("Sign/People", "3/8")).At(Align.UpperCenter, 0, -28);

    static SceneObject Counter(string icon, string amount) =>
        Ui.Picture("Kit/Counter").Size(230, 64).With(Ui.Picture(icon).Size(72, 72).At(Align.MiddleLeft, -8, 2), Ui.Text(amount, 36).Fill(60, 4, 16, 4));
}

/// <summary>Walks to and fro and stops to greet whoever taps it.</summary>
sealed class GalleryVillager : Component, IClickable
{
    const float Speed = 0.9f;
    static readonly string[] Greetings = ["Good evening!", "Brr, more wood!", "Soup is ready.", "Mind the ice."];

    /// <summary>
    /// The end he comes from and the one he walks to; they change places whenever he arrives.
    /// </summary>
    internal Vector2 From, To;
    internal SceneObject Bubble = null!;
    internal Label _txtBubble = null!;
    internal Figure _figure = null!;
    int _greeting;
    /// <summary>
    /// Seconds he still stands and waves; at zero or below he walks.
    /// </summary>
    float _rest;

    public void OnClick(Pointer pointer) => Answer();

    public void Answer()
    {
        // Goes through the greetings in order and starts over: the fifth tap has index 4 % 4 = 0
        // and says the first again. A tap during a greeting shows the next one and begins the 2.5
        // seconds anew.
        _txtBubble.Text = Greetings[_greeting++ % Greetings.Length];
        _rest = 2.5f;
        Bubble.Active = true;
        _figure.Skeleton.SetAnimation("Wave", true);
    }

    protected override void OnFrame()
    {
        if (_rest > 0)
        {
            _rest -= Time.Delta;
            // While time is left he stays where he is. In the frame in which it runs out, the
            // bubble closes and he already takes his next step.
            if (_rest > 0) return;
            Bubble.Active = false;
            _figure.Skeleton.SetAnimation("Walk", true);
        }
        var way = To - Transform.Position.XY();
        var step = Speed * Time.Delta;
        // At 60 frames a second a step is 0.9 / 60 = 0.015 units. Once the rest of the way is no
        // longer than that, he turns instead of stepping, which keeps him from overshooting and
        // Normalize from getting a zero vector.
        if (way.Length() <= step) (From, To) = (To, From);
        else Transform.Position += (Vector2.Normalize(way) * step).At(0);
        // Only the body is mirrored, not the whole villager, since the bubble hangs beside it in
        // the tree and its text would be reversed too.
        _figure.Transform.LocalScale = new(way.X < 0 ? -1 : 1, 1, 1);
    }
}
