using Brindlemoor.Game;
using Brindlemoor.Game.Battle;

/// <summary>Before a raid the player picks who goes for all of its waves. Cards tell whom the raid's rules help or hinder.</summary>
public sealed partial class UIBossRaidMain : UIView<UIBossRaidMain>, IGround
{
    internal UIBossRaidMainPreBattleBar _bar = null!;
    protected override UIBossRaidMain Main => this;

    public override void Back() => _bar.BackToMain();
}

/// <summary>The list of heroes.</summary>
public sealed class UIBossRaidMainHeroCards : UIMainPreSelectHero
{
    Event _evtNextDay = null!;
    Event<int> _eventUnselectHero = null!;

    /// <summary>A new day begins with an empty line-up.</summary>
    protected override void OnEnabled()
    {
        base.OnEnabled();
        Hear(_evtNextDay, SetupCard);
        // Also by a tap on the field.
        Hear(_eventUnselectHero, Renew);
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        var save = DataManager.Save.BossRaid;
        // Campaign fights can be won by looking on.
        if (save is { FullSlot: true, MapSuccess: < 0 }) TellHow("BossRaid/ByHand");
        else TellHow(save.FullSlot);
    }
}

/// <summary>A hero with what the raid's rules do to him.</summary>
public sealed class UIBossRaidMainPreSelectHeroItem : UIMainPreSelectHeroItem
{
    internal static readonly Template Prefab = new("UI/Battle/RaidHeroCard", Build);

    internal SceneObject _buffObject = null!, _nerfObject = null!;
    SOBattleQuickDeploy _soBattleQuickDeploy = null!;

    static BossRaidSave Save => DataManager.Save.BossRaid;

    public override bool IsSelectedHero() => Save.ContainHeroSave(Row!.HeroId);
    public override bool ConditionFullSlot() => Save.FullSlot;

    public override void Enter()
    {
        base.Enter();
        if (Row is null) return;
        _buffObject.Active = Has(ChangeProperty.Buff);
        _nerfObject.Active = Has(ChangeProperty.Nerf);
        // The rule above the field bears the same sign.
        foreach (var mark in new[] { _buffObject, _nerfObject }) mark.Children[0].Get<Image>()!.Sprite = Sprites.Find("HeroBattleFaction", $"{Row.Faction}");
    }

    bool Has(ChangeProperty kind) => _soBattleQuickDeploy.RulesToFollow.Exists(rule => rule.ChangeProperty == kind && rule.Faction == Row!.Faction);

    static SceneObject Build()
    {
        var card = new UIBossRaidMainPreSelectHeroItem();
        return FighterCard.BuildHero(card).With(FighterCard.Mark("Kit/Badge_Green").Keep(out card._buffObject), FighterCard.Mark("Kit/Badge").Keep(out card._nerfObject));
    }
}

/// <summary>Begins the raid, or leads home.</summary>
public sealed class UIBossRaidMainPreBattleBar : MonoEngine<UIBossRaidMain>
{
    internal SceneObject _buttonStart = null!, _buttonTeam = null!, _buttonBest = null!, _buttonSend = null!;
    SOBattleQuickDeploy _soBattleQuickDeploy = null!;
    SOBossRaidSettingExit _soBossRaidSettingExit = null!;
    Event _evtBattleStart = null!, _eventQuickDeploy = null!, _eventQuickDeploySuccess = null!;
    Event<int> _eventSelectHero = null!, _eventUnselectHero = null!;
    UIBossRaidMain _uiMainPreBossRaid = null!;

    static Manager Lessons => TutorialManager.Instance;

    public override void Init(UIBossRaidMain main)
    {
        _uiMainPreBossRaid = main;
        Lessons.RegisterComplete(Lesson.VeryTall, () => Lessons.RegisterInit(Lesson.RaidStart, PointAtStart).Init(Lesson.RaidStart)).Init(Lesson.VeryTall);
    }

