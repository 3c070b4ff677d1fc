namespace Brindlemoor.Game.Battle;

/// <summary>
/// How a boss comes: three seconds of things that are his alone, from his first sound to the moment when he stands in his place.
/// In the campaign he stands there already while the player chooses, and the same things happen around him.
/// </summary>
sealed class BossEntrance : MonoEntity
{
    const string Folder = "Battle/Entrance/";
    const int Ground = -9, Before = 9, Top = 40;
    const float NameAt = 1.9f, NameSeconds = 2.2f, NameBelow = -2.4f, NameAbove = 6, NameBetween = 1.2f;

    static readonly Template NameSign = new("Battle/BossName",
        static () => new SceneObject("BossName") { Components = { new ParticleAutoDestroy { _useTiming = true, _destroyAfterSeconds = NameSeconds } } }
        .With(new SceneObject("Canvas") { Rect = { Size = new Vector2(560, 130) } }.With(new Canvas { InWorld = true, TakesTaps = false, Order = Top })
            .With(Ui.Picture("Kit/Ribbon_Red").Fill().With(Ui.Text("", 54).Fill(80, 30, 80, 10)))));

    /// <summary>Something that is seen or heard at a moment, so many units from his feet.</summary>
    /// <param name="Way">What lies keeps lying where he has been.</param>
    sealed record Cue(float At, string Picture, SightWay Way, float Seconds, float X, float Y, string Sound = "", float Size = 1)
    {
        /// <summary>It rolls along with him, from its place to this one.</summary>
        public float? RollsTo { get; init; }
        /// <summary>Its place counts from the gate, not from where he is by then.</summary>
        public bool IsAtGate { get; init; }
        /// <summary>He leaves it behind where he walks. Around whoever stands there already it would only lie in a heap.</summary>
        public bool IsTrace { get; init; }
    }

    static Cue Sound(float at, string sound) => new(at, "", SightWay.Burst, 0, 0, 0, sound);

    /// <summary>The same thing again and again, as he walks.</summary>
    static IEnumerable<Cue> Steps(int count, string picture, float x, string sound, float size = 1, float seconds = 2.6f, SightWay way = SightWay.Lie) =>
        Enumerable.Range(0, count).Select(i => new Cue(0.6f + i * 2.2f / count, picture, way, seconds, x, i % 2 == 0 ? 0.18f : -0.22f, sound, size) { IsTrace = true });

    static float LampAt(int place) => -2.4f - place * 1.4f;

