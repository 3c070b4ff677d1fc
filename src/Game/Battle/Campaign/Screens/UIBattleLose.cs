using Brindlemoor.Game;

/// <summary>A fight was lost. The way back to the line-up is short, and there heroes can be raised.</summary>
public sealed partial class UIBattleLose : UIBattleResult
{
    SOBattleSettingRetry _soBattleSettingRetry = null!;

    /// <summary>The fight itself takes the ticket.</summary>
    public void OnTryAgain()
    {
        if (!IsShow || !HasTicket()) return;
        _soBattleSettingRetry.Retry();
        Hide();
    }
}
