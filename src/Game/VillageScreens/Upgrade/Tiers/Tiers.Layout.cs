/*
 * Builds the blocks from which a building is raised to its next tier, and the card that switches a
 * fire. The three tier templates differ in the lines they pass to Block, which adds the price, the
 * row of buttons and the countdown, and then lets Promise lay the picture beside them. An engine
 * is created before its tree, because the builders store labels, images and objects in its fields
 * and bind clicks to its methods. What changes later is left with the engine as an _arrange
 * callback, so showing and hiding needs no rebuilding.
 */
namespace Brindlemoor.Game;

/// <summary>The blocks about a building's next tier.</summary>
static class TierLayout
{
    /// <summary>How high the card of a fire is.</summary>
    const float Fire = 162;
    /// <summary>How wide the button is that raises the furnace.</summary>
    internal const float TierButton = 250;
    /// <summary>How wide the picture of a next tier is, its edge, and what is left beside it.</summary>
    internal const float Picture = 360, Edge = 16, Beside = 980 - Picture - 3 * Edge;
    /// <summary>Beside the button that begins the work stands how long it takes.</summary>
    const float Clock = 186, Button = Beside - Clock - 14;
    /// <summary>What is above a price and the row of its button are as high for all buildings: whoever goes from one to the next finds the button where it was.</summary>
    const float Gain = 82, Act = 96;
    /// <summary>Where the button was that began the work the sheet doesn't end: a second click would close it.</summary>
    const float Begun = 148;
    /// <summary>What a furnace opens stands where other sheets show people at work.</summary>
    const float Opens = 254;

    [Template("UI/UpgradeTier/Normal")]
    static SceneObject Normal()
    {
        // The same least and preferred height keep this row at 82 even while the text is empty, so
        // the price below doesn't move.
        var gives = Ui.Text("", 44, ink: true).Set<Label>(static text => (text.Color, text.MinSize) = (PanelParts.Better, 30))
            .With(new LayoutElement { MaxWidth = 580, MinHeight = Gain, PreferredHeight = Gain });
        // Ignored by the column, the mark lies over the corner without pushing the lines down. It
        // is added after Build, and so comes later among the children than the picture it
        // overlaps.
        var dream = PanelParts.Mark(Ui.Term("Tier/Dream", 28)).With(new LayoutElement { Ignored = true }).At(Align.UpperLeft, 8, 14);
        return Build(new UIUpgradeTier { _txtGives = gives.Get<Label>(), _dream = dream }, gives).With(dream);
    }

    /// <summary>What it will look like is the prize.</summary>
    static SceneObject Promise(UIUpgradeTier tier, SceneObject block)
    {
        // The column ignores the picture too; room for it comes only from the padding set in the
        // callback below.
        var ground = UIGrowth.Build(out tier._growth, "Kit/Yard").With(new LayoutElement { Ignored = true }).Stretch(Align.MiddleLeft, Picture, Edge);
        ground.Rect.AnchoredPosition = new(Edge, 0);
        tier._arrange = isSeen =>
        {
            // With the picture the left padding is 16 + 376 = 392, which leaves 980 - 392 - 16 =
            // 572, just Beside. Without it the padding is 16 all round and the lines are centred.
            // Changing Picture or Edge moves both sums together.
            var aside = isSeen ? Picture + Edge : 0;
            ground.Active = isSeen;
            // Beside the picture all begins on the left, and the button is as wide as the price: it also lies where that of the line about a tier was.
            block.Set<ColumnLayout>(column => (column.Padding, column.Align) = (new Edges(Edge + aside, Edge, Edge, Edge), isSeen ? Align.UpperLeft : Align.UpperCenter));
        };
        return block.With(ground);
    }

    /// <summary>
    /// Passes a button where the normal block has its line of gains; price, picture and countdown
    /// come from Block unchanged.
    /// </summary>
    [Template("UI/UpgradeTier/SkyIsland")]
    static SceneObject SkyIsland()
    {
        var tier = new UIUpgradeTierNormalSkyIsland { spBaseDuringActive = Sprites.Find("Kit/Button_Purple"), spBaseDuringInActive = Sprites.Find("Kit/Button_Disabled") };
        return Build(tier, Ui.Button("Purple", "Evolve", tier.GoToBaseDuring, 420).Set<Button>(static tap => tap.Feedback = Feedback.Scale).Keep(out tier._btnBaseDuring));
    }

