/*
 * Lists the garden's friends as cards, lets the player wake them or open their details, and marks
 * the one whose next pieces can be won soonest. The collection makes one item for each garden hero
 * and passes its own Enter and Exit on to them. Events then keep things current: the collection
 * sorts again, while each item and its helper engines repaint only for their own hero's id. What
 * can be done for a hero is asked of HeroQuestions, and the hero's save is the state they share.
 */
using Brindlemoor.Game;

/// <summary>The friends of the garden below a look at them: who is awake, and who waits for what.</summary>
public sealed class UIMysticGarden : UIView<UIMysticGarden>, IMainWindow
{
    SOCameraFocusConstruction _focusConstruction = null!;

    protected override UIMysticGarden Main => this;

    public override void Hide()
    {
        base.Hide();
        _focusConstruction.Release();
    }
}

/// <summary>The list. Whoever can be woken stands at its top, then whoever is farthest.</summary>
public sealed class UIMysticGardenCollection : MonoEngine<UIMysticGarden>
{
    internal SceneObject _content = null!, _battles = null!;
    internal ScrollView _scroll = null!;
    SOHero _heroes = null!;
    Event<int> _evtCollectHero = null!, _evtLevelUpHero = null!;
    /// <summary>
    /// Held from the bottom of the screen to the top, so the last entry is the card seen first.
    /// </summary>
    List<UIMysticGardenItem> _items = [];

    public IReadOnlyList<UIMysticGardenItem> Items => _items;

    public override void Init(UIMysticGarden view)
    {
        foreach (var id in (int[])[.. _heroes.CollectedHeroes, .. _heroes.ToBeCollectedHeroes]) CreateItem(_heroes.Get(id)!);
    }

    public override void Enter()
    {
        // Sorted before the cards slide in, because the time each takes follows from its place. Of
        // four, the lowest card (i = 0) takes 1.2 and the topmost (i = 3) 0.45, so the top is
        // settled first. Without the cast to float the division would give 0 for all.
        Sort();
        foreach (var (i, item) in _items.Index())
        {
            item.Enter();
            item.ShowMotion(1 - (float)i / _items.Count + 0.2f);
        }
        _content.Rect.AnchoredPosition = _content.Rect.AnchoredPosition with { Y = 0 };
        Hear(_evtCollectHero, OnChange);
        Hear(_evtLevelUpHero, OnChange);
    }

    public override void Exit()
    {
        foreach (var item in _items) item.Exit();
        base.Exit();
    }

    public void PointOut(int friend)
    {
        if (_items.Find(item => item.Hero.HeroEntity!.Id == friend) is { } found) _scroll.ScrollTo(found.Object.Rect);
    }

    void CreateItem(Hero hero)
    {
        // Lets only garden friends into the list, which is why the rest of the class may rely on
        // HeroEntity being there.
        if (hero.HeroEntity!.Job != Job.Garden) return;
        var item = UIMysticGardenItem.Prefab.Spawn(_content).Get<UIMysticGardenItem>()!;
        item.Init(hero);
        _items.Add(item);
    }

    void OnChange(int id)
    {
        if (_items.Exists(item => item.Hero.HeroEntity!.Id == id)) Sort();
    }

    void Sort()
    {
        // False sorts before true and the order is turned round on screen. From the top come those
        // who can be woken, then the higher level, then the collected, then the lower id.
        _items = [.. _items.OrderBy(static item => HeroQuestions.CanWake(item.Hero)).ThenBy(static item => item.Hero.HeroSave!.Level).ThenBy(static item => item.Hero.HeroSave!.IsCollected).ThenByDescending(static item => item.Hero.HeroEntity!.Id)];
        for (var i = 0; i < _items.Count; i++) _items[i].Object.SiblingIndex = _items.Count - 1 - i;
        // Whoever can be woken goes before the search for others.
        var found = _items.Where(static item => !item.Hero.HeroSave!.IsCollected && !HeroQuestions.CanWake(item.Hero))
            .Select(static item => (Item: item, Fight: HeroSource.FightFor(item.Hero.HeroEntity!.Id))).Where(static found => found.Fight is not null)
            .OrderBy(static found => (found.Fight!.MapId, found.Fight.Level)).FirstOrDefault();
        // The mark goes to the sleeper still short of pieces whose fight comes first by map, then
        // by level. If there is none, found is an empty tuple, and each card gets null and drops
        // its mark.
        foreach (var item in _items) item.ShowNext(item == found.Item ? found.Fight : null);
        // Green is the colour of the Wake button, so this one turns blue while somebody can be
        // woken.
        _battles.Repaint(_items.Exists(static item => HeroQuestions.CanWake(item.Hero)) ? "Blue_Small" : "Green_Small");
    }
}

