/*
 * Shows chests, boxes and pieces of gear as loot items. Each Set passes the data to the base class
 * first and then picks skin, icon, background, name or amount from it. The two chests share a base
 * that turns the states locked, ticked and claimed into animations; without a rig that part is
 * skipped. The item for random gear also keeps a timer, which is registered while the item is
 * enabled.
 */
namespace Brindlemoor.Game;

/// <summary>A chest that can be shut, shake and stand open.</summary>
public abstract class UIChestItem<T> : UILootItem<T> where T : BaseLootData
{
    internal FigureGraphic? _rig;
    /// <summary>A locked one stands still and grey.</summary>
    internal bool _lockTimeScale = true, _isGreyLocked = true;
    internal string _startAnim = "", _lockAnim = "Close", _tickAnim = "Shake_Max", _claimAnim = "Open";

    public override void SetLock(bool isLock)
    {
        base.SetLock(isLock);
        if (_rig is not { } rig) return;
        // At time scale 0 the lock animation is set below but doesn't advance; unlocking puts the
        // scale back to 1, whatever it was before.
        if (_lockTimeScale) rig.Skeleton.TimeScale = isLock ? 0 : 1;
        Play(rig, isLock ? _lockAnim : _startAnim);
        if (_isGreyLocked) rig.IsGrey = isLock;
    }

    public override void SetTick(bool isTick)
    {
        base.SetTick(isTick);
        // Clearing the tick doesn't bring the former animation back; that takes a call of SetLock
        // or SetClaimed.
        if (isTick && _rig is { } rig) rig.Animation = _tickAnim;
    }

    public override void SetClaimed(bool isClaim)
    {
        base.SetClaimed(isClaim);
        if (isClaim && _rig is { } rig) Play(rig, _claimAnim);
    }

    public void SetRig(string skin)
    {
        if (_rig is { } rig) rig.Skin = skin;
    }

    static void Play(FigureGraphic rig, string animation)
    {
        // An empty name leaves the current animation as it is, so a state can go without one of
        // its own.
        if (animation.Length > 0) rig.Skeleton.SetAnimation(animation, false);
    }
}

/// <summary>A chest by its kind.</summary>
public sealed class UIChestItem : UIChestItem<ChestData>
{
    public override void Set(ChestData data)
    {
        base.Set(data);
        SetIcon(data.Type.ToString());
        SetRig(data.Type.ToString());
        SetValue(data.Value);
        SetName($"{data.Type}Chest");
    }
}

/// <summary>A chest of the side village that works by itself.</summary>
public sealed class UIChestAutomateItem : UIChestItem<ChestAutomateData>
{
    public override void Set(ChestAutomateData data)
    {
        base.Set(data);
        SetRig(data.Type.ToString());
        SetValue(data.Value);
        SetAmount(data.Value);
        SetName($"{data.Type}Chest");
    }
}

/// <summary>A box of outfits in the colours of where it comes from.</summary>
public sealed class UISkinBoxItem : UILootItem<SkinBoxData>
{
    internal FigureGraphic? _rig;

    public override void Set(SkinBoxData data)
    {
        base.Set(data);
        SetAmount(data.Value);
        SetSkin(SkinOf(data));
    }

    public void SetSkin(string skin)
    {
        if (_rig is { } rig) rig.Skin = skin;
    }

    /// <summary>
    /// The division drops the last two digits: 305 gives 3, and the skin is the name of the event
    /// type with that value. A value without a name gives its digits.
    /// </summary>
    public static string SkinOf(SkinBoxData data) => data.IdBox < 100 ? "SuperManager" : ((RemoteEventType)(data.IdBox / 100)).ToString();
}

/// <summary>A box of gear.</summary>
public sealed class UIGearBoxLootItem : UILootItem<GearBoxData>
{
    internal FigureGraphic? _rig;

    public override void Set(GearBoxData data)
    {
        base.Set(data);
        SetAmount(data.Value);
        SetName("Rarity Gear Box", Localisation.Get($"GearBox/{data.Rarity}"));
        SetBackground($"Gear{data.Rarity}");
        if (_rig is { } rig) rig.Skin = data.Rarity.ToString();
    }
}

/// <summary>A piece of gear on the ground of its rarity.</summary>
public sealed class UIGearLootItem : UILootItem<GearData>
{
    public override void Set(GearData data)
    {
        base.Set(data);
        SetBackground(Ground(data.Rarity, data.IsRandom));
        if (imgIcon is { } icon) icon.Enabled = !data.IsRandom;
        SetAmount(data.Value);
        // A random piece has its ground and amount by now. Icon and name are left as they were,
        // and the icon is hidden above.
        if (data.IsRandom) return;
        SetIcon($"{data.Id}");
        if (txtName is { } name) name.Text = GearText.Name(data);
    }

    public static string Ground(GearRarity rarity, bool isRandom = false) => $"{(isRandom ? "Random" : "")}Gear{rarity}";
}

/// <summary>Gear of a rarity, which is drawn: it shows one piece after the other.</summary>
public sealed class UIGearRandomLootItem : UILootItem<GearRandomData>
{
    readonly TickData _tick = new(Segment.RealtimeUpdate, 1.5f);
    int _piece;

    public override void Set(GearRandomData data)
    {
        base.Set(data);
        SetBackground(UIGearLootItem.Ground(data.Rarity));
        SetAmount(data.Value);
        SetName("Gear/Title");
        // Beside each other they show different ones.
        _piece = (int)data.Rarity * 5;
        // Shows a piece at once instead of waiting for the timer. A rarity with the value 2 starts
        // at 10, and the first tick goes on to 11.
        ShowNext();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        _tick.Action = ShowNext;
        // OnDisabled has to undo this, or the timer would go on changing the icon of a disabled
        // item.
        _tick.Register();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        _tick.UnRegister();
    }

    /// <summary>
    /// The remainder brings the count round: with 12 pieces 11 is followed by 0. The gear table
    /// must not be empty, since a remainder by zero throws.
    /// </summary>
    void ShowNext() => SetIcon($"{_piece++ % DataManager.Base.Gear.Gear.Count}");
}
