namespace Brindlemoor.Game;

/// <summary>Turns the picture of a furnace into one that lives, and hangs its warning above it.</summary>
static class FurnaceLayout
{
    /// <summary>In place of the sign with the name.</summary>
    internal static readonly Vector2 Above = new(0, 0.55f);

    static readonly Emitter Embers = Emitters.Sparks with { Burst = 0, Rate = 2.2f, Life = new(1.4f, 2.6f), Speed = new(60, 120), Pull = new(0, 10), Sway = 14, Size = new(5, 8), Most = 8 };

    /// <summary>In the evening Kindle's fly out of the chimney, high above the roofs.</summary>
    static readonly Emitter Flying = Embers with
    {
        Pictures = ["Effect/Glow"], Rate = 6, Life = new(2, 3.6f), Speed = new(70, 130), Sway = 24, Size = new(14, 24), Area = new(30, 14), Most = 20,
    };

    internal static void Dress(FurnaceConstruction furnace, SceneObject root, IReadOnlyList<SceneObject> looks)
    {
        var map = DataManager.Base.Map.Data.MapId;
        var thaw = Sprites.Has($"Ground/{map}/Thaw") ? new Thaw() : null;
        if (thaw != null) thaw._fenced = map switch { 0 => 5.8f, 1 => 12, _ => thaw._fenced };
        // Haymoor's fields lie between its roads, and end there
        if (thaw != null && map == 1) (thaw._sunny, thaw._creeping) = (1.5f, 0);
        if (thaw != null)
            root.With(new SceneObject("Thaw") { Components = { new SpriteRenderer { Sprite = Sprites.Find($"Ground/{map}/Thaw"), Order = -203 }, thaw,
                new Nightfall { _deep = Green(map) } } });
        if (map == 2) thaw?.Object.With(Skies.BehindCastle);
        // a little behind, so that it lies below the grass
        if (thaw != null && Sprites.Has($"Ground/{map}/Rim"))
            thaw.Object.With(new SceneObject("Rim") { Transform = { LocalPosition = new(0, 0.01f, 0) },
                Components = { (thaw._rim = new SpriteRenderer { Sprite = Sprites.Find($"Ground/{map}/Rim"), Order = -203 }) } });
        if (thaw != null && Sprites.Has($"Ground/{map}/Amber"))
            thaw.Object.With(thaw._amber = new("Amber") { Components = {
                new SpriteRenderer { Sprite = Sprites.Find($"Ground/{map}/Amber"), Order = -1, IsBright = true }, new Lamplight(),
                // the later, the more of it sleeps
                new Nightfall { _from = 0.3f, _deep = Color.Hex("#B4A8B0") } } });
        if (thaw != null && Sprites.Has($"Ground/{map}/Frost1")) root.With(Frost(map, thaw));
        for (var tier = 0; tier < looks.Count; tier++) Light(looks[tier], tier, thaw);
        var (warning, sign) = (Warning(), root.Get<UIConstruction>()!);
        furnace.uiFurnace = warning.Get<UIWarningFurnaceConstruction>()!;
        sign.posAlarm = furnace.uiFurnace.objWarning;
        sign._sign.Children.Add(warning);
        // It lights the whole lawn, which keeps its own colour; only the square glows in that of the fire, and warm water would be mud in it.
        var light = Color.Hex(map switch { 1 => "#FFEFA8", 2 => "#FFE2CC", 3 => "#FFFAD4", _ => "#FFE6A8" });
        SceneObject Lit(float x) => new("Lit") { Transform = { LocalPosition = new(x, 0, 0) },
            Components = { new Light { Color = light, OuterRadius = map switch { 0 => 8.5f, 3 => 12.5f, 2 => 7.5f, _ => 10 } } } };
        // The lawn beyond Quarrel's brook would be charcoal between red rock and a blue night.
        SceneObject[] beyond = [];
        if (map == 2 && thaw != null) beyond = [new("Beyond") { Components = { (thaw._beyond = new Light { Color = Color.Hex("#A4E8B4") }) } }];
        // a little behind, so that it lies below what shines in the water; stone and water drink more of it than a lawn
        var glow = new SceneObject("Firelight") { Transform = { LocalPosition = new(0, 0.05f, 0),
            LocalScale = new(new Vector2(map switch { 2 => 1.4f, 3 => 1.45f, _ => 1 }), 1) },
            Components = { new SpriteRenderer { Sprite = Sprites.Find("Effect/Warmth"), Order = -1, IsBright = true },
                new Lamplight { _color = Color.Hex(map switch { 0 => "#FFC07CD8", 2 => "#FFD07CB0", 3 => "#FFB86C58", _ => "#FFC88C98" }) } } };
        // by day too one sees where it is warm
        var embers = new SceneObject("Warmth") { Transform = { LocalPosition = new(0, -1.2f, 0), LocalScale = new(0.95f, 0.95f, 1) },
            Components = { new SpriteRenderer { Sprite = Sprites.Find("Effect/Warmth"), Order = -1, Color = Color.Hex("#FF9C38D0") } } };
        // the air behind it glows, and dark iron stands out against that
        SceneObject[] shine = [Lit(-3.4f), Lit(3.4f), .. beyond, glow, embers,
            .. Skies.IsCrowded(map) ? [SpotLight2D.Aura(new(13, 12), new(0, 2), map == 1 ? "#F4C850A0" : "#F4BC74A0")] : Array.Empty<SceneObject>()];
        root.With(new Fire { objs = [.. shine] }).With(shine);
        var warmth = FirstWarmth.Build();
        if (map == 0 && thaw != null) (thaw._warmth, thaw._hot) = (warmth.Get<FirstWarmth>(), 1);
        root.With(warmth);
    }

