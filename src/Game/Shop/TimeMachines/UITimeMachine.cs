/*
 * Draws the shelf of time machines and the single wares, either as stalls on a table or as cards
 * where there is no table. The static builders make the scene objects but leave each ware without
 * its row; Init ties the two together, and Enter, Prefer and taps rely on that. Between Enter and
 * Exit a ware listens for changes of material and of owned machines and redraws its price and
 * stock. What the player lacks comes in through Prefer, steers the gains that are shown, and is
 * dropped again on Exit.
 */
namespace Brindlemoor.Game;

/// <summary>The time machines that are for sale.</summary>
public sealed class UITimeMachine : UIShopItem
{
    /// <summary>How broad each is where the table is as wide as the window.</summary>
    const float Upright = 236;

    internal UITimeMachineItem[] _items = [];

    public IReadOnlyList<UITimeMachineItem> Items => _items;

    public override void Init()
    {
        base.Init();
        // The position in the array is the id, so the ids in the table have to run from 0 without
        // a gap.
        for (var id = 0; id < _items.Length; id++) _items[id].Init(id);
    }

    public override void Enter()
    {
        base.Enter();
        foreach (var item in _items) item.Enter();
    }

    public override void Exit()
    {
        foreach (var item in _items)
        {
            item.Exit();
            // Enter draws the gains from Missing, so without this the next visit would still be
            // measured against an old need.
            item.Missing = [];
        }
        base.Exit();
    }

    /// <summary>Shows first what the player came for.</summary>
    public void Prefer(IReadOnlyList<LootData> missing)
    {
        foreach (var item in _items)
        {
            item.Missing = missing;
            item.ShowGains();
        }
        // Takes the first match, which is the smallest only as long as the machines grow with
        // their id. If nothing is missing or none suffices, this is null and no ware stands out.
        var best = Array.Find(_items, static item => item is { IsEnough: true, CanUse: true });
        foreach (var item in _items) item.Stand(item == best);
    }

    /// <summary>Whoever comes for them finds them at once, also on another table.</summary>
    internal void HighLight()
    {
        Tweens.Value(0f, 1f, 0.8f, share =>
        {
            // The value climbs from 0 towards 1, but the last step hands over -1, so the icons are
            // not left at the full value.
            foreach (var item in _items) item._icon.Shine = share < 1 ? share : -1;
        }).SetOwner(this);
    }

    /// <summary>Side by side, so narrow that there is room for something else on their table.</summary>
    internal static SceneObject Build(out UITimeMachine shelf)
    {
        // One blank ware per row: the keys give only the count, as Init looks the rows up by
        // position. The local variable is needed because a lambda cannot capture an out parameter.
        var machines = shelf = new UITimeMachine { _status = ShopStatus.TimeMachine, _items = [.. DataManager.Base.TimeMachine.Dictionary.Keys.Select(static _ => new UITimeMachineItem())] };
        var (count, label) = (machines._items.Length, ShopLayout.Label(0));
        var table = new SceneObject("TimeMachines").With(label, Ui.Row(0, [.. machines._items.Select((item, id) => UITimeMachineItem.Build(item, id, count + 1))]).At(Align.LowerCenter));
        return table.With(new WhenWide(isWide =>
        {
            // One share stays free: with three machines each gets a quarter of the width, and the
            // table three quarters. Otherwise three take 3 * 236 = 708, and their label 700.
            var wide = isWide ? ShopLayout.Width / (count + 1) : Upright;
            foreach (var item in machines._items) item.Widen(wide);
            table.Size(count * wide, ShopLayout.Stall);
            label.Size(count * wide - 8, label.Rect.Size.Y);
        }));
    }
}

/// <summary>One of them, with the first of all that it would bring now. A tap opens it.</summary>
public sealed class UITimeMachineItem : MonoEntity
{
    /// <summary>
    /// Width of a clock, height of the first, and what each further id adds: 170, 197, 224 and so
    /// on.
    /// </summary>
    const float Widest = 174, Smallest = 170, Larger = 27;

