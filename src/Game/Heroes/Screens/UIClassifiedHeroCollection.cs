namespace Brindlemoor.Game;

/// <summary>One of the collection's groups, with a title and a card for each of its heroes.</summary>
public sealed class UIClassifiedHeroCollection : MonoEntity
{
    internal SceneObject heroCardContainer = null!;
    internal Label title = null!;
    /// <summary>The group of those who are there.</summary>
    internal bool _isCollected;
    readonly List<UIHeroCard> _cachedCards = [];
    Event<int> _evtLevelUpHero = null!, _evtStarUpHero = null!;

    /// <summary>In the order in which they stand.</summary>
    public IReadOnlyList<UIHeroCard> CachedCards => _cachedCards;

    CollectionHeroComparer Order => CollectionHeroComparer.Of(_isCollected);

    /// <summary>An empty group disappears.</summary>
    public void GenerateHeroCards(string term, IReadOnlyCollection<Hero> heroes)
    {
        Object.Active = heroes.Count > 0;
        DespawnCards();
        title.Text = $"{Localisation.Get(term)} · {heroes.Count}";
        foreach (var hero in Order.Sort(heroes))
        {
            var card = Pool.Shared.Spawn(UIHeroCard.Prefab, heroCardContainer).Get<UIHeroCard>()!;
            if (card.Set(hero)) _cachedCards.Add(card);
            else Pool.Shared.Despawn(card.Object);
        }
    }

    public void DespawnCards()
    {
        foreach (var card in _cachedCards) Pool.Shared.Despawn(card.Object);
        _cachedCards.Clear();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Hear(_evtLevelUpHero, UpdateCardPosition);
        Hear(_evtStarUpHero, UpdateCardPosition);
    }

    /// <summary>Whoever has passed another moves before him.</summary>
    void UpdateCardPosition(int heroId)
    {
        if (_cachedCards.Find(card => card.Hero!.HeroData.HeroId == heroId) is not { } moved) return;
        _cachedCards.Remove(moved);
        var place = _cachedCards.FindIndex(card => Order.Compare(moved.Hero, card.Hero) < 0);
        _cachedCards.Insert(place < 0 ? _cachedCards.Count : place, moved);
        moved.Object.SiblingIndex = _cachedCards.IndexOf(moved);
    }
}