    /// <summary>
    /// Uses Block instead of Build, because here the tier engine belongs on the outer object that
    /// holds both the strip of opened buildings and the block. The reward engine sits on the lines
    /// it fills, and newUnlock on the strip.
    /// </summary>
    [Template("UI/UpgradeTier/Furnace")]
    static SceneObject Furnace()
    {
        var tier = new UIUpgradeTierFurnace { newUnlock = new UIUpgradeTierFurnaceUnlock(), reward = new UIUpgradeTierFurnaceReward() };
        var reward = tier.reward;
        // Arguments are evaluated from left to right: the first assigns _uiHeroJob, and only then
        // can the third read its _hint and Keep write its _icon. Swapping them would fail on null.
        var job = Ui.Picture("Job/Furnace", "Job").Size(44, 44).Room()
            .With(tier._uiHeroJob = new UIHeroJob { _hint = new HeroJobHint() }, new Button(), tier._uiHeroJob._hint).Keep(out tier._uiHeroJob._icon);
        // The prize may take 572 - 150 = 422 before its text has to shrink; the rest is for the
        // gap and the text before it.
        var prize = Ui.Row(16, Ui.Text("", 44, ink: true).Set<Label>(text => reward._txtNext = text),
            Ui.Text("", 48, ink: true).Set<Label>(static text => (text.Color, text.MinSize) = (PanelParts.Better, 28)).Keep(out reward._txtPrize)
                .With(new LayoutElement { MaxWidth = Beside - 150 }));
        var fuel = Ui.Row(14, Ui.Text("", 38, ink: true).Set<Label>(static text => text.Color = PanelParts.Better).Keep(out reward.txtAfTemperator), Fuels(reward, 44, 36), job)
            .Keep(out tier._fuel);
        var block = Block(tier, Ui.Column(6, prize, fuel, NextFuel(reward)).Set<ColumnLayout>(static lines => lines.Align = Align.UpperLeft).With(reward))
            // At the corner of the picture, where ways back are.
            .With(Ui.IconButton("Kit/Back", tier.Hide).Size(72, 72).Named("Fires").With(new LayoutElement { Ignored = true }).At(Align.UpperLeft, 26, -26),
                new SceneObject("Rest").Room(10, Begun).Keep(out tier._rest));
        // Appended after price and countdown, this empty room lies at the foot of the block, and
        // adds no height until it is switched on.
        tier._rest.Active = false;
        // Inside a width of 980 the padding leaves 948, so the 940 of the flowing row of buildings
        // fits.
        var opens = PanelParts.Strip("Opens", Opens).With(tier.newUnlock, new ColumnLayout { Padding = new Edges(16), Spacing = 10, Align = Align.MiddleCenter })
            .With(PanelParts.Caption("Tier/Opens", 28),
            new SceneObject("Buildings").With(new HorizontalFlowLayoutGroup { SpacingX = 8, SpacingY = 8, Align = Align.UpperCenter },
                new LayoutElement { PreferredWidth = 940 }).Keep(out tier.newUnlock.content));
        return new SceneObject("Tier").With(tier, new ColumnLayout { Spacing = 14, ExpandsWidth = true }).With(opens, block);
    }

    /// <summary>
    /// The help button is ignored by the row and lies over its lower right corner, so the text
    /// doesn't make way by itself: its LayoutElement goes to the engine as _room. The least height
    /// of 76 holds even when there is nothing to say.
    /// </summary>
    static SceneObject NextFuel(UIUpgradeTierFurnaceReward reward)
    {
        var fuel = reward._nextFuel = new UINextFuel();
        var help = Ui.Button("Yellow", "Workers/Idle/Send", fuel.Help, UINextFuel.HelpWidth).Named("StokeNext").With(new LayoutElement { Ignored = true }).Keep(out fuel._help);
        // Relies on the button being built from a localisation key; without a LocalisedLabel
        // inside, _does would be null and fail only when it is used.
        fuel._does = help.GetInChildren<LocalisedLabel>(true)!;
        // The button reaches up beside what the fire burns.
        return new SceneObject("NextFuel").With(new RowLayout { Align = Align.UpperLeft }).With(Ui.Text("", 30, ink: true)
            .Set<Label>(static text => (text.Wrap, text.Align, text.MinSize, text.Color) = (true, TextAlign.Start, 24, PanelParts.Worse))
            .With(fuel._room = new LayoutElement()).Keep(out fuel._says),
            help.At(Align.LowerRight, 0, 8)).With(fuel, new LayoutElement { MinHeight = 76, PreferredWidth = Beside });
    }

