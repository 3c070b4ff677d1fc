using Brindlemoor.Game;
using Brindlemoor.Game.Battle;

/// <summary>A fight was lost. It tells how near it was and why, and one large button does what turns it.</summary>
public sealed partial class UIBattleLose : UIBattleResult
{
    /// <summary>Somebody who could win the fight, why it was lost without him, and what the large button does about it.</summary>
    /// <param name="Better">Another line-up, if that is what turns it.</param>
    sealed record Remedy(int Hero, string Why, string Button, Action Take, BetterLineup? Better = null)
    {
        /// <summary>Who is to be raised.</summary>
        public Riser? Riser { get; init; }
    }

    /// <summary>With so much of the Court left it was close.</summary>
    const float Close = 0.25f;
    /// <summary>One skill decides little.</summary>
    const int FewIdle = 2;

    internal Label _txtCourt = null!, _txtWhy = null!, _txtTake = null!;
    internal Label _txtLevel = null!, _txtLevelThen = null!, _txtNow = null!, _txtThen = null!, _txtPrice = null!;
    internal SceneObject _court = null!, _gain = null!, _levels = null!, _price = null!, _swap = null!, _btnJar = null!;
    /// <summary>Faces of those who were sent in vain, and of those who come for them.</summary>
    internal Image[] _leave = [], _come = [];
    internal Rival[] _rivals = [];
    internal UIHero _hero = null!;
    internal UIHero[] _team = [];
    Event<UIView> _evtHideView = null!;
    Remedy? _remedy;
    /// <summary>Whose levels help most, though there may be too little for the next one.</summary>
    Riser? _next;
    float _strength;
    SOBattleSettingRetry _soBattleSettingRetry = null!;
    SOBattleSettingAuto _soBattleSettingAuto = null!;
    SOBattleQuickDeploy _soBattleQuickDeploy = null!;
    SOWardrobe _soWardrobe = null!;
    SOLevelUpHeroNormal _soLevelUpHero = null!;

    /// <summary>An enemy who led, and what was left of him.</summary>
    internal sealed record Rival(SceneObject Object, Image Face, SceneObject Mark, ProgressBar Health);

    protected override string Forward => "Battle/TryAgain";
    static List<LocationItemSave> Sent => DataManager.Save.BattleLocation.GetAllSelect;

    public override void Show(object? data)
    {
        base.Show(data);
        _strength = Strength;
        ShowCourt(Deeds.Court);
        ShowRemedy();
        Hear(_evtHideView, _ => ShowRemedy());
    }

    public void OnRemedy() => _remedy?.Take();

    /// <summary>The fight itself takes the ticket.</summary>
    public void OnTryAgain()
    {
        if (!IsShow || !HasTicket()) return;
        _soBattleSettingRetry.Retry();
        Hide();
    }

    /// <summary>They use their skills by themselves.</summary>
    void TryWithAuto()
    {
        if (!HasTicket()) return;
        if (!_soBattleSettingAuto.IsAuto) _soBattleSettingAuto.Toggle();
        OnTryAgain();
    }

    void ShowCourt(IReadOnlyList<(int Enemy, float Health)> court)
    {
        _court.Active = court.Count > 0;
        var beaten = court.Count(static enemy => enemy.Health <= 0);
        _txtCourt.Text = WasClose ? Localisation.Get("Battle/SoClose")
            : beaten > 0 ? Localisation.Get("Battle/Beaten", beaten, court.Count) : Localisation.Get("Battle/AllStood");
        foreach (var (place, rival) in _rivals.Index())
        {
            rival.Object.Active = place < court.Count;
            if (place >= court.Count) continue;
            var (enemy, health) = court[place];
            rival.Face.Sprite = Sprites.Find("BattleEnemyAvatar", $"{enemy}");
            rival.Face.IsGrey = rival.Mark.Active = health <= 0;
            rival.Health.Value = health;
        }
    }

