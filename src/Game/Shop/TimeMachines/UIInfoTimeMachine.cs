/*
 * Lets the player choose how many time machines to run, shows their yield and grants it. Show
 * picks the machine and must come before Compare, which adds what the player lacks. Show, Compare,
 * the buttons and the slider all go through SetCount, which works out _gains anew and then the
 * text and the window's height. Use pays with owned machines and UseForGems with gems; both end in
 * Grant, which hands out the very _gains on show and closes the view.
 */
using Brindlemoor.Game;

/// <summary>What a time machine would bring now, and the button that sets it going: an owned one, several at once, or one for gems.</summary>
public sealed partial class UIInfoTimeMachine : UIView
{
    internal UIButtonMaterial _price = null!;
    internal SceneObject _use = null!, _multi = null!;
    internal Label _txtMinutes = null!, _txtCount = null!;
    /// <summary>Whether it brings enough of what the player came for.</summary>
    internal Label _txtThen = null!;
    internal Image _icon = null!;
    internal UIReward _reward = null!;
    internal Slider _slider = null!;
    internal Button _minus = null!, _plus = null!;
    RectTransform _window = null!, _goods = null!;
    TimeMachineEntity _row = null!;
    int _count = 1;
    List<LootData> _gains = [];
    IReadOnlyList<LootData> _missing = [];

    /// <summary>
    /// The stored value is cut to a whole number, so a part of a machine doesn't count.
    /// </summary>
    int Owned => (int)DataManager.Save.TimeMachine.Dictionary[_row.Id].Value;

    /// <summary>The data are the machine's number.</summary>
    public override void Show(object? data)
    {
        // Data that aren't the number of a known machine leave the view as it was, unopened.
        if (data is not int id || !DataManager.Base.TimeMachine.Dictionary.TryGetValue(id, out var row)) return;
        (_row, _missing) = (row, []);
        base.Show(data);
        _icon.Sprite = Sprites.Find("TimeMachine", id.ToString());
        _price.Set(_row.Gem.Clone(), UseForGems);
        // None owned leaves the gem price, one gives the use button, and from two on the slider
        // and its buttons join it.
        _price.Object.Active = Owned < 1;
        _use.Active = Owned >= 1;
        _multi.Active = Owned > 1;
        (_slider.Min, _slider.Max) = (1, Math.Max(1, Owned));
        // Comes after the slider's range and _missing are set, since it uses both.
        SetCount(1);
        TutorialManager.Instance.Init(Lesson.UseTimeMachine);
    }

    public override void Hide()
    {
        base.Hide();
        _reward.Clear();
    }

    /// <summary>Tells, too, how far it helps with what the player lacks.</summary>
    internal void Compare(IReadOnlyList<LootData> missing)
    {
        _missing = missing;
        SetCount(_count);
    }

    public void Less() => SetCount(_count - 1);
    public void More() => SetCount(_count + 1);
    public void Most() => SetCount(Owned);

    public void SetCount(int count)
    {
        // Never under 1, even with none owned, so that the gem offer has a yield to show. With 5
        // owned, 9 becomes 5 and 0 becomes 1.
        _count = Math.Clamp(count, 1, Math.Max(1, Owned));
        // _count is already set, so if the slider reports this value back, Slide finds no
        // difference and stops.
        _slider.Value = _count;
        _txtCount.Text = _count.ToString();
        (_minus.Interactable, _plus.Interactable) = (_count > 1, _count < Owned);
        _txtMinutes.Text = $"{_count * _row.Minutes} {Localisation.Get("Minutes")}";
        _gains = TimeMachineGains.For(_missing, _row, _count);
        _reward.Set(_gains);
        // The text goes before Fit, which leaves room for it only when it is active.
        ShowThen();
        Fit();
    }

    void ShowThen()
    {
        var lack = TimeMachineGains.Short(_missing, _gains);
        // When nothing is short, the first missing good is still named, to say that there is
        // enough. With no missing material the text goes away.
        var good = lack?.Good ?? _missing.Select(static loot => loot.Data).OfType<MaterialData>().FirstOrDefault();
        _txtThen.Object.Active = good is not null;
        if (good is null) return;
        var (part, whole) = TimeMachineGains.Then(good, _gains).ShowOf(good.Value);
        _txtThen.Text = Localisation.Get(lack is null ? "TimeMachine/Enough" : "TimeMachine/Short", part, whole, good.Type.ToNameText());
        _txtThen.Color = lack is null ? PanelParts.Better : PanelParts.Worse;
    }

    public void Use()
    {
        // The lesson moves on with the tap itself, whether or not the checks below let the machine
        // run.
        TutorialManager.Instance.Next(Lesson.UseTimeMachine, 1);
        // Owned is read again, since _count was clamped against the number at an earlier moment.
        if (!IsShow || !HasGains() || Owned < _count) return;
        new TimeMachineData { Id = _row.Id, Value = _count }.Consume();
        Grant();
    }

    /// <summary>
    /// The price is for one machine. Its button is there when none is owned, where SetCount holds
    /// _count at 1, so _gains is the yield of one as well.
    /// </summary>
    void UseForGems()
    {
        if (!IsShow || !HasGains()) return;
        _row.Gem.Clone().Consume(Location.TimeMachine, _row.Id.ToString());
        Goals.Done(RequireType.SkipXMinTimeMachine, value: _row.Minutes);
        Goals.Done(RequireType.AnyTimeMachine);
        Grant();
    }

