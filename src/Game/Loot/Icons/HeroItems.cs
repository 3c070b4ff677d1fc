namespace Brindlemoor.Game;

/// <summary>Fragments of a hero, on the ground of the hero's rarity.</summary>
public class UIHeroFragmentItem : UILootItem<HeroFragmentData>
{
    internal Label? txtType, _txtLevel;
    internal UIHeroJob? _uiHeroJob;
    internal List<Image> _frameRarity = [];
    internal Image? _frameLevel;
    /// <summary>The name says that it is a piece, and not he himself.</summary>
    internal bool _namesPieces;
    /// <summary>And how many of them his next star takes. Longer lists say that below.</summary>
    internal bool _tellsGoal;
    /// <summary>The same as a sign.</summary>
    internal SceneObject? _piece;
    Event<int> _evtCollectHero = null!, _evtStarUpHero = null!;
    HeroSave? _save;
    HeroEntity? _entity;

    public HeroSave? Save => _save;
    public HeroEntity? Entity => _entity;

    public override void Set(HeroFragmentData data)
    {
        base.Set(data);
        if (_piece is { } sign) sign.Active = data.IsRandom;
        if (!data.IsRandom) ShowHero(data.Hero);
        else SetName("Tooltip_Description/HeroFragment");
        if (imgIcon is { } icon) icon.Enabled = !data.IsRandom;
        SetValue(data.Value);
        var rarity = data.RarityShown();
        SetBackground(rarity.ToString());
        HeroItemText.ShowRarity(txtType, rarity);
        SetFrameRarity(rarity);
        SetFrameLevel(rarity);
    }

    /// <summary>A hero never seen has no fragments, not less than none, and what has begun isn't a fragment yet.</summary>
    public override void SetAmount(double value) => base.SetAmount(Math.Max(0, Math.Floor(value)));
    public override void SetBackground(string nameBackground) => base.SetBackground(_data is { IsRandom: true } ? "Random" + nameBackground : nameBackground);

    /// <summary>Of what can be won: whoever isn't there yet comes himself, unless he is made of many.</summary>
    public void ShowIfJoins()
    {
        if (Joins) ShowFaceOnly();
    }

    internal bool Joins => _save is { IsCollected: false, Entity.Craft: 0 };

    /// <summary>Where it is about who he is, and not about pieces: a number on his face would be so many of him.</summary>
    public void ShowFaceOnly()
    {
        SetValue("");
        if (_piece is { } sign) sign.Active = false;
    }

    /// <summary>Of what has just been given: it may have been the hero himself, and no piece of him.</summary>
    public void TellIfJoined()
    {
        if (!HasJoined(_data)) return;
        SetName("Battle/Joins", Localisation.Get($"Hero_Name/{_data!.Hero}"));
        ShowFaceOnly();
    }

    /// <summary>Whether what has just been given brought the hero himself.</summary>
    internal static bool HasJoined(HeroFragmentData? given) => given is { IsRandom: false } && !IsPiece(DataManager.Save.HeroNormal.Dictionary[given.Hero], given.Value);

    /// <summary>The hero has changed meanwhile.</summary>
    public void UpdateData()
    {
        if (_data is not { } data || _save is not { } save) return;
        SetValue(data.Value);
        SetAmount(save.Fragment);
        SetLevel(save.Level);
    }

    public void SetLevel(int level)
    {
        if (_txtLevel is { } text) text.Text = $"{level + 1}";
    }

    public void SetFrameRarity(Rarity rarity)
    {
        foreach (var frame in _frameRarity) Constant.SetColorFrameRarity(frame, rarity, isDark: false);
    }

    public void SetFrameLevel(Rarity rarity)
    {
        if (_frameLevel is { } frame) Constant.SetColorFrameRarity(frame, rarity, isDark: true);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        if (!_namesPieces) return;
        Hear(_evtCollectHero, OnRise);
        Hear(_evtStarUpHero, OnRise);
    }

    /// <summary>He was woken or has got his star from where his pieces lie: they wait for the next one now.</summary>
    void OnRise(int hero)
    {
        if (_data?.Hero == hero && _piece is { Active: true }) NamePieces(hero);
    }

    void ShowHero(int id)
    {
        _save = DataManager.Save.HeroNormal.Dictionary[id];
        _entity = DataManager.Base.Hero.Data[RemoteEventType.None][id];
        SetIcon(id.ToString());
        var isPiece = _data is { } given && IsPiece(_save, given.Value);
        // Of many at most one is the hero himself.
        if (_piece is { } sign) sign.Active = isPiece || _data is { Value: > 1 };
        // Whoever is made of many isn't here after the first.
        if (_namesPieces && _save is { IsCollected: false, Entity.Craft: > 0 })
            SetName(HeroQuestions.CanWake(Hero.Own(id)) ? "Battle/CanWake" : "Battle/FragmentsOf", Localisation.Get($"Hero_Name/{id}"),
                Math.Max(0, Math.Floor(_save.Fragment)), _save.Entity.Craft);
        else if (_namesPieces && isPiece) NamePieces(id);
        else SetName($"Hero_Name/{id}");
        if (_uiHeroJob is { } job) job.SetId(id).Set(_entity.Job);
        SetAmount(_save.Fragment);
        SetLevel(_save.Level);
    }

    void NamePieces(int id)
    {
        if (_piece is { } sign) sign.Active = true;
        var name = Localisation.Get($"Hero_Name/{id}");
        var lack = _tellsGoal ? StarLack.Of(id) : null;
        // Who helps nobody yet isn't called out.
        if (lack is { Pieces: <= 0 } && !HeroQuestions.IsUseful(Hero.Own(id))) lack = null;
        if (lack is { IsNone: true }) SetName("Battle/StarReady", name);
        else if (lack is { Pieces: > 0 }) SetName("Battle/FragmentsOf", name, Math.Floor(_save!.Fragment), Hero.Own(id).StarUpEntity.FragmentRequirement);
        else SetName(_data!.Value == 1 ? "Battle/Fragment" : "Battle/Fragments", name);
    }

