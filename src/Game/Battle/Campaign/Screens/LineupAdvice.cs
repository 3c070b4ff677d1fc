using Brindlemoor.Game.Battle;

namespace Brindlemoor.Game;

/// <summary>The line above the heroes. Who would make the line-up better is there with his face, and a tap sends him; else it tells how those who wait fight.</summary>
public sealed class LineupAdvice : MonoEntity
{
    /// <summary>So large a prize is beside the way to it, and so wide all of it.</summary>
    internal const float Tile = 0.68f, Prizes = 330, Offer = 304;
    /// <summary>The same in the middle of the field.</summary>
    const float Spread = 0.95f, Field = 500;
    /// <summary>So many of them can be made out there.</summary>
    const int Best = 3;

    internal Label _text = null!, _smallOffer = null!;
    Label _offer = null!;
    /// <summary>Where nobody needs a tip, it shows what is to be won.</summary>
    UIReward _prize = null!;
    SOGardenStat _soGardenStat = null!;
    Image _face = null!, _smallFace = null!, _sign = null!;
    SceneObject _button = null!, _small = null!, _verdict = null!;
    SOBattleQuickDeploy _soBattleQuickDeploy = null!;
    SOWardrobe _soWardrobe = null!;
    Event _evtBattleNextSuccess = null!, _evtBattleRetry = null!, _evtLineupDressed = null!;
    Event<UIView> _evtHideView = null!;
    LineupHelp? _help;
    /// <summary>Whom the player went to raise though he stays at home, and how strong he was: whoever comes back stronger joins.</summary>
    (int Hero, float Power)? _called;
    /// <summary>Who was sent by a tap, until the player changes something himself.</summary>
    string _sent = "";
    bool _hasChanged;
    /// <summary>To look for an advice takes a while, so it goes on from frame to frame.</summary>
    IEnumerator<bool>? _search;
    readonly Action<bool, bool> _warn;
    /// <summary>Lets the strongest be picked.</summary>
    readonly SceneObject _tool;
    /// <summary>In a wide window the prize lies between both sides, and the way into the fight has the room for itself.</summary>
    SceneObject _treasure = null!;
    Label _treasureName = null!;
    UIReward _treasures = null!;

    LineupAdvice(Action<bool, bool> warn, SceneObject tool) => (_warn, _tool) = (warn, tool);

    /// <param name="warn">Hears whether the others are clearly stronger, and whether there is nothing to say beside the way into the fight.</param>
    /// <param name="tool">Lets the strongest be picked. In a wide window it is there as long as others could be stronger.</param>
    /// <param name="treasure">Belongs in the middle of the field.</param>
    public static SceneObject Build(Action<bool, bool> warn, SceneObject tool, out SceneObject treasure)
    {
        var advice = new LineupAdvice(warn, tool);
        var offer = Ui.Box("Offer").With(
            Ui.Picture("BattleHeroAvatar/0", "Face").Size(80, 80).Keep(out advice._face).At(Align.MiddleLeft, 12, 6),
            Ui.Text("", 34).Set<Label>(static text => (text.MinSize, text.Wrap) = (24, true)).Keep(out advice._offer).Fill(104, 20, 70, 12),
            Ui.Still("Sign/Right").Size(44, 44).At(Align.MiddleRight, -18, 5));
        // It hides nobody's followers from a hand.
        treasure = advice._treasure = Ui.Column(6, Ui.Text("", 40).Keep(out advice._treasureName).Set<Label>(static text => text.MinSize = 28).Room(520, 54), new SceneObject("Room").Room(520, 190).With(LootRow.Build(out advice._treasures, 1, 14).At(Align.MiddleCenter))).Named("Treasure").With(new CanvasGroup { BlocksTaps = false }).At(Align.MiddleCenter, 0, -30);
        treasure.Active = false;
        // Who wonders about the verdict can look at both sides.
        return Ui.Box("Advice", advice).With(
            Ui.Box("Verdict", new Image { Color = Color.Clear }, new Button { Clicked = static () => GameScene.Instance?.Toggle<UITeamBattle>() }).Named("Compare").Fill().Keep(out advice._verdict).With(
                Ui.Picture("Sign/Info").Set<Image>(static sign => sign.TakesTaps = false).Keep(out advice._sign).At(Align.MiddleLeft),
                Ui.Text("", 42, ink: true).Set<Label>(static text => (text.MinSize, text.Wrap, text.Align) = (28, true, TextAlign.Start)).Keep(out advice._text).Fill(62),
                LootRow.Build(out advice._prize, Tile, 10).At(Align.MiddleRight)),
            Ui.Button("Yellow", offer.Fill(), advice.OnOffer).Named("Better").Keep(out advice._button).Fill(-6, 0, -6, 0),
            // Whoever is ready anyway has it smaller, beside the good news.
            Ui.Button("Blue_Small", Ui.Box("Offer").Fill().With(
                Ui.Picture("BattleHeroAvatar/0", "Face").Size(58, 58).Keep(out advice._smallFace).At(Align.MiddleLeft, 12, 5),
                Ui.Text("", 32).Set<Label>(static text => text.MinSize = 19).Keep(out advice._smallOffer).Fill(74, 12, 10, 8)), advice.OnOffer, 290).Named("Better").Keep(out advice._small).At(Align.MiddleRight));
    }

