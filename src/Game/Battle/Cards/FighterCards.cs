namespace Brindlemoor.Game;

/// <summary>Somebody who can fight, on a card: his face, how far he is and how strong.</summary>
public abstract class UIInfoBaseCardItem : MonoEntity
{
    internal Image _ground = null!, _iconAvatar = null!, _iconRole = null!, _iconFaction = null!;
    internal Label _levelTxt = null!, _powerTxt = null!;
    /// <summary>What an empty place doesn't have.</summary>
    internal SceneObject _about = null!;
    internal UIHeroStars _stars = null!;
    /// <summary>Only where there is room for it.</summary>
    internal Label? _nameTxt;

    /// <summary>A place that nobody has taken.</summary>
    public virtual void Empty()
    {
        (_about.Active, _iconAvatar.Object.Active) = (false, false);
        _ground.Sprite = Sprites.Find("Kit/Card_None");
    }

    protected void Show(string atlas, int id, int level, int star, float power)
    {
        (_about.Active, _iconAvatar.Object.Active) = (true, true);
        _iconAvatar.Sprite = Sprites.Find(atlas, $"{id}");
        _levelTxt.Text = $"{Localisation.Get("Level")} {level + 1}";
        _powerTxt.Text = power.Show();
        _stars.Object.Active = star >= 0;
        if (star >= 0) _stars.Set(star);
    }

    protected void ShowKind(Rarity rarity, HeroBattleRole role, HeroBattleFaction faction)
    {
        _ground.Sprite = Sprites.Find($"Kit/Card_{rarity}");
        (_iconRole.Object.Active, _iconFaction.Object.Active) = (role != HeroBattleRole.None, faction != HeroBattleFaction.None);
        if (role != HeroBattleRole.None) _iconRole.Sprite = Sprites.Find("HeroBattleRole", $"{role}");
        if (faction != HeroBattleFaction.None) _iconFaction.Sprite = Sprites.Find("HeroBattleFaction", $"{faction}");
    }
}

/// <summary>A hero of the player. In the list a tap puts him into the line-up or takes him out.</summary>
public sealed class UIInfoHeroCardItem : UIInfoBaseCardItem
{
    /// <summary>Only on cards of the list.</summary>
    internal SceneObject _boxDone = null!, _canRise = null!;
    SOBattlePlayerStat _soBattlePlayerStat = null!;
    SOBattleBonusStat _soBattleBonusStat = null!;
    SOHero _soHero = null!;
    Event<int> _eventSelectHero = null!, _eventUnselectHero = null!;
    int _index;

    /// <summary>None for an empty place.</summary>
    public HeroBattleEntity? Row { get; private set; }

    static BattleLocationSave Lineup => DataManager.Save.BattleLocation;
    bool IsSelectedHero => Lineup.IsSelectHero(Row!.HeroId);

    /// <param name="index">The place in the list; lessons point at the first.</param>
    /// <param name="isItemsTeam">The card stands in the line-up: its power counts what the line-up gives, and nobody taps it.</param>
    public void InitData(int index, HeroBattleEntity row, bool isItemsTeam)
    {
        (_index, Row) = (index, row);
        Enter(isItemsTeam);
        if (!isItemsTeam) CheckTutorialBattleStart();
    }

    public void Enter(bool isItemsTeam = false)
    {
        if (Row is not { } row) return;
        var save = DataManager.Save.HeroNormal.Dictionary[row.HeroId];
        Show("BattleHeroAvatar", row.HeroId, save.Level, save.Star, Power(save, isItemsTeam));
        ShowKind(row.Rarity, row.Role, row.Faction);
        if (_nameTxt is { } name) name.Text = Localisation.Get($"Hero_Name/{row.HeroId}");
        if (isItemsTeam) return;
        _boxDone.Active = IsSelectedHero;
        _canRise.Active = save is { IsReachedLevelCapacity: false } && _soHero.Get(row.HeroId) is { } hero && hero.IsUpgradable();
    }

    public override void Empty()
    {
        Row = null;
        base.Empty();
    }

    public void OnClickItem()
    {
        if (Row is not { } row) return;
        if (IsSelectedHero) _eventUnselectHero.Raise(row.HeroId);
        else if (Lineup.IsMaxSlot) GameScene.Instance?.View<UIToast>()?.ShowI2("Max Slot");
        else
        {
            _eventSelectHero.Raise(row.HeroId);
            TutorialManager.Instance.Next(Lesson.FirstBattle, 3);
        }
        Enter();
    }

    /// <summary>Leads to where the hero is raised.</summary>
    public void OnClickUpgrade()
    {
        if (Row is { } row && _soHero.Get(row.HeroId) is { } hero) GameScene.Instance?.Show<UIHeroDetailNormal>(hero);
    }

    float Power(HeroSave save, bool isItemsTeam)
    {
        List<int> folks = isItemsTeam ? [.. Lineup.GetAllSelect.Select(static place => place.HeroId)] : [];
        return _soBattlePlayerStat.GetPower(new PlayerStatData(save), _soBattleBonusStat.GetStatBonusFactionBuff(folks, "Damage", true), _soBattleBonusStat.GetStatBonusFactionBuff(folks, "MaxHp", true));
    }

    void CheckTutorialBattleStart()
    {
        if (_index != 0) return;
        if (IsSelectedHero) TutorialManager.Instance.Next(Lesson.FirstBattle, 3);
        else TutorialManager.Instance.Check(Lesson.FirstBattle, 3, Raycast);
    }

    void Raycast() => Manager.UI?.ShowLock(LockType.Black).ShowBubble(new BubbleChatData("1000001_3", Object, new(120, 205, 0), new(470, 95), -100)).ShowRaycast(Object).ShowHand(Object, new(0, -30, 0));
}

/// <summary>An enemy whom the campaign has next.</summary>
public sealed class UIInfoEnemyCardItem : UIInfoBaseCardItem
{
    SOBattleBonusStat _soBattleBonusStat = null!;

    public void InitData(int id, int level, int star)
    {
        var row = DataManager.Base.EnemyBattle.Enemy[id];
        List<int> folks = [.. DataManager.Base.BattleMap.Level.ListCompetitor.Select(static enemy => enemy.EnemyId)];
        Show("BattleEnemyAvatar", id, level, star, BattleStatUtils.GetPowerEnemy(id, level, star,
            _soBattleBonusStat.GetStatBonusFactionBuff(folks, "Damage", false), _soBattleBonusStat.GetStatBonusFactionBuff(folks, "MaxHp", false)));
        ShowKind(row.Rarity, row.Role, row.Faction);
        if (_nameTxt is { } name) name.Text = Localisation.Get($"Enemy_Name/{id}");
    }
}
