namespace Brindlemoor.Game;

/// <summary>Somebody who can fight, on a card: his face, how far he is and how strong.</summary>
public abstract class UIInfoBaseCardItem : MonoEntity
{
    internal Image _ground = null!, _iconAvatar = null!;
    internal Label _levelTxt = null!;
    /// <summary>What an empty place doesn't have.</summary>
    internal SceneObject _about = null!;
    internal Image? _iconRole, _iconFaction;
    internal Label? _nameTxt, _powerTxt;

    /// <summary>0 for nobody.</summary>
    public float Power { get; private set; }

    /// <summary>A place that nobody has taken.</summary>
    public virtual void Empty()
    {
        (_about.Active, _iconAvatar.Object.Active) = (false, false);
        (_ground.Sprite, _ground.Color, Power) = (Sprites.Find("Kit/Card_None"), Color.Clear, 0);
    }

    protected void Show(string atlas, int id, int level, float power)
    {
        (_about.Active, _iconAvatar.Object.Active) = (true, true);
        _iconAvatar.Sprite = Sprites.Find(atlas, $"{id}");
        _levelTxt.Text = $"{Localisation.Get("Level")} {level + 1}";
        (_ground.Color, Power) = (Color.White, power);
        if (_powerTxt is { } strength) strength.Text = power.Show();
    }

    protected void ShowKind(Rarity rarity, HeroBattleRole role, HeroBattleFaction faction)
    {
        _ground.Sprite = Sprites.Find($"Kit/Card_{rarity}");
        Show(_iconRole, "HeroBattleRole", role, role != HeroBattleRole.None);
        Show(_iconFaction, "HeroBattleFaction", faction, faction != HeroBattleFaction.None);

        static void Show<T>(Image? icon, string atlas, T kind, bool isKnown)
        {
            if (icon == null) return;
            icon.Object.Active = isKnown;
            if (isKnown) icon.Sprite = Sprites.Find(atlas, $"{kind}");
        }
    }
}

/// <summary>A hero of the player in the list before a fight: a tap puts him into the line-up or takes him out. Each way of fighting has a line-up of its own.</summary>
public abstract class UIMainPreSelectHeroItem : UIInfoBaseCardItem
{
    /// <summary>Only on cards of the list: he is sent.</summary>
    internal SceneObject _boxDone = null!;
    protected SOBattlePlayerStat _soBattlePlayerStat = null!;
    Event<int> _eventSelectHero = null!, _eventUnselectHero = null!;

    /// <summary>None for an empty place.</summary>
    public HeroBattleEntity? Row { get; protected set; }

    /// <summary>This hero stands in the line-up.</summary>
    public abstract bool IsSelectedHero();
    /// <summary>The line-up has no place left.</summary>
    public abstract bool ConditionFullSlot();

    /// <param name="index">The place in the list.</param>
    public virtual void InitData(int index, HeroBattleEntity row)
    {
        Row = row;
        Enter();
    }

    public virtual void Enter()
    {
        if (Row is not { } row) return;
        ShowHero(row);
        _boxDone.Active = IsSelectedHero();
        _ground.Color = Color.White.WithAlpha(_boxDone.Active ? 1 : 0.7f);
    }

    public void OnClickItem()
    {
        if (Row is not { } row) return;
        if (IsSelectedHero()) _eventUnselectHero.Raise(row.HeroId);
        else if (ConditionFullSlot()) GameScene.Instance?.View<UIToast>()?.ShowI2("Max Slot");
        else
        {
            _eventSelectHero.Raise(row.HeroId);
            OnSelected();
        }
        Enter();
    }

    protected virtual void OnSelected() { }
    protected virtual float PowerOf(HeroSave hero) => _soBattlePlayerStat.GetPower(new PlayerStatData(hero), 0, 0);

    protected void ShowHero(HeroBattleEntity row)
    {
        var save = DataManager.Save.HeroNormal.Dictionary[row.HeroId];
        Show("BattleHeroAvatar", row.HeroId, save.Level, PowerOf(save));
        ShowKind(row.Rarity, row.Role, row.Faction);
        if (_nameTxt is { } name) name.Text = Localisation.Get($"Hero_Name/{row.HeroId}");
    }
}

