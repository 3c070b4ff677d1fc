namespace Brindlemoor.Game;

/// <summary>Whoever kept the end of a road sits there and sulks. The player sees him before all that he has left.</summary>
public sealed class BeatenBoss : MonoEntity
{
    /// <summary>From his feet to the top of whatever he wears.</summary>
    const float Wide = 540, Upright = 440;
    /// <summary>What he says stands beside his head, and whatever he holds ends before the curtain does.</summary>
    const float Aside = 140, Reach = 350;

    readonly FigureGraphic _figure = new() { TakesTaps = false, IsRealTime = true };
    Label _says = null!;
    SceneObject _bubble = null!;

    public void Show(int boss)
    {
        _figure.Become($"Enemy/{boss}");
        _figure.Animation = "Sit";
        _says.Text = Localisation.Get($"Enemy_Beaten/{boss}");
        Object.Active = true;
        Fit();
    }

    public static SceneObject Build(out BeatenBoss made)
    {
        var boss = made = new BeatenBoss();
        return new SceneObject("Beaten") { Active = false }.Size(10, 10).With(boss, new PopIn()).With(
            Ui.Still("Kit/Shine").Size(1000, 1000).Set<Image>(static light => light.Color = Color.Hex("#FFD98A").WithAlpha(0.5f))
                .With(new Turning { DegreesPerSecond = 10 }).At(Align.MiddleCenter, -Aside, 200),
            Ui.Still("Kit/Stage").Size(640, 140).At(Align.MiddleCenter, -Aside, -10),
            new SceneObject("Figure").Size(10, 10).With(boss._figure).At(Align.MiddleCenter, -Aside),
            Kit.Speech(380, 180, Ui.Text("", 40, ink: true).Keep(out boss._says), 40).Keep(out boss._bubble));
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Hear(Screen.WindowChanged, Fit);
    }

    void Fit()
    {
        var high = WidePage.IsWide ? Wide : Upright;
        Object.At(Align.LowerCenter, 0, 400);
        _bubble.At(Align.MiddleCenter, 2 * Aside, high * 0.72f);
        var area = _figure.Skeleton.AreaIn("Sit");
        _figure.Skeleton.Scale = new Vector2(Math.Min(high / area.Top, Reach / -area.X));
    }
}