    void ShowRemedy()
    {
        _next = _soBattleQuickDeploy.FindNext(Sent.ConvertAll(static place => place.HeroId), isBehind: true);
        _remedy = FindRemedy();
        _txtTake.Text = _remedy.Button;
        ShowGain(_remedy.Riser?.Hero);
        ShowSwap(_remedy.Better?.Team);
        var jar = JarNews;
        _btnJar.Active = jar is not null && _remedy.Take != OnGather;
        _txtWhy.Text = jar is null || _gain.Active || _swap.Active || _remedy.Why == jar ? _remedy.Why : $"{jar}\n{_remedy.Why}";
        // Where nothing stands below it, the text has the room.
        _txtWhy.Object.Size(920, _gain.Active ? 130 : _swap.Active ? 140 : 210).At(Align.LowerCenter, 0, _gain.Active ? 556 : _swap.Active ? 530 : 456);
        _btnForward.Active = _remedy.Take != OnTryAgain;
        var sent = Sent.ConvertAll(static place => place.HeroId);
        // Those who fought; whoever of them could turn it stands before the others.
        ShowTeam(_remedy.Better is null && sent.Contains(_remedy.Hero) ? [_remedy.Hero, .. sent.Where(hero => hero != _remedy.Hero)] : sent, _hero, _team, "Idle");
        foreach (var other in _team.Append(_hero)) other.Figure.Skeleton.ShowAttachment("Face_Normal", "Face_Fear");
    }

    /// <summary>How strong he is and can be, and what that costs.</summary>
    void ShowGain(Hero? riser)
    {
        _gain.Active = riser is not null;
        if (riser is null) return;
        var (_, elixir, levels) = _soBattleQuickDeploy.GetPowerWithinReach(riser);
        var (save, level) = (riser.HeroSave!, riser.HeroSave!.Level + 1);
        (_txtLevel.Text, _txtLevelThen.Text, _levels.Active) = ($"{level}", $"{level + levels}", levels > 0);
        (_txtNow.Text, _txtThen.Text, _txtPrice.Text) = (MathF.Round(Odds.StrengthOf(save)).Show(), MathF.Round(Odds.StrengthOf(save, levels, riser.CountStarsWithinReach())).Show(), elixir.Show());
        _price.Active = elixir > 0;
    }

    /// <summary>Who takes whose place.</summary>
    void ShowSwap(List<int>? team)
    {
        var now = Sent.ConvertAll(static place => place.HeroId);
        // A free place is nobody's.
        _swap.Active = team is not null && now.Except(team).Any();
        if (team is null) return;
        ShowFaces(_leave, [.. now.Except(team)]);
        ShowFaces(_come, [.. team.Except(now)]);
    }

    static void ShowFaces(Image[] faces, List<int> heroes)
    {
        // A whole team for another fits the paper too.
        const float room = 360, most = 80, gap = 10;
        var size = Math.Min(most, room / Math.Max(1, heroes.Count) - gap);
        foreach (var (place, face) in faces.Index())
        {
            face.Object.Active = place < heroes.Count;
            if (!face.Object.Active) continue;
            face.Sprite = Sprites.Find("BattleHeroAvatar", $"{heroes[place]}");
            face.Object.Set<LayoutElement>(layout => (layout.PreferredWidth, layout.PreferredHeight) = (size, size));
        }
    }

    /// <summary>Of those who were sent, with what they wear.</summary>
    static float Strength => Odds.Ours;

    /// <summary>The same fight would be lost again.</summary>
    static bool IsBehind => Odds.AreBad(Odds.Now) && !WasClose;

    static bool WasClose => Deeds.Court is { Count: > 0 } court && court.Sum(static enemy => enemy.Health) <= Close * court.Count;

    /// <summary>By the strength of both sides, or by who left the others alone.</summary>
    static string Why => Odds.LevelsMissing switch
    {
        _ when WasClose => Localisation.Get("Battle/LittleMissing"),
        // Levels that nobody can have without a star, or that there are not, are no help.
        > 0 when Fighters.TrueForAll(static hero => hero.HeroSave!.IsReachedLevelCapacity) => Localisation.Get("Battle/TheyAreStronger"),
        1 => Localisation.Get("Battle/LevelMissing"),
        > 1 and var levels => Localisation.Get("Battle/LevelsMissing", levels),
        _ when Deeds.Fallen is [var first, ..] => Localisation.Get("Battle/FellFirst", NameOf(first)),
        _ => Localisation.Get("Battle/Even"),
    };

