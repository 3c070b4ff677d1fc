using Brindlemoor.Game.Battle;
using Brindlemoor.Game;

/// <summary>Before a fight the player chooses who goes, and sees who waits.</summary>
public sealed partial class UIMainPreBattle : UIView, IGround
{
    internal UIHighLightFx? _highLightFx;
    internal SceneObject _posEff = null!;
    internal UIMainPreBattleBar _bar = null!;

    /// <summary>Where the spent ticket flies from.</summary>
    public Transform PosEff => _posEff.Transform;

    /// <summary>Somebody was sent here for battles and is here already.</summary>
    public void HighLight() => _highLightFx?.HighLight();

    public override void Back() => _bar.OnBack();
}

/// <summary>What the player can do before a fight: go home, raise heroes, let the best be picked, begin.</summary>
public sealed class UIMainPreBattleBar : MonoEntity
{
    /// <summary>So long the fight can't begin: everybody still walks to his place.</summary>
    const float AtFirst = 0.75f, AfterDeploying = 0.5f;

    internal SceneObject _battleBtn = null!;
    SOBattleSettingExit _battleSettingExit = null!;
    SOBattleSettingStart _battleSettingStart = null!;
    Event _eventDeActiveAutoAttack = null!;
    readonly InvokeKey _gate = new();
    /// <summary>He has asked for the fight while they walked.</summary>
    bool _isEager;

    static Manager Lessons => TutorialManager.Instance;

    public void OnBack()
    {
        _eventDeActiveAutoAttack.Raise();
        _battleSettingExit.Action();
    }

    public void OnQuickDeploy()
    {
        if (_gate.IsRunning) return;
        WaitToBattle(AfterDeploying);
        if (LocationManager.Instance?.QuickDeploy() == false) UIToast.Say("Battle/IsBest");
    }

    public void OnBattle()
    {
        if (_gate.IsRunning) _isEager = true;
        else Begin();
    }

    void Begin()
    {
        _isEager = false;
        if (GameScene.Instance is not { } scene) return;
        // Also for who doesn't want to change anything.
        Lessons.Next(Lesson.SwapHeroes, 1);
        // It says itself what is missing.
        if (!_battleSettingStart.Action()) return;
        scene.Hide<UIMainPreBattle>();
        Lessons.Next(Lesson.FirstBattle, 4);
    }

    public void OnCollection()
    {
        if (GameScene.Instance?.Show<UIHeroCollectionNormal>(HeroCollectMainStatus.HeroNormal) is { } heroes) heroes.Direction.SetActive(false);
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        WaitToBattle(AtFirst);
        Lessons.RegisterNext(Lesson.FirstBattle, 3, Raycast).Check(Lesson.FirstBattle, 4, Raycast);
    }

    void WaitToBattle(float seconds) => _gate.Register(() =>
    {
        if (_isEager) Begin();
    }, seconds);

    void Raycast() => Manager.UI?.ShowLock(LockType.Black).ShowBubble(new BubbleChatData("1000001_4", _battleBtn, new(0, 300, 0), new(350, 95))).ShowRaycast(_battleBtn)
        .ShowHand(_battleBtn, new(0, -30, 0));
}
