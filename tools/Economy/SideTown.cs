/*
 * Works out the economy of one side village and writes its buildings, levels and prices into the
 * sheets. The constructor first settles what each workshop yields, since the later numbers rest on
 * that. Write then goes in two passes: AddShop and AddOthers ask for prices and queue rows as
 * closures, SetPrices fills in the amounts once all who ask for a good in a chapter are known, and
 * only then do the rows run. A stage is a chapter plus a fraction, and chapters are counted by the
 * index of the workshop that opens them.
 */
using Brindlemoor.Game;

namespace Brindlemoor.Economy;

/// <summary>
/// A side village with its numbers. Every workshop opens a chapter; with each chapter all output is worth three times as
/// much, and what a chapter sells for a good costs, together, what the village makes of it while the chapter lasts.
/// </summary>
sealed class SideTown
{
    /// <summary>
    /// Output, income and the gain of levels share this factor, so that what is made and what is
    /// asked for rise together.
    /// </summary>
    const double Growth = 3;
    const int Ten = 10;
    const int Looks = 3;
    const int Place = 2; // people at a workshop at first

    /// <summary>A price, when it is met, and how large a part it takes of what the chapter makes.</summary>
    record Price(MaterialType Good, double Stage, double Weight)
    {
        /// <summary>
        /// Zero until SetPrices runs. Rows hold the same object and turn it into text only when
        /// they run; formatted earlier, it would be written as 0.
        /// </summary>
        public double Amount;
        public override string ToString() => $"{Good};{Amount:0}";
    }

    readonly SideVillage _village;
    readonly Sheets _sheets;
    readonly double[] _base;
    readonly List<Price> _prices = [];
    readonly List<Action> _rows = [];

    public SideTown(SideVillage village, Sheets sheets)
    {
        _village = village;
        _sheets = sheets;
        _base = new double[village.Shops.Length];
        // Ascending order matters: for a recipe FindBase reads, through Made, the bases of earlier
        // workshops. Later ones are still 0, and Output leaves them out by their stage.
        for (var shop = 0; shop < _base.Length; shop++) _base[shop] = FindBase(shop);
    }

    int Map => _village.Map;
    int Last => _village.Shops.Length - 1;

    public static int Seconds(int shop) => 6 + 2 * shop;
    public static int IdOf(int shop) => shop;
    /// <summary>
    /// Chapters last 6, 8.7, 12.6 minutes and so on, up to about 81 from chapter 7 on, where the
    /// exponent stops.
    /// </summary>
    public static double Minutes(int chapter) => 6 * Math.Pow(1.45, Math.Min(chapter, 7));

    /// <summary>Money a minute, where money doesn't come out of the workshops themselves.</summary>
    public static double Income(double stage) => 100 * Math.Pow(Growth, stage);

    /// <summary>Units of a workshop in a minute at a stage of the village, with the people it starts with.</summary>
    double Output(int shop, double stage) => stage < shop ? 0 : _base[shop] * Place * 60 / Seconds(shop) * Math.Pow(Growth, stage - shop);

    /// <summary>Workshops take at most a quarter of what others make, so nothing that is needed runs dry.</summary>
    double FindBase(int shop)
    {
        // IsAutomatic is asked first, because workshops that earn Cash have no recipe and would
        // pass for raw. Theirs is set so that two people earn Income at the opening: 100 * 6 / 60
        // / 2 = 5 for shop 0.
        var made = _village.Shops[shop];
        if (_village.IsAutomatic) return Text.Nice(Income(shop) * Seconds(shop) / 60 / 2);
        if (made.IsRaw) return Text.Nice(10 * Math.Pow(Growth, shop));
        // The scarcest input decides. Flour in Autumn is shop 2 and takes 2 wheat: at stage 2
        // there are 10 * 2 * 60 / 6 * 9 = 1800 wheat a minute, enough for 900 flour, and a quarter
        // of that, at 10 seconds and 2 people, is 18.75 before Text.Nice.
        var inputs = made.From.Split('|').Select(Text.Amount).Min(part => Made(Enum.Parse<MaterialType>(part.Good), shop) / part.Amount);
        return Math.Max(1, Text.Nice(0.25 * inputs * Seconds(shop) / 60 / Place));
    }

