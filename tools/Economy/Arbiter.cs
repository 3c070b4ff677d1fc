using System.Diagnostics;
using System.Globalization;

namespace Brindlemoor.Economy;

/// <summary>A hero of a simulated player as far as he is raised, and his gear in hundredths of a common set.</summary>
readonly record struct Raised(int Id, int Level, int Star, int Gear = 0)
{
    public override string ToString() => $"{Id}:{Level}:{Star}:{Gear}";
    public static Raised Parse(string text)
    {
        var numbers = Array.ConvertAll(text.Split(':'), int.Parse);
        return new(numbers[0], numbers[1], numbers[2], numbers[3]);
    }
}

/// <summary>How a fight went, the powers that both sides showed before it, how many heroes fell, and what they weighed in the game's odds.</summary>
readonly record struct Verdict(bool Won, double Seconds, double Ours, double Theirs, int Fallen, double Weight);

/// <summary>Lets the game itself reckon fights, without pictures. One process answers one question after the other.</summary>
sealed class Arbiter : IDisposable
{
    readonly Process _game;

    public Arbiter()
    {
        var play = Path.Combine(Here(), "../../play");
        _game = Process.Start(new ProcessStartInfo(play, ["fights", "-"]) { RedirectStandardInput = true, RedirectStandardOutput = true })!;
    }

    /// <param name="ahead">Levels by which the Court is stronger than its rows say.</param>
    public Verdict Fight(int seed, int step, IEnumerable<Raised> team, int ahead = 0) =>
        Ask($"campaign {seed} {step / Campaign.Fights} {step % Campaign.Fights} {ahead} {string.Join(' ', team)}");

    public Verdict Raid(int seed, int raid, IEnumerable<Raised> team, int ahead = 0) => Ask($"raid {seed} {raid} {ahead} {string.Join(' ', team)}");

    /// <summary>Whom the game sends with one tap.</summary>
    public Raised[] Lineup(IEnumerable<Raised> owned) => Array.ConvertAll(Answer($"lineup {string.Join(' ', owned)}")[0].Split(','), id => owned.First(hero => hero.Id == int.Parse(id)));

    Verdict Ask(string question)
    {
        var words = Answer(question);
        double Number(int place) => double.Parse(words[place], CultureInfo.InvariantCulture);
        return new(words[0] == "won", Number(1), Number(2), Number(3), (int)Number(4), Number(5));
    }

    string[] Answer(string question)
    {
        _game.StandardInput.WriteLine(question);
        return _game.StandardOutput.ReadLine()?.Split(' ') ?? throw new InvalidOperationException($"The game had no answer to \"{question}\".");
    }

    public void Dispose()
    {
        _game.StandardInput.Close();
        _game.WaitForExit();
        _game.Dispose();
    }

    static string Here([System.Runtime.CompilerServices.CallerFilePath] string file = "") => Path.GetDirectoryName(file)!;
}
