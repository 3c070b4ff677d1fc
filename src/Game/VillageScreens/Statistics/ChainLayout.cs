namespace Brindlemoor.Game;

/// <summary>
/// Draws the recipes of any map from its buildings: for each good a picture of who makes it where, and of what. A tap turns the
/// card over, and there stands how much.
/// </summary>
static class ChainLayout
{
    internal const float Width = 446, Height = 356;
    /// <summary>All goods of a recipe stand on one line, so high above the card's edge.</summary>
    const float Line = 194, Side = 22, Becomes = 54, Plus = 34;
    const float Between = 14, Foot = 100, Words = 272, Person = 0.58f;
    /// <summary>In a wide window there are more of them side by side, as large as their number allows. Two rows fill the page.</summary>
    static (int Columns, float Size, float Tall) Wide(int recipes) => recipes <= 8 ? (4, 0.98f, 440) : (5, 0.79f, recipes <= 10 ? 572 : Height);
    const float Below = 12;
    const int MostParts = 3;
    /// <summary>Lies over a workplace, so that one looks at the goods before it.</summary>
    internal const float Haze = 0.56f;
    /// <summary>So far right of its middle a workplace is furnished.</summary>
    const float Things = 130;
    /// <summary>How high a workplace is drawn.</summary>
    const float Land = 290;

    [Template("UI/ProductionChain/*")]
    static SceneObject? Build(string map)
    {
        if (!int.TryParse(map, out var id) || !DataManager.HasBase || DataManager.Base.Map.Dictionary.GetValueOrDefault(id) is not { } data) return null;
        var makers = data.Construction.Values.Where(static building => building.Product is not null).DistinctBy(static building => building.Product!.Type)
            .ToDictionary(static building => building.Product!.Type);
        MaterialType[] PartsOf(MaterialType type) => [.. DataManager.Base.Material.Get(type).Source.Select(static part => part.Type).Where(makers.ContainsKey).Take(MostParts)];
        int StepsTo(MaterialType type) => PartsOf(type).Select(part => StepsTo(part) + 1).DefaultIfEmpty(0).Max();
        // What comes from the land stands first.
        var items = makers.Keys.OrderBy(StepsTo).ToDictionary(static type => type, static type => new UIProductionChainItem { type = type });
        var chain = new UIProductionChainGenerate { _items = [.. items.Values] };
        var grid = new GridLayout { Cell = new(Width, Height), Spacing = new(Between, Between), Align = Align.UpperLeft, CentresLastRow = true, Padding = new(0, 0, 0, Below) };
        SceneObject[] recipes = [.. items.Select(recipe => Recipe(chain, recipe.Value, makers[recipe.Key].Type, [.. PartsOf(recipe.Key).Select(part => items[part])]))];
        return new SceneObject("Chain").With(grid, new SizeFitter { Width = Fit.Preferred, Height = Fit.Preferred }, chain, new WhenWide(isWide =>
        {
            var (columns, size, tall) = isWide ? Wide(recipes.Length) : (2, 1, Height);
            (grid.Columns, grid.Cell) = (columns, new Vector2(Width, tall) * size);
            foreach (var recipe in recipes) recipe.Size(Width, tall).Transform.LocalScale = new(size, size, 1);
            foreach (var item in items.Values) item._fit(tall);
        })).With([.. recipes.Zip(items.Values, static (recipe, item) => item._place = new SceneObject("Place").With(recipe.Size(Width, Height).At(Align.MiddleCenter)))]).At(Align.UpperCenter);
    }

    static SceneObject Recipe(UIProductionChainGenerate chain, UIProductionChainItem item, ConstructionType maker, UIProductionChainItem[] parts)
    {
        var card = Card(item, maker);
        var ways = parts.Select((part, place) => Way(chain, part, item, place)).ToArray();
        var made = Good(item, 160);
        var goods = Ui.Box("Ways").With(made).With([.. ways.Select(static way => way.Object)]);
        var land = item._land;
        item._fit = tall =>
        {
            var near = Math.Max(1, (tall - Foot) / Land);
            land.At(Align.LowerCenter, -Things * near).Transform.LocalScale = new(near, near, 1);
            Place(made, ways, tall);
        };
        return new SceneObject("Recipe").With(card.Fill(), goods, Back(item, parts).Fill());
    }

