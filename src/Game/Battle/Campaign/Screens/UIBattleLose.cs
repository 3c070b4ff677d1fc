using Brindlemoor.Game;
using Brindlemoor.Game.Battle;

/// <summary>A fight was lost. The same heroes may try again, or others.</summary>
public sealed partial class UIBattleLose : UIBattleResult
{
    SOBattleSettingRetry _soBattleSettingRetry = null!;
    internal DefeatTip _tip = null!;
    internal HowNear _near = null!;

    protected override string Mood => "Idle";

    public override void Show(object? data)
    {
        base.Show(data);
        foreach (var hero in _team.Append(_hero)) hero.Figure.Skeleton.ShowAttachment("Face_Normal", "Face_Fear");
        _near.Show(DataManager.Base.BattleMap.Level.ListCompetitor[0].EnemyId, (BaseGameScene.Instance as BattleGameScene)?.TheirsLeft ?? 1);
        _tip.Remember();
        _tip.Tell();
    }

    /// <summary>The fight itself takes the ticket.</summary>
    public void OnTryAgain()
    {
        if (!IsShow || !HasTicket()) return;
        _soBattleSettingRetry.Retry();
        Hide();
    }
}