    /// <summary>Skills that nobody used cost nothing. Then comes another line-up, then gear that nobody wears, then who can be raised. Where nothing of that is left, it says what is to come.</summary>
    Remedy FindRemedy()
    {
        var best = _soBattleQuickDeploy.GetListHeroBattleSortByPower(true).Find(static hero => DataManager.Save.BattleLocation.IsSelectHero(hero.HeroId))?.HeroId ?? 0;
        Remedy Again(string why) => new(best, why, Localisation.Get("Battle/TryAgain"), OnTryAgain);
        var isStronger = Strength > Odds.Felt * _strength;
        var stronger = Again(Localisation.Get("Battle/Stronger", MathF.Round(_strength).Show(), MathF.Round(Strength).Show()));
        if (isStronger && !IsBehind) return stronger;
        if (Deeds.Idle >= FewIdle && !IsBehind && !_soBattleSettingAuto.IsAuto) return new(best, Localisation.Get("Battle/SkillsIdle", Deeds.Idle), Localisation.Get("Battle/TryWithAuto"), TryWithAuto);
        if (BetterLineup.Find(_soBattleQuickDeploy, hasLost: true) is { } better) return Swap(better);
        if (LineupGear.FindBare() is { Hero.HeroEntity.Id: var bare })
            return new(bare, Localisation.Get("Battle/GearWaits", NameOf(bare)), Localisation.Get("Gear/Best"), Dress);
        if (_next is { Hero: var weak } next && HeroQuestions.Any(weak))
            return new(weak.HeroEntity!.Id, WhyRaise(next), Localisation.Get("Battle/Raise", NameOf(weak.HeroEntity.Id)), () => Raise(next)) { Riser = next };
        return isStronger ? stronger : BetterLineup.FindOther(_soBattleQuickDeploy) is { } other ? Swap(other) : FindWait(best);
    }

    Remedy Swap(BetterLineup better) => new(better.Hero, better.Why, Localisation.Get("Battle/Send", better.Who), () => Send(better.Team), better);

    /// <summary>Who hasn't fought yet could outgrow the weakest of those who did.</summary>
    string WhyRaise(Riser riser) => riser is { Others: > 0 and var others } ? Localisation.Get("Battle/TeamAtHome", NameOf(riser.Hero.HeroEntity!.Id), others)
        : Sent.Exists(place => place.HeroId == riser.Hero.HeroEntity!.Id) || Sent.Count < DataManager.Live.Config.Max_Slot_Battle ? Why
        : Localisation.Get("Battle/CouldOutgrow", NameOf(riser.Hero.HeroEntity!.Id), NameOf(Sent.MinBy(place => _soBattleQuickDeploy.GetPower([place.HeroId]))!.HeroId));

    static List<Hero> Fighters => Sent.ConvertAll(static place => Assets.Get<SOHero>().Get(place.HeroId)!);
    static string NameOf(int hero) => Localisation.Get($"Hero_Name/{hero}");

    /// <summary>By the levels that are shown, for the price that is shown. Stars cost more than that, which a window tells.</summary>
    void Raise(Riser riser)
    {
        var hero = riser.Hero;
        if (hero.CountStarsWithinReach() > 0)
        {
            GameScene.Instance?.Show<UIRaiseHero>(riser);
            return;
        }
        for (var left = _soBattleQuickDeploy.GetPowerWithinReach(hero).Levels; left > 0; left--) _soLevelUpHero.LevelUp(hero.HeroEntity!.Id);
        _soLevelUpHero.SaveLevelUp();
        Sound.Play("Upgrade_Tier");
        ShowRemedy();
    }

    void Dress()
    {
        LineupGear.Dress(_soWardrobe);
        ShowRemedy();
    }

