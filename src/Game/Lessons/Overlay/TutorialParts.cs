using game.tutorial;

namespace Brindlemoor.Game;

/// <summary>How much of the screen a lock leaves to be seen.</summary>
public enum LockType { None = -1, Black = 0, Transparent = 1 }

/// <summary>An element of the overlay on which lessons are drawn.</summary>
public abstract class TutorialPart : MonoEngine<UITutorial>
{
    /// <summary>Takes away all that it shows.</summary>
    public abstract void Clear();
}

/// <summary>Keeps taps from everything that wasn't lifted above it.</summary>
public sealed class UILockTutorial : TutorialPart
{
    /// <summary>Up to the feet of those who talk, and a little more.</summary>
    const float Bank = 180;
    static readonly Color Moonlit = Color.Hex("#8CA0F4");

    internal readonly Dictionary<LockType, SceneObject> _dic = [];
    SOLightFree _night = null!;
    internal CanvasGroup _veil = null!;
    internal SceneObject _talk = null!, _bank = null!, _plain = null!, _spot = null!, _gleam = null!, _corner = null!;

    /// <summary>Leaves what is meant in the light, which grows softly darker around it.</summary>
    public void Light(Rect? meant, bool gleams)
    {
        // The hole is a small part of its picture, which covers the window from wherever the hole is.
        const float wider = 1.7f, around = 300, picture = 12;
        _plain.Active = meant is null;
        (_spot.Active, _gleam.Active) = (meant is not null, meant is not null && gleams);
        if (meant is not { } at) return;
        var size = Vector2.Max(at.Size * wider + new Vector2(around), 2 * Screen.Window.Size / picture);
        LessonRoom.Put(_spot.Size(size.X * picture, size.Y * picture), at.Center, 1);
        LessonRoom.Put(_gleam.Size(size.X, size.Y), at.Center, 1);
    }

    /// <summary>How dark the darkness is, up to 1: who is to find something has to see where he is.</summary>
    public float Darkness { set => (_veil.Alpha, _talk.Active) = (value, false); }

    /// <summary>The village stays bright, and before it lies snow on which somebody can stand and talk.</summary>
    public void ShowBank()
    {
        (_veil.Alpha, _talk.Active) = (0, true);
        _bank.Stretch(Align.LowerCenter, Bank * LessonRoom.Scale);
        // In a narrow window those who talk stand there.
        _corner.Active = WidePage.IsWide;
        _bank.Get<Image>()!.Color = Color.Lerp(Color.White, Moonlit, Math.Min(1, 3 * _night.Percent));
    }

    public LockType Active { get; private set; } = LockType.None;

    public void Set(LockType type)
    {
        if (type == Active) return;
        // The new one is there before the old one goes: no tap slips through.
        _dic[type].Active = true;
        Clear();
        Active = type;
    }

    public override void Clear()
    {
        if (Active != LockType.None) _dic[Active].Active = false;
        Active = LockType.None;
    }
}

/// <summary>A line that says what to do.</summary>
public sealed class UISuggestTutorial : TutorialPart
{
    /// <summary>So far the counters reach down; with the first buttons below them, and without.</summary>
    const float Counters = 330, CountersAlone = 190;
    /// <summary>Room for the hand between a thing and the words about it.</summary>
    const float Hand = 128;
    const float Widest = 860, Padding = 48;
    /// <summary>In the units of the land, in whose middle the furnace stands.</summary>
    const float HalfHouse = 2;
    static readonly Rect Furnace = new(-2, -0.8f, 4, 3.6f);
    /// <summary>So far below it reach the bowls of fire that stand around it.</summary>
    const float Bowls = 3.7f;

    internal SceneObject _content = null!;
    internal Label _txtContent = null!;
    SceneObject? _about;

    public bool IsShown => _content.Active;
    public Rect Place { get; private set; }

    /// <param name="about">What a hand points at meanwhile.</param>
    public void Set(string message, SceneObject? about = null) => (_txtContent.Text, _about, _content.Active) = (message, about, true);

