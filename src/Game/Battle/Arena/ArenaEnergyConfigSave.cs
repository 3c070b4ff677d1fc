/// <summary>Tickets of the arena that were bought today.</summary>
public sealed class ArenaEnergyConfigSave : BaseDataSave, INextDay
{
    public int TimeBuyEnergy;

    public void NextDay()
    {
        if (TimeBuyEnergy != 0) BuyEnergy(-TimeBuyEnergy);
    }

    public void BuyEnergy(int value)
    {
        TimeBuyEnergy += value;
        Dirty();
    }
}