    internal Label _txtMinutes = null!, _txtOwned = null!;
    /// <summary>Its card, where it has one.</summary>
    internal Image? _card;
    internal Image _icon = null!;
    /// <summary>
    /// Both lie on the same spot, and ShowOwned keeps just one of them active.
    /// </summary>
    internal SceneObject _price = null!, _owned = null!;
    /// <summary>On a table: what is told before it.</summary>
    SceneObject _lines = null!;
    internal PriceTag _tag = null!;
    internal UIReward _reward = null!;
    /// <summary>
    /// Null until Init; price, stock, gains and taps all read it.
    /// </summary>
    TimeMachineEntity _row = null!;

    /// <summary>What the player lacks who came here for that.</summary>
    internal IReadOnlyList<LootData> Missing { get; set; } = [];
    /// <summary>
    /// One owned machine is as good as the price, so either is enough.
    /// </summary>
    internal bool CanUse => _row.Gem.IsEnough() || DataManager.Save.TimeMachine.Dictionary[_row.Id].Value >= 1;
    /// <summary>It would bring all of that.</summary>
    internal bool IsEnough => Missing.Count > 0 && TimeMachineGains.Short(Missing, TimeMachineGains.Of(_row, 1)) is null;

    public void Init(int id) => _row = DataManager.Base.TimeMachine.Dictionary[id];

    public void Enter()
    {
        // Whether there is a card tells which builder made this ware, and the wording follows from
        // that.
        _txtMinutes.Text = Localisation.Get(_card != null ? "TimeMachine/Minutes" : "TimeMachine/Skip", _row.Minutes);
        ShowGains();
        // Hands over the ware's own material, and below its own id, so that the first drawing
        // passes the handlers' filters. Later the events call the same two methods.
        ShowPrice(_row.Gem.Type);
        ShowOwned(_row.Id);
        Hear<MaterialType>(EventID.MaterialChange, ShowPrice);
        Hear<int>(EventID.TimeMachineChange, ShowOwned);
    }

    public void ShowGains()
    {
        // Only the first gain is drawn, and what is missing has a say in the list it is taken
        // from.
        _reward.Set(TimeMachineGains.For(Missing, _row, 1).Take(1));
    }

    /// <summary>The smallest that suffices stands out among the others.</summary>
    internal void Stand(bool isBest)
    {
        // Only BuildCard sets a card, so on a table this changes nothing.
        if (_card is not { } card) return;
        card.Sprite = Sprites.Find(isBest ? "Kit/Well_On" : "Kit/Well");
        // 0.6 is also the scale BuildCard starts with, so a card that is no longer the best
        // returns to it. The smallest clock, 170 high, shows at 102, or at about 116 when it is
        // the best.
        _icon.Transform.LocalScale = new(isBest ? 0.68f : 0.6f);
    }

    /// <summary>
    /// Mirrors Enter: the same two handlers are taken off, so that a ware that has been left no
    /// longer redraws.
    /// </summary>
    public void Exit()
    {
        StopHearing(EventID.TimeMachineChange, ShowOwned);
        StopHearing(EventID.MaterialChange, ShowPrice);
        _reward.Clear();
    }

    public void OnClick()
    {
        // During this lesson a tap does nothing, and does not move the tutorial on either.
        if (DataManager.Save.Tutorial.CurTut == Lesson.FreeTimeMachine) return;
        TutorialManager.Instance.Next(Lesson.PickTimeMachine, 1);
        // Where there is no scene or no view comes back, nothing is compared. Otherwise the view
        // learns what is missing, too.
        GameScene.Instance?.Show<UIInfoTimeMachine>(_row.Id)?.Compare(Missing);
    }

    void ShowPrice(MaterialType changed)
    {
        // The event tells of other materials as well, and those leave this price as it is.
        if (changed != _row.Gem.Type) return;
        _tag.Set(_row.Gem.Value.Show(), _row.Gem.IsEnough());
    }

    void ShowOwned(int id)
    {
        if (id != _row.Id) return;
        var owned = DataManager.Save.TimeMachine.Dictionary[id].Value;
        _txtOwned.Text = $"x{owned.Show()}";
        (_owned.Active, _price.Active) = (owned >= 1, owned < 1);
    }

