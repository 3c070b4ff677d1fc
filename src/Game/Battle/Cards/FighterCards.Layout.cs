namespace Brindlemoor.Game;

/// <summary>How fighters look on cards: small ones in lists, wide ones where both line-ups are compared.</summary>
static class FighterCard
{
    public const float Width = 188, Height = 292;
    const float Portrait = 148, WideHeight = 176;

    static readonly Color Chosen = Color.Hex("#8BE05A");

    public static readonly Template<UIInfoHeroCardItem> Hero = new("UI/Battle/HeroCard", static () =>
    {
        var card = new UIInfoHeroCardItem();
        return BuildHero(card).With(Mark("Kit/Badge_Green", "Sign/Sword").Keep(out card._edge));
    });
    public static readonly Template NoHero = new("UI/Battle/NoHeroCard", static () => Ui.Picture("Kit/Card_None", "Nobody").Size(Width, Height).Set<Image>(static card => (card.Color, card.TakesTaps) = (Color.White.WithAlpha(0.35f), false)));

    public static SceneObject BuildHero(UIMainPreSelectHeroItem card)
    {
        var made = Small(card).With(card, new Button { Clicked = card.OnClickItem }).With(
            Ui.Picture("Kit/Frame", "Chosen").Set<Image>(static frame => (frame.Color, frame.TakesTaps) = (Chosen, false)).Fill(-6, -6, -6, -6).Keep(out card._boxDone),
            // Elixir waits for him. Arrows are for whom this fight suits.
            Ui.Picture("Kit/Badge_Blue", "Raise").Size(62, 62).With(new Button { Clicked = card.OnClickUpgrade }).Keep(out card._canRise)
                .With(Ui.Picture("Material/YellowStar").Set<Image>(static sign => (sign.KeepsAspect, sign.TakesTaps) = (true, false)).Fill(5, 5, 5, 5)).At(Align.LowerRight, 8, -8));
        // The frame lies below the signs at its corners.
        card._boxDone.SiblingIndex = 1;
        return made;
    }

    /// <summary>In place of the sword before his strength: somebody is good for this fight, or isn't.</summary>
    public static SceneObject Mark(string ground, string sign) =>
        Ui.Picture(ground).Size(42, 42).Set<Image>(static mark => mark.TakesTaps = false).With(Ui.Picture(sign).Set<Image>(static mark => mark.TakesTaps = false).Fill(8, 9, 8, 7)).At(Align.LowerLeft, 5, 7);

    /// <summary>One below the other: how far he is, his face, his name, what he does, whom he belongs to, how strong he is.</summary>
    static SceneObject Small(UIInfoBaseCardItem card) => Ui.Picture("Kit/Card_Common", "Fighter").Size(Width, Height).Keep(out card._ground).With(
        Ui.Picture("BattleHeroAvatar/0", "Face").Size(Portrait, Portrait).Keep(out card._iconAvatar).At(Align.UpperCenter, 0, -20),
        Ui.Box("About").Keep(out card._about).With(
            Ui.Picture("Kit/Counter", "Level").Size(124, 34).With(Ui.Text("", 24).Set<Label>(static text => text.MinSize = 20).Keep(out card._levelTxt).Fill(8, 1, 8, 2)).At(Align.UpperCenter, 0, 8),
            Ui.Picture("Kit/Counter", "Name").Size(168, 42).With(Ui.Text("", 29).Set<Label>(name => (card._nameTxt, name.MinSize) = (name, 20)).Fill(10, 2, 10, 2)).At(Align.UpperCenter, 0, -130),
            Kind(out card._iconRole, "HeroBattleRole/Tank", out card._roleTxt).At(Align.LowerLeft, 12, 85), Kind(out card._iconFaction, "HeroBattleFaction/Sea", out card._factionTxt).At(Align.LowerLeft, 12, 52),
            Power(card, 32).At(Align.LowerLeft, 12, 10)));

    /// <summary>A sign with its word, or nobody would know it.</summary>
    static SceneObject Kind(out Image icon, string sprite, out Label word) => Ui.Box("Kind").Size(164, 32).With(
        Icon(out icon, sprite, 32).At(Align.MiddleLeft), Ui.Text("", 25, ink: true).Set<Label>(static text => (text.MinSize, text.Align) = (20, TextAlign.Start)).Keep(out word).Fill(38, 0, 0, 0));

    /// <summary>The same beside a name, as a row of a list.</summary>
    public static SceneObject Wide(UIInfoBaseCardItem card, SceneObject right)
    {
        const float room = WideHeight + 6;
        return Ui.Picture("Kit/Card_None", "Fighter").Size(470, WideHeight).Keep(out card._ground).With(card, new LayoutElement { PreferredWidth = 470, PreferredHeight = WideHeight }).With(
            Ui.Picture("BattleHeroAvatar/0", "Face").Size(WideHeight - 28, WideHeight - 28).Keep(out card._iconAvatar).At(Align.MiddleLeft, 14),
            Ui.Box("About").Keep(out card._about).With(
                Icon(out card._iconRole, "HeroBattleRole/Tank", 46).At(Align.UpperLeft, 2, -2), Icon(out card._iconFaction, "HeroBattleFaction/Sea", 46).At(Align.LowerLeft, 2, 2),
                Ui.Text("", 32, ink: true).Set<Label>(name => (card._nameTxt, name.MinSize) = (name, 22)).At(Align.UpperLeft, room, -12).Size(180, 42),
                Ui.Text("", 28, ink: true).Set<Label>(static text => text.MinSize = 22).Keep(out card._levelTxt).At(Align.UpperLeft, room, -52).Size(180, 36),
                Power(card, 34).At(Align.UpperLeft, room, -88), UIHeroStars.Build(out card._stars, 26).At(Align.LowerLeft, room, 12), right.At(Align.MiddleRight, -20)));
    }

    static SceneObject Power(UIInfoBaseCardItem card, float size) => Ui.Row(4,
        Ui.Picture("Sign/Sword").Size(size, size).Set<Image>(static sign => (sign.Color, sign.TakesTaps) = (Ui.Ink, false)).With(new LayoutElement { PreferredWidth = size, PreferredHeight = size }),
        Ui.Text("", size, ink: true).Keep(out card._powerTxt));

    static SceneObject Icon(out Image icon, string sprite, float size) => Ui.Picture(sprite).Size(size, size).Keep(out icon).Set<Image>(static icon => (icon.KeepsAspect, icon.TakesTaps) = (true, false));
}
