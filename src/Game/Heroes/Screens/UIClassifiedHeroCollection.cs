namespace Brindlemoor.Game;

/// <summary>One of the collection's groups, with a title and a card for each of its heroes.</summary>
public sealed class UIClassifiedHeroCollection : MonoEntity
{
    /// <summary>Cards that come in one frame: all at once would stop the game for a moment.</summary>
    const int AtOnce = 1;

    internal SceneObject heroCardContainer = null!, _way = null!;
    internal LayoutElement _room = null!, _titleRoom = null!;
    internal GridLayout _grid = null!;
    internal Label title = null!, _count = null!;
    /// <summary>The group of those who are there.</summary>
    internal bool _isCollected;
    readonly List<UIHeroCard> _cachedCards = [];
    readonly Queue<Hero> _coming = new();
    /// <summary>It takes a moment, so it is asked when all of them stand there.</summary>
    bool _isBestDue;
    Event<int> _evtLevelUpHero = null!, _evtStarUpHero = null!;

    /// <summary>In the order in which they stand. Whoever looks for one gets all of them now.</summary>
    public IReadOnlyList<UIHeroCard> CachedCards
    {
        get
        {
            while (_coming.Count > 0) AddCard();
            return _cachedCards;
        }
    }

    CollectionHeroComparer Order => CollectionHeroComparer.Of(_isCollected);

    /// <summary>An empty group disappears.</summary>
    public void GenerateHeroCards(string term, IReadOnlyCollection<Hero> heroes)
    {
        Object.Active = _way.Active = heroes.Count > 0;
        _count.Text = $"{heroes.Count}";
        DespawnCards();
        title.Text = $"{Localisation.Get(term)} · {heroes.Count}";
        var best = _isCollected ? HeroRise.BestForTeam(heroes) : null;
        // Among dozens nobody would look for the one who is worth the elixir.
        foreach (var hero in Order.Sort(heroes).OrderByDescending(hero => hero == best)) _coming.Enqueue(hero);
        _isBestDue = _isCollected;
        MakeRoom(heroes.Count);
    }

    /// <summary>So many stand side by side.</summary>
    internal void Arrange(int columns, float card, float width)
    {
        _grid.Cell = _grid.Cell with { X = card };
        (_grid.Columns, _room.PreferredWidth, _titleRoom.PreferredWidth) = (columns, width, width);
        MakeRoom(_cachedCards.Count + _coming.Count);
    }

    /// <summary>What lies below stays where it is while they come.</summary>
    void MakeRoom(int heroes)
    {
        var rows = (heroes + _grid.Columns - 1) / _grid.Columns;
        _room.PreferredHeight = rows * (_grid.Cell.Y + _grid.Spacing.Y) - _grid.Spacing.Y + _grid.Padding.Both(Axis.Vertical);
    }

    public void DespawnCards()
    {
        foreach (var card in _cachedCards) Pool.Shared.Despawn(card.Object);
        _cachedCards.Clear();
        _coming.Clear();
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        if (_coming.Count == 0 && _isBestDue) ShowBest();
        for (var i = 0; i < AtOnce && _coming.Count > 0; i++) AddCard();
    }

    /// <summary>Among many who could all be raised one is worth the elixir most.</summary>
    internal void ShowBest()
    {
        _isBestDue = false;
        var best = HeroRise.BestForTeam(_cachedCards.Select(static card => card.Hero!));
        foreach (var card in _cachedCards) card.IsBest = card.Hero == best;
    }

    void AddCard()
    {
        var card = Pool.Shared.Spawn(UIHeroCard.Prefab, heroCardContainer).Get<UIHeroCard>()!;
        if (card.Set(_coming.Dequeue())) _cachedCards.Add(card);
        else Pool.Shared.Despawn(card.Object);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Hear(_evtLevelUpHero, UpdateCardPosition);
        Hear(_evtStarUpHero, UpdateCardPosition);
        // From the page of one of them he can be sent in another's place.
        Hear<ChangeHeroLocationData>(EventID.AddHeroLocation, OnLineup);
        Hear<ChangeHeroLocationData>(EventID.RemoveHeroLocation, OnLineup);
    }

    void OnLineup(ChangeHeroLocationData change)
    {
        UpdateCardPosition(change.HeroId);
        _cachedCards.Find(card => card.Hero!.HeroData.HeroId == change.HeroId)?.ShowInfo();
    }

    /// <summary>Whoever has passed another moves before him.</summary>
    void UpdateCardPosition(int heroId)
    {
        if (CachedCards.FirstOrDefault(card => card.Hero!.HeroData.HeroId == heroId) is not { IsBest: false } moved) return;
        _cachedCards.Remove(moved);
        var place = _cachedCards.FindIndex(card => !card.IsBest && Order.Compare(moved.Hero, card.Hero) < 0);
        _cachedCards.Insert(place < 0 ? _cachedCards.Count : place, moved);
        moved.Object.SiblingIndex = _cachedCards.IndexOf(moved);
    }
}
