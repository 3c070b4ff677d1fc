namespace Brindlemoor.Game;

/// <summary>Beside a building's sheet the village is seen as ever: a tap on another building or on somebody leads there, and any other tap closes the sheet.</summary>
sealed class BesideSheet : Component, IClickable
{
    internal static SceneObject Build() => Ui.Box("Beside", new Image { Color = Color.Clear }, new BesideSheet()).FillWindow();

    bool IClickable.Answers => Taps.Shared.WorldAt(Input.Pointer) is not null;

    void IClickable.OnClick(Pointer pointer)
    {
        var sheet = Object.GetInParent<UIView>()!;
        if (sheet.MakesWay(pointer)) return;
        var shown = ((IConstructionScreen)sheet).Construction;
        var there = Taps.Shared.WorldAt(pointer.Position);
        if (there?.GetInParent<BaseConstruction>() is not { } tapped) there?.GetInParent<Actor>()?.Get<IClickable>()?.OnClick(pointer);
        else if (tapped != shown) tapped.Press?.Click();
        // Not every building answers a tap.
        if (sheet.IsShow && ((IConstructionScreen)sheet).Construction == shown) sheet.HideAnimated();
    }
}
