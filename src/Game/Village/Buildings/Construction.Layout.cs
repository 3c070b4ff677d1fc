namespace Brindlemoor.Game;

/// <summary>
/// Buildings, put together from their pictures. Those tell where the door is, where smoke and light come from and where people
/// work. A template's number is that of the kind; what only one side village has adds its theme in thousands.
/// </summary>
static class ConstructionLayout
{
    /// <summary>Buildings are a little larger than drawn: people shall look up to them.</summary>
    internal const float Scale = 1.12f;
    /// <summary>The furnace is the largest thing in every village, seen from wherever somebody stands.</summary>
    const float GreatScale = 1.68f;
    /// <summary>Kindle's is a ball, and would look smaller than the others: everybody stands so much farther from it.</summary>
    internal static float Broader => DataManager.Base.Map.Data.MapId == 0 ? 1.17f : 1;
    /// <summary>Kindle has the most homes in the least room: they are smaller, and its fire and its fir rule.</summary>
    internal static float HomeScale => DataManager.Base.Map.Data.MapId == 0 ? 0.9f * Scale : Scale;
    const int MostPlaces = 5;
    /// <summary>In one house.</summary>
    internal const int MostBeds = 4;
    /// <summary>The hero who carries the sick.</summary>
    const int Nurse = 3;

    [Template("Construction/*")]
    static SceneObject? Build(string source)
    {
        if (!int.TryParse(source, out var number) || !Enum.IsDefined((ConstructionType)(number % 1000))) return null;
        var type = (ConstructionType)(number % 1000);
        var looks = Looks(type.ToString());
        if (looks.Length == 0) return null;
        var (last, building) = (looks[^1], Create(type));
        var tiers = looks.Select(Look).ToArray();
        var body = new SceneObject("Body").With([.. tiers.Select(tier => tier.Object)]);
        if (building is GeneratorConstruction home)
        {
            home._shapes = [.. Enumerable.Range(0, MostHomes).Select(shape => Looks($"Home{shape}").Select(Look).ToArray()).TakeWhile(shape => shape.Length > 0)];
            body.With([.. home._shapes.SelectMany(shape => shape).Select(tier => tier.Object)]);
        }
        var site = Site(type);
        var ui = UIConstruction.Build(type);
        var wall = Wall(last);
        var start = Marker("Start", Point(last, "Door"));
        Wing? wing = null;
        if (type is ConstructionType.Generator or ConstructionType.Hospital) body.With(Wing.Build(out wing));
        var places = Apart(Places(type, last), wing != null).Select((at, i) => Place(type, i, at, wing)).ToArray();
        (building._positions, building._posStart, building._wall) = ([.. places], start.Transform, wall);
        building._random = [.. RandomSpots.Where(at => (!IsBed(type) || at.X is > -3 and < -2.5f) && !(type == ConstructionType.Hospital && IsBeforeAnnex(at)))
            .Select((at, i) => Marker($"Spot {i}", at).Transform)];
        // Hens have no garland, and live far out.
        if (type == ConstructionType.ChickenCop) body.With(Lantern(new(-2, -1)));
        if (building is CanteenConstruction canteen) body.With(CanteenLayout.Furnish(canteen));
        if (building is IHuntingPlace hunt) body.With(hunt.Furnish());
        var heroes = new HeroConstruction { _positions = [(building._random[0], -1)] };
        if (building is HospitalConstruction hospital) (hospital.heroes, heroes._positions) = (heroes, [.. heroes._positions, (building._random[4], Nurse)]);
        var friends = building is GardenConstruction garden ? GardenLayout.Furnish(garden, heroes) : [];
        var root = new SceneObject(type.ToString())
        {
            Layer = Layers.Press,
            Components =
            {
                building, ui, new PressConstruction(),
                new BoxCollider { Offset = new(0, last.Rect.Height * Unit(last) * 0.32f),
                    Size = new(last.Rect.Width * Unit(last) * 0.8f, last.Rect.Height * Unit(last) * 0.8f) },
                new ReviewConstruction { _content = body },
                new BuildConstruction { _objSetup = [body, .. places.Select(place => place.Object)], _effRunning = Effects.Builders, _effDone = Effects.Built, _body = body },
                new UpgradeTierConstruction { _tiers = tiers, _effRunning = type == ConstructionType.Furnace ? Effects.FurnaceBuilders : Effects.Builders,
                    _effDone = Effects.Built, _body = body, _resource = type == ConstructionType.Furnace
                        ? "Furnace" : DataManager.Live.Local.Event == RemoteEventType.Dragon ? "Dragon" : "Normal" },
                new UpgradeMachineConstructionManage { _effUpgradeMachine = Effects.Improved, _effLandmark = Effects.Built, _body = body }, new OTConstruction(), heroes,
                new BonusHeroGardenConstruction(), new BonusAutomateHeroConstruction(),
            },
            Children = { site.objYard, friends, body, site.Object, start, wall.Object, places.Select(place => place.Object), building._random.Select(spot => spot.Object), ui._sign },
        };
        if (building is FurnaceConstruction furnace) FurnaceLayout.Dress(furnace, root, [.. tiers.Select(tier => tier.actives[0]!)]);
        if (building is CanteenConstruction) UICanteenConstruction.Dress(root);
        if (building is HuntingConstruction) UIHuntingConstruction.Dress(root);
        return root;
    }

