namespace Brindlemoor.Game;

/// <summary>A villager on a screen: he looks as he does in the village, and does there what he is told.</summary>
public sealed class UIVillager : MonoEntity
{
    internal FigureGraphic _figure = null!;
    float _scale;

    /// <summary>The object's place is where he stands.</summary>
    internal static SceneObject Build(out UIVillager villager, float scale)
    {
        villager = new() { _figure = new FigureGraphic("Worker/0") { TakesTaps = false, IsRealTime = true, Skeleton = { Scale = new(scale, scale) } }, _scale = scale };
        return new SceneObject("Villager").Size(10, 10).With(villager._figure, villager);
    }

    /// <param name="moment">Those who do the same side by side don't do it in step.</param>
    public void Show(WorkerActor who, string does, Direction direction = Direction.Left, float moment = 0)
    {
        _figure.Load($"Worker/{who.Save.Skin}");
        (_figure.Skin, _figure.Animation) = (who.Rig.SkinName, does);
        _figure.Skeleton.Scale = new((int)direction * _scale, _scale);
        _figure.Skeleton.Advance(moment);
    }
}
