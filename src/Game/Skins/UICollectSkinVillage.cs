using Brindlemoor.Game;

/// <summary>All outfits for villagers: the player chooses what is worn, and sees where the others come from.</summary>
public sealed partial class UICollectSkinVillage : UIView
{
    internal Dictionary<Gender, SceneObject> _grids = [];
    internal ScrollView _scroll = null!;
    readonly List<ItemCollectSkinVillage> _lstSkin = [];

    public IReadOnlyList<ItemCollectSkinVillage> Cards => _lstSkin;

    public override void Show(object? data)
    {
        base.Show(data);
        Clear();
        foreach (var skin in DataManager.Base.SkinVillager.SkinDictionary.Values)
        {
            var card = Pool.Shared.Spawn(Card, _grids[skin.Gender == Gender.Female ? Gender.Female : Gender.Male]).Get<ItemCollectSkinVillage>()!;
            card.SetupCardSkin(skin);
            _lstSkin.Add(card);
        }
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

    void OnReset(int skin) => _lstSkin.Find(card => card.Skin.SkinId == skin)?.SetUI();

    void Clear()
    {
        foreach (var card in _lstSkin) Pool.Shared.Despawn(card.Object);
        _lstSkin.Clear();
    }
}

/// <summary>One outfit: a tap puts it on or takes it off, or says how to get it.</summary>
public sealed class ItemCollectSkinVillage : MonoEntity
{
    SOWorkerSkin _sOWorkerSkin = null!;
    internal Image _iconSkin = null!;
    internal Label _name = null!;
    internal SceneObject _inUse = null!, _lock = null!, _new = null!;

    public SkinVillagerEntity Skin { get; private set; } = null!;
    SkinVillagerItemSave? Owned => DataManager.Save.SkinVillager.GetDataSkin(Skin.SkinId);

    public void SetupCardSkin(SkinVillagerEntity skin)
    {
        Skin = skin;
        _iconSkin.Sprite = Sprites.Find("SkinVillageAvatar", skin.SkinId.ToString());
        _name.Text = Localisation.Get($"Skin_Name/Villager{skin.SkinId}");
        SetUI();
    }

    public void SetUI()
    {
        _iconSkin.Color = Color.White.WithAlpha(Owned is null ? 0.62f : 1);
        (_inUse.Active, _lock.Active, _new.Active) = (Owned is { Equip: true }, Owned is null, Owned is { IsNew: true });
    }

    public void OnEquip()
    {
        if (Owned is not { } outfit)
        {
            GameScene.Instance?.View<UIHint>()?.ShowDesc(_lock.Transform.Position, _name.Text, WayTo(Skin));
            return;
        }
        var isDone = _sOWorkerSkin.EquipSkin(outfit);
        GameScene.Instance?.View<UIToast>()?.ShowI2(!isDone ? "Must equip at least 1 skin" : outfit.Equip ? "Successfully Equipped" : "Unequipped");
        SetUI();
        _new.Active = false;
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
