// Picks a command by the first argument and returns its result as the exit code; no arguments
// start the game. Commands with a rest get the remaining arguments, while "check" and "people"
// match only when they stand alone, so "check x" prints the usage and returns 2.
return args switch
{
    [] => Start.Play(),
    ["shot", .. var rest] => ShotCommand.Run(rest),
    ["skills", .. var rest] => SkillStrips.Run(rest),
    ["ads", .. var rest] => AdStrips.Run(rest),
    ["film", .. var rest] => FightFilm.Run(rest),
    ["check"] => CheckCommand.Run(),
    ["bench", .. var rest] => BenchCommand.Run(rest),
    ["fights", .. var rest] => FightsCommand.Run(rest),
    ["people"] => PeopleCommand.Run(),
    _ => Usage(),
};

static int Usage()
{
    Console.Error.WriteLine($"""
        Start {App.Name} without arguments to play. For those who build it:
          shot OUT.png [--scene S] [--view V] [--tap BUTTON] [--people NUMBER] [--at HH:MM] [--after SECONDS] [--lang L] [--save FOLDER]
          skills FOLDER [NUMBER...]
          ads FOLDER [SCENE...]
          film FOLDER FIGHT...
          check
          bench [NAME]
          fights [NUMBER]
          people
        """);
    return 2;
}
