/// <summary>
/// Presents what joined the village, one after another: first a shape at work, then the burst and what he can do, and only then calm and
/// who he is. A tap leads from his play to his poster, and on from there once it has been seen.
/// </summary>
[CallbackBase]
public abstract class UINewReveal<T> : UIView
{
    const float TapAfter = 1, WordSeconds = 0.35f, CarveSeconds = 0.5f;
    /// <summary>Where the middle of his name is when the window is no wider than the play area, and how much room it has.</summary>
    protected const float NameY = -268;
    /// <summary>How far the rim of his name reaches beyond it.</summary>
    const float Brim = 30;
    const float NameWidth = 860, NameHeight = 230, PlateWide = 760, PlateY = 846, RankY = NameY - 153, ButtonY = NameY - 592, BareButtonY = NameY - 230;

    /// <summary>How far before his feet the hill ends.</summary>
    const float Step = 90;
    const float Feast = 1150, ThinFrame = 0.55f;
    /// <summary>A play may last so long; a longer one runs faster, but not so fast that nobody follows it.</summary>
    const float Plays = 2.7f, Unveiling = 4, Quickest = 1.6f;
    /// <summary>The same where its two lines take longer to read.</summary>
    const float PlaysToRead = 3.7f;
    /// <summary>So long after it comes his name lands, and one reads it before anything else happens.</summary>
    const float Lands = 0.16f, Reads = 0.72f;

    static readonly TimeSpan Soon = TimeSpan.FromMinutes(5);

    internal SceneObject _btnContinue = null!;
    internal RevealSet _set = null!;
    /// <summary>All that is told about him.</summary>
    internal SceneObject _told = null!;
    readonly NameHill _hill = new();
    /// <summary>The frame of his poster.</summary>
    internal Image _card = null!;
    /// <summary>What a find he is.</summary>
    internal Image _plate = null!;
    internal Label _txtWho = null!, _txtName = null!, _title = null!, _txtTale = null!, _txtContinue = null!;
    internal CanvasGroup _words = null!, _name = null!, _rank = null!, _hint = null!, _tale = null!, _cry = null!, _who = null!;
    /// <summary>Stands below his name: whose folk he is, his stars and his role.</summary>
    internal SceneObject _ranks = null!;
    internal Mask _carving = null!;
    internal ParticleGraphic _chisel = null!;
    readonly InvokeKey _invokeContinue = new();
    List<T> _data = [];
    Tween? _appearing;
    /// <summary>When his play gives way to his shape, when he is named, and when he is told about.</summary>
    internal float _playEnds, _riddleEnds, _deedEnds;
    bool _isSeen, _isTold;
    /// <summary>When the last one left.</summary>
    DateTime _lastSeen;

    public override void Show(object? data)
    {
        base.Show(data);
        Hear(Screen.WindowChanged, Fit);
        _data = [.. (IEnumerable<T>?)data ?? []];
        if (!Next()) Close();
    }

    /// <summary>Nobody taps past somebody without learning who he is: only the button leads on from his poster, when there is something to be read on it.</summary>
    public void OnTap()
    {
        if (!_isTold) Hurry();
        else if (!HasMore) Hide();
    }

    public void OnContinue()
    {
        if (_isTold) Hide();
        else Hurry();
    }

    public override void Back() => OnContinue();

    void Hurry()
    {
        if (!_btnContinue.Active) return;
        _set.IsHurried = true;
        _appearing?.SkipTo(_isSeen ? _deedEnds : _who.Alpha > 0 ? _riddleEnds : _playEnds);
    }

    /// <summary>Goes on to the next, if there is one.</summary>
    public override void Hide()
    {
        if (!_btnContinue.Active) return;
        _lastSeen = Clock.UtcNow;
        if (Next()) return;
        Close();
    }

    /// <summary>Whoever is led elsewhere has seen enough.</summary>
    public override void ForceHide()
    {
        _data.Clear();
        _btnContinue.Active = true;
    }

    protected RevealPlay Play { get; set; } = new FromTheDark();

    /// <summary>What he does as soon as he is there and when its blow lands, and what he does from then on.</summary>
    protected virtual (string First, float Blow, string Then) Moves => ("Cheer", 0.6f, "Cheer");

