/// <summary>Presents what joined the village, one after another; each can be looked at for a moment before a tap goes on.</summary>
[CallbackBase]
public abstract class UINewReveal<T> : UIView
{
    const float TapAfter = 1;

    internal SceneObject _btnContinue = null!;
    internal Image _picture = null!;
    internal Label _txtName = null!, _txtText = null!;
    internal ParticleGraphic _confetti = null!;
    readonly InvokeKey _invokeContinue = new();
    /// <summary>
    /// What is still to come. The item on screen has already been taken out, so an empty list means
    /// that it is the last.
    /// </summary>
    List<T> _data = [];

    public override void Show(object? data)
    {
        base.Show(data);
        // A copy, because Next takes items out and the caller's list has to stay whole. Null
        // becomes an empty list, with which the view closes at once.
        _data = [.. (IEnumerable<T>?)data ?? []];
        // Close and not Hide, as Hide does nothing while the tap line is off.
        if (!Next()) Close();
    }

    /// <summary>Also the tap that goes on to the next.</summary>
    public override void Hide()
    {
        // The tap line is checked first, because Next already uses up an item. With two items, the
        // first tap that counts shows the second and the following one closes the view.
        if (!_btnContinue.Active || Next()) return;
        Close();
    }

    /// <summary>
    /// Called by Next while the picture is switched off. The labels are reused, so one that isn't
    /// set here keeps the text of the item before, or the empty one from Build.
    /// </summary>
    protected abstract void Render(T shown);

    /// <summary>
    /// Keep fills the fields of the given view, so Show depends on this having run. Taps are meant
    /// for the button of the Night box; shine and picture take none themselves.
    /// </summary>
    protected static SceneObject Build(UINewReveal<T> view, string title)
    {
        view.Mask = MaskType.None;
        return Kit.View(view,
            Ui.Box("Night", new Image { Color = UIOpenCards.Night }, new Button { Clicked = view.Hide, Feedback = Feedback.None }),
            Ui.Picture("Kit/Shine").Size(1400, 1400).Set<Image>(light => (light.Color, light.TakesTaps) = (Color.White.WithAlpha(0.5f), false)).With(new Turning { DegreesPerSecond = 12 }).At(Align.MiddleCenter, 0, 130),
            Ui.Picture("Kit/Ribbon_Green").Size(720, 130).With(Ui.Term(title, 56).Fill(90, 32, 90, 12)).At(Align.MiddleCenter, 0, 620),
            Ui.Picture("Sign/Person", "Picture").Size(520, 520).Set<Image>(picture => (picture.KeepsAspect, picture.TakesTaps) = (true, false)).With(new PopIn()).Keep(out view._picture).At(Align.MiddleCenter, 0, 130),
            new SceneObject("Confetti").Size(10, 10).With(new ParticleGraphic { Emitter = Emitters.Confetti, PlaysAtOnce = false }).Keep(out view._confetti).At(Align.MiddleCenter, 0, 100),
            Ui.Text("", 84).Keep(out view._txtName).At(Align.MiddleCenter, 0, -230).Size(960, 110).Set<Label>(name => name.MinSize = 40),
            Ui.Text("", 38).Keep(out view._txtText).At(Align.MiddleCenter, 0, -380).Size(860, 160).Set<Label>(text => (text.Wrap, text.Vertical) = (true, TextVertical.Top)),
            Ui.Term("Tap to continue", 42).Keep(out view._btnContinue).At(Align.LowerCenter, 0, 120).Size(800, 60));
    }

    bool Next()
    {
        if (_data.Count == 0) return false;
        var shown = _data[0];
        _data.RemoveAt(0);
        // Off while Render changes it and on again afterwards, so the object is activated anew for
        // each item.
        _picture.Object.Active = false;
        Render(shown);
        _picture.Object.Active = true;
        _confetti.Play();
        Sound.Play("Hero_New");
        _btnContinue.Active = false;
        // Until this runs, Hide ignores taps. The line has to be switched off for each item, since
        // it is still on from the one before.
        _invokeContinue.Register(() => _btnContinue.Active = true, TapAfter, Segment.RealtimeUpdate);
        return true;
    }

    void Close()
    {
        // Cancelled first, or the timer could still switch the tap line on after the view has
        // closed.
        _invokeContinue.UnRegister();
        base.Hide();
    }
}

/// <summary>Heroes who joined.</summary>
public sealed class UINewHero : UINewReveal<int>
{
    [Template("Views/UINewHero")]
    static SceneObject Build() => Build(new UINewHero(), "New Hero");

    protected override void Render(int shown)
    {
        _picture.Sprite = Sprites.Find("Hero", $"{shown}");
        _txtName.Text = Localisation.Get($"Hero_Name/{shown}");
        // The rarity is looked up among the heroes of RemoteEventType.None without a fallback, so
        // the id has to exist there.
        _txtName.Color = Constant.GetColorHeroCard(GameMode.Normal, DataManager.Base.Hero.Data[RemoteEventType.None][shown].Rarity);
        _txtText.Text = Localisation.Has($"Hero_Desc/{shown}") ? Localisation.Get($"Hero_Desc/{shown}") : "";
        // Adds a line for the first building whose entity names this hero. The text was assigned
        // afresh above; otherwise these lines would pile up from hero to hero.
        if (DataManager.Live.Local.Mode == GameMode.Normal && SOConstruction.Instance?.All.FirstOrDefault(building => building.Entity.Hero == shown) is { } led) _txtText.Text += $"\n{Localisation.Get("Hero/Leads", BuildText.Name(led.Entity))}";
    }
}

/// <summary>New outfits of heroes.</summary>
public sealed class UINewSkinHero : UINewReveal<SkinHeroData>
{
    SOSkinHeroData _heroSkin = null!;

    [Template("Views/UINewSkinHero")]
    static SceneObject Build() => Build(new UINewSkinHero(), "New Outfit");

    protected override void Render(SkinHeroData shown)
    {
        // Hero 7 in outfit 2 looks for the sprite "7_2".
        _picture.Sprite = Sprites.Find("Hero", $"{shown.HeroId}_{shown.SkinId}");
        var hero = Localisation.Get($"Hero_Name/{shown.HeroId}");
        // The name of an outfit takes the hero's name as its argument; an outfit that isn't found
        // leaves just the hero's name.
        _txtName.Text = _heroSkin.GetSkinHeroBase(shown.HeroId, shown.SkinId, out var skin) ? Localisation.Get("Skin_Name/" + skin.SkinName, hero) : hero;
    }
}

/// <summary>New outfits for villagers.</summary>
public sealed class UINewSkinVillager : UINewReveal<SkinVillagerData>
{
    /// <summary>Somebody who wears it.</summary>
    readonly FigureGraphic _villager = new("Worker/0") { Animation = "Cheer", TakesTaps = false };

    [Template("Views/UINewSkinVillager")]
    static SceneObject Build()
    {
        var view = new UINewSkinVillager();
        var reveal = Build(view, "New Outfit");
        view._villager.Skeleton.Scale = new Vector2(3.4f);
        // Only the image is made clear, not the object removed: the figure hangs on it, so Next
        // switches both off and on together.
        view._picture.Color = Color.Clear;
        view._picture.Object.With(new SceneObject("Villager").Size(10, 10).With(view._villager).At(Align.LowerCenter, 0, 40));
        return reveal;
    }

    protected override void Render(SkinVillagerData shown)
    {
        _villager.Skin = DataManager.Base.SkinVillager.GetKeySkin(shown.SkinId);
        _txtName.Text = Localisation.Get($"Skin_Name/Villager{shown.SkinId}");
    }
}
