namespace Brindlemoor.Game;

/// <summary>What sets a kind of tree, rock or lamp apart from others. Most have nothing of their own.</summary>
sealed record LandKind
{
    /// <summary>The moon draws its edges once the last red is gone.</summary>
    static readonly LandKind Plain = new() { Late = 0.36f };
    static readonly Color Backdrop = Color.Hex("#C8D6F0");
    /// <summary>Its lamp lights whoever sells, and the snow before the counter.</summary>
    static readonly LandKind Stall = new()
    {
        Tone = Backdrop, Shine = Color.White, Lantern = static (name, at) => name == "Lantern" ? SpotLight2D.Halo(1, at)
            : SpotLight2D.Halo(1.1f, at, Color.Hex("#FFB85058")).With(SpotLight2D.Aura(new(3.4f, 1.5f), new(0, -2.1f), "#FFC468A0")),
        Light = static (stall, _, _) =>
        {
            // they sell most to those who come from work
            foreach (var part in stall.Children)
                if (part.Get<SpotLight2D>() is { } pool) pool._early = 0.6f;
            Open(stall.With(SpotLight2D.Aura(new(5.4f, 2.9f), new(-0.3f, -0.5f), "#FFB858FF")));
        },
    };

    /// <summary>Blue light would turn gold to olive: by night it is dusky, with an edge in the moon.</summary>
    static readonly LandKind Golden = new() { Shine = Color.Hex("#E4DCF0D0"),
        Light = static (hay, _, _) => hay.Components.Add(new Nightfall { _deep = Color.Hex("#C8B0D0") }) };

    /// <summary>Blue light would turn copper to grey: they have colours of their own at any hour, and by night the moon finds their edge.</summary>
    static readonly LandKind Autumnal = new() { IsNear = true, Shine = Color.Hex("#FFF4EC70"), Late = 0.34f, Light = static (trees, _, _) =>
    {
        KeepColours(trees, Skies.Leaves);
        if (Sprites.Has($"Land/{trees.Name}/Rim")) trees.With(Skies.LastSun(trees.Name));
    } };

    /// <summary>So wide a wood has no side in the sun and none in the shade, and between the fire and a low sun the snow on it would be sand: it has the colours of the sky.</summary>
    static readonly LandKind Wood = new() { Shine = Color.White, Late = Plain.Late, Light = static (wood, _, at) => KeepColours(wood, Skies.Spruces(at)) };

    /// <summary>No lamp stands beside it: by night its flowers are as dark as their leaves.</summary>
    static readonly LandKind Asleep = Plain with { Light = static (bed, _, _) => bed.Components.Add(new Nightfall { _from = Plain.Late, _deep = Color.Hex("#B0A8DC") }) };

    /// <summary>Somebody who goes home before it is dark. No lamp stands beside what he leaves there.</summary>
    static readonly LandKind Busy = new() { IsFlat = true, IsByDay = true, Light = static (somebody, _, _) =>
    {
        Faced(somebody);
        somebody.Components.Add(new Nightfall { _from = Plain.Late, _deep = Color.Hex("#8C88C8") });
    } };

    /// <summary>At the edge of the woods, in the last light that finds them.</summary>
    static readonly LandKind Shy = new() { IsSight = true, Shine = Color.Hex("#C4CCFFC0"), IsNear = true,
        Light = static (animal, _, _) => Faced(KeepColours(animal, Skies.Furs)) };

    /// <summary>The near side of a bridge: people walk behind it.</summary>
    const string Rail = "Rail";
    const string Bridge = "Bridge";

