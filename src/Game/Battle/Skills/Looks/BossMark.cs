namespace Brindlemoor.Game.Battle;

/// <summary>
/// Lies on the ground where a boss is about to strike, in the shape of his blow, and goes with whoever is meant. Whoever stops the
/// blow breaks it, and whoever only tries is told why it comes all the same.
/// </summary>
sealed class BossMark(SkillShape shape)
{
    const string Folder = "Battle/BossMark/";
    const int GroundOrder = -10;
    /// <summary>Seconds in which his weapon is still down.</summary>
    const double Lowering = 2;
    /// <summary>A blow that holds many may meet him as well.</summary>
    const float Together = 0.1f;
    static readonly RunStatic<Last> Latest = new(() => new());
    readonly List<SceneObject> _marks = [];
    readonly InvokeKey _other = new();
    Agent? _boss;
    double _struck;

    /// <param name="chosen">Those who are meant, where it isn't whom he fights.</param>
    public void Raise(Agent boss, Agent[]? chosen)
    {
        if (!BaseGameScene.IsSeen) return;
        (Latest.Value.Mark, _boss, _struck) = (this, boss, double.PositiveInfinity);
        _marks.Clear();
        FightSounds.Skill("Hum");
        // What spreads from himself lies at his own feet.
        var isHis = shape.Aim == SkillAim.Self || shape.Archetype is SkillArchetype.Cone or SkillArchetype.Lance;
        Agent[] all = isHis ? [boss] : chosen ?? (boss.TargetFinder.AgentTarget is { } target ? [target] : []);
        // Who is meant alone has the sign above him. A crowd of signs would hide those whom it warns of.
        foreach (var meant in all)
            if (FightEffects.Show(Templates.Find(Folder + shape.Id), ElbowRoom.PlaceOf(meant)) is { } mark)
            {
                mark.Get<Lying>()!.Begin(boss, meant, all.Length == 1 ? meant : meant == all[0] ? boss : null);
                _marks.Add(mark);
            }
    }

    public void Strike()
    {
        foreach (var mark in _marks) mark.Get<Lying>()!.End(isBroken: false);
        _marks.Clear();
        _struck = Time.Now;
    }

    /// <summary>Says why his blow comes although somebody is held: what has left his hand flies on, who is silenced ends what he has begun, and another one isn't the boss.</summary>
    public static void Answer(StatusBase hold, HitTexts held)
    {
        if (Latest.Value.Mark is not { } last || last._boss == null || last._boss.IsDead) return;
        var boss = last._boss;
        if (hold.Agent != boss)
        {
            if (hold is Stun && last.IsRaised && hold.Agent.Identifier.TeamId == boss.Identifier.TeamId) last._other.Register(() =>
            {
                if (last.IsRaised) held.ShowOther();
            }, Together);
        }
        else if (Time.Now - last._struck is >= 0 and < Lowering || hold is Silent && last.IsRaised) held.ShowLate();
    }

    bool IsRaised => _marks.Exists(static mark => mark.Active) && _boss!.SkillCaster.GetSkillById(0) is { IsExecuting: true };

    [Template(Folder + "*")]
    static SceneObject? Build(string name)
    {
        if (!Sprites.Has("BossMark/" + name)) return null;
        var picture = new SpriteRenderer { Sprite = Sprites.Find("BossMark/" + name), Order = GroundOrder };
        var body = new SceneObject("Picture") { Components = { picture } };
        return name == "Broken"
            ? new SceneObject(name) { Components = { new Sight { _way = SightWay.Burst, _seconds = 0.9f, _picture = picture } }, Children = { body } }
            : new SceneObject(name) { Components = { new Lying { _picture = picture } }, Children = { body, Warning() } };
    }

    /// <summary>Above the head of whom he means, or above his own if his blow spreads from himself.</summary>
    internal static SceneObject Warning()
    {
        var sign = Ui.Text("!", 120).Set<Label>(static sign => (sign.Color, sign.Outline, sign.OutlineColor) = (Color.Hex("#FFE14D"), 12, Color.Hex("#B3261E"))).Fill();
        return new SceneObject("Warning").With(new SceneObject("Canvas") { Rect = { Size = new Vector2(120, 140) } }.With(new Canvas { InWorld = true, TakesTaps = false, Order = 25 }).With(sign));
    }

    /// <summary>Grows while he raises his weapon, then blinks.</summary>
    sealed class Lying : MonoEntity
    {
        const float Growing = 0.35f, Blink = 9, Crown = 0.7f;
        const double Steady = 1.3;

        internal SpriteRenderer _picture = null!;
        Agent _boss = null!, _meant = null!;
        Agent? _warned;
        Transform? _warning;
        float _age;

        protected override void OnCreated()
        {
            base.OnCreated();
            _warning = Object.Find("Warning")?.Transform;
        }

        /// <param name="warned">Who has the sign above him, if this mark brings it.</param>
        public void Begin(Agent boss, Agent meant, Agent? warned)
        {
            (_boss, _meant, _warned, _age) = (boss, meant, warned, 0);
            if (_warning != null) _warning.Object.Active = warned != null;
            Place();
        }

        public void End(bool isBroken)
        {
            if (!Object.IsActive) return;
            if (isBroken)
            {
                FightSounds.Skill("Ice");
                FightEffects.Show(Templates.Find(Folder + "Broken"), Transform.Position);
                if (_boss != null && !_boss.IsDead) _boss.GetInChildren<HitTexts>()?.ShowStopped();
            }
            Pool.Shared.Despawn(Object);
        }

        protected override void OnFrame()
        {
            _age += Time.Delta;
            if (_boss == null || _boss.IsDead || _boss.SkillCaster.GetSkillById(0) is not { IsExecuting: true }) End(isBroken: true);
            else Place();
        }

        void Place()
        {
            if (_meant != null) Transform.Position = ElbowRoom.PlaceOf(_meant);
            var grown = Math.Min(1, _age / Growing);
            // Pictures look to the left.
            _picture.Transform.LocalScale = new Vector3(_boss.MovementEngine.Direction > 0 ? -1 : 1, 1, 1) * (0.5f + 0.5f * grown * (2 - grown));
            if (_warning != null && _warned != null)
            {
                _warning.Position = ElbowRoom.PlaceOf(_warned) + new Vector3(0, FighterLooks.TopOf(_warned) + Crown, 0);
                _warning.LocalScale = new Vector3(1 + 0.15f * MathF.Sin(_age * Blink));
            }
            _picture.Color = Color.White.WithAlpha(_age < Steady ? 0.5f + 0.4f * grown : 0.78f + 0.22f * MathF.Cos(_age * MathF.Tau * Blink / 2));
        }
    }

    /// <summary>There is one boss at a time.</summary>
    sealed class Last
    {
        public BossMark? Mark { get; set; }
    }
}
