namespace Brindlemoor.Game;

/// <summary>
/// What stands in one place where rewards are celebrated. Of many heroes only the best have one of their own. Of goods of the village
/// those share one for which there is no room; when there is still more, so do all pieces of heroes, then all gear.
/// </summary>
sealed class LootPile(IReadOnlyList<LootData> all)
{
    /// <summary>So many lie on a pile to be seen, and of so many goods there is room for the amounts.</summary>
    const int Fanned = 3, Told = 4;
    /// <summary>Nobody reads more faces at once.</summary>
    const int Faces = 4;

    /// <summary>What lies on a pile when there is more than so much.</summary>
    static readonly (int Rank, int Glance)[] Alike = [(Goods, 12), (Pieces, 12), (Gear, 12)];
    const int Joined = 0, Gems = 1, Pieces = 2, Gear = 3, Things = 4, Goods = 5;

    /// <summary>The finest of them, with the number of all.</summary>
    public LootData Front { get; } = Sum(all);

    /// <summary>The most important first: who joins, gems, heroes' pieces, gear, other things, and goods at last.</summary>
    public static List<LootPile> Of(IEnumerable<LootData> loots)
    {
        var things = loots.OrderBy(Rank).ThenByDescending(Rarity).ThenBy(static loot => loot.Type).ThenByDescending(static loot => loot.Value).ToList();
        List<List<LootData>> piles = [.. things.Select(static loot => new List<LootData> { loot })];
        if (things.FindAll(static loot => Rank(loot) == Pieces) is { Count: > Faces } faces) Gather(faces[(Faces - 1)..]);
        foreach (var (rank, glance) in Alike)
        {
            if (piles.Count <= glance) continue;
            var alike = things.FindAll(loot => Rank(loot) == rank);
            if (rank == Goods) alike = [.. alike.TakeLast(piles.Count - glance + 1)];
            if (alike.Count > 1) Gather(alike);
        }
        return piles.ConvertAll(static pile => new LootPile(pile));

        void Gather(List<LootData> alike)
        {
            var place = piles.FindIndex(pile => pile[0] == alike[0]);
            piles.RemoveAll(pile => alike.Contains(pile[0]));
            piles.Insert(place, alike);
        }
    }

    public IReadOnlyList<LootData> All => all;

    public bool IsOne => all.Count == 1;

    /// <summary>Whoever has come is more than all that came with him, and lies on no pile.</summary>
    public bool IsNewHero => IsOne && HasJoined(Front);

    static bool HasJoined(LootData loot) => UIHeroFragmentItem.HasJoined(loot.Data as HeroFragmentData);

    /// <summary>Spreads the next ones behind the first like cards and says what they are together. They are the caller's to put away.</summary>
    public IEnumerable<SceneObject> Spread(UILootItem front)
    {
        if (IsOne) yield break;
        front.txtName!.Text = Localisation.Get($"Reward/Pile/{Front.Type}", all.Count);
        front._txtUse!.Text = Use();
        // So many logs and so many stones are no number.
        if (Front.Type == LootType.Material) front.SetValue("");
        var hand = front.Object.Find("Thing")!;
        for (var i = 1; i < Math.Min(Fanned, all.Count); i++)
        {
            var card = Pool.Shared.Spawn(LootIcons.Tiles.Find(Front.Type)!, hand);
            var icon = card.Get<UILootItem>()!;
            icon.Set(all[i]);
            if (icon is UIHeroFragmentItem hero) hero.ShowFaceOnly();
            icon.SetValue("");
            icon.SetAmount("");
            var side = i % 2 == 0 ? -1 : 1;
            card.At(Align.MiddleCenter, 56 * side, -8);
            card.Transform.LocalScale = new Vector3(1.5f);
            card.Transform.Angle = -14 * side;
            // Above the light, below the first.
            card.SiblingIndex = 1;
            yield return card;
        }
    }

    string Use()
    {
        // Each with its own picture, which no line parts from its number.
        if (Rank(Front) == Goods)
            return string.Join(' ', all.Select(static loot => loot.Data).OfType<MaterialData>().Take(Told).Select(static good => $"<sprite name=Material/{good.Type.ToIcon()}>\u00A0{good.Value.ShowInt()}")) + (all.Count > Told ? " …" : "");
        var ready = all.Count(static loot => loot.Data is HeroFragmentData { IsRandom: false } piece && LootUse.IsStarReady(piece.Hero));
        return ready > 0 ? Localisation.Get("Reward/PileStars", ready) : Front.Type == LootType.Gear ? Localisation.Get("Reward/Use/Gear") : "";
    }

    static LootData Sum(IReadOnlyList<LootData> all)
    {
        var sum = all[0].Clone();
        foreach (var loot in all.Skip(1)) sum.Increase(loot.Value);
        return sum;
    }

    static int Rank(LootData loot) => loot switch
    {
        _ when HasJoined(loot) => Joined,
        { Type: LootType.Gear } => Gear,
        { Data: MaterialData { Type: MaterialType.Gem } } => Gems,
        { Type: LootType.HeroFragment } => Pieces,
        { Data: MaterialData { Type: MaterialType.YellowStar or MaterialType.RedStar or MaterialType.GearCoin } } => Things,
        { Type: LootType.Material } => Goods,
        _ => Things,
    };

    static Rarity Rarity(LootData loot) => loot.Data is HeroFragmentData piece ? piece.RarityShown() : default;
}
