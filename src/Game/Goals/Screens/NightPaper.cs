namespace Brindlemoor.Game;

/// <summary>Paper beside the village is seen by the village's light: white would glare at night.</summary>
sealed class NightPaper : BaseLight
{
    static readonly Color Lamplit = Color.Hex("#C4CDF2");
    /// <summary>From midnight to midnight: white from half past six until half past five in the evening.</summary>
    static readonly Gradient Day = new((0, Lamplit), (5 / 24f, Lamplit), (6.5f / 24, Color.White), (17.5f / 24, Color.White), (19 / 24f, Lamplit), (1, Lamplit));

    SOLightGlobal manager = null!;

    protected override SOLightTime Manager => manager;
    public override void Set(float percent) => Get<Image>()!.Color = Day.At(percent);
}
