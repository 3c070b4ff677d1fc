using Brindlemoor.Game;

/// <summary>Says what a chest holds for sure and what perhaps, with the odds, and opens it: for nothing, for a scene or for its price.</summary>
public sealed class UIChestDetail : UIView
{
    SOGardenStat _soGardenStat = null!;
    Event evtChestFreeOpened = null!, evtChestAdsOpened = null!;
    internal Label _txtTitle = null!;
    internal FigureGraphic _rig = null!;
    internal UIReward _sure = null!, _perhaps = null!;
    internal SceneObject _rowSure = null!, _rowPerhaps = null!;
    internal UIButtonObtain _open = null!;
    internal UIButtonMaterial _price = null!;
    ChestEntity _row = null!;

    static ChestsSave Save => DataManager.Save.Chest;

    /// <summary>The data are the kind of chest.</summary>
    public override void Show(object? data)
    {
        if (data is not ChestType type || !DataManager.Base.Chest.Dictionary.TryGetValue(type, out var row)) return;
        _row = row;
        base.Show(data);
        _txtTitle.Text = Localisation.Get($"{type}Chest");
        _rig.Skin = type.ToString();
        _rig.Skeleton.SetAnimation("Spawn_Half", false, force: true);
        ShowContents();
        ShowOptions();
        Hear(EventID.ChestOpened, ShowOptions);
        Hear(EventID.ChestCollected, ShowOptions);
    }

    public override void Hide()
    {
        _sure.Clear();
        _perhaps.Clear();
        base.Hide();
    }

    void ShowContents()
    {
        _rowSure.Active = _row.GuaranteedReward.Count > 0;
        _sure.Set(_row.GuaranteedReward);
        _rowPerhaps.Active = _row.PossibleReward.Count > 0;
        _perhaps.Set(_row.PossibleReward.Select(static possible => possible.Data));
        for (var i = 0; i < _row.PossibleReward.Count && _perhaps.Get(i) is { } icon; i++) icon.SetValue($"{_row.PossibleReward[i].Chance * 100:0.#}%");
    }

    /// <summary>What the chest asks for: a price, or some time with a scene in between.</summary>
    void ShowOptions()
    {
        var isFree = _row.Requires.Exists(static require => require.Type == RequireType.Ads);
        (_open.Object.Active, _price.Object.Active) = (isFree, !isFree);
        if (isFree)
        {
            _open.Term = Save.FreeAvailable ? "Shop/OpenFree" : "Shop/Open";
            _open.HasScene = static () => !Save.FreeAvailable && DataManager.Save.Ad.IsShowReward;
            _open.Set(static () => Save.FreeAvailable || Save.AdsAvailable >= 1 ? TimeSpan.Zero : Save.FreeOpenTime, Open);
        }
        else if (_row.Requires.Select(static require => (require.Data as LootData)?.Data).OfType<MaterialData>().FirstOrDefault() is { } price) _price.Set((MaterialData)price.Clone(), Buy);
    }

    bool Open()
    {
        if (Save.FreeAvailable)
        {
            Give(ChestOpenOption.Free, 1);
            evtChestFreeOpened.Raise();
            return true;
        }
        if (Save.AdsAvailable < 1) GameScene.Instance?.View<UIToast>()?.ShowI2("Function not ready");
        else AdManager.RewardVideo.Show(AdLocation.R_UnlockChest, OnWatched);
        return false;
    }

    void OnWatched(bool isEarned)
    {
        if (!isEarned || Save.AdsAvailable < 1) return;
        Give(ChestOpenOption.Ads, Math.Max(1, Math.Floor(_soGardenStat.GetStatValue(StatType.ProfitAds))));
        evtChestAdsOpened.Raise();
    }

    void Buy() => Give(ChestOpenOption.Purchase, 1);

    /// <summary>Paid and given in one frame.</summary>
    void Give(ChestOpenOption option, double count)
    {
        if (!IsShow && option != ChestOpenOption.Ads) return;
        Save.Open(option, _row.Type);
        SOLootShow.Instance?.Loot([new ChestData { Type = _row.Type, Value = count }.ToLootData()], Location.Chest, _row.Type.ToString(), isMask: true);
    }

    [Template("Views/UIChestDetail")]
    static SceneObject Build()
    {
        var view = new UIChestDetail { _rig = new FigureGraphic("Chest") { TakesTaps = false }, _price = new UIButtonMaterial() };
        view._rig.Skeleton.Scale = new Vector2(1.1f);
        return Kit.Popup(view, "Shop/Chests", 880, 1180,
            Ui.Picture("Kit/Shine").Size(520, 520).Set<Image>(light => light.TakesTaps = false).With(new Turning { DegreesPerSecond = 10 }).At(Align.UpperCenter, 0, 40),
            new SceneObject("Chest").Size(10, 10).With(view._rig).At(Align.UpperCenter, 0, -330),
            Ui.Text("", 48, ink: true).Keep(out view._txtTitle).At(Align.UpperCenter, 0, -356).Size(700, 64),
            Row("GuaranteedRewards", out view._sure).Keep(out view._rowSure).At(Align.UpperCenter, 0, -430),
            Row("PossibleRewards", out view._perhaps).Keep(out view._rowPerhaps).At(Align.UpperCenter, 0, -660),
            Kit.Obtain(out view._open, 400, "Green_Large").At(Align.LowerCenter, 0, 6),
            Kit.Price(view._price, 400).At(Align.LowerCenter, 0, 14));
    }

    static SceneObject Row(string term, out UIReward reward) => new SceneObject(term).Size(800, 214).With(
        Ui.Term(term, 34, ink: true).At(Align.UpperCenter).Size(760, 46),
        Ui.Picture("Kit/Well").Size(800, 162).With(LootRow.Build(out reward).At(Align.MiddleCenter)).At(Align.LowerCenter));
}
