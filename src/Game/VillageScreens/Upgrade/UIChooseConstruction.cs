namespace Brindlemoor.Game;

/// <summary>Leads from the screen of one building to that of the next.</summary>
public sealed class UIChooseConstruction : MonoEntity
{
    SOConstruction construction = null!;
    int _id;

    public void Set(int id) => _id = id;
    public void Next() => Go(construction.GetNext(_id));
    public void Previous() => Go(construction.GetPrevious(_id));

    void Go(BaseConstruction? target)
    {
        if (target is not { } found || found.Save.Id == _id) return;
        if (found.Press is { } press) press.Click();
        found.ProActive();
    }
}
