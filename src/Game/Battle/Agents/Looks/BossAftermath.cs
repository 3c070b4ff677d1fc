/*
 * Listens for finished hits while it is enabled and answers those of its own boss's skill with one
 * of two particle effects at the hero struck. The effects are templates made once for the class,
 * and each object built from them removes itself by a timer.
 */
namespace Brindlemoor.Game.Battle;

/// <summary>Tells the two ends of a boss's great blow apart: a warm spark jumps off a hero who stood it, a thread of smoke rises where one fell.</summary>
sealed class BossAftermath : MonoEntity
{
    const float Seconds = 2.4f;

    /// <summary>
    /// Thrown out in one burst, upwards within 40 degrees to either side, then pulled down again.
    /// </summary>
    static readonly Template Stood = Make("Battle/Stood", new()
    {
        Pictures = ["Effect/Spark"], Burst = 14, Life = new(0.5f, 0.9f), Area = new(50, 60), Direction = new(50, 130), Speed = new(260, 460), Pull = new(0, -620), Size = new(26, 46), Most = 14,
        Colors = new((0, Color.Hex("#FFF6C2")), (0.5f, Color.Hex("#FFB03A")), (1, Color.Clear)),
    });
    static readonly Template Fell = Make("Battle/Fell", new()
    {
        Pictures = ["Effect/Smoke"], Rate = 12, Lasts = 1.4f, Life = new(0.9f, 1.4f), Area = new(16, 8), Direction = new(84, 96), Speed = new(80, 130),
        Size = new(22, 34), Growth = 2.2f, Sway = 16, Most = 22,
        Colors = new((0, Color.Clear), (0.15f, Color.Hex("#4A4560C0")), (1, Color.Clear)),
    });

    /// <summary>
    /// Set by whoever creates it; hits are matched against this agent.
    /// </summary>
    internal Agent _boss = null!;
    Event<DamageAfterHit> _eventDamageAfterHit = null!;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Hear(_eventDamageAfterHit, OnHit);
    }

    void OnHit(DamageAfterHit hit)
    {
        // Ordinary blows, failed hits and struck troops show nothing. LastHit picks the smoke.
        if (hit.Attacker == _boss && hit.DamageSource.DamageSourceDeal == DamageSourceDeal.Skill && hit.HitResult.Success && !hit.Defender.HasTag(Tagger.Troop))
            FightEffects.Show(hit.HitResult.LastHit ? Fell : Stood, ElbowRoom.CenterOf(hit.Defender));
    }

    /// <summary>
    /// The emitter is created once and shared by all objects built from the template, so changing
    /// it on one would change the others.
    /// </summary>
    static Template Make(string path, Emitter emitter) =>
        new(path,
            () => new SceneObject("Aftermath") { Components = { new Particles { Emitter = emitter, Order = 9 },
                new ParticleAutoDestroy { _useTiming = true, _destroyAfterSeconds = Seconds } } });
}
