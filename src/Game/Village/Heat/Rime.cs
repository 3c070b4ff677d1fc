namespace Brindlemoor.Game;

/// <summary>Frost of the night on open fields: by dark their colours would be mud.</summary>
sealed class Rime : BaseLight
{
    /// <summary>How much of them it hides.</summary>
    const float Thickest = 0.8f;

    SOLightFree manager = null!;

    protected override SOLightTime Manager => manager;

    public override void Set(float percent) => Get<SpriteRenderer>()!.Color = Color.White.WithAlpha(1 - Thickest * MathF.Min(percent * 2.4f, 1));
}
