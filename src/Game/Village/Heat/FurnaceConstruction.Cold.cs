namespace Brindlemoor.Game;

// A hot fire that is wanted against the cold burns in cold hours only.
partial class FurnaceConstruction
{
    /// <summary>Whoever has so many times what a warm night burns doesn't feel the price.</summary>
    const double Hoard = 12;
    /// <summary>The same for whoever wants it hot: what he burns tonight leaves him enough to build with.</summary>
    const double Spared = 8;
    /// <summary>In the village's minutes: whoever has paid for a warmer fire feels its full heat for so long, cold or not.</summary>
    const int Enjoyed = 6 * 60;
    /// <summary>In the same: whoever lights it sees it burn for so long, though nobody needs it yet.</summary>
    const int Seen = 60;
    /// <summary>In the same: a hot fire isn't let fall for so short a time before the cold.</summary>
    const int Eve = 3 * 60;

    /// <summary>When that is over.</summary>
    internal double EnjoyedUntil { get; set; }

    /// <summary>Of these fires one is always chosen: a hot one stays so while it burns low because nobody is cold.</summary>
    public FurnaceType Chosen => FurnaceSave is { State: FurnaceType.Normal, StaysHot: true } ? FurnaceType.Boost : FurnaceSave.State;

    /// <summary>What the hot fire would bring while it burns low.</summary>
    public HotGain Missed => WorkAt(WarmthWith(FurnaceType.Normal, _temperature)) >= 1 ? HotGain.None : GainOfHotFire(_temperature);

    /// <summary>The fire on a calm day at work.</summary>
    public FurnaceType FireByDay => FurnaceSave.State == FurnaceType.Off || IsSteady(FurnaceSave.State) ? FurnaceSave.State
        : FurnaceSave.StaysHot && Serves(_soTimeModel.Morning, CalmWith(FurnaceType.Normal, 0), CalmWith(FurnaceType.Boost, 0)) ? FurnaceType.Boost : FurnaceType.Normal;

    /// <summary>How many times as much is made and used up on a calm day. Night and storms last only while somebody is in the village: work done without him knows neither.</summary>
    public double Calm => WorkAt(CalmWith(FireByDay, 0)) / _temperature.GetStat(StatType.Profit);

    /// <summary>There is so much fuel that people may sleep in the warmth.</summary>
    public bool WarmsSleep
    {
        get
        {
            var (plain, hot) = (Supply(FurnaceType.Normal), Supply(FurnaceType.Boost));
            return plain.Save.Value >= (FurnaceSave.StaysHot ? Spared : Hoard) * (hot.Value - plain.Value) * SecondsOfMinute * MinuteLength * _soTimeModel.Morning;
        }
    }

    /// <summary>The village would lose work by the cold, and a hot fire keeps it from that.</summary>
    public bool IsWanted => Serves(Now, CalmWith(FurnaceType.Normal, 0), CalmWith(FurnaceType.Boost, 0)) && MayWarm;

    /// <summary>The same, or it soon will.</summary>
    bool IsNeeded => ServesSoon(Now, CalmWith(FurnaceType.Normal, 0), CalmWith(FurnaceType.Boost, 0)) && MayWarm;

    bool MayWarm => !IsSleep(Now) || WarmsSleep;

    static long Now => DataManager.Save.TimeModel.Model!.TotalMinutes;

    /// <summary>How much people make in the cold of the night if it burns so, also with more tiers.</summary>
    public double WorkByNight(FurnaceType state, int tiers = 0) => WorkAt(CalmWith(state, tiers) + SOTemperatureTime.At(0));

    /// <summary>The next tier can be paid and is ready before it gets cold.</summary>
    public bool MayRiseBeforeNight => Barrier is null && UpgradeTier!.MaterialRequire.IsEnough()
        && !SOTemperatureTime.IsNight(Now) && !SOTemperatureTime.IsNight(Now + (long)(UpgradeTier.TimeRequire.TotalSeconds / DataManager.Live.Config.Time_SecondsGameMinutesInGame));

