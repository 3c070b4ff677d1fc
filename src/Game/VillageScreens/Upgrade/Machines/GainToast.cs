namespace Brindlemoor.Game;

/// <summary>
/// What a level has brought springs up over the building, large enough to be read in passing. Levels of one hold add up to one
/// number.
/// </summary>
sealed class GainToast : MonoEntity
{
    const float Picture = 66, Large = 120, Rest = 0.9f, GreatRest = 1.7f, FeastRest = 3, ShortFeast = 0.9f, Edge = 70, Seconds = 0.35f, Above = 2.5f, GreatSize = 1.2f;
    /// <summary>Seconds in which two lines are read.</summary>
    const double Reading = 2.5, ReadingWord = 0.35;
    /// <summary>In an upright window the new roof is seen through its ground.</summary>
    const float Veil = 0.7f;
    /// <summary>The share of the view below its upper edge that the counters take.</summary>
    const float Counters = 0.2f;
    /// <summary>Nothing of the village covers it, nor a building that a lesson lifts out of the dark.</summary>
    const int Order = 499;
    static readonly Color Usual = Color.Hex("#C8F58A"), Great = Color.Hex("#FFE14D");
    static readonly RunStatic<GainToast?> Current = new();

    static readonly Template<GainToast> Template = new("UI/Construction/GainToast", static () =>
    {
        var toast = new GainToast { _group = new CanvasGroup { BlocksTaps = false } };
        var row = Ui.Row(12, PanelParts.Icon("Sign/Up", Picture).Keep(out toast._icon), Ui.Text("", 62).Keep(out toast._text).With(new SizeFitter { Width = Fit.Preferred })).With(toast._room);
        return new SceneObject("Gain") { Components = { toast } }
            .With(new SceneObject("Canvas") { Rect = { Size = new Vector2(900, 120) } }.With(new Canvas { InWorld = true, TakesTaps = false, Order = Order }, toast._group).With(
                new SceneObject("Feast").Size(10, 10).Keep(out toast._feast).At(Align.MiddleCenter).With(
                    Ui.Still("Kit/Panel_Dark", "Ground").Set<Image>(static ground => ground.Color = Color.White.WithAlpha(Veil)).Keep(out toast._ground),
                    new SceneObject("Hush").With(new HushesSigns()).Keep(out toast._hush),
                    new SceneObject("Confetti").Size(10, 10).With(new ParticleGraphic { Emitter = Emitters.Confetti }).At(Align.MiddleCenter, 0, -60)),
                row.At(Align.MiddleCenter), Ui.Text("", 50).Keep(out toast._more).At(Align.MiddleCenter, 0, -78).Size(900, 66)));
    });

    Image _icon = null!;
    Label _text = null!, _more = null!;
    /// <summary>Confetti, and what keeps all signs quiet while it falls.</summary>
    SceneObject _feast = null!, _hush = null!;
    /// <summary>Houses and people behind large words would make them hard to read.</summary>
    SceneObject _ground = null!;
    CanvasGroup _group = null!;
    SOSignsClearOfBars _signs = null!;
    readonly CoversSigns _room = new() { InWorld = true };
    readonly List<Rect> _bars = [];
    /// <summary>Kept: while a button is held, levels come several times a second.</summary>
    readonly Action _leave;
    /// <summary>No lesson was there yet when it came.</summary>
    bool _wasFree;
    (int Building, StatType Stat) _of;
    BaseConstruction _building = null!;
    /// <summary>Whose sheet was open already when it was praised.</summary>
    BaseConstruction? _beside;
    double _share;
    float _stands;
    double _readAt;
    Action? _missed;

    GainToast() => _leave = Leave;

    /// <param name="share">The part of what the building does now that this level adds; none where things are counted.</param>
    /// <param name="isStep">The hold rests here, and what comes after is counted anew.</param>
    public static void Add(BaseConstruction building, StatData gain, double? share, Sprite? icon, bool isStep)
    {
        var of = (building.Save.Id, gain.Type);
        var toast = Current.Value != null && Current.Value!._of == of && share is not null ? Current.Value : Spawn(building);
        toast._of = isStep ? default : of;
        toast._share = gain.AddsToAll() ? toast._share + (share ?? 0) : gain.IsFaster() ? 1 - (1 - toast._share) * (1 - (share ?? 0)) : (1 + toast._share) * (1 + (share ?? 0)) - 1;
        toast.Show(GainWords.Of(building, gain, share is null ? null : toast._share), icon, isStep);
    }

