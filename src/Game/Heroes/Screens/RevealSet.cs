using Brindlemoor.Game.Battle;

namespace Brindlemoor.Game;

/// <summary>
/// A place with somebody in it, as wide as the window. All lengths are measured from his feet, and what moves, moves in real time.
/// </summary>
public sealed partial class RevealSet
{
    /// <summary>He is so many times as large as in the village.</summary>
    public const float Size = 6;
    const string Weapon = "Tool";
    /// <summary>What he does on his poster.</summary>
    internal const string Feat = "Feat";
    const float Rim = 1.03f;
    /// <summary>His light comes from the upper left, and so does his shadow fall.</summary>
    static readonly Vector2 Shadow = new(26, -14);
    /// <summary>How long whoever is known stays covered in his own place before he is named, and how long whoever isn't.</summary>
    internal const float Still = 0.8f, Breath = 1.05f;
    /// <summary>So long he gathers himself before his blow, and at the end of it all stands still for a moment.</summary>
    const float Winds = 0.36f, Stops = 0.09f;
    /// <summary>So long nothing moves before the light comes.</summary>
    const float Hush = 0.35f;
    /// <summary>Where the middle of a place's picture lies, what it reaches to the side, up and down, and how far below its foot a tall thing's picture goes on.</summary>
    const float LandUp = 1380, LandMiddle = 280, RaysUp = 430, LandSide = 1720, LandDown = 820, Foot = 60;
    /// <summary>The picture of his poster, measured from his feet, and how much further down its snow goes on.</summary>
    internal const float PlaceWide = 2800, PlaceHigh = 1260, PlaceMiddle = 530, PlaceDeeper = 800;
    /// <summary>So much farther his place goes on below him, where no frame hides its edge.</summary>
    const float PlaceFoot = 160;
    /// <summary>From here on there is room beside him for what is told.</summary>
    const float WideWindow = 2600, FullWindow = 3400;

    /// <summary>Where he stands on the screen, and how near one is.</summary>
    readonly record struct View(Vector2 At, float Scale)
    {
        public static View Lerp(View from, View to, float way) => new(Vector2.Lerp(from.At, to.At, way), float.Lerp(from.Scale, to.Scale, way));
        /// <summary>Where something in it is on the screen, and back.</summary>
        public View Show(View thing) => new(At + thing.At * Scale, thing.Scale * Scale);
        public View Hide(View seen) => new((seen.At - At) / Scale, seen.Scale / Scale);
    }

    internal readonly SceneObject Whole;
    internal readonly Image Land, Rays, Gloom, Flash;
    /// <summary>Light behind him when his name is read.</summary>
    readonly Image _glow;
    /// <summary>Where he stands on his poster.</summary>
    internal readonly Image _place;
    /// <summary>What is around him on his poster: light, and what he is known for.</summary>
    readonly SceneObject _around;
    /// <summary>Himself with his shadow's rim, what stands behind him, beside him and before him.</summary>
    internal readonly SceneObject Actor, Behind, Beside, Front;
    /// <summary>What he has on him and brings along, even onto his poster.</summary>
    readonly SceneObject _kept;
    /// <summary>What comes before his poster, in the window's own measure.</summary>
    internal readonly SceneObject Fore;
    internal readonly FigureGraphic Figure;
    /// <summary>What one looks through, and what trembles below it.</summary>
    readonly SceneObject _camera, _ground, _arm;
    readonly Sleeve _sleeve;
    readonly FigureGraphic _rim, _cast;
    FigureGraphic[] Figures => [_cast, _rim, Figure];
    readonly ParticleGraphic _motes, _burst, _far, _landing;
    readonly List<FigureGraphic> _crowd = [];
    string? _held;
    Tween? _shaking;

    /// <summary>How much nearer than usual one goes when his name is read.</summary>
    internal float Near { get; set; } = 1;
    /// <summary>How much lower he stands then, when there is little to be told below him.</summary>
    internal float Lower { get; set; }
    /// <summary>Until the light comes nobody sees who he is, whatever he does.</summary>
    internal bool IsSecret { get; set; }
    /// <summary>The player leaps to what comes next: what lies between is neither seen nor heard.</summary>
    internal bool IsHurried { get; set; }
    /// <summary>Who comes.</summary>
    internal int Hero { get; set; }
    internal PosterGrade Grade { get; set; } = PosterGrade.Of(Rarity.Common);
    /// <summary>The picture of it.</summary>
    internal string Place { get; set; } = "Poster/Home";
    /// <summary>On his poster he aims at something on the left, and there is room for it.</summary>
    internal bool IsAiming { get; set; }
    /// <summary>What he is known for in fights, if he fights.</summary>
    internal SkillShape? Trick { get; set; }

    internal RevealSet(Action tapped)
    {
        Whole = Ui.Picture("Kit/White", "Set").With(new Button { Clicked = tapped, Feedback = Feedback.None }).FillWindow().With(
            Point("Ground").Keep(out _ground).With(Point("Camera").Keep(out _camera).With(
                Seen("Place/Village", "Land").Keep(out Land).At(Align.MiddleCenter, 0, LandMiddle),
                Seen("Poster/Home", "Place").Size(PlaceWide, PlaceHigh + PlaceDeeper).Keep(out _place).At(Align.MiddleCenter, 0, PlaceMiddle - PlaceDeeper / 2),
                Seen("Place/Halo", "Glow").Size(1700, 1700).Keep(out _glow).At(Align.MiddleCenter),
                Point("Behind").Keep(out Behind),
                Seen("Place/Rays", "Rays").Size(4800, 4800).Keep(out Rays).With(new Turning { DegreesPerSecond = 5 }).At(Align.MiddleCenter, 0, RaysUp),
                Cloud(out _far), Cloud(out _motes), Point("Around").Keep(out _around), Point("Beside").Keep(out Beside),
                Point("Actor").Keep(out Actor).With(Person(Size, out _cast), Person(Size * Rim, out _rim), Person(Size, out Figure).With(new Blinking()), Point("Kept").Keep(out _kept)), Point("Arm").Keep(out _arm),
                Point("Front").Keep(out Front),
                Cloud(out _burst)), Point("Fore").Keep(out Fore), Cloud(out _landing)),
            Seen("Place/Gloom", "Gloom").Keep(out Gloom).Fill(),
            Seen("Kit/White", "Flash").Keep(out Flash).Fill());
        Whole.Get<Image>()!.Color = Color.Black;
        _arm.With(_sleeve = new Sleeve(this) { TakesTaps = false });
    }

