/// <summary>One great gift with a title and a word of thanks. Claiming is the only way on.</summary>
public sealed class UIRewardFullScreen : UIView
{
    internal UIReward reward = null!;
    internal Label _nameTitle = null!, _desReward = null!;
    internal ParticleGraphic effConfetti = null!;
    /// <summary>For things that are no rewards, such as days without advertisements.</summary>
    internal SceneObject _extra = null!;
    Action? _cbClaimDone;

    [Template("Views/UIRewardFullScreen")]
    static SceneObject Build()
    {
        var view = new UIRewardFullScreen { Mask = MaskType.None, IsBack = false };
        return Kit.View(view,
            Kit.Night(),
            Ui.Picture("Kit/Shine").Size(1500, 1500).Set<Image>(light => (light.Color, light.TakesTaps) = (Color.White.WithAlpha(0.2f), false)).With(new Turning { DegreesPerSecond = 10 }),
            Ui.Picture("Kit/Ribbon_Yellow").Size(800, 130).With(Ui.Text("", 54).Fill(90, 32, 90, 12).Keep(out view._nameTitle).Set<Label>(title => title.MinSize = 28)).At(Align.MiddleCenter, 0, 560),
            Ui.Text("", 38).Keep(out view._desReward).Set<Label>(text => text.Wrap = true).At(Align.MiddleCenter, 0, 400).Size(860, 120),
            LootRow.Grid(out view.reward, 3, 24).Set<UIReward>(row => row.lstLootItem = LootIcons.Large).Set<GridLayout>(grid => grid.Cell = new(300, 390)).At(Align.MiddleCenter, 0, -60),
            Ui.Row(20).Keep(out view._extra).At(Align.MiddleCenter, 0, -560),
            new SceneObject("Confetti").Size(10, 10).With(new ParticleGraphic { Emitter = Emitters.Confetti, PlaysAtOnce = false }).Keep(out view.effConfetti).At(Align.MiddleCenter, 0, 200),
            Ui.Button("Green_Large", "Reward/Claim", view.OnClaimReward, 420).At(Align.LowerCenter, 0, 130));
    }

    /// <summary>Title and description are keys of the localisation. The call follows the claim.</summary>
    public void Set(string title, string description, List<LootData> itemsReward, Action? cbClaimDone)
    {
        _cbClaimDone = cbClaimDone;
        _nameTitle.Text = Localisation.Get(title);
        _desReward.Text = Localisation.Get(description);
        reward.Set(itemsReward);
        effConfetti.Clear();
        if (Time.Scale > 0) effConfetti.Play();
        Sound.Play("Win");
    }

    public void OnClaimReward()
    {
        var done = _cbClaimDone;
        _cbClaimDone = null;
        Hide();
        done?.Invoke();
    }
}
