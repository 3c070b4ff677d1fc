namespace Brindlemoor.Game;

/// <summary>
/// The ground that the furnace has laid bare: one picture that grows with each tier, below the paths.
/// </summary>
public sealed class Thaw : MonoEntity
{
    /// <summary>Half the width of the picture at its own size.</summary>
    const float Drawn = 7.2f;
    /// <summary>All land is so much flatter than wide.</summary>
    internal const float Flat = 0.67f;
    /// <summary>World units a second: spring comes faster than winter.</summary>
    const float Spring = 1.2f, Winter = 0.5f;
    /// <summary>The same while a new tier is celebrated: everybody should see the snow go.</summary>
    const float Feast = 0.45f;

    static readonly RunStatic<List<Snowy>> Around = new(() => []);
    /// <summary>How far there is no snow, in world units.</summary>
    internal static readonly RunStatic<float> Reach = new();
    /// <summary>Green light on its western half, which would be yellow on snow: it reaches as far as the grass.</summary>
    internal Light? _beyond;
    /// <summary>The edge of the snow around it, where that is a picture of its own.</summary>
    internal SpriteRenderer? _rim;
    /// <summary>What the fire makes of its fields by night.</summary>
    internal SceneObject? _amber;
    /// <summary>What lies on the land, from the coldest on: it changes by one picture with each tier, and none is land without snow.</summary>
    internal (SpriteRenderer Shown, Sprite?[] Looks)? _frost;
    /// <summary>Lights in the puddles of that picture, by the names of their points.</summary>
    internal (string Name, SceneObject Lights)[] _mirrors = [];
    /// <summary>Celebrates each tier, where there is a feast for it.</summary>
    internal FirstWarmth? _warmth;
    /// <summary>What a hot fire adds, in tiers.</summary>
    internal int _hot;
    /// <summary>Where it comes to walls and roads: beyond them it only creeps.</summary>
    internal float _fenced = float.MaxValue;
    /// <summary>So much of what the fire adds beyond them still counts.</summary>
    internal float _creeping = 0.25f;
    /// <summary>What lies open to the sun thaws so much earlier, as far as those walls and roads.</summary>
    internal float _sunny = 1;
    SpriteRenderer _ground = null!;
    float _goal = -1;
    int _tier;
    bool _isFeast;

    protected override void OnCreated()
    {
        base.OnCreated();
        _ground = Get<SpriteRenderer>()!;
        Show(0);
    }

    /// <summary>How far the snow draws back, in world units. A new tier is a reason for a feast.</summary>
    public void Warm(float reach, int tier = 0)
    {
        reach = MathF.Max(reach, MathF.Min(_sunny * reach, _fenced));
        // A village that is entered has long been warm.
        if (_goal < 0) Show(reach);
        _isFeast = _warmth != null && _goal > 0 && tier > _tier;
        if (_isFeast) _warmth!.Spread(reach);
        (_goal, _tier) = (reach, tier);
    }

    protected override void OnFrame()
    {
        var now = Reach.Value;
        if (now != _goal) Show(_goal > now ? MathF.Min(_goal, now + (_isFeast ? Feast : Spring) * Time.Delta) : MathF.Max(_goal, now - Winter * Time.Delta));
        foreach (var piece in Around.Value) piece.Fade(Time.Delta);
    }

    void Show(float reach)
    {
        Reach.Value = reach;
        _ground.Color = _ground.Color.WithAlpha(Math.Clamp(reach - 1, 0, 1));
        if (_rim != null) _rim.Color = _rim.Color.WithAlpha(_ground.Color.A);
        var scale = (MathF.Min(reach, _fenced) + MathF.Max(0, reach - _fenced) * _creeping) / Drawn;
        Transform.LocalScale = new(scale, scale, 1);
        if (_amber != null) _amber.Active = reach > 1;
        if (_beyond != null) (_beyond.Transform.LocalPosition, _beyond.OuterRadius) = (new(-0.75f * reach, 0, 0), 2.1f * (reach - 7));
        if (_frost is var (snow, looks)) Show(snow, looks, FurnaceObject.FiresIn(reach));
        foreach (var (name, lights) in _mirrors) lights.Active = _frost?.Shown.Sprite is { } shown && shown.Points.ContainsKey(name);
        foreach (var piece in Around.Value) piece.Look(reach);
    }

