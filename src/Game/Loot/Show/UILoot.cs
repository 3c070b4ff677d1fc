/// <summary>
/// Celebrates what the player was given, one thing after another. It closes only when everything has been seen,
/// or when the player doesn't want to wait.
/// </summary>
public sealed partial class UILoot : UIView
{
    const float ScrollSeconds = 0.4f, Newcomer = 1.2f;
    /// <summary>The hand that opened a chest still taps in the same place: so many seconds pass before there is a button.</summary>
    const float Look = 1;
    /// <summary>Nor does a tap too many go to what lies behind that button.</summary>
    const double Late = 0.4;
    internal const float CellHeight = 390, Gap = 30;

    internal UIReward _reward = null!;
    internal SceneObject _btnContinue = null!, _btnSkip = null!;
    internal ScrollView _scroll = null!;
    internal RectTransform _container = null!;
    internal GridLayout _grid = null!;
    internal ParticleGraphic _confetti = null!;
    internal Label _title = null!, _word = null!;
    readonly InvokeKey _invokeContinue = new(), _invokeSkipActive = new();
    Tween? _tween;
    readonly List<SceneObject> _cards = [], _newcomers = [];
    int _mul, _row;
    List<LootPile> _piles = [];

    /// <summary>The chests that all this was in, the finest kind first.</summary>
    internal IReadOnlyList<OpenedBox> Opened { private get; set; } = [];

    public override void Show(object? data)
    {
        base.Show(data);
        _piles = LootPile.Of(((IEnumerable<LootData>?)data).Merge().SelectMany(SkinWorth.Once).Merge().AfterCheckShow().Where(static loot => LootIcons.Large.Find(loot.Type) is not null));
        _btnContinue.Active = _btnSkip.Active = false;
        var chests = Opened.Sum(static chest => chest.Count);
        (_title.Text, _word.Text) = (Localisation.Get("Reward/Title"), chests > 1 ? Localisation.Get("Reward/FromChests", chests) : "");
        if (_piles.Count == 0)
        {
            Close();
            return;
        }
        GameScene.Instance?.View<UIToast>()?.EndRibbons();
        StartList();
        foreach (var (chest, box) in _chests.Zip(Opened)) chest.Show(box);
        _reward.AddRewardEvent = OnAdded;
        _reward.Set(_piles.Select(static pile => pile.Front));
        _invokeContinue.Register(ShowContinue, Math.Max(Look, _reward.Motion * _piles.Count), Segment.RealtimeUpdate);
        _invokeSkipActive.Register(() => _btnSkip.Active = !_btnContinue.Active, Look, Segment.RealtimeUpdate);
        _confetti.Play();
    }

    /// <summary>Says what is celebrated, with a fanfare. A second line stands below the ribbon.</summary>
    internal void Call(string feast)
    {
        // Who comes is told when he is unveiled, and not by the name of what brought him.
        if (!_piles.Exists(pile => pile is { IsNewHero: true, Front.Data: HeroFragmentData who } && feast == Localisation.Get($"Hero_Name/{who.Hero}")))
            (_title.Text, _word.Text) = feast.Split('\n') is [var title, var word] ? (title, word) : (feast, _word.Text);
        Sound.Play("Win");
    }

    public void OnSkip()
    {
        _reward.ForceComplete();
        ShowContinue();
        Taps.Shared.DeafUntil = Time.RealNow + Late;
    }

    public override void Hide()
    {
        if (_btnContinue.Active) Close();
    }

    /// <summary>Whoever is led elsewhere doesn't wait for the rest of the show.</summary>
    public override void ForceHide() => ShowContinue();

    void Close()
    {
        _invokeContinue.UnRegister();
        _invokeSkipActive.UnRegister();
        _tween?.Kill();
        _reward.AddRewardEvent = null;
        foreach (var card in _cards) Pool.Shared.Despawn(card);
        _cards.Clear();
        // The next who has this tile may be an old friend.
        foreach (var face in _newcomers)
        {
            Tweens.KillWithin(face);
            (face.Transform.LocalScale, face.Rect.AnchoredPosition) = (Vector3.One, Vector2.Zero);
        }
        _newcomers.Clear();
        Opened = [];
        _reward.Clear();
        if (_piles.Count > 0) Taps.Shared.DeafUntil = Time.RealNow + Late;
        base.Hide();
    }

    void ShowContinue()
    {
        _invokeContinue.UnRegister();
        _invokeSkipActive.UnRegister();
        _btnSkip.Active = false;
        _btnContinue.Active = true;
        if (_row <= RowsSeen) return;
        // The best stand at the top.
        _tween?.Kill();
        _tween = _container.TweenAnchoredY(0, ScrollSeconds).SetRealTime();
        _scroll.Enabled = true;
    }

    void StartList()
    {
        _mul = -1;
        _tween?.Kill();
        Arrange();
        _scroll.VerticalPosition = 1;
        _scroll.Enabled = false;
    }

    /// <summary>The window has another shape now: what had been seen at once may need the finger.</summary>
    void Reshape()
    {
        StartList();
        foreach (var (i, icon) in _reward.ListItems.Index())
        {
            icon.Object.SetParent(i < Lead ? _best[i] : _grid.Object, keepWorld: false);
            (icon.Object.SiblingIndex, icon.Object.Rect.AnchoredPosition) = (i < Lead ? 0 : i - Lead, Vector2.Zero);
            ShortenWords(icon, i);
        }
        _scroll.Enabled = _row > RowsSeen;
    }

    /// <summary>Only of the best there is more to tell than their names.</summary>
    void ShortenWords(UILootItem icon, int place)
    {
        if (Lead > 0 && place >= Lead && icon._txtUse is { } use) use.Text = "";
    }

    /// <summary>A sound for each, and the list follows the newest row.</summary>
    void OnAdded(int count)
    {
        var pile = _piles[count - 1];
        _cards.AddRange(pile.Spread(_reward.ListItems[^1]));
        ShortenWords(_reward.ListItems[^1], count - 1);
        if (_reward.ListItems[^1] is UIHeroFragmentItem hero && pile.IsNewHero)
        {
            // Behind the newcomers' posters there is nothing left to be kept, and an offer has named him.
            if (hero.Save is { IsAwaited: true, CameFrom: not Location.Purchase } && GameScene.Instance?.IsShow<UINewHero>() != true) hero.KeepSecret();
            else hero.TellIfJoined();
            // The words below him stay where they are.
            var face = hero.Object.Find("Thing")!;
            _newcomers.Add(face);
            face.Transform.TweenScale(Newcomer, 0.3f).SetDelay(0.4f).SetEase(Ease.OutBack).SetRealTime();
            face.Rect.TweenAnchoredY(face.Rect.Size.Y * (Newcomer - 1), 0.3f).SetDelay(0.4f).SetEase(Ease.OutBack).SetRealTime();
        }
        Sound.Play(_reward.ListItems[^1].Type == LootType.Material ? "Coin" : "Star");
        var step = (count - Lead - RowsSeen * _grid.Columns + _grid.Columns - 1) / _grid.Columns;
        if (step <= 0 || step == _mul || _btnContinue.Active) return;
        _mul = step;
        _tween?.Kill();
        _tween = _container.TweenAnchoredY(step * (CellHeight + Gap), ScrollSeconds).SetRealTime().OnComplete(() => _scroll.Enabled = _mul + RowsSeen >= _row);
    }
}
