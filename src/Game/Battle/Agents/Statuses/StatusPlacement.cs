namespace Brindlemoor.Game.Battle;

/// <summary>Puts the picture of a status where it belongs on its agent.</summary>
public abstract class StatusPlacement : MonoEntity
{
    public abstract void Place(Transform transform, Agent agent);
}

public sealed class StatusAtCenter : StatusPlacement
{
    internal Vector3 _offset;

    public override void Place(Transform transform, Agent agent) => transform.LocalPosition = agent.CenterTransform.LocalPosition + _offset;
}

public sealed class StatusOnHead : StatusPlacement
{
    internal Vector3 _offset;

    public override void Place(Transform transform, Agent agent) => transform.Position = agent.HeadTransform.Position + _offset;
}

/// <summary>Keeps it at a bone of the agent's figure.</summary>
public sealed class StatusFollowBone : StatusPlacement
{
    internal string _boneName = "";

    public override void Place(Transform transform, Agent agent)
    {
        if (agent.GetInChildren<Figure>() is not { } figure || figure.Skeleton.FindBone(_boneName) < 0) return;
        transform.Object.Components.Add(new BoneFollower { Figure = figure, Bone = _boneName });
    }
}

/// <summary>Fits the picture of a status to the size of its agent.</summary>
public abstract class StatusScaler : MonoEntity
{
    public abstract void Scale(Transform transform, Agent agent);
}

public sealed class ScaleAtCenter : StatusScaler
{
    internal Vector3 _offset;

    public override void Scale(Transform transform, Agent agent) => transform.LocalScale = new Vector3(agent.Height, agent.Height, 0) + _offset;
}
