/// <summary>The popup in which the player pays for a new building, and sees how long it takes while it is being built.</summary>
public sealed class UIBuildConstruction : UIView<UIBuildConstruction>, IConstructionScreen
{
    SOCameraFocusConstruction focusConstruction = null!;
    BaseConstruction? construction;

    public BaseConstruction Construction => construction!;

    protected override UIBuildConstruction Main => this;

    /// <summary>
    /// Data that is not a BaseConstruction, null included, leaves the popup as it was.
    /// </summary>
    public override void Show(object? data)
    {
        if (data is not BaseConstruction building || building == null) return;
        // An open popup leaves the old plot first. This has to come before construction is
        // replaced, because HidePreview reads Construction.
        if (IsShow) Leave();
        construction = building;
        // Nothing is spawned while _content has children, so contents already there serve the next
        // building too.
        if (_content.Children.Count == 0 && Templates.Find("UI/BuildConstruction/" + building.Build!.Resource) is { } template) template.Spawn(_content);
        base.Show(data);
    }

    public override void Hide()
    {
        // On a popup that never showed a building, HidePreview would meet a null construction.
        if (!IsShow) return;
        base.Hide();
        HidePreview();
        focusConstruction.Release();
    }

    void Leave()
    {
        Exit();
        HidePreview();
    }

    void HidePreview()
    {
        if (Construction.Review is { } review) review.Show(false);
    }

    [Template("Views/UIBuildConstruction")]
    static SceneObject Build() => Kit.Moving(Kit.View(new UIBuildConstruction { _isIncludeActive = true, Mask = MaskType.None })).With(new UIHideViewWhenShowPopup());
}
