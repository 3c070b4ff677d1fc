namespace Brindlemoor.Game;

partial class UIHeroCard
{
    internal const float Width = 312, Height = 370;
    const float Portrait = 222, Foot = 276, FootHeight = 52;

    internal static readonly Template<UIHeroCard> Prefab = new("UI/Heroes/Card", Build);

    /// <summary>Who he is, what he is good for and how far he has come. The foot says what comes next: a green level, a golden star, or where he is to be found. A star shows at the top, too, where half a card is seen.</summary>
    static SceneObject Build()
    {
        var card = new UIHeroCard();
        return Ui.Picture("Kit/Card_Common", "Hero").Size(Width, Height).Keep(out card._ground).With(card, new Button { Clicked = card.OnClick }).With(
            Ui.Picture("Hero/0", "Portrait").Size(Portrait, Portrait).Keep(out card.heroSkin).At(Align.UpperCenter, 0, -4),
            Ui.Picture("Kit/Counter", "Sky").Size(250, 48).Set<Image>(static sky => sky.TakesTaps = false).Keep(out card._sky).At(Align.UpperCenter, 0, -184).With(UIHeroStars.Build(out card._stars, 42).At(Align.MiddleCenter, 0, 1)),
            Ui.Text("", 42, ink: true).Keep(out card.heroName).At(Align.UpperCenter, 0, -228).Size(Width - 28, 48).Set<Label>(static name => name.MinSize = 28),
            Ui.Text("", 30, ink: true).Keep(out card._trade).At(Align.UpperCenter, 0, -269).Size(Width - 32, 40).Set<Label>(static trade => trade.MinSize = 25),
            Ui.Picture("Kit/Counter", "Next").Size(Foot, FootHeight).At(Align.LowerCenter, 0, 10).With(
                Next("Green", "Rise", Ui.Picture("Sign/Up")).Keep(out card.heroUpgradableNotify), Next("Yellow", "Star", Ui.Picture("HeroStar/Tier0")).With(StarSign(64).At(Align.UpperRight, 16, Height - FootHeight - 8)).Keep(out card._star),
                Ui.Picture("Sign/Lock", "Locked").Size(36, 36).Set<Image>(static sign => (sign.KeepsAspect, sign.TakesTaps) = (true, false)).Keep(out card.lockedIcon).At(Align.MiddleLeft, 12, 1),
                Ui.Text("", 34).Set<Label>(static next => next.MinSize = 24).Keep(out card._next)));
    }

    /// <summary>The foot of somebody for whom something can be done.</summary>
    static SceneObject Next(string color, string name, SceneObject sign) => Ui.Picture($"Kit/Button_{color}_Small", name).Set<Image>(static ground => ground.TakesTaps = false).Fill(-4, -4, -4, -2)
        .With(sign.Set<Image>(static sign => (sign.KeepsAspect, sign.TakesTaps) = (true, false)).Size(38, 38).At(Align.MiddleRight, -16, 4));

    /// <summary>The player could give him a star.</summary>
    static SceneObject StarSign(float size) => Ui.Picture("Kit/Badge_Green", "StarSign").Size(size, size).Set<Image>(static sign => sign.TakesTaps = false)
        .With(Ui.Picture("HeroStar/Tier0").Set<Image>(static sign => (sign.KeepsAspect, sign.TakesTaps) = (true, false)).Fill(size * 0.2f, size * 0.21f, size * 0.2f, size * 0.19f));
}
