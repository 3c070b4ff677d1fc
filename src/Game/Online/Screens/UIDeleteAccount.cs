/// <summary>Explains what the end of an account means.</summary>
public sealed class UIDeleteAccount : UIView
{
    internal Label txtDescription = null!;

    [Template("Views/UIDeleteAccount")]
    static SceneObject Build()
    {
        var view = new UIDeleteAccount();
        return Kit.Popup(view, "Account/Delete", 860, 620,
            Ui.Text("", 36, ink: true).Keep(out view.txtDescription).Set<Label>(text => (text.Wrap, text.MinSize) = (true, 24)).Fill(10, 120, 10, 0),
            Ui.Button("Green", "Account/Keep", view.HideAnimated, 340).At(Align.LowerLeft, 10), Ui.Button("Red", "Account/Delete", view.OnDelete, 340).At(Align.LowerRight, -10));
    }

    public override void Show(object? data)
    {
        base.Show(data);
        // Comes from the live config, so the text follows a changed waiting time without being
        // rewritten.
        var days = DataManager.Live.Config.Cloud_DeleteDay;
        txtDescription.Text = Localisation.Get("Desc 3 Delete Account", days, days);
    }

    /// <summary>
    /// Ends nothing yet: it only leads to the second window, and only for a player who is signed in
    /// and whose version the cloud supports.
    /// </summary>
    void OnDelete()
    {
        if (!DataManager.Save.Login.IsAuth) UIToast.Say("Function not ready");
        else if (!DataManager.Save.Cloud.IsSupport) UIToast.Say("You need to update to the latest version");
        else GameScene.Instance?.Show<UIDeleteAccountConfirm>();
    }
}

/// <summary>Nobody ends an account by a slip of the finger.</summary>
public sealed class UIDeleteAccountConfirm : UIView
{
    /// <summary>
    /// Used for the prompt, the comparison and the message after a wrong entry, so the three stay
    /// in step when it changes.
    /// </summary>
    const string Word = "OK";

    internal InputField ipfName = null!;
    internal Label txtDesc = null!;

    [Template("Views/UIDeleteAccountConfirm")]
    static SceneObject Build()
    {
        var view = new UIDeleteAccountConfirm();
        return Kit.Popup(view, "Account/Delete", 800, 520,
            Ui.Text("", 36, ink: true).Keep(out view.txtDesc).Set<Label>(text => (text.Wrap, text.MinSize) = (true, 24)).At(Align.UpperCenter).Size(700, 90),
            Ui.Input(560).Keep(out view.ipfName).At(Align.UpperCenter, 0, -110), Ui.Button("Red", "Account/Delete", view.Confirm, 340).At(Align.LowerCenter));
    }

    public override void Show(object? data)
    {
        base.Show(data);
        // The view can be shown again, and a word left from last time would confirm at the first
        // tap.
        ipfName.Text = "";
        ipfName.Edit();
        txtDesc.Text = Localisation.Get("Desc Delete Account Confirm", Word);
    }

    void Confirm()
    {
        // Compared exactly: "ok" or "OK " with a blank behind it only brings the message.
        if (ipfName.Text == Word) CloudManager.Instance.RequestDelete();
        else GameScene.Instance?.View<UIToast>()?.Show(Localisation.Get("Enter OK please", Word), ToastType.Normal);
    }
}

/// <summary>Covers the start while the account is about to end, and lets the player call it off.</summary>
public sealed class UIDeleteAccountWait : UIView
{
    SOSceneLoadingDelete _soSceneLoadingDelete = null!;
    /// <summary>
    /// Takes effect only together with OverridesOrder, which Build sets on the same canvas.
    /// </summary>
    const int AboveLoading = 2100;

    Label _txtTime = null!;
    readonly TickData _tick = new(Segment.RealtimeUpdate, 1);

    [Template("Views/UIDeleteAccountWait")]
    static SceneObject Build()
    {
        var view = new UIDeleteAccountWait { IsBack = false, Mask = MaskType.Black };
        var popup = Kit.Popup(view, "Account/Delete", 860, 560,
            Ui.Term("Account/Waiting", 36, ink: true).Set<Label>(text => (text.Wrap, text.MinSize) = (true, 24)).At(Align.UpperCenter).Size(760, 150),
            Ui.Text("", 56, ink: true).Keep(out view._txtTime).At(Align.UpperCenter, 0, -160).Size(700, 80), Ui.Button("Green", "Account/Keep", view.Cancel, 400).At(Align.LowerCenter));
        (view._canvas.OverridesOrder, view._canvas.Order) = (true, AboveLoading);
        return popup;
    }

    public override void Show(object? data)
    {
        base.Show(data);
        // Reads DeletionAt at every tick instead of keeping it, so the text goes empty as soon as
        // there is no date any more.
        _tick.Action = () => _txtTime.Text = CloudManager.DeletionAt is { } at ? (at - DateTimeManager.NowUtc).Show() : "";
        // Run once by hand, so that the time stands there before the first tick.
        _tick.Action();
        _tick.Register();
    }

    public override void Hide()
    {
        base.Hide();
        // Matches the Register in Show; otherwise the tick would go on writing into a hidden
        // window.
        _tick.UnRegister();
    }

    /// <summary>
    /// The window only passes the wish on. SOSceneLoadingDelete, which opened it, withdraws the
    /// deletion and sets the start going again.
    /// </summary>
    void Cancel()
    {
        _soSceneLoadingDelete.CancelDelete();
        Hide();
    }
}

/// <summary>Holds the start up while the account is about to end.</summary>
public sealed class SOSceneLoadingDelete : SOEntity
{
    /// <summary>Nobody gets in before he has decided.</summary>
    public static bool IsDelete => CloudManager.DeletionAt > DateTimeManager.NowUtc;

    public override void Enter()
    {
        base.Enter();
        // Without a date the comparison with null is false, and a date that has passed gives false
        // too, so the window comes up only while the time is still running.
        if (IsDelete) GameScene.Instance?.Show<UIDeleteAccountWait>();
    }

    public void CancelDelete()
    {
        // Asks for the date itself and not for IsDelete, so a tap in the moment after the time has
        // run out is still carried out. Without a date there is nothing to call off, and the scene
        // stays as it is.
        if (CloudManager.DeletionAt is null) return;
        // Comes before the scene is set going: should that lead to Enter again while the date
        // still stood, the player would be held once more.
        CloudManager.CancelDelete();
        DataManager.Live.Local.SetFirstLoading(false);
        MonoScene.Instance.Active(-1);
    }
}
