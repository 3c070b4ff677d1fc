/// <summary>One great gift with a title and a word of thanks. Claiming is the only way on.</summary>
public sealed class UIRewardFullScreen : UIView
{
    internal UIReward reward = null!;
    internal Label _nameTitle = null!, _desReward = null!;
    internal ParticleGraphic effConfetti = null!;
    /// <summary>A time without advertisements is no thing that flies anywhere.</summary>
    internal SceneObject _quiet = null!;
    internal Label _txtQuiet = null!;
    /// <summary>
    /// Built once in Build as a closure over the view's parts. The page runs it when it is
    /// reshaped, and Set runs it again because the layout depends on how many icons there are.
    /// </summary>
    Action _arrange = null!;
    Action? _cbClaimDone;

    [Template("Views/UIRewardFullScreen")]
    static SceneObject Build()
    {
        var view = new UIRewardFullScreen { Mask = MaskType.None, IsBack = false };
        var ribbon = Feast.Ribbon(Ui.Text("", 72).Keep(out view._nameTitle));
        var words = Ui.Text("", 46).Keep(out view._desReward).Set<Label>(static text => text.Wrap = true);
        var things = LootRow.Grid(out view.reward, 3, 24).Set<UIReward>(static row => row.lstLootItem = LootIcons.Large)
            .Set<GridLayout>(static grid => (grid.Cell, grid.CentresLastRow) = (new(300, 390), true));
        var claim = Ui.Button("Green_Large", "Reward/Claim", view.OnClaimReward, 420);
        var quiet = Ui.Row(16, Ui.Picture(UIRemoveAdOffers.PictureOf(RemoveAdType.Week)).Size(110, 110), Ui.Text("", 46).Keep(out view._txtQuiet)).Keep(out view._quiet);
        var (row, corners) = (Feast.Row().At(Align.LowerCenter, 0, 480), Feast.Crowd());
        view._arrange = () =>
        {
            // Counts the icons that were really made: UIReward leaves out loot for which it has no
            // template, so this can be less than the list given to Set.
            var (isWide, isFew) = (WidePage.IsWide, view.reward.ListItems.Count <= 4);
            // Below a single row of gifts.
            row.Active = !isWide && view.reward.ListItems.Count <= 3;
            // The two crowds exclude each other: three gifts on a narrow page show the row, while
            // a fourth gift or a wide page shows the corners.
            corners.Active = !row.Active;
            ribbon.At(Align.MiddleCenter, 0, isWide ? 480 : 620);
            words.At(Align.MiddleCenter, 0, isWide ? 350 : 450).Size(isWide ? 1800 : 940, 130);
            // Five gifts take five columns on a wide page, but three columns and so two rows on a
            // narrow one. The lower bound keeps one column when no icon was made.
            things.At(Align.MiddleCenter, 0, isWide ? -30 : -20).Set<GridLayout>(grid => grid.Columns = Math.Clamp(view.reward.ListItems.Count, 1, isWide ? 6 : 3));
            // Four cells of 300 at 1.4 already take 1680 without their spacing, a fifth would make
            // it 2100.
            things.Transform.LocalScale = new Vector3(isWide && isFew ? 1.4f : 1.08f);
            quiet.At(Align.LowerCenter, 0, isWide ? 200 : 290);
            claim.At(Align.LowerCenter, 0, isWide ? 70 : 130);
        };
        return Kit.View(view, Feast.QuietSquare(), Feast.Light(), WidePage.Build(_ => view._arrange(),
            corners, row, ribbon, words, things, quiet,
            new SceneObject("Confetti").Size(10, 10).With(new ParticleGraphic { Emitter = Emitters.Confetti, PlaysAtOnce = false }).Keep(out view.effConfetti).At(Align.MiddleCenter, 0, 200), claim));
    }

    /// <summary>Title and description are keys of the localisation. The call follows the claim.</summary>
    /// <param name="removeAd">Hours without advertisements that belong to it.</param>
    public void Set(string title, string description, List<LootData> itemsReward, int removeAd, Action? cbClaimDone)
    {
        _cbClaimDone = cbClaimDone;
        _nameTitle.Text = Localisation.Get(title);
        _desReward.Text = Localisation.Get(description);
        // Must come before _arrange, which reads the icons made here.
        reward.Set(itemsReward);
        _quiet.Active = removeAd > 0;
        _txtQuiet.Text = Localisation.Get("Remove Ads n Hour", removeAd);
        _arrange();
        effConfetti.Clear();
        // Starts only while game time runs; at scale zero the cleared confetti stays unplayed.
        if (Time.Scale > 0) effConfetti.Play();
        Sound.Play("Win");
    }

    public void OnClaimReward()
    {
        var done = _cbClaimDone;
        // Cleared before the call, so a second click calls nothing, and a callback that calls Set
        // on this view again keeps its new one.
        _cbClaimDone = null;
        Hide();
        done?.Invoke();
    }
}
