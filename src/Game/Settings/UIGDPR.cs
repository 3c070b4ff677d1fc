/// <summary>Tells the player once what becomes of his data.</summary>
public sealed class UIGDPR : UIView
{
    readonly TickData _tick = new(Segment.RealtimeUpdate, 0.2f);

    [Template("Views/UIGDPR")]
    static SceneObject Build()
    {
        var view = new UIGDPR { IsBack = false, Mask = MaskType.Black };
        return Kit.Popup(view, "GDPR/Title", 800, 440,
            Ui.Term("GDPR/Point_0", 36, ink: true).Set<Label>(text => (text.Wrap, text.MinSize) = (true, 24)).Fill(10, 120, 10, 0),
            Ui.Button("Green", "GDPR/Accept", view.Accept, 340).At(Align.LowerCenter));
    }

    public override void Show(object? data)
    {
        base.Show(data);
        // A lesson that begins has the player to itself.
        _tick.Action = () =>
        {
            if (SOGDPRRequire.IsLesson) Hide();
        };
        _tick.Register();
    }

    public override void Hide()
    {
        base.Hide();
        _tick.UnRegister();
    }

    void Accept()
    {
        SOGDPRRequire.Accept();
        HideAnimated();
    }
}

/// <summary>
/// Opens that window for those who haven't read it, between two lessons. As the game is delivered it leaves the question to a
/// consent service, and has none: nobody is asked, so nobody counts as having agreed either.
/// </summary>
public sealed class SOGDPRRequire : SOEntity
{
    const string Entry = "GDPR", ByService = "cmp";
    const float FirstSeconds = 1, AgainSeconds = 20;

    readonly InvokeKey _ask = new();

    public static bool IsAccepted => Preferences.Shared.GetInt(Entry) == 1;
    public static bool IsLesson => DataManager.Save.Tutorial.CurTut != 0;

    public static void Accept() => Preferences.Shared.SetInt(Entry, 1);

    public override void Enter()
    {
        base.Enter();
        if (!IsAccepted && TutorialManager.AreTaught) _ask.Register(Require, FirstSeconds);
    }

    public override void Exit()
    {
        base.Exit();
        _ask.UnRegister();
    }

    void Require()
    {
        if (IsAccepted) return;
        _ask.Register(Require, AgainSeconds);
        if (RemoteConfigManager.CmpOrGdpr == ByService) return;
        // Who has just begun has other things to learn first.
        if (IsLesson || DataManager.Save.Tutorial.Complete.Count == 0 || GameScene.Instance is not { CountPopup: 0 } scene) return;
        scene.AddAction(() =>
        {
            if (!IsLesson) scene.Show<UIGDPR>();
        }, isDoneContinue: true);
    }
}
