using Brindlemoor.Game.Battle;

/// <summary>
/// Opens a chest or box: it drops in, then each tap lets a card fly out of it. Who taps while it moves makes it hurry. It gives
/// nothing: all of it belongs to the player already.
/// </summary>
[CallbackBase]
public abstract partial class UIOpenCards : UIView, IOpenView
{
    const float Fast = 20, PromptAfter = 1, BackSeconds = 0.3f;
    /// <summary>Whoever has seen a chest or a box opened wants to see only what is special in all others, for so many seconds: the list that follows tells the rest.</summary>
    const double Visit = 1200;
    protected const string Spawn = "Spawn", SpawnEpic = "Spawn_Epic";
    const string Drop = "Spawn_Close", Shake = "Shake", Attack = "Attack";

    static readonly RunStatic<double> BriefUntil = new();

    internal FigureGraphic _rig = null!, _rigCard = null!;
    internal Label _txtRewardRemaining = null!;
    /// <summary>What is opened here, and what the card's gift is good for.</summary>
    internal Label _txtTitle = null!, _txtUse = null!, _txtContinue = null!, _txtWear = null!;
    internal SceneObject _ribbon = null!, _btnContinue = null!, _objRemaining = null!, _objGlow = null!;
    internal SceneObject? _btnSkip;
    internal CardHero _hero = null!;
    internal GearSpread _spread = null!;
    /// <summary>Bears the gift's name, and holds what it is good for.</summary>
    internal Image _banner = null!;
    internal Image _groundContinue = null!;
    internal SceneObject _use = null!;
    /// <summary>Whoever could do with the gear has it on with one tap.</summary>
    internal SceneObject _btnWear = null!;
    /// <summary>The box with its light. It lands close by and makes room for the first card.</summary>
    internal SceneObject _box = null!;
    /// <summary>What lies on the card, and what is said about it.</summary>
    internal UIReward _rewardFx = null!, _rewardDesc = null!;
    internal ParticleGraphic _effSpawn = null!, _effAttack = null!, _effEpic = null!;
    readonly InvokeKey _invokeContinue = new(), _invokeEnd = new();
    Event _evtOpenChestNew = null!;
    Event<UIView> _evtHideView = null!;
    List<LootData> _cards = [];
    string _keyAnimSpawnCard = Spawn;
    int _traveler;
    bool _isClickAllowed, _isEnd;
    /// <summary>A tap while it still falls opens it as soon as it lies there.</summary>
    bool _isWanted;
    /// <summary>Usual gear lies there all at once: who has some already needs no card for each piece.</summary>
    bool _isSpread;

    /// <summary>How long the last card is held before a tap can close.</summary>
    protected virtual float EndSeconds => 0.4f;
    /// <summary>What was turned card by card to the last.</summary>
    internal IReadOnlyList<LootData> Seen => _traveler == _cards.Count ? _cards : [];
    protected LootData? Current => _traveler >= 0 && _traveler < _cards.Count ? _cards[_traveler] : null;

    protected override void Init()
    {
        base.Init();
        _rig.Skeleton.Signalled += OnBoxSignal;
        _rig.Skeleton.Completed += OnBoxComplete;
        _rigCard.Skeleton.Signalled += OnCardSignal;
    }

    public override void Show(object? data)
    {
        base.Show(data);
        (_cards, var skin) = Open(data!);
        if (_btnSkip is not { Active: false } && IsBrief(data!, _cards)) _cards = _cards.FindAll(IsFirstGear(_cards) ? static card => card.Data is GearData || IsSpecial(card) : IsSpecial);
        else BeBrief();
        if (_cards.Count == 0)
        {
            Hide();
            return;
        }
        _isSpread = _cards.Count > 1 && _cards.TrueForAll(static card => card.Data is GearData && !IsSpecial(card)) && !IsFirstGear(_cards);
        // Whoever asked for it needn't ask again where one tap shows all.
        (_traveler, _isClickAllowed, _isEnd, _isWanted) = (-1, false, false, _isSpread);
        _rigCard.Object.Active = _objGlow.Active = _objRemaining.Active = false;
        ClearCard();
        (_txtTitle.Text, _txtUse.Text) = (TitleOf(skin), Promise(_cards));
        _ribbon.Active = _txtTitle.Text.Length > 0;
        PlaceUse();
        _rig.Skin = _rig.Skeleton.Rig.HasSkin(skin) ? skin : "None";
        _box.Transform.LocalScale = new(Near, Near, 1);
        _rig.Skeleton.TimeScale = 1;
        _rig.Skeleton.SetAnimation(Drop, false, force: true);
        _invokeContinue.Register(Prompt, PromptAfter);
        Sound.Play("Popup_Open");
    }

    public override void Hide()
    {
        _invokeContinue.UnRegister();
        _invokeEnd.UnRegister();
        ClearCard();
        base.Hide();
    }

