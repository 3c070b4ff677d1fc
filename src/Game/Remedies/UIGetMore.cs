using Brindlemoor.Game;

/// <summary>
/// Says what is missing and lists the ways to it, with what the shop has against it below. It closes by itself as soon as there is enough, or when it
/// has nothing to offer. Whoever opens it asks <see cref="GetMore"/>.
/// </summary>
public abstract partial class UIGetMoreBase : UIView
{
    const int CountersOrder = 101;

    [Asset("evtShowView")] Event<UIView> _showPopup = null!;
    Event<UIView> _evtHideView = null!;
    Event<int> _evtBuildDoneConstruction = null!;
    internal SceneObject _scene = null!, _window = null!;
    internal LocalisedLabel _title = null!;
    internal LackSpeech _says = null!;
    internal UIRequireList _price = null!;
    internal UIRequireHeroFragment _pieces = null!;
    internal UIReward _reward = null!;
    internal SolutionList _ways = null!;
    internal ShopPanel[] _panels = [];
    internal ScrollView _scroll = null!;
    DataGetMore? _data;
    ShownCounters? _counters;

    public IReadOnlyList<UISolutionSurvivorItemBase> Rows => _ways.Rows;
    internal List<LootData> Missing => _data is { } lack ? GetMore.MissingTo(lack) : [];

    public override void Show(object? data)
    {
        base.Show(data);
        _data = data as DataGetMore;
        if (!Renew()) return;
        _scroll.VerticalPosition = 1;
        PointAtFirst();
        Hear(_showPopup, OnShowPopup);
        Hear(_evtHideView, OnHideView);
        Hear<MaterialType>(EventID.MaterialChange, OnMaterialChange);
        Hear<int>(EventID.ChangeHeroFragment, OnFragmentChange);
        Hear(EventID.GamePurchaseSuccess, OnTaken);
        Hear(EventID.WorkerSpawn, OnTaken);
        Hear(_evtBuildDoneConstruction, _ => OnTaken());
        if (_counters is not null || UIMainFix.Current is not { } strip) return;
        _counters = strip.Show(CountersOrder, FixType.Gem);
        if (_data!.TypeGetMore == TypeGetMore.NotEnoughGem) strip.HighLight(FixType.Gem);
    }

    public override void Hide()
    {
        // The shop, for which it makes room, may have shown its own already.
        if (_counters is not null) UIMainFix.Current?.Clear(_counters);
        _counters = null;
        _ways.Clear();
        _reward.Clear();
        foreach (var panel in _panels) panel.Hide();
        base.Hide();
    }

    /// <summary>Lists what helps now. False when nothing does, or nothing has to: then it closes.</summary>
    bool Renew()
    {
        if (_data is not { } lack || GetMore.IsSolved(lack) || !GetMore.Helps(lack))
        {
            Hide();
            return false;
        }
        _ways.Set(Solutions.For(lack));
        foreach (var panel in _panels) panel.Show(lack);
        var missing = Missing;
        _price.Set(Listed(missing), TimeSpan.Zero);
        // In two rows they are smaller.
        _price.Transform.LocalScale = new Vector3(_price.Count > 3 ? 0.68f : 1);
        TellMissing(missing);
        var only = missing is [{ Data: MaterialData good }] ? good : null;
        (_title.Arguments, _title.Key) = (only is null ? [] : [only.Type.ToNameText()],
            lack.TypeGetMore == TypeGetMore.NotEnoughVillager ? "Get/People" : only is null ? "Get More" : "Get/Good");
        _pieces.Object.Active = missing is [{ Data: HeroFragmentData }];
        if (missing is [{ Data: HeroFragmentData pieces }]) _pieces.Set(pieces);
        _reward.Set(missing.Where(static loot => loot.Data is not (MaterialData or HeroFragmentData)));
        _window.Rect.Size = new(Width, Math.Min(Frame + LackSpeech.High + Gap + _ways.Size + _panels.Sum(static panel => panel.Height), MaxHeight));
        return true;
    }

    /// <summary>A single good is told in words.</summary>
    static MaterialData[] Listed(List<LootData> missing) => missing.Count > 1 ? [.. missing.Select(static loot => loot.Data).OfType<MaterialData>()] : [];

    /// <summary>Whoever can wait needs nothing of all this. Two rows of goods leave no room for it.</summary>
    void TellMissing(List<LootData> missing)
    {
        if (missing.Count == 0)
        {
            _says.Say(Localisation.Get(Solutions.CanMove(_data?.Data as BaseConstruction) ? "Missing/AllBusy" : "Missing/AllBusyBed"));
            return;
        }
        var wait = missing.Count > 3 || GetMore.Wait(missing) is not { } soon
            ? "" : Localisation.Get(missing.Exists(GetMore.IsMostlyBurnt) ? "Missing/SoonFire" : missing.Exists(GetMore.IsMostlyUsed) ? "Missing/SoonUsed" : "Missing/Soon",
                soon.TotalMinutes < 90 ? Localisation.Get("TimeMachine/Minutes", soon.TotalMinutes) : GoodsPace.Last(soon));
        _says.Need(missing is [{ Data: MaterialData good }] ? new() { Type = good.Type, Value = good.Value - good.Save.Value } : null, wait);
        _price.Object.At(Align.MiddleCenter, 0, wait.Length > 0 ? LackSpeech.Between : LackSpeech.Below);
    }

    /// <summary>What was taken can't be had again, a house that stands isn't built once more, and whoever has moved in looks for work.</summary>
    void OnTaken() => Renew();

    /// <summary>Who is here for the first time is shown what a way is.</summary>
    void PointAtFirst()
    {
        var lessons = TutorialManager.Instance;
        if (!lessons.Save.IsAt(Lesson.GetMore, 2)) return;
        if (Rows.FirstOrDefault(static row => row.BtnGo.Active) is { } way) game.tutorial.Manager.UI?.PointAt(way.BtnGo);
        else lessons.Complete(Lesson.GetMore);
    }

    /// <summary>The shop has everything that this popup could offer, and at a building nobody looks for gems any more.</summary>
    void OnShowPopup(UIView view)
    {
        if (view is UIMarket || view is UIUpgradeConstruction && _data is { TypeGetMore: TypeGetMore.NotEnoughGem }) Hide();
    }

    /// <summary>A time machine or a chest may have brought some of it.</summary>
    void OnHideView(UIView view)
    {
        if (view is UIInfoTimeMachine or UIOpenChest) Renew();
    }

    void OnMaterialChange(MaterialType type)
    {
        var missing = Missing;
        if (_data is { } lack && GetMore.IsSolved(lack))
        {
            // Whoever is shown something here sees it to its end.
            if (DataManager.Save.Tutorial.CurTut == 0) Hide();
        }
        else if (Listed(missing).Length != _price.Count) Renew();
        else
        {
            _price.Check();
            TellMissing(missing);
        }
    }

    void OnFragmentChange(int hero)
    {
        if (_data is not { Data: HeroFragmentData part } lack || part.Hero != hero) return;
        if (GetMore.IsSolved(lack)) Hide();
        else _pieces.UpdateUI();
    }
}

/// <summary>The ways to everything but gems.</summary>
public sealed partial class UIGetMore : UIGetMoreBase;

/// <summary>The ways to gems.</summary>
public sealed partial class UIGetMoreGem : UIGetMoreBase;
