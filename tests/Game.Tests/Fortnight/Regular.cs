using System.Text.RegularExpressions;
using Brindlemoor.Harness;

namespace Brindlemoor.Game.Tests;

/// <summary>
/// Somebody who comes three times a day for ten minutes. He does what the game suggests: follows its hand, takes what it offers,
/// goes where a dot shines, fights while he wins, and tends the village in between. He writes down what he meets.
/// </summary>
sealed partial class Regular(string folder, int seed, TextWriter diary, string? pictures = null)
{
    const double VisitMinutes = 10, Frame = 0.05, Glance = 0.6;
    /// <summary>Whoever has an evening looks after his village for so long before he tries a lost fight again.</summary>
    const double Breather = 3;
    /// <summary>Minutes for the village, before he looks around.</summary>
    const double Round = 1.5;
    /// <summary>Taps in one window, and on one button in it.</summary>
    const int MostTaps = 30, MostSame = 6;
    /// <summary>So often he does the same for nothing.</summary>
    const int Patience = 8;
    /// <summary>For less he waits.</summary>
    static readonly TimeSpan Worthwhile = TimeSpan.FromMinutes(1.5);
    /// <summary>So often he loses on a visit before he has had enough.</summary>
    const int MostDefeats = 3;
    /// <summary>Seconds from one scene to the next.</summary>
    const int LongestWay = 20;
    /// <summary>The buttons of a lost fight wait until somebody has had his say.</summary>
    const double Talk = 4;
    const string More = "UIButtonMore", Fights = "UIButtonBattleMode";
    static readonly int[] Hours = [8, 13, 20];
    static readonly DateTime FirstDay = new(2030, 5, 6, 0, 0, 0, DateTimeKind.Utc);

    GameRun _run = null!;
    AttentivePlayer _villager = null!;
    DateTime _end;
    /// <summary>Dots behind which he found nothing today.</summary>
    readonly HashSet<string> _vain = [];

    public Diary Diary { get; } = new(FirstDay, diary);

    /// <summary>How many further taps leave a picture, with what was tapped in its name.</summary>
    public int Strip { get; set; }

    static GameScene Scene => GameScene.Instance!;
    static DatasaveManager Save => DataManager.Save;
    bool IsOver => _run.UtcNow >= _end;

    /// <summary>Comes once a day and stays for so many minutes, in place of the three short visits.</summary>
    public double Stretch { get; set; }

    /// <summary>Comes on a day, the first one being 1.</summary>
    public void Play(int day)
    {
        foreach (var hour in Stretch > 0 ? [Hours[0]] : Hours) Visit(FirstDay.AddDays(day - 1).AddHours(hour));
    }

    void Visit(DateTime at)
    {
        using var run = _run = GameRun.Start(folder, at, seed, SceneNames.Normal, withLessons: true, isOnline: true);
        if (Strip > 0) run.Touching = TakeStrip;
        var ledger = new Ledger();
        run.RunUntil(static () => GameScene.Instance is NormalScene);
        run.Run(4, Frame);
        _end = at.AddMinutes(Stretch > 0 ? Stretch : VisitMinutes);
        _vain.Clear();
        Shot("a");
        Settle();
        Shot("b");
        Note("visit", $"dots: {string.Join(", ", Eyes.Buttons().Where(static seen => seen.HasDot).Select(static seen => seen.Name))}");
        Note("can have", Wishes.Tell());
        var again = at;
        while (!IsOver)
        {
            Settle();
            Tend(Round);
            Hurry();
            ledger.LookAround();
            FollowDots();
            MoveOn();
            if (_run.UtcNow >= again && !Fight()) again = Stretch > 0 ? _run.UtcNow.AddMinutes(Breather) : _end;
            GoHome();
            Plunder();
        }
        Shot("c");
        foreach (var error in run.Errors) Note("ERROR", error);
        foreach (var line in ledger.Lines()) Note("goods", line);
        if (Scene is NormalScene) Note("can have", Wishes.Tell());
        Note("elixir", ledger.Elixir);
        Note("heroes", Raising);
        Note("wood", ledger.Wood);
        Note("gems", ledger.Gems);
        Note("tickets", ledger.Tickets);
        var tasks = Save.Mission;
        Note("leaves",
            $"village {Save.Map.Id}, {tasks.Process} of {tasks.List.Count} tasks, fight {Save.BattleMap.Map + 1}-{Save.BattleMap.Level + 1}, {Save.Worker.Alive.Count} people, {Save.HeroNormal.Dictionary.Values.Count(static hero => hero.IsCollected)} heroes, {Save.MaterialInventory.GetMaterial(MaterialType.Gem).Value:0} gems; {Team}");
    }

