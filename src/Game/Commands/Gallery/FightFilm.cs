using Brindlemoor.Game.Battle;

namespace Brindlemoor.Game;

/// <summary>
/// Draws whole fights of the campaign and the raids as a player sees them, from the line-up to the result; of a boss how he comes
/// and strikes.
/// </summary>
static class FightFilm
{
    const int Columns = 5, Rows = 2, Width = 540, Height = 960, WideWidth = 1280, WideHeight = 720;
    const double Longest = 200;
    /// <summary>After a blow its number can be read.</summary>
    const float Landed = 0.25f;
    /// <summary>Levels that make up for wounds, which stay from wave to wave.</summary>
    const int Wounds = 12;
    /// <summary>With this part of their level they are beaten.</summary>
    const float Weak = 0.35f;
    /// <summary>The bosses follow this number in the order of their lands.</summary>
    const int FirstBoss = 4100;
    /// <summary>Who stands there before others have joined.</summary>
    static readonly int[] First = [2, 7, 9, 4, 1];

    public static int Run(string[] args)
    {
        if (args.Length < 2 || !args.Skip(1).All(static arg => int.TryParse(arg.TrimStart('w', 'r', 'b', 's', 't', 'l', 'm'), out var number) && number > 0))
        {
            Console.Error.WriteLine("film needs a folder for the pictures and the numbers of fights from 1 on, those of raids with an r before them, those of bosses with a b; with an s the skills of a fight, one after the other, with a t its turns, with an m how the first blow lands and the first falls, with an l how it is lost. A w before it all films a wide window.");
            return 2;
        }
        Directory.CreateDirectory(args[0]);
        foreach (var wanted in args.Skip(1))
        {
            Film(wanted.TrimStart('w'), wanted[0] == 'w', Path.Combine(args[0], $"{wanted}.png"));
        }
        return 0;
    }

    static void Film(string wanted, bool isWide, string file)
    {
        switch (wanted[0])
        {
            case 'b': FilmBoss(int.Parse(wanted[1..]), isWide, file); return;
            case 'm': FilmBlows(int.Parse(wanted[1..]), isWide, file); return;
            case 't': FilmTurns(int.Parse(wanted[1..]), isWide, file); return;
            case 's': FilmSkills(int.Parse(wanted[1..]), isWide, file); return;
        }
        // The first time one learns how long it takes.
        var seconds = Play(wanted, isWide, null, 0);
        using var strip = Strip(isWide);
        Play(wanted, isWide, strip, seconds / (Columns * Rows - 1.8));
        strip.Save(file);
        Console.WriteLine($"{wanted}: {seconds:0} s");
    }

    static FilmStrip Strip(bool isWide) => isWide ? new(Columns, Rows, WideWidth, WideHeight, (int)new PlayArea(WideWidth, WideHeight).Box.Width) : new(Columns, Rows, Width, Height);

    /// <summary>Answers how long it took until the result was shown.</summary>
    static double Play(string fight, bool isWide, FilmStrip? strip, double pause) => Open(isWide, fight[0] == 'r', () => int.Parse(fight.TrimStart('r', 'l')) - 1, loop =>
    {
        var taken = 0;
        void Take()
        {
            strip?.Take(taken % Columns, taken / Columns);
            taken++;
        }
        Take();
        Begin();
        var passed = 0.0;
        for (var next = pause; !IsOver && passed < Longest; passed += GameHost.OffscreenFrame)
        {
            loop.Frame(GameHost.OffscreenFrame);
            if (strip is null || passed < next || taken >= Columns * Rows - 1) continue;
            Take();
            next += pause;
        }
        GameHost.Run(loop, 1.5);
        taken = Columns * Rows - 1;
        Take();
        return passed;
    }, isLost: fight.Contains('l'));

    /// <summary>A fight of the campaign by its moments: how they charge, two falls, the last blow and who cheers.</summary>
    static void FilmTurns(int fight, bool isWide, string file)
    {
        using var strip = Strip(isWide);
        Open(isWide, false, () => fight - 1, loop =>
        {
            var (falls, taken) = (0, 0);
            var isOver = false;
            Assets.Get<Event<AgentDieArgs>>("eventAgentDie").AddListener(fallen => falls += fallen.Agent.HasTag(Tagger.Troop) ? 0 : 1);
            Assets.Get<Event<bool>>("evtBattleEnd").AddListener(_ => isOver = true);
            void After(double seconds)
            {
                GameHost.Run(loop, seconds);
                strip.Take(taken % Columns, taken / Columns);
                taken++;
            }
            Begin();
            foreach (var pause in new[] { 0.3, 0.7, 1 }) After(pause);
            for (var seen = 0; seen < 2 && !isOver;)
            {
                loop.Frame(GameHost.OffscreenFrame);
                if (falls <= seen) continue;
                seen = falls;
                After(0.15);
            }
            while (!isOver) loop.Frame(GameHost.OffscreenFrame);
            foreach (var pause in new[] { 0.1, 0.4, 0.4, 0.6, 0.5 }) After(pause);
            return taken;
        });
        strip.Save(file);
    }