    /// <summary>This and this become that, from the left to the right. On a high card what goes in stands one above the other, so that all of it is larger.</summary>
    static void Place(SceneObject made, RecipePart[] parts, float tall)
    {
        const float title = 70;
        var middle = Line + (tall - Height) / 2;
        if (parts.Length == 0)
        {
            // What is made of nothing else has the whole picture.
            Stand(made, Width / 2, middle, 160 * Math.Min(tall / Height, 1.5f));
            return;
        }
        var isHigh = tall > Height;
        var (part, product) = parts.Length switch { 1 => isHigh ? (152, 184) : (124, 148),
            _ when isHigh => (Math.Min(136, (tall - Foot - title) / parts.Length - Plus), 184), 2 => (92, 126), _ => (58, 104) };
        var end = Width - Side - product - 6;
        Stand(made, end + 6 + product / 2, middle, product);
        var (start, room) = (end - Becomes - 4, end - Becomes - 4 - Side);
        // From the middle of one to the next.
        var step = isHigh ? new Vector2(0, -part - Plus) : new(room / parts.Length, 0);
        var first = new Vector2(Side + start, 2 * middle) / 2 - step * (parts.Length - 1) / 2;
        foreach (var (place, way) in parts.Index())
        {
            var at = first + step * place;
            Stand(way.Good, at.X, at.Y, part);
            if (way.Plus != null) Stand(way.Plus!, at.X - step.X / 2, at.Y - step.Y / 2, Plus);
            (way.Flow.startPoint, way.Flow.endPoint) = (new(end - Becomes, middle - tall), new(end, middle - tall));
            way.Flow.Object.Rect.AnchoredPosition = (way.Flow.startPoint + way.Flow.endPoint) / 2;
        }

        static void Stand(SceneObject good, float x, float y, float size) => good.At(Align.LowerLeft, x - size / 2, y - size / 2).Size(size, size);
    }

    /// <summary>A good that goes into another.</summary>
    sealed record RecipePart(SceneObject Object, SceneObject Good, SceneObject? Plus, UIProductionChainLineItem Flow);

    static RecipePart Way(UIProductionChainGenerate chain, UIProductionChainItem from, UIProductionChainItem to, int place)
    {
        var item = new UIProductionChainLineItem();
        var flow = Still(Ui.Picture("ProductionChain/Normal", "Becomes")).Size(Becomes, Becomes).Set<Image>(static arrow => arrow.KeepsAspect = true).Keep(out item.image).With(item).OnChain();
        var line = new UIProductionChainLine { startItem = from, endItem = to, lines = [item] };
        chain._lines.Add(line);
        // Of what is short it says how long it lasts: the whole recipe waits for it.
        to._lacks.With(Ui.Still("Kit/Round", "Few").With(new RowLayout { Padding = new(14, 1, 14, 3) }, new SizeFitter { Width = Fit.Preferred, Height = Fit.Preferred })
            .With(Ui.Text("", 28, ink: true).Set<Label>(text => (text.Color, from._fews) = (Color.Hex("#C2303B"), [.. from._fews, text]))).Keep(out line._few));
        var good = Good(from, 100).With(Kit.Badge("!").Keep(out line._mark));
        var plus = place == 0 ? null : Still(PanelParts.Icon("Sign/Plus", Plus)).Set<Image>(static sign => sign.Color = Ui.Ink);
        var way = Ui.Box($"{from.type} to {to.type}", line).With(good, flow);
        return new(plus == null ? way : way.With(plus), good, plus, item);
    }

    /// <summary>Its middle stands where the layout says, counted from the card's upper left corner.</summary>
    internal static SceneObject OnChain(this SceneObject piece)
    {
        (piece.Rect.Anchor, piece.Rect.Pivot) = (Vector2.UnitY, new Vector2(0.5f));
        return piece;
    }

