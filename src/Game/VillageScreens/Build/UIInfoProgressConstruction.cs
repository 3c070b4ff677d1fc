/// <summary>All that is being built and raised, each with its ways to be done sooner. It opens when nothing more can be begun.</summary>
public sealed class UIInfoProgressConstruction : UIView
{
    SOConstruction _buildings = null!;
    Variable<int> varProgressConstruction = null!, varMaxProgressConstruction = null!;
    internal UIInfoConstructions build = null!, upgrade = null!;
    internal Label _txtCount = null!;
    /// <summary>Who waits looks up, and the others are at work.</summary>
    readonly FigureGraphic[] _builders = new FigureGraphic[MostBuilders];
    SceneObject _says = null!;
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
        // Beside many people the plots lie below what they say.
        var isFull = most > 2;
        _says.At(Align.UpperLeft, Math.Min(FirstBuilder + Math.Min(most, MostBuilders) * Step - 12, 550), -14);
        _plots[0].Size(isFull ? 150 : 214, isFull ? 150 : 214).At(Align.LowerRight, isFull ? -50 : -16, isFull ? -2 : 14);
        _txtCount.Text = busy < most ? Localisation.Get("Sites/Free", most - busy, most) : Localisation.Get("Sites/Busy", busy, most);
        for (var i = 1; i < _plots.Length; i++) _plots[i].Active = i < most - busy;
        BaseConstruction[] work = busy < most ? [.. Proposal.NextWork(_buildings).Take(_next.Length)] : [];
        foreach (var (place, row) in _next.Index()) row.Show(work.ElementAtOrDefault(place));
    }

    const int MostBuilders = 4;
    const float Yard = 270, FirstBuilder = 96, Step = 122;

    /// <summary>The builders in their yard.</summary>
    SceneObject People()
    {
        string[] who = ["0.3", "1.3", "0.6", "1.1"];
        var yard = Vignette.Build(928, Yard).Named("Builders").With(
            Plot("Generator", 150).At(Align.LowerRight, -232, -2).Keep(out _plots[1]), Plot("WoodCutter", 214).Keep(out _plots[0]));
        for (var i = 0; i < MostBuilders; i++)
        {
            _builders[i] = new FigureGraphic("Worker/0") { Skin = who[i], TakesTaps = false, IsRealTime = true, Skeleton = { Scale = new(-1.5f, 1.5f) } };
            yard.With(new SceneObject("Builder").Size(10, 10).With(_builders[i]).At(Align.LowerLeft, FirstBuilder + i * Step, 26));
        }
        return yard.With(Ui.Picture("Kit/Speech", "Says").Size(366, 124).With(Ui.Text("", 34, ink: true).Set<Label>(static text => (text.Wrap, text.MinSize) = (true, 24)).Keep(out _txtCount).Fill(22, 14, 22, 10), UIDialogItem.Tail(-90, Align.MiddleLeft, 4)).Keep(out _says));
    }

    static SceneObject Plot(string what, float size) => PanelParts.Icon($"Construction/{what}/Site", size).Set<Image>(static site => site.TakesTaps = false);

    [Template("Views/UIInfoProgressConstruction")]
    static SceneObject Build()
    {
        var view = new UIInfoProgressConstruction { build = new UIInfoBuildConstruction(), upgrade = new UIInfoUpgradeConstruction() };
        var list = new SceneObject("List").Size(900, 100).With(new ColumnLayout { Spacing = 16, ExpandsWidth = true }, new SizeFitter { Height = Fit.Preferred }).With(Section("Builds").With(view.build), Section("Raises").With(view.upgrade),
            Section("Next").With([.. view._next.Select(static row => row.Build())]), UIVip.Build(new UIVipInfoProgressConstruction()));
        var popup = Kit.Popup(view, "Building Sites", 1000, 1640, view.People().At(Align.UpperCenter), Ui.Box("Rows").Fill(0, 0, 0, Yard).With(Ui.Scroll(list)));
        view._content.Children[0].With(new FitsList { _list = list, _around = 144 + Yard, _least = 144 + Yard });
        return popup;
    }

    static SceneObject Section(string name) => new SceneObject(name).With(new ColumnLayout { Spacing = 16, ExpandsWidth = true });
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
        (_txtLack.Text, _txtLack.Color) = lack is null ? (!isNew && GainWords.OfNextTier(work) is { Length: > 0 } gain ? gain : Localisation.Get("Sites/Next"), PanelParts.Better) : (lack, Constant.NotEnough);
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
        const float height = 236, house = 184, left = house + 24, button = 290;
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
