namespace Brindlemoor.Game;

/// <summary>Fragments of the hero whose page is open.</summary>
public sealed class UIFixHeroFragment : MonoEntity
{
    [Asset("evtSelectHeroId")] Event<int> _evtSelectHero = null!;
    Event<int> _evtCollectHero = null!;
    internal UIHeroFragmentItem _fragmentItem = null!;

    public void OnClick()
    {
        if ((Lack() is not { } lack || !GetMore.Open(new DataGetMore(TypeGetMore.NotEnoughHeroFragment, lack))) && ShopQuestions.IsOpen) UIMarket.Open(MarketStatus.Chest);
    }

    /// <summary>What a legend needs for its next step; fragments of others are sold.</summary>
    HeroFragmentData? Lack()
    {
        if (DataManager.Live.Local.Mode != GameMode.Normal || _fragmentItem.Save is not { Rarity: Rarity.Legend, IsReachedStarCapacity: false } hero) return null;
        var stars = DataManager.Base.StarUp.Dictionary[RemoteEventType.None][hero.Rarity];
        return new HeroFragmentData { Hero = hero.Id, Rarity = hero.Rarity, Value = hero.IsCollected ? stars[hero.Star].FragmentRequirement : hero.Entity.Craft };
    }

    void OnSelect(int hero) => _fragmentItem.Set(new HeroFragmentData { Hero = hero, Rarity = DataManager.Base.Hero.Data[RemoteEventType.None][hero].Rarity });

    void OnCollect(int hero)
    {
        if (_fragmentItem.Data?.Hero == hero) _fragmentItem.UpdateData();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Hear(_evtSelectHero, OnSelect);
        Hear(_evtCollectHero, OnCollect);
        Hear<int>(EventID.ChangeHeroFragment, OnCollect);
        // A star may have been paid for on a page that covered it.
        _fragmentItem.UpdateData();
    }
}

/// <summary>What pays for evolving buildings, and how much money a minute brings.</summary>
public sealed class UIFixBaseDuring : MonoEntity
{
    static MaterialMinuteData Minute => new() { Type = MaterialType.Cash, Value = 1 };

    internal Label txtValue = null!, txtSpeed = null!;
    readonly TickData _tick = new(Segment.Update, 0.5f);

    void Set()
    {
        txtValue.Text = DataManager.Save.BaseDuring.Data.Value.Show();
        txtSpeed.Text = $"+{Minute.ToMaterialData().Value.ShowInt()}{Localisation.Get("PerMinute")}";
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        _tick.Action = Set;
        _tick.Register();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        _tick.UnRegister();
    }
}

/// <summary>Explains the side village. It draws the eye until the player has looked once.</summary>
public sealed class UISuggestUniverse : MonoEntity
{
    internal ScaleMotion _motion = null!;
    internal UIEffectShiny _shiny = null!;

    public void OnClick()
    {
        var map = DataManager.Save.MapUniverse;
        if (map.SuggestShowIn4)
        {
            map.SetSuggestShowIn4(false);
            _motion.ForceSize();
            Calm();
        }
        GameScene.Open("UIInfoUniverse");
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        if (!DataManager.Save.MapUniverse.SuggestShowIn4) return;
        _motion.Enter();
        _shiny.Enter();
    }

    void Calm()
    {
        _motion.Clear();
        _shiny.Clear();
    }
}