    /// <summary>By name, without the number of the drawing where all of a kind are alike.</summary>
    static readonly IReadOnlyDictionary<string, LandKind> Special = new Dictionary<string, LandKind>
    {
        ["GreatFir"] = new() { Size = 1.16f, Lantern = Bauble, Shine = Color.White, Light = Festive },
        // Nobody walks right before their lantern.
        ["Quarrellers"] = new() { Size = 0.82f, Front = -0.6f, Room = new(1.75f, 1.5f), Shine = Color.Hex("#FFFFFFE0"), Light = static (two, sprite, at) =>
        {
            Duskier(two, sprite, at);
            two.With(SpotLight2D.Aura(new(5, 2.4f), new(0, -0.1f), "#FFB858B0"));
        } },
        // The great fire finds it from afar, and somebody is at home.
        ["Windmill"] = new() { Size = 1.02f, Room = new(1.8f, 1.05f), Shine = Color.Hex("#FFF4E8D8"),
            Lantern = static (name, at) => name is "LanternDoor" ? SpotLight2D.Halo(2, at, Color.Hex("#FFC458C0")) : SpotLight2D.Halo(name is "LanternRoom" ? 1.5f : 1, at, Color.Hex("#FFC868E8")),
            Light = static (mill, _, _) => mill.With(SpotLight2D.Aura(new(5, 2.4f), new(-0.2f, -0.9f),
                "#FFB850E0")).Components.Add(new Nightfall { _deep = Color.Hex("#A090B8") }) },
        // between its leaves the sun would draw dashes on the snow
        ["Bamboo"] = new() { IsFlat = true, Late = Plain.Late, Shine = Color.White },
        ["Thicket"] = new() { IsFlat = true, Late = Plain.Late, IsNear = true, Shine = Color.White },
        ["Poplar"] = Autumnal, ["Poplars"] = Autumnal, ["Copse"] = Autumnal, ["Avenue"] = Autumnal, ["Quickset"] = Autumnal,
        // they are dark, and frame what one sees between them
        ["Maples"] = Autumnal with { Size = 0.94f, Light = static (trees, _, _) => KeepColours(trees, Skies.Framing),
            Lantern = static (_, at) => SpotLight2D.Halo(4.4f, at, Color.Hex("#FF6A1CA0")).With(SpotLight2D.Halo(1.1f, Vector2.Zero, Color.Hex("#FFC040"))) },
        ["Rick"] = Golden, ["Stook"] = new() { Shine = Color.Hex("#FFF8F4C0"), Late = 0.36f, Light = static (stook, _, _) => KeepColours(stook, Skies.Sheaves) },
        // golden as long as the fire burns between them
        ["Benches1"] = new() { Light = static (bales, _, _) =>
        {
            bales.Get<SpriteRenderer>()!.IsBright = true;
            bales.Components.Add(new Nightfall { _deep = Color.Hex("#E4B890"), _cold = Color.Hex("#7874A8") });
        } },
        ["Blossoms"] = new() { Shine = Color.Hex("#FFC4D8D0"),
            Light = static (trees, _, _) => KeepColours(trees, Skies.Petals).With(SpotLight2D.Aura(new(4.4f, 2.2f), new(0.1f, -0.2f), "#FFB858D0")) },
        // It is too wide for one side of it to lie in the shade.
        ["Wheat"] = new() { IsFlat = true, IsNear = true, Shine = Color.Hex("#F4E0E4D8"), Late = 0.28f,
            Light = static (wheat, _, _) => KeepColours(wheat, Skies.Ears).With(Skies.LastSun(wheat.Name)) },
        ["CarvedPumpkin"] = new() { Shine = Color.White, Lantern = static (_, at) => SpotLight2D.Halo(1.2f, at, Color.Hex("#FF7A1C20")),
            Light = static (pumpkin, _, _) => Faced(pumpkin.With(SpotLight2D.Aura(new(3.4f, 2), new(0, -0.15f), "#FFA848C0"))) },
        // nobody walks over the cloth
        ["Picnic"] = new() { IsFlat = true, IsByDay = true, Light = static (picnic, _, _) =>
            Faced(picnic.With(new LineModify { bounds = [new(0, 0.1f)], extents = new(1.8f, 0.9f), size = new(3.6f, 1.8f) })) },
        ["Weeding"] = Busy, ["Playmate"] = Busy, ["Kindling"] = Busy,
        ["Lamb"] = new() { Light = static (lamb, _, _) => Faced(lamb) },
        // Nobody walks through the horse. Its lantern shows the field, and that at the gate what the sheep eat: gold is brown without a light.
        ["Haywain"] = new() { IsFlat = true, Lantern = static (_, at) => SpotLight2D.Halo(3, at, Color.Hex("#FFA040A0")).With(SpotLight2D.Halo(1.3f, Vector2.Zero)),
            Light = static (wain, _, _) => { wain.Components.Add(new Nightfall { _deep = Color.Hex("#ECD4E0") }); wain.With(new LineModify { bounds = [new(0.1f, 0.3f), new(-2.3f, 0.9f)],
                extents = new(1.4f, 0.4f), size = new(2.8f, 0.8f) })
                .With(SpotLight2D.Build(2.4f, new(-0.4f, 0.2f)), SpotLight2D.Aura(new(7.4f, 3.4f), new(-0.2f, -0.1f), "#FFB850E0"),
                    SpotLight2D.Aura(new(5, 2.4f), new(0.4f, -0.1f), "#FFD070FF")); } },
        ["FoldGate"] = new() { IsFlat = true, Light = static (gate, _, _) => gate.With(SpotLight2D.Build(1.5f, new(0.9f, 2.5f), 0.85f), SpotLight2D.Aura(new(11.4f, 7), new(1.2f, 2.7f), "#FFBC60E0")) },
        ["Covert"] = new() { Shine = Color.White, Light = static (covert, _, _) => OnGround(covert, "Land/RootedEarth").With(SpotLight2D.Aura(new(7.4f, 3.4f), new(0, -0.7f), "#FFBC60B0")) },
        ["Farmyard"] = new() { Lantern = static (_, at) => SpotLight2D.Halo(1.3f, at), Light = static (yard, _, _) => Faced(yard.With(SpotLight2D.Aura(new(7, 3.6f), new(0.3f, -0.1f), "#FFBC60D0"))) },
        ["Scarecrow"] = new() { IsFlat = true, IsNear = true, Shine = Color.White,
            Lantern = static (_, at) => SpotLight2D.Halo(3.6f, at, Color.Hex("#FFA03C34")).With(SpotLight2D.Halo(1.6f, Vector2.Zero)),
            Light = static (scarecrow, _, _) =>
            {
                scarecrow.Get<SpriteRenderer>()!.Height = 0;
                KeepColours(scarecrow, new Nightfall { _from = 0.34f, _deep = Color.Hex("#F4D8C4") }).With(SpotLight2D.Aura(new(7, 3), new(0.8f, 0), "#FFAC48F0"));
            } },
        ["FlowerbedRed"] = Asleep, ["FlowerbedBlue"] = Asleep, ["Heather"] = Asleep,
        ["RedFence"] = new() { Shine = Color.Hex("#FFE4CCD8"), Lantern = static (_, at) => SpotLight2D.Halo(1.6f, at),
            Light = static (fence, _, _) => fence.With(SpotLight2D.Build(1.1f, new(0.6f, -1.4f), 0.9f)) },
        ["HayRack"] = new() { Light = static (rack, _, _) => rack.With(SpotLight2D.Aura(new(7, 4.2f), new(0, -0.4f), "#FFB058F0")) },
        ["SnowCapybara"] = new() { Light = static (animal, _, _) =>
        {
            Faced(animal);
            animal.Components.Add(new Nightfall { _deep = Color.Hex("#98B0DC") });
        } },
        ["Playground"] = new() { Light = static (snowman, _, _) => Faced(snowman) },
        ["Igloo"] = new() { IsSight = true, Shine = Color.White, Light = static (igloo, _, _) =>
        {
            Faced(igloo);
            igloo.Components.Add(new Nightfall { _from = Plain.Late, _deep = Color.Hex("#A4AADC") });
        } },
        ["Sledge"] = new() { Shine = Color.White },
        ["SnowLight"] = new() { Shine = Color.White, Lantern = static (_, at) => SpotLight2D.Halo(1.1f, at)
            .With(SpotLight2D.Aura(new(3.6f, 1.9f), new(0, -0.2f), "#FFB458E0")) },
        ["Slope"] = new() { IsSight = true, IsFlat = true, Lantern = Bauble, Shine = Color.White,
            Light = static (run, _, _) => Faced(OnGround(run, "Land/Hill")
                // below the rope from its first lantern to its last
                .With([.. new Vector2[] { new(0.1f, 2.1f), new(0.8f, 1.3f), new(1.6f, 0.6f), new(2.5f, 0.1f) }
                    .Select(static at => SpotLight2D.Aura(new(3, 1.5f), at, "#FFC080B0")),
                    SpotLight2D.Aura(new(8.6f, 4.6f), new(-0.6f, 0.4f), "#FFB070A0"), SpotLight2D.Lamp(1.5f, new(-0.4f, 0.6f), 1)])) },
        ["KitchenGarden"] = new() { Shine = Color.White, Lantern = static (name, at) => name == "Lantern" ? SpotLight2D.Halo(0.7f, at) : SpotLight2D.Halo(1.3f, at, Color.Hex("#FF7A1C50")) },
        // the last sun would turn fur, faces and stones to one red
        ["Baths"] = new() { Shine = Color.Hex("#F4F4FFB0"), Light = static (bath, _, _) => Soak(bath, Color.Hex("#DCE6EA")) },
        ["Orchard"] = new() { Tone = Color.Hex("#D0DCE4"), Shine = Color.White, Late = 0.26f },
        // so near to the fire its fur would be bleached
        ["Bathers"] = new() { Shine = Color.White, Light = static (bather, _, _) => bather.Components.Add(new Nightfall { _deep = Color.Hex("#CCA88C") }) },
        ["Guests"] = new() { Shine = Color.White },
        [Rail] = new() { IsFlat = true, Lantern = static (_, at) => SpotLight2D.Halo(1.1f, at).With(SpotLight2D.Aura(new(2.6f, 1.3f), new(0, -0.2f), "#FFBE64C0")) },
        [Bridge] = new() { IsFlat = true },
        ["Sleeper"] = new() { IsSight = true, Size = 0.64f, Tone = Color.White.WithAlpha(0.88f), IsFlat = true, Shine = Color.Hex("#D8E4FFC0") },
        ["Cocoa"] = Stall, ["Toys"] = Stall, ["Bakery"] = Stall, ["StallRed"] = Stall, ["StallBlue"] = Stall,
        // White feathers show every light.
        ["GoosePond"] = new() { Size = 0.94f, IsFlat = true, Shine = Color.Hex("#D4DCFFC8"),
            Light = static (pond, _, _) => OnGround(pond, "Land/GooseIce").With(SpotLight2D.Lamp(1, new(0, 0.6f), 0.4f, Color.Hex("#7CA8FF"))) },
        ["SnowWar"] = new() { Size = 1.2f, Shine = Color.White, Lantern = Sided, Light = Volley },
        // Brass is gold in the light of its lanterns.
        ["GreatBell"] = new() { Size = 0.84f, Shine = Color.White,
            Lantern = static (name, at) => name == "LanternBelow" ? SpotLight2D.Halo(1.7f, at, Color.Hex("#FFD070D0")) : SpotLight2D.Halo(1.2f, at, Color.Hex("#FF7A4890")),
            Light = static (bell, _, _) => Snowbound(bell.With(SpotLight2D.Lamp(0.9f, new(0, 0.3f), 1, Color.Hex("#FFC890")),
                // the last sun finds it too
                SpotLight2D.Aura(new(6.4f, 3), Vector2.Zero, "#FF9450C0")), Plain.Late) },
        // somebody has hung a lantern in its mouth
        ["GreatHorn"] = new() { Size = 0.86f, Shine = Color.Hex("#FFF4E0E0"),
            Lantern = static (_, at) => SpotLight2D.Halo(2.2f, at, Color.Hex("#FFB450A0")).With(SpotLight2D.Halo(0.8f, Vector2.Zero)),
            Light = static (horn, _, _) => Snowbound(horn.With(SpotLight2D.Lamp(0.8f, new(0, 0.3f), 1, Color.Hex("#FFDCB0")),
                SpotLight2D.Aura(new(6.4f, 3), Vector2.Zero, "#FFB45CA0")), Plain.Late) },
        ["Rink"] = new() { IsFlat = true, Shine = Color.Hex("#C4E0FCD0"), Lantern = static (_, at) => SpotLight2D.Halo(0.6f, at, Color.Hex("#58B4FFA0")),
            Light = static (rink, _, _) => Snowbound(rink.With(SpotLight2D.Lamp(1, new(0, 0.3f), 1, Color.Hex("#E4ECFF")),
                SpotLight2D.Aura(new(7.4f, 3.4f), Vector2.Zero, "#58B8FFB0"))) },
        ["Lava"] = new() { Light = Waving("#FF8A4A", 2.8f) },
        ["Spring"] = new() { Light = Waving("#8FE6E0", 2) },
        ["TeaDeck"] = new() { Size = 1.12f, IsFlat = true, Shine = Color.White,
            Lantern = static (_, at) => SpotLight2D.Halo(1.3f, at).With(SpotLight2D.Aura(new(4.6f, 2.6f), new(-0.7f, -0.7f), "#FFBC60C0")),
            Light = static (deck, _, _) => Faced(deck.With(SpotLight2D.Build(0.7f, new(0, 0.4f)))) },
        ["Lagoon"] = new() { Lantern = static (_, at) => Afloat(at), Shine = Color.White, Light = static (bath, _, _) => Soak(bath, Color.White) },
        ["Wellspring"] = new() { Light = static (rock, _, _) => Soak(rock, Color.White) },
        ["Crocuses"] = new() { Shine = Color.Hex("#C89CB080") }, ["Snowdrops"] = new() { Shine = Color.Hex("#C8C0E060") },
        ["Sails"] = new() { Shine = Color.Hex("#FFF0E0E0"), Light = static (sails, sprite, _) =>
        {
            sails.Components.Add(new Nightfall { _deep = Color.Hex("#C0A8BC") });
            foreach (var bulb in sprite.Points.Values.Select(static point => point / Sprite.PixelsPerUnit))
                sails.With(SpotLight2D.Halo(0.9f, bulb, Color.Hex("#FFB44088")), SpotLight2D.Halo(0.5f, bulb, Color.Hex("#FFFAD8")));
        } },
        // nobody walks behind it: his head would look out beside its top
        ["YoungFir"] = new() { Lantern = static (name, at) => Bauble(name, at, 0.32f), Shine = Color.White,
            Light = static (fir, _, _) => fir.With(SpotLight2D.Aura(new(4.6f, 2.4f), new(0, -0.1f), "#FFB850D0"))
            .With(new LineModify { bounds = [new(0, 0.95f)], extents = new(1, 0.9f), size = new(2, 1.8f) }) },
        ["Lampfirs"] = new() { IsNear = true, Shine = Color.White, Light = static (firs, _, _) =>
        {
            firs.With(SpotLight2D.Aura(new(6.4f, 3.2f), new(0, -0.3f), "#FFB850C0"))
                .With(new LineModify { bounds = [new(0, 0.6f)], extents = new(1.4f, 0.8f), size = new(2.8f, 1.6f) });
            firs.Components.Add(Household.Of([.. firs.Children]));
        } },
        // the sun would lay it on the snow as a thin bow
        ["Arch"] = new() { IsFlat = true, Gateway = 0.8f, Lantern = Bauble, Shine = Color.White,
            Light = static (arch, _, _) => arch.With(SpotLight2D.Aura(new(4.4f, 2.2f), new(0, -0.1f), "#FFB850F0")) },
        // so far from the fire the last light would turn a white beard to violet
        ["Anglers"] = new() { Light = static (anglers, _, _) => Faced(KeepColours(anglers, Skies.Fishing)) },
        ["Crowns"] = new() { Shine = Color.White, Late = 0.24f }, ["Elders"] = Wood with { IsNear = true }, ["Firs"] = Wood, ["Spruces"] = Wood, ["Russets"] = Wood,
        ["Deer"] = Shy, ["Fox"] = Shy, ["Hares"] = Shy,
        ["Cabin"] = new() { IsSight = true, Size = 1.1f, IsNear = true, Shine = Color.White,
            Light = static (cabin, _, _) => cabin.With(SpotLight2D.Lamp(0.7f, new(-0.3f, -0.4f), 0.9f), SpotLight2D.Halo(1.7f, new(-0.4f, 0.7f), Color.Hex("#FFB45AB0")),
                SpotLight2D.Aura(new(5.4f, 2.6f), new(-0.3f, -0.7f), "#FFB45AC0")) },
        // behind Quarrel's castle somebody is at home, too
        ["Farhouse"] = new() { IsNear = true, Shine = Color.White, Light = static (house, _, _) =>
            house.With(SpotLight2D.Halo(1.9f, new(-0.2f, 0.6f), Color.Hex("#FFB45AA0")), SpotLight2D.Aura(new(5.4f, 2.6f), new(-0.3f, -0.4f), "#FFB45AC0")) },
        ["Crest"] = new() { IsFlat = true, Light = Moonlit },
        ["Wood"] = new() { IsFar = true },
        ["NorthernLight"] = new() { IsFar = true, Light = Northern },
        ["Lamp"] = new() { IsLamp = true, Shine = Color.White, Light = static (lamp, _, at) =>
        {
            Lamplit(lamp, 0);
            // Quarrel's west wants red light, and would have it on the whole street
            if (DataManager.Base.Map.Data.MapId == 2 && at.X < 0)
                lamp.With(SpotLight2D.Aura(new(6.4f, 3.2f), new(0, -0.1f), "#FF483068"), SpotLight2D.Halo(1.5f, new(0, 0.92f), Color.Hex("#FF5A3CA0"), isLamp: true));
        } },
        // far from the fire they burn low, and leave the evening to the water
        ["PaperLight"] = new() { IsLamp = true, Shine = Color.White, Light = static (lamp, _, at) =>
        {
            if (at.Length() < Square) Lamplit(lamp, 0.3f);
            else lamp.With(SpotLight2D.Lamp(0.5f, Vector2.Zero, 0.42f), SpotLight2D.Halo(0.9f, new(0.3f, 0.92f), Color.Hex("#FFE29A90"), isLamp: true),
                SpotLight2D.Aura(new(3, 1.5f), new(0.3f, -0.08f), "#FFB85888"));
        } },
        ["FieldLamp"] = new() { IsLamp = true, Shine = Color.White, Light = InFields },
        ["StoneLight"] = new() { IsLamp = true, Shine = Color.White, Light = Stepping },
        ["Hurdle"] = new() { IsFlat = true }, ["RedPales"] = new() { IsFlat = true, Shine = Color.Hex("#FFD8B8C8") },
        // Over the rows behind it.
        ["Paling"] = new() { IsFlat = true, Light = static (paling, sprite, _) => paling.With(SpotLight2D.Build(0.75f, PointOf(sprite, "Lantern0") - Vector2.UnitY, 1)) },
        ["Torch"] = new() { Light = static (torch, sprite, _) => Burn(torch, PointOf(sprite, "Fire")) },
        // two of them light the square and the walls around it
        ["Firewood"] = new() { Shine = Color.White, Light = static (wood, sprite, _) => Burn(wood, PointOf(sprite, "Fire"), new(1.5f, 1.4f),
            SpotLight2D.Build(1.1f, new(0, 0.2f), 0.9f), SpotLight2D.Aura(new(8.4f, 4.4f), new(0, -0.1f), "#FFAC48D0"), SpotLight2D.Aura(new(4.4f, 2.2f), new(0, -0.1f), "#FFD070E0")) },
        ["Campfire"] = new() { Light = static (fire, sprite, _) => Warm(fire, PointOf(sprite, "Fire")) },
    };

