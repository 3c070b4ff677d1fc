namespace Brindlemoor.Game;

/// <summary>Rows of rewards for layouts.</summary>
public static class LootRow
{
    /// <summary>Rewards side by side in tiles, as wide as they need; the part is for the view's field.</summary>
    public static SceneObject Build(out UIReward reward, float scale = 1, float spacing = 12, float motion = 0, LootIcons? look = null)
    {
        var row = Ui.Row(spacing).Named("Rewards");
        row.Transform.LocalScale = new Vector3(scale, scale, 1);
        reward = new UIReward { lootContent = row, motion = motion, lstLootItem = look ?? LootIcons.Tiles };
        return row.With(reward);
    }

    /// <summary>For what has just been given. They come one after another, and each is told of when it is there.</summary>
    public static void TellWhoJoins(this UIReward reward) => reward.AddRewardEvent = count => (reward.ListItems[count - 1] as UIHeroFragmentItem)?.TellIfJoined();

    /// <summary>Shows named rewards as large as the room allows for all of them.</summary>
    public static void SetWithin(this UIReward reward, List<LootData> rewards, float room, float largest)
    {
        const float tile = 190;
        var scale = Math.Min(largest, room / (tile * rewards.AfterCheckShow().Count));
        reward.Transform.LocalScale = new Vector3(scale, scale, 1);
        reward.Set(rewards);
    }

    /// <summary>Named rewards for a place in which many have to fit.</summary>
    public static SceneObject Rows(out UIReward reward, float motion, LootIcons look)
    {
        var grid = new SceneObject("Rewards").With(new GridLayout { Cell = LootIcons.OnDark, Spacing = new(12, 8), Align = Align.UpperCenter, CentresLastRow = true },
            new SizeFitter { Width = Fit.Preferred, Height = Fit.Preferred });
        reward = new UIReward { lootContent = grid, motion = motion, lstLootItem = look };
        return grid.With(reward);
    }

    /// <param name="great">So many of the first are larger than the others.</param>
    public static void SetInRows(this UIReward reward, List<LootData> rewards, int great = 0)
    {
        reward.Object.Parent!.Get<RewardRoom>()!.Fit(reward, rewards.AfterCheckShow().Count, great);
        reward.Set(rewards);
    }

    /// <summary>Rewards by name, one below the other.</summary>
    public static SceneObject Lines(out UIReward reward)
    {
        var lines = Ui.Column(0).Named("Rewards");
        reward = new UIReward { lootContent = lines, lstLootItem = LootIcons.Lines };
        return lines.With(reward);
    }

    /// <summary>Rewards in tiles, so many in a line.</summary>
    public static SceneObject Grid(out UIReward reward, int columns, float spacing = 12)
    {
        var grid = new SceneObject("Rewards").With(new GridLayout { Cell = new(132, 132), Spacing = new(spacing, spacing), Columns = columns, Align = Align.UpperCenter },
            new SizeFitter { Width = Fit.Preferred, Height = Fit.Preferred });
        reward = new UIReward { lootContent = grid };
        return grid.With(reward);
    }
}

/// <summary>Where rewards in rows stand: in its middle, in as many rows as let them be largest. Great ones stand before the rows, a single one above all others.</summary>
sealed class RewardRoom : Component
{
    const float Largest = 2.3f, Great = 1.7f;
    /// <summary>Heroes and signs at corners reach beyond their tiles.</summary>
    const float Rim = 60;

    /// <summary>How many may stand in a row below a single one, and how much of the height is theirs at most.</summary>
    const int MostBelow = 8, MostGreat = 3;
    const float Low = 0.4f;

    readonly SceneObject _shine = Ui.Still("Kit/Shine").Size(330, 330).At(Align.MiddleCenter, 0, 20);
    readonly SceneObject[] _places = [.. Enumerable.Range(0, 1 + MostBelow).Select(static _ => new SceneObject("Great").Size(10, 10))];
    UIReward? _reward;
    int _count, _most;

    /// <summary>The places of the great ones, and of those below a single one.</summary>
    public IReadOnlyList<SceneObject> Places => _places;

    bool IsAbove => _most == 1 && _count is > 0 and <= MostBelow;

    protected override void OnCreated() => _places[0].With(_shine);
    protected override void OnEnabled() => Hear(Screen.WindowChanged, Fit);

    public void Fit(UIReward reward, int count, int great)
    {
        _most = Math.Min(great, MostGreat);
        (_reward, _count) = (reward, count - _most);
        reward._positions = _places[..(IsAbove ? count : _most)];
        _shine.Active = IsAbove;
        Fit();
    }

    /// <summary>They come one after another, and nothing moves meanwhile.</summary>
    void Fit()
    {
        if (_reward == null || _count + _most == 0) return;
        var (layout, room) = (_reward.Object.Get<GridLayout>()!, Object.Rect.Rect.Size - new Vector2(Rim, 0));
        var cell = layout.Cell + layout.Spacing;
        if (IsAbove)
        {
            Crown(room, cell);
            return;
        }
        var lead = _most * Great * cell.X;
        (layout.Columns, var scale, var all) = Enumerable.Range(1, Math.Max(1, _count)).Select(columns =>
        {
            var rows = new Vector2(_count > 0 ? columns : 0, (_count + columns - 1) / columns) * cell;
            var all = new Vector2(lead + rows.X, Math.Max(rows.Y, _most > 0 ? Great * cell.Y : 0)) - layout.Spacing;
            return (columns, near: Math.Min(Largest, Math.Min(room.X / all.X, room.Y / all.Y)), all: all with { Y = rows.Y - layout.Spacing.Y });
        }).MaxBy(static way => way.near);
        _reward.Object.At(Align.UpperCenter, lead / 2 * scale, (all.Y * scale - room.Y) / 2).Transform.LocalScale = new(scale, scale, 1);
        for (var i = 0; i < _most; i++) Put(_places[i], new Vector2((i + 0.5f) * Great * cell.X - all.X / 2, 0) * scale, Great * scale);
    }

    void Crown(Vector2 room, Vector2 cell)
    {
        var scale = Math.Min(Largest, Math.Min(room.X / (_count * cell.X), Low * room.Y / cell.Y));
        var (high, low) = (room.Y - scale * cell.Y, scale * cell.Y);
        Put(_places[0], new(0, low / 2), Math.Min(Largest, high / cell.Y));
        for (var i = 0; i < _count; i++) Put(_places[i + 1], new((i - (_count - 1) / 2f) * cell.X * scale, -high / 2), scale);
    }

    /// <summary>Its name reaches below it.</summary>
    static void Put(SceneObject place, Vector2 at, float size) =>
        place.At(Align.MiddleCenter, at.X, at.Y + (LootIcons.OnDark.Y - LootIcons.NamedHeight) / 2 * size).Transform.LocalScale = new(size, size, 1);
}
