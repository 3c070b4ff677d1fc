namespace Brindlemoor.Game.Battle;

/// <summary>Tells without a number whom a blow hurt, who is in need and who has just fallen.</summary>
sealed class FighterMoods : MonoEntity
{
    /// <summary>When a leader has so little left, sweat flies off his head: it is time to heal.</summary>
    const float Need = 0.3f;

    static readonly Emitter Sweat = new()
    {
        Pictures = ["Effect/Sweat"], Rate = 7, Lasts = 3, Life = new(0.4f, 0.6f), Area = new(70, 20), Direction = new(40, 140), Speed = new(120, 200),
        Pull = new(0, -420), Size = new(14, 20), Most = 12,
    };

    static readonly Emitter Papers = new()
    {
        Pictures = ["Material/Paper"], Burst = 3, Life = new(0.5f, 0.7f), Area = new(60, 60), Direction = new(50, 130), Speed = new(120, 220), Pull = new(0, -160),
        Sway = 20, Spin = new(-120, 120), Size = new(34, 44), Most = 3,
    };

    internal static readonly Template Puff = new("Battle/Puff", () => Cloud(0.7f, 0.35f));
    /// <summary>They fly off him. Snow would hide the blow.</summary>
    static readonly Emitter Sparks = new()
    {
        Pictures = ["Effect/Ember"], Burst = 26, Life = new(0.45f, 0.8f), Area = new(110, 60), Direction = new(15, 165), Speed = new(300, 760), Pull = new(0, -1500),
        Size = new(6, 18), Most = 26,
    };
    internal static readonly Template GreatBlow = new("Battle/GreatBlow", static () =>
    {
        var blow = Cloud(2.1f, 0.8f, "Effect/Impact");
        var rays = blow.Children[0];
        rays.Get<SpriteRenderer>()!.Color = Color.Hex("#FFB52E");
        rays.With(new SceneObject("Heart") { Transform = { LocalScale = new(0.62f) }, Components = { new SpriteRenderer { Sprite = Sprites.Find("Effect/Impact"), Order = 1 } } });
        return blow.With(new SceneObject("Sparks") { Components = { new Particles { Emitter = Sparks, Order = -1 } } });
    });
    static readonly Template Burst = new("Battle/Burst", () => Cloud(1.9f, 1.1f).With(new SceneObject("Papers") { Components = { new Particles { Emitter = Papers, Order = -3 } } }));

    /// <summary>From his head to the cry: between them leaps what the last blow took.</summary>
    const float Above = 0.6f;
    static readonly HitText.Style Cry = new(Color.Hex("#C8FF8A"), 40) { Stay = 1.2f };

    /// <summary>So long a face stays hurt.</summary>
    const double Pain = 0.45;

    internal Agent _agent = null!;
    internal Figure _figure = null!;
    double _hurtUntil;
    bool _isFighting;
    string _face = "";
    internal bool _isCourt;

    public static FighterMoods Give(FighterParts parts, bool isCourt)
    {
        var moods = new FighterMoods { _agent = parts.Agent, _figure = parts.Figure, _isCourt = isCourt };
        parts.Body.With(moods);
        var sweat = new Particles { Emitter = Sweat, PlaysAtOnce = false, Order = 6 };
        parts.Body.With(new SceneObject("Sweat") { Transform = { LocalPosition = new(0, parts.Agent.Height, 0) }, Components = { sweat } });
        parts.Health._underPercent = Need;
        parts.Health._onHealthUnderPercent += sweat.Play;
        parts.Health._onHealthZero += sweat.Stop;
        if (!isCourt) parts.Health._onHealthZero += moods.Rally;
        return moods;
    }

    /// <summary>His followers fight on without him, and say why. One reads it above him: where they are the fight goes on.</summary>
    void Rally()
    {
        if (BaseGameScene.IsSeen && BaseGameScene.Instance?.TeamManager.GetTeam(_agent.Identifier.TeamId).Allies.Exists(one => !one.IsDead && one.Leader == _agent) is true)
            HitText.Show(Localisation.Get("Battle/ForHim", Localisation.Get($"Hero_Name/{_agent.Identifier.Id}")), Cry, ElbowRoom.PlaceOf(_agent).XY() + new Vector2(0, _agent.Height + Above));
    }

    /// <summary>A blow that he feels.</summary>
    public void Hurt() => _hurtUntil = Time.Now + Pain;

    protected override void OnFrame()
    {
        base.OnFrame();
        if (_isFighting != _agent.AI && (_isFighting = _agent.AI)) FightEffects.Show(Puff, ElbowRoom.PlaceOf(_agent));
        var face = Time.Now < _hurtUntil ? "Face_Hurt" : _agent.HealthEngine.HealthPercentage < Need ? "Face_Fear" : "Face_Normal_01";
        if (face == _face) return;
        _figure.Skeleton.ShowAttachment("Face_Normal", face);
        _face = face;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        // Who has fallen is switched off; a scene that ends leaves him on. A hero of ours just lies down.
        if (_agent.IsDead && !_agent.Object.Active && _isCourt) FightEffects.Show(Burst, ElbowRoom.CenterOf(_agent));
    }

    static SceneObject Cloud(float size, float seconds, string name = "Effect/Puff")
    {
        var picture = new SpriteRenderer { Sprite = Sprites.Find(name) };
        return new SceneObject("Puff") { Transform = { LocalScale = new(size) },
            Components = { new Sight { _way = SightWay.Burst, _seconds = seconds, _picture = picture } },
            Children = { new SceneObject("Picture") { Components = { picture } } } };
    }
}
