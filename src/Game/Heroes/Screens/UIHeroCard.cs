namespace Brindlemoor.Game;

/// <summary>A hero in the collection: who he is, how far he has come, or what it takes to meet him.</summary>
public sealed partial class UIHeroCard : MonoEntity
{
    internal Image _ground = null!, _place = null!, heroSkin = null!;
    internal Label heroName = null!, _trade = null!;
    /// <summary>His level, what can be done for him, or how to meet him.</summary>
    internal Label _next = null!;
    /// <summary>The first: a level or a star could be had, and somebody would feel it.</summary>
    internal SceneObject heroUpgradableNotify = null!, lockedIcon = null!, _star = null!;
    internal UIHeroStars _stars = null!;
    /// <summary>Where he is needed: in the team, or at the building that he runs. Else what he is kept for.</summary>
    internal Image _post = null!;
    internal Label _txtPost = null!;
    SOConstruction _soConstruction = null!;
    SOHeroWorking _soHeroWorking = null!;
    SOSkinHeroData _soSkinHeroData = null!;
    Event<int> _evtLevelUpHero = null!, _evtStarUpHero = null!, _evtChangeSkin = null!, _evtHeroJoinConstruction = null!;
    Event _evtShowNewHeroCard = null!;

    bool _isBest;

    public Hero? Hero { get; private set; }

    /// <summary>Nobody else would help the team so much for the elixir that there is.</summary>
    internal bool IsBest
    {
        get => _isBest;
        set
        {
            if (_isBest == value) return;
            _isBest = value;
            ShowUpgradableInfo();
        }
    }

    HeroSave Save => Hero!.HeroSave!;
    /// <summary>Some friends are found piece by piece long before they can be met.</summary>
    bool IsNear => Save.IsUnlocked || Save is { Fragment: > 0, Entity.Craft: > 0 };

    /// <summary>False for nobody.</summary>
    public bool Set(Hero? hero)
    {
        if (hero?.HeroSave is null) return false;
        (Hero, _isBest) = (hero, false);
        Object.Name = $"Hero {hero.HeroData.HeroId}";
        ShowInfo();
        if (Save.IsNewCard)
        {
            Save.SetNewCard(false);
            _evtShowNewHeroCard.Raise();
        }
        return true;
    }

    public void ShowInfo()
    {
        var row = Hero!.HeroEntity!;
        ShowSkin();
        heroName.Text = Localisation.Get($"Hero_Name/{row.Id}");
        _trade.Text = GoodFor(Hero);
        _ground.Sprite = Sprites.Find($"Kit/Card_{(Save.IsCollected ? $"{row.Rarity}" : "None")}");
        lockedIcon.Active = !IsNear;
        _place.Sprite = Sprites.Find("HeroPlace", $"{row.Id}");
        Moonlight.Rest(heroSkin, !IsNear);
        ShowProgress();
    }

    public void OnClick()
    {
        if (Hero is null) return;
        GameScene.Instance?.Show<UIHeroDetailNormal>(Hero);
        TutorialManager.Instance.Next(Lesson.MeetAFriend, 3);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Hear(_evtLevelUpHero, OnChange);
        Hear(_evtStarUpHero, OnChange);
        Hear(_evtChangeSkin, OnChangeSkin);
        Hear<MaterialType>(EventID.MaterialChange, OnMaterialChange);
        Hear<int>(EventID.ChangeHeroFragment, OnFragmentChange);
        Hear(_evtHeroJoinConstruction, OnJoin);
    }

    void OnJoin(int hero)
    {
        if (hero != Hero?.HeroData.HeroId) return;
        _trade.Text = GoodFor(Hero);
        ShowPost();
    }

    void ShowPost()
    {
        Moonlight.Rest(_place, !IsNear);
        var isSent = HeroQuestions.Fights(Hero!);
        var building = isSent || !_soHeroWorking.IsWorking(Hero) ? null
            : Hero!.HeroEntity!.Id == SOHospitalStaff.Nurse ? _soConstruction.GetOnly(ConstructionType.Hospital) : _soConstruction.GetConstructionManagedBy(Hero);
        _post.Object.Active = isSent || building != null || Save.IsCollected && Hero!.Fighter is not null;
        // In a fight no village is around, but everybody still has his place there.
        var place = HeroPlace.Of(Hero!.HeroEntity!.Id);
        var works = building != null ? building.Entity : !isSent && Save.IsCollected && place is { IsHere: true, Building: var row } && Stands(row) ? row : null;
        // Where somebody is says what he is good for.
        _trade.Object.Active = !_post.Object.Active;
        if (!_post.Object.Active) return;
        _post.Sprite = Sprites.Find(_isBest ? "Kit/Badge_Green" : isSent ? "Kit/Badge_Orange" : works is not null ? "Kit/Badge_Blue" : "Kit/Counter");
        _txtPost.Text = isSent ? Localisation.Get(_isBest ? "Hero/CardTeamBest" : "Hero/CardTeam") : _isBest ? Localisation.Get("Hero/CardBest") : works is not null
            ? BuildText.Name(works) : KeptFor(place);
        _post.Object.Size(MathF.Ceiling(_txtPost.Measure().X) + 36, 46);
    }

