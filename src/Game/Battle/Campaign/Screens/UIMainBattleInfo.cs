using Brindlemoor.Game.Battle;

namespace Brindlemoor.Game;

/// <summary>One side of a fight in the bar above it: how strong it is, how many still stand and what its folks give.</summary>
public abstract class UIMainBattleBaseInfo : MonoEntity
{
    internal Label _powerText = null!, _numberCharactor = null!;
    internal UIMainFactionBuff _factionBuff = null!;
    Event<AgentSpawnArgs> _evtAgentSpawn = null!;
    Event<AgentDieArgs> _eventAgentDie = null!;
    Event _evtBattleNextSuccess = null!, _evtBattleRetry = null!;
    float _powerHero;

    /// <summary>What they can do in a fight, whatever the number above them has climbed to.</summary>
    internal float Weight { get; private set; }

    protected abstract int TeamId { get; }

    public virtual void OnInit()
    {
        _factionBuff.Init();
        Hear(_eventAgentDie, fallen => OnCount(fallen.Agent));
        Hear(_evtBattleRetry, OnChangeInfo);
        Hear(_evtBattleNextSuccess, OnChangeInfo);
        Hear(_evtAgentSpawn, come => OnCount(come?.Agent));
        OnChangeInfo();
    }

    /// <summary>Others stand there, or they have grown.</summary>
    public void OnChangeInfo()
    {
        Weight = Weigh();
        Tweens.Value(_powerHero, CalculatePower(), 1f, ShowPower).SetEase(Ease.InOutQuad).SetOwner(this).SetRealTime();
        ShowAlies();
        _factionBuff.OnChangeInfo();
    }

    internal abstract float CalculatePower();
    protected virtual float Weigh() => CalculatePower();

    void OnCount(Agent? agent)
    {
        if (agent is not null && agent.Identifier.TeamId == TeamId) ShowAlies();
    }

    /// <summary>Those who can be seen, and those who come running when it begins.</summary>
    void ShowAlies()
    {
        var all = BaseGameScene.Instance?.TeamManager.GetTeam(TeamId).Allies;
        var followers = all?.Count(static one => one.HasTag(Tagger.Troop)) ?? 0;
        _numberCharactor.Text = Localisation.Get("Battle/Heroes", (all?.Count ?? 0) - followers, followers);
    }

    void ShowPower(float power)
    {
        _powerHero = power;
        _powerText.Text = power.Show();
    }
}

/// <summary>The player's side. It follows his choice of heroes.</summary>
public sealed class UIMainBattlePlayer : UIMainBattleBaseInfo
{
    Event _eventQuickDeploy = null!, _eventQuickDeploySuccess = null!;
    Event<int> _evtLevelUpHero = null!, _evtStarUpHero = null!, _evtLevelUpGear = null!, _evtChangeEquipGearHero = null!;
    Event<UIView> _evtHideView = null!;
    Event<AgentSpawnArgs> _evtAgentSpawn = null!;
    readonly PassingHint _hint = new(Lesson.FolkTogether);
    bool _isDeploying, _isUpgradeStatHero;

    protected override int TeamId => 0;
    static List<int> Heroes => DataManager.Save.BattleLocation.GetAllSelect.ConvertAll(static place => place.HeroId);

    public override void OnInit()
    {
        base.OnInit();
        Hear<ChangeHeroLocationData>(EventID.AddHeroLocation, OnChange);
        Hear<ChangeHeroLocationData>(EventID.RemoveHeroLocation, OnChange);
        // Five changes at once are one for whoever looks at the number.
        Hear(_eventQuickDeploy, () => _isDeploying = true);
        Hear(_eventQuickDeploySuccess, OnDeployed);
        foreach (var change in new[] { _evtLevelUpHero, _evtStarUpHero, _evtLevelUpGear, _evtChangeEquipGearHero }) Hear(change, _ => _isUpgradeStatHero = true);
        Hear(_evtHideView, OnHideView);
        if (!TutorialManager.Instance.Save.Has(Lesson.FolkTogether)) Hear(_evtAgentSpawn, OnSpawn);
    }

    /// <summary>All that folks can give; what the line-up has shines.</summary>
    public void ShowFactionBuff()
    {
        ((UIMainBattleFactionBuffPlayer)_factionBuff).ShowFactionBuff();
        _hint.End();
    }

    internal override float CalculatePower() => (float)HeroRise.OfTeam();
    protected override float Weigh() => HeroRise.WeightOfTeam();

    void OnChange(ChangeHeroLocationData change)
    {
        if (!_isDeploying) OnChangeInfo();
    }

    void OnDeployed()
    {
        _isDeploying = false;
        OnChangeInfo();
    }

    /// <summary>Whoever was raised counts for more when his page closes.</summary>
    void OnHideView(UIView view)
    {
        if (view is UIHeroDetailNormal && _isUpgradeStatHero) OnChangeInfo();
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
    protected override int TeamId => 1;

    internal override float CalculatePower() => Power;
    protected override float Weigh() => Even;

    /// <summary>What our team would weigh if the campaign's next fight were even.</summary>
    internal static float Even => Power * DataManager.Base.BattleMap.Level.Even;

    /// <summary>Of those who come to the campaign's next fight.</summary>
    internal static float Power
    {
        get
        {
            var (enemies, power) = (DataManager.Base.BattleMap.Level.ListCompetitor, 0f);
            var (damage, health) = Assets.Get<SOBattleBonusStat>().OfLineup(enemies.ConvertAll(static enemy => enemy.EnemyId), false);
            foreach (var enemy in enemies) power += BattleStatUtils.GetPowerEnemy(enemy.EnemyId, enemy.EnemyLevel, enemy.EnemyStar, damage, health);
            return power;
        }
    }
}
