namespace Brindlemoor.Game;

/// <summary>Questions about what a figure is doing.</summary>
public static class SkeletonExtension
{
    public static bool IsPlaying(this Skeleton anim, string name) => anim.CurrentAnimation == name;

    /// <summary>Plays it unless it does already; true when it did.</summary>
    public static bool EnsureSetAnimation(this Skeleton anim, string name, bool loop)
    {
        if (anim.IsPlaying(name)) return true;
        anim.SetAnimation(name, loop);
        return false;
    }

    public static bool IsCurrentAnimationComplete(this Skeleton anim) => anim.Current is not { IsComplete: false };

    public static IEnumerable<string> GetAnimationNamesContainString(this Skeleton anim, string text) => anim.Rig.Animations.Where(name => name.Contains(text));
}