    /// <summary>Shapes that the homes of one village can have.</summary>
    const int MostHomes = 5;
    static readonly Vector2[] RandomSpots = [new(-1.7f, -1.5f), new(0.4f, -1.8f), new(0.9f, -1.7f), new(2, -1.4f), new(-2.6f, -0.8f), new(2.9f, -0.7f), new(-0.6f, -2.3f),
        new(-3.5f, -1.7f), new(3.6f, -1.8f), new(1.8f, -3), new(-2, -3.1f)];

    /// <summary>There the hospital's second house stands, and snow lies against its wall.</summary>
    static bool IsBeforeAnnex(Vector2 at) => at.X is > 0 and < 3 && at.Y > -2;

    /// <summary>Before low beds anybody would hide those who dig there: one stands beside them, on the left.</summary>
    static bool IsBed(ConstructionType type) => type is ConstructionType.GrowPotato or ConstructionType.GrowGrape;

    static float ScaleOf(string picture) =>
        picture.Contains("/Furnace/", StringComparison.Ordinal) ? GreatScale * Broader
        : (IsHome(picture) ? HomeScale : Scale) * (picture.EndsWith("/Lv1", StringComparison.Ordinal) ? Humble : 1);

    static bool IsHome(string picture) => picture.Contains("/Generator/", StringComparison.Ordinal) || picture.Contains("/Home", StringComparison.Ordinal);

    /// <summary>All houses throw shadows of the same length.</summary>
    internal const float Eaves = 1.7f;

    /// <summary>A building of the first tier is smaller, so that the second is seen to be more.</summary>
    const float Humble = 0.88f;

    /// <summary>Of the world, for a pixel of that building.</summary>
    static float Unit(Sprite look) => ScaleOf(look.Name) / Sprite.PixelsPerUnit;

    static BaseConstruction Create(ConstructionType type) => type switch
    {
        ConstructionType.Furnace => new FurnaceConstruction(),
        ConstructionType.Generator => new GeneratorConstruction(),
        ConstructionType.Canteen => new CanteenConstruction(),
        ConstructionType.Hunting => new HuntingConstruction(),
        ConstructionType.HuntingGround => new HuntingGroundConstruction(),
        ConstructionType.FlyingDinosaur => new FlyingDinosaurConstruction(),
        ConstructionType.DragonScaleHarvesting => new DragonScaleHarvestingConstruction(),
        ConstructionType.Hospital => new HospitalConstruction(),
        ConstructionType.Garden => new GardenConstruction(),
        ConstructionType.Tower or ConstructionType.Market or ConstructionType.SlotMachine or ConstructionType.BaseDuring or ConstructionType.MoonPriestess
            or ConstructionType.DragonStatue or ConstructionType.GoldenBoostStatue => new BaseConstruction(),
        _ => new BaseWorkingConstruction(),
    };