    /// <summary>Whatever is nearer to the furnace belongs to its square.</summary>
    const float Square = 7;

    /// <summary>How much larger than drawn it stands there.</summary>
    public float Size { get; private init; } = 1;
    /// <summary>What looks like a building and is none keeps to the colours of the snow, so that nobody expects it to answer.</summary>
    public Color Tone { get; private init; } = Color.White;
    /// <summary>Of what shines by itself: how far before its foot people go round it, and half of the room that they leave.</summary>
    public float Front { get; private init; }
    public Vector2 Room { get; private init; } = new(1.4f, 0.5f);
    /// <summary>What its bright parts look like by night, and whether somebody has to light them.</summary>
    public Color Shine { get; private init; } = Color.Hex("#C8E0FF66");
    public bool IsLamp { get; private init; }
    /// <summary>Nobody stays there after dark.</summary>
    public bool IsByDay { get; private init; }
    /// <summary>Of the night curve: when they begin to be bright.</summary>
    public float Late { get; private init; }
    /// <summary>It never hides anybody, however high it is drawn.</summary>
    public bool IsFlat { get; private init; }
    /// <summary>Half of the room between its posts, if people walk through it.</summary>
    public float Gateway { get; private init; }
    /// <summary>Behind everybody, and as dark by night as the woods beyond it.</summary>
    public bool IsFar { get; private init; }
    /// <summary>What burns at one of its points, by that point's name.</summary>
    public Func<string, Vector2, SceneObject> Lantern { get; private init; } = static (_, at) => SpotLight2D.Halo(0.7f, at);
    /// <summary>It has its own colours, however far out it stands.</summary>
    public bool IsNear { get; private init; }
    /// <summary>Something to look at, far from all houses: the camera goes as far as to show all of it.</summary>
    public bool IsSight { get; private init; }
    /// <summary>Gives it the light of its own, knowing its drawing and where it stands.</summary>
    public Action<SceneObject, Sprite, Vector2>? Light { get; private init; }

