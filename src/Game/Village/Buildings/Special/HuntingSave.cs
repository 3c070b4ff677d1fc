/// <summary>How far each hunter is.</summary>
public abstract class HuntingSave : BaseDataSave
{
    public Dictionary<int, HuntingState> States = [];
    /// <summary>Villagers who are attacking.</summary>
    public List<int> Attack = [];

    public override void Fix()
    {
        base.Fix();
        // Either may be null until here, and the methods below use both without a check.
        States ??= [];
        Attack ??= [];
    }

    public override void Clear()
    {
        base.Clear();
        States.Clear();
        Attack.Clear();
    }

    /// <summary>
    /// Somebody without an entry reads as TakeWeapon, the enum's zero; only a lookup in States
    /// tells the two apart.
    /// </summary>
    public HuntingState GetState(int id) => States.GetValueOrDefault(id);

    public void SetState(int id, HuntingState state)
    {
        // A first TakeWeapon equals the default, so a missing entry must not count as unchanged,
        // or it would never be stored.
        if (States.TryGetValue(id, out var held) && held == state) return;
        States[id] = state;
        Dirty();
    }

    public void RemoveState(int id)
    {
        if (States.Remove(id)) Dirty();
    }

    public void AddAttack(int id)
    {
        // Each id is added only once, so the single removal in RemoveAttack is enough.
        if (Attack.Contains(id)) return;
        Attack.Add(id);
        Dirty();
    }

    public void RemoveAttack(int id)
    {
        if (Attack.Remove(id)) Dirty();
    }
}

/// <summary>The hunt ends with the map.</summary>
public sealed class HuntingNormalSave : HuntingSave, IChangeMap
{
    public void ChangeMap(int from, int to) => Clear();
}

/// <summary>The steps of a hunt.</summary>
public enum HuntingState
{
    TakeWeapon = 0, GoHuntingGround = 1, Attack = 2, BringFood = 3,
}