    /// <summary>What he does on his poster, if he does something else there.</summary>
    protected virtual string? Posed => null;

    /// <summary>One knows him, or has just seen how somebody arrives: there is no riddle.</summary>
    protected virtual bool IsKnown => HasJustSeen;

    bool HasJustSeen => Clock.UtcNow - _lastSeen < Soon;

    /// <summary>What he does on his poster as soon as one knows who he is. Answers how many seconds later he is told about.</summary>
    protected virtual float Demonstrate(Sequence show, float at) => 0;

    /// <summary>Dresses the figure and writes who it is.</summary>
    protected abstract void Render(T shown);

    /// <summary>The blow of his first movement.</summary>
    protected virtual void Perform() { }

    /// <summary>What stands below his name, and what he says as soon as he is told about.</summary>
    protected virtual void Speak(Sequence show, float at, float told) { }

    /// <summary>What the button says that leads on.</summary>
    protected virtual string Onwards => Localisation.Get("Continue");

    /// <summary>What one asks as long as there is only his shape.</summary>
    protected virtual string Question => Localisation.Get("Arrival/Who");

    /// <summary>What is thrown for him besides confetti.</summary>
    protected virtual string? Thrown => null;

    /// <summary>There is something to be read after one has looked at him.</summary>
    protected virtual bool HasMore => false;

    /// <summary>How much lower he can be, for what isn't there to be read.</summary>
    float Spare => HasMore ? -16 : 250;

    protected void Wear(string rig, string skin) => _set.Wear(rig, skin);

    static readonly Emitter Chips = new()
    {
        Pictures = ["Effect/Star", "Effect/Glow"], Rate = 90, Life = new(0.3f, 0.7f), Area = new(10, 90), Direction = new(20, 160), Speed = new(160, 520),
        Pull = new(0, -900), Size = new(14, 40), Growth = 0.3f, Most = 90, StaysBehind = true,
        Colors = new((0, Color.White), (0.4f, Color.Hex("#FFE373")), (1, Color.Hex("#FF9A3C00"))),
    };

    /// <summary>Whoever comes is a reason for a feast.</summary>
    static readonly Emitter Confetti = new()
    {
        Pictures = ["Place/Confetti_0", "Place/Confetti_1", "Place/Confetti_2", "Place/Confetti_3"], Burst = 50, Life = new(1.1f, 1.9f), Area = new(1500, 900),
        Direction = new(255, 285), Speed = new(400, 800), Sway = 50, Size = new(34, 64), Spin = new(-200, 200), Most = 150,
    };

