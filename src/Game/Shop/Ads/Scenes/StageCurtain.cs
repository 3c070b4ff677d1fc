namespace Brindlemoor.Game;

/// <summary>The village theatre's red curtain: two halves that part before a play and meet again after it, under a fringe that stays.</summary>
sealed class StageCurtain : Component
{
    /// <summary>As many widths of cloth as cover half of the widest window.</summary>
    const int Widths = 7;
    const float Cloth = 540, High = 2700, Trim = 14;

    readonly SceneObject _left = Half(1), _right = Half(-1);
    SceneObject _fringe = null!;
    float _share;

    public static SceneObject Build(out StageCurtain curtain)
    {
        var made = curtain = new StageCurtain();
        var fringe = new SceneObject("Fringe").Size(0, 0).Keep(out made._fringe);
        for (var i = -Widths; i <= Widths; i++) fringe.With(Ui.Picture("Show/Fringe").At(Align.UpperCenter, i * Cloth, 0));
        return Ui.Box("Curtain", made).With(made._left.At(Align.MiddleCenter), made._right.At(Align.MiddleCenter), fringe.At(Align.UpperCenter));
    }

    /// <summary>From closed, 0, to open, 1. A little of it always hangs at both sides.</summary>
    public void Open(float share)
    {
        share = Math.Clamp(share, 0, 1);
        if (share == _share) return;
        _share = share;
        Fit();
    }

    protected override void OnEnabled()
    {
        Hear(Screen.WindowChanged, Fit);
        Fit();
    }

    void Fit()
    {
        var aside = _share * _share * (3 - 2 * _share) * Screen.Window.Width * 0.46f;
        (_left.Rect.AnchoredPosition, _right.Rect.AnchoredPosition) = (new(-aside, 0), new(aside, 0));
        _fringe.Rect.LocalScale = WidePage.IsWide ? new(1.3f, 1.3f, 1) : Vector3.One;
    }

    /// <summary>Its inner edge, trimmed with gold, lies in the middle; the cloth reaches outwards from there.</summary>
    static SceneObject Half(int inwards)
    {
        var half = new SceneObject("Half").Size(0, 0);
        for (var i = 0; i < Widths; i++) half.With(Ui.Picture("Show/Curtain").Size(Cloth + 1, High).At(Align.MiddleCenter, -inwards * (i + 0.5f) * Cloth, 0));
        return half.With(new SceneObject("Trim").With(new Image { Color = Color.Hex("#FFC93C") }).Size(Trim, High).At(Align.MiddleCenter, -inwards * Trim / 2, 0));
    }
}
