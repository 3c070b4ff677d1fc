namespace Brindlemoor.Game;

/// <summary>
/// Draws the chain of any map from its buildings and recipes: what is made of nothing stands above, what is made of it below,
/// near what it is made of.
/// </summary>
static class ChainLayout
{
    const int Across = 4;
    const float Width = 952, BoxWidth = 220, BoxHeight = 214, Gap = (Width - Across * BoxWidth) / (Across - 1), Between = 92, Thick = 8, EdgeWidth = 190;
    static readonly Color Colour = Color.Hex("#B9C3DD");
    /// <summary>The ways of each good have a colour of their own. Red stays for what runs short.</summary>
    static readonly IReadOnlyList<Color> Colours =
        [Color.Hex("#3F8BE8"), Color.Hex("#5FB548"), Color.Hex("#8E5BE0"), Color.Hex("#F7912F"), Color.Hex("#2FB0A6"), Color.Hex("#94562F"), Color.Hex("#F47BA0"), Color.Hex("#626A90")];

    sealed record Box(MaterialType Type, UIProductionChainItem Item)
    {
        public int Row, Column;
        public float X => Column * (BoxWidth + Gap) + BoxWidth / 2;
        public float Top => -Row * (BoxHeight + Between);
        public float Bottom => Top - BoxHeight;
    }

    [Template("UI/ProductionChain/*")]
    static SceneObject? Build(string map)
    {
        if (!int.TryParse(map, out var id) || !DataManager.HasBase || DataManager.Base.Map.Dictionary.GetValueOrDefault(id) is not { } data) return null;
        var boxes = Arrange([.. data.Construction.Values.Select(static building => building.Product?.Type).OfType<MaterialType>().Distinct()]);
        var chain = new UIProductionChainGenerate();
        var height = (boxes.Count == 0 ? 0 : boxes.Max(static box => box.Row) + 1) * (BoxHeight + Between);
        var root = new SceneObject("Chain").Size(Width, height).With(chain);
        (Box From, Box To)[] pairs = [.. from box in boxes from part in SourcesOf(box.Type) join source in boxes on part equals source.Type select (source, box)];
        root.With(Ui.Box("Ways").With([.. pairs.Select(pair => Way(chain, pair.From, pair.To,
            Place(pair.To, pairs.Where(other => other.From == pair.From).Select(static other => other.To)), Place(pair.From, pairs.Where(other => other.To == pair.To).Select(static other => other.From))))]));
        foreach (var box in boxes)
        {
            chain._items.Add(box.Item);
            root.With(Face(box).At(Align.UpperLeft, box.X - BoxWidth / 2, box.Top).Size(BoxWidth, BoxHeight));
        }
        return root;
    }

    /// <summary>Ways that meet at a box keep apart: each has a place along its edge, in the order in which they come.</summary>
    static float Place(Box one, IEnumerable<Box> all)
    {
        Box[] sorted = [.. all.OrderBy(static box => box.Column).ThenBy(static box => box.Row)];
        return (Array.IndexOf(sorted, one) + 0.5f) / sorted.Length * EdgeWidth - EdgeWidth / 2;
    }

    static IEnumerable<MaterialType> SourcesOf(MaterialType type) => DataManager.Base.Material.Get(type).Source.Select(static part => part.Type);

    /// <summary>Rows by how many steps lead to a good; in a row each stands as near as it can to what it is made of.</summary>
    static List<Box> Arrange(List<MaterialType> goods)
    {
        var boxes = goods.ConvertAll(static type => new Box(type, new UIProductionChainItem { type = type }));
        Box? Find(MaterialType type) => boxes.Find(box => box.Type == type);
        int StepsTo(MaterialType type) => SourcesOf(type).Where(goods.Contains).Select(part => StepsTo(part) + 1).DefaultIfEmpty(0).Max();
        var row = 0;
        foreach (var steps in boxes.GroupBy(box => StepsTo(box.Type)).OrderBy(static group => group.Key))
            foreach (var line in steps.OrderBy(Wish).Chunk(Across)) Place(line, row++);
        return boxes;

        double Wish(Box box) => SourcesOf(box.Type).Select(Find).Where(static source => source is not null).Select(static source => (double)source!.Column).DefaultIfEmpty(0).Average();

        void Place(Box[] line, int at)
        {
            for (var i = 0; i < line.Length; i++)
            {
                var least = i == 0 ? 0 : line[i - 1].Column + 1;
                (line[i].Row, line[i].Column) = (at, Math.Clamp((int)Math.Round(Wish(line[i])), least, Across - line.Length + i));
            }
        }
    }

