namespace Brindlemoor.Game;

/// <summary>Tells above the lodge when its hunters go out again, while they stand and wait.</summary>
public sealed class UIHuntingConstruction : MonoEngine<BaseConstruction>
{
    Event evtTimeChange = null!;
    SceneObject _content = null!;
    Label _txtNext = null!;
    BaseConstruction _lodge = null!;

    internal static void Dress(SceneObject lodge)
    {
        var ui = new UIHuntingConstruction();
        ui._content = UIConstruction.Label(Ui.Still("Sign/Clock").Room(38), Ui.Text("", 37).Keep(out ui._txtNext));
        lodge.With(ui);
        lodge.Get<UIConstruction>()!.Hang("Hunt", ui._content);
    }

    public override void Init(BaseConstruction data) => _lodge = data;

    public override void Enter()
    {
        Hear(evtTimeChange, Show);
        Show();
    }

    void Show()
    {
        _content.Active = _lodge.Actors.Count > 0 && HuntTrees.Window() is null;
        if (_content.Active) _txtNext.Text = Localisation.Get("Next hunt", new TimeModel(HuntTrees.Next()));
    }
}
