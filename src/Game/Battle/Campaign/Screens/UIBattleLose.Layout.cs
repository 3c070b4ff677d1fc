using Brindlemoor.Game;

partial class UIBattleLose
{
    const int Leaders = 5;

    [Template("Views/UIBattleLose")]
    static SceneObject Build()
    {
        var view = new UIBattleLose { _rivals = new Rival[Leaders], _team = new Image[Leaders] };
        return BattleResultLayout.Build(view, "Kit/Ribbon_Blue", "Battle/Defeat", 90, Ui.Button("Blue", "Battle/TryAgain", view.OnTryAgain, 340).At(Align.LowerCenter, 280, 134),
            Ui.Column(18, Ui.Text("", 46).Keep(out view._txtCourt), Ui.Row(20, [.. Enumerable.Range(0, Leaders).Select(place => Enemy(out view._rivals[place]))])).Keep(out view._court).At(Align.UpperCenter, 0, -260),
            Ui.Picture("Kit/Shine").Size(1100, 1100).Set<Image>(static light => (light.Color, light.TakesTaps) = (Color.Hex("#9CC4FF").WithAlpha(0.3f), false)).With(new Turning { DegreesPerSecond = 10 }).At(Align.MiddleCenter, 0, 100),
            Ui.Picture("Kit/Stage").Set<Image>(static stage => stage.TakesTaps = false).Size(700, 140).At(Align.MiddleCenter, 0, -74),
            UIHero.Build(out view._hero, 3.1f).At(Align.MiddleCenter, 0, -62),
            Ui.Row(14, [Face(out view._folk, 92), .. Enumerable.Range(0, Leaders).Select(place => Face(out view._team[place], 124))]).At(Align.LowerCenter, 0, 652),
            Ui.Text("", 48).Keep(out view._txtWhy).Set<Label>(static text => (text.Wrap, text.MinSize) = (true, 34)).At(Align.LowerCenter, 0, 510).Size(920, 130),
            Ui.Button("Green_Large", Ui.Text("", 56).Set<Label>(static text => text.MinSize = 34).Keep(out view._txtTake).Fill(20, 20, 20, 10), view.OnRemedy, 760).Named("Remedy").At(Align.LowerCenter, 0, 350));
    }

    static SceneObject Face(out Image face, float size) => Ui.Picture("BattleHeroAvatar/0", "Face").Size(size, size).Keep(out face).With(new LayoutElement { PreferredWidth = size, PreferredHeight = size });

    static SceneObject Enemy(out Rival rival)
    {
        const float size = 150;
        var made = new SceneObject("Enemy").Size(size, size + 54).With(new LayoutElement { PreferredWidth = size, PreferredHeight = size + 54 }).With(
            Ui.Picture("BattleEnemyAvatar/4001", "Face").Size(size, size).Keep(out Image face).At(Align.UpperCenter),
            Ui.Picture("Sign/Skull", "Beaten").Size(76, 76).Keep(out SceneObject skull).At(Align.UpperCenter, 0, -28),
            Ui.Bar("Red", size).Keep(out ProgressBar health).At(Align.LowerCenter));
        rival = new(made, face, skull, health);
        return made;
    }
}
