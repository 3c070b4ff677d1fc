namespace Brindlemoor.Game;

/// <summary>The blocks about a building's next tier.</summary>
static class TierLayout
{
    [Template("UI/UpgradeTier/Normal")]
    static SceneObject Normal() => Build(new UIUpgradeTier(), Ui.Term("Tier/Needs", 30, ink: true));

    [Template("UI/UpgradeTier/SkyIsland")]
    static SceneObject SkyIsland()
    {
        var tier = new UIUpgradeTierNormalSkyIsland { spBaseDuringActive = Sprites.Find("Kit/Button_Purple"), spBaseDuringInActive = Sprites.Find("Kit/Button_Disabled") };
        return Build(tier, Ui.Button("Purple", "Evolve", tier.GoToBaseDuring, 420).Set<Button>(static tap => tap.Feedback = Feedback.Scale).Keep(out tier._btnBaseDuring));
    }

    [Template("UI/UpgradeTier/Furnace")]
    static SceneObject Furnace()
    {
        var tier = new UIUpgradeTierFurnace { newUnlock = new UIUpgradeTierFurnaceUnlock(), reward = new UIUpgradeTierFurnaceReward() };
        var reward = tier.reward;
        (reward._supply, reward._afSupply) = (new UIMaterialItem { type = LootType.Material }, new UIMaterialItem { type = LootType.Material });
        var warmth = Change(60, Ui.Text("", 40, ink: true).Set<Label>(static text => text.Color = PanelParts.Soft).Keep(out reward.txtTemperator), Ui.Text("", 64, ink: true).Set<Label>(static text => text.Color = Color.Hex("#36854A")).Keep(out reward.txtAfTemperator));
        var job = Ui.Picture("Job/Furnace", "Job").Size(44, 44).With(new LayoutElement { PreferredWidth = 44, PreferredHeight = 44 }, tier._uiHeroJob = new UIHeroJob { _hint = new HeroJobHint() }, new Button(), tier._uiHeroJob._hint).Keep(out tier._uiHeroJob._icon);
        var fuel = Ui.Row(16, PanelParts.Caption("Furnace/Burns", 30), Change(34, PanelParts.Figure(reward._supply, "Material", 44), PanelParts.Figure(reward._afSupply, "Material", 44)), job);
        return Build(tier, Ui.Text("", 34, ink: true).Keep(out tier._txtNext), Ui.Column(2, warmth, fuel).With(reward), Ui.Row(34).Set<RowLayout>(static row => row.Align = Align.UpperCenter).Keep(out tier.newUnlock.content).With(tier.newUnlock));
    }

    [Template("UI/UpgradeItem/Furnace")]
    static SceneObject Fire()
    {
        var item = new UIUpgradeItemFurnace { _spBurns = Sprites.Find("Kit/Well_On"), _spRests = Sprites.Find("Kit/Well") };
        var row = PanelParts.Strip("Fire", 104).With(item).Set<Image>(ground => item._ground = ground).With(
            PanelParts.Icon("Furnace/NormalItem", 84).Keep(out item._imgIcon).At(Align.MiddleLeft, 14),
            Ui.Text("", 34, ink: true).Set<Label>(static text => text.Align = TextAlign.Start).Keep(out item._txtDesc).At(Align.UpperLeft, 112, -10).Size(660, 46),
            Ui.Text("", 30, ink: true).Set<Label>(static text => (text.Align, text.Color, text.MinSize) = (TextAlign.Start, PanelParts.Soft, 26)).Keep(out item._txtGives).At(Align.LowerLeft, 112, 11).Size(660, 40),
            Ui.Switch(false, _ => item.Toggle()).Keep(out item._objToggle).At(Align.MiddleRight, -18));
        item._highLightFx = PanelParts.Pulsing(row);
        return row;
    }

    static SceneObject Change(float size, SceneObject now, SceneObject after) => Ui.Row(size / 3, now, PanelParts.Icon("Kit/Next", size * 0.8f), after);

    /// <summary>First what it brings, then the price, then the one green button.</summary>
    static SceneObject Build(UIUpgradeTier tier, params ReadOnlySpan<SceneObject> lines)
    {
        var (active, inactive) = (Sprites.Find("Kit/Button_Green"), Sprites.Find("Kit/Button_Disabled"));
        (tier._spUpgradeActive, tier._spUpgradeInActive, tier._buttonGetMore, tier.progress) = (active, inactive, new UIButtonGetMore(), new UIProgressUpgradeTier());
        var upgrade = Ui.Button("Green", "Next tier", tier.Upgrade, 420).Set<Button>(static tap => tap.Feedback = Feedback.Scale).Keep(out tier._imgUpgrade).Named("UpgradeTier");
        var more = UIButtonGetMore.Build(tier._buttonGetMore, "Yellow", 330);
        more.Active = false;
        var require = Ui.Row(16, Ui.Text("", 32, ink: true).Set<Label>(static text => text.Color = Constant.NotEnough).Keep(out tier.txtRequire), Ui.Button("Blue_Small", "Go", tier.Require, 150)).Keep(out tier.objRequire);
        var price = new SceneObject("Price").With(new ColumnLayout { Spacing = 12, Align = Align.UpperCenter }).Keep(out tier.objUpgrade).With(Ui.Row(12).With(tier._price = new UIRequireList()), require, Ui.Row(14, more, upgrade));
        (tier._spGroundActive, tier._spGroundInActive) = (Sprites.Find("Kit/Well_On"), Sprites.Find("Kit/Well"));
        var block = Ui.Picture("Kit/Well", "Tier").Size(980, 250).Keep(out tier._ground).With(tier, new ColumnLayout { Padding = new Edges(16), Spacing = 14, Align = Align.UpperCenter })
            .With(lines).With(price, TierParts.Progress(tier.progress));
        tier._highLightFx = PanelParts.Pulsing(block);
        return block;
    }
}
