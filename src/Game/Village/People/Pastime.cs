namespace Brindlemoor.Game;

/// <summary>
/// What people do while they stand or sit about. One tells something, the others look at him, and some of it is funny; meanwhile
/// everybody keeps warm in his own way. All of that follows from the time and from who they are: nobody has to remember it.
/// </summary>
static class Pastime
{
    /// <summary>Seconds in which one tells his story, the share of them after which others laugh, and how much later each of them notices.</summary>
    const double Story = 4.4, Point = 0.66, Notice = 0.17;
    const int Slowest = 7;

    static readonly string[]
        Standing = ["Listen", "Warm", "Point", "Stamp", "Sip", "Listen", "Gaze", "Blow", "Warm", "Hop"],
        Warming = ["Warm", "Crouch", "Sip", "Warm", "Crouch", "Stamp", "Blow"],
        Sitting = ["Sit", "Sit_Listen", "Sit"], Eating = ["Eat", "Eat", "Eat_Blow"],
        Queuing = ["Peek", "Stamp", "Listen", "Peek", "Hop", "Gaze", "Blow"], Hearing = ["Listen", "Blow", "Listen", "Stamp"];

    public static bool IsStanding(string movement) => movement is "Idle" or "Look" or "Warm" or "Wave" or "Listen" or "Stamp" or "Blow" or "Peek" or "Talk" or "Laugh"
        or "Warm_Away" or "Point" or "Gaze" or "Sip" or "Crouch" or "Hop" or "Order" or "Sip_Away" or "Laugh_Away";

    /// <summary>What one sees of it from behind: not the hands that are held before the body, nor what is in them.</summary>
    public static string FromBehind(string movement) => movement switch
    {
        "Sip" => "Sip_Away",
        "Laugh" => "Laugh_Away",
        "Warm" or "Crouch" or "Blow" or "Gaze" or "Order" => "Warm_Away",
        _ => movement,
    };

    /// <summary>With those whom he has joined. To be called in each frame.</summary>
    public static void Share(WorkerActor worker)
    {
        var (company, isSeated) = (Spot.Of(worker)?.Company, Places.IsAtFireside(worker));
        var (turn, told) = Moment(worker);
        var story = Draw(turn, company is null ? 0 : (int)(company.Position.X * 10));
        // of four moments one is quiet; at the furnace all look into the fire
        var speaker = company is { IsAtFurnace: false } && company.OthersThan(worker) > 0 && story % 4 > 0 ? company.SpeakerAt(story / 4) : null;
        var newcomer = speaker is null || isSeated ? null : company!.Newcomer();
        if (company != null) worker.Movement.LookAt(newcomer != null ? newcomer.Position : speaker is null || speaker == worker ? company.Position : speaker.Position);
        if (worker.Movement.IsAway && (company is null || !company.LetsTurn(worker))) worker.Movement.ShowFace();
        if (speaker == worker) Do(newcomer != null ? "Wave" : "Talk", "Sit_Talk");
        else if (speaker != null && told > Point && story % 3 == 0) Do("Laugh", "Sit_Laugh");
        else Do(Habit(worker, turn, company is { IsAtFurnace: true } ? Warming : Standing), Habit(worker, turn, Sitting));

        void Do(string standing, string sitting)
        {
            if (isSeated) worker.Rig.SetAnimation(worker.Movement.IsAway ? "Sit_Away" : sitting, true);
            else worker.Rest(standing);
        }
    }

    /// <summary>Two who wait behind each other turn to each other and talk. Now and then all look how far it is to the pot.</summary>
    public static void Queue(WorkerActor worker, int place, Vector2 before, Vector2? behind)
    {
        var (turn, told) = Moment(worker);
        var story = Draw(turn, 0);
        var friend = story % 4 == 0 ? null : place % 2 == 0 ? before : behind;
        worker.Movement.LookAt(friend ?? before);
        worker.Movement.ShowFace();
        worker.Rest(friend is null ? Habit(worker, turn, Queuing) : turn % 2 == place % 2 ? "Talk"
            : told > Point && story % 3 == 0 ? "Laugh" : Habit(worker, turn, Hearing));
    }

    public static void Eat(WorkerActor worker) => worker.Rig.SetAnimation(Habit(worker, Moment(worker).Turn, Eating), true);

    static (uint Turn, double Told) Moment(WorkerActor worker)
    {
        var stories = (Time.Now + Notice * (Slowest - worker.Save.Id % (Slowest + 1))) / Story;
        return ((uint)stories, stories % 1);
    }

    static string Habit(WorkerActor worker, uint turn, string[] habits) => habits[Draw(turn, worker.Save.Id) % habits.Length];

    /// <summary>Always the same number for the same moment and the same one, and another for each other.</summary>
    static uint Draw(uint turn, int who)
    {
        var draw = turn * 0x9E3779B1 ^ (uint)who * 0x85EBCA6B;
        draw = (draw ^ draw >> 15) * 0x2C1B3C6D;
        return draw ^ draw >> 13;
    }
}
