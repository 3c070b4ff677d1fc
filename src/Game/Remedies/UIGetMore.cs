using Brindlemoor.Game;

/// <summary>
/// Says what is missing and lists every way to it. It closes by itself as soon as there is enough, or when it has nothing to
/// offer. Whoever opens it asks <see cref="GetMore"/>.
/// </summary>
public abstract partial class UIGetMoreBase : UIView
{
    const int CountersOrder = 101;

    [Asset("evtShowView")] Event<UIView> _showPopup = null!;
    internal Label _txtComing = null!, _txtShort = null!, _txtHave = null!;
    internal Image _picture = null!;
    internal ProgressBar _bar = null!;
    internal SceneObject _missing = null!, _good = null!, _window = null!;
    /// <summary>Who misses it, in the village's square, and the thing itself.</summary>
    internal SceneObject _scene = null!, _thing = null!;
    internal FigureGraphic _asker = null!;
    internal UIRequireList _price = null!;
    internal UIReward _reward = null!;
    internal SolutionList _ways = null!;
    internal ScrollView _scroll = null!;
    internal LocalisedLabel _title = null!;
    DataGetMore? _data;
    ShownCounters? _counters;

    public IReadOnlyList<UISolutionSurvivorItemBase> Rows => _ways.Rows;
    internal List<LootData> Missing => _data is { } lack ? GetMore.MissingTo(lack) : [];

    public override void Show(object? data)
    {
        base.Show(data);
        _data = data as DataGetMore;
        if (_data is not { } lack || !Renew()) return;
        _scroll.VerticalPosition = 1;
        PointAtFirst();
        Hear(_showPopup, OnShowPopup);
        Hear<MaterialType>(EventID.MaterialChange, OnMaterialChange);
        Hear<int>(EventID.ChangeHeroFragment, OnFragmentChange);
        Hear(EventID.GamePurchaseSuccess, OnTaken);
        if (lack.TypeGetMore != TypeGetMore.NotEnoughGem || _counters is not null || UIMainFix.Current is not { } strip) return;
        _counters = strip.Show(CountersOrder, FixType.Gem);
        strip.HighLight(FixType.Gem);
    }

    public override void Hide()
    {
        // The shop, for which it makes room, may have shown its own already.
        if (_counters is not null) UIMainFix.Current?.Clear(_counters);
        _counters = null;
        _ways.Clear();
        _reward.Clear();
        base.Hide();
    }

    /// <summary>Lists what helps now. False when nothing does, or nothing has to: then it closes.</summary>
    bool Renew()
    {
        if (_data is not { } lack || GetMore.IsSolved(lack) || Solutions.For(lack) is not { Count: > 0 } ways)
        {
            Hide();
            return false;
        }
        _ways.Set(ways);
        ShowMissing(GetMore.MissingTo(lack), lack.TypeGetMore == TypeGetMore.NotEnoughVillager);
        return true;
    }

    /// <summary>What was taken can't be had again.</summary>
    void OnTaken() => Renew();

    void ShowMissing(List<LootData> missing, bool isWorker)
    {
        var goods = missing.Select(static loot => loot.Data).OfType<MaterialData>().ToArray();
        var single = missing.Count == 1 && goods.Length == 1 ? goods[0] : null;
        _price.Set(single is null ? goods : [], TimeSpan.Zero);
        _reward.Set(missing.Where(static loot => loot.Data is not MaterialData));
        _title.Arguments = [single?.Type.ToNameText()];
        _title.Key = isWorker ? "Missing/Worker" : single is null ? "Get More" : "Get/Good";
        (_good.Active, _missing.Active) = (single is not null || isWorker, single is null && missing.Count > 0);
        (_thing.Active, _scene.Active) = (goods.Length > 0 || isWorker, _good.Active || _missing.Active);
        if (goods.Length > 0) _picture.Sprite = Sprites.Find($"Material/{goods[0].Type.ToIcon()}");
        if (single is not null) ShowGood(single);
        else if (isWorker) ShowPeople();
        var above = _scene.Active ? Scene + Gap : 0;
        _scroll.Object.Fill(top: above);
        _window.Rect.Size = new(Width, Math.Min(Frame + above + _ways.Size, MaxHeight));
    }

