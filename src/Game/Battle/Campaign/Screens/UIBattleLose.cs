using Brindlemoor.Game;

/// <summary>A fight was lost. The way back to the line-up is short, and there heroes can be raised.</summary>
public sealed partial class UIBattleLose : UIBattleResult
{
    /// <summary>Who was too strong, and what helps against his land.</summary>
    internal FigureGraphic _enemy = null!;
    internal Label _txtHelp = null!;
    /// <summary>Who of the line-up can get stronger now.</summary>
    internal SceneObject _raise = null!;
    internal Image _face = null!;
    internal Label _txtRaise = null!;
    Event<UIView> _evtHideView = null!;
    Hero? _weak;
    SOBattleSettingRetry _soBattleSettingRetry = null!;
    SOBattleQuickDeploy _soBattleQuickDeploy = null!;

    /// <summary>The tips about the lands follow those about all fights.</summary>
    const int FirstLandTip = 4;

    public override void Show(object? data)
    {
        base.Show(data);
        var level = DataManager.Base.BattleMap.Level;
        _txtHelp.Text = WhoWasMissing() ?? Localisation.Get($"LoadingTips/Battle_{FirstLandTip + level.MapId}");
        if (level.ListCompetitor is [var strongest, ..]) _enemy.Become($"Enemy/{strongest.EnemyId}");
        _enemy.Animation = "Cheer";
        ShowWeak();
        Hear(_evtHideView, _ => ShowWeak());
    }

    /// <summary>To the one who can get stronger, else to all of them: another team may do.</summary>
    public void OnRaise()
    {
        if (_weak is not null) GameScene.Instance?.Show<UIHeroDetailNormal>(_weak);
        else if (GameScene.Instance?.Show<UIHeroCollectionNormal>(HeroCollectMainStatus.HeroNormal) is { } heroes) heroes.Direction.SetActive(false);
    }

    /// <summary>The fight itself takes the ticket.</summary>
    public void OnTryAgain()
    {
        if (!IsShow || !HasTicket()) return;
        _soBattleSettingRetry.Retry();
        Hide();
    }

    /// <summary>What was wrong with the line-up itself, if anything was: a place that nobody took, or no guard.</summary>
    string? WhoWasMissing()
    {
        static bool IsGuard(HeroBattleEntity hero) => hero.Role == HeroBattleRole.Tank;
        static string Say(string what, HeroBattleEntity hero) => Localisation.Get(what, Localisation.Get($"Hero_Name/{hero.HeroId}"));
        var sent = DataManager.Save.BattleLocation.GetAllSelect;
        var heroes = _soBattleQuickDeploy.GetListHeroBattleSortByPower(true).ToLookup(hero => sent.Exists(place => place.HeroId == hero.HeroId));
        if (sent.Count < DataManager.Live.Config.Max_Slot_Battle && heroes[false].FirstOrDefault() is { } strongest) return Say("Battle/EmptyPlace", strongest);
        return !heroes[true].Any(IsGuard) && heroes[false].FirstOrDefault(IsGuard) is { } guard ? Say("Battle/NoGuard", guard) : null;
    }

    void ShowWeak()
    {
        var heroes = Assets.Get<SOHero>();
        Hero[] team = [.. DataManager.Save.BattleLocation.GetAllSelect.Select(place => heroes.Get(place.HeroId)).OfType<Hero>()];
        _weak = Array.Find(team, HeroQuestions.Any);
        _raise.Active = team.Length > 0;
        if (team.Length == 0) return;
        var id = (_weak ?? team[0]).HeroEntity!.Id;
        _face.Sprite = Sprites.Find("BattleHeroAvatar", $"{id}");
        _txtRaise.Text = _weak is null ? Localisation.Get("Battle/OtherTeam") : Localisation.Get("Battle/CanRise", Localisation.Get($"Hero_Name/{id}"));
    }
}
