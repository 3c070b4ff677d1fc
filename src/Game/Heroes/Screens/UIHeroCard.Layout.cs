namespace Brindlemoor.Game;

partial class UIHeroCard
{
    internal const float Width = 312, Height = 448;
    const float Portrait = 252;

    internal static readonly Template<UIHeroCard> Prefab = new("UI/Heroes/Card", Build);

    static SceneObject Build()
    {
        var card = new UIHeroCard { _uiHeroJob = new UIHeroJob(), _uIHeroIsWorking = new UIHeroIsWorking() };
        return Ui.Picture("Kit/Card_Common", "Hero").Size(Width, Height).Keep(out card._ground).With(card, new Button { Clicked = card.OnClick }).With(
            Ui.Picture("Hero/0", "Portrait").Size(Portrait, Portrait).Keep(out card.heroSkin).At(Align.UpperCenter, 0, -12),
            Ui.Picture("Kit/Counter", "Rarity").Size(124, 50).Keep(out card._rarity).With(Ui.Text("", 30).Keep(out card._txtRarity).Set<Label>(static text => text.MinSize = 26).Fill(10, 2, 10, 2)).At(Align.UpperLeft, -6, 8),
            WorkSign(62).With(card._uIHeroIsWorking).Keep(out card._uIHeroIsWorking._content).At(Align.UpperRight, -20, -176),
            Ui.Picture("Kit/Counter", "Locked").Size(76, 76).Keep(out card.lockedIcon).With(Ui.Picture("Sign/Lock").Size(50, 50).At(Align.MiddleCenter, 0, 1)).At(Align.UpperCenter, 0, -216),
            Ui.Picture("Kit/Counter", "Level").Size(208, 56).Keep(out card._level).With(Ui.Text("", 35).Keep(out card.heroLevel).Fill(8, 4, 8, 4)).At(Align.UpperCenter, 0, -236),
            Ui.Text("", 40, ink: true).Keep(out card.heroName).At(Align.UpperCenter, 0, -292).Size(Width - 28, 50).Set<Label>(static name => name.MinSize = 28),
            Ui.Row(4, Ui.Picture("Job/Miner", "Job").With(card._uiHeroJob, new LayoutElement { PreferredWidth = 40, PreferredHeight = 40 }).Keep(out card._uiHeroJob._icon), Ui.Text("", 30, ink: true).Keep(out card._trade).Set<Label>(static trade => trade.MinSize = 26).With(card._tradeRoom = new LayoutElement())).At(Align.UpperCenter, 0, -340),
            UIHeroStars.Build(out card._stars, 46).At(Align.LowerCenter, 0, 16),
            Ui.Text("", 30, ink: true).Keep(out card.unlockCondition).At(Align.LowerCenter, 0, 10).Size(Width - 28, 52).Set<Label>(static text => text.MinSize = 24),
            RiseSign(76).Keep(out card.heroUpgradableNotify).At(Align.UpperRight, 10, 10), StarSign(76).Keep(out card._star).At(Align.UpperRight, 10, 10));
    }

    /// <summary>He stands at his building.</summary>
    internal static SceneObject WorkSign(float size) => Sign("Kit/Counter", "Sign/Home", size);

    /// <summary>The player could pay his next level.</summary>
    internal static SceneObject RiseSign(float size) => Sign("Kit/Badge_Green", "Sign/Up", size);

    /// <summary>The player could give him a star.</summary>
    internal static SceneObject StarSign(float size) => Sign("Kit/Badge_Green", "HeroStar/Tier0", size);

    static SceneObject Sign(string ground, string picture, float size) => Ui.Picture(ground, picture[5..]).Size(size, size).Set<Image>(static sign => sign.TakesTaps = false)
        .With(Ui.Picture(picture).Set<Image>(static sign => (sign.KeepsAspect, sign.TakesTaps) = (true, false)).Fill(size * 0.2f, size * 0.21f, size * 0.2f, size * 0.19f));
}
