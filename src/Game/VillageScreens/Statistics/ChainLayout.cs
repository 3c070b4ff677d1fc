namespace Brindlemoor.Game;

/// <summary>Writes the recipes of any map from its buildings: a line for each good, before those that are made of it, read from its parts on the left.</summary>
static class ChainLayout
{
    const float Width = 946, Height = 158, Between = 12, Part = 104, Parts = 14, Flow = 334, Good = 402, Name = Good + 140, Rates = 170;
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
        var (lines, ways) = (Ui.Box("Lines"), Ui.Box("Ways"));
        foreach (var (place, type) in goods.Index())
        {
            var top = -place * (Height + Between);
            var parts = PartsOf(type);
            var line = Line(items[type]).With(Ui.Picture("Kit/Next", "Brings").Size(44, 52).At(Align.MiddleLeft, Flow + 12, 2)).At(Align.UpperLeft, 0, top).Size(Width, Height);
            // What needs nothing comes from its place.
            lines.With(parts.Length > 0 ? line : line.With(PanelParts.Icon("ConstructionIcon/" + makers[type].Type, 124).At(Align.MiddleLeft, Parts + 90, 2)));
            for (var i = 0; i < parts.Length; i++)
                ways.With(Way(chain, items[parts[i]], items[type], Parts + (MostParts - parts.Length + i) * Part, top));
        }
        return new SceneObject("Chain").Size(Width, goods.Length * (Height + Between) + Height / 2).With(chain).With(lines, ways);
    }

    /// <summary>One of the parts: how many make one of the good, and below how many go there in a minute. They run to the good on the right.</summary>
    static SceneObject Way(UIProductionChainGenerate chain, UIProductionChainItem from, UIProductionChainItem to, float left, float top)
    {
        var height = top - Height / 2 + 2;
        var item = new UIProductionChainLineItem { startPoint = new(Flow, height), endPoint = new(Good - 2, height) };
        var need = DataManager.Base.Material.Get(to.type).Source.First(part => part.Type == from.type).Value;
        var flow = Ui.Picture("Kit/Round", "Flow").Keep(out item.image).Set<Image>(static image => image.TakesTaps = false).With(item);
        (flow.OnChain().Rect.AnchoredPosition, flow.Rect.Size) = ((item.startPoint + item.endPoint) / 2, new(Good - Flow - 10, 6));
        chain._lines.Add(new UIProductionChainLine { startItem = from, endItem = to, lines = [item] });
        return Ui.Box($"{from.type} to {to.type}", chain._lines[^1]).With(flow, new SceneObject("Part").Size(Part, Height).At(Align.UpperLeft, left, top).With(
            PanelParts.Icon("Material/Wood", 96).Set<Image>(icon => from._icons = [.. from._icons, icon]).At(Align.UpperCenter, 0, -12),
            Ui.Text(need.Show(), 40).Size(Part, 50).At(Align.LowerCenter, 0, 42),
            Figure(26).Set<Label>(label => (from.texts[to.type], label.Color) = (label, PanelParts.Soft)).At(Align.LowerCenter, 0, 9).Size(Part, 34)));
    }

    /// <summary>Its middle stands where the layout says, counted from the chain's upper left corner.</summary>
    internal static SceneObject OnChain(this SceneObject piece)
    {
        (piece.Rect.Anchor, piece.Rect.Pivot) = (Vector2.UnitY, new Vector2(0.5f));
        return piece;
    }

    /// <summary>The good itself with its stock, and at the right end what comes and goes.</summary>
    static SceneObject Line(UIProductionChainItem item)
    {
        const float room = Width - Rates - Name - 20, picture = 132;
        (item._spLock, item._spNormal, item._spNotEnough) = (Sprites.Find("Kit/Well_Deep"), Sprites.Find("Kit/Well"), Sprites.Find("Kit/Well_Short"));
        var (shadow, icon) = (PanelParts.Icon("Material/Wood", picture), PanelParts.Icon("Material/Wood", picture));
        item._icons = [shadow.Get<Image>()!, icon.Get<Image>()!];
        shadow.Get<Image>()!.Color = Ui.Ink.WithAlpha(0.35f);
        return Ui.Picture("Kit/Well", item.type.ToString()).Keep(out item.imgBackground).With(item, new Button { Clicked = () => GameScene.Instance?.View<UIHint>()?.ShowMaterial(item.Transform.Position, new MaterialData { Type = item.type }, true) }).With(
            Ui.Box("Locked").With(shadow.At(Align.MiddleLeft, Good, 2), Ui.Picture("Sign/Lock").Size(52, 52).Set<Image>(static sign => sign.Color = Ui.Ink).At(Align.MiddleLeft, Name + 10)).Keep(out item.objLock),
            Ui.Box("Made").Keep(out item.objContent).With(
                icon.At(Align.MiddleLeft, Good, 2), Left(Ui.Term($"Name_Material/{item.type.ToIcon()}", 34, ink: true)).At(Align.UpperLeft, Name, -30).Size(room, 46),
                Ui.Row(6, Sign("Sign/Box"), Figure(34).Keep(out item.txtInstock)).Keep(out item.objInstock).At(Align.UpperLeft, Name, -80),
                Left(Figure(30)).Set<Label>(static time => time.Color = Color.Hex("#C2303B")).Keep(out item.txtTime).At(Align.UpperLeft, Name + 42, -80).Size(room - 42, 42).With(Sign("Sign/Clock").At(Align.MiddleLeft, -42)),
                Figure(30).Keep(out item.txtIn).At(Align.UpperRight, -18, -32).Size(Rates, 42), Figure(30).Keep(out item.txtOut).At(Align.UpperRight, -18, -80).Size(Rates, 42)),
            Ui.Picture("Furnace/Normal", "Fuel").Size(50, 50).Set<Image>(static fire => fire.KeepsAspect = true).Keep(out item.imgFurnace).At(Align.LowerLeft, Good + 92, 10));
    }

    static SceneObject Left(SceneObject text) => text.Set<Label>(static label => (label.Align, label.MinSize) = (TextAlign.Left, 20));
    static SceneObject Sign(string sign) => PanelParts.Icon(sign, 36).Set<Image>(static image => image.Color = PanelParts.Soft);
    static SceneObject Figure(float size) => Ui.Text("", size, ink: true).Set<Label>(static text => text.MinSize = 18);
}
