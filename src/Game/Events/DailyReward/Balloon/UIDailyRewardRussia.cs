/*
 * Shows the day's balloon gifts in a popup and lets the player take them in order. Build lays out
 * the view and fills its fields, Init spawns an item for each row of the data, and Show and the
 * events it hears lead to Refresh, which has the items read their status anew. A tap on the item
 * whose turn it is asks for a rewarded video; once that is earned, Claim pays and raises
 * _changeReward, which leads back to Refresh. The countdown runs by itself.
 */
using Brindlemoor.Game;

/// <summary>What the balloon has brought today. Each gift costs a scene, and they come in their order.</summary>
public sealed class UIDailyRewardRussia : UIView
{
    const float Width = 1040, Height = 1180, WideWidth = 1640, WideHeight = 780, Picture = 300, WidePicture = 700, WidePictureHeight = 650, Gap = 16, Foot = 56;

    static readonly Template<UIDailyRewardRussiaItem> Item = new("UI/DailyRewardRussia/Item", UIDailyRewardRussiaItem.Build);

    SODailyRewardRussiaData _soRewardData = null!;
    Event _changeReward = null!;
    internal SceneObject _container = null!;
    internal LocalisedLabel _says = null!;
    readonly List<UIDailyRewardRussiaItem> _listItemReward = [];