    internal void Arrange(LessonRoom room, SceneObject? pointed, Rect? hand)
    {
        var (side, scale) = (room.Window is null ? null : room.Side, LessonRoom.Scale);
        _txtContent.Get<LayoutElement>()!.MaxWidth = Math.Min(Widest, side?.Width / scale - 2 * Padding ?? Widest);
        _content.Rect.LayOut();
        var size = _content.Rect.Size * scale;
        var target = pointed != null && pointed.IsRect ? LessonRoom.Seen(pointed) : (Rect?)null;
        Place = room.Window is { } window ? ByWindow(window, side, target, hand, size) : _about != null && target is { } at ? BesideMenu(ByHand(at, size), pointed!)
            // In an upright fight there are free places below a hero.
            : pointed != null && !pointed.IsRect && (WidePage.IsWide || !UITutorial.IsFight) && Camera.Main is { } camera
                ? BesideFire(camera, pointed.Transform.Position.XY(), Below(camera.WorldToScreen(pointed.Transform.Position.XY()), size)) ?? ClearOf(camera, pointed.Transform.Position.XY(), size)
                : AsNews(size);
        LessonRoom.Put(_content, Place.Center, scale);
    }

    /// <summary>Who is to tap one button of many wants to see the others, too.</summary>
    static Rect BesideMenu(Rect place, SceneObject button)
    {
        if (button.GetInParent<UIButtonItem>() is not { Object.Parent: { } items }) return place;
        var (menu, all, away) = (LessonRoom.Seen(items), Screen.Window, place.Width / 2 + LessonRoom.Margin);
        return LessonRoom.Around(place.Center with { X = menu.Center.X > all.Center.X ? menu.X - away : menu.Right + away }, place.Size);
    }

    static Rect OnTop(Vector2 size, bool isAlone = false)
    {
        var top = Screen.Window.Top - (WidePage.IsWide || isAlone ? CountersAlone : Counters);
        return LessonRoom.Around(new(Painter.Area.Center.X, Math.Min(top, TopLines.Bottom ?? top) - size.Y / 2), size);
    }

    /// <summary>Whoever is to watch the village finds the words where it tells its news, and not over a roof.</summary>
    static Rect AsNews(Vector2 size) => OnTop(size) is var top && WidePage.IsWide && !UITutorial.IsFight
        ? LessonRoom.Around(top.Center with { X = Screen.Window.X + Notice.BesideButtons + size.X / 2 }, size) : top;

    /// <summary>Above a house hangs its sign. Below a hero stand his friends, and there is room between the two sides.</summary>
    static Rect Below(Vector2 at, Vector2 size)
    {
        var aside = UITutorial.IsFight && WidePage.IsWide ? Hand * LessonRoom.Scale + size.X / 2 : 0;
        return LessonRoom.Around(new(at.X + aside, at.Y - (Hand + LessonRoom.Margin) * LessonRoom.Scale - size.Y / 2), size);
    }

    /// <summary>The first words speak of the fire, which they must not hide: then they stand on the house's other side, if there is room.</summary>
    static Rect? BesideFire(Camera camera, Vector2 house, Rect place)
    {
        if (!UITutorial.IsFight && Furnace.Contains(house)) return BelowFire(camera, house, place);
        var fire = Rect.Between(camera.WorldToScreen(Furnace.Min), camera.WorldToScreen(Furnace.Max));
        if (UITutorial.IsFight || !place.Overlaps(fire)) return place;
        var (at, edge) = (camera.WorldToScreen(house), camera.WorldToScreen(house + new Vector2(HalfHouse, 0)));
        var aside = edge.X - at.X + place.Width / 2;
        var beside = at with { X = at.X + (at.X < fire.Center.X ? -aside : aside) };
        return LessonRoom.Around(beside, place.Size) is var found && Math.Abs(found.Center.X - beside.X) < LessonRoom.Margin ? found : null;
    }

    static Rect BelowFire(Camera camera, Vector2 fire, Rect place) =>
        LessonRoom.Around(place.Center with { Y = Math.Min(place.Center.Y, camera.WorldToScreen(fire - new Vector2(0, Bowls)).Y - place.Height / 2) }, place.Size);

    /// <summary>Where the village tells its news, unless the house of which they speak stands there: then on the other side of the fire.</summary>
    static Rect ClearOf(Camera camera, Vector2 house, Vector2 size)
    {
        var (news, half) = (AsNews(size), new Vector2(HalfHouse));
        var seen = Rect.Between(camera.WorldToScreen(house - half), camera.WorldToScreen(house + 1.5f * half));
        return news.Overlaps(seen) ? BelowFire(camera, default, news) : news;
    }

