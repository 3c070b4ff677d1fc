namespace Brindlemoor.Game;

partial class UIMask
{
    internal static SceneObject Build()
    {
        var mask = new UIMask();
        return Ui.Picture("Kit/Dim", "Mask").FillWindow().With(mask, new Dark { Clicked = mask.OnClick, Feedback = Feedback.None, IsBehind = true });
    }

    /// <summary>Behind a window that it closes one sees the signs of other pages: whoever taps one of them wants to go there.</summary>
    sealed class Dark : Button
    {
        public override void OnClick(Pointer pointer)
        {
            base.OnClick(pointer);
            if (Taps.At(pointer.Position) is { } behind && behind.GetInParent<TabDirection>() != null) behind.GetInParent<Button>()?.Click();
        }
    }
}
