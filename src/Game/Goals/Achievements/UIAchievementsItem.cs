/*
 * Shows one collection of heroes or outfits as a row of faces with progress, news, reward and a
 * hint at the next missing one. CollectionThing.Of turns each piece of loot into picture, name and
 * way to get it. Init comes first: it builds the faces once and keeps them in _shown, each with
 * its key. Show then reads the save through those keys and refreshes what Init built, so it can
 * run again after each change.
 */
namespace Brindlemoor.Game;

/// <summary>One of the heroes or outfits that a collection asks for, as pictures and words tell of it.</summary>
readonly record struct CollectionThing(string Picture, string Name, string Where, int Distance = 0, string Sign = "")
{
    /// <summary>
    /// The "is var source" test holds for whatever Of returns; it only gives the result a name.
    /// Outfits set no Distance, so theirs stays 0.
    /// </summary>
    public static CollectionThing Of(LootData thing) => thing.Data switch
    {
        HeroFragmentData hero when HeroSource.Of(hero.Hero) is var source => new($"Hero/{hero.Hero}", Localisation.Get($"Hero_Name/{hero.Hero}"), source.Where, source.Distance, source.Sign),
        SkinHeroData outfit when DataManager.Base.SkinHero.GetSkinHero(outfit.HeroId, outfit.SkinId, out var skin) =>
            new($"Hero/{outfit.HeroId}_{outfit.SkinId}", Localisation.Get("Skin_Name/" + skin!.SkinName, Localisation.Get($"Hero_Name/{outfit.HeroId}")), UIHeroSkinNormal.WayTo(skin)),
        SkinVillagerData outfit when DataManager.Base.SkinVillager.GetDataSkin(outfit.SkinId, out var skin) =>
            new($"SkinVillageAvatar/{outfit.SkinId}", Localisation.Get($"Skin_Name/Villager{outfit.SkinId}"), ItemCollectSkinVillage.WayTo(skin!)),
        _ => default,
    };
}

/// <summary>A collection in the list: who is there, who comes next and where he is, and what all of them pay.</summary>
public sealed partial class UIAchievementsItem : MonoEntity
{
    internal Label _txtName = null!, _txtProgress = null!, _txtNext = null!;
    internal ProgressBar _progress = null!;
    internal UIReward _reward = null!;
    internal SceneObject _faces = null!, _new = null!, _claimed = null!;
    internal Image _folk = null!, _face = null!, _sign = null!;
    internal SceneObject _wanted = null!, _pays = null!, _next = null!;
    LayoutElement _head = null!, _words = null!;
    bool _isAlone;
    /// <summary>
    /// Key ties a face to its entry in the save. Lock is null where Face made no lock picture, and
    /// Show then darkens the face another way.
    /// </summary>
    readonly List<(Image Picture, SceneObject Mark, SceneObject New, SceneObject? Lock, string Key)> _shown = [];

    public AchievementsEntity Entity { get; private set; } = null!;
    AchievementsCollectSave Save => Entity.Save!;

    public void Init(AchievementsEntity collection)
    {
        Entity = collection;
        // A collection that is the only one shown of its kind writes names at its faces.
        _isAlone = DataManager.Base.Achievements.Shown(collection is AchievementsHeroEntity).Count == 1;
        _txtName.Text = NameOf(collection);
        _folk.Sprite = Sprites.Find(collection is AchievementsHeroEntity folk ? $"HeroBattleFaction/{folk.Faction}" : "FeatureUnlockIcon/VILLAGER");
        _reward.Set([collection.Reward]);
        foreach (var thing in collection.Collect)
        {
            var shown = CollectionThing.Of(thing);
            _faces.With(Face(shown.Picture, _isAlone ? shown.Name : "", out var picture, out var mark, out var news, out var sign));
            _shown.Add((picture, mark, news, sign, AchievementsEntity.KeyOf(thing)));
        }
        Shape();
    }

    public void Show()
    {
        var save = Save;
        var missing = Entity.Collect.FindAll(thing => save.Item[AchievementsEntity.KeyOf(thing)].IsLock);
        // The nearest one missing; on a tie the first in the collection's order wins, so distances
        // 3, 1, 1 give the second. Null once nobody is missing.
        var next = missing.MinBy(static thing => CollectionThing.Of(thing).Distance);
        foreach (var (picture, mark, news, sign, key) in _shown)
        {
            var isMissing = save.Item[key].IsLock;
            if (sign is null) Moonlight.Set(picture, isMissing);
            else (picture.Color, sign.Active) = (isMissing ? Locked : Color.White, isMissing);
            // Who is asked to look sees at whom.
            news.Active = !save.IsClaimed && save.Item[key].HasConfirm;
            mark.Active = next is not null && key == AchievementsEntity.KeyOf(next);
        }
        var have = save.Item.Values.Count(static item => !item.IsLock);
        _txtProgress.Text = $"{have}/{save.Item.Count}";
        // An empty collection counts as full, which avoids 0/0. The cast keeps the fraction: 3 of
        // 4 gives 0.75, not 0.
        _progress.Value = save.Item.Count == 0 ? 1 : (float)have / save.Item.Count;
        _new.Active = save.HasNews;
        _claimed.Active = save.IsClaimed;
        // Null here means complete. The type is a struct, so without the nullable a default value
        // would pass for somebody wanted.
        CollectionThing? wanted = next is null ? null : CollectionThing.Of(next);
        _face.Sprite = wanted is { Picture: var face } ? Sprites.Find(face) : _folk.Sprite;
        _sign.Sprite = wanted is { Sign: { Length: > 0 } way } ? Sprites.Find(way) : null;
        // Asks for the sprite, not its path, so a picture that wasn't found is hidden too.
        _sign.Color = _sign.Sprite is null ? Color.Clear : Color.White;
        _txtNext.Text = wanted is { } thing ? Localisation.Get("Achievements/Missing", thing.Name) + (IsFolk ? "\n" : ". ") + thing.Where
            : Localisation.Get(save.IsClaimed ? "Achievements/Collect_Claimed" : "Achievements/Complete");
    }

    public void OnClick() => GameScene.Instance?.Show<UIAchievementsInfo>(Entity);

    /// <summary>
    /// Heroes and outfits have separate texts, so both kinds may use the same Id: 3 gives
    /// HeroCollect_3 or SkinCollect_3.
    /// </summary>
    internal static string NameOf(AchievementsEntity collection) =>
        Localisation.Get($"Achievements/{(collection is AchievementsHeroEntity ? "HeroCollect" : "SkinCollect")}_{collection.Id}");
}
