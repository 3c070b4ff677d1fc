/// <summary>Before building or upgrading with what the furnace burns: it would soon go out, or no longer burn hot.</summary>
public sealed class UIWarningFurnace : UIWarning
{
    /// <summary>For how many minutes the fuel would last, what follows when the player goes on, and whether only the great fire would end.</summary>
    /// <param name="IsNextTier">The furnace itself is raised, and may then burn something else.</param>
    public sealed record Question(double Minutes, Action GoOn, bool IsHot = false, bool IsNextTier = false);

    double _minutes;
    bool _isHot, _isNextTier;
    Image _fire = null!;
    Label _txtLeft = null!;
    SceneObject _low = null!, _out = null!;

    protected override string Description => Localisation.Get(_isHot ? "Desc Warning Hot Fire" : "Desc Warning Furnace", FurnaceConstruction.Say(_minutes));

    protected override bool IsSilenced
    {
        get => DataManager.Save.Furnace.DontShowWarningAgain;
        set => DataManager.Save.Furnace.SetDontShowWarningAgain(value);
    }

    public override void Show(object? data)
    {
        var question = data as Question;
        (_minutes, _isHot, _isNextTier) = (question?.Minutes ?? 0, question?.IsHot ?? false, question?.IsNextTier ?? false);
        base.Show(question?.GoOn);
        _yes.Repaint(_isHot ? "Green" : "Red");
        _fire.Sprite = Sprites.Find("Furnace", _isHot ? "BoostItem" : "NormalItem");
        (_txtLeft.Text, _low.Active, _out.Active) = (FurnaceConstruction.Say(_minutes), _isHot, !_isHot);
    }

    public override void Yes()
    {
        base.Yes();
        Hide();
    }

    /// <summary>Who would rather have more fuel first is shown where it comes from.</summary>
    protected override void No()
    {
        base.No();
        if (SOConstruction.Instance?.GetOnly(ConstructionType.Furnace) is not FurnaceConstruction furnace) return;
        var fire = _isHot ? FurnaceType.Boost : furnace.Lit;
        GetMore.Open([furnace.NeedForDay(_minutes, _isNextTier ? furnace.NextSupply(fire) : furnace.Supply(fire)).ToLootData()], furnace);
    }

    [Template("Views/UIWarningFurnace")]
    static SceneObject Build()
    {
        var view = new UIWarningFurnace();
        var then = Ui.Column(0, Ui.Text("", 40, ink: true).Keep(out view._txtLeft), PanelParts.Icon("Sign/Right", 64).Set<Image>(static arrow => arrow.Color = Ui.Ink));
        return Build(view, "Title Warning Furnace", Ui.Row(14, AtFire("Warm", "Boost", out view._fire), then, AtFire("Cold", "Normal", out _).Keep(out view._low), AtFire("Frozen", "Off", out _).Keep(out view._out)), "Storm/Fetch");
    }

    /// <summary>Two people at a fire, as the furnace's sheet shows them.</summary>
    static SceneObject AtFire(string state, string fire, out Image flame) => Ui.Picture($"AtFire/{state}").Size(299, 150).Room().With(
        PanelParts.Icon($"Furnace/{fire}Item", 132).Keep(out flame).At(Align.MiddleCenter), PanelParts.Icon($"AtFire/{state}0", 110).At(Align.MiddleCenter, -96), PanelParts.Icon($"AtFire/{state}1", 110).At(Align.MiddleCenter, 96));
}
