/*
 * Turns a row of text fields into a requirement: the field at start names the kind, and the fields
 * after it become a payload whose .NET type depends on that kind. Set reads the kind and hands the
 * rest to Payload, which picks the record or plain value to build. Readers check Type and then
 * cast or pattern-match Data, so the two have to agree.
 */
namespace Brindlemoor.Game;

/// <summary>
/// Something to do or to reach: a kind and what it is about. Texts name the kind first ("UpgradeMachine;7;1;15"); a name that
/// nobody knows is no requirement.
/// </summary>
public sealed class RequireData : BaseCommonData
{
    public RequireType Type { get; set; }

    /// <summary>A number, a text, a record or a list of amounts, as the kind has it.</summary>
    public object? Data { get; set; }

    public RequireData() { }
    public RequireData(string? text, int start = 0) => Parse(text, start);
    public RequireData(string[] fields, int start) => Set(fields, start);
    /// <summary>
    /// Takes the pair as given, with no check that the data is what Payload would build for this
    /// kind; the caller has to match them.
    /// </summary>
    public RequireData(RequireType type, object? data) => (Type, Data) = (type, data);

    public override void Set(string[] fields, int start)
    {
        // An unknown name gives None instead of an exception. None has no case in Payload, so Data
        // becomes a bare CommonData and the remaining fields go unread.
        Type = Read.TryMember<RequireType>(Field(fields, start), out var type) ? type : RequireType.None;
        // The payload begins one field after the kind: for UpgradeMachine, 7, 1, 15 with start 0,
        // Payload gets at = 1 and builds building 7, machine 1, level 15.
        Data = Payload(Type, fields, start + 1);
    }

    /// <summary>
    /// Plain numbers come back boxed, so a reader must unbox the exact type: int for the kinds of
    /// the first case, double for SpeedIdle.
    /// </summary>
    static object Payload(RequireType type, string[] fields, int at)
    {
        switch (type)
        {
            case RequireType.Build or RequireType.Worker or RequireType.Serve or RequireType.Sunrise or RequireType.Hero
                or RequireType.Ads or RequireType.StarUpAnyHero or RequireType.MarketOpen or RequireType.LevelUpAnyHero
                or RequireType.Login or RequireType.PuzzleEvent or RequireType.WinBattle or RequireType.BattlePassEvent
                or RequireType.CompleteWish or RequireType.OpenEventUniverse or RequireType.AddOrRemoveWorker
                or RequireType.CompleteTutorial or RequireType.HeroNotOwnership or RequireType.Progress
                or RequireType.AutomateConstruction or RequireType.UpgradeTierConstructionMainVillage
                or RequireType.BattleXTimesArena or RequireType.SkipXMinMainVillage or RequireType.AnyPurchase
                or RequireType.UpgradeDoneAnyConstruction or RequireType.SkipXMinTimeMachine or RequireType.ClaimIdle
                or RequireType.NewHero or RequireType.AnyTimeMachine or RequireType.WinArena or RequireType.WinStageAdventure
                or RequireType.KillBossBossRaid:
                return Read.Int(Field(fields, at));
            case RequireType.SpeedIdle: return Read.Double(Field(fields, at));
            case RequireType.GameMode: return Read.Member<GameMode>(Field(fields, at));
            case RequireType.RemoteEventType: return Read.Member<RemoteEventType>(Field(fields, at));
            case RequireType.PuzzlePart: return new Vector2(Read.Float(Field(fields, at)), Read.Float(Field(fields, at + 1)));
            case RequireType.WhenListener: return Field(fields, at);
            case RequireType.Purchase: return ProductData.IdOf(Field(fields, at));
            // The whole list sits in one field with '|' between its entries, whereas a single
            // LootData reads from the row's own fields.
            case RequireType.Loots: return LootExtension.ReadList(Field(fields, at), '|');
            // MissionsSave matches on LootData to learn whether an open mission wants goods made
            // or used up; with another type here its pattern would quietly fail to match.
            case RequireType.Loot or RequireType.Consume or RequireType.Accumulate: return new LootData(fields, at);
            case RequireType.UpgradeTier: return new UpgradeConstructionData(fields, at);
            case RequireType.UpgradeMachine: return new UpgradeMachineData(fields, at);
            case RequireType.UpgradeHero: return new UpgradeHeroData(fields, at);
            case RequireType.Evolve: return new EvolveBaseDuringData(fields, at);
            case RequireType.AssignWorker: return new AssignWorkerRequireData(fields, at);
            case RequireType.BuildOrUpgradeAnyConstruction or RequireType.CompleteMission: return new GameModeRequireData(fields, at);
            case RequireType.OpenPuzzleBox or RequireType.OpenPuzzleBoxFixed: return new OpenPuzzleBoxData(fields, at);
            case RequireType.OpenChest: return new OpenChestData(fields, at);
            case RequireType.MilestoneEvent: return new MilestoneEventData(fields, at);
            case RequireType.UpgradeLevelSomeHero: return new UpgradeSomeHeroData(fields, at);
            // These kinds name the map first and UpgradeTier doesn't: 2, 7, 3 means building 7 of
            // map 2 at tier 3, while UpgradeTier would read building 2 at tier 7.
            case RequireType.UpgradeTierMap or RequireType.UpgradeConstruction or RequireType.UpgradeConstructionDone:
                return new UpgradeConstructionMapData(fields, at);
            case RequireType.UpgradeAnyConstructionInList or RequireType.UpgradeDoneAnyConstructionInList:
                return new UpgradeAnyConstructionInListData(fields, at);
            case RequireType.BuildConstruction or RequireType.BuildConstructionDone: return new BuildConstructionMapData(fields, at);
            case RequireType.UpgradeConstructionDoneAfterHideView: return new UpgradeConstructionMapViewData(fields, at);
            case RequireType.UpgradeConstructionDoneAndBuyPackage: return new UpgradeConstructionMapPackageData(fields, at);
            case RequireType.UpgradeMachineConstruction: return new UpgradeMachineMapData(fields, at);
            case RequireType.UpgradeMachineConstructionAndBuyPackage: return new UpgradeMachineMapPackageData(fields, at);
            case RequireType.Granting: return new GrantingData(fields, at);
            case RequireType.Rename: return new RenameData(fields, at);
            case RequireType.Product: return new ProductData(fields, at);
            case RequireType.TotalUpgradeMachineConstruction: return new TotalUpgradeMachineData(fields, at);
            case RequireType.UpgradeTierTypeConstruction: return new UpgradeConstructionTypeData(fields, at);
            case RequireType.CompleteEventRank or RequireType.CompleteEventRacingRank: return new MissionEventRankData(fields, at);
            // A kind without a case ends here and its fields are dropped silently, so a new
            // RequireType that carries data needs a case above.
            default: return new CommonData();
        }
    }
}
