namespace Brindlemoor.Game;

/// <summary>Lets a figure of the interface be somebody else.</summary>
static class FigureChange
{
    /// <summary>As large as whoever stood there before, and doing nothing special.</summary>
    public static void Become(this FigureGraphic figure, string rig)
    {
        var scale = figure.Skeleton.Scale;
        figure.Load(rig);
        figure.Skeleton.Scale = scale;
        figure.Animation = "Idle";
    }
}
