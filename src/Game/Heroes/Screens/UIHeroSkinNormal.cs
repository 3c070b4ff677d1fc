/*
 * Lets the player try on a hero's outfits and put on one he owns. SetupGeneral spawns a card per
 * outfit and one more for what is to come, then picks the current one; a tap on a card raises an
 * event with the skin's id, which TryOn takes into idSkin. SelectSkin then brings the preview, the
 * action row, the tips and the cards into line with idSkin. Only OnEquip writes the choice to the
 * save, and Hide previews the worn outfit again.
 */
using Brindlemoor.Game;

/// <summary>A hero's outfits. A tap tries one on, whether the player has it or not; only the button changes what he wears.</summary>
public sealed partial class UIHeroSkinNormal : UIHeroDetailView
{
    internal Label _unlock = null!, _tips = null!;
    internal SceneObject _btnEquip = null!, _equipped = null!, _container = null!;
    readonly List<UIHeroSkinItem> _cards = [];
    SOSkinHeroData _skinHero = null!;
    [Asset("evtSetSkin")] Event<int> _evtPreviewSkin = null!;
    Event<int> _evtChangeSkin = null!, _evtSelectSkinCard = null!;
    Event<bool> _evtIgnoreLock = null!;
    int idSkin;

    static SkinHeroSave Save => DataManager.Save.SkinHero;
    int Id => Hero.HeroEntity!.Id;

    public override void Show(object? data)
    {
        base.Show(data);
        Hear(_evtSelectSkinCard, TryOn);
        SetupGeneral();
    }

    /// <summary>What was only tried on comes off again.</summary>
    public override void Hide()
    {
        Despawn();
        // SelectSkin may have left another outfit in the preview; without a current one to return
        // to, nothing is raised.
        if (_skinHero.GetCurrentSkinID(Id, out var worn)) _evtPreviewSkin.Raise(worn);
        // Takes back the true that SelectSkin raises on every choice.
        _evtIgnoreLock.Raise(false);
        base.Hide();
    }

    public void OnEquip()
    {
        // Saved first, so that SelectSkin reads the new status for the action row before others
        // hear of the change.
        Save.OnSelectSkin(Id, idSkin);
        SelectSkin();
        _evtChangeSkin.Raise(Id);
    }

    /// <summary>Back to what else there is to say about him.</summary>
    public void OnBack() => GameScene.Instance?.View<UIHeroDetailNormal>()?.ShowView<UIHeroInfoDetailItemNormal>();

    protected override void OnSelectHero(Hero hero)
    {
        base.OnSelectHero(hero);
        SetupGeneral();
    }

    void SetupGeneral()
    {
        // Runs on Show and again when a hero is selected, so the cards of the last round go first.
        Despawn();
        if (!DataManager.Base.SkinHero.GetSkinsHero(Id, out var skins))
        {
            // A hero without outfits has nothing to show here, so the page gives way before any
            // card is made.
            OnBack();
            return;
        }
        foreach (var skin in skins!) AddCard().Set(skin, Hero.HeroEntity!.Rarity);
        AddCard().SetComingSoon();
        Save.GetCurrentSkinHero(Id, out idSkin);
        SelectSkin();
    }

    void TryOn(int skin)
    {
        // A second tap on the chosen card changes nothing here and plays no sound.
        if (skin == idSkin) return;
        idSkin = skin;
        Sound.Play("Card");
        SelectSkin();
        GameScene.Instance?.View<UIHeroDetailNormal>()?.ShowChange();
    }

    void SelectSkin()
    {
        var status = Save.GetStatusSkin(Id, idSkin);
        _evtPreviewSkin.Raise(idSkin);
        _evtIgnoreLock.Raise(true);
        (_unlock.Object.Active, _equipped.Active, _btnEquip.Active) = (status == StatusSkin.Lock, status == StatusSkin.Equipped, status == StatusSkin.Equip);
        if (status == StatusSkin.Lock) _unlock.Text = GetEvent();
        // Empty both when the outfit is not found and when its bonus has no product text.
        _tips.Text = _skinHero.GetSkinHeroBase(Id, idSkin, out var skin) && SkinBonusText.Product(skin) is { Length: > 0 } product ? Localisation.Get("Outfit/Tips", product) : "";
        // Also moves the tick after OnEquip, since each card asks the save again whether its
        // outfit is worn.
        foreach (var card in _cards) card.Show(idSkin);
    }

