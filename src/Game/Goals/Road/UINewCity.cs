using Brindlemoor.Game;

/// <summary>
/// Welcomes the player to a new village: the clouds part and show all of it for a while. Then its name comes, and those greet him
/// who have come along, with what he starts with. When he goes on, the clouds are gone and the camera comes down.
/// </summary>
public sealed partial class UINewCity : UIView
{
    const float TimeEnd = 1, CloudWay = 800, Unlimited = 10;
    /// <summary>Seconds until the clouds part, while they do, while nothing hides the village, and while whoever greets comes.</summary>
    const float Wait = 0.5f, Open = 1.4f, Look = 2.6f, Rise = 0.7f;
    /// <summary>How far they go: only a hem is left at the edges, and the bar above stays hidden.</summary>
    const float Above = 850, Edge = 940;
    /// <summary>So much farther than later one sees the village from between the clouds.</summary>
    const float Farther = 1.25f;
    const float Bright = 0.8f;

    SOCameraFingerZoom _soCameraFingerZoom = null!;
    SOLootEffect _soLootEffect = null!;
    Event<UIView> _evtHideView = null!;
    internal RectTransform _topCloudEf = null!, _botCloudEf = null!;
    internal SceneObject _continueBtn = null!;
    internal CanvasGroup _clouds = null!, _greeting = null!;
    internal Label nameMap = null!, _about = null!;
    internal UIReward _uiReward = null!;
    readonly InvokeKey _close = new();
    /// <summary>What shines where the clouds part: nobody has lit the village's own fire yet.</summary>
    SceneObject? _light;
    bool _isLeaving;

    static MapEntity Map => DataManager.Base.Map.DataNormal;

    /// <summary>Its clouds hide the village from the first moment; the greeting comes when it is its turn.</summary>
    public void Cover() => (Content.Active, _greeting.Object.Active) = (true, false);

    public override void Show(object? data)
    {
        IsPopup = true;
        base.Show(data);
        (_isLeaving, _continueBtn.Active, _greeting.Object.Active, _greeting.Alpha) = (false, true, true, 0);
        nameMap.Text = NameIn(Localisation.Get($"Name_Village/{Map.MapId}"));
        _about.Text = Localisation.Has($"Feature_Village/{Map.MapId}") ? Localisation.Get($"Feature_Village/{Map.MapId}") : "";
        LetLightIn();
        _soCameraFingerZoom.FixZoom(MainCamera.StartSize * Farther);
        ResetAll();
        Part(Above, Edge, Open, Wait);
        const float looked = Wait + Open + Look;
        _greeting.TweenAlpha(1, TimeEnd / 2).SetDelay(looked + Rise / 2).SetRealTime().SetOwner(this);
        Sound.Play("Win");
        _uiReward.Set([.. Map.Infinity.Select(static type => new MaterialData { Type = type, Value = Unlimited }.ToLootData()), .. Map.StartRewards]);
    }

    /// <summary>The player takes what is his and enters.</summary>
    public void OnContinue()
    {
        var save = DataManager.Save.MapNormal;
        if (!_continueBtn.Active || !save.StartReward) return;
        _continueBtn.Active = false;
        // The gifts and the note that they were given are stored together.
        save.ReceiveRewardStartMap();
        save.Save();
        var source = Location.Reward.ToString();
        SOLootSaveFactory.Instance?.Loot(Map.StartRewards.Where(static loot => loot.Type == LootType.Material).Clone(), Location.StartMap, source, true);
        if (Map.StartRewards.Where(static loot => loot.Type != LootType.Material).Clone() is { Count: > 0 } rest) SOLootShow.Instance?.Loot(rest, Location.StartMap, source, isMask: true);
        if (SOLootShow.Instance is { RequireUI: > 0 } || GameScene.Instance?.IsShow<UILoot>() == true) Hear(_evtHideView, OnHideView);
        else Hide();
    }

    public override void Hide()
    {
        if (_isLeaving || !IsInit) return;
        // The camera comes down while the clouds part.
        (_isLeaving, IsPopup, _greeting.Object.Active) = (true, false, false);
        var icons = _uiReward.ListItems;
        _soLootEffect.Effect([.. icons.Select(static icon => icon.Shown!.ToLootData())], [.. icons.Select(static icon => icon.Transform)], end: null);
        GameScene.Instance?.GetActionView<UINewCity>()?.Done();
        _close.Register(base.Hide, Math.Max(TimeEnd, (SOCameraFirstGame.Instance?.TimeMotion ?? 0) / 2), Segment.RealtimeUpdate);
        _uiReward.Clear();
        Tweens.Kill(this);
        Part(Above + CloudWay, Edge + CloudWay, TimeEnd);
        if (_light != null)
        {
            var lights = _light.GetAllInChildren<Light>();
            Tweens.Value(Bright, 0, TimeEnd, left => lights.ForEach(light => light.Intensity = left)).SetRealTime().SetOwner(_light).OnComplete(_light.Destroy);
        }
        _clouds.TweenAlpha(0, TimeEnd).SetEase(Ease.InCubic).SetOwner(this);
    }

    /// <summary>Whoever is led elsewhere doesn't wait for the clouds.</summary>
    public override void ForceHide()
    {
        if (!_isLeaving) return;
        _close.UnRegister();
        base.Hide();
    }

    void OnHideView(UIView view)
    {
        if (view is UILoot) Hide();
    }

    void LetLightIn()
    {
        if (_light != null) _light.Destroy();
        _light = new SceneObject("Light") { Components = { new Light { Color = Color.Hex("#FFD9A8"), Intensity = Bright, InnerRadius = 6, OuterRadius = 26 } } };
        _light.Transform.LocalPosition = SOConstruction.Instance?.GetMainConstruction() is { } fire ? fire.GetFocusPosition : default;
        // In each house somebody waits for the fire.
        foreach (var house in SOConstruction.Instance?.All ?? [])
            if (!house.Save.Lock)
                _light.Children.Add(new SceneObject("Lamp") { Transform = { LocalPosition = house.Transform.Position - _light.Transform.LocalPosition },
                    Components = { new Light { Color = Color.Hex("#FFB45A"), Intensity = Bright, InnerRadius = 1.2f, OuterRadius = 4.5f } } });
        Scenes.Active.Add(_light);
    }

    void Part(float above, float below, float seconds, float after = 0)
    {
        _topCloudEf.TweenAnchoredY(above, seconds).SetDelay(after).SetEase(Ease.InOutSine).SetRealTime().SetOwner(this);
        _botCloudEf.TweenAnchoredY(-below, seconds).SetDelay(after).SetEase(Ease.InOutSine).SetRealTime().SetOwner(this);
    }

    void ResetAll()
    {
        _clouds.Alpha = 1;
        _topCloudEf.AnchoredPosition = _botCloudEf.AnchoredPosition = Vector2.Zero;
        _uiReward.Clear();
    }

    /// <summary>Some names begin with what they name: "Village: Kindle".</summary>
    static string NameIn(string text) => text[(text.IndexOf(':', StringComparison.Ordinal) + 1)..];
}
