namespace Brindlemoor.Game.Battle;

/// <summary>Lets the picture jump when a great blow lands or a leader falls. It stands on the camera, behind all that moves it.</summary>
sealed class CameraKick : MonoEntity
{
    /// <summary>The part of his health that a skill has to take from a leader.</summary>
    internal const float Felt = 0.12f;
    /// <summary>How far the picture jumps for all of it, and when he falls.</summary>
    const float Blow = 0.5f, Fall = 0.22f, Most = 0.3f;
    const float Swings = 34, Fade = 9;

    Event<DamageAfterHit> _eventDamageAfterHit = null!;
    Event<AgentDieArgs> _eventAgentDie = null!;
    float _strength, _age, _offset;

    protected override void OnCreated()
    {
        base.OnCreated();
        Hear(_eventDamageAfterHit, OnHit);
        Hear(_eventAgentDie, fallen =>
        {
            if (!fallen.Agent.HasTag(Tagger.Troop)) Kick(Fall);
        });
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        // Whoever moves the camera counts from its true place.
        Move(-_offset);
        _offset = 0;
    }

    protected override void OnLateFrame()
    {
        base.OnLateFrame();
        if (_strength < 0.01f) return;
        _age += Time.RealDelta;
        _strength *= MathF.Exp(-Fade * Time.RealDelta);
        Move(_offset = -_strength * MathF.Cos(Swings * _age));
    }

    void OnHit(DamageAfterHit hit)
    {
        if (hit.DamageSource.DamageSourceDeal != DamageSourceDeal.Skill || hit.Defender.HasTag(Tagger.Troop)) return;
        var share = hit.HitResult.Damage / hit.Defender.HealthEngine.MaxHealth;
        if (share >= Felt) Kick(share * Blow);
    }

    void Kick(float strength)
    {
        if (strength > _strength) (_strength, _age) = (Math.Min(strength, Most), 0);
    }

    void Move(float up) => Transform.Position += new Vector3(0, up, 0);
}