    /// <summary>Above it, as beside it stands the building of which they speak; without room there beside it where the hand is, else below.</summary>
    static Rect ByWindow(Rect window, Rect? side, Rect? target, Rect? hand, Vector2 size)
    {
        var (away, leader) = (size.Y / 2 + LessonRoom.Margin, Leader);
        if (side is { } free)
        {
            var above = LessonRoom.Around(window.Center with { Y = window.Top + away }, size);
            if (above.Y > window.Top && above.Top <= OnTop(size).Top && hand?.Overlaps(above) != true && leader?.Overlaps(above) != true) return above;
            return BelowHouse(LessonRoom.Around(new(free.X < window.X ? free.Right - size.X / 2 : free.X + size.X / 2, (target ?? window).Center.Y), size));
        }
        // Above an upright sheet stands the building of which they speak, and no buttons.
        ReadOnlySpan<Rect> places = [OnTop(size, isAlone: true), LessonRoom.Around(window.Center with { Y = window.Y - away }, size), LessonRoom.Around(window.Center with { Y = window.Top + away }, size)];
        foreach (var place in places)
            if (!place.Overlaps(window) && hand?.Overlaps(place) != true && leader?.Overlaps(place) != true) return place;
        return target is { } at ? ByHand(at, size) : places[1];
    }

    /// <summary>The card of whoever leads the building, on top of its sheet: words about him must not hide him.</summary>
    static Rect? Leader => LessonRoom.TopView is { } view && view.Object.GetInChildren<UIUpgradeHeroInMain>() is { IsHero: true } card ? LessonRoom.Seen(card.Object) : null;

    /// <summary>The building whose sheet is open stands beside it, and is to be seen.</summary>
    static Rect BelowHouse(Rect place)
    {
        if (LessonRoom.TopView is not IConstructionScreen { Construction.Extent: var house } || Camera.Main is not { } camera) return place;
        var seen = Rect.Between(camera.WorldToScreen(house.Min), camera.WorldToScreen(house.Max));
        return place.Overlaps(seen) ? LessonRoom.Around(place.Center with { Y = seen.Y - place.Height / 2 }, place.Size) : place;
    }

    /// <summary>Where one looks: on the far side of the hand.</summary>
    static Rect ByHand(Rect at, Vector2 size)
    {
        var away = Hand * LessonRoom.Scale + size.Y / 2;
        var place = LessonRoom.Around(at.Center with { Y = UIHandTutorial.IsFromAbove(at) ? at.Top + away : at.Y - away }, size);
        var least = LessonRoom.SheetOnGround is { } sheet ? LessonRoom.Seen(sheet).Top + LessonRoom.Margin : place.Y;
        return place with { Y = Math.Min(Math.Max(place.Y, least), OnTop(size).Y) };
    }

    public override void Clear() => _content.Active = false;
}

/// <summary>
/// What a speech bubble says and where: so far from its parent, so large, its tail so far from its middle. Without a parent
/// it stands on the overlay.
/// </summary>
public readonly record struct BubbleChatData(string Message, SceneObject? Parent = null, Vector3 Offset = default, Vector2 Size = default, float BottomX = 0);

/// <summary>Speech bubbles beside those who speak.</summary>
public sealed class UIBubbleTutorial : TutorialPart
{
    internal Template<UIBubbleChatItem> _bubbleTemplate = null!;
    readonly List<UIBubbleChatItem> _items = [];

    public bool IsShown => _items.Count > 0;

    public void Set(BubbleChatData data)
    {
        var bubble = Pool.Shared.Spawn(_bubbleTemplate, data.Parent != null ? data.Parent : Object).Get<UIBubbleChatItem>()!;
        bubble.Transform.LocalPosition = data.Offset;
        _items.Add(bubble.SetMessage(data.Message).SetSize(data.Size).SetBottomPositionX(data.BottomX));
        bubble.KeepInside();
    }

    public override void Clear() => TutorialPool.TakeBack(_items);
}

/// <summary>What heroes tell the player. Who speaks has the word alone: what was said before has been read, and there is a village behind it.</summary>
public sealed class UIDialogTutorial : TutorialPart
{
    internal SceneObject objSkip = null!, content = null!;
    internal Template<UIDialogItem> dialogItem = null!;
    /// <summary>Below the words stands "Tap to continue".</summary>
    const float Foot = 130, TaskBar = 285, Widest = 1040, WidestInSnow = 1240, Small = 0.82f;
    /// <summary>Before a village in a wide window the speaker stands beside "Tap to continue".</summary>
    const float InSnow = 30;

    internal SceneObject _goOn = null!;
    UIDialogItem? _said;

    public bool IsShown => _said != null;
    /// <summary>Of the speaker and his words.</summary>
    Rect? Place => _said != null ? LessonRoom.Seen(_said!.Object) : null;

