namespace Brindlemoor.Game.Battle;

/// <summary>
/// What one sees and hears of a skill: its picture where it strikes, a trace on the ground and two sounds. None of it decides
/// anything, and a fight that nobody watches has none.
/// </summary>
static class SkillSights
{
    const string Folder = "Battle/Sight/";
    /// <summary>Traces lie on the ground, all that flies does so behind the figures and crosses no face; what strikes shines before them, below the bars.</summary>
    const int GroundOrder = -10, FlyingOrder = -1;
    /// <summary>Plain missiles are small, so that a skill's are large; arrows and spears are long enough.</summary>
    const float PlainSize = 0.4f, PointedSize = 0.7f, BossSize = 1.6f, LegendSize = 1.25f;
    /// <summary>How long those of leaders are, in units of sprites, whether they throw a spear or a spark.</summary>
    const float ShotSize = 56;
    const int FirstTroop = 10000, FirstEnemy = 4000;
    const float Side = 0.7f;
    const float Single = 0.65f, Behind = 0.02f;
    /// <summary>From the middle of whoever is struck down to his belt, in heights of his own: above it is his face.</summary>
    const float Belt = 0.26f;

    /// <summary>A strike of the fighter himself.</summary>
    public static void Strike(SkillShape shape, Agent fighter)
    {
        if (!BaseGameScene.IsSeen) return;
        Play(shape, 0);
        var target = fighter.TargetFinder.AgentTarget;
        var isAhead = shape.Way is SightWay.Fan or SightWay.Fall or SightWay.Gather || shape.Aim == SkillAim.Self || target == null;
        Show(shape, ElbowRoom.PlaceOf(isAhead ? fighter : target!), ElbowRoom.WayOf(fighter));
    }

    /// <summary>Something lands at a place.</summary>
    public static void Land(SkillShape shape, Vector3 at)
    {
        if (!BaseGameScene.IsSeen) return;
        Play(shape, 1);
        at = ElbowRoom.PlaceOf(at);
        Show($"{shape.Id}/Ground", at, SizeOf(shape));
        // What strikes more than one bursts.
        if (shape.Radius > Single) Show(shape.Id < FirstEnemy ? "Boom" : "Boom_Ice", at, SizeOf(shape) * shape.Radius);
    }

    /// <summary>Its picture and its trace.</summary>
    public static void Show(SkillShape shape, Vector3 at, float direction)
    {
        if (!BaseGameScene.IsSeen) return;
        Show($"{shape.Id}", at, direction * SizeOf(shape));
        Show($"{shape.Id}/Ground", at, direction * SizeOf(shape));
    }

    /// <summary>The number of his skill's name and sign: those of the Court borrow them.</summary>
    public static int SignOf(Agent leader) => DataManager.Base.EnemyBattle.GetEnemyById(leader.Identifier.Id)?.SkillId ?? leader.Identifier.Id;

    public static void Play(SkillShape shape, int sound)
    {
        if (sound >= shape.Sound.Length) return;
        if (IsGreat(shape)) FightSounds.Great(shape.Sound[sound]);
        else FightSounds.Skill(shape.Sound[sound]);
    }

    /// <summary>A small star for a blow of a leader; troops strike too often for that.</summary>
    public static Template? PlainHit(SkillShape shape) => BaseGameScene.IsSeen && shape.Id < FirstTroop ? Templates.Find(Folder + "Hit") : null;
    public static Action? PlainSound(SkillShape shape) => BaseGameScene.IsSeen && shape.Id < FirstTroop ? static () => FightSounds.Plain("Hit") : null;

    /// <summary>A blow of the hand: a star where it met him, below his face.</summary>
    public static void Swing(Template star, Agent striker, Agent target)
    {
        if (!BaseGameScene.IsSeen) return;
        var (from, to) = (ElbowRoom.CenterOf(striker), ElbowRoom.CenterOf(target) - new Vector3(0, target.Height * Belt, 0));
        var way = to - from;
        var met = way == default ? to : to - Vector3.Normalize(way) * Math.Min(way.Length() / 2, target.Width * Side);
        // Whoever strikes from above or below would hide his face.
        met.Y = Math.Min(met.Y, to.Y);
        FightEffects.Show(star, met);
        // It cuts through the air towards him. The picture looks to the left.
        if (striker.HasTag(Tagger.Troop) || target.HasTag(Tagger.Troop) || FightEffects.Show(Templates.Find(Folder + "Slash"), met) is not { } slash) return;
        slash.Transform.LocalAngle = float.RadiansToDegrees(MathF.Atan2(-way.Y, -way.X));
    }

    public static Template? Of(SkillShape shape) => BaseGameScene.IsSeen ? Templates.Find($"{Folder}{shape.Id}") : null;

