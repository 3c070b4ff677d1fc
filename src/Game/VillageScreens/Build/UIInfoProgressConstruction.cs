/// <summary>All that is being built and raised, each with its ways to be done sooner. It opens when nothing more can be begun.</summary>
public sealed class UIInfoProgressConstruction : UIView
{
    SOConstruction _buildings = null!;
    Variable<int> varProgressConstruction = null!, varMaxProgressConstruction = null!;
    internal UIInfoConstructions build = null!, upgrade = null!;
    internal Label _txtCount = null!;
    /// <summary>Who waits looks up, and the others are at work.</summary>
    readonly FigureGraphic[] _builders = new FigureGraphic[MostBuilders];
    /// <summary>What is being built, as long as there is something.</summary>
    Image _site = null!;
    /// <summary>What a free builder could do.</summary>
    readonly UINextWork[] _next = [new(), new()];
    readonly TickData _tick = new(Segment.RealtimeUpdate, 1);
    BaseConstruction[] _offered = [];
    SceneObject _list = null!;

    public override void Show(object? data)
    {
        base.Show(data);
        _tick.Action = Count;
        _tick.Register();
        build.Enter();
        upgrade.Enter();
        Hear(varProgressConstruction, UpdateBuildQueue);
        Hear(varMaxProgressConstruction, UpdateBuildQueue);
        UpdateBuildQueue(0);
    }

    public override void Hide()
    {
        _tick.UnRegister();
        build.Exit();
        upgrade.Exit();
        base.Hide();
    }

    /// <summary>Goods come in while the player looks on. No row changes its place under his finger.</summary>
    void Count()
    {
        foreach (var row in _next) row.Renew();
    }

    void UpdateBuildQueue(int _)
    {
        var (busy, most) = (varProgressConstruction.Value, varMaxProgressConstruction.Value);
        for (var i = 0; i < _builders.Length; i++)
        {
            _builders[i].Object.Active = i < most;
            _builders[i].Animation = i >= most - busy ? "Hammer" : i == 0 ? "Wave" : "Look";
        }
        var site = _buildings.All.FirstOrDefault(static place => place.Save is { IsInBuild: true } or { IsInUpgrade: true });
        // Many people take its room.
        var size = most > 2 ? 210 : 380;
        _site.Object.Size(size, size).Active = site != null;
        if (site != null) _site.Sprite = Sprites.Find($"Construction/{site!.Entity.Type}/Site");
        var step = site != null ? Step : Math.Min(Apart, (Column - 2 * FirstBuilder) / Math.Max(1, most - 1));
        var first = site != null ? FirstBuilder : (Column - step * (most - 1)) / 2;
        for (var i = 0; i < _builders.Length; i++) _builders[i].Object.At(Align.LowerLeft, first + i * step, 50);
        BaseConstruction[] work = busy < most ? [.. NextWork.Of(_buildings, _offered).Take(_next.Length)] : [];
        // Whoever saves for something finds it again when another site is finished.
        if (work.Length > 0) _offered = work;
        _txtCount.Text = busy == most ? Localisation.Get("Sites/Busy", busy, most) : Localisation.Get(work.Length > 0 || busy == 0 ? "Sites/Free" : "Sites/Later", most - busy, most);
        foreach (var (place, row) in _next.Index()) row.Show(work.ElementAtOrDefault(place));
        Arrange();
    }

    /// <summary>Beside the yard the rows have its height to share.</summary>
    void Arrange() => SiteRow.Share(_list, WidePage.IsWide ? WideYard : 0);

    const int MostBuilders = 4;
    /// <summary>The window's rims with its head, and how high it may be.</summary>
    const float Around = 144, Highest = 1640;
    const float Column = 928, Yard = 700, WideYard = 840, Gap = 24, FirstBuilder = 120, Step = 172, Apart = 280;

