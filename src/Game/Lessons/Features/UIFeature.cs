using Brindlemoor.Game;

/// <summary>Announces something new by its picture and name. Nobody taps it away before he has seen it.</summary>
public sealed class UIFeature : UIView
{
    const float Shortest = 1.5f;

    Event<string> _evtNewFeature = null!;
    internal Image _imgFeature = null!;
    internal Label _txtFeature = null!, _txtAbout = null!;
    internal SceneObject _hint = null!;
    readonly InvokeKey _cancelKey = new();

    /// <summary>What it shows, or showed last.</summary>
    public string? CurrentFeature { get; private set; }

    /// <summary>The picture of a feature, which later flies to its button.</summary>
    internal static Sprite? PictureOf(string? title) => Sprites.Find("FeatureUnlockIcon", title ?? "");

    /// <summary>Who brought the heroes: him the player knows.</summary>
    static int? Newcomer => Assets.Get<SOHero>().CollectedHeroes.Where(static id => DataManager.Base.Hero.Data[RemoteEventType.None][id].Job != Job.Garden).Select(static id => (int?)id).LastOrDefault();

    [Template("Views/UIFeature")]
    static SceneObject Build()
    {
        var view = new UIFeature { Mask = MaskType.BlackHide };
        var feature = Kit.Moving(Kit.View(view, WidePage.Build(static _ => { },
            Ui.Picture("Kit/Shine").Size(1100, 1100).With(new Turning { DegreesPerSecond = 8 }).Set<Image>(static light => light.TakesTaps = false).At(Align.MiddleCenter, 0, 90),
            Ui.Picture("FeatureUnlockIcon/TASK").Keep(out view._imgFeature).Set<Image>(static picture => (picture.KeepsAspect, picture.TakesTaps) = (true, false)).Size(300, 300).At(Align.MiddleCenter, 0, 110),
            Ui.Picture("Kit/Ribbon_Green").Size(620, 112).With(Ui.Term("NewFeature/Title", 50).Fill(80, 28, 80, 10)).At(Align.MiddleCenter, 0, 400),
            Ui.Text("", 84).Keep(out view._txtFeature).Set<Label>(static name => name.MinSize = 40).Size(960, 110).At(Align.MiddleCenter, 0, -150),
            Ui.Text("", 44).Keep(out view._txtAbout).Set<Label>(static about => (about.MinSize, about.Wrap) = (30, true)).Size(960, 120).At(Align.MiddleCenter, 0, -262),
            Ui.Term("Tap to continue", 38).Keep(out view._hint).Size(800, 60).At(Align.MiddleCenter, 0, -370))));
        // It may refuse to close, and must not have sunk away by then.
        view._disableAnimation = null;
        return feature;
    }

    public override void Show(object? data)
    {
        base.Show(data);
        CurrentFeature = data as string;
        var newcomer = CurrentFeature == "HEROES" ? Newcomer : null;
        _imgFeature.Sprite = newcomer is { } hero ? Sprites.Find("Hero", $"{hero}") : PictureOf(CurrentFeature);
        var about = $"NewFeature/About/{CurrentFeature}";
        _txtAbout.Text = Localisation.Has(about) ? Localisation.Get(about, newcomer is { } id ? Localisation.Get($"Hero_Name/{id}") : "") : "";
        _txtFeature.Text = GetTextFeature(CurrentFeature ?? "");
        _hint.Active = false;
        _cancelKey.Register(() => _hint.Active = true, Shortest);
        _evtNewFeature.Raise(CurrentFeature ?? "");
    }

    /// <summary>Whoever goes on to something else needn't wait.</summary>
    public override void ForceHide() => _cancelKey.UnRegister();

    public override void Hide()
    {
        if (_cancelKey.IsRunning || !IsShow) return;
        base.Hide();
        TutorialManager.Instance.Init(Lesson.FirstTask);
        GameScene.Instance?.RunAction();
    }

    /// <summary>All races bear one name.</summary>
    public static string GetTextFeature(string title) => Localisation.Get("Menu/" + (title.StartsWith("CityRace", StringComparison.Ordinal) ? "CITYRACE" : title));
}