    internal static SceneObject Point(string name) => new SceneObject(name).Size(10, 10).At(Align.MiddleCenter);
    static SceneObject Seen(string sprite, string name) => Ui.Picture(sprite, name).Set<Image>(static picture => picture.TakesTaps = false);
    static SceneObject Cloud(out ParticleGraphic cloud) => Point("Cloud").With(new ParticleGraphic { PlaysAtOnce = false, IsRealTime = true }).Keep(out cloud);

    static SceneObject Person(float size, out FigureGraphic figure)
    {
        figure = new FigureGraphic("Worker/0") { TakesTaps = false, IsRealTime = true };
        figure.Skeleton.Scale = new Vector2(size);
        return Point("Figure").With(figure);
    }

    /// <summary>How far one sees to each side of him.</summary>
    internal float Side => Screen.Window.Width / 2 / Alone.Scale;
    /// <summary>How far one sees above his feet.</summary>
    internal float Top => (Screen.Window.Height / 2 - Alone.At.Y) / Alone.Scale;

    public bool IsWide => Screen.Window.Width >= WideWindow;
    /// <summary>In a window that is not quite wide, he and the words beside him share less room.</summary>
    internal static float Squeeze => MathF.Min(1, Screen.Window.Width / FullWindow);
    View Alone => IsWide ? new(new(0, -640), 1.3f) : new(new(0, -420 - _low), 1.15f + _low / 1400);

    /// <summary>Where the hand is that he holds out.</summary>
    internal Vector2 Hand => IsSecret && _sleeve.IsOut ? _sleeve.Hand : Actor.Rect.AnchoredPosition + Figure.Skeleton.BoneMatrix(Figure.Skeleton.FindBone("Hand")).Translation * Actor.Transform.LocalScale.Y;

    /// <summary>The same on his poster, in the window's own measure.</summary>
    internal Vector2 HandOnScreen => Told.At + Hand * Told.Scale;

    /// <summary>Where what he holds ends on the left.</summary>
    internal Vector2 TipOnScreen
    {
        get
        {
            var told = Told;
            return new(told.At.X + (Actor.Rect.AnchoredPosition.X + Figure.Skeleton.Area.X * Actor.Transform.LocalScale.X) * told.Scale, HandOnScreen.Y);
        }
    }

    /// <summary>Only his arm is seen, as long as he is where he would stand then. Whoever is behind something has legs below it.</summary>
    internal void Reach(float home, bool isAfoot = false)
    {
        _sleeve.Show(home, isAfoot);
        Act("Walk");
    }

    /// <summary>How far his arm reaches in.</summary>
    internal float End => _sleeve.End;

    /// <summary>Nothing of him is seen any longer.</summary>
    internal void Withdraw() => _sleeve.IsOut = false;

    /// <summary>His arm does it, and it lands at this moment.</summary>
    internal void Strike(Sequence show, float at) => _sleeve.Strike(show, at);

    /// <summary>From where his poster shows him to a place on the screen, as tall as there is room for, in one leap. He is small before he is below his name.</summary>
    internal void StepBack(float way, Vector2 place, float tall)
    {
        const float high = 60, shrinks = 2.2f;
        var told = Told;
        var small = MathF.Min(1, tall / (_stretched * Size * told.Scale));
        Actor.Rect.AnchoredPosition = (place - told.At) / told.Scale * way + new Vector2(0, high * 4 * way * (1 - way));
        Actor.Transform.LocalScale = new Vector3(float.Lerp(1, small, MathF.Min(1, shrinks * way)));
    }

    internal void ClearFore()
    {
        foreach (var thing in Fore.Children.ToArray()) thing.Destroy();
    }

    internal float Chin => Figure.Skeleton.BoneMatrix(Figure.Skeleton.FindBone("Head")).Translation.Y;

    /// <summary>How far above the middle of the window the ground of his poster is.</summary>
    internal float Ground => IsWide ? -770 : -120 - Lower;

    /// <summary>All of him is seen with what he holds out, as large as there is room for.</summary>
    View Told
    {
        get
        {
            const float narrow = 1.5f, wide = 2.1f, top = 720, edge = 75;
            var aside = IsWide ? (IsAiming ? -640 : -490) * Squeeze : 0;
            if (!IsAiming)
            {
                var high = Figure.Skeleton.Height * Size;
                var large = MathF.Min(IsWide ? wide : narrow, (top - Ground) / high) * Near * Grade.Near;
                return new(new(aside, MathF.Min(Ground, top - high * large)), large);
            }
            var (area, room, tall) = (_feat, (IsWide ? 1820 * Squeeze : Screen.Window.Width) - 2 * edge, IsWide ? 1560 : 870);
            var scale = MathF.Min(MathF.Min(IsWide ? 2.2f : 1.7f, room / (area.Width * Size)), MathF.Min(tall / area.Top, (tall + Foothold) / area.Height) / Size);
            // Nothing of him is hidden by the hill before his feet.
            return new(new(aside - (area.X + area.Width / 2) * Size * scale, Ground + MathF.Max(0, -area.Y * Size * scale - Foothold)), scale);
        }
    }