    public static bool IsCrossed(string name) => name.StartsWith(Rail, StringComparison.Ordinal) || name.StartsWith(Bridge, StringComparison.Ordinal);

    public static LandKind Of(string name) => Special.GetValueOrDefault(name) ?? Special.GetValueOrDefault(name.TrimEnd('a', 'b', 'c').TrimEnd('0', '1', '2', '3', '4', '5', '6', '7', '8', '9'), Plain);

    static Vector2 PointOf(Sprite sprite, string name) => sprite.Points[name] / Sprite.PixelsPerUnit;

    static Action<SceneObject, Sprite, Vector2> Waving(string color, float size) => (piece, _, _) => piece.Children.Add(FreeLight2D.Build(Color.Hex(color), size, new WaveLight()));

    /// <summary>Lamps and sun don't change them: they have their own at each hour.</summary>
    static SceneObject KeepColours(SceneObject piece, BaseLight hours)
    {
        var picture = piece.Get<SpriteRenderer>()!;
        picture.IsBright = picture.Stands = true;
        return piece.With(hours);
    }

    /// <summary>Straw beside a fire: in the moon it would look like ice.</summary>
    internal static SceneObject KeepGolden(SceneObject straw)
    {
        straw.Get<WorldGraphic>()!.IsBright = true;
        return straw.With(Skies.Hay);
    }

