namespace Brindlemoor.Game;

/// <summary>What a level has brought flies up from the machine.</summary>
sealed class LevelToast : MonoEntity
{
    const float Seconds = 0.6f, Way = 110, Apart = 44;
    const int Lanes = 4;
    static readonly Color Ready = Color.Hex("#A6DE62");

    static readonly Template Template = new("UI/Construction/LevelToast", static () =>
    {
        var toast = new LevelToast();
        return Ui.Text("", 40).Set<Label>(static text => text.Color = Ready).Keep(out toast._text).With(toast);
    });

    Label _text = null!;
    bool _flies;

    public static void Spawn(SceneObject machine, string gain)
    {
        if (gain.Length == 0) return;
        var toast = Pool.Shared.Spawn(Template, machine).Get<LevelToast>()!;
        (toast._text.Text, toast._text.Color, toast._flies) = (gain, Ready, true);
        // While the button is held there are many at once.
        toast.Object.Rect.AnchoredPosition = new(machine.Children.Count % Lanes * Apart, 0);
        toast.Object.Rect.TweenAnchoredY(Way, Seconds).SetEase(Ease.OutCubic);
        toast._text.TweenAlpha(0, Seconds / 2).SetDelay(Seconds / 2).OnComplete(toast.Leave);
    }

    /// <summary>The machine's row may go before it has arrived.</summary>
    protected override void OnDisabled()
    {
        base.OnDisabled();
        Leave();
    }

    void Leave()
    {
        if (!_flies) return;
        _flies = false;
        Pool.Shared.Despawn(Object);
    }
}
