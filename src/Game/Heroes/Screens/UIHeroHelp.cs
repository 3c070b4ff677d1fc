/// <summary>Shows the card of one of the player's heroes large, and says of each part what it is, right where it is.</summary>
public sealed class UIHeroHelp : UIView
{
    const float Width = 1000, Near = 1.5f, High = UIHeroCard.Height * Near, Line = 96, Gap = 10, Sign = 70, Face = 88;
    /// <summary>What one says beside the card, and how far he reaches over its edge.</summary>
    const float Says = 280, SaysHigh = 128, Over = 14;

    SceneObject _place = null!;
    UIHeroCard? _card;

    /// <summary>Whoever fights has all that can stand on a card.</summary>
    static int Example => DataManager.Save.BattleLocation.GetAllSelect.Select(static place => place.HeroId)
        .Concat(DataManager.Save.HeroNormal.Dictionary.Values.Where(static hero => hero.IsCollected).Select(static hero => hero.Id)).FirstOrDefault();

    public override void Show(object? data)
    {
        base.Show(data);
        if (_card == null) _card = UIHeroCard.Prefab.Spawn(_place);
        _card!.Set(Hero.Own(Example));
    }

    [Template("Views/UIHeroHelp")]
    static SceneObject Build()
    {
        var view = new UIHeroHelp();
        var card = new SceneObject("Card").Size(Width, High).With(
            new SceneObject("Example").Size(UIHeroCard.Width, UIHeroCard.Height).Keep(out view._place).At(Align.MiddleCenter)
                .Set<SceneObject>(static place => place.Transform.LocalScale = new(Near, Near, 1)),
            // Here it is only looked at.
            Ui.Box("Still").With(new Image { Color = Color.Clear }).Fill(),
            Tell("Trade", 485, isLeft: true, higher: 50), Tell("Post", 612, isLeft: true), Tell("Stars", 351, isLeft: false), Tell("Level", 555, isLeft: false));
        SceneObject[] lines =
        [
            Ui.Row(20, Framed("Common", 7), Word("Common"), Framed("Epic", 0), Word("Epic"), Framed("Legend", 33), Word("Legend")),
            Ui.Row(14, Badge("Badge_Green", "Sign/Up"), Words("HeroCards/Ready")),
            Ui.Row(14, PanelParts.Icon("Material/RedStar", Sign), PanelParts.Icon("Sign/Puzzle", Sign).Set<Image>(static piece => piece.Color = Color.Hex("#F08A2C")), Words("HeroCards/Pieces")),
            Ui.Row(14, PanelParts.Icon("HeroStar/Tier0", Sign), PanelParts.Icon("HeroStar/Tier1", Sign), Words("HeroCards/Pink", UIHeroStars.Milestone)),
        ];
        return Kit.Popup(view, "HeroCards/Title", Width + 72, 144 + High + 26 + lines.Length * (Line + Gap), card.At(Align.UpperCenter),
            Ui.Column(Gap, [.. lines.Select(static line => Ui.Picture("Kit/Well", "Line").Size(Width, Line).Room().With(line.At(Align.MiddleCenter)))]).At(Align.LowerCenter));
    }

    /// <summary>Points at what is meant, so far below the card's upper edge.</summary>
    /// <param name="higher">How much room it leaves to the next one below it.</param>
    static SceneObject Tell(string part, float below, bool isLeft, float higher = 0)
    {
        var top = Math.Clamp(below - SaysHigh / 2 - higher, 0, High - SaysHigh);
        var tail = SaysHigh / 2 - (below - top);
        return Ui.Still("Kit/Speech", part).Size(Says, SaysHigh).With(Ui.Term($"HeroCards/{part}", 34, ink: true).Set<Label>(static text => (text.Wrap, text.MinSize) = (true, 28)).Fill(16, 10, 16, 8),
            isLeft ? Kit.Tail(90, Align.MiddleRight, -4, tail) : Kit.Tail(-90, Align.MiddleLeft, 4, tail)).At(isLeft ? Align.UpperLeft : Align.UpperRight, isLeft ? -Over : Over, -top);
    }

    /// <summary>As it stands beside a hero's level.</summary>
    static SceneObject Badge(string ground, string sign) => Ui.Still($"Kit/{ground}").Size(62, 62).Room().With(PanelParts.Icon(sign, 42).At(Align.MiddleCenter, 0, 2));

    static SceneObject Word(string rarity) => Ui.Term(rarity, 38, ink: true);

    static SceneObject Words(string term, params object[] args) => Ui.Text(Localisation.Get(term, args), 36, ink: true);

    static SceneObject Framed(string rarity, int hero) => Ui.Still($"Frame/{rarity}").Size(Face, Face).With(PanelParts.Icon($"HeroBust/{hero}", Face - 10).At(Align.LowerCenter, 0, 7));
}