/// <summary>A friend: his gift, and how many fragments are still missing, or his level.</summary>
public sealed class UIMysticGardenItem : MonoEntity<Hero>
{
    internal static readonly Template<UIMysticGardenItem> Prefab = new("UI/Heroes/Friend", MysticGardenLayout.Card);

    static readonly Color Night = Color.Hex("#B4BAEC"), Paper = Color.Hex("#DCEEFF"), Warm = Color.Hex("#FFF3CF");

    internal UIHeroFragmentItem _fragmentItem = null!;
    internal SceneObject _card = null!, _wake = null!;
    internal Image _ground = null!, _place = null!, _paper = null!;
    internal Label _txtGift = null!, _txtMuch = null!, _txtNext = null!;
    internal SceneObject[] _next = [];
    internal ProgressBar _progress = null!;
    internal Action<bool> _comeNear = null!;
    internal UIBadge _dot = null!;
    Event<int> _evtLevelUpHero = null!, _evtStarUpHero = null!, _evtCollectHero = null!;
    Event _evtShowNewHeroCard = null!;
    SOSummonHeroNormal _summonHeroNormal = null!;
    Hero _hero = null!;

    public Hero Hero => _hero;
    public override Hero Main => _hero;

    public void Init(Hero hero)
    {
        // Main hands out this field, so it must be set before the Init() below.
        _hero = hero;
        var row = hero.HeroEntity!;
        _fragmentItem.Set(new HeroFragmentData { Hero = row.Id, Rarity = row.Rarity, Value = row.Craft }.ToLootData());
        _dot.Set(hero);
        Init();
    }

    public override void Enter()
    {
        base.Enter();
        // Catches up with what changed while the list was closed; the events cover the time from
        // here on.
        Show();
        Hear(_evtLevelUpHero, OnLevelUpHero);
        Hear(_evtStarUpHero, OnLevelUpHero);
        Hear(_evtCollectHero, OnLevelUpHero);
        Hear<int>(EventID.ChangeHeroFragment, OnLevelUpHero);
    }

    public override void Exit()
    {
        base.Exit();
        if (_hero.HeroSave is not { IsNewCard: true } seen) return;
        // The flag falls only on leaving, so the friend counts as new while the list is open. It
        // falls before the event, so that listeners read the new state.
        seen.SetNewCard(false);
        _evtShowNewHeroCard.Raise();
    }

    /// <summary>Slides in from the left.</summary>
    public void ShowMotion(float duration)
    {
        Tweens.Kill(_card);
        _card.Rect.AnchoredPosition = new(-1500, 0);
        _card.Rect.TweenAnchored(Vector2.Zero, duration).SetEase(Ease.OutQuint);
    }

    /// <summary>Before the player was told who they are, they keep to themselves.</summary>
    public void OnClick()
    {
        // Without the lesson, a toast says which condition is missing, or "Coming soon" if none
        // is. Wake takes the same way out.
        if (DataManager.Save.Tutorial.Has(Lesson.MeetAFriend)) GameScene.Instance?.Show<UIHeroDetailNormal>(_hero);
        else if (Assets.Get<SOHeroGardenTutorialFeatureUnlock>().ConditionUnlock() is { Length: > 0 } missing) GameScene.Instance?.View<UIToast>()?.Show(missing, ToastType.Normal);
        else UIToast.Say("Coming soon");
    }

