namespace Brindlemoor.Game.Battle;

/// <summary>
/// What would help those who are sent most, and the tap that does it: others in their place, gear that lies unused, elixir that waits in the jar,
/// or levels for one of them. All of it can be had at once.
/// </summary>
sealed record LineupHelp
{
    /// <summary>Whatever closes less of the gap to stronger enemies doesn't turn the fight.</summary>
    const float Much = 0.2f;

    public BetterLineup? Better { get; private init; }
    /// <summary>Who is to be raised.</summary>
    public Riser? Riser { get; private init; }
    /// <summary>Elixir for him waits in the jar.</summary>
    public bool IsInJar { get; private init; }
    /// <summary>They fight as they would anyway: it doesn't turn the fight.</summary>
    public bool IsLittle { get; private init; }
    Hero? Bare { get; init; }
    /// <summary>By how much the number above the field grows.</summary>
    float Gain { get; init; }

    /// <summary>How the next fight will go. Above the field it is known already, and whoever reckons it anew is busy for a whole frame.</summary>
    public static float Outlook => Bar?.Outlook ?? Odds.Now;

    static UIMainBattleFix? Bar => GameScene.Instance is { } scene && scene.IsShow<UIMainBattleFix>() ? scene.View<UIMainBattleFix>() : null;

    static List<int> Sent => DataManager.Save.BattleLocation.GetAllSelect.ConvertAll(static place => place.HeroId);

    /// <summary>What it is called by whoever taps it.</summary>
    public string Name => Better is not null ? "Better" : Bare is not null ? "Dress" : IsInJar ? "Jar" : "Raise";

    public Sprite? Face => Sprites.Find("BattleHeroAvatar", $"{Better?.Hero ?? Who.HeroEntity!.Id}");

    /// <summary>Why, and what comes of it.</summary>
    public string Text
    {
        get
        {
            if (Better is null) return Bare is not null ? Localisation.Get("Battle/DressFor", LineupGear.Offer, MathF.Round(Gain).Show())
                : IsInJar ? Localisation.Get("Battle/JarFor", Called, MathF.Round(Gain).Show())
                : Promise(Riser!);
            var (now, then) = (Odds.Tell(Outlook).Text, Odds.Tell(Better.Outlook ?? Odds.Of(Better.Team, 0)).Text);
            return Sent.Count == 0 || now == then ? Better.Why : Localisation.Get("Battle/Then", Better.Why, then);
        }
    }

    /// <summary>The same where there is little room.</summary>
    public string Brief => Better is not null ? Localisation.Get("Battle/Send", Better.Who) : Bare is not null ? LineupGear.Offer : Localisation.Get("Battle/Raise", Called);

    Hero Who => Bare ?? Riser!.Hero;
    string Called => Localisation.Get($"Hero_Name/{Who.HeroEntity!.Id}");

    /// <summary>Who is to be raised, and what comes of it.</summary>
    static string Promise(Riser riser) => Localisation.Get(riser.IsLater ? "Battle/RaiseEarly" : riser.Others > 0 ? "Battle/RaiseSeveral" : "Battle/RaiseFor",
        Localisation.Get($"Hero_Name/{riser.Hero.HeroEntity!.Id}"), MathF.Round(riser.Gain).Show(), riser.Others);

    public void Take(SOWardrobe wardrobe)
    {
        if (Better is not null) LineupGear.Send(Better.Team, wardrobe);
        else if (Bare is not null) LineupGear.DressAndTell(wardrobe);
        else
        {
            if (IsInJar)
            {
                // It has gone on dripping since they left home.
                Assets.Get<SOIdleCacheProduct>().CacheProduct();
                var elixir = Math.Floor(DataManager.Save.IdleElixir.CachedProduction);
                if (Assets.Get<SOIdleClaim>().Claim()) GameScene.Instance?.View<UIToast>()?.Show(Localisation.Get("Elixir/Taken", elixir.ShowInt()), ToastType.Normal);
            }
            GameScene.Instance?.Show<UIRaiseHero>(Riser);
        }
    }