    /// <summary>How far below his ground one still sees him.</summary>
    const float Foothold = 70;

    /// <summary>How far he reaches on his poster.</summary>
    Rect _feat;
    /// <summary>How far up he reaches when he strikes.</summary>
    float _stretched;

    internal void Wear(string rig, string skin)
    {
        _cast.Rect.AnchoredPosition = Shadow;
        foreach (var figure in Figures)
        {
            figure.Load(rig);
            figure.Skeleton.Scale = new Vector2(figure == _rim ? Size * Rim : Size);
            if (skin.Length > 0) figure.Skin = skin;
        }
        // One shadow on the ground is enough.
        foreach (var figure in new[] { _cast, _rim }) figure.Skeleton.ShowAttachment("Shadow", null);
        _held = Figure.Skeleton.Shown(Weapon);
        if (Figure.Skeleton.Rig.HasAnimation(Feat)) _feat = Figure.Skeleton.AreaIn(Feat);
        _stretched = MathF.Max(Figure.Skeleton.Height, _feat.Top);
        if (Figure.Skeleton.Rig.HasAnimation("Skill")) _stretched = MathF.Max(_stretched, Figure.Skeleton.TopIn("Skill"));
        Wake();
    }

    /// <summary>Whether he has in his hand what he always has there.</summary>
    internal bool IsArmed
    {
        set
        {
            foreach (var figure in Figures) figure.Skeleton.ShowAttachment(Weapon, value ? _held : null);
        }
    }

    /// <summary>What he fights with stands in the snow beside him, if it is long enough.</summary>
    internal Image? Plant(float x, float scale = 1)
    {
        var name = "Planted/" + _held;
        if (!Sprites.Has(name)) return null;
        return PutJoint(Front, name, x, 0, Size * scale);
    }

    /// <summary>It comes down from far above.</summary>
    internal void Drop(Sequence show, float at, Image? thing)
    {
        const float falls = 0.22f;
        if (thing is null) return;
        thing.Rect.AnchoredPosition += new Vector2(0, 1700);
        show.Insert(at - falls, thing.Rect.TweenAnchoredY(0, falls).SetEase(Ease.InQuad)).InsertCall(at, static () => Sound.Play("Stone"));
        Shake(show, at, 16, 0.2f);
    }

    /// <summary>How much lower than usual one looks at what happens, in a window that is no wider than the play area.</summary>
    float _low;

    /// <summary>The place as it is before anybody comes.</summary>
    internal void Open(string land, float low = 0)
    {
        _low = low;
        // Whoever was sent on early may still be moving.
        Tweens.KillWithin(Whole);
        Steady();
        foreach (var layer in new[] { Behind, Beside, Front, _kept })
            foreach (var thing in layer.Children.ToArray()) thing.Destroy();
        _crowd.Clear();
        ClearFore();
        Behind.Active = Beside.Active = Front.Active = true;
        foreach (var layer in new[] { Behind, Beside, Front, Rays.Object, _motes.Object, _far.Object }) (layer.Transform.LocalScale, layer.Rect.AnchoredPosition) = (Vector3.One, Vector2.Zero);
        Land.Sprite = Sprites.Find(land);
        (Land.Color, Rays.Color, Gloom.Color, Flash.Color, _glow.Color) = (Color.White, Color.Clear, Color.Clear, Color.Clear, Color.Clear);
        (Actor.Rect.AnchoredPosition, Actor.Transform.LocalScale, Actor.Transform.LocalAngle, _rim.Color) = (Vector2.Zero, Vector3.One, 0, Color.Clear);
        (Figure.Effect, Pace) = (Effect.None, 1);
        _place.Color = _cast.Color = Color.Clear;
        (Figure.Color, _sleeve.IsOut, _kept.Active) = (IsSecret ? Color.Clear : Color.White, false, true);
        Bare();
        Rays.Rect.AnchoredPosition = new(0, RaysUp);
        foreach (var cloud in new[] { _motes, _burst, _far, _landing })
        {
            cloud.Stop();
            cloud.Clear();
        }
        (_camera.Rect.AnchoredPosition, _camera.Transform.LocalScale) = (Alone.At, new Vector3(Alone.Scale));
        Fit();
    }

    /// <summary>He comes to the place of his trade. The snow before it goes on to the lower edge.</summary>
    internal void GoToWork()
    {
        // Whatever shakes it, one sees no edge.
        const float above = PlaceMiddle + PlaceHigh / 2, deeper = 300, spare = 90;
        var size = MathF.Max(1.05f, MathF.Max((Top + spare) / above, 2 * (Side + spare) / PlaceWide));
        (_place.Sprite, _place.Color, _place.Effect) = (Sprites.Find(Place), Color.White, Effect.None with { Flash = Grade.Haze, FlashAmount = Far / 2 });
        (_place.Rect.SizeDelta, _place.Transform.LocalScale, _place.Rect.AnchoredPosition) = (new(PlaceWide, PlaceHigh + deeper), new Vector3(size), new(0, (PlaceMiddle - deeper / 2) * size));
    }

    /// <summary>One looks at him as when his name is read, in a window of another shape.</summary>
    internal void Look()
    {
        Aim();
        Surround();
    }

    void Aim()
    {
        Fit();
        (_camera.Rect.AnchoredPosition, _camera.Transform.LocalScale) = (Told.At, new Vector3(Told.Scale));
        (_place.Rect.SizeDelta, _place.Transform.LocalScale, _place.Rect.AnchoredPosition) = (PosterSize, new Vector3(PlaceSize), new(0, PlaceY));
    }

    static Vector2 PosterSize => new(PlaceWide, PlaceHigh + PlaceFoot);

