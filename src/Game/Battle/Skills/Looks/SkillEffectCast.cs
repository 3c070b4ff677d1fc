namespace Brindlemoor.Game.Battle;

/// <summary>Shows above a hero what his skill does when the player lets him use it.</summary>
public sealed class SkillEffectCast : MonoEntity
{
    static readonly Template<SkillEffectCastItem> Item = new("Battle/SkillEffectCastItem", SkillEffectCastItem.Build);

    internal int _skillId;
    Event<int> _evtCastSkill = null!;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Hear(_evtCastSkill, Show);
    }

    /// <summary>The same above somebody whom nobody plays. Only of a boss one needs to know the name.</summary>
    public static void Show(SkillShape shape, int skillId, Agent caster, bool isOurs, bool isNamed) =>
        Pool.Shared.Spawn(Item).Get<SkillEffectCastItem>()!.Show(shape, skillId, caster, isOurs, isNamed);

    void Show(int skillId)
    {
        if (skillId == _skillId && GetInParent<Agent>() is { } caster) Show(DataManager.Base.SkillShape.Get(skillId)!, skillId, caster, isOurs: true, isNamed: true);
    }
}

/// <summary>
/// A plate in the colour of his side: the skill's sign, what it does and its name, and what all of its blows together have taken,
/// however far from him they land.
/// </summary>
public sealed class SkillEffectCastItem : MonoEntity
{
    const float SparksAfter = 0.2f, Sign = 56, SmallSign = 46, Margin = 12, Above = 0.8f;
    /// <summary>It stays at least so long, so long after the last blow, and never longer.</summary>
    const double Least = 1.4, After = 0.8, Most = 3.6;
    /// <summary>A boss's stays until his blow has landed.</summary>
    const double Announced = 2.3;
    /// <summary>Room that a plate takes, in units of the world.</summary>
    const float Wide = 2.8f, High = 0.9f;
    /// <summary>Above the numbers: a word is read once, a number comes again.</summary>
    const int Front = 35;
    static readonly Color Ours = Color.Hex("#2E7D32"), Theirs = Color.Hex("#B3261E"), Small = Color.Hex("#5B2A3ACC"), Taken = Color.Hex("#FFD75E");
    static readonly RunStatic<List<SkillEffectCastItem>> Shown = new(() => []);

    readonly InvokeKey _sparks = new();
    Event<DamageAfterHit> _eventDamageAfterHit = null!;
    Event<bool> _evtBattleEnd = null!;
    Particles _bloomParticles = null!;
    Image _skillSprite = null!, _ground = null!;
    Label _name = null!, _does = null!, _taken = null!;
    LayoutElement _room = null!;
    Agent? _caster;
    double _begun, _until;
    float _sum;

    internal static SceneObject Build()
    {
        var item = new SkillEffectCastItem { _bloomParticles = new Particles { Emitter = Emitters.Sparks with { Burst = 16, Rate = 0, Direction = new(0, 360) }, Order = 21, PlaysAtOnce = false } };
        var plate = Ui.Picture("Kit/Round", "Plate").Keep(out item._ground).With(new RowLayout { Spacing = 10, Align = Align.MiddleCenter, Padding = new(5, 5, 20, 5) }, new SizeFitter { Width = Fit.Preferred, Height = Fit.Preferred }).With(
            Ui.Picture("BattleIconSkill/0", "Sign").Keep(out item._skillSprite).With(item._room = new LayoutElement()),
            Ui.Column(-4, Ui.Text("", 32).Keep(out item._does), Ui.Text("", 24).Keep(out item._name)),
            Ui.Text("", 46).Keep(out item._taken).Set<Label>(static taken => taken.Color = Taken)).At(Align.MiddleCenter);
        return new SceneObject("Cast") { Components = { item, item._bloomParticles } }
            .With(new SceneObject("Canvas") { Rect = { Size = new Vector2(500, Sign) } }.With(new Canvas { InWorld = true, TakesTaps = false, Order = Front }).With(plate));
    }

    public void Show(SkillShape shape, int skillId, Agent caster, bool isOurs, bool isNamed)
    {
        var at = caster.HeadTransform.Position + new Vector3(0, Above, 0);
        // Several who cast at once are read one above the other.
        foreach (var other in Shown.Value)
            if (Math.Abs(other.Transform.Position.X - at.X) < Wide && Math.Abs(other.Transform.Position.Y - at.Y) < High) at.Y = other.Transform.Position.Y + High;
        Transform.Position = at;
        Shown.Value.Add(this);
        (_caster, _sum, _begun, _until) = (caster, 0, Time.Now, Time.Now + (shape.IsBoss ? Announced : Least));
        // A boss is told with both, all others with the word that says more.
        var (name, does) = (Localisation.Get($"Name_Skill/{skillId}"), SkillWords.Of(shape));
        (_does.Text, _name.Text) = (does ?? (isNamed ? name : ""), name);
        (_does.Object.Active, _name.Object.Active, _taken.Object.Active) = (_does.Text.Length > 0, shape.IsBoss && does is not null, false);
        (_does.Size, _taken.Size) = isNamed ? (32, 42) : (26, 34);
        _does.Object.Parent!.Active = _does.Object.Active;
        _room.PreferredWidth = _room.PreferredHeight = isNamed ? Sign : SmallSign;
        _skillSprite.Sprite = Sprites.Find("BattleIconSkill", $"{skillId}");
        _ground.Color = isOurs ? Ours : isNamed ? Theirs : Small;
        Transform.LocalScale = new(0.3f);
        Transform.TweenScale(1, SparksAfter).SetEase(Ease.OutBack);
        _sparks.Register(_bloomParticles.Play, SparksAfter);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Hear(_eventDamageAfterHit, OnHit);
        Hear(_evtBattleEnd, _ => _until = 0);
    }

    protected override void OnDisabled()
    {
        Shown.Value.Remove(this);
        base.OnDisabled();
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        if (Time.Now > _until) Pool.Shared.Despawn(Object);
    }

    /// <summary>Whoever casts at the edge of the picture is read all the same.</summary>
    protected override void OnLateFrame()
    {
        base.OnLateFrame();
        if (Camera.Main is not { } camera) return;
        var half = (_ground.Object.Rect.Size.X / 2 + Margin) / Sprite.PixelsPerUnit;
        var (left, right) = (camera.ScreenToWorld(default).X + half, camera.ScreenToWorld(new Vector2(Painter.Width, 0)).X - half);
        if (left < right) Transform.Position = Transform.Position with { X = Math.Clamp(Transform.Position.X, left, right) };
    }

    void OnHit(DamageAfterHit hit)
    {
        if (hit.Attacker != _caster || hit.DamageSource.DamageSourceDeal != DamageSourceDeal.Skill || hit.HitResult.Damage <= 0) return;
        _sum += hit.HitResult.Damage;
        (_taken.Text, _taken.Object.Active) = (MathF.Floor(_sum).Show(), _sum >= 1);
        _until = Math.Min(_begun + Most, Math.Max(_until, Time.Now + After));
    }
}
