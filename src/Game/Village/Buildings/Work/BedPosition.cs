namespace Brindlemoor.Game;

/// <summary>A bed behind a window of the house's wing.</summary>
sealed class BedPosition : WorkPosition
{
    internal Particles _snores = null!;
    internal Wing _wing = null!;

    public override void UpdateUI()
    {
        base.UpdateUI();
        _wing.Show(Construction);
    }

    public override void Enter()
    {
        base.Enter();
        _wing.Sleep(Save.Id, Actor);
        _snores.Play();
    }

    public override void Exit()
    {
        base.Exit();
        _wing.Sleep(Save.Id, null);
        _snores.Stop();
    }
}

/// <summary>What a house has at its side for those who live or get well there: it grows with each bed. On the other side lies what only they own.</summary>
sealed class Wing : MonoEntity
{
    /// <summary>What a household keeps outside, in each village something else; the first lies beside the hospital too. Some have no room for any.</summary>
    static readonly string?[][] Things =
    [
        [null, null, null, "Kennel", "Snowman", "YuleTree"],
        [null, null, "Barrow", "Swing", null],
        ["Letters", null, "Game", "Letters", "SharedBench", null],
        [null, "Tub", null, null, "Oranges"],
    ];
    static readonly Vector2 Beside = new(-2.05f, -0.62f);
    /// <summary>Where the neighbour's wall is so near, on the snow before both houses.</summary>
    static readonly Vector2 Before = new(-1.3f, -1.2f);

    /// <summary>A window from the night's side: the bunk in lamplight, who sleeps in it, and his quilt.</summary>
    sealed record Bunk(SceneObject Object, SpriteRenderer Back, Sleeper Sleeper, SpriteRenderer Quilt);

    readonly SpriteRenderer _look = new() { Height = 0, Eaves = ConstructionLayout.Eaves }, _shine = new() { Order = 1, IsBright = true },
        _thatch = new() { IsBright = true }, _snow = new() { IsBright = true }, _thing = new() { Height = 0 };
    SpriteRenderer _panes = null!;
    Thaw.Snowy _bank = null!;
    Bunk[] _bunks = [];

    internal static SceneObject Build(out Wing wing)
    {
        wing = new Wing();
        wing._bunks = [.. Enumerable.Range(0, ConstructionLayout.MostBeds).Select(static _ => Berth())];
        var shine = new SceneObject("Shine").With(wing._shine, new Lamplight());
        var household = Household.Of([shine], null, out var panes);
        wing._panes = panes.Get<SpriteRenderer>()!;
        var house = new SceneObject("House").With(new SortingGroup(), wing._look, household)
            .With(shine, panes, Thaw.Snowy.Bank(null, out wing._bank), new SceneObject("Thatch").With(wing._thatch, ConstructionLayout.Straw),
                new SceneObject("Snow").With(wing._snow, ConstructionLayout.Moonlight))
            .With([.. wing._bunks.Select(static bunk => bunk.Object)]);
        return new SceneObject("Wing") { Active = false }.With(wing).With(house, new SceneObject("Thing").With(wing._thing));
    }

    static Bunk Berth()
    {
        var bunk = new Bunk(new("Bunk") { Active = false }, new() { Order = 2, IsBright = true }, new() { Order = 3, IsBright = true }, new() { Order = 4, IsBright = true });
        bunk.Object.With(bunk.Back, bunk.Sleeper).With(new SceneObject("Quilt").With(bunk.Quilt));
        return bunk;
    }

    internal void Show(BaseConstruction house)
    {
        var beds = house.Save.Positions.Count(static bed => !bed.Lock);
        Object.Active = beds > 0;
        if (beds == 0) return;
        var tier = Math.Min(house.Save.Tier, 2) + 1;
        var picture = $"Generator/Wing{Math.Min(beds, _bunks.Length)}/Lv{tier}";
        if (ConstructionLayout.Picture($"{picture}{Paint(house)}") is not null) picture += Paint(house);
        _look.Sprite = ConstructionLayout.Picture(picture);
        _shine.Sprite = _panes.Sprite = ConstructionLayout.Picture($"{picture}/Shine");
        (_thatch.Sprite, _snow.Sprite) = (ConstructionLayout.Picture($"{picture}/Thatch"), ConstructionLayout.Picture($"{picture}/Snow"));
        _bank.Wear(ConstructionLayout.Picture($"{picture}/Bank"));
        var things = Things[DataManager.Base.Map.Data.MapId % Things.Length];
        var thing = things[house is GeneratorConstruction home ? home.Number % things.Length : 0];
        _thing.Sprite = thing is null ? null : Sprites.Find($"Yard/{thing}");
        _thing.Transform.LocalPosition = (thing is "Letters" or "SharedBench" ? Before : Beside).At(0);
        var (wall, scale) = (ConstructionLayout.WallOf(house), house is GeneratorConstruction ? ConstructionLayout.HomeScale : ConstructionLayout.Scale);
        (_look.Transform.LocalPosition, _look.Transform.LocalScale) = (wall.At(0), new(scale, scale, 1));
        for (var i = 0; i < _bunks.Length; i++)
        {
            var at = _look.Sprite!.Points.GetValueOrDefault($"Bed{i}") / Sprite.PixelsPerUnit;
            _bunks[i].Object.Transform.LocalPosition = at.At(0);
            (_bunks[i].Back.Sprite, _bunks[i].Quilt.Sprite) = (Sprites.Find($"Generator/Bunk{tier}"), Sprites.Find($"Generator/Bunk{tier}/Quilt"));
            if (i < house.Positions.Count) house.Positions[i].Transform.LocalPosition = (wall + at * scale).At(0);
        }
    }

    /// <summary>As the house is painted. Beds of the hospital lie below the same roof as the rest of it.</summary>
    static string Paint(BaseConstruction house) => house is not GeneratorConstruction home ? "/Ward" : home.Shape switch
    {
        1 or 3 => "/Other",
        2 when DataManager.Base.Map.Data.MapId == 0 => "/Third",
        _ => "",
    };

    /// <summary>He is seen in his window, and nowhere else; null: he gets up.</summary>
    internal void Sleep(int bed, Actor? actor)
    {
        var bunk = _bunks[bed];
        if (bunk.Sleeper.Who.Exists()) bunk.Sleeper.Who!.IsHidden = false;
        bunk.Sleeper.Who = actor != null ? actor.Get<Figure>() : null;
        if (bunk.Sleeper.Who.Exists()) bunk.Sleeper.Who!.IsHidden = true;
        bunk.Object.Active = actor != null;
    }
}

/// <summary>The head of somebody on his pillow.</summary>
sealed class Sleeper : WorldGraphic
{
    const string Head = "Head";
    const float Size = 0.46f, Turn = -0.3f, Breath = 0.02f;
    static readonly Vector2 Pillow = new(2, 4);

    internal Figure? Who;

    protected override Rect Reach => new(-60, -20, 120, 110);

    protected override void Draw(Painter painter)
    {
        if (!Who.Exists()) return;
        var size = Size * (1 + Breath * (float)Math.Sin(Time.Now * 1.9));
        painter.Transform = Matrix3x2.CreateScale(size) * Matrix3x2.CreateRotation(Turn) * Matrix3x2.CreateTranslation(Pillow) * painter.Transform;
        Who!.Skeleton.DrawAlone(painter, Head, Color.White);
    }
}