    /// <summary>
    /// The smallest fire with which all work fully now, unless a greater one brings more for nothing or a storm is at the door. Where it is too
    /// cold for that, the hot one if it helps and its fuel lasts until people work again. One that is wanted against the cold burns low by itself
    /// meanwhile, and nobody has to turn it down.
    /// </summary>
    public FurnaceType Best => BringsMoreForNothing || HelpsInStorm ? FurnaceType.Boost : WorkAt(WarmthWith(FurnaceType.Normal, _temperature)) >= 1 ? FurnaceSave.StaysHot ? FurnaceType.Boost : FurnaceType.Normal
        : GainOfHotFire(_temperature) is HotGain.Work or HotGain.Health && !IsTooLittle(Minutes(FurnaceType.Boost)) ? FurnaceType.Boost : FurnaceType.Normal;

    /// <summary>People work faster in its warmth, and more fuel comes in than it burns.</summary>
    public bool BringsMoreForNothing => MayBringMore && Minutes(FurnaceType.Boost) > Foreseeable;

    /// <summary>If there is enough of its fuel. Wood is never left over: nearly everything is built of it.</summary>
    bool MayBringMore => Supply(FurnaceType.Boost).Type != MaterialType.Wood && GainOfHotFire(_temperature) == HotGain.Work;

    /// <summary>The storm that rages or was announced takes less work from whoever burns hot.</summary>
    public bool HelpsInStorm => (IsStorm || SOTemperatureSnowStorm.IsAnnounced)
        && _storm.Threat(WarmthWith(FurnaceType.Boost, _temperature) - WarmthWith(FurnaceType.Normal, _temperature), WarmthWith(FurnaceType.Normal, _temperature) - _temperature.GetStat(StatType.Temperature)) is var threat && threat.WorstWarmed < threat.Worst;

    /// <summary>The share of the work that storms take at their worst from a hot fire with so many more tiers, around which so many more people live.</summary>
    public double LossInStorms(int tiers, int newcomers = 0)
    {
        var config = DataManager.Live.Config;
        var warmer = config.GetFurnaceHeat(FurnaceType.Boost, Save.Tier + tiers) - config.GetFurnaceHeat(FurnaceType.Boost, Save.Tier);
        return _storm.AtWorst(WarmthWith(FurnaceType.Boost, _temperature) - _temperature.GetStat(StatType.Temperature) + warmer + newcomers * SOTemperatureWorker.OfOne);
    }

    /// <summary>
    /// The tier, as the player reads it, from which on no storm takes any work from a hot fire, as many as live here now; none where even its last one is too
    /// small. For how many it is great enough is told with it.
    /// </summary>
    public int? TierAgainstStorms(int newcomers = 0)
    {
        for (var tier = Save.Tier; tier <= Entity.Tier.Count; tier++)
            if (LossInStorms(tier - Save.Tier, newcomers) == 0) return tier + 1;
        return null;
    }

    /// <summary>How many people a hot fire with so many more tiers keeps at full work in any storm, of all for whom there can be beds.</summary>
    public int WarmInStorms(int tiers)
    {
        var (people, beds, newcomers) = (DataManager.Save.Worker.Alive.Count + _storm.Newcomers(double.MaxValue), BedsBefore(Entity.Tier.Count + 1), 0);
        while (people + newcomers < beds && LossInStorms(tiers, newcomers + 1) == 0) newcomers++;
        return people + newcomers;
    }

    /// <summary>How many beds the village can have before the furnace reaches that tier.</summary>
    int BedsBefore(int tier) => DataManager.Base.Map.Data.GetConstructions(ConstructionType.Generator).Where(home => IsOpenBefore(tier, home.Build.Build)).Sum(home =>
    {
        var steps = home.Tier.TakeWhile(step => IsOpenBefore(tier, step.Build)).ToList();
        return home.Build.StartSlot + steps.Count(static step => step.HasRoom) + home.Machine.Values.Sum(levels => levels.Count(level => level.HasRoom && level.Tier <= steps.Count));
    });

