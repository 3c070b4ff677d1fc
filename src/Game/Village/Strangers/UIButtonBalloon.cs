namespace Brindlemoor.Game;

/// <summary>
/// Leads to the balloon, which hangs at the edge of the land where few people look. While a stranger is here his button stands there: of two who give
/// something only one calls.
/// </summary>
public sealed class UIButtonBalloon : UIButtonItem
{
    const float Size = 0.25f;

    SOBalon _balloons = null!;
    Event<StrangerActor> _evtGoStranger = null!, _evtNotFreeStranger = null!;
    readonly TickData _tick = new(Segment.RealtimeUpdate, 1);
    bool _isStrangerHere;

    public static UIButtonItem Build()
    {
        var button = new UIButtonBalloon();
        Kit.Side(button, "Sign/Gift", "Balloon/Button", "Purple");
        var balloon = new FigureGraphic("Balon") { TakesTaps = false, Skeleton = { Scale = new(Size) } };
        BalonActor.Dress(balloon.Skeleton);
        balloon.Skeleton.ShowAttachment("Shadow", null);
        var face = button.Object.Children[0];
        face.Find("Icon")!.Active = false;
        face.With(new SceneObject("Balloon").Size(10, 10).With(balloon).At(Align.LowerCenter, 0, -8));
        return button;
    }

    public override void OnClick()
    {
        if (_balloons.Count > 0) _balloons[0].Open();
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        _tick.Action = Look;
        _tick.Register();
        Hear(_evtGoStranger, _ => Look(isStrangerHere: true));
        Hear(_evtNotFreeStranger, _ => Look(isStrangerHere: false));
        Look();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        _tick.UnRegister();
    }

    void Look(bool isStrangerHere)
    {
        _isStrangerHere = isStrangerHere;
        Look();
    }

    void Look() => Show(_balloons.Count > 0 && !_isStrangerHere);
}
