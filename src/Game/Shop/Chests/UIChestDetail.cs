/*
 * Shows one chest in a window and opens it. Show takes a ChestType, looks up its row and keeps it
 * in _row, from which the contents, the two guests and the buttons are then filled. The buttons
 * are worked out anew whenever a chest is opened or collected or the state of advertisements
 * changes. A tap ends in OpenFree, OpenForScene or Buy, and all three go through Give, which books
 * the opening before it shows the loot. Build makes the view and sets the labels, rows and buttons
 * that Show writes to, so it has to come first.
 */
using Brindlemoor.Game;

/// <summary>Says what a chest holds for sure and what perhaps, with the odds, and opens it: for nothing, for a scene or for its price.</summary>
public sealed class UIChestDetail : UIView
{
    /// <summary>
    /// Heights of the picture in a narrow and in a wide window, and the scale at which the guests
    /// stand in it.
    /// </summary>
    const float Scene = 616, WideScene = 530, Person = 2.1f;
    /// <summary>A row of what is inside, the button below, and what the window has besides.</summary>
    internal const float Line = 326, Foot = 136, Frame = 144 + Foot + 10;

    internal LocalisedLabel _title = null!;
    internal FigureGraphic _rig = null!;
    internal UIReward _sure = null!, _perhaps = null!;
    /// <summary>
    /// Their lengths, four and two as Build makes them, are also how many rewards of a row get a
    /// caption.
    /// </summary>
    internal Label[] _namesSure = [], _namesPerhaps = [];
    internal SceneObject _rowSure = null!, _rowPerhaps = null!;
    internal UIButtonObtain _open = null!;
    internal UIButtonMaterial _price = null!;
    internal Label _txtLater = null!;
    /// <summary>On both sides of the chest.</summary>
    internal Guest[] _guests = [];
    Event<UIView> _evtHideView = null!;
    /// <summary>
    /// Set by Show before anything reads it; whatever fills the window relies on it.
    /// </summary>
    ChestEntity _row = null!;

    static ChestsSave Save => DataManager.Save.Chest;

    /// <summary>The data are the kind of chest.</summary>
    public override void Show(object? data)
    {
        // Anything but a ChestType with a row of its own ends here, before base.Show, so _row and
        // the window stay as they were.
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
        Hear(EventID.GameChangeRemoveAd, ShowOptions);
        Hear(_evtHideView, OnHideView);
    }

