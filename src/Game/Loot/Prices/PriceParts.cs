namespace Brindlemoor.Game;

/// <summary>Prices for layouts, ready to be set. The parts handed out are for the fields of the view.</summary>
public static class PriceParts
{
    /// <summary>One need on a plate: its picture and what the player has over what it takes, red while that is too little.</summary>
    public static SceneObject Require(out UIRequireMaterial line, float width = 236)
    {
        var icon = new UIMaterialItem { type = LootType.Material };
        var need = line = new UIRequireMaterial { material = icon };
        return Ui.Picture("Kit/Well", "Require").Set<Image>(ground => need._ground = ground).Size(width, 84).Room()
            .With(line, icon, new LootItemHint(), new Button { Feedback = Feedback.None }).With(
                Icon(icon, 66).At(Align.MiddleLeft, 12).Set<Image>(picture => need._picture = picture),
                Ui.Text("", 34, ink: true).Keep(out line.txtContent).Fill(84, 8, 12, 6).Set<Label>(text => text.MinSize = 18));
    }

    /// <summary>The same with the good's name below what it takes.</summary>
    public static SceneObject Named(out UIRequireMaterial line, float width)
    {
        var plate = Require(out line, width);
        var name = Below(Ui.Text("", NameSize, ink: true));
        line._txtName = line.material.txtName = name.Get<Label>();
        return plate.With(name);
    }

    /// <summary>The same as large as what one decides by: the good above its figure, the name below.</summary>
    public static SceneObject Tall(out UIRequireMaterial line)
    {
        var plate = Named(out line, 228);
        line._isTall = true;
        line._picture!.Object.At(Align.UpperCenter, 0, -8).Size(88, 88);
        line.txtContent.Size = 42;
        line.txtContent.Object.Fill(8, 38, 8, 94);
        line._txtName!.Align = TextAlign.Center;
        line._txtName.Object.Fill(8, 10, 8, 140);
        return plate;
    }

    const float NameSize = 24;
    /// <summary>So much of a plate is below its figure.</summary>
    internal const float NameHigh = 34;

    static SceneObject Below(SceneObject name) => name.Set<Label>(static text => (text.MinSize, text.Align, text.Color) = (18, TextAlign.Start, PanelParts.Soft)).Fill(84, 10, 12, 46);

    /// <summary>The same on the button that takes it.</summary>
    public static SceneObject Tag(out UIRequireMaterial line, float width)
    {
        var icon = new UIMaterialItem { type = LootType.Material };
        line = new UIRequireMaterial { material = icon };
        return Ui.Still("Kit/Counter", "Price").Size(width, 56).Room().With(line, icon).With(
            Icon(icon, 56).At(Align.MiddleLeft, 12), Ui.Text("", 36).Keep(out line.txtContent).Fill(68, 4, 16, 4).Set<Label>(static text => text.MinSize = 20));
    }

    /// <summary>The same for fragments of a hero.</summary>
    public static SceneObject Require(out UIRequireHeroFragment line, float width = 236)
    {
        var icon = new UIHeroFragmentItem { type = LootType.HeroFragment, rsIcon = "Hero" };
        var need = line = new UIRequireHeroFragment { heroFrag = icon };
        return Ui.Picture("Kit/Well", "Fragments").Set<Image>(ground => need._ground = ground).Size(width, 84).Room()
            .With(line, icon, new LootItemHint(), new Button { Feedback = Feedback.None }).With(
                Icon(icon, 70).At(Align.MiddleLeft, 12),
                Ui.Text("", 34, ink: true).Keep(out line.txtContent).Fill(88, 8, 12, 6).Set<Label>(text => text.MinSize = 18));
    }

    /// <summary>A need of time, as one more plate in the row. It says for what, as workers need time as well.</summary>
    public static SceneObject Require(out UIRequireTime line, float width = 236)
    {
        line = new UIRequireTime();
        return Ui.Picture("Kit/Well", "Time").Size(width, 84).Room().With(line).With(
            Ui.Picture("Stat/TimeWork", "Icon").Size(54, 54).Keep(out line.imgIcon).At(Align.MiddleLeft, 18),
            Ui.Text("", 34, ink: true).Keep(out line.txtContent).Fill(84, NameHigh, 12, 6).Set<Label>(static text => (text.MinSize, text.Align) = (18, TextAlign.Start)),
            Below(Ui.Term("Price/Time", NameSize, ink: true)));
    }

    /// <summary>A button that takes its price itself before it acts, greyed while the player can't pay. Without a text the price stands alone.</summary>
    public static SceneObject Button(string color, out UIButtonConsumeMaterial button, out Label text, float width = 300)
    {
        var icon = new UIMaterialItem { type = LootType.Material };
        button = new UIButtonConsumeMaterial { _uiLootItem = icon, _spActive = Sprites.Find($"Kit/Button_{color}"),
            _spInActive = Sprites.Find("Kit/Button_Disabled" + (color.EndsWith("_Large", StringComparison.Ordinal) ? "_Large" : "")) };
        var price = Ui.Row(8, Icon(icon, 50), Ui.Text("", 38).Set<Label>(label => icon.txtValue = label)).Named("Price").With(icon);
        var face = Ui.Column(0, Ui.Text("", 36).Keep(out text), price).At(Align.MiddleCenter, 0, 6);
        var made = Ui.Button(color, face, null, width).With(button);
        return made.Set<Image>(Keep(button));
    }

    static Action<Image> Keep(UIButtonConsume button) => image => button._imgButton = image;

    static SceneObject Icon(UILootItem item, float size) => Ui.Picture("Material/Gem", "Icon").Size(size, size)
        .Set<Image>(image => (image.KeepsAspect, item.imgIcon) = (true, image)).Room(size);
}
