namespace Brindlemoor.Game;

partial class UIMask
{
    internal static SceneObject Build()
    {
        var mask = new UIMask();
        return Ui.Picture("Kit/Dim", "Mask").FillWindow().With(mask, new Button { Clicked = mask.OnClick, Feedback = Feedback.None, IsBehind = true });
    }
}
