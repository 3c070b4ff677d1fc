/// <summary>Tells the player once what becomes of his data. He goes on when he has ticked each point.</summary>
public sealed class UIGDPR : UIView
{
    const int Points = 2;
    const float Width = 860, PointHeight = 150, Gap = 16;

    readonly Toggle[] _points = new Toggle[Points];
    Image _accept = null!;
    readonly TickData _tick = new(Segment.RealtimeUpdate, 0.2f);

    [Template("Views/UIGDPR")]
    static SceneObject Build()
    {
        var view = new UIGDPR { IsBack = false, Mask = MaskType.Black };
        return Kit.Popup(view, "GDPR/Title", Width, 290 + Points * (PointHeight + Gap),
            Ui.Column(Gap, [.. Enumerable.Range(0, Points).Select(view.Point)]).At(Align.UpperCenter),
            Ui.Button("Green", "GDPR/Accept", view.Accept, 340).Set<Image>(image => view._accept = image).At(Align.LowerCenter));
    }

    SceneObject Point(int id) => Ui.Picture("Kit/Well", $"Point{id}").Size(Width - 72, PointHeight).Room().With(
        Ui.Check(false, _ => ShowAccept()).Keep(out _points[id]).Named($"Check{id}").At(Align.MiddleLeft, 24),
        Ui.Term($"GDPR/Point_{id}", 34, ink: true).Set<Label>(static text => (text.Wrap, text.MinSize, text.Align) = (true, 26, TextAlign.Start)).Fill(110, 10, 20, 10));

    bool IsAllPointCheck => Array.TrueForAll(_points, static point => point.IsOn);

    void ShowAccept() => _accept.Sprite = Sprites.Find(IsAllPointCheck ? "Kit/Button_Green" : "Kit/Button_Disabled");

    public override void Show(object? data)
    {
        base.Show(data);
        ShowAccept();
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
        if (!IsAllPointCheck) return;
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