    void Shot(string part)
    {
        if (pictures != null) _run.Shot(Path.Combine(pictures, $"{Diary.DayOf(FirstDay, _run.UtcNow):00}-{_run.UtcNow.Hour:00}{part}.png"));
    }

    void TakeStrip(Vector2 at)
    {
        if (Strip-- <= 0) return;
        var hit = Taps.At(at)?.GetInParent<Button>()?.Object;
        var text = hit == null ? "" : string.Join(' ', hit!.GetAllInChildren<Label>().Select(static label => label.Text));
        _run.Shot(Path.Combine(pictures!, $"strip-{1000 - Strip}-{Unwritable().Replace($"{at.X:0}x{at.Y:0} {hit?.Name} {text}", "")}.png"));
    }

    [GeneratedRegex("[^A-Za-z0-9 x+-]")]
    private static partial Regex Unwritable();

    void Note(string kind, string what) => Diary.Write(_run.UtcNow, kind, what);

    void Pass(double seconds)
    {
        _run.Run(seconds, Frame);
        foreach (var window in Eyes.WindowNames) Diary.WriteOnce(_run.UtcNow, "new", window);
    }

    /// <summary>Looks after the village, and does what he is taught.</summary>
    void Tend(double minutes)
    {
        if (IsOver || Scene is not NormalScene) return;
        var at = _run.UtcNow;
        _villager = new(_run);
        try
        {
            // What covers his finger is looked at first.
            _villager.Play(Math.Min(minutes, (_end - _run.UtcNow).TotalMinutes), () => _villager.Complaints.Count > 0 || Scene is not NormalScene);
        }
        catch (InvalidOperationException covered)
        {
            _villager.Complaints.Add($"{covered.Message}");
        }
        foreach (var (when, what) in _villager.Done) Diary.Write(at.AddMinutes(when), "did", what);
        if (_villager.Done.Count == 0) Note("waits", $"lesson {Save.Tutorial.CurTut}.{Save.Tutorial.CurStep}, windows {Eyes.Windows}, {Save.TimeModel.Model}");
        if (_villager.Done.Count >= Patience && _villager.Done.TakeLast(Patience).DistinctBy(static act => act.What).Count() == 1)
        {
            Note("STUCK", _villager.Done[^1].What);
            Shot("-stuck");
            TapOn("Skip");
        }
        if (Scene is NormalScene { CountPopup: 0 } && !LedPlayer.IsLed)
            foreach (var complaint in _villager.Complaints) Note("covered", complaint);
    }

    /// <summary>A ticket is well spent on a fire or a new building: more can be had as soon as it stands.</summary>
    void Hurry()
    {
        if (IsOver || LedPlayer.IsLed || Scene is not NormalScene { CountPopup: 0 } || Save.MapNormal.Id == 0 || Save.TimeTicket.Data.Value < 1) return;
        var slowest = SOConstruction.Instance!.All.Where(static building => building.Save.IsInBuild || building.Save.IsInUpgrade
            && building.Entity.Type == ConstructionType.Furnace).MaxBy(static building => building.Save.Remaining);
        if (slowest is null || slowest.Save.Remaining < Worthwhile) return;
        slowest.Press!.Click();
        Pass(Glance);
        // The furnace's sheet has a line of its own.
        TapOn("MoreUpgrades");
        var tickets = Save.TimeTicket.Data.Value;
        if (Scenes.FindAll<UIButtonConsumeTimeTicket>().Find(static ticket => ticket.Object.IsActive) is { } ticket && GameRun.PlaceOf(ticket.Object) is { } at)
        {
            _run.Tap(at);
            Pass(Glance);
        }
        if (Save.TimeTicket.Data.Value < tickets) Note("hurries", $"{BuildText.Name(slowest.Entity)}, {Save.TimeTicket.Data.Value} tickets left");
        CloseAll();
    }

    /// <summary>What he likes to read on a button.</summary>
    [GeneratedRegex(@"^(Claim|Claim all|Send|Take|Take it|Free.*|(Wooden Crate .*)?Open( for Free)?|Level Up!?( .*)?|New star( .*)?|Give a star|Raise to level .*|Wake Up|Enter the village|Continue|Next|Wear the best|Build|Go on|Play On|Good|Invite|Welcome|Extra [0-9.]+k?, free .*)$")]
    private static partial Regex Welcome();

