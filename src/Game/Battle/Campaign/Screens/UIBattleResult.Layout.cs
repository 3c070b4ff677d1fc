using Brindlemoor.Game;

/// <summary>What both results are made of.</summary>
static class BattleResultLayout
{
    /// <summary>That of a defeat, in the colour of those who won. It hangs askew: nobody takes it for a victory.</summary>
    public const string Lost = "Kit/Ribbon_Red";
    const float Askew = -3.5f;

    public static SceneObject Hung(this SceneObject made, string ribbon)
    {
        if (ribbon == Lost) made.Transform.LocalAngle = Askew;
        return made;
    }

    /// <summary>Nothing stands below the team in a wide window.</summary>
    const float Raised = 90;
    /// <summary>Beside the one in the middle: how far from him, and how large.</summary>
    static readonly (float X, float Size)[] Beside = [(-405, 2), (405, 2), (-245, 2.3f), (245, 2.3f)];

    /// <summary>A whole line-up on a stage, the largest behind, so that one sees every face. Its middle is so far above that of the screen.</summary>
    /// <param name="team">Those beside the first, the nearest to him last.</param>
    internal static SceneObject Stage(out UIHero first, out UIHero[] team, float y)
    {
        var others = team = new UIHero[Beside.Length];
        return Ui.Box("Team").With(Ui.Picture("Kit/Stage").Set<Image>(static stage => stage.TakesTaps = false).Size(1040, 160).At(Align.MiddleCenter, 0, y))
            .With(UIHero.Build(out first, 2.9f).At(Align.MiddleCenter, 0, y + 44))
            .With([.. Beside.Select((place, i) => UIHero.Build(out others[i], place.Size).At(Align.MiddleCenter, place.X, y + 12))]);
    }

    /// <param name="ribbon">Colour and words of the headline.</param>
    /// <param name="height">Where it hangs, from the top.</param>
    /// <param name="forward">The button that leads to a fight.</param>
    public static SceneObject Build(UIBattleResult view, string ribbon, string title, float height, SceneObject forward, SceneObject[] show, params ReadOnlySpan<SceneObject> items)
    {
        (view.Mask, view.IsBack) = (MaskType.None, false);
        return Page(view, show,
        [
            Headline(ribbon, title, height), .. items,
            Ui.Button("Blue", "Battle/Home", view.OnHome, 260).Named("Home").At(Align.LowerCenter, -320, 134),
            forward.Named("Forward").Keep(out view._imgForward).Keep(out view._btnForward),
        ]);
    }

    internal static SceneObject Headline(string ribbon, string title, float height) =>
        Ui.Picture(ribbon, "Headline").Size(720, 136).Hung(ribbon).With(new PopIn()).With(Ui.Term(title, 66).Fill(80, 34, 80, 12)).At(Align.UpperCenter, 0, -height);

    /// <summary>A night with those who fought in their light, and all that is told about it. In a wide window that stands beside them.</summary>
    internal static SceneObject Page(UIView view, SceneObject[] show, SceneObject[] tell)
    {
        var (seen, told) = (Ui.Box("Seen").With(show), Ui.Box("Told").With(tell));
        return Kit.View(view, Kit.Night(), WidePage.Build(isWide =>
        {
            var half = isWide ? seen.Parent!.Rect.Size.X / 2 : 0;
            // They keep together in the widest.
            var margin = isWide ? half - WidePage.Width / 2 : 0;
            seen.Fill(margin + (isWide ? 40 : 0), isWide ? Raised : 0, half, 0);
            told.Fill(half, 0, margin, 0);
        }, seen, told));
    }
}
