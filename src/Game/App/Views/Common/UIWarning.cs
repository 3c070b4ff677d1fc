/// <summary>A warning before something that the player may regret, which he can choose never to see again.</summary>
public abstract class UIWarning : UIView
{
    internal Label _txtDesc = null!;
    internal Toggle _objActiveDontShowAgain = null!;
    protected Action? _callback;
    /// <summary>Red where something is lost.</summary>
    protected SceneObject _yes = null!;

    /// <summary>Whether the player has had enough of it.</summary>
    protected abstract bool IsSilenced { get; set; }
    protected abstract string Description { get; }

    /// <summary>The data are what follows when the player wants to go on.</summary>
    public override void Show(object? data)
    {
        base.Show(data);
        _callback = data as Action;
        _txtDesc.Text = Description;
        _objActiveDontShowAgain.SetSilently(IsSilenced);
    }

    public virtual void Yes() => _callback?.Invoke();
    protected virtual void No() => HideAnimated();
    public void DontShowAgain() => IsSilenced = !IsSilenced;

    /// <param name="scene">What will come of it.</param>
    /// <param name="yes">What going on means.</param>
    /// <param name="no">The other answer.</param>
    protected static SceneObject Build(UIWarning view, string title, SceneObject? scene = null, string yes = "Warning/Yes",
        string no = "Warning/No") => Kit.Popup(view, title, scene is null ? 860 : 1000, scene is null ? 780 : 690,
        (scene ?? Ui.Picture("Sign/Warning").Set<Image>(static image => image.KeepsAspect = true).Size(150, 150)).At(Align.UpperCenter, 0, -4),
        Ui.Text("", 44, ink: true).Keep(out view._txtDesc).Set<Label>(text => (text.Wrap, text.MinSize) = (true, 24)).Fill(10, 210, 10, scene is null ? 160 : 226),
        Ui.Row(20, Ui.Check(false, _ => view.DontShowAgain()).Keep(out view._objActiveDontShowAgain), Ui.Term("Not today again", 32, ink: true)).At(Align.LowerCenter, 0, 140),
        Ui.Button("Green", no, view.No, 380).Named("No").At(Align.LowerLeft, 20), Ui.Button("Red", yes, view.Yes, 380).Named("Yes").Keep(out view._yes).At(Align.LowerRight, -20));
}