    /// <summary>The builders in their yard. What they say stands in the sky.</summary>
    SceneObject People()
    {
        string[] who = ["4", "5", "4.1", "5.2"];
        var yard = Vignette.Build(Column, WideYard).Named("Builders")
            .With(PanelParts.Icon("Construction/WoodCutter/Site", 380).Set<Image>(static site => site.TakesTaps = false).At(Align.LowerRight, -16, 20).Keep(out _site));
        for (var i = 0; i < MostBuilders; i++)
        {
            _builders[i] = new FigureGraphic("Worker/0") { Skin = who[i], TakesTaps = false, IsRealTime = true, Skeleton = { Scale = new(-2.4f, 2.4f) } };
            yard.With(new SceneObject("Builder").Size(10, 10).With(_builders[i]));
        }
        return yard.With(Kit.Speech(620, 150, Ui.Text("", 48, ink: true).Keep(out _txtCount)).At(Align.UpperLeft, 40, -40));
    }

    [Template("Views/UIInfoProgressConstruction")]
    static SceneObject Build()
    {
        var view = new UIInfoProgressConstruction { build = new UIInfoBuildConstruction(), upgrade = new UIInfoUpgradeConstruction() };
        var list = new SceneObject("List").Size(900, 100).With(new ColumnLayout { Spacing = SiteRow.Gap, ExpandsWidth = true }, new SizeFitter { Height = Fit.Preferred })
            .Keep(out view._list).With(Section("Builds").With(view.build), Section("Raises").With(view.upgrade),
            new SceneObject("Next").With(new RowLayout { Spacing = SiteRow.Gap, ExpandsWidth = true }, new LayoutElement())
                .With([.. view._next.Select(static row => row.Build())]),
            UIVip.Build(new UIVipInfoProgressConstruction()));
        var rows = Ui.Box("Rows").With(Ui.Scroll(list));
        view.build.Arranged = view.upgrade.Arranged = view.Arrange;
        var yard = view.People().At(Align.UpperLeft);
        var popup = Kit.Popup(view, "Building Sites", Column + 72, Highest, yard, rows).SizedWhenWide(2 * Column + Gap + 72, Around + WideYard);
        var fits = new FitsList { _list = list };
        // What could be done stands below the yard or beside it.
        view._content.Children[0].With(fits, new WhenWide(isWide =>
        {
            rows.Fill(isWide ? Column + Gap : 0, 0, 0, isWide ? 0 : Yard + Gap);
            yard.Size(Column, isWide ? WideYard : Yard);
            fits._around = isWide ? Around : Around + Yard + Gap;
            (fits._least, fits._most) = isWide ? (Around + WideYard, Around + WideYard) : (Around + Yard, Highest);
            view.Arrange();
        }));
        return popup;
    }

    static SceneObject Section(string name) => new SceneObject(name).With(new ColumnLayout { Spacing = SiteRow.Gap, ExpandsWidth = true }, new LayoutElement());
}

/// <summary>Something that a free builder could begin, and how much of what it takes is there.</summary>
sealed class UINextWork : MonoEntity
{
    UIIconConstruction _icon = null!;
    Label _txtName = null!, _txtGain = null!, _txtStock = null!;
    ProgressBar _stock = null!;
    Image _good = null!, _ground = null!;
    readonly BeginButton _begin = new();
    BaseConstruction? _work;

    public void Show(BaseConstruction? what)
    {
        Object.Active = what != null;
        _work = what;
        if (what is not { } work) return;
        var (isNew, canBegin) = (work.Save.Lock, NextWork.CanBegin(work));
        _icon.Set(work);
        _icon._imgIcon!.Sprite = ConstructionLayout.LookOf(work, isNew ? 0 : work.Save.Tier + 1);
        _txtName.Text = BuildText.Next(work);
        _txtGain.Text = NextWork.Gain(work);
        _begin._word.Key = !canBegin ? "Go" : isNew ? "Build" : "Tier/Up";
        _ground.Sprite = Sprites.Find(canBegin ? "Kit/Button_Green" : "Kit/Button_Blue");
        // Of all that it takes, the good of which the most is missing says how far it is. When all is there, the button tells the price.
        var price = NextWork.Scarcest(work);
        _begin.ShowPrice(price is null ? work.NextPrice : null);
        _stock.Object.Active = price is not null;
        At(_ground.Object, price is null ? 142 : 96, 14);
        if (price is null) return;
        _stock.Value = (float)(price.Save.Value / price.Value);
        var (part, whole) = price.Save.Value.ShowOf(price.Value);
        (_good.Sprite, _txtStock.Text) = (Sprites.Find("Material", price.Type.ToIcon()), Localisation.Get("Mission/Of", part, whole));
    }