    /// <summary>Every day begins with an empty field, and the loud button is the one that fills it.</summary>
    protected override void OnFrame()
    {
        base.OnFrame();
        var isEmpty = DataManager.Save.BossRaid.HeroSelecting.Count == 0;
        var face = _buttonStart.Get<Image>()!;
        if (face.IsGrey == isEmpty) return;
        face.IsGrey = isEmpty;
        _buttonSend.Active = isEmpty;
        _buttonTeam.Active = _buttonBest.Active = !isEmpty;
    }

    public void StartBattleClicked()
    {
        if (!_uiMainPreBossRaid.IsShow || GameScene.Instance is not { } scene) return;
        Lessons.Next(Lesson.RaidStart, 1);
        // After the last raid nobody waits here.
        var refusal = !DataManager.Base.BossRaid.Dictionary.ContainsKey(DataManager.Save.BossRaid.Map)
            ? "Coming soon" : DataManager.Save.BossRaid.HeroSelecting.Count == 0 ? "Please Pick One Hero To Start Battle" : null;
        if (refusal is not null)
        {
            scene.View<UIToast>()?.ShowI2(refusal);
            return;
        }
        scene.Hide<UIBossRaidInfoTeamBattle>();
        _uiMainPreBossRaid.Hide();
        BeginWhenReady();
    }

    async void BeginWhenReady()
    {
        if (BaseGameScene.Instance is not BossRaidGameScene raid) return;
        await Waits.Until(() => raid == null || raid.IsReady);
        if (raid == null) return;
        // At midnight everybody goes home.
        if (DataManager.Save.BossRaid.HeroSelecting.Count > 0) _evtBattleStart.Raise();
        else _uiMainPreBossRaid.Show(null);
    }

    /// <summary>Sends the strongest.</summary>
    public void OnQuickDeploy()
    {
        var (best, sent) = (_soBattleQuickDeploy.GetFiveForRaid(), DataManager.Save.BossRaid.HeroSelecting.Keys.ToArray());
        if (best.ToHashSet().SetEquals(sent))
        {
            UIToast.Say("Battle/IsBest");
            return;
        }
        _eventQuickDeploy.Raise();
        foreach (var hero in sent) _eventUnselectHero.Raise(hero);
        foreach (var hero in best) _eventSelectHero.Raise(hero);
        _eventQuickDeploySuccess.Raise();
    }

    /// <summary>Who rather goes home knows the way by now.</summary>
    public void BackToMain()
    {
        Lessons.Next(Lesson.RaidStart, 1);
        _soBossRaidSettingExit.Action();
    }

    /// <summary>The line-up stays free: he may want to send others.</summary>
    void PointAtStart() => Manager.UI?.ShowHand(_buttonStart, new(0, -30, 0));
}

/// <summary>The raid's line-up, place by place.</summary>
public sealed partial class UIBossRaidInfoTeamBattle : UIView
{
    internal const int Places = 5;

    internal SceneObject _rows = null!;
    Event<int> _eventSelectHero = null!, _eventUnselectHero = null!;
    Event _evtNextDay = null!;
    Event<UIView> _evtHideView = null!;
    readonly List<UIInfoHeroBattleItem> _items = [];

    public override void Show(object? data)
    {
        base.Show(data);
        while (_items.Count < Places) _items.Add(Pool.Shared.Spawn(UIInfoHeroBattleItem.Way, _rows).Get<UIInfoHeroBattleItem>()!);
        LoadHero();
        // The formation has heard of it before.
        Hear<int>(_eventSelectHero, _ => LoadHero());
        Hear<int>(_eventUnselectHero, _ => LoadHero());
        Hear(_evtNextDay, LoadHero);
        // He may be stronger when his page closes.
        Hear(_evtHideView, view =>
        {
            if (view is UIHeroDetailNormal) LoadHero();
        });
    }

    void LoadHero()
    {
        var lineup = DataManager.Save.BossRaid.HeroSelecting.Values;
        foreach (var (place, item) in _items.Index()) item.InitData(lineup.FirstOrDefault(hero => hero.Slot == place) is { } hero ? DataManager.Base.HeroBattle.GetHeroById(hero.Id) : null);
    }
}
