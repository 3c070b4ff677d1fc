namespace Brindlemoor.Game;

partial class UIActor
{
    /// <summary>A picture in a bubble, and one on the sign of a trouble.</summary>
    internal static readonly Template<SpriteRenderer> Bubble = Showing("Bubble", "Speech", new(0.62f, 0.6f)), Lack = Showing("Lack", "Sign_Trouble", new(0.68f, 0.62f));

    static Template<SpriteRenderer> Showing(string name, string ground, Vector2 size) => new($"Actor/{name}", () => new SceneObject(name)
    {
        Components = { new SortingGroup { Glows = true }, new SpriteRenderer { Sprite = Sprites.Find("Kit", ground), Size = size } },
        Children = { new SceneObject("Emoji") { Transform = { LocalPosition = new(0, 0.03f, 0) }, Components = { new SpriteRenderer { Size = new(0.42f), Order = 1 } } } },
    });
}

/// <summary>A sign above a head, like those above buildings but smaller: a picture and a word on the colour of its kind.</summary>
sealed class HeadSign : MonoEntity
{
    const float Scale = 0.8f, Large = 1.1f, Slim = 0.5f, Patient = 0.78f, Picture = 50, Letters = 34, Face = 132, Height = 150;

    public static readonly Template<HeadSign> Template = new("Actor/Sign", () =>
    {
        var (sign, whole, near) = (new HeadSign(), new CanvasGroup(), new CanvasGroup());
        var (tail, plate) = Look(Ui.Picture("Emoji/Sick", "Icon").Keep(out sign._icon), Ui.Text("", Letters).Keep(out sign._txtWord));
        plate.With(new Button { Clicked = () => sign._clicked(), Feedback = Feedback.None }).Keep(out sign._plate);
        sign._hush = new HushesSigns { OnlyButtons = true, Enabled = false };
        return new SceneObject("Sign") { Rect = { Size = Vector2.Zero },
            Components = { sign, whole, new SignClearOfBars { _group = whole, _plate = plate.Rect, _size = Scale, _yields = true, _near = near }, sign._hush,
                new UIToggleByZoomState { _canvas = near } } }
            .With(new SceneObject("Small") { Rect = { Size = Vector2.Zero },
                Transform = { LocalScale = new(Scale, Scale,
                    1) } }.With(new SceneObject("Canvas") { Rect = { Size = new Vector2(10, 10) } }.With(new Canvas { InWorld = true }, near).With(
                tail.Keep(out sign._tail), plate)));
    });

    /// <summary>What is worn for a trouble, as a still picture without its word.</summary>
    internal static SceneObject Explained(string picture)
    {
        var (tail, plate) = Look(Ui.Picture(picture, "Icon"), new SceneObject("Word") { Active = false });
        return new SceneObject("Sign").Size(10, 10).With(tail, plate);
    }

    /// <summary>The plate, and the point that shows whose it is.</summary>
    static (SceneObject Tail, SceneObject Plate) Look(SceneObject icon, SceneObject word) => (Ui.Picture("Kit/Tail_Trouble", "Tail").At(Align.LowerCenter),
        UIBubbleConstruction.Plate("Kit/Sign_Trouble", icon.Set<Image>(static icon => icon.KeepsAspect = true).Size(Picture, Picture), word).Named("Trouble").At(Align.LowerCenter, 0, 26));

    Image _icon = null!, _plate = null!, _tail = null!;
    Label _txtWord = null!;
    /// <summary>While news are read, no button calls the player elsewhere.</summary>
    HushesSigns _hush = null!;
    Action _clicked = null!;

    public bool IsRead => Get<SignClearOfBars>()!.IsClear;