    /// <summary>In a window of an unusual shape the land goes on to its edges.</summary>
    void Fit()
    {
        var most = 1f;
        foreach (var (at, scale) in new[] { Alone, Told })
            most = Math.Max(most, Math.Max((Screen.Window.Width / 2 + MathF.Abs(at.X)) / (LandSide * scale), Math.Max((Screen.Window.Height / 2 - at.Y) / (LandUp * scale), (Screen.Window.Height / 2 + at.Y) / (LandDown * scale))));
        (Land.Transform.LocalScale, Land.Rect.AnchoredPosition) = (new Vector3(most), new(0, LandMiddle * most));
    }

    /// <summary>The light has come, and there he is.</summary>
    internal void Unveil()
    {
        IsSecret = false;
        (Figure.Color, _kept.Active) = (Color.White, true);
        // Nobody is met with his eyes shut.
        Wake();
        Shade(Grade.Dark, 0);
        Draw(Grade.Light);
    }

    /// <summary>Where he is first seen in his colours, and how near one is: among all who were there when he came.</summary>
    View First => new(Alone.At + _spot * Alone.Scale, Told.Scale * 0.8f);
    Vector2 _spot;

    /// <summary>So long all are glad of him, and so long it takes from there to his poster.</summary>
    const float Joy = 0.48f;
    internal const float Nears = 0.4f;

    /// <summary>What hides him comes down among those who were there. As soon as it gives way one goes past them to him, until he is alone in his own place. Answers when.</summary>
    /// <param name="seen">When the light comes. Some stand in it already.</param>
    internal float StepAside(Sequence show, float at, float seen, Vector2 spot = default, float? backdrop = null)
    {
        var isCovered = seen > at;
        // All of it is inside the window.
        var (free, aside) = (MathF.Max(0, Side - Room.Size.X / 2 / Alone.Scale), (Room.At.X - First.At.X) / Alone.Scale);
        _spot = spot with { X = Math.Clamp(spot.X, -free - aside, free - aside) };
        show.InsertCall(at, () =>
        {
            foreach (var cloud in new[] { _motes, _burst, _far }) cloud.Stop();
            _sleeve.IsOut = false;
            (IsArmed, Pace, _kept.Active) = (true, 1, !isCovered);
            Wake();
            Bare();
            if (isCovered) Center(spot, First.Scale / Alone.Scale);
            else Center(Actor.Rect.AnchoredPosition, Actor.Transform.LocalScale.Y);
            (_glow.Rect.AnchoredPosition, _glow.Color) = (new(0, Chin), Color.Clear);
        });
        var nears = seen;
        if (isCovered)
        {
            Amaze(show, at, seen);
            Cover(show, at, seen);
            show.InsertCall(at, static () => Sound.Play("Hero_Secret"))
                .InsertCall(seen, () =>
                {
                    _place.Color = Color.White;
                    Shine();
                    Act("Cheer");
                    Throw(Hot.Contains(Hero) ? Chips with { Area = new(420, 20) } : Dust, y: 10);
                    Sound.Play("Hero_Lands");
                });
            Blaze(show, seen, Color.White, 0.7f, 0.16f);
            Shake(show, seen, 70, 0.4f);
            Punch(show, seen, First, Grade.Rank > 2 ? [(20, 0.2f), (Chin, 1), (Chin, 1.6f)] : [(20, 0.2f), (Chin, 1)]);
            nears += Joy;
        }
        ComeNearer(show, nears, backdrop);
        var named = nears + Nears;
        show.InsertCall(named, () =>
        {
            foreach (var cloud in new[] { _motes, _far })
            {
                cloud.Clear();
                cloud.Transform.LocalScale = Vector3.One;
            }
            Rays.Transform.LocalScale = Vector3.One;
            (Behind.Active, Beside.Active, Front.Active) = (backdrop != null, false, false);
            Aim();
            Shine();
            Surround();
            // The seldomer one meets his kind, the more light goes out from him, and doesn't end.
            var glory = Grade.Rank - 1;
            if (glory > 0) Throw(Glory with { Rate = 16 * glory, Colors = new((0, Color.Clear), (0.2f, Grade.Light), (0.7f, Grade.Spark), (1, Color.Clear)) }, isLasting: true, 300);
            Sound.Play(glory > 0 ? "Hero_" + Grade.Name : "Hero_New");
        });
        Shake(show, named + Stops, 40, 0.3f);
        return named;
    }

    /// <summary>All that is in the picture is measured from his feet from now on, and looks as before.</summary>
    void Center(Vector2 feet, float size)
    {
        foreach (var thing in new[] { Land.Object, _place.Object, Rays.Object, Behind, Beside, Front, _motes.Object, _far.Object })
            (thing.Rect.AnchoredPosition, thing.Transform.LocalScale) = ((thing.Rect.AnchoredPosition - feet) / size, thing.Transform.LocalScale / size);
        (_camera.Rect.AnchoredPosition, _camera.Transform.LocalScale) = (_camera.Rect.AnchoredPosition + feet * _camera.Transform.LocalScale.Y, _camera.Transform.LocalScale * size);
        (Actor.Rect.AnchoredPosition, Actor.Transform.LocalAngle, Actor.Transform.LocalScale) = (Vector2.Zero, 0, Vector3.One);
    }

    /// <summary>He is what one looks at.</summary>
    void Shine()
    {
        Unveil();
        (_cast.Color, _cast.Effect) = (Color.White, Effect.None with { Flash = Grade.Deep, FlashAmount = 1 });
        (Rays.Color, _glow.Color) = (Grade.Spark.WithAlpha(0.3f * (Grade.Rank - 1)), Grade.Light.WithAlpha(0.3f));
        Rays.Rect.AnchoredPosition = new(0, Chin);
    }

