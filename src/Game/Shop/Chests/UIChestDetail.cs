using Brindlemoor.Game;

/// <summary>Says what a chest holds for sure and what perhaps, with the odds, and opens it: for nothing, for a scene or for its price.</summary>
public sealed class UIChestDetail : UIView
{
    const float Scene = 616, WideScene = 530, Person = 2.1f;
    /// <summary>A row of what is inside, the button below, and what the window has besides.</summary>
    internal const float Line = 326, Foot = 136, Frame = 144 + Foot + 10;

    internal LocalisedLabel _title = null!;
    internal FigureGraphic _rig = null!;
    internal UIReward _sure = null!, _perhaps = null!;
    internal Label[] _namesSure = [], _namesPerhaps = [];
    internal SceneObject _rowSure = null!, _rowPerhaps = null!;
    internal UIButtonObtain _open = null!;
    internal UIButtonMaterial _price = null!;
    internal Label _txtLater = null!;
    /// <summary>Whom a piece brings, and who rises with more of them.</summary>
    internal Side _join = null!, _rise = null!;
    Event<UIView> _evtHideView = null!;
    ChestEntity _row = null!;

    static ChestsSave Save => DataManager.Save.Chest;

    /// <summary>The data are the kind of chest.</summary>
    public override void Show(object? data)
    {
        if (data is not ChestType type || !DataManager.Base.Chest.Dictionary.TryGetValue(type, out var row)) return;
        _row = row;
        base.Show(data);
        _title.Key = $"{type}Chest";
        _rig.Skin = type.ToString();
        _rig.Skeleton.SetAnimation("Spawn_Half", false, force: true);
        ShowContents();
        ShowFaces();
        ShowOptions();
        Hear(EventID.ChestOpened, ShowOptions);
        Hear(EventID.ChestCollected, ShowOptions);
        Hear(_evtHideView, OnHideView);
    }

    /// <summary>Whoever taps on from what the chest brought must not pay or watch something by a tap too many.</summary>
    void OnHideView(UIView view)
    {
        if (view == this) return;
        // All of it is put away, and behind it one could only wait.
        if (view is UILoot && _open.Object.Active && _open.Wait > TimeSpan.Zero)
        {
            HideAnimated();
            return;
        }
        // Somebody may have joined.
        ShowFaces();
        _open.Object.Get<Button>()!.Renew();
        _price.Object.Get<Button>()!.Renew();
    }

    public override void Hide()
    {
        _sure.Clear();
        _perhaps.Clear();
        base.Hide();
    }

    void ShowContents()
    {
        Fill(_rowSure, _sure, _namesSure, _row.GuaranteedReward, static (loot, _) => NameOf(loot.Data));
        Fill(_rowPerhaps, _perhaps, _namesPerhaps, _row.PossibleReward.ConvertAll(static possible => possible.Data), (loot, i) => $"{_row.PossibleReward[i].Chance * 100:0.#}% - {NameOf(loot.Data)}");
    }

    void ShowFaces()
    {
        var heroes = UIChestCard.HeroesIn([.. _row.GuaranteedReward, .. _row.PossibleReward.Select(static possible => possible.Data)]);
        var (join, rise) = (heroes.FindAll(static save => !save.IsCollected), heroes.FindAll(static save => save is { IsCollected: true, IsReachedStarCapacity: false }));
        _join.Show(join, -1, isAlone: rise.Count == 0);
        _rise.Show(rise, 1, isAlone: join.Count == 0);
    }

    /// <summary>What is said over somebody's head: who it is about stands in the first line.</summary>
    internal sealed record Says(SceneObject Object, SceneObject Tail, Label Names);

    /// <summary>Some of them beside the chest, and what its pieces do for them.</summary>
    internal sealed record Side(SceneObject Object, UIHero[] Heroes, Says[] Speeches)
    {
        const float Near = 300, Apart = 170;

        /// <param name="side">Of the chest, unless they are alone and stand on both.</param>
        public void Show(List<HeroSave> heroes, int side, bool isAlone)
        {
            Object.Active = heroes.Count > 0;
            // Who stand on both sides speak for themselves.
            var isApart = isAlone && heroes.Count > 1;
            var names = heroes.Take(Heroes.Length).Select(static hero => Localisation.Get($"Hero_Name/{hero.Id}")).ToList();
            if (heroes.Count > Heroes.Length) names[^1] = Localisation.Get("Goods/AndMore", names[^1], heroes.Count - Heroes.Length);
            foreach (var (place, (speech, tail, label)) in Speeches.Index())
            {
                speech.Active = place == 0 || isApart;
                var at = isApart ? place * 2 - 1 : side;
                var above = at * (WidePage.IsWide ? 400 : 202);
                speech.At(Align.UpperCenter, above, -20);
                tail.Rect.AnchoredPosition = tail.Rect.AnchoredPosition with { X = at * Near - above };
                label.Text = isApart ? names[place] : string.Join(", ", names);
            }
            foreach (var (place, hero) in Heroes.Index())
            {
                hero.Object.Active = place < heroes.Count && (place == 0 || isAlone || WidePage.IsWide);
                if (!hero.Object.Active) continue;
                var x = isApart ? Near * (place * 2 - 1) : side * (Near + place * Apart);
                hero.Load(heroes[place].Id);
                hero.Figure.Skeleton.Scale = new(MathF.Sign(x) * Person, Person);
                hero.Object.At(Align.LowerCenter, x, Vignette.Ground);
            }
        }
    }