    /// <summary>The first blow of a fight of the campaign and the first fall, picture by picture: here one sees what weighs too little.</summary>
    static void FilmBlows(int fight, bool isWide, string file)
    {
        float[] moments = [0, 0.08f, 0.16f, 0.3f, 0.6f];
        using var strip = Strip(isWide);
        Open(isWide, false, () => fight - 1, loop =>
        {
            var (blows, falls) = (0, 0);
            Assets.Get<Event<DamageAfterHit>>("eventDamageAfterHit")
                .AddListener(hit => blows += hit.Attacker == null || hit.Attacker.HasTag(Tagger.Troop) || hit.Defender.HasTag(Tagger.Troop) ? 0 : 1);
            Assets.Get<Event<AgentDieArgs>>("eventAgentDie").AddListener(fallen => falls += fallen.Agent.HasTag(Tagger.Troop) ? 0 : 1);
            Begin();
            while (blows == 0 && !IsOver) loop.Frame(GameHost.OffscreenFrame);
            Film(loop, strip, 0, moments);
            while (falls == 0 && !IsOver) loop.Frame(GameHost.OffscreenFrame);
            Film(loop, strip, 1, moments);
            return 0;
        });
        strip.Save(file);
    }

    /// <summary>The first skills of a fight of the campaign, each when it has just met somebody. A player sends his heroes one by one.</summary>
    static void FilmSkills(int fight, bool isWide, string file)
    {
        const float latest = 1.7f, pause = 1.6f;
        using var strip = Strip(isWide);
        Open(isWide, false, () => fight - 1, loop =>
        {
            var taken = 0;
            var moments = new List<(Agent Caster, double At)>();
            Assets.Get<Event<SkillSeen>>("evtSkillSeen").AddListener(skill => moments.Add((skill.Caster, Time.Now + latest)));
            Assets.Get<Event<DamageAfterHit>>("eventDamageAfterHit").AddListener(hit =>
            {
                var met = moments.FindIndex(moment => moment.Caster == hit.Attacker);
                if (met >= 0 && hit.DamageSource.DamageSourceDeal == DamageSourceDeal.Skill && !hit.Defender.HasTag(Tagger.Troop))
                    moments[met] = (moments[met].Caster, Math.Min(moments[met].At, Time.Now + Landed));
            });
            DataManager.Save.BattleMap.IsAutoActiveSkill = false;
            Begin();
            var next = Time.Now;
            for (; taken < Columns * Rows && !IsOver; loop.Frame(GameHost.OffscreenFrame))
            {
                if (Time.Now > next && Scenes.FindAll<UIBattleCardItem>().Find(static card => card._ready.Active) is { } ready)
                {
                    next = Time.Now + pause;
                    ready.ActiveSkill();
                }
                if (moments.RemoveAll(static moment => Time.Now >= moment.At) == 0) continue;
                strip.Take(taken % Columns, taken / Columns);
                taken++;
            }
            return taken;
        });
        strip.Save(file);
    }

    /// <summary>Above how he comes, below his great blow.</summary>
    static void FilmBoss(int number, bool isWide, string file)
    {
        using var strip = Strip(isWide);
        Open(isWide, true, () => DataManager.Base.BossRaid.Dictionary.First(raid => RaidRules.BossOf(raid.Value) == FirstBoss + number).Key, loop =>
        {
            var teams = BaseGameScene.Instance!.TeamManager;
            foreach (var hero in teams.GetTeam(0).Allies) hero.HealthEngine.DenyDeath = true;
            Begin();
            // The wave before him falls at once.
            while (DataManager.Save.BossRaid.Wave < RaidRules.Shown.BossRaidMapDictionary.Count - 2) DataManager.Save.BossRaid.NextWave();
            foreach (var enemy in teams.GetTeam(1).Allies.ToArray()) enemy.HealthEngine.Damage(float.MaxValue, DamageType.Raw);
            Agent? boss;
            while ((boss = teams.GetTeam(1).Allies.Find(enemy => enemy.Identifier.Id == FirstBoss + number)) == null) loop.Frame(GameHost.OffscreenFrame);
            Film(loop, strip, 0, [0.25f, 1, 1.8f, 2.7f, 3.4f]);
            var skill = boss.SkillCaster.GetSkillById(0)!;
            while (skill is { IsExecuting: false } or TreeSkill { CurrentTask: MoveToTargetTask }) loop.Frame(GameHost.OffscreenFrame);
            Film(loop, strip, 1, [0.3f, 1.2f, 1.95f, 2.2f, 2.8f]);
            return 0;
        });
        strip.Save(file);
    }

