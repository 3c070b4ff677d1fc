/// <summary>All that is being built and raised, each with its ways to be done sooner. It opens when nothing more can be begun.</summary>
public sealed class UIInfoProgressConstruction : UIView
{
    SOConstruction _buildings = null!;
    Variable<int> varProgressConstruction = null!, varMaxProgressConstruction = null!;
    internal UIInfoConstructions build = null!, upgrade = null!;
    internal Label _txtCount = null!;
    /// <summary>Who waits looks up, and the others are at work.</summary>
    readonly FigureGraphic[] _builders = new FigureGraphic[MostBuilders];
    /// <summary>A plot for each builder who is free.</summary>
    readonly SceneObject[] _plots = new SceneObject[2];
    /// <summary>What a free builder could do.</summary>
    readonly UINextWork[] _next = [new(), new(), new()];

    public override void Show(object? data)
    {
        base.Show(data);
        build.Enter();
        upgrade.Enter();
        Hear(varProgressConstruction, UpdateBuildQueue);
        Hear(varMaxProgressConstruction, UpdateBuildQueue);
        UpdateBuildQueue(0);
    }

    public override void Hide()
    {
        build.Exit();
        upgrade.Exit();
        base.Hide();
    }

    void UpdateBuildQueue(int _)
    {
        var (busy, most) = (varProgressConstruction.Value, varMaxProgressConstruction.Value);
        for (var i = 0; i < _builders.Length; i++)
        {
            _builders[i].Object.Active = i < most;
            _builders[i].Animation = i >= most - busy ? "Hammer" : i == 0 ? "Wave" : "Look";
        }
        // Many people take the room of the plots.
        var (isFull, plot) = (most > 2, most > 2 ? 260 : 380);
        _plots[0].Size(plot, plot);
        _txtCount.Text = busy < most ? Localisation.Get("Sites/Free", most - busy, most) : Localisation.Get("Sites/Busy", busy, most);
        for (var i = 1; i < _plots.Length; i++) _plots[i].Active = !isFull && i < most - busy;
        BaseConstruction[] work = busy < most ? [.. Proposal.NextWork(_buildings).Take(_next.Length)] : [];
        foreach (var (place, row) in _next.Index()) row.Show(work.ElementAtOrDefault(place));
    }

    const int MostBuilders = 4;
    /// <summary>The window's rims with its head, and how high it may be.</summary>
    const float Around = 144, Highest = 1640;
    const float Column = 928, Yard = 700, Gap = 24, FirstBuilder = 120, Step = 172;

    /// <summary>The builders in their yard. What they say stands in the sky.</summary>
    SceneObject People()
    {
        string[] who = ["0.3", "1.3", "0.6", "1.1"];
        var yard = Vignette.Build(Column, Yard).Named("Builders").With(
            Plot("Generator", 250).At(Align.LowerRight, -318, 110).Keep(out _plots[1]), Plot("WoodCutter", 380).At(Align.LowerRight, -16, 20).Keep(out _plots[0]));
        for (var i = 0; i < MostBuilders; i++)
        {
            _builders[i] = new FigureGraphic("Worker/0") { Skin = who[i], TakesTaps = false, IsRealTime = true, Skeleton = { Scale = new(-2.4f, 2.4f) } };
            yard.With(new SceneObject("Builder").Size(10, 10).With(_builders[i]).At(Align.LowerLeft, FirstBuilder + i * Step, 50));
        }
        return yard.With(Ui.Picture("Kit/Speech", "Says").Size(620, 150).With(Ui.Text("", 48, ink: true).Set<Label>(static text => (text.Wrap, text.MinSize) = (true, 30)).Keep(out _txtCount).Fill(28, 16, 28, 12), UIDialogItem.Tail(0, Align.LowerLeft, 130, 4)).At(Align.UpperLeft, 40, -40));
    }

    static SceneObject Plot(string what, float size) => PanelParts.Icon($"Construction/{what}/Site", size).Set<Image>(static site => site.TakesTaps = false);

