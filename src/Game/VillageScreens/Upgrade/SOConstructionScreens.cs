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

    SOConstruction _buildings = null!;
    Event<int> evtBuildDoneConstruction = null!, evtUpgradeDoneConstruction = null!;

    public override void Enter()
    {
        base.Enter();
        Hear(evtBuildDoneConstruction, id => Call(id, static building => Localisation.Get("Call/Built", BuildText.Name(building.Entity))));
        Hear(evtUpgradeDoneConstruction, id => Call(id, static building => Localisation.Get("Call/Tier", BuildText.Name(building.Entity), building.Save.Tier + 1)));
        if (GameScene.Instance is not { } scene) return;
        scene.View<UIUpgradeConstruction>(isShow: false);
        var made = Array.ConvertAll(Parts, part => Pool.Shared.Spawn(Templates.Find(part)!, scene.PosPopup));
        foreach (var part in made) Pool.Shared.Despawn(part);
    }

    /// <summary>Only where one sees the village: it would stand in the middle of any other window.</summary>
    void Call(int id, Func<BaseConstruction, string> words)
    {
        if (GameScene.Instance?.GetEngine<FinalViewEngine>()?.Final is not (null or { IsPopup: false } or UIUpgradeConstruction)) return;
        if (_buildings.Get(id) is { } building) GainToast.ShowGreat(building, words(building), Sprites.Find("Kit/Done"));
    }
}