    /// <summary>Takes a row of pictures, so many seconds of the fight from now on.</summary>
    static void Film(GameLoop loop, FilmStrip strip, int row, float[] moments)
    {
        var start = Time.Now;
        foreach (var (column, moment) in moments.Index())
        {
            while (Time.Now < start + moment) loop.Frame(GameHost.OffscreenFrame);
            strip.Take(column, row);
        }
    }

    static void Begin() => Scenes.FindAll<Button>().FindLast(static button => button.Name == "Fight")!.Click();

    static double Open(bool isWide, bool isRaid, Func<int> number, Func<GameLoop, double> film, bool isLost = false)
    {
        using var folder = new PassingFolder();
        using var loop = new GameLoop();
        App.DataFolder = folder.Path;
        if (isWide) Screen.Window = new PlayArea(WideWidth, WideHeight).Window;
        Start.Run(isRaid ? SceneNames.BossRaid : SceneNames.Battle);
        GameHost.Run(loop, 0.5);
        GoTo(loop, isRaid, number(), isLost);
        return film(loop);
    }

    /// <summary>Opens the line-up of a fight, in which a fitting team stands already.</summary>
    internal static void GoTo(GameLoop loop, bool isRaid, int number, bool isLost = false)
    {
        var team = Prepare(isRaid, number, isLost);
        // Some draw as soon as they come.
        Chance.Seed(5);
        // The right land and the right enemies stand there from the beginning.
        Scenes.Load(isRaid ? SceneNames.BossRaid : SceneNames.Battle);
        GameHost.Run(loop, 0.5);
        foreach (var hero in team) Assets.Get<Event<int>>("eventSelectHero").Raise(hero);
        GameHost.Run(loop, 1.5);
    }

    static bool IsOver => GameScene.Instance is { } scene && (scene.IsShow<UIBattleWin>() || scene.IsShow<UIBattleLose>() || scene.IsShow<UIBossRaidWin>() || scene.IsShow<UIBossRaidLose>());

    /// <summary>The five who have joined last, near fighters first, as strong as those who wait for them.</summary>
    static int[] Prepare(bool isRaid, int number, bool isLost)
    {
        var (save, data) = (DataManager.Save, DataManager.Base);
        int level;
        if (isRaid)
        {
            (save.BossRaid.Map, save.BossRaid.MapSuccess) = (number, number - 1);
            level = data.BossRaid.Dictionary[number].BossRaidMapDictionary.Values.Max(static wave => wave.ListCompetitor.Max(static enemy => enemy.EnemyLevel)) + Wounds;
        }
        else
        {
            var perLand = data.BattleMap.Dictionary[0].List.Count;
            (save.BattleMap.Map, save.BattleMap.Level, save.BattleMap.IsAutoActiveSkill) = (number / perLand, number % perLand, true);
            level = data.BattleMap.Level.ListCompetitor.Max(static enemy => enemy.EnemyLevel);
        }
        var fights = data.BattleMap.Dictionary.Values.SelectMany(static land => land.List).ToArray();
        if (isLost) level = Math.Max(1, (int)(level * Weak));
        // Raids begin after the first land and end with the last.
        var won = isRaid ? fights.Length * (number + 3) / (data.BossRaid.Dictionary.Count + 3) : number;
        var joined = fights.Take(won).SelectMany(static fight => fight.Rewards).Select(static loot => loot.Data).OfType<HeroFragmentData>().Select(static card => card.Hero);
        int[] team = [.. First.Concat(joined.Where(data.HeroBattle.Dictionary.ContainsKey)).Distinct().TakeLast(First.Length)
            .OrderBy(hero => data.HeroBattle.Dictionary[hero].AttackType == AttackType.Range)];
        foreach (var hero in team)
        {
            var row = save.HeroNormal.Dictionary[hero];
            (row.IsUnlocked, row.IsCollected, row.Fragment, row.Level) = (true, true, 0, Math.Min(level, row.MaxLevel));
        }
        return team;
    }
}
