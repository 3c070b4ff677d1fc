namespace Brindlemoor.Game;

/// <summary>The ways to fight and dig for rewards.</summary>
public enum GameModeStatus { Battle = 0, Adventure = 1, Mining = 2, BossRaid = 3, Arena = 4 }

/// <summary>A way to fight: what it earns, and what opens it while it is closed.</summary>
public abstract class UIGameModeItem : MonoEngine<UIGameMode>
{
    internal SceneObject[] _objActive = [], _objInActive = [];
    internal Label[] _desTexts = [];
    internal Image _imgBanner = null!;
    internal UIReward _reward = null!;
    /// <summary>Of the next fight, where there is room for it.</summary>
    internal UIReward _prizes = null!;
    internal SceneObject _forWinning = null!;
    internal UIHighLightFx? _highLightFx;

    public abstract GameModeStatus Status { get; }

    public override void Exit()
    {
        base.Exit();
        _highLightFx?.Clear();
    }

    /// <summary>Places those who stand in its upright picture.</summary>
    internal virtual void MakeRoom() { }

    public virtual void OnHighlight() => _highLightFx?.HighLight();

    /// <summary>What the player taps it for, or what he is told instead.</summary>
    public abstract void OnClick();

    public void SetStatusUnlock(bool isUnlocked)
    {
        foreach (var part in _objActive) part.Active = isUnlocked;
        foreach (var part in _objInActive) part.Active = !isUnlocked;
    }

    /// <summary>The one thing that this way is the best way to.</summary>
    public void SetReward(LootData reward)
    {
        _reward.Set(reward);
        // How much of it there is differs from fight to fight.
        foreach (var item in _reward.ListItems)
        {
            item.SetValue("");
            item.SetAmount("");
        }
    }

    /// <summary>The largest of what the next fight pays.</summary>
    protected void Promise(List<LootData> prizes, int most)
    {
        _prizes.Set([.. prizes.AfterCheckShow().Take(most)]);
        foreach (var hero in _prizes.ListItems.OfType<UIHeroFragmentItem>()) hero.ShowIfJoins();
        _forWinning.Active = prizes.Count > 0;
    }

    protected void Describe(string earned, MaterialType kind)
    {
        foreach (var text in _desTexts) text.Text = $"{Localisation.Get("GameMode/Earn x", earned)}\n{Localisation.Get($"GameMode/For {kind}")}";
    }

    protected static void Say(string text) => GameScene.Instance?.View<UIToast>()?.Show(text, ToastType.Normal);

    /// <summary>A lesson asks the player to tap it.</summary>
    public void Raycast() => Manager.UI?.ShowLock(LockType.Black).ShowRaycast(Object).ShowHand(Object.Find("Play") ?? Object, new(0, -30, 0));
}

/// <summary>One that costs a ticket.</summary>
public abstract class UIGameModeItemBattle : UIGameModeItem
{
    public BattleTicketData Consume { get; internal init; } = new() { Type = BattleType.Campaign, Value = 1 };

    /// <summary>Without a ticket, or where all is won, there is only something to look at.</summary>
    /// <param name="isFirst">The next step is this one, and no other.</param>
    protected void Invite(bool isOpen, string look, bool isFirst = true)
    {
        var (play, isPlayed) = (Object.Find("Play")!, isOpen && Consume.IsEnough());
        play.Repaint(isPlayed && isFirst ? "Green" : "Blue");
        play.GetInChildren<Label>(true)!.Text = Localisation.Get(isPlayed ? "GameMode/Play" : look);
    }
}

/// <summary>The battles along the road.</summary>
public sealed class UIGameModeItemCampaign : UIGameModeItemBattle
{
    SOGardenStat _soGardenStat = null!;
    internal Label _stageText = null!;
    internal FigureGraphic _hero = null!, _enemy = null!;
    /// <summary>The next of both sides.</summary>
    internal FigureGraphic _friend = null!, _other = null!;

    public override GameModeStatus Status => GameModeStatus.Battle;

    internal static bool CanPlay => !DataManager.Base.BattleMap.IsComingSoon && new BattleTicketData { Type = BattleType.Campaign, Value = 1 }.IsEnough();

    public override void Init(UIGameMode main)
    {
        base.Init(main);
        SetReward(new MaterialData { Type = MaterialType.YellowStar, Value = 1 }.ToLootData());
        TutorialManager.Instance.RegisterNext(Lesson.FirstBattle, 1, Raycast);
    }

    public override void Enter()
    {
        base.Enter();
        Describe(MaterialType.YellowStar.ToNameText(), MaterialType.YellowStar);
        var (map, save) = (DataManager.Base.BattleMap, DataManager.Save.BattleMap);
        _stageText.Text = map.IsComingSoon ? Localisation.Get("GameMode/Won")
            : Localisation.Get("Battle/At", Localisation.Get($"Name_Map_Battle/{map.Map.MapId}"), map.Level.Level + 1);
        Promise(map.IsComingSoon ? [] : FightRewards.Of(map.Level, _soGardenStat), 5);
        _imgBanner.Sprite = Sprites.Find("SelectMap", $"Wide{map.Map.MapId}");
        ShowWhoMeets(_hero, _enemy);
        Stand(_friend, DataManager.Save.BattleLocation.GetAllSelect is [_, var next, ..] ? $"Hero/{next.HeroId}" : null, "Cheer", Farther);
        Stand(_other, map.Level.ListCompetitor is [_, var other, ..] ? $"Enemy/{other.EnemyId}" : null, "Idle", Farther);
        Invite(!map.IsComingSoon, map.IsComingSoon ? "GameMode/Look" : "GameMode/Play");
        if (!WidePage.IsWide) MakeRoom();
    }