    static bool Stands(ConstructionEntity place) => DataManager.Save.Construction.Dictionary.TryGetValue(place.Id, out var building) && !building.Lock;

    /// <summary>His building comes later, here or further up the road; without one he is for the team.</summary>
    static string KeptFor(HeroPlace? place) => place is not { } later ? Localisation.Get("Hero/CardReserve")
        : Localisation.Get("Hero/CardFor", later.IsHere ? BuildText.Name(later.Building) : later.VillageName);

    /// <summary>His trade, and a sign for what he does in fights: both in words would be smaller on some cards than on others.</summary>
    static string GoodFor(Hero hero)
    {
        var row = hero.HeroEntity!;
        var sign = row.Job != Job.Garden && hero.Fighter is { } fighter ? $"HeroBattleRole/{fighter.Role}" : UIHeroJob.SignOf(hero);
        return $"<sprite name={sign}> {Localisation.Get(UIHeroJob.NameOf(row.Job, row.Id))}";
    }

    /// <summary>His stars, and what comes next.</summary>
    void ShowProgress()
    {
        _stars.Object.Active = Save.IsCollected;
        if (Save.IsCollected) _stars.SetReached(Save.Star);
        ShowUpgradableInfo();
    }

    void ShowUpgradableInfo()
    {
        // Nearly everybody could have a cheap level or a star: a sign on each card would say nothing.
        heroUpgradableNotify.Active = HeroQuestions.Any(Hero!) && (_isBest || HeroQuestions.IsUseful(Hero!));
        _star.Active = HeroQuestions.CanWake(Hero!);
        ShowPost();
        _next.Text = _star.Active ? Localisation.Get("Hero/Summon") : Save.IsCollected ? $"{Localisation.Get("Level")} {Save.Level + 1}" : UnlockCondition();
        _next.Object.Fill(lockedIcon.Active ? 50 : 10, 4, heroUpgradableNotify.Active || _star.Active ? 48 : 10, 4);
    }

    string UnlockCondition()
    {
        var (row, village) = (Hero!.HeroEntity!, Hero.HeroEntity!.MapUnlock);
        return IsNear ? row.Craft > 0 ? Localisation.Get("Hero/Pieces", $"{Math.Floor(Save.Fragment)}/{row.Craft}") : Localisation.Get("To be collected")
            : !HasWay(village) ? Localisation.Get("Coming soon")
            // A fight may bring him long before his village does.
            : village != DataManager.Save.Map.Id && Features.IsBuilt(Feature.Campaign) && HeroSource.FightFor(row.Id) is { } fight ? Localisation.Get("Hero/InFight", fight.MapId + 1, fight.Level + 1)
            : village != DataManager.Save.Map.Id ? Localisation.Get("Unlock in map", village + 1)
            : _soConstruction.GetConstructionManagedBy(Hero) is { } building ? $"{Localisation.Get("Build")} {BuildText.Name(building.Entity)}"
            : Localisation.Get("Hero/CardLater");
    }

    /// <summary>Some are met at the building that waits for them, all others in fights.</summary>
    bool HasWay(int village) => Features.IsBuilt(Feature.Campaign)
        || DataManager.Base.Map.Dictionary[village].Construction.Values.Any(building => building.Hero == Hero!.HeroEntity!.Id);

    void ShowSkin() => heroSkin.Sprite = Sprites.Find("HeroBust", _soSkinHeroData.GetCurrentIdIconSkin(Hero!.HeroEntity!.Id, true));

    void OnChange(int hero)
    {
        if (hero == Hero?.HeroData.HeroId) ShowProgress();
        else if (Hero is not null) ShowUpgradableInfo();
    }

    /// <summary>His page can lie over the list while pieces of him are found.</summary>
    void OnFragmentChange(int hero)
    {
        if (hero == Hero?.HeroData.HeroId) ShowProgress();
    }

    void OnChangeSkin(int hero)
    {
        if (hero == Hero?.HeroData.HeroId) ShowSkin();
    }

    void OnMaterialChange(MaterialType type)
    {
        if (Hero is null) return;
        if (type == MaterialType.RedStar) ShowProgress();
        else if (type is MaterialType.OrangeElixir or MaterialType.Gem or MaterialType.YellowStar) ShowUpgradableInfo();
    }
}
