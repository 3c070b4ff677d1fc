namespace Brindlemoor.Game;

/// <summary>A building's workers in the window of all villagers.</summary>
public sealed class UIPickWorkerManagement : UIPickWorker
{
    internal UIIconConstruction _uiIconConstruction = null!;
    internal Label constructionMainTitle = null!;

    public override void Init(BaseConstruction data)
    {
        base.Init(data);
        BuildingLine.Show(data, _uiIconConstruction, constructionMainTitle);
        if (data.Entity.Type == ConstructionType.GrassCutter) TutorialManager.Instance.RegisterNext(Lesson.HayMakers, 1, Raycast);
    }

    public override void Exit()
    {
        base.Exit();
        TutorialManager.Instance.UnRegisterNext(Lesson.HayMakers, 1, Raycast);
    }

    public override void AddWorker()
    {
        TutorialManager.Instance.Next(Lesson.HayMakers, 2);
        base.AddWorker();
    }
}

/// <summary>The nights of a building in the same window.</summary>
public sealed class UIOTWorkerInManagement : UIOTWorker
{
    internal UIIconConstruction _uiIconConstruction = null!;
    internal Label constructionName = null!, _txtNight = null!;

    /// <summary>Green as soon as they do it.</summary>
    public override void SetToggle()
    {
        base.SetToggle();
        var isTired = Construction != null && objOn.Active && Proposal.RestOf(Construction) <= Proposal.Rested;
        _txtNight.Text = isTired ? Localisation.Get("OT/Tired") : Construction?.Entity.Product is { } product ? Localisation.Get(objOn.Active ? "OT/Gain" : "OT/Offer", $"{100 * NightShare:0}", product.Type.ToNameText()) : "";
        _txtNight.Color = isTired ? Color.Hex("#C9612A") : objOn.Active ? PanelParts.Better : PanelParts.Soft;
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
