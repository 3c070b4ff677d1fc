namespace Brindlemoor.Game;

/// <summary>A row or column of buttons that closes up when one of them hides.</summary>
public sealed class UIDirectionItem : MonoEntity
{
    internal UIButtonItem[] _items = [];

    public void Fitter(bool isShow) => Object.Rect.LayOut();

    protected override void OnCreated()
    {
        base.OnCreated();
        foreach (var item in _items) item.EventShow += Fitter;
    }
}
