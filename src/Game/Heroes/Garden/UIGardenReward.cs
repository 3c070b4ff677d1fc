/*
 * Shows a popup in which a garden friend hands over a reward, and claims it at the tap of a
 * button. Show keeps the data, and the two engines that Build puts into the popup read it through
 * the view in Init: one fills in friend, title and lawn, the other the reward. Build hands them
 * their widgets through fields, so those must be set before Init runs.
 */
using Brindlemoor.Game;

/// <summary>A friend of the garden has brought something.</summary>
public sealed class UIGardenReward : UIView<UIGardenReward>
{
    GardenRewardData? _data;

    public GardenRewardData? Data => _data;
    protected override UIGardenReward Main => this;

    public override void Show(object? data)
    {
        // Kept before base.Show, so that it is there for whatever showing sets off. Data of
        // another type becomes null: then title and friend are left alone and the reward list is
        // emptied.
        _data = data as GardenRewardData;
        base.Show(data);
    }

    const float Inner = 868, Sight = 640, Size = 3.1f;

    /// <summary>He stands among the flowers beside his glasshouse, and before him lies what he brings.</summary>
    [Template("Views/UIGardenReward")]
    static SceneObject Build()
    {
        // Each gift has its own giver.
        var view = new UIGardenReward { _isEnterReloadData = true };
        var (info, reward) = (new UIGardenRewardInfo(), new UIGardenRewardReward());
        // The popup comes to 868 + 72 = 940 in width and 144 + 640 + 150 = 934 in height.
        return Kit.Popup(view, "Name_Construction/Garden", Inner + 72, 144 + Sight + 150,
            Vignette.Framed(Inner, Sight, Ui.Still("Kit/Sky_Work").Size(1070, 642).At(Align.LowerCenter),
                Ui.Still("Ground/1/Garden").Keep(out info._lawn).Size(2042, 1181).At(Align.LowerCenter, -80, -620),
                PanelParts.Icon("Construction/Garden/Lv2", 330).At(Align.LowerLeft, 20, 170),
                UIHero.Build(out info._friend, Size).At(Align.LowerCenter, -100, Vignette.Ground),
                new SceneObject("Gift").Size(10, 10).With(reward).At(Align.LowerCenter, 230, 130).With(
                    Ui.Still("Kit/Shine").Size(520, 520).With(new Turning()).At(Align.MiddleCenter), LootRow.Build(out reward._reward, 1.7f, look: LootIcons.Bare).At(Align.MiddleCenter)),
                Ui.Text("", 52).With(info).Keep(out info._txtTitle).Set<Label>(static text => text.MinSize = 30).At(Align.UpperCenter, 0, -20).Size(Inner - 60, 70)).At(Align.UpperCenter),
            Ui.Button("Green_Large", "Mail/Claim", reward.Claim, 380).Named("Take gift").At(Align.LowerCenter));
    }
}

/// <summary>Who brings it.</summary>
public sealed class UIGardenRewardInfo : MonoEngine<UIGardenReward>
{
    internal Label _txtTitle = null!;
    internal UIHero _friend = null!;
    internal Image _lawn = null!;

    public override void Init(UIGardenReward view)
    {
        if (view.Data?.Hero.HeroEntity is not { } friend) return;
        _txtTitle.Text = Localisation.Get("Hero/You received reward form", Localisation.Get($"Hero_Name/{friend.Id}"));
        _friend.Load(friend.Id);
        _friend.Figure.Animation = "Wave";
        _lawn.Sprite = GardenLayout.Lawn;
    }
}

/// <summary>What it is, and the button that takes it.</summary>
public sealed class UIGardenRewardReward : MonoEngine<UIGardenReward>
{
    internal UIReward _reward = null!;
    UIGardenReward _view = null!;

    public override void Init(UIGardenReward view)
    {
        _view = view;
        // The number is blanked only for exactly one reward of exactly one: a single reward of 5
        // keeps it, and so do two rewards of 1.
        _reward.Set(view.Data?.Reward ?? []);
        // One is seen to be one.
        if (view.Data?.Reward is [{ Value: 1 }] && _reward.ListItems is [var only]) only.SetAmount("");
    }

    public void Claim()
    {
        // Read before the view hides, so the claim doesn't depend on what hiding does to it.
        var data = _view.Data;
        _view.Hide();
        data?.Claim();
    }
}