    /// <summary>The pictures of a kind from its first tier on, in the colours of the land.</summary>
    static Sprite[] Looks(string type)
    {
        var looks = new List<Sprite>();
        for (var tier = 1; Picture($"Construction/{type}/Lv{tier}") is { } look; tier++) looks.Add(look);
        return [.. looks];
    }

    /// <summary>How a building looks in its present tier.</summary>
    internal static Sprite? LookOf(BaseConstruction building) => LookOf(building, building.Save.Tier);

    /// <summary>A home keeps its shape.</summary>
    internal static Sprite? LookOf(BaseConstruction building, int tier) =>
        (building is GeneratorConstruction home ? At(Looks($"Home{home.Shape}"), tier) : null) ?? At(Looks(building.Entity.Type.ToString()), tier);

    internal static Sprite? LookOf(ConstructionType type) => At(Looks(type.ToString()), 0);

    /// <summary>A small home that only stands there, with smoke and light as all have them.</summary>
    internal static SceneObject Hut()
    {
        var hut = Look(Looks("Generator")[0], 0);
        hut.actives[0]!.Active = true;
        return hut.Object;
    }

    static Sprite? At(Sprite[] looks, int tier) => looks.Length > 0 ? looks[Math.Clamp(tier, 0, looks.Length - 1)] : null;

    /// <summary>A picture in the colours of the land, where it has its own.</summary>
    internal static Sprite? Picture(string name)
    {
        var own = $"Theme/{(DataManager.Base.Map.Data.MapId is < 100 and var road ? road : DataManager.Live.Local.Event)}/{name}";
        return Sprites.Has(own) ? Sprites.Find(own) : Sprites.Has(name) ? Sprites.Find(name) : null;
    }

    /// <summary>The great fire has the largest smoke of all: round clouds, one upon the other, and by night the fire is seen in them.</summary>
    static readonly Emitter Billows = Emitters.Smoke with
    {
        Pictures = ["Effect/Billow0", "Effect/Billow1", "Effect/Billow2"], LitFromBelow = Color.Hex("#FF8C38"), Rate = 2.1f, Life = new(4.3f, 4.6f), Area = new(8, 0),
        Direction = new(84, 96), Speed = new(35, 39), Pull = new(7, -1),
        Size = new(32, 40), Growth = 3.1f, Colors = new((0, Color.Hex("#FFFFFF00")), (0.06f, Color.Hex("#FFFFFFE0")), (0.3f, Color.Hex("#FFFFFFA0")),
            (0.6f, Color.Hex("#FFFFFF48")), (1, Color.Hex("#FFFFFF00"))),
        Most = 10,
    };

    /// <summary>Warmwater's is steam from a spout, and potatoes are dug right behind it.</summary>
    static Emitter FurnaceSmoke => DataManager.Base.Map.Data.MapId == 3
        ? Billows with { Life = new(2.6f, 2.9f), Rate = 2.2f, Size = new(20, 26), Growth = 2.3f, Direction = new(54, 68), LitFromBelow = Color.Hex("#F8D8BC"),
            Colors = new((0, Color.Hex("#FFFFFF00")), (0.08f, Color.Hex("#FFFFFFD8")), (0.5f, Color.Hex("#FFFFFF90")), (1, Color.Hex("#FFFFFF00"))) } : Billows;

    /// <summary>What grows in open earth lies in the night as the meadow around it does.</summary>
    static readonly Color Dusky = Color.Hex("#B4B8DC");