    /// <summary>Something that isn't had every time.</summary>
    public static void ShowGreat(BaseConstruction building, string words, Sprite? machine) => Spawn(building).Show(words, machine, true);

    /// <summary>A building has been finished.</summary>
    /// <param name="more">What it does better from now on.</param>
    /// <param name="seconds">It is to stand so long, also while somebody is led.</param>
    /// <param name="missed">Called if it has to leave before anybody could read it.</param>
    public static void Celebrate(BaseConstruction building, string words, string more, float? seconds = null, Action? missed = null)
    {
        var toast = Spawn(building);
        toast._more.Text = more;
        toast._feast.Active = true;
        // A story is read to its end; of a gain a glance is enough.
        var stands = toast._stands = seconds is { } least ? MathF.Max(least, (float)SecondsFor($"{words} {more}")) : Feast;
        (toast._missed, toast._readAt) = (missed, Time.Now + (seconds is null ? Reading : SecondsFor($"{words} {more}")));
        toast._beside = SOConstructionScreens.Read;
        toast._wasFree = DataManager.Save.Tutorial.CurTut == 0;
        toast.Stand();
        toast.Show(words, Sprites.Find("Kit/Done"), true);
        Pool.Shared.Spawn(Effects.Glory, building.Object);
        ToastMotion.PraiseFrom = building.FeastUntil = Time.Now + stands;
        toast._hush.Active = true;
        if (DataManager.Save.Tutorial.CurTut == 0) GameScene.Instance?.Rest(stands);
    }

    /// <summary>In which somebody reads it who reads slowly.</summary>
    internal static double SecondsFor(string story) => Math.Max(Reading, ReadingWord * story.Split(' ', '\n').Length);

    /// <summary>Whoever is led goes on soon.</summary>
    static float Feast => DataManager.Save.Tutorial.CurTut == 0 ? FeastRest : ShortFeast;

    static GainToast Spawn(BaseConstruction building)
    {
        if (Current.Value != null) Current.Value!.Leave();
        var toast = Pool.Shared.Spawn(Template).Get<GainToast>()!;
        (toast._building, toast._share, toast._of, toast._more.Text, toast._feast.Active) = (building, 0, default, "", false);
        var at = building.Transform.Position + new Vector3(0, Above, 0);
        // What is high reaches behind the counters.
        if (Camera.Main is { VisibleArea: var view }) at.Y = Math.Min(at.Y, view.Top - Counters * view.Height);
        toast.Transform.Position = at;
        toast._group.Transform.LocalScale = new(1 / Sprite.PixelsPerUnit);
        Current.Value = toast;
        return toast;
    }

    protected override void OnFrame()
    {
        if (!_feast.Active) return;
        _hush.Active = Time.Now < _building.FeastUntil;
        // A question or a lesson that comes meanwhile is read before any praise, and whoever opens another building has moved on.
        var isLed = _wasFree && DataManager.Save.Tutorial.CurTut != 0;
        if (!isLed && SOConstructionScreens.IsVillageSeen && (SOConstructionScreens.Read is not { } read || read == _building || read == _beside)) Stand();
        else Leave();
    }

    /// <summary>Over the new roof, or beside it where the counters leave no room: the building itself is the news. In an upright window the words stand before it, unless the tasks do.</summary>
    void Stand()
    {
        const float over = 1.7f, beside = 6.2f, half = 4.6f, bars = 0.145f, tasks = 0.26f, roof = 2, before = 1, gap = 0.5f;
        if (Camera.Main is not { VisibleArea: var view } camera) return;
        var fit = Scale(camera);
        var at = _building.Transform.Position + new Vector3(0, over * fit + (_building.Ui is { } ui ? ui._sign.Transform.LocalPosition.Y : Above), 0);
        var (front, most) = (_building.Extent.Y - gap - before * fit, view.Top - bars * view.Height);
        if (IsOverSheet) at.Y = camera.ScreenToWorld(new(0, (SheetPlace.Free.Top + RoofOn(camera)) / 2)).Y - _ground.Rect.AnchoredPosition.Y * GreatSize * fit / Sprite.PixelsPerUnit;
        else if (!WidePage.IsWide && front > view.Y + tasks * view.Height) at.Y = front;
        else if (at.Y > most)
        {
            at.Y = most;
            // The line below may be the wider one.
            var away = Math.Max(beside, roof + GreatSize * _more.Measure().X / (2 * Sprite.PixelsPerUnit));
            if (WidePage.IsWide) at.X += at.X - view.X > away + half ? -away : away;
        }
        Transform.Position = at;
        StepAside(camera);
    }

