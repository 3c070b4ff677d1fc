using Brindlemoor.Game;

/// <summary>What both results are made of.</summary>
static class BattleResultLayout
{
    const int Heroes = 5;

    /// <param name="ribbon">Colour and words of the headline.</param>
    /// <param name="height">Where it hangs, from the top.</param>
    /// <param name="forward">The button that leads to a fight.</param>
    public static SceneObject Build(UIBattleResult view, string ribbon, string title, float height, SceneObject forward, params ReadOnlySpan<SceneObject> items)
    {
        (view.Mask, view.IsBack) = (MaskType.None, false);
        return Kit.View(view,
        [
            Kit.Night(),
            Ui.Picture(ribbon, "Headline").Size(720, 136).With(new PopIn()).With(Ui.Term(title, 66).Fill(80, 34, 80, 12)).At(Align.UpperCenter, 0, -height),
            .. items,
            Ui.Button("Blue", "Battle/Home", view.OnHome, 260).Named("Home").At(Align.LowerCenter, -320, 134),
            forward.Named("Forward").Keep(out view._imgForward).Keep(out view._btnForward),
        ]);
    }

    internal static SceneObject Report(out FightReport report)
    {
        var items = Enumerable.Range(0, Heroes).Select(_ => Hero()).ToArray();
        report = new FightReport { _items = [.. items.Select(static item => item.Get<FightReportItem>()!)] };
        return Ui.Column(44, Ui.Term("Battle/WhoDidMost", 38), Ui.Row(24, items).With(report));
    }

    static SceneObject Hero()
    {
        var item = new FightReportItem();
        var bar = Ui.Bar("Orange", 160, small: true).Keep(out ProgressBar progress);
        item._bar = new UIProgressMotion { image = progress.Fill!, time = 0.8f, ease = Ease.OutCubic };
        return new SceneObject("Hero").Size(170, 250).With(item, new LayoutElement { PreferredWidth = 170, PreferredHeight = 250 }).With(
            Ui.Picture("BattleHeroAvatar/0", "Face").Size(160, 160).Keep(out item._face).At(Align.UpperCenter),
            Ui.Picture("Kit/Level", "Best").Size(70, 70).Keep(out item._crown).With(Ui.Picture("Sign/Crown").Fill(10, 12, 10, 10)).At(Align.UpperCenter, 0, 34),
            bar.With(item._bar).At(Align.UpperCenter, 0, -170), Ui.Text("", 36).Keep(out item._damage).At(Align.LowerCenter, 0, 4).Size(170, 48));
    }
}
