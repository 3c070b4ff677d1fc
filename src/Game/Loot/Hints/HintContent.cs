namespace Brindlemoor.Game;

/// <summary>What a hint tells. Everything but the texts can be missing.</summary>
public sealed record HintContent(string Title, string Description)
{
    public Sprite? Icon { get; init; }
    /// <summary>An amount beside the title.</summary>
    public string Value { get; init; } = "";
    public IEnumerable<LootData> Rewards { get; init; } = [];
    /// <summary>How many of them stand side by side.</summary>
    public int Columns { get; init; } = UIHintItem.Columns;
    /// <summary>Above the second list: what makes it better than the first.</summary>
    public string SpecialTitle { get; init; } = "";
    public IEnumerable<LootData> Special { get; init; } = [];
    /// <summary>What comes after this, and what it takes.</summary>
    public string Next { get; init; } = "";
    public string Need { get; init; } = "";
    /// <summary>It stands under what it explains, also where there is room above.</summary>
    public bool IsBelow { get; init; }
    /// <summary>How far up and down it reaches from its middle: the hint covers nothing of that.</summary>
    public float Reach { get; init; }
    /// <summary>Leads to where the thing is made or won.</summary>
    public Action? Go { get; init; }
    /// <summary>It is no word aside but a part of the window, and as light.</summary>
    public bool IsPlate { get; init; }
    /// <summary>A tap that ends it does also what it was meant for, but on one of these.</summary>
    public Func<SceneObject, bool>? Spares { get; init; }
    /// <summary>How wide the text may run.</summary>
    public float Width { get; init; } = 520;
}
