namespace Brindlemoor.Game;

/// <summary>All heroes who can fight, the strongest first. A tap sends them into the line-up and home again.</summary>
public class UIMainPreSelectHero : MonoEntity
{
    /// <summary>Knows whose line-up it is.</summary>
    internal Template _card = null!;
    internal ScrollView _scrollRect = null!;
    internal SceneObject _contentCard = null!;
    internal GridLayout _grid = null!;
    /// <summary>They say that the list goes on, up or down.</summary>
    internal SceneObject _back = null!, _more = null!;
    /// <summary>Faces of those who are sent, and whose cards come after the row in sight.</summary>
    internal Image[] _below = [];
    internal GridLayout _sent = null!;
    /// <summary>Of a single one there is the whole card, and of the next in the list while there is none.</summary>
    internal SceneObject _whole = null!;
    UIMainPreSelectHeroItem? _single;
    internal LocalisedLabel _txtHow = null!;
    const int Team = 5;
    SOBattleQuickDeploy _soBattleQuickDeploy = null!;
    Event _eventQuickDeploy = null!, _eventQuickDeploySuccess = null!, _evtNewHero = null!;
    Event<UIView> _evtHideView = null!;
    protected readonly List<UIMainPreSelectHeroItem> _uiInfoHeroCardItems = [];
    readonly List<SceneObject> _emptyCard = [];
    /// <summary>Further down the list: they come in the next frames, and nobody waits for them.</summary>
    readonly Queue<HeroBattleEntity> _waiting = [];
    bool _isDeploying;

    /// <summary>Makes room for them; it hears whether they are a single row.</summary>
    internal Action<bool> Alone
    {
        private get;
        set
        {
            field = value;
            if (_uiInfoHeroCardItems.Count > 0) value(LastRow == 0);
        }
    } = null!;

    /// <summary>How many stand side by side.</summary>
    internal int Columns
    {
        set
        {
            if (_grid.Columns == value) return;
            _grid.Columns = value;
            if (_uiInfoHeroCardItems.Count > 0) Renew();
        }
    }

    /// <summary>Reads everybody anew.</summary>
    public void SetupCard()
    {
        foreach (var card in _uiInfoHeroCardItems) card.Enter();
        if (_single != null) _single.Enter();
    }

    public void OnBack() => ShowRow(Row - 1);
    public void OnMore() => ShowRow(Row + 1);

    protected virtual List<HeroBattleEntity> GetHeroes() => _soBattleQuickDeploy.GetListHeroBattleSortByPower(true);

    int LastRow => (_uiInfoHeroCardItems.Count + _waiting.Count - 1) / _grid.Columns;
    /// <summary>A place is free, and nobody in sight could take it but whoever has just left it: the next who stay at home are shown.</summary>
    protected void ShowWhoComes(int left)
    {
        bool IsOffered(UIMainPreSelectHeroItem card) => !card.IsSelectedHero() && card.Row!.HeroId != left;
        if (_uiInfoHeroCardItems.Skip(Row * _grid.Columns).Take(_grid.Columns).Any(IsOffered)) return;
        if (_uiInfoHeroCardItems.FindIndex(IsOffered) is >= 0 and var first) ShowRow(first / _grid.Columns);
    }

    protected int Row => (int)MathF.Round((1 - _scrollRect.VerticalPosition) * LastRow);

    protected void TellHow(bool isFull) => TellHow(isFull ? "Battle/TapToGoHome" : "Battle/TapToSend");

    protected void TellHow(string how)
    {
        if (_txtHow.Key != how) _txtHow.Key = how;
    }

    void ShowRow(int row)
    {
        if (_scrollRect.Enabled && row >= 0 && row <= LastRow) _scrollRect.VerticalPosition = 1 - (float)row / LastRow;
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        InitHero(GetHeroes());
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        _scrollRect.VerticalPosition = 1;
        // Since the last time somebody may have joined.
        if (_uiInfoHeroCardItems.Count > 0) Renew();
        Hear<ChangeHeroLocationData>(EventID.AddHeroLocation, OnChange);
        Hear<ChangeHeroLocationData>(EventID.RemoveHeroLocation, OnChange);
        Hear(_eventQuickDeploy, () => _isDeploying = true);
        Hear(_eventQuickDeploySuccess, OnDeployed);
        Hear(_evtNewHero, Renew);
        Hear(_evtHideView, OnHideView);
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        if (_waiting.Count > 0) BringRow();
        (_back.Active, _more.Active) = (LastRow > 0 && Row > 0, Row < LastRow);
        if (_more.Active) ShowWhoIsBelow();
    }

