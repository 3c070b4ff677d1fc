/// <summary>How far one hero is.</summary>
public sealed partial class HeroSave
{
    public int Id;
    public int Level;
    public int Star;
    /// <summary>-1: never seen.</summary>
    public double Fragment = -1;
    public bool IsUnlocked;
    public bool IsCollected;
    /// <summary>The player hasn't looked at the card yet.</summary>
    public bool IsNewCard;

    public HeroSave() { }
    public HeroSave(int id) => Id = id;

    public bool IsEnough(double fragsReq) => fragsReq <= Fragment;

    public void Collect(double fragCollected) { }
    public void CraftHero() { }

    public void Unlock()
    {
        IsUnlocked = true;
        Dirty();
    }

    public void SetNewCard(bool value)
    {
        IsNewCard = value;
        Dirty();
    }

    static void Dirty() => DataManager.Save.Hero.Dirty();
}
