using System.Globalization;

namespace Brindlemoor.Game;

/// <summary>Draws into a file what a player would see, without a display.</summary>
static class ShotCommand
{
    sealed record Options(string File)
    {
        public string Scene { get; init; } = Start.FirstScene;
        public string? View { get; init; }
        /// <summary>Buttons to tap first, by the names of their objects or of those that they belong to.</summary>
        public string[] Taps { get; init; } = [];
        /// <summary>Lets a whole village stand first, in which so many people live and work.</summary>
        public int? People { get; init; }
        public TimeSpan? At { get; init; }
        public double After { get; init; } = 1;
        /// <summary>More than one make a series, each so long after the one before.</summary>
        public int Pictures { get; init; } = 1;
        public string? Language { get; init; }
        public string? Save { get; init; }
        /// <summary>The building to tap, by its number on the map.</summary>
        public int? Building { get; init; }
        /// <summary>How far the buildings of a whole village have been raised, from 1 on.</summary>
        public int Tier { get; init; } = 1;
        /// <summary>How far its furnace has been raised, from 0 on; none: as far as it needs to be warm.</summary>
        public int? Furnace { get; init; }
        /// <summary>Which of the road's villages it is, from 0 on.</summary>
        public int? Map { get; init; }
        /// <summary>Which fight it is in a scene of fights, from 1 on.</summary>
        public int? Fight { get; init; }
        /// <summary>Half the height of the land that is seen.</summary>
        public float? Zoom { get; init; }
        /// <summary>The shape of the player's window.</summary>
        public (int Width, int Height)? Window { get; init; }
    }

    /// <summary>Seconds after which no view comes nearer any more.</summary>
    const int Arriving = 10;
    /// <summary>Of the village's time.</summary>
    static readonly TimeSpan Settling = TimeSpan.FromHours(1);

    public static int Run(string[] args)
    {
        if (Read(args, out var fault) is not { } options)
        {
            Console.Error.WriteLine(fault);
            return 2;
        }
        // The player's own data stay untouched, and a game that runs doesn't matter.
        using var passing = options.Save is null ? new PassingFolder() : null;
        var wishes = Draw(options, options.Save ?? passing!.Path);
        foreach (var wish in wishes) Console.Error.WriteLine(wish);
        return wishes.Count == 0 ? 0 : 1;
    }

    /// <summary>Draws the picture and tells what of the options could not be had.</summary>
    static List<string> Draw(Options options, string folder)
    {
        var wishes = new List<string>();
        using var loop = new GameLoop();
        App.DataFolder = folder;
        if (options.Window is { } window) Screen.Window = new PlayArea(window.Width, window.Height).Window;
        Start.Run(options.Scene);
        if (!Templates.HasScene(options.Scene)) wishes.Add($"There is no scene \"{options.Scene}\".");
        if (options.Map is { } map) MoveOn(loop, map, wishes);
        if (options.Fight is { } fight)
        {
            if (options.Scene is SceneNames.Battle or SceneNames.BossRaid)
            {
                GameHost.Run(loop, 0.5);
                FightFilm.GoTo(loop, options.Scene == SceneNames.BossRaid, fight - 1);
            }
            else wishes.Add($"There are no fights in {options.Scene}.");
        }
        if (options.People is { } people) Settle(loop, people, options, wishes);
        if (options.Building is { } id)
        {
            Arrive(loop);
            if (SOConstruction.Instance?.All.FirstOrDefault(building => building.Save.Id == id) is { Press: { } press }) press.Click();
            else wishes.Add($"There is no building {id} to tap.");
        }
        if (options.View is not null || options.Taps.Length > 0) Open(loop, options, wishes);
        Set(options, wishes);
        if (options.Zoom is { } zoom && Scenes.Find<PinchCamera>() is { } lens) lens.Place(MathF.Min(zoom, lens.Most));
        var width = options.Window is { } size ? (int)new PlayArea(size.Width, size.Height).Box.Width : (int)Painter.Width;
        for (var picture = 1; picture <= options.Pictures; picture++)
        {
            GameHost.Run(loop, options.After);
            Screen.Save(options.Pictures == 1 ? options.File : Path.ChangeExtension(options.File, $"{picture:00}{Path.GetExtension(options.File)}"), width);
        }
        return wishes;
    }

    static void MoveOn(GameLoop loop, int map, List<string> wishes)
    {
        GameHost.Run(loop, 1);
        if (GameScene.Instance is not NormalScene || !DataManager.Base.Map.NormalMaps.ContainsKey(map))
        {
            wishes.Add($"There is no village {map}.");
            return;
        }
        SettledVillage.MoveTo(map);
    }

    /// <summary>The view first has to come into the village: whatever is looked at before that, it returns to where it was on its way.</summary>
    static void Arrive(GameLoop loop)
    {
        for (var second = 0; second == 0 || second < Arriving && SOCameraFocusConstruction.IsIntro; second++) GameHost.Run(loop, 1);
    }