    /// <summary>Takes what the open windows offer and closes them.</summary>
    /// <returns>What he took.</returns>
    List<string> Settle()
    {
        var taken = new List<string>();
        var times = new Dictionary<string, int>();
        // Whoever closes a defeat leaves the fight, and what it had still to suggest.
        for (var (taps, idle) = (0, 0); taps < MostTaps && !IsOver && !LedPlayer.IsLed && Scene.CountPopup > 0 && Eyes.Windows != nameof(UIBattleLose); taps++)
        {
            var window = Eyes.Windows;
            if (Eyes.Pointed is { } pointed && times.GetValueOrDefault("hand") < MostSame && GameRun.PlaceOf(pointed) is { } place)
            {
                times["hand"] = times.GetValueOrDefault("hand") + 1;
                taken.Add($"the hand's {pointed.Name}");
                _run.Tap(place);
                Pass(Glance);
                continue;
            }
            var seen = Eyes.Buttons().Where(seen => !seen.IsPale && times.GetValueOrDefault(window + seen.Kind) < MostSame).ToArray();
            // The page that opens first is the one that calls.
            var chosen = Array.Find(seen, static seen => seen.Text == "Send") ?? Array.Find(seen, seen => seen.HasDot && !times.ContainsKey(window + seen.Kind))
                ?? Array.Find(seen, static seen => Welcome().IsMatch(seen.Text)) ?? Array.Find(seen, IsLead)
                    ?? seen.Where(CanRise).MaxBy(static card => HeroOf(card)!.HeroSave!.LevelCapacity(0)) ?? Array.FindLast(seen, IsWorthIt);
            if (chosen is null && idle == 0) Pass(1);
            else if (chosen is null && idle <= 2 && Eyes.CanScroll) _run.Drag(new Vector2(540, 700), new Vector2(540, 1300));
            else if (chosen is null)
            {
                idle = -1;
                Diary.WriteOnce(_run.UtcNow, "sees", $"{window}: {string.Join(" | ", seen.Select(static other => other.Called).Distinct())}");
                _run.Press(Key.Back);
                Pass(Glance);
                if (Eyes.Windows == window) _run.Tap(new Vector2(540, 1700));
            }
            else
            {
                times[window + chosen.Kind] = times.GetValueOrDefault(window + chosen.Kind) + 1;
                taken.Add(chosen.Called);
                // The next hero is raised as patiently.
                if (HeroOf(chosen) is not null)
                    foreach (var other in times.Keys.Where(static kind => kind.Contains("LevelUp", StringComparison.Ordinal)).ToArray()) times.Remove(other);
                _run.Hold(chosen.At, chosen.Button.Object.Get<ButtonLongPressListener>() != null ? 1 : 0);
            }
            idle = chosen is null ? idle + 1 : 0;
            Pass(Glance);
        }
        return taken;
    }

    /// <summary>The card of somebody who fights and can become better.</summary>
    static bool IsLead(Seen seen) => HeroOf(seen) is { } hero && (HeroQuestions.IsWorthLevels(hero) || HeroQuestions.IsWorthStar(hero));

    /// <summary>A green badge says that he can have a level. When nobody in the team needs the elixir, it is for whoever may rise highest.</summary>
    static bool CanRise(Seen seen) => seen.Button.Object.Get<UIHeroCard>() is { Hero: not null, heroUpgradableNotify.Active: true }
        && Save.BattleLocation.GetAllSelect.TrueForAll(static place => Save.HeroNormal.Dictionary[place.HeroId].IsReachedLevelCapacity);

    static Hero? HeroOf(Seen seen) => seen.Button.Object.Get<UIHeroCard>() is { Hero: { } hero } ? hero : null;

    /// <summary>He buys chests while he keeps as many gems as they cost.</summary>
    static bool IsWorthIt(Seen seen) => Scene.IsShow<UIMarket>() && int.TryParse(seen.Text.Split(' ')[^1], out var price) && price is > 0 and < 1000
        && (Scene.IsShow<UIChestDetail>() ? seen.Name == "Button" : seen.Name.EndsWith("Chest", StringComparison.Ordinal))
        && Save.MaterialInventory.GetMaterial(MaterialType.Gem).Value >= price * 2;

