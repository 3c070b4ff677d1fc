namespace Brindlemoor.Game;

/// <summary>
/// What a hero's next level costs, with the button that raises him level by level while it is held. Where a star is due first,
/// it leads there.
/// </summary>
public sealed class UILevelUpHero : MonoEntity
{
    /// <summary>Seconds, more than there are between two levels.</summary>
    const float Longer = 0.5f;
    /// <summary>Of the elixir that there is, so much goes at once to somebody who doesn't fight.</summary>
    const double AtHome = 0.25;
    /// <summary>And so much to a friend of the garden, where a level more is a small thing: one sees how small before much is spent.</summary>
    const double InGarden = 0.1;
    /// <summary>And so much to anybody, unless it is only enough for a few levels.</summary>
    const double AtOnce = 0.5;
    const int Few = 5;
    /// <summary>The large button with its price, or beside what the star takes.</summary>
    const float Wide = 632, Due = 500, High = 136;
    /// <summary>Of the two ways on one is loud; the other one beside it isn't.</summary>
    const float Narrow = 348, Between = 16, PriceWidth = 220;
    const string Loud = "Green_Large", Quiet = "Blue_Large";
    /// <summary>What he lacks for a star stands above the buttons.</summary>
    const float Foot = 7;

    internal ButtonLongPressListener btnLevelUp = null!;
    internal Image btnStarUp = null!, _starSign = null!;
    internal SceneObject _starPrice = null!, requirementContainer = null!, levelUpNotifi = null!;
    internal List<UIRequireMaterial> _costs = [];
    internal UIRequireMaterial _starGood = null!;
    internal UIRequireHeroFragment _fragments = null!;
    internal Label _pieces = null!, _due = null!;
    internal Label _star = null!;
    /// <summary>
    /// Says that the button can be held, while there is elixir for more than a few levels, what the last one leaves, or that another press goes on.
    /// </summary>
    internal LocalisedLabel _hold = null!;
    /// <summary>What the next level brings.</summary>
    internal Label _gain = null!;
    /// <summary>What they have cost, while the button is held and until one has read it.</summary>
    internal LevelGain _spent = null!;
    internal UIHighLightFx _highLightFx = null!;
    SOLevelUpHeroNormal levelUpHero = null!;
    Hero _hero = null!;
    /// <summary>The level when the button was pressed, and as many as it gives at most.</summary>
    int _levelCache, _atOnce;
    /// <summary>How much elixir there was, and whether he was too weak for the team.</summary>
    double _elixir;
    bool _wasWeaker;
    /// <summary>Of whom the player has been told that he isn't in the team: whoever presses again means it.</summary>
    Hero? _told;
    /// <summary>Why the last hold ended though there is elixir. It stands on the button until the next press.</summary>
    string? _why;
    bool _isPaying;

    static TutorialManager Lessons => TutorialManager.Instance;
    HeroSave Save => _hero.HeroSave!;
    /// <summary>This star's levels are done, and there is another one.</summary>
    internal bool IsStarDue => Save.IsReachedLevelCapacity && !Save.IsReachedStarCapacity;

    public void GenerateUI(Hero hero)
    {
        if (_hero != hero)
        {
            _spent.Forget();
            _why = null;
        }
        _hero = hero;
        UpgradeVisualData();
    }

    public void HighLight() => _highLightFx.HighLight();
    public void UnHighLight() => _highLightFx.Clear();

    /// <summary>Also for who wants a star before it is due.</summary>
    public void OpenUIStarUpHero()
    {
        if (!Save.IsReachedStarCapacity) GameScene.Instance?.Show<UIStarUpHero>(_hero);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        btnLevelUp.Set(OnUpgradeButtonClick, ConditionLevelUp, OnPress, UpgradeExit);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Hear<MaterialType>(EventID.MaterialChange, OnMaterialChange);
        Hear<int>(EventID.ChangeHeroFragment, OnFragmentChange);
    }

    void OnPress() => (_levelCache, _atOnce, _elixir, _wasWeaker, _why) = (Save.Level, LevelsAtOnce, Elixir, IsWeaker, null);

    double Elixir => _hero.GetLevelUpMatsReq() is [var price, ..] ? price.Save.Value : 0;
    /// <summary>Whom the player sends into today's raid isn't left at home.</summary>
    bool IsWeaker => HeroRise.OverTeam(_hero) is { Goes: null } && !DataManager.Save.BossRaid.ContainHeroSave(_hero.HeroEntity!.Id);

