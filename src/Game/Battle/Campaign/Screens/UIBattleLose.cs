using Brindlemoor.Game;
using Brindlemoor.Game.Battle;

/// <summary>A fight was lost. The same heroes may try again, or others.</summary>
public sealed partial class UIBattleLose : UIBattleResult
{
    internal UIHero _hero = null!;
    internal UIHero[] _team = [];
    SOBattleSettingRetry _soBattleSettingRetry = null!;

    protected override string Forward => "Battle/TryAgain";

    public override void Show(object? data)
    {
        base.Show(data);
        ShowTeam(DataManager.Save.BattleLocation.GetAllSelect.ConvertAll(static place => place.HeroId), _hero, _team, "Idle");
        foreach (var hero in _team.Append(_hero)) hero.Figure.Skeleton.ShowAttachment("Face_Normal", "Face_Fear");
    }

    /// <summary>The fight itself takes the ticket.</summary>
    public void OnTryAgain()
    {
        if (!IsShow || !HasTicket()) return;
        _soBattleSettingRetry.Retry();
        Hide();
    }
}
