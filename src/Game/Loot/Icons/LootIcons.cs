namespace Brindlemoor.Game;

/// <summary>How icons of rewards stand in a list.</summary>
public enum LootLook
{
    /// <summary>In rows and hints: a tile with the number on it.</summary>
    Tile = 0,
    /// <summary>Where rewards are celebrated: large, with the name below.</summary>
    Large = 1,
    /// <summary>On its way to a counter: the thing alone.</summary>
    Bare = 2,
    /// <summary>Where the player chooses or looks twice: a tile with the name below.</summary>
    Named = 3,
    /// <summary>The same on a dark ground.</summary>
    NamedOnDark = 4,
    /// <summary>Where there is little room: thing, number and name in one line.</summary>
    Line = 5,
    /// <summary>After an absence: named, and with what the player has then.</summary>
    Gain = 6,
    /// <summary>On a card out of a chest: the thing alone, and faces as large as the card allows.</summary>
    Card = 7,
    /// <summary>On a keeper's table: the same, with its name on a label below. A face keeps its tile.</summary>
    Ware = 8,
    /// <summary>One below the other on a ware's cloth: thing and number in one line.</summary>
    Short = 9,
}

/// <summary>Which icon shows which kind of reward. A kind without one is not shown.</summary>
public sealed class LootIcons
{
    /// <summary>How a kind is shown: what stands there until a picture of its own is known, and which of the two figures is the one given.</summary>
    sealed record Kind(LootType Type, Func<UILootItem> Make, string Picture, string Atlas = "Material", bool IsAmount = false, string? Rig = null);

    static readonly Kind[] Kinds =
    [
        new(LootType.Material, () => new UIMaterialItem(), "Material/Random"),
        new(LootType.MaterialFix, () => new UIMaterialFixItem(), "Material/Random"),
        new(LootType.MaterialMinute, () => new UIMaterialMinuteItemToMaterial(), "Material/Random"),
        new(LootType.RandomMaterialMinute, () => new UIRandomMaterialMinuteItem(), "Material/Random"),
        new(LootType.ProductBoost, () => new UIProductBoostItem { befValue = "x" }, "ExtraIcon/Profit"),
        new(LootType.ReduceCostSlotMachine, () => new UIReduceCostSMMinuteItem { aftValue = "min" }, "Material/Random"),
        new(LootType.Stat, () => new UIStatLootItem(), "ExtraIcon/Worker", "Stat"),
        new(LootType.TimeMachine, () => new UITimeMachineLootItem(), "TimeMachine/0", "TimeMachine"),
        new(LootType.TimeTicket, () => new UITimeTicketItem(), "TimeTicket/0"),
        new(LootType.BattleTicket, () => new UIBattleTicketItem(), "BattleTicket/Campaign", "BattleTicket", IsAmount: true),
        new(LootType.MiningTool, () => new UIMiningToolItem(), "MiningTool/Pickaxe", "MiningTool", IsAmount: true),
        new(LootType.HeroFragment, () => new UIHeroFragmentItem(), "Sign/Person", "Hero"),
        new(LootType.AutoHeroFragment, () => new UIAutoHeroFragmentItem(), "Sign/Person", "Hero"),
        new(LootType.SkinHero, () => new UISkinHeroItem(), "Sign/Outfit", "Hero", IsAmount: true),
        new(LootType.SkinVillager, () => new UISkinVillagerItem(), "Sign/Outfit", IsAmount: true, Rig: "Worker/0"),
        new(LootType.FrameAvatar, () => new UIFrameAvatarItem(), "Kit/Frame", "", IsAmount: true),
        new(LootType.ConstructionFragment, () => new UIConstructionFragmentItem(), "Sign/Build", "ConstructionIcon", IsAmount: true),
        new(LootType.SkillFragment, () => new UISkillFragmentItem(), "Material/Skill", ""),
        new(LootType.RandomSkillFragment, () => new UIRandomSkillFragmentItem(), "Material/Skill", ""),
        new(LootType.Chest, () => new UIChestItem(), "Chest/Wood", "Chest"),
        new(LootType.ChestAutomate, () => new UIChestAutomateItem(), "Chest/Common", Rig: "Chest"),
        new(LootType.SkinBox, () => new UISkinBoxItem(), "Sign/Gift", IsAmount: true, Rig: "SkinBox"),
        new(LootType.Gear, () => new UIGearLootItem(), "Gear/0", "Gear", IsAmount: true),
        new(LootType.GearRandom, () => new UIGearRandomLootItem(), "Gear/0", "Gear", IsAmount: true),
        new(LootType.GearBox, () => new UIGearBoxLootItem(), "Sign/Box", IsAmount: true, Rig: "GearBox"),
        new(LootType.PuzzleFragment, () => new UIPuzzleFragmentItem(), "Sign/Puzzle", "", IsAmount: true),
        new(LootType.PuzzleFragmentRandom, () => new UIPuzzleFragmentRandomItem(), "Sign/Puzzle", "", IsAmount: true),
        new(LootType.PuzzlePice, () => new UIAmountItem<PuzzlePiceData>(), "Sign/Puzzle", "", IsAmount: true),
        new(LootType.PuzzleBox, () => new UIPuzzleBoxItem(), "Sign/Gift", IsAmount: true, Rig: "SkinBox"),
        new(LootType.BattlePassPoint, () => new UIAmountItem<BattlePassPointData>(), "Material/WeeklyPoint"),
        new(LootType.SoarToNewHeight, () => new UISoarNewHeightItem(), "Sign/Up", ""),
        new(LootType.CityRacePoint, () => new UICityRacePointItem(), "CityRaceResourceIcon/Piggy", "CityRaceResourceIcon"),
        new(LootType.MoonPriestess, () => new UIMoonPriestessItem(), "Sign/Moon", ""),
        new(LootType.MoonPriestessRandom, () => new UIAmountItem<MoonPriestessRandomData>(), "Sign/Moon", "", IsAmount: true),
        new(LootType.MoonPriestessGhost, () => new UIAmountItem<MoonPriestessGhostData>(), "Emoji/Smile", IsAmount: true),
    ];

