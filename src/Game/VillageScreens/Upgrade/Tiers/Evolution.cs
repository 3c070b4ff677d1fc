namespace Brindlemoor.Game;

/// <summary>The way from a building that can't grow to the engine that lets it.</summary>
static class Evolution
{
    public static void Go(SOConstruction constructions)
    {
        GameScene.Instance?.Hide<UIUpgradeConstruction>();
        if (constructions.GetOnly(ConstructionType.BaseDuring) is { } engine && engine.Press is { } press) press.Click();
    }
}
