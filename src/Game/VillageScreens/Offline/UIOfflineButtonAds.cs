/*
 * Builds and runs the button that multiplies the offline gains by the view's AdsMul, either for a
 * rewarded scene or for nothing. Between Enter and Exit a tick calls Refresh, which redraws this
 * button and also recolours the view's plain claim button. A tap goes through Ad to the reward
 * video, whose answer comes back in OnAdRewarded and ends in the view's ClaimAds.
 */
using Brindlemoor.Platform;

namespace Brindlemoor.Game;

/// <summary>Makes more of an absence for a scene, a few times a day.</summary>
public sealed class UIOfflineButtonAds : MonoEngine
{
    UIOffline _uiOffline = null!;
    internal Label _text = null!, _limitAds = null!;
    internal SceneObject _iconAds = null!;
    internal Image _imgAd = null!;
    Sprite? _spAdActive, _spAdInActive, _spBest;
    AdPlacement _adPlacement = AdLocation.R_Offline;
    readonly TickData _tick = new(Segment.RealtimeUpdate, 1);

    static OfflineSave Save => DataManager.Save.Offline;
    static int Most => DataManager.Live.Config.Offline_MaxLimit;
    /// <summary>
    /// The limit itself is excluded: with Most at 3, a Limit of 2 leaves one more and 3 leaves
    /// none.
    /// </summary>
    internal static bool IsLeft => Save.Limit < Most;
    /// <summary>What costs nothing, not even a scene, is the best of all.</summary>
    internal static bool IsBest => IsLeft && !DataManager.Save.Ad.IsShowReward;

    internal static SceneObject Build(UIOffline view, float width)
    {
        var button = view._btnAds = new UIOfflineButtonAds { _uiOffline = view, _spAdActive = Sprites.Find("Kit/Button_Blue_Large"),
            _spAdInActive = Sprites.Find("Kit/Button_Disabled_Large"), _spBest = Sprites.Find("Kit/Button_Green_Large") };
        // At a width of 430 the words get at most 310; with the picture's 64 and the gap of 18
        // that makes 392, which stays inside the button.
        var words = Ui.Row(18, Ui.Picture("Sign/Ad", "Ad").Keep(out button._iconAds).Room(64),
            Ui.Text("", 38).Keep(out button._text).Set<Label>(static text => text.MinSize = 26).With(new LayoutElement { MaxWidth = width - 120 }));
        return Ui.Button("Blue_Large", Ui.Box("Words")
            .With(words.At(Align.MiddleCenter, 0, 18), Ui.Text("", 28).Keep(out button._limitAds).Set<Label>(static text => text.MinSize = 20)
                .At(Align.LowerCenter, 0, 16).Size(width - 40, 34)),
            button.Ad, width)
            .Named("ClaimAds").Set<Image>(image => button._imgAd = image).With(button);
    }

    public override void Enter()
    {
        base.Enter();
        _adPlacement = AdLocation.R_Offline.ToAdPlacement();
        _tick.Action = Refresh;
        _tick.Register();
    }

    public override void Exit()
    {
        base.Exit();
        _tick.UnRegister();
    }

    public void Ad()
    {
        if (IsLeft) AdManager.RewardVideo.Show(_adPlacement, OnAdRewarded);
        else UIToast.SayWhen(DataManager.Save.Day.Next);
    }

    /// <summary>
    /// The answer can come after the popup was claimed or closed; ClaimAds then does nothing, so
    /// the gains aren't multiplied twice.
    /// </summary>
    void OnAdRewarded(bool isEarned)
    {
        if (isEarned) _uiOffline.ClaimAds();
    }

    /// <summary>In the first village nobody has to count.</summary>
    string Condition => !_iconAds.Active ? "Offline/Limit: x" : ShopQuestions.IsOpen ? "Offline/LimitAds" : "Offline/AfterPlay";

    internal void Refresh()
    {
        _iconAds.Active = DataManager.Save.Ad.IsShowReward;
        // Once it was taken, the other button leads on.
        var isBest = IsBest && Object.Active;
        _imgAd.Sprite = isBest ? _spBest : IsLeft ? _spAdActive : _spAdInActive;
        // The two buttons swap colours, so that only one of them is green while this one can be
        // used.
        _uiOffline._btnClaim.Set<Image>(plain => plain.Sprite = isBest ? _spAdActive : _spBest);
        _text.Text = UIOffline.Promise(_uiOffline.AdsMul);
        // With none left, the tick keeps the wait until the next day current here.
        _limitAds.Text = IsLeft ? Localisation.Get(Condition, Save.Limit, Most, Most - Save.Limit) : DataManager.Save.Day.Next.Show();
    }
}
