using Brindlemoor.Game;
using Brindlemoor.Game.Battle;

/// <summary>A fight was lost. The way back to the line-up is short, and there heroes can be raised.</summary>
public sealed partial class UIBattleLose : UIBattleResult
{
    /// <summary>Who was too strong, and what helps against his land.</summary>
    internal FigureGraphic _enemy = null!;
    internal Label _txtHelp = null!;
    /// <summary>Whom the player should have sent, or who of the line-up can get stronger now.</summary>
    internal SceneObject _raise = null!;
    internal Image _face = null!;
    internal Label _txtRaise = null!, _txtGo = null!;
    Event<UIView> _evtHideView = null!;
    Hero? _weak;
    HeroBattleEntity? _missing;
    SOBattleSettingRetry _soBattleSettingRetry = null!;
    SOBattleQuickDeploy _soBattleQuickDeploy = null!;

    /// <summary>The tips about the lands follow those about all fights.</summary>
    const int FirstLandTip = 4;

    public override void Show(object? data)
    {
        base.Show(data);
        var level = DataManager.Base.BattleMap.Level;
        _txtHelp.Text = Localisation.Get($"LoadingTips/Battle_{FirstLandTip + level.MapId}");
        if (level.ListCompetitor is [var strongest, ..]) _enemy.Become($"Enemy/{strongest.EnemyId}");
        _enemy.Animation = "Cheer";
        ShowWeak();
        Hear(_evtHideView, _ => ShowWeak());
    }

    /// <summary>Sends for whoever was missing. Else to the one who can get stronger, or to all of them: another team may do.</summary>
    public void OnRaise()
    {
        if (_missing is { } hero) Send(hero.HeroId);
        else if (_weak is not null) GameScene.Instance?.Show<UIHeroDetailNormal>(_weak);
        else if (GameScene.Instance?.Show<UIHeroCollectionNormal>(HeroCollectMainStatus.HeroNormal) is { } heroes) heroes.Direction.SetActive(false);
    }

    /// <summary>To the line-up, where he has taken the free place or the first in front.</summary>
    void Send(int hero)
    {
        OnTryAgain();
        if (IsShow || LocationManager.Instance is not { } field) return;
        (field.Players.FirstOrDefault(static place => place.IsEmpty) ?? field.Players[0]).SelectHero(hero);
    }

    /// <summary>The fight itself takes the ticket.</summary>
    public void OnTryAgain()
    {
        if (!IsShow || !HasTicket()) return;
        _soBattleSettingRetry.Retry();
        Hide();
    }

    /// <summary>Who would have mended the line-up: the strongest for a place that nobody took, or a guard for those who had none; else what is said of who can rise.</summary>
    (HeroBattleEntity? Hero, string Reason) WhoWasMissing()
    {
        static bool IsGuard(HeroBattleEntity hero) => hero.Role == HeroBattleRole.Tank;
        var sent = DataManager.Save.BattleLocation.GetAllSelect;
        var heroes = _soBattleQuickDeploy.GetListHeroBattleSortByPower(true).ToLookup(hero => sent.Exists(place => place.HeroId == hero.HeroId));
        if (sent.Count < DataManager.Live.Config.Max_Slot_Battle && heroes[false].FirstOrDefault() is { } strongest) return (strongest, "Battle/EmptyPlace");
        return !heroes[true].Any(IsGuard) && heroes[false].FirstOrDefault(IsGuard) is { } guard ? (guard, "Battle/NoGuard") : (null, "Battle/CanRise");
    }

    void ShowWeak()
    {
        var heroes = Assets.Get<SOHero>();
        Hero[] team = [.. DataManager.Save.BattleLocation.GetAllSelect.Select(place => heroes.Get(place.HeroId)).OfType<Hero>()];
        (_missing, var reason) = WhoWasMissing();
        _weak = Array.Find(team, HeroQuestions.Any);
        _raise.Active = team.Length > 0;
        if (team.Length == 0) return;
        var id = _missing?.HeroId ?? (_weak ?? team[0]).HeroEntity!.Id;
        _face.Sprite = Sprites.Find("BattleHeroAvatar", $"{id}");
        _txtRaise.Text = _missing is null && _weak is null ? Localisation.Get("Battle/OtherTeam") : Localisation.Get(reason, Localisation.Get($"Hero_Name/{id}"));
        _txtGo.Text = Localisation.Get(_missing is null ? "Menu/HEROES" : "Battle/Send");
    }
}
