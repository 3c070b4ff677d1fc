using Brindlemoor.Game;

/// <summary>Above every fight of the campaign: which it is, and how strong both sides are. It stays while they fight.</summary>
public sealed partial class UIMainBattleFix : UIView
{
    internal Label _nameBattleNormal = null!, _nameBattleElite = null!, _titleBattleText = null!;
    internal SceneObject _titleBattleObject = null!;
    internal UIMainBattlePlayer _uiMainBattlePlayer = null!;
    internal UIMainBattleEnemy _uiMainBattleEnemy = null!;
    Event _evtBattleNext = null!;

    /// <summary>How strong our side is, and theirs.</summary>
    public (float Ours, float Theirs) Powers => (_uiMainBattlePlayer.CalculatePower(), _uiMainBattleEnemy.CalculatePower());

    protected override void OnStarted()
    {
        base.OnStarted();
        Initialize();
        _uiMainBattlePlayer.OnInit();
        _uiMainBattleEnemy.OnInit();
        Hear(_evtBattleNext, OnChangeNameBattle);
        OnChangeNameBattle();
    }

    public void OnChangeNameBattle()
    {
        var level = DataManager.Base.BattleMap.Level;
        _nameBattleNormal.Text = _nameBattleElite.Text = $"{level.MapId + 1}-{level.Level + 1}";
        var isNormal = level.EnemyType == EnemyType.Normal;
        (_nameBattleNormal.Object.Active, _nameBattleElite.Object.Active, _titleBattleObject.Active) = (isNormal, !isNormal, !isNormal);
        if (!isNormal) _titleBattleText.Text = Localisation.Get($"{level.EnemyType}");
    }
}
