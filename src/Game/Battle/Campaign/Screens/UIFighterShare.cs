namespace Brindlemoor.Game;

/// <summary>Somebody of one side beside those whom he meets: his face, and in a bar how much of the strength comes from him and his followers. A tap tells his skill.</summary>
public sealed class UIFighterShare : MonoEntity
{
    public const float Width = 470, Height = 112;
    const float Face = 112;

    Image _face = null!;
    internal Label _strength = null!;
    Label _name = null!;
    internal SceneObject _shown = null!;
    SceneObject _bar = null!;
    Action<UIHint, Vector3> _tellSkill = static (_, _) => { };
    bool _isOurs;

    internal static SceneObject Build(bool isOurs, out UIFighterShare row)
    {
        var made = row = new UIFighterShare { _isOurs = isOurs };
        // Both sides grow from the middle, and the faces are outside.
        var (outer, inner) = isOurs ? (TextAlign.Start, TextAlign.End) : (TextAlign.End, TextAlign.Start);
        SceneObject At(SceneObject part, float near, float far) => isOurs ? part.Fill(near, 0, far, 0) : part.Fill(far, 0, near, 0);
        var ground = Ui.Still("Kit/Well", "Ground").With(
            Ui.Still("Kit/Round", "Bar").Set<Image>(bar => bar.Color = Color.Hex(isOurs ? "#BFE6AE" : "#F8C9BD")).Fill(4, 8, 4, 4).Keep(out made._bar),
            At(Ui.Text("", 32, ink: true).Keep(out made._name).Set<Label>(text => (text.Align, text.MinSize, text.Wrap) = (outer, 26, true)), 20, 166),
            At(Ui.Text("", 46, ink: true).Keep(out made._strength).Set<Label>(text => (text.Align, text.MinSize) = (inner, 30)), 200, 18));
        return new SceneObject("Fighter").Size(Width, Height).Room().With(made, new Image { Color = Color.Clear }, new Button { Clicked = made.TellSkill }).With(
            Ui.Box("Shown").Keep(out made._shown).With(
                At(ground, Face + 8, 0),
                Ui.Picture("BattleHeroAvatar/0", "Face").Size(Face, Face).Keep(out made._face).Set<Image>(static face => face.TakesTaps = false).At(isOurs ? Align.MiddleLeft : Align.MiddleRight)));
    }

    /// <param name="most">What the strongest of both sides has fills the whole bar.</param>
    internal void Set(Sprite? face, string name, float strength, float most, Action<UIHint, Vector3> tellSkill)
    {
        (_shown.Active, _tellSkill) = (true, tellSkill);
        (_face.Sprite, _name.Text, _strength.Text) = (face, name, MathF.Round(strength).Show());
        var share = most > 0 ? strength / most : 0;
        (_bar.Rect.AnchorMin, _bar.Rect.AnchorMax) = (new(_isOurs ? 1 - share : 0, 0), new(_isOurs ? 1 : share, 1));
    }

    /// <summary>A free place.</summary>
    internal void Empty() => (_shown.Active, _tellSkill) = (false, static (_, _) => { });

    void TellSkill()
    {
        if (GameScene.Instance?.View<UIHint>() is { } hint) _tellSkill(hint, Object.Rect.ToWorld(new Vector2(Object.Rect.Rect.Center.X, Object.Rect.Rect.Top)).At(0));
    }
}