    [Template("Views/UIInfoProgressConstruction")]
    static SceneObject Build()
    {
        var view = new UIInfoProgressConstruction { build = new UIInfoBuildConstruction(), upgrade = new UIInfoUpgradeConstruction() };
        var list = new SceneObject("List").Size(900, 100).With(new ColumnLayout { Spacing = 16, ExpandsWidth = true }, new SizeFitter { Height = Fit.Preferred }).With(Section("Builds").With(view.build), Section("Raises").With(view.upgrade),
            Section("Next").With([.. view._next.Select(static row => row.Build())]), UIVip.Build(new UIVipInfoProgressConstruction()));
        var rows = Ui.Box("Rows").With(Ui.Scroll(list));
        var popup = Kit.Popup(view, "Building Sites", Column + 72, Highest, view.People().At(Align.UpperLeft), rows).SizedWhenWide(2 * Column + Gap + 72, Around + Yard);
        var fits = new FitsList { _list = list };
        // What could be done stands below the yard or beside it.
        view._content.Children[0].With(fits, new WhenWide(isWide =>
        {
            rows.Fill(isWide ? Column + Gap : 0, 0, 0, isWide ? 0 : Yard + Gap);
            fits._around = isWide ? Around : Around + Yard + Gap;
            (fits._least, fits._most) = (Around + Yard, isWide ? Around + Yard : Highest);
        }));
        return popup;
    }

    static SceneObject Section(string name) => new SceneObject(name).With(new ColumnLayout { Spacing = 16, ExpandsWidth = true }, new LayoutElement());
}

/// <summary>Something that a free builder could begin, with its price.</summary>
sealed class UINextWork : MonoEntity
{
    UIIconConstruction _icon = null!;
    Label _txtName = null!, _txtLack = null!;
    Image _begin = null!;
    LocalisedLabel _txtBegin = null!;
    UIRequireList _price = null!;
    BaseConstruction? _work;

    public void Show(BaseConstruction? what)
    {
        Object.Active = what != null;
        _work = what;
        if (what is not { } work) return;
        var (isNew, canBegin) = (work.Save.Lock, Proposal.CanBegin(work));
        _icon.Set(work);
        _icon._imgIcon!.Sprite = ConstructionLayout.LookOf(work, isNew ? 0 : work.Save.Tier + 1);
        _txtName.Text = BuildText.Next(work);
        var lack = BuildText.Lack(work.NextPrice);
        // What is missing stands in the price, too: what it is good for says more.
        var gain = isNew ? Proposal.NewFrom(work) : GainWords.OfNextTier(work);
        (_txtLack.Text, _txtLack.Color) = gain.Length > 0 ? (gain, PanelParts.Better) : lack is null ? (Localisation.Get("Sites/Next"), PanelParts.Better) : (lack, Constant.NotEnough);
        _txtBegin.Key = !canBegin ? "Go" : isNew ? "Build" : "Tier/Up";
        _price.Set(work.NextPrice, TimeSpan.Zero);
        _begin.Sprite = Sprites.Find(canBegin ? "Kit/Button_Green" : "Kit/Button_Blue");
    }

    void Begin()
    {
        if (_work != null) Proposal.Lead(_work);
    }

    internal SceneObject Build()
    {
        const float height = 222, house = 196, left = house + 24, button = 290;
        SceneObject Words(float size, float top) => Ui.Text("", size, ink: true).Set<Label>(static text => (text.Align, text.MinSize) = (TextAlign.Start, 22)).At(Align.UpperLeft, left, top).Size(900 - left - button, 50);
        // Four goods stand in one row.
        _price = new UIRequireList { Room = 900 - left - 16 };
        return Ui.Picture("Kit/Well", "Work").With(this).Size(900, height).With(new LayoutElement { PreferredHeight = height, FlexibleWidth = 1 }).With(
            PanelParts.Building(out _icon, house).Set<Image>(static ground => ground.Sprite = Sprites.Find("Kit/Yard")).Set<UIIconConstruction>(static icon => icon._imgIcon!.CutsShadow = true).At(Align.MiddleLeft, 12),
            Words(38, -18).Keep(out _txtName), Words(32, -66).Keep(out _txtLack),
            _price.Build().At(Align.LowerLeft, left, 20),
            Ui.Button("Green", Ui.Term("Build", 38).Keep(out _txtBegin).At(Align.MiddleCenter, 0, 4), Begin).Keep(out _begin).Named("Begin").At(Align.UpperRight, -16, -16));
    }
}
