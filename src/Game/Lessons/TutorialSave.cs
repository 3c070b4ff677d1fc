/// <summary>Lessons that the player has had.</summary>
public sealed class TutorialSave : BaseDataSave, IChangeMap
{
    public int CurTut;
    public int CurStep;
    public List<int> Complete = [];

    /// <summary>A lesson that was broken off begins anew.</summary>
    public override void ForceFix()
    {
        base.ForceFix();
        CurTut = CurStep = 0;
    }

    public override void Fix()
    {
        base.Fix();
        Complete ??= [];
        ForceFix();
        Repair();
        FixVersion(5, () => AddWhen(7000001, 7000002, 7000103, 7000003, 7000104, 7000004, 7000006, 7000106, 7000107, 7000007));
        Dirty();
    }

    public override void Clear()
    {
        base.Clear();
        Complete = [];
    }

    /// <summary>Lessons of maps that lie behind the player are no longer given.</summary>
    public void ChangeMap(int from, int to)
    {
        for (var map = from; map < to; map++) Add(Constant.TutorialMap.GetValueOrDefault(map, []));
        Fix();
    }

    /// <summary>Parts of a lesson count only together: those without their main part begin anew, those that came later are taken as had.</summary>
    void Repair()
    {
        Without([4], 401);
        Without([30], 29);
        Without([30002], 30102);
        Without([30008], 30108);
        Without([30010], 30110, 31010);
        AddWhen(1000002, 1100002);
        AddWhen(18, 1801);
        AddWhen(19, 1901);
        Without([23], 2302);
        AddWhen(23, 2301);
        AddWhen(24, 2401);
        AddWhen(26, 2600);
        Without([3020003, 3000004, 3120005], 3000002, 3000006);
        AddWhen(3120005, 3000002);
        Without([3020003], 3000003, 3100003);
        Without([3000004], 3100004);
        Without([3120005], 3100005, 3010005, 3030005, 3110005, 3020005, 3000005);
        Without([40006], 41006);
        Without([6000006, 6000105, 6000005, 6000104, 6000003, 6000007], 6000002);
        Without([44], 4400);
        Without([400004], 400001, 400101, 400002, 400201, 400003, 400301);
        Without([500501], 510001, 510002);
        if (!Has(500003)) Without([500501], 500001, 500002, 500101, 500201);
        Without([5000], 5100);
        AddWhen(5100, 5001, 5002);
        Without([7000001], 7100001);
        Without([600401], 600001);
        if (!Has(600006)) AddWhen(600301, 600005);
        AddWhen(600401, 600006);
        AddWhen(600101, 600002);
        Without([600301], 600004);
        Without([7000003], 7000103);
        Without([7000004], 7000104);
        Without([7000006], 7000106);
        Without([7000007], 7000107);
        Without([800004], 800002);
        Without([5000001], 5100001);
        Without([5000003], 5000103);
        Without([5000004], 5000104);
        Without([5000006], 5000106);
        Without([5000007], 5000107);
        AddWhen(31005, 30003);
    }

    bool Has(int id) => Complete.Contains(id);

    /// <summary>Forgets lessons unless all that they need were had.</summary>
    void Without(int[] needed, params int[] ids)
    {
        if (needed.All(Has)) return;
        foreach (var id in ids) Complete.Remove(id);
    }

    void AddWhen(int done, params int[] ids)
    {
        if (Has(done)) Add(ids);
    }

    void Add(IEnumerable<int> ids)
    {
        foreach (var id in ids)
            if (!Has(id)) Complete.Add(id);
    }
}
