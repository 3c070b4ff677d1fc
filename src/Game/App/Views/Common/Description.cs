namespace Brindlemoor.Game;

/// <summary>
/// A feature explained in a few lines: how many, under which keys ("Key0", "Key1" ...), and what stands for "{0}" in each.
/// </summary>
public readonly record struct Description(int Amount, string Key, bool FirstTittleCenter = false)
{
    /// <summary>The arguments of each line; lines without an entry have none.</summary>
    public IReadOnlyList<object?[]> Data { get; init; } = [];
}

/// <summary>Opens the explanation of the feature that it stands beside.</summary>
public class UIButtonShowWorldOfTextDescription : MonoEntity
{
    internal Description _descriptionData;

    public virtual void ShowMainDescription() => GameScene.Instance?.Show<UIWorldOfTextDescription>(_descriptionData);
}