    // After the kinds, which they are made of.
    public static readonly LootIcons Tiles = new(LootLook.Tile), Large = new(LootLook.Large), Bare = new(LootLook.Bare), Named = new(LootLook.Named), NamedOnDark = new(LootLook.NamedOnDark), Lines = new(LootLook.Line), Gains = new(LootLook.Gain), Cards = new(LootLook.Card), Wares = new(LootLook.Ware), Shorts = new(LootLook.Short);

    readonly IReadOnlyDictionary<LootType, Template<UILootItem>> _templates;

    LootIcons(LootLook look) => _templates = Kinds.ToDictionary(kind => kind.Type, kind => new Template<UILootItem>($"UI/Loot/{look}/{kind.Type}", () => Build(kind, look)));

    /// <summary>Only some kinds, and what shows them; of two for one kind the first counts.</summary>
    public LootIcons(params ReadOnlySpan<Template<UILootItem>> templates)
    {
        var first = new Dictionary<LootType, Template<UILootItem>>();
        foreach (var template in templates) first.TryAdd(template.Sample.Get<UILootItem>()!.Type, template);
        _templates = first;
    }

    public IEnumerable<LootType> Types => _templates.Keys;

    public Template<UILootItem>? Find(LootType type) => _templates.GetValueOrDefault(type);

    static SceneObject Build(Kind kind, LootLook look)
    {
        var item = (look, kind.Type) switch
        {
            (LootLook.Large, LootType.SkinHero) => new UISkinHeroItemLoot(),
            (LootLook.Large, LootType.SkinVillager) => new UISkinVillagerItemLoot(),
            _ => kind.Make(),
        };
        (item.type, item.rsIcon) = (kind.Type, kind.Atlas);
        return look switch
        {
            LootLook.Tile => Tile(item, kind, 132),
            LootLook.Ware => Ware(item, kind),
            LootLook.Large => LargeTile(item, kind),
            LootLook.Named or LootLook.NamedOnDark => NamedTile(item, kind, isInk: look == LootLook.Named),
            LootLook.Gain => Gain(item, kind),
            LootLook.Line => Line(item, kind),
            LootLook.Short => Short(item, kind),
            _ => new SceneObject(kind.Type.ToString()).Size(120, 120).With(item).With(look == LootLook.Card && item is UIMaterialItem ? Heap(item, 136) : [])
                .With(Thing(item, kind, kind.Atlas != "Hero" ? 176 : look == LootLook.Card ? 168 : 120), Figure(item, kind, 40).At(Align.LowerCenter, 0, -54))
                .With(look == LootLook.Card ? Piece(item, 38) : []),
        };
    }

