namespace Brindlemoor.Game;

/// <summary>Who stands, works, sits and waits around a building, for those who look for a free spot there.</summary>
static class Neighbours
{
    /// <summary>From whoever works to what he works at.</summary>
    const float Work = 0.8f;
    /// <summary>Heroes are broad, and one with a hat would carry whoever stands right behind him on his head.</summary>
    static readonly Vector2 Grand = new(1.3f, 2.2f), Common = new(0.9f, 1.3f);
    /// <summary>Villagers walk on, but heroes and builders stay where they are: rather near any villager than before one of them.</summary>
    const float Lasting = 0.1f;

    /// <summary>How far the nearest one is, where 1 is far enough. Others may still be on their way.</summary>
    /// <param name="one">Who asks.</param>
    public static float RoomAt(Vector2 spot, BaseConstruction building, SceneObject one)
    {
        var (room, villagers) = (float.MaxValue, Assets.Get<SOWorker>().All);
        for (var i = 0; i < villagers.Count; i++) room = MathF.Min(room, Apart(villagers[i].Position));
        // Whoever has time may come there any moment.
        if (Assets.Get<SOMap>().Data != null)
            foreach (var company in Assets.Get<SOMap>().Data!.Companies)
                foreach (var place in company.Spots) room = MathF.Min(room, Apart(place.Position));
        // Who works there may only be out for a meal, and his work lies left of him.
        var places = building.Positions;
        for (var i = 0; i < places.Count; i++)
            if (places[i] is CraftPosition { Save.Lock: false } bench)
                room = MathF.Min(room, MathF.Min(Apart(bench.TranWork.Position.XY()), Apart(bench.TranWork.Position.XY() - Vector2.UnitX * Work)));
        if (building is CanteenConstruction { WaitLine: var line })
            for (var i = 0; i < WaitLine.Queue; i++) room = MathF.Min(room, Apart(line.Point(i)));
        // Nobody stands on what others sit on.
        if (SOConstruction.Instance?.GetOnly(ConstructionType.Canteen) is CanteenConstruction { tables: var tables })
            foreach (var table in tables)
                if (table.Object.Active)
                    foreach (var seat in table.eatSeats) room = MathF.Min(room, Apart(seat.Transform.Position.XY()));
        foreach (var child in building.Object.Children)
            if (child.Get<HeroActor>() is { } other && child != one) Keep(Apart(other.Lookout, Grand));
            else if (child.Active && child.Get<Crew>() != null)
                foreach (var builder in child.Children)
                    if (builder != one) Keep(Apart(builder.Transform.Position.XY()));
        return room;

        void Keep(float apart) => room = MathF.Min(room, apart < 1 ? apart * Lasting : apart);

        float Apart(Vector2 other, Vector2? size = null)
        {
            var apart = Vector2.Abs(other - spot) / (size ?? Common);
            return MathF.Max(apart.X, apart.Y);
        }
    }
}