    /// <summary>For whoever has to count his time: a few tries after the others, and the last answer counts.</summary>
    /// <param name="isSettled">The player has just followed an advice about who goes.</param>
    public static IEnumerable<LineupHelp?> Search(SOBattleQuickDeploy heroes, bool isSettled = false)
    {
        // The first fight's lesson lets nobody follow an advice.
        if (TutorialManager.Instance.Save.CurTut == Lesson.FirstBattle) yield break;
        var (sent, hasLost) = (Sent, DataManager.Save.BattleMap.Defeats > 0);
        var isBehind = sent.Count > 0 && Odds.AreBad(Outlook);
        var better = (BetterLineup?)null;
        if (!isSettled)
            foreach (var found in BetterLineup.Search(heroes, hasLost || isBehind))
            {
                better = found;
                yield return null;
            }
        if (better is not null)
        {
            yield return new() { Better = better };
            yield break;
        }
        if (sent.Count == 0) yield break;
        var next = (Riser?)null;
        foreach (var found in heroes.SearchNext(sent, isBehind))
        {
            next = found;
            yield return null;
        }
        yield return FindFor(sent, next is not null && HeroQuestions.Any(next.Hero) ? next : null, hasLost, isBehind);
    }

    /// <param name="next">Whom the page of heroes names, too.</param>
    static LineupHelp? FindFor(List<int> sent, Riser? next, bool hasLost, bool isBehind)
    {
        var odds = Outlook;
        // A victory that costs heroes costs stars.
        var isCostly = hasLost || !Odds.CostNobody(odds);
        var fallen = FindFallen();
        var known = fallen ?? (!isBehind && !hasLost && !Odds.AreEasy(odds) ? SOBattleQuickDeploy.FindNovice() : null);
        var riser = !isCostly && known is null ? null : fallen is null && next is not null ? next : known is null ? null : new Riser(known, sent);
        // Of all what helps most; the others come with the next look.
        var found = riser is null ? null : new LineupHelp { Riser = riser, Gain = riser.Gain };
        if (isCostly && FindInJar(sent) is { } jar && jar.Gain > (found?.Gain ?? 0)) found = jar;
        if (LineupGear.FindBare() is var (bare, _) && Odds.GainOfGear(sent) is var dressed && dressed >= (found?.Gain ?? 0)) found = new() { Bare = bare, Gain = dressed };
        return found is null || !isBehind || found.Gain >= Much * (1 / odds - 1) * Odds.Ours ? found : found with { IsLittle = true };
    }

    /// <summary>Whoever cost a star in the last fight and could be stronger in the next.</summary>
    static Hero? FindFallen() => Bar?.Deeds.Fallen.Where(DataManager.Save.BattleLocation.IsSelectHero)
        .Select(static who => Assets.Get<SOHero>().Get(who)).OfType<Hero>().FirstOrDefault(HeroQuestions.Any);

    /// <summary>Whose levels the jar pays for, as far as what lies there already doesn't.</summary>
    static LineupHelp? FindInJar(List<int> sent)
    {
        // Who began here today knows how fast it drips when he has been at home.
        if (!Solutions.KnowsJar || Assets.Get<SOIdleSpeed>().IdleSpeed <= 0 || !Assets.Get<SOIdleClaim>().IsClaim) return null;
        var (found, elixir) = ((LineupHelp?)null, DataManager.Save.IdleElixir.CachedProduction);
        foreach (var id in sent)
        {
            var (hero, stars) = (Assets.Get<SOHero>().Get(id)!, Assets.Get<SOHero>().Get(id)!.CountStarsWithinReach());
            var levels = hero.GetLevelsWithinReach(stars, elixir).Levels;
            if (levels > hero.GetLevelsWithinReach(stars).Levels && Odds.GainOf((id, levels, stars), sent) is var gain && gain > (found?.Gain ?? 0))
                found = new() { Riser = new(hero, sent), IsInJar = true, Gain = gain };
        }
        return found;
    }
}
