namespace Brindlemoor.Game;

/// <summary>Paper beside the village is seen by the village's light: white would glare at night.</summary>
sealed class NightPaper : MonoEntity
{
    const float Hour = 60, Dawn = 5 * Hour, Dusk = 18 * Hour, Change = 1.5f * Hour;
    static readonly Color Lamplit = Color.Hex("#BDC7EE");

    Event _evtTimeChange = null!;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Hear(_evtTimeChange, Follow);
        Follow();
    }

    void Follow()
    {
        if (DataManager.Save.TimeModel.Model is not { } time) return;
        var night = time.TotalMinutes < Hour * 12 ? 1 - (time.TotalMinutes - Dawn) / Change : (time.TotalMinutes - Dusk) / Change;
        Get<Image>()!.Color = Color.Lerp(Color.White, Lamplit, Math.Clamp(night, 0, 1));
    }
}