    /// <summary>Elixir for whoever can still rise comes by itself; for whoever needs a star first there are pieces in chests. Who was no weaker than the others simply tries again, but not for ever.</summary>
    Remedy FindWait(int best)
    {
        Remedy Wait(int hero, string what, string way, Action take) => IsBehind || DataManager.Save.BattleMap.IsStuck ? new(hero, what, Localisation.Get(way), take) : new(hero, what, Localisation.Get("Battle/TryAgain"), OnTryAgain);
        if (NextLevel is var (next, minutes))
            return JarNews is { } news ? Wait(next, news, "Battle/Gather", OnGather)
                : Wait(next, Localisation.Get("Battle/LevelSoon", TimeSpan.FromMinutes(Math.Ceiling(minutes)).Show(), NameOf(next)), "Battle/ToVillage", GoHome);
        if (FindStarless() is { HeroEntity.Id: var star } starless)
            return Wait(star, Localisation.Get("Battle/StarSoon", NameOf(star), Missing(starless)), "Hero/ToChests", static () => GameScene.Open(nameof(UIMarket)));
        // Nothing that could be gathered makes these stronger.
        if (Fighters.TrueForAll(static hero => hero.HeroSave is { IsReachedLevelCapacity: true, IsReachedStarCapacity: true })) return new(best, Why, Localisation.Get("Battle/TryAgain"), OnTryAgain);
        return Wait(best, Localisation.Get("Battle/Later"), "Battle/ToVillage", GoHome);
    }

    /// <summary>Who is short of elixir and helps most, or else whose level the jar pays first, and in how many minutes.</summary>
    (int Hero, double Minutes)? NextLevel
    {
        get
        {
            var rising = _next is { Hero: { HeroSave.IsReachedLevelCapacity: false } next } && !HeroQuestions.Any(next) ? next : Fighters.Where(static hero => !hero.HeroSave!.IsReachedLevelCapacity && !HeroQuestions.LevelUp(hero)).MinBy(static hero => hero.GetLevelUpMatsReq()[0].Value);
            if (rising is null || DataManager.Save.IdleElixir is not { Maximum: > 0 } jar) return null;
            var price = rising.GetLevelUpMatsReq()[0];
            return (rising.HeroEntity!.Id, (price.Value - price.Save.Value - jar.CachedProduction) / jar.Maximum - (jar.TotalTime > SOIdleCacheProduct.MaxTime ? 0 : jar.TimeCounted.TotalMinutes));
        }
    }

    /// <summary>Why the way to the jar is worth it now, if it is.</summary>
    string? JarNews => NextLevel switch
    {
        (var hero, <= 0) => Localisation.Get("Battle/LevelWaits", NameOf(hero)),
        not null when SOIdleCacheProduct.IsFull => Localisation.Get("Battle/JarFull"),
        _ => null,
    };

    /// <summary>Who can rise no further before chests have held more of his pieces: the one who lacks the fewest.</summary>
    static Hero? FindStarless() => !Templates.Has($"Views/{nameof(UIMarket)}") ? null
        : Fighters.Where(static hero => hero.HeroSave is { IsReachedLevelCapacity: true, IsReachedStarCapacity: false } && Missing(hero) > 0).MinBy(Missing);

    /// <summary>Pieces until his next star.</summary>
    static double Missing(Hero hero) => hero.StarUpEntity.FragmentRequirement - Math.Floor(hero.HeroSave!.Fragment);

    /// <summary>To the jar, once there is one.</summary>
    void OnGather() => _soBattleSettingExit.Action(Solutions.KnowsJar ? SOBattleSettingExit.Jar : SOBattleSettingExit.Hub);

    /// <summary>Nothing helps but time, and there it goes by.</summary>
    void GoHome() => _soBattleSettingExit.Action(SOBattleSettingExit.Village);

    /// <summary>To the line-up, where they stand already.</summary>
    void Send(List<int> team)
    {
        OnTryAgain();
        if (!IsShow) LineupGear.Send(team, _soWardrobe);
    }
}
