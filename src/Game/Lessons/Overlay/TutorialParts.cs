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

    internal SceneObject _content = null!;
    internal Label _txtContent = null!;

    public void Set(string message, bool isLow = false)
    {
        _txtContent.Text = message;
        _content.At(isLow ? Align.LowerCenter : Align.UpperCenter, 0, isLow ? Bottom : Top);
        _content.Active = true;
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
    readonly List<UIDialogItem> _items = [];

    public void Set(int hero, string message, Direction direction, int skin)
    {
        var line = Pool.Shared.Spawn(dialogItem, content).Get<UIDialogItem>()!;
        line.Set(hero, message, direction, skin);
        _items.Add(line);
        objSkip.Active = true;
    }

    public override void Clear()
    {
        TutorialPool.TakeBack(_items);
        objSkip.Active = false;
    }

    /// <summary>Ends the whole lesson.</summary>
    public void Skip()
    {
        var manager = TutorialManager.Instance;
        manager.Complete(manager.Save.CurTut);
    }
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
