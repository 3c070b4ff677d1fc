/*
 * Shows ribbons over the field, one at a time: a charge at the start, a word when the lead in
 * health changes sides, and victory or defeat at the end. The battle's events enter through Begin
 * and End, and OnFrame compares both sides in between. They share one timer key, _next, so a new
 * word also calls off what the former one had pending. Begin has to measure both sides before
 * OnFrame may compare them, and _isFight keeps to that order.
 */
using Brindlemoor.Game.Battle;

namespace Brindlemoor.Game;

/// <summary>Says over the field how the fight goes: that it begins, that it turns, and who has won while they cheer. The result comes after it.</summary>
public sealed class FightVerdict : MonoEntity
{
    const int Ours = 0, Theirs = 1;
    /// <summary>The last blow is seen first.</summary>
    internal const float AfterBlow = 0.6f;
    const float WordSeconds = 0.9f;
    /// <summary>So much more of its health a side has that one calls it ahead.</summary>
    const float Lead = 0.1f;

    SceneObject _victory = null!, _defeat = null!, _charge = null!, _weTurn = null!, _theyTurn = null!;
    ParticleGraphic _confetti = null!;
    Event _evtBattleStart = null!;
    Event<bool> _evtBattleEnd = null!;
    readonly InvokeKey _next = new();
    /// <summary>
    /// Each side's summed health when the fight began, by which Left divides.
    /// </summary>
    readonly float[] _most = new float[2];
    /// <summary>
    /// The sign of the last clear lead: 1 for ours, -1 for theirs, 0 until one side has had one.
    /// </summary>
    int _ahead;
    bool _isFight;

    public static SceneObject Build()
    {
        var verdict = new FightVerdict
        {
            _victory = Ribbon("Kit/Ribbon_Yellow", "Battle/Victory"), _defeat = Ribbon(BattleResultLayout.Lost, "Battle/Defeat").Hung(BattleResultLayout.Lost),
            _charge = Ribbon("Kit/Ribbon_Yellow", "Battle/Charge"), _weTurn = Aside("Kit/Ribbon_Green", "Battle/WeTurn"),
            _theyTurn = Aside("Kit/Ribbon_Red", "Battle/TheyTurn"),
            _confetti = new ParticleGraphic { Emitter = Emitters.Confetti, PlaysAtOnce = false },
        };
        return new SceneObject("Verdict").Size(10, 10).With(verdict)
            .With([.. verdict.Words, new SceneObject("Confetti").Size(10, 10).With(verdict._confetti).At(Align.MiddleCenter, 0, 60)]).At(Align.UpperCenter);
    }

    SceneObject[] Words => [_victory, _defeat, _charge, _weTurn, _theyTurn];

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Hear(_evtBattleStart, Begin);
        Hear(_evtBattleEnd, End);
        Hear(Screen.WindowChanged, Fit);
        Fit();
        Clear();
    }

    /// <summary>Above those who cheer.</summary>
    internal static float Height => WidePage.IsWide ? -225 : -470;
    void Fit()
    {
        Object.Rect.AnchoredPosition = new(0, Height);
        foreach (var turn in new[] { _weTurn, _theyTurn }) turn.At(Align.MiddleCenter, 0, WidePage.IsWide ? 30 : 160);
    }

    protected override void OnDisabled()
    {
        // Else a pending callback could still change the ribbons after this is disabled.
        _next.UnRegister();
        base.OnDisabled();
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        if (!_isFight) return;
        var lead = Left(Ours) - Left(Theirs);
        // With 0.80 against 0.75 left, the lead of 0.05 is too small and _ahead stays. So a side
        // that slips from 0.12 to 0.05 and recovers isn't announced again; only -0.1 or less turns
        // it.
        if (Math.Abs(lead) < Lead || Math.Sign(lead) == _ahead) return;
        // The first clear lead is merely noted, since nothing has turned yet.
        if (_ahead != 0) Say(lead > 0 ? _weTurn : _theyTurn);
        _ahead = Math.Sign(lead);
    }

    void Begin()
    {
        // A side that sums to 0 leaves _isFight false, so Left never divides by zero in OnFrame.
        for (var side = 0; side < _most.Length; side++) _most[side] = Health(side);
        (_isFight, _ahead) = (_most[Ours] > 0 && _most[Theirs] > 0, 0);
        // A boss's own name stands there.
        if (DataManager.Base.BattleMap.Level.EnemyType != EnemyType.Boss) Say(_charge);
    }

    void End(bool isWon)
    {
        // Comes first: a turn announced during the wait below would call off the verdict through
        // Clear.
        _isFight = false;
        Clear();
        _next.Register(() =>
        {
            (isWon ? _victory : _defeat).Active = true;
            if (isWon) _confetti.Play();
        }, AfterBlow, Segment.RealtimeUpdate);
    }

    void Say(SceneObject word)
    {
        Clear();
        word.Active = true;
        _next.Register(Clear, WordSeconds, Segment.RealtimeUpdate);
    }

    void Clear()
    {
        _next.UnRegister();
        foreach (var word in Words) word.Active = false;
    }

    float Left(int side) => Health(side) / _most[side];

    /// <summary>
    /// Current health of all on that side, or 0 while there is no scene.
    /// </summary>
    static float Health(int side)
    {
        var sum = 0f;
        foreach (var fighter in BaseGameScene.Instance?.TeamManager.GetTeam(side).Allies ?? []) sum += fighter.HealthEngine.CurrentHealth;
        return sum;
    }

    /// <summary>While they fight it lies before those who watch, and hides no fighter.</summary>
    static SceneObject Aside(string ribbon, string title) =>
        Ui.Picture(ribbon).Size(600, 112).With(new PopIn { From = 1.3f }).With(Ui.Term(title, 50).Fill(70, 26, 70, 10)).At(Align.MiddleCenter);

    /// <summary>Also as long as it is larger it hides nobody's face.</summary>
    internal static SceneObject Ribbon(string ribbon, string title) =>
        Ui.Picture(ribbon).Size(820, 156).With(new PopIn { From = 1.3f }).With(Ui.Term(title, 78).Fill(90, 38, 90, 14)).At(Align.MiddleCenter);
}
