using Brindlemoor.Game;

partial class UIBattleWin
{
    const int Stars = 3;

    [Template("Views/UIBattleWin")]
    static SceneObject Build()
    {
        var view = new UIBattleWin { _stars = new SceneObject[Stars] };
        var auto = Ui.Row(14, Ui.Picture("Kit/Check_Off", "Auto").With(new Button { Clicked = view.AutoAttackClicked }).With(Ui.Still("Kit/Check_On").Keep(out view._objectTick).Fill()),
            Ui.Term("Battle/AutoNext", 34));
        return BattleResultLayout.Build(view, "Kit/Ribbon_Yellow", "Battle/Victory", 330, new(0, 26), Ui.Button("Green_Large", Ui.Term("Battle/Next", 50).Set<Label>(static text => text.MinSize = 30).Fill(44, 20, 44, 10), view.OnNext, 560).At(Align.LowerCenter, 0, 134),
                [Rays(),
                new SceneObject("Confetti").Size(10, 10).With(new ParticleGraphic { Emitter = Emitters.Confetti, PlaysAtOnce = false }).Keep(out view._confetti).At(Align.UpperCenter, 0, -420),
                BattleResultLayout.Stage(out view._best, out view._team, -216),
                Ui.Text("", 40).Set<Label>(static text => (text.MinSize, text.Wrap) = (28, true)).Keep(out view._txtNewcomer).At(Align.MiddleCenter, 0, 300).Size(1000, 150)],
                Ui.Row(10, [.. Enumerable.Range(0, Stars).Select(place => Star(place, out view._stars[place]))]).Named("Stars").At(Align.UpperCenter, 0, -110),
                Ui.Text("", 42).Set<Label>(static text => text.MinSize = 30).Keep(out view._txtHeadline).At(Align.UpperCenter, 0, -484).Size(880, 64),
                LootRow.Build(out view._reward, 1, 14, 0.22f, LootIcons.NamedOnDark).At(Align.LowerCenter, 0, 400),
                auto.Keep(out view._objectLine).At(Align.LowerCenter, 0, 272))
            .Set<UIBattleWin>(static win => win._textNextBattle = win._btnForward.GetInChildren<Label>(true)!);
    }

    /// <summary>Over the people of a wide window they would only be fog.</summary>
    static SceneObject Rays()
    {
        var rays = Ui.Picture("Kit/Shine").Size(1600, 1600).Set<Image>(static light => light.TakesTaps = false).With(new Turning { DegreesPerSecond = 10 }).At(Align.MiddleCenter, 0, 40);
        return rays.With(new WhenWide(isWide => rays.Get<Image>()!.Color = Color.Hex("#FFD98A").WithAlpha(isWide ? 0 : 0.6f)));
    }

    /// <summary>The middle one stands higher.</summary>
    static SceneObject Star(int place, out SceneObject won)
    {
        var size = place == 1 ? 220 : 170;
        SceneObject In(string picture) => Ui.Picture(picture).Size(size, size).At(Align.UpperCenter, 0, place == 1 ? 0 : -40);
        return new SceneObject("Star").Size(size, 230).Room().With(
            In("HeroStar/Tier-1"), won = In("HeroStar/Tier0").With(new StarLanding { _after = 0.35f + 0.3f * place }));
    }
}
