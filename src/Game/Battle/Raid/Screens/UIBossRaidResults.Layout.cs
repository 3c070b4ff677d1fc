using Brindlemoor.Game;

partial class UIBossRaidBattlePause
{
    [Template("Views/UIBossRaidBattlePause")]
    static SceneObject Build()
    {
        var view = new UIBossRaidBattlePause();
        return Kit.Popup(view, "Battle/Pause", 720, 600,
            Ui.Button("Green_Large", "Continue", view.HideAnimated, 480).Named("Continue").At(Align.UpperCenter, 0, -10),
            Ui.Button("Blue", "Battle/TryAgain", view.Retry, 480).Named("Again").At(Align.MiddleCenter, 0, -34),
            Ui.Button("Red", "Battle/Leave", view.Exit, 480).Named("Leave").At(Align.LowerCenter, 0, 20));
    }
}

partial class UIBossRaidWin
{
    [Template("Views/UIBossRaidWin")]
    static SceneObject Build()
    {
        var view = new UIBossRaidWin { IsBack = false, Mask = MaskType.None };
        return RaidResult.Build(view, "Kit/Ribbon_Yellow", "Battle/Victory", Color.Hex("#FFD98A").WithAlpha(0.5f), [.. Team(view), new SceneObject("Confetti").Size(10, 10).With(new ParticleGraphic { Emitter = Emitters.Confetti, PlaysAtOnce = false }).Keep(out view._confetti).At(Align.UpperCenter, 0, -420)],
            Ui.Text("", 42).Keep(out view._textLevel).At(Align.UpperCenter, 0, -386).Size(900, 56),
            LootRow.Build(out view._reward, 1.06f, 14, 0.22f, LootIcons.NamedOnDark).At(Align.LowerCenter, 0, 480),
            Ui.Text("", 34).Keep(out view._textLimit).At(Align.LowerCenter, 130, 262).Size(500, 46),
            RaidResult.Home(view.OnHome),
            Ui.Button("Green_Large", "Next", view.OnNext, 560).Named("Forward").Keep(out view._btnNext).At(Align.LowerCenter, 130, 120),
            Ui.Button("Yellow_Large", Ui.Row(12, Ui.Picture("Sign/Ad").With(new LayoutElement { PreferredWidth = 56, PreferredHeight = 56 }).Keep(out view._iconAds), Ui.Term("BossRaid/Ticket", 40)).At(Align.MiddleCenter, 0, 6), view.OnNextAds, 560).Named("Ticket").Keep(out view._btnNextAds).At(Align.LowerCenter, 130, 120),
            Ui.Picture("Kit/Button_Disabled_Large").Size(560, 124).Keep(out view._btnNextLock).With(Ui.Picture("Sign/Lock").Size(60, 60).At(Align.MiddleCenter, 0, 4)).At(Align.LowerCenter, 130, 120));
    }
}

partial class UIBossRaidWin
{
    /// <summary>The back row first, so that those in front are drawn over it.</summary>
    static readonly Vector2[] Places = [new(-190, -96), new(190, -96), new(-330, -176), new(330, -176), new(0, -186)];

    static IEnumerable<SceneObject> Team(UIBossRaidWin view)
    {
        view._team = new UIHero[Places.Length];
        foreach (var (place, at) in Places.Index()) yield return UIHero.Build(out view._team[place], 2.1f).At(Align.MiddleCenter, at.X, at.Y);
    }
}

partial class UIBossRaidLose
{
    [Template("Views/UIBossRaidLose")]
    static SceneObject Build()
    {
        var view = new UIBossRaidLose { IsBack = false, Mask = MaskType.None };
        view._boss = new FigureGraphic { TakesTaps = false, IsRealTime = true };
        view._boss.Skeleton.Scale = new Vector2(2.6f);
        return RaidResult.Build(view, "Kit/Ribbon_Blue", "Battle/Defeat", Color.Hex("#9CC4FF").WithAlpha(0.3f), [new SceneObject("Boss").Size(10, 10).With(view._boss).At(Align.MiddleCenter, 0, -166)],
            Ui.Text("", 42).Keep(out view._levelText).At(Align.UpperCenter, 0, -386).Size(900, 56),
            Ui.Term("LoadingTips/BossRaid_1", 38).At(Align.LowerCenter, 0, 480).Size(900, 110).Set<Label>(static text => (text.Wrap, text.MinSize) = (true, 28)),
            RaidResult.Home(view.OnHome),
            Ui.Button("Green_Large", "Battle/TryAgain", view.OnTryAgain, 560).Named("Forward").At(Align.LowerCenter, 130, 120));
    }
}

/// <summary>What both results of a raid are made of. Who has won stands upon the stage.</summary>
static class RaidResult
{
    /// <param name="show">Who stands there.</param>
    public static SceneObject Build(UIView view, string ribbon, string title, Color glow, SceneObject[] show, params ReadOnlySpan<SceneObject> items) => BattleResultLayout.Page(view,
        [
            Ui.Picture("Kit/Shine").Size(1500, 1500).Set<Image>(light => (light.Color, light.TakesTaps) = (glow, false)).With(new Turning { DegreesPerSecond = 8 }).At(Align.MiddleCenter, 0, 120),
            Ui.Picture("Kit/Stage").Set<Image>(static stage => stage.TakesTaps = false).Size(960, 170).At(Align.MiddleCenter, 0, -180), .. show,
        ],
        [BattleResultLayout.Headline(ribbon, title, 230), .. items]);

    public static SceneObject Home(Action clicked) => Ui.Button("Blue", "Battle/Home", clicked, 260).Named("Home").At(Align.LowerCenter, -320, 134);
}
