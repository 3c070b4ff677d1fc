using System.Globalization;

namespace Brindlemoor.Game;

/// <summary>Draws into a file what a player would see, without a display.</summary>
static class ShotCommand
{
    sealed record Options(string File)
    {
        public string Scene { get; init; } = Start.FirstScene;
        public string? View { get; init; }
        /// <summary>Buttons to tap first, by the names of their objects.</summary>
        public string[] Taps { get; init; } = [];
        public TimeSpan? At { get; init; }
        public double After { get; init; } = 1;
        public string? Language { get; init; }
        public string? Save { get; init; }
    }

    public static int Run(string[] args)
    {
        if (Read(args, out var fault) is not { } options)
        {
            Console.Error.WriteLine(fault);
            return 2;
        }
        // The player's own data stay untouched, and a game that runs doesn't matter.
        var folder = options.Save ?? Directory.CreateTempSubdirectory("brindlemoor-").FullName;
        Draw(options, folder);
        if (options.Save is null) Directory.Delete(folder, true);
        return 0;
    }

    static void Draw(Options options, string folder)
    {
        using var loop = new GameLoop();
        App.DataFolder = folder;
        Scenes.Load(options.Scene);
        if (options.View is not null || options.Taps.Length > 0) Open(loop, options);
        GameHost.Run(loop, options.After);
        Screen.Save(options.File);
    }

    static void Open(GameLoop loop, Options options)
    {
        GameHost.Run(loop, 1);
        if (options.View is { } view) GameScene.Instance?.Show(view);
        foreach (var name in options.Taps)
        {
            if (Scenes.FindAll<Button>().FindLast(b => b.Name == name) is { } button) button.Click();
            else Console.Error.WriteLine($"There is no button \"{name}\" now.");
            if (name != options.Taps[^1]) GameHost.Run(loop, 0.5);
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
                case "--after" when double.TryParse(value, CultureInfo.InvariantCulture, out var seconds): options = options with { After = seconds }; break;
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
