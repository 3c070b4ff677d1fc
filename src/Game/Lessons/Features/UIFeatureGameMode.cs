/*
 * Fills a page from the name of a mode, which Show looks up in Modes for its picture and lesson;
 * an unknown name closes the view at once. Hide takes the name out of _mode first, then sends a
 * copy of the banner to the battle button, closes, and hands the lesson to the scene. An empty
 * _mode therefore means that nothing flies and no lesson begins. The copy belongs to the button
 * and is destroyed when its flight ends.
 */
using Brindlemoor.Game;

/// <summary>Announces a new way to fight. When it closes, its banner flies into the button of battles, and its first lesson begins.</summary>
public sealed class UIFeatureGameMode : UIView
{
    const float Width = 760, Height = 430, Road = 90, Seconds = 0.5f, Small = 0.12f;

    /// <summary>The picture of each way, and the lesson that leads there.</summary>
    static readonly IReadOnlyDictionary<string, (string Picture, int Lesson)> Modes = new Dictionary<string, (string, int)>
    {
        // A lesson of 0 means that none follows: ADVENTURE and ARENA only show their banner and
        // let it fly.
        ["CAMPAIGN"] = ("SelectMap/0", Lesson.FirstBattle), ["BOSSRAID"] = ("Raid/Banner", Lesson.RaidOpens), ["MINE"] = ("SelectMap/2", Lesson.MineOpens),
        ["ADVENTURE"] = ("SelectMap/3", 0), ["ARENA"] = ("SelectMap/4", 0),
    };

    internal SceneObject _banner = null!;
    internal Image _imgIcon = null!;
    internal Label _nameEvent = null!, _txtAbout = null!;
    /// <summary>Who meets on the road of the campaign: without them its picture is an empty field.</summary>
    FigureGraphic _hero = null!, _enemy = null!;
    string _mode = "";

    [Template("Views/UIFeatureGameMode")]
    static SceneObject Build()
    {
        var view = new UIFeatureGameMode { Mask = MaskType.BlackHide };
        return Kit.View(view, WidePage.Build(static _ => { },
            Ui.Picture("Kit/Shine").Size(1080, 1080).With(new Turning { DegreesPerSecond = 8 }).Set<Image>(static light => light.TakesTaps = false).At(Align.MiddleCenter, 0, 60),
            Ui.Picture("Kit/Ribbon_Green").Size(620, 112).With(Ui.Term("NewFeature/Title", 50).Fill(80, 28, 80, 10)).At(Align.MiddleCenter, 0, 400),
            Ui.Text("", 84).Keep(out view._nameEvent).Set<Label>(static name => name.MinSize = 40).Size(960, 110).At(Align.MiddleCenter, 0, -250),
            Ui.Text("", 44).Keep(out view._txtAbout).Set<Label>(static about => (about.MinSize, about.Wrap) = (30, true)).Size(960, 110).At(Align.MiddleCenter, 0, -352),
            Feast.GoOn().At(Align.MiddleCenter, 0, -470),
            new SceneObject("Banner").Size(Width, Height).Keep(out view._banner).At(Align.MiddleCenter, 0, 70).With(
                Ui.Box("Place", new Mask()).Fill(10, 10, 10, 10).With(Ui.Picture("SelectMap/0").Keep(out view._imgIcon).Set<Image>(static picture => picture.TakesTaps = false).At(Align.MiddleCenter),
                    GameModeCard.Figure(out view._hero, false).At(Align.LowerCenter, -130, Road), GameModeCard.Figure(out view._enemy, true).At(Align.LowerCenter, 130, Road)),
                Ui.Still("Kit/Frame").Fill())));
    }

    /// <summary>The data are the way's name.</summary>
    public override void Show(object? data)
    {
        base.Show(data);
        _mode = data as string ?? "";
        if (!Modes.TryGetValue(_mode, out var mode))
        {
            // Emptied before Hide, so that the view closes without flight or lesson.
            _mode = "";
            Hide();
            return;
        }
        _imgIcon.Sprite = Sprites.Find(mode.Picture);
        // The icon takes the sprite's own size, and the mask around it cuts off what reaches
        // beyond the banner. Without a sprite the size is zero.
        _imgIcon.Object.Rect.SizeDelta = _imgIcon.Sprite?.Size ?? default;
        // Only CAMPAIGN has figures; for the others they are switched off, also when an earlier
        // Show left them on.
        if (_mode == "CAMPAIGN") UIGameModeItemCampaign.ShowWhoMeets(_hero, _enemy);
        else _hero.Object.Active = _enemy.Object.Active = false;
        _nameEvent.Text = Localisation.Get("Menu/" + _mode);
        var about = $"NewFeature/About/{_mode}";
        _txtAbout.Text = Localisation.Has(about) ? Localisation.Get(about) : "";
        (_banner.Transform.LocalScale, _banner.Active) = (Vector3.One, true);
        _banner.At(Align.MiddleCenter, 0, 70);
    }

    public override void Hide()
    {
        if (!IsShow) return;
        var mode = _mode;
        _mode = "";
        // Comes before the view closes, since the flight starts from the banner's position.
        // Without a battle button nothing flies, but the lesson still follows.
        if (mode.Length > 0 && UIButtonBattleMode.Instance is { } button) Fly(button.Object);
        base.Hide();
        if (Modes.TryGetValue(mode, out var opened) && opened.Lesson > 0) GameScene.Instance?.AddActionTutorial(opened.Lesson, Priority.Tutorial);
    }

    /// <summary>The view is gone by then: a copy of the banner flies on the button's own ground.</summary>
    void Fly(SceneObject button)
    {
        var place = _banner.Transform.Position;
        var copy = Ui.Box("Banner", new Mask()).Size(Width, Height).With(new Image { Sprite = _imgIcon.Sprite, TakesTaps = false });
        button.Children.Add(copy);
        // Set once the copy is the button's child, so that it starts where the banner was; local
        // zero, where the flight ends, is then the button's origin.
        copy.Transform.Position = place;
        // Shrinks 760 by 430 to about 91 by 52, in the same half second as the flight.
        copy.Transform.TweenScale(new Vector3(Small, Small, 1), Seconds).SetOwner(copy.Get<Image>()!);
        copy.Transform.TweenLocalPosition(Vector3.Zero, Seconds).SetEase(Ease.InQuad).SetOwner(copy.Get<Image>()!).OnComplete(copy.Destroy);
    }
}
