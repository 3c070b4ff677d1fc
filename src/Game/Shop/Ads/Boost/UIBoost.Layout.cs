using Brindlemoor.Game;

partial class UIBoost
{
    const float Width = 880, Height = 1000, Picture = 300, Node = 88, Between = 28;

    [Template("Views/UIBoost")]
    static SceneObject Build()
    {
        var view = new UIBoost();
        var claim = new UIBoostClaim { _spInActive = Sprites.Find("Kit/Button_Disabled_Large") };
        var price = Ui.Row(14, Ui.Picture("Sign/Ad", "Ad").Size(60, 60).Keep(out claim._adIcon).Room(60), Ui.Text("", 48).Keep(out claim._txtReward).Size(350, 62));
        return Kit.Popup(view, "Boost/Title", Width, Height,
            Ui.Text("", 34, ink: true).Set<Label>(static text => (text.Wrap, text.MinSize) = (true, 24)).With(new UIBoostDescMulti()).At(Align.UpperCenter).Size(780, 100),
            Duration().At(Align.UpperCenter, 0, -112),
            Gift().At(Align.LowerCenter, 0, 4),
            Ui.Text("", 30, ink: true).Keep(out claim._txtLimit).At(Align.LowerCenter, 0, 196).Size(600, 40),
            Ui.Button("Green_Large", price.At(Align.MiddleCenter, 0, 5), claim.Claim, 520).Named("Claim").With(claim).Set<Image>(image => claim._button = image).At(Align.LowerCenter, 0, 246));
    }

    /// <summary>What a minute brings now and what it would bring, and for how long.</summary>
    static SceneObject Duration()
    {
        var duration = new UIBoostProgressDuration();
        var bar = Ui.Bar("Orange", 640).Keep(out duration._bar)
            .With(Ui.Text("", 30).Set<Label>(static text => text.Align = TextAlign.Start).Keep(out duration._txtDuration).Fill(24, 4, 300, 4),
                Ui.Text("", 28).Set<Label>(static text => text.Align = TextAlign.End).Keep(out duration._txtMax).Fill(300, 4, 24, 4));
        return Vignette.Outside("Eat", 808, Picture, Glow(640, 420, "#FFC45AC0").At(Align.LowerCenter, 190, -60),
            Pile(-212), Pile(136), Pile(242), Vignette.Villager("0", "Cheer", -1.1f, -340), Vignette.Villager("1", "Cheer", 1.1f, 352),
            Glow(340, 250, "#FFE98AFF").At(Align.MiddleCenter, -40, 8), Ui.Still("Boost/Arrow").Size(180, 126).At(Align.MiddleCenter, -40, 8),
            Ui.Text("", 68).Keep(out duration._txtX).At(Align.MiddleCenter, -52, 10).Size(130, 90)).Named("Duration").With(duration).With(
            bar.At(Align.LowerCenter, 0, 22), Ui.Text("", 36, ink: true).Keep(out duration._txtGain).At(Align.LowerCenter, 0, -56).Size(760, 50));
    }

    static SceneObject Glow(float width, float height, string color) => Ui.Still("Effect/Glow").Set<Image>(glow => glow.Color = Color.Hex(color)).Size(width, height);

    /// <summary>Wood, which everybody knows.</summary>
    static SceneObject Pile(float x) => Ui.Still("Boost/Logs").Set<Image>(static logs => logs.KeepsAspect = true).Size(150, 134).At(Align.LowerCenter, x, 34);

    /// <summary>After so many minutes, with the way on to the next or to the gift.</summary>
    static SceneObject Step(int minutes, out SceneObject done) => new SceneObject("Step").Size(Node, Node).Room().With(
        Ui.Still("Kit/White", "Way").Set<Image>(static way => way.Color = Color.Hex("#A9C3E8")).Size(Node / 2 + Between + 4, 14).At(Align.MiddleLeft, Node / 2),
        Ui.Still("Kit/Stop_Lock", "Ahead").Fill(), Ui.Still("Kit/Stop_Passed", "Done").Fill().Keep(out done),
        Ui.Text($"{minutes}", 36).Set<Label>(static text => text.MinSize = 24).Fill(8, 6, 8, 4));

    /// <summary>So many boosts a day, and then something on top.</summary>
    static SceneObject Gift()
    {
        var reward = new UIBoostReward { _ticks = new SceneObject[DataManager.Live.Config.Boost_Claim2Reward] };
        var row = Ui.Row(Between, Ui.Text(Localisation.Get("Boost/Gift", reward._ticks.Length * SOBoostDuration.Rules.RewardDuration), 32, ink: true).Set<Label>(static text => (text.Wrap, text.MinSize) = (true, 26)).Size(220, 100).Room());
        for (var i = 0; i < reward._ticks.Length; i++) row.With(Step((i + 1) * SOBoostDuration.Rules.RewardDuration, out reward._ticks[i]));
        row.With(Ui.Picture("Kit/Well_Deep", "Gift").Size(136, 136).Room().With(new Button { Clicked = reward.Press }).Keep(out reward._place).With(
            Ui.Box("What", new CanvasGroup { BlocksTaps = false }).With(LootRow.Build(out reward._what, 0.86f).At(Align.MiddleCenter)), Kit.Badge().Keep(out reward._gift),
            Ui.Picture("Sign/Check", "Received").Size(64, 64).Keep(out reward._received).At(Align.LowerRight, 6, -6)));
        return Ui.Picture("Kit/Well", "Gifts").Size(800, 178).With(reward).With(row.At(Align.MiddleCenter));
    }
}
