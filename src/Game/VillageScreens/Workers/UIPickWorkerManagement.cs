namespace Brindlemoor.Game;

/// <summary>A building's workers in the window of all villagers.</summary>
public sealed class UIPickWorkerManagement : UIPickWorker
{
    internal UIIconConstruction _uiIconConstruction = null!;
    internal Label constructionMainTitle = null!, _txtMakes = null!;
    /// <summary>Around the card while it is the one that somebody came for.</summary>
    internal SceneObject _glow = null!;
    Vector2 _card = new(458, 440);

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
        Place();
        // Beside the last one there is room for his words.
        _ = Actors.Reverse().Any(static actor => actor.Complain());
    }

    /// <summary>On a large card people are large, too, and on a tall one their house stands behind them.</summary>
    internal void Fit(int crew, float size, Vector2 card)
    {
        (_most, _size, _card) = (crew, size, card);
        FitHouse(card);
        Enter();
    }

    /// <summary>How much of everybody there is room for.</summary>
    void Place()
    {
        var isLow = _card.Y < Low;
        // His words can be read however small he is, and stay on the card.
        var words = MathF.Max(1, 0.95f / _size);
        foreach (var (place, actor) in Actors.Index())
        {
            actor._txtName.Object.Active = !isLow;
            actor._says.At(Align.UpperLeft, MathF.Min(82, (_card.X - 40) / _size - WorkerRows.Step * place - words * WorkerRows.Words), 8).Transform.LocalScale = new Vector3(words);
        }
        content.At(Align.LowerLeft, 16, WorkerRows.Board + 8 - (isLow ? 34 * _size : 0));
    }

    /// <summary>On a card less high nobody could read people's names.</summary>
    const float Low = 360;

    /// <summary>How large people can be on a card so high, and stay below what is told of the place.</summary>
    internal static float SizeIn(float card) => card < Low ? (card - 210) / 143 : (card - 215) / 181;

    /// <summary>It stands between the board and the words.</summary>
    internal void FitHouse(Vector2 card)
    {
        var (house, isTall) = (_uiIconConstruction._imgIcon!.Object.Rect, card.Y > card.X);
        (house.AnchorMin, house.AnchorMax) = (new(isTall ? 0.28f : 0.42f, (WorkerRows.Board + (isTall ? 40 : 6)) / card.Y), new(0.99f, 1 - (isTall ? 110 : 84) / card.Y));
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
