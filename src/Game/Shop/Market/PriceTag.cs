namespace Brindlemoor.Game;

/// <summary>What something costs, on the button that it is. What is free is green, and else the one thing in the shop that stands out.</summary>
public sealed class PriceTag : MonoEntity
{
    Image _ground = null!;
    Label _text = null!;
    bool _isEnough = true, _isFree, _isLater;

    /// <summary>Its ware is the one that stands out.</summary>
    internal bool Calls
    {
        private get;
        set
        {
            field = value;
            Paint();
        }
    }

    /// <param name="isEnough">What can't be paid yet has a red price on a dark plate. A tap there leads to what is missing.</param>
    /// <param name="isLater">It only has to wait, which no gems change: then it is grey.</param>
    public void Set(string text, bool isEnough, bool isFree = false, bool isLater = false)
    {
        (_text.Text, _isEnough, _isFree, _isLater) = (text, isEnough, isFree, isLater);
        Paint();
    }

    void Paint()
    {
        _ground.Sprite = Sprites.Find(_isLater ? "Kit/Button_Disabled_Small" : !_isEnough ? "Kit/Counter"
            : _isFree || Calls ? "Kit/Button_Green_Small" : "Kit/Button_Blue_Small");
        _text.Color = _isEnough || _isLater ? Color.White : PanelParts.Alarming;
    }

    /// <param name="before">Stands before the words.</param>
    internal static SceneObject Build(out PriceTag tag, float size, float width, params SceneObject[] before)
    {
        tag = new PriceTag();
        return Ui.Still("Kit/Button_Blue_Small", "Price").Keep(out tag._ground).With(tag)
            .With(Ui.Row(8, [.. before, Ui.Text("", size).Keep(out tag._text).Set<Label>(static text => text.MinSize = 20).With(new LayoutElement { MaxWidth = width })])
                .At(Align.MiddleCenter, 0, 5));
    }
}