    /// <summary>Past all who are around him, without a cut. The farther away something is, the less it moves, so one never sees an edge.</summary>
    /// <param name="backdrop">How large what was behind him stays there, if it does.</param>
    void ComeNearer(Sequence show, float at, float? backdrop)
    {
        const float further = 0.9f, below = 1100, farther = 0.12f;
        var (from, land, place, isNew, wide) = (default(View), default(View), default(View), false, Vector2.Zero);
        var layers = new[] { Beside, Front, Behind };
        var places = new View[layers.Length];
        static View Of(SceneObject thing) => new(thing.Rect.AnchoredPosition, thing.Transform.LocalScale.Y);
        static void Put(SceneObject thing, View view) => (thing.Rect.AnchoredPosition, thing.Transform.LocalScale) = (view.At, new Vector3(view.Scale));
        show.InsertCall(at, () =>
            {
                (from, places) = (Of(_camera), [.. layers.Select(Of)]);
                // What only lay about stays behind, and whoever would stand before the backdrop.
                foreach (var thing in layers[..2].SelectMany(static layer => layer.Children).Where(static thing => thing.Get<FigureGraphic>() is null)) thing.Transform.TweenScale(0, 0.12f).SetRealTime();
                if (backdrop != null) Flee();
                isNew = _place.Color.A == 0;
                if (isNew) (_place.Sprite, _place.Rect.SizeDelta) = (Sprites.Find(Place), PosterSize);
                (land, place, wide) = (from.Show(Of(Land.Object)), isNew ? Told.Show(Poster) : from.Show(Of(_place.Object)), _place.Rect.SizeDelta);
                _place.Effect = Effect.None with { Flash = Grade.Haze, FlashAmount = Far };
            })
            .Insert(at, Tweens.Value(0f, 1f, Nears, way =>
            {
                var now = View.Lerp(from, Told, way);
                Put(_camera, now);
                Put(Land.Object, now.Hide(new(land.At * (1 + farther * way), land.Scale * (1 + farther * way))));
                Put(_place.Object, now.Hide(View.Lerp(place, Told.Show(Poster), way)));
                _place.Rect.SizeDelta = Vector2.Lerp(wide, PosterSize, way);
                if (isNew) _place.Color = Color.White.WithAlpha(way);
                foreach (var (i, layer) in layers.Index())
                    Put(layer, layer == Behind && backdrop is { } stays ? View.Lerp(places[i], new(new((_feat.X + _feat.Width / 2) * Size, 0), stays / Told.Scale), way)
                        : new(places[i].At * (1 + further * way) - new Vector2(0, below * way * way), places[i].Scale * (1 + further * way)));
            }).SetEase(Ease.InOutCubic));
    }

    /// <summary>Where the picture of his place is on his poster.</summary>
    View Poster => new(new(0, PlaceY), PlaceSize);

    /// <summary>Whoever was there makes room for what comes down, stares at it, and then is glad.</summary>
    void Amaze(Sequence show, float at, float seen)
    {
        const float aside = 90, leaps = 0.22f;
        var crowd = new List<FigureGraphic>();
        show.InsertCall(at, () =>
            {
                crowd.Clear();
                var half = Room.Size.X / 2 / Alone.Scale;
                var taken = new Dictionary<int, float> { [-1] = half + aside, [1] = half + aside };
                foreach (var thing in new[] { Behind, Beside, Front }.SelectMany(static layer => layer.Children).OrderBy(thing => MathF.Abs(thing.Rect.AnchoredPosition.X - _spot.X)).ToArray())
                {
                    var from = thing.Rect.AnchoredPosition;
                    var away = from.X - _spot.X;
                    if (thing.Get<FigureGraphic>() is not { } one)
                    {
                        // It stands on it.
                        if (MathF.Abs(away) < half) Tweens.Wait(Falls).OnComplete(() => thing.Active = false).SetRealTime();
                        continue;
                    }
                    if (!thing.Active || MathF.Abs(from.X) > Side + 100) continue;
                    var (side, wide) = (away < 0 ? -1 : 1, one.Skeleton.Area.Width * thing.Transform.LocalScale.Y / 2);
                    // Nobody hides anybody, as long as there is room.
                    var far = MathF.Max(MathF.Abs(away), taken[side] + wide * 0.7f);
                    taken[side] = far + wide * 0.5f;
                    var room = Side - side * _spot.X;
                    // Nor him, if there is none.
                    if (far > room) thing.SetParent(Behind, keepWorld: false);
                    var to = _spot.X + side * MathF.Min(far, room);
                    (one.Skeleton.TimeScale, one.Skeleton.FlipX, thing.Transform.LocalAngle) = (1, side < 0, 0);
                    one.Animation = one.Skeleton.Rig.HasAnimation("Gasp") ? "Gasp" : "Idle";
                    thing.Rect.TweenAnchored(new(to, MathF.Min(from.Y, 60)), leaps).SetEase(Ease.OutQuad).SetRealTime();
                    crowd.Add(one);
                }
            })
            .InsertCall(seen, () =>
            {
                foreach (var one in crowd) one.Animation = one.Skeleton.Rig.HasAnimation("Cheer") ? "Cheer" : "Idle";
            });
    }

    /// <summary>With one blow he is there: as long as it lasts he gathers himself, and then he takes this pose.</summary>
    internal void Flourish(Sequence show, float at, string pose)
    {
        if (!Figure.Skeleton.Rig.HasAnimation("Flourish")) return;
        show.InsertCall(at - Winds, () => Do("Flourish", pose)).InsertCall(at, () => Pace = 0).InsertCall(at + Stops, () => Pace = 1);
    }

