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
        var grid = new SceneObject("Rewards").With(new GridLayout { Cell = LootIcons.OnDark, Spacing = new(12, 8), Align = Align.UpperCenter, CentresLastRow = true }, new SizeFitter { Width = Fit.Preferred, Height = Fit.Preferred });
        reward = new UIReward { lootContent = grid, motion = motion, lstLootItem = look };
        return grid.With(reward);
    }

    public static void SetInRows(this UIReward reward, List<LootData> rewards)
    {
        reward.Object.Parent!.Get<RewardRoom>()!.Fit(reward.Object, rewards.AfterCheckShow().Count);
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
        var grid = new SceneObject("Rewards").With(new GridLayout { Cell = new(132, 132), Spacing = new(spacing, spacing), Columns = columns, Align = Align.UpperCenter }, new SizeFitter { Width = Fit.Preferred, Height = Fit.Preferred });
        reward = new UIReward { lootContent = grid };
        return grid.With(reward);
    }
}

/// <summary>Where rewards in rows stand: in its middle, in as many rows as let them be largest.</summary>
sealed class RewardRoom : Component
{
    const float Largest = 1.7f;

    SceneObject? _grid;
    int _count;

    protected override void OnEnabled() => Hear(Screen.WindowChanged, Fit);

    public void Fit(SceneObject grid, int count)
    {
        (_grid, _count) = (grid, count);
        Fit();
    }

    /// <summary>They come one after another, and nothing moves meanwhile.</summary>
    void Fit()
    {
        if (_grid == null || _count == 0) return;
        var (layout, room) = (_grid.Get<GridLayout>()!, Object.Rect.Rect.Size);
        (layout.Columns, var scale, var high) = Enumerable.Range(1, _count).Select(columns =>
        {
            var all = new Vector2(columns, (_count + columns - 1) / columns) * (layout.Cell + layout.Spacing) - layout.Spacing;
            var near = Math.Min(Largest, Math.Min(room.X / all.X, room.Y / all.Y));
            return (columns, near, all.Y * near);
        }).MaxBy(static way => way.near);
        _grid.At(Align.UpperCenter, 0, (high - room.Y) / 2).Transform.LocalScale = new(scale, scale, 1);
    }
}
