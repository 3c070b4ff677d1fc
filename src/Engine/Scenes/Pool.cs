namespace Brindlemoor.Engine;

/// <summary>
/// Short-lived objects that are made once and used again. An object that comes back stands where its template puts it,
/// without tweens of its last life; its components keep their fields and get no second creation.
/// </summary>
public sealed class Pool
{
    const int FirstTidy = 256;

    static readonly RunStatic<Pool> Instance = new(() => new Pool());
    readonly Dictionary<Template, Stack<SceneObject>> _free = [];
    /// <summary>Everything it made, and where that belongs.</summary>
    readonly Dictionary<SceneObject, Template> _made = [];
    readonly HashSet<SceneObject> _out = [];
    int _tidyAt = FirstTidy;

    public static Pool Shared => Instance.Value;

    public SceneObject Spawn(Template template, SceneObject? parent = null)
    {
        var clone = Take(template);
        if (clone is null)
        {
            if (_made.Count >= _tidyAt) ForgetEnded();
            clone = template.Build();
            _made[clone] = template;
            _out.Add(clone);
            if (parent == null) Scenes.Active.Add(clone);
            else parent.Children.Add(clone);
            return clone;
        }
        _out.Add(clone);
        Tweens.KillWithin(clone);
        clone.SetParent(parent == null ? null : parent, keepWorld: false);
        // As a new one would, it comes after those that are there.
        if (parent != null) clone.SiblingIndex = parent.Children.Count - 1;
        Place(clone, template.Placement);
        clone.Active = true;
        return clone;
    }

    /// <summary>Gives an object back: it is disabled at once. One that the pool didn't make is destroyed.</summary>
    public void Despawn(SceneObject? clone)
    {
        if (clone == null) return;
        if (!_made.TryGetValue(clone, out var template))
        {
            clone.Destroy();
            return;
        }
        if (!_out.Remove(clone)) return;
        clone.Active = false;
        if (!_free.TryGetValue(template, out var free)) _free[template] = free = new Stack<SceneObject>();
        free.Push(clone);
    }

    /// <summary>Forgets everything it made; the objects end with the frame.</summary>
    public void DespawnAll()
    {
        foreach (var clone in _made.Keys) clone.Destroy();
        _made.Clear();
        _out.Clear();
        _free.Clear();
    }

    /// <summary>Lets go of what has ended with its parent or scene: each one holds on to all that stood around it.</summary>
    internal static void SceneEnded()
    {
        if (Instance.IsSet) Instance.Value.ForgetEnded();
    }

    void ForgetEnded()
    {
        foreach (var clone in _made.Keys)
            if (clone.IsDestroyed) _made.Remove(clone);
        _out.RemoveWhere(static clone => clone.IsDestroyed);
        foreach (var (template, free) in _free)
        {
            SceneObject[] left = [.. free.Where(static clone => !clone.IsDestroyed).Reverse()];
            if (left.Length == free.Count) continue;
            free.Clear();
            foreach (var clone in left) free.Push(clone);
            if (left.Length == 0) _free.Remove(template);
        }
        _tidyAt = Math.Max(FirstTidy, _made.Count * 2);
    }

    SceneObject? Take(Template template)
    {
        if (!_free.TryGetValue(template, out var free)) return null;
        while (free.TryPop(out var clone))
        {
            if (!clone.IsDestroyed) return clone;
            _made.Remove(clone);
        }
        return null;
    }

    static void Place(SceneObject clone, Transform placement)
    {
        var t = clone.Transform;
        if (t is RectTransform rect && placement is RectTransform from)
        {
            (rect.AnchorMin, rect.AnchorMax, rect.Pivot) = (from.AnchorMin, from.AnchorMax, from.Pivot);
            (rect.AnchoredPosition, rect.SizeDelta) = (from.AnchoredPosition, from.SizeDelta);
        }
        else t.LocalPosition = placement.LocalPosition;
        (t.LocalEuler, t.LocalScale) = (placement.LocalEuler, placement.LocalScale);
    }
}
