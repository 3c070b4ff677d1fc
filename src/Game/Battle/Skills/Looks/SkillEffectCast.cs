namespace Brindlemoor.Game.Battle;

/// <summary>Shows the sign of a hero's skill and its name above him when the player lets him use it.</summary>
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
    public static void Show(SkillShape shape, int skillId, Vector3 head, bool isOurs, bool isNamed) =>
        Pool.Shared.Spawn(Item).Get<SkillEffectCastItem>()!.Show(shape, skillId, head + new Vector3(0, 0.8f, 0), isOurs, isNamed);

    void Show(int skillId)
    {
        if (skillId == _skillId) Show(DataManager.Base.SkillShape.Get(skillId)!, skillId, Transform.Position, isOurs: true, isNamed: true);
    }
}

/// <summary>The sign on a plate in the colour of his side, with what it does and its name, and a burst of sparks a moment later.</summary>
public sealed class SkillEffectCastItem : MonoEntity
{
    const float Seconds = 1.4f, SparksAfter = 0.2f, Sign = 66, Margin = 12;
    /// <summary>Room that a plate takes, in units of the world.</summary>
    const float Wide = 2.8f, High = 1.05f;
    static readonly Color Ours = Color.Hex("#2E7D32"), Theirs = Color.Hex("#B3261E");

    static readonly RunStatic<List<SkillEffectCastItem>> Shown = new(() => []);

    readonly InvokeKey _sparks = new();
    Particles _bloomParticles = null!;
    Image _skillSprite = null!, _ground = null!;
    Label _name = null!, _does = null!;

    internal static SceneObject Build()
    {
        var item = new SkillEffectCastItem { _bloomParticles = new Particles { Emitter = Emitters.Sparks with { Burst = 16, Rate = 0, Direction = new(0, 360) }, Order = 21, PlaysAtOnce = false } };
        var plate = Ui.Picture("Kit/Round", "Plate").Keep(out item._ground).With(new RowLayout { Spacing = 8, Align = Align.MiddleCenter, Padding = new(5, 5, 22, 5) }, new SizeFitter { Width = Fit.Preferred, Height = Fit.Preferred }).With(
            Ui.Picture("BattleIconSkill/0", "Sign").Keep(out item._skillSprite).With(new LayoutElement { PreferredWidth = Sign, PreferredHeight = Sign }),
            Ui.Column(-4, Ui.Text("", 36).Keep(out item._does), Ui.Text("", 24).Keep(out item._name))).At(Align.MiddleCenter);
        return new SceneObject("Cast") { Components = { item, item._bloomParticles, new ParticleAutoDestroy { _useTiming = true, _destroyAfterSeconds = Seconds } } }
            .With(new SceneObject("Canvas") { Rect = { Size = new Vector2(500, Sign) } }.With(new Canvas { InWorld = true, TakesTaps = false, Order = 20 }).With(plate));
    }

    public void Show(SkillShape shape, int skillId, Vector3 at, bool isOurs, bool isNamed)
    {
        // Several who cast at once are read one above the other.
        foreach (var other in Shown.Value)
            if (Math.Abs(other.Transform.Position.X - at.X) < Wide && Math.Abs(other.Transform.Position.Y - at.Y) < High) at.Y = other.Transform.Position.Y + High;
        Transform.Position = at;
        Shown.Value.Add(this);
        _name.Object.Active = isNamed;
        _does.Size = isNamed ? 36 : 28;
        _skillSprite.Sprite = Sprites.Find("BattleIconSkill", $"{skillId}");
        _does.Text = SkillWords.Of(shape);
        _name.Text = Localisation.Get($"Name_Skill/{skillId}");
        _ground.Color = isOurs ? Ours : Theirs;
        Transform.LocalScale = new(0.3f);
        Transform.TweenScale(1, SparksAfter).SetEase(Ease.OutBack);
        _sparks.Register(_bloomParticles.Play, SparksAfter);
    }

    protected override void OnDisabled()
    {
        Shown.Value.Remove(this);
        base.OnDisabled();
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
}
