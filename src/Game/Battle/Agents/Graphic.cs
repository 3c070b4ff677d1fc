/*
 * Draws an agent by way of its Figure. Tint and opacity both end in Dye, which alone writes the
 * figure's colour, while grey and flash go into its Effect, each changed by a copy that keeps the
 * other. So a flash leaves the tint as it is. NullGraphic takes the same calls and does nothing.
 */
namespace Brindlemoor.Game.Battle;

/// <summary>How an agent is drawn: his colour, his shadow, the flash when he is struck.</summary>
public interface IGraphic : IEngine
{
    /// <summary>0 to 1.</summary>
    float GraphicAlpha { get; }

    void SetActiveRenderer(bool active);
    void SetActiveShadow(bool active);
    void SetActiveTintBlack(bool active);
    void SetTintColorAlpha(float alpha);
    void SetTintColor(Color color);
    void SetGraphicAlpha(float alpha);
    void SetFlashAmount(float amount);
    /// <summary>Flares up within so many seconds. Every call is one flare.</summary>
    void FlashColor(float flickerDuration, int flickerAmount = 1);
    void ClearFlashColor();
}

/// <summary>The graphic of an agent with a figure.</summary>
public sealed class SkeletalGraphic : BaseEngine, IGraphic
{
    /// <summary>
    /// May be set before OnInit and may still be null after it, which is why each use checks first.
    /// </summary>
    internal Figure? _skeletonAnimation;
    /// <summary>What lies under him besides the shadow of his figure.</summary>
    internal SceneObject? _shadow;
    /// <summary>Nobody dyes him.</summary>
    internal bool _lockColor;

    /// <summary>Even in the brightest moment one sees who it is.</summary>
    const float Flare = 0.42f;

    /// <summary>
    /// The tint as it was asked for, before GraphicAlpha is multiplied in. Storing the product
    /// instead would make him fainter with each call.
    /// </summary>
    Color _tint = Color.White;
    Tween? _flashColorTween;

    public float GraphicAlpha { get; private set; } = 1;

    protected override void OnInit()
    {
        // A figure assigned beforehand wins; only without one are the children searched, inactive
        // ones too.
        if (_skeletonAnimation == null) _skeletonAnimation = Agent.GetInChildren<Figure>(inactive: true);
    }

    public void SetActiveRenderer(bool active)
    {
        if (_skeletonAnimation != null) _skeletonAnimation.IsHidden = !active;
    }

    public void SetActiveShadow(bool active)
    {
        if (_shadow != null) _shadow.Active = active;
        if (_skeletonAnimation != null) _skeletonAnimation.Skeleton.ShowAttachment("Shadow", active ? "Shadow" : null);
    }

    public void SetActiveTintBlack(bool active)
    {
        if (_skeletonAnimation != null) _skeletonAnimation.Effect = _skeletonAnimation.Effect with { Grey = active ? 1 : 0 };
    }

    /// <summary>
    /// Keeps the hue and replaces only the tint's own alpha. It doesn't ask _lockColor, so a locked
    /// figure can still be faded this way.
    /// </summary>
    public void SetTintColorAlpha(float alpha) => Dye(_tint.WithAlpha(alpha));

    public void SetTintColor(Color color)
    {
        if (!_lockColor) Dye(color);
    }

    public void SetGraphicAlpha(float alpha)
    {
        GraphicAlpha = alpha;
        // Dyes again with the same tint, since the new opacity shows only once the colour is
        // written.
        Dye(_tint);
    }

    public void SetFlashAmount(float amount)
    {
        // An amount of 1 becomes 0.42 of white, 0.5 becomes 0.21.
        if (_skeletonAnimation != null) _skeletonAnimation.Effect = _skeletonAnimation.Effect with { Flash = Color.White, FlashAmount = Flare * amount };
    }

    public void FlashColor(float flickerDuration, int flickerAmount = 1)
    {
        // A flare still running must end first, or two tweens would write the flash amount in
        // turn.
        _flashColorTween?.Kill();
        _flashColorTween = Tweens.Value(1f, 0f, flickerDuration, SetFlashAmount).SetOwner(this).OnComplete(ClearFlashColor);
    }

    public void ClearFlashColor() => SetFlashAmount(0);

    /// <summary>Higher is drawn above.</summary>
    public void LayerOrder(int order)
    {
        if (_skeletonAnimation != null) _skeletonAnimation.Order = order;
    }

    void Dye(Color tint)
    {
        _tint = tint;
        // The two alphas multiply: a tint of 0.5 at a GraphicAlpha of 0.5 is drawn at 0.25.
        if (_skeletonAnimation != null) _skeletonAnimation.Color = tint.WithAlpha(tint.A * GraphicAlpha);
    }
}

public sealed class NullGraphic : NullEngine, IGraphic
{
    /// <summary>
    /// Stays 0 whatever SetGraphicAlpha is given.
    /// </summary>
    public float GraphicAlpha => 0;

    public void SetActiveRenderer(bool active) { }
    public void SetActiveShadow(bool active) { }
    public void SetActiveTintBlack(bool active) { }
    public void SetTintColorAlpha(float alpha) { }
    public void SetTintColor(Color color) { }
    public void SetGraphicAlpha(float alpha) { }
    public void SetFlashAmount(float amount) { }
    public void FlashColor(float flickerDuration, int flickerAmount) { }
    public void ClearFlashColor() { }
}