    /// <summary>Stones and bathers have the colours of the hour on all sides: one is never in the sun and the other in the shade.</summary>
    static void Soak(SceneObject bath, Color byDay) => Faced(KeepColours(bath, Skies.Soaking(byDay)));

    static void Faced(SceneObject piece) => piece.Get<SpriteRenderer>()!.HasFace = true;

    /// <summary>What lies below it is lit as the snow around is.</summary>
    static SceneObject OnGround(SceneObject piece, string picture) =>
        piece.With(new SceneObject("Ground") { Components = { new SpriteRenderer { Sprite = Sprites.Find(picture), Order = MapLayout.Woods, IsApart = true } } });

    /// <summary>Snow that is drawn with a thing is as dark by night as that on the ground.</summary>
    static void Duskier(SceneObject piece, Sprite sprite, Vector2 at) => piece.Components.Add(new Nightfall { _deep = Color.Hex("#BCBCE4") });

    /// <summary>Somebody stands in it, and around him lies so much snow that his light would turn it white.</summary>
    /// <param name="from">Of the night curve: when it begins to grow dark.</param>
    static void Snowbound(SceneObject piece, float from = 0)
    {
        Faced(piece);
        piece.Components.Add(new Nightfall { _from = from, _deep = Color.Hex("#A4AADC") });
    }