    /// <summary>Nobody pays for nothing.</summary>
    bool HasGains()
    {
        // Asked before anything is consumed, so an empty yield costs neither a machine nor gems.
        if (_gains.Count > 0) return true;
        GameScene.Instance?.View<UIToast>()?.ShowI2("Shop/NobodyWorks");
        return false;
    }

    void Grant()
    {
        // The places of the icons are read before Hide, which clears them.
        SOLootShow.Instance?.Loot(_gains, Location.TimeMachine, _row.Id.ToString(), [.. _reward.ListItems.Select(static icon => icon.Transform.Position)]);
        Hide();
    }

    /// <summary>
    /// More than fifteen gains don't make the window higher: the rest is reached by scrolling.
    /// </summary>
    const int Columns = 5, MostRows = 3;
    const float Width = 1040, Clock = 220, Line = 184, Words = 56;
    /// <summary>What the window takes for itself.</summary>
    const float Frame = 144;

    [Template("Views/UIInfoTimeMachine")]
    static SceneObject Build()
    {
        // The price button is made at once because Kit.Price needs it below; the other parts are
        // filled in by Keep as the tree is built.
        var view = new UIInfoTimeMachine { _price = new UIButtonMaterial() };
        var machine = Kit.Shining("TimeMachine/0", Clock);
        view._icon = machine.Find("0")!.Get<Image>()!;
        var popup = Kit.Popup(view, "Shop/TimeMachine", Width, 0,
            // A workshop tells what it makes while people work, which they don't do all the time.
            Ui.Row(36, machine.Room(Clock),
                Ui.Column(2, Ui.Text("", 64, ink: true).Keep(out view._txtMinutes),
                    Ui.Term("TimeMachine/Rest", 36, ink: true).Set<Label>(static text => text.Color = PanelParts.Soft))).At(Align.UpperCenter),
            Ui.Picture("Kit/Well", "Gains").Stretch(Align.UpperCenter, Line)
                .With(Ui.Scroll(LootRow.Grid(out view._reward, Columns, 6).Set<UIReward>(static gains => gains.lstLootItem = LootIcons.Named)
                .Set<GridLayout>(static grid => (grid.Cell, grid.CentresLastRow) = (new(180, Line), true))).Fill(10, 4, 10, 16)).Keep(out SceneObject goods),
            Ui.Text("", 36, ink: true).Keep(out view._txtThen).Set<Label>(static then => then.MinSize = 24).At(Align.UpperCenter).Size(Width - 120, Words),
            Ui.Box("Multi").Keep(out view._multi).Fill().With(
                Ui.Button("Blue_Small", Ui.Picture("Sign/Minus").At(Align.MiddleCenter, 0, 5).Size(36, 36), view.Less, 80).Keep(out view._minus).At(Align.LowerLeft, 40, 160),
                Ui.Slider(600, 1, 2, value => view.Slide(value)).Keep(out view._slider).At(Align.LowerCenter, -20, 172),
                Ui.Text("", 36, ink: true).Keep(out view._txtCount).Set<Label>(static text => (text.MinSize, text.Align) = (24, TextAlign.Center)).At(Align.LowerRight, -126, 168).Size(80, 50),
                Ui.Button("Blue_Small", Ui.Picture("Sign/Plus").At(Align.MiddleCenter, 0, 5).Size(36, 36), view.More, 80).Keep(out view._plus).At(Align.LowerRight, -40, 160),
                Ui.Button("Blue", "Max", view.Most, 156).At(Align.LowerRight, -40, 16)),
            Kit.Price(view._price, 380).At(Align.LowerCenter, 0, 16),
            Ui.Button("Green", "Shop/Use", view.Use, 380).Keep(out view._use).At(Align.LowerCenter, 0, 16));
        // The well hangs 20 below the clock, at -240, and Fit measures the text's place from
        // there.
        goods.Rect.AnchoredPosition = new(0, -Clock - 20);
        (view._goods, view._window) = (goods.Rect, view._content.Find("Window")!.Rect);
        return popup;
    }

    /// <summary>As high as what it would bring.</summary>
    void Fit()
    {
        // Rounds up to whole rows: 7 gains give 11 / 5 = 2 rows, none still gives 1, and 16 would
        // give 4 but stops at 3.
        var rows = Math.Clamp((_gains.Count + Columns - 1) / Columns, 1, MostRows);
        // Two rows make 2 * 190 + 20 = 400.
        _goods.Size = _goods.Size with { Y = rows * (Line + 6) + 20 };
        // Sits 4 below the well: with a height of 400 that is -240 - 404 = -644.
        _txtThen.Object.Rect.AnchoredPosition = _goods.AnchoredPosition - new Vector2(0, _goods.Size.Y + 4);
        // With two rows and the text it is 144 + 220 + 400 + 56 + 180 = 1000, or 1110 when the
        // slider needs its room.
        _window.Size = new(Width, Frame + Clock + _goods.Size.Y + (_txtThen.Object.Active ? Words : 0) + (_multi.Active ? 290 : 180));
    }

    void Slide(float value)
    {
        // The slider moves in fractions, and 3.7 counts as 3. The yield is worked out again only
        // when the whole number changes.
        if ((int)value != _count) SetCount((int)value);
    }
}
