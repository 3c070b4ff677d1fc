partial class UIMainFix
{
    const float Width = 244, Height = 62, Top = -18, SecondRow = -64;
    /// <summary>Where each slot of a row begins and how wide it is: the fire and its fuel, the hour, people and their meals, what is saved.</summary>
    static readonly IReadOnlyList<(float X, float Width)> Columns = [(24, 344), (384, 244), (642, 230), (886, 176)];
    const int Slots = 4;
    /// <summary>Where the window has room beside them, all counters stand in one row, with a word below each number.</summary>
    const float RowWidth = 294, GemWidth = 220, RowHeight = 100, RowTop = -12, BesideRow = 200;
    /// <summary>A page's own counters in an upright window, side by side from its right edge.</summary>
    const float OwnWidth = 246, OwnGap = 14, OwnMargin = 20;
    /// <summary>In that row the fire, its fuel and the hour come first, and are larger than what follows.</summary>
    const int First = 3;
    const float FirstScale = 1.45f, OtherScale = 1.28f;
    /// <summary>As wide as what each has to say, so that the gaps between them are alike.</summary>
    static readonly IReadOnlyList<float> RowWidths = [554, 376, 446, 290, 324, 256, 314];
    static readonly float RowLength = RowWidths.Sum();
    /// <summary>What stands beside the village in a wide window is so much larger, as it would be hard to read there.</summary>
    internal const float WideScale = 1.2f;
    /// <summary>The place in that row of each slot, the upper ones first.</summary>
    static readonly IReadOnlyList<int> InRow = [0, 2, 3, 5, 1, 1, 4, 6];
    internal static readonly Template<AutoDestroyObject> Flash = new("UI/TopBar/Flash", BuildFlash);

    [Template("Views/UIMainFix")]
    internal static SceneObject Build()
    {
        var view = new UIMainFix { IsPopup = false, IsBack = false, Mask = MaskType.None };
        var strip = Kit.View(view, Ui.Box("TopBar").Keep(out view._posTopBar));
        if (Templates.Find($"UI/TopBar/{DataManager.Live.Local.Event}") is { } bar) view._posTopBar.With(bar.Build());
        view._content.Active = true;
        return strip;
    }

    [Template("UI/TopBar/None")]
    static SceneObject Village()
    {
        return Bar().With(
            Temperature(0), Time(1), Villagers(2), Gems(3),
            Stores(Fuel(Slots), Food(Slots + 2).With(new ComesWithMeals()), Goods(Slots + 3).With(new ComesWithMeals())),
            Hidden(Product(3)),
            Hidden(Material(FixType.GearCoin, 1, MaterialType.GearCoin)), Hidden(Material(FixType.RedStar, 1, MaterialType.RedStar, "UIMarket")),
            Hidden(Material(FixType.YellowStar, 2, MaterialType.YellowStar, "UIMarket")), Hidden(Material(FixType.ArenaToken, 3, MaterialType.ArenaCoin)),
            Hidden(HeroFragments(0)), Hidden(Tickets(FixType.ArenaEnergy, 2, BattleType.Arena)), Hidden(Tickets(FixType.BossRaid, 3, BattleType.BossRaid)));
    }

    [Template("UI/TopBar/*")]
    static SceneObject? SideVillage(string theme) => !Enum.TryParse<RemoteEventType>(theme, out _) ? null : Bar().With(
        Material(FixType.Dollar, 0, MaterialType.Cash, "UIResourceStatistic"), Material(FixType.OrangeElixir, 1, MaterialType.OrangeElixir, "UIResourceStatistic"),
        Material(FixType.MagicOrb, 2, MaterialType.MagicOrb, "UISlotMachine"), Gems(3),
        Stores(About(Slots + 3)),
        Hidden(Material(FixType.Reset, 0, MaterialType.Reset)), Hidden(Material(FixType.Crystal, 1, MaterialType.Crystal)), Hidden(Evolution(2)));

    /// <summary>The land beyond the counters and the next task lies in the mist, so that no roof or sign passes between them. It reaches across the whole window, behind the buttons.</summary>
    internal static SceneObject Shade()
    {
        const float Below = 230, BelowRow = 34;
        var mist = Ui.Still("Kit/Shade").With(new Mist()).Stretch(Align.UpperCenter, 250);
        var below = Ui.Still("Kit/Shade").With(new Mist()).Stretch(Align.LowerCenter, Below);
        (below.Rect.Pivot, below.Transform.LocalScale) = (new(0.5f, 0.5f), new(1, -1, 1));
        return Ui.Box("Shade").FillWindow().With(below).With(mist.With(new ShapedByWindow(isRow =>
        {
            // Haymoor's gold stubble would be grey behind it
            var high = !isRow ? Below : DataManager.Base.Map.Data.MapId == 1 ? 0 : BelowRow;
            mist.Rect.SizeDelta = mist.Rect.SizeDelta with { Y = isRow ? 130 : 250 };
            (below.Rect.SizeDelta, below.Rect.AnchoredPosition) = (below.Rect.SizeDelta with { Y = high }, new(0, high / 2));
        })));
    }

    internal static bool IsRow => Screen.Window.Width >= RowLength + 2 * BesideRow;

    /// <summary>Whoever has just arrived reads how cold it is, how much wood there is and who is with him: all else comes with the first gem, meal or night.</summary>
    internal static bool IsFew => IsFirstDay && SOConstruction.Instance?.GetOnly(ConstructionType.Canteen) is { Save.Lock: true };

    /// <summary>Then come the hour and the meals. All goods come with the first gem, or once nobody leads him from lesson to lesson.</summary>
    internal static bool IsWithoutStores => TutorialManager.AreTaught && !IsFew && IsFirstDay && !DataManager.Save.Tutorial.Has(Lesson.ColdEvening);

    static bool IsFirstDay => DataManager.HasSave && DataManager.Live.Local.Mode == GameMode.Normal
        && DataManager.Save is { Map.Id: 0, TimeModel.Day: 0 } save && save.MaterialInventory.GetMaterial(MaterialType.Gem).Value == 0;

    /// <summary>Where the columns begin while there is one less.</summary>
    static readonly float[] Apart = [24, 462, 796];
    static float LaterInRow => RowWidths[^1] + RowWidths[^2];

    /// <summary>The slots that there are then, where they begin, and where the last one ends; the same where the window has room for a row.</summary>
    static readonly int[] Few = [0, Slots, 2];
    static readonly float[] FewPlaces = [30, 488, 788, 1068], FewInRow = [-75, 519, 855, 1170];
    const float FewScale = 1.24f, FewTop = -20;

    static Vector2 PlaceOf(int slot) => IsRow ? PlaceInRow(InRow[slot]) : new(Columns[slot % Slots].X, Top + slot / Slots * SecondRow);

    static Vector2 PlaceInRow(int place) => new((Painter.Area.Width - RowLength) / 2 + RowWidths.Take(place).Sum(),
        RowTop - (place < First ? 0 : RowHeight * (FirstScale - OtherScale) / 2));

    /// <summary>In a row a page's own counters stand side by side in the middle and are all as large; a single one stands in the corner, beside the sign that closes the page.</summary>
    static void Stand(SceneObject entry, int slot, int fromRight, int count = 1)
    {
        const float gap = 24, wide = RowWidth * FirstScale + gap, close = 170;
        var isOwn = fromRight >= 0 && (IsRow || count == 1 && WidePage.IsWide);
        var last = (Painter.Area.Width + (count > 1 ? (count - 1) * wide - GemWidth * FirstScale : Screen.Window.Width - 2 * (close + entry.Rect.Size.X * FirstScale))) / 2;
        entry.Rect.AnchoredPosition = isOwn ? new(last - fromRight * wide, RowTop)
            : fromRight >= 0 ? new(Painter.Area.Width - OwnMargin - OwnWidth - fromRight * (OwnWidth + OwnGap), -OwnMargin / 2) : PlaceOf(slot);
        var scale = isOwn || IsRow && InRow[slot] < First ? FirstScale : IsRow ? OtherScale : 1;
        entry.Transform.LocalScale = new(scale, scale, 1);
        if (fromRight < 0 && IsWithoutStores)
        {
            var column = slot % Slots;
            if (column == Apart.Length) entry.Transform.LocalScale = new(0, 0, 1);
            else entry.Rect.AnchoredPosition += new Vector2(IsRow ? LaterInRow / 2 : Apart[column] - Columns[column].X, 0);
        }
        if (fromRight >= 0 || !IsFew) return;
        var place = Array.IndexOf(Few, slot);
        scale = place < 0 ? 0 : IsRow ? FirstScale : FewScale;
        if (place >= 0) entry.Rect.AnchoredPosition = IsRow ? new(FewInRow[place], RowTop) : new(FewPlaces[place], FewTop);
        entry.Transform.LocalScale = new(scale, scale, 1);
    }

    static SceneObject Bar() => Ui.Box("Bar", new WholeWindow { Fills = false }, new FewAtFirst()).With(Ground()).With([.. Enumerable.Range(0, Slots).Select(Empty)]);

    /// <summary>One board for all counters: many small ones look like much to know.</summary>
    static SceneObject Ground()
    {
        var board = Ui.Still("Kit/Panel_Dark", "Board").With(new CoversSigns(), new CanvasGroup()).At(Align.UpperLeft);
        var lines = RowWidths.Skip(1).Select(static _ => Ui.Picture("Kit/White", "Line").Set<Image>(static image => (image.Color, image.TakesTaps) = (Color.White.WithAlpha(0.14f), false))
            .At(Align.MiddleLeft).Size(3, 100)).ToArray();
        return board.With(lines).With(new ShapedByWindow(isRow =>
        {
            const float margin = 12;
            board.Size(isRow ? RowLength + 2 * margin : 1080 - 2 * margin, isRow ? RowHeight * FirstScale + 6 : 2 * margin - 2 * SecondRow);
            board.Rect.AnchoredPosition = isRow ? PlaceInRow(0) + new Vector2(-2 * margin, 4) : new(margin, -10);
            foreach (var (place, line) in lines.Index())
            {
                line.Active = isRow || place < Columns.Count - 1;
                line.Rect.AnchoredPosition = new(isRow ? RowWidths.Take(place + 1).Sum() + 4 : Columns[Math.Min(place + 1, Columns.Count - 1)].X - 20, 0);
            }
            if (IsWithoutStores)
            {
                var away = new Vector2(isRow ? LaterInRow : 0, 0);
                (board.Rect.AnchoredPosition, board.Rect.Size) = (board.Rect.AnchoredPosition + away / 2, board.Rect.Size - away);
                foreach (var (place, line) in lines.Index())
                {
                    line.Active = place < (isRow ? RowWidths.Count - 3 : Apart.Length - 1);
                    if (line.Active && !isRow) line.Rect.AnchoredPosition = new(Apart[place + 1] - 20 - margin, 0);
                }
            }
            if (!IsFew) return;
            var places = isRow ? FewInRow : FewPlaces;
            var left = isRow ? places[0] - 2 * margin : margin;
            board.Rect.AnchoredPosition = board.Rect.AnchoredPosition with { X = left };
            board.Rect.Size = new(places[^1] + (isRow ? margin : 0) - left, isRow ? board.Rect.Size.Y : Height * FewScale + 2 * margin);
            foreach (var (place, line) in lines.Index())
            {
                line.Active = place < Few.Length - 1;
                if (line.Active) line.Rect.AnchoredPosition = new(places[place + 1] - 24 - left, 0);
            }
        }));
    }

    /// <summary>What is always there and never changes its place.</summary>
    static SceneObject Stores(params ReadOnlySpan<SceneObject> items) => Ui.Box("Stores", new WholeWindow { Fills = false }, new CanvasGroup()).With(items);

    /// <summary>Keeps the strip in shape where a popup has nothing to show.</summary>
    static SceneObject Empty(int slot) => Entry(FixType.Empty, slot, Ui.Picture("Kit/Counter"), null);

    static SceneObject Material(FixType type, int slot, MaterialType material, string view = "") => Count(type, slot, new UIMaterial { type = material, _view = view });

    static SceneObject Food(int slot)
    {
        var meals = new UIMaterialFood { type = MaterialType.Food, _view = "UIResourceStatistic" };
        var entry = Count(null, slot, meals);
        // In a row the word stands below the number.
        meals.txtValue.Object.With(new ShapedByWindow(isRow =>
        {
            meals._isNamed = !isRow;
            meals.txtValue.Object.Fill(66, isRow ? 42 : 4, isRow ? 12 : 0, 4);
            meals.Set();
        }));
        return entry;
    }

    static SceneObject Fuel(int slot)
    {
        var fuel = new UIFixFurnace { type = MaterialType.Wood, _view = "UIResourceStatistic" };
        var entry = Count(null, slot, fuel);
        // Beside it stands what the fire burns; in a row, below it.
        var (stock, supply) = (fuel.txtValue.Object, Ui.Text("", 28).Keep(out fuel.txtSupply)
            .Set<Label>(static supply => (supply.MinSize, supply.LineSpacing, supply.Align) = (20, 0.9f, TextAlign.Start)));
        entry.Find("Content")!.With(supply);
        fuel.txtName!.Object.Fill(66, 10, RowWidth - RowWidths[1] / FirstScale + 12, 58);
        stock.With(new ShapedByWindow(isRow =>
        {
            stock.Fill(66, isRow ? 42 : 4, isRow ? 4 : 136, 4);
            supply.Fill(isRow ? 66 : 190, isRow ? 4 : -6, 4, isRow ? 4 : 2);
            supply.Transform.LocalScale = isRow || IsFew || IsWithoutStores ? Vector3.Zero : Vector3.One;
        }));
        return entry;
    }

    static SceneObject Product(int slot) => Count(FixType.MaxMaterial, slot, new UIFixMaxMaterial
    {
        // Their goods have counters of their own.
        _cantProduct = [ConstructionType.Furnace, ConstructionType.Canteen, ConstructionType.Hunting, ConstructionType.GrowPotato],
        _view = "UIResourceStatistic",
    });

    /// <summary>All that the village has lies behind it, and what it gains flies there. One good out of twenty would only raise the question why this one.</summary>
    static SceneObject Goods(int slot)
    {
        var goods = new UIFixGoods { type = MaterialType.Wood, _view = "UIResourceStatistic" };
        var entry = Count(FixType.Material, slot, goods);
        entry.Find("Content")!.With(Ui.Picture("CommonIcon/Goods").Set<Image>(static crate => crate.TakesTaps = false).Keep(out goods._more).Size(34, 34).At(Align.MiddleLeft, 25, -17));
        return entry;
    }

    static SceneObject Count(FixType? type, int slot, UIMaterial counter) => Entry(type, slot, Ui.Picture("Kit/Counter").With(
        Icon("Material/" + counter.type).Keep(out counter.imgValue), Amount().Keep(out counter.txtValue), Word().Set<Label>(name => counter.txtName = name)), counter, counter.OnClick);

    static SceneObject Gems(int slot)
    {
        var counter = new UIFixGem { _view = "UIMarket" };
        return Entry(FixType.Gem, slot, Ui.Picture("Kit/Counter")
            .With(Icon("Material/Gem").Keep(out counter.imgValue), Amount().Keep(out counter.txtValue), Word().Set<Label>(name => counter.txtName = name),
            Ui.Picture("Kit/Plus").Keep(out counter.objPlus).Size(34, 34).At(Align.MiddleLeft, 32, -16)), counter, counter.OnClick);
    }

    static SceneObject Tickets(FixType type, int slot, BattleType battle)
    {
        var counter = new UIFixBattleTicket { _type = battle };
        return Entry(type, slot, Ui.Picture("Kit/Counter").With(Icon("Sign/Ticket"), Amount().Keep(out counter.txtValue)), counter, counter.OnClick);
    }

    static SceneObject HeroFragments(int slot)
    {
        var (icon, amount) = (Icon("Sign/Person"), Amount());
        var fragments = new UIFixHeroFragment { _fragmentItem = new UIHeroFragmentItem { rsIcon = "Hero", imgIcon = icon.Get<Image>(), txtAmount = amount.Get<Label>() } };
        return Entry(FixType.HeroFragment, slot, Ui.Picture("Kit/Counter").With(fragments._fragmentItem).With(icon, amount, Word("Tooltip_Description/HeroFragment")), fragments, fragments.OnClick);
    }

    static SceneObject Evolution(int slot)
    {
        var evolution = new UIFixBaseDuring();
        return Entry(FixType.BaseDuring, slot, Ui.Picture("Kit/Counter").With(Icon("Material/Cash"), Amount().Keep(out evolution.txtValue),
            Ui.Text("", 26).Keep(out evolution.txtSpeed).At(Align.LowerCenter, 14, -28).Size(Width, 28)), evolution);
    }

    /// <summary>Leads to what the side village is about.</summary>
    static SceneObject About(int slot)
    {
        var ground = Ui.Picture("Kit/Counter");
        var suggestion = new UISuggestUniverse
        {
            _motion = new ScaleMotion { check = CheckType.Forever, enable = false, start = new Vector3(0.94f), finish = Vector3.One, duration = 0.5f },
            _shiny = new UIEffectShiny { _shiny = ground.Get<Image>()! },
        };
        return Entry(FixType.InfoUniverse, slot, ground.With(suggestion._motion, suggestion._shiny)
            .With(Icon("Sign/Info"), Ui.Term("About", 30).Set<Label>(text => text.MinSize = 18).Fill(50, 4, 12, 4)),
            suggestion, suggestion.OnClick);
    }

    static SceneObject Time(int slot)
    {
        var clock = new UIFixTime();
        return Entry(FixType.Time, slot, Ui.Picture("Kit/Counter")
            .With(Icon("StateIcon/Work").Keep(out clock.clockImg), Small(36).Keep(out clock.clockTxt), Small(29).Keep(out clock._activity))
            .With(new ShapedByWindow(isRow =>
        {
            clock.clockTxt.Object.Fill(66, isRow ? 42 : 68, 4, 4);
            clock._activity.Object.Fill(isRow ? 66 : 6, isRow ? 10 : 4, isRow ? 20 : 0, isRow ? 58 : 68);
            clock.clockImg.Object.At(Align.UpperLeft, -2, isRow ? -16 : -8);
        })), clock, clock.OnClick, Height - SecondRow);
    }

    static SceneObject Villagers(int slot)
    {
        var villagers = new UIFixWorker();
        return Entry(FixType.Worker, slot, Gauge("#A6DE62", out villagers._imgProgress)
            .With(Icon("CommonIcon/Worker_On").Keep(out villagers._imgHead), Amount().Keep(out villagers._txtAmount), Word("Workers/Title")),
            villagers, villagers.OnClick);
    }

    /// <summary>Tapped, it does what a tap on the furnace does.</summary>
    static SceneObject Temperature(int slot)
    {
        var warmth = new UIFixTemperature();
        // Beside the number, or in a row one behind the other below it.
        var (beside, below) = (Ui.Box("Beside", new ColumnLayout { Align = Align.MiddleLeft }), Ui.Box("Below", new RowLayout { Align = Align.MiddleLeft, Spacing = 10 }));
        var (value, type, speed) = (Small(36).Keep(out warmth.txtValue), Small(26).Keep(out warmth.txtType), Small(26).Keep(out warmth.txtSpeed));
        var card = Ui.Picture("Kit/Counter").With(Icon("Furnace/Normal").Keep(out warmth.imgIcon),
            new SceneObject("Fire").With(new ParticleGraphic { PlaysAtOnce = false }).Keep(out warmth._eff).At(Align.MiddleLeft, 32, -8), value, beside, below);
        return Entry(FixType.Temperature, slot, card, warmth, warmth.OnClick).With(new ShapedByWindow(isRow =>
        {
            value.Fill(66, isRow ? 42 : 4, isRow ? 4 : 168, 4);
            beside.Fill(192, -6, 4, 6);
            below.Fill(66, 10, RowWidth - RowWidths[0] / FirstScale + 12, 58);
            foreach (var word in new[] { type, speed }) word.SetParent(isRow ? below : beside, keepWorld: false);
        }));
    }

    static SceneObject Small(float size) => Ui.Text("", size).Set<Label>(static text => (text.MinSize, text.Align) = (20, TextAlign.Start));
    static SceneObject Icon(string picture) => Ui.Picture(picture, "Icon").Set<Image>(image => image.KeepsAspect = true).Size(60, 60).At(Align.MiddleLeft, UIFixItem.OnBoard, 0);

    static SceneObject Amount()
    {
        var amount = Small(36);
        return amount.With(new ShapedByWindow(isRow => amount.Fill(66, isRow ? 42 : 4, 12, 4)));
    }

    /// <summary>What the number above it counts. Two rows have no room for it.</summary>
    static SceneObject Word(string term = "")
    {
        var word = (term.Length > 0 ? Ui.Term(term, 27) : Ui.Text("", 27)).Set<Label>(static text => (text.MinSize, text.Align) = (20, TextAlign.Start)).Fill(66, 10, 12, 58);
        return word.With(new ShapedByWindow(isRow => word.Transform.LocalScale = isRow ? Vector3.One : Vector3.Zero));
    }

    /// <summary>A counter with a line below it that shows a share.</summary>
    static SceneObject Gauge(string color, out Image fill)
    {
        SceneObject Line(string name, Color tint) => Ui.Picture("Kit/White", name).Set<Image>(line => (line.Color, line.TakesTaps) = (tint, false)).Stretch(Align.LowerLeft, 6);
        return Ui.Picture("Kit/Counter").With(Line("Whole", Color.White.WithAlpha(0.16f)).With(Line("Fill", Color.Hex(color)).Keep(out fill)));
    }

    static SceneObject Entry(FixType? type, int slot, SceneObject content, MonoEntity? counter, Action? clicked = null, float height = Height)
    {
        content.Get<Image>()!.Color = Color.Clear;
        if (clicked is not null) content.With(new Button { Clicked = clicked });
        var entry = new SceneObject(counter?.GetType().Name ?? "Empty").At(Align.UpperLeft).With(content.Named("Content").Fill());
        if (type is { } known) entry.With(Item(known, slot, content));
        var item = entry.Get<UIFixItem>();
        entry.With(new ShapedByWindow(isTold =>
        {
            var width = IsRow ? type == FixType.Gem ? GemWidth : RowWidth : isTold ? OwnWidth : Columns[(item == null ? slot : item.Index) % Slots].Width;
            entry.Size(width, isTold ? RowHeight : height);
            Stand(entry, item == null ? slot : item.Index, item == null ? -1 : item._fromRight, item == null ? 1 : item._beside);
        }));
        return counter is null ? entry : entry.With(counter);
    }

    /// <summary>What makes a counter one of the strip, to which gains fly.</summary>
    static Component[] Item(FixType type, int slot, SceneObject content)
    {
        var pulse = new ScaleMotion { enable = false, start = new Vector3(0.88f), count = 2, duration = 0.15f };
        // Lifted above a page it is drawn for itself, and in a wide window it stands beside the play area.
        content.With(pulse, new WholeWindow { Fills = false });
        var item = new UIFixItem { Type = type, _index = slot, _canvas = new Canvas(), _content = content, _transLoot = content, _ground = content.Get<Image>()! };
        item._highLightFx = new UIHighLightFx { _eff = Flash, _motion = pulse, _posEff = content };
        return [item._canvas, item, item._highLightFx];
    }

    static SceneObject Hidden(SceneObject entry)
    {
        entry.Active = false;
        return entry;
    }

    static SceneObject BuildFlash()
    {
        var glow = Ui.Picture("Kit/Glow", "Flash").Fill(-16, -16, -16, -16);
        return glow.Set<Image>(image => image.TakesTaps = false).With(new AutoDestroyObject { _isEnableDestroy = true, _isPooling = true, _existTime = 0.9f }, new CanvasGroup(), new Breathing());
    }
}