    /// <summary>A hold too long would leave nothing for those who fight. It also ends where he has become strong enough to be one of them.</summary>
    bool IsEnoughForNow => _wasWeaker && (!IsWeaker || _told != _hero && Elixir < _elixir * (1 - AtHome));

    /// <summary>Each press stops in time: a thumb that rests a little longer would take all.</summary>
    int LevelsAtOnce => IsNewFriend ? Math.Max(1, _hero.CountLevelsWithinReach(InGarden))
        : _hero.CountLevelsWithinReach() is var all && all <= Few ? all : _hero.CountLevelsWithinReach(AtOnce);

    bool IsSpent => Save.Level - _levelCache >= _atOnce;

    bool IsNewFriend => _hero.Fighter is null && _told != _hero;

    void UpgradeVisualData()
    {
        var price = _hero.GetLevelUpMatsReq();
        var (isStarDue, isEnough) = (IsStarDue, price.IsEnough());
        if (isStarDue || !isEnough) _why = null;
        (_starPrice.Active, requirementContainer.Active) = (isStarDue, !isStarDue);
        if (isStarDue)
        {
            _fragments.Set(new HeroFragmentData { Hero = _hero.HeroData.HeroId, Rarity = _hero.HeroEntity!.Rarity, Value = _hero.StarUpEntity.FragmentRequirement });
            _starGood.Object.Active = _hero.StarUpEntity.MaterialRequirement is [_, ..];
            if (_hero.StarUpEntity.MaterialRequirement is [var good, ..]) _starGood.Set(good);
        }
        for (var i = 0; i < _costs.Count; i++)
        {
            _costs[i].Object.Active = i < price.Count;
            if (i < price.Count) _costs[i].Set(price[i]);
        }
        btnLevelUp.SetKeyButton(isStarDue ? _hero.IsStarUpgradable() ? "Hero/CardStar" : "Hero/Star" : isEnough ? "Level Up!" : "Get More");
        // It is quiet as long as it would help nobody, even if it could be had.
        var hasStar = HeroQuestions.IsWorthStar(_hero);
        btnLevelUp.spActive = Sprites.Find($"Kit/Button_{(isStarDue == hasStar && (isStarDue || HeroQuestions.IsUseful(_hero)) ? Loud : Quiet)}");
        btnLevelUp.SetActive(isStarDue || isEnough);
        btnLevelUp.image!.Sprite = isStarDue || isEnough ? btnLevelUp.spActive : btnLevelUp.spInActive;
        if (!isEnough || isStarDue) btnLevelUp.Kill();
        // The large button leads there, too.
        btnStarUp.Object.Active = !isStarDue;
        btnStarUp.IsGrey = Save.IsReachedStarCapacity;
        Arrange(isStarDue, isEnough && price is [var elixir] ? elixir : null);
        ShowStar(hasStar);
    }

    /// <summary>The button for levels lies on the left and begins at the same place, also when it leads to a star that is due.</summary>
    /// <param name="paid">What the next level takes, if it is there.</param>
    void Arrange(bool isStarDue, MaterialData? paid)
    {
        btnLevelUp.Object.Size(isStarDue ? Due : Wide, High);
        // In the garden it says what the next hold gives.
        var isStopped = _why is not null && _hero.Fighter is not null;
        var isLast = !isStopped && paid is not null && _hero.CountLevelsWithinReach() <= 1;
        _hold.Object.Active = !isStarDue && (isStopped || paid is not null && (isLast || LevelsAtOnce > Few && !IsNewFriend));
        _hold.Arguments = [isLast ? Math.Floor(paid!.Save.Value - paid.Value).Show() : LevelsAtOnce];
        // Whoever is too weak for the team rises until he isn't.
        _hold.Key = isStopped ? "Hero/PressAgain" : isLast ? "Hero/Leaves" : IsWeaker && _told != _hero ? "Hero/HoldButton" : "Hero/HoldLevels";
        _gain.Object.Active = !isStarDue && !Save.IsReachedLevelCapacity;
        if (_gain.Object.Active) _gain.Text = GainOfLevel();
        btnLevelUp._nameButton!.Object.Fill(18, _gain.Object.Active ? 50 : 20, isStarDue ? 18 : PriceWidth + 36, 10);
        requirementContainer.At(Align.MiddleRight, -28, _hold.Object.Active ? 24 : 5);
    }

