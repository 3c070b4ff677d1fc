/// <summary>
/// Celebrates what the player was given, one thing after another. It closes only when everything has been seen,
/// or when the player doesn't want to wait.
/// </summary>
public sealed partial class UILoot : UIView
{
    const float SkipAfter = 0.5f, ScrollSeconds = 0.4f, Newcomer = 1.25f;
    internal const float CellHeight = 390, Gap = 30;

    internal UIReward _reward = null!;
    internal SceneObject _btnContinue = null!, _btnSkip = null!;
    internal ScrollView _scroll = null!;
    internal RectTransform _container = null!;
    internal GridLayout _grid = null!;
    internal ParticleGraphic _confetti = null!;
    internal Label _title = null!;
    readonly InvokeKey _invokeContinue = new(), _invokeSkipActive = new();
    Tween? _tween;
    int _mul, _row;
    List<LootData> _result = [];

    public override void Show(object? data)
    {
        base.Show(data);
        _result = [.. ((IEnumerable<LootData>?)data).Merge().SelectMany(SkinWorth.Once).Merge().OrderByDescending(HasJoined).ThenBy(loot => loot.Type)];
        (_btnContinue.Active, _btnSkip.Active) = (false, false);
        Call(Localisation.Get("Reward/Title"));
        if (!_reward.IsValid(_result))
        {
            Close();
            return;
        }
        StartList();
        _reward.AddRewardEvent = OnAdded;
        _reward.Set(_result);
        _invokeContinue.Register(ShowContinue, _reward.Motion * _result.Count, Segment.RealtimeUpdate);
        _invokeSkipActive.Register(() => _btnSkip.Active = !_btnContinue.Active, SkipAfter, Segment.RealtimeUpdate);
        _confetti.Play();
    }

    /// <summary>Says what is celebrated.</summary>
    internal void Call(string title) => _title.Text = title;

    public void OnSkip()
    {
        ShowContinue();
        _reward.ForceComplete();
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
        _reward.Clear();
        base.Hide();
    }

    void ShowContinue()
    {
        _invokeContinue.UnRegister();
        _invokeSkipActive.UnRegister();
        _btnSkip.Active = false;
        _btnContinue.Active = true;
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
        _scroll.Enabled = _row > RowsSeen;
    }

    /// <summary>Whoever has come is more than all that came with him.</summary>
    static bool HasJoined(LootData loot) => UIHeroFragmentItem.HasJoined(loot.Data as HeroFragmentData);

    /// <summary>A sound for each, and the list follows the newest row.</summary>
    void OnAdded(int count)
    {
        if (_reward.ListItems[^1] is UIHeroFragmentItem hero)
        {
            hero.TellIfJoined();
            if (HasJoined(_result[count - 1])) hero.Transform.TweenScale(Newcomer, 0.3f).SetDelay(0.4f).SetEase(Ease.OutBack).SetRealTime();
        }
        Sound.Play(_reward.ListItems[^1].Type == LootType.Material ? "Coin" : "Star");
        var step = (count - RowsSeen * Columns + Columns - 1) / Columns;
        if (step <= 0 || step == _mul) return;
        _mul = step;
        _tween?.Kill();
        _tween = _container.TweenAnchoredY(step * (CellHeight + Gap), ScrollSeconds).SetRealTime().OnComplete(() => _scroll.Enabled = _mul + RowsSeen >= _row);
    }
}