    public void Renew()
    {
        if (Object.Active) Show(_work);
    }

    void Begin()
    {
        if (_work == null) return;
        NextWork.Begin(_work);
        // Something else stands there now, perhaps a button that costs gems.
        Taps.Shared.Ignore(UIButtonNextMission.Glance);
    }

    static SceneObject At(SceneObject part, float height, float at)
    {
        part.Stretch(Align.LowerCenter, height, 2 * Edge).Rect.AnchoredPosition = new(0, at);
        return part;
    }

    const float Edge = 12;
    /// <summary>So high it is at least.</summary>
    internal const float Least = 500;

    /// <summary>The builders' drawing of it, what the village has of it, what is still missing, and the way there.</summary>
    internal SceneObject Build()
    {
        const float foot = 262;
        SceneObject Words(float size, float height, float at) => At(Ui.Text("", size, ink: true).Set<Label>(static text => text.MinSize = 26), height, at);
        _icon = new UIIconConstruction();
        var drawing = Vignette.Framed(0, 0, Ui.Still("Kit/Plan").At(Align.MiddleCenter),
            Ui.Still("ConstructionIcon/WoodCutter", "House").Set<Image>(house => (house.KeepsAspect, house.CutsShadow, _icon._imgIcon) = (true, true, house))
                .Fill(8, 4, 8, 4));
        return Ui.Picture("Kit/Recipe", "Work").With(new LayoutElement { FlexibleWidth = 1, PreferredHeight = Least }, this).With(
            drawing.With(_icon, new Button { Feedback = Feedback.Scale }).Fill(Edge, foot, Edge, Edge), Words(42, 50, 208).Keep(out _txtName),
            Words(34, 40, 170).Set<Label>(static gain => (gain.Color, gain.MinSize) = (PanelParts.Better, 22)).Keep(out _txtGain),
            At(Ui.Bar("Green", 100), 48, 116).Keep(out _stock).With(Ui.Text("", 34).Set<Label>(static text => text.MinSize = 26).Keep(out _txtStock).Fill(70, 4, 16, 2),
                PanelParts.Icon("Material/Wood", 80).Set<Image>(static good => good.TakesTaps = false).Keep(out _good).At(Align.MiddleLeft, -8, 4)),
            _begin.Build("Green", Begin, 300).Keep(out _ground).Named("Begin"));
    }
}

/// <summary>What a button says, and below it what that costs.</summary>
sealed class BeginButton
{
    /// <summary>So many goods fit there.</summary>
    const int Goods = 2;

    internal LocalisedLabel _word = null!;
    Label _price = null!;

    /// <summary>Whoever chooses between several things wants to know what each costs.</summary>
    public void ShowPrice(IReadOnlyList<MaterialData>? price)
    {
        _price.Text = string.Join("   ", (price ?? []).OrderByDescending(static good => good.Value).Take(Goods)
            .Select(static good => $"<sprite name=Material/{good.Type.ToIcon()}> {good.Value.Show()}"));
        _word.Object.Fill(12, _price.Text.Length > 0 ? 50 : 14, 12, 6);
    }

    public SceneObject Build(string color, Action act, float width) => Ui.Button(color, Ui.Box("Face").With(
        Ui.Term("Go", 38).Set<LocalisedLabel>(word => (_word, word.MinSize) = (word, 24)).Fill(12, 14, 12, 6),
        Ui.Text("", 36).Set<Label>(static price => price.MinSize = 22).Keep(out _price).Fill(8, 14, 8, 52)), act, width);
}