    /// <summary>The picture that a bullet carries, on itself or on something that goes its own way.</summary>
    public static SceneObject Flying(this SceneObject made, Bullet2D bullet, SkillShape shape, bool isPlain = false)
    {
        if (!BaseGameScene.IsSeen) return made;
        var picture = new SpriteRenderer { Sprite = Sprites.Find(isPlain ? shape.Missile : shape.Picture), Order = FlyingOrder };
        // Of a shot one sees from whom it comes. Those of troops are too many.
        var tail = isPlain && shape.Id < FirstTroop ? new ShotTail { _bullet = bullet, Order = FlyingOrder } : null;
        var size = isPlain ? tail is null || picture.Sprite is not { } shot ? PlainSize : ShotSize / Math.Max(shot.Size.X, shot.Size.Y) : SizeOf(shape) * (shape.Way == SightWay.Fly ? PointedSize : 1);
        var turning = new SceneObject("Picture") { Transform = { LocalScale = new(size, size, 1) },
            Components = { picture, new FlyingSight { _bullet = bullet, _way = isPlain ? SightWay.Fly : shape.Way } } };
        if (tail is not null) turning.With(new SceneObject("Tail").With(tail));
        // It is seen from the place where the bullet starts, not from where it was made.
        var body = new SceneObject("Body") { Active = false, Components = { new StepGlide() }, Children = { turning } };
        bullet._onStartBullet += () =>
        {
            body.Active = false;
            body.Active = true;
            if (!isPlain && bullet.TargetTransform is { } target) SkillStreak.Aim(bullet.Owner, target.Object.Get<Agent>());
        };
        return made.With(body);
    }

    /// <summary>Pictures look to the left: a size above 0 turns them to the right.</summary>
    static void Show(string name, Vector3 at, float size)
    {
        if (FightEffects.Show(Templates.Find(Folder + name), at with { Y = at.Y + Behind }) is { } sight) sight.Transform.LocalScale = new(-size, Math.Abs(size), 1);
    }

    static float SizeOf(SkillShape shape) => shape.IsBoss ? BossSize : IsGreat(shape) ? LegendSize : 1;

    /// <summary>That of a boss or a legend.</summary>
    static bool IsGreat(SkillShape shape) => shape.IsBoss || DataManager.Base.HeroBattle.GetHeroById(shape.Id) is { Rarity: Rarity.Legend };

    [Template(Folder + "Hit")]
    static SceneObject Hit()
    {
        var star = new SpriteRenderer { Sprite = Sprites.Find("Effect/Hit"), Glows = true };
        return new SceneObject("Hit")
        {
            Transform = { LocalScale = new(0.6f) },
            Components = { new Sight { _way = SightWay.Burst, _seconds = 0.26f, _picture = star }, new LoneStar { _star = star } },
            Children = { new SceneObject("Picture") { Components = { star } } },
        };
    }

    [Template(Folder + "Slash")]
    static SceneObject Slash()
    {
        var slash = new SpriteRenderer { Sprite = Sprites.Find("Effect/Slash"), Glows = true };
        return new SceneObject("Slash") { Transform = { LocalScale = new(0.75f) },
            Components = { new Sight { _way = SightWay.Burst, _seconds = 0.2f, _picture = slash } },
            Children = { new SceneObject("Picture") { Components = { slash } } } };
    }

    /// <summary>Ten who strike at once would hide themselves behind their stars: they have one in turn.</summary>
    sealed class LoneStar : MonoEntity
    {
        const double Alone = 0.15;
        static readonly RunStatic<Calm> Field = new(() => new());

        internal SpriteRenderer _star = null!;

        protected override void OnEnabled()
        {
            base.OnEnabled();
            if (_star.Enabled = Time.Now >= Field.Value.Until) Field.Value.Until = Time.Now + Alone;
        }

        sealed class Calm
        {
            public double Until { get; set; }
        }
    }

    [Template(Folder + "Boom")]
    static SceneObject Boom() => Boom("Boom");

    [Template(Folder + "Boom_Ice")]
    static SceneObject BoomOfIce() => Boom("Boom_Ice");

    static SceneObject Boom(string name)
    {
        var picture = new SpriteRenderer { Sprite = Sprites.Find("Skill/" + name) };
        return new SceneObject(name) { Components = { new Sight { _way = SightWay.Burst, _seconds = 0.4f, _picture = picture } },
            Children = { new SceneObject("Picture") { Components = { picture } } } };
    }

    /// <summary>"12": the picture of that skill, "12/Ground": its trace.</summary>
    [Template(Folder + "*")]
    static SceneObject? Build(string name)
    {
        var parts = name.Split('/');
        if (!int.TryParse(parts[0], out var id) || DataManager.Base.SkillShape.Get(id) is not { } shape) return null;
        var isGround = parts.Length > 1;
        // What rises from the fighter himself stands behind him.
        var isBehind = shape is { Way: SightWay.Rise, Aim: SkillAim.Self };
        var picture = new SpriteRenderer { Sprite = Sprites.Find(isGround ? shape.Trace : shape.Picture), Order = isGround ? GroundOrder : isBehind ? -1 : 0, Glows = !isGround && !isBehind };
        return new SceneObject("Sight")
        {
            Components = { new Sight { _way = isGround ? SightWay.Lie : shape.Way, _seconds = isGround ? shape.TraceSeconds : shape.Seconds, _picture = picture } },
            Children = { new SceneObject("Picture") { Components = { picture } } },
        };
    }
}