    /// <summary>A tap anywhere.</summary>
    public void OnClick()
    {
        if (!_isClickAllowed)
        {
            _rig.Skeleton.TimeScale = Fast;
            _isWanted |= _traveler < 0;
            return;
        }
        if (_traveler + 1 < _cards.Count || _isEnd) GoOn();
    }

    void GoOn()
    {
        _invokeContinue.UnRegister();
        if (_traveler >= 0) _evtOpenChestNew.Raise();
        var isFirst = _traveler < 0;
        _traveler = isFirst && _isSpread ? _cards.Count - 1 : _traveler + 1;
        if (_traveler == _cards.Count) Hide();
        else OpenCard(_cards[_traveler], isFirst);
    }

    /// <summary>What was in it, and in others that came with it, is told by the list that follows.</summary>
    public void OnSkip()
    {
        foreach (var open in Scenes.FindAll<UIOpenCards>())
            if (open.IsShow) open.Hide();
    }

    /// <summary>Only what is special has a card. All else is read in the list that follows.</summary>
    protected virtual bool IsBrief(object data, List<LootData> cards) => Time.RealNow < BriefUntil.Value;

    /// <summary>What gets a card, and how the box looks.</summary>
    protected abstract (List<LootData> Cards, string Skin) Open(object data);

    /// <summary>The colour of the card, and how it comes.</summary>
    protected abstract (string Skin, string Animation) Look(LootData card);

    protected virtual string TitleOf(string skin) => "";

    /// <summary>As the card is coloured.</summary>
    static readonly IReadOnlyDictionary<string, string> Banners = new Dictionary<string, string>
    {
        ["Skin_1"] = "Green", ["Skin_3"] = "Purple", ["Skin_4"] = "Yellow", ["Skin_6"] = "Green", ["Skin_7"] = "Purple", ["Skin_8"] = "Yellow", ["Skin_10"] = "Red", ["Skin_11"] = "Green",
    };

    /// <summary>From now on boxes show only what is special.</summary>
    internal static void BeBrief() => BriefUntil.Value = Time.RealNow + Visit;

    /// <summary>Not every week brings such a thing.</summary>
    protected static bool IsSpecial(LootData card) => card.Data is GearData { Rarity: >= GearRarity.Epic } || card.Data is HeroFragmentData hero && (hero.RarityShown() >= Rarity.Legend || UIHeroFragmentItem.HasJoined(hero));

    /// <summary>The player had none before.</summary>
    static bool IsFirstGear(List<LootData> cards) => DataManager.Save.Gear.GearCollect.Count <= cards.Where(static card => card.Data is GearData).Sum(static card => card.Value);

    /// <summary>The card lies there to be seen.</summary>
    protected virtual void OnOpened(LootData card) { }

    /// <summary>Whoever is on the card has a poster of his own. Once that was read the card has nothing left to say.</summary>
    protected void Present<V>(object who) where V : UIView
    {
        if (GameScene.Instance?.Show<V>(who) is not { IsShow: true } poster) return;
        poster.SetSorting(Canvas.Order + 10);
        Hear(_evtHideView, OnHidden);

        void OnHidden(UIView view)
        {
            if (view != poster) return;
            StopHearing(_evtHideView, OnHidden);
            if (IsShow) GoOn();
        }
    }

    void OpenCard(LootData card, bool isFirst)
    {
        Sound.Play("Btn_Click");
        _isClickAllowed = false;
        if (isFirst) _box.Transform.TweenScale(Far, BackSeconds).SetEase(Ease.OutCubic);
        if (_traveler == _cards.Count - 1) _invokeEnd.Register(() => _isEnd = true, EndSeconds);
        // The former card makes room with all that lay on it.
        _rigCard.Object.Active = false;
        ClearCard();
        _ribbon.Active = _isSpread;
        _txtUse.Text = "";
        (var skin, _keyAnimSpawnCard) = Look(card);
        (_rigCard.Skin, _rigCard.Color) = (skin, _isSpread ? Color.Clear : Color.White);
        _txtRewardRemaining.Text = Localisation.Get("Chest/Left", Gifts(_cards.Count - 1 - _traveler));
        _objRemaining.Active = _traveler < _cards.Count - 1;
        _rig.Skeleton.SetAnimation(isFirst ? Attack : Attack + "_Open", false, force: true);
    }

    void ClearCard()
    {
        _rewardFx.Clear();
        _rewardDesc.Clear();
        _hero.Set(null);
        _spread.Clear();
        _banner.Object.Active = _btnWear.Active = _btnContinue.Active = false;
    }

    void OnBoxSignal(Playing playing, string signal)
    {
        if (signal == "AudioOpenChest") Sound.Play("Chest_Open");
        if (signal != "attack") return;
        if (!playing.Name.StartsWith(Attack, StringComparison.Ordinal))
        {
            Sound.Play("Chest_Drop");
            _effSpawn.Play();
            return;
        }
        _effAttack.Play();
        _objGlow.Active = true;
        _rigCard.Object.Active = true;
        _rigCard.Skeleton.SetAnimation(_keyAnimSpawnCard, false, force: true, clear: true);
    }