    /// <summary>What the fire burns now, and with the next tier.</summary>
    static SceneObject Fuels(UIUpgradeTierFurnaceReward reward, float picture = 54, float size = 42)
    {
        return Ui.Row(10, Fuel(out reward._currentSupply, out reward.txtSupply),
            PanelParts.Icon("Sign/Right", 30).Set<Image>(static arrow => arrow.Color = PanelParts.Soft), Fuel(out reward._afSupply, out reward.txtAfSupply));

        // Shares picture and size with the method around it, while each call fills its own pair of
        // fields, so the fuel burnt now and the next one are set apart from each other.
        SceneObject Fuel(out Image icon, out Label burns) => Ui.Row(6, PanelParts.Icon("Material/Wood", picture).Keep(out icon), Ui.Text("", size, ink: true).Keep(out burns));
    }

    /// <summary>How much warmer it will be with the next tier and what it will burn, and below that what it costs or what has to come first.</summary>
    public static SceneObject Warmer(UIUpgradeTierFurnaceReward reward)
    {
        // Lines level with the button have to end at 366; those that have the row to themselves
        // may run to 630.
        const float besidePicture = 630, besideButton = 366;
        // Has to be filled before the loop below, which makes one figure for each entry. Three
        // entries mean room for three goods; a longer price needs another one here.
        reward._price = [new(), new(), new()];
        var price = new SceneObject("Price").With(new HorizontalFlowLayoutGroup { SpacingX = 16, SpacingY = 4, Align = Align.UpperLeft },
            new LayoutElement { PreferredWidth = besidePicture }).With(PanelParts.Caption("Tier/Costs", 34).Keep(out reward._costs));
        foreach (var good in reward._price) price.With(PanelParts.Figure(good, "Material", 54));
        return Ui.Box("Warmer", reward).With(PanelParts.Lines(
            Line(34, 26, PanelParts.Soft, besideButton, out reward._txtNext), Line(50, 26, PanelParts.Better, besideButton, out reward._txtPrize),
            Ui.Row(16, Line(38, 30, PanelParts.Better, 130, out reward.txtAfTemperator), PanelParts.Caption("Tier/Burns", 34), Fuels(reward, 44, 36)),
            Line(38, 28, Ui.Ink, besidePicture, out reward._txtFirst), price).Set<ColumnLayout>(static lines => lines.Spacing = 4).At(Align.MiddleLeft));

        // Text starts at size and may shrink to least once it reaches room: the prize goes from 50
        // down to 26 within 366.
        static SceneObject Line(float size, float least, Color color, float room, out Label line) =>
            Ui.Text("", size, ink: true).Set<Label>(text => (text.Align, text.MinSize, text.Color) = (TextAlign.Start, least, color)).With(new LayoutElement { MaxWidth = room }).Keep(out line);
    }

    /// <summary>What the fire does is seen in the picture below its switch.</summary>
    [Template("UI/UpgradeItem/Furnace")]
    static SceneObject FireSwitch()
    {
        // The sums below hang on these two: text may be 476 - 44 = 432 wide, and the cost 50 less,
        // for its icon of 42 and the gap of 8.
        const float near = 476, edge = 22;
        var item = new UIUpgradeItemFurnace();
        // Begins at 22 + 64 = 86 and ends at 332, just short of the switch at 340; a wider name
        // would run below it.
        var name = Ui.Term("Fires/Normal", 46, ink: true).Set<Label>(static name => (name.Align, name.MinSize) = (TextAlign.Start, 26)).Keep(out item._txtDesc)
            .At(Align.UpperLeft, edge + 64, -12).Size(246, 54);
        var flame = PanelParts.Icon("Furnace/Normal", 60).Keep(out item._flame).At(Align.UpperLeft, edge - 6, -8);
        var about = PanelParts.Lines(
            Ui.Text("", 32, ink: true).Set<Label>(static text => (text.Align, text.MinSize) = (TextAlign.Start, 22)).Keep(out item._txtGain)
                .With(new LayoutElement { MaxWidth = near - 2 * edge }),
            Ui.Row(8, PanelParts.Icon("Material/Wood", 42).Keep(out item._imgFuel),
                Ui.Text("", 30, ink: true).Set<Label>(static text => (text.MinSize, text.Color) = (20, PanelParts.Soft)).Keep(out item._txtCost)
                    .With(new LayoutElement { MaxWidth = near - 2 * edge - 50 }))).At(Align.UpperLeft, edge, -72);
        var lit = Ui.Button("Green_Large", "Fires/Light", item.Toggle).Keep(out item._light).At(Align.MiddleCenter, 0, 2);
        // The whole card takes taps and sends them to Light, while the switch and the large button
        // call Toggle. The value the switch passes is dropped, so the item has to know its own
        // state.
        var fire = Ui.Picture("Kit/Well", "FireCard").Keep(out item._ground).Size(near, Fire)
            .With(new LayoutElement { PreferredHeight = Fire }, item, new Button { Clicked = item.Light })
            .With(flame, name, about, Ui.Switch(false, _ => item.Toggle()).Keep(out item._objToggle).At(Align.UpperLeft, 340, -8), lit);
        item._highLightFx = PanelParts.Pulsing(fire);
        // Shows either the large button or all the rest, never both, as they share the same
        // ground. The button is 980 - 44 = 936 wide on a lone card and 432 otherwise; the card's
        // own width isn't touched here.
        item._arrange = (isToLight, isAlone) =>
        {
            (lit.Active, flame.Active, name.Active, about.Active, item._objToggle.Object.Active) = (isToLight, !isToLight, !isToLight, !isToLight, !isToLight);
            lit.Size((isAlone ? 980 : near) - 2 * edge, 128);
        };
        return fire;
    }