    /// <summary>In a basin it is snow above all grass, and below yards and ways. In Kindle it is the swept square, above the ways that lead there.</summary>
    static SceneObject Frost(int map, Thaw thaw)
    {
        var names = Enumerable.Range(1, int.MaxValue).Select(tier => $"Ground/{map}/Frost{tier}").TakeWhile(Sprites.Has);
        Sprite[] looks = [.. names.Select(static name => Sprites.Find(name)!)];
        var snow = new SpriteRenderer { Order = map == 0 ? -200 : -202 };
        thaw._frost = (snow, map == 0 ? [null, .. looks] : [Sprites.Find($"Ground/{map}/Frost0"), .. looks, null]);
        var fire = looks[0].Points.GetValueOrDefault("Fire") / Sprite.PixelsPerUnit;
        thaw._mirrors = [.. looks[^1].Points.Where(static point => point.Key.StartsWith("Mirror", StringComparison.Ordinal))
            .Select(static point => (point.Key, Mirrored(point.Value / Sprite.PixelsPerUnit)))];
        return new SceneObject("Frost") { Transform = { LocalPosition = new(-fire.X, -fire.Y - 0.02f, 0) }, Components = { snow } }
            .With([.. thaw._mirrors.Select(static mirror => mirror.Lights)]);
    }

    /// <summary>What melt water shows of the fire beside it.</summary>
    static SceneObject Mirrored(Vector2 at)
    {
        var water = SpotLight2D.Halo(1, Vector2.Zero, Color.Hex("#2848B8E0"));
        (water.Get<SpriteRenderer>()!.Size, water.Get<SpriteRenderer>()!.Order) = (new(1.7f, 0.7f), -1);
        var lights = new SceneObject("Mirror") { Transform = { LocalPosition = at.At(0), LocalScale = new(0.7f, 0.7f, 1) } }.With(water);
        // a little before the water, with a spark in its middle
        foreach (var (size, white) in new[] { (new Vector2(0.7f, 0.42f), 0), (new Vector2(0.3f, 0.2f), 0.6f) })
        {
            var fire = SpotLight2D.Halo(1, new(0, -0.03f), Color.Lerp(Color.Hex("#FFC45C"), Color.White, white));
            (fire.Get<SpriteRenderer>()!.Size, fire.Get<SpriteRenderer>()!.Order) = (size, -1);
            lights.With(fire);
        }
        return lights;
    }

    /// <summary>Grass stays green in firelight, and Kindle's snow white.</summary>
    internal static Color Green(int map) => Color.Hex(map switch { 2 => "#7CCCB4", 0 => "#DCD8F8", 1 => "#D0F0C4", 3 => "#B0F4A8", _ => "#B4F4C4" });

    /// <summary>What its light finds by night.</summary>
    static SceneObject Glowing(string name, Sprite? lit, Vector3 at) => new(name)
    {
        Transform = { LocalPosition = at }, Components = { new SpriteRenderer { Sprite = lit, Order = 1, IsBright = true }, new Lamplight() },
    };

