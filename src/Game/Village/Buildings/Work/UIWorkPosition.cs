namespace Brindlemoor.Game;

/// <summary>Shows from near, above a place of work, how far the work is. Only what can be seen is there at all.</summary>
public sealed class UIWorkPosition : MonoEntity
{
    static readonly Vector3 AboveHead = new(0, 1.95f, 0);

    SOVisibleManager visible = null!;
    SOCamera soCamera = null!;
    Variable<bool> varBoost = null!;
    WorldBar? _progress;
    WorkPosition _workPosition = null!;

    public void Init(WorkPosition position) => _workPosition = position;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Hear(varBoost, OnChangeBoost);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        ClearProgress();
    }

    public void Progress(double value, double time)
    {
        if (soCamera.State == ZoomState.Out || !visible.IsVisible(Transform.Position))
        {
            ClearProgress();
            return;
        }
        if (_progress == null) SpawnProgress();
        _progress!.Set(value / time);
    }

    void SpawnProgress()
    {
        _progress = Pool.Shared.Spawn(WorldBar.Template, Object).Get<WorldBar>()!;
        _progress.Transform.LocalPosition = AboveHead;
        OnChangeBoost(varBoost.Value);
    }

    /// <summary>Work that goes faster shows in another colour.</summary>
    void OnChangeBoost(bool isOn)
    {
        if (_progress != null) _progress.Show(isOn && Constant.CanX2Boost(_workPosition.Construction.Entity.Type) ? StatType.Hungry : StatType.Smile, "Stat/SpeedWork");
    }

    public void ClearProgress()
    {
        if (_progress != null) Pool.Shared.Despawn(_progress!.Object);
        _progress = null;
    }

    /// <summary>Draws the player's eye here.</summary>
    public void HighLight() => Pool.Shared.Spawn(Effects.Opened, Object);
}
