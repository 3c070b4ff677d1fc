namespace Brindlemoor.Game;

partial class UIHeroCard
{
    internal const float Width = 312, Height = 410;
    const float Portrait = 262, Level = 268, LevelHeight = 48;

    internal static readonly Template<UIHeroCard> Prefab = new("UI/Heroes/Card", Build);

    /// <summary>Who he is and how far he has come, or what he would be good for. What can be done for him is green or golden; all else is told on his page.</summary>
    static SceneObject Build()
    {
        var card = new UIHeroCard { _uiHeroJob = new UIHeroJob(), _uIHeroIsWorking = new UIHeroIsWorking() };
        return Ui.Picture("Kit/Card_Common", "Hero").Size(Width, Height).Keep(out card._ground).With(card, new Button { Clicked = card.OnClick }).With(
            Ui.Picture("Hero/0", "Portrait").Size(Portrait, Portrait).Keep(out card.heroSkin).At(Align.UpperCenter, 0, -4),
            Ui.Picture("Job/Miner", "Works").Size(66, 66).With(card._uIHeroIsWorking, card._post = new UIHeroJob()).Keep(out card._post._icon).Keep(out card._uIHeroIsWorking._content).At(Align.UpperRight, -14, -14),
            Ui.Picture("Kit/Counter", "Locked").Size(76, 76).Keep(out card.lockedIcon).With(Ui.Picture("Sign/Lock").Size(50, 50).At(Align.MiddleCenter, 0, 1)).At(Align.UpperRight, -14, -14),
            Ui.Picture("Kit/Counter", "Level").Size(Level, LevelHeight).With(
                Ui.Picture("Kit/Button_Green_Small", "Rise").Keep(out card.heroUpgradableNotify).Set<Image>(static ground => ground.TakesTaps = false).Fill(-10, -6, -10, -8)
                    .With(Ui.Picture("Sign/Up").Set<Image>(static sign => (sign.KeepsAspect, sign.TakesTaps) = (true, false)).Size(38, 38).At(Align.MiddleRight, -16, 4)),
                Ui.Text("", 36).Set<Label>(static level => level.MinSize = 26).Keep(out card.heroLevel)).Keep(out card._level).At(Align.LowerCenter, 0, 14),
            Ui.Text("", 42, ink: true).Keep(out card.heroName).At(Align.UpperCenter, 0, -258).Size(Width - 28, 50).Set<Label>(static name => name.MinSize = 28),
            Ui.Row(4, Ui.Picture("Job/Miner", "Job").With(card._uiHeroJob, new LayoutElement { PreferredWidth = 40, PreferredHeight = 40 }).Keep(out card._uiHeroJob._icon), Ui.Text("", 30, ink: true).Keep(out card._trade).Set<Label>(static trade => trade.MinSize = 26).With(new LayoutElement { PreferredWidth = 280 })).Keep(out card._use).At(Align.UpperCenter, 0, -308),
            Ui.Picture("Kit/Button_Yellow_Small", "Star").Size(Width - 44, 50).Set<Image>(static ground => ground.TakesTaps = false).Keep(out card._star).At(Align.LowerCenter, 0, 60),
            UIHeroStars.Build(out card._stars, 42).At(Align.LowerCenter, 0, 65),
            Ui.Text("", 30, ink: true).Keep(out card.unlockCondition).At(Align.LowerCenter, 0, 10).Size(Width - 28, 52).Set<Label>(static text => text.MinSize = 24));
    }

    /// <summary>The player could pay his next level.</summary>
    internal static SceneObject RiseSign(float size) => Sign("Kit/Badge_Green", "Sign/Up", size);

    /// <summary>The player could give him a star.</summary>
    internal static SceneObject StarSign(float size) => Sign("Kit/Badge_Green", "HeroStar/Tier0", size);

    static SceneObject Sign(string ground, string picture, float size) => Ui.Picture(ground, picture[5..]).Size(size, size).Set<Image>(static sign => sign.TakesTaps = false)
        .With(Ui.Picture(picture).Set<Image>(static sign => (sign.KeepsAspect, sign.TakesTaps) = (true, false)).Fill(size * 0.2f, size * 0.21f, size * 0.2f, size * 0.19f));
}
