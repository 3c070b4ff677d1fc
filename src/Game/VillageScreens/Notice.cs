namespace Brindlemoor.Game;

/// <summary>
/// The lines in which the village tells what happens: slim, one at a time under the counters, where no button stands.
/// </summary>
static class Notice
{
    /// <summary>Between the buttons at both sides of the narrowest window.</summary>
    public const float Width = 744, Height = 84;
    /// <summary>With room for three lines of words.</summary>
    public const float Tall = 116;
    const float Gap = 10, Icon = 56, Answer = 156, Below = 34;

    /// <summary>All of them; who has nothing to say takes no room.</summary>
    public static SceneObject All() => new SceneObject("Notices").With(new TopLines(), new ColumnLayout { Align = Align.UpperCenter }, new SizeFitter { Width = Fit.Preferred, Height = Fit.Preferred })
        .With(FireAlert.Build(), Proposal.Build(), UISideToast.Build());

    /// <summary>A line with one thing to do about it.</summary>
    public static SceneObject Build(MonoEntity owner, string color, string name, Action act, out SceneObject plate, out Image icon, out Label text, out Label does, out SceneObject button)
    {
        plate = Plate(out icon, out text, Answer + 20);
        plate.With(Ui.Button(color, Ui.Text("", 28).Set<Label>(static label => label.MinSize = 22).Keep(out does).Fill(10, 8, 10, 8), act, Answer).Named(name).Keep(out button).At(Align.MiddleRight, -10));
        plate.Active = false;
        return new SceneObject(owner.GetType().Name).Size(0, 0).With(owner).With(plate);
    }

    /// <summary>The other answer, left of the first.</summary>
    public static SceneObject Refuse(SceneObject plate, string name, Action act, out Label does)
    {
        plate.With(Ui.Button("Blue_Small", Ui.Text("", 28).Set<Label>(static label => label.MinSize = 22).Keep(out does).Fill(8, 8, 8, 8), act, Answer).Named(name).At(Align.MiddleRight, -18 - Answer));
        return plate.Set<Label>(static text => text.Object.Rect.OffsetMax -= new Vector2(Answer + 8, 0));
    }

    /// <summary>Room below a button for what its answer costs.</summary>
    public static Label Price(Label does)
    {
        var price = Ui.Text("", 26).Set<Label>(static label => label.MinSize = 20).At(Align.LowerCenter, 0, -Below).Size(Answer, Below);
        does.Object.Parent!.With(price);
        return price.Get<Label>()!;
    }

    /// <summary>Puts the second answer right of the first, or left of it as it was built.</summary>
    public static void Turn(Label does, Label doesNot, bool isTurned)
    {
        var (first, second) = (does.Object.Parent!.Rect, doesNot.Object.Parent!.Rect);
        if (first.AnchoredPosition.X < second.AnchoredPosition.X == isTurned) return;
        (first.AnchoredPosition, second.AnchoredPosition) = (second.AnchoredPosition, first.AnchoredPosition);
    }

    /// <summary>Moves a button up, so that its price has room, or back to the middle.</summary>
    public static void Raise(Label does, bool isRaised)
    {
        var button = does.Object.Parent!.Rect;
        button.AnchoredPosition = new(button.AnchoredPosition.X, isRaised ? Below / 2 : 0);
    }

    /// <summary>The ground of a line, with its picture and its words.</summary>
    public static SceneObject Plate(out Image icon, out Label text, float right = 24) => Ui.Picture("Kit/Panel_Dark", "Plate").Fill(0, Gap).With(new CoversSigns()).With(
        Ui.Picture("Sign/Snow", "Icon").Set<Image>(static image => image.KeepsAspect = true).Keep(out icon).Size(Icon, Icon).At(Align.MiddleLeft, 18),
        Ui.Text("", 29).Set<Label>(static label => (label.Wrap, label.MinSize, label.Align, label.Vertical) = (true, 26, TextAlign.Start, TextVertical.Middle)).Keep(out text).Fill(Icon + 32, 4, right, 4));

    /// <summary>Whether a line above has something to say: this one waits until that is read.</summary>
    public static bool IsBehind(SceneObject line)
    {
        for (var at = line; at.Get<TopLines>() is null && at.Parent is { } column; at = column)
            if (column.Children.TakeWhile(other => other != at).Any(static other => other.Rect.Size.Y > 0)) return true;
        return false;
    }

    public static void Show(SceneObject line, SceneObject plate, bool isShown, float height = Height)
    {
        plate.Active = isShown;
        var size = isShown ? new Vector2(Width, height + Gap) : Vector2.Zero;
        if (line.Rect.Size != size) line.Rect.Size = size;
    }
}