    public void OnOffer()
    {
        if (_help is not { } help) return;
        if (help.Riser is { Hero.HeroEntity.Id: var id }) _called = DataManager.Save.BattleLocation.IsSelectHero(id) ? null : (id, _soBattleQuickDeploy.GetPower([id]));
        help.Take(_soWardrobe);
        if (help.Better is not { } better) return;
        _sent = better.Who;
        Renew();
    }

    void Send(List<int> team, string who)
    {
        LineupGear.Send(team, _soWardrobe);
        _sent = who;
    }

    /// <summary>What he cost was paid for this team.</summary>
    void Join()
    {
        if (_called is not { } called || GameScene.Instance?.IsShow<UIRaiseHero>() == true) return;
        _called = null;
        if (_soBattleQuickDeploy.GetPower([called.Hero]) > called.Power && _soBattleQuickDeploy.GetFiveListHeroForNextFight() is var team && team.Contains(called.Hero))
            Send(team, Localisation.Get($"Hero_Name/{called.Hero}"));
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Hear<ChangeHeroLocationData>(EventID.AddHeroLocation, _ => Change());
        Hear<ChangeHeroLocationData>(EventID.RemoveHeroLocation, _ => Change());
        Hear(_evtBattleNextSuccess, Begin);
        Hear(_evtBattleRetry, Begin);
        Hear(_evtLineupDressed, Change);
        Hear(_evtHideView, _ => _hasChanged = true);
        Hear(Screen.WindowChanged, () => _hasChanged = true);
        Begin();
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        // While a team comes there is enough to do.
        if (BaseGameScene.Instance is { Arrivals.AreOver: false }) return;
        if (_hasChanged) _search = Look();
        if (_search?.MoveNext() == false) _search = null;
    }

    void Change() => (_sent, _hasChanged) = ("", true);

    /// <summary>Until there is something to say about this fight, nothing is left of what was said about another.</summary>
    void Begin()
    {
        Change();
        _help = null;
        _treasure.Active = _button.Active = _small.Active = _verdict.Active = false;
    }

    void Renew()
    {
        _search = null;
        for (var search = Look(); search.MoveNext();) { }
    }

    /// <summary>Looks for what would help; at last it shows what comes of it.</summary>
    IEnumerator<bool> Look()
    {
        _hasChanged = false;
        Join();
        var help = (LineupHelp?)null;
        foreach (var found in LineupHelp.Search(_soBattleQuickDeploy, isSettled: _sent.Length > 0))
        {
            help = found;
            yield return true;
        }
        Show(help);
    }