    public double Made(MaterialType good, double stage) =>
        Enumerable.Range(0, _base.Length).Where(shop => _village.Shops[shop].Good == good).Sum(shop => Output(shop, stage));

    public void Write()
    {
        for (var shop = 0; shop <= Last; shop++) AddShop(shop);
        AddOthers();
        SetPrices();
        foreach (var row in _rows) row();
    }

    /// <summary>The goods take turns in paying, the older before the newest.</summary>
    MaterialType GoodFor(int shop, int chapter) => _village.Shops[chapter == 0 ? 0 : (shop + chapter) % chapter].Good;

    Price Ask(MaterialType good, double stage, double weight)
    {
        // Levels may run past the last chapter; the cap keeps them in it. With 7 workshops a stage
        // of 7.4 becomes 6.9.
        var price = new Price(good, Math.Min(stage, Last + 0.9), weight);
        _prices.Add(price);
        return price;
    }

    void SetPrices()
    {
        foreach (var group in _prices.GroupBy(price => (price.Good, Chapter: (int)price.Stage)))
        {
            var minutes = Minutes(group.Key.Chapter);
            // With less than 10 in weight the output is not shared out in full, so a lone price of
            // weight 4 takes 4 / 10 of it instead of everything.
            var weight = Math.Max(10, group.Sum(price => price.Weight));
            foreach (var price in group)
            {
                // Made finds Cash only where workshops earn it. Elsewhere it would give 0, so
                // Income is used.
                var fromAll = price.Good == MaterialType.Cash && !_village.IsAutomatic;
                price.Amount = Text.Nice((fromAll ? Income(price.Stage) : Made(price.Good, price.Stage)) * minutes * price.Weight / weight);
            }
        }
    }

    /// <summary>Who meets a good first tells all other maps about it, as map 0 does for what they don't know.</summary>
    int HomeOf(MaterialType good) => _sheets.Column("Material", "Result").Contains($"{good}") ? Map : 0;

    void AddShop(int shop)
    {
        var made = _village.Shops[shop];
        var id = IdOf(shop);
        var product = $"{made.Good};{_base[shop]:0}";
        _rows.Add(() => _sheets.Add("Construction", Map, id, made.Type, Source(made.Type), $"TimeWork;{Seconds(shop)}", product,
            made.Hero, "", 1, 1));
        if (_village.HasCertificates || _village.Theme == RemoteEventType.SkyIsland)
            _rows.Add(() => _sheets.Add("ProductBonusConstruction", Map, id, $"Cash;{Text.Nice(Income(shop) * Seconds(shop) / 60 / Place)}"));
        // HomeOf looks at the sheet when the row runs, so the order of writing decides which
        // village files a good under map 0.
        if (!_village.IsAutomatic)
            _rows.Add(() => _sheets.Add("Material", HomeOf(made.Good), made.Good, made.From, 2 / Math.Max(1, Made(made.Good, Math.Min(shop + 1, Last)))));

        // With shop and chapter equal, GoodFor's remainder is 0: each later workshop is paid for
        // in what the first one makes.
        Price[] build = shop == 0 ? [] : [Ask(GoodFor(shop, shop), shop, 4)];
        _rows.Add(() => _sheets.Add("BuildConstruction", Map, id, Template(made.Type), Place, Place + 2, build,
            shop == 0 ? "" : $"{IdOf(shop - 1)};0",
            shop == 0 ? 5 : Text.Seconds(Math.Min(1200, 20 * Math.Pow(1.8, shop))), Honeycomb.Place(shop + 1)));

        // Ten levels span one stage. The last workshop gets 20, the one before it 30, and from the
        // fourth last back it is 50.
        var levels = Math.Min(Last - shop + 2, 5) * Ten;
        var tiers = _village.Theme == RemoteEventType.SkyIsland ? Looks + 1 : Looks - 1;
        for (var tier = 1; tier <= tiers; tier++)
        {
            var stage = shop + (double)tier * levels / Ten / (tiers + 1);
            Price[] costs = [Ask(GoodFor(shop, Math.Min((int)stage, Last)), stage, 3),
                .. _village.HasCertificates ? new[] { Ask(MaterialType.Cash, stage, 3) } : []];
            // Whole division: 50 levels and 2 tiers give 16 and 33. It is worked out here, not in
            // the row, which runs when the loop has already moved tier on.
            var (needed, fragments) = (tier * levels / (tiers + 1), _village.IsAutomatic ? $"{id};{5 * tier}" : "");
            _rows.Add(() => _sheets.Add("TierConstruction", Map, id, costs, fragments, "", needed,
                Text.Seconds(Math.Min(1200, 30 * Math.Pow(1.6, stage))), "Stat;Profit;Percent;50"));
        }

        for (var level = 0; level < levels; level++)
        {
            var (stage, step) = (shop + level / (double)Ten, level);
            var price = Ask(GoodFor(shop, Math.Min((int)stage, Last)), stage, 1);
            // The gain stays the same for ten levels: 20, then 60, then 180 percent. Added up, 100
            // + 10 * 20 = 300 and 300 + 10 * 60 = 900, so each ten levels triple the output as
            // Growth asks.
            var gain = Math.Round(100 * (Growth - 1) / Ten * Math.Pow(Growth, level / Ten));
            // A tier counts from ten levels after the one it needs: with tiers at 16 and 33, open
            // is 1 from level 26 and 2 from level 43.
            var open = Enumerable.Range(1, tiers).Count(tier => level >= tier * levels / (tiers + 1) + Ten);
            var bonus = level % Ten == Ten - 1 ? Leap(level / Ten, gain) : [];
            _rows.Add(() => _sheets.Add("MachineConstruction", Map, id, 0, open, $"Material;{price}", $"Profit;Percent;{gain}", bonus, Ten, ""));
        }
    }

