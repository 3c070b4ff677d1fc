using Brindlemoor.Game;

partial class UITeamBattle
{
    const float Wide = 968, Widest = 1500, Scene = 500, Taller = 130, Balance = 92, Action = 132, Change = 236, Larger = 1.4f;
    /// <summary>From the upper edge to what decides, to the two teams and to the bar of both.</summary>
    const float Why = 86, Teams = 146, Below = Teams + Scene + 16;

    [Template("Views/UITeamBattle")]
    static SceneObject Build()
    {
        var view = new UITeamBattle();
        (view._heroes, var ours) = Team(true);
        (view._enemies, var theirs) = Team(false);
        // Who stands farther back is hidden by others.
        var all = Spots.Index().OrderByDescending(static place => place.Item.Y).SelectMany(place => new[] { ours[place.Index], theirs[place.Index] });
        var scene = Vignette.Framed(Wide, Scene, [Ui.Picture("BattleLand/0", "Land").Keep(out view._land), .. all]);
        var balance = Field("#E8705F", "Balance");
        // Whom to send is chosen on the field behind this window.
        var change = Ui.Button("Blue_Small", "Battle/ChangeTeam", view.HideAnimated, Change).Named("Change").At(Align.UpperLeft, 0, 4);
        var screen = Kit.Popup(view, "Battle/Number", Wide + 72, Below + Taller + Balance + Action + 188,
            Ui.Text("", 66, ink: true).Keep(out view._txtVerdict).Set<Label>(static text => text.MinSize = 32).At(Align.UpperCenter, 0, 8).Size(Wide - 2 * (Change + 10), 84),
            change,
            Ui.IconButton("Kit/Info", ShowFolks).Named("Folks").Size(66, 66).At(Align.UpperRight, -4),
            Ui.Text("", 36, ink: true).Keep(out view._txtWhy).Set<Label>(static text => text.MinSize = 26).At(Align.UpperCenter, 0, -Why).Size(Wide, 48),
            scene,
            // Ours is green, theirs is red, as in the fight.
            balance.With(Field("#5FB548", "Ours").Keep(out view._ours).Fill(),
                Power("Battle/Ours", out view._txtOurs).At(Align.MiddleLeft, 28, 2), Power("Battle/Theirs", out view._txtTheirs).At(Align.MiddleRight, -28, 2)),
            Ui.Button("Green_Large", "Battle/FightFor", view.OnFight, Wide).Named("Fight").Keep(out view._fight),
            Ui.Button("Green_Large", Ui.Box("Offer").Fill().With(
                Ui.Picture("BattleHeroAvatar/0", "Face").Size(94, 94).Set<Image>(static face => face.TakesTaps = false).Keep(out view._faceHelp).At(Align.MiddleLeft, 18, 6),
                Ui.Text("", 40).Set<Label>(static text => (text.MinSize, text.Wrap) = (26, true)).Keep(out view._txtHelp).Fill(116, 20, 20, 12)), view.OnHelp, Wide).Named("Help").Keep(out view._help))
            .SizedWhenWide(Widest + 72, Below + Balance + Action + 188);
        screen.With(new WhenWide(isWide =>
        {
            var (width, height) = isWide ? (Widest, Scene) : (Wide, Scene + Taller);
            change.Transform.LocalScale = isWide ? new(Larger, Larger, 1) : Vector3.One;
            scene.At(Align.UpperCenter, 0, -Teams).Size(width, height);
            balance.At(Align.UpperCenter, 0, Scene - height - Below).Size(width, Balance);
            // Hardly more than bare ground lies behind them.
            view._land.Object.Size(LandSize.X, LandSize.Y).At(Align.LowerCenter, 0, height - Sky - Horizon * LandSize.Y);
        }));
        view._title = view._content.Find("Window")!.Find("Head")!.Find("Title")!.Get<LocalisedLabel>()!;
        return screen;
    }

    /// <summary>How large the land is, where its ground ends, and how much is seen above that.</summary>
    static readonly Vector2 LandSize = new(1560, 1849);
    const float Horizon = 0.684f, Sky = 96;

    /// <summary>What one came for is the larger of both buttons and the only green one.</summary>
    static void Arrange(SceneObject main, SceneObject other)
    {
        const float beside = 400, gap = 20;
        var (row, isAlone) = (WidePage.IsWide ? 1120 : Wide, !other.Active);
        main.Repaint("Green_Large");
        other.Repaint("Blue");
        main.Size(isAlone ? Wide : row - beside - gap, Action).At(Align.LowerCenter, isAlone ? 0 : (beside + gap) / 2);
        other.Size(beside, Action).At(Align.LowerCenter, (beside - row) / 2);
    }

    static SceneObject Field(string color, string name) => Ui.Picture("Kit/Round", name).Set<Image>(ground => (ground.Color, ground.TakesTaps) = (Color.Hex(color), false));

    static SceneObject Power(string whose, out Label power) => Ui.Row(14, Ui.Term(whose, 38), Ui.Picture("Sign/Sword").Room(48), Ui.Text("", 58).Keep(out power));

    /// <summary>Where they stand in a wide picture, from its middle and its lower edge: guards in front, and nobody hides anybody.</summary>
    static readonly Vector2[] Spots = [new(130, 200), new(250, 16), new(500, 16), new(375, 200), new(625, 200)];

    static (UIFighterSpot[] Spots, SceneObject[] Objects) Team(bool isOurs)
    {
        // Upright they stand closer together, and the rows farther apart.
        const float closer = 0.58f, middle = 18, larger = 1.06f, apart = 1.35f;
        var made = new UIFighterSpot[Spots.Length];
        var objects = Spots.Select((place, number) =>
        {
            var spot = UIFighterSpot.Build(isOurs, out made[number]);
            return spot.With(new WhenWide(isWide =>
            {
                spot.At(Align.LowerCenter, (isOurs ? -1 : 1) * (isWide ? place.X : middle + place.X * closer), place.Y * (isWide ? 1 : apart));
                spot.Transform.LocalScale = isWide ? Vector3.One : new(larger, larger, 1);
            }));
        }).ToArray();
        return (made, objects);
    }
}
