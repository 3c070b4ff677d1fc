using Brindlemoor.Game;
using Brindlemoor.Game.Battle;

/// <summary>What the player needs while they fight: a card with a skill for each hero, and how the fight goes by.</summary>
public sealed partial class UIBattle : UIView
{
    internal UIBattleCard _uiBattleCard = null!;
    SOBattleSettingPause _soBattleSettingPause = null!;

    public override void Show(object? data)
    {
        base.Show(data);
        _uiBattleCard.Despawn();
        _uiBattleCard.Spawn();
        FirstFight.Begin();
    }

    public override void Hide()
    {
        base.Hide();
        _uiBattleCard.Despawn();
    }

    /// <summary>A fight that is decided can't be left any more.</summary>
    public override void Back()
    {
        if (GameScene.Instance is not { } scene || scene.IsShow<UILock>()) return;
        scene.Hide<UIBattleSpeedUpRequire>();
        _soBattleSettingPause.Pause();
        scene.Show<UIBattlePause>();
    }
}

/// <summary>The strip of cards, in the order of the line-up.</summary>
public sealed class UIBattleCard : MonoEntity
{
    /// <summary>Another must be worth so much more to be called in place of the first, or they would take turns.</summary>
    const float Steady = 1.3f;
    /// <summary>Skills have called for so many seconds, and in this fight the player has used none: a hand shows him how.</summary>
    const float Unheard = 3;

    internal SceneObject _container = null!;
    readonly List<UIBattleCardItem> _cardItems = [];
    UIBattleCardItem? _called;
    readonly PassingHint _hint = new("Do_Skill");
    float _unheard;

    public void Spawn()
    {
        _unheard = 0;
        foreach (var place in DataManager.Save.BattleLocation.GetAllSelect)
        {
            var card = Pool.Shared.Spawn(UIBattleCardItemBase.Prefab, _container).Get<UIBattleCardItem>()!;
            card.Init(place.HeroId);
            card.Enter();
            _cardItems.Add(card);
        }
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        var (before, most) = (_called, 0f);
        _called = null;
        foreach (var card in _cardItems)
        {
            var worth = card.Worth * (card == before ? Steady : 1);
            if (worth > most) (_called, most) = (card, worth);
        }
        foreach (var card in _cardItems) card.Urge(card == _called);
        ShowHow();
    }

    /// <summary>Once in a fight: whoever lets his heroes wait on purpose isn't nagged.</summary>
    void ShowHow()
    {
        if (_cardItems.Exists(static card => !card.IsFirstTimeActive)) _hint.End();
        else if (_called != null && _unheard < Unheard && Time.Scale > 0 && TutorialManager.Instance.Save.CurTut == 0 && (_unheard += Time.RealDelta) >= Unheard) _hint.Show(_called.Object);
    }

    public void Despawn()
    {
        _hint.End();
        foreach (var card in _cardItems)
        {
            card.Exit();
            Pool.Shared.Despawn(card.Object);
        }
        _cardItems.Clear();
    }
}

/// <summary>The campaign's card: it casts by itself when the player wants that.</summary>
public sealed class UIBattleCardItem : UIBattleCardItemBase
{
    /// <summary>Nobody waits long for the first skill of his life.</summary>
    const float FirstOfAll = 5;
    /// <summary>So many fights are won within seconds: there a skill is ready after this part of its first wait, or nobody would get to use it.</summary>
    const int ShortFights = 3;
    const float Sooner = 0.45f;

    protected override void CooldownSkillDone() => TutorialManager.Instance.Check(Lesson.FirstBattle, 5, PointAtSkill);
    protected override bool AutoActiveSkill() => DataManager.Save.BattleMap.IsAutoActiveSkill;
    protected override float GetFirstTimeSkill()
    {
        var wait = SkillWaits.First(HeroId);
        if (TutorialManager.Instance.Save.CurTut == Lesson.FirstBattle) return Math.Min(wait, FirstOfAll);
        return DataManager.Save.BattleMap is { Map: 0, Level: < ShortFights } ? wait * Sooner : wait;
    }

    protected override float GetDefaultTimeSkill() => SkillWaits.Next(Agent, BattleStatUtils.GetHeroSkillStatValue(Brindlemoor.Game.Battle.Stat.CoolDownSkill, HeroId, 0));

    public override void ActiveSkill()
    {
        base.ActiveSkill();
        TutorialManager.Instance.Next(Lesson.FirstBattle, 5);
    }

    /// <summary>The fight waits for the player's first skill.</summary>
    void PointAtSkill()
    {
        Time.Scale = 0;
        // The fight stays in the light: it is the first one.
        Manager.UI?.ShowLock(LockType.Transparent).ShowBubble(new BubbleChatData("1000001_5", Object, new(0, 310, 0), new(280, 120))).ShowRaycast(Object).ShowHand(Object, new(85, -30, 0));
    }
}