    /// <summary>Whoever taps on from what the chest brought must not pay or watch something by a tap too many.</summary>
    void OnHideView(UIView view)
    {
        // The event tells of other views too, and this window's own closing needs no answer.
        if (view == this) return;
        // All of it is put away, and behind it one could only wait, or pay once more where the next chest is meant.
        if (view is UILoot && (_price.Object.Active || _open.Wait > TimeSpan.Zero))
        {
            // A chest with a price therefore closes this window after its loot, while a free one
            // stays as long as the next opening has no wait left.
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
        // Both rows are emptied before the view goes; ShowContents fills them again at the next
        // Show.
        _sure.Clear();
        _perhaps.Clear();
        base.Hide();
    }

    void ShowContents()
    {
        Fill(_rowSure, _sure, _namesSure, _row.GuaranteedReward, static (loot, _) => Tell(loot));
        // ConvertAll keeps the order, so the index of a reward also finds its odds: a Chance of
        // 0.125 reads "12.5%", and 0.05 reads "5%".
        Fill(_rowPerhaps, _perhaps, _namesPerhaps, _row.PossibleReward.ConvertAll(static possible => possible.Data), (loot, i) => $"{_row.PossibleReward[i].Chance * 100:0.#}% - {Tell(loot)}");
    }

    /// <summary>Of how many heroes a piece may be for one, and how many of somebody's the player has.</summary>
    static string Tell(LootData loot) => loot.Data switch
    {
        HeroFragmentData { IsRandom: true } any when UIChestCard.HeroesIn([loot]).Count is > 1 and var count && Math.Min(any.Value / any.Heap, count) is var drawn =>
            drawn <= 1 ? Localisation.Get("Shop/OneOf", count, Localisation.Get($"{any.Rarity}")) : Localisation.Get("Shop/SomeOf", count, Localisation.Get($"{any.Rarity}"), drawn),
        HeroFragmentData { IsRandom: false } piece when StarLack.Of(piece.Hero) is { Pieces: > 0 } =>
            Localisation.Get("Battle/FragmentsOf", NameOf(piece), Math.Floor(DataManager.Save.HeroNormal.Dictionary[piece.Hero].Fragment), Hero.Own(piece.Hero).StarUpEntity.FragmentRequirement),
        _ => NameOf(loot.Data),
    };

    /// <summary>Whose pieces are surely inside comes first, then somebody whom a piece would bring, and whoever needs the fewest for a star.</summary>
    void ShowFaces()
    {
        // Pieces for a named hero, with their number. That hero needs an entry in HeroNormal, or
        // the lookup throws.
        var sure = _row.GuaranteedReward.Select(static loot => loot.Data).OfType<HeroFragmentData>().Where(static piece => !piece.IsRandom)
            .Select(static piece => (Hero: DataManager.Save.HeroNormal.Dictionary[piece.Hero], Pieces: piece.Value)).ToList();
        var heroes = UIChestCard.HeroesIn([.. _row.GuaranteedReward, .. _row.PossibleReward.Select(static possible => possible.Data)]);
        // Whoever is already there for sure must not stand on the other side as a mere chance as
        // well.
        heroes.RemoveAll(save => sure.Exists(one => one.Hero == save));
        var join = heroes.Where(static save => !save.IsCollected);
        // Heroes without a positive lack get the largest number there is and so sort behind all
        // who still need pieces.
        var rise = heroes.Where(static save => save is { IsCollected: true, IsReachedStarCapacity: false })
            .OrderBy(static save => StarLack.Of(save.Id)?.Pieces is > 0 and var lack ? lack : double.MaxValue);
        // One newcomer goes first, then those who can rise, then the other newcomers to fill up.
        // With two places and nobody sure, one newcomer and three who can rise give the newcomer
        // and the one who lacks least; without anybody to rise, two newcomers stand there.
        List<(HeroSave Hero, double Pieces)> guests = [.. sure, .. join.Take(1).Concat(rise.Take(_guests.Length)).Concat(join.Skip(1)).Select(static save => (save, 0d))];
        // Where the list is too short, the default pair comes with a null hero, which hides that
        // guest.
        foreach (var (place, guest) in _guests.Index()) guest.Show(guests.ElementAtOrDefault(place));
    }

    /// <summary>One of those whose pieces are in it, or may be. Only who surely gets some counts on them.</summary>
    internal sealed record Guest(SceneObject Object, UIHero Hero, Label Name, Label Words)
    {
        public void Show((HeroSave? Hero, double Pieces) guest)
        {
            Object.Active = guest.Hero is not null;
            if (guest.Hero is not { } hero) return;
            Hero.Load(hero.Id);
            Name.Text = Localisation.Get($"Hero_Name/{hero.Id}");
            // Zero pieces marks somebody who is only possible, so the words then tell whether a
            // piece raises or brings the hero instead of giving a number.
            Words.Text = guest.Pieces > 0 ? Localisation.Get("Shop/PieceSure", guest.Pieces.Show())
                : Localisation.Get(hero.IsCollected ? "Shop/PieceRaises" : "Shop/PieceJoins");
        }
    }

    /// <summary>
    /// Fills a row with icons and captions and hides it if there are no rewards. Captions beyond
    /// the last reward are switched off, and rewards beyond the last caption get none. The name
    /// function receives the index too, for callers that keep something beside each reward.
    /// </summary>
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
        // A requirement of type Ads decides for the free button, even if the row names a price as
        // well.
        var isFree = _row.Requires.Exists(static require => require.Type == RequireType.Ads);
        // The first requirement that holds a material is the price; requirements with other data,
        // such as a village number, fall out at the casts.
        var price = _row.Requires.Select(static require => (require.Data as LootData)?.Data).OfType<MaterialData>().FirstOrDefault();
        (_open.Object.Active, _price.Object.Active, _open._skip!.Active) = (isFree, !isFree && price is not null, false);
        _txtLater.Text = UIChestCard.WhereSold(_row) ?? "";
        if (isFree)
        {
            // A scene is needed once the free opening is used up and scenes are still shown to
            // this player. The term below is chosen here and now, which is why ShowOptions must
            // run again after such a change.
            _open.HasScene = static () => !Save.FreeAvailable && DataManager.Save.Ad.IsShowReward;
            _open.Term = _open.HasScene() ? "Shop/Watch" : "Shop/OpenFree";
            // No wait while a free opening or at least one for a scene is left; otherwise the time
            // until the next free one.
            _open.Set(static () => Save.FreeAvailable || Save.AdsAvailable >= 1 ? TimeSpan.Zero : Save.FreeOpenTime, Open);
        }
        else if (price is not null) _price.Set((MaterialData)price.Clone(), Buy);
    }