    /// <summary>Down from one box, across between the rows, and down into the other. What each takes stands at its end.</summary>
    static SceneObject Way(UIProductionChainGenerate chain, Box from, Box to, float leaves, float arrives)
    {
        var (start, end, turn) = (from.X + leaves, to.X + arrives, to.Top + Between / 2 + from.Column * 8);
        Vector2[] corners = to.Row == from.Row + 1 ? [new(start, from.Bottom), new(start, turn), new(end, turn), new(end, to.Top)] : [.. Around()];
        var line = new UIProductionChainLine { startItem = from.Item, endItem = to.Item, colorNormal = Colours[(from.Row * Across + from.Column) % Colours.Count] };
        var way = Ui.Box($"{from.Type} to {to.Type}", line);
        for (var i = 1; i < corners.Length; i++)
        {
            if (corners[i] == corners[i - 1]) continue;
            var piece = Piece(corners[i - 1], corners[i]);
            way.With(piece.Keep(out UIProductionChainLineItem item));
            if (line.lines.Count > 0) (item.previous, line.lines[^1].next) = (line.lines[^1], item);
            line.lines.Add(item);
        }
        chain._lines.Add(line);
        // What arrives shows itself: nobody has to follow the way back.
        return way.With(Icon(40).Set<Image>(icon => from.Item._icons = [.. from.Item._icons, icon]).At(Align.UpperLeft, end - 20, to.Top + 38),
            Ui.Text("", 26, ink: true).Set<Label>(static text => (text.Align, text.MinSize) = (TextAlign.Left, 20)).At(Align.UpperLeft, end + 22, to.Top + 34).Size(74, 30).Set<Label>(label => from.Item.texts[to.Type] = label));

        // Boxes between the two have nothing to do with it.
        IEnumerable<Vector2> Around()
        {
            var (aside, bend) = (from.X + (BoxWidth + Gap) / 2 * (from.Column < Across - 1 ? 1 : -1), from.Bottom - Between / 2 + from.Column * 8);
            return [new(start, from.Bottom), new(start, bend), new(aside, bend), new(aside, turn), new(end, turn), new(end, to.Top)];
        }
    }

    static SceneObject Piece(Vector2 from, Vector2 to)
    {
        var item = new UIProductionChainLineItem { startPoint = from, endPoint = to };
        var size = Vector2.Abs(to - from) + new Vector2(Thick);
        var piece = Ui.Picture("Kit/White", "Piece").Keep(out item.image).Set<Image>(static image => (image.Color, image.TakesTaps) = (Colour, false)).With(item);
        (piece.OnChain().Rect.AnchoredPosition, piece.Rect.Size) = ((from + to) / 2, size);
        return piece;
    }

    /// <summary>Its middle stands where the layout says, counted from the chain's upper left corner.</summary>
    internal static SceneObject OnChain(this SceneObject piece)
    {
        (piece.Rect.Anchor, piece.Rect.Pivot) = (Vector2.UnitY, new Vector2(0.5f));
        return piece;
    }

    static SceneObject Face(Box box)
    {
        var item = box.Item;
        (item._spLock, item._spNormal, item._spNotEnough) = (Sprites.Find("Kit/Well_Deep"), Sprites.Find("Kit/Well"), Sprites.Find("Kit/Well_On"));
        var (shadow, icon) = (Icon(96), Icon(76));
        item._icons = [.. item._icons, shadow.Get<Image>()!, icon.Get<Image>()!];
        shadow.Get<Image>()!.Color = Ui.Ink.WithAlpha(0.35f);
        return Ui.Picture("Kit/Well", box.Type.ToString()).Keep(out item.imgBackground).With(item, new Button { Clicked = () => GameScene.Instance?.View<UIHint>()?.ShowMaterial(item.Transform.Position, new MaterialData { Type = item.type }, true) }).With(
            Ui.Box("Locked").With(shadow.At(Align.MiddleCenter), Ui.Picture("Sign/Lock").Size(40, 40).Set<Image>(static sign => sign.Color = Ui.Ink).At(Align.LowerRight, -10, 10)).Keep(out item.objLock),
            Ui.Box("Made").Keep(out item.objContent).With(
                icon.At(Align.UpperLeft, 14, -10),
                Ui.Row(4, Figure(30).Keep(out item.txtInstock)).Keep(out item.objInstock).At(Align.UpperRight, -14, -28),
                Figure(28).Set<Label>(static text => text.Color = Color.Hex("#D83A2E")).Keep(out item.txtTime).At(Align.UpperRight, -14, -28).Size(120, 44),
                Figure(32).Keep(out item.txtIn).At(Align.LowerCenter, 0, 58).Size(BoxWidth - 16, 44), Figure(32).Keep(out item.txtOut).At(Align.LowerCenter, 0, 12).Size(BoxWidth - 16, 44)),
            Ui.Picture("Sign/Fire", "Fuel").Size(38, 38).Set<Image>(static sign => sign.Color = Color.Hex("#F7912F")).Keep(out item.imgFurnace).At(Align.UpperLeft, 4, -4));
    }

    static SceneObject Icon(float size) => Ui.Picture("Material/Wood", "Icon").Size(size, size).Set<Image>(static icon => icon.KeepsAspect = true);
    static SceneObject Figure(float size) => Ui.Text("", size, ink: true).Set<Label>(static text => text.MinSize = 18);
}