    /// <param name="words">What is told below the name.</param>
    protected static SceneObject Build(UINewReveal<T> view, string title, params ReadOnlySpan<SceneObject> words)
    {
        view.Mask = MaskType.None;
        view._set = new RevealSet(view.OnTap);
        return Kit.View(view,
            view._set.Whole,
            Ui.Box("Poster").FillWindow().With(view._hill.Whole, Ui.Still("Place/Card_Common", "Card").Keep(out view._card).At(Align.MiddleCenter)),
            Ui.Box("Below").FillWindow().With(
                new SceneObject("Tale").Size(10, 10).With(view._tale = new CanvasGroup { BlocksTaps = false }).With(
                Ui.Picture("Kit/Panel_Dark").Size(960, 130).At(Align.MiddleCenter)
                    .With(Ui.Text("", 50).Keep(out view._txtTale).Set<Label>(static tale => tale.MinSize = 30).Fill(30, 10, 30, 10))).At(Align.LowerCenter, 0, 50)),
            Ui.Box("Words").FillWindow().With(
                new SceneObject("Told").Size(10, 10).Keep(out view._told).At(Align.MiddleCenter).With(
                    Ui.Box("Facts", new CanvasGroup { BlocksTaps = false }).Keep(out view._words).With(words),
                    new SceneObject("Who").Size(NameWidth, NameHeight).With(view._who = new CanvasGroup { BlocksTaps = false }).At(Align.MiddleCenter, 0, NameY).With(
                        Ui.Text("", 130).Keep(out view._txtWho).Set<Label>(static who => (who.Wrap, who.MinSize, who.Outline, who.Drop) = (true, 60, 11, 8)).Fill()),
                    new SceneObject("Name").Size(NameWidth, NameHeight).With(view._carving = new Mask()).With(view._name = new CanvasGroup { BlocksTaps = false })
                        .At(Align.MiddleCenter, 0, NameY).With(
                        Ui.Text("", 220).Keep(out view._txtName).At(Align.MiddleCenter).Size(NameWidth, NameHeight).Set<Label>(static name => (name.MinSize, name.Outline, name.Drop) = (70, 14, 12))),
                    Ui.Picture("Kit/Plate_Common", "Cry").Size(PlateWide, PlateWide * 225 / 882).With(view._cry = new CanvasGroup { BlocksTaps = false })
                        .Keep(out view._plate).At(Align.MiddleCenter).With(
                        Ui.Term(title, 54).Keep(out view._title).At(Align.MiddleCenter).Size(PlateWide * 0.62f, 90).Set<Label>(static title => title.MinSize = 34)),
                    Ui.Row(20).With(view._rank = new CanvasGroup { BlocksTaps = false }).Keep(out view._ranks).At(Align.MiddleCenter, 0, RankY),
                    new SceneObject("Chisel").Size(10, 10).With(new ParticleGraphic { Emitter = Chips, PlaysAtOnce = false, IsRealTime = true }).Keep(out view._chisel)
                        .At(Align.MiddleCenter, 0, NameY),
                    Ui.Button("Green_Large", Ui.Text("", 56).Keep(out view._txtContinue).Set<Label>(static text => text.MinSize = 34).Fill(30, 8, 30, 14),
                        view.OnContinue, 620).With(view._hint = new CanvasGroup()).Keep(out view._btnContinue).At(Align.MiddleCenter, 0, ButtonY))));
    }

    bool Next()
    {
        if (_data.Count == 0) return false;
        var shown = _data[0];
        _data.RemoveAt(0);
        _appearing?.Kill();
        Render(shown);
        (_txtContinue.Text, _txtWho.Text) = (Onwards, Question);
        Appear();
        // One film is a feast, the next a wait.
        if (HasJustSeen)
        {
            _set.IsHurried = true;
            _appearing?.SkipTo(_playEnds);
        }
        _btnContinue.Active = false;
        _invokeContinue.Register(() => _btnContinue.Active = true, TapAfter, Segment.RealtimeUpdate);
        return true;
    }

