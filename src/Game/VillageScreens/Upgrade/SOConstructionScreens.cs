namespace Brindlemoor.Game;

/// <summary>
/// Makes the parts of the upgrade screen while the village loads, so that the first tap on a building doesn't wait for them, and calls out
/// over a building what has just been finished.
/// </summary>
public sealed class SOConstructionScreens : SOEntity
{
    /// <summary>Most buildings have two machines.</summary>
    static readonly string[] Parts =
        ["UI/UpgradeConstruction/Normal", "UI/UpgradePanel/Normal", "UI/UpgradeItem/Normal", "UI/UpgradeItem/Normal", "UI/UpgradeTier/Normal"];

    /// <summary>Seconds in which a new fire is looked at.</summary>
    const float Feast = 3;
    /// <summary>Seconds after a touch in which the player is about something.</summary>
    const double Busy = 2;
    /// <summary>What stands farther out than this share of the view isn't noticed.</summary>
    const float Noticed = 0.36f;

    SOConstruction _buildings = null!;
    SOTemperatureTime _night = null!;
    Event<int> evtBuildDoneConstruction = null!, evtUpgradeConstruction = null!, evtUpgradeDoneConstruction = null!;
    /// <summary>What was promised when a tier was paid: of what better machines make meanwhile it is a smaller part.</summary>
    readonly Dictionary<int, string> _promised = [];
    readonly TickData _tick = new(Segment.Update, 0.5f);
    readonly NewsAfterTalk _news = new();
    /// <summary>The fire that the player has last seen. It may be finished while he fights elsewhere.</summary>
    static readonly RunStatic<(int Map, int Tier)?> Seen = new();
    bool _isRaised;

    public override void Enter()
    {
        base.Enter();
        Hear(evtBuildDoneConstruction, OnBuilt);
        Hear(evtUpgradeConstruction, Promise);
        Hear(evtUpgradeDoneConstruction, OnRaised);
        _tick.Action = CallFire;
        _isRaised = false;
        _tick.Register();
        if (GameScene.Instance is not { } scene) return;
        scene.View<UIUpgradeConstruction>(isShow: false);
        var made = Array.ConvertAll(Parts, part => Pool.Shared.Spawn(Templates.Find(part)!, scene.PosPopup));
        foreach (var part in made) Pool.Shared.Despawn(part);
    }

    public override void Exit()
    {
        base.Exit();
        _tick.UnRegister();
        _news.Clear();
        _promised.Clear();
    }

    void Promise(int id)
    {
        if (_buildings.Get(id) is { UpgradeTier.Entity.Bonus.Data: StatData gain } building) _promised[id] = GainWords.OfTier(building, gain);
    }

    /// <summary>He has just touched something where he looks: his next tap must not find something else there.</summary>
    static bool IsLookingAround => Time.RealNow - Taps.Shared.TouchedAt <= Busy;

    /// <summary>Who sent the builders sees what they have built.</summary>
    static void Show(BaseConstruction building)
    {
        if (!IsAtSheet && IsElsewhere(building) && !IsLookingAround) building.Visit();
    }

    void OnBuilt(int id)
    {
        if (IsVillageSeen && _buildings.Get(id) is { } building) Show(building);
        _news.Add(() => Call(id, static building => Localisation.Get("Call/Built", BuildText.Name(building.Entity)), Empty));
    }

    /// <summary>Somebody built a workshop, and found out by chance that it stood empty.</summary>
    static string Empty(BaseConstruction built) =>
        DataManager.Save.Map.Id > 0 && built is BaseWorkingConstruction { Save.Tier: 0, Actors.Count: 0 } && NextJob.HasRoom(built) ? Localisation.Get("Call/Empty") : "";

    void OnRaised(int id)
    {
        if (_buildings.GetOnly(ConstructionType.Furnace) is not { } fire || fire.Save.Id != id)
        {
            CallTier(id);
            return;
        }
        // Until it is called out: its own news come later.
        if (DataManager.Save.Tutorial.CurTut == 0) fire.FeastUntil = Time.Now + Feast;
        _isRaised = true;
        _tick.Register();
    }

    /// <summary>Its last tier is the end of a long way.</summary>
    static bool IsComplete(BaseConstruction building) => building is FurnaceConstruction && building.Save.Tier >= building.Entity.Tier.Count;

