namespace Brindlemoor.Game;

/// <summary>Turns while somebody works in the building below which it stands, and runs down afterwards.</summary>
sealed class WorkingBlade : Component
{
    const float DegreesASecond = 260, Inertia = 1.6f;
    BaseConstruction? _building;
    float _speed;

    protected override void OnStarted() => _building = GetInParent<BaseConstruction>();

    protected override void OnFrame()
    {
        var goal = _building != null && DataManager.Save.TimeModel.Model is { State: StateType.Work } && _building!.Actors.Count > 0 ? DegreesASecond : 0;
        _speed += (goal - _speed) * MathF.Min(1, Inertia * Time.Delta);
        if (_speed > 1) Transform.TurnOn(-_speed * Time.Delta);
    }
}