    static void Settle(GameLoop loop, int people, Options options, List<string> wishes)
    {
        Arrive(loop);
        if (SOConstruction.Instance is null)
        {
            wishes.Add($"Nobody lives in {Scenes.Active.Name}. Villages are {SceneNames.Normal} and those of the events.");
            return;
        }
        SettledVillage.Settle(people, seconds => GameHost.Run(loop, seconds), options.Furnace);
        var view = Camera.Main!.Transform;
        var middle = view.Position;
        SettledVillage.Raise(options.Tier - 1);
        SettledVillage.Spread();
        SettledVillage.Spend();
        if (options.At is { } time)
        {
            // By then whoever has work is at it, and no longer on his way from where he woke up.
            var before = time - Settling + TimeSpan.FromDays(1);
            DataManager.Save.TimeModel.SetTime(before.Hours, before.Minutes);
            GameHost.Run(loop, Settling.TotalMinutes * DataManager.Live.Config.Time_SecondsGameMinutesInGame);
        }
        // It has followed the feast of the furnace.
        view.Position = middle;
    }

    static void Set(Options options, List<string> wishes)
    {
        if (options.Language is { } name)
        {
            if (Localisation.Find(name) is { } language) Localisation.Current = language;
            else wishes.Add($"There is no language \"{name}\". There are: {string.Join(", ", Localisation.Languages.Select(l => l.Code))}.");
        }
        if (options.At is not { } time) return;
        if (DataManager.HasSave) DataManager.Save.TimeModel.SetTime(time.Hours, time.Minutes);
        else wishes.Add($"{options.Scene} has no clock.");
    }

    /// <summary>What some views can't do without.</summary>
    static object? CauseOf(string view) => view switch
    {
        nameof(UIRecovery) => new Recovery { BackTo = Clock.UtcNow.AddHours(-1), LastSaved = Clock.UtcNow.AddMinutes(-20) },
        nameof(UINewHero) => new List<int> { 7 },
        nameof(UIHeroDetailNormal) => DataManager.Save.HeroNormal.Dictionary.Values.Where(static hero => hero.IsCollected).MaxBy(static hero => hero.Level) is { } best ? Hero.Own(best.Id) : null,
        nameof(UIGetMore) => new DataGetMore(TypeGetMore.NotEnoughElixir,
            new MaterialData { Type = MaterialType.YellowStar, Value = DataManager.Save.MaterialInventory.GetMaterial(MaterialType.YellowStar).Value + 23 }),
        nameof(UIGardenReward) => Assets.Get<SOGardenOfflineReward>().GiftOf(StatType.OfflinePuzzleBox),
        _ => null,
    };

    static void Open(GameLoop loop, Options options, List<string> wishes)
    {
        GameHost.Run(loop, 1);
        if (options.View is { } view && GameScene.Instance?.Show(view, CauseOf(view)) == null) wishes.Add($"There is no view \"{view}\" in {Scenes.Active.Name}.");
        foreach (var (place, name) in options.Taps.Index())
        {
            if (place > 0) GameHost.Run(loop, 0.5);
            if (Scenes.FindAll<Button>().FindLast(b => b.Name == name || b.Object.Parent is { } owner && owner.Name == name) is { } button) button.Click();
            else wishes.Add($"There is no button \"{name}\" now.");
        }
    }

    static Options? Read(string[] args, out string fault)
    {
        fault = "shot needs the name of the picture to write.";
        if (args.Length == 0 || args[0].StartsWith('-')) return null;
        var options = new Options(args[0]);
        for (var i = 1; i < args.Length; i += 2)
        {
            if (i + 1 == args.Length) return Refuse($"{args[i]} needs a value.", out fault);
            var value = args[i + 1];
            switch (args[i])
            {
                case "--scene": options = options with { Scene = value }; break;
                case "--view": options = options with { View = value }; break;
                case "--tap": options = options with { Taps = [.. options.Taps, value] }; break;
                case "--lang": options = options with { Language = value }; break;
                case "--save": options = options with { Save = value }; break;
                case "--people" when int.TryParse(value, out var people): options = options with { People = people }; break;
                case "--map" when int.TryParse(value, out var map): options = options with { Map = map }; break;
                case "--tier" when int.TryParse(value, out var tier): options = options with { Tier = tier }; break;
                case "--furnace" when int.TryParse(value, out var furnace): options = options with { Furnace = furnace }; break;
                case "--building" when int.TryParse(value, out var building): options = options with { Building = building }; break;
                case "--fight" when int.TryParse(value, out var fight) && fight > 0: options = options with { Fight = fight }; break;
                case "--zoom" when float.TryParse(value, CultureInfo.InvariantCulture, out var zoom): options = options with { Zoom = zoom }; break;
                case "--pictures" when int.TryParse(value, out var pictures) && pictures > 0: options = options with { Pictures = pictures }; break;
                case "--after" when double.TryParse(value, CultureInfo.InvariantCulture, out var seconds): options = options with { After = seconds }; break;
                case "--window" when value.Split('x') is [var wide, var high] && int.TryParse(wide, out var width) && int.TryParse(high, out var height) && width > 0 && height > 0:
                    options = options with { Window = (width, height) };
                    break;
                case "--at" when TimeSpan.TryParseExact(value, @"h\:mm", CultureInfo.InvariantCulture, out var time): options = options with { At = time }; break;
                default: return Refuse($"shot doesn't know {args[i]} {value}.", out fault);
            }
        }
        return options;
    }

    static Options? Refuse(string why, out string fault)
    {
        fault = why;
        return null;
    }
}