    /// <summary>Whoever has opened the wrong page sees it before he pays.</summary>
    string GainOfLevel() => _why ?? (_hero.Fighter is null ? GardenGift.OfLevel(_hero)
        : _hero.IsTaught(Save.Level) ? Localisation.Get("Hero/Taught", DataManager.Save.BattleLocation.LevelOfAll + 1)
        : IsWeaker && (_told == _hero || !HeroQuestions.IsUseful(_hero)) ? Localisation.Get("Hero/NotInTeam") : Localisation.Get("Hero/Stronger", HeroRise.Of(Save, levels: 1).Show()));

    /// <summary>What his next star waits for. It only shines when it can be had.</summary>
    void ShowStar(bool hasStar)
    {
        levelUpNotifi.Active = hasStar;
        btnStarUp.Object.Repaint(hasStar ? Loud : Quiet);
        // It is given in the window to which this leads.
        var tier = Math.Min((Save.Star + 1) / UIHeroStars.Milestone, UIHeroStars.LastTier);
        _starSign.Sprite = Sprites.Find("HeroStar", $"Tier{tier}");
        // Whoever has all the golden ones wonders what could be next.
        _star.Text = Localisation.Get(hasStar ? "Hero/CardStar" : tier == 1 ? "Hero/StarPink" : "Hero/Star");
        if (Save.IsReachedStarCapacity)
        {
            _pieces.Text = "";
            return;
        }
        var lack = StarLack.Of(_hero);
        _pieces.Text = !lack.IsNone ? WaitsFor(lack) : hasStar && UIStarUpHero.GainOf(_hero) is { Length: > 0 } gain ? gain : Localisation.Get("Hero/StarIsHere");
        if (IsStarDue) _due.Text = lack.IsNone ? Localisation.Get("Hero/DueStar") : Localisation.Get("Hero/DueGood", lack.Tell());
    }

    /// <summary>Beside the elixir there is only room for signs.</summary>
    string WaitsFor(StarLack lack)
    {
        var pieces = $"{Math.Floor(Save.Fragment)}/{_hero.StarUpEntity.FragmentRequirement}";
        return lack.Good is not { } good ? Localisation.Get("Hero/Pieces", pieces)
            : $"{(lack.Pieces > 0 ? $"<sprite name=Sign/Puzzle>{pieces} " : "")}<sprite name=Material/{good.Type.ToIcon()}>{Math.Floor(good.Save.Value).Show()}/{good.Value.Show()}";
    }

    bool ConditionLevelUp()
    {
        if (IsEnoughForNow)
        {
            _why = Localisation.Get(IsWeaker ? "Hero/NotInTeam" : "Hero/StrongEnough");
            if (IsWeaker) _told = _hero;
            return false;
        }
        var refusal = levelUpHero.CanLevelUp(_hero.HeroData.HeroId);
        if (refusal.Length == 0)
        {
            _why = WhyEnough();
            return _why is null;
        }
        var told = refusal == SOLevelUpHero.TooDear ? null : GameScene.Instance?.View<UIToast>()?.Show(refusal, ToastType.Normal);
        if (IsStarDue)
        {
            // The star's window says the same, and would lie under the message.
            told?.End();
            OpenUIStarUpHero();
        }
        else if (IsLessonDone()) Lessons.Next(Lesson.WimsPlace, 4);
        else if (!Save.IsReachedLevelCapacity) GetMore.ForLevel(_hero);
        return false;
    }

    /// <summary>Why a hold ends though there is elixir for more.</summary>
    string? WhyEnough()
    {
        if (!IsSpent || Lessons.Save.CurTut == Lesson.WimsPlace) return null;
        var why = IsNewFriend ? GardenGift.OfLevel(_hero) : Localisation.Get("Hero/HalfLeft");
        _told = _hero;
        return why;
    }