    void Appear()
    {
        Arrange();
        Clear();
        _set.IsSecret = HasMore;
        var (show, play) = (Tweens.Sequence(this), Tweens.Sequence(this));
        var there = Play.Begin(_set, play);
        // Some are seen as soon as their play has come to its height; there is no other.
        var isCovered = HasMore && !Play.Unveils;
        var isRiddle = isCovered && !IsKnown;
        var (first, blow, then) = Moves;
        var lasts = there + blow + Play.Lasts(_set.Trick);
        var turned = Play.Turned ?? there;
        var pace = Math.Clamp(isCovered ? MathF.Max(MathF.Min(lasts / Plays, PaceToRead(lasts, turned)), lasts / PlaysToRead) : lasts / Unveiling, 1, Quickest);
        var begins = lasts / pace;
        var seen = begins + (!isCovered ? 0 : isRiddle ? _set.Hidden : RevealSet.Still);
        if (isRiddle)
            show.InsertCall(begins + 0.1f, Ask).Insert(begins + 0.1f, _who.TweenAlpha(1, 0.15f))
                .Insert(begins + 0.1f, _who.Transform.TweenScale(1, WordSeconds).SetEase(Ease.OutBack)).InsertCall(seen, () => _who.Alpha = 0);
        (_playEnds, _riddleEnds) = (begins, seen);
        _set.Strike(play, there + blow);
        play.InsertCall(there, () => _set.Act(Play.Unveils && Posed is { } great ? great : first, Play.Unveils ? null : then))
            .InsertCall(there + blow, IfWatched(Perform)).InsertCall(there + blow + RevealTrick.Breaks(_set.Trick), IfWatched(() => Play.Strike(_set)));
        // Nothing of his play moves him on his poster.
        show.Insert(0, play.SetPace(pace)).InsertCall(begins, () => play.Kill());
        var named = _set.StepAside(show, begins, seen, Play.Spot, Play.Backdrop);
        // First his face, then his name, and then what a find he is.
        var landed = named + Lands;
        show.InsertCall(begins, () => _set.Act(Posed ?? then));
        if (Posed is { } pose) _set.Flourish(show, named, pose);
        show.InsertCall(seen, () =>
        {
            _set.IsHurried = false;
            _isSeen = true;
            _set.ThrowFar(Thrown is { } own ? Confetti with { Pictures = [own, own, "Place/Confetti_0", "Place/Confetti_2"] } : Confetti, Feast);
        });
        _set.Savour(show, landed);
        if (Play.IsCarved) Carve(show, named);
        else Slam(show, named, landed);
        // Whoever leaps is still up there.
        var settled = landed + 0.35f;
        show.InsertCall(settled, () => (_card.Sprite, _card.Color) = (Sprites.Find("Place/Card_" + _set.Grade.Name), Color.White));
        _hill.Rise(show, named - RevealSet.Nears, _set.Grade);
        Tell(show, turned / pace, begins);
        var shows = landed + Reads;
        var told = shows + Demonstrate(show, shows);
        Speak(show, told, told);
        _deedEnds = told;
        // Nobody's name is followed by how usual he is.
        var ranked = _set.Grade.Rank > 1 ? settled : told;
        show.Insert(ranked, _cry.TweenAlpha(1, 0.1f)).Insert(ranked, _cry.Transform.TweenScale(1, WordSeconds).SetEase(Ease.OutBack));
        // Until then he needs the room below his name.
        show.Insert(told, _rank.TweenAlpha(1, WordSeconds));
        show.InsertCall(told, () =>
        {
            _set.ClearFore();
            if (HasMore && _set.IsWide) _set.Welcome();
        }).Insert(told, _words.TweenAlpha(1, WordSeconds));
        _appearing = show.Insert(told + WordSeconds, _hint.TweenAlpha(1, WordSeconds)).InsertCall(told + WordSeconds, () => _isTold = true).SetRealTime();
    }

    /// <summary>In a wide window the question has all the room beside what hides him.</summary>
    void Ask()
    {
        const float edge = 60;
        var (told, scale) = (_told.Rect.AnchoredPosition.X, _told.Transform.LocalScale.X);
        var (from, to) = _set.IsWide ? (_set.CoverEnds + edge, Screen.Window.Width / 2 - edge) : (told - NameWidth / 2, told + NameWidth / 2);
        _who.Object.Size(MathF.Min(NameWidth, (to - from) / scale), NameHeight).At(Align.MiddleCenter, ((from + to) / 2 - told) / scale, NameY);
    }

    /// <summary>A blow that was skipped would land on his poster.</summary>
    Action IfWatched(Action blow) => () =>
    {
        if (!_set.IsHurried) blow();
    };

    /// <summary>How quick it may be for whoever reads both lines of it.</summary>
    float PaceToRead(float lasts, float turned) =>
        MathF.Min(lasts / (SecondsToRead(Play.Tale.First) + SecondsToRead(Play.Tale.Then)), (lasts - turned) / SecondsToRead(Play.Tale.Then));

    static float SecondsToRead(string key) => 0.6f + 0.045f * Localisation.Get(key).Length;

    /// <summary>What is going on, in a line for each half of it.</summary>
    void Tell(Sequence show, float turns, float ends)
    {
        const float seconds = 0.2f;
        var (first, then) = Play.Tale;
        _txtTale.Text = Localisation.Get(first);
        show.Insert(0, _tale.TweenAlpha(1, seconds)).InsertCall(MathF.Max(turns, SecondsToRead(first)), () => _txtTale.Text = Localisation.Get(then)).Insert(ends - seconds, _tale.TweenAlpha(0, seconds));
    }