    internal static void Fill(SceneObject row, UIReward icons, Label[] names, IReadOnlyList<LootData> rewards, Func<LootData, int, string> name)
    {
        row.Active = rewards.Count > 0;
        icons.Set(rewards);
        foreach (var (i, label) in names.Index())
        {
            label.Object.Active = i < rewards.Count;
            if (i < rewards.Count) label.Text = name(rewards[i], i);
        }
    }

    /// <summary>A tile with a question mark doesn't say what it is a piece of.</summary>
    internal static string NameOf(BaseLootData? thing) => thing switch
    {
        MaterialData good => good.Type.ToNameText(),
        GearRandomData gear => Localisation.Get($"{gear.Rarity}"),
        HeroFragmentData { IsRandom: true } hero => Localisation.Get("Tooltip_Description/HeroRandomFragment", Localisation.Get($"{hero.Rarity}")),
        HeroFragmentData hero => Localisation.Get($"Hero_Name/{hero.Hero}"),
        RandomMaterialMinuteData => Localisation.Get("Tooltip_Description/RandomMaterialMinute"),
        TimeTicketData => Localisation.Get("Time Ticket"),
        _ => "",
    };

    /// <summary>What the chest asks for: a price, or some time with a scene in between.</summary>
    void ShowOptions()
    {
        var isFree = _row.Requires.Exists(static require => require.Type == RequireType.Ads);
        var price = _row.Requires.Select(static require => (require.Data as LootData)?.Data).OfType<MaterialData>().FirstOrDefault();
        (_open.Object.Active, _price.Object.Active) = (isFree, !isFree && price is not null);
        _txtLater.Text = UIChestCard.WhereSold(_row) ?? "";
        if (isFree)
        {
            _open.HasScene = static () => !Save.FreeAvailable && DataManager.Save.Ad.IsShowReward;
            _open.Term = _open.HasScene() ? "Shop/Watch" : "Shop/OpenFree";
            _open.Set(static () => Save.FreeAvailable || Save.AdsAvailable >= 1 ? TimeSpan.Zero : Save.FreeOpenTime, Open);
        }
        else if (price is not null) _price.Set((MaterialData)price.Clone(), Buy);
    }

    bool Open()
    {
        if (!IsShow) return false;
        if (Save.FreeAvailable)
        {
            OpenFree(_row.Type);
            return true;
        }
        if (Save.AdsAvailable < 1) UIToast.SayWhen(Save.FreeOpenTime);
        else AdManager.RewardVideo.Show(AdLocation.R_UnlockChest, OnWatched);
        return false;
    }

    /// <summary>The one that costs nothing every few hours.</summary>
    internal static void OpenFree(ChestType type)
    {
        Give(ChestOpenOption.Free, new() { Type = type, Value = 1 });
        Assets.Get<Event>("evtChestFreeOpened").Raise();
    }

    void OnWatched(bool isEarned)
    {
        if (isEarned && Save.AdsAvailable >= 1) OpenForScene(_row.Type);
    }

    /// <summary>The next one that costs nothing, also where only a scene is skipped.</summary>
    internal static void OpenCrate()
    {
        var crate = DataManager.Base.Chest.Dictionary.First(static row => row.Value.Requires.Exists(static require => require.Type == RequireType.Ads)).Key;
        if (Save.FreeAvailable) OpenFree(crate);
        else AdManager.RewardVideo.Show(AdLocation.R_UnlockChest, _ => OpenForScene(crate));
    }

    /// <summary>What comes after a scene. Friends in the garden can make more of it.</summary>
    internal static ChestData ForScene(ChestType type) =>
        new ChestData { Type = type, Value = Math.Max(1, Math.Floor(Assets.Get<SOGardenStat>().GetStatValue(StatType.ProfitAds))) };

    internal static void OpenForScene(ChestType type)
    {
        Give(ChestOpenOption.Ads, ForScene(type));
        Assets.Get<Event>("evtChestAdsOpened").Raise();
    }

    void Buy()
    {
        if (IsShow) Give(ChestOpenOption.Purchase, new() { Type = _row.Type, Value = 1 });
    }