    void ShowPeople()
    {
        var people = DataManager.Save.Worker.Alive.Count;
        _picture.Sprite = Sprites.Find("CommonIcon/Worker_On");
        (_txtShort.Text, _txtComing.Text) = (Localisation.Get("Missing/AllBusy"), Localisation.Get("Attributes/NoBed"));
        (_txtHave.Text, _bar.Value) = ($"{people}/{people}", 1);
    }

    void ShowGood(MaterialData good)
    {
        var have = good.Save.Value;
        var (part, whole) = Math.Floor(have).ShowOf(good.Value);
        var missing = Math.Max(1, good.Value - Math.Floor(have)).ShowCount();
        _txtShort.Text = _data?.For is { } place ? Localisation.Get("Missing/For", BuildText.Name(place.Entity), missing, good.Type.ToNameText(missing)) : BuildText.Lack(good.Type, missing);
        (_txtHave.Text, _bar.Value) = ($"{part}/{whole}", (float)(Math.Floor(have) / good.Value));
        // Gems and elixirs are found, not made.
        _txtComing.Text = good.Type switch
        {
            MaterialType.Gem => Localisation.Get("Missing/Gems"),
            MaterialType.YellowStar => Localisation.Get(Solutions.KnowsJar ? "Missing/LevelElixirDrips" : "Missing/LevelElixir"),
            MaterialType.RedStar => Localisation.Get("Missing/StarElixir"),
            _ => Coming(good),
        };
    }

    /// <summary>When there is enough by itself; too far off, how fast it is made.</summary>
    string Coming(MaterialData good)
    {
        if (SOConstruction.Instance!.GetOnly(ConstructionType.Canteen) is CanteenConstruction { MealsToCook: > 0 and var meals } canteen && canteen.Supply == good.Type)
            return Localisation.Get("Remedy/MealsFirst", meals);
        if (Arrival.Of(good) is { } wait) return Localisation.Get("Remedy/EnoughIn", wait.Show());
        var (day, night) = (GoodsPace.AtWork(good.Type), GoodsPace.ByNight(good.Type));
        // What the day brings the night may take again.
        return day <= 0 ? NoneComing(good.Type) : night < 0 ? Localisation.Get("Remedy/DayAndNight", GoodsPace.Change(day), GoodsPace.Change(night)) : GoodsPace.Change(day);
    }

    static string NoneComing(MaterialType good) =>
        SOConstruction.Instance!.GetConstructionsProduce(good).Find(UIPickWorkerManagement.IsEmpty) is { } empty ? Localisation.Get("Remedy/NobodyAt", BuildText.Name(empty.Entity)) : Localisation.Get("Remedy/NoneComing", good.ToNameText());

    /// <summary>Who is here for the first time is shown what a way is.</summary>
    void PointAtFirst()
    {
        var lessons = TutorialManager.Instance;
        if (!lessons.Save.IsAt(Lesson.GetMore, 2)) return;
        if (Rows.FirstOrDefault(static row => row.BtnGo.Active) is { } way) game.tutorial.Manager.UI?.PointAt(way.BtnGo);
        else lessons.GiveUp(Lesson.GetMore, "no way leads anywhere");
    }

    /// <summary>The shop has everything that this popup could offer.</summary>
    void OnShowPopup(UIView view)
    {
        if (view.GetType().Name == "UIMarket") Hide();
    }

    void OnMaterialChange(MaterialType type)
    {
        if (_data is not { } lack) return;
        if (GetMore.IsSolved(lack)) Hide();
        else if (_good.Active && GetMore.MissingTo(lack) is [{ Data: MaterialData good }] && good.Type == type) ShowGood(good);
        else _price.Check();
    }

    void OnFragmentChange(int hero)
    {
        if (_data is { Data: HeroFragmentData part } lack && part.Hero == hero && GetMore.IsSolved(lack)) Hide();
    }
}

/// <summary>The ways to everything but gems.</summary>
public sealed partial class UIGetMore : UIGetMoreBase;

/// <summary>The ways to gems.</summary>
public sealed partial class UIGetMoreGem : UIGetMoreBase;
