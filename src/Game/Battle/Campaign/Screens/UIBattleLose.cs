using Brindlemoor.Game;

/// <summary>A fight was lost. The same heroes may try again, or others.</summary>
public sealed partial class UIBattleLose : UIBattleResult
{
    SOBattleSettingRetry _soBattleSettingRetry = null!;
    internal FigureGraphic _winner = null!;
    internal DefeatTip _tip = null!;

    protected override string Mood => "Idle";

    public override void Show(object? data)
    {
        base.Show(data);
        if (DataManager.Base.BattleMap.Level.ListCompetitor is [var first, ..]) ShowWinner($"Enemy/{first.EnemyId}");
        foreach (var hero in _team.Append(_hero)) hero.Figure.Skeleton.ShowAttachment("Face_Normal", "Face_Fear");
        _tip.Remember();
        _tip.Tell();
    }

    /// <summary>He looks at what he says, and is as large as there is room below the headline for all that he wears and carries.</summary>
    void ShowWinner(string winner)
    {
        const float high = 500, wide = 450, largest = 3;
        _winner.Become(winner);
        var area = _winner.Skeleton.AreaIn(_winner.Animation);
        var scale = Math.Min(largest, Math.Min(high / area.Top, wide / area.Width));
        _winner.Skeleton.Scale = new(-scale, scale);
    }

    /// <summary>The fight itself takes the ticket.</summary>
    public void OnTryAgain()
    {
        if (!IsShow || !HasTicket()) return;
        _soBattleSettingRetry.Retry();
        Hide();
    }
}