    /// <summary>Looks behind each dot of the village's screen, one after the other.</summary>
    void FollowDots()
    {
        foreach (var name in Dots()) Follow(name, static () => true);
        if (!Dots().Contains(More)) return;
        TapOn(More);
        var inside = Dots();
        TapOn(More);
        foreach (var name in inside) Follow(name, () => TapOn(More));
    }

    string[] Dots() => IsOver || LedPlayer.IsLed || Scene is not NormalScene { CountPopup: 0 } ? [] :
        [.. Eyes.Buttons().Where(seen => seen.HasDot && !_vain.Contains(seen.Name)).Select(static seen => seen.Name)];

    void Follow(string name, Func<bool> reach)
    {
        if (name is More or Fights || IsOver || LedPlayer.IsLed || Scene is not NormalScene || !reach()) return;
        if (Eyes.Buttons().Find(seen => seen.Name == name && seen.HasDot) is not { } dot) return;
        _run.Tap(dot.At);
        Pass(Glance);
        var window = Eyes.Windows;
        Shot($"-{name}");
        var taken = Settle();
        CloseAll();
        if (Scene is not NormalScene || LedPlayer.IsLed || !reach()) return;
        var isStill = Eyes.Buttons().Exists(seen => seen.Name == name && seen.HasDot);
        if (isStill) _vain.Add(name);
        Note(isStill ? "VAIN" : "dot", $"{name} -> {window}: {string.Join(", ", taken)}");
    }

    void CloseAll()
    {
        for (var i = 0; i < 8 && Scene.CountPopup > 0 && !LedPlayer.IsLed; i++)
        {
            _run.Press(Key.Back);
            Pass(Glance);
        }
    }

    bool TapOn(string name)
    {
        if (Eyes.Buttons().Find(seen => seen.Name == name || seen.Button.Name == name || seen.Text == name) is not { } seen) return false;
        _run.Tap(seen.At);
        Pass(Glance);
        return true;
    }

    /// <summary>Fights along the road while he wins and has tickets. False after a defeat: now somebody has to be raised first.</summary>
    bool Fight()
    {
        if (IsOver || LedPlayer.IsLed || Scene is not NormalScene || Save.BattleCollect.Ticket[BattleType.Campaign].Value < 1 || !TapOn(Fights)) return true;
        if (!TapOn("Menu/CAMPAIGN") || !TapOn("Fight"))
        {
            CloseAll();
            return true;
        }
        for (var i = 0; i < LongestWay && Scene is not BattleScene; i++) Pass(1);
        var defeats = 0;
        while (!IsOver && Scene is BattleScene && defeats < MostDefeats)
        {
            if (LedPlayer.IsLed) Learn();
            else if (Scene.IsShow<UIBattleWin>()) GoOn();
            else if (Scene.IsShow<UIBattleLose>())
            {
                Note("lost", $"fight {Save.BattleMap.Map + 1}-{Save.BattleMap.Level + 1} with {Team}");
                Pass(Talk);
                if (++defeats >= MostDefeats || !TapOn("Forward")) break;
                Improve();
            }
            else if (Scene.IsShow<UIMainPreBattle>()) Begin();
            else if (Scene.CountPopup > 0) Settle();
            else if (Scene.IsShow<UIBattle>() && !Save.BattleMap.IsAutoActiveSkill) TapOn("Auto");
            Pass(1);
        }
        for (var i = 0; i < LongestWay && Scene is not NormalScene; i++) Pass(1);
        return defeats == 0;
    }

    static string Team => string.Join(", ", Save.BattleLocation.GetAllSelect.Select(static place => Save.HeroNormal.Dictionary[place.HeroId])
        .Select(static hero => $"{Localisation.Get($"Hero_Name/{hero.Id}")} {hero.Level + 1}"));

    /// <summary>What lies there to raise heroes with, and of those with the most stars the level, and at which their stars end.</summary>
    static string Raising =>
        $"{Save.MaterialInventory.GetMaterial(MaterialType.YellowStar).Value:0} elixir for levels and {Save.MaterialInventory.GetMaterial(MaterialType.RedStar).Value:0} for stars left; "
        + string.Join(", ", Save.HeroNormal.Dictionary.Values.Where(static hero => hero.IsCollected).OrderByDescending(static hero => hero.LevelCapacity(0))
            .ThenByDescending(static hero => hero.Level).Take(12)
            .Select(static hero => $"{Localisation.Get($"Hero_Name/{hero.Id}")} {hero.Level + 1} of {hero.LevelCapacity(0)}, {hero.Fragment:0} pieces"));

