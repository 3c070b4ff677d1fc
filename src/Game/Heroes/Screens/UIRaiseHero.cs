using Brindlemoor.Game.Battle;

/// <summary>A hero who can be raised, and the team that he is raised for.</summary>
public sealed record Riser(Hero Hero, List<int> Team)
{
    /// <summary>The better team that he is the first step to, where he alone would help little.</summary>
    internal TeamPlan? Plan { get; init; }

    /// <summary>By how much the number above the field grows with him, or else with all whom the better team takes.</summary>
    internal float Gain => Plan is null ? Odds.GainOf(Hero, Team) : Plan.Strength - Odds.StrengthOf(Team);

    /// <summary>It takes the elixir that the jar brings until tomorrow.</summary>
    internal bool IsLater { get; init; }

    /// <summary>So many others are to be raised for it.</summary>
    internal int Others => Plan is null ? 0 : Plan.Risers.Count - 1;
}

/// <summary>Marks views in which heroes become stronger: when one closes, whoever reckoned with their strength looks again.</summary>
public interface IRaisesHeroes;

/// <summary>Raises a hero as far as all that lies there for him goes, stars and levels, with one tap.</summary>
public sealed class UIRaiseHero : UIHeroGains, IRaisesHeroes
{
    SOStarUpHero _soStarUpHero = null!;
    SOLevelUpHeroNormal _soLevelUpHero = null!;
    SOBattleQuickDeploy _soBattleQuickDeploy = null!;
    SOWardrobe _soWardrobe = null!;
    Riser _riser = null!;
    int _starsMore, _levelsMore;

    public override void Show(object? data)
    {
        if (data is not Riser riser) return;
        // It may have been opened above a newcomer's poster before.
        SetSorting(-1);
        base.Show(data);
        _riser = riser;
        Present(riser.Hero);
        ShowReach();
    }

    public void OnRaise()
    {
        var (id, stars, levels) = (_hero.HeroData.HeroId, _starsMore, _levelsMore);
        // What is paid now changes no promise.
        (_starsMore, _levelsMore) = (0, 0);
        if (stars + levels == 0) return;
        var before = Save.Star;
        for (; stars > 0; stars--) _soStarUpHero.StarUp(id);
        for (; levels > 0; levels--) _soLevelUpHero.LevelUp(id);
        _soLevelUpHero.SaveLevelUp();
        Join();
        Sound.Play("Upgrade_Tier");
        Hide();
        // A star is a feast, whichever way he comes by it.
        if (Save.Star > before) GameScene.Instance?.Show<UINewStar>(new NewStar(_hero, _gains, Save.Star - before));
        else GameScene.Instance?.View<UIToast>()?.Show(Localisation.Get("Hero/Raised", _txtName.Text, Save.Level + 1), ToastType.MissionComplete);
    }

    /// <summary>The team was promised to be stronger, and he helps it only if he is in it.</summary>
    void Join()
    {
        var (id, lineup) = (_hero.HeroEntity!.Id, DataManager.Save.BattleLocation);
        if (lineup.IsEmptyAllSlot || lineup.IsSelectHero(id) || !_riser.Team.TrueForAll(lineup.IsSelectHero) || Odds.GainOf(id) <= 0) return;
        LineupGear.Send(_soBattleQuickDeploy.GetFiveListHeroBattleSortByRoleData(Odds.TeamWith(id).ConvertAll(static hero => DataManager.Base.HeroBattle.Dictionary[hero])), _soWardrobe);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Hear<MaterialType>(EventID.MaterialChange, OnMaterialChange);
    }

    /// <summary>The jar may fill while he looks.</summary>
    void OnMaterialChange(MaterialType type)
    {
        if (_levelsMore + _starsMore > 0 && _hero.GetLevelUpMatsReq().Exists(good => good.Type == type)) ShowReach();
    }

    void ShowReach()
    {
        _starsMore = _hero.CountStarsWithinReach();
        (_, var elixir, _levelsMore) = _soBattleQuickDeploy.GetPowerWithinReach(_hero);
        ShowStars(_starsMore);
        var level = Save.Level + _levelsMore + 1;
        var (now, more) = (Odds.StrengthOf(_riser.Team), Odds.GainOf(_hero, _riser.Team));
        // Another team than the one whose number he knows.
        var ours = BaseGameScene.Instance is BossRaidGameScene ? "BossRaid/Ours" : "Battle/Ours";
        List<StarGain> gains = [new("ExtraIcon/Upgrade", Localisation.Get("Hero/Level"), $"{Save.Level + 1}", $"{level}"),
            // Who is only the first of several doesn't change the team yet.
            more > 0 ? new("FeatureUnlockIcon/HEROES", Localisation.Get(ours), MathF.Round(now).Show(), MathF.Round(now + more).Show())
                : new("FeatureUnlockIcon/HEROES", Localisation.Get("Battle/Strength"), MathF.Round(Odds.StrengthOf(Save)).Show(), MathF.Round(Odds.StrengthOf(Save, _levelsMore, _starsMore)).Show())];
        // What brought the player here was the promise of more than this one step.
        if (_riser.Plan is not null && (more <= 0 || _riser.IsLater || _riser.Others > 0))
            gains.Add(new("FeatureUnlockIcon/HEROES", Localisation.Get(_riser.IsLater ? "Battle/OursTomorrow" : _riser.Others > 0 ? "Battle/OursThen" : ours, _riser.Others), MathF.Round(now).Show(), MathF.Round(now + _riser.Gain).Show()));
        Tell(gains);
        _txtButton.Text = Localisation.Get("Hero/RaiseTo", level);
        (_txtLack.Text, _txtStars.Text) = ("", "");
        // Who is the first step to a better team was advised.
        _button.Object.Repaint(_riser.Plan is null && TellNeedier(HeroQuestions.FindNeedier(_hero)) ? "Blue_Large" : "Green_Large");
        ShowPrice(elixir);
    }

    void ShowPrice(double elixir)
    {
        var (goods, pieces) = _hero.PriceOfStars(_starsMore);
        List<MaterialData> price = [new() { Type = _hero.GetLevelUpMatsReq()[0].Type, Value = elixir }, .. goods];
        price.RemoveAll(static good => good.Value <= 0);
        ShowPrice((price, pieces));
    }

    [Template("Views/UIRaiseHero")]
    static SceneObject Build()
    {
        var view = new UIRaiseHero();
        return Build(view, "Hero/RaiseTitle", "RaiseNow", view.OnRaise);
    }
}