    void OnBoxComplete(Playing playing)
    {
        if (playing.IsLoop) return;
        if (playing.Name == Drop) _rig.Skeleton.SetAnimation(Shake, true, force: true);
        else if (Current is { } card)
        {
            OnOpened(card);
            // An offer is there before the next tap.
            if (_hero.CanWear) Prompt();
            else _invokeContinue.Register(Prompt, PromptAfter);
        }
        AllowTaps();
    }

    void AllowTaps()
    {
        _rig.Skeleton.TimeScale = 1;
        _isClickAllowed = true;
        if (!_isWanted) return;
        _isWanted = false;
        OnClick();
    }

    void OnCardSignal(Playing playing, string signal)
    {
        if (Current is not { } card) return;
        if (_isSpread)
        {
            if (signal == "text_Card") ShowAll();
            return;
        }
        switch (signal)
        {
            case "text_Card":
                _hero.Set(card);
                _rewardFx.Set(card);
                PlaceGift(card);
                // He himself is no piece of him.
                if (card.Data is HeroFragmentData hero && _rewardFx.ListItems is [.., UIHeroFragmentItem face])
                {
                    var pieces = card.Value - (UIHeroFragmentItem.HasJoined(hero) ? 1 : 0);
                    if (pieces < 1) face.ShowFaceOnly();
                    else face.SetValue(pieces == 1 ? Localisation.Get("Hero/Piece") : Localisation.Get("Hero/Pieces", pieces.Show()));
                    // He has come in person.
                    if (!hero.IsRandom) (face.ImgIcon!.Enabled, face._piece!.Active) = (false, false);
                }
                else if (card.Data is GearData { Value: 1 }) _rewardFx.ListItems[^1].SetAmount("");
                Sound.Play(playing.Name == SpawnEpic ? "Card_Rare" : "Card");
                if (playing.Name == SpawnEpic) _effEpic.Play();
                break;
            case "text":
                _rewardDesc.Set(card);
                _banner.Sprite = Sprites.Find("Kit/Ribbon_" + Banners.GetValueOrDefault(_rigCard.Skin, "Blue"));
                _banner.Object.Active = true;
                if (IsSpecial(card) && playing.Name != SpawnEpic) _effEpic.Play();
                _txtUse.Text = UseOf(card);
                PlaceUse();
                break;
        }
    }

    void ShowAll()
    {
        _spread.Set(_cards);
        _txtUse.Text = _spread.Use;
        PlaceUse();
        Sound.Play("Card");
        _effEpic.Play();
    }

    /// <summary>Why one opens it.</summary>
    static string Promise(List<LootData> cards) => cards.Exists(static card => card.Data is HeroFragmentData) ? Localisation.Get("Chest/ForHeroes") : cards.Exists(static card => card.Data is GearData) ? Localisation.Get("Chest/ForGear") : "";

    string UseOf(LootData card) => card.Data switch
    {
        MaterialData good when UIHint.UseOf(good.Type) is { Length: > 0 } use => use,
        MaterialData good => Localisation.Get("Desc_Material/" + good.Type.ToIcon()),
        GearData { IsRandom: false } gear when _hero.Gain is { Length: > 0 } gain => gain,
        GearData { IsRandom: false } gear => GearText.Kind(gear),
        HeroFragmentData { IsRandom: false } pieces => PieceText.Full(pieces.Hero, pieces.Value),
        HeroFragmentData => Localisation.Get("Tooltip_Description/HeroFragmentDesc"),
        _ => "",
    };

    static string Gifts(int count) => count == 1 ? Localisation.Get("Chest/Gift") : Localisation.Get("Chest/Gifts", count);

    /// <summary>Who has looked long enough is told how to go on.</summary>
    void Prompt()
    {
        _btnContinue.Active = true;
        _btnWear.Active = _traveler >= 0 && !_isSpread && _hero.CanWear;
        _txtContinue.Text = Localisation.Get(_traveler < 0 ? "Tap to open" : _btnWear.Active ? "Continue" : "Tap to continue");
        _txtWear.Text = Localisation.Get("Gear/WearIt", _hero.Called);
        PlacePrompt();
    }

    /// <summary>He steps into the middle and has it on; what it brought him stays to be read.</summary>
    void OnWear()
    {
        var gain = _hero.Wear();
        _txtUse.Text = $"{Localisation.Get("Gear/Wears", _hero.Called, GearText.Name((GearData)Current!.Data!))}\n{gain}";
        PlaceUse();
        _rewardFx.Clear();
        _hero.Object.Rect.TweenAnchoredX(0, BackSeconds).SetEase(Ease.OutBack);
        Prompt();
        _effEpic.Play();
        Sound.Play("Upgrade_Tier");
    }
}
