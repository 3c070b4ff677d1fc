namespace Brindlemoor.Game;

/// <summary>A building's workers in the window of all villagers.</summary>
public sealed class UIPickWorkerManagement : UIPickWorker
{
    internal UIIconConstruction _uiIconConstruction = null!;
    internal Label constructionMainTitle = null!, _txtMakes = null!;
    /// <summary>Around the card while it is the one that somebody came for.</summary>
    internal SceneObject _glow = null!;

    public override void Init(BaseConstruction data)
    {
        base.Init(data);
        BuildingLine.Show(data, _uiIconConstruction, constructionMainTitle);
        _glow.Active = false;
        if (data.Entity.Type == ConstructionType.GrassCutter) TutorialManager.Instance.RegisterNext(Lesson.HayMakers, 1, Raycast);
    }

    /// <summary>Who sends people from one place to another sees what that changes.</summary>
    public override void Enter()
    {
        base.Enter();
        _txtMakes.Text = GoodsPace.Of(Construction);
        // Beside the last one there is room for his words.
        _ = Actors.Reverse().Any(static actor => actor.Complain());
    }

    /// <summary>On a large card people are large, too, and on a tall one their house stands behind them.</summary>
    internal void Fit(int crew, float size, Vector2 card)
    {
        (_most, _size) = (crew, size);
        var house = _uiIconConstruction._imgIcon!.Object.Rect;
        (house.AnchorMin, house.AnchorMax) = card.Y > card.X ? (new Vector2(0.28f, 0.09f), new Vector2(0.99f, 1 - 100 / (card.Y - 100))) : (new(0.44f, 0.03f), new(0.99f, 0.7f));
        Enter();
    }

    public override void Exit()
    {
        base.Exit();
        TutorialManager.Instance.UnRegisterNext(Lesson.HayMakers, 1, Raycast);
    }

    public override void AddWorker()
    {
        TutorialManager.Instance.Next(Lesson.HayMakers, 2);
        _glow.Active = false;
        base.AddWorker();
    }
}

/// <summary>The nights of a building in the same window.</summary>
public sealed class UIOTWorkerInManagement : UIOTWorker
{
    internal UIIconConstruction _uiIconConstruction = null!;
    internal Label constructionName = null!, _txtNight = null!, _txtGain = null!, _txtGood = null!;

    /// <summary>What a night costs is rest: how much of it they have is to be seen. The gain is green as soon as it is had.</summary>
    public override void SetToggle()
    {
        base.SetToggle();
        var isOn = objOn.Active;
        var rest = Construction is { Actors.Count: > 0 } staffed ? Proposal.RestOf(staffed) : 1;
        var isTired = rest <= Proposal.Rested;
        _txtNight.Text = Construction is { Actors.Count: 0 } ? Localisation.Get("Machine/Empty") : isTired && isOn ? Localisation.Get("OT/Tired") : Localisation.Get("OT/Rest", $"{100 * Math.Clamp(rest, 0, 1):0}");
        _txtNight.Color = isTired ? Color.Hex("#C9612A") : PanelParts.Soft;
        var product = Construction?.Entity.Product;
        (_txtGain.Text, _txtGood.Text) = product is null ? ("", "") : ($"+{100 * NightShare:0}%", product.Type.ToNameText());
        _txtGain.Color = isOn ? PanelParts.Better : PanelParts.Soft;
    }

    public override void SetConstruction(BaseConstruction construction)
    {
        base.SetConstruction(construction);
        BuildingLine.Show(construction, _uiIconConstruction, constructionName);
    }
}

static class BuildingLine
{
    /// <summary>Which building it is, as it stands in the village.</summary>
    public static void Show(BaseConstruction building, UIIconConstruction icon, Label name)
    {
        icon.Set(building);
        if (ConstructionLayout.LookOf(building) is { } look) icon._imgIcon!.Sprite = look;
        name.Text = BuildText.Name(building.Entity);
    }
}
