using Brindlemoor.Game;

partial class UIBattleLose
{
    const int Leaders = 5;

    [Template("Views/UIBattleLose")]
    static SceneObject Build()
    {
        var view = new UIBattleLose { _rivals = new Rival[Leaders] };
        return BattleResultLayout.Build(view, BattleResultLayout.Lost, "Battle/Defeat", 64, new(-320, 134), Ui.Button("Blue", "Battle/TryAgain", view.OnTryAgain, 340).At(Align.LowerCenter, 280, 134),
            [BattleResultLayout.Stage(out view._hero, out view._team, -170)],
            Ui.Column(18, Ui.Text("", 46).Keep(out view._txtCourt), Ui.Row(20, [.. Enumerable.Range(0, Leaders).Select(place => Enemy(out view._rivals[place]))])).Keep(out view._court).At(Align.UpperCenter, 0, -222),
            // Why it was lost and what turns it belong together: here the eye goes first.
            Ui.Still("Kit/Panel", "Advice").Size(1000, 444).At(Align.LowerCenter, 0, 260),
            Ui.Text("", 54, ink: true).Keep(out view._txtWhy).Set<Label>(static text => (text.Wrap, text.MinSize) = (true, 36)).At(Align.LowerCenter, 0, 530).Size(920, 146),
            Gain(view).Keep(out view._gain).At(Align.LowerCenter, 0, 440),
            Ui.Row(10, [.. Faces(out view._come, isGone: false), Ui.Term("Battle/InsteadOf", 40, ink: true), .. Faces(out view._leave, isGone: true)]).Keep(out view._swap).At(Align.LowerCenter, 0, 458),
            Ui.Button("Yellow", "Battle/Gather", view.OnGather, 264).Named("Jar").Keep(out view._btnJar).At(Align.LowerCenter, -40, 134),
            Ui.Button("Green_Large", Ui.Text("", 56).Set<Label>(static text => text.MinSize = 34).Keep(out view._txtTake).Fill(20, 20, 20, 10), view.OnRemedy, 760).Named("Remedy").At(Align.LowerCenter, 0, 294));
    }

    /// <summary>Above the button that leads there: what he is now and can be, and what that costs.</summary>
    static SceneObject Gain(UIBattleLose view) => Ui.Row(54,
        Told("Level", Change(out view._txtLevel, out view._txtLevelThen)).Keep(out view._levels), Told("Battle/Strength", Change(out view._txtNow, out view._txtThen)), Told("Battle/Cost", Kit.Amount("Material/YellowStar", "", 42, ink: true).Keep(out view._txtPrice)).Keep(out view._price));

    static SceneObject Told(string term, SceneObject value) => Ui.Column(0, Ui.Term(term, 30, ink: true), value);

    static SceneObject Change(out Label now, out Label then) => Ui.Row(10, Ui.Text("", 42, ink: true).Keep(out now), Ui.Picture("Kit/Arrow_Right").Room(36), Ui.Text("", 42, ink: true).Set<Label>(static text => text.Color = Color.Hex("#2E8B3D")).Keep(out then));

    static SceneObject[] Faces(out Image[] faces, bool isGone)
    {
        const float size = 80;
        var made = faces = new Image[Leaders];
        return [.. Enumerable.Range(0, Leaders).Select(place => Ui.Picture("BattleHeroAvatar/0", isGone ? "Leaves" : "Comes").Set<Image>(face => (made[place] = face).IsGrey = isGone).Room(size))];
    }

    static SceneObject Enemy(out Rival rival)
    {
        const float size = 150;
        var made = new SceneObject("Enemy").Size(size, size + 54).Room().With(
            Ui.Picture("BattleEnemyAvatar/4001", "Face").Size(size, size).Keep(out Image face).At(Align.UpperCenter),
            SideLeaders.Mark("Kit/Badge_Green", "Sign/Check", 54).Named("Beaten").Keep(out SceneObject mark).At(Align.UpperRight, 12, 12),
            Ui.Bar("Red", size).Keep(out ProgressBar health).At(Align.LowerCenter));
        rival = new(made, face, mark, health);
        return made;
    }
}
