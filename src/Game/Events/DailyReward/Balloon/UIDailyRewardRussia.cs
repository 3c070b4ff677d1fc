using Brindlemoor.Game;

/// <summary>What the balloon has brought today. Each gift costs a scene, and they come in their order.</summary>
public sealed class UIDailyRewardRussia : UIView
{
    const float Height = 1102, WideHeight = 760;

    static readonly Template<UIDailyRewardRussiaItem> Item = new("UI/DailyRewardRussia/Item", UIDailyRewardRussiaItem.Build);

    SODailyRewardRussiaData _soRewardData = null!;
    Event _changeReward = null!;
    internal SceneObject _container = null!;
    internal UIDailyRewardRussiaTime _time = null!;
    internal LocalisedLabel _says = null!;
    readonly List<UIDailyRewardRussiaItem> _listItemReward = [];

    [Template("Views/UIDailyRewardRussia")]
    static SceneObject Build()
    {
        var view = new UIDailyRewardRussia();
        return Kit.Popup(view, "Balloon/Title", UIDailyRewardRussiaItem.Width + 72, Height,
            Vignette.Build(UIDailyRewardRussiaItem.Width, UIDailyRewardRussiaItem.Picture, Vignette.Figure(Dressed(new FigureGraphic("Balon") { Skeleton = { Scale = new(0.62f) } }), -230),
                Ui.Picture("Kit/Speech", "Says").Size(460, 170).With(Ui.Term("Balloon/Desc", 34, ink: true).Set<LocalisedLabel>(text => (view._says, text.Wrap, text.MinSize) = (text, true, 26)).Fill(26, 18, 26, 14)).At(Align.MiddleRight, -24, 20)).Keep(out SceneObject picture),
            Ui.Box("Gifts").Keep(out view._container),
            Ui.Text("", 30, ink: true).At(Align.LowerCenter, 0, 2).Size(700, 44).With(view._time = new UIDailyRewardRussiaTime())).SizedWhenWide(UIDailyRewardRussiaItem.WideWidth + 72, WideHeight).With(new WhenWide(isWide =>
            {
                // There the gift that can be had now stands beside the balloon.
                picture.At(Align.UpperLeft).Size(isWide ? UIDailyRewardRussiaItem.WidePicture : UIDailyRewardRussiaItem.Width, UIDailyRewardRussiaItem.Picture);
                view._container.Fill(top: isWide ? 0 : UIDailyRewardRussiaItem.Picture + UIDailyRewardRussiaItem.Gap);
                if (view.IsShow) view.Refresh();
            }));
    }

    static FigureGraphic Dressed(FigureGraphic balloon)
    {
        BalonActor.Dress(balloon.Skeleton);
        return balloon;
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

    /// <summary>The gift that can be had now is large, and the others stand below it in their order. Nobody wants to come back to an empty basket.</summary>
    void Refresh()
    {
        var now = _listItemReward.FindIndex(static item => item.IsNow);
        if (now < 0)
        {
            Hide();
            return;
        }
        _says.Key = DataManager.Save.Ad.IsShowReward ? "Balloon/Desc" : "Balloon/DescSkipped";
        var place = 0;
        for (var i = 0; i < _listItemReward.Count; i++)
        {
            var item = _listItemReward[i];
            item.ChangeStatusReward();
            if (i == now) item.StandLarge();
            else item.Stand(place++);
        }
    }
}

/// <summary>One of the gifts.</summary>
public sealed class UIDailyRewardRussiaItem : MonoEntity
{
    internal const float Width = 968, Gap = 16, Picture = 300, WideWidth = 1568, WidePicture = 700;
    const float Height = 244;

    SODailyRewardRussiaCondition _condition = null!;
    SODailyRewardRussiaData _data = null!;
    internal Label _number = null!;
    internal UIReward _uiReward = null!;
    internal Image _imgFrame = null!, _claimButton = null!;
    internal SceneObject _iconAd = null!, _done = null!;
    internal LocalisedLabel _word = null!;
    int _index;

    public bool IsNow => _condition.GetStatus(_index) == StatusRussiaReward.Claim;

    internal static SceneObject Build()
    {
        var item = new UIDailyRewardRussiaItem ();
        var words = Ui.Row(10, Ui.Picture("Sign/Ad", "Ad").Keep(out item._iconAd).Room(50), Ui.Term("Reward/Claim", 40).Set<Label>(static text => text.MinSize = 26).Keep(out item._word).Size(150, 54));
        return Ui.Picture("Kit/Well", "Gift").With(item).Set<Image>(image => item._imgFrame = image).With(
            Ui.Picture("Kit/Level", "Number").Size(60, 60).At(Align.UpperLeft, -8, 8).With(Ui.Text("", 32).Keep(out item._number).Fill(4, 2, 4, 2)),
            LootRow.Build(out item._uiReward, spacing: 4, look: LootIcons.Named),
            Ui.Button("Green_Large", words.At(Align.MiddleCenter, 0, 5), item.OnClaim, 330).Named("ClaimGift").Set<Image>(image => item._claimButton = image).At(Align.MiddleRight, -36),
            Ui.Picture("Kit/Done", "Done").Size(84, 84).Keep(out item._done).At(Align.UpperRight, 8, 8));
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
        _imgFrame.IsGrey = _done.Active = _condition.GetStatus(_index) == StatusRussiaReward.Done;
        _claimButton.Object.Active = IsNow;
        _iconAd.Active = DataManager.Save.Ad.IsShowReward;
        _word.Key = _iconAd.Active ? "Shop/Watch" : "Reward/Claim";
    }

    bool HasMore => _uiReward.ListItems.Count > 1;

    /// <summary>Below the large one, two side by side.</summary>
    public void Stand(int place)
    {
        var width = ((WidePage.IsWide ? WideWidth : Width) - Gap) / 2;
        Object.Size(width, Height).At(Align.UpperLeft, place % 2 * (width + Gap), -(Picture + Gap) - place / 2 * (Height + Gap));
        _uiReward.Object.At(Align.MiddleCenter, 12, -4).Transform.LocalScale = new(HasMore && !WidePage.IsWide ? 1.12f : 1.25f);
    }

    public void StandLarge()
    {
        Object.Size(WidePage.IsWide ? WideWidth - WidePicture - Gap : Width, Picture).At(Align.UpperRight);
        _uiReward.Object.At(Align.MiddleLeft, 70).Transform.LocalScale = new(HasMore ? 1.1f : 1.5f);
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
            // Meanwhile a new day may have filled the basket anew.
            if (isEarned && !_data.Claim(_index)) _data.Claim(0);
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
