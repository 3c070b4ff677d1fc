using Brindlemoor.Game;
using Brindlemoor.Game.Battle;

/// <summary>Above every fight of the campaign: which it is, and how strong both sides are. It stays while they fight.</summary>
public sealed partial class UIMainBattleFix : UIView
{
    static readonly Color Special = Color.Hex("#FFC161");

    internal Label _nameBattleNormal = null!, _kind = null!;
    internal SceneObject _name = null!, _sides = null!;
    internal UIMainBattlePlayer _uiMainBattlePlayer = null!;
    internal UIMainBattleEnemy _uiMainBattleEnemy = null!;
    Event _evtBattleNext = null!, _evtBattleStart = null!, _evtBattleRetry = null!;

    /// <summary>Who has done how much in this fight.</summary>
    public FightDeeds Deeds { get; } = new();

    /// <summary>How the next fight will go for those who are sent. Whoever reckons it anew is busy for a whole frame.</summary>
    public float Outlook => _uiMainBattlePlayer.Outlook;

    protected override void OnStarted()
    {
        base.OnStarted();
        Initialize();
        _uiMainBattlePlayer.OnInit();
        _uiMainBattleEnemy.OnInit();
        Hear(_evtBattleNext, OnChangeNameBattle);
        Hear(_evtBattleStart, () => Tell(isFight: true));
        Hear(_evtBattleRetry, OnChangeNameBattle);
        OnChangeNameBattle();
    }

    /// <summary>Who is stronger is seen by then, and the name has its place.</summary>
    void Tell(bool isFight) => (_sides.Active, _name.Transform.LocalScale) = (!isFight, new(isFight && WidePage.IsWide ? 1.5f : 1));

    public void OnChangeNameBattle()
    {
        var level = DataManager.Base.BattleMap.Level;
        _nameBattleNormal.Text = $"{level.MapId + 1}-{level.Level + 1}";
        _kind.Text = Localisation.Get(level.EnemyType == EnemyType.Normal ? "Battle" : $"{level.EnemyType}");
        _kind.Color = level.EnemyType == EnemyType.Normal ? Color.White : Special;
        Tell(isFight: false);
    }
}
