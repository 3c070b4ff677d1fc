namespace Brindlemoor.Game;

/// <summary>What a building makes in a minute, and what it uses up for that.</summary>
public sealed record MinuteOfWork(MaterialData? Made, IReadOnlyList<MaterialData> Used)
{
    /// <summary>A boost gives more of what is made for the same goods.</summary>
    public bool CanBeBoosted { get; init; }

    /// <summary>Lets it work for so long. Without enough to work with it makes less.</summary>
    public void Go(double minutes, double boost = 1)
    {
        var goods = DataManager.Save.MaterialProduct;
        var share = Used.Aggregate(1.0, (least, part) => Math.Min(least, goods.GetMaterial(part.Type).Value / (part.Value * minutes)));
        if (share <= 0) return;
        foreach (var part in Used) goods.Subtract(Part(part));
        if (Made is { } made) goods.Increase(Part(made, CanBeBoosted ? boost : 1));

        MaterialData Part(MaterialData amount, double times = 1) => new() { Type = amount.Type, Value = amount.Value * minutes * share * times };
    }
}

/// <summary>Notes what the village does in a minute when the player leaves it.</summary>
public sealed class SOVillageWork : SOEntity
{
    SOConstruction _construction = null!;
    SOConstructionTrackingConsumption _consumption = null!;
    Event evtKillAll = null!;
    /// <summary>By good; with the people who worked on it, or with as many as there could be.</summary>
    readonly Dictionary<(MaterialType, bool Max), double> _worth = [];
    List<MaterialData> _skipped = [];

    /// <summary>One entry for each building that makes or burns something. It stays until the next time.</summary>
    public IReadOnlyList<MinuteOfWork> Minute { get; private set; } = [];

    public override void Enter()
    {
        base.Enter();
        Hear(evtKillAll, Note);
    }

    /// <summary>What a minute's work on a good was worth: rewards that are won elsewhere can hold some.</summary>
    public double WorthOf(MaterialType type, bool max) => _worth.GetValueOrDefault((type, max));

    /// <summary>What comes at once when so many minutes are skipped. Between fights the village is as the player left it.</summary>
    public List<MaterialData> Skip(double minutes)
    {
        if (SOConstruction.Instance is not { IsGone: false } buildings)
        {
            var noted = _skipped.Clone();
            noted.Multiply(minutes);
            return noted;
        }
        var goods = buildings.GetProducts(minutes, DataManager.Live.Config.TimeMachine_Rate, true);
        // Whoever buys time is there while it passes.
        if (goods.Find(static good => good.Type == MaterialType.Meat) is { } meat && buildings.GetConstructionProduce(meat.Type) is { } lodge) meat.Multiply(WorkShare.InPlay(lodge));
        return goods;
    }

    void Note()
    {
        NoteWorth();
        _skipped = Skip(1);
        Minute = [.. _construction.All.Where(building => building.Entity.Type != ConstructionType.Canteen && _consumption.IsTrackingConstruction(building))
            .Select(Note).Where(work => work.Made is not null || work.Used.Count > 0)];
    }

    void NoteWorth()
    {
        _worth.Clear();
        foreach (var type in _construction.All.Select(static building => building.Entity.Product?.Type).OfType<MaterialType>().Distinct())
            foreach (var max in new[] { false, true }) _worth[(type, max)] = MinuteProduction.Of(type, 1, max);
    }

    MinuteOfWork Note(BaseConstruction building)
    {
        // Nobody works all day long.
        var share = WorkShare.Of(building);
        var made = _construction.GetProduct(building, 1, 1, false);
        var used = _construction.GetConsumption(building, 1, 1, false) ?? [];
        var pace = building is FurnaceConstruction ? share : share * _construction.CalmPace;
        made?.Multiply(pace);
        used.Multiply(pace);
        return new(made is { Value: > 0 } ? made : null, [.. used.Where(static part => part.Value > 0)]) { CanBeBoosted = Constant.CanX2Boost(building.Entity.Type) };
    }
}

/// <summary>The village works on while the player fights, as if he were at home. Only the time that he plays counts: when he really goes, he is away.</summary>
public sealed class SOVillageWorksOn : SOEntity
{
    const double BookedSeconds = 30, LongestFrame = 1;

    SOVillageWork _work = null!;
    readonly TickData _tick = new(Segment.RealtimeUpdate);
    double _seconds;

    public override void Enter()
    {
        base.Enter();
        _seconds = 0;
        _tick.Action = Count;
        _tick.Register();
    }

    public override void Exit()
    {
        _tick.UnRegister();
        Book();
        base.Exit();
    }

    void Count()
    {
        _seconds += Math.Min(Time.RealDelta, LongestFrame);
        if (_seconds >= BookedSeconds) Book();
    }

    /// <summary>A boost can end in the middle of what is booked.</summary>
    double Boost
    {
        get
        {
            var boosted = Math.Clamp(_seconds + Math.Min(0, DataManager.Save.Boost.TimeDuration.TotalSeconds), 0, _seconds);
            return 1 + (DataManager.Live.Config.Boost_XValue - 1) * boosted / _seconds;
        }
    }

    void Book()
    {
        if (_seconds == 0) return;
        foreach (var work in _work.Minute) work.Go(_seconds / 60, Boost);
        DataManager.Save.OfflineNormal.Postpone(_seconds);
        DataManager.Save.Temperature.Pass(_seconds);
        _seconds = 0;
    }
}