    /// <summary>His name stands there, and he does what he does whenever he is pleased with himself.</summary>
    internal void Savour(Sequence show, float at)
    {
        const float blows = 0.3f, beams = 0.56f;
        if (!Figure.Skeleton.Rig.HasAnimation("Habit")) return;
        show.InsertCall(at, () => Do("Habit", Feat)).InsertCall(at + blows, () =>
            {
                if (Hot.Contains(Hero)) Throw(Whiff, y: Hand.Y + 260, x: Hand.X);
                Hear("Breath");
            })
            .InsertCall(at + beams, () =>
            {
                Feel("Glad");
                ThrowFar(Glint, Chin + 200);
                Hear("Star");
            });
    }

    static readonly Emitter Glint = new()
    {
        Pictures = ["Effect/Star"], Burst = 12, Life = new(0.4f, 0.8f), Area = new(520, 420), Direction = new(0, 360), Speed = new(200, 700), Size = new(50, 120), Spin = new(-90, 90), Most = 20,
        Colors = new((0, Color.White), (0.6f, Color.White), (1, Color.Clear)),
    };

    /// <summary>One is thrown nearer to him, and what he does goes out over the snow and through the air.</summary>
    void Punch(Sequence show, float at, View view, (float Y, float Flat)[] rings)
    {
        const float near = 1.08f, leaves = 0.35f, spreads = 0.45f;
        void Come(float nearer) => Approach(view, new(0, Figure.Skeleton.Height * Size), nearer);
        show.Insert(at, Tweens.Value(near, near - 0.03f, Stops, Come)).Insert(at + Stops, Tweens.Value(near - 0.03f, 1f, leaves, Come).SetEase(Ease.OutBack))
            .InsertCall(at, () =>
            {
                foreach (var (y, flat) in rings)
                {
                    var ring = Put(_around, "Place/Shock", 0, y);
                    (ring.Rect.Pivot, ring.Color, ring.Transform.LocalScale) = (new(0.5f), Grade.Light, new Vector3(0.4f, 0.4f * flat, 1));
                    Tweens.Sequence(ring).Insert(0, ring.Transform.TweenScale(new Vector3(4, 4 * flat, 1), spreads).SetEase(Ease.OutQuad)).Insert(spreads * 0.4f, ring.TweenAlpha(0, spreads * 0.6f)).SetRealTime();
                }
            });
    }

    /// <summary>How much of his place is lost in the light behind him as soon as he is seen.</summary>
    const float Far = 0.25f;

    static readonly Emitter Dust = new()
    {
        Pictures = ["Effect/Snow", "Place/Clump"], Burst = 46, Life = new(0.4f, 0.9f), Area = new(420, 20), Direction = new(2, 178), Speed = new(300, 1300), Pull = new(0, -3000),
        Size = new(26, 100), Growth = 0.6f, Spin = new(-200, 200), Colors = new((0, Color.White), (0.6f, Color.White), (1, Color.Clear)), Most = 60,
    };

    static readonly Emitter Glory = new()
    {
        Pictures = ["Effect/Star", "Effect/Glow"], Rate = 16, Life = new(1.6f, 2.8f), Area = new(1800, 700), Direction = new(80, 100), Speed = new(90, 260), Sway = 26, Size = new(16, 46), Spin = new(-90, 90), Most = 100,
    };

    /// <summary>It is as far away from everybody, and reaches to the edges of the widest window.</summary>
    float PlaceSize => MathF.Max((IsWide ? 1.75f : 1.08f) / Told.Scale, (Screen.Window.Width / 2 - Told.At.X) / Told.Scale / (PlaceWide / 2));

    /// <summary>Whoever stands higher leaves it where it is.</summary>
    float PlaceY => (PlaceMiddle - PlaceFoot / 2) * PlaceSize - (IsAiming ? (Told.At.Y - Ground) / Told.Scale : 0);

    void Bare()
    {
        foreach (var thing in _around.Children.ToArray()) thing.Destroy();
    }

    /// <summary>The light goes out from his hand.</summary>
    void Surround()
    {
        Bare();
        if (!IsAiming) return;
        FillAir();
        var hand = Figure.Skeleton.BoneMatrix(Figure.Skeleton.FindBone("Hand")).Translation;
        _glow.Rect.AnchoredPosition = Rays.Rect.AnchoredPosition = hand;
        PutLight(_around, hand.X, hand.Y, 900, Grade.Spark.WithAlpha(0.5f));
    }

    internal void Hear(string sound)
    {
        if (!IsHurried) Sound.Play(sound);
    }

    /// <summary>For a moment nothing is as bright as what he does.</summary>
    internal void Dim(Sequence show, float at, float seconds) => show.Insert(at, Tweens.Value(0f, 1f, 0.07f, Darken)).Insert(at + seconds, Tweens.Value(1f, 0f, 0.3f, Darken));

    /// <summary>The world around whatever shines is dark, but never grey: fire becomes wine, and snow violet.</summary>
    void Darken(float dark) => (_place.Color, _place.Effect) = (Color.Lerp(Color.White, Deep, dark), Effect.None with { Flash = Grade.Haze, FlashAmount = Far * (1 - dark) });

    internal void Shake(Sequence show, float at, float strength, float seconds) => show.InsertCall(at, () =>
    {
        // One blow after another would carry the ground away.
        Steady();
        _shaking = _ground.Transform.TweenShake(new(strength * 0.5f, strength), seconds, 24).SetRealTime();
    });

    void Steady()
    {
        _shaking?.Kill();
        _ground.Rect.AnchoredPosition = Vector2.Zero;
    }

    /// <summary>Puts a thing where its foot is given.</summary>
    internal Image Put(SceneObject layer, string sprite, float x = 0, float y = 0, float scale = 1)
    {
        var thing = Seen(sprite, "").Keep(out Image picture).At(Align.LowerCenter, x, y);
        thing.Transform.LocalScale = new Vector3(scale, scale, 1);
        layer.Children.Add(thing);
        return picture;
    }

