/*
 * Shows a plate at night that names one workshop and offers to let its people work on. A tick runs
 * Look while the component is enabled; it picks the workshop anew, keeps it in _workshop and shows
 * or hides the plate by it. A tap acts on that kept workshop, so the building named is the one
 * switched.
 */
namespace Brindlemoor.Game;

/// <summary>
/// In the first nights nobody knows yet that people can work on: it offers that for the busiest workshop, until it has been tried
/// once.
/// </summary>
public sealed class NightOffer : MonoEntity
{
    SOConstruction _buildings = null!;
    readonly TickData _tick = new(Segment.Update, 0.5f);
    SceneObject _plate = null!;
    Label _text = null!;
    BaseConstruction? _workshop;

    internal static SceneObject Build()
    {
        var offer = new NightOffer();
        offer._plate = Ui.Picture("Kit/Panel_Dark", "Plate").Fill().With(
            Ui.Picture("Sign/Moon").Set<Image>(static moon => (moon.Color, moon.KeepsAspect) = (Color.Hex("#FFE98A"), true)).Size(64, 64).At(Align.MiddleLeft, 22),
            Ui.Text("", 30).Set<Label>(static text => (text.Wrap, text.MinSize, text.Align, text.Vertical) = (true, 26, TextAlign.Start, TextVertical.Middle)).Keep(out offer._text).Fill(104, 8, 240, 8),
            Ui.Button("Green_Small", "Night/Work", offer.OnClick, 210).Named("WorkOn").At(Align.MiddleRight, -16));
        // Only the plate is hidden, not the object that holds this component, so the tick can go
        // on and bring it back.
        offer._plate.Active = false;
        return new SceneObject("NightOffer").Size(900, 116).With(offer).With(offer._plate);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        _tick.Action = Look;
        _tick.Register();
        Look();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        _tick.UnRegister();
    }

    void Look()
    {
        var isNight = DataManager.Save.TimeModel.Model is { State: StateType.Sleep } && DataManager.Live.Local.Mode == GameMode.Normal;
        // Whoever has used the switch knows it.
        _workshop = isNight && DataManager.Save.OT.OT.Count == 0 && DataManager.Save.Tutorial.CurTut == 0 ? Busiest() : null;
        _plate.Active = _workshop != null;
        if (_workshop != null) _text.Text = Localisation.Get("Night/Offer", BuildText.Name(_workshop!.Entity));
    }

    /// <summary>
    /// MaxBy gives null when no unlocked workshop has people, which hides the plate; of equally
    /// full ones the first wins.
    /// </summary>
    BaseConstruction? Busiest() => _buildings.Ot.Where(static place => !place.Save.Lock && place.Actors.Count > 0).MaxBy(static place => place.Actors.Count);

    void OnClick()
    {
        if (_workshop == null) return;
        _workshop!.Ot!.Toggle();
        GameScene.Instance?.View<UIToast>()?.Show(Localisation.Get("Night/Done", BuildText.Name(_workshop.Entity)), ToastType.Normal);
        // Looks again at once, so the plate needn't wait for the next tick.
        Look();
    }
}