    static Tier Look(Sprite sprite, int tier)
    {
        var look = new SceneObject($"Lv{tier + 1}") { Transform = { LocalScale = new(new Vector2(ScaleOf(sprite.Name)), 1) },
            Components = { new SortingGroup(),
                new SpriteRenderer { Sprite = sprite, Height = 0, Eaves = sprite.Name.Contains("/Furnace/", StringComparison.Ordinal) ? null : Eaves } } };
        // many pass behind the fire and the kitchen, and none of them shall be a ghost
        var isPassed = sprite.Name.Contains("/Furnace/", StringComparison.Ordinal) || sprite.Name.Contains("/Canteen/", StringComparison.Ordinal);
        if (sprite.Points.TryGetValue("Smoke", out var smoke))
            look.Children.Add(new SceneObject("Smoke") { Transform = { LocalPosition = (smoke / Sprite.PixelsPerUnit).At(0) },
                Components = { new Particles { Emitter = sprite.Name.Contains("/Furnace/", StringComparison.Ordinal) ? FurnaceSmoke : Emitters.Smoke, IsApart = isPassed,
                    Behind = isPassed ? 2 : 0 } } });
        Light(look, sprite);
        if (sprite.Name.Contains("/GrowPotato/", StringComparison.Ordinal)) look.Components.Add(new Nightfall { _deep = Dusky });
        // the side villages have no snow, and Kindle's is blue: a white bank would be a slab on it
        if (DataManager.Base.Map.Data.MapId is > 0 and < 100 && Sprites.Has($"{Shape(sprite)}/Bank"))
            look.Children.Add(Thaw.Snowy.Bank(Sprites.Find($"{Shape(sprite)}/Bank"), out _));
        if (sprite.Points.TryGetValue("Blade", out var blade))
            look.Children.Add(new SceneObject("Blade") { Transform = { LocalPosition = (blade / Sprite.PixelsPerUnit).At(0) },
                Components = { new SpriteRenderer { Sprite = Picture($"Work/Blade{tier + 1}"), Order = 1 }, new WorkingBlade() } });
        // however warm its square is, Kindle stays a white village
        if (DataManager.Base.Map.Data.MapId > 0 && Sprites.Has($"{sprite.Name}/Bare"))
        {
            var drips = new Particles { Emitter = Thaw.Snowy.Drips, PlaysAtOnce = false };
            look.With(new Thaw.Snowy(sprite, Sprites.Find($"{sprite.Name}/Bare"), drips)).With(new SceneObject("Drips") { Transform = { LocalPosition = new(0, 0.9f, 0) }, Components = { drips } });
        }
        look.Active = false;
        // what hangs above a kitchen would hide the bowl on its roof, above a furnace its cockerel, and above a lodge its ridge
        var free = isPassed ? 0.9f : sprite.Name.Contains("/Hunting/", StringComparison.Ordinal) ? 0.55f : 0.3f;
        var roof = (sprite.Rect.Y + sprite.Rect.Height) * Unit(sprite) + free;
        // and over a field nothing hangs before the faces of those who work there
        var heads = WorkPoints(sprite).Where(static at => MathF.Abs(at.X) < 1.6f).Select(static at => at.Y + 1.9f).DefaultIfEmpty().Max();
        var part = new Tier { actives = [look], top = new(0, MathF.Max(roof, heads)) };
        new SceneObject($"Tier {tier + 1}").With(part).With(look);
        return part;
    }

    /// <summary>The name that it shares with houses of the same walls: a roof of another colour changes nothing about the windows or the foot.</summary>
    static string Shape(Sprite sprite) => Sprites.Has($"{sprite.Name}/Shine") ? sprite.Name : sprite.Name[sprite.Name.IndexOf("Construction/", StringComparison.Ordinal)..];

