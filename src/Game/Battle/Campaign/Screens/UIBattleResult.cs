using Brindlemoor.Game;

/// <summary>After a fight: how it went, who did how much, and where to go from here.</summary>
public abstract class UIBattleResult : UIView
{
    internal SceneObject _btnForward = null!;
    /// <summary>Says what is missing while there is no ticket.</summary>
    internal Image _imgForward = null!;
    Sprite? _open;
    SOBattleSettingExit _soBattleSettingExit = null!;
    Event _eventZoomOutCameraBattle = null!;

    protected static BattleTicketData Ticket => new() { Type = BattleType.Campaign, Value = 1 };

    protected static FightDeeds Deeds => GameScene.Instance!.View<UIMainBattleFix>()!.Deeds;

    public override void Show(object? data)
    {
        base.Show(data);
        _eventZoomOutCameraBattle.Raise();
        _open ??= _imgForward.Sprite;
        ShowTicket();
        Hear<BattleType>(EventID.IncreaseBattleTicket, OnTicket);
        Hear<BattleType>(EventID.SubtractBattleTicket, OnTicket);
    }

    /// <summary>Only its own buttons lead out of it.</summary>
    public sealed override void Back() { }

    public virtual void OnHome() => _soBattleSettingExit.Action();

    /// <summary>False, with a word to the player, when he has no ticket for another fight.</summary>
    protected static bool HasTicket()
    {
        if (Ticket.IsEnough()) return true;
        GameScene.Instance?.View<UIToast>()?.ShowI2("GameMode/Not enough ticket");
        return false;
    }

    void ShowTicket() => _imgForward.Sprite = Ticket.IsEnough() ? _open : Sprites.Find("Kit/Button_Disabled_Large");

    void OnTicket(BattleType type)
    {
        if (type == BattleType.Campaign) ShowTicket();
    }
}

/// <summary>Who did how much in the fight that has just ended, the best with a crown.</summary>
public sealed class FightReport : MonoEntity
{
    internal IReadOnlyList<FightReportItem> _items = [];

    public void Show(FightDeeds deeds)
    {
        var ranking = deeds.Ranking.ToArray();
        var most = ranking.Length > 0 ? Math.Max(1, ranking[0].Damage) : 1;
        foreach (var (place, item) in _items.Index())
        {
            item.Object.Active = place < ranking.Length;
            if (place < ranking.Length) item.Show(ranking[place].Hero, ranking[place].Damage, ranking[place].Damage / most, place == 0);
        }
    }
}

public sealed class FightReportItem : MonoEntity
{
    internal Image _face = null!;
    internal UIProgressMotion _bar = null!;
    internal Label _damage = null!;
    internal SceneObject _crown = null!;

    public void Show(int hero, float damage, float share, bool isBest)
    {
        _face.Sprite = Sprites.Find("BattleHeroAvatar", $"{hero}");
        _damage.Text = MathF.Round(damage).Show();
        _bar.SetMax(1).SetCurrent(0).Fix();
        _bar.SetCurrent(share).Fill();
        _crown.Active = isBest && damage > 0;
    }
}