    static void Northern(SceneObject sky, Sprite sprite, Vector2 at)
    {
        // What is bright ends the land that day and night fall on, and all woods belong to it.
        (sky.Get<SpriteRenderer>()!.IsBright, sky.Get<SpriteRenderer>()!.Order) = (true, MapLayout.Woods + 1);
        sky.With(new Lamplight { _color = Color.White.WithAlpha(0.6f) });
    }

    /// <summary>Earth and grass are dark by night and swallow what snow would show: below its lantern lies a warm pool of light.</summary>
    static void Lamplit(SceneObject lamp, float aside, float strength = 0.85f) =>
        lamp.With(SpotLight2D.Lamp(0.6f, Vector2.Zero, strength), SpotLight2D.Halo(1.25f, new(aside, 0.92f), isLamp: true),
            SpotLight2D.Aura(new(3.4f, 1.7f), new(aside, -0.08f), "#FFB858F0"), SpotLight2D.Aura(new(2.1f, 1.05f), new(aside, -0.06f), "#FFD888F0"));

    /// <summary>The farther it stands from the fire, down to half of its light: the middle of the village is brighter than its edge.</summary>
    internal static void BurnLow(SceneObject lamp, Vector2 at)
    {
        var left = Color.White.WithAlpha(1 - 0.5f * Math.Clamp((at.Length() - Square) / 12, 0, 1));
        foreach (var part in lamp.Children)
        {
            if (part.Get<Lamplight>() is { } glow) glow._color *= left;
            if (part.Get<Light>() is { } light) light.Color *= left;
        }
    }

