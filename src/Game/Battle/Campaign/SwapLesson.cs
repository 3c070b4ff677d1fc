using game.tutorial;

namespace Brindlemoor.Game.Battle;

/// <summary>Teaches once that heroes can be carried from place to place: a hand shows the way of the first one.</summary>
public sealed class SwapLesson : MonoEntity
{
    /// <summary>The place in the back row to which he is to be carried.</summary>
    const int Goal = 2;
    /// <summary>Who rather doesn't is let go.</summary>
    const float Patience = 20;
    static readonly Vector3 Head = new(0, 1.7f, 0);
    static readonly Color Green = Color.Hex("#8BE05A");

    internal LocationManager _locationManager = null!;

    Event _evtBattleNextSuccess = null!, _evtBattleStart = null!;
    readonly InvokeKey _patience = new();

    /// <summary>A hero is to be carried now, and the lock over the screen doesn't count.</summary>
    public static bool IsDragging => TutorialManager.HasInstance && TutorialManager.Instance.Save is { CurTut: var lesson, CurStep: 1 } && lesson == Lesson.SwapHeroes;

    public static bool Allows(LocationPlayerBattle to) => !IsDragging || to.LocationItemSave.Id == Goal;

    protected override void OnStarted()
    {
        base.OnStarted();
        Lessons.RegisterInit(Lesson.SwapHeroes, ShowWhenReady).RegisterNext(Lesson.SwapHeroes, 1, _patience.UnRegister)
            .RegisterComplete(Lesson.SwapHeroes, Unmark);
        Begin();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Hear(_evtBattleNextSuccess, Begin);
        Hear(_evtBattleStart, () => Lessons.Complete(Lesson.SwapHeroes));
    }

    static TutorialManager Lessons => TutorialManager.Instance;

    /// <summary>There must be somebody to carry. Whoever won alone sees now that the others come along.</summary>
    void Begin()
    {
        if (Lessons.ConditionInit(Lesson.SwapHeroes) && DataManager.Save.BattleLocation.GetAllSelect.Count == 1) Gather();
        if (!_locationManager.Players[0].IsEmpty) Lessons.Init(Lesson.SwapHeroes);
    }

    /// <summary>The best five, but with the first guard at the back: so there is something to set right.</summary>
    void Gather()
    {
        _locationManager.QuickDeploy();
        var (front, back) = (_locationManager.Players[0], _locationManager.Players[Goal]);
        if (front.IsEmpty || back.IsEmpty) return;
        var (guard, other) = (front.LocationItemSave.HeroId, back.LocationItemSave.HeroId);
        front.UnselectHero();
        back.SelectHero(guard);
        front.SelectHero(other);
    }

    static bool IsGuard(LocationPlayerBattle place) => !place.IsEmpty && DataManager.Base.HeroBattle.Dictionary[place.LocationItemSave.HeroId].Role == HeroBattleRole.Tank;

    static void Mark(LocationPlayerBattle place, Color color)
    {
        place.SetupStatusLocationSprite(true);
        (place._background.Color, place._background.Size) = (color, new(3, 1.3f));
    }

    void Unmark()
    {
        foreach (var place in _locationManager.Players)
        {
            place.SetupStatusLocationSprite();
            (place._background.Color, place._background.Size) = (BattleField.Free, BattleField.FreeSize);
        }
    }

    static Vector3 Seen(LocationPlayerBattle place) => WaitingField.Seen(place.HumanSpawnPoint.Position.XY()).At(0);
    static string NameOf(LocationPlayerBattle place) => Localisation.Get($"Hero_Name/{place.LocationItemSave.HeroId}");

    async void ShowWhenReady()
    {
        _patience.Register(static () => Lessons.Complete(Lesson.SwapHeroes), Patience, Segment.RealtimeUpdate);
        await Waits.Until(() => this == null || _locationManager.IsReady);
        if (this == null || !IsDragging || Manager.UI is not { } overlay || _locationManager.Players[0].PlayerAgent is null) return;
        var (from, to) = (_locationManager.Players[0], _locationManager.Players[Goal]);
        overlay.ShowLock(LockType.Transparent);
        // Nobody has to change anything.
        if (GameScene.Instance?.View<UIMainPreBattle>()?.GetInChildren<UIMainPreBattleBar>() is { } bar) overlay.ShowRaycast(bar._battleBtn);
        if (IsGuard(to) && !IsGuard(from)) overlay.ShowSuggest("1000009_0", NameOf(to), NameOf(from));
        else overlay.ShowSuggest("1000009_1", NameOf(from));
        Mark(from, Color.White);
        Mark(to, Green);
        // It comes from above, and holds him by his head: whoever stands below is to be seen.
        overlay.ShowHand(from.Object, Seen(to) + Head, Seen(from) + Head).Transform.LocalScale = new(1, -1, 1);
        overlay.SetHandMoveSpeed(3);
    }
}
