namespace Brindlemoor.Game;

/// <summary>Turns the picture of a furnace into one that lives, and hangs its warning above it.</summary>
static class FurnaceLayout
{
    /// <summary>In place of the sign with the name.</summary>
    static readonly Vector2 Above = new(0, 0.55f);

    static readonly Emitter Embers = Emitters.Sparks with { Burst = 0, Rate = 2.2f, Life = new(1.4f, 2.6f), Speed = new(60, 120), Pull = new(0, 10), Sway = 14, Size = new(5, 8), Most = 8 };

    internal static void Dress(FurnaceConstruction furnace, SceneObject root, IReadOnlyList<SceneObject> looks)
    {
        var thaw = Sprites.Has($"Ground/{DataManager.Base.Map.Data.MapId}/Thaw") ? new Thaw { _isStubble = DataManager.Base.Map.Data.MapId == 1 } : null;
        if (thaw != null) root.With(new SceneObject("Thaw") { Components = { new SpriteRenderer { Sprite = Sprites.Find($"Ground/{DataManager.Base.Map.Data.MapId}/Thaw"), Order = thaw._isStubble ? -201 : -202 }, thaw } });
        for (var tier = 0; tier < looks.Count; tier++) Light(looks[tier], tier, thaw);
        var (warning, sign) = (Warning(), root.Get<UIConstruction>()!);
        furnace.uiFurnace = warning.Get<UIWarningFurnaceConstruction>()!;
        sign.posAlarm = furnace.uiFurnace.objWarning;
        sign._sign.Children.Add(warning);
        // grass is green by day; gold over warm water would be mud, and the rock below it stays dark
        var (wide, strong, late, far, up) = DataManager.Base.Map.Data.MapId switch { 2 => (1.1f, 0.5f, "#FFDCA8B0", 1.5f, 1.2f), 3 => (1, 0.3f, "#FFDCA498", 1, 0f), _ => (1.9f, 0.62f, "#FFDCB498", 1.8f, 0) };
        var warmth = new SceneObject("Warmth") { Transform = { LocalPosition = new(0, -0.45f, 0), LocalScale = new(wide, wide, 1) }, Components = { new SpriteRenderer { Sprite = Sprites.Find("Effect/Warmth"), Order = -198 }, new Lamplight { _color = Color.White.WithAlpha(strong), _from = Thaw.Sunset } } };
        // by night grass would be mud without it
        var firelight = new SceneObject("Firelight") { Transform = { LocalPosition = new(0, up, 0), LocalScale = new(far, far, 1) }, Components = { new SpriteRenderer { Sprite = Sprites.Find("Effect/Warmth"), Order = -1, IsBright = true }, new Lamplight { _color = Color.Hex(late), _from = Thaw.Sunset } } };
        root.With(new Fire { objs = [warmth, firelight] }).With(warmth, firelight);
    }

    static void Light(SceneObject look, int tier, Thaw? thaw)
    {
        var picture = look.Get<SpriteRenderer>()!;
        var mouth = picture.Sprite!.Points.GetValueOrDefault("Fire") / Sprite.PixelsPerUnit;
        picture.Sprite = null;
        var sparks = new Particles { Emitter = Emitters.Sparks, Glows = true };
        look.Children.Add(new SceneObject("Sparks") { Transform = { LocalPosition = (mouth + new Vector2(0, 0.3f)).At(0) }, Components = { sparks } });
        var hearth = look.GetInChildren<SpotLight2D>(true)!;
        // a few even when it burns quietly; they go out with its light
        hearth.Object.Children.Add(new SceneObject("Embers") { Transform = { LocalPosition = new(0, 0.5f, 0) }, Components = { new Particles { Emitter = Embers, Glows = true } } });
        var figure = new Figure($"Fire/{DataManager.Base.Map.Data.MapId}/{tier}");
        look.Components.Add(figure);
        look.Components.Add(new FurnaceObject { sa = figure, _thaw = thaw, _tier = tier, _light = hearth, _smoke = look.GetAllInChildren<Particles>(true).First(p => p != sparks && p.Emitter != Embers), _sparks = sparks });
    }

    /// <summary>Says that the fire is out, or for how many minutes the fuel still lasts.</summary>
    static SceneObject Warning()
    {
        var ui = new UIWarningFurnaceConstruction();
        var bubble = UIBubbleConstruction.Plate("Kit/Sign_Trouble", Ui.Picture("Furnace/Off").Keep(out ui._icon).Size(60, 60), Ui.Text("", 38).Keep(out ui._txtMinutes)).With(new ScaleMotion { check = CheckType.Forever, start = new(0.94f, 0.94f, 1), duration = 0.6f });
        ui.objWarning = bubble;
        return new SceneObject("Warning") { Rect = { Size = Vector2.Zero }, Transform = { LocalPosition = Above.At(0) }, Components = { ui }, Children =
        {
            new SceneObject("Sign") { Rect = { Size = new Vector2(150, 150) } }.With(new Canvas { InWorld = true, TakesTaps = false }).With(bubble),
        } };
    }
}
