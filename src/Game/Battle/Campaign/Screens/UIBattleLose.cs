using Brindlemoor.Game;

/// <summary>A fight was lost. The way back to the line-up is short, and there heroes can be raised.</summary>
public sealed partial class UIBattleLose : UIBattleResult
{
    /// <summary>Who was too strong, and what helps against his land.</summary>
    internal FigureGraphic _enemy = null!;
    internal Label _txtHelp = null!;
    SOBattleSettingRetry _soBattleSettingRetry = null!;

    /// <summary>The tips about the lands follow those about all fights.</summary>
    const int FirstLandTip = 4;

    public override void Show(object? data)
    {
        base.Show(data);
        var level = DataManager.Base.BattleMap.Level;
        _txtHelp.Text = Localisation.Get($"LoadingTips/Battle_{FirstLandTip + level.MapId}");
        if (level.ListCompetitor is [var strongest, ..]) _enemy.Become($"Enemy/{strongest.EnemyId}");
    }

    /// <summary>The fight itself takes the ticket.</summary>
    public void OnTryAgain()
    {
        if (!IsShow || !HasTicket()) return;
        _soBattleSettingRetry.Retry();
        Hide();
    }
}
