namespace Brindlemoor.Game;

/// <summary>On a building's sheet: the place where its people work, and what they make there. It is as light as the village.</summary>
public sealed class WorkStage : MonoEntity
{
    static readonly Color Night = Color.Hex("#7B82C4"), Storm = Color.Hex("#A9B4E2");
    /// <summary>Where there is no roof.</summary>
    static readonly string[] Outside = ["Woods", "Sawmill", "Quarry", "Field", "Pen", "Hunt", "Square"];
    /// <summary>How high the board is at the foot of the picture.</summary>
    const float Board = 66;
    static readonly Emitter Flakes = Kit.Flakes with { Rate = 7, Life = new(3, 4.5f), Area = new(1040, 10), Size = new(7, 15), Most = 34,
        Colors = new((0, Color.White), (0.8f, Color.White), (1, Color.Clear)) };

    readonly TickData _tick = new(Segment.Update, 1);
    internal Image _place = null!, _board = null!;
    SceneObject _snow = null!, _lamp = null!;
    SOTemperatureSnowStorm _storm = null!;
    BaseConstruction _building = null!;

    /// <param name="front">Side by side.</param>
    internal static SceneObject Build(out WorkStage stage, params ReadOnlySpan<SceneObject> front)
    {
        var made = stage = new WorkStage();
        return Ui.Picture("Kit/Well_Deep", "Now").With(made, new RowLayout { Padding = new(36, 8, 14, 8), ExpandsHeight = true })
            .With(Behind(Ui.Box("Place", new Mask())).Fill(10, 10, 10, 10)
                .With(Ui.Still("Stage/Joinery").Keep(out made._place).At(Align.LowerCenter),
                    Ui.Still("Effect/Glow", "Lamp").Set<Image>(static lamp => lamp.Color = Color.Hex("#FFB24A88")).Size(900, 620).Keep(out made._lamp).At(Align.MiddleCenter, 438, 56),
                    new SceneObject("Snow").Size(10, 10).With(new ParticleGraphic { Emitter = Flakes }).Keep(out made._snow).At(Align.UpperCenter),
                    // Names and what is made here are written on it.
                    Ui.Still("Kit/Shelf", "Board").Keep(out made._board).Stretch(Align.LowerCenter, Board)))
            .With(front).With(Behind(Ui.Still("Kit/Frame")).Fill());

        static SceneObject Behind(SceneObject part) => part.With(new LayoutElement { Ignored = true });
    }

    public void Show(BaseConstruction building)
    {
        _building = building;
        // He who is enabled before he knows his building hasn't begun to look at the clock.
        _tick.Action = Light;
        _tick.Register();
    }

    void Light()
    {
        var time = DataManager.Save.TimeModel.Model!;
        // Who doesn't work through the night is in bed.
        var isInBed = time.State == StateType.Sleep && _building is BaseWorkingConstruction { Actors: { Count: > 0 } people } && people.All(static one => one.State.Type != StateType.Work);
        var (place, isNight) = (isInBed ? "Bedroom" : Trades.Place(_building.Entity.Type), SOTemperatureTime.IsNight(time.TotalMinutes));
        // Whoever works under a roof has a lamp, and no weather.
        var hasLamp = !isInBed && Sprites.Has($"Stage/{place}_Night");
        // Nobody has soup before it was cooked.
        var isEmpty = !isInBed && _building is CanteenConstruction kitchen && (kitchen.Actors.Count == 0 || time.State != StateType.Eat);
        _place.Sprite = Sprites.Find("Stage", isNight && hasLamp ? $"{place}_Night" : isEmpty ? $"{place}_Empty" : place);
        _place.Color = hasLamp ? Color.White : isNight ? Night : _storm.Share != 0 ? Storm : Color.White;
        _board.Color = _place.Color;
        (_snow.Active, _lamp.Active) = (Outside.Contains(place), place == "Bedroom" && isNight);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        _tick.Register();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        _tick.UnRegister();
    }
}
