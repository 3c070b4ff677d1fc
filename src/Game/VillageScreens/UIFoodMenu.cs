/// <summary>What the canteen can cook, and how good its hero has to become for more.</summary>
public sealed partial class UIFoodMenu : UIView
{
    Event<int> _evtLevelUpHero = null!;
    internal UIMeal[] _meals = [];
    /// <summary>What is seen of the room, and on its table.</summary>
    internal Image _kitchen = null!;
    internal Image[] _served = [];
    internal ProgressBar _slider = null!;
    /// <summary>The way to that level, as long as he can rise.</summary>
    internal SceneObject _rise = null!;
    internal Label _txtRise = null!;
    /// <summary>While he can't rise: what the next level brings, or why there is none.</summary>
    internal Label _txtBest = null!;
    internal SceneObject _foot = null!;
    internal UIHero _cook = null!;
    internal SceneObject _says = null!;
    internal Label _txtSays = null!;
    internal UIUpgradeHeroInMain _uiUpgradeHeroInMain = null!;
    CanteenConstruction _canteen = null!;

    public override void Show(object? data)
    {
        // Whoever opens it by its name means the only one.
        if ((data ?? SOConstruction.Instance?.GetOnly(ConstructionType.Canteen)) is not CanteenConstruction { HasMenu: true } canteen) return;
        _canteen = canteen;
        base.Show(data);
        ShowMeals();
        _uiUpgradeHeroInMain.Set(_canteen);
        ShowCook();
        UpdateSlider();
        Hear(_evtLevelUpHero, OnLevelUpHero);
    }

    /// <summary>Behind the table stands who cooks; until then the kitchen waits.</summary>
    void ShowCook()
    {
        _kitchen.Sprite = Sprites.Find("Room", SOTemperatureTime.IsNight(DataManager.Save.TimeModel.Model!.TotalMinutes) ? "Kitchen_Night" : "Kitchen");
        var isHere = _canteen.Data.Hero.HeroSave is { IsCollected: true };
        _cook.Object.Active = _says.Active = isHere;
        if (!isHere) return;
        _cook.Load(_canteen.Entity.Hero);
        _cook.Fit("Idle", largest: 3.1f, high: 300, wide: 460);
        _txtSays.Text = Localisation.Get($"Hero_Desc/{_canteen.Entity.Hero}");
    }

    void OnLevelUpHero(int hero)
    {
        if (hero != _canteen.Entity.Hero) return;
        ShowMeals();
        UpdateSlider();
    }

    /// <summary>All are told of in the same room.</summary>
    void ShowMeals()
    {
        foreach (var meal in _meals) meal.Set(_canteen);
        foreach (var dish in _served)
        {
            var served = dish.Sprite = UIMeal.PictureOf(_canteen, _canteen.ServedMeal)!;
            dish.Object.Size(Portion, Portion * served.Size.Y / served.Size.X);
        }
        var isBrief = Array.TrueForAll(_meals, static meal => meal._txtHeroLvRequirement.Text.Length == 0);
        foreach (var meal in _meals) meal._shape(isBrief);
    }

    void UpdateSlider()
    {
        var level = _canteen.Data.Hero.HeroSave?.Level ?? 0;
        var offers = DataManager.Base.Map.Data.FoodOffer!.Dictionary;
        int[] steps = [.. offers.Values.Select(static offer => offer.HeroLevelRequire)];
        // Who isn't here yet has no way behind him, and who cooks the best has none before him.
        var isHere = _canteen.Data.Hero.HeroSave is { IsCollected: true };
        _slider.Object.Active = isHere && Array.Exists(steps, step => step > level);
        // Without that way the cook stands in the middle of its room, and alone there is nothing more to tell of him.
        var isBest = isHere && !_slider.Object.Active;
        _foot.Rect.AnchoredPosition = _slider.Object.Active ? default : isBest ? new(Aside, Near) : new(0, Lone);
        _content.Find("Window")!.Rect.Size = _content.Find("Window")!.Rect.Size with { Y = isBest ? Height - Near : Height };
        _txtBest.Text = isHere ? "" : Localisation.Get("Meal/NoCook", Localisation.Get($"Hero_Name/{_canteen.Entity.Hero}"));
        _rise.Active = _slider.Object.Active && HeroQuestions.LevelUp(_canteen.Data.Hero);
        _txtBest.Object.Active = !_rise.Active;
        if (!_slider.Object.Active) return;
        _txtRise.Text = Localisation.Get("Hero/CanRise", Localisation.Get($"Hero_Name/{_canteen.Entity.Hero}"));
        var (meal, next) = offers.Where(offer => offer.Value.HeroLevelRequire > level).MinBy(static offer => offer.Value.HeroLevelRequire);
        _txtBest.Text = Localisation.Get("Machine/Step", next.HeroLevelRequire + 1, Localisation.Get($"{meal}"));
        // Below each meal that he cooks it is full.
        _slider.Value = (1 + (steps.Length - 1) * Share(level, steps)) / steps.Length;
    }

