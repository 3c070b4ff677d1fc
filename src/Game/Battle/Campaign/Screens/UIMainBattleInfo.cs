using Brindlemoor.Game.Battle;

namespace Brindlemoor.Game;

/// <summary>One side of a fight in the bar above it: its strength, and what its folks give.</summary>
public abstract class UIMainBattleBaseInfo : MonoEntity
{
    internal Label _powerText = null!;
    /// <summary>What its folks give.</summary>
    internal UIMainFactionBuff _factionBuff = null!;
    Event _evtBattleStart = null!, _evtBattleNextSuccess = null!, _evtBattleRetry = null!;
    float _shown;

    /// <summary>To which the shown number runs.</summary>
    protected float Power { get; private set; }

    public virtual void OnInit()
    {
        _factionBuff.Init();
        Hear(_evtBattleStart, () => _factionBuff.Hide());
        Hear(_evtBattleRetry, OnChangeInfo);
        Hear(_evtBattleNextSuccess, OnChangeInfo);
        // Nobody grows stronger by being looked at.
        ShowPower(Power = CalculatePower());
        _factionBuff.OnChangeInfo();
    }

    /// <summary>Others stand there, or they have grown.</summary>
    protected virtual void OnChangeInfo()
    {
        Tweens.Value(_shown, Power = CalculatePower(), 1f, ShowPower).SetEase(Ease.InOutQuad).SetOwner(this).SetRealTime();
        _factionBuff.OnChangeInfo();
    }

    /// <summary>All that folks can give.</summary>
    public virtual void ShowFactionBuff() => _factionBuff.ShowFactionBuff();

    protected abstract float CalculatePower();

    void ShowPower(float power)
    {
        _shown = power;
        _powerText.Text = MathF.Round(power).Show();
    }
}

/// <summary>The player's side. It follows his choice of heroes.</summary>
public sealed class UIMainBattlePlayer : UIMainBattleBaseInfo
{
    Event _eventQuickDeploy = null!, _eventQuickDeploySuccess = null!, _evtLineupDressed = null!;
    Event<UIView> _evtHideView = null!;
    Event<AgentSpawnArgs> _evtAgentSpawn = null!;
    /// <summary>Who is stronger, in two words.</summary>
    internal Label _verdict = null!;
    /// <summary>What a level or a coat has brought them all: in so large a number nobody would notice it.</summary>
    internal LevelGain _gain = null!;
    readonly PassingHint _hint = new(Lesson.FolkTogether);
    bool _isDeploying;

    /// <summary>How the fight will go.</summary>
    public float Outlook { get; private set; }

    static List<int> Heroes => DataManager.Save.BattleLocation.GetAllSelect.ConvertAll(static place => place.HeroId);

    public override void OnInit()
    {
        base.OnInit();
        Tell();
        Hear<ChangeHeroLocationData>(EventID.AddHeroLocation, OnChange);
        Hear<ChangeHeroLocationData>(EventID.RemoveHeroLocation, OnChange);
        // Five changes at once are one for whoever looks at the number.
        Hear(_eventQuickDeploy, () => _isDeploying = true);
        Hear(_eventQuickDeploySuccess, OnDeployed);
        Hear(_evtLineupDressed, OnRaised);
        Hear(_evtHideView, OnHideView);
        if (!TutorialManager.Instance.Save.Has(Lesson.FolkTogether)) Hear(_evtAgentSpawn, OnSpawn);
    }

    public override void ShowFactionBuff()
    {
        base.ShowFactionBuff();
        _hint.End();
    }

    protected override float CalculatePower() => Odds.Ours;

    protected override void OnChangeInfo()
    {
        base.OnChangeInfo();
        Tell();
    }

    void Tell()
    {
        Outlook = Odds.Now;
        (_verdict.Text, _verdict.Color) = Heroes.Count == 0 ? ("", Color.White) : Odds.Tell(Outlook);
    }

    void OnChange(ChangeHeroLocationData change)
    {
        if (!_isDeploying) OnChangeInfo();
    }

    void OnDeployed()
    {
        _isDeploying = false;
        OnChangeInfo();
    }

    /// <summary>Whoever was raised counts for more when it closes.</summary>
    void OnHideView(UIView view)
    {
        // Behind the list of all heroes nobody would see it.
        if (view is UIHeroCollectionNormal || view is IRaisesHeroes && GameScene.Instance?.IsShow<UIHeroCollectionNormal>() != true) OnRaised();
    }

    void OnRaised()
    {
        var before = MathF.Round(Power);
        OnChangeInfo();
        if (MathF.Round(Power) > before) _gain.Tell(before, MathF.Round(Power), static more => $"+{more.Show()}");
    }

    /// <summary>The first time that heroes of one folk stand together, a hand shows what that is worth.</summary>
    void OnSpawn(AgentSpawnArgs args)
    {
        var lessons = TutorialManager.Instance;
        if (lessons.Save.Has(Lesson.FolkTogether) || DataManager.Base.FactionBuff.GetFactionBuff(Heroes, true) is null) return;
        StopHearing(_evtAgentSpawn, OnSpawn);
        lessons.RegisterComplete(Lesson.FolkTogether, () => _hint.Show(_factionBuff.Object)).Init(Lesson.FolkTogether).Next(Lesson.FolkTogether, 1);
    }
}

/// <summary>Those who wait for him.</summary>
public sealed class UIMainBattleEnemy : UIMainBattleBaseInfo
{
    protected override float CalculatePower() => Odds.Theirs;
}
