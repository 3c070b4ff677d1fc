namespace Brindlemoor.Game;

/// <summary>A hero in the collection: who he is, how far he has come, or what it takes to meet him.</summary>
public sealed partial class UIHeroCard : MonoEntity
{
    internal Image _ground = null!, heroSkin = null!;
    internal Label heroName = null!, heroLevel = null!, unlockCondition = null!, _trade = null!;
    internal SceneObject heroUpgradableNotify = null!, lockedIcon = null!, _level = null!, _star = null!, _use = null!;
    internal UIHeroStars _stars = null!;
    internal UIHeroJob _uiHeroJob = null!;
    /// <summary>His trade, while he stands at his building.</summary>
    internal UIHeroJob _post = null!;
    internal UIHeroIsWorking _uIHeroIsWorking = null!;
    SOConstruction _soConstruction = null!;
    SOSkinHeroData _soSkinHeroData = null!;
    Event<int> _evtLevelUpHero = null!, _evtStarUpHero = null!, _evtChangeSkin = null!;
    Event _evtShowNewHeroCard = null!;

    public Hero? Hero { get; private set; }

    HeroSave Save => Hero!.HeroSave!;

    /// <summary>False for nobody.</summary>
    public bool Set(Hero? hero)
    {
        if (hero?.HeroSave is null) return false;
        Hero = hero;
        Object.Name = $"Hero {hero.HeroData.HeroId}";
        ShowInfo();
        _uIHeroIsWorking.Init(hero);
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
        _post.Set(Hero);
        if (!Save.IsCollected)
        {
            _uiHeroJob.Set(Hero);
            _uiHeroJob._icon.Object.Active = row.Job == Job.Garden;
            _trade.Text = GoodFor(Hero);
        }
        _ground.Sprite = Sprites.Find($"Kit/Card_{(Save.IsCollected ? $"{row.Rarity}" : "None")}");
        lockedIcon.Active = !Save.IsUnlocked;
        heroSkin.IsGrey = !Save.IsUnlocked;
        ShowUnlockCondition();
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
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        _uIHeroIsWorking.Exit();
    }

    /// <summary>His work in the village, while there is some for him, and what he does in fights.</summary>
    static string GoodFor(Hero hero)
    {
        var row = hero.HeroEntity!;
        var trade = Localisation.Get(UIHeroJob.NameOf(row.Job, row.Id));
        if (row.Job == Job.Garden || hero.Fighter is not { } fighter) return trade;
        var role = Localisation.Get($"Name_Role/{fighter.Role}");
        // The sign at his portrait, while he works there, is the same.
        return HeroPlace.Of(row.Id) is null ? role : $"<sprite name=Job/{row.Job}> {trade} · {role}";
    }

    /// <summary>Levels, stars and the sign that there could be more of them.</summary>
    void ShowProgress()
    {
        _level.Active = _stars.Object.Active = Save.IsCollected;
        _use.Active = !Save.IsCollected;
        if (Save.IsCollected)
        {
            heroLevel.Text = $"{Localisation.Get("Level")} {Save.Level + 1}";
            // Whoever needs a star before he can rise shows that it is there.
            if (HeroQuestions.StarUp(Hero!)) _stars.SetWithNext(Save.Star);
            else _stars.Set(Save.Star);
        }
        ShowUpgradableInfo();
    }

    void ShowUpgradableInfo()
    {
        heroUpgradableNotify.Active = HeroQuestions.LevelUp(Hero!);
        heroLevel.Object.Fill(8, 4, heroUpgradableNotify.Active ? 44 : 8, 4);
        _star.Active = HeroQuestions.StarUp(Hero!) || HeroQuestions.CanWake(Hero!);
    }

    void ShowUnlockCondition()
    {
        // Where all of them are to be found stands once above them.
        unlockCondition.Object.Active = !Save.IsCollected && !(Save.IsUnlocked && Hero!.HeroEntity!.Craft == 0);
        if (Save.IsCollected) return;
        if (HeroQuestions.CanWake(Hero!))
        {
            unlockCondition.Text = Localisation.Get("Hero/Summon");
            return;
        }
        var village = Hero!.HeroEntity!.MapUnlock;
        unlockCondition.Text = Save.IsUnlocked ? Hero.HeroEntity.Craft > 0 ? $"{Math.Floor(Save.Fragment)}/{Hero.HeroEntity.Craft}" : Localisation.Get("To be collected")
            : !HasWay(village) ? Localisation.Get("Coming soon")
            : village != DataManager.Save.Map.Id ? Localisation.Get("Unlock in map", village + 1)
            : _soConstruction.GetConstructionManagedBy(Hero) is { } building ? $"{Localisation.Get("Build")} {BuildText.Name(building.Entity)}"
            : "";
    }

    /// <summary>Some are met at the building that waits for them, all others in fights.</summary>
    bool HasWay(int village) => Features.IsBuilt(Feature.Campaign) || DataManager.Base.Map.Dictionary[village].Construction.Values.Any(building => building.Hero == Hero!.HeroEntity!.Id);

    void ShowSkin() => heroSkin.Sprite = Sprites.Find("Hero", _soSkinHeroData.GetCurrentIdIconSkin(Hero!.HeroEntity!.Id, true));

    void OnChange(int hero)
    {
        if (hero == Hero?.HeroData.HeroId) ShowProgress();
        else if (Hero is not null) ShowUpgradableInfo();
    }

    /// <summary>His page can lie over the list while pieces of him are found.</summary>
    void OnFragmentChange(int hero)
    {
        if (hero != Hero?.HeroData.HeroId) return;
        ShowUnlockCondition();
        ShowProgress();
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
