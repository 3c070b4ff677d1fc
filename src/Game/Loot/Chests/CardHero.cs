namespace Brindlemoor.Game;

/// <summary>Somebody steps out of a card: in the gear that it gave, or because the pieces are his.</summary>
public sealed class CardHero : MonoEntity
{
    const string Does = "Cheer";
    const float Largest = 6.4f, High = 880, Wide = 960;
    /// <summary>In an upright window there is less room for him beside a piece of gear.</summary>
    const float WideBeside = 760;
    /// <summary>For a dark ground.</summary>
    const string More = "#A6F06A";

    UIHero _figure = null!;
    SOHero _soHero = null!;
    SOHeroFightStat _soHeroFightStat = null!;
    SOWardrobe _soWardrobe = null!;
    SOSkinHeroData _soSkinHeroData = null!;
    Hero? _wearer;
    GearData? _gear;

    /// <summary>He is better off with the gear, and can wear it at once.</summary>
    public bool CanWear => _wearer is { } hero && _gear is { } gear && Needs(hero, gear);
    public string Called => _wearer is { HeroEntity.Id: var id } ? Localisation.Get($"Hero_Name/{id}") : "";

    /// <summary>What he would be with the gear, where that is more.</summary>
    public string Gain => !CanWear ? "" : (Fights(_wearer!) ? "" : Localisation.Get("Gear/NotForTeam") + '\n') + GearText.Outcome(_wearer!, Compare, '\n', More);

    /// <summary>Nobody comes out of a card with goods.</summary>
    public void Set(LootData? card)
    {
        _gear = card?.Data as GearData is { IsRandom: false } gear ? gear : null;
        _wearer = _gear is null ? null : FindWearer(_gear);
        var who = card?.Data is HeroFragmentData { IsRandom: false, Hero: var owner } ? owner : _wearer?.HeroEntity!.Id;
        Object.Active = who is not null;
        if (who is not { } hero) return;
        _figure.Load(hero);
        if (_soSkinHeroData.GetAnimNameCurrentSkinHero(hero, out var outfit)) _figure.SetSkin(outfit);
        WornGear.Show(_figure.Figure.Skeleton, hero, tried: _gear);
        _figure.Fit(Does, Largest, High, _gear is null || WidePage.IsWide ? Wide : WideBeside);
    }

    /// <summary>Of all pieces that are alike any will do.</summary>
    /// <returns>What became of his numbers.</returns>
    public string Wear()
    {
        if (!CanWear || SOWardrobe.Spare(_wearer!).Find(_gear!.Same) is not { } piece) return "";
        var gain = GearText.Outcome(Compare, More);
        _soWardrobe.PutOn(_wearer!, piece);
        return gain;
    }

    (float Before, float After) Compare(StatType stat) => (Worth(stat, SOWardrobe.On(_wearer!, SOWardrobe.SlotOf(_gear!))), Worth(stat, _gear));

    float Worth(StatType stat, GearData? piece) => _soHeroFightStat.GetWith(_wearer!, stat, SOWardrobe.SlotOf(_gear!), piece);

    /// <summary>The best of those who need it, and of the team before all others. Whoever steps out and can't have it only raises questions.</summary>
    Hero? FindWearer(GearData gear) => _soHero.CollectedHeroes.Select(_soHero.Get).OfType<Hero>().Where(hero => hero.HeroBattleEntity?.Role == DataManager.Base.Gear.GetGear(gear.Id).Role && Needs(hero, gear))
        .MaxBy(static hero => (Fights(hero), hero.HeroSave!.Star, hero.HeroSave.Level));

    static bool Fights(Hero hero) => HeroQuestions.Fights(hero, orNobody: true);

    static bool Needs(Hero hero, GearData gear) => UIHeroGear.IsOpenFor(hero) && SOWardrobe.IsBetter(gear, SOWardrobe.On(hero, SOWardrobe.SlotOf(gear)));

    internal static SceneObject Build(out CardHero hero)
    {
        hero = new CardHero();
        return new SceneObject("Whose").Size(10, 10).With(hero, new PopIn { From = 0.5f }, new WholeWindow { Fills = false }).With(UIHero.Build(out hero._figure, 1).At(Align.MiddleCenter));
    }
}
