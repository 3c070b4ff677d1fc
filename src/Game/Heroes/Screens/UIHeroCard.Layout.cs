namespace Brindlemoor.Game;

partial class UIHeroCard
{
    /// <summary>In a wide window there is more room for each.</summary>
    internal const float Width = 312, WideWidth = 378, Height = 431;
    const float Portrait = 236, Edge = 12, Sight = 222, Margin = 18, FootHeight = 52, Foot = 26;

    /// <summary>The cards have strong colours.</summary>
    static readonly Color Dark = Color.Hex("#211B3A");

    internal static readonly Template<UIHeroCard> Prefab = new("UI/Heroes/Card", Build);

    /// <summary>
    /// Who he is, where he is needed or what he is good for, and how far he has come. The foot says his level and
    /// whether he could rise now, or where he is to be found.
    /// </summary>
    static SceneObject Build()
    {
        var card = new UIHeroCard();
        var whole = Ui.Picture("Kit/Card_Common", "Hero").Size(Width, Height).Keep(out card._ground).With(card, new Button { Clicked = card.OnClick }).With(
            Ui.Still("HeroPlace/0", "Place").Keep(out card._place).Fill(Edge, Height - Edge - Sight, Edge, Edge),
            // A tall hat may rise over the card.
            Ui.Still("HeroBust/0", "Portrait").Size(Portrait, Portrait).Keep(out card.heroSkin).At(Align.UpperCenter, 0, Portrait - Edge - Sight - 4),
            UIHeroStars.Build(out card._stars, 46).At(Align.UpperCenter, 0, 26 - Edge - Sight),
            Ui.Text("", 44, ink: true).Keep(out card.heroName).Set<Label>(static name => (name.MinSize, name.Color) = (28, Dark)).Fill(14, Height - 304, 14, 256),
            Ui.Text("", 32, ink: true).Keep(out card._trade).Set<Label>(static trade => (trade.MinSize, trade.Color) = (23, Dark)).Fill(18, Height - 342, 18, 303),
            Ui.Picture("Kit/Counter", "Next").Fill(Margin, Foot, Margin, Height - FootHeight - Foot).With(
                Ui.Still("Kit/Badge_Green", "CanRise").Size(56, 56).Keep(out card.heroUpgradableNotify).At(Align.MiddleRight, 6, 0)
                    .With(Sign("Sign/Up", 34).At(Align.MiddleCenter, 0, 2)),
                Ui.Still("Kit/Button_Yellow_Small", "Star").Fill(-4, -4, -4, -2).Keep(out card._star)
                    .With(Sign("HeroStar/Tier0").At(Align.MiddleRight, -16, 4)),
                Sign("Sign/Lock", 36).Named("Locked").Keep(out card.lockedIcon).At(Align.MiddleLeft, 12, 1),
                Ui.Text("", 34).Set<Label>(static next => next.MinSize = 24).Keep(out card._next)),
            Ui.Still("Kit/Badge_Blue", "Post").Size(136, 46).With(Ui.Text("", 28).Keep(out card._txtPost).Fill(10, 5, 10, 3)).Keep(out card._post).At(Align.LowerCenter, 0, 83));
        return whole;
    }

    static SceneObject Sign(string sprite, float size = 38) =>
        Ui.Picture(sprite).Set<Image>(static sign => (sign.KeepsAspect, sign.TakesTaps) = (true, false)).Size(size, size);
}
