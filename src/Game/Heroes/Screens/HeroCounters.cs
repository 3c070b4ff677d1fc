/*
 * Builds a row of counters for the hero's pieces, red stars and yellow stars. Build ties this part
 * to the row, and Render then fills in the face and number of the hero who is shown, while each
 * star counter belongs to a UIMaterial of its own.
 */
namespace Brindlemoor.Game;

/// <summary>What the player has for a hero, on his page where no strip of counters tells it: before and after a fight.</summary>
sealed class HeroCounters : UIHeroPart
{
    const float Width = 290, Short = 214, Height = 88;

    Image _face = null!;
    Label _pieces = null!;

    public static SceneObject Build()
    {
        var made = new HeroCounters();
        return Ui.Row(16, Counter("BattleHeroAvatar/0", "Tooltip_Description/HeroFragment", out made._face, out made._pieces), Good(MaterialType.RedStar),
            Good(MaterialType.YellowStar)).Named("Counters").With(made);
    }

    public override void Enter()
    {
        base.Enter();
        // The number that comes with the event is ignored, so each such event draws the counter
        // anew.
        Hear<int>(EventID.ChangeHeroFragment, _ => Render());
    }

    protected override void Render()
    {
        Object.Active = UIMainFix.Current == null;
        _face.Sprite = Sprites.Find("Hero", $"{Row.Id}");
        // A count below zero reads as 0.
        _pieces.Text = Math.Max(0, Save.Fragment).ShowInt();
    }

    internal static SceneObject Good(MaterialType type)
    {
        // Counter fills its picture and label before With attaches it; a gem's counter is 214
        // wide, others 290.
        var good = new UIMaterial { type = type };
        return Counter($"Material/{type}", $"Name_Material/{type}", out good.imgValue, out good.txtValue, type == MaterialType.Gem ? Short : Width).Named($"{type}").With(good);
    }

    static SceneObject Counter(string picture, string term, out Image icon, out Label amount, float width = Width) =>
        Ui.Picture("Kit/Counter").Size(width, Height).Room().With(
            Ui.Picture(picture, "Icon").Size(66, 66).Set<Image>(static icon => icon.KeepsAspect = true).Keep(out icon).At(Align.MiddleLeft, 16),
            Ui.Text("", 38).Set<Label>(static text => text.Align = TextAlign.Start).Keep(out amount).Fill(94, 38, 16, 4),
            Ui.Term(term, 27).Set<Label>(static text => (text.MinSize, text.Align) = (20, TextAlign.Start)).Fill(94, 8, 16, 48));
}
