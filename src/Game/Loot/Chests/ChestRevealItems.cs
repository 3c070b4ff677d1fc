namespace Brindlemoor.Game;

/// <summary>
/// How a card tells what it gave: the line slides in, then the player's number runs up from what it was before the chest. The
/// next card ends it at once.
/// </summary>
sealed class CountUp : MonoEntity
{
    const float Slide = 100, SlideSeconds = 0.5f, CountSeconds = 0.3f;

    internal RectTransform _objMove = null!;
    internal Label _txtCount = null!;
    /// <summary>Fills up to what the next step needs; none where there is no next step.</summary>
    internal ProgressBar? _progress;
    /// <summary>Says what is counted, where the card's picture is of somebody and not of that.</summary>
    internal string? _term;
    Event _evtOpenChestNew = null!;
    Sequence? _sequence;
    Action? _end;
    Vector2? _positionRoot;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Hear(_evtOpenChestNew, Finish);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Finish();
    }

    /// <summary>Where a next step needs so many, the number stands over that.</summary>
    public void Start(double from, double to, double? need = null, float wait = 0)
    {
        Finish();
        var root = _positionRoot ??= _objMove.AnchoredPosition;
        _objMove.AnchoredPosition = root + new Vector2(Slide, 0);
        void Write(double value) => Show(value, need);
        Write(from);
        _end = () =>
        {
            _objMove.AnchoredPosition = root;
            Write(to);
        };
        _sequence = Tweens.Sequence(_objMove.Object);
        _sequence.Append(_objMove.TweenAnchored(root, SlideSeconds).SetEase(Ease.OutBack)).AppendWait(wait).Append(Tweens.Value(from, to, CountSeconds, Write));
    }

    void Show(double value, double? need)
    {
        var count = need is { } next ? $"{value.ShowInt()}/{next.ShowInt()}" : value.ShowInt();
        _txtCount.Text = _term is { } term ? Localisation.Get(term, count) : count;
        if (_progress != null) _progress.SetValue(need is not { } full ? 1 : full <= 0 ? 0 : (float)Math.Min(value / full, 1), true);
    }

    void Finish()
    {
        _sequence?.Kill();
        _end?.Invoke();
        _end = null;
    }
}

/// <summary>A good from a chest.</summary>
public sealed class UIMaterialItemChest : UIMaterialItem
{
    const float Wait = 0.2f;
    internal readonly CountUp Count = new();

    public override void Set(MaterialData data)
    {
        base.Set(data);
        var before = data.Save.Clone();
        before.Subtract(data.Value, true);
        Count.Start(before.Value, data.Save.Value, wait: Wait);
    }
}

/// <summary>Fragments of a hero from a chest, and how many the next star needs.</summary>
public sealed class UIHeroFragmentItemChest : UIHeroFragmentChestItem
{
    internal readonly CountUp Count = new();

    public override void Set(HeroFragmentData data)
    {
        base.Set(data);
        if (Save is not { } save) return;
        TellPieces(data, Localisation.Get($"Hero_Name/{data.Hero}"));
        // Whoever sleeps is woken before he has stars.
        double? need = !save.IsCollected && save.Entity.Craft > 0 ? save.Entity.Craft
            : save.IsReachedStarCapacity ? null : DataManager.Base.StarUp.Dictionary[RemoteEventType.None][save.Rarity][save.Star].FragmentRequirement;
        Count.Start(Math.Max(0, save.Fragment - data.Value), save.Fragment, need);
    }

    /// <summary>A number on somebody's picture isn't so many of him, and of those that brought him one is missing.</summary>
    void TellPieces(HeroFragmentData data, string name)
    {
        if (!HasJoined(data)) SetName(data.Value == 1 ? "Battle/Fragment" : "Battle/Fragments", name);
        else if (data.Value > 1) SetName("Hero/WokenByOne", name, data.Value - 1);
        else SetName("Battle/Joins", name);
    }
}

/// <summary>Fragments of a hero of the side village, and how many the next level needs.</summary>
public sealed class UIAutoHeroFragmentItemChest : UIAutoHeroFragmentItem
{
    internal readonly CountUp Count = new();

    public override void Set(AutoHeroFragmentData data)
    {
        base.Set(data);
        if (_save is not { } save) return;
        var levels = DataManager.Base.LevelUp.GetEntity(DataManager.Save.RemoteEvent.Data.Type, save.Rarity, save.Id);
        double? need = save is { IsReachedStarCapacity: true, IsReachedLevelCapacity: true } ? null : levels[save.Level].AutoHeroFragmentRequirement;
        var before = save.Fragment - data.Value;
        Count.Start(before < 0 ? save.Fragment : before, save.Fragment, need);
    }
}

/// <summary>Fragments of a building from a chest, and how many its next tier needs.</summary>
public sealed class UIConstructionFragmentChestItem : UIConstructionFragmentItem
{
    internal readonly CountUp Count = new();
    SOConstruction _soConstruction = null!;

    public override void Set(ConstructionFragmentData data)
    {
        base.Set(data);
        if (data.Save is not { } save) return;
        double? need = _soConstruction.Get(data.Construction)?.UpgradeTier?.FragmentRequire?.Value;
        Count.Start(save.Value - data.Value, save.Value, need);
    }
}
