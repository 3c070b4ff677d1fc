namespace Brindlemoor.Game;

/// <summary>
/// What levels have brought, at the end of the line that names what grew, until one has read it. As long as it is there further levels add to it, so a
/// held button tells all that it gave.
/// </summary>
public sealed class LevelGain : MonoEntity
{
    const float Reading = 3.5f, Fading = 0.4f, Landing = 0.35f, Larger = 0.3f;

    CanvasGroup _shown = null!;
    internal Label _text = null!;
    /// <summary>What it was before the first of these levels. Nothing once they were read.</summary>
    double? _from;
    double _told;

    internal bool IsShown => _from is not null;

    internal void Tell(double before, double now, Func<double, string> write)
    {
        _from ??= before;
        (_text.Text, _told) = (write(Math.Abs(now - _from.Value)), Time.RealNow);
        Appear();
    }

    /// <summary>It was read, or somebody else is looked at.</summary>
    internal void Forget() => (_from, _shown.Alpha) = (null, 0);

    protected override void OnFrame()
    {
        base.OnFrame();
        if (_from is not null) Appear();
    }

    void Appear()
    {
        var seconds = (float)(Time.RealNow - _told);
        var left = MathF.Max(0, 1 - seconds / Landing);
        Transform.LocalScale = new Vector3(1 + Larger * left * left);
        _shown.Alpha = Math.Clamp(1 - (seconds - Reading) / Fading, 0, 1);
        if (_shown.Alpha == 0) Forget();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Forget();
    }

    /// <param name="right">So much room others need there.</param>
    internal static SceneObject Build(out LevelGain gain, float right, string ground = "Kit/Badge_Green")
    {
        gain = new LevelGain { _shown = new CanvasGroup { Alpha = 0, BlocksTaps = false } };
        return Ui.Still(ground, "Gain").Size(148, 56).At(Align.LowerRight, -right, 6).With(gain, gain._shown)
            .With(Ui.Text("", 46).Set<Label>(static text => (text.MinSize, text.Outline) = (26, 6)).Keep(out gain._text).Fill(10, 2, 10, 6));
    }
}