    /// <summary>A tail would end below the words: whoever has one steps aside, and the other makes room for him.</summary>
    internal override void MakeRoom()
    {
        const float beside = 112, most = 52, follows = 0.7f, slim = 0.86f;
        var (over, back) = (0f, 0f);
        if (_enemy.Object.Active)
        {
            GameModeCard.Fit(_enemy, "Cheer");
            var reach = _enemy.Skeleton.AreaIn("Cheer").Right * _enemy.Skeleton.Scale.X;
            over = Math.Clamp(reach - beside, 0, most);
            // Whoever is too broad even so is smaller, or his paw would hide what the hero holds.
            if (over == most) (_enemy.Skeleton.Scale, back) = (_enemy.Skeleton.Scale * slim, reach * (1 - slim));
        }
        foreach (var (figure, x) in new[] { (_enemy, GameModeCard.Apart - over + back), (_hero, -GameModeCard.Apart - over * follows) })
            figure.Object.Rect.AnchoredPosition = figure.Object.Rect.AnchoredPosition with { X = x };
    }

    public override void OnClick()
    {
        if (!Consume.IsEnough())
        {
            Say(TicketCounter.WhyNone);
            return;
        }
        GameScene.Instance?.Show<UISelectMap>();
        TutorialManager.Instance.Next(Lesson.FirstBattle, 2);
    }

    /// <summary>The figure of who goes first, if there is anybody.</summary>
    internal static string? Leader
    {
        get
        {
            var hero = DataManager.Save.BattleLocation.GetAllSelect is [var first, ..] ? first.HeroId
                : DataManager.Base.HeroBattle.Dictionary.Keys.FirstOrDefault(static id => DataManager.Save.HeroNormal.Dictionary[id].IsCollected, -1);
            return hero == -1 ? null : $"Hero/{hero}";
        }
    }

    /// <summary>Somebody of the line-up and the first of those who wait for him.</summary>
    internal static void ShowWhoMeets(FigureGraphic ours, FigureGraphic theirs)
    {
        Stand(ours, Leader, "Pride");
        Stand(theirs, DataManager.Base.BattleMap.Level.ListCompetitor is [var enemy, ..] ? $"Enemy/{enemy.EnemyId}" : null, "Cheer");
    }

    /// <summary>How large somebody is who stands farther back.</summary>
    const float Farther = 0.84f;

    internal static void Stand(FigureGraphic figure, string? rig, string does = "Idle", float size = 1)
    {
        figure.Object.Active = rig is not null;
        if (rig is null) return;
        figure.Become(rig);
        figure.Animation = does;
        GameModeCard.Fit(figure, does);
        figure.Skeleton.Scale *= size;
    }
}

/// <summary>The raids on the Court's large ones.</summary>
public sealed class UIGameModeItemBossRaid : UIGameModeItemBattle
{
    internal Label _conditionUnlockText = null!, _levelText = null!;
    internal FigureGraphic _boss = null!;
    SOBossRaidConditionUnlock _soBossRaidConditionUnlock = null!;
    bool _isUnlock;
    /// <summary>How large he is in comparison with others.</summary>
    const float Near = 1.62f;
    /// <summary>Of who waits behind ice.</summary>
    static readonly Color Frozen = Color.Hex("#E2ECFF");

    public override GameModeStatus Status => GameModeStatus.BossRaid;

    public override void Init(UIGameMode main)
    {
        base.Init(main);
        SetReward(new GearRandomData { Rarity = GearRarity.Epic, Value = 1 }.ToLootData());
        TutorialManager.Instance.RegisterComplete(Lesson.RaidOpens, static () => TutorialManager.Instance.Init(Lesson.LargeOnes))
            .RegisterComplete(Lesson.LargeOnes, () => TutorialManager.Instance.RegisterInit(Lesson.ToTheRaid, Raycast).Init(Lesson.ToTheRaid));
    }

    public override void Enter()
    {
        base.Enter();
        Describe(Localisation.Get("Gear/Title"), MaterialType.Gear);
        if (!_isUnlock) SetStatusUnlock(_isUnlock = _soBossRaidConditionUnlock.ConditionUnlock());
        _levelText.Text = Localisation.Get("BossRaid/Number", RaidRules.Shown.MapId + 1);
        Promise(RaidRules.Shown.Rewards, 3);
        _conditionUnlockText.Text = _soBossRaidConditionUnlock.Missing;
        UIGameModeItemCampaign.Stand(_boss, $"Enemy/{RaidRules.BossOf(RaidRules.Shown)}", "Idle", Near);
        _boss.Animation = "Loom";
        _boss.Color = _isUnlock ? Color.White : Frozen;
        Invite(isOpen: true, "GameMode/LookRaid", isFirst: !UIGameModeItemCampaign.CanPlay);
    }

    public override void OnClick()
    {
        if (!_isUnlock)
        {
            Say(_conditionUnlockText.Text);
            return;
        }
        GameScene.Instance?.Show<UIBossRaidGameModeInfo>();
        TutorialManager.Instance.Next(Lesson.ToTheRaid, 1);
    }
}