    /// <summary>Puts a part there by the joint around which it was drawn.</summary>
    internal Image PutJoint(SceneObject layer, string sprite, float x = 0, float y = 0, float scale = 1)
    {
        var part = Put(layer, sprite, x, y, scale);
        part.Rect.Pivot = part.Sprite?.Pivot ?? Vector2.Zero;
        return part;
    }

    internal Image PutTall(SceneObject layer, string sprite, float x = 0, float y = 0, float scale = 1) => Put(layer, sprite, x, y - Foot * scale, scale);

    /// <summary>So many of the village: they are there already, or come running and are glad.</summary>
    internal void Gather(int count, float aside = 440, bool isHere = false, float size = 2.1f)
    {
        const float far = 0.1f, runs = 0.7f;
        for (var i = 0; i < count; i++)
        {
            var side = i % 2 == 0 ? -1 : 1;
            // In a narrow window there is room before him instead.
            var (x, y) = Side > aside + (count - 1) / 2 * 150 + 60 ? (side * (aside + i / 2 * 150), 120 - i * 37 % 80)
                : Side > aside ? (side * (aside + 40 - i / 2 * 130), 120 - i / 2 * 110) : (side * (150 + _crowd.Count / 2 * 180), -340 - _crowd.Count * 37 % 80);
            var one = Villager(isHere ? "Warm" : "Run", size * (1 - far * MathF.Max(y, 0) / 100));
            one.Skeleton.FlipX = side < 0;
            var place = Point("Villager").With(one).At(Align.MiddleCenter, isHere ? x : side * (Side + 200 + 60 * i), y);
            Behind.Children.Add(place);
            _crowd.Add(one);
            if (!isHere) Tweens.Sequence(place).Insert(0, place.Rect.TweenAnchoredX(x, runs + 0.06f * i)).InsertCall(runs + 0.06f * i, () => one.Animation = "Cheer").SetRealTime();
        }
    }

    FigureGraphic Villager(string does, float size)
    {
        var one = new FigureGraphic("Show/Villager") { TakesTaps = false, IsRealTime = true, Skin = $"{_crowd.Count}", Animation = does };
        one.Skeleton.Scale = new Vector2(size);
        return one;
    }

    /// <summary>They fly out of something, each to his own place, and get over it soon.</summary>
    internal void Tumble(Vector2 from, IEnumerable<Vector2> places)
    {
        const float flies = 0.6f, high = 1500, size = 2.1f;
        foreach (var to in places)
        {
            var one = Villager("Dread", size);
            var place = Point("Villager").With(one).At(Align.MiddleCenter, from.X, from.Y);
            Behind.Children.Add(place);
            _crowd.Add(one);
            var turn = to.X < from.X ? 720 : -720;
            Tweens.Sequence(place).Insert(0, Tweens.Value(0f, 1f, flies, way =>
            {
                place.Rect.AnchoredPosition = Vector2.Lerp(from, to, way) + new Vector2(0, high * way * (1 - way));
                place.Transform.LocalAngle = turn * way;
            })).InsertCall(flies + 0.5f, () => one.Animation = "Cheer").SetRealTime();
        }
    }

    internal void Crowd(string does)
    {
        foreach (var one in _crowd) one.Animation = does;
    }

    internal void Flee()
    {
        foreach (var one in _crowd) Leave(one);
        _crowd.Clear();
    }

    internal static readonly Emitter Puff = new()
    {
        Pictures = ["Effect/Snow", "Effect/Star"], Burst = 34, Life = new(0.5f, 1.1f), Area = new(160, 160), Direction = new(0, 360), Speed = new(200, 1100), Pull = new(0, -700),
        Size = new(20, 70), Spin = new(-200, 200), Colors = new((0, Color.White), (0.5f, Color.Hex("#E6C8FF")), (1, Color.Clear)), Most = 50,
    };

    void Leave(FigureGraphic one)
    {
        var side = MathF.Sign(one.Object.Rect.AnchoredPosition.X);
        (one.Animation, one.Skeleton.FlipX) = ("Run", side > 0);
        one.Object.Rect.TweenAnchoredX(side * 2 * Side, 0.9f).SetRealTime();
    }

    /// <summary>The way that his weapon took, from the upper right down to the left.</summary>
    internal void Swing(Sequence show, float at, Vector2 middle, float size = 2.3f)
    {
        var swing = PutJoint(Beside, "Place/Swing", middle.X, middle.Y, size);
        swing.Color = Color.Clear;
        show.Insert(at, swing.TweenColor(Color.White, 0.06f)).Insert(at + 0.22f, swing.TweenAlpha(0, 0.3f));
    }

    /// <summary>Goes with a part of his body, at the place from which it is drawn.</summary>
    internal Image PutOn(string bone, string sprite, float scale = Size)
    {
        var worn = PutJoint(Front, sprite, scale: scale);
        worn.Object.With(new BoneFollower { Figure = Figure, Bone = bone });
        return worn;
    }

    /// <summary>A place on his body that goes with him wherever he is seen.</summary>
    internal SceneObject Keep(string bone)
    {
        var place = Point(bone).With(new BoneFollower { Figure = Figure, Bone = bone });
        _kept.Children.Add(place);
        return place;
    }

    /// <summary>Somebody counts.</summary>
    internal SceneObject Number(Sequence show, SceneObject layer, string count, float at, Vector2 place, float size)
    {
        var number = Point("Number").With(Ui.Text(count, 150).Set<Label>(static text => (text.Outline, text.Drop) = (12, 8)).Size(200, 200).At(Align.MiddleCenter)).At(Align.MiddleCenter, place.X, place.Y);
        number.Transform.LocalScale = Vector3.Zero;
        layer.Children.Add(number);
        show.Insert(at, number.Transform.TweenScale(size, 0.2f).SetEase(Ease.OutBack)).InsertCall(at, () => Hear("Chirp"));
        return number;
    }

