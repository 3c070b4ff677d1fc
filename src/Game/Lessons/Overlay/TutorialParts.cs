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
    internal readonly Dictionary<LockType, SceneObject> _dic = [];
    internal CanvasGroup _veil = null!;
    internal SceneObject _talk = null!;

    /// <summary>How dark the darkness is, up to 1: who is to find something has to see where he is.</summary>
    public float Darkness { set => (_veil.Alpha, _talk.Active) = (value, false); }

    /// <summary>Only the ground below the words is dark, and the village stays bright.</summary>
    public void DarkenFoot() => (_veil.Alpha, _talk.Active) = (0, true);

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
    /// <summary>Below the counters, or at the lower edge where a window is open.</summary>
    const float Top = -330, Bottom = 24;
    /// <summary>Room to the edges of the window, and for the hand between a thing and the words about it.</summary>
    const float Margin = 16, Hand = 128;

    internal SceneObject _content = null!;
    internal Label _txtContent = null!;

    public bool IsShown => _content.Active;

    public void Set(string message, bool isLow = false)
    {
        _txtContent.Text = message;
        _content.At(isLow ? Align.LowerCenter : Align.UpperCenter, 0, isLow ? Bottom : Top);
        _content.Active = true;
    }

    /// <summary>Stands where one looks: on the far side of the hand that points at something.</summary>
    public void SetBeside(string message, SceneObject target)
    {
        Set(message);
        if (!target.IsRect) return;
        _content.Rect.LayOut();
        var (at, half, window) = (target.Rect.Rect.Through(target.Rect.Matrix), _content.Rect.Size / 2, Screen.Window);
        // Below the counters it stands already.
        if (at.Y > Painter.Height + Top) return;
        var y = UIHandTutorial.IsFromAbove(at) ? at.Top + Hand + half.Y : at.Y - Hand - half.Y;
        _content.At(Align.MiddleCenter);
        _content.Transform.Position = new(Math.Clamp(at.Center.X, window.X + half.X + Margin, window.Right - half.X - Margin), y, 0);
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

/// <summary>What heroes tell the player, one below the other.</summary>
public sealed class UIDialogTutorial : TutorialPart
{
    internal SceneObject objSkip = null!, content = null!;
    internal Template<UIDialogItem> dialogItem = null!;
    /// <summary>A longer talk loses its first lines: they have been read, and there is a village behind them.</summary>
    const int Lines = 2;

    readonly List<UIDialogItem> _items = [];

    public void Set(int hero, string message, Direction direction, int skin)
    {
        var line = Pool.Shared.Spawn(dialogItem, content).Get<UIDialogItem>()!;
        line.Set(hero, message, direction, skin);
        _items.Add(line);
        if (_items.Count > Lines)
        {
            Pool.Shared.Despawn(_items[0].Object);
            _items.RemoveAt(0);
        }
        objSkip.Active = true;
    }

    public override void Clear()
    {
        TutorialPool.TakeBack(_items);
        objSkip.Active = false;
    }

    /// <summary>Also while a hand points somewhere.</summary>
    public void OfferSkip() => objSkip.Active = true;

    public void Skip() => TutorialManager.Instance.Skip();
}

/// <summary>Takes a tap anywhere as "go on".</summary>
public sealed class UINextStepTutorial : TutorialPart
{
    internal SceneObject _content = null!;

    public bool IsShown => _content.Active;

    public void Set() => _content.Active = true;
    public override void Clear() => _content.Active = false;

    public void OnClick()
    {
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
        var ring = Pool.Shared.Spawn(eff, target);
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