    /// <summary>What the tenth, twentieth and each further tenth level bring besides.</summary>
    string[] Leap(int ten, double gain)
    {
        if (_village.IsAutomatic) return ["Stat;Dragon;Percent;100"];
        // ten counts from 0, so the first two runs bring a slot each, as many as lie between Place
        // and Place + 2 in the workshop's own row.
        string[] people = ten < 2 ? ["Stat;Slot;1"] : [$"Stat;Profit;Percent;{gain}"];
        return _village.HasCertificates ? [.. people, "Stat;Forge;Percent;200"] : people;
    }

    int _next;
    readonly Dictionary<ConstructionType, int> _others = [];

    /// <summary>
    /// Throws for a type that AddBuilding has not entered; homes and the canteen take an id without
    /// being entered.
    /// </summary>
    public int IdOf(ConstructionType type) => _others[type];

    /// <summary>Homes, the canteen, the market, the wheel and the statues.</summary>
    void AddOthers()
    {
        // Ids go on after the workshops in the order of the calls below, so a building put in
        // between shifts the ids and places of those after it.
        _next = _village.Shops.Length;
        if (!_village.IsAutomatic) AddHomes();
        if (_village.Meal is { } meal) AddKitchen(meal);
        if (_village.HasMarket)
        {
            AddBuilding(ConstructionType.Market, 1, _village.Shops.Length);
            // Runs at once, before SetPrices, and after AddBuilding, so that the market already
            // has its id.
            Markets.Write(_village, this, _sheets);
        }
        if (_village.HasWheel) AddBuilding(ConstructionType.SlotMachine, 2);
        if (_village.Theme != RemoteEventType.Dragon) AddBuilding(ConstructionType.GoldenBoostStatue, 0);
        if (_village.Theme == RemoteEventType.SkyIsland) AddBuilding(ConstructionType.BaseDuring, 3);
        if (_village.Theme == RemoteEventType.Wish) AddBuilding(ConstructionType.MoonPriestess, 0);
        if (_village.IsAutomatic) AddBuilding(ConstructionType.DragonStatue, 1, hero: _village.Theme == RemoteEventType.Forest ? 15 : 1);
    }

