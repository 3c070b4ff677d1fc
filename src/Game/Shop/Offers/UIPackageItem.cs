/*
 * Fills a shop card from a PackageEntity and animates it open and shut. Init must come first: it
 * sets the row that the limit and time texts read, and measures the full size to which Show and
 * Hide animate. A card without _middle has nothing to fold, so its callbacks run at once.
 * OnDisabled stops the clock and the folding and lays the card out open again, ready for another
 * Init. PackagePictures chooses the picture, or the hero who stands there instead.
 */
namespace Brindlemoor.Game;

/// <summary>The card of an offer: who brings it, what it holds, until when, and the button that takes it.</summary>
public sealed partial class UIPackageItem : MonoEntity
{
    const float Unfolding = 0.25f;

    internal Label _name = null!, _desc = null!, _time = null!;
    internal Label _limit = null!;
    internal UIReward _reward = null!;
    internal UIButtonObtain _obtain = null!;
    internal Image _picture = null!;
    internal SceneObject _clock = null!;
    /// <summary>Where there is room: the hero whose pieces it holds.</summary>
    internal SceneObject? _visit;
    internal SceneObject _neighbours = null!;
    internal UIHero _hero = null!;
    internal Image _place = null!;
    /// <summary>What unfolds first, and what then springs up on it.</summary>
    internal RectTransform? _middle;
    internal SceneObject[] _parts = [];
    readonly TickData _tick = new(Segment.RealtimeUpdate, 1);
    readonly InvokeKey _folding = new();
    PackageEntity _row = null!;
    Vector2 _size;
    Action? _close;

    public PackageEntity Row => _row;

    public void Init(PackageEntity row, Action? close = null)
    {
        (_row, _close) = (row, close);
        _name.Text = Localisation.Get($"Package_Name/{row.Type}");
        _desc.Text = Localisation.Get($"Package_Desc/{row.Type}");
        _reward.SetWithin(row.Reward, room: _middle is null ? 580 : 780, largest: _middle is null ? 0.84f : 1.25f);
        _picture.Sprite = PackagePictures.Of(row);
        // Cards without room for a visitor keep the picture that was just set.
        if (_visit is { } visit) Receive(PackagePictures.HeroOf(row), visit);
        // Before there is a shop it is a present, and nobody is hurried to take it.
        _clock.Active = row.ShowTime && ShopQuestions.IsOpen;
        ShowLimit();
        ShowTime();
        _tick.Action = ShowTime;
        // The clock text needs refreshing just for rows with a time; OnDisabled ends the ticking.
        if (row.ShowTime) _tick.Register();
        _obtain.Set(row.ProductId);
        _obtain.Taken = ShowLimit;
        // Measured once, on the first Init, while the sheet still has its full height. Show and
        // Hide change that height, so measuring again later could keep a half-folded size.
        if (_middle is { } middle && _size == default) _size = middle.Size;
        Unfold();
    }

    public void Close() => _close?.Invoke();

    /// <summary>
    /// Either the hero stands there or the picture with the neighbours, never both. Null pieces
    /// bring the picture back on a card that showed a hero before.
    /// </summary>
    void Receive(HeroFragmentData? pieces, SceneObject visit)
    {
        (visit.Active, _picture.Object.Active, _neighbours.Active) = (pieces is not null, pieces is null, pieces is null);
        if (pieces is null) return;
        _place.Sprite = Sprites.Find(PosterGrade.PlaceOf(pieces.Hero));
        _hero.Load(pieces.Hero);
        _hero.Fit("Idle", largest: 3, high: 270, wide: 620);
    }

    /// <summary>Opens like a parcel.</summary>
    public void Show(Action done)
    {
        if (_middle is not { } middle)
        {
            done();
            return;
        }
        // The width stays and just the height grows: a sheet of 700 by 400 is 700 by 200 when the
        // tween stands at 0.5.
        middle.Size = _size with { Y = 0 };
        foreach (var part in _parts) part.Transform.LocalScale = Vector3.Zero;
        Tweens.Value(0, 1, Unfolding, at => middle.Size = _size with { Y = _size.Y * at }).SetOwner(this).SetRealTime().SetEase(Ease.OutCubic)
            .OnComplete(() =>
            {
                // The parts begin to grow when the sheet is open, and done is called at that
                // moment, not after they have grown.
                Scale(Vector3.One, Ease.OutBack);
                done();
            });
    }

    public void Hide(Action done)
    {
        if (_middle is not { } middle)
        {
            done();
            return;
        }
        Scale(Vector3.Zero, Ease.InCubic);
        // The sheet waits until the parts have shrunk, so done comes after two spans of 0.25,
        // about half a second. The wait has its own key so that OnDisabled can cancel it.
        _folding.Register(() => Tweens.Value(1, 0, Unfolding, at => middle.Size = _size with { Y = _size.Y * at }).SetOwner(this).SetRealTime().OnComplete(done), Unfolding, Segment.RealtimeUpdate);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        _tick.UnRegister();
        _folding.UnRegister();
        Tweens.Kill(Object);
        Unfold();
    }

    void Scale(Vector3 to, Ease ease)
    {
        foreach (var part in _parts) part.Transform.TweenScale(to, Unfolding).SetEase(ease).SetRealTime();
    }

    void Unfold()
    {
        if (_middle is not { } middle) return;
        middle.Size = _size;
        foreach (var part in _parts)
        {
            // A scale tween that still ran would overwrite the scale set next, so it is ended
            // first.
            Tweens.Kill(part);
            part.Transform.LocalScale = Vector3.One;
        }
    }

    void ShowLimit()
    {
        // Other types get an empty text. It is run again after a taking because the row's Turn may
        // differ then.
        _limit.Text = _row.Type == PackageType.Mining ? string.Format(Localisation.Get("Package/Left"), _row.Turn) : "";
    }

    void ShowTime() => _time.Text = Localisation.Get("Package/Ends", (_row.Save?.Time ?? TimeSpan.Zero).Show());
}

/// <summary>Who or what stands on an offer: the hero whom it brings, the chest, or what there is most of.</summary>
static class PackagePictures
{
    public static Sprite? Of(PackageEntity row) => Sprites.Find(NameOf(row));

    /// <summary>
    /// Pieces of a random hero name nobody who could be shown, so they are passed over; null when
    /// no others are in the reward.
    /// </summary>
    public static HeroFragmentData? HeroOf(PackageEntity row) => row.Reward.Select(static loot => loot.Data).OfType<HeroFragmentData>().FirstOrDefault(static hero => !hero.IsRandom);

    /// <summary>
    /// A named hero goes before the type's own picture, and the basket serves types that have none.
    /// </summary>
    public static string NameOf(PackageEntity row) =>
        HeroOf(row) is { } hero ? $"Hero/{hero.Hero}"
        : Sprites.Find("Offer", row.Type.ToString()) is null ? "Offer/Basket" : $"Offer/{row.Type}";
}