    /// <summary>Below the recipe stands who makes it, before his workshop. As long as there is none, its site waits there, and a button leads to it.</summary>
    static SceneObject Card(UIProductionChainItem item, ConstructionType maker)
    {
        (item._work, item._site) = (Trades.Seen(maker), $"Construction/{maker}/Site");
        return Ui.Picture("Kit/Recipe", item.type.ToString()).Keep(out item.imgBackground).With(item, new Button { Clicked = item.OnClick, Feedback = Feedback.None }).With(
            Vignette.Framed(Width - 12, Height - Foot - 6, Ui.Still($"Stage/{Trades.Place(maker)}", "Place").Keep(out item._land),
                // What is told stands before it.
                Ui.Still("Kit/White", "Haze").Set<Image>(static haze => haze.Color = Color.White.WithAlpha(Haze)).Keep(out item._haze).Fill()).Fill(6, Foot, 6, 6)
                .Set<Image>(static frame => frame.TakesTaps = false),
            Ui.Column(4).Set<ColumnLayout>(static lacks => lacks.Align = Align.LowerLeft).Keep(out item._lacks).At(Align.LowerLeft, 20, Foot + 12),
            Still(PanelParts.Icon($"Construction/{maker}/Lv1", 92)).Set<Image>(house => (house.CutsShadow, item._view) = (true, house)).At(Align.LowerLeft, 14, 6),
            UIVillager.Build(out item._worker, Person).At(Align.LowerLeft, 98, 12),
            Ui.Still("Kit/Counter", "Name").With(new RowLayout { Padding = new(18, 3, 18, 5) }, new SizeFitter { Width = Fit.Preferred, Height = Fit.Preferred })
                .With(Ui.Term($"Name_Material/{item.type.ToIcon()}", 34)).At(Align.UpperLeft, 18, -18),
            Still(Ui.Picture("Furnace/Normal", "Fuel")).Size(46, 50).Set<Image>(static fire => fire.KeepsAspect = true).Keep(out item.imgFurnace).At(Align.UpperRight, -22, -20),
            new SceneObject("Made").Size(Words, Foot).Keep(out item.objContent)
                .With(Ui.Column(-6, Say().Keep(out item._txtWho), Say(36).Set<Label>(static made => made.Color = PanelParts.Better).Keep(out item._txtMade))
                    .At(Align.MiddleCenter)).At(Align.LowerRight, -12, 2),
            Ui.Button("Green_Small", Ui.Text("", 32).Set<Label>(static text => (text.MinSize, text.Wrap) = (20, true)).Keep(out item._txtOpens).Fill(14, 12, 14, 4),
                item.Open).Keep(out item.objLock).Named("Open").Size(300, 90).At(Align.LowerRight, -14, 8));
    }

    static SceneObject Say(float size = 32) => Ui.Text("", size, ink: true).Set<Label>(static text => text.MinSize = 20).Room(Words, 42);

    /// <summary>How much there is of it, or for how long, what is made and what is used; another tap turns it again.</summary>
    static SceneObject Back(UIProductionChainItem item, UIProductionChainItem[] parts)
    {
        var back = item._back = Ui.Picture("Kit/Well_On", "Back");
        back.Active = false;
        var uses = Ui.Row(18, [.. parts.Select(part => Ui.Row(4, Good(part, 60), Figure(28).Set<Label>(label => part.texts[item.type] = label)))]);
        return back.With(new Button { Clicked = () => back.Active = false, Feedback = Feedback.None }).With(
            Good(item, 150).At(Align.UpperLeft, 20, -24),
            Ui.Row(8, Sign("Sign/Box"), Figure(42).Keep(out item.txtInstock)).Keep(out item.objInstock).At(Align.UpperLeft, 190, -34),
            Figure(40).Set<Label>(static time => (time.Align, time.Color) = (TextAlign.Left, Color.Hex("#C2303B"))).Keep(out item.txtTime).At(Align.UpperLeft, 234, -34)
                .Size(200, 50).With(Sign("Sign/Clock").At(Align.MiddleLeft, -44)),
            Figure(34).Keep(out item.txtIn).At(Align.UpperLeft, 190, -94).Size(240, 44), Figure(34).Keep(out item.txtOut).At(Align.UpperLeft, 190, -140).Size(240, 44),
            uses.At(Align.LowerLeft, 20, 98),
            Ui.Button("Blue_Small", "Statistic/ToMaker", item.GoToMaker, Width - 40).Named("Where").At(Align.LowerCenter, 0, 16));
    }

    static SceneObject Good(UIProductionChainItem item, float size) => Still(PanelParts.Icon("Material/Wood", size)).Set<Image>(icon => item._icons = [.. item._icons, icon]);
    static SceneObject Still(SceneObject picture) => picture.Set<Image>(static image => image.TakesTaps = false);
    static SceneObject Sign(string sign) => PanelParts.Icon(sign, 40).Set<Image>(static image => image.Color = PanelParts.Soft);
    static SceneObject Figure(float size) => Ui.Text("", size, ink: true).Set<Label>(static text => text.MinSize = 20);
}