    public void Set(int hero, string message, Direction direction, int skin)
    {
        TakeBack();
        _said = Pool.Shared.Spawn(dialogItem, content).Get<UIDialogItem>()!;
        _said.Set(hero, message, direction, skin);
        OfferSkip();
    }

    void TakeBack()
    {
        if (_said != null) Pool.Shared.Despawn(_said!.Object);
        _said = null;
    }

    public override void Clear()
    {
        TakeBack();
        objSkip.Active = false;
    }

    /// <summary>Beside the window, else above it; where it leaves no room, on its foot. In a village, whose middle stays free, on the speaker's side.</summary>
    internal void Arrange(LessonRoom room)
    {
        var (all, scale) = (Screen.Window, LessonRoom.Scale);
        var isInVillage = room.Window is null && LessonRoom.TopView == null && !UITutorial.IsFight;
        var isInSnow = isInVillage && WidePage.IsWide;
        var side = isInVillage ? null : room.Side;
        var width = isInSnow ? WidestInSnow : Math.Min(Widest, side?.Width / scale ?? Widest);
        if (_said != null) width = _said!.Fit(width, isInVillage, taken: isInSnow ? Foot - InSnow : 0);
        var (middle, foot) = ((side ?? all).Center.X, all.Y);
        if (room is { Side: null, Window: { } window } && all.Top - window.Top > (Foot + UIDialogItem.Room) * scale + Foot) foot = window.Top;
        // Over a window it hides as little as possible: it is smaller, and what goes on stands beside it.
        var isBeside = WidePage.IsWide && room is { Window: not null, Side: null };
        var (below, aside, size) = isBeside ? (LessonRoom.Margin / 2, (_goOn.Rect.Size.X + LessonRoom.Margin) / 2 * scale, scale * Small) : (isInSnow ? InSnow : Foot, 0, scale);
        // The corner is Skip's.
        var corner = 2 * LessonRoom.Margin + objSkip.Rect.Size.X * scale;
        var at = middle - aside;
        if (isInVillage && _said != null)
        {
            var edge = (isInSnow ? corner : LessonRoom.Margin / 2) + width / 2 * scale;
            at = _said!.Side == Direction.Left ? all.X + edge : all.Right - edge;
        }
        LessonRoom.Put(content.Size(width, Painter.Height), new(at, foot + below * scale + Painter.Height / 2 * size), size);
        var rightmost = all.Right - corner - _goOn.Rect.Size.X / 2 * scale;
        // While nobody talks, the next task is still there.
        if (isInVillage && !WidePage.IsWide && !IsShown) foot += TaskBar;
        LessonRoom.Put(_goOn, new(Math.Min(isBeside ? middle + (width + LessonRoom.Margin) / 2 * scale : middle, rightmost), foot + Foot / 2 * scale), scale);
    }

    /// <summary>In the first corner where it covers nothing of what the lesson shows, and no button that the player sees.</summary>
    internal void ArrangeSkip(LessonRoom room, Rect? words, Rect? target)
    {
        var (all, size) = (Screen.Window, objSkip.Rect.Size * LessonRoom.Scale);
        var (right, left, low) = (all.Right - LessonRoom.Margin - size.X / 2, all.X + LessonRoom.Margin + size.X / 2, all.Y + Foot / 2 * LessonRoom.Scale);
        // Upright, the next task lies along the whole lower edge.
        if (!WidePage.IsWide && !IsShown && room.Window is null && CoversButton(LessonRoom.Around(new(right, low), size))) low += TaskBar;
        var said = Place;
        var onWindow = new Vector2(right, (room.Window?.Top ?? low) + Foot / 2 * LessonRoom.Scale);
        // Before a fight the heroes stand above the words: there it lies beside "Tap to continue".
        ReadOnlySpan<Vector2> corners = [UITutorial.IsFight && room.Window is not null ? onWindow : new(right, low), new(left, low),
            new(left, (said?.Top ?? low) + Foot / 2 * LessonRoom.Scale), onWindow, new(all.Center.X, low),
            new(right, (words?.Top ?? low) + Foot / 2 * LessonRoom.Scale), all.Max];
        var chosen = LessonRoom.Around(corners[0], size);
        foreach (var corner in corners)
        {
            var place = LessonRoom.Around(corner, size);
            if (room.Window?.Overlaps(place) == true || said?.Overlaps(place) == true || words?.Overlaps(place) == true || target?.Overlaps(place) == true || CoversButton(place)) continue;
            chosen = place;
            break;
        }
        LessonRoom.Put(objSkip, chosen.Center, LessonRoom.Scale);
    }

