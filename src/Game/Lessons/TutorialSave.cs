using static Brindlemoor.Game.Lesson;

/// <summary>Lessons that the player has had.</summary>
public sealed class TutorialSave : BaseDataSave, IChangeMap
{
    public int CurTut;
    public int CurStep;
    public List<int> Complete = [];
    /// <summary>In the middle of it the player left.</summary>
    public int BrokenOff;
    /// <summary>When he last learnt of something new.</summary>
    public DateTime NewsAt;

    public bool Has(int lesson) => Complete.Contains(lesson);
    public bool IsAt(int lesson, int step) => CurTut == lesson && CurStep == step;

    /// <summary>Counts lessons as had.</summary>
    public void Know(params ReadOnlySpan<int> lessons)
    {
        foreach (var lesson in lessons)
            if (lesson > 0 && !Has(lesson)) Complete.Add(lesson);
        Dirty();
    }

    /// <summary>A lesson that was broken off begins anew, and with it those before it that only lead there.</summary>
    public override void ForceFix()
    {
        base.ForceFix();
        if (CurTut != 0) BrokenOff = CurTut;
        CurTut = CurStep = 0;
        Repair();
        Dirty();
    }

    public override void Fix()
    {
        base.Fix();
        Complete ??= [];
        ForceFix();
        FixVersion(5, () => AddWhen(EggRewards, BuildQuarry, QuarryReady, ClaimByHand, MoreStones,
            RaiseQuarry, HeroTakesOver, RunsItself, StatueWakes, MeetTheGuardian));
    }

    public override void Clear()
    {
        base.Clear();
        Complete = [];
    }

    /// <summary>Lessons of maps that lie behind the player are no longer given.</summary>
    public void ChangeMap(int from, int to)
    {
        for (var map = from; map < to; map++) Add(Constant.TutorialMap.GetValueOrDefault(map, []));
        Fix();
    }

    /// <summary>Parts of a lesson count only together: those without their main part begin anew, those that came later are taken as had.</summary>
    void Repair()
    {
        Without([FirstWorkers], BackToSawmill);
        Without([MoreBeds], ToTheCottage);
        Without([GemLevels], BackToTheGems);
        Without([StartAfresh], BackToTheEngine);
        Without([LastingGain], BackToTheWinds, SecondWinds);
        AddWhen(BailiffsHat, BattleEndNext);
        AddWhen(ZoomIn, HeWaved);
        AddWhen(ZoomOut, AllOfKindle);
        Without([WhoLacksWhat], PeopleAgain);
        AddWhen(WhoLacksWhat, RedFirst);
        AddWhen(TheClock, WhatIsLeft);
        AddWhen(ProductionChain, ThinSpot);
        Without([SaveDefence, FirstDuel, UpTheLadder], ToTheArena, ArenaCard);
        AddWhen(UpTheLadder, ToTheArena);
        Without([SaveDefence], Defenders, LightSleepers);
        Without([FirstDuel], YourSize);
        Without([UpTheLadder], SeeUsFromHere, SeasonPage, ScrollTheLadder, TheBigOne, NextMedal, TheLadder);
        Without([MadeOnTheSide], BackToTheYard);
        Without([GhostExplains, WishBoard, FirstWish, CrystalsGrow, ShyGhost, FirstSlot], ToTheShrine);
        Without([CarryHim], SomebodyFaints);
        Without([RaidStart], RaidOpens, LargeOnes, ToTheRaid, RaidPage, RaidBegin, VeryTall);
        Without([NotForWim], BackToTheMine, MineCardAgain);
        if (!Has(OldBuckles)) Without([NotForWim], MineOpens, ToTheMine, GoatInAHole, SoilAndRock);
        Without([FreeTimeMachine], SkipTheWait);
        AddWhen(SkipTheWait, PickTimeMachine, UseTimeMachine);
        Without([EggRewards], FortyEggs);
        Without([WhoIsInIt], TornPhotograph);
        if (!Has(PuzzleRewards)) AddWhen(TwiceHere, LeaveExchange);
        AddWhen(WhoIsInIt, PuzzleRewards);
        AddWhen(WhoDoesThat, FirstPicture);
        Without([TwiceHere], SwapTwice);
        Without([ClaimByHand], QuarryReady);
        Without([RaiseQuarry], MoreStones);
        Without([HeroTakesOver], RunsItself);
        Without([MeetTheGuardian], StatueWakes);
        Without([FindFragments], MeetAFriend);
        Without([WoodRewards], WoodPays);
        Without([PickByHand], BramblesReady);
        Without([RaiseBrambles], LetItGrow);
        Without([HeroPicks], NoMorePicking);
        Without([MeetTheKeeper], StoneWakes);
        AddWhen(Weathercock, BalloonLands);
    }

    /// <summary>Forgets lessons unless all that they need were had.</summary>
    void Without(int[] needed, params int[] ids)
    {
        if (needed.All(Has)) return;
        foreach (var id in ids) Complete.Remove(id);
    }

    void AddWhen(int done, params int[] ids)
    {
        if (Has(done)) Add(ids);
    }

    void Add(IEnumerable<int> ids)
    {
        foreach (var id in ids)
            if (!Has(id)) Complete.Add(id);
    }
}
