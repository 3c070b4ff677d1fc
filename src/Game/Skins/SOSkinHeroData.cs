namespace Brindlemoor.Game;

/// <summary>Which outfits heroes wear. A side village can dress them all as its theme wants.</summary>
public sealed class SOSkinHeroData : SOEntity
{
    // The outfits that the theme prescribes; none where everybody wears what the player chose.
    SkinEventEntity? _theme;

    static SkinHeroSave Save => DataManager.Save.SkinHero;

    public override void Init()
    {
        base.Init();
        var skins = DataManager.Base.SkinEvent.SkinUniverse.GetValueOrDefault(DataManager.Live.Local.Event);
        _theme = skins?.SkinType == SkinEventType.Default ? skins : null;
    }

    public bool GetSkinHeroBase(int heroId, int skinId, [System.Diagnostics.CodeAnalysis.NotNullWhen(true)] out SkinHeroEntity? skin) =>
        DataManager.Base.SkinHero.GetSkinHero(heroId, skinId, out skin) && skin is not null;

    /// <summary>False when the player has it already.</summary>
    public bool UnlockSkin(int heroId, int skinId)
    {
        if (!Save.UnlockSkin(heroId, skinId)) return false;
        DataManager.Save.Setting.UnlockSkinAvatar(heroId, skinId);
        return true;
    }

    public bool GetCurrentSkinID(int heroId, out int skinId)
    {
        if (_theme is null) return Save.GetCurrentSkinHero(heroId, out skinId);
        skinId = _theme.SkinsHero.GetValueOrDefault(heroId)?.HeroSkin ?? 0;
        return true;
    }

    /// <summary>The name of the hero's picture, in the present outfit or plain.</summary>
    public string GetCurrentIdIconSkin(int heroId, bool isShow)
    {
        if (!isShow) return $"{heroId}";
        if (_theme is null) return Save.GetCurrentIdIconSkin(heroId);
        return _theme.SkinsHero.TryGetValue(heroId, out var skin) ? $"{heroId}_{skin.HeroSkin}" : $"{heroId}";
    }

    /// <summary>What the hero's figure wears.</summary>
    public bool GetAnimNameCurrentSkinHero(int heroId, out string key)
    {
        key = "";
        return GetCurrentSkinID(heroId, out var skinId) && GetKey(heroId, skinId, out key);
    }

    public bool GetAnimNameDefaultSkinHero(int heroId, out string key) => GetKey(heroId, 0, out key);

    /// <summary>Whether the player owns an outfit that he hasn't looked at.</summary>
    public bool CheckNewSkin(int heroId, int skinId)
    {
        if (!Save.GetListSkinHero(heroId, out var skins) || !skins.ListSkinOwned.Contains(skinId) || skins.ListSkinShowed?.Contains(skinId) == true) return false;
        if (GetSkinHeroBase(heroId, skinId, out var row) && row.Owned) return false;
        if (skins.CurrentSkinID != skinId) return true;
        // Whoever wears it has seen it.
        Save.ShowSkin(heroId, skinId);
        return false;
    }

    public void ShowSkin(int heroId, int skinId)
    {
        if (CheckNewSkin(heroId, skinId)) Save.ShowSkin(heroId, skinId);
    }

    public bool HeroHasNewSkin(int heroId) =>
        DataManager.Base.SkinHero.GetSkinsHero(heroId, out var skins) && skins!.Exists(skin => CheckNewSkin(heroId, skin.SkinId));

    bool GetKey(int heroId, int skinId, out string key)
    {
        var isKnown = GetSkinHeroBase(heroId, skinId, out var skin);
        key = skin?.SkinKey ?? "";
        return isKnown;
    }
}

/// <summary>Groups what is about outfits of heroes.</summary>
public sealed class SOSkinHeroManager : SOManager;