    static bool CoversButton(Rect place)
    {
        foreach (var at in (ReadOnlySpan<Vector2>)[place.Center, place.Min, place.Max, new(place.X, place.Top), new(place.Right, place.Y)])
            if (Taps.At(at, Manager.UI?.Object)?.GetInParent<Button>() is { } button && button.Object.GetInParent<BehindTheTalk>() is not { IsAway: true } && !IsBackdrop(LessonRoom.Seen(button.Object).Size)) return true;
        return false;
    }

    /// <summary>Upright, the next task is as wide as what lies behind a window, but not as high.</summary>
    static bool IsBackdrop(Vector2 button) => Math.Min(button.X / Screen.Window.Width, button.Y / Screen.Window.Height) > UINextStepTutorial.Widest;

    /// <summary>Also while a hand points somewhere.</summary>
    public void OfferSkip()
    {
        var isChoice = TutorialManager.Instance.IsAboutNights;
        objSkip.GetInChildren<LocalisedLabel>(true)!.Key = isChoice ? "Lessons/NoNights" : "Skip";
        _goOn.GetInChildren<LocalisedLabel>(true)!.Key = isChoice ? "Lessons/Nights" : "Tap to continue";
        objSkip.Size(isChoice ? 250 : 170, objSkip.Rect.Size.Y).Active = true;
    }

    public void Skip() => TutorialManager.Instance.Skip();
}

/// <summary>Takes a tap anywhere as "go on".</summary>
public sealed class UINextStepTutorial : TutorialPart
{
    /// <summary>Of the screen's width: what is larger lies behind a window to close it.</summary>
    internal const float Widest = 0.4f;

    /// <summary>So many seconds after somebody began to talk, a click was still meant for the village; but who hits "Tap to continue" means it.</summary>
    const double Meant = 1.2, Seen = 0.4;
    const float Appears = 0.12f;
    /// <summary>Who reads on within so many seconds hears the next line of the same talk.</summary>
    const double Pause = 1;
    /// <summary>The second half of a double click is no answer to that line.</summary>
    const double Twice = 0.25;

    internal SceneObject _content = null!, _words = null!;
    double _listensFrom, _answersFrom, _readAt = double.NegativeInfinity;

    public bool IsShown => _content.Active;

    public void Set()
    {
        if (!_content.Active)
        {
            var isFirst = Time.RealNow - _readAt > Pause;
            _listensFrom = Time.RealNow + (isFirst ? Meant : Twice);
            _answersFrom = Math.Min(_listensFrom, Time.RealNow + Seen);
            if (isFirst) ShowWordsLater();
        }
        _content.Active = true;
    }

    /// <summary>A button that can be seen answers: it isn't there a moment earlier.</summary>
    void ShowWordsLater()
    {
        var words = _words.Get<CanvasGroup>()!;
        Tweens.Kill(words);
        words.Alpha = 0;
        words.TweenAlpha(1, Appears).SetDelay((float)Seen).SetRealTime().SetOwner(words);
    }

    public override void Clear() => _content.Active = false;

    /// <summary>Whether a finger came down on what is said now.</summary>
    internal bool HasHeard(Pointer pointer) => pointer.Finger.StartedAt >= (LessonRoom.Seen(_words).Contains(pointer.Position) ? _answersFrom : _listensFrom);

    public void OnClick()
    {
        if (Time.RealNow < _answersFrom) return;
        _readAt = Time.RealNow;
        Clear();
        var manager = TutorialManager.Instance;
        manager.Next(manager.Save.CurTut, manager.Save.CurStep);
    }
}

/// <summary>Rings around what is to be tapped.</summary>
public sealed class UIEffClickTutorial : TutorialPart
{
    internal Template eff = null!;
    readonly List<SceneObject> _effs = [];

    public SceneObject Set(SceneObject target)
    {
        var ring = Pool.Shared.Spawn(eff, target).At(Align.MiddleCenter);
        _effs.Add(ring);
        return ring;
    }

    public override void Clear() => TutorialPool.TakeBack(_effs);
}

static class TutorialPool
{
    public static void TakeBack<T>(List<T> items) where T : Component
    {
        foreach (var item in items)
            if (item != null) Pool.Shared.Despawn(item.Object);
        items.Clear();
    }

    public static void TakeBack(List<SceneObject> items)
    {
        foreach (var item in items) Pool.Shared.Despawn(item);
        items.Clear();
    }
}