    /// <summary>Windows that shine, and what they throw on the snow. The roof stays in the night.</summary>
    static void Light(SceneObject look, Sprite sprite)
    {
        var name = Shape(sprite);
        if (name.StartsWith("Construction/Furnace/", StringComparison.Ordinal)) look.Children.Add(SpotLight2D.Hearth(sprite.Points.GetValueOrDefault("Light") / Sprite.PixelsPerUnit));
        // supper is the warmest place after the fire; where people work a lamp hangs at the door, but none among the animals
        else if (!name.Contains("/HuntingGround/", StringComparison.Ordinal) && sprite.Points.TryGetValue("Door", out var door))
            look.With(name.Contains("/Canteen/", StringComparison.Ordinal) ? [SpotLight2D.Lamp(1.3f, door / Sprite.PixelsPerUnit, 1)]
                : name.Contains("/GrowPotato/", StringComparison.Ordinal) ? [SpotLight2D.Lamp(0.5f, door / Sprite.PixelsPerUnit, 0.3f)]
                : DataManager.Base.Map.Data.MapId == 1 ? Homely(door / Sprite.PixelsPerUnit)
                : [SpotLight2D.Lamp(0.75f, door / Sprite.PixelsPerUnit, IsQuiet ? 0.6f : 0.95f),
                    SpotLight2D.Aura(DataManager.Base.Map.Data.MapId == 2 ? new(6, 3) : new(4, 2), door / Sprite.PixelsPerUnit, IsQuiet ? "#FFB45A70" : "#FFB45AA0")]);
        // a post that stands by itself shines as those along the ways do
        if (sprite.Points.TryGetValue("Lantern", out var lantern)) look.With(SpotLight2D.Halo(1.25f, lantern / Sprite.PixelsPerUnit, isLamp: true));
        // seen from the whole hillside
        if (name.StartsWith("Construction/Tower/", StringComparison.Ordinal) && sprite.Points.TryGetValue("Fire", out var beacon))
            look.With(SpotLight2D.Aura(new(5.4f), beacon / Sprite.PixelsPerUnit, "#FFA040FF"),
                SpotLight2D.Halo(3.4f, beacon / Sprite.PixelsPerUnit, Color.Hex("#FF9A4060")), SpotLight2D.Aura(new(7, 3), new(0, -0.5f), "#FFB45AC0"));
        if (Sprites.Has($"{name}/Thrown")) look.Children.Add(Lit(new() { Sprite = Sprites.Find($"{name}/Thrown"), Order = -1, IsBright = true, IsApart = true }, 0.8f));
        if (Sprites.Has($"{name}/Shine")) look.Children.Add(Lit(new() { Sprite = Sprites.Find($"{name}/Shine"), Order = 1, IsBright = true }));
        // among garlands and blue rock windows have to shine twice, and far out on dark fields
        if (DataManager.Base.Map.Data.MapId is 1 or 2 && Sprites.Has($"{name}/Shine")) look.Children.Add(Lit(new() { Sprite = Sprites.Find($"{name}/Shine"), Order = 1, IsBright = true }));
        if (!name.StartsWith("Construction/Furnace/", StringComparison.Ordinal))
        {
            look.With(Household.Of([.. look.Children], Sprites.Has($"{name}/Shine") ? Sprites.Find($"{name}/Shine") : null, out var panes)).With(panes);
            if (name.Contains("/Home", StringComparison.Ordinal)) Candle(panes, sprite.Points.GetValueOrDefault("Door") / Sprite.PixelsPerUnit);
        }
        if (Sprites.Has($"{sprite.Name}/Thatch")) look.With(Thatch(sprite));
        if (Sprites.Has($"{sprite.Name}/Snow")) look.With(Snowcap(sprite));
    }

    /// <summary>On Haymoor's dark fields walls would be grey without a lamp, and its light is the only gold on the snow.</summary>
    static SceneObject[] Homely(Vector2 door) => [SpotLight2D.Lamp(0.85f, door + new Vector2(0.5f, 0.6f), 1), SpotLight2D.Aura(new(9, 4.2f), door + new Vector2(0.6f, -0.1f), "#FF9030FF"),
        SpotLight2D.Aura(new(5.6f, 2.7f), door + new Vector2(0.5f, -0.1f), "#FFC05CFF")];

    /// <summary>Whoever waits at home for the first fire has one.</summary>
    static void Candle(SceneObject panes, Vector2 door)
    {
        var window = panes.Get<SpriteRenderer>()!;
        (window.IsBright, window.Color) = (true, Color.Hex("#FFB070"));
        panes.With(SpotLight2D.Aura(new(3.8f, 1.9f), door, "#FFA04CB0"));
    }

    /// <summary>Kindle's houses have lights enough in their garlands.</summary>
    static bool IsQuiet => DataManager.Base.Map.Data.MapId == 0;

    static SceneObject Thatch(Sprite house) =>
        new SceneObject("Thatch").With(new SpriteRenderer { Sprite = Sprites.Find($"{house.Name}/Thatch"), IsBright = true }, Straw);

