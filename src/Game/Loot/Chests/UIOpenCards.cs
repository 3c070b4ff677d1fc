/// <summary>
/// Opens a chest or box: it drops in, and a tap lets the first card fly out of it. The others follow by themselves, or sooner with a
/// tap. Who taps while it moves makes it hurry. A small one only springs open. It gives nothing: all of it belongs to the player already.
/// </summary>
[CallbackBase]
public abstract partial class UIOpenCards : UIView, IOpenView
{
    const float Fast = 20, PromptAfter = 1, StepSeconds = 0.3f;
    /// <summary>So long a card lies there to be read, once its name has come.</summary>
    const float Reads = 1.4f;
    /// <summary>So long one sees a small one open.</summary>
    const float Glimpse = 0.35f;
    protected const string Spawn = "Spawn", SpawnEpic = "Spawn_Epic";
    const string Drop = "Spawn_Close", Shake = "Shake", Attack = "Attack";

    internal FigureGraphic _rig = null!, _rigCard = null!;
    internal Label _txtRewardRemaining = null!;
    internal SceneObject _btnContinue = null!, _objRemaining = null!, _objGlow = null!;
    internal SceneObject? _btnSkip;
    /// <summary>Bears the gift's name.</summary>
    internal Image _banner = null!;
    /// <summary>The box with its light. It lands close by and makes room for the first card.</summary>
    internal SceneObject _box = null!;
    internal CanvasGroup _seen = null!;
    /// <summary>What lies on the card, and what is said about it.</summary>
    internal UIReward _rewardFx = null!, _rewardDesc = null!;
    internal ParticleGraphic _effSpawn = null!, _effAttack = null!, _effEpic = null!;
    readonly InvokeKey _invokeContinue = new(), _invokeEnd = new(), _invokeNext = new();
    Event _evtOpenChestNew = null!;
    List<LootData> _cards = [];
    /// <summary>The one that lies there: the next comes a moment after the tap.</summary>
    LootData? _card;
    int _traveler;
    /// <summary>Until then one sees the victory that has brought it.</summary>
    float _begins;
    bool _isClickAllowed, _isTold, _isEnd, _isBrief;

    /// <summary>It only sprang open.</summary>
    internal bool IsBrief => _isBrief;

    /// <summary>How long the last card is held before a tap can close.</summary>
    protected virtual float EndSeconds => 0.4f;

    protected override void Init()
    {
        base.Init();
        _rig.Skeleton.Signalled += OnBoxSignal;
        _rig.Skeleton.Completed += OnBoxComplete;
        _rigCard.Skeleton.Signalled += OnCardSignal;
    }

    public override void Show(object? data)
    {
        _begins = GameScene.Instance?.GetEngine<FinalViewEngine>()?.Final switch
        {
            IGround ground => ground.SeenSeconds,
            UIOpenCards { _seen.Alpha: 0 } other => other._begins,
            _ => 0,
        };
        base.Show(data);
        (_cards, var skin) = Open(data!);
        // The list that follows tells of all that has no card.
        if (_cards.Count == 0)
        {
            Hide();
            return;
        }
        (_traveler, _isClickAllowed, _isEnd, _isBrief) = (-1, false, false, IsSmall(data!, _cards) && !_cards.Exists(card => Look(card).Animation == SpawnEpic));
        _rigCard.Object.Active = _objGlow.Active = _objRemaining.Active = _btnContinue.Active = false;
        ClearCard();
        _rig.Skin = _rig.Skeleton.Rig.HasSkin(skin) ? skin : "None";
        _box.Transform.LocalScale = new(Near, Near, 1);
        _seen.Alpha = _begins > 0 ? 0 : 1;
        if (_begins > 0) _invokeContinue.Register(Begin, _begins, Segment.RealtimeUpdate);
        else Begin();
    }

    void Begin()
    {
        _seen.Alpha = 1;
        _rig.Skeleton.TimeScale = 1;
        _rig.Skeleton.SetAnimation(Drop, false, force: true);
        if (!_isBrief) _invokeContinue.Register(() => _btnContinue.Active = true, PromptAfter);
        Sound.Play("Popup_Open");
    }

    public override void Hide()
    {
        _invokeContinue.UnRegister();
        _invokeEnd.UnRegister();
        _invokeNext.UnRegister();
        ClearCard();
        base.Hide();
    }

    /// <summary>A tap anywhere.</summary>
    public void OnClick()
    {
        // It was meant for the fight.
        if (_seen.Alpha == 0 || _traveler + 1 == _cards.Count && !_isEnd) return;
        if (!_isClickAllowed)
        {
            _rig.Skeleton.TimeScale = Fast;
            return;
        }
        Sound.Play("Btn_Click");
        GoOn();
    }

