namespace Brindlemoor.Game.Battle;

/// <summary>Whose raid it is: he waits beside his gate, in its shade, while the player chooses, and goes in when his people begin.</summary>
sealed class RaidHost : MonoEntity
{
    /// <summary>How long he goes.</summary>
    public const float Seconds = 0.9f;
    const float Size = 1.25f, Inside = 0.8f, Fading = 0.25f;
    static readonly Vector3 Threshold = new(0, 0.1f, 0);
    /// <summary>He doesn't fight yet: he has neither the light nor the rim of those who do.</summary>
    static readonly Color Shade = Color.Hex("#BCC2E6");

    readonly Figure _figure = new();
    Event _evtBattleStart = null!, _eventBossRaidNextMap = null!, _eventBossRaidRetry = null!;

    /// <summary>His place, counted from the gate. A wide window has less room above him, and his people stand farther out.</summary>
    static Vector3 Place => WidePage.IsWide ? new(-4.4f, -0.75f, 0) : new(-2.2f, -0.2f, 0);
    bool IsWaiting => !_figure.IsHidden && _figure.Animation != "Run";

    public static SceneObject Build()
    {
        var host = new RaidHost();
        return new SceneObject("Host").With(host, host._figure);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Hear(_evtBattleStart, Leave);
        Hear(_eventBossRaidNextMap, Stand);
        Hear(_eventBossRaidRetry, Stand);
        Hear(Screen.WindowChanged, () =>
        {
            if (IsWaiting) Transform.LocalPosition = Place;
        });
        Stand();
    }

    void Stand()
    {
        Tweens.Kill(Transform);
        Tweens.Kill(this);
        _figure.Load($"Enemy/{RaidRules.BossOf(RaidRules.Shown)}");
        (_figure.Animation, _figure.Color, _figure.IsHidden, _figure.Order) = ("Idle", Shade, false, BossRaidMapOrderGate.Before + 1);
        (Transform.LocalPosition, Transform.LocalScale) = (Place, new(Size, Size, 1));
    }

    void Leave()
    {
        // The later waves begin without him.
        if (!IsWaiting) return;
        (_figure.Animation, _figure.Order) = ("Run", 0);
        Transform.LocalScale = new(-Size, Size, 1);
        Transform.TweenLocalPosition(Threshold, Seconds);
        Transform.TweenScale(new Vector3(-Inside, Inside, 1), Seconds);
        Tweens.Value(1f, 0f, Fading, alpha => _figure.Color = Shade.WithAlpha(alpha)).SetDelay(Seconds - Fading).SetOwner(this).OnComplete(() => _figure.IsHidden = true);
    }
}
