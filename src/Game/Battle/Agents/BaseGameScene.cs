namespace Brindlemoor.Game.Battle;

/// <summary>The root of a scene in which people fight. It holds the sides; each way of fighting adds its rules.</summary>
public abstract class BaseGameScene : MonoEntity
{
    static readonly RunStatic<BaseGameScene?> Current = new();
    static readonly RunStatic<bool> Seen = new(() => true);

    /// <summary>The scene of the running fight, or none.</summary>
    public static BaseGameScene? Instance => Current.Value.Exists() ? Current.Value : null;

    /// <summary>Nobody looks at a fight that is only reckoned: no pictures, numbers or sounds are made for it.</summary>
    public static bool IsSeen
    {
        get => Seen.Value;
        set => Seen.Value = value;
    }

    public TeamManager TeamManager { get; } = new();
    public Arrivals Arrivals { get; } = new();

    /// <summary>What all leaders of a side have left.</summary>
    protected float Health(int side) => TeamManager.GetTeam(side).Allies.Where(static one => !one.HasTag(Tagger.Troop)).Sum(static one => one.HealthEngine.CurrentHealth);

    protected override void OnCreated()
    {
        base.OnCreated();
        if (Instance == null) Current.Value = this;
        else Object.Destroy();
        OnInit();
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        OnEnter();
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        Arrivals.Run();
    }

    protected override void OnDestroyed()
    {
        OnExit();
        base.OnDestroyed();
    }

    /// <summary>Two sides that fight each other.</summary>
    protected void AddSides(Team ours, Team theirs)
    {
        foreach (var (team, other) in new[] { (ours, theirs), (theirs, ours) })
        {
            team.AddAllyTeam(team);
            team.AddEnemyTeam(other);
            TeamManager.AddTeam(team);
        }
    }

    protected abstract void OnInit();
    protected abstract void OnEnter();
    protected abstract void OnExit();
    protected abstract void OnWin();
    protected abstract void OnLose();
    protected abstract void OnRebuild();
}