    /// <summary>One tap, if the player knows who they are.</summary>
    public void Wake()
    {
        if (DataManager.Save.Tutorial.Has(Lesson.MeetAFriend)) _summonHeroNormal.CraftHero(_hero.HeroEntity!.Id);
        else OnClick();
    }

    /// <summary>He is the one of whom the next pieces are won.</summary>
    internal void ShowNext(BattleLevelEntity? fight)
    {
        foreach (var part in _next) part.Active = fight is not null;
        // Map and level are shown one higher than stored: 0 and 4 read as 1 and 5.
        if (fight is not null) _txtNext.Text = Localisation.Get("Hero/InFight", fight.MapId + 1, fight.Level + 1);
    }

    void OnLevelUpHero(int id)
    {
        if (id == _hero.HeroEntity!.Id) Show();
    }

    void Show()
    {
        // At most one of the two is true, as CanWake demands a friend who isn't collected. The
        // gain is read with GetSkill(false), which skips the check for being collected; otherwise
        // a sleeper's card would show the default that changes nothing.
        var (isAwake, canWake) = (_hero.HeroSave!.IsCollected, HeroQuestions.CanWake(_hero));
        (_ground.Sprite, _paper.Color) = isAwake || canWake ? (Sprites.Find("Kit/Card_Legend"), Warm) : (Sprites.Find("Kit/Card_Common"), Paper);
        (_wake.Active, _progress.Object.Active) = (canWake, !canWake);
        // Goes by isAwake alone: whoever can be woken has warm colours already, but still needs
        // the room for his button.
        _comeNear(isAwake);
        // For whoever sleeps under the ice it is night.
        (_place.Sprite, _place.Color) = (Sprites.Find("HeroPlace", $"{_hero.HeroEntity!.Id}"), isAwake || canWake ? Color.White : Night);
        (_txtGift.Text, _txtMuch.Text) = (GardenGift.Tell(_hero.HeroEntity.Skill.Type), _hero.HeroData.GetSkill(false).ShowGain());
        // Comes before SetAmount, so that the capped number has the last word.
        _fragmentItem.UpdateData();
        // More than enough looks like a mistake.
        _fragmentItem.SetAmount(Math.Min(_hero.HeroSave!.Fragment, _hero.HeroEntity!.Craft));
        // Unlike the number, this isn't capped. With all pieces there the Wake button stands in
        // the bar's place, and once he is awake the whole block is hidden.
        _progress.Value = (float)(_hero.HeroSave.Fragment / _hero.HeroEntity.Craft);
    }
}

/// <summary>What only a friend who was won shows, and what only the others do.</summary>
public sealed class UIMysticGardenItemActive : MonoEngine<Hero>
{
    internal SceneObject[] _actives = [], _inActives = [];
    Event<int> _evtCollectHero = null!;
    Hero? _hero;

    public override void Init(Hero hero) => _hero = hero;

    public override void Enter()
    {
        SetStatus();
        Hear(_evtCollectHero, id =>
        {
            if (id == _hero?.HeroEntity?.Id) SetStatus();
        });
    }

    void SetStatus()
    {
        // Without a hero or a save, the parts stay as they are.
        if (_hero?.HeroSave is not { } save) return;
        foreach (var part in _actives) part.Active = save.IsCollected;
        foreach (var part in _inActives) part.Active = !save.IsCollected;
    }
}

/// <summary>Whoever sleeps is pale from the frost.</summary>
public sealed class UIMysticGardenItemColor : MonoEngine<Hero>
{
    internal Image? _icon;
    internal Color[] _colors = [];
    Event<int> _evtCollectHero = null!;
    Hero? _hero;

    public override void Init(Hero hero) => _hero = hero;

    public override void Enter()
    {
        SetColor();
        Hear(_evtCollectHero, id =>
        {
            if (id == _hero?.HeroEntity?.Id) SetColor();
        });
    }

    void SetColor()
    {
        // Needs two colours as soon as there are both an icon and a save; the empty default would
        // throw here.
        if (_icon is { } icon && _hero?.HeroSave is { } save) icon.Color = _colors[save.IsCollected ? 1 : 0];
    }
}
