/// <summary>Pictures of the player and frames around them: which are unlocked and which weren't seen yet.</summary>
public sealed class SettingSave : BaseDataSave
{
    /// <summary>
    /// Leaves room for skin ids 0 to 100 per hero; 101 would already be skin 0 of the next hero.
    /// </summary>
    const int SkinIndexPlus = 1000, SkinsPerHero = 101;

    /// <summary>
    /// The value tells whether it is unlocked. A missing key means that the id is unknown, and
    /// Unlock ignores such ids.
    /// </summary>
    public Dictionary<int, bool> Avatar = [];
    public Dictionary<int, bool> Frame = [];
    public List<int> NewAvatar = [];
    public List<int> NewFrame = [];

    public bool HasNewAvatar => NewAvatar.Count > 0;
    public bool HasNewFrame => NewFrame.Count > 0;

    public override void Fix()
    {
        base.Fix();
        // A loaded save may hold null here, and the steps below write into these dictionaries.
        Avatar ??= [];
        Frame ??= [];
        NewAvatar ??= [];
        NewFrame ??= [];
        TryAvatarDefault();
        foreach (var hero in DataManager.Save.Hero.Dictionary.Values) FixHero(hero);
        // TryAdd keeps what the save already knows; a frame new to the table starts locked, except
        // frame 0.
        foreach (var frame in DataManager.Base.FrameAvatar.Dictionary.Keys) Frame.TryAdd(frame, frame == 0);
    }

    /// <summary>Each hero and each outfit is a picture too.</summary>
    void FixHero(HeroSave hero)
    {
        // Overwritten each time from the hero's own save, whereas an outfit is entered once and
        // keeps its value afterwards. Skin 0 is skipped, because the hero's own picture stands for
        // it.
        Avatar[GetHeroId(hero.Id)] = hero.IsCollected;
        foreach (var skin in DataManager.Base.SkinHero.SkinDictionary.GetValueOrDefault(hero.Id) ?? [])
            if (skin.SkinId != 0) Avatar.TryAdd(GetSkinIndex(hero.Id, skin.SkinId), DataManager.Save.SkinHero.GetStatusSkin(hero.Id, skin.SkinId) is StatusSkin.Equip or StatusSkin.Equipped);
    }

    /// <summary>The two pictures that everybody has.</summary>
    public void TryAvatarDefault()
    {
        Avatar.TryAdd(1, true);
        Avatar.TryAdd(0, true);
        Dirty();
    }

    /// <summary>Heroes come after the two default pictures.</summary>
    public static int GetHeroId(int heroIndex) => heroIndex + 2;
    /// <summary>
    /// Hero 2 in skin 3 gives 3 + 2 * 101 + 1000 = 1205, and ExtractHeroAndSkin divides 205 by 101
    /// to get 2 and 3 back. Ids of plain heroes have to stay below 1000 to be told apart from
    /// these.
    /// </summary>
    public static int GetSkinIndex(int heroId, int skinId) => skinId + heroId * SkinsPerHero + SkinIndexPlus;
    public static (int Hero, int Skin) ExtractHeroAndSkin(int total) => Math.DivRem(total - SkinIndexPlus, SkinsPerHero);

    public void UnlockAvatar(int avatar) => Unlock(Avatar, NewAvatar, avatar, EventID.GetNewAvatar);
    public void UnlockHeroAvatar(int heroId) => UnlockAvatar(GetHeroId(heroId));
    public void UnlockSkinAvatar(int heroId, int skinId) => UnlockAvatar(GetSkinIndex(heroId, skinId));
    public void UnlockFrame(int frame) => Unlock(Frame, NewFrame, frame, EventID.GetNewFrame);

    public bool IsUnlockedAvatar(int avatar) => Avatar.GetValueOrDefault(avatar);
    public bool IsUnlockedFrame(int frame) => Frame.GetValueOrDefault(frame);

    /// <summary>Takes back a frame that was lent for a season.</summary>
    public void RemoveFrame(int frame)
    {
        if (IsUnlockedFrame(frame))
        {
            // The key stays with false instead of being removed, so that UnlockFrame can give the
            // frame again.
            Frame[frame] = false;
            Dirty();
        }
        if (NewFrame.Remove(frame)) Dirty();
    }

    void Unlock(Dictionary<int, bool> owned, List<int> unseen, int id, EventID eventID)
    {
        // Unknown ids and those already unlocked end here, so unlocking twice neither adds a
        // second unseen entry nor raises the event again.
        if (!owned.TryGetValue(id, out var isUnlocked) || isUnlocked) return;
        owned[id] = true;
        unseen.Add(id);
        Dirty();
        // Posted last, so that listeners find the id unlocked and among the unseen.
        this.PostEvent(eventID, id);
    }
}
