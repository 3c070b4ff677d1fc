namespace Brindlemoor.Game;

/// <summary>Makes the parts of the upgrade screen while the village loads, so that the first tap on a building doesn't wait for them.</summary>
public sealed class SOConstructionScreens : SOEntity
{
    /// <summary>Most buildings have two machines.</summary>
    static readonly string[] Parts =
        ["UI/UpgradeConstruction/Normal", "UI/UpgradePanel/Normal", "UI/UpgradeItem/Normal", "UI/UpgradeItem/Normal", "UI/UpgradeTier/Normal"];

    public override void Enter()
    {
        base.Enter();
        if (GameScene.Instance is not { } scene) return;
        scene.View<UIUpgradeConstruction>(isShow: false);
        var made = Array.ConvertAll(Parts, part => Pool.Shared.Spawn(Templates.Find(part)!, scene.PosPopup));
        foreach (var part in made) Pool.Shared.Despawn(part);
    }
}
