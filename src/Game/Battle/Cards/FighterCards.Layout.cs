namespace Brindlemoor.Game;

/// <summary>How fighters look on cards: small ones in lists, wide ones where both line-ups are compared.</summary>
static class FighterCard
{
    public const float Width = 168, Height = 240;
    const float Portrait = 158, Large = 172, Plate = 152, WideHeight = 164;

    static readonly Color Chosen = Color.Hex("#8BE05A");

    public static readonly Template<UIInfoHeroCardItem> Hero = new("UI/Battle/HeroCard", static () =>
    {
        var card = new UIInfoHeroCardItem();
        var made = BuildHero(card);
        // One looks at his face first, and below it reads who he is: his name needs no plate.
        card._iconAvatar!.Object.Size(Large, Large).At(Align.UpperCenter, 0, -4);
        card._nameTxt!.Object.Parent!.At(Align.LowerCenter, 0, 1).Get<Image>()!.Color = Color.Clear;
        // His role and his strength stand on his card itself: a plate in each would make a table of the row.
        card._iconRole!.Object.Size(42, 42).At(Align.LowerLeft, 16, 35);
        card._about.With(
            UIHeroStars.Build(out card._stars, 28).At(Align.LowerCenter, 0, 74),
            Icon(icon => card._iconFaction = icon, "HeroBattleFaction/Sea", 40).At(Align.UpperLeft, 2, -24),
            Ui.IconButton("Kit/Badge_Blue", card.OnUpgrade).Named("Detail").Size(44, 44).With(Ui.Still("Sign/Info").Fill(9, 10, 9, 10)).Keep(out card._detail).At(Align.UpperRight, 8, 14),
            Ui.Text("", 32).Set<Label>(text => (card._powerTxt, text.MinSize) = (text, 26)).Size(92, 38).At(Align.LowerCenter, 22, 36));
        return made;
    });
    public static readonly Template NoHero = new("UI/Battle/NoHeroCard",
        static () => Ui.Picture("Kit/Card_None", "Nobody").Size(Width, Height)
            .Set<Image>(static card => (card.Color, card.TakesTaps) = (Color.White.WithAlpha(0.35f), false)));

    /// <param name="foot">Stands there in place of his name.</param>
    public static SceneObject BuildHero(UIMainPreSelectHeroItem card, SceneObject? foot = null)
    {
        var made = Small(card, foot ?? Ui.Text("", 34).Set<Label>(name => (card._nameTxt, name.MinSize) = (name, 20)).Fill(10, 2, 10, 2)).With(card, new Button { Clicked = card.OnClickItem }).With(
            Ui.Picture("Kit/Frame", "Chosen").Set<Image>(static frame => (frame.Color, frame.TakesTaps) = (Chosen, false)).Fill(-5, -5, -5, -5).Keep(out card._boxDone));
        // The frame lies below the signs at its corners.
        card._boxDone.SiblingIndex = 1;
        return made;
    }

    /// <summary>The one sign at his corner: his folk is good for this fight, or isn't.</summary>
    public static SceneObject Mark(string ground) =>
        Ui.Still(ground).Size(66, 66).With(Ui.Still("HeroBattleFaction/Sea").Fill(9, 10, 9, 8)).At(Align.UpperRight, 10, 14);

    /// <summary>His face, with how far he is above, and how he fights below it. All else is on his page.</summary>
    static SceneObject Small(UIInfoBaseCardItem card, SceneObject foot) => Ui.Picture("Kit/Card_Common", "Fighter").Size(Width, Height).Keep(out card._ground).With(
        Ui.Picture("BattleHeroAvatar/0", "Face").Size(Portrait, Portrait).Keep(out card._iconAvatar).At(Align.UpperCenter, 0, -12),
        Ui.Box("About").Keep(out card._about).With(
            Ui.Picture("Kit/Counter", "Level").Size(108, 36).With(Ui.Text("", 27).Set<Label>(static text => text.MinSize = 20).Keep(out card._levelTxt).Fill(8, 1, 8, 2)).At(Align.UpperLeft, -4, 16),
            Icon(icon => card._iconRole = icon, "HeroBattleRole/Tank", 52).At(Align.LowerLeft, 2, 42),
            Ui.Picture("Kit/Counter", "Foot").Size(Plate, 38).With(foot).At(Align.LowerCenter, 0, 7)));

    /// <summary>The same beside a name, as a row of a list.</summary>
    public static SceneObject Wide(UIInfoBaseCardItem card, SceneObject right)
    {
        const float room = WideHeight + 6;
        return Ui.Picture("Kit/Card_None", "Fighter").Size(470, WideHeight).Keep(out card._ground).With(card, new LayoutElement { PreferredWidth = 470, PreferredHeight = WideHeight }).With(
            Ui.Picture("BattleHeroAvatar/0", "Face").Size(WideHeight - 28, WideHeight - 28).Keep(out card._iconAvatar).At(Align.MiddleLeft, 14),
            Ui.Box("About").Keep(out card._about).With(
                Icon(icon => card._iconRole = icon, "HeroBattleRole/Tank", 60).At(Align.UpperLeft, 0, 2),
                Icon(icon => card._iconFaction = icon, "HeroBattleFaction/Sea", 60).At(Align.LowerLeft, 0, -2),
                Ui.Text("", 32, ink: true).Set<Label>(name => (card._nameTxt, name.MinSize) = (name, 22)).At(Align.UpperLeft, room, -14).Size(180, 42),
                Ui.Text("", 32, ink: true).Set<Label>(static text => text.MinSize = 26).Keep(out card._levelTxt).At(Align.UpperLeft, room, -56).Size(180, 40),
                Power(card, 38).At(Align.UpperLeft, room, -100), right.At(Align.MiddleRight, -14)));
    }

    static SceneObject Power(UIInfoBaseCardItem card, float size) => Ui.Row(4,
        Ui.Picture("Sign/Sword").Size(size, size).Set<Image>(static sign => (sign.Color, sign.TakesTaps) = (Ui.Ink, false)).Room(size),
        Ui.Text("", size, ink: true).Set<Label>(power => card._powerTxt = power));

    static SceneObject Icon(Action<Image> keep, string sprite, float size) => Ui.Picture(sprite).Size(size, size).Set<Image>(keep)
        .Set<Image>(static icon => (icon.KeepsAspect, icon.TakesTaps) = (true, false));
}
