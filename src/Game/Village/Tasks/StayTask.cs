namespace Brindlemoor.Game;

/// <summary>Passes the time with others until he wants to see somebody else. At the fire nobody wants to.</summary>
public sealed class StayTask : BaseTask<WorkerActor>
{
    const float Least = 14, Most = 40;
    /// <summary>So much faster time goes when one is alone, or when there is a seat at the fire.</summary>
    const float Impatience = 5;

    float _left;

    protected override void OnInit()
    {
        _left = MathExtension.Random(Least, Most);
        if (Spot.Of(Role) is { } spot && Vector2.Distance(Role.Position, spot.Position) < Spot.Reach) Role.Place(spot.Position);
    }

    protected override void OnExecute()
    {
        Pastime.Share(Role);
        if (Places.IsAtFireside(Role)) return;
        _left -= Time.Delta * (Spot.Of(Role) is not { } spot || spot.Company.OthersThan(Role) == 0 || Places.IsSeatFree ? Impatience : 1);
        IsDone = _left <= 0;
    }
}