/// <summary>The same for the campaign.</summary>
public sealed class UIInfoHeroCardItem : UIMainPreSelectHeroItem
{
    internal UIHeroStars _stars = null!;
    /// <summary>Whoever is sent has the same sign on the field.</summary>
    internal SceneObject _detail = null!;

    static BattleLocationSave Lineup => DataManager.Save.BattleLocation;

    public override void Enter()
    {
        base.Enter();
        if (Row is not { } row) return;
        _stars.SetReached(DataManager.Save.HeroNormal.Dictionary[row.HeroId].Star);
        _detail.Active = !_boxDone.Active;
    }

    /// <summary>To his page.</summary>
    public void OnUpgrade()
    {
        if (Row is { } row && Assets.Get<SOHero>().Get(row.HeroId) is { } hero) GameScene.Instance?.Show<UIHeroDetailNormal>(hero);
    }

    public override bool IsSelectedHero() => Lineup.IsSelectHero(Row!.HeroId);
    public override bool ConditionFullSlot() => Lineup.IsMaxSlot;

    /// <summary>Lessons point at the first.</summary>
    public override void InitData(int index, HeroBattleEntity row)
    {
        base.InitData(index, row);
        if (index != 0) return;
        if (IsSelectedHero()) TutorialManager.Instance.Next(Lesson.FirstBattle, 3);
        else TutorialManager.Instance.Check(Lesson.FirstBattle, 3, Raycast);
    }

    protected override void OnSelected() => TutorialManager.Instance.Next(Lesson.FirstBattle, 3);

    void Raycast()
    {
        // The words stand above a hand that comes from there, and beside the places on the field.
        var (aside, height, tail) = UIHandTutorial.IsFromAbove(LessonRoom.Seen(Object)) ? (470, 250, -230) : (120, 205, -100);
        Manager.UI?.ShowLock(LockType.Black).ShowBubble(new BubbleChatData("1000001_3", Object, new(aside, height, 0), new(620, 95), tail),
            Localisation.Get($"Hero_Name/{Row!.HeroId}")).ShowRaycast(Object).ShowHand(_iconAvatar.Object, new(0, -30, 0));
    }
}

/// <summary>A hero in a line-up that is looked at, as strong as he fights there. In a raid folks don't help each other.</summary>
public sealed class UIInfoTeamCardItem : UIMainPreSelectHeroItem
{
    SOBattleBonusStat _soBattleBonusStat = null!;

    public override bool IsSelectedHero() => true;
    public override bool ConditionFullSlot() => true;

    protected override float PowerOf(HeroSave hero)
    {
        if (Battle.BaseGameScene.Instance is Battle.BossRaidGameScene) return base.PowerOf(hero);
        var (damage, health) = _soBattleBonusStat.OfLineup(DataManager.Save.BattleLocation.GetAllSelect.ConvertAll(static place => place.HeroId), true);
        return _soBattlePlayerStat.GetPower(new PlayerStatData(hero), damage, health);
    }

    public void InitData(HeroBattleEntity row)
    {
        Row = row;
        ShowHero(row);
    }

    public override void Empty()
    {
        Row = null;
        base.Empty();
    }
}

/// <summary>An enemy whom the campaign has next.</summary>
public sealed class UIInfoEnemyCardItem : UIInfoBaseCardItem
{
    static readonly Color Hostile = Color.Hex("#FFD8D0");

    SOBattleBonusStat _soBattleBonusStat = null!;

    public void InitData(CompetitorEntity enemy)
    {
        var row = DataManager.Base.EnemyBattle.Enemy[enemy.EnemyId];
        Show("BattleEnemyAvatar", enemy.EnemyId, enemy.EnemyLevel, PowerOf(enemy));
        ShowKind(row.Rarity, row.Role, row.Faction);
        // However rare he is: in a hero's colours he would look like one of ours.
        (_ground.Sprite, _ground.Color) = (Sprites.Find("Kit/Card_None"), Hostile);
        if (_nameTxt is { } name) name.Text = Localisation.Get($"Enemy_Name/{enemy.EnemyId}");
    }

    float PowerOf(CompetitorEntity enemy)
    {
        var (damage, health) = _soBattleBonusStat.OfLineup(DataManager.Base.BattleMap.Level.ListCompetitor.ConvertAll(static one => one.EnemyId), false);
        return BattleStatUtils.GetPowerEnemy(enemy.EnemyId, enemy.EnemyLevel, enemy.EnemyStar, damage, health);
    }
}