    static SceneObject Snowcap(Sprite house)
    {
        var snow = Sprites.Find($"{house.Name}/Snow")!;
        var cap = new SceneObject("Snow").With(new SpriteRenderer { Sprite = snow, IsBright = true }, Moonlight);
        return DataManager.Base.Map.Data.MapId > 0 && Sprites.Has($"{house.Name}/Bare") ? cap.With(new Thaw.Snowy(snow, null) { Tall = house.Size.Y }) : cap;
    }

    /// <summary>Golden until the last sun has gone, and then dim, with the moon on each bundle: only windows and lamps are bright by night.</summary>
    internal static Sundown Straw =>
        new() { _colors = new((0, Dim), (0.24f, Dim), (0.3f, Color.Hex("#F8BC7000")), (0.69f, Color.Hex("#F8BC7000")), (0.735f, Color.Hex("#FFD084B0")),
            (0.765f, Color.Hex("#FFC08CB8")), (0.82f, Dim), (1, Dim)) };
    static readonly Color Dim = Color.Hex("#B49CB8D0");

    /// <summary>Snow on a roof is rosy in the last sun, and blue as soon as it has gone.</summary>
    internal static Sundown Moonlight =>
        new() { _colors = new((0, Blue), (0.24f, Blue), (0.3f, Blue.WithAlpha(0)), (0.69f, Color.Hex("#FFD4B800")), (0.735f, Color.Hex("#FFD4B870")),
            (0.77f, Color.Hex("#E0B0E850")), (0.82f, Blue), (1, Blue)) };
    static readonly Color Blue = Color.Hex("#A4BCF8B8");

    static SceneObject Lit(SpriteRenderer picture, float strength = 1) => new("Shine") { Components = { picture, new Lamplight { _color = Color.White.WithAlpha(strength), _isLamp = true } } };

    /// <summary>The plot before the building stands, and the building site.</summary>
    static LockConstruction Site(ConstructionType type)
    {
        SceneObject Show(string name) => new(name) { Transform = { LocalScale = new(new Vector2(ScaleOf($"/{type}/")), 1) },
            Components = { new SortingGroup(), new SpriteRenderer { Sprite = Picture($"Construction/{type}/{name}") } } };
        var site = new LockConstruction { objFrame = Show("Ghost"), objUnder = Show("Site"), objYard = Yard(type), posReview = Marker("Price", new(0, 1.6f)), reviewPrb = Effects.Price };
        // Far from the fire nobody would find the builders by night.
        site.objUnder.With(Lantern(new(-2.1f, 0.3f)));
        new SceneObject("Lock").With(site).With(site.objFrame, site.objUnder, site.posReview);
        return site;
    }

    /// <summary>It burns as long as what it stands beside is there, whoever works, and lights that too.</summary>
    static SceneObject[] Lantern(Vector2 at)
    {
        var lantern = LandPiece.Build("Lamp", null, at);
        lantern.Transform.LocalScale /= Scale;
        return [lantern, SpotLight2D.Lamp(1.4f, new(-0.3f, 0), 1)];
    }

    /// <summary>The furnace has its own square, the garden its lawn, Haymoor's sheep and hay have their straw, and its hunter the cabbages.</summary>
    static SceneObject Yard(ConstructionType type)
    {
        const int haymoor = 1;
        var (yard, map) = (new SceneObject("Yard"), DataManager.Base.Map.Data.MapId);
        if (type is ConstructionType.Furnace or ConstructionType.Garden
            || type is ConstructionType.HuntingGround or ConstructionType.GrassCutter or ConstructionType.Hunting && map == haymoor) return yard;
        var snow = Sprites.Find($"Ground/{map}/Yard");
        return yard.With(new SpriteRenderer { Sprite = snow, Order = -201 }, new Thaw.Snowy(snow, Sprites.Find($"{snow!.Name}/Bare")) { Tall = 0 });
    }