    /// <param name="fires">None without a fire, one at its first tier, and so on.</param>
    static void Show(SpriteRenderer snow, Sprite?[] looks, float fires)
    {
        var now = Math.Min((int)fires, looks.Length - 1);
        var (old, next, share) = (looks[now], looks[Math.Min(now + 1, looks.Length - 1)], fires - now);
        if (old == next || share == 0) (snow.Sprite, snow.Cover) = (old, default);
        else (snow.Sprite, snow.Cover) = old == null ? (null, (next, share)) : (next, (old, 1 - share));
    }

    /// <summary>Something that has a look without snow, or is buried under it.</summary>
    internal sealed class Snowy(Sprite? cold, Sprite? warm, Particles? drips = null) : Component
    {
        /// <summary>In which the snow goes, or lies again.</summary>
        const float Seconds = 1.2f;

        /// <summary>Melt water under the eaves, as long as there is snow to melt.</summary>
        internal static readonly Emitter Drips = new()
        {
            Pictures = ["Effect/Drop"], Rate = 4, Life = new(0.45f, 0.6f), Area = new(190, 26), Direction = 270, Speed = 30, Pull = new(0, -380), Size = new(8, 12), Most = 5,
        };

        /// <summary>How high all of it is, where this is only a part.</summary>
        public float Tall { get; init; } = (cold ?? warm)?.Size.Y ?? 0;

        /// <summary>World units by which the snow has to draw back farther than to there.</summary>
        public float Late { get; init; }

        SpriteRenderer _picture = null!;
        float _far, _snow = 1;
        bool _melts, _drips;

        /// <summary>Snow against the foot of a house: it goes with that on the ground.</summary>
        internal static SceneObject Bank(Sprite? look, out Snowy bank) =>
            new SceneObject("Bank").With(new SpriteRenderer { Sprite = look }, bank = new Snowy(look, null) { Tall = 0 }, Dusky);

        /// <summary>As the lamps come on it is lost in the snow around: lit as the house is, it would lie there as a violet slab.</summary>
        static Sundown Dusky => new() { _colors = new((0, Unseen), (0.24f, Unseen), (0.32f, Color.White), (0.69f, Color.White), (0.76f, Unseen), (1, Unseen)) };
        static readonly Color Unseen = Color.Hex("#A8A0D018");

        /// <summary>The house has grown, and its snow lies elsewhere.</summary>
        internal void Wear(Sprite? look)
        {
            cold = look;
            if (_picture != null) Show();
        }

        /// <summary>Gives another look to what grows or lies below the snow.</summary>
        /// <returns>Whether there is such a thing.</returns>
        internal bool Uncovers(Sprite look)
        {
            if (cold != null) return false;
            warm = look;
            if (_picture != null) Show();
            return true;
        }

        protected override void OnEnabled() => Around.Value.Add(this);

        protected override void OnDisabled()
        {
            Around.Value.Remove(this);
            _drips = false;
        }

        protected override void OnStarted()
        {
            _picture = Get<SpriteRenderer>()!;
            var at = Transform.Position.XY();
            // What is tall keeps its snow longer.
            _far = Tall == 0 && MapLayout.IsInBasin(at) ? 0.1f : (at with { Y = at.Y / Flat }).Length() + 0.3f * Tall / Sprite.PixelsPerUnit + Late;
            Look(Reach.Value);
            _snow = _melts ? 0 : 1;
            Show();
        }

        internal void Look(float reach) => _melts = _far > 0 && _far < reach;

        internal void Fade(float seconds)
        {
            if (drips != null && _drips != (_melts && _snow > 0))
            {
                _drips = !_drips;
                if (_drips) drips.Play();
                else drips.Stop();
            }
            var goal = _melts ? 0 : 1;
            if (_snow == goal || _far == 0) return;
            _snow = _snow > goal ? MathF.Max(goal, _snow - seconds / Seconds) : MathF.Min(goal, _snow + seconds / Seconds);
            Show();
        }

        /// <summary>Whatever has both looks keeps the bare one below the snow that goes; the rest fades by itself.</summary>
        void Show()
        {
            var isGoing = _snow is > 0 and < 1;
            _picture.Sprite = _snow == 1 ? cold : _snow == 0 ? warm : cold != null ? warm : null;
            _picture.Cover = !isGoing ? default : cold != null ? (cold, _snow) : (warm, 1 - _snow);
        }
    }
}