    static void Light(SceneObject look, int tier, Thaw? thaw)
    {
        var picture = look.Get<SpriteRenderer>()!;
        var mouth = picture.Sprite!.Points.GetValueOrDefault("Fire") / Sprite.PixelsPerUnit;
        (picture.IsBright, picture.Height) = (true, null);
        // copper would be brown in the blue that iron and enamel turn to; Kindle's iron stays dark and cold around its fire
        look.Components.Add(new Nightfall { _deep = Color.Hex(DataManager.Base.Map.Data.MapId switch { 0 => "#DCC8D0", 1 => "#FFDCA8", 2 => "#F4D4DC", 3 => "#F8D4B4", _ => "#C4AAE4" }), _cold = Color.Hex("#D4E0FF") });
        var sparks = new Particles { Emitter = Emitters.Sparks, Glows = true };
        look.Children.Add(new SceneObject("Sparks") { Transform = { LocalPosition = (mouth + new Vector2(0, 0.3f)).At(0) }, Components = { sparks } });
        var hearth = look.GetInChildren<SpotLight2D>(true)!;
        // a few even when it burns quietly; they go out with its light
        hearth.Object.Children.Add(new SceneObject("Embers") { Transform = { LocalPosition = new(0, 0.5f, 0) }, Components = { new Particles { Emitter = Embers, Glows = true } } });
        if (DataManager.Base.Map.Data.MapId == 0) hearth.Object.With(new SceneObject("Flying")
        {
            Transform = { LocalPosition = (picture.Sprite.Points.GetValueOrDefault("Smoke") / Sprite.PixelsPerUnit - hearth.Transform.LocalPosition.XY()).At(0) },
            Components = { new Particles { Emitter = Flying, Glows = true, Order = 3 },
                new Sundown { _colors = new((0, Color.White), (0.26f, Color.White), (0.32f, Color.White.WithAlpha(0)), (0.68f, Color.White.WithAlpha(0)),
                    (0.74f, Color.White), (1, Color.White)) } },
        });
        var rims = ConstructionLayout.Picture($"Construction/Furnace/Lv{tier + 1}/Firelit")!;
        if (ConstructionLayout.Picture($"Construction/Furnace/Lv{tier + 1}/Floodlit") is { } floodlit) hearth.Object.With(Glowing("Floodlight", floodlit, -hearth.Transform.LocalPosition));
        // by night nothing in the village is as bright as the heart of its fire, and its flames keep their edges
        hearth.Object.With(new SceneObject("Heart")
        {
            Transform = { LocalPosition = (mouth + new Vector2(0, 0.14f) - hearth.Transform.LocalPosition.XY()).At(0) },
            Components = { new SpriteRenderer { Sprite = Sprites.Find("Effect/Glow"), Size = new(0.66f, 0.42f), Order = 2, IsBright = true }, new Lamplight { _color = Color.Hex("#FFF4B4D0") } },
        }, Glowing("Rims", rims, -hearth.Transform.LocalPosition));
        if (rims.Points.TryGetValue("Lamp", out var lamp))
        {
            var at = lamp / Sprite.PixelsPerUnit - hearth.Transform.LocalPosition.XY();
            hearth.Object.With(SpotLight2D.Aura(new(5.4f, 4.8f), at, "#FFB04C90"), Glowing("Crown", ConstructionLayout.Picture("Construction/Furnace/Crown"), at.At(0)));
        }
        var figure = new Figure($"Fire/{DataManager.Base.Map.Data.MapId}/{tier}") { Order = 1, IsBright = true };
        look.Components.Add(figure);
        look.Components.Add(new FurnaceObject { sa = figure, _thaw = thaw, _tier = tier, _light = hearth,
            _smoke = look.GetAllInChildren<Particles>(true).First(p => p != sparks && p.Emitter != Embers && p.Emitter != Flying), _sparks = sparks });
    }

    /// <summary>Says that the fire is out, or for how many minutes the fuel still lasts.</summary>
    static SceneObject Warning()
    {
        var ui = new UIWarningFurnaceConstruction();
        var bubble = UIBubbleConstruction.Plate("Kit/Sign_Trouble", Ui.Picture("Furnace/Off").Keep(out ui._icon).Size(60, 60), Ui.Text("", 38).Keep(out ui._txtMinutes))
            .With(new ScaleMotion { check = CheckType.Forever, start = new(0.94f, 0.94f, 1), duration = 0.6f });
        ui.objWarning = bubble;
        return new SceneObject("Warning") { Rect = { Size = Vector2.Zero }, Transform = { LocalPosition = Above.At(0) }, Components = { ui }, Children =
        {
            new SceneObject("Sign") { Rect = { Size = new Vector2(150, 150) } }.With(new Canvas { InWorld = true, TakesTaps = false }).With(bubble),
        } };
    }
}
