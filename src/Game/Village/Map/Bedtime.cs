namespace Brindlemoor.Game;

/// <summary>Whoever plays on the land goes home when the village goes to bed, and comes back when it gets up.</summary>
/// <param name="isByDay">They don't stay out after dark.</param>
sealed class Bedtime(string name, bool isByDay) : MonoEntity
{
    /// <summary>Ends the name of what is left there.</summary>
    internal const string Night = "AtNight";

    Event evtTimeChange = null!;
    bool _isEmpty;

    protected override void OnStarted()
    {
        base.OnStarted();
        Lasting.Hear(evtTimeChange, Look);
        Look();
    }

    void Look()
    {
        var isEmpty = DataManager.Save.TimeModel.Model is { } now && (now.State == StateType.Sleep || isByDay && SOTemperatureTime.IsNight(now.TotalMinutes));
        if (isEmpty == _isEmpty) return;
        _isEmpty = isEmpty;
        var picture = $"Land/{name}{(isEmpty ? Night : "")}";
        var look = Sprites.Find(picture)!;
        if (Get<Thaw.Snowy>() is not { } snow || !snow.Uncovers(look)) Get<SpriteRenderer>()!.Sprite = look;
        if (Object.Find("Shine") is { } shine) shine.Get<SpriteRenderer>()!.Sprite = Sprites.Find(picture + "/Shine");
    }
}
