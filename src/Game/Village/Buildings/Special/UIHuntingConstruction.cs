namespace Brindlemoor.Game;

/// <summary>Tells with the lodge's name when its hunters go out again, while they stand and wait.</summary>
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
        // It calls for nothing: whoever wonders reads it below the name.
        lodge.Get<UIConstruction>()!.posLevel.With(ui._content.With(new LayoutElement { Ignored = true }).At(Align.LowerCenter, 0, -56));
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
