using Brindlemoor.Game;

/// <summary>All ways to fight that the player knows of, each on a card of its own.</summary>
public sealed partial class UIGameMode : UIView<UIGameMode>, IMainWindow
{
    readonly Dictionary<GameModeStatus, UIGameModeItem> _dicItem = [];

    protected override UIGameMode Main => this;

    /// <summary>Draws the eye to one of them, if there is one of that kind.</summary>
    public void OnHighlight(GameModeStatus status)
    {
        if (_dicItem.TryGetValue(status, out var item)) item.OnHighlight();
    }

    protected override void Init()
    {
        base.Init();
        foreach (var item in GetEngines<UIGameModeItem>()) _dicItem.Add(item.Status, item);
    }
}