    static SceneObject Tile(UILootItem item, Kind kind, float size) =>
        Ui.Picture("Frame/Common", kind.Type.ToString()).Size(size, size).Set<Image>(image => item._background = image).With(item, new LootItemHint(), new Button { Feedback = Feedback.Scale })
            .With(Thing(item, kind, size), Figure(item, kind, size * 0.32f).At(Align.LowerCenter, 0, size * 0.02f)).With(Piece(item));

    /// <summary>A face with a number would be so many of him.</summary>
    static SceneObject[] Piece(UILootItem item, float size = 50)
    {
        if (item is not UIHeroFragmentItem pieces) return [];
        return [pieces._piece = PieceSign(size).At(Align.UpperRight, 10, 10)];
    }

    /// <summary>The mark of all that is a piece of a hero.</summary>
    internal static SceneObject PieceSign(float size) =>
        Ui.Still("Kit/Badge_Orange", "Piece").Size(size, size).With(Ui.Still("Sign/Puzzle").Fill(size * 0.18f, size * 0.18f, size * 0.18f, size * 0.18f));

    /// <summary>What a named tile takes up on a dark ground, where names are larger and may need two lines.</summary>
    internal static readonly Vector2 OnDark = new(184, 214);
    internal const float NamedHeight = 180;

    static SceneObject NamedTile(UILootItem item, Kind kind, bool isInk)
    {
        const float size = 132, width = 176, height = NamedHeight;
        if (item is UIHeroFragmentItem pieces) (pieces._namesPieces, pieces._tellsGoal) = (true, !isInk);
        // Whose piece it is may take a second line, and so may a box.
        var isLong = !isInk || item is UIHeroFragmentItem or UIGearBoxLootItem;
        return new SceneObject(kind.Type.ToString()).Size(width, height).Room().With(item, new LootItemHint()).With(
            OnTile(item, kind, size).At(Align.UpperCenter),
            Ui.Text("", isInk ? 28 : 32, isInk)
                .Set<Label>(name => (item.txtName, name.MinSize, name.Wrap, name.Vertical) = (name, isInk ? 20 : 26, isLong, TextVertical.Top))
                .At(Align.UpperCenter, 0, 46 - height)
                .Size(isInk ? width - 4 : OnDark.X, isInk ? isLong ? 66 : 42 : OnDark.Y - size));
    }

    static SceneObject OnTile(UILootItem item, Kind kind, float size) =>
        Ui.Picture("Frame/Common", "Ground").Size(size, size).Set<Image>(image => item._background = image).With(new Button { Feedback = Feedback.Scale })
            .With(Thing(item, kind, size), Figure(item, kind, size * 0.32f).At(Align.LowerCenter, 0, size * 0.02f)).With(Piece(item));

    /// <summary>What a ware takes up, and where it stands in that.</summary>
    internal const float WareWidth = 176, WareFoot = 40;

    static SceneObject Ware(UILootItem item, Kind kind)
    {
        const float high = 220, tile = 150, picture = 250, figure = 190, label = 94, near = 0.7f;
        var thing = item is UIHeroFragmentItem ? OnTile(item, kind, tile) : Thing(item, kind, kind.Rig is null ? picture : figure);
        if (item is { imgIcon: { } icon } and not UIHeroFragmentItem) icon.Stands = true;
        return new SceneObject(kind.Type.ToString()).Size(WareWidth, high).Room().With(item, new LootItemHint())
            .With(thing.At(Align.LowerCenter, 0, WareFoot)).With(item is UIHeroFragmentItem ? [] : [Figure(item, kind, 50).At(Align.LowerCenter, 0, WareFoot - 8)])
            // Wares are shown larger than they are, and their labels like all others.
            .With(Ui.Still("Shop/Niche", "Label").Size((WareWidth - 12) / near, label / near).At(Align.LowerCenter, 0, WareFoot - 32 - label)
                .Set<SceneObject>(static paper => paper.Transform.LocalScale = new(near, near, 1))
                .With(Ui.Text("", 38, ink: true).Set<Label>(text => (item.txtName, text.MinSize, text.Wrap) = (text, 26, true)).Fill(18, 14, 18, 16)));
    }