    bool IsOpenBefore(int tier, UpgradeConstructionData? need)
    {
        if (need is null) return true;
        if (need.Construction == Entity.Id) return need.Tier < tier;
        var first = DataManager.Base.Map.Data.Construction[need.Construction];
        return IsOpenBefore(tier, first.Build.Build) && first.Tier.Take(need.Tier).All(step => IsOpenBefore(tier, step.Build));
    }

    /// <summary>How much people make by day when so many more have come, where all together would then make less: each of them makes it colder.</summary>
    public double? WorkWithMore(int newcomers)
    {
        var (people, then) = (DataManager.Save.Worker.Alive.Count, WorkByDay(newcomers * SOTemperatureWorker.OfOne));
        return then * (people + newcomers) < WorkByDay(0) * people ? then : null;
    }

    /// <summary>How much people make on a calm day if it burns so.</summary>
    public double WorkOnCalmDay(FurnaceType state) => WorkAt(CalmWith(state, 0));

    /// <summary>In other warmth the fire may burn hot by itself.</summary>
    double WorkByDay(double change)
    {
        var (plain, hot) = (CalmWith(FurnaceType.Normal, 0) + change, CalmWith(FurnaceType.Boost, 0) + change);
        return WorkAt(FireByDay switch
        {
            FurnaceType.Off => CalmWith(FurnaceType.Off, 0) + change,
            FurnaceType.Normal when !FurnaceSave.StaysHot || !Serves(_soTimeModel.Morning, plain, hot) => plain,
            _ => hot,
        });
    }

    /// <summary>The time of day at which a hot fire that is wanted against the cold burns low again.</summary>
    public TimeModel EndOfCold()
    {
        var (plain, hot, warmsSleep) = (CalmWith(FurnaceType.Normal, 0), CalmWith(FurnaceType.Boost, 0), WarmsSleep || FurnaceSave.Until == HotFire.Cold);
        var (time, promised) = (Now, IsEnjoyed ? (EnjoyedUntil - Time.Now) / DataManager.Live.Config.Time_SecondsGameMinutesInGame : 0);
        do time = (time + 1) % Day;
        while (--promised > 0 || time != _soTimeModel.Morning && ServesSoon(time, plain, hot) && (warmsSleep || !IsSleep(time)));
        return new(time);
    }

    /// <summary>When it gets cold nobody has to ask him, and nobody has to light it, while there is fuel until people work again.</summary>
    public bool LightsItself => FurnaceSave.StaysHot && DataManager.Save.Tutorial.CurTut == 0 && !IsTooLittle(Minutes(FurnaceType.Boost));

    /// <summary>All work fully already, and the fuel for more is worth more than that: whoever chooses the hot fire now has it when it gets cold.</summary>
    public bool IsHotForLater => WorkAt(WarmthWith(FurnaceType.Normal, _temperature)) >= 1 && !BringsMoreForNothing;

    /// <summary>
    /// The player wants it hot: from the evening on until morning. Where nobody needs that yet, he sees that it burns, and it will in the cold; before
    /// a storm it goes on until that is here.
    /// </summary>
    public void ChooseHot()
    {
        var hasMore = BringsMoreForNothing;
        FurnaceSave.Want(hotInTheCold: true);
        if (IsStorm) FurnaceSave.BurnHot(HotFire.Storm);
        else if (IsCold || IsEve && !hasMore) FurnaceSave.BurnHot(HotFire.Cold);
        else if (hasMore) FurnaceSave.SetState(FurnaceType.Boost);
        else
        {
            BurnThroughCold();
            EnjoyedUntil = Time.Now + Math.Max(Seen * DataManager.Live.Config.Time_SecondsGameMinutesInGame, SOTemperatureSnowStorm.IsAnnounced ? _storm.Comes.From : 0);
        }
    }

    /// <summary>A new tier was reached with a hot fire: to let that fall at once would take back what was just cheered.</summary>
    bool IsEnjoyed => FurnaceSave.State == FurnaceType.Boost && Time.Now < EnjoyedUntil;

    bool IsCold => IsColdAt(Now);
    bool IsEve => IsColdAt((Now + Eve) % Day);
    bool IsColdAt(long time) => WorkAt(CalmWith(FurnaceType.Normal, 0) + SOTemperatureTime.At(time)) < 1;

