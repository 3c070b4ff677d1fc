using Brindlemoor.Game;

/// <summary>What a time machine would bring now, and the button that sets it going: an owned one, several at once, or one for gems.</summary>
public sealed partial class UIInfoTimeMachine : UIView
{
    internal UIButtonMaterial _price = null!;
    internal SceneObject _use = null!, _multi = null!;
    internal Label _txtMinutes = null!, _txtCount = null!;
    internal Image _icon = null!;
    internal UIReward _reward = null!;
    internal Slider _slider = null!;
    internal Button _minus = null!, _plus = null!;
    TimeMachineEntity _row = null!;
    int _count = 1;
    List<LootData> _gains = [];

    int Owned => (int)DataManager.Save.TimeMachine.Dictionary[_row.Id].Value;

    /// <summary>The data are the machine's number.</summary>
    public override void Show(object? data)
    {
        if (data is not int id || !DataManager.Base.TimeMachine.Dictionary.TryGetValue(id, out var row)) return;
        _row = row;
        base.Show(data);
        _icon.Sprite = Sprites.Find("TimeMachine", id.ToString());
        _price.Set(_row.Gem.Clone(), UseForGems);
        _price.Object.Active = Owned < 1;
        _use.Active = Owned >= 1;
        _multi.Active = Owned > 1;
        (_slider.Min, _slider.Max) = (1, Math.Max(1, Owned));
        SetCount(1);
        TutorialManager.Instance.Init(Lesson.UseTimeMachine);
    }

    public override void Hide()
    {
        base.Hide();
        _reward.Clear();
    }

    public void Less() => SetCount(_count - 1);
    public void More() => SetCount(_count + 1);
    public void Most() => SetCount(Owned);

    public void SetCount(int count)
    {
        _count = Math.Clamp(count, 1, Math.Max(1, Owned));
        _slider.Value = _count;
        _txtCount.Text = _count.ToString();
        (_minus.Interactable, _plus.Interactable) = (_count > 1, _count < Owned);
        _txtMinutes.Text = $"{_count * _row.Minutes} {Localisation.Get("Minutes")}";
        _gains = TimeMachineGains.Of(_row, _count);
        _reward.Set(_gains);
    }

    public void Use()
    {
        TutorialManager.Instance.Next(Lesson.UseTimeMachine, 1);
        if (!IsShow || !HasGains() || Owned < _count) return;
        new TimeMachineData { Id = _row.Id, Value = _count }.Consume();
        Grant();
    }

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
        if (_gains.Count > 0) return true;
        GameScene.Instance?.View<UIToast>()?.ShowI2("Function not ready");
        return false;
    }

    void Grant()
    {
        SOLootShow.Instance?.Loot(_gains, Location.TimeMachine, _row.Id.ToString(), _reward.Places);
        Hide();
    }

    [Template("Views/UIInfoTimeMachine")]
    static SceneObject Build()
    {
        var view = new UIInfoTimeMachine { _price = new UIButtonMaterial() };
        return Kit.Popup(view, "Shop/TimeMachine", 900, 1080,
            Ui.Picture("TimeMachine/0", "Icon").Keep(out view._icon).Set<Image>(image => image.KeepsAspect = true).At(Align.UpperCenter, -190, 6).Size(110, 110),
            Ui.Text("", 44, ink: true).Keep(out view._txtMinutes).At(Align.UpperCenter, 60, -34).Size(400, 56),
            Ui.Picture("Kit/Well", "Gains").Size(820, 550).With(Ui.Scroll(LootRow.Grid(out view._reward, 5, 16)).Fill(18, 18, 18, 18)).At(Align.UpperCenter, 0, -130),
            Ui.Box("Multi").Keep(out view._multi).Fill().With(
                Ui.Button("Blue_Small", Ui.Picture("Sign/Minus").At(Align.MiddleCenter, 0, 5).Size(36, 36), view.Less, 80).Keep(out view._minus).At(Align.LowerLeft, 40, 160),
                Ui.Slider(470, 1, 2, value => view.Slide(value)).Keep(out view._slider).At(Align.LowerCenter, -20, 172),
                Ui.Text("", 36, ink: true).Keep(out view._txtCount).Set<Label>(static text => (text.MinSize, text.Align) = (24, TextAlign.Center)).At(Align.LowerRight, -126, 168).Size(80, 50),
                Ui.Button("Blue_Small", Ui.Picture("Sign/Plus").At(Align.MiddleCenter, 0, 5).Size(36, 36), view.More, 80).Keep(out view._plus).At(Align.LowerRight, -40, 160),
                Ui.Button("Blue", "Max", view.Most, 156).At(Align.LowerRight, -40, 16)),
            Kit.Price(view._price, 380).At(Align.LowerCenter, 0, 16),
            Ui.Button("Green", "Shop/Use", view.Use, 380).Keep(out view._use).At(Align.LowerCenter, 0, 16));
    }

    void Slide(float value)
    {
        if ((int)value != _count) SetCount((int)value);
    }
}
