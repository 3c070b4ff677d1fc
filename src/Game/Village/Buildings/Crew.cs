namespace Brindlemoor.Game;

/// <summary>Two who build at a house. They wear helmets, as nobody does who has other work, and nobody builds at two houses at once.</summary>
sealed class Crew : MonoEntity
{
    static readonly string[][] People = [["4", "5"], ["4.1", "5.1"], ["4.2", "5.2"], ["4.3", "5.3"]];
    /// <summary>How far each goes from his usual place, outwards or past the middle, where others work or stand.</summary>
    static readonly Vector2[] Aside = [Vector2.Zero, new(0.7f, 0), new(-1.35f, -0.5f), new(1.4f, 0), new(-1.6f, -0.9f), new(-3.55f, 0.4f),
        new(1.1f, -0.8f), new(0.3f, -1.5f), new(2, -0.2f), new(2.5f, -0.9f), new(-4.8f, -0.3f)];
    /// <summary>Left of it one looks to the right, at the house.</summary>
    const float Middle = 0.8f;
    /// <summary>Where he isn't seen well somebody stands rather than in the midst of others.</summary>
    const float Hidden = 0.7f;
    static readonly RunStatic<List<Crew>> AtWork = new(static () => []);

    int _people;
    Vector2[]? _usual;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        _people = Math.Max(0, Array.FindIndex(People, static people => !AtWork.Value.Exists(crew => People[crew._people] == people)));
        AtWork.Value.Add(this);
        foreach (var (i, one) in Object.GetAllInChildren<Figure>(inactive: true).Index()) one.Skin = People[_people][i];
        FindRoom();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        AtWork.Value.Remove(this);
    }

    /// <summary>Work goes on while a house is raised: nobody hammers in the midst of it.</summary>
    void FindRoom()
    {
        if (Object.Parent is not { } parent || parent.Get<BaseConstruction>() is not { } building) return;
        _usual ??= [.. Object.Children.Select(static builder => builder.Transform.LocalPosition.XY())];
        foreach (var (i, builder) in Object.Children.Index())
        {
            var (place, usual, most) = (builder.Transform, _usual[i], 0f);
            place.LocalPosition = usual.At(0);
            foreach (var aside in Aside)
            {
                var at = usual + aside with { X = aside.X * MathF.Sign(usual.X) };
                var there = building.Transform.Position.XY() + at;
                var ground = Assets.Get<SOPathGrid>();
                if (aside != Vector2.Zero && !ground.IsFirm(there)) continue;
                var room = Neighbours.RoomAt(there, building, builder);
                // A house that has grown stands where its builders stood, and others' roofs hide them.
                if (!building.Save.Lock && !ground.IsGood(there)) room = MathF.Min(room, Hidden);
                if (room <= most) continue;
                (place.LocalPosition, place.LocalScale, most) = (at.At(0), new(at.X < Middle ? -1 : 1, 1, 1), room);
                if (most >= 1) break;
            }
        }
    }
}
