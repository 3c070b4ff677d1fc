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
    /// <summary>How broad the light around him is.</summary>
    const float Rim = 7;
    static readonly Color Dusk = Color.Hex("#7A2C4C"), Firelight = Color.Hex("#FFD765");
    /// <summary>How long whoever is known stays covered in his own place before he is named, and how long whoever isn't.</summary>
    internal const float Still = 0.8f, Breath = 1.05f;
    /// <summary>So long he gathers himself before his blow, and at the end of it all stands still for a moment.</summary>
    const float Winds = 0.36f, Stops = 0.09f;
    /// <summary>Where the middle of a place's picture lies, what it reaches to the side, up and down, and how far below its foot a tall thing's picture goes on.</summary>
    const float LandUp = 1380, LandMiddle = 280, RaysUp = 430, LandSide = 1720, LandDown = 820, Foot = 60;
    /// <summary>The picture of his poster, measured from his feet, and how much further down its snow goes on.</summary>
    internal const float PlaceWide = 2800, PlaceHigh = 1260, PlaceMiddle = 530, PlaceDeeper = 840;
    /// <summary>So much farther his place goes on below him, where no frame hides its edge.</summary>
    const float PlaceFoot = 160;
    /// <summary>From here on there is room beside him for what is told.</summary>
    const float WideWindow = 2600, FullWindow = 3400;

    internal readonly SceneObject Whole;
    internal readonly Image Land, Rays, Gloom, Flash;
    /// <summary>Light behind him when his name is read.</summary>
    readonly Image _glow;
    /// <summary>Where he stands on his poster.</summary>
    internal readonly Image _place;
    /// <summary>What is around him on his poster: light, and what he is known for.</summary>
    readonly SceneObject _around;
    /// <summary>Himself, what stands behind him, beside him and before him.</summary>
    internal readonly SceneObject Actor, Behind, Beside, Front;
    /// <summary>What he has on him and brings along, even onto his poster.</summary>
    readonly SceneObject _kept;
    /// <summary>What comes before his poster, in the window's own measure.</summary>
    internal readonly SceneObject Fore;
    internal readonly FigureGraphic Figure;
    /// <summary>What one looks through, and what trembles below it.</summary>
    readonly SceneObject _camera, _ground, _arm;
    readonly Sleeve _sleeve;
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
                Ui.Still("Place/Village", "Land").Keep(out Land).At(Align.MiddleCenter, 0, LandMiddle),
                Ui.Still("Poster/Home", "Place").Size(PlaceWide, PlaceHigh + PlaceDeeper).Keep(out _place).At(Align.MiddleCenter, 0, PlaceMiddle - PlaceDeeper / 2),
                Ui.Still("Place/Halo", "Glow").Size(1700, 1700).Keep(out _glow).At(Align.MiddleCenter),
                Point("Behind").Keep(out Behind),
                Ui.Still("Place/Rays", "Rays").Size(4800, 4800).Keep(out Rays).With(new Turning { DegreesPerSecond = 5 }).At(Align.MiddleCenter, 0, RaysUp),
                Cloud(out _far), Cloud(out _motes), Point("Around").Keep(out _around), Point("Beside").Keep(out Beside),
                Point("Actor").Keep(out Actor).With(Person(Size, out Figure).With(new Blinking()),
                    Point("Kept").Keep(out _kept)),
                Point("Arm").Keep(out _arm),
                Point("Front").Keep(out Front),
                Cloud(out _burst)), Point("Fore").Keep(out Fore), Cloud(out _landing)),
            Ui.Still("Place/Gloom", "Gloom").Keep(out Gloom).Fill(),
            Ui.Still("Kit/White", "Flash").Keep(out Flash).Fill());
        Whole.Get<Image>()!.Color = Color.Black;
        _arm.With(_sleeve = new Sleeve(this) { TakesTaps = false });
    }

    internal static SceneObject Point(string name) => new SceneObject(name).Size(10, 10).At(Align.MiddleCenter);
    static SceneObject Cloud(out ParticleGraphic cloud) => Point("Cloud").With(new ParticleGraphic { PlaysAtOnce = false, IsRealTime = true }).Keep(out cloud);

    static SceneObject Person(float size, out FigureGraphic figure)
    {
        figure = new FigureGraphic("Worker/0") { TakesTaps = false, IsRealTime = true };
        figure.Skeleton.Scale = new Vector2(size);
        return Point("Figure").With(figure);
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

    /// <summary>How far he reaches on his poster.</summary>
    Rect _feat;
    /// <summary>How far up he reaches when he strikes.</summary>
    float _stretched;

    internal void Wear(string rig, string skin)
    {
        Figure.Load(rig);
        Figure.Skeleton.Scale = new Vector2(Size);
        if (skin.Length > 0) Figure.Skin = skin;
        _held = Figure.Skeleton.Shown(Weapon);
        if (Figure.Skeleton.Rig.HasAnimation(Feat)) _feat = Figure.Skeleton.AreaIn(Feat);
        _stretched = MathF.Max(Figure.Skeleton.Height, _feat.Top);
        if (Figure.Skeleton.Rig.HasAnimation("Skill")) _stretched = MathF.Max(_stretched, Figure.Skeleton.TopIn("Skill"));
        Wake();
    }

    /// <summary>Over his clothes he keeps what he wears in fights.</summary>
    internal void Equip(int hero) => WornGear.Show(Figure.Skeleton, hero);

    /// <summary>Whether he has in his hand what he always has there.</summary>
    internal bool IsArmed
    {
        set => Figure.Skeleton.ShowAttachment(Weapon, value ? _held : null);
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
        (Actor.Rect.AnchoredPosition, Actor.Transform.LocalScale, Actor.Transform.LocalAngle, Figure.Rim) = (Vector2.Zero, Vector3.One, 0, default);
        (Figure.Effect, Pace) = (Effect.None, 1);
        _place.Color = Color.Clear;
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

    void Bare()
    {
        foreach (var thing in _around.Children.ToArray()) thing.Destroy();
    }

    /// <summary>The light goes out from his hand.</summary>
    void Surround()
    {
        Bare();
        if (!IsAiming) return;
        // His place lies in the dusk, and the light of a fire is all around him.
        var dusk = 1.9f * MathF.Max(Screen.Window.Width, Screen.Window.Height) / Told.Scale;
        _around.With(Ui.Still("Place/Gloom", "Dusk").Set<Image>(static gloom => gloom.Color = Dusk).Size(dusk, dusk).At(Align.MiddleCenter, 0, Chin * 0.7f));
        Figure.Rim = (Firelight, Rim);
        FillAir();
        var hand = Figure.Skeleton.BoneMatrix(Figure.Skeleton.FindBone("Hand")).Translation;
        _glow.Rect.AnchoredPosition = Rays.Rect.AnchoredPosition = hand;
        PutLight(_around, hand.X, hand.Y, 900, Grade.Spark.WithAlpha(0.5f));
        if (Hero == BehindTheLoad.Cook)
            _around.With(Point("Ladle").With(new BoneFollower { Figure = Figure, Bone = "Hand" }).With(
                Point("Vapour").With(new ParticleGraphic { Emitter = Vapour, IsRealTime = true }).At(Align.MiddleCenter, -45, 140)));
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

    /// <summary>Nobody misses this with his eyes shut.</summary>
    internal void Wake() => Figure.Object.Get<Blinking>()!.Calm();

    /// <summary>Something happens to him.</summary>
    internal void Feel(string face, bool lasts = false) => Figure.Object.Get<Blinking>()!.Pull(face, lasts);

    internal void Act(string first, string? then = null)
    {
        // One only sees how he holds out what he works with.
        if (IsSecret && !_sleeve.IsAfoot) Do(Feat);
        else Do(first, then);
    }

    void Do(string first, string? then = null)
    {
        Figure.Skeleton.Play(0, first, then is null, 0.1f);
        if (then is not null) Figure.Skeleton.Queue(0, then, true);
    }

    internal float Pace
    {
        set => Figure.Skeleton.TimeScale = value;
    }

    /// <summary>Only his shape is seen, with light behind it.</summary>
    internal void Hide(Color dark, Color light)
    {
        if (IsSecret) return;
        Draw(light);
        Shade(dark, 1);
    }

    /// <summary>Light around him.</summary>
    void Draw(Color light) => Figure.Rim = (light, Rim);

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