    /// <summary>In Haymoor leaves behind it are warm too.</summary>
    static void InFields(SceneObject lamp, Sprite sprite, Vector2 at)
    {
        Lamplit(lamp, 0);
        if (DataManager.Base.Map.Data.MapId != 1) return;
        lamp.With(SpotLight2D.Halo(4, new(0, 1.2f), Color.Hex("#FFA04468"), isLamp: true));
        // they shine into the wheat, and on the snow before the last homes
        if (MathF.Abs(at.Y) > 7) lamp.With(SpotLight2D.Aura(new(6, 2.8f), at.Y > 0 ? new(0.3f, 1.3f) : new(0.4f, -0.7f), "#FFB440A0"));
    }

    /// <summary>By day all snow is bright; at dusk the last sun finds the back of a drift, and then the moon does.</summary>
    static void Moonlit(SceneObject crest, Sprite sprite, Vector2 at)
    {
        (crest.Get<SpriteRenderer>()!.IsBright, crest.Get<SpriteRenderer>()!.Order) = (true, -1);
        crest.With(new Sundown { _colors = new((0, Color.Hex("#7494E448")), (0.24f, Color.Hex("#7494E448")), (0.3f, Color.Hex("#FFF4EC00")),
            (0.68f, Color.Hex("#FFECE800")), (0.73f, Color.Hex("#FFE8E8C0")), (0.77f, Color.Hex("#F8D8F0B0")), (0.81f, Color.Hex("#7494E448")),
            (1, Color.Hex("#7494E448"))) });
    }

    /// <summary>It falls on the steps beside it, brightest on those that lead to the fire.</summary>
    static void Stepping(SceneObject stone, Sprite sprite, Vector2 at)
    {
        var (size, light, strength, halo) = at.Length() < Square ? (1.15f, new Vector2(-0.7f * MathF.Sign(at.X), 1), 1, 1.2f) : (0.7f, new Vector2(0, 0.5f), 0.66f, 0.8f);
        stone.With(SpotLight2D.Lamp(size, light, strength, Skies.Lamp(at)), SpotLight2D.Halo(halo, new(0, 0.42f), Skies.Flame(at), isLamp: true));
    }

    /// <summary>Torches around the furnace are lit at its fire, and go out with it. By day nobody puts wood on them.</summary>
    static void Burn(SceneObject torch, Vector2 at, Vector2? size = null, params SceneObject[] pool)
    {
        var (flame, shine) = (Flame(at), SpotLight2D.Build(0.42f, Vector2.Zero, 0.9f));
        flame.Transform.LocalScale = new(size ?? Vector2.One, 1);
        flame.Components.Add(new Stoked());
        torch.With(new SortingGroup(), new Fire { objs = [flame, shine, .. pool] }).With([flame, shine, .. pool]);
    }

    /// <summary>People sit around it, and nobody walks through it, or between them and whoever sleeps before it.</summary>
    static void Warm(SceneObject fire, Vector2 at)
    {
        var (flame, light) = (Flame(at), FreeLight2D.Build(Color.Hex("#FFC078"), 5.4f, new LightControl()).With(SpotLight2D.Aura(new(7, 4.2f), Vector2.Zero, "#FFC060FF")));
        var before = new LineModify { bounds = [new(0, -1.05f)], extents = new(0.42f, 1.3f), size = new(0.84f, 2.6f) };
        fire.With(new SortingGroup(), before, Household.Of(flame, light)).With(flame, light);
    }

    static SceneObject Flame(Vector2 at) =>
        new("Flame") { Transform = { LocalPosition = at.At(0) }, Components = { new SpriteRenderer { Sprite = Sprites.Find("Work/Flame"), Order = 1, IsBright = true }, new Flickering() } };

