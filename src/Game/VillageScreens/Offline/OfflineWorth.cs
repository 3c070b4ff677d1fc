namespace Brindlemoor.Game;

/// <summary>What the village's work was good for: what can be begun now and couldn't before, or else for how long the fire burns on it.</summary>
sealed class OfflineWorth : MonoEntity
{
    internal const float High = 104;
    /// <summary>Houses are drawn with room for their smoke: here they may look out above.</summary>
    const float Look = 124, Room = 92;
    const int Most = 2;

    readonly (SceneObject Whole, Image Look, Label Name)[] _works = new (SceneObject, Image, Label)[Most];
    Label _says = null!;
    int _count;

    internal static SceneObject Build(out OfflineWorth worth)
    {
        var made = worth = new OfflineWorth();
        for (var i = 0; i < Most; i++)
            made._works[i].Whole = Ui.Row(10, Ui.Box("Look").Room(Room, Room).With(PanelParts.Icon("Kit/Round", Look).Keep(out made._works[i].Look).At(Align.LowerCenter)),
                Ui.Text("", 36, ink: true).Set<Label>(static text => text.MinSize = 26).With(new LayoutElement { MaxWidth = 330 }).Keep(out made._works[i].Name));
        return Ui.Picture("Kit/Well_Gift", "Worth").Size(10, High)
            .With(made, new RowLayout { Padding = new Edges(30, 4, 30, 6), Spacing = 22, Align = Align.MiddleCenter }, new SizeFitter { Width = Fit.Preferred })
            .With(Ui.Text("", 40, ink: true).Set<Label>(static text => text.Color = PanelParts.Better).Keep(out made._says)).With([.. made._works.Select(static work => work.Whole)]);
    }

    /// <param name="isPlenty">They pay for all that is still asked for in this village.</param>
    public void Show(IReadOnlyList<LootData> gains, bool isPlenty)
    {
        var goods = gains.Select(static gain => gain.Data).OfType<MaterialData>().Where(static good => good.Value > 0).ToDictionary(static good => good.Type, static good => good.Value);
        var works = !isPlenty && SOConstruction.Instance is { } buildings ? Paid(buildings, goods) : [];
        foreach (var (i, work) in _works.Index())
        {
            if (i >= works.Count) continue;
            work.Look.Sprite = ConstructionLayout.LookOf(works[i], works[i].Save.Lock ? 0 : works[i].Save.Tier + 1);
            work.Name.Text = BuildText.Next(works[i]);
        }
        _count = works.Count;
        _says.Text = isPlenty ? Localisation.Get("Offline/Enough") : works.Count > 0 ? Localisation.Get("Offline/Pays") : Fuel(goods);
        Object.Active = _says.Text.Length > 0;
    }

    /// <summary>Two are too wide for an upright window.</summary>
    public void Shape(bool isWide)
    {
        foreach (var (i, work) in _works.Index()) work.Whole.Active = i < Math.Min(_count, isWide ? Most : 1);
    }

    /// <summary>What matters most first, and only what can be paid together.</summary>
    static List<BaseConstruction> Paid(SOConstruction buildings, Dictionary<MaterialType, double> gains)
    {
        var spent = new Dictionary<MaterialType, double>();
        List<BaseConstruction> paid = [];
        foreach (var work in NextWork.Of(buildings, []).Where(static work => !work.NextPrice.IsEnough()))
        {
            if (paid.Count == Most || !work.NextPrice.All(good => good.Save.Value + gains.GetValueOrDefault(good.Type) - spent.GetValueOrDefault(good.Type) >= good.Value)) continue;
            paid.Add(work);
            foreach (var good in work.NextPrice) spent[good.Type] = spent.GetValueOrDefault(good.Type) + good.Value;
        }
        return paid;
    }

    /// <summary>In the village's own days.</summary>
    static string Fuel(Dictionary<MaterialType, double> gains)
    {
        if (SOConstruction.Instance?.GetOnly(ConstructionType.Furnace) is not FurnaceConstruction { Save.Lock: false } fire || fire.BurntInAMinute(fire.Lit) is not { Value: > 0 } burnt) return "";
        var days = gains.GetValueOrDefault(burnt.Type) / burnt.Value / (SOTimeModel.MinutesOfDay * DataManager.Live.Config.Time_SecondsGameMinutesInGame / 60);
        return days >= 2 ? Localisation.Get("Offline/Fuel", Math.Floor(days)) : "";
    }
}
