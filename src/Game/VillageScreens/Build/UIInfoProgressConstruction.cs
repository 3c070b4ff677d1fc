/// <summary>All that is being built and raised, each with its ways to be done sooner. It opens when nothing more can be begun.</summary>
public sealed class UIInfoProgressConstruction : UIView
{
    const float Slot = 92;
    static readonly Template Free = new("UI/InfoConstruction/Free", static () => Ui.Picture("Kit/Well", "Free").Size(300, Slot).With(new LayoutElement { PreferredHeight = Slot, FlexibleWidth = 1 })
        .With(Ui.Row(18, PanelParts.Icon("CommonIcon/Working", 56), PanelParts.Caption("Sites/Free", 36)).At(Align.MiddleCenter)));

    SOConstruction _buildings = null!;
    Variable<int> varProgressConstruction = null!, varMaxProgressConstruction = null!;
    internal UIInfoConstructions build = null!, upgrade = null!;
    internal Label _txtCount = null!;
    /// <summary>A place for each builder who has nothing to do.</summary>
    SceneObject _free = null!;
    /// <summary>And what he could do.</summary>
    internal SceneObject _next = null!;
    UIIconConstruction _iconNext = null!;
    Label _txtNext = null!, _txtLack = null!;
    Image _begin = null!;
    LocalisedLabel _txtBegin = null!;
    readonly List<SceneObject> _slots = [];
    BaseConstruction? _work;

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
        _txtCount.Text = Localisation.Get(busy < most ? "Sites/Some" : "Sites/Busy", busy, most);
        foreach (var slot in _slots) Pool.Shared.Despawn(slot);
        _slots.Clear();
        while (_slots.Count < most - busy) _slots.Add(Pool.Shared.Spawn(Free, _free));
        _free.Active = _slots.Count > 0;
        _work = busy < most ? Proposal.NextWork(_buildings) : null;
        _next.Active = _work != null;
        if (_work != null) ShowNext(_work);
    }

    void ShowNext(BaseConstruction work)
    {
        var (isNew, canBegin) = (work.Save.Lock, Proposal.CanBegin(work));
        _iconNext.Set(work);
        _iconNext._imgIcon!.Sprite = ConstructionLayout.LookOf(work, isNew ? 0 : work.Save.Tier + 1);
        _txtNext.Text = BuildText.Next(work);
        var lack = BuildText.Lack(work.NextPrice);
        (_txtLack.Text, _txtLack.Color) = lack is null ? (Localisation.Get("Sites/Next"), PanelParts.Soft) : (lack, Constant.NotEnough);
        _txtBegin.Key = !canBegin ? "Go" : isNew ? "Build" : "Tier/Up";
        _begin.Sprite = Sprites.Find(canBegin ? "Kit/Button_Green" : "Kit/Button_Blue");
    }

    void Begin()
    {
        if (_work != null) Proposal.Lead(_work);
    }

    [Template("Views/UIInfoProgressConstruction")]
    static SceneObject Build()
    {
        var view = new UIInfoProgressConstruction { build = new UIInfoBuildConstruction(), upgrade = new UIInfoUpgradeConstruction() };
        var list = new SceneObject("List").Size(900, 100).With(new ColumnLayout { Spacing = 16, ExpandsWidth = true }, new SizeFitter { Height = Fit.Preferred }).With(Section(view.build), Section(view.upgrade),
            new SceneObject("Builders").With(new RowLayout { Spacing = 16, ExpandsWidth = true }, new LayoutElement { PreferredHeight = Slot }).Keep(out view._free), view.Next(), UIVip.Build(new UIVipInfoProgressConstruction()));
        var popup = Kit.Popup(view, "Building Sites", 1000, 1400, Ui.Text("", 40, ink: true).Keep(out view._txtCount).At(Align.UpperCenter, 0, 4).Size(900, 52), Ui.Box("Rows").Fill(0, 0, 0, 60).With(Ui.Scroll(list)));
        view._content.Children[0].With(new FitsList { _list = list, _around = 264, _least = 250 });
        return popup;
    }

    SceneObject Next() => Ui.Picture("Kit/Well", "Next").Size(900, 172).With(new LayoutElement { PreferredHeight = 172, FlexibleWidth = 1 }).Keep(out _next).With(
        PanelParts.Building(out _iconNext, 144).At(Align.MiddleLeft, 14),
        Ui.Text("", 38, ink: true).Set<Label>(static text => (text.Align, text.MinSize) = (TextAlign.Start, 26)).Keep(out _txtNext).At(Align.MiddleLeft, 180, 24).Size(420, 50),
        Ui.Text("", 32, ink: true).Set<Label>(static text => (text.Align, text.MinSize) = (TextAlign.Start, 22)).Keep(out _txtLack).At(Align.MiddleLeft, 180, -24).Size(420, 44),
        Ui.Button("Green", Ui.Term("Build", 38).Keep(out _txtBegin).At(Align.MiddleCenter, 0, 4), Begin).Keep(out _begin).Named("Begin").At(Align.MiddleRight, -20));

    static SceneObject Section(UIInfoConstructions section) =>
        new SceneObject(section.GetType().Name).With(section, new ColumnLayout { Spacing = 16, ExpandsWidth = true });
}
