namespace Brindlemoor.Game;

/// <summary>A villager at a building who can work there again, or can't any longer.</summary>
public readonly record struct WorkerWorkData(int IdConstruction, int IdPosition, WorkerActor WorkerActor);

/// <summary>One piece of a villager's work: what goes in, and what comes out.</summary>
public sealed class WorkStateEngine(WorkerActor worker)
{
    Event<WorkerWorkData> _eventWorkerWork = null!;
    List<MaterialData> _input = [];
    MaterialData? _output, _bonus;
    BaseConstruction? _construction;

    /// <summary>All that goes in is there.</summary>
    public bool CanWork { get; private set; } = true;
    /// <summary>It has been taken for the present piece.</summary>
    public bool IsSupply { get; private set; }

    /// <summary>Settles what the next piece needs and gives.</summary>
    public void Calculator()
    {
        if (worker.GetWorkConstruction() is not { } construction) return;
        _construction = construction;
        (_output, _bonus, _input) = (construction.Data.GetProduct(1), construction.Data.GetProductBonus(1), construction.Data.GetSupply(1));
        // Who makes less by night uses up less.
        if (construction.Ot is { } overtime) _input.Multiply(overtime.GetProfit());
    }

    public void CheckCanWork()
    {
        var can = IsWorkToDo();
        if (can == CanWork) return;
        CanWork = can;
        if (_construction != null) _eventWorkerWork.Raise(new(_construction.Save.Id, worker.Save.WorkPosition, worker));
    }

    /// <summary>What held him up yesterday may long be there while he is still on his way.</summary>
    public void LookAgain()
    {
        Calculator();
        CheckCanWork();
    }

    public void Consume()
    {
        DataManager.Save.MaterialProduct.Subtract(_input);
        IsSupply = true;
    }

    /// <summary>A piece that was begun before has what it needs.</summary>
    public void CheckConsume() => IsSupply = worker.Shared.GetShared<WorkPosition>(SharedKey.WorkPosition) is { Save.TimeWorking: not 0 };

    /// <summary>The piece is complete.</summary>
    public void Done()
    {
        IsSupply = false;
        if (_construction == null || _output is not { } output) return;
        if (_construction.Ot is { } overtime) output.Multiply(overtime.GetProfit());
        worker.UI.WorkDone(_construction, output, _bonus);
    }

    bool IsWorkToDo()
    {
        // A cook stops when there is a meal for everybody, also if another cook has the last ones still in the pot.
        if (_construction != null && _construction.Entity.Type == ConstructionType.Canteen && _output is { } meal
            && DataManager.Save.MaterialProduct.GetMaterial(meal.Type).Value + meal.Value * InOtherPots(_construction) >= DataManager.Save.Worker.Dictionary.Count) return false;
        foreach (var material in _input)
            if (!material.IsEnough()) return false;
        return true;
    }

    /// <summary>A cook who waits asks it in each frame, so it takes no memory.</summary>
    int InOtherPots(BaseConstruction canteen)
    {
        var count = 0;
        for (var i = 0; i < canteen.Positions.Count; i++)
        {
            var pot = canteen.Positions[i];
            if (pot.IsRunning && pot.Save.TimeWorking > 0 && pot.Save.Id != worker.Save.WorkPosition) count++;
        }
        return count;
    }
}