    /// <summary>What a gain takes up.</summary>
    internal static readonly Vector2 GainSize = new(176, 216);

    static SceneObject Gain(UILootItem item, Kind kind)
    {
        const float size = 112, board = 100;
        var (width, height) = (GainSize.X, GainSize.Y);
        (item.befValue, item._isShowInt) = ("+" + item.befValue, true);
        // The boards of neighbours meet.
        var shelf = Ui.Still("Kit/Shelf", "Board").Stretch(Align.LowerCenter, board, -5);
        if (item is not UIMaterialItem) return new SceneObject(kind.Type.ToString()).Size(width, height).Room().With(item, new LootItemHint()).With(shelf,
            OnTile(item, kind, size).At(Align.UpperCenter), NameOn(item));
        (item.positiveValueColor, item.negativeValueColor) = (Color.Hex("#D4F7A0"), Color.Hex("#FFB3A0"));
        return new SceneObject(kind.Type.ToString()).Size(width, height).Room().With(item, new LootItemHint()).With(shelf,
            new SceneObject("Ground").Size(size, size).With(new Image { Color = Color.Clear }, new Button { Feedback = Feedback.Scale }).With(Heap(item, size))
                .With(Thing(item, kind, size * 1.25f).At(Align.MiddleCenter)).At(Align.UpperCenter, 0, -8),
            Figure(item, kind, 44).At(Align.LowerCenter, 0, 54).Size(width, 46), NameOn(item));

        SceneObject NameOn(UILootItem item) => Ui.Text("", 27).Set<Label>(name => (item.txtName, name.MinSize) = (name, 20))
            .At(Align.LowerCenter, 0, 25).Size(width - 4, 32);
    }

    /// <summary>More of the same to both sides, as far back as it is heaped.</summary>
    static SceneObject[] Heap(UILootItem item, float size) => [.. new[] { -1, 1 }.Select(side =>
        Ui.Picture("Material/Random", "More").Set<Image>(more => (more.KeepsAspect, more.TakesTaps, item._more) = (true, false, [.. item._more, more]))
            .Size(size * 0.62f, size * 0.62f).At(Align.MiddleCenter, side * size * 0.42f, -size * 0.05f))];

    static SceneObject Line(UILootItem item, Kind kind)
    {
        const float width = 300, height = 44;
        (item.befValue, item.befAmount) = ("+" + item.befValue, "+" + item.befAmount);
        item.positiveValueColor = item.positiveAmountColor = Ui.Ink;
        return new SceneObject(kind.Type.ToString()).Size(width, height).Room().With(new RowLayout { Spacing = 8, Align = Align.MiddleLeft }, item, new LootItemHint()).With(
            new SceneObject("Thing").Size(height, height).With(new LayoutElement { MinWidth = height, PreferredWidth = height, PreferredHeight = height }).With(Thing(item, kind, height * 1.4f)),
            Figure(item, kind, 33, isInk: true).Set<Label>(static text => text.MinSize = 26).Size(130, height),
            Ui.Text("", 31, ink: true).Set<Label>(name => (item.txtName, name.MinSize, name.Color) = (name, 26, PanelParts.Soft)).Size(220, height));
    }

    static SceneObject Short(UILootItem item, Kind kind)
    {
        const float width = 168, height = 48;
        // Nobody takes it for a second price.
        (item.befValue, item.positiveValueColor) = ("+" + item.befValue, Color.Hex("#36854A"));
        return new SceneObject(kind.Type.ToString()).Size(width, height).Room().With(item).With(
            new SceneObject("Thing").Size(height, height).With(Thing(item, kind, height * 1.45f)).At(Align.MiddleLeft, 4),
            Figure(item, kind, 33, isInk: true).Set<Label>(static text => text.Align = TextAlign.Start)
                .At(Align.MiddleLeft, height + 14).Size(width - height - 14, height));
    }

    internal static readonly Color Shine = Color.White.WithAlpha(0.3f);