    /// <summary>News have a face and two lines, and what can wait is smaller.</summary>
    /// <param name="clicked">It looks like a button, so each is one.</param>
    public void Set(SignKind kind, Sprite? picture, string word, Action clicked, bool canWait = false)
    {
        _clicked = clicked;
        var isNews = kind == SignKind.News;
        // In a narrow window one is nearer, and they have to fit between its buttons.
        var size = Get<SignClearOfBars>()!._size = isNews ? WidePage.IsWide ? Scale : Slim : (WidePage.IsWide ? Large : Scale) * (canWait ? Patient : 1);
        Object.Find("Small")!.Transform.LocalScale = new(size, size, 1);
        _icon.Object.Size(isNews ? Face : Picture, isNews ? Face : Picture);
        _plate.Object.Rect.Size = new(_plate.Object.Rect.Size.X, isNews ? Height : _plate.Sprite!.Size.Y);
        _hush.Enabled = isNews;
        (_icon.Sprite, _txtWord.Text, _txtWord.Object.Active) = (picture, word, word.Length > 0);
        (_plate.Sprite, _tail.Sprite) = (Sprites.Find($"Kit/Sign_{kind}"), Sprites.Find($"Kit/Tail_{kind}"));
    }
}

/// <summary>A small bar in the world, with a picture of what it measures.</summary>
sealed class WorldBar : MonoEntity
{
    const float Width = 0.8f, Height = 0.14f, Rim = 0.04f, Picture = 0.36f;
    /// <summary>From one bar to the next above it.</summary>
    public const float Step = 0.36f;

    public static readonly Template<WorldBar> Template = new("Actor/Bar", () =>
    {
        var bar = new WorldBar { _fill = new SpriteRenderer { Fill = SpriteFill.Sliced, Order = 1 }, _picture = new SpriteRenderer { Size = new(Picture), Order = 2 } };
        var ground = new SpriteRenderer { Sprite = Sprites.Find("Kit/Bar_World"), Fill = SpriteFill.Sliced, Size = new(Width + 2 * Rim, Height + 2 * Rim) };
        return new SceneObject("Bar") { Components = { new SortingGroup { Glows = true }, bar, ground }, Children =
        {
            new SceneObject("Fill") { Components = { bar._fill } },
            new SceneObject("Picture") { Transform = { LocalPosition = new(-Width / 2 - 0.1f, 0, 0) }, Components = { bar._picture } },
        } };
    });

    /// <summary>What one with its picture takes.</summary>
    static readonly Vector2 Room = new(Width + Picture, Step * 0.9f);
    static readonly RunStatic<List<WorldBar>> Shown = new(static () => []);

    SpriteRenderer _fill = null!, _picture = null!;

    public StatType Stat { get; private set; }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Shown.Value.Add(this);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Shown.Value.Remove(this);
    }

    /// <summary>Whether one there would cover nobody else's.</summary>
    public static bool HasRoom(Vector2 at, SceneObject owner)
    {
        foreach (var bar in Shown.Value)
            if (bar.Object.Parent != owner && Vector2.Abs(bar.Transform.Position.XY() - at) is var apart && apart.X < Room.X && apart.Y < Room.Y) return false;
        return true;
    }

    public void Show(StatType stat, string picture)
    {
        Stat = stat;
        // That somebody works is seen without a picture: where several do so side by side, a line alone covers neither them nor their work.
        var isWork = picture == "Stat/SpeedWork";
        (_fill.Sprite, _picture.Sprite) = (Sprites.Find("ProgressBar", $"Bar_{stat}"), isWork ? null : Sprites.Find(picture));
        Transform.LocalScale = isWork ? new(0.88f, 1.6f, 1) : Vector3.One;
    }

    public void Set(double share)
    {
        var width = Width * (float)Math.Clamp(share, 0, 1);
        _fill.Size = new(width, Height);
        _fill.Transform.LocalPosition = new((width - Width) / 2, 0, 0);
    }
}

/// <summary>What was gained rises and is gone.</summary>
sealed class WorkToast : MonoEntity
{
    internal const float Seconds = 1.1f;
    /// <summary>At its end it is gone at once: half faded it is grey, and nobody can read it on grass.</summary>
    const float Fade = 0.12f;
    const float Way = 1.1f;
    /// <summary>Half of a number's size, and the shortest way on which it is still read.</summary>
    const float HalfWidth = 1.05f, HalfHeight = 0.35f, Shortest = 0.25f;
    static readonly Vector2 Aside = new(1.5f, 0);
    static readonly Color Boosted = Color.Hex("#FFE04A");
    /// <summary>More than any roof is high: a number never covers what a building has to say.</summary>
    const float BehindSigns = 6;
    /// <summary>The column of buttons at each side of the window; a number that looks out from behind them says nothing.</summary>
    const float Buttons = 230, ButtonsDown = 860;

