using Brindlemoor.Game.Battle;

namespace Brindlemoor.Game;

/// <summary>The one thing a raid is about: who has to fall now, and how much of him is left.</summary>
sealed class RaidFoe : MonoEntity
{
    const float Wide = 1048, Size = 132, BarHigh = 72;

    Image _face = null!;
    Label _name = null!;

    public static SceneObject Build()
    {
        var foe = new RaidFoe();
        var health = SideHealth.Build(1, 0).Set<SideHealth>(side => side._greatest = foe.Show);
        return new SceneObject("Foe").Size(Wide, Size).With(foe).With(
            // What he has left ends beside his face, not behind it.
            health.Fill(0, (Size - BarHigh) / 2, Size - 16, (Size - BarHigh) / 2).With(Ui.Text("", 46).Keep(out foe._name).Fill(30, 4, 30, 4)),
            Ui.Picture("Kit/Round").Size(Size, Size).Set<Image>(static ground => ground.Color = SideLeaders.ColorOf(1)).At(Align.MiddleRight)
                .With(Ui.Picture("BattleEnemyAvatar/4101", "Face").Keep(out foe._face).Fill(7, 7, 7, 7)));
    }

    void Show(Agent greatest)
    {
        var id = greatest.Identifier.Id;
        _face.Sprite = SideLeaders.FaceOf(id);
        _name.Text = FighterLooks.IsGiant(greatest) ? Localisation.Get($"Enemy_Name/{id}") : "";
    }
}
