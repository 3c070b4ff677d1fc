return args switch
{
    [] => GameHost.Play(App.Name, Start.Run, Start.Dress),
    ["shot", .. var rest] => ShotCommand.Run(rest),
    ["bench", .. var rest] => BenchCommand.Run(rest),
    _ => Usage(),
};

static int Usage()
{
    Console.Error.WriteLine($"""
        Start {App.Name} without arguments to play. For those who build it:
          shot OUT.png [--scene S] [--view V] [--tap BUTTON] [--at HH:MM] [--after SECONDS] [--lang L] [--save FOLDER]
          bench [NAME]
        """);
    return 2;
}
