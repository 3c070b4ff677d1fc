namespace Brindlemoor.Game;

/// <summary>The furnace. It eats its fuel second by second and goes out when there is none left.</summary>
public sealed class FurnaceConstruction : BaseConstruction
{
    /// <summary>Until the player has learnt to gather fuel, the fire costs nothing.</summary>
    const int FuelLesson = 13;
    const int SecondsOfMinute = 60;

    readonly TickData _tick = new(Segment.Update, 1);
    internal UIWarningFurnaceConstruction uiFurnace = null!;

    public FurnaceSave FurnaceSave => DataManager.Save.Furnace;

    public override void Enter()
    {
        base.Enter();
        uiFurnace.Set(this);
        _tick.Action = Burn;
        _tick.Register();
    }

    public override void Click()
    {
        base.Click();
        Get<FurnaceLessons>()!.Click();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        _tick.UnRegister();
    }

    /// <summary>What it burns in a second.</summary>
    public MaterialData Supply() => Supply(FurnaceSave.State);
    public MaterialData Supply(FurnaceType state) => Data.GetSupply((double)state / SecondsOfMinute)[0];

    /// <summary>How long the stock lasts; without end while nothing burns.</summary>
    public double Minutes() => Minutes(FurnaceSave.State);

    public double Minutes(FurnaceType state)
    {
        var burnt = Supply(state);
        return burnt.Value == 0 ? double.PositiveInfinity : burnt.Save.Value / (burnt.Value * SecondsOfMinute);
    }

    public void SetState(FurnaceType state)
    {
        FurnaceSave.SetState(state);
        FurnaceSave.SaveDirty();
    }

    /// <summary>A switch that is on is switched off, and the boost falls back to the normal fire.</summary>
    public void Toggle(FurnaceType requested) => SetState((requested, FurnaceSave.State) switch
    {
        (FurnaceType.Boost, FurnaceType.Boost) => FurnaceType.Normal,
        (FurnaceType.Boost, _) => FurnaceType.Boost,
        (_, FurnaceType.Off) => FurnaceType.Normal,
        _ => FurnaceType.Off,
    });

    void Burn()
    {
        if (FurnaceSave.State == FurnaceType.Off) return;
        var need = Supply();
        if (!need.IsEnough())
        {
            if (FurnaceLessons.IsFireKept) return;
            GameScene.Instance?.View<UIToast>()?.ShowI2("Out of heating materials");
            SetState(FurnaceType.Off);
        }
        else if (DataManager.Save.Tutorial.Complete.Contains(FuelLesson))
        {
            need.Saves.Subtract(need);
            need.Saves.StackSave(3);
        }
    }
}
