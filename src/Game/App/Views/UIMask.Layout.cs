namespace Brindlemoor.Game;

partial class UIMask
{
    internal static SceneObject Build()
    {
        var mask = new UIMask();
        return Ui.Picture("Kit/Dim", "Mask").FillWindow().With(mask, new Dark { _mask = mask, Clicked = mask.OnClick, Feedback = Feedback.None, IsBehind = true });
    }

    /// <summary>Behind a window that it closes one sees the signs of other pages: whoever taps one of them wants to go there.</summary>
    sealed class Dark : Button
    {
        internal UIMask _mask = null!;

        public override void OnClick(Pointer pointer)
        {
            if (_mask._view != null && _mask._view!.MakesWay(pointer)) return;
            base.OnClick(pointer);
            if (Taps.At(pointer.Position) is { } behind && behind.GetInParent<TabDirection>() != null) behind.GetInParent<Button>()?.Click();
        }
    }
}
