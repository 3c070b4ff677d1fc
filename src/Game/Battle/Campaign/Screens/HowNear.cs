namespace Brindlemoor.Game;

/// <summary>After a defeat: who has won, and how much was left of them. Whoever sees that it was close tries again.</summary>
public sealed class HowNear : MonoEntity
{
    const float Width = 780, Face = 116;
    /// <summary>With so little left it was bad luck.</summary>
    internal const float Close = 0.25f;

    internal Label _text = null!;
    ProgressBar _bar = null!;
    Image _face = null!;

    /// <param name="left">Which share of their health they had.</param>
    public void Show(int enemy, float left)
    {
        _text.Text = Localisation.Get(left <= Close ? "Battle/SoClose" : "Battle/TheyHadLeft", Math.Clamp(MathF.Ceiling(left * 100), 1, 100));
        _face.Sprite = SideLeaders.FaceOf(enemy);
        _bar.SetValue(1, instant: true);
        _bar.Value = left;
    }

    public static SceneObject Build(out HowNear made)
    {
        var near = made = new HowNear();
        return new SceneObject("Near").Size(Width + Face, 130).With(near).With(
            Ui.Text("", 40).Set<Label>(static text => text.MinSize = 26).Keep(out near._text).Size(Width, 54).At(Align.UpperLeft),
            Ui.Bar("Red", Width).Keep(out near._bar).At(Align.LowerLeft, 0, 14), Ui.Still("BattleEnemyAvatar/4101").Keep(out near._face).Size(Face, Face).At(Align.LowerRight, 20, -8));
    }
}