    /// <summary>
    /// For blocks whose tier engine sits on the block itself.
    /// </summary>
    static SceneObject Build(UIUpgradeTier tier, params ReadOnlySpan<SceneObject> lines) => Block(tier, lines).With(tier);

    /// <summary>First what it brings, then the price, then the one green button.</summary>
    static SceneObject Block(UIUpgradeTier tier, params ReadOnlySpan<SceneObject> lines)
    {
        var (active, inactive) = (Sprites.Find("Kit/Button_Green"), Sprites.Find("Kit/Button_Disabled"));
        (tier._spUpgradeActive, tier._spUpgradeInActive, tier._buttonGetMore, tier.progress) = (active, inactive, new UIButtonGetMore(), new UIProgressUpgradeTier());
        var upgrade = Ui.Button("Green", "Tier/Up", tier.Upgrade, Button).Set<Button>(static tap => tap.Feedback = Feedback.Scale).Keep(out tier._imgUpgrade).Named("UpgradeTier");
        var more = UIButtonGetMore.Build(tier._buttonGetMore, "Blue", Button);
        more.Active = false;
        // Either button may grow to fill the row beside the clock, so the one that is shown takes
        // the same place as the other.
        foreach (var act in new[] { more, upgrade }) act.With(new LayoutElement { FlexibleWidth = 1 });
        // Text and button add up to the width of the button they replace: 208 + 14 + 150 = 372.
        var require = Ui.Row(14, Ui.Text("", 34, ink: true).Set<Label>(static text => (text.Wrap, text.MinSize) = (true, 24)).Room(Button - 164, Act - 12)
            .Keep(out tier.txtRequire),
            Ui.Button("Blue", "Go", tier.Require, 150)).With(new LayoutElement { FlexibleWidth = 1 }).Keep(out tier.objRequire);
        // Built before the goods, though it stands below them, because the price list needs the
        // clock made here. The row is full with one of the three acts: 186 + 14 + 372 = 572. A
        // second one shown would ask for 958.
        var acts = new SceneObject("Acts").With(new RowLayout { Spacing = 14 }, new LayoutElement { MinHeight = Act, PreferredWidth = Beside, FlexibleWidth = 0 })
            .With(PriceParts.Require(out UIRequireTime time, Clock).Set<Image>(static plate => plate.Color = Color.Clear), more, upgrade, require);
        // The least height keeps the buttons below in place when a price has few goods.
        var goods = new SceneObject("Takes").With(new ColumnLayout { Align = Align.MiddleLeft }, new LayoutElement { MinHeight = UIRequireList.Tall })
            .With((tier._price = new UIRequireList { Clock = time, Room = Beside }).Build());
        var wait = Ui.Text("", 32, ink: true).Set<Label>(static text => text.Color = Constant.NotEnough).Keep(out tier._txtWait);
        wait.Active = false;
        // Goods, buttons and the waiting line hang on one object, kept as objUpgrade, so that one
        // switch can hide them all while the countdown beside it stays.
        var price = new SceneObject("Price").With(new ColumnLayout { Spacing = 12, Align = Align.UpperLeft }).Keep(out tier.objUpgrade).With(goods, acts, wait);
        (tier._spGroundActive, tier._spGroundInActive) = (Sprites.Find("Kit/Well_On"), Sprites.Find("Kit/Well"));
        // ProgressInColumn writes into tier.progress, which therefore has to be assigned above.
        // Lines passed in come first, then price and countdown.
        var block = Ui.Picture("Kit/Well", "Tier").Size(980, 250).Keep(out tier._ground).With(new ColumnLayout { Padding = new Edges(16), Spacing = 14, Align = Align.UpperCenter })
            .With(lines).With(price, TierParts.ProgressInColumn(tier.progress, Beside, isBarFirst: tier is UIUpgradeTierFurnace));
        tier._highLightFx = PanelParts.Pulsing(block);
        return Promise(tier, block);
    }
}