    /// <summary>How far a level is on the way through all meals; each takes the same part of the way.</summary>
    internal static float Share(int level, IReadOnlyList<int> requires)
    {
        for (var i = 0; i + 1 < requires.Count; i++)
        {
            var from = Math.Max(requires[i], 0);
            if (level < requires[i + 1]) return (i + (float)(level - from) / (requires[i + 1] - from)) / (requires.Count - 1);
        }
        return requires.Count > 1 ? 1 : 0;
    }
}

/// <summary>One meal of the menu.</summary>
public sealed class UIMeal : MonoEntity
{
    internal MealType _type;
    internal Image _mealIcon = null!, _servedStatus = null!, _ground = null!, _ribbon = null!;
    internal Label _mealFilling = null!, _txtHeroLvRequirement = null!, _txtServed = null!;
    /// <summary>Fits it to whether it is today's, and to whether of all of them there is little to tell.</summary>
    internal Action<bool> _shape = null!;
    const float HintWidth = 420;

    /// <summary>It is today's meal.</summary>
    public bool IsServed { get; private set; }

    public void Set(CanteenConstruction canteen)
    {
        // A map may offer fewer meals than there are.
        var isOffered = DataManager.Base.Map.Data.FoodOffer!.Dictionary.TryGetValue(_type, out var offer);
        Object.Active = isOffered;
        if (!isOffered) return;
        _mealIcon.Sprite = PictureOf(canteen, _type);
        _mealFilling.Text = Localisation.Get("Meal/Full", FilledFor(canteen.Data.GetBaseStat(StatType.Hungry) + offer!.OfferHungryBonus).Show());
        // Today's meal is the large one; the others are the steps before and after it.
        var step = Math.Sign(_type.CompareTo(canteen.ServedMeal));
        IsServed = step == 0;
        (_ground.Sprite, _ribbon.Object.Active) = (Sprites.Find(IsServed ? "Kit/Well_On" : "Kit/Well"), IsServed);
        _servedStatus.Sprite = Sprites.Find("MealServedStatus", $"{step}");
        // Ticks would look as if one could choose.
        _servedStatus.Object.Active = step > 0;
        var cook = Localisation.Get($"Hero_Name/{canteen.Entity.Hero}");
        _txtHeroLvRequirement.Text = step > 0 ? Localisation.Get("HeroLevelRequire", offer.HeroLevelRequire + 1, cook) : "";
        _txtServed.Text = canteen.Actors.Count == 0 ? Localisation.Get("Meal/Waits")
            : canteen.Data.GetSupply(1).Find(static part => !part.IsEnough()) is { } missing ? Localisation.Get("Bubble/Missing", missing.Type.ToNameText())
            : Localisation.Get("Meal/Served");
    }

    internal static Sprite? PictureOf(CanteenConstruction canteen, MealType meal) => Sprites.Find(canteen.Food.ToString(), $"{(int)meal}");

    /// <summary>After so much work he is as hungry as before: as long as the player waits for it, in whole minutes.</summary>
    static TimeSpan FilledFor(double filling) =>
        TimeSpan.FromMinutes(Math.Round(filling / 100 / DataManager.Base.Stat.Entities[StatType.Hungry].WorkingLossy * DataManager.Live.Config.Time_SecondsGameMinutesInGame / 60));

    internal void OnClick() => GameScene.Instance?.View<UIHint>()?.ShowText(Transform.Position, Localisation.Get($"{_type}Desc"), HintWidth);
}