    /// <summary>
    /// True only if the chest was opened within this very call. A scene returns false, as its chest
    /// comes later from the callback, if at all.
    /// </summary>
    bool Open()
    {
        if (!IsShow) return false;
        if (Save.FreeAvailable)
        {
            OpenFree(_row.Type);
            return true;
        }
        // Neither a free opening nor one for a scene is left, so the tap merely tells how long to
        // wait.
        if (Save.AdsAvailable < 1) UIToast.SayWhen(Save.FreeOpenTime);
        else Watch(_row.Type);
        return false;
    }

    /// <summary>The one that costs nothing every few hours.</summary>
    internal static void OpenFree(ChestType type)
    {
        Give(ChestOpenOption.Free, new() { Type = type, Value = 1 });
        Assets.Get<Event>("evtChestFreeOpened").Raise();
    }

    static void Watch(ChestType type) => AdManager.RewardVideo.Show(AdLocation.R_UnlockChest, isEarned =>
    {
        // The count is checked again because the answer comes after the tap, and by then the last
        // opening may be used up.
        if (isEarned && Save.AdsAvailable >= 1) OpenForScene(type);
    });

    /// <summary>The next one that costs nothing, also where only a scene is skipped.</summary>
    internal static void OpenCrate()
    {
        // First throws if no chest has a requirement of type Ads, so the data must hold one.
        var crate = DataManager.Base.Chest.Dictionary.First(static row => row.Value.Requires.Exists(static require => require.Type == RequireType.Ads)).Key;
        if (Save.FreeAvailable) OpenFree(crate);
        else Watch(crate);
    }

    /// <summary>What comes after a scene. Friends in the garden can make more of it.</summary>
    internal static ChestData ForScene(ChestType type) =>
        new ChestData { Type = type, Value = Math.Max(1, Math.Floor(Assets.Get<SOGardenStat>().GetStatValue(StatType.ProfitAds))) };