    /// <summary>Light around a place.</summary>
    internal Image PutLight(SceneObject layer, float x, float y, float size, Color color)
    {
        Seen("Place/Halo", "Light").Size(size, size).Keep(out Image light).At(Align.MiddleCenter, x, y).With(new FlameLight());
        light.Color = color;
        layer.Children.Add(light.Object);
        return light;
    }

    /// <summary>Somebody likes him.</summary>
    internal void Love(float x, float y)
    {
        var heart = Put(Front, "Place/Heart", x, y, 0);
        heart.Rect.Pivot = new(0.5f);
        Tweens.Sequence(heart).Insert(0, heart.Transform.TweenScale(5, 0.3f).SetEase(Ease.OutBack)).Insert(0.3f, heart.Rect.TweenAnchoredY(y + 120, 1.2f)).Insert(1.2f, heart.TweenAlpha(0, 0.3f)).SetRealTime();
    }

    /// <summary>Nobody misses this with his eyes shut.</summary>
    internal void Wake() => Figure.Object.Get<Blinking>()!.Calm();

    /// <summary>Something happens to him.</summary>
    internal void Feel(string face, bool lasts = false) => Figure.Object.Get<Blinking>()!.Pull(face, lasts);

    /// <summary>Both he and his rim do it.</summary>
    internal void Act(string first, string? then = null)
    {
        // One only sees how he holds out what he works with.
        if (IsSecret && !_sleeve.IsAfoot) Do(Feat);
        else Do(first, then);
    }

    void Do(string first, string? then = null)
    {
        foreach (var figure in Figures)
        {
            figure.Skeleton.Play(0, first, then is null, 0.1f);
            if (then is not null) figure.Skeleton.Queue(0, then, true);
        }
    }

    internal float Pace
    {
        set
        {
            foreach (var figure in Figures) figure.Skeleton.TimeScale = value;
        }
    }

    /// <summary>Only his shape is seen, with light behind it.</summary>
    internal void Hide(Color dark, Color light)
    {
        if (IsSecret) return;
        Draw(light);
        Shade(dark, 1);
    }

    /// <summary>Light around him. Without it his rim goes on moving with him, unseen.</summary>
    void Draw(Color light) => (_rim.Color, _rim.Effect) = (Color.White, Effect.None with { Flash = light, FlashAmount = 1 });

    internal void Shade(Color color, float amount) => Figure.Effect = Effect.None with { Flash = color, FlashAmount = amount };

    /// <summary>The light comes, and he turns from this colour into his own.</summary>
    internal void Light(Sequence show, float at, Color from, float amount, float seconds) =>
        show.InsertCall(at, Unveil).Insert(at, Tweens.Value(amount, 0f, seconds, left => Shade(from, left)));

    /// <summary>The same at once.</summary>
    internal void Light(Color from, float amount, float seconds)
    {
        var light = Tweens.Sequence(Actor);
        Light(light, 0, from, amount, seconds);
        light.SetRealTime();
    }

    internal void Blaze(Sequence show, float at, Color color, float strength, float seconds) =>
        show.Insert(at, Tweens.Value(strength, 0f, seconds, left => Flash.Color = color.WithAlpha(left)));

    internal void Throw(Emitter emitter, bool isLasting = false, float y = 0, float x = 0) => Throw(isLasting ? _motes : _burst, emitter, y, x);

    /// <summary>Before his poster.</summary>
    internal void ThrowFore(Emitter emitter, Vector2 at) => Throw(_landing, emitter, at.Y, at.X);

    /// <summary>Behind him.</summary>
    internal void ThrowFar(Emitter emitter, float y, float x = 0) => Throw(_far, emitter, y, x);

    static void Throw(ParticleGraphic cloud, Emitter emitter, float y, float x = 0)
    {
        cloud.Emitter = emitter;
        cloud.Rect.AnchoredPosition = new(x, y);
        cloud.Play();
    }
}

/// <summary>Light of a flame is never still.</summary>
public sealed class FlameLight : MonoEntity
{
    float _phase;

    protected override void OnFrame()
    {
        base.OnFrame();
        _phase += Time.RealDelta;
        Transform.LocalScale = new Vector3(1 + 0.035f * MathF.Sin(_phase * 9) + 0.03f * MathF.Sin(_phase * 23));
    }
}

/// <summary>Closes the eyes of the figure on its object now and then.</summary>
public sealed class Blinking : MonoEntity
{
    const int Track = 1;
    const float Least = 1.6f, More = 2.6f;
    const string Blink = "Blink";

    /// <summary>Pulls a face, for a moment or from now on.</summary>
    internal void Pull(string face, bool lasts = false) => _closed = Object.Get<FigureGraphic>()!.Skeleton.Play(Track, face, lasts, 0);

    internal void Calm()
    {
        Object.Get<FigureGraphic>()?.Skeleton.Clear(Track);
        _closed = null;
        _wait = Least;
    }

    float _wait = Least;
    int _times;
    Playing? _closed;

    protected override void OnFrame()
    {
        base.OnFrame();
        if (Object.Get<FigureGraphic>() is not { } figure) return;
        if (_closed is { IsComplete: true })
        {
            figure.Skeleton.Clear(Track);
            _closed = null;
        }
        if (_closed is not null || (_wait -= Time.RealDelta) > 0 || !figure.Skeleton.Rig.HasAnimation(Blink)) return;
        _wait = Least + More * (++_times * 0.618f % 1);
        Pull(Blink);
    }
}
