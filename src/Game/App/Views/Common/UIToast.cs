/// <summary>What a short message is about, and so what it looks like.</summary>
public enum ToastType { Normal = 0, Icon = 1, MissionComplete = 2, MissionAutomateComplete = 3 }

/// <summary>Short messages that go by themselves and take no taps. Several can be on their way at once.</summary>
public sealed partial class UIToast : UIView
{
    internal Template<UIToastItem>[] _itemPrb = [];
    readonly Dictionary<ToastType, Template<UIToastItem>> _items = [];

    protected override void OnCreated()
    {
        base.OnCreated();
        foreach (var item in _itemPrb) _items.Add(item.Sample.Get<UIToastItem>()!.Type, item);
    }

    /// <summary>Answers the message, as one with a picture still needs that; none when there is no such kind.</summary>
    public UIToastItem? Show(string content, ToastType type)
    {
        if (!_items.TryGetValue(type, out var template)) return null;
        var item = Pool.Shared.Spawn(template, Content).Get<UIToastItem>()!;
        item.Set(content);
        Sound.Play("Toast");
        return item;
    }

    /// <summary>Shows the text of a key to whoever looks at the running scene.</summary>
    public static void Say(string key) => GameScene.Instance?.View<UIToast>()?.ShowI2(key);

    /// <summary>Who asks too early for what comes back by itself hears when.</summary>
    public static void SayWhen(TimeSpan left) => GameScene.Instance?.View<UIToast>()?.Show(Localisation.Get("Ready/In", left.Show()), ToastType.Normal);

    /// <summary>Shows the text of a key.</summary>
    public UIToastItem? ShowI2(string key, ToastType type = ToastType.Normal) => Show(Localisation.Get(key), type);

    /// <summary>Names what the server answered, or gives its number.</summary>
    public void ShowError(long code) => Show(code is 0 or (long)StatusCode.Login ? Localisation.Get("ResponseCode/0") : $"Error: {(StatusCode)code}", ToastType.Normal);
    public void ShowError(StatusCode code) => ShowError((long)code);
}

/// <summary>One short message.</summary>
public class UIToastItem : MonoEntity
{
    /// <summary>Whoever played on must see it first, and then reads so fast.</summary>
    const float SecondsToLook = 1, SecondsToRead = 0.06f, Longest = 5;
    internal const float Shortest = 2;
    /// <summary>The height of its letters, and what stands beside them: a ribbon's ends, a sign and a little air.</summary>
    internal const float Letters = 38, Beside = 210;

    internal ToastType Type;
    internal Label txtContent = null!;
    internal ToastMotion _motion = null!;

    public void Set(string content)
    {
        (txtContent.Text, txtContent.Size) = (content, Letters);
        // Long names are set smaller before they reach beyond the picture.
        txtContent.Size *= MathF.Min(1, (Screen.Window.Width / WidePage.WordScale - Beside) / txtContent.Measure().X);
        _motion.Last(Math.Clamp(SecondsToLook + content.Length * SecondsToRead, Shortest, Longest));
        _motion.Stand();
    }

    /// <summary>Longer than its words need: for what one doesn't hear every day.</summary>
    public void Stay(float seconds) => _motion.Last(seconds);

    /// <summary>Something else says it now.</summary>
    public void End() => _motion.Last(ToastMotion.FadeSeconds);
}

/// <summary>One with a picture before it.</summary>
public sealed class UIToastItemIcon : UIToastItem
{
    internal Image _icon = null!;

    public void SetIcon(string path, string icon) => _icon.Sprite = ResourceManager.Instance.LoadSprite(path, icon);
}