    /// <summary>He has chosen it for the warmth itself and not against the cold.</summary>
    bool IsSteady(FurnaceType state) => state == FurnaceType.Boost
        && (FurnaceSave.State == state ? FurnaceSave.Until == HotFire.Further : Chosen != state && !IsStorm && !IsCold && MayBringMore);

    /// <summary>It was to cost nothing, and does now.</summary>
    bool IsTooDear => FurnaceSave is { State: FurnaceType.Boost, Until: HotFire.Further, StaysHot: true } && DataManager.Save.Tutorial.CurTut == 0 && IsTooLittle(Minutes(FurnaceType.Boost));

    /// <summary>
    /// Lights the hot fire when it gets cold, if there is fuel for it, and lets it burn low when it serves nobody. Whichever comes first is told: from then on
    /// evenings and mornings are no news.
    /// </summary>
    void Tend()
    {
        if (IsStorm && FurnaceSave.Until == HotFire.Storm && FurnaceSave.StaysHot && IsTooLittle(Minutes(FurnaceType.Normal)) || IsTooDear)
        {
            FurnaceSave.SetState(FurnaceType.Normal);
            Tell(Localisation.Get("Fire/Little"));
        }
        // What is celebrated comes first, and the fire with its news after that.
        if (IsStorm || Time.Now < FeastUntil || IsEnjoyed) return;
        if (FurnaceSave.Until == HotFire.Night && !IsNeeded || FurnaceSave.Until == HotFire.Cold && !IsCold && !IsEve)
        {
            FurnaceSave.SetState(FurnaceType.Normal);
            if (FurnaceSave.StaysHot && !IsCold && FurnaceSave.Learn()) Tell(Localisation.Get("Fire/UntilCold"));
        }
        else if (IsWanted && FurnaceSave.State == FurnaceType.Normal && LightsItself)
        {
            BurnThroughCold();
            if (!FurnaceSave.Learn()) return;
            // Where the day is cold too, the morning ends nothing.
            Tell(FireByDay == FurnaceType.Boost ? Localisation.Get("Fire/LitForDays") : Localisation.Get("Fire/Lit", EndOfCold()));
        }
    }

    /// <summary>A fire that has begun to warm a night warms it to its end, whatever is bought meanwhile.</summary>
    public void BurnThroughCold() => FurnaceSave.BurnHot(WarmsSleep ? HotFire.Cold : HotFire.Night);

    void Tell(string text) => _evtFireNews.Raise(text);

    bool IsSleep(long time) => _soTimeModel.GetActivity(time) == StateType.Sleep;

    /// <param name="plain">How warm it would be by day with a plain fire.</param>
    /// <param name="hot">The same with a hot one.</param>
    static bool Serves(long time, double plain, double hot)
    {
        var (frost, work) = (SOTemperatureTime.At(time), WorkAt(plain + SOTemperatureTime.At(time)));
        return work < 1 && (WorkAt(hot + frost) > work || KeepsOnFeet(plain + frost, hot + frost));
    }

    static bool ServesSoon(long time, double plain, double hot) => Serves(time, plain, hot) || Serves((time + Eve) % Day, plain, hot);

    /// <summary>People would faint in the one warmth, and not in the other.</summary>
    static bool KeepsOnFeet(double plain, double hot) => DataManager.Live.Config.Temperature_Exhausted_Milestone is var bitter && plain <= bitter && hot > bitter;

    /// <summary>How much people make in such warmth.</summary>
    static double WorkAt(double warmth) => 1 + DataManager.Live.Config.GetTemperatureProfit(warmth).Profit;

    /// <summary>How warm the village would be by day and without a storm.</summary>
    /// <param name="tiers">How many more the furnace has by then.</param>
    double CalmWith(FurnaceType state, int tiers)
    {
        var config = DataManager.Live.Config;
        return WarmthWith(state, _temperature) - _storm.Share - _night.Share + config.GetFurnaceHeat(state, Save.Tier + tiers) - config.GetFurnaceHeat(state, Save.Tier);
    }
}
