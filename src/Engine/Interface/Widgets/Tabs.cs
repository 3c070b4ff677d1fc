namespace Brindlemoor.Engine;

/// <summary>Shows one page at a time and the toggle that belongs to it.</summary>
public sealed class Tabs : Component
{
    readonly ToggleGroup _group = new();

    /// <summary>One toggle a page, in the same order.</summary>
    public List<Toggle> Heads { get; } = [];
    public List<SceneObject> Pages { get; } = [];
    public Action<int>? Changed { get; set; }

    public int Index { get; private set; }

    public void Select(int index)
    {
        if (index >= 0 && index < Heads.Count) Heads[index].IsOn = true;
    }

    protected internal override void OnCreated()
    {
        for (var i = 0; i < Heads.Count; i++)
        {
            var index = i;
            Heads[i].Group = _group;
            Heads[i].Changed += on => Show(index, on);
            if (i < Pages.Count) Pages[i].Active = i == Index;
        }
        if (Heads.Count > 0 && _group.Chosen == null) Heads[Index].IsOn = true;
    }

    void Show(int index, bool on)
    {
        if (index < Pages.Count) Pages[index].Active = on;
        if (!on) return;
        Index = index;
        Changed?.Invoke(index);
    }
}
