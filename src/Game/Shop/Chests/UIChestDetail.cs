using Brindlemoor.Game;

/// <summary>Says what a chest holds for sure and what perhaps, with the odds, and opens it: for nothing, for a scene or for its price.</summary>
public sealed class UIChestDetail : UIView
{
    internal LocalisedLabel _title = null!;
    internal FigureGraphic _rig = null!;
    internal SceneObject _shown = null!;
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
        _join.Show(heroes.FindAll(static save => !save.IsCollected));
        _rise.Show(heroes.FindAll(static save => save is { IsCollected: true, IsReachedStarCapacity: false }));
        // With faces on one side only, the chest makes room for them in the middle.
        const float aside = 150, near = 100;
        var side = (_join.Object.Active ? 1 : 0) - (_rise.Object.Active ? 1 : 0);
        _shown.At(Align.UpperCenter, side * aside);
        _join.Object.At(Align.UpperLeft, side > 0 ? near : 0, -90);
        _rise.Object.At(Align.UpperRight, side < 0 ? -near : 0, -90);
    }

    /// <summary>Faces beside the chest, what its pieces do for them, and how many more they may be of.</summary>
    internal sealed record Side(SceneObject Object, Image[] Faces, Label[] Names, Label More)
    {
        public void Show(List<HeroSave> heroes)
        {
            Object.Active = heroes.Count > 0;
            More.Object.Active = heroes.Count > Faces.Length;
            More.Text = $"+{heroes.Count - Faces.Length}";
            foreach (var (place, face) in Faces.Index())
            {
                face.Object.Parent!.Active = place < heroes.Count;
                if (place < heroes.Count) (face.Sprite, Names[place].Text) = (Sprites.Find("Hero", $"{heroes[place].Id}"), $"<sprite name={UIHeroJob.SignOf(Hero.Own(heroes[place].Id))}> {Localisation.Get($"Hero_Name/{heroes[place].Id}")}");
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
            _open.Term = Save.FreeAvailable ? "Shop/OpenFree" : _open.HasScene() ? "Shop/Watch" : "Shop/Open";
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
        view._rig.Skeleton.Scale = new Vector2(1.1f);
        var price = Kit.Price(view._price, 440, "Green_Large").Set<UIButtonMaterial>(static button => button.spInActive = Sprites.Find("Kit/Button_Disabled_Large"));
        var open = Ui.Term("Shop/Open", 46);
        price.Find("Amount")!.Set<RowLayout>(static row => row.Spacing = 14).With(open);
        open.SiblingIndex = 0;
        var popup = Kit.Popup(view, "Shop/Chests", 880, 1250,
            new SceneObject("Shown").Size(10, 10).Keep(out view._shown).At(Align.UpperCenter).With(
                Ui.Picture("Kit/Shine").Size(560, 560).Set<Image>(light => light.TakesTaps = false).With(new Turning { DegreesPerSecond = 10 }).At(Align.UpperCenter, 0, 70),
                new SceneObject("Chest").Size(10, 10).With(view._rig).At(Align.UpperCenter, 0, -340)),
            Beside("Shop/PieceJoins", out view._join), Beside("Shop/PieceRaises", out view._rise),
            Row("GuaranteedRewards", 4, out view._sure, out view._namesSure).Keep(out view._rowSure).At(Align.UpperCenter, 0, -376),
            Row("PossibleRewards", 2, out view._perhaps, out view._namesPerhaps).Keep(out view._rowPerhaps).At(Align.UpperCenter, 0, -664),
            Kit.Obtain(out view._open, 440, "Green_Large").At(Align.LowerCenter, 0, 6),
            price.At(Align.LowerCenter, 0, 6),
            Ui.Text("", 46, ink: true).Keep(out view._txtLater).At(Align.LowerCenter, 0, 30).Size(700, 80));
        view._title = view._content.Find("Window")!.Find("Head")!.Find("Title")!.Get<LocalisedLabel>()!;
        return popup.With(new ViewCounters { _types = [FixType.Gem] });
    }

    static SceneObject Beside(string term, out Side side)
    {
        const int most = 2;
        const float size = 100;
        var (faces, names) = (new Image[most], new Label[most]);
        SceneObject Face(int place) => Ui.Column(0, Ui.Picture("Hero/0", "Face").Set<Image>(static face => (face.KeepsAspect, face.TakesTaps) = (true, false)).Keep(out faces[place]).Room(size),
            Ui.Text("", 28, ink: true).Set<Label>(static name => name.MinSize = 20).Keep(out names[place]).Room(size, 38));
        var made = new SceneObject(term).Size(250, 230).With(
            Ui.Term(term, 28, ink: true).Set<Label>(static text => (text.Wrap, text.MinSize) = (true, 22)).At(Align.UpperCenter).Size(240, 72),
            Ui.Row(6, [.. Enumerable.Range(0, most).Select(Face), Ui.Text("", 30, ink: true).Keep(out Label more)]).At(Align.LowerCenter));
        side = new(made, faces, names, more);
        return made;
    }

    internal static SceneObject Row(string term, int most, out UIReward reward, out Label[] names)
    {
        var cell = 760f / most;
        SceneObject[] captions = [.. Enumerable.Range(0, most).Select(_ => Ui.Text("", 26, ink: true).Set<Label>(static name => (name.Wrap, name.MinSize, name.Vertical) = (true, 20, TextVertical.Top)).Room(cell, 68))];
        names = [.. captions.Select(static caption => caption.Get<Label>()!)];
        return new SceneObject(term).Size(800, 276).With(
            Ui.Term(term, 34, ink: true).At(Align.UpperCenter).Size(760, 46),
            Ui.Picture("Kit/Well").Size(800, 226).With(LootRow.Build(out reward, spacing: cell - 132).At(Align.UpperCenter, 0, -10), Ui.Row(0, captions).At(Align.LowerCenter, 0, 10)).At(Align.LowerCenter));
    }
}
