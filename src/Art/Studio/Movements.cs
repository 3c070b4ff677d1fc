/*
 * Holds a table of movements and events that rigs must have, and compares the declared rigs with
 * it. Production.Check adds the resulting messages to its other faults, and Production.Write
 * throws them all together before it writes sheets, rigs or sounds. A new entry in the table
 * therefore stops production until each rig it matches has that movement.
 */
using Brindlemoor.Engine;

namespace Brindlemoor.Art;

/// <summary>Movements that the game waits for: without the named event or the end of the movement it would stand still.</summary>
static class Movements
{
    /// <summary>A rig by its name, or all below a folder ("Worker/"), with one movement and its events.</summary>
    public static readonly (string Rig, string Movement, string[] Events)[] Required =
    [
        ("Worker/", "Idle", []), ("Worker/", "Walk", []), ("Worker/", "Run", []), ("Worker/", "Sleep", []),
        ("Worker/", "BoCui", ["attack", "attackMax"]), ("Worker/", "VeBanDo", ["attack", "attackMax"]), ("Worker/", "PhiGiao", ["attack"]),
        ("Fire/", "Idle_01", []), ("Fire/", "Idle_02", []), ("Fire/", "Idle_03", []),
        ("Work/ChopWood", "Spawn", []), ("Work/ChopWood", "Attack_1", []), ("Work/ChopWood", "Attack_2", []),
        ("Work/Canteen", "Idle", []), ("Work/Canteen", "Idle_NoCook", []), ("Work/Canteen", "Idle_NoFire", []),
        ("Worker/", "Idle_Spear", []), ("Worker/", "DuocCong", []),
        .. from rig in new[] { "Hero/", "Enemy/", "Troop/" } from move in new[] { "Idle", "Run", "Dead" } select (rig, move, Array.Empty<string>()),
        ("Hero/", "Walk", []), ("Hero/", "Attack", ["attack"]), ("Hero/", "Skill", ["attack"]), ("Enemy/", "Attack", ["attack"]), ("Enemy/", "Skill", ["attack"]), ("Troop/", "Attack", ["attack"]),
        .. from rig in new[] { "Monster/", "Buyer/", "Stranger/", "Balon" } from move in new[] { "Idle", "Walk" } select (rig, move, Array.Empty<string>()),
        ("Intro", "Start", ["attack", "Start_FX", "End_FX", "sound1", "sound3", "sound4"]),
    ];

    /// <summary>
    /// Pairs each entry with the rigs it matches, so an entry that matches none yields no message.
    /// A missing movement gives one message and its events are not looked at; otherwise each absent
    /// event gives its own. If Worker/BoCui has only "attack", the result is one line, "movement
    /// BoCui lacks the event attackMax", after the rig's name. Names must agree in case.
    /// </summary>
    public static IEnumerable<string> Missing(IReadOnlyList<RigData> rigs) =>
        from need in Required
        from rig in rigs
        where rig.Name == need.Rig || (need.Rig.EndsWith('/') && rig.Name.StartsWith(need.Rig, StringComparison.Ordinal))
        let movement = rig.Animations.Find(a => a.Name == need.Movement)
        from fault in movement is null ? [$"has no movement {need.Movement}"]
            : need.Events.Where(e => !movement.Events.Exists(x => x.Name == e)).Select(e => $"movement {need.Movement} lacks the event {e}")
        select $"{rig.Name}: {fault}";
}
