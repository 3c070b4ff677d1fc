using Brindlemoor.Game;

/// <summary>A friend of the garden has brought something.</summary>
public sealed class UIGardenReward : UIView<UIGardenReward>
{
    GardenRewardData? _data;

    public GardenRewardData? Data => _data;
    protected override UIGardenReward Main => this;

    public override void Show(object? data)
    {
        _data = data as GardenRewardData;
        base.Show(data);
    }

    [Template("Views/UIGardenReward")]
    static SceneObject Build()
    {
        // Each gift has its own giver.
        var view = new UIGardenReward { _isEnterReloadData = true };
        var (info, reward) = (new UIGardenRewardInfo(), new UIGardenRewardReward());
        var icon = info._uiHeroFragmentItem = new UIHeroFragmentItem { type = LootType.HeroFragment, rsIcon = "Hero", _rsBackground = "" };
        return Kit.Popup(view, "Name_Construction/Garden", 860, 930,
            Ui.Box("Giver", info, icon).With(
                new SceneObject("Face").Size(280, 280).At(Align.UpperCenter, 0, -14).With(
                    Ui.Picture("Kit/Shine").Size(460, 460).With(new Turning()).Set<Image>(static shine => shine.TakesTaps = false).At(Align.MiddleCenter),
                    Ui.Picture("Hero/100", "Portrait").Set<Image>(image => icon.imgIcon = image).Fill()),
                Ui.Text("", 44, ink: true).Keep(out info._txtTitle).Set<Label>(static text => (text.Wrap, text.MinSize) = (true, 26)).At(Align.UpperCenter, 0, -306).Size(740, 80)),
            Ui.Picture("Kit/Well_Deep", "Gift").With(reward).With(LootRow.Build(out reward._reward).At(Align.MiddleCenter)).At(Align.LowerCenter, 0, 166).Size(740, 180),
            Ui.Button("Green_Large", "Mail/Claim", reward.Claim, 380).Named("Take gift").At(Align.LowerCenter));
    }
}

/// <summary>Who brings it.</summary>
public sealed class UIGardenRewardInfo : MonoEngine<UIGardenReward>
{
    internal Label _txtTitle = null!;
    internal UIHeroFragmentItem _uiHeroFragmentItem = null!;

    public override void Init(UIGardenReward view)
    {
        if (view.Data?.Hero.HeroEntity is not { } friend) return;
        _txtTitle.Text = Localisation.Get("Hero/You received reward form", Localisation.Get($"Hero_Name/{friend.Id}"));
        _uiHeroFragmentItem.Set(new HeroFragmentData { Hero = friend.Id, Rarity = friend.Rarity }.ToLootData());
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
        _reward.Set(view.Data?.Reward ?? []);
    }

    public void Claim()
    {
        var data = _view.Data;
        _view.Hide();
        data?.Claim();
    }
}