    /// <summary>Above an upright window's sheet there is room for a building and little more.</summary>
    static bool IsOverSheet => !WidePage.IsWide && SOConstructionScreens.Read is not null;

    float RoofOn(Camera camera) => camera.WorldToScreen(new(0, _building.Transform.Position.Y + (_building.Ui is { } ui ? ui.Roof : Above))).Y;

    /// <summary>From afar the words stay as large as they are, from close by they don't reach beyond the picture, and over a sheet they leave the roof free.</summary>
    float Scale(Camera camera)
    {
        const float least = 0.6f;
        var unit = GreatSize * UnitOf(camera) / Sprite.PixelsPerUnit;
        var free = SOConstructionScreens.Read is null ? Screen.Window : SheetPlace.Free;
        var fit = MathF.Min(MathF.Max(1, camera.Size / MainCamera.StartSize), free.Width / (_ground.Rect.Size.X * unit));
        if (IsOverSheet) fit = MathF.Min(fit, MathF.Max(least, (free.Top - RoofOn(camera)) / (_ground.Rect.Size.Y * unit)));
        _group.Transform.LocalScale = new(fit / Sprite.PixelsPerUnit);
        return fit;
    }

    static float UnitOf(Camera camera) => camera.WorldToScreen(Vector2.One).X - camera.WorldToScreen(Vector2.Zero).X;

    /// <summary>Hints, questions and windows are read while it is there.</summary>
    void StepAside(Camera camera)
    {
        if (_room.Area is not { } room) return;
        _bars.Clear();
        foreach (var bar in _signs.Bars)
            if (!bar.InWorld && bar.IsSeen && bar.Area is { } area) _bars.Add(area);
        var all = Covered(room);
        // Of a building at the window's edge the words are read whole; one out of sight calls nobody.
        var inside = new Vector2(all.Overlaps(Screen.Window) ? MathF.Max(0, Screen.Window.X - all.X) - MathF.Max(0, all.Right - Screen.Window.Right) : 0, 0);
        var aside = inside + SignBesideBars.Aside(_bars, new Vector2(all.X, all.Y) + inside, new Vector2(all.Right, all.Top) + inside, Screen.Window);
        // It praises what its sheet tells more about.
        if (SOConstructionScreens.Read is not null) aside.X = MathF.Max(SheetPlace.Free.X - all.X, MathF.Min(aside.X, SheetPlace.Free.Right - all.Right));
        Transform.Position += (aside / UnitOf(camera)).At(0);
        ToastMotion.Feast = new(all.X + aside.X, all.Y + aside.Y, all.Width, all.Height);
    }

    /// <summary>With the line below and the ground of both.</summary>
    Rect Covered(Rect room)
    {
        var beyond = MathF.Max(0, _ground.Rect.Rect.Width / _room.Object.Rect.Rect.Width - 1) * room.Width / 2;
        return Rect.Between(new(room.X - beyond, room.Y - (_more.Text.Length > 0 ? room.Height : 0)), new(room.Right + beyond, room.Top));
    }

    void Show(string words, Sprite? icon, bool isGreat)
    {
        (_text.Text, _text.Color, _icon.Sprite, _group.Alpha) = (words, isGreat ? Great : Usual, icon, 1);
        var (size, room) = (isGreat ? GreatSize : 1, _icon.Object.Get<LayoutElement>()!);
        room.PreferredWidth = room.PreferredHeight = isGreat ? Large : Picture;
        var below = _more.Text.Length > 0 ? 52 : 0;
        _ground.At(Align.MiddleCenter, 0, -below / 2).Size(Edge + Math.Max(Large + _text.Measure().X, _more.Measure().X), Large + below + 8);
        Tweens.Kill(Object);
        Transform.LocalScale = new(size * 0.6f, size * 0.6f, 1);
        Transform.TweenScale(size, Seconds).SetEase(Ease.OutBack);
        Fade(_feast.Active ? _stands : isGreat ? GreatRest : Rest);
    }

    void Fade(float rest)
    {
        Tweens.Kill(_group.Object);
        _group.TweenAlpha(0, Seconds).SetDelay(rest).OnComplete(_leave);
    }

    void Leave()
    {
        if (Current.Value == this) (Current.Value, ToastMotion.Feast) = (null, null);
        Tweens.Kill(_group.Object);
        Pool.Shared.Despawn(Object);
        var missed = Time.Now < _readAt ? _missed : null;
        _missed = null;
        if (missed is null) return;
        // Whatever says it now needn't wait for this.
        ToastMotion.PraiseFrom = Time.Now;
        missed();
    }
}
