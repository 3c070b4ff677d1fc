namespace Brindlemoor.Game;

/// <summary>
/// The Hidden Garden. All friends are there from the first day, asleep under the snow; whoever has been won wakes and stays awake.
/// A tap opens the list of them.
/// </summary>
public sealed class GardenConstruction : BaseConstruction
{
    /// <summary>The number of the first friend; each has the stand of his own number.</summary>
    internal const int First = 100;
    const float Zoom = 9.4f;

    [Authored] internal HeroConstruction _hero = null!;
    /// <summary>The friends asleep, by their stand.</summary>
    internal SceneObject[] _sleepers = [];
    SOGardenHeroCollect _soGardenHeroCollect = null!;
    Event<int> _evtCollectHero = null!;
    bool _isPreview;

    public override void Enter()
    {
        base.Enter();
        foreach (var (id, friend) in _soGardenHeroCollect.Heroes)
            if (friend.HeroSave is { IsCollected: true }) Wake(id);
        Hear(_evtCollectHero, OnCollectHero);
    }

    /// <summary>Shows all of them.</summary>
    public void Look(Vector3 offset = default) => FocusConstruction.Focus(GetFocusPosition + offset, Zoom);

    public override void Click()
    {
        Look();
        GameScene.Instance?.Show<UIMysticGarden>();
    }

    /// <summary>Wakes some friends for a moment, so that the player sees what he could have. Nobody needs that who has won one.</summary>
    public void PreviewHero()
    {
        if (_hero.Count != 0) return;
        _isPreview = true;
        foreach (var id in DataManager.Live.Config.Tutorial_HeroGarden) Wake(id)?.Shared.SetShared(SharedKey.Float, 0f);
    }

    /// <summary>They go back to sleep, but for those who have been won meanwhile.</summary>
    public void DisablePreviewHero()
    {
        if (!_isPreview) return;
        _isPreview = false;
        foreach (var id in DataManager.Live.Config.Tutorial_HeroGarden)
        {
            _hero.Actors(id - First)?.Shared.Removed(SharedKey.Float);
            if (!_soGardenHeroCollect.Heroes.TryGetValue(id, out var friend) || friend.HeroSave is { IsCollected: true }) continue;
            _hero.DespawnHero(id - First);
            _sleepers[id - First].Active = true;
        }
    }

    void OnCollectHero(int id)
    {
        if (_soGardenHeroCollect.Heroes.ContainsKey(id)) Wake(id);
    }

    /// <summary>None when he is awake, or has no stand.</summary>
    HeroActor? Wake(int id)
    {
        var stand = id - First;
        if (stand < 0 || stand >= _sleepers.Length || _hero.SpawnHero(stand, id) is not { } friend) return null;
        _sleepers[stand].Active = false;
        friend.Enter();
        return friend;
    }
}
