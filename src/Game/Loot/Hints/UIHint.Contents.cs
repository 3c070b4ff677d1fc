// What is said about each thing. Positions are those of the thing that was tapped.
partial class UIHint
{
    /// <summary>
    /// With no title, value or icon, UIHintItem hides the whole head and only the text remains.
    /// </summary>
    public UIHintItem ShowText(Vector3 position, string text, float maxSize = 400) => Show(position, new HintContent("", text) { Width = maxSize });
    public UIHintItem ShowDesc(Vector3 position, string title, string description) => Show(position, new HintContent(title, description));

    /// <summary>
    /// Goes through Show, so it replaces the current hint and ends with the next touch, unlike the
    /// two variants below that use ShowAlways.
    /// </summary>
    public UIHintItem ShowReward(Vector3 position, IEnumerable<LootData> data, string title, string description) =>
        Show(position, new HintContent(title, description) { Rewards = data });

    /// <summary>
    /// The description does not stand under the title here: it becomes the heading of the second
    /// list, while the first is always introduced with "Includes at least".
    /// </summary>
    public UIHintItem ShowRewardSpecial(Vector3 position, IEnumerable<LootData> data, IEnumerable<LootData> dataSpecial, string title, string description) =>
        Show(position, new HintContent(title, Text("Includes at least")) { Rewards = data, SpecialTitle = description, Special = dataSpecial });

    /// <summary>Stays until its owner ends it.</summary>
    public UIHintItem ShowReward3(Vector3 position, IEnumerable<LootData> data, string title, string description, bool isBelow = false) =>
        ShowAlways(position, new HintContent(title, description) { Rewards = data, IsBelow = isBelow });

    /// <summary>The same all in one row, on a plate of the window that it belongs to.</summary>
    public UIHintItem ShowRewardPlate(Vector3 position, IReadOnlyCollection<LootData> data, string title) =>
        ShowAlways(position, new HintContent(title, "") { Rewards = data, Columns = data.Count, IsPlate = true });

    /// <summary>
    /// The way to the workshop is offered only if the caller asks for it, and even then
    /// HintDirection may find none.
    /// </summary>
    public UIHintItem ShowMaterial(Vector3 position, MaterialData data, bool isDirection = false) => Show(position, OfMaterial(data, isDirection));

    /// <summary>The same on a shelf, with what this village does with it.</summary>
    /// <param name="use">Stands where else it says what such a good is for.</param>
    /// <param name="pace">What is made and used of it.</param>
    public UIHintItem ShowStock(SceneObject picture, MaterialType type, string use, string pace)
    {
        // Only the type is needed, since OfMaterial shows no amount.
        var content = OfMaterial(new MaterialData { Type = type }, isDirection: true);
        // Two opposite corners of the picture in world space, from which its middle and half its
        // height follow.
        var (low, high) = (picture.Transform.ToWorld(picture.Rect.Rect.Min), picture.Transform.ToWorld(picture.Rect.Rect.Max));
        // The hint points at the middle and Reach keeps it off the picture: edges at 100 and 180
        // give a middle of 140 and a Reach of 40. The pace comes first, then the given use or, if
        // that is empty, the usual one. Empty lines are dropped, so no blank line is left.
        return Show(new((low + high) / 2, 0),
            content with { Next = string.Join('\n', new[] { pace, use.Length > 0 ? use : content.Next }.Where(static line => line.IsNotNullEmpty())),
                Reach = (high.Y - low.Y) / 2 });
    }

    public UIHintItem ShowMaterialMinute(Vector3 position, MaterialMinuteData data, bool isDirection = false)
    {
        // The minutes are first turned into the amount of material that they are worth; the hint
        // is then that of the material, with this amount beside the title.
        var material = SOLootSaveMaterialMinute.Worth(data);
        return Show(position, OfMaterial(material, isDirection) with { Value = $"x{material.Value.ShowCount()}" });
    }

    /// <summary>What is drawn only when it is given.</summary>
    public UIHintItem ShowDrawn(Vector3 position, BaseLootData data, string name) =>
        ShowReward(position, [data.ToLootData()], Text($"Tooltip_Description/{name}"), Text($"Tooltip_Description/{name}Desc"));

    public UIHintItem ShowSkillFragment(Vector3 position, SkillFragmentData data)
    {
        // The skill is looked up in the data of the current map, so the id must exist there.
        var skill = DataManager.Base.Map.Data.SkillUniverse[data.Id];
        return Show(position, new HintContent(Text($"Name_SkillUniverse/{skill.Icon}_0"), skill.Skill.GetDesc("1")) { Icon = Sprites.Find("SkillUniverse", skill.Icon),
            Value = $"x{data.Value.Show()}" });
    }