    /// <summary>The ground below the walls. Villagers work and queue before them.</summary>
    static LinesModify Wall(Sprite look)
    {
        if (look.Name.Contains("/Furnace/", StringComparison.Ordinal))
        {
            // round, with the steps before it, and nobody hides its fire; behind it people are hidden anyway
            LineModify[] steps = [.. new (float Up, Vector2 Half)[] { (0, new(2.3f, 0.6f)), (-0.2f, new(1.8f, 1)), (-0.6f, new(1.1f, 1.4f)) }
                .Select(static step => (Up: step.Up * Broader, Half: step.Half * Broader))
                .Select(static step => new LineModify { Enabled = false, bounds = [new(0, step.Up)], extents = step.Half, size = step.Half * 2 })];
            var round = new LinesModify { modifies = steps };
            new SceneObject("Wall").With(round).With([.. steps.Select(step => new SceneObject("Step").With(step))]);
            return round;
        }
        var size = ScaleOf(look.Name) / Scale;
        var ground = new LineModify { Enabled = false, bounds = [new(0, 0.2f)], extents = new Vector2(1.35f, 0.55f) * size, size = new Vector2(2.5f, 1.2f) * size };
        // nobody walks through the clay either
        if (look.Name.Contains("/ClayMine/", StringComparison.Ordinal))
            (ground.bounds, ground.extents, ground.size) = ([new(0, -0.15f)], new(1.7f, 0.95f), new(3.4f, 1.9f));
        var wall = new LinesModify { modifies = [ground] };
        var all = new SceneObject("Wall").With(wall, ground);
        // the tavern's eastern wall comes forward
        if (look.Name.StartsWith("Theme/2/Construction/Canteen/", StringComparison.Ordinal))
        {
            var corner = new LineModify { Enabled = false, bounds = [new(1.3f, -0.5f)], extents = new(0.65f, 0.4f), size = new(1.3f, 0.8f) };
            all.With(corner);
            wall.modifies = [ground, corner];
        }
        // Warmwater's kitchen is round, and its foot comes forward
        if (look.Name.StartsWith("Theme/3/Construction/Canteen/", StringComparison.Ordinal))
        {
            var foot = new LineModify { Enabled = false, bounds = [new(0, -0.7f)], extents = new(1.2f, 0.4f), size = new(2.4f, 0.8f) };
            all.With(foot);
            wall.modifies = [ground, foot];
        }
        if (!look.Points.ContainsKey("Wing")) return wall;
        var wing = Point(look, "Wing");
        var beside = new LineModify { Enabled = false, bounds = [wing + new Vector2(0.8f, -0.1f)], extents = new(0.75f, 0.25f), size = new(1.5f, 0.5f) };
        var gable = new LineModify { Enabled = false, bounds = [wing + new Vector2(1.95f, 0.15f)], extents = new(0.45f, 0.4f), size = new(0.9f, 0.8f) };
        all.With(beside, gable);
        wall.modifies = [ground, beside, gable];
        return wall;
    }

    /// <summary>Where people work, as the picture says. Beds lie in the wing, which tells where.</summary>
    static IEnumerable<Vector2> Places(ConstructionType type, Sprite look) => type is ConstructionType.Generator or ConstructionType.Hospital
        ? Enumerable.Repeat(Point(look, "Wing"), MostBeds)
        : WorkPoints(look);

    /// <summary>From the middle of such a house.</summary>
    internal static Vector2 Door(ConstructionType type) => Looks(type.ToString()) is [.., var last] ? Point(last, "Door") : default;

    /// <summary>Where people stand at work in the yards of that kind, and what they work at, from its middle.</summary>
    internal static IEnumerable<Vector2> Workers(ConstructionType type, int most) =>
        type is ConstructionType.Furnace or ConstructionType.Generator or ConstructionType.Hospital or ConstructionType.HuntingGround
            || Looks(type.ToString()) is not [.., var last] ? []
        : Apart(WorkPoints(last).Take(most), areBeds: false).SelectMany(static at => new[] { at, at - new Vector2(0.8f, 0) });

    static IEnumerable<Vector2> WorkPoints(Sprite look) => Enumerable.Range(0, MostPlaces).Select(i => $"Work{i}").Where(look.Points.ContainsKey).Select(name => Point(look, name));

