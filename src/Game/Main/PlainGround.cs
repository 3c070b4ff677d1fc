namespace Brindlemoor.Game;

/// <summary>What a scene shows before its feature is built: snow, its name and the way back to the village.</summary>
static class PlainGround
{
    public static SceneObject[] Build(string scene) =>
    [
        new("Camera") { Components = { new Camera { Background = Color.Hex("#DCEBFA") } } },
        Interface(scene),
    ];

    public static SceneObject Interface(string scene) => Ui.Box("Interface", new Canvas()).With(
        Ui.Term("LoadingTips/" + scene, 80).At(Align.UpperCenter, 0, -300).Size(900, 110),
        Ui.IconButton("Kit/Back", Leave).At(Align.MiddleLeft, 40));

    static void Leave() => MonoScene.Instance.Leave(DataManager.Base.Map.Data.Scene);
}