    static SceneObject LargeTile(UILootItem item, Kind kind)
    {
        const float size = 236;
        if (item is UIHeroFragmentItem pieces) pieces._namesPieces = true;
        // Darker red is lost in the rim of its letters.
        item.negativeValueColor = item.negativeAmountColor = Color.Hex("#FFA592");
        var ground = Ui.Picture("Frame/Common", "Ground").Size(size, size).Set<Image>(image => item._background = image);
        var tile = new SceneObject(kind.Type.ToString()).Size(300, 390).With(item, new LootItemHint(), new PopIn());
        var isOutfit = item is UISkinHeroItemLoot or UISkinVillagerItemLoot;
        var content = (isOutfit ? Ui.Box("Outfit") : tile).With(
            new SceneObject("Thing").Size(size, size).At(Align.UpperCenter).With(
                Ui.Picture("Kit/Shine", "Shine").Size(330, 330).Set<Image>(static shine => (shine.Color, shine.TakesTaps) = (Shine, false)).With(new Turning()),
                ground.With(new Button()).With(Thing(item, kind, size), Figure(item, kind, 54).At(Align.LowerCenter, 0, 2)).With(Piece(item, 76))),
            Ui.Text("", 38).Set<Label>(name => (name.MinSize, name.Wrap) = (20, true)).Set<Label>(label => item.txtName = label).At(Align.LowerCenter, 0, 72).Size(290, 78));
        return isOutfit ? tile.With(content, Worth(item, content)) : tile;
    }

    /// <summary>The gems that stand there instead of an outfit that the player had already.</summary>
    static SceneObject Worth(UILootItem outfit, SceneObject content)
    {
        var gems = Build(Kinds[0], LootLook.Large);
        var icon = gems.Get<UILootItem>()!;
        if (outfit is UISkinHeroItemLoot hero) (hero._itemObj, hero._uiMaterialItemLoot) = (content, icon);
        else if (outfit is UISkinVillagerItemLoot villager) (villager._itemObj, villager._uiMaterialItemLoot) = (content, icon);
        return gems.At(Align.MiddleCenter);
    }

    /// <summary>The picture, or a figure for what comes in colours. Portraits bring a frame of their own.</summary>
    static SceneObject Thing(UILootItem item, Kind kind, float size)
    {
        if (kind.Rig is { } rig) return Rigged(item, rig, size);
        // Faces and signs of the village's figures bring a tile of their own.
        var (share, up) = kind.Atlas switch { "Hero" => (0.98f, 0.03f), "Stat" => (1, 0), _ => (0.68f, 0.1f) };
        return Ui.Picture(kind.Picture, "Icon").Size(size * share, size * share)
            .Set<Image>(image => (image.KeepsAspect, image.Color) = (true, kind.Picture.StartsWith("Sign/", StringComparison.Ordinal) ? Ui.Ink : Color.White))
            .Set<Image>(image => item.imgIcon = image).At(Align.MiddleCenter, 0, size * up);
    }

    static SceneObject Rigged(UILootItem item, string rig, float size)
    {
        var isPerson = rig.StartsWith("Worker", StringComparison.Ordinal);
        var figure = new FigureGraphic(rig) { Animation = isPerson ? "Idle" : "Close", TakesTaps = false };
        figure.Skeleton.Scale = new Vector2(size / (isPerson ? 190 : 285));
        Wire(item, figure);
        return new SceneObject("Figure").Size(10, 10).With(figure).At(Align.MiddleCenter, 0, -size * 0.28f);
    }

    static void Wire(UILootItem item, FigureGraphic figure)
    {
        switch (item)
        {
            case UIChestAutomateItem chest: chest._rig = figure; break;
            case UISkinBoxItem box: box._rig = figure; break;
            case UIGearBoxLootItem box: box._rig = figure; break;
            case UIPuzzleBoxItem box: box._rig = figure; break;
            case UISkinVillagerItem skin: skin._figure = figure; break;
        }
    }

    /// <summary>The number that was given; the other one, which the player has, stands in hints only.</summary>
    static SceneObject Figure(UILootItem item, Kind kind, float size, bool isInk = false)
    {
        var text = Ui.Text("", size, isInk).Size(size * 2.5f, size * 1.3f).Set<Label>(label => label.MinSize = size * 0.6f);
        return text.Set<Label>(label =>
        {
            // Minutes say little: what they bring is written, and of a surprise nothing.
            if (item is UIMaterialMinuteItemToMaterial made) made._txtValueMaterial = label;
            else if (kind.Type == LootType.RandomMaterialMinute) label.Text = "?";
            else if (kind.IsAmount) item.txtAmount = label;
            else item.txtValue = label;
        });
    }
}