    /// <summary>Whoever would stand behind another one moves aside. In beds nobody stands.</summary>
    static List<Vector2> Apart(IEnumerable<Vector2> places, bool areBeds)
    {
        const float wide = 0.79f, deep = 0.6f, step = 0.1f;
        List<Vector2> found = [];
        foreach (var place in places)
        {
            var at = place;
            // a little to the left, then to the right, then farther
            for (var tries = 1; !areBeds && found.Exists(other => MathF.Abs(other.X - at.X) < wide && MathF.Abs(other.Y - at.Y) < deep); tries++)
                at.X = place.X + (tries % 2 == 0 ? 1 : -1) * (tries + 1) / 2 * step;
            found.Add(at);
        }
        return found;
    }

    /// <summary>Where the wing is built against a house as it looks in its present tier.</summary>
    internal static Vector2 WallOf(BaseConstruction house)
    {
        var looks = house.UpgradeTier!._tiers;
        return Point(looks[Math.Min(house.Save.Tier, looks.Length - 1)].actives[0]!.Get<SpriteRenderer>()!.Sprite!, "Wing");
    }

    static WorkPosition Place(ConstructionType type, int number, Vector2 at, Wing? wing)
    {
        var craft = Crafts.Of(type);
        var content = new SceneObject("Content");
        var place = Create(type, craft, content, wing);
        var root = new SceneObject($"Place {number}") { Transform = { LocalPosition = at.At(0) } }.With(place).With(content);
        if (place is CraftPosition) root.Components.Add(place._ui = new UIWorkPosition());
        if (place.objLock != null) root.With(place.objLock!);
        (place._tranWork, place.objContent, place.skins, place._effSpawnPosition) = (root.Transform, content, [1, 2, 3], Effects.Opened);
        return place;
    }

    static WorkPosition Create(ConstructionType type, Craft craft, SceneObject content, Wing? wing)
    {
        if (wing != null)
        {
            var bed = new BedPosition { _wing = wing!, _snores = new Particles { Emitter = Crafts.Snores, PlaysAtOnce = false } };
            content.With(new SceneObject("Snores") { Transform = { LocalPosition = new(0.3f, 0.5f, 0) } }.With(bed._snores));
            return bed;
        }
        CraftPosition place = type switch
        {
            ConstructionType.ChopWood => new ChopWoodPosition(),
            ConstructionType.ChickenCop => new ChickenCopPosition(),
            ConstructionType.Canteen => new CanteenPosition(),
            _ => new CraftPosition(),
        };
        place._craft = craft;
        place._pictures = craft.Picture.Length == 0 ? [] : [.. craft.Picture.Split(' ').Select(_ => new SpriteRenderer())];
        foreach (var picture in place._pictures) content.With(picture);
        if (type == ConstructionType.GrowPotato) content.Components.Add(new Nightfall { _deep = Dusky });
        var own = $"Work/{type}/{DataManager.Base.Map.Data.MapId}";
        if (!Rigs.Has(own)) own = $"Work/{type}";
        if (Rigs.Has(own)) content.With(new Figure(own) { HasFace = false });
        if (type == ConstructionType.GrassCutter) LandKind.KeepGolden(content);
        // whoever has been served goes round the stove: everybody wants to see what it boils
        if (place is CanteenPosition kitchen)
            content.With(kitchen._stove = new LineModify { Enabled = false, bounds = [new(-0.8f, -0.3f)], extents = new(0.45f, 0.6f), size = new(0.9f, 1.2f) });
        if (craft.Effect is { } emitter)
        {
            place._effect = new Particles { Emitter = emitter, PlaysAtOnce = false };
            content.With(new SceneObject("Effect") { Transform = { LocalPosition = new(-0.8f, 0.35f, 0) } }.With(place._effect));
        }
        return place;
    }

    static Vector2 Point(Sprite sprite, string name) => sprite.Points.GetValueOrDefault(name) * Unit(sprite);
    static SceneObject Marker(string name, Vector2 at) => new(name) { Transform = { LocalPosition = at.At(0) } };
}
