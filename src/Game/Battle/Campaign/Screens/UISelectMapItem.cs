namespace Brindlemoor.Game;

/// <summary>How far the player is with a fight of the campaign.</summary>
public enum SelectMapItemStatus { None = 0, Lock = 1, Doing = 2, Passed = 3 }

/// <summary>A fight on the map of its land.</summary>
public class UISelectMapItem : MonoEntity
{
    /// <summary>Beside the way into the fight what it pays stands in one row, as large as there is room.</summary>
    const float HintRoom = 656, WideHintRoom = 560, LargestHint = 0.76f;
    const int MostHinted = 4;
    /// <summary>Somebody new is worth more than all that lies beside him.</summary>
    const float Somebody = 1.2f, Something = 0.88f;

    internal EnemyType _enemyType;
    /// <summary>The one that comes next is larger than those that are passed or closed.</summary>
    internal float _size, _next;
    internal Label _textName = null!;
    /// <summary>On a face: the others tell it by their colour.</summary>
    internal SceneObject? _objLock;
    internal SceneObject _objTick = null!, _here = null!;
    /// <summary>The strongest enemy, where his face is shown.</summary>
    internal Image? _face;
    internal SceneObject? _treasure;
    internal ScaleMotion _pulse = null!;
    SOGardenStat _soGardenStat = null!;
    protected BattleLevelEntity _levelEntity = null!;
    bool _isLoadScene, _isHint;

    public EnemyType EnemyType => _enemyType;
    public SelectMapItemStatus Status { get; private set; }

    public virtual void Init(BattleLevelEntity entity)
    {
        _levelEntity = entity;
        _textName.Text = $"{entity.Level + 1}";
        (_isLoadScene, _isHint) = (false, false);
        if (entity.Level == 0) TutorialManager.Instance.RegisterNext(Lesson.FirstBattle, 2, Raycast);
    }

    public virtual void Enter()
    {
        SetStatus();
        Object.Rect.Size = new(Status == SelectMapItemStatus.Doing ? _next : _size);
        if (Status == SelectMapItemStatus.Doing) _pulse.Enter();
        else _pulse.ForceSize();
        if (_face is not { } face) return;
        // A boss stands alone or before his people.
        face.Sprite = _levelEntity.ListCompetitor is [var first, ..] ? Sprites.Find("BattleEnemyAvatar", $"{first.EnemyId}") : null;
        // What he guards is what one is on the way for.
        _treasure!.Active = Status != SelectMapItemStatus.Passed;
    }

    public virtual void Exit()
    {
        _pulse.Clear();
        ClearHint();
    }

    public SelectMapItemStatus GetStatus()
    {
        var save = DataManager.Save.BattleMap;
        var order = (_levelEntity.MapId, _levelEntity.Level).CompareTo((save.Map, save.Level));
        return order > 0 ? SelectMapItemStatus.Lock : order < 0 ? SelectMapItemStatus.Passed : SelectMapItemStatus.Doing;
    }

    public void SetStatus()
    {
        Status = GetStatus();
        if (_objLock is { } closed) closed.Active = Status == SelectMapItemStatus.Lock;
        _objTick.Active = Status == SelectMapItemStatus.Passed;
        _here.Active = Status == SelectMapItemStatus.Doing;
    }

    /// <summary>Tells the best of what the next fight pays, for as long as the map is open.</summary>
    /// <param name="place">Where it is told: at the fight itself it would hide the road.</param>
    public UIHintItem? Hint(SceneObject place)
    {
        if (Status != SelectMapItemStatus.Doing) return null;
        // Somebody is worth more than anything.
        List<LootData> rewards = [.. FightRewards.Of(_levelEntity, _soGardenStat).AfterCheckShow().OrderByDescending(static reward => reward.Data is HeroFragmentData)];
        var hint = GameScene.Instance?.View<UIHint>()?.ShowRewardPlate(place.Transform.Position, [.. rewards.Take(MostHinted)], $"<size=110%>{Promise(rewards)}</size>");
        if (hint != null)
        {
            foreach (var hero in hint._reward.ListItems.OfType<UIHeroFragmentItem>()) hero.ShowIfJoins();
            if (hint._reward.ListItems.Any(static one => one is UIHeroFragmentItem { Joins: true }))
                foreach (var one in hint._reward.ListItems) one.Transform.LocalScale = new(one is UIHeroFragmentItem { Joins: true } ? Somebody : Something);
            var size = WidePage.Scale * Math.Min(LargestHint, (WidePage.IsWide ? WideHintRoom : HintRoom) / hint.Box.Size.X);
            hint.Transform.LocalScale = new(size, size, 1);
            // So small it needn't step aside from the window's edge.
            hint.Box.AnchoredPosition = hint.Box.AnchoredPosition with { X = 0 };
            hint._pointer.Active = false;
        }
        _isHint = true;
        return hint;
    }

    public void Click()
    {
        if (_isLoadScene) return;
        if (Status != SelectMapItemStatus.Doing)
        {
            GameScene.Instance?.View<UIToast>()?.ShowI2(Status == SelectMapItemStatus.Lock ? "Lock" : "Passed");
            return;
        }
        ClearHint();
        _isLoadScene = true;
        MonoScene.Instance.Leave(SceneNames.Battle);
    }

    public void Raycast() => Manager.UI?.ShowLock(LockType.Black).ShowRaycast(Object).ShowHand(Object, new(0, -30, 0));

    /// <summary>Which fight pays it. Some are for somebody who then stays.</summary>
    string Promise(List<LootData> rewards) =>
        rewards.Select(static reward => reward.Data).OfType<HeroFragmentData>()
            .FirstOrDefault(static hero => DataManager.Save.HeroNormal.Dictionary.GetValueOrDefault(hero.Hero) is { IsCollected: false }) is { } joins
            ? Localisation.Get("Battle/WinJoins", _levelEntity.Level + 1, Localisation.Get(DataManager.Save.HeroNormal.Dictionary[joins.Hero].Entity.Craft > 0
                ? "Battle/HeroPieces" : "Battle/Joins", Localisation.Get($"Hero_Name/{joins.Hero}"))) : Localisation.Get("Battle/WinNumber", _levelEntity.Level + 1);

    void ClearHint()
    {
        if (_isHint) GameScene.Instance?.View<UIHint>()?.ClearHintAlways();
        _isHint = false;
    }
}

/// <summary>One of the many fights without a face: its colour tells how far the player is.</summary>
public sealed class UISelectMapItemNormal : UISelectMapItem
{
    internal Image _imageIcon = null!;
    internal Sprite? _spriteNormal, _spriteLock, _spriteDoing;

    public override void Enter()
    {
        base.Enter();
        _imageIcon.Sprite = Status switch
        {
            SelectMapItemStatus.Lock => _spriteLock,
            SelectMapItemStatus.Doing => _spriteDoing,
            _ => _spriteNormal,
        };
    }
}
