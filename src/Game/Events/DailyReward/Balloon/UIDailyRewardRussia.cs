using Brindlemoor.Game;

/// <summary>What the balloon has brought today. Each gift costs a scene, and they come in their order.</summary>
public sealed class UIDailyRewardRussia : UIView
{
    const float Width = 940, Height = 1440, Picture = 300;

    static readonly Template<UIDailyRewardRussiaItem> Item = new("UI/DailyRewardRussia/Item", UIDailyRewardRussiaItem.Build);

    SODailyRewardRussiaData _soRewardData = null!;
    Event _changeReward = null!;
    internal SceneObject _container = null!;
    internal UIDailyRewardRussiaTime _time = null!;
    readonly List<UIDailyRewardRussiaItem> _listItemReward = [];

    [Template("Views/UIDailyRewardRussia")]
    static SceneObject Build()
    {
        var view = new UIDailyRewardRussia();
        return Kit.Popup(view, "Balloon/Title", Width, Height,
            Vignette.Build(868, Picture, Vignette.Figure(new FigureGraphic("Balon") { Skeleton = { Scale = new(0.6f) } }, -250),
                Ui.Picture("Kit/Speech", "Says").Size(460, 170).With(Ui.Term("Balloon/Desc", 34, ink: true).Set<Label>(static text => (text.Wrap, text.MinSize) = (true, 26)).Fill(26, 18, 26, 14)).At(Align.MiddleRight, -24, 20)).At(Align.UpperCenter),
            Ui.Column(12).Keep(out view._container).At(Align.UpperCenter, 0, -Picture - 16),
            Ui.Text("", 30, ink: true).At(Align.LowerCenter, 0, 2).Size(700, 44).With(view._time = new UIDailyRewardRussiaTime()));
    }

    protected override void Init()
    {
        base.Init();
        for (var i = 0; i < _soRewardData.CountReward(); i++)
        {
            var item = Pool.Shared.Spawn(Item, _container).Get<UIDailyRewardRussiaItem>()!;
            item.Init(i);
            _listItemReward.Add(item);
        }
    }

    public override void Show(object? data)
    {
        base.Show(data);
        Hear(_changeReward, Refresh);
        Hear(EventID.GameChangeRemoveAd, Refresh);
        Refresh();
    }

    void Refresh()
    {
        foreach (var item in _listItemReward) item.ChangeStatusReward();
    }
}

/// <summary>One of the gifts.</summary>
public sealed class UIDailyRewardRussiaItem : MonoEntity
{
    /// <summary>The gift that can be had now stands out; the others wait in low rows.</summary>
    const float Width = 868, Height = 146, Now = 272;

    SODailyRewardRussiaCondition _condition = null!;
    SODailyRewardRussiaData _data = null!;
    internal Label _number = null!;
    internal UIReward _uiReward = null!;
    internal Image _imgFrame = null!, _claimButton = null!;
    internal SceneObject _iconAd = null!, _done = null!, _words = null!, _lock = null!;
    internal Sprite?[] _sprButton = [];
    internal LayoutElement _place = null!;
    int _index;

    internal static SceneObject Build()
    {
        var item = new UIDailyRewardRussiaItem { _sprButton = [Sprites.Find("Kit/Button_Disabled"), Sprites.Find("Kit/Button_Green")] };
        var words = Ui.Row(10, Ui.Picture("Sign/Ad", "Ad").Keep(out item._iconAd).With(new LayoutElement { PreferredWidth = 50, PreferredHeight = 50 }), Ui.Term("Reward/Claim", 34).Set<Label>(static text => text.MinSize = 20).Size(130, 46)).Keep(out item._words);
        return Ui.Picture("Kit/Well", "Gift").Size(Width, Height).With(item._place = new LayoutElement { PreferredWidth = Width, PreferredHeight = Height }, item).Set<Image>(image => item._imgFrame = image).With(
            Ui.Picture("Kit/Level", "Number").Size(70, 70).At(Align.MiddleLeft, 22).With(Ui.Text("", 34).Keep(out item._number).Fill(4, 2, 4, 2)),
            LootRow.Build(out item._uiReward, 0.84f, 4, look: LootIcons.Named).At(Align.MiddleLeft, 118),
            Ui.Button("Green", words.At(Align.MiddleCenter, 0, 5), item.OnClaim, 250).With(Ui.Picture("Sign/Lock").Size(50, 50).Keep(out item._lock).At(Align.MiddleCenter, 0, 5)).Named("ClaimGift").Set<Image>(image => item._claimButton = image).At(Align.MiddleRight, -24),
            Ui.Picture("Kit/Badge_Green", "Done").Size(80, 80).Keep(out item._done).With(Ui.Picture("Sign/Check").Size(54, 54).At(Align.MiddleCenter)).At(Align.MiddleRight, -100));
    }

    public void Init(int index)
    {
        _index = index;
        _number.Text = $"{index + 1}";
        // What one looks forward to.
        if (index == _data.CountReward() - 1) _imgFrame.Color = Color.Hex("#FFE7A0");
        _uiReward.Set(_data.GetReward(index).Clone());
    }

    public void ChangeStatusReward()
    {
        var status = _condition.GetStatus(_index);
        var isDone = status == StatusRussiaReward.Done;
        _imgFrame.IsGrey = isDone;
        _done.Active = isDone;
        _claimButton.Object.Active = !isDone;
        var isNow = status == StatusRussiaReward.Claim;
        _claimButton.Sprite = _sprButton[isNow ? 1 : 0];
        (_words.Active, _lock.Active) = (isNow, !isNow);
        _place.PreferredHeight = isNow ? Now : Height;
        _uiReward.Object.Transform.LocalScale = new(isNow ? 1.4f : 0.76f);
        _claimButton.Transform.LocalScale = new(isNow ? 1.1f : 0.6f);
        _iconAd.Active = DataManager.Save.Ad.IsShowReward;
    }

    void OnClaim()
    {
        if (_condition.GetStatus(_index) != StatusRussiaReward.Claim)
        {
            GameScene.Instance?.View<UIToast>()?.ShowI2("Claim previous reward first");
            return;
        }
        AdManager.RewardVideo.Show(AdLocation.R_ClaimDailyRewardRussia, isEarned =>
        {
            if (isEarned) _data.Claim(_index);
        });
    }
}

/// <summary>Counts down to the next day.</summary>
public sealed class UIDailyRewardRussiaTime : MonoEntity
{
    readonly TickData _tick = new(Segment.RealtimeUpdate, 1);

    protected override void OnEnabled()
    {
        base.OnEnabled();
        _tick.Action = Write;
        _tick.Register();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        _tick.UnRegister();
    }

    void Write() => Get<Label>()!.Text = Localisation.Get("Refresh in: x", DataManager.Save.Day.Next.Show());
}