    static readonly Template<WorkToast> Template = new("Actor/Toast", () =>
    {
        var toast = new WorkToast();
        var row = Ui.Row(4, Ui.Picture("Kit/Badge_Green", "Boost").Size(66, 52).Keep(out toast._boost).With(Ui.Text("", 34).Keep(out toast._txtBoost).Fill(4, 2, 4, 0)),
            Ui.Picture("Kit/Speech", "Icon").Size(60, 60).Keep(out toast._icon),
            Ui.Text("", 47).Keep(out toast._txtAmount).With(new SizeFitter { Width = Fit.Preferred }));
        toast._icon.KeepsAspect = true;
        toast._group = new CanvasGroup { BlocksTaps = false };
        return new SceneObject("Toast") { Components = { toast } }
            .With(new SceneObject("Canvas") { Rect = { Size = new Vector2(200, 60) } }.With(new Canvas { InWorld = true, TakesTaps = false, Behind = BehindSigns },
                toast._group).With(row.At(Align.MiddleCenter)));
    });

    SOSignsClearOfBars _signs = null!;
    Image _icon = null!;
    Label _txtAmount = null!, _txtBoost = null!;
    SceneObject _boost = null!;
    CanvasGroup _group = null!;

    /// <param name="isBoosted">Larger, golden and with the factor that is in it already.</param>
    public static void Spawn(Vector2 at, Sprite? icon, double value, bool isBoosted = false)
    {
        if (IsCovered(at)) return;
        var toast = Pool.Shared.Spawn(Template).Get<WorkToast>()!;
        var way = toast.FreeWay(at);
        // beside a bar there may be room up to its whole height
        for (var steps = 1; way < Way && steps <= 2; steps++)
            if (toast.FreeWay(at - steps * Aside) is var free && free > way + Shortest) (at, way) = (at - steps * Aside, free);
        if (way < Shortest)
        {
            toast.Leave();
            return;
        }
        toast.Transform.Position = at.At(0);
        (toast._icon.Sprite, toast._txtAmount.Text, toast._group.Alpha) = (icon, $"+{(value < 1 ? value : Math.Round(value)).Show()}", 1);
        toast._boost.Active = isBoosted;
        if (isBoosted) toast._txtBoost.Text = $"X{DataManager.Live.Config.Boost_XValue}";
        toast._txtAmount.Color = isBoosted ? Boosted : Color.White;
        toast.Transform.LocalScale = new Vector3(isBoosted ? DataManager.Live.Config.Boost_SizeMatWorkDone : 1);
        toast.Transform.TweenPositionY(at.Y + way, Seconds).SetEase(Ease.OutCubic);
        toast._group.TweenAlpha(0, Fade).SetDelay(Seconds - Fade).OnComplete(toast.Leave);
    }

    internal static bool IsCovered(Vector2 at)
    {
        if (Camera.Main is not { } camera) return false;
        var (point, window) = (camera.WorldToScreen(at), Screen.Window);
        return (point.X < window.X + Buttons || point.X > window.Right - Buttons) && point.Y > window.Top - ButtonsDown;
    }

    /// <summary>It stops below a button or a bar that hangs over it: half a number looks out from behind it.</summary>
    float FreeWay(Vector2 at)
    {
        if (Camera.Main is not { } camera) return Way;
        var (low, high) = (camera.WorldToScreen(at - new Vector2(HalfWidth, HalfHeight)), camera.WorldToScreen(at + new Vector2(HalfWidth, HalfHeight + Way)));
        var free = high.Y;
        foreach (var sign in _signs.Signs)
            if (sign is { IsButton: true }) StopBelow(sign.Room);
        foreach (var bar in _signs.Bars)
            if (bar.Area is { } area) StopBelow(area);
        return Way - (high.Y - free) * (Way + 2 * HalfHeight) / (high.Y - low.Y);

        void StopBelow(Rect room)
        {
            if (room.X < high.X && room.Right > low.X && room.Top > low.Y) free = MathF.Min(free, room.Y);
        }
    }

    void Leave() => Pool.Shared.Despawn(Object);
}
