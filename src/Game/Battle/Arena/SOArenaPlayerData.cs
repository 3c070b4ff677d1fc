/*
 * Writes line-ups of the save as texts, reads such texts back into places with gear, and works out
 * the power of either form. It also holds the current opponent, whose team and gear texts are read
 * anew at each call. Both forms end in the same sum, so a line-up from the save and one from a
 * text are weighed alike. Team and gear texts are matched by position alone, so whoever writes
 * them must keep the places in the same order.
 */
using System.Globalization;

namespace Brindlemoor.Game;

/// <summary>A place of a line-up as it travels to the server and back.</summary>
public sealed class LocationArenaData : BaseCommonData
{
    public int HeroID { get; set; }
    public int Skin { get; set; }
    public int Level { get; set; }
    public int Star { get; set; }
    public List<GearData> GearDatas { get; set; } = [];

    public bool NullHero => HeroID == -1;

    public LocationArenaData() { }
    public LocationArenaData(string? text, int start = 0) => Parse(text, start);

    public override void Set(string[] fields, int start)
    {
        // Four fields are needed from start on, and later ones are ignored: "2;0;4;0" read from 0
        // is hero 2, outfit 0, level 4, star 0. Gear isn't part of this text and stays as it was.
        if (fields.Length < start + 4) throw new FormatException($"\"{string.Join(';', fields)}\" is no place of a line-up");
        (HeroID, Skin, Level, Star) = (Read.Int(fields[start]), Read.Int(fields[start + 1]), Read.Int(fields[start + 2]), Read.Int(fields[start + 3]));
    }
}

/// <summary>
/// Whom the player fights in the arena, and line-ups as texts: places joined by "|", each with hero, outfit, level and star; the
/// gear of each joined by "#". It goes along from scene to scene.
/// </summary>
public sealed class SOArenaPlayerData : SOEntity
{
    /// <summary>Nobody has no strength at all.</summary>
    const double LeastPower = 468;
    const string NobodyPlaced = "2;0;4;0|-1;-1;0;0|-1;-1;0;0|-1;-1;0;0|-1;-1;0;0", NoGear = "Common;-1;0";

    SOBattlePlayerStat _battlePlayerStat = null!;
    SOBattleBonusStat _soBattleBonusStat = null!;

    /// <summary>The report that is being paid back; -1 for none.</summary>
    public int RevengeIndex = -1;

    /// <summary>The opponent.</summary>
    public ArenaInformationPlayerData? InformationTargetData { get; private set; }

    static DatasaveManager Save => DataManager.Save;

    public void SetTarget(ArenaInformationPlayerData data) => InformationTargetData = data.Clone();
    /// <summary>
    /// The object itself stays, so a test for null doesn't tell whether the target was cleared.
    /// </summary>
    public void ClearTarget() => InformationTargetData?.Clear();

    /// <summary>The opponent's place among today's by strength, from 1.</summary>
    public int IndexOfTarget() =>
        Math.Max(1, Save.Arena.Targets.OrderByDescending(target => target.Power).ToList().FindIndex(target => target.UId == InformationTargetData?.UId) + 1);

    public string StringBuilderDefenderTeam() => string.Join('|', Save.Arena.DefenderLineup.Select(slot => Place(slot.Id)));

    /// <summary>
    /// A place without a hero or gear still writes NoGear for each slot. An empty piece would be
    /// dropped when the text is split at "#", and the gear behind it would move to the wrong hero.
    /// </summary>
    public string StringBuilderGearDefender() => string.Join('#', Save.Arena.DefenderLineup.Select(slot => string.Join('|', Enum.GetValues<GearSlot>().Select(place =>
        slot.HasHero && Save.HeroGear.HeroGear.GetValueOrDefault(slot.Id)?.GetValueOrDefault(place)?.GetGear() is { Id: not -1 } gear ? $"{gear.Rarity};{gear.Id};{gear.Tier}" : NoGear))));