    /// <summary>A building that makes nothing. It stands from the start or comes with a workshop.</summary>
    void AddBuilding(ConstructionType type, int chapter, int places = 0, int hero = -1)
    {
        var id = _others[type] = _next++;
        _rows.Add(() =>
        {
            _sheets.Add("Construction", Map, id, type, Source(type), "", "", hero, "", 0, 0);
            _sheets.Add("BuildConstruction", Map, id, Template(type), Math.Min(1, places), places, "", chapter == 0 ? "" : $"{IdOf(chapter)};0",
                chapter == 0 ? 0 : 10, Honeycomb.Place(id + 1));
        });
    }

    void AddHomes()
    {
        for (var home = 0; home < 6; home++)
        {
            // Whole division spreads the homes: 7 workshops give chapters 0 to 5, while 11 give 0,
            // 1, 3, 5, 6 and 8.
            var (id, chapter) = (_next++, home * Last / 6);
            Price[] cost = home < 2 ? [] : [Ask(GoodFor(home, chapter), chapter + 0.4, 3)];
            var papers = home >= 2 && _village.HasCertificates ? [$"Certificate;{home - 1}"] : Array.Empty<string>();
            // home is copied because the row runs after the loop, when the loop's own variable has
            // reached 6.
            var (standing, number) = (home < 2, home);
            _rows.Add(() =>
            {
                _sheets.Add("Construction", Map, id, ConstructionType.Generator, "", "TimeWork;150|Physical;60", "", -1, "", 0, 0);
                _sheets.Add("BuildConstruction", Map, id, Template(ConstructionType.Generator), standing ? 3 : 2, 4,
                    cost.Select(c => c.ToString()).Concat(papers),
                    standing ? "" : $"{IdOf(chapter)};0", standing ? 0 : 30 * number, Honeycomb.Place(id + 1));
            });
            for (var level = 0; level < 2 * Ten; level++)
            {
                var price = Ask(GoodFor(home, Math.Min(chapter + level / Ten, Last)), chapter + level / (double)Ten, 0.7);
                // Slots come to 4 in each home: 3 + 1 where it stands from the start, 2 + 2
                // elsewhere.
                var bonus = level % Ten == Ten - 1 && level / Ten < (standing ? 1 : 2) ? "Stat;Slot;1" : "";
                _rows.Add(() => _sheets.Add("MachineConstruction", Map, id, 0, 0, $"Material;{price}", "Physical;Percent;2", bonus, Ten, ""));
            }
        }
    }

    void AddKitchen(MaterialType meal)
    {
        var id = _next++;
        _rows.Add(() =>
        {
            _sheets.Add("Construction", Map, id, ConstructionType.Canteen, "", "TimeWork;8|TimeEat;10|Hungry;45|Physical;20", "Food;1", -1, "", 0, 0);
            _sheets.Add("BuildConstruction", Map, id, Template(ConstructionType.Canteen), 1, 2, "", "", 0, Honeycomb.Place(id + 1));
            _sheets.Add("Material", Map, MaterialType.Food, $"{meal};3", 0.1);
        });
        for (var level = 0; level < 2 * Ten; level++)
        {
            // GoodFor gives workshop 0 for chapter 0 and for chapter 1, so the canteen's levels
            // are all paid in the first good.
            var price = Ask(GoodFor(1, level / Ten), level / (double)Ten, 0.7);
            var bonus = level % Ten == Ten - 1 ? "Stat;SlotTable;1" : "";
            _rows.Add(() => _sheets.Add("MachineConstruction", Map, id, 0, 0, $"Material;{price}", "TimeWork;Percent;-1.5", bonus, Ten, ""));
        }
    }

    /// <summary>Buildings that look or work differently in each side village have a name of their own in each.</summary>
    static bool IsOwn(ConstructionType type) =>
        type is ConstructionType.Market or ConstructionType.SlotMachine or ConstructionType.GrowPotato or ConstructionType.WoodCutter;

    /// <summary>
    /// Where this is empty, Sources.Write takes the type's name instead.
    /// </summary>
    string Source(ConstructionType type) => IsOwn(type) ? $"{type}{_village.Theme}" : "";
    /// <summary>
    /// Each theme gets a block of a thousand, on map 100 it is 1000 + type, so the numbers of types
    /// must stay below 1000 or templates could meet.
    /// </summary>
    int Template(ConstructionType type) => IsOwn(type) ? Map * 10 + (int)type : (int)type;
}