    /// <summary>Raises those who were sent, as far as his elixir goes.</summary>
    void Improve()
    {
        Pass(1);
        if (!TapOn("Menu/HEROES")) return;
        Note("raises", string.Join(", ", Settle()));
        CloseAll();
    }

    void Begin()
    {
        TapOn("Strongest");
        Pass(1.2);
        if (Scene.View<UIMainBattleFix>() is { } sides)
            Diary.WriteOnce(_run.UtcNow, "stands",
                $"before fight {Save.BattleMap.Map + 1}-{Save.BattleMap.Level + 1}: {sides._uiMainBattlePlayer._powerText.Text} against {sides._uiMainBattleEnemy._powerText.Text}");
        if (!LedPlayer.IsLed) TapOn("Fight");
    }

    void GoOn()
    {
        // Somebody new, or what a chest held, lies above the victory.
        if (Scene.IsShow<UINewHero>() && Eyes.Buttons().Find(static seen => Welcome().IsMatch(seen.Text)) is { } greeting)
        {
            _run.Tap(greeting.At);
            return;
        }
        if (Scene.IsShow<UILoot>() && TapOn("Continue")) return;
        if (Diary.WriteOnce(_run.UtcNow, "won", $"up to fight {Save.BattleMap.Map + 1}-{Save.BattleMap.Level + 1}")) Pass(2);
        // Without a ticket there may still be something to see.
        if (Save.BattleCollect.Ticket[BattleType.Campaign].Value >= 1 && TapOn("Forward") || TapOn("Home") || TapOn("Forward")) return;
        // Somebody who has just joined stands before the buttons.
        _run.Tap(new Vector2(540, 1700));
    }

    void Learn() => new LedPlayer(_run) { Did = what => Note("did", $"is shown: {what}") }.Play(30, static () => !LedPlayer.IsLed);

    /// <summary>Goes for gear while he has a ticket.</summary>
    void Plunder()
    {
        if (IsOver || LedPlayer.IsLed || Scene is not NormalScene || !Save.UnlockFeature.UnlockData.Contains(FeatureUnlockType.BossRaid)
            || Save.BattleCollect.Ticket[BattleType.BossRaid].Value < 1 || !TapOn(Fights)) return;
        if (!TapOn("Menu/BOSSRAID") || !TapOn("Fight")) CloseAll();
        for (var i = 0; i < LongestWay && Scene is not BossRaidScene; i++) Pass(1);
        GoHome();
    }

    /// <summary>One raid, as far as it goes.</summary>
    void Raid()
    {
        while (!IsOver && Scene is BossRaidScene)
        {
            if (LedPlayer.IsLed) Learn();
            // What the box holds lies above the victory.
            else if (!TapOn("Skip") && !TapOn("Continue") && !TapOn("Fight")) TapOn("Home");
            Pass(1);
        }
        Note("raid", $"{Save.BossRaid.MapSuccess + 1} won");
    }

    /// <summary>Wherever he is, the village is where he looks next.</summary>
    void GoHome()
    {
        Pass(Glance);
        if (Scene is NormalScene) return;
        if (LedPlayer.IsLed) Learn();
        if (Scene is BossRaidScene) Raid();
        Diary.WriteOnce(_run.UtcNow, "sees", $"{Scene.GetType().Name} {Eyes.Windows}: {string.Join(" | ", Eyes.Buttons().Select(static seen => seen.Called).Distinct())}");
        if (!TapOn("Home")) _run.Press(Key.Back);
        Pass(1);
    }

    /// <summary>Takes the road when it is open.</summary>
    void MoveOn()
    {
        if (IsOver || LedPlayer.IsLed || Scene is not NormalScene) return;
        if (TapOn("LastReward"))
        {
            Shot("-last1");
            var taken = Settle();
            Note("road", string.Join(", ", taken));
        }
        if (!TapOn("NextVillage")) return;
        Note("ROAD", $"leaves village {Save.Map.Id}: {string.Join(" | ", Eyes.Buttons().Select(static seen => seen.Called))}");
        TapOn("Yes");
        for (var i = 0; i < 60 && !IsOver && !Scene.IsShow<UINewCity>(); i++)
            if (!TapOn("Play")) Pass(1);
        Settle();
    }
}
