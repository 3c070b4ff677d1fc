/*
 * Shows one announcement at a time: Build sets up a page with room for three pictures, and Show
 * fills it from the title it is given. Show then starts a timer of 1.5 seconds, and while that
 * runs Hide only notes the tap. When it runs out, the hint appears, and the view closes by itself
 * if a tap was noted; otherwise it waits for the next Hide. Closing asks for the lesson FirstTask
 * and lets the scene run its actions. ForceHide stops the timer, so that a Hide after it isn't
 * held back.
 */
using Brindlemoor.Game;

/// <summary>Announces something new by its picture and name. Nobody taps it away before he has seen it.</summary>
public sealed class UIFeature : UIView
{
    /// <summary>
    /// Seconds that an announcement stays at least, counted from Show; ForceHide lifts the limit.
    /// </summary>
    const float Shortest = 1.5f;
    const int Pictures = 3;

    Event<string> _evtNewFeature = null!;
    internal readonly Image[] _pictures = new Image[Pictures];
    readonly Label[] _names = new Label[Pictures];
    internal Label _txtFeature = null!, _txtAbout = null!;
    internal SceneObject _hint = null!;
    readonly InvokeKey _cancelKey = new();
    /// <summary>
    /// Set by a Hide that came while the timer ran. Show clears it, or the next announcement would
    /// close at 1.5 seconds untapped.
    /// </summary>
    bool _isTapped;

    /// <summary>What it shows, or showed last.</summary>
    public string? CurrentFeature { get; private set; }

    /// <summary>The picture of a feature, which later flies to its button.</summary>
    internal static Sprite? PictureOf(string? title) => Sprites.Find("FeatureUnlockIcon", title ?? "");

    /// <summary>Who brought the heroes: those whom the player has met.</summary>
    static IEnumerable<int> Newcomers =>
        Assets.Get<SOHero>().CollectedHeroes.Where(static id => DataManager.Base.Hero.Data[RemoteEventType.None][id].Job != Job.Garden
            && !DataManager.Save.HeroNormal.Dictionary[id].IsAwaited);

    [Template("Views/UIFeature")]
    static SceneObject Build()
    {
        var view = new UIFeature { Mask = MaskType.BlackHide };
        var feature = Kit.Moving(Kit.View(view, WidePage.Build(static _ => { },
            Ui.Picture("Kit/Shine").Size(1100, 1100).With(new Turning { DegreesPerSecond = 8 }).Set<Image>(static light => light.TakesTaps = false).At(Align.MiddleCenter, 0, 90),
            Ui.Row(30, [.. view._pictures.Select((_, place) => Picture(out view._pictures[place], out view._names[place]))]).At(Align.MiddleCenter, 0, 110),
            Ui.Picture("Kit/Ribbon_Green").Size(620, 112).With(Ui.Term("NewFeature/Title", 50).Fill(80, 28, 80, 10)).At(Align.MiddleCenter, 0, 400),
            Ui.Text("", 84).Keep(out view._txtFeature).Set<Label>(static name => name.MinSize = 40).Size(960, 110).At(Align.MiddleCenter, 0, -150),
            Ui.Text("", 44).Keep(out view._txtAbout).Set<Label>(static about => (about.MinSize, about.Wrap) = (30, true)).Size(960, 120).At(Align.MiddleCenter, 0, -262),
            Feast.GoOn().Keep(out view._hint).At(Align.MiddleCenter, 0, -394))));
        // It may refuse to close, and must not have sunk away by then.
        view._disableAnimation = null;
        return feature;
    }

    static SceneObject Picture(out Image picture, out Label name) => Ui.Picture("FeatureUnlockIcon/TASK").Size(300, 300).Room()
        .Set<Image>(static picture => (picture.KeepsAspect, picture.TakesTaps) = (true, false)).Keep(out picture)
        .With(Ui.Text("", 44).Keep(out name).Set<Label>(static name => name.MinSize = 28).Size(270, 60).At(Align.LowerCenter, 0, 14));

    public override void Show(object? data)
    {
        base.Show(data);
        CurrentFeature = data as string;
        // Only HEROES can show several: of five newcomers the last three in collected order, of
        // two both. With none, the single picture of the feature is used.
        int[] heroes = CurrentFeature == "HEROES" ? [.. Newcomers.TakeLast(Pictures)] : [];
        Sprite?[] pictures = heroes.Length > 0 ? Array.ConvertAll(heroes, static id => Sprites.Find("Hero", $"{id}")) : [PictureOf(CurrentFeature)];
        foreach (var (place, picture) in _pictures.Index())
        {
            // The places are reused, so those beyond the pictures are switched off: with two
            // heroes the third goes. Names are written for heroes only and emptied otherwise.
            picture.Object.Active = place < pictures.Length;
            if (place < pictures.Length) picture.Sprite = pictures[place];
            _names[place].Text = place < heroes.Length ? Localisation.Get($"Hero_Name/{heroes[place]}") : "";
        }
        // Not each feature needs this text; without it the label is emptied, so that the last
        // announcement's words don't stay.
        var about = $"NewFeature/About/{CurrentFeature}";
        _txtAbout.Text = Localisation.Has(about) ? Localisation.Get(about) : "";
        _txtFeature.Text = GetTextFeature(CurrentFeature ?? "");
        _hint.Active = _isTapped = false;
        _cancelKey.Register(() =>
        {
            _hint.Active = true;
            if (_isTapped) Hide();
        }, Shortest);
        _evtNewFeature.Raise(CurrentFeature ?? "");
    }

    /// <summary>Whoever goes on to something else needn't wait.</summary>
    public override void ForceHide() => _cancelKey.UnRegister();

    public override void Hide()
    {
        // An early tap counts as soon as it has been seen.
        _isTapped |= _cancelKey.IsRunning;
        // During the timer the tap was only noted above. A view that isn't shown stops here too,
        // so that lesson and actions aren't asked for again.
        if (_cancelKey.IsRunning || !IsShow) return;
        base.Hide();
        TutorialManager.Instance.Init(Lesson.FirstTask);
        GameScene.Instance?.RunAction();
    }

    /// <summary>All races bear one name.</summary>
    public static string GetTextFeature(string title) => Localisation.Get("Menu/" + (title.StartsWith("CityRace", StringComparison.Ordinal) ? "CITYRACE" : title));
}
