/// <summary>Covers a change of scene: a bar that fills, a hint about the place to come, and what support asks for.</summary>
public partial class UILoading : UIView<UILoading>
{
    internal Label txtVersion = null!, txtId = null!, _loadingTipText = null!;
    internal Image imgLoading = null!;
    /// <summary>The bar and what belongs to it.</summary>
    internal SceneObject objLoading = null!;
    SceneObject _sign = null!, _way = null!, _snow = null!;

    protected SOLoadingTips _soLoadingTips = null!;
    protected Event<UIView> _evtHideView = null!;

    /// <summary>Said once, and again only after there was a network.</summary>
    internal static readonly RunStatic<bool> IsOfflineKnown = new();
    readonly TickData _tick = new(Segment.RealtimeUpdate);
    float _time = 1.5f, _t;
    Action? _callback;

    protected override UILoading Main => this;

    /// <summary>How far the bar may fill by now.</summary>
    protected virtual float MaxValue => 1;

    protected override void Init()
    {
        base.Init();
        txtVersion.Text = "Version: " + DeviceManager.AppVersion;
        ShowId();
    }

    protected void ShowId()
    {
        var id = DataManager.HasSave ? DataManager.Save.PlayerId : "";
        txtId.Object.Active = id.IsNotNullEmpty();
        txtId.Text = "Id: " + id;
    }

    /// <summary>Fills the bar in so many seconds. The call follows when it is full and the next scene is ready.</summary>
    public void Loading(float time, Action? callback, bool reset)
    {
        (_callback, _time) = (callback, time);
        if (reset)
        {
            _t = 0;
            imgLoading.FillAmount = 0;
            objLoading.Active = true;
        }
        ShowTips();
        _tick.Action = Process;
        _tick.Register();
    }

    /// <summary>Some places show the way to them, in a snowfall of its own, under their own name.</summary>
    public UILoading Towards(string scene)
    {
        if (!Templates.Has($"Ways/{scene}")) return this;
        _sign.Active = _snow.Active = false;
        _way.With(Templates.Find($"Ways/{scene}")!.Build());
        return this;
    }

    /// <summary>Another hint, please.</summary>
    public void SetupTips() => ShowTips();

    protected virtual void ShowTips()
    {
        _loadingTipText.Text = _soLoadingTips.GetRandomTips();
        // Who has never played has no use for advice yet.
        _loadingTipText.Object.Parent!.Active = !(DataManager.HasSave && DataManager.Save.NewUser.ShowCutScene);
    }

    /// <summary>A frame of the bar.</summary>
    protected virtual void Process()
    {
        var most = MaxValue;
        if (most >= _t / _time)
        {
            _t += Time.FixedDelta;
            imgLoading.FillAmount = Math.Min(most, _t / _time);
        }
        if (_t < _time || most < 0.99f || !MonoScene.Instance.IsLoadSceneDone) return;
        _tick.UnRegister();
        imgLoading.FillAmount = 1;
        _callback?.Invoke();
    }

    /// <summary>Says when there is no network, and waits for an answer.</summary>
    public void Request()
    {
        var wasKnown = IsOfflineKnown.Value;
        IsOfflineKnown.Value = !App.IsOnline;
        if (wasKnown || App.IsOnline) return;
        if (GameScene.Instance?.Show<UICheckInternet>() is not { } popup) return;
        Stop();
        popup.SetSorting(Canvas.Order + 1);
        _evtHideView.AddListener(GoOn);
    }

    public virtual void Stop() => _tick.UnRegister();
    public virtual void Resume() => _tick.Register();

    public override void Hide()
    {
        base.Hide();
        End();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        End();
    }

    void GoOn(UIView view)
    {
        if (view is not UICheckInternet) return;
        _evtHideView.RemoveListener(GoOn);
        view.SetSorting(-1);
        Resume();
    }

    void End()
    {
        _tick.UnRegister();
        _evtHideView.RemoveListener(GoOn);
    }
}

/// <summary>The first one of a run: its bar follows what is really there, and a tap lets the player in.</summary>
public partial class UILoadingFirst : UILoading
{
    /// <summary>From here on the bar wants to know about the network.</summary>
    const float MilestoneCheckInternet = 0.5f;

    internal SceneObject btnTap2Play = null!;
    protected SOLoadingAssetDeliveryManager _soLoadingAssetDeliveryManager = null!;
    readonly InvokeKey _loadingTips = new();
    Action? _tap2Play;

    protected override float MaxValue => 0.5f * ResourceManager.Instance.Progress + 0.5f * _soLoadingAssetDeliveryManager.ValueProgress;

    protected override void Init()
    {
        base.Init();
        if (!txtId.Object.Active) Hear(EventID.APILoginSuccess, ShowId);
    }

    protected override void Process()
    {
        base.Process();
        if (imgLoading.FillAmount >= MilestoneCheckInternet) Request();
    }

    protected override void ShowTips()
    {
        base.ShowTips();
        _loadingTips.Register(ShowTips, DataManager.Live.Config.LoadingTips_FirstReload);
    }

    public void Tap2Play(Action callback)
    {
        _tap2Play = callback;
        btnTap2Play.Active = true;
        objLoading.Active = false;
    }

    public void Tap2Continue() => _tap2Play?.Invoke();

    protected override void OnDisabled()
    {
        base.OnDisabled();
        _loadingTips.UnRegister();
    }
}

/// <summary>Fireworks over the village.</summary>
public sealed partial class UILoading2025 : UILoadingFirst;

/// <summary>The longest night of the year.</summary>
public sealed partial class UILoadingChristmas : UILoadingFirst;

/// <summary>Lanterns for the new moon.</summary>
public sealed partial class UILoadingLunarNewYear : UILoadingFirst;