    internal static void OpenForScene(ChestType type)
    {
        // ForScene rounds the garden's stat down but gives at least one: 2.7 makes two chests, 0.4
        // still one.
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
        // Books one opening of this type, however many chests the loot below carries.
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
        // The word "Open" joins the row of the amount and is then moved to its front, so that it
        // reads before the price.
        price.Find("Amount")!.Set<RowLayout>(static row => row.Spacing = 14).With(open);
        open.SiblingIndex = 0;
        view._guests = [Beside(-1), Beside(1)];
        var scene = Vignette.Shaped(new(808, Scene), new(1428, WideScene),
            Ui.Still("Kit/Shine").Size(860, 860).With(new Turning { DegreesPerSecond = 10 }).At(Align.LowerCenter, 0, -170),
            new SceneObject("Chest").Size(10, 10).With(view._rig).At(Align.LowerCenter, 0, 34), view._guests[0].Object, view._guests[1].Object);
        // Frame is 144 + 136 + 10 = 290. Narrow, the rows lie above each other: 616 + 2 * 326 +
        // 290 = 1558 high. Wide, they share one line: 530 + 326 + 290 = 1146.
        var popup = Kit.Popup(view, "Shop/Chests", 880, Scene + 2 * Line + Frame, scene.At(Align.UpperCenter),
            Row("GuaranteedRewards", 4, out view._sure, out view._namesSure).Keep(out view._rowSure), Row("PossibleRewards", 2, out view._perhaps, out view._namesPerhaps).Keep(out view._rowPerhaps),
            Kit.Obtain(out view._open, 440, "Green_Large").At(Align.LowerCenter, 0, 6),
            Kit.Skip(view._open).At(Align.LowerCenter, 316, 14),
            price.At(Align.LowerCenter, 0, 6),
            Ui.Text("", 46, ink: true).Keep(out view._txtLater).At(Align.LowerCenter, 0, 30).Size(700, 80)).SizedWhenWide(1500, WideScene + Line + Frame);
        scene.With(new WhenWide(isWide =>
        {
            // Narrow, the sure rewards stand one Line above the possible ones, at 462 over 136;
            // wide, both stand at 136, side by side.
            view._rowSure.At(Align.LowerCenter, isWide ? -280 : 0, isWide ? Foot : Foot + Line);
            view._rowPerhaps.At(Align.LowerCenter, isWide ? 380 : 0, Foot);
        }));
        // Found by the names of the popup's parts, so this path must change along with them.
        view._title = view._content.Find("Window")!.Find("Head")!.Find("Title")!.Get<LocalisedLabel>()!;
        return popup.With(new ViewCounters { _types = [FixType.Gem] });
    }

    /// <param name="side">Of the chest.</param>
    static Guest Beside(int side)
    {
        const float near = 300;
        var person = UIHero.Build(out var hero, Person).At(Align.LowerCenter, side * near, Vignette.Ground);
        // A negative side mirrors the figure, so the two guests face opposite ways.
        hero.Figure.Skeleton.Scale = new(side * Person, Person);
        var tail = Kit.Tail(0, Align.LowerCenter, 0, 4);
        var speech = Ui.Still("Kit/Speech", "Says").Size(376, 136).With(
            Ui.Text("", 38, ink: true).Set<Label>(static name => name.MinSize = 26).Keep(out Label name).At(Align.UpperCenter, 0, -14).Size(346, 50),
            Ui.Text("", 30, ink: true).Set<Label>(static text => text.MinSize = 24).Keep(out Label words).At(Align.LowerCenter, 0, 20).Size(346, 44), tail);
        return new(Ui.Box("Guest").With(person, speech).With(new WhenWide(isWide =>
        {
            var above = side * (isWide ? 400 : 202);
            speech.At(Align.UpperCenter, above, -20);
            // Keeps the tail over the person while the speech moves: on the right it sits at 300 -
            // 202 = 98 in a narrow window and at 300 - 400 = -100 in a wide one.
            tail.Rect.AnchoredPosition = tail.Rect.AnchoredPosition with { X = side * near - above };
        })), hero, name, words);
    }

    internal static SceneObject Row(string term, int most, out UIReward reward, out Label[] names)
    {
        // LootRow is scaled by tile / 132, so its spacing is given in unscaled units. A cell of
        // 190 gives about 12.1, which becomes 16 on screen, and 174 + 16 is 190 again: thus each
        // icon stands right above its caption. A change to tile or cell keeps this as long as the
        // formula stays.
        const float tile = 174;
        var cell = most > 2 ? 190f : 280f;
        SceneObject[] captions = [.. Enumerable.Range(0, most)
            .Select(_ => Ui.Text("", 30, ink: true).Set<Label>(static name => (name.Wrap, name.MinSize, name.Vertical) = (true, 26, TextVertical.Top)).Room(cell, 76))];
        names = [.. captions.Select(static caption => caption.Get<Label>()!)];
        return new SceneObject(term).Size(most * cell, Line).With(
            Ui.Term(term, 38, ink: true).At(Align.UpperCenter, 0, -8).Size(most * cell, 50),
            LootRow.Build(out reward, tile / 132, spacing: cell * 132 / tile - 132).At(Align.UpperCenter, 0, -64), Ui.Row(0, captions).At(Align.LowerCenter, 0, 4));
    }
}
