using System.Text.RegularExpressions;
using Brindlemoor.Harness;

namespace Brindlemoor.Game.Tests;

/// <summary>A button as a player sees it.</summary>
/// <param name="Name">What the game calls it; a player sees a picture.</param>
/// <param name="HasDot">A red dot hangs on it, a star blinks that could be had, or a sleeping friend's card says that he can be woken.</param>
/// <param name="IsPale">It looks as if a tap did nothing.</param>
sealed partial record Seen(Button Button, string Name, string Text, Vector2 At, bool HasDot, bool IsPale)
{
    public string Called => Text.Length > 0 ? $"{Name} \"{Text}\"" : Name;
    /// <summary>The same button at whatever price.</summary>
    public string Kind => $"{Name} {PriceAfterWord().Replace(Text, "")}";

    [GeneratedRegex(@"(?<=[a-z!]) [0-9.]+k?$")]
    private static partial Regex PriceAfterWord();
}

/// <summary>What a player sees of the interface and could tap.</summary>
static class Eyes
{
    const string Dot = "Kit/Badge";

    static IEnumerable<UIView> Views => GameScene.Instance!.Views.Where(static view => view != null && view.IsShow && view.IsPopup);

    /// <summary>The windows that are open, the upper one last.</summary>
    public static string Windows => string.Join(" > ", Views.OrderBy(static view => view.Object.SiblingIndex).Select(static view => view.GetType().Name));
    public static IEnumerable<string> WindowNames => Views.Select(static view => view.GetType().Name);

    /// <summary>What a hand points at, in a lesson or beside one.</summary>
    public static SceneObject? Pointed => LedPlayer.Pointed ?? Scenes.FindAll<FigureGraphic>().Find(static finger => finger is { Name: "Finger", Object.IsActive: true })?.Object.Parent?.Parent;

    /// <summary>There is more below.</summary>
    public static bool CanScroll => Scenes.FindAll<ScrollView>().Exists(static view => view is { Vertical: true, Object.IsActive: true } && GameRun.PlaceOf(view.Object) is not null);

    public static List<Seen> Buttons()
    {
        var dots = Scenes.FindAll<Image>().Where(static image => image is { Object.IsActive: true, Enabled: true } && image.Sprite?.Name == Dot)
            .Select(static image => image.Object.Parent).ToHashSet();
        var seen = new List<Seen>();
        foreach (var button in Scenes.FindAll<Button>())
        {
            if (!button.Object.IsActive || button.Object.Transform is not RectTransform || PlaceOn(button) is not { } at) continue;
            var face = button.Object.Get<Image>()?.Sprite?.Name ?? "";
            var owner = button.Object.GetInParent<UIButtonItem>()?.Object ?? button.Object;
            seen.Add(new(button, owner.Name,
                string.Join(' ', button.Object.GetAllInChildren<Label>().Where(static label => label.Object.IsActive).Select(static label => label.Text)
                    .Where(static text => text != "!")),
                at, dots.Contains(owner) || dots.Contains(button.Object) || button.Object.GetInChildren<UIHeroStars>() is { IsNextThere: true }
                    || button.Object.Get<UIHeroCard>() is { Hero: { } hero } && HeroQuestions.CanWake(hero),
                face.Contains("Disabled", StringComparison.Ordinal) || face.Contains("Grey", StringComparison.Ordinal)));
        }
        return seen;
    }

    /// <summary>Where a tap reaches it: in its middle, or on its words when something else lies there.</summary>
    static Vector2? PlaceOn(Button button)
    {
        foreach (var part in button.Object.GetAllInChildren<Label>().Where(static label => label.Object.IsActive).Select(static label => label.Object).Append(button.Object).Reverse())
            if (GameRun.PlaceOf(part) is { } at && Taps.At(at)?.GetInParent<Button>() == button) return at;
        return null;
    }
}