    string GetEvent() => _skinHero.GetSkinHeroBase(Id, idSkin, out var skin) ? WayTo(skin) : "";

    /// <summary>Where an outfit is to be had.</summary>
    internal static string WayTo(SkinHeroEntity skin) =>
        Localisation.Get("Earn from x", string.Join(" / ", skin.Require.Select(static source => Localisation.Get($"Skin_Source/{source.Type}", Localisation.Get(source.Type switch
        {
            SkinRequireType.PuzzleEvent => $"Puzzle/{source.Data}",
            SkinRequireType.BattlePassEvent => $"BattlePass/Battle_Pass_Name_{source.Data}",
            _ => $"Name_Village/{source.Data}",
        })))));

    UIHeroSkinItem AddCard()
    {
        var card = Pool.Shared.Spawn(UIHeroSkinItem.Prefab, _container).Get<UIHeroSkinItem>()!;
        _cards.Add(card);
        return card;
    }

    void Despawn()
    {
        foreach (var card in _cards) Pool.Shared.Despawn(card.Object);
        // Cleared along with the return to the pool, so a second call, as when Show follows Hide,
        // does not hand back the same cards twice.
        _cards.Clear();
    }
}

/// <summary>An outfit to choose, or the promise of another.</summary>
public sealed partial class UIHeroSkinItem : MonoEntity
{
    internal Image _ground = null!;
    /// <summary>Himself in it, from hat to shoes.</summary>
    internal UIHero _figure = null!;
    internal Label _name = null!;
    internal SceneObject _glow = null!, _done = null!, _lock = null!, _new = null!;
    SOSkinHeroData _skinHero = null!;
    Event<int> _evtSelectSkinCard = null!;
    /// <summary>
    /// Null on the card that promises another; the marks, the tap and IDSkin go by it.
    /// </summary>
    SkinHeroEntity? _skin;

    public int IDSkin => _skin?.SkinId ?? -1;

    internal void Set(SkinHeroEntity skin, Rarity rarity)
    {
        // Set before Look, which shows the figure or the lock by it.
        _skin = skin;
        var isOwned = DataManager.Save.SkinHero.GetStatusSkin(skin.HeroId, skin.SkinId) is StatusSkin.Equip or StatusSkin.Equipped;
        Look(isOwned ? $"{rarity}" : "None", UIHeroName.NameOf(_skinHero, skin.HeroId, skin.SkinId));
        _figure.Load(skin.HeroId);
        _figure.SetSkin(skin.SkinKey);
        _new.Active = _skinHero.CheckNewSkin(skin.HeroId, skin.SkinId);
    }

    internal void SetComingSoon()
    {
        // A pooled card may still hold an outfit, and Look would then show the figure instead of
        // the lock.
        _skin = null;
        Look("None", Localisation.Get("Coming Soon"));
        _new.Active = false;
    }

    /// <summary>Which of them is looked at, and which is worn.</summary>
    internal void Show(int selected)
    {
        _glow.Active = _skin is not null && _skin.SkinId == selected;
        _done.Active = _skin is not null && DataManager.Save.SkinHero.GetStatusSkin(_skin.HeroId, _skin.SkinId) == StatusSkin.Equipped;
    }

    public void OnSelectSkin()
    {
        if (_skin is null)
        {
            GameScene.Instance?.View<UIToast>()?.ShowI2("Coming soon");
            return;
        }
        _new.Active = false;
        _skinHero.ShowSkin(_skin.HeroId, _skin.SkinId);
        _evtSelectSkinCard.Raise(_skin.SkinId);
    }

    void Look(string card, string name)
    {
        _ground.Sprite = Sprites.Find("Kit/Card_" + card);
        _name.Text = name;
        (_figure.Object.Active, _lock.Active, _glow.Active, _done.Active) = (_skin is not null, _skin is null, false, false);
    }
}
