using game.tutorial;

namespace Brindlemoor.Game.Battle;

/// <summary>Teaches once that heroes can be carried from place to place: a hand shows the way of the first one.</summary>
public sealed class SwapLesson : MonoEntity
{
    /// <summary>The place in the back row to which he is to be carried.</summary>
    const int Goal = 2;
    static readonly Vector3 Head = new(0, 2.3f, 0);
    static readonly Color Green = Color.Hex("#8BE05A");

    internal LocationManager _locationManager = null!;

    Event _evtBattleNextSuccess = null!, _evtBattleStart = null!, _eventQuickDeploySuccess = null!, _eventRemoveHeroAgent = null!;
    Event<int> _eventSelectHero = null!;

    /// <summary>A hero is to be carried now, and the lock over the screen doesn't count.</summary>
    public static bool IsDragging => TutorialManager.HasInstance && TutorialManager.Instance.Save.CurTut == Lesson.SwapHeroes;

    protected override void OnStarted()
    {
        base.OnStarted();
        Lessons.RegisterInit(Lesson.SwapHeroes, ShowWhenReady).RegisterComplete(Lesson.SwapHeroes, Unmark);
        Begin();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Hear(_evtBattleNextSuccess, Begin);
        // Whoever has changed his team in any way knows that he can.
        foreach (var change in new[] { _evtBattleStart, _eventQuickDeploySuccess, _eventRemoveHeroAgent }) Hear(change, End);
        Hear(_eventSelectHero, _ => End());
    }

    static TutorialManager Lessons => TutorialManager.Instance;

    static void End() => Lessons.Complete(Lesson.SwapHeroes);

    /// <summary>There must be somebody to carry. Whoever was called away after he had done so finds him at the front again.</summary>
    void Begin()
    {
        var (front, back) = (_locationManager.Players[0], _locationManager.Players[Goal]);
        if (front.IsEmpty && !back.IsEmpty && Lessons.ConditionInit(Lesson.SwapHeroes))
        {
            var hero = back.LocationItemSave.HeroId;
            back.UnselectHero();
            front.SelectHero(hero);
        }
        if (!front.IsEmpty) Lessons.Init(Lesson.SwapHeroes);
    }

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

    async void ShowWhenReady()
    {
        await Waits.Until(() => this == null || _locationManager.IsReady);
        if (this == null || !IsDragging || Manager.UI is not { } overlay || _locationManager.Players[0].PlayerAgent is null) return;
        var (from, to) = (_locationManager.Players[0], _locationManager.Players[Goal]);
        overlay.ShowLock(LockType.Transparent);
        // Nobody has to change anything, and whoever would rather send somebody else can.
        if (GameScene.Instance?.View<UIMainPreBattle>()?.GetInChildren<UIMainPreBattleBar>() is { } bar) overlay.ShowRaycast(bar.Object);
        Mark(from, Color.White);
        Mark(to, Green);
        // It comes from above, and holds him by his head: whoever stands below is to be seen.
        overlay.ShowHand(from.Object, Seen(to) + Head, Seen(from) + Head).Transform.LocalScale = new(1, -1, 1);
        overlay.SetHandMoveSpeed(3);
    }
}