    void OnUpgradeButtonClick()
    {
        DataManager.Save.Postpone(Longer);
        // Price and level change together; the panel is written anew once, when the hero has risen.
        _isPaying = true;
        var (had, price) = (Elixir, _hero.GetLevelUpMatsReq());
        levelUpHero.LevelUp(_hero.HeroData.HeroId);
        _isPaying = false;
        if (price is [var paid, ..]) _spent.Tell(had, had - paid.Value, static spent => $"-{spent.Show()}");
        if (IsLessonDone()) Lessons.Next(Lesson.WimsPlace, 4);
    }

    void UpgradeExit()
    {
        if (_levelCache != Save.Level)
        {
            _levelCache = Save.Level;
            DataManager.Save.PostponeToNextFrame();
            levelUpHero.SaveLevelUp();
        }
        // What refused to raise him looks as before: it leads on to what is missing.
        UpgradeVisualData();
    }

    bool IsLessonDone()
    {
        var config = DataManager.Live.Config;
        return Lessons.Save.CurTut == Lesson.WimsPlace && _hero.HeroData.HeroId == config.Tutorial_HeroIdHero && Save.Level >= config.Tutorial_LevelHeroInUpgradeTut;
    }

    void OnMaterialChange(MaterialType type)
    {
        if (_isPaying || _hero is null) return;
        var isElixir = _hero.GetLevelUpMatsReq().Exists(good => good.Type == type);
        // What was said of the rest is no longer true.
        if (isElixir) _why = null;
        if (isElixir || UIStarUpHero.Takes(_hero, type)) UpgradeVisualData();
    }

    void OnFragmentChange(int heroId)
    {
        if (_hero is not null && heroId == _hero.HeroData.HeroId) UpgradeVisualData();
    }

    internal static SceneObject Build(out UILevelUpHero panel)
    {
        var made = panel = new UILevelUpHero();
        var costs = Ui.Column(6).Keep(out made.requirementContainer);
        for (var i = 0; i < 2; i++)
        {
            costs.With(PriceParts.Tag(out var cost, PriceWidth));
            made._costs.Add(cost);
        }
        var hold = made.btnLevelUp = new ButtonLongPressListener { spActive = Sprites.Find("Kit/Button_Green_Large"), spInActive = Sprites.Find("Kit/Button_Blue_Large"),
            _nameButtonKey = "Level Up!" };
        var button = Ui.Picture("Kit/Button_Green_Large", "LevelUp").Size(Wide, High).Set<Image>(face => hold.image = face).With(hold, new Button())
            .With(Ui.Text("", 46).Set<Label>(name => (hold._nameButton, name.MinSize) = (name, 24)),
                Ui.Text("", 32).Keep(out made._gain).Set<Label>(static text => text.MinSize = 24).Fill(18, 20, PriceWidth + 36, 78),
                Ui.Term("Hero/HoldButton", 26).Set<LocalisedLabel>(text => (made._hold, text.MinSize) = (text, 20)).At(Align.LowerRight, -28, 18).Size(PriceWidth, 34),
                costs.At(Align.MiddleRight, -28, 5));
        made._highLightFx = PanelParts.Pulsing(button);
        var star = Ui.Button(Quiet, Ui.Box("Star").With(Ui.Picture("HeroStar/Tier0").Keep(out made._starSign).Size(84, 84).At(Align.MiddleLeft, 20, 5),
            Ui.Text("", 36).Keep(out made._star).Set<Label>(static text => (text.MinSize, text.Align) = (26, TextAlign.Start)).Fill(116, 68, 24, 18),
            Ui.Text("", 32).Keep(out made._pieces).Set<Label>(static text => (text.MinSize, text.Align) = (22, TextAlign.Start)).Fill(116, 26, 24, 72)),
            made.OpenUIStarUpHero).Size(Narrow, High).Named("StarUp")
            .With(Kit.Badge().Keep(out made.levelUpNotifi)).Set<Image>(face => made.btnStarUp = face);
        var pieces = Ui.Row(12, PriceParts.Require(out made._fragments, 226), PriceParts.Require(out made._starGood, 226));
        return Ui.Box("LevelUpPanel", made).With(
            Ui.Box("Due").Keep(out made._starPrice).With(
                Ui.Text("", 46, ink: true).Keep(out made._due).Set<Label>(static text => text.MinSize = 28).Stretch(Align.UpperCenter, 62),
                pieces.At(Align.LowerRight, -4, 33)),
            button.At(Align.LowerLeft, 0, Foot), star.At(Align.LowerRight, 0, Foot));
    }
}
