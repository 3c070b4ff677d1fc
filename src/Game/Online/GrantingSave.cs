/// <summary>Features that the server has locked for this player.</summary>
public sealed class GrantingSave : BaseDataSave
{
    public List<Granting> Locked = [];

    public override void Fix()
    {
        base.Fix();
        Locked ??= [];
    }

    public void Login(LoginResponse response) => Set(response.Granting);

    /// <summary>Replaces the list by names joined with commas. Names that nobody knows are left out.</summary>
    public void Set(string? granting)
    {
        if (granting is null) return;
        if (Locked.Count > 0) Dirty();
        Locked.Clear();
        Lock(granting.Split(',').Where(name => Read.TryMember<Granting>(name, out _)).Select(Read.Member<Granting>));
    }

    public void Update(GrantingData granting)
    {
        Lock(granting.Lock);
        Unlock(granting.Unlock);
    }

    public void Unlock(IEnumerable<Granting> granting)
    {
        foreach (var feature in granting)
            if (Locked.Remove(feature)) Dirty();
    }

    void Lock(IEnumerable<Granting> granting)
    {
        foreach (var feature in granting)
        {
            if (Locked.Contains(feature)) continue;
            Locked.Add(feature);
            Dirty();
        }
    }
}
