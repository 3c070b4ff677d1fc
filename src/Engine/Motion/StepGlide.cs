using System.Numerics;

namespace Brindlemoor.Engine;

/// <summary>
/// Lets a picture glide whose owner moves in fixed steps: fifty a second would be seen. Its object hangs below the owner and
/// follows him a step late.
/// </summary>
public sealed class StepGlide : Component
{
    Vector3 _before, _now;

    protected internal override void OnEnabled() => _before = _now = Transform.Parent!.Position;
    protected internal override void OnFixedStep() => (_before, _now) = (_now, Transform.Parent!.Position);

    protected internal override void OnLateFrame()
    {
        var owner = Transform.Parent!;
        var place = Vector3.Lerp(_before, _now, Time.StepShare);
        Transform.LocalPosition = place == owner.Position ? default : owner.ToLocal(place.XY()).At(0);
    }
}