    /// <summary>The first one is the hero, unless he is made of many.</summary>
    static bool IsPiece(HeroSave save, double given) => save.Entity.Craft > 0 || save.IsCollected && save.Fragment >= given;
}

/// <summary>Counts from what the player had before the chest; a hero never seen is new.</summary>
public class UIHeroFragmentChestItem : UIHeroFragmentItem
{
    protected SOLootNewHero _lootNewHero = null!;

    public override void SetAmount(double value)
    {
        if (_data is not { } data || !_lootNewHero.Cache.TryGetValue(data.Hero, out var before)) base.SetAmount(value);
        else if (before < 0) SetAmount(Localisation.Get("New"));
        else
        {
            base.SetAmount(before);
            _lootNewHero.Confirm(data.Hero, data.Value);
        }
    }
}

/// <summary>Fragments of a hero of the side village.</summary>
public class UIAutoHeroFragmentItem : UILootItem<AutoHeroFragmentData>
{
    internal Label? txtType;
    internal UIHeroJob? _uiHeroJob;
    internal bool _isShowSkin;
    protected HeroSave? _save;

    public override void Set(AutoHeroFragmentData data)
    {
        base.Set(data);
        if (imgIcon is { } icon) icon.Enabled = !data.IsRandom;
        var rarity = data.GetRarity();
        SetBackground(data.IsRandom ? $"Random{rarity}" : rarity.ToString());
        if (!data.IsRandom) ShowHero(data.Hero);
        SetValue(data.Value);
        HeroItemText.ShowRarity(txtType, rarity);
    }

    public override void SetAmount(double value) => base.SetAmount(Math.Max(0, value));

    void ShowHero(int id)
    {
        _save = DataManager.Save.HeroUniverse.Dictionary[id];
        SetAmount(_save.Fragment);
        SetIcon(_isShowSkin ? $"{id}_{DataManager.Base.SkinEvent.GetSkinHeroEvent(id)}" : $"{id}");
        SetName($"Hero_Name/{id}");
        if (_uiHeroJob is { } job) job.SetId(id).Set(_save.Entity.Job);
    }
}

/// <summary>An outfit of a hero.</summary>
public class UISkinHeroItem : UILootItem<SkinHeroData>
{
    internal Label? _txtRarity;
    internal SceneObject? _objOwned;
    protected SOSkinHeroData _heroSkin = null!;

    public override void Set(SkinHeroData data)
    {
        base.Set(data);
        var rarity = DataManager.Base.Hero.Data[RemoteEventType.None][data.HeroId].Rarity;
        SetIcon($"{data.HeroId}_{data.SkinId}");
        SetAmount(data.Value == 0 ? 1 : data.Value);
        SetBackground(rarity.ToString());
        if (_heroSkin.GetSkinHeroBase(data.HeroId, data.SkinId, out var skin)) SetName("Skin_Name/" + skin.SkinName, Localisation.Get($"Hero_Name/{data.HeroId}"));
        HeroItemText.ShowRarity(_txtRarity, rarity);
        if (_objOwned is { } owned) owned.Active = data.IsOwned();
    }
}

/// <summary>An outfit for villagers.</summary>
public class UISkinVillagerItem : UILootItem<SkinVillagerData>
{
    /// <summary>Shows the outfit on a villager.</summary>
    internal FigureGraphic? _figure;

    public override void Set(SkinVillagerData data)
    {
        base.Set(data);
        SetAmount(data.Value);
        SetName($"Skin_Name/Villager{data.SkinId}");
        if (_figure is { } figure) figure.Skin = DataManager.Base.SkinVillager.GetKeySkin(data.SkinId);
        else SetIcon(data.SkinId.ToString());
    }
}

/// <summary>A frame around the player's picture.</summary>
public sealed class UIFrameAvatarItem : UILootItem<FrameAvatarData>
{
    internal SceneObject? _objOwned;

    public override void Set(FrameAvatarData data)
    {
        base.Set(data);
        SetIcon(data.FrameIndex.ToString());
        if (_objOwned is { } owned) owned.Active = data.IsOwned();
        SetAmount(data.Value);
        SetName($"Setting/Frame_Avatar_{data.FrameIndex}");
    }
}

/// <summary>Fragments of a building, or of any.</summary>
public class UIConstructionFragmentItem : UILootItem<ConstructionFragmentData>
{
    public override void Set(ConstructionFragmentData data)
    {
        base.Set(data);
        SetAmount(data.Value);
        if (data.Entity is not { } building)
        {
            ShowUnknown();
            return;
        }
        SetIcon(building.Type.ToString());
        SetValue(data.Save!.Value);
        SetName($"Name_Construction/{building.Type}");
    }
}

static class HeroItemText
{
    /// <summary>Named heroes are of their own rarity, whatever the text of the reward says.</summary>
    public static Rarity RarityShown(this HeroFragmentData data) =>
        data.IsRandom ? data.Rarity : DataManager.Base.Hero.Data[RemoteEventType.None].GetValueOrDefault(data.Hero)?.Rarity ?? data.Rarity;

    public static void ShowRarity(Label? label, Rarity rarity)
    {
        if (label is not { } text) return;
        text.Text = rarity == Rarity.None ? "" : Localisation.Get(rarity.ToString());
        text.Color = Constant.GetColorHeroCard(GameMode.Normal, rarity);
    }
}