    public UIHintItem ShowConstruction(Vector3 position, BaseConstruction construction)
    {
        var (type, product) = (construction.Entity.Type, construction.Data.GetBaseProduct());
        // What these make is not what they are for.
        var isSpecial = product is null || type is ConstructionType.Hunting or ConstructionType.Canteen;
        // A missing product always makes the building special, so the product is read only where
        // there is one.
        var description = isSpecial ? Text($"Desc_Construction/{type}") : Text("Desc_Construction/Product", product!.Type.ToNameText());
        // For a building that is locked or where the player already is, the direction is null, and
        // the hint then has no button.
        return Show(position, new HintContent(Text($"Name_Construction/{type}"), description) { Icon = Sprites.Find("ConstructionIcon", type.ToString()), Go = HintDirection.To(construction) });
    }

    /// <summary>A line of the village's rates, with the way to where it is made.</summary>
    public UIHintItem ShowConstructionStatistic(Vector3 position, PrimaryGoodsType type, BaseConstruction? construction) =>
        Show(position, new HintContent(Text(type.ToString()), Text($"Tooltip_Description/{type}")) { Go = HintDirection.To(construction) });

    /// <summary>
    /// A given building decides the way, even if that leads nowhere. Only without one is a building
    /// sought by the type of the material.
    /// </summary>
    public UIHintItem ShowConstructionStatistic(Vector3 position, MaterialType type, BaseConstruction? construction) =>
        Show(position, new HintContent(type.ToNameText(), Text("Desc_Material/" + type.ToIcon())) { Go = construction is null ? HintDirection.To(type) : HintDirection.To(construction) });

    public UIHintItem ShowStat(Vector3 position, StatData data) =>
        Show(position, new HintContent(Text($"Name_Stat/{data.Type}"), Text($"Desc_Stat/{data.Type}")) { Icon = Sprites.Find("Stat", data.Type.ToString()) });

    /// <summary>
    /// The food names the atlas, and the number of the meal type names the picture in it.
    /// </summary>
    public UIHintItem ShowMeal(Vector3 position, MaterialType food, MealType type) =>
        Show(position, new HintContent(Text(type.ToString()), Text($"{type}Desc")) { Icon = Sprites.Find(food.ToString(), ((int)type).ToString()) });

    /// <summary>What a ticket does, how many there are, and the way to where they are used.</summary>
    public UIHintItem ShowTimeTicket(Vector3 position) =>
        Show(position, new HintContent(Text("Time Ticket"), Text("Tooltip_Description/TimeTicket", DataManager.Live.Config.TimeTicket_Minute))
        {
            Icon = Sprites.Find("TimeTicket", "0"), Value = $"x{DataManager.Save.TimeTicket.Data.Value.Show()}",
            Next = Text(TimeTicketData.HasUse ? "Tooltip_Description/TimeTicketUse" : "Tooltip_Description/TimeTicketLater"), Go = HintDirection.ToSites(),
        });

    public UIHintItem ShowMiningTool(Vector3 position, MiningToolData data) =>
        Show(position, new HintContent(Text($"Mining/{data.Type}"), Text($"Tooltip_Description/{data.Type}Desc")) { Icon = Sprites.Find("MiningTool", data.Type.ToString()) });

    public UIHintItem ShowCityRace(Vector3 position)
    {
        // The type comes from the saved event and not from the tapped loot, so the hint always
        // speaks of the race in the save.
        var type = DataManager.Save.CityRace.EventType;
        return Show(position, new HintContent(Text($"CityRace/{type}"), Text($"Tooltip_Description/{type}Desc")) { Icon = Sprites.Find("CityRaceResourceIcon", type.ToString()) });
    }

    public UIHintItem ShowSoarToNewHeight(Vector3 position)
    {
        // As with the city race, the saved event decides the text and not the loot.
        var type = DataManager.Save.RemoteEvent.Data.Type;
        return ShowDesc(position, Text($"SoarToNewHeight/STNH {type} Name"), Text($"SoarToNewHeight/STNH {type} Des"));
    }

    public UIHintItem ShowHeroFragment(Vector3 position, HeroFragmentData hero, bool isDirection = false)
    {
        // Must come first: a random fragment is explained by its rarity, without looking up a
        // hero.
        if (hero.IsRandom) return ShowRandomHero(position, hero.Rarity);
        // A hero who is missing from the table counts as no gardener and gets the general text
        // instead of an error.
        var isGarden = DataManager.Base.Hero.Data[RemoteEventType.None].GetValueOrDefault(hero.Hero)?.Job == Job.Garden;
        // Only gardeners are explained by their own name and text, and only they can get the way
        // to their details.
        return isGarden
            ? Show(position, new HintContent(Text($"Hero_Name/{hero.Hero}"), Text($"Hero_Desc/{hero.Hero}")) { Go = isDirection ? HintDirection.ToHero(hero.Hero) : null })
            : ShowDesc(position, Text("Tooltip_Description/HeroFragment"), Text("Tooltip_Description/HeroFragmentDesc"));
    }

