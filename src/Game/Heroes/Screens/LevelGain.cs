namespace Brindlemoor.Game;

/// <summary>
/// What levels have brought, over the sign of what grew and beside its words, until one has read it. As long as it is there further levels add to it, so a
/// held button tells all that it gave.
/// </summary>
public sealed class LevelGain : MonoEntity
{
    const float Reading = 3.5f, Fading = 0.4f, Landing = 0.35f, Larger = 0.3f;

    CanvasGroup _shown = null!;
    internal Label _text = null!;
    readonly InvokeKey _read = new();
    double? _from;

    internal bool IsShown => _shown.Alpha > 0;

    internal void Tell(double before, double now, Func<double, string> write)
    {
        Tweens.Kill(Object);
        _from ??= before;
        (_text.Text, _shown.Alpha) = (write(Math.Abs(now - _from.Value)), 1);
        Tweens.Value(1f, 0f, Landing, left => Transform.LocalScale = new Vector3(1 + Larger * left)).SetOwner(this).SetRealTime();
        _read.Register(() => _shown.TweenAlpha(0, Fading).SetOwner(this).SetRealTime().OnComplete(Forget), Reading, Segment.RealtimeUpdate);
    }

    /// <summary>It was read, or somebody else is looked at.</summary>
    internal void Forget()
    {
        _read.UnRegister();
        Tweens.Kill(Object);
        (_from, _shown.Alpha) = (null, 0);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Forget();
    }

    internal static SceneObject Build(out LevelGain gain)
    {
        gain = new LevelGain { _shown = new CanvasGroup { Alpha = 0, BlocksTaps = false } };
        return Ui.Picture("Kit/Badge_Green", "Gain").Size(148, 70).At(Align.LowerLeft, -8, -6).Set<Image>(static ground => ground.TakesTaps = false).With(gain, gain._shown)
            .With(Ui.Text("", 46).Set<Label>(static text => (text.MinSize, text.Outline) = (26, 6)).Keep(out gain._text).Fill(10, 4, 10, 8));
    }
}