    /// <summary>
    /// With one hero or more, free places are written as "-1;-1;0;0"; with none, the text names
    /// hero 2 at level 4, so it is never without a hero.
    /// </summary>
    public string GetTeamStringBuilder(List<LocationItemSave> slots) =>
        slots.Exists(slot => slot.HasHero) ? string.Join('|', slots.Select(slot => Place(slot.HeroId))) : NobodyPlaced;

    public string GetBattleTeamStringBuilder() => GetTeamStringBuilder(Save.BattleLocation.Location);
    public string GetArenaTeamStringBuilder() => GetTeamStringBuilder(Save.Arena.Location);

    /// <summary>
    /// Heroes that HeroNormal doesn't hold are left out before the lookup, which would throw for
    /// them. An empty line-up comes to LeastPower here, not to 0 as a blank text does.
    /// </summary>
    public double GetPowerFormation(List<LocationItemSave> slots) =>
        PowerOf([.. slots.Where(slot => slot.HasHero && Save.HeroNormal.Dictionary.ContainsKey(slot.HeroId)).Select(slot => new PlayerStatData(Save.HeroNormal.Dictionary[slot.HeroId]))]);

    public double GetPowerBattleFormation() => GetPowerFormation(Save.BattleLocation.Location);
    public double GetPowerArenaFormation() => GetPowerFormation(Save.Arena.Location);

    /// <summary>The same of texts; nothing at all for none.</summary>
    public double GetPowerFormation(string? team, string? gear) => string.IsNullOrWhiteSpace(team) ? 0
        : PowerOf([.. GetListTargetData(team, gear).Where(slot => !slot.NullHero)
            .Select(slot => new PlayerStatData { HeroID = slot.HeroID, Level = slot.Level, Star = slot.Star, GearEquipped = slot.GearDatas })]);

    /// <exception cref="FormatException">The texts are no line-up.</exception>
    public List<LocationArenaData> GetListTargetData(string? team, string? gear)
    {
        if (string.IsNullOrWhiteSpace(team)) return [];
        var pieces = gear?.Split('#', StringSplitOptions.RemoveEmptyEntries) ?? [];
        // Places beyond the last gear piece get an empty list: three places with two pieces leave
        // the third without gear.
        return [.. team.Split('|').Select((place, i) => new LocationArenaData(place) { GearDatas = i < pieces.Length ? GetGearData(pieces[i]) : [] })];
    }

    public List<LocationArenaData> GetListTargetData() => GetListTargetData(InformationTargetData?.Team, InformationTargetData?.Gear);
    public List<int> GetListTargetsID() => GetListTargetData().ConvertAll(slot => slot.HeroID);

    public static List<GearData> GetGearData(string entry) => [.. entry.Split('|').Select(piece =>
    {
        var gear = new GearData();
        gear.Set(piece.Split(';'), 0);
        return gear;
    })];

    static string Place(int hero)
    {
        if (hero == -1) return "-1;-1;0;0";
        var save = Save.Hero.Dictionary.GetValueOrDefault(hero);
        Save.SkinHero.GetCurrentSkinHero(hero, out var skin);
        // The invariant culture keeps the minus sign of a number the same on each device. A hero
        // missing from the save is written with level 0 and star 0.
        return string.Create(CultureInfo.InvariantCulture, $"{hero};{skin};{save?.Level ?? 0};{save?.Star ?? 0}");
    }

    double PowerOf(List<PlayerStatData> heroes)
    {
        // The bonus depends on the whole line-up, so the ids are gathered first and each hero is
        // weighed with the same damage and health.
        var ids = heroes.ConvertAll(hero => hero.HeroID);
        var (damage, health) = _soBattleBonusStat.OfLineup(ids, true);
        // Rounded once, after the sum: 100.4 and 100.4 make 201, not 200. A sum that rounds to 0
        // becomes 468.
        var power = Math.Round(heroes.Sum(hero => (double)_battlePlayerStat.GetPower(hero, damage, health)));
        return power > 0 ? power : LeastPower;
    }
}
