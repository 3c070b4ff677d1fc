using Brindlemoor.Game;
using Brindlemoor.Game.Battle;

/// <summary>Above every fight of the campaign: which it is, and how strong both sides are. It stays while they fight.</summary>
public sealed partial class UIMainBattleFix : UIView
{
    internal Label _nameBattleNormal = null!, _titleBattleText = null!;
    internal SceneObject _titleBattleObject = null!, _sides = null!, _best = null!;
    internal Image _bestFolk = null!;
    internal Label _txtEnemies = null!;
    internal UIMainBattlePlayer _uiMainBattlePlayer = null!;
    internal UIMainBattleEnemy _uiMainBattleEnemy = null!;
    Event _evtBattleNext = null!, _evtBattleStart = null!, _evtBattleRetry = null!;

    /// <summary>Who has done how much in this fight.</summary>
    public FightDeeds Deeds { get; } = new();

    protected override void OnStarted()
    {
        base.OnStarted();
        Initialize();
        (_uiMainBattlePlayer.Rival, _uiMainBattleEnemy.Rival) = (_uiMainBattleEnemy, _uiMainBattlePlayer);
        _uiMainBattlePlayer.OnInit();
        _uiMainBattleEnemy.OnInit();
        Hear(_evtBattleNext, OnChangeNameBattle);
        // Whom one fights is known by then, and the ribbon would hang before his head.
        Hear(_evtBattleStart, () => _titleBattleObject.Active = _sides.Active = false);
        Hear(_evtBattleRetry, OnChangeNameBattle);
        OnChangeNameBattle();
    }

    public void OnChangeNameBattle()
    {
        var level = DataManager.Base.BattleMap.Level;
        _nameBattleNormal.Text = $"{level.MapId + 1}-{level.Level + 1}";
        _titleBattleObject.Active = level.EnemyType != EnemyType.Normal;
        _sides.Active = true;
        // In the very first there is nobody to choose from.
        _best.Active = level is not { MapId: 0, Level: 0 };
        _bestFolk.Sprite = Sprites.Find("HeroBattleFaction", $"{level.BestFolk}");
        _txtEnemies.Text = Localisation.Get("Battle/Enemies", Localisation.Get($"Battle/Folk_{level.BestFolk}"), MathF.Round(100 * Folks.Edge));
        if (level.EnemyType != EnemyType.Normal) _titleBattleText.Text = Localisation.Get($"{level.EnemyType}");
    }
}
