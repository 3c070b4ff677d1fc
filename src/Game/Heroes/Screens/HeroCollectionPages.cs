namespace Brindlemoor.Game;

/// <summary>The pages of the collection: heroes who work in buildings, and friends of the garden.</summary>
public enum HeroCollectMainStatus { None = 0, HeroNormal = 1, HeroSuperManager = 2 }

/// <summary>Switches between the pages.</summary>
public sealed class UIHeroCollectMainNavigation : TabNavigation<HeroCollectMainStatus, UIHeroCollectMainNormal, UIHeroCollectMainTabViewData, UIHeroCollectMainDirection>
{
    Event<HeroCollectMainStatus> _evtHeroCollectMainChangeStatus = null!;

    protected override void ChangeStatus()
    {
        base.ChangeStatus();
        _evtHeroCollectMainChangeStatus.Raise(Status);
    }
}

/// <summary>A page with its button.</summary>
public sealed class UIHeroCollectMainTabViewData : TabViewData<UIHeroCollectMainNormal, UIHeroCollectMainDirection>;

/// <summary>A page: its heroes in three groups.</summary>
public sealed class UIHeroCollectMainNormal : TabView<HeroCollectMainStatus>
{
    const float Larger = 1.12f, Seconds = 0.6f;

    internal UIClassifiedHeroCollection _collected = null!, _toBeCollected = null!, _notUnlocked = null!;
    internal ScrollView heroCollectionScroll = null!;
    SOHero _heroes = null!;
    SOGetHero _heroesGetter = null!;
    Event<int> _evtCollectHero = null!, _evtUnlockHero = null!, _evtLevelUpHero = null!;
    Event<UIView> _evtHideView = null!;
    /// <summary>He may stand elsewhere now than where he was tapped.</summary>
    int? _risen;

    public IEnumerable<UIHeroCard> CachedAllCards => _collected.CachedCards.Concat(_toBeCollected.CachedCards).Concat(_notUnlocked.CachedCards);
    public UIHeroCard? GetCardByHeroId(int heroId) => CachedAllCards.FirstOrDefault(card => card.Hero!.HeroData.HeroId == heroId);

    public override void Enter()
    {
        base.Enter();
        GenerateHeroCollections();
        Hear(_evtCollectHero, Renew);
        Hear(_evtUnlockHero, Renew);
        Hear(_evtLevelUpHero, OnLevelUp);
        Hear(_evtHideView, OnHideView);
        if (Status != HeroCollectMainStatus.HeroSuperManager) return;
        TutorialManager.Instance.RegisterNext(Lesson.MeetAFriend, 2, PointAtFriend);
        // The red dot on the page's button is about him.
        Find(static hero => HeroQuestions.CanWake(hero));
    }

    /// <summary>Brings the first of them into view of whom that holds.</summary>
    internal void Find(Predicate<Hero> question)
    {
        if (CachedAllCards.FirstOrDefault(card => question(card.Hero!)) is { } found) heroCollectionScroll.ScrollTo(found.Object.Rect);
    }

    public override void Exit()
    {
        foreach (var group in (UIClassifiedHeroCollection[])[_collected, _toBeCollected, _notUnlocked]) group.DespawnCards();
        heroCollectionScroll.Position = Vector2.UnitY;
        base.Exit();
    }

    void OnLevelUp(int hero) => _risen = hero;

    /// <summary>Whoever comes back from his page sees where he has moved to, and doesn't take somebody else for him.</summary>
    void OnHideView(UIView view)
    {
        if (view is not UIHeroDetailNormal) return;
        _collected.ShowBest();
        if (_risen is not { } hero) return;
        _risen = null;
        if (GetCardByHeroId(hero)?.Object is not { } card) return;
        if (!heroCollectionScroll.Shows(card.Rect)) heroCollectionScroll.ScrollTo(card.Rect);
        card.Transform.LocalScale = new Vector3(Larger, Larger, 1);
        card.Transform.TweenScale(Vector3.One, Seconds).SetEase(Ease.OutBack).SetRealTime();
    }

