namespace Brindlemoor.Game;

/// <summary>What something costs, on a paper tag. Only on the one thing in the shop that stands out it is a button.</summary>
public sealed class PriceTag : MonoEntity
{
    Image _ground = null!;
    Label _text = null!;
    bool _isEnough = true;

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

    /// <param name="isEnough">What can't be paid, or had yet, is written more softly.</param>
    public void Set(string text, bool isEnough)
    {
        (_text.Text, _isEnough) = (text, isEnough);
        Paint();
    }

    void Paint()
    {
        _ground.Sprite = Sprites.Find(Calls ? "Kit/Button_Green_Small" : "Shop/Tag");
        (_text.Color, _text.Outline, _text.Drop) = Calls ? (Color.White, _text.Size / 10, _text.Size / 16) : (_isEnough ? Ui.Ink : PanelParts.Soft, 0, 0);
    }

    /// <param name="before">Stands before the words.</param>
    internal static SceneObject Build(out PriceTag tag, float size, float width, params SceneObject[] before)
    {
        tag = new PriceTag();
        return Ui.Still("Shop/Tag", "Price").Keep(out tag._ground).With(tag).With(Ui.Row(8, [.. before, Ui.Text("", size, ink: true).Keep(out tag._text).Set<Label>(static text => text.MinSize = 20).With(new LayoutElement { MaxWidth = width })]).At(Align.MiddleCenter, 8, 3));
    }
}