    void ShowWhoIsBelow()
    {
        var shown = 0;
        HeroBattleEntity? last = null;
        // The way back stands in their place.
        for (var i = _back.Active ? _uiInfoHeroCardItems.Count : _grid.Columns; i < _uiInfoHeroCardItems.Count && shown < _below.Length; i++)
        {
            if (_uiInfoHeroCardItems[i] is var card && !card.IsSelectedHero()) continue;
            _below[shown++].Sprite = card._iconAvatar.Sprite;
            last = card.Row;
        }
        if (shown == 0 && !_back.Active && _uiInfoHeroCardItems.Count > _grid.Columns) last = _uiInfoHeroCardItems[_grid.Columns].Row;
        ShowWhole(shown < 2 ? last : null);
        for (var i = 0; i < _below.Length; i++) _below[i].Object.Parent!.Active = shown > 1 && i < shown;
    }

    void ShowWhole(HeroBattleEntity? row)
    {
        var wasShown = _whole.Active;
        _whole.Active = row is not null;
        if (row is null) return;
        if (_single == null) _single = Pool.Shared.Spawn(_card, _whole).Get<UIMainPreSelectHeroItem>()!;
        if (!wasShown || _single.Row != row || _single._boxDone.Active != _single.IsSelectedHero()) _single.InitData(Team, row);
    }

    /// <summary>The first row is always full.</summary>
    void InitHero(List<HeroBattleEntity> heroes)
    {
        foreach (var hero in heroes) _waiting.Enqueue(hero);
        BringRow();
        _scrollRect.VerticalPosition = 1;
        Alone(LastRow == 0);
        for (var i = heroes.Count; i < _grid.Columns; i++) _emptyCard.Add(Pool.Shared.Spawn(FighterCard.NoHero, _contentCard));
    }

    void BringRow()
    {
        for (var i = 0; i < Math.Max(Team, _grid.Columns) && _waiting.TryDequeue(out var hero); i++)
        {
            var card = Pool.Shared.Spawn(_card, _contentCard).Get<UIMainPreSelectHeroItem>()!;
            _uiInfoHeroCardItems.Add(card);
            card.InitData(_uiInfoHeroCardItems.Count - 1, hero);
        }
    }

    void Renew()
    {
        foreach (var card in _uiInfoHeroCardItems) Pool.Shared.Despawn(card.Object);
        foreach (var card in _emptyCard) Pool.Shared.Despawn(card);
        _uiInfoHeroCardItems.Clear();
        _emptyCard.Clear();
        _waiting.Clear();
        InitHero(GetHeroes());
        if (_single != null) _single.Enter();
    }

    void OnChange(ChangeHeroLocationData change) => Renew(change.HeroId);

    protected void Renew(int hero)
    {
        if (!_isDeploying) _uiInfoHeroCardItems.Find(card => card.Row!.HeroId == hero)?.Enter();
    }

    void OnDeployed()
    {
        _isDeploying = false;
        // The figures arrive in this frame, too: only who came or went is read anew.
        foreach (var card in _uiInfoHeroCardItems)
            if (card.IsSelectedHero() != card._boxDone.Active) card.Enter();
    }

    /// <summary>The player may have raised somebody meanwhile.</summary>
    void OnHideView(UIView view)
    {
        if (view is UIHeroDetailNormal) SetupCard();
    }
}

/// <summary>The same for the campaign.</summary>
public sealed class UIInfoHeroCard : UIMainPreSelectHero
{
    Event<int> _eventUnselectHero = null!;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Hear(_eventUnselectHero, ShowWhoComes);
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        TellHow(DataManager.Save.BattleLocation.IsMaxSlot);
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        _scrollRect.VerticalPosition = 1;
        // The card that the lesson points at stays where it is.
        TutorialManager.Instance.Check(Lesson.FirstBattle, 3, () => _scrollRect.Enabled = false).RegisterNext(Lesson.FirstBattle, 3, () => _scrollRect.Enabled = true);
    }
}
