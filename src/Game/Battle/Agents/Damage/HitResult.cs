namespace Brindlemoor.Game.Battle;

/// <summary>What became of a hit.</summary>
public readonly record struct HitResult(
    bool Success, bool Immune, bool Critical, bool LastHit, bool Hurt, bool Evade, bool Block, float Damage, DamageType DamageType)
{
    /// <summary>There was nobody to hit.</summary>
    public static readonly HitResult FailedResult = default;
    public static readonly HitResult InvincibleHitResult = new() { Immune = true };
}