    /// <summary>Paid and given in one frame.</summary>
    static void Give(ChestOpenOption option, ChestData chests)
    {
        Save.Open(option, chests.Type);
        SOLootShow.Instance?.Loot([chests.ToLootData()], Location.Chest, chests.Type.ToString(), isMask: true);
    }

    [Template("Views/UIChestDetail")]
    static SceneObject Build()
    {
        var view = new UIChestDetail { _rig = new FigureGraphic("Chest") { TakesTaps = false }, _price = new UIButtonMaterial() };
        view._rig.Skeleton.Scale = new Vector2(1.55f);
        var price = Kit.Price(view._price, 440, "Green_Large").Set<UIButtonMaterial>(static button => button.spInActive = Sprites.Find("Kit/Button_Disabled_Large"));
        var open = Ui.Term("Shop/Open", 46);
        price.Find("Amount")!.Set<RowLayout>(static row => row.Spacing = 14).With(open);
        open.SiblingIndex = 0;
        var (join, rise) = (Beside("Shop/PieceJoins", out view._join), Beside("Shop/PieceRaises", out view._rise));
        var scene = Vignette.Shaped(new(808, Scene), new(1428, WideScene),
            Ui.Still("Kit/Shine").Size(860, 860).With(new Turning { DegreesPerSecond = 10 }).At(Align.LowerCenter, 0, -170), join, rise,
            new SceneObject("Chest").Size(10, 10).With(view._rig).At(Align.LowerCenter, 0, 34));
        var popup = Kit.Popup(view, "Shop/Chests", 880, Scene + 2 * Line + Frame, scene.At(Align.UpperCenter),
            Row("GuaranteedRewards", 4, out view._sure, out view._namesSure).Keep(out view._rowSure), Row("PossibleRewards", 2, out view._perhaps, out view._namesPerhaps).Keep(out view._rowPerhaps),
            Kit.Obtain(out view._open, 440, "Green_Large").At(Align.LowerCenter, 0, 6),
            price.At(Align.LowerCenter, 0, 6),
            Ui.Text("", 46, ink: true).Keep(out view._txtLater).At(Align.LowerCenter, 0, 30).Size(700, 80)).SizedWhenWide(1500, WideScene + Line + Frame);
        scene.With(new WhenWide(isWide =>
        {
            view._rowSure.At(Align.LowerCenter, isWide ? -280 : 0, isWide ? Foot : Foot + Line);
            view._rowPerhaps.At(Align.LowerCenter, isWide ? 380 : 0, Foot);
            if (view.IsShow) view.ShowFaces();
        }));
        view._title = view._content.Find("Window")!.Find("Head")!.Find("Title")!.Get<LocalisedLabel>()!;
        return popup.With(new ViewCounters { _types = [FixType.Gem] });
    }

    static SceneObject Beside(string term, out Side side)
    {
        var heroes = new UIHero[2];
        SceneObject[] people = [.. heroes.Select((_, place) => UIHero.Build(out heroes[place], Person))];
        Says[] speeches = [.. heroes.Select(_ => Speech(term))];
        var made = Ui.Box(term).With(people).With([.. speeches.Select(static speech => speech.Object)]);
        side = new(made, heroes, speeches);
        return made;
    }

    static Says Speech(string term)
    {
        var tail = Kit.Tail(0, Align.LowerCenter, 0, 4);
        var speech = Ui.Still("Kit/Speech", "Says").Size(376, 136).With(
            Ui.Text("", 38, ink: true).Set<Label>(static name => name.MinSize = 26).Keep(out Label names).At(Align.UpperCenter, 0, -14).Size(346, 50),
            Ui.Term(term, 30, ink: true).Set<Label>(static text => text.MinSize = 26).At(Align.LowerCenter, 0, 20).Size(346, 44), tail);
        return new(speech, tail, names);
    }

    internal static SceneObject Row(string term, int most, out UIReward reward, out Label[] names)
    {
        const float tile = 174;
        var cell = most > 2 ? 190f : 280f;
        SceneObject[] captions = [.. Enumerable.Range(0, most).Select(_ => Ui.Text("", 30, ink: true).Set<Label>(static name => (name.Wrap, name.MinSize, name.Vertical) = (true, 26, TextVertical.Top)).Room(cell, 76))];
        names = [.. captions.Select(static caption => caption.Get<Label>()!)];
        return new SceneObject(term).Size(most * cell, Line).With(
            Ui.Term(term, 38, ink: true).At(Align.UpperCenter, 0, -8).Size(most * cell, 50),
            LootRow.Build(out reward, tile / 132, spacing: cell * 132 / tile - 132).At(Align.UpperCenter, 0, -64), Ui.Row(0, captions).At(Align.LowerCenter, 0, 4));
    }
}