    /// <summary>It comes out of the blow towards us and falls into its place, away from him all the time.</summary>
    void Slam(Sequence show, float at, float lands)
    {
        const float large = 0.5f;
        var (home, aside) = (new Vector2(0, NameY), _set.IsWide ? new Vector2(NameWidth / 2, 0) : new(0, -NameHeight / 2));
        show.InsertCall(at, () => _name.Alpha = 1)
            .Insert(at,
                Tweens.Value(large, 0f, lands - at,
                    more => (_name.Transform.LocalScale, _name.Object.Rect.AnchoredPosition) = (new Vector3(1 + more), home + aside * more)).SetEase(Ease.InQuad))
            .InsertCall(lands, () => _set.Hear("Stone"))
            .Insert(lands, _name.Transform.TweenScale(new Vector3(1.1f, 0.84f, 1), 0.05f)).Insert(lands + 0.05f, _name.Transform.TweenScale(1, 0.4f).SetEase(Ease.OutElastic));
    }

    /// <summary>Light runs over the plate from left to right, and behind it stands his name.</summary>
    void Carve(Sequence show, float at) => show
        .InsertCall(at, () =>
        {
            _name.Transform.LocalScale = Vector3.One;
            _name.Alpha = 1;
            _chisel.Play();
            Sound.Play("Star");
        })
        .Insert(at, Tweens.Value(0f, 1f, CarveSeconds, done =>
        {
            _carving.Padding = new Edges(-Brim, -60, NameWidth * (1 - done) - Brim, -60);
            _chisel.Rect.AnchoredPosition = new(NameWidth * (done - 0.5f), NameY);
        }).SetEase(Ease.InOutSine))
        .InsertCall(at + CarveSeconds, _chisel.Stop);

    /// <summary>Whoever is still on his way begins anew; whoever was named stays, where the window has room for him.</summary>
    void Fit()
    {
        if (!_isSeen)
        {
            _appearing?.Kill();
            Appear();
            return;
        }
        Arrange();
        _set.Look();
    }

    /// <summary>In a wide window the words have a place of their own, beside him.</summary>
    protected virtual void Arrange()
    {
        var isWide = _set.IsWide;
        _set.Lower = isWide ? 0 : Spare;
        (_told.Rect.AnchoredPosition, _told.Transform.LocalScale) = isWide
            ? (new Vector2(935, HasMore ? 665 : 460) * RevealSet.Squeeze, new Vector3(1.3f * RevealSet.Squeeze)) : (new(0, -Spare), Vector3.One);
        (_tale.Transform.LocalScale, _tale.Object.Rect.AnchoredPosition) = (new Vector3(isWide ? 1.5f : 1), new(0, !isWide ? 76 : Play.IsToldAbove ? Screen.Window.Height - 130 : 110));
        _plate.Rect.AnchoredPosition = new(0, isWide ? NameY + 196 : PlateY + Spare);
        _btnContinue.Rect.AnchoredPosition = new(0, HasMore ? ButtonY - (isWide ? 128 : 0) : BareButtonY);
        _hill.Fit(_set.Ground - (HasMore ? Step : 0), _set.IsWide);
        var frame = isWide ? 1 : ThinFrame;
        (_card.Rect.SizeDelta, _card.Transform.LocalScale) = (new Vector2(Screen.Window.Width, Screen.Window.Height) / frame, new Vector3(frame));
    }

    /// <summary>Nothing is told yet.</summary>
    void Clear()
    {
        (_title.Color, _txtName.Color, _card.Color) = (_set.Grade.Light, _set.Grade.Light, Color.Clear);
        _plate.Sprite = Sprites.Find("Kit/Plate_" + _set.Grade.Name);
        _hill.Hide();
        _set.IsHurried = _isTold = _isSeen = false;
        _words.Alpha = _name.Alpha = _rank.Alpha = _hint.Alpha = _tale.Alpha = _cry.Alpha = _who.Alpha = 0;
        _cry.Transform.LocalScale = _who.Transform.LocalScale = new(0.4f, 0.4f, 1);
        _name.Transform.LocalScale = Vector3.One;
        _carving.Padding = new Edges(-400, -400, -400, -400);
        _chisel.Stop();
    }

    void Close()
    {
        _appearing?.Kill();
        _invokeContinue.UnRegister();
        base.Hide();
    }
}