    /// <summary>Before the village's first fire there are boards and snow before the wares, and no candle burns.</summary>
    static void Open(SceneObject market)
    {
        var household = Household.Of(market.Get<Fire>() == null ? [.. market.Children] : [], Sprites.Find("Land", $"{market.Name}/Shut"), out var shut);
        shut.Get<SpriteRenderer>()!.Color = Color.White;
        market.With(household).With(shut);
    }

    /// <summary>The star shines all around, and the candles on the ground below the boughs. All are lit at the furnace.</summary>
    static void Festive(SceneObject fir, Sprite sprite, Vector2 at)
    {
        fir.With(SpotLight2D.Aura(new(11, 4.8f), new(1.7f, -0.4f), "#FFB850A0"), SpotLight2D.Aura(new(4.6f, 2), new(0, -0.15f), "#FFC878B0"),
            SpotLight2D.Aura(new(3.4f), PointOf(sprite, "LanternStar"), "#FFC45CC0"));
        fir.With(new Fire { objs = [.. fir.Children] });
        Open(fir);
    }

    /// <summary>A ball of coloured glass with a candle in it. After the fire nothing is as bright as the star.</summary>
    static SceneObject Bauble(string name, Vector2 at) => Bauble(name, at, 0.66f);

    static SceneObject Bauble(string name, Vector2 at, float wide) => name switch
    {
        "LanternStar" => SpotLight2D.Halo(0.8f, at, Color.Hex("#FFF2B8C0")),
        _ when name.Contains("Red", StringComparison.Ordinal) => SpotLight2D.Halo(wide, at, Color.Hex("#FF5A3CC8")),
        _ when name.Contains("Blue", StringComparison.Ordinal) => SpotLight2D.Halo(wide, at, Color.Hex("#58B4FFC8")),
        _ => SpotLight2D.Halo(wide, at, Color.Hex("#FFD45CD0")),
    };

    /// <summary>Each side of a quarrel lights the snow before its wall in its own colour.</summary>
    static SceneObject Sided(string name, Vector2 at) => (name.Contains("Red", StringComparison.Ordinal), name.Contains("Blue", StringComparison.Ordinal)) switch
    {
        (true, _) => SpotLight2D.Halo(2, at, Color.Hex("#FF5A4878")).With(SpotLight2D.Aura(new(3.6f, 1.8f), new(0, -0.3f), "#FF6A58C0")),
        (_, true) => SpotLight2D.Halo(2, at, Color.Hex("#4A9CFF88")).With(SpotLight2D.Aura(new(3.6f, 1.8f), new(0, -0.3f), "#58A8FFC0")),
        _ => SpotLight2D.Halo(0.7f, at),
    };

    /// <summary>From one wall to the other, and back, behind whoever crosses: no ball flies over a face.</summary>
    static readonly Emitter Thrown = new() { Pictures = ["Land/Snowball"], Burst = 1, Life = 1.22f, Speed = new(329, 333), Pull = new(0, -420), Size = 82, Streak = 0.001f, Most = 1 };

    static void Volley(SceneObject war, Sprite sprite, Vector2 at)
    {
        Faced(war);
        // one sees who throws, and which wall is whose
        war.With(SpotLight2D.Lamp(0.8f, new(-2.6f, -0.3f), 0.85f, Color.Hex("#FFDCC4")), SpotLight2D.Lamp(0.8f, new(2.6f, -0.3f), 0.85f, Color.Hex("#E4ECFF")));
        // whoever comes this way walks between the walls, below what flies there, and neither before them nor behind their flags
        war.With(new LineModify { bounds = [new(-3.5f, 0.3f), new(3.5f, 0.3f)], extents = new(1.7f, 1.9f), size = new(3.4f, 3.8f) });
        Particles Thrower(string side, Spread direction)
        {
            var balls = new Particles { Emitter = Thrown with { Direction = direction }, Order = -1, PlaysAtOnce = false };
            war.Children.Add(new SceneObject("Snowballs") { Transform = { LocalPosition = PointOf(sprite, $"Throw{side}").At(0) }, Components = { balls } });
            return balls;
        }
        war.Components.Add(new SnowballFight([Thrower("Red", new(44, 45)), Thrower("Blue", new(135, 136))]));
    }

    /// <summary>A candle in paper, and its light on the water below.</summary>
    static SceneObject Afloat(Vector2 at)
    {
        // it ends before the pool does
        const float length = 0.8f;
        var mirrored = SpotLight2D.Halo(1, new(0, -0.22f - length / 2), Color.Hex("#FFD070D8"));
        mirrored.Get<SpriteRenderer>()!.Size = new(0.26f, length);
        return SpotLight2D.Halo(1.7f, at, Color.Hex("#FF9A4880")).With(mirrored, SpotLight2D.Halo(0.8f, Vector2.Zero, Color.Hex("#FFE9A4")));
    }
}
