namespace Brindlemoor.Game;

partial class UIHeroCard
{
    internal const float Width = 232, Height = 372;
    const float Portrait = 212;

    internal static readonly Template<UIHeroCard> Prefab = new("UI/Heroes/Card", Build);

    static SceneObject Build()
    {
        var card = new UIHeroCard { _uiHeroJob = new UIHeroJob(), _uIHeroIsWorking = new UIHeroIsWorking() };
        return Ui.Picture("Kit/Card_Common", "Hero").Size(Width, Height).Keep(out card._ground).With(card, new Button { Clicked = card.OnClick }).With(
            Ui.Picture("Hero/0", "Portrait").Size(Portrait, Portrait).Keep(out card.heroSkin).At(Align.UpperCenter, 0, -10),
            Ui.Picture("Kit/Counter", "Rarity").Size(104, 42).Keep(out card._rarity).With(Ui.Text("", 26).Keep(out card._txtRarity).Set<Label>(static text => text.MinSize = 18).Fill(10, 2, 10, 2)).At(Align.UpperLeft, -6, 8),
            WorkSign(52).With(card._uIHeroIsWorking).Keep(out card._uIHeroIsWorking._content).At(Align.UpperRight, -14, -150),
            Ui.Picture("Kit/Counter", "Locked").Size(64, 64).Keep(out card.lockedIcon).With(Ui.Picture("Sign/Lock").Size(42, 42).At(Align.MiddleCenter, 0, 1)).At(Align.UpperCenter, 0, -182),
            Ui.Picture("Kit/Counter", "Level").Size(168, 46).Keep(out card._level).With(Ui.Text("", 27).Keep(out card.heroLevel).Fill(8, 4, 8, 4)).At(Align.UpperCenter, 0, -196),
            Ui.Text("", 32, ink: true).Keep(out card.heroName).At(Align.UpperCenter, 0, -242).Size(Width - 28, 42).Set<Label>(static name => name.MinSize = 20),
            Ui.Row(6, Ui.Picture("Job/Miner", "Job").With(card._uiHeroJob, new LayoutElement { PreferredWidth = 36, PreferredHeight = 36 }).Keep(out card._uiHeroJob._icon), Ui.Text("", 24, ink: true).Keep(out card._trade).Set<Label>(static trade => trade.MinSize = 18).With(card._tradeRoom = new LayoutElement())).At(Align.UpperCenter, 0, -282),
            UIHeroStars.Build(out card._stars, 36).At(Align.LowerCenter, 0, 18),
            Ui.Text("", 25, ink: true).Keep(out card.unlockCondition).At(Align.LowerCenter, 0, 8).Size(Width - 32, 46).Set<Label>(static text => (text.Wrap, text.MinSize) = (true, 18)),
            StarSign(50).Keep(out card._full).At(Align.UpperRight, 8, 8), RiseSign(50).Keep(out card.heroUpgradableNotify).At(Align.UpperRight, 8, 8));
    }

    /// <summary>He stands at his building.</summary>
    internal static SceneObject WorkSign(float size) => Sign("Kit/Counter", "Sign/Home", size);

    /// <summary>The player could pay his next level.</summary>
    internal static SceneObject RiseSign(float size) => Sign("Kit/Badge_Green", "Sign/Up", size);

    /// <summary>He needs a star before he can rise further.</summary>
    internal static SceneObject StarSign(float size) => Sign("Kit/Counter", "HeroStar/Tier0", size);

    static SceneObject Sign(string ground, string picture, float size) => Ui.Picture(ground, picture[5..]).Size(size, size).Set<Image>(static sign => sign.TakesTaps = false)
        .With(Ui.Picture(picture).Set<Image>(static sign => (sign.KeepsAspect, sign.TakesTaps) = (true, false)).Fill(size * 0.2f, size * 0.21f, size * 0.2f, size * 0.19f));
}