    void Show(LineupHelp? help)
    {
        _help = help;
        var (isEmpty, isLed) = (DataManager.Save.BattleLocation.IsEmptyAllSlot, TutorialManager.Instance.Save.CurTut == Lesson.FirstBattle);
        var odds = LineupHelp.Outlook;
        var isBehind = !isEmpty && Odds.AreBad(odds);
        // Who may well win isn't shouted at: the way into the fight is the brightest thing.
        var isCalm = !isEmpty && DataManager.Save.BattleMap.Defeats == 0 && !isBehind || help is { IsLittle: true };
        var isSure = help is null && !isEmpty && !isLed && _sent.Length == 0 && odds >= Odds.Good;
        // Somebody who speaks there needs the room.
        _treasure.Active = isSure && WidePage.IsWide && !Banter.IsHeard;
        _warn(isBehind, _treasure.Active);
        // Beside the heroes there is no room for what changes nothing.
        _tool.Active = !WidePage.IsWide || isEmpty || help?.Better is not null;
        (_button.Active, _small.Active, _verdict.Active) = (help is not null && !isCalm, help is not null && isCalm, !_treasure.Active && (help is null || isCalm));
        ShowSign(null);
        if (help is not null)
        {
            _button.Name = _small.Name = help.Name;
            (_face.Sprite, _offer.Text, _smallOffer.Text) = (help.Face, help.Text, help.Brief);
            _smallFace.Sprite = _face.Sprite;
            _prize.Object.Active = false;
            _text.Object.Fill(62, 0, Offer, 0);
            _text.Wrap = false;
            _text.Text = Localisation.Get(Odds.CostNobody(odds) ? "Battle/Ready" : "Battle/Surer");
            return;
        }
        _text.Wrap = true;
        _prize.Object.Active = isSure;
        _text.Object.Fill(62, 0, isSure ? Prizes : 0, 0);
        if (isSure)
        {
            var prize = FightRewards.Of(DataManager.Base.BattleMap.Level, _soGardenStat);
            _text.Text = _treasureName.Text = UISelectMapItem.WhoJoins(prize);
            if (_treasure.Active) _treasures.SetWithin([.. prize.Take(Best)], Field, Spread);
            else _prize.SetWithin([.. prize.Take(Best)], Prizes, Tile);
            return;
        }
        // Else the word above would seem to contradict both numbers.
        var edge = Odds.TellEdge(odds, Odds.Ours);
        _text.Text = isEmpty ? Localisation.Get("Battle/NobodySent")
            : _sent.Length > 0 ? Localisation.Get("Battle/IsIn", _sent)
            : isBehind ? Localisation.Get("Battle/StillTry")
            : isLed ? ""
            // Nobody who would do better was found.
            : edge.Length > 0 ? Odds.Edge(odds, Odds.Ours) < 0 ? Localisation.Get("Battle/StillBest", edge) : edge
            : HowTheyFight;
        if (isEmpty || _sent.Length > 0 || isBehind || isLed || edge.Length > 0) return;
        ShowSign(Feared);
    }

    /// <summary>Nobody on the field bears a name: whom the line is about is seen before it.</summary>
    void ShowSign(EnemyBattleEntity? who)
    {
        (_sign.Sprite, _sign.Color) = who is null ? (Sprites.Find("Sign/Info"), PanelParts.Soft) : (Sprites.Find("BattleEnemyAvatar", $"{who.EnemyId}"), Color.White);
        var size = who is null ? 46 : 92;
        _sign.Object.Size(size, size);
        if (who is not null) _text.Object.Fill(size + 16);
    }

    /// <summary>What one of those who wait can do, and what helps against it.</summary>
    internal static string HowTheyFight => Feared is { } enemy && Shapes.Get(enemy.SkillId) is { } skill ? WhatHelps(SkillKinds.WordOf(skill), Localisation.Get($"Enemy_Name/{enemy.EnemyId}")) : "";

    /// <summary>When to use a skill is of no use to whoever lets his heroes decide that.</summary>
    static string WhatHelps(string kind, string enemy)
    {
        var does = Localisation.Get("Battle/Against_" + kind, enemy);
        return DataManager.Save.BattleMap.IsAutoActiveSkill ? does : $"{does} {Localisation.Get("Battle/Answer_" + kind)}";
    }

    /// <summary>Helpers decide more than they look.</summary>
    static EnemyBattleEntity? Feared => DataManager.Base.BattleMap.Level.ListCompetitor.ConvertAll(static enemy => DataManager.Base.EnemyBattle.Enemy[enemy.EnemyId]).MaxBy(static enemy => enemy.Role == HeroBattleRole.Support);

    static SkillShapeTable Shapes => DataManager.Base.SkillShape;
}
