namespace Brindlemoor.Game;

/// <summary>Turns an empty plot into a building.</summary>
public sealed class BuildConstruction : ConstructionWork
{
    Event<int> evtBuildConstruction = null!, evtBuildDoneConstruction = null!;
    /// <summary>What is there only once it is built.</summary>
    internal SceneObject[] _objSetup = [];
    /// <summary>Taps do nothing meanwhile.</summary>
    internal bool _isDisableInBuild;

    public override IReadOnlyList<MaterialData> MaterialRequire => Construction.Entity.Build.Material;
    /// <summary>The building that must have reached a tier before; none for nothing.</summary>
    public UpgradeConstructionData? BuildRequire => Construction.Entity.Build.Build;

    protected override bool IsUnderWay => Save.IsBuilding;

    public override void Init(BaseConstruction data)
    {
        base.Init(data);
        ShowSetup();
    }

    public override void Enter()
    {
        base.Enter();
        if (Save.IsBuilding) Execute();
    }

    public void Show()
    {
        if (ShowView("UIBuildConstruction") && !Save.IsBuilding && Construction.Review != null) Construction.Review!.Show(true);
    }

    /// <summary>Begins. The price has been paid.</summary>
    public void Build()
    {
        Save.Build(Construction.Entity.Build.Time.TotalSeconds);
        Execute();
    }

    public void BuildSuccess()
    {
        End();
        Save.DoneBuild(true);
        if (Construction.Review != null) Construction.Review!.Show(false);
        Construction.Setup();
        Construction.BuildSuccess();
        evtBuildDoneConstruction.Raise(Save.Id);
        ShowSetup();
        SetTaps(true);
    }

    protected override void Success() => BuildSuccess();

    void Execute()
    {
        Run(Construction.Entity.Build.Time.TotalSeconds, evtBuildConstruction);
        SetTaps(false);
        Watch();
    }

    /// <summary>Shows what stands there, or hides it.</summary>
    internal void ShowSetup()
    {
        foreach (var part in _objSetup) part.Active = !Save.Lock;
    }

    void SetTaps(bool value)
    {
        if (_isDisableInBuild && Construction.Press != null) Construction.Press!.SetEnable(value);
    }
}