    void GoOn()
    {
        _invokeNext.UnRegister();
        if (_card is { } former && !_isTold)
        {
            _rewardFx.Set(former);
            Tell(former);
        }
        _evtOpenChestNew.Raise();
        _traveler++;
        if (_traveler == _cards.Count) Hide();
        else OpenCard();
    }

    public void OnSkip() => Hide();

    /// <summary>What gets a card, and how the box looks.</summary>
    protected abstract (List<LootData> Cards, string Skin) Open(object data);

    /// <summary>There are many of them, and nothing in it is worth a card of its own: the list that follows tells what it was.</summary>
    protected virtual bool IsSmall(object data, List<LootData> cards) => false;

    /// <summary>The colour of the card, and how it comes.</summary>
    protected abstract (string Skin, string Animation) Look(LootData card);

    /// <summary>The card lies there to be seen.</summary>
    protected virtual void OnOpened(LootData card) { }

    /// <summary>Whoever is on the card has a poster of his own.</summary>
    protected void Present<V>(object who) where V : UIView => GameScene.Instance?.Show<V>(who)?.SetSorting(Canvas.Order + 10);

    void OpenCard()
    {
        _isClickAllowed = false;
        if (_traveler == 0) _box.Transform.TweenScale(Far, StepSeconds).SetEase(Ease.OutCubic);
        if (_traveler == _cards.Count - 1) _invokeEnd.Register(() => _isEnd = true, EndSeconds);
        ShowRemaining();
        _rig.Skeleton.SetAnimation(_traveler == 0 ? Attack : Attack + "_Open", false, force: true);
    }

    void ShowRemaining()
    {
        var left = _cards.Count - 1 - _traveler;
        _objRemaining.Active = left > 0;
        _txtRewardRemaining.Text = Localisation.Get("Chest/Left", left == 1 ? Localisation.Get("Chest/Gift") : Localisation.Get("Chest/Gifts", left));
    }

    void ClearCard()
    {
        (_card, _isTold) = (null, false);
        _rewardFx.Clear();
        _rewardDesc.Clear();
        _banner.Object.Active = false;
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
        if (_isBrief)
        {
            _invokeNext.Register(Hide, Glimpse);
            return;
        }
        ClearCard();
        _card = _cards[_traveler];
        (_rigCard.Skin, var animation) = Look(_card);
        _objGlow.Active = _rigCard.Object.Active = true;
        _rigCard.Skeleton.SetAnimation(animation, false, force: true, clear: true);
    }

    void OnBoxComplete(Playing playing)
    {
        if (playing.IsLoop) return;
        if (_isBrief)
        {
            if (playing.Name == Drop) _rig.Skeleton.SetAnimation(Attack, false, force: true);
            return;
        }
        if (playing.Name == Drop)
        {
            _rig.Skeleton.SetAnimation(Shake, true, force: true);
            ShowRemaining();
        }
        else if (_card is { } card) OnOpened(card);
        _rig.Skeleton.TimeScale = 1;
        _isClickAllowed = true;
        Await();
    }

    /// <summary>The box is ready for the next card, and this one can be read.</summary>
    void Await()
    {
        if (_isClickAllowed && _isTold && !IsGreat) _invokeNext.Register(GoOnUnasked, Reads);
    }

    private protected void GoOnSoon() => _invokeNext.Register(GoOnUnasked, 0.01f, Segment.RealtimeUpdate);

    /// <summary>Whoever has met a new hero meanwhile goes on himself.</summary>
    void GoOnUnasked()
    {
        if (GameScene.Instance?.GetEngine<FinalViewEngine>()?.Final == this) GoOn();
    }

    void OnCardSignal(Playing playing, string signal)
    {
        if (_card is not { } card || _isTold) return;
        if (signal == "text")
        {
            Tell(card);
            Await();
        }
        if (signal != "text_Card") return;
        _rewardFx.Set(card);
        Sound.Play(playing.Name == SpawnEpic ? "Card_Rare" : "Card");
        if (playing.Name == SpawnEpic) _effEpic.Play();
    }

    string Ribbon => Banners.GetValueOrDefault(_rigCard.Skin, "Blue");
    /// <summary>The player looks at it as long as he likes.</summary>
    bool IsGreat => Ribbon is "Yellow" or "Red";

    void Tell(LootData card)
    {
        _isTold = true;
        _rewardDesc.Set(card);
        _banner.Sprite = Sprites.Find("Kit/Ribbon_" + Ribbon);
        _banner.Object.Active = true;
    }

    /// <summary>As the card is coloured.</summary>
    static readonly IReadOnlyDictionary<string, string> Banners = new Dictionary<string, string>
    {
        ["Skin_1"] = "Green", ["Skin_3"] = "Purple", ["Skin_4"] = "Yellow", ["Skin_5"] = "Green", ["Skin_7"] = "Purple", ["Skin_8"] = "Yellow", ["Skin_10"] = "Red", ["Skin_11"] = "Green",
    };
}