    /// <summary>The first of those who were awake.</summary>
    void PointAtFriend()
    {
        if (GetCardByHeroId(DataManager.Live.Config.Tutorial_HeroGarden[0]) is { } card) game.tutorial.Manager.UI?.PointAt(card.Object);
    }

    void Renew()
    {
        GenerateHeroCollections();
        heroCollectionScroll.Position = Vector2.UnitY;
    }

    void GenerateHeroCollections()
    {
        _collected.GenerateHeroCards("Hero_Collection/CollectedHeroes", Mine(_heroes.CollectedHeroes));
        _toBeCollected.GenerateHeroCards("Hero_Collection/ToBeCollectedHeroes", Mine(_heroes.ToBeCollectedHeroes));
        _notUnlocked.GenerateHeroCards("Hero_Collection/NotUnlockedHeroes", Mine(_heroes.NotUnlockedHeroes));
    }

    List<Hero> Mine(IEnumerable<int> ids) => Status == HeroCollectMainStatus.HeroNormal ? _heroesGetter.GetHeroesNormal(ids) : _heroesGetter.GetHeroesByJob(ids, Job.Garden);
}

/// <summary>The button of a page. That of the garden is closed before the player has heard of it.</summary>
public sealed class UIHeroCollectMainDirection : TabDirection<HeroCollectMainStatus>
{
    internal SceneObject _lockContent = null!;
    SOHeroGardenTutorialFeatureUnlock _garden = null!;

    bool IsLocked => Status == HeroCollectMainStatus.HeroSuperManager && !DataManager.Save.UnlockFeature.UnlockData.Contains(FeatureUnlockType.HeroGarden);

    public override void OnClick()
    {
        if (IsLocked)
        {
            var missing = _garden.ConditionUnlock();
            GameScene.Instance?.View<UIToast>()?.Show(missing.Length > 0 ? missing : Localisation.Get("COMING SOON"), ToastType.Normal);
            return;
        }
        base.OnClick();
        TutorialManager.Instance.Next(Lesson.MeetAFriend, 2);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        ShowLock();
        Hear(EventID.UnlockNewFeature, ShowLock);
        if (Status == HeroCollectMainStatus.HeroSuperManager) TutorialManager.Instance.RegisterNext(Lesson.MeetAFriend, 1, PointAtPage);
    }

    void PointAtPage() => game.tutorial.Manager.UI?.PointAt(Object);
    void ShowLock() => _lockContent.Active = IsLocked;
}

/// <summary>The buttons above the pages. In a wide window they stand in the same line as what the pages begin with.</summary>
public sealed class UIHeroCollectionDirection : MonoEntity
{
    const float Line = 96, Edge = 78, Width = 360, WideWidth = 404;
    /// <summary>In a wide window three groups stand before them, and one advice behind.</summary>
    const float Aside = 50;

    internal SceneObject _rectCollection = null!;
    /// <summary>They stand on its edge.</summary>
    internal SceneObject _sheet = null!;
    bool _isWide;

    /// <summary>Who picks heroes for a fight takes them away.</summary>
    public void SetActive(bool isActive)
    {
        Object.Active = isActive;
        MakeRoom();
    }

    internal void Arrange(bool isWide)
    {
        _isWide = isWide;
        foreach (var head in Object.Children) head.Get<LayoutElement>()!.PreferredWidth = isWide ? WideWidth : Width;
        Object.At(isWide ? Align.UpperCenter : Align.UpperLeft, isWide ? Aside : 26, 4);
        MakeRoom();
    }

    void MakeRoom()
    {
        _rectCollection.Fill(top: Object.Active && !_isWide ? Line : 0);
        _sheet.Fill(-12, -10, -12, Edge).Active = Object.Active;
    }
}