    /// <summary>All of the village turns on the fire: whoever is led or reads something else, be it about another building, sees it afterwards.</summary>
    void CallFire()
    {
        if (!IsVillageSeen || DataManager.Save.Tutorial.CurTut != 0 || _buildings.GetOnly(ConstructionType.Furnace) is not { } fire
            || IsElsewhere(fire) && (IsAtSheet || IsLookingAround)) return;
        _tick.UnRegister();
        var (map, tier) = (DataManager.Save.Map.Id, fire.Save.Tier);
        var isNews = _isRaised || Seen.Value is { } seen && seen.Map == map && seen.Tier < tier;
        (Seen.Value, _isRaised) = ((map, tier), false);
        if (!isNews) return;
        Sound.Play(IsComplete(fire) ? "Win" : "Mission_Done");
        CallTier(fire.Save.Id);
    }

    /// <summary>Whoever raised it may have gone on to something else long ago.</summary>
    void CallTier(int id)
    {
        if (_buildings.Get(id) is not { } building || !IsVillageSeen) return;
        if (building is FurnaceConstruction) Gather(building);
        // What was raised without any work has nobody waiting for it.
        else if (_promised.ContainsKey(id)) Show(building);
        _news.Add(() => Call(id, Raised, Gain));

        static string Raised(BaseConstruction building) => IsComplete(building) ? Localisation.Get("Furnace/Complete")
            : building is FurnaceConstruction && Warmth.Prize(building.Save.Tier) is { } prize ? Localisation.Get("Call/Fire", building.Save.Tier + 1, prize)
            : Localisation.Get("Call/Tier", BuildText.Name(building.Entity), building.Save.Tier + 1);

        string Gain(BaseConstruction building)
        {
            var (isPromised, gain) = (_promised.Remove(id, out var promised), building.Entity.Tier.ElementAtOrDefault(building.Save.Tier - 1)?.Bonus?.Data as StatData);
            return building is FurnaceConstruction ? Warmer(building.Save) : gain is null ? ""
                : GainWords.Grew(building, gain) ?? (isPromised ? promised! : GainWords.Had(building, gain));
        }

        // Whoever isn't told of a new fuel wonders later where the old one is counted, and why the new one runs short. Nobody believes in a warmer village while the cold of the evening comes.
        string Warmer(ConstructionSave fire)
        {
            var (map, degrees) = (DataManager.Base.Map.Data, Warmth.ShowReached(fire));
            return map.FuelOf(fire.Tier).Type is var fuel && fuel != map.FuelOf(fire.Tier - 1).Type
                ? Localisation.Get("Call/NewFuel", degrees, fuel.ToNameText()) : Localisation.Get(_night.IsFalling ? "Call/WarmerNight" : "Call/Warmer", degrees);
        }
    }

    /// <summary>What concerns all of the village is called out over its fire.</summary>
    public static void Celebrate(BaseConstruction fire, string words, string more, float seconds, Action missed)
    {
        Gather(fire);
        GainToast.Celebrate(fire, words, more, seconds, missed);
    }

    /// <summary>The fire comes to the middle of the picture, unless somebody reads there.</summary>
    static void Gather(BaseConstruction fire)
    {
        if (!IsAtSheet) fire.Visit(isFeast: true);
    }

    static UIView? Final => GameScene.Instance?.GetEngine<FinalViewEngine>()?.Final;
    static bool IsAtSheet => Final is UIUpgradeConstruction or UIBuildConstruction;
    /// <summary>The building whose sheet is open.</summary>
    internal static BaseConstruction? Read => (Final as IConstructionScreen)?.Construction;
    internal static bool IsVillageSeen => IsAtSheet || Final is null or { IsPopup: false } && GameScene.Instance is not { IsChoosing: true };

    /// <summary>Or behind the counters.</summary>
    static bool IsElsewhere(BaseConstruction building) =>
        Camera.Main is { VisibleArea: var view } camera && Vector2.Abs(building.Transform.Position.XY() - view.Center) is var away
        && (away.X > Noticed * view.Width || away.Y > Noticed * view.Height || camera.WorldToScreen(new(0, building.Extent.Center.Y)).Y > SheetPlace.Free.Top);

    static bool IsBehindSheet(BaseConstruction building) => Camera.Main is { } camera && !SheetPlace.Free.Contains(camera.WorldToScreen(building.Transform.Position.XY()));

    /// <summary>Only where one sees the village: it would stand in the middle of any other window.</summary>
    void Call(int id, Func<BaseConstruction, string> words, Func<BaseConstruction, string> more)
    {
        if (!IsVillageSeen || _buildings.Get(id) is not { } building) return;
        // Whoever reads about another building only hears of it.
        if (IsAtSheet && (IsElsewhere(building) || IsBehindSheet(building)))
            GameScene.Instance!.View<UIToast>()?.Show($"{words(building)} {Empty(building)}".TrimEnd(), ToastType.MissionComplete);
        else GainToast.Celebrate(building, words(building), more(building));
    }
}
