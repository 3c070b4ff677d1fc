namespace Brindlemoor.Game;

/// <summary>Is as bright as the hour: blue as snow in the shade by day, and as the sky by night.</summary>
sealed class Mist : BaseLight
{
    static readonly Color Day = Color.Hex("#6485DA"), Night = Color.Hex("#2A3068");

    SOLightFree manager = null!;
    Image _image = null!;

    protected override SOLightTime Manager => manager;
    public override void Set(float percent) => _image.Color = Color.Lerp(Day, Night, Math.Clamp(percent * 2.5f, 0, 1));

    protected override void OnCreated()
    {
        base.OnCreated();
        _image = Get<Image>()!;
    }
}
