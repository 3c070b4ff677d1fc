/// <summary>Asks for a name and a password. A name that nobody has yet becomes the player's with that password.</summary>
public sealed class UIAccount : UIView
{
    const int ShortestPassword = 6, LongestName = 32;

    InputField _ipfName = null!, _ipfPassword = null!;
    /// <summary>
    /// One for each showing, and its first result stands. Every way out of the window has to
    /// complete it, or whoever awaits Answer waits for ever.
    /// </summary>
    TaskCompletionSource<AuthResult?> _answer = new();

    /// <summary>None when the player closes the window.</summary>
    internal Task<AuthResult?> Answer => _answer.Task;

    [Template("Views/UIAccount")]
    static SceneObject Build()
    {
        var view = new UIAccount();
        return Kit.Popup(view, "Account/Title", 940, 980,
            Vignette.Build(868, 320, Vignette.Figure(new FigureGraphic("Buyer/Sea") { Animation = "Wave", Skeleton = { Scale = new(1.8f) } }, -290),
                Ui.Picture("Kit/Speech", "Says").Size(540, 230)
                    .With(Ui.Term(GameServerSettings.Instance.IsNamed ? "Account/Hint" : "Account/HintHere", 32, ink: true)
                        .Set<Label>(static text => (text.Wrap, text.MinSize) = (true, 26)).Fill(26, 20, 26, 16)).At(Align.UpperRight, -20, -28)).At(Align.UpperCenter),
            Field("Account/Name", out view._ipfName).At(Align.UpperCenter, 0, -338),
            Field("Account/Password", out view._ipfPassword).At(Align.UpperCenter, 0, -484),
            Ui.Button("Green_Large", "Account/SignIn", view.SignIn, 420).At(Align.LowerCenter, 0, 6));
    }

    /// <summary>
    /// Hands the input back through the out parameter, so that Build can put it into the view,
    /// where Init and SignIn need it.
    /// </summary>
    static SceneObject Field(string term, out InputField field) => new SceneObject("Entry").Size(720, 130).With(
        Ui.Term(term, 30, ink: true).At(Align.UpperLeft, 8).Size(700, 44), Ui.Input(720).Keep(out field).At(Align.LowerCenter));

    protected override void Init()
    {
        base.Init();
        _ipfName.MaxLength = LongestName;
        _ipfPassword.IsSecret = true;
        _ipfName.Submitted = _ => _ipfPassword.Edit();
        _ipfPassword.Submitted = _ => SignIn();
    }

    public override void Show(object? data)
    {
        // Ends the wait of an earlier showing before its source is replaced. Answer is a new task
        // from here on, so it has to be read after Show.
        _answer.TrySetResult(null);
        _answer = new();
        base.Show(data);
        _ipfPassword.Text = "";
        _ipfName.Edit();
    }

    public override void Hide()
    {
        base.Hide();
        // Nobody finds it there later.
        _ipfPassword.Text = "";
        // Means "closed without signing in". After SignIn it changes nothing, because the answer
        // is already there.
        _answer.TrySetResult(null);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        // The village began anew around it. Whoever still waited would let nobody sign in any more.
        _answer.TrySetResult(null);
    }

    void SignIn()
    {
        // Blanks around the name are dropped, those in the password count: " Ann " becomes "Ann",
        // while a password of five letters and a blank is long enough.
        var (name, password) = (_ipfName.Text.Trim(), _ipfPassword.Text);
        if (name.Length == 0) UIToast.Say("Enter name please");
        else if (password.Length < ShortestPassword) UIToast.Say("Account/ShortPassword");
        else
        {
            // Has to come before Hide, which would otherwise answer with null first.
            _answer.TrySetResult(new AuthResult(name) { Password = password });
            Hide();
        }
    }
}
