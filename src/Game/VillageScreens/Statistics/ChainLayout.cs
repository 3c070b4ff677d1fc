namespace Brindlemoor.Game;

/// <summary>
/// Draws the recipes of any map from its buildings: a card for each good, first for those that come from the land, then for
/// those that are made of others. Its parts run into it from the left; a tap turns the card over, and there stands what the
/// village has of it and uses.
/// </summary>
static class ChainLayout
{
    internal const float Height = 230;
    const float Width = 441, Between = 14, Part = 78, Parts = 10, Flow = Parts + MostParts * Part, Good = 292, Picture = 136, House = 168;
    const int MostParts = 3;

    [Template("UI/ProductionChain/*")]
    static SceneObject? Build(string map)
    {
        if (!int.TryParse(map, out var id) || !DataManager.HasBase || DataManager.Base.Map.Dictionary.GetValueOrDefault(id) is not { } data) return null;
        var makers = data.Construction.Values.Where(static building => building.Product is not null).DistinctBy(static building => building.Product!.Type).ToDictionary(static building => building.Product!.Type);
        MaterialType[] PartsOf(MaterialType type) => [.. DataManager.Base.Material.Get(type).Source.Select(static part => part.Type).Where(makers.ContainsKey).Take(MostParts)];
        int StepsTo(MaterialType type) => PartsOf(type).Select(part => StepsTo(part) + 1).DefaultIfEmpty(0).Max();
        MaterialType[] goods = [.. makers.Keys.OrderBy(StepsTo)];
        var items = goods.ToDictionary(static type => type, static type => new UIProductionChainItem { type = type });
        var chain = new UIProductionChainGenerate { _items = [.. items.Values] };
        var (found, made) = (Cards(), Cards());
        foreach (var type in goods)
        {
            var (back, parts) = (Back(items[type]).Fill(), PartsOf(type));
            var card = Card(items[type]).Fill();
            // What needs nothing comes from its place.
            if (parts.Length == 0) Land(card).With(PanelParts.Icon("ConstructionIcon/" + makers[type].Type, House).Set<Image>(house => house.Sprite = ConstructionLayout.LookOf(makers[type].Type) ?? house.Sprite).At(Align.LowerLeft, (Parts + Flow - House) / 2, 12), Arrow().Set<Image>(static arrow => arrow.Color = Color.Hex("#5FB548")).At(Align.LowerLeft, Flow + 2, 70));
            var ways = parts.Select((part, i) => Way(chain, items[part], items[type], (i + 0.5f) * MostParts * Part / parts.Length - Part / 2, parts.Length < MostParts ? 104 : 80, MostParts * Part / parts.Length));
            (parts.Length == 0 ? found : made).With(new SceneObject("Recipe").With(card, Ui.Box("Ways").With([.. ways]), back));
        }
        return Ui.Column(Between, Title("Statistic/Found"), found, Title("Statistic/Made"), made).Named("Chain").Set<ColumnLayout>(static list => (list.Align, list.Padding) = (Align.UpperLeft, new(0, 0, 0, 30))).At(Align.UpperCenter).With(chain);
    }

    /// <summary>Lays the land behind a card's house and its name.</summary>
    static SceneObject Land(SceneObject card)
    {
        var land = Ui.Picture("Kit/Yard", "Land").Set<Image>(static land => land.TakesTaps = false).Fill(10, 12, Width - Flow - 6, 10);
        card.With(land);
        land.SiblingIndex = 0;
        return card;
    }

    static SceneObject Cards()
    {
        var grid = new GridLayout { Cell = new(Width, Height), Spacing = new(Between, Between), Align = Align.UpperLeft };
        return new SceneObject("Cards").With(grid, new SizeFitter { Width = Fit.Preferred, Height = Fit.Preferred }, new WhenWide(isWide => grid.Columns = isWide ? 4 : 2));
    }

    static SceneObject Title(string term) => Ui.Term(term, 36, ink: true).Set<Label>(static text => text.Align = TextAlign.Left);

    /// <summary>One of the parts with how much of it goes there in a minute.</summary>
    /// <param name="room">For the words below it.</param>
    static SceneObject Way(UIProductionChainGenerate chain, UIProductionChainItem from, UIProductionChainItem to, float left, float size, float room)
    {
        const float height = 98 - Height;
        var item = new UIProductionChainLineItem { startPoint = new(Flow - 4, height), endPoint = new(Good - 2, height) };
        var flow = Arrow().Keep(out item.image).With(item).OnChain();
        flow.Rect.AnchoredPosition = (item.startPoint + item.endPoint) / 2;
        var amount = Figure(26).Set<Label>(label => from.texts[to.type] = label);
        // Of what is short it says how long it lasts.
        var few = Ui.Text("", 26, ink: true).Set<Label>(text => (text.Color, text.MinSize, from._fews) = (Color.Hex("#C2303B"), 20, [.. from._fews, text])).With(Kit.Badge("!").At(Align.UpperRight, -2, 92));
        // It is what the whole recipe waits for.
        var wait = Ui.Picture("Kit/Well_Short", "Wait").Set<Image>(static ground => ground.TakesTaps = false);
        var line = new UIProductionChainLine { startItem = from, endItem = to, lines = [item], _amount = amount, _few = few, _wait = wait };
        line.colorNotEnough = line.colorNormal;
        chain._lines.Add(line);
        return Ui.Box($"{from.type} to {to.type}", chain._lines[^1]).With(flow, new SceneObject("Part").Size(Part, Height).At(Align.UpperLeft, Parts + left).With(
            wait.At(Align.LowerCenter, 0, 6).Size(Part + 18, size + 52), PanelParts.Icon("Material/Wood", size).Set<Image>(icon => from._icons = [.. from._icons, icon]).At(Align.LowerCenter, 0, 50),
            amount.At(Align.LowerCenter, 0, 10).Size(room, 36), few.At(Align.LowerCenter, 0, 10).Size(Part + 12, 36)));
    }

