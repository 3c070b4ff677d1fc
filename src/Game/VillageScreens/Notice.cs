namespace Brindlemoor.Game;

/// <summary>
/// The lines in which the village tells what happens: slim, one at a time under the counters, where no button stands.
/// </summary>
static class Notice
{
    /// <summary>Between the buttons at both sides of the narrowest window.</summary>
    public const float Width = 744, Height = 84;
    internal const float Answer = 156;
    /// <summary>In a wide window they begin behind the buttons at its left edge.</summary>
    internal const float BesideButtons = 216;
    const float Gap = 10, Icon = 56;
    /// <summary>Where the words begin, beside the picture.</summary>
    internal const float Beside = Icon + 32;

    /// <summary>All of them; who has nothing to say takes no room.</summary>
    public static SceneObject All() => new SceneObject("Notices").With(new TopLines(), new ColumnLayout { Align = Align.UpperCenter }, new SizeFitter { Width = Fit.Preferred, Height = Fit.Preferred })
        .With(FireAlert.Build(), UISideToast.Build(), UIButtonIdleElixir.Remind(), UIButtonGarden.Remind(), UIIdleVillagers.Remind());

    /// <summary>A line with one thing to do about it.</summary>
    /// <param name="isUrgent">Until it is answered, no building calls for something else.</param>
    public static SceneObject Build(MonoEntity owner, string color, string name, Action act, out SceneObject plate, out Image icon, out Label text, out Label does, out SceneObject button,
        bool isUrgent = true)
    {
        plate = Plate(out icon, out text, Answer + 20);
        if (isUrgent) plate.With(new HushesSigns { OnlyButtons = true });
        plate.With(Ui.Button(color, Ui.Text("", 28).Set<Label>(static label => label.MinSize = 22).Keep(out does).Fill(10, 8, 10, 8), act, Answer).Named(name)
            .Keep(out button).At(Align.MiddleRight, -10));
        plate.Active = false;
        return new SceneObject(owner.GetType().Name).Size(0, 0).With(owner).With(plate);
    }

    /// <summary>The ground of a line, with its picture and its words.</summary>
    public static SceneObject Plate(out Image icon, out Label text, float right = 24) => Ui.Picture("Kit/Panel_Dark", "Plate").Fill(0, Gap).With(new CoversSigns()).With(
        Ui.Picture("Sign/Snow", "Icon").Set<Image>(static image => image.KeepsAspect = true).Keep(out icon).Size(Icon, Icon).At(Align.MiddleLeft, 18),
        Ui.Text("", 29).Set<Label>(static label => (label.Wrap, label.MinSize, label.Align, label.Vertical) = (true, 26, TextAlign.Start, TextVertical.Middle))
            .Keep(out text).Fill(Beside, 4, right, 4));

    /// <summary>Whether a line above has something to say: this one waits until that is read.</summary>
    public static bool IsBehind(SceneObject line)
    {
        for (var at = line; at.Get<TopLines>() is null && at.Parent is { } column; at = column)
            foreach (var other in column.Children)
            {
                if (other == at) break;
                if (other.Rect.Size.Y > 0) return true;
            }
        return false;
    }

    /// <summary>What a line takes, with the gap to the next one.</summary>
    public static Vector2 Room(float height = Height) => new(Width, height + Gap);

    /// <param name="height">None where it takes no room among the lines.</param>
    public static void Show(SceneObject line, SceneObject plate, bool isShown, float? height = Height)
    {
        plate.Active = isShown;
        var size = isShown && height is { } tall ? Room(tall) : Vector2.Zero;
        if (line.Rect.Size != size) line.Rect.Size = size;
    }
}

/// <summary>Marks what holds all lines.</summary>
public sealed class TopLines : MonoEntity
{
    static readonly RunStatic<TopLines?> Current = new();

    /// <summary>How far down they reach on the screen, if there are any.</summary>
    public static float? Bottom => Current.Value != null && Current.Value!.Object is { IsActive: true, Rect: { Size.Y: > 0 } lines } ? lines.Rect.Through(lines.Matrix).Y : null;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Current.Value = this;
    }
}
