using Brindlemoor.Game;

/// <summary>
/// All outfits for villagers, each worn by somebody: the player chooses what is worn, and whoever he taps steps forward and says where
/// the outfit comes from.
/// </summary>
public sealed partial class UICollectSkinVillage : UIView
{
    internal SceneObject _men = null!, _women = null!;
    internal ScrollView _scroll = null!;
    internal FigureGraphic _figure = null!;
    internal Label _txtName = null!, _txtTold = null!;
    SOWorker _soWorker = null!;
    readonly List<ItemCollectSkinVillage> _lstSkin = [];
    ItemCollectSkinVillage? _told;

    public IReadOnlyList<ItemCollectSkinVillage> Cards => _lstSkin;

    public override void Show(object? data)
    {
        base.Show(data);
        Clear();
        foreach (var skin in DataManager.Base.SkinVillager.SkinDictionary.Values)
        {
            var card = Pool.Shared.Spawn(Card, skin.Gender == Gender.Female ? _women : _men).Get<ItemCollectSkinVillage>()!;
            card.SetupCardSkin(skin, Tell);
            _lstSkin.Add(card);
        }
        Tell(_lstSkin.Find(static card => card.Owned is { IsNew: true }) ?? _lstSkin[0]);
        if (_lstSkin.TrueForAll(static card => card.Owned is not { IsNew: true })) (_txtTold.Text, _told) = (Localisation.Get("Skins/Hint"), null);
        _scroll.VerticalPosition = 1;
        Hear<int>(EventID.ResetDefaultSkinVillager, OnReset);
    }

    public override void Hide()
    {
        Clear();
        if (IsShow) DataManager.Save.SkinVillager.See();
        base.Hide();
    }

    /// <summary>Back to where the way here begins.</summary>
    public override void Back()
    {
        Hide();
        GameScene.Instance?.Show<UIWorkerManagement>();
    }

    /// <summary>Whoever stands in front hears the tap like his card, which may be far down on the shelf.</summary>
    void Equip()
    {
        if (_told != null) _told!.OnEquip();
    }

    /// <summary>Who wears it steps forward.</summary>
    void Tell(ItemCollectSkinVillage card)
    {
        _told = card;
        var (skin, owned) = (card.Skin, card.Owned);
        card.Dress(_figure, owned is null ? "Look" : owned.Equip ? "Cheer" : "Wave");
        _txtName.Text = card._name.Text;
        _txtTold.Text = owned is null ? ItemCollectSkinVillage.WayTo(skin)
            : owned.Equip ? Localisation.Get("Skins/WornBy", _soWorker.All.Count(worker => worker.Save.Clothes == skin.SkinKey)) : Localisation.Get("Skins/InWardrobe");
    }

    void OnReset(int skin) => _lstSkin.Find(card => card.Skin.SkinId == skin)?.SetUI();

    void Clear()
    {
        foreach (var card in _lstSkin) Pool.Shared.Despawn(card.Object);
        _lstSkin.Clear();
        _told = null;
    }
}

/// <summary>One outfit: a tap puts it on or takes it off, or says how to get it.</summary>
public sealed class ItemCollectSkinVillage : MonoEntity
{
    /// <summary>Whoever has yet to come stands in the dusk.</summary>
    static readonly Color Dusk = Color.Hex("#98A2DA");

    SOWorkerSkin _sOWorkerSkin = null!;
    internal FigureGraphic _figure = null!;
    internal Label _name = null!;
    internal SceneObject _inUse = null!, _lock = null!, _new = null!, _light = null!;
    Action<ItemCollectSkinVillage>? _tapped;

    public SkinVillagerEntity Skin { get; private set; } = null!;
    internal SkinVillagerItemSave? Owned => DataManager.Save.SkinVillager.GetDataSkin(Skin.SkinId);

    /// <param name="tapped">Hears of each tap when it has been followed.</param>
    public void SetupCardSkin(SkinVillagerEntity skin, Action<ItemCollectSkinVillage>? tapped = null)
    {
        (Skin, _tapped) = (skin, tapped);
        _name.Text = Localisation.Get($"Skin_Name/Villager{skin.SkinId}");
        SetUI();
    }

    public void SetUI()
    {
        Dress(_figure, Owned is { Equip: true } ? "Wave" : "Idle");
        _figure.Skeleton.Advance(0.17f * Skin.SkinId);
        _figure.Color = Owned is null ? Dusk : Color.White;
        (_inUse.Active, _light.Active, _lock.Active, _new.Active) = (Owned is { Equip: true }, Owned is { Equip: true }, Owned is null, Owned is { IsNew: true });
    }

    /// <summary>Lets a figure wear it.</summary>
    internal void Dress(FigureGraphic figure, string does)
    {
        var scale = figure.Skeleton.Scale;
        figure.Load($"Worker/{(Skin.Gender == Gender.Female ? 1 : 0)}");
        (figure.Skin, figure.Skeleton.Scale, figure.Animation) = (Skin.SkinKey, scale, does);
    }

    public void OnEquip()
    {
        if (Owned is { } outfit)
        {
            // Whoever steps forward says the rest.
            if (!_sOWorkerSkin.EquipSkin(outfit)) GameScene.Instance?.View<UIToast>()?.ShowI2("Must equip at least 1 skin");
            SetUI();
        }
        _tapped?.Invoke(this);
    }

    /// <summary>Where an outfit comes from. What isn't open yet lies in the boxes of a village of the road.</summary>
    internal static string WayTo(SkinVillagerEntity skin)
    {
        var (source, isOpen) = skin.Require switch
        {
            { Type: SkinRequireType.BattlePassEvent } => (Localisation.Get("Battle Pass"), Features.IsBuilt(Feature.BattlePass)),
            { Type: SkinRequireType.PuzzleEvent } => (Localisation.Get("Menu/PUZZLE"), Features.IsBuilt(Feature.Puzzle)),
            { Type: SkinRequireType.UniverseName } way => (Localisation.Get($"Name_Village/{way.Data}"), Enum.TryParse<Feature>(way.Data, out var village) && Features.IsBuilt(village)),
            _ => ("", false),
        };
        return isOpen ? Localisation.Get("Participate in x to unlock", source)
            : Localisation.Get("Skins/FromBoxes", Localisation.Get($"Name_Village/{skin.SkinBoxOpen.FirstOrDefault(static box => box is > 1 and < 100)}"));
    }
}