    [OutlivesRuns("How they come doesn't change.")]
    static readonly Dictionary<int, Cue[]> All = new()
    {
        // Snow falls off the gate. Each step leaves a hole; then he plants his club.
        [4101] = [Sound(0, "Roar"), new(0.1f, "Effect/Puff", SightWay.Drop, 0.9f, -0.9f, 2.6f, "", 1.5f),
            new(0.3f, "Effect/Puff", SightWay.Drop, 0.9f, 0.8f, 2.8f, "", 1.9f), .. Steps(5, "Entrance/Hole", 0.1f, "Hit_Heavy", 2.2f, 5),
            .. Steps(5, "Effect/Puff", 0.1f, "", 1.2f, 0.6f, SightWay.Burst),
            new(3, "Effect/Puff", SightWay.Burst, 0.8f, -1.5f, 0.2f, "Hit_Heavy", 2), new(3.05f, "Effect/IceShard", SightWay.Drop, 1, -1.2f, 1.4f, "Ice", 1.7f),
            new(3.15f, "Effect/IceShard", SightWay.Drop, 1, 1.2f, 1.4f, "", 1.7f)],
        // A coin comes first, alone. At the end it falls over, and she stands on it.
        [4102] = [new(0, "Entrance/Coin", SightWay.Burst, 3.05f, -3.6f, 0.75f, "Coin", 1.5f) { RollsTo = -0.3f },
            .. Enumerable.Range(0, 5).Select(i => Sound(1 + i * 0.4f, "Card")), new(3, "Entrance/CoinFallen", SightWay.Lie, 2.5f, 0, 0, "Clong", 1.7f)],
        // First there are antlers, nothing else.
        [4103] = [new(0, "Entrance/Antlers", SightWay.Lie, 2.2f, -2.6f, 0, "", 1.5f) { RollsTo = -2.2f },
            new(1, "Effect/Note", SightWay.Float, 1, -1.2f, 3.4f, "HornCall", 1.5f), new(1.4f, "Effect/Note", SightWay.Float, 1, -1.8f, 3, "", 2),
            new(3, "Effect/Hit", SightWay.Burst, 0.22f, -1.5f, 0.5f, "Hammer_Wood", 1.4f),
            new(3.25f, "Effect/Hit", SightWay.Burst, 0.22f, -1.5f, 0.5f, "Hammer_Wood", 1.4f),
            new(3.5f, "Effect/Hit", SightWay.Burst, 0.3f, -1.5f, 0.5f, "Hammer_Wood", 1.9f)],
        // He never touches snow: paper lies down before each step.
        [4104] = [new(0, "Entrance/Paper", SightWay.Drop, 2.4f, -2.6f, 0.3f, "Card"), new(0.3f, "Entrance/Paper", SightWay.Drop, 2.4f, -3.5f, -0.3f, "Card"),
            .. Steps(7, "Entrance/Paper", -0.9f, "Card", 2.3f, 6), new(3, "Entrance/Flash", SightWay.Burst, 0.9f, -0.4f, 2.5f, "Star", 0.7f)],
        // She glides, with a scratch in the ice behind her; then light runs up to her tip.
        [4105] = [new(0, "Entrance/Drip", SightWay.Drop, 0.9f, -1.4f, 0, "Miss", 1.4f), .. Steps(6, "Entrance/Scratch", 0.9f, "", 2, 5),
            .. Steps(8, "Effect/IceShard", 0.8f, "Ice", 1.5f, 4, SightWay.Rise), new(3, "Entrance/Gleam", SightWay.Burst, 0.35f, 0, 0.9f, "Ice"),
            new(3.2f, "Entrance/Gleam", SightWay.Burst, 0.35f, 0, 2.2f), new(3.4f, "Entrance/Gleam", SightWay.Burst, 1, 0, 4, "Star", 1.5f)],
        // One snowball, a second one, and then the gate is full of her.
        [4106] = [new(0, "Entrance/Snowball", SightWay.Burst, 2.6f, -1.4f, 0.35f, "Miss", 0.9f) { RollsTo = -5 },
            new(1, "Entrance/Snowball", SightWay.Burst, 2, -1.4f, -0.1f, "Miss", 1.8f) { RollsTo = -4.2f },
            new(2, "Entrance/Slide", SightWay.Rise, 1.3f, 0, -0.1f, "Cannon", 1.1f), new(3, "Effect/Puff", SightWay.Float, 1, -1, 2.6f, "Storm", 1.7f),
            new(3.1f, "Effect/Puff", SightWay.Float, 1, 1, 2.9f, "", 1.7f)],
        // A click, and he is there. At each of his beads a lamp goes out.
        [4107] = [Sound(0, "Unlock"), .. Enumerable.Range(0, 3)
            .SelectMany(i => new Cue[] { new(0, "Entrance/Lamp", SightWay.Rise, 1.1f + i, LampAt(i), -0.9f, "", 1.5f) { IsAtGate = true },
                new(1 + i, "Entrance/LampOut", SightWay.Burst, 4.4f - i, LampAt(i), -0.9f, "Fire_Off", 1.5f) { IsAtGate = true },
                new(1 + i, "Effect/Smoke", SightWay.Float, 1.4f, LampAt(i), 1.6f, "Card", 2.6f) { IsAtGate = true } })],
        // A key turns three times. Frost runs ahead of the quietest steps of all, and then all is still.
        [4108] = [.. Enumerable.Range(0, 3).Select(i => new Cue(i * 0.3f, "Entrance/Key", SightWay.Spin, 0.3f, -2.6f, 2.2f, "Unlock", 1.6f)),
            .. Steps(6, "Entrance/Frost", -1.6f, "Shiver", 1.9f, 5), new(3, "Entrance/Frost", SightWay.Lie, 3, 0, -0.1f, "Ice", 2.4f)],
    };

    internal Transform _feet = null!;
    internal int _boss;
    float _age;
    int _next;
    Vector3 _gate, _last;
    /// <summary>Where he goes; while he stands, he looks to the left.</summary>
    Vector3 _way = -Vector3.UnitX;
    bool _isWalking;
    Cue[] _cues = [];

    /// <summary>None for everybody who isn't a boss.</summary>
    public static BossEntrance? Of(int id, Agent agent) => All.ContainsKey(id) ? new() { _boss = id, _feet = agent.Transform } : null;