    [Template("Views/UIDailyRewardRussia")]
    static SceneObject Build()
    {
        var view = new UIDailyRewardRussia();
        var balloon = Vignette.Figure(Dressed(new FigureGraphic("Balon")), 0);
        var says = Kit.Speech(460, 150, Ui.Term("Balloon/Desc", 34, ink: true).Set<LocalisedLabel>(text => (view._says, text.Wrap, text.MinSize) = (text, true, 26)), 60);
        var picture = Vignette.Shaped(new(Width - 72, Picture), new(WidePicture, WidePictureHeight), balloon, says);
        var time = Ui.Text("", 30, ink: true).Size(700, 44).With(new UIDailyRewardRussiaTime());
        return Kit.Popup(view, "Balloon/Title", Width, Height, picture,
            Ui.Box("Gifts", new ColumnLayout { Spacing = Gap, ExpandsWidth = true, ExpandsHeight = true }).Keep(out view._container),
            time).SizedWhenWide(WideWidth, WideHeight).With(new WhenWide(isWide =>
            {
                // There they stand beside the balloon.
                picture.At(Align.UpperLeft);
                // The upright picture is 300 high against 650 in the wide one, so there the
                // balloon shrinks to 0.54 and moves left, which leaves room for the speech on the
                // right.
                balloon.Rect.AnchoredPosition = new(isWide ? 0 : -120, Vignette.Ground);
                balloon.Get<FigureGraphic>()!.Skeleton.Scale = new(isWide ? 1 : 0.54f);
                says.At(isWide ? Align.UpperCenter : Align.MiddleRight, isWide ? 0 : -40, isWide ? -30 : 30);
                // When wide, the gifts begin 700 + 16 = 716 from the left, so their middle lies
                // 716 / 2 = 358 to the right of the popup's. The label is 44 high and 2 up, which
                // fits into the 56 that Foot keeps free below the gifts.
                time.At(Align.LowerCenter, isWide ? (WidePicture + Gap) / 2 : 0, 2);
                view._container.Fill(left: isWide ? WidePicture + Gap : 0, top: isWide ? 0 : Picture + Gap, bottom: Foot);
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
            // The index has to be set before the first Refresh, which asks for the status by it.
            item.Init(i);
            _listItemReward.Add(item);
        }
    }

    public override void Show(object? data)
    {
        base.Show(data);
        Hear(_changeReward, Refresh);
        // The speech, the icon and the words on the buttons depend on whether rewarded ads are
        // shown.
        Hear(EventID.GameChangeRemoveAd, Refresh);
        Refresh();
    }

    void Refresh()
    {
        _says.Key = DataManager.Save.Ad.IsShowReward ? "Balloon/Desc" : "Balloon/DescSkipped";
        foreach (var item in _listItemReward) item.ChangeStatusReward();
    }
}

/// <summary>One of the gifts.</summary>
public sealed class UIDailyRewardRussiaItem : MonoEntity
{
    static readonly Color Taken = Color.Black.WithAlpha(0.6f);

    SODailyRewardRussiaCondition _condition = null!;
    SODailyRewardRussiaData _data = null!;
    internal Label _number = null!;
    internal UIReward _uiReward = null!;
    internal Image _imgFrame = null!, _claimButton = null!;
    internal SceneObject _iconAd = null!, _done = null!;
    internal LocalisedLabel _word = null!;
    int _index;

    internal static SceneObject Build()
    {
        var item = new UIDailyRewardRussiaItem();
        var words = Ui.Row(10, Ui.Picture("Sign/Ad", "Ad").Keep(out item._iconAd).Room(50),
            Ui.Term("Reward/Claim", 40).Set<Label>(static text => text.MinSize = 26).Keep(out item._word).Size(150, 54));
        // Done takes the place of the hidden button: the button's middle is 36 + 330 / 2 = 201
        // from the right edge, and that of Done is 146 + 110 / 2 = 201.
        return Ui.Picture("Kit/Well", "Gift").With(item).Set<Image>(image => item._imgFrame = image).With(
            Ui.Picture("Kit/Level", "Number").Size(60, 60).At(Align.UpperLeft, -8, 8).With(Ui.Text("", 32).Keep(out item._number).Fill(4, 2, 4, 2)),
            LootRow.Build(out item._uiReward, spacing: 4, look: LootIcons.Named).At(Align.MiddleLeft, 70),
            Ui.Button("Green_Large", words.At(Align.MiddleCenter, 0, 5), item.OnClaim, 330).Named("ClaimGift").Set<Image>(image => item._claimButton = image).At(Align.MiddleRight, -36),
            Ui.Picture("Kit/Done", "Done").Size(110, 110).Keep(out item._done).At(Align.MiddleRight, -146));
    }

    public void Init(int index)
    {
        _index = index;
        _number.Text = $"{index + 1}";
        _uiReward.Set(_data.GetReward(index).Clone());
    }

    public void ChangeStatusReward()
    {
        // With IDRewardClaim at 1, item 0 is Done, item 1 is Claim and item 2 is Wait. The lines
        // below read _done.Active and _iconAd.Active back, so both have to be set before they are
        // used.
        var status = _condition.GetStatus(_index);
        _imgFrame.IsGrey = _done.Active = status == StatusRussiaReward.Done;
        _number.Color = _done.Active ? Taken : Color.White;
        foreach (var icon in _uiReward.ListItems)
            if (icon._background is { } ground) ground.IsGrey = _done.Active;
        _claimButton.Object.Active = !_done.Active;
        // It can be tapped all the same, and says why nothing comes.
        _iconAd.Active = DataManager.Save.Ad.IsShowReward;
        _claimButton.Sprite = status == StatusRussiaReward.Wait ? Sprites.Find("Kit/Button_Disabled_Large") : Kit.Gives(_iconAd.Active, "_Large");
        _word.Key = _iconAd.Active ? "Shop/Watch" : "Reward/Claim";
    }

    void OnClaim()
    {
        // Asked before the video, so that nobody watches one for a gift that isn't due.
        if (_condition.GetStatus(_index) != StatusRussiaReward.Claim)
        {
            GameScene.Instance?.View<UIToast>()?.ShowI2("Claim previous reward first");
            return;
        }
        // Say the item with index 2 was tapped and the day changed during the video: the next gift
        // is 0 again, Claim(2) is refused without paying, and Claim(0) pays the new day's first
        // gift instead.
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
        // The action has to be in place before the tick is registered.
        _tick.Action = Write;
        _tick.Register();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        _tick.UnRegister();
    }

    /// <summary>
    /// Needs a Label on the same object; the view's Build provides it by adding this to the text at
    /// the foot.
    /// </summary>
    void Write() => Get<Label>()!.Text = Localisation.Get("Refresh in: x", DataManager.Save.Day.Next.Show());
}