    /// <summary>
    /// Without a rarity its place in the title is filled with an empty text.
    /// </summary>
    public UIHintItem ShowRandomHero(Vector3 position, Rarity rarity) => ShowDesc(position,
        Text("Tooltip_Description/HeroRandomFragment", rarity == Rarity.None ? "" : Text(rarity.ToString())), Text("Tooltip_Description/HeroRandomFragmentDesc"));

    public UIHintItem ShowSkinHeroDesc(Vector3 position, SkinHeroData data)
    {
        // Where no data is found for the skin, the name of the hero is all that is said.
        if (!Assets.Get<SOSkinHeroData>().GetSkinHeroBase(data.HeroId, data.SkinId, out var skin)) return ShowText(position, Text($"Hero_Name/{data.HeroId}"));
        string[] lines = [SkinBonusText.Product(skin), SkinBonusText.Battle(skin)];
        // A skin may lack one of the two bonuses; its empty line is left out, so that no gap
        // shows.
        return ShowDesc(position, Text("Skin_Name/" + skin.SkinName, Text($"Hero_Name/{data.HeroId}")), string.Join('\n', lines.Where(line => line.Length > 0)));
    }

    /// <summary>The odds of each sort of fragment.</summary>
    public UIHintItem ShowPuzzleFragmentRandom(Vector3 position) => Show(position, new HintContent("", "")
    {
        Rewards = DataManager.Base.Puzzle.Fragment.Select(row => new PuzzleFragmentRandomData { Star = row.Key, Value = row.Value.Ratio * 100 }.ToLootData()),
    });

    /// <summary>
    /// The common ground of all material hints. It ignores the amount in the data; callers add a
    /// value or change the last lines with a copy of the record.
    /// </summary>
    static HintContent OfMaterial(MaterialData data, bool isDirection)
    {
        var icon = data.Type.ToIcon();
        return new HintContent(Text("Name_Material/" + icon), DescriptionOf(data.Type, icon)) { Icon = Sprites.Find("Material", icon), Next = UseOf(data.Type),
            Go = isDirection ? HintDirection.To(data.Type) : null };
    }

    /// <summary>What the village wants a good for.</summary>
    internal static string UseOf(MaterialType type)
    {
        // An empty text hides the line in the hint. Food and all that is no product get none.
        if (!Constant.IsProduct(type) || type == MaterialType.Food) return "";
        // The first use that is found wins: what is made of it, then what is built with it, and
        // payment only when both lists are empty. A good that serves for both is thus described by
        // its products alone.
        var made = MadeOf(type);
        if (made.Length > 0) return Text("Desc_Material/GoesInto", string.Join(", ", made));
        var raised = RaisedWith(type);
        return raised.Length > 0 ? Text("Desc_Material/Raises", string.Join(", ", raised)) : Text("Desc_Material/Pays");
    }

    /// <summary>The same in a few words: what is made of it, or else what is built with it. "For" a furnace it would be burnt.</summary>
    internal static string? FirstUseOf(MaterialType type) => !Constant.IsProduct(type) || type == MaterialType.Food ? null
        : MadeOf(type) is [var made, ..] ? Text("Reward/GoodFor", made) : RaisedWith(type) is [var raised, ..] ? Text("Reward/GoodRaises", raised) : null;

    /// <summary>Some of the buildings that are built or raised with it here.</summary>
    static string[] RaisedWith(MaterialType type) =>
        [.. DataManager.Base.Map.Data.Construction.Values.Where(building => building.Build.Material.Concat(building.Tier.SelectMany(static tier => tier.Material)).Any(price => price.Type == type))
            .Select(static building => Text($"Name_Construction/{building.Type}")).Distinct().Take(3)];

    /// <summary>What this village makes of it.</summary>
    internal static string[] MadeOf(MaterialType type) =>
        [.. DataManager.Base.Map.Data.Construction.Values.Select(static building => building.Product?.Type).OfType<MaterialType>().Distinct()
            .Where(product => DataManager.Base.Material.Get(product).Source.Any(part => part.Type == type)).Select(static product => product.ToNameText())];

    /// <summary>Goods say where they come from; all else speaks for itself.</summary>
    static string DescriptionOf(MaterialType type, string icon)
    {
        // For goods, the infinite ones are sorted out before a maker is sought, so they never name
        // a building.
        if (!Constant.IsProduct(type)) return Text("Desc_Material/" + icon);
        if (DataManager.Base.Map.Data.Infinity.Contains(type)) return Text("Desc_Material/InfinityProduct");
        // If several buildings make it, the first in the map's table is named; if none does, the
        // type None takes its place in the key.
        var maker = DataManager.Base.Map.Data.Construction.Values.FirstOrDefault(building => building.Product?.Type == type)?.Type ?? ConstructionType.None;
        return Text("Desc_Material/PrimaryProduct", Text($"Name_Construction/{maker}"));
    }

    static string Text(string key, params ReadOnlySpan<object?> arguments) => Localisation.Get(key, arguments);
}
