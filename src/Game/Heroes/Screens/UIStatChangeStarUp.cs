/*
 * Shows gains as lines of icon, title, value now, arrow and value afterwards. Column builds the
 * lines once and adds them to the caller's list; Set can then fill that same list again and again,
 * hiding the lines that have no gain. The number of gains decides the size: one or two get tall
 * lines with large type, more get low ones.
 */
namespace Brindlemoor.Game;

/// <summary>What a star changes.</summary>
public sealed record StarGain(string Icon, string Title, string Before, string After);

/// <summary>A number now and what it becomes.</summary>
public sealed class UIStatChangeStarUp : MonoEntity
{
    /// <summary>From one line to the next. Few have room for large numbers.</summary>
    internal const float Step = 98;
    const float Gap = 10, FewStep = 150;
    const int Few = 2;
    internal static float StepOf(int lines) => lines > Few ? Step : FewStep;

    internal Image _imgIcon = null!;
    SceneObject _arrow = null!;
    internal Label _txtTitle = null!, _txtCurrentValue = null!, _txtNextValue = null!;

    /// <summary>Shows as many as there are.</summary>
    internal static void Set(List<UIStatChangeStarUp> lines, List<StarGain> gains)
    {
        foreach (var (i, line) in lines.Index())
        {
            line.Object.Active = i < gains.Count;
            if (i >= gains.Count) continue;
            line.Set(gains[i]);
            // The gap between two lines is part of the step, so it comes off the height: two gains
            // give 150 - 10 = 140, three give 98 - 10 = 88.
            line.Fit(StepOf(gains.Count) - Gap);
        }
    }

    void Set(StarGain gain) => (_imgIcon.Sprite, _txtTitle.Text, _txtCurrentValue.Text, _txtNextValue.Text) = (Sprites.Find(gain.Icon), gain.Title, gain.Before, gain.After);

    void Fit(float height)
    {
        // 140 is above 98 and thus large, 88 is not. Both cases set the same measures, because a
        // line that was large for one set of gains may have to be small for the next.
        var isLarge = height > Step;
        Object.Size(840, height).Get<LayoutElement>()!.PreferredHeight = height;
        _imgIcon.Object.Size(isLarge ? 104 : 68, isLarge ? 104 : 68);
        (_txtTitle.Size, _txtCurrentValue.Size, _txtNextValue.Size) = isLarge ? (42, 52, 68) : (34, 36, 42);
        _txtTitle.Object.At(Align.MiddleLeft, isLarge ? 136 : 104).Size(isLarge ? 270 : 330, 60);
        // The value afterwards is 194 wide in a large line instead of 156, so the arrow moves 36
        // and the value now 34 further left.
        _txtCurrentValue.Object.At(Align.MiddleRight, isLarge ? -290 : -256).Size(150, 80);
        _arrow.At(Align.MiddleRight, isLarge ? -226 : -190);
        _txtNextValue.Object.Size(isLarge ? 194 : 156, 90);
    }

    /// <summary>A line for each thing that a star can change.</summary>
    internal static SceneObject Column(List<UIStatChangeStarUp> lines)
    {
        var column = Ui.Column(Gap);
        // Set walks the lines and not the gains, so a fifth gain would not be seen.
        for (var i = 0; i < 4; i++)
        {
            column.With(Build(out var line));
            lines.Add(line);
        }
        return column;
    }

    static SceneObject Build(out UIStatChangeStarUp change)
    {
        var made = change = new UIStatChangeStarUp();
        // 88 is Step less Gap, the low size, which holds until Fit chooses.
        return Ui.Picture("Kit/Well", "Change").Size(840, 88).Room().With(made).With(
            Ui.Picture("HeroStat/ATK", "Icon").Size(68, 68).Set<Image>(static icon => icon.KeepsAspect = true).Keep(out made._imgIcon).At(Align.MiddleLeft, 16),
            Ui.Text("", 34, ink: true).Keep(out made._txtTitle).At(Align.MiddleLeft, 104).Size(312, 60).Set<Label>(static text => text.MinSize = 20),
            Ui.Text("", 36, ink: true).Keep(out made._txtCurrentValue).At(Align.MiddleRight, -256).Size(150, 60).Set<Label>(static text => text.MinSize = 20),
            Ui.Picture("Kit/Next").Size(46, 46).Keep(out made._arrow).At(Align.MiddleRight, -190),
            Ui.Text("", 42, ink: true).Keep(out made._txtNextValue).At(Align.MiddleRight, -22).Size(156, 60).Set<Label>(static text => (text.Color, text.MinSize) = (Color.Hex("#2C8A2E"), 20)));
    }
}