    /// <summary>Its colour says whether the part keeps up.</summary>
    static SceneObject Arrow() => Ui.Picture("Sign/Right", "Becomes").Set<Image>(static arrow => arrow.TakesTaps = false).Size(56, 56);

    /// <summary>Its middle stands where the layout says, counted from the card's upper left corner.</summary>
    internal static SceneObject OnChain(this SceneObject piece)
    {
        (piece.Rect.Anchor, piece.Rect.Pivot) = (Vector2.UnitY, new Vector2(0.5f));
        return piece;
    }

    static SceneObject Card(UIProductionChainItem item)
    {
        (item._spLock, item._spNormal, item._spNotEnough) = (Sprites.Find("Kit/Recipe_Off"), Sprites.Find("Kit/Recipe"), Sprites.Find("Kit/Recipe"));
        var (shadow, icon) = (PanelParts.Icon("Material/Wood", Picture), PanelParts.Icon("Material/Wood", Picture));
        item._icons = [.. item._icons, shadow.Get<Image>()!, icon.Get<Image>()!];
        shadow.Get<Image>()!.Color = Ui.Ink.WithAlpha(0.35f);
        return Ui.Picture("Kit/Recipe", item.type.ToString()).Keep(out item.imgBackground).With(item, new Button { Clicked = item.OnClick, Feedback = Feedback.None }).With(
            Ui.Box("Locked").With(shadow.At(Align.LowerLeft, Good, 50), Ui.Picture("Sign/Lock").Size(52, 52).Set<Image>(static sign => sign.Color = Ui.Ink).At(Align.UpperRight, -14, -10),
                Figure(28).Keep(out item._txtOpens).At(Align.LowerCenter, 0, 10).Size(Width - 24, 38)).Keep(out item.objLock),
            Ui.Box("Made").Keep(out item.objContent).With(icon.At(Align.LowerLeft, Good, 50), Figure(30).Keep(out item.txtIn).At(Align.LowerRight, -14, 12).Size(140, 38)),
            Ui.Term($"Name_Material/{item.type.ToIcon()}", 32, ink: true).Set<Label>(static name => (name.Align, name.MinSize) = (TextAlign.Left, 26)).At(Align.UpperLeft, 20, -12).Size(300, 42),
            Ui.Picture("Furnace/Normal", "Fuel").Size(46, 50).Set<Image>(static fire => fire.KeepsAspect = true).Keep(out item.imgFurnace).At(Align.UpperRight, -12, -10));
    }

    /// <summary>The card of a good that the fire burns, made of one that runs short, as it would stand among the others.</summary>
    public static SceneObject Example()
    {
        var (part, good, chain) = (new UIProductionChainItem { type = MaterialType.Wood }, new UIProductionChainItem { type = MaterialType.Firewood }, new UIProductionChainGenerate());
        var card = Card(good).Size(Width, Height).With(Way(chain, part, good, (MostParts - 1) * Part / 2, 104, MostParts * Part));
        var (way, unit) = (chain._lines[0], Localisation.Get("PerMinute"));
        card.Get<Button>()!.Clicked = null;
        good.objLock.Active = way._wait.Active = false;
        way.lines[0].SetColor(way.colorNormal);
        part.Init();
        good.Init();
        part.texts[good.type].Text = $"-40<size=20>{unit}</size>";
        good.txtIn.Text = $"<color={UIProductionChainItem.Blue}>+20</color><size=24>{unit}</size>";
        return card;
    }

    /// <summary>What there is of it, or for how long, and how much goes; another tap turns it again.</summary>
    static SceneObject Back(UIProductionChainItem item)
    {
        var back = item._back = Ui.Picture("Kit/Well_On", "Back");
        back.Active = false;
        return back.With(new Button { Clicked = () => back.Active = false, Feedback = Feedback.None }).With(
            PanelParts.Icon("Material/Wood", Picture).Set<Image>(icon => item._icons = [.. item._icons, icon]).At(Align.MiddleLeft, 20),
            Ui.Row(8, Sign("Sign/Box"), Figure(44).Keep(out item.txtInstock)).Keep(out item.objInstock).At(Align.UpperLeft, Picture + 44, -28),
            Figure(40).Set<Label>(static time => (time.Align, time.Color) = (TextAlign.Left, Color.Hex("#C2303B"))).Keep(out item.txtTime).At(Align.UpperLeft, Picture + 88, -28).Size(220, 50).With(Sign("Sign/Clock").At(Align.MiddleLeft, -44)),
            Figure(32).Keep(out item.txtOut).At(Align.LowerLeft, Picture + 44, 40).Size(190, 44),
            Ui.Button("Blue_Small", Ui.Picture("Sign/Right").Size(40, 40).At(Align.MiddleCenter, 0, 4), () => GameScene.Instance?.View<UIHint>()?.ShowMaterial(item.Transform.Position, new MaterialData { Type = item.type }, true), 84).Named("Where").At(Align.LowerRight, -14, 14));
    }

    static SceneObject Sign(string sign) => PanelParts.Icon(sign, 40).Set<Image>(static image => image.Color = PanelParts.Soft);
    static SceneObject Figure(float size) => Ui.Text("", size, ink: true).Set<Label>(static text => text.MinSize = 20);
}