    /// <summary>
    /// Only for wares from Build: BuildCard leaves _lines null, and this needs it.
    /// </summary>
    internal void Widen(float wide)
    {
        // At a width of 236 the buttons and the minutes get 220, while the lines keep the full
        // 236.
        const float between = 16;
        // The row lays its wares out by their preferred width, so that has to change together with
        // the size.
        Object.Size(wide, ShopLayout.Stall).Get<LayoutElement>()!.PreferredWidth = wide;
        foreach (var button in new[] { _price, _owned }) button.Size(wide - between, button.Rect.Size.Y);
        _lines.Size(wide, _lines.Rect.Size.Y);
        _txtMinutes.Object.Size(wide - between, _txtMinutes.Object.Rect.Size.Y);
    }

    internal static SceneObject Build(UITimeMachineItem item, int id, int count)
    {
        // Only a start, as Widen replaces the widths of the lines, the price and the button.
        const float wide = 184;
        var gains = Ui.Column(0).Named("Gains");
        // The column carries the reward and is also the place where the reward puts its loot.
        gains.With(item._reward = new UIReward { lootContent = gains, lstLootItem = LootIcons.Shorts });
        return ShopLayout.Ware("TimeMachine", count, item.OnClick).With(item).With(
            Kit.Glow("#FFC86AB0", 250, 250).At(Align.LowerCenter, 0, ShopLayout.Top - 30), ShopLayout.Shade(170), Clock(item, id).At(Align.LowerCenter, 0, ShopLayout.Top - 12),
            ShopLayout.Lines(wide + 8,
                Ui.Text("", 34, ink: true).Keep(out item._txtMinutes).Set<Label>(static text => text.MinSize = 24), gains)
                .Keep(out item._lines).At(Align.LowerCenter, 0, 214),
            PriceTag.Build(out item._tag, 46, 110, Ui.Picture("Material/Gem").Room(52)).Size(wide, 104).Keep(out item._price).At(Align.LowerCenter, 0, 98),
            Ui.Still("Kit/Button_Green_Small", "Owned").Size(wide, 104)
                .With(Ui.Row(10, Ui.Term("Shop/Use", 36), Ui.Text("", 36).Keep(out item._txtOwned)).At(Align.MiddleCenter, 0, 5)).Keep(out item._owned)
                .At(Align.LowerCenter, 0, 98));
    }

    /// <summary>The more time one skips, the larger it is.</summary>
    static SceneObject Clock(UITimeMachineItem item, int id) =>
        Ui.Still($"Shop/Clock_{id}", "Icon").Keep(out item._icon).Set<Image>(static image => image.Stands = true).Size(Widest, Smallest + id * Larger);

    /// <summary>The same where there is no table.</summary>
    internal static SceneObject BuildCard(UITimeMachineItem item, int id, float wide, float high)
    {
        var gains = Ui.Column(0).Named("Gains");
        gains.With(item._reward = new UIReward { lootContent = gains, lstLootItem = LootIcons.Shorts });
        // Keeping the picture as the card is what makes Enter and Stand treat this ware as one.
        // The price and the button share a place here, too.
        return Ui.Picture("Kit/Well", "TimeMachine").Set<Image>(card => item._card = card).Size(wide, high).Room().With(item, new Button { Clicked = item.OnClick, Feedback = Feedback.Scale }).With(
            Clock(item, id).Set<SceneObject>(static icon => icon.Transform.LocalScale = new(0.6f)).At(Align.LowerCenter, 0, 200),
            Ui.Text("", 34, ink: true).Keep(out item._txtMinutes).Set<Label>(static text => text.MinSize = 24).At(Align.LowerCenter, 0, 156).Size(wide - 16, 44),
            gains.At(Align.LowerCenter, 0, 98),
            PriceTag.Build(out item._tag, 40, 90, Ui.Picture("Material/Gem").Room(44)).Size(wide - 24, 84).Keep(out item._price).At(Align.LowerCenter, 0, 12),
            Ui.Still("Kit/Button_Green_Small", "Owned").Size(wide - 24, 84)
                .With(Ui.Row(8, Ui.Term("Shop/Use", 32), Ui.Text("", 32).Keep(out item._txtOwned)).At(Align.MiddleCenter, 0, 5)).Keep(out item._owned)
                .At(Align.LowerCenter, 0, 12));
    }
}
