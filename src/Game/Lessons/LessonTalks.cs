/*
 * Holds the spoken lines of lessons and shows the one that belongs to a step. A lesson's array is
 * read by position, so the order of its entries is the order of its steps, and each entry gives
 * only speaker, side and skin; the words come from a text key. Say doesn't look at the set of
 * waiting talks, so holding back a first line is up to its callers.
 */
using game.tutorial;
using static Brindlemoor.Game.Lesson;

namespace Brindlemoor.Game;

/// <summary>What heroes say in lessons, a line for each step. Texts are called by the lesson's number and the line's.</summary>
static class LessonTalks
{
    /// <summary>
    /// Passed as a skin, in the same place as the plain skin numbers.
    /// </summary>
    const int Worried = UIDialogItem.Worried;
    const int Mirren = 0, Juna = 1, Wim = 2, Nell = 6, Gusta = 7, Fenn = 8, Oru = 9, Ayola = 13, Pellam = 14, Sorrel = 15, Tolvar = 20;

    /// <summary>One screen.</summary>
    internal readonly record struct Line(int Hero, Direction Side = Direction.Left, int Skin = -1);

    /// <summary>
    /// Adding, removing or moving an entry shifts the text keys of those behind it, so the texts
    /// must move along.
    /// </summary>
    internal static readonly IReadOnlyDictionary<int, Line[]> All = new Dictionary<int, Line[]>
    {
        [ColdNight] = [L(Juna, Worried), R(Oru), L(Fenn, Worried)],
        [WarmHands] = [L(Juna), R(Oru)],
        [HungryEyes] = [R(Gusta)],
        [HotMeals] = [L(Gusta)],
        [FoodIsGone] = [L(Fenn, Worried)],
        [MoreBeds] = [L(Fenn)],
        [ComeCloser] = [L(Fenn)],
        [HeWaved] = [L(Fenn)],
        [StepBack] = [L(Fenn)],
        [AllOfKindle] = [L(Fenn), L(Fenn)],
        [ColdEvening] = [L(Juna, Worried)],
        [SupperTime] = [R(Fenn)],
        [ThreeNeeds] = [R(Fenn), R(Fenn)],
        [RedFirst] = [R(Fenn)],
        [Midnight] = [L(Fenn), L(Fenn)],
        [WhatIsLeft] = [R(Fenn), L(Fenn)],
        [NightShift] = [L(Juna)],
        [NothingToCount] = [L(Fenn)],
        [Farewell] = [L(Gusta), R(Fenn)],
        [ThinSpot] = [L(Fenn), L(Fenn)],
        [ColderHere] = [L(Fenn)],
        [SpareHands] = [L(Gusta)],
        [WimWakes] = [L(Wim), L(Wim)],
        [ColdLetter] = [R(Wim), L(Juna), R(Wim)],
        [SomebodyFaints] = [L(Mirren), R(Wim, Worried), L(Mirren)],
        [PinkAgain] = [L(Wim), R(Mirren)],
        [BailiffsHat] = [R(Wim), L(Juna)],
        [LunchForAHundred] = [L(Wim), R(Juna), L(Wim), R(Juna)],
        [ThousandBlades] = [L(Fenn), R(Tolvar), L(Fenn), R(Tolvar)],
        [LunchInAsh] = [L(Sorrel), R(Tolvar)],
        [IslandOnARope] = [L(Juna), R(Ayola), L(Juna), R(Ayola)],
        [DigALittle] = [R(Ayola)],
        [WhyHats] = [L(Wim, 1), R(Juna, 1), L(Wim, 1), R(Juna, 1)],
        [SeaPotatoes] = [L(Nell, 1), R(Juna, 1)],
        [JustAfterBedtime] = [L(Wim, 3), L(Wim, 3)],
        [LargeOnes] = [L(Juna), L(Juna)],
        [RaidPage] = [L(Juna), R(Wim)],
        [VeryTall] = [R(Wim), L(Juna)],
        [WarmSmell] = [L(Wim), R(Pellam)],
        [SkipTheWait] = [L(Juna)],
        [TheyRest] = [L(Wim), R(Pellam), L(Wim), R(Pellam), L(Wim), R(Pellam)],
    };

    /// <summary>Talks whose first line waits until there is something to see.</summary>
    internal static readonly IReadOnlySet<int> Waiting = new HashSet<int> { ColdNight, WarmHands, HungryEyes, MoreBeds, ComeCloser, ColdEvening, Midnight, SomebodyFaints, ColdLetter };

    /// <summary>Says the line of a step, if there is one; a tap anywhere goes on.</summary>
    /// <param name="names">What its text leaves open.</param>
    public static void Say(int lesson, int step, params ReadOnlySpan<object?> names)
    {
        // Steps beyond the last line are silent: MoreBeds has one line, so its step 2 shows
        // nothing.
        if (!All.TryGetValue(lesson, out var lines) || step > lines.Length) return;
        // Steps count from 1 as in Manager, lines from 0. Step 6 of TheyRest takes lines[5] and
        // the text ending in _5. A step of 0 would throw.
        var line = lines[step - 1];
        // Without an overlay the whole call chain is skipped, and no line is shown.
        Manager.UI?.ShowLock(LockType.Black).ShowDialog(line.Hero, $"{lesson}_{step - 1}", line.Side, line.Skin, names).ShowNextStep();
    }

    /// <summary>
    /// Skin is named in order to pass over Side, which stays at its default, left.
    /// </summary>
    static Line L(int hero, int skin = -1) => new(hero, Skin: skin);
    static Line R(int hero, int skin = -1) => new(hero, Direction.Right, skin);
}