    protected override void OnEnabled() => (_cues, _age, _next, _way) = ([.. All[_boss].OrderBy(cue => cue.At)], 0, 0, -Vector3.UnitX);

    protected override void OnFrame()
    {
        if (_age == 0) _gate = _last = _feet.Position;
        var step = _feet.Position - _last;
        _isWalking = step != default;
        _way = _isWalking ? Vector3.Normalize(step) : -Vector3.UnitX;
        _last = _feet.Position;
        _age += Time.Delta;
        if (_age >= NameAt && _age - Time.Delta < NameAt) ShowName();
        for (; _next < _cues.Length && _cues[_next].At <= _age; _next++) Play(_cues[_next]);
    }

    /// <summary>Whoever comes so grandly is announced, where nobody stands.</summary>
    void ShowName()
    {
        // Above him a wide window has no room; between both sides it has.
        var height = _isWalking ? _feet.Position.Y + NameBelow : WidePage.IsWide ? WaitingField.Middle + NameBetween : _feet.Position.Y + NameAbove;
        if (FightEffects.Show(NameSign, new Vector3(Camera.Main?.Transform.Position.X ?? 0, height, 0)) is not { } sign) return;
        sign.GetInChildren<Label>()!.Text = Localisation.Get($"Enemy_Name/{_boss}");
        sign.Transform.LocalScale = new(2.2f);
        sign.Transform.TweenScale(1, 0.3f).SetEase(Ease.OutBack);
    }

    void Play(Cue cue)
    {
        if (cue.IsTrace && !_isWalking) return;
        if (cue.Sound.Length > 0) FightSounds.Skill(cue.Sound);
        if (cue.Picture.Length == 0) return;
        var at = cue.IsAtGate ? _gate + new Vector3(cue.X, cue.Y, 0) : PlaceOf(cue.X, cue.Y);
        if (FightEffects.Show(Templates.Find($"{Folder}{_boss}/{Array.IndexOf(All[_boss], cue)}"), at) is not { } seen) return;
        seen.Transform.LocalScale = new(cue.Size, cue.Size, 1);
        if (seen.Get<Rolling>() is { } rolling) rolling.Begin(this);
    }

    /// <summary>What lies on the ground lies on his way, what is in the air beside him.</summary>
    Vector3 PlaceOf(float x, float y) => _feet.Position + (y > 1 ? new Vector3(x, y, 0) : _way * -x + new Vector3(0, y, 0));

    /// <summary>Goes before somebody, turning as far as it rolls.</summary>
    sealed class Rolling : MonoEntity
    {
        /// <summary>Degrees for a unit, as a ball of its size turns.</summary>
        const float Turn = 90;

        internal Cue _cue = null!;
        BossEntrance _boss = null!;
        float _age;

        public void Begin(BossEntrance boss) => (_boss, _age) = (boss, 0);

        protected override void OnFrame()
        {
            if (_boss == null) return;
            _age += Time.Delta;
            var x = float.Lerp(_cue.X, _cue.RollsTo!.Value, Math.Min(1, _age / _cue.Seconds));
            Transform.Position = _boss.PlaceOf(x, _cue.Y);
            if (_cue.Way != SightWay.Lie) Transform.LocalAngle = (Transform.Position.Y - Transform.Position.X) * Turn;
        }
    }

    [Template(Folder + "*")]
    static SceneObject? Build(string name)
    {
        var parts = name.Split('/');
        if (parts.Length != 2 || !int.TryParse(parts[0], out var boss) || !int.TryParse(parts[1], out var index) || All.GetValueOrDefault(boss)?.ElementAtOrDefault(index) is not { } cue) return null;
        var picture = new SpriteRenderer { Sprite = Sprites.Find(cue.Picture),
            Order = cue.Way == SightWay.Lie ? Ground : cue.Picture is "Entrance/Antlers" or "Entrance/Slide" ? -1 : cue.Way == SightWay.Rise
                || cue.Picture == "Entrance/LampOut" ? 0 : Before };
        var made = new SceneObject("Entrance") { Components = { new Sight { _way = cue.Way, _seconds = cue.Seconds, _picture = picture } },
            Children = { new SceneObject("Picture") { Components = { picture } } } };
        return cue.RollsTo is null ? made : made.With(new Rolling { _cue = cue });
    }
}
