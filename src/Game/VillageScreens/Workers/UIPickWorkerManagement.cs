namespace Brindlemoor.Game;

/// <summary>A building's workers in the window of all villagers.</summary>
public sealed class UIPickWorkerManagement : UIPickWorker
{
    internal WorkCard _card = null!;
    /// <summary>Around the card while it is the one that somebody came for, or where whoever is idle is needed.</summary>
    internal SceneObject _glow = null!;
    /// <summary>Sends somebody, also where places are small.</summary>
    internal Image imgAdd = null!, _addSign = null!;
    internal Sprite? spActive, spInActive;
    Vector2 _room = new(458, 440);
    int _crowd = 3;

    public override void Init(BaseConstruction data)
    {
        base.Init(data);
        _card.Show(data);
        _glow.Active = false;
    }

    /// <summary>Who sends people from one place to another sees what that changes.</summary>
    public override void Enter()
    {
        const float low = 360;
        var isEmpty = IsEmpty(Construction);
        var isTold = isEmpty || _room.Y >= low;
        _size = _card.Fit(_room, Places, _crowd, isTold);
        base.Enter();
        _card.Light(isEmpty && !NextJob.HasPlenty(Construction) || IsHeldUp(Construction), isLit: !isEmpty, DataManager.Save.TimeModel.Model?.State ?? StateType.Work);
        var onBreak = Construction.Actors.OfType<WorkerActor>().FirstOrDefault(UISurvivorsStatus.IsOnBreak);
        foreach (var (place, actor) in Actors.Index())
        {
            actor._txtName.Object.Active = false;
            // What a closed place waits for stands on the board.
            actor.objRequire.At(Align.LowerCenter, 0, 34);
            actor.targetImg.Object.At(Align.LowerCenter, 0, actor.objRequire.Active ? 62 : 22);
            _card.PlaceAbove(actor._says, place);
        }
        // His words stand above all heads, where else the pace is told.
        if (Actors.Any(static actor => actor.Complain())) _card.Say("", Color.White);
        else if (isEmpty) _card.Say(Localisation.Get("Workplace/Empty"), PanelParts.Wanted);
        else _card.Say(onBreak != null ? UISurvivorsStatus.Complaint(onBreak!) : GoodsPace.Of(Construction), Color.White);
    }

    /// <summary>Somebody could work there, and nobody does.</summary>
    internal static bool IsEmpty(BaseConstruction place) => !place.Save.Lock && place.Actors.Count == 0 && place.FindAvailable() >= 0;

    static bool IsHeldUp(BaseConstruction place) => place.Actors.OfType<WorkerActor>().Any(UISurvivorsStatus.IsHeldUp);

    internal int Places => Construction.Save.Positions.Count(static place => !place.Lock);

    /// <summary>On a large card people are large, too, but nobody is a giant beside his neighbours.</summary>
    /// <param name="crowd">How many have to fit on the fullest of the cards.</param>
    internal void Fit(Vector2 card, int crowd)
    {
        (_room, _crowd) = (card, Math.Clamp(crowd, 3, WorkCard.Most));
        Enter();
    }

    /// <summary>Where all places are taken there is no button. One that waits for a stronger hero is pale, and a tap says so.</summary>
    protected override void ShowFree()
    {
        base.ShowFree();
        imgAdd.Object.Active = Add != NoPlace;
        (imgAdd.Sprite, _addSign.Color) = Add >= 0 ? (spActive, Color.White) : (spInActive, PanelParts.Soft);
        // Also where nobody is free to take it, a tap says where somebody could come from.
        foreach (var place in Actors.Where(static place => place.State == PickerState.Unassigned)) place._plus.Active = true;
    }

    public override void AddWorker()
    {
        _glow.Active = false;
        base.AddWorker();
    }
}

/// <summary>The nights of a building in the same window: its people at work by the light of their lamps, or in bed.</summary>
public sealed class UIOTWorkerInManagement : UIOTWorker
{
    internal WorkCard _card = null!;
    readonly List<UIActorPickWorker> _people = [];

    /// <summary>Who is tired lies in bed, also where the others work.</summary>
    public override void SetToggle()
    {
        base.SetToggle();
        if (Construction is not { } workshop) return;
        var isOn = objOn.Active;
        _card.Light(isWanted: false, isOn);
        _card.Say(isOn && _people.Exists(IsTired) ? Localisation.Get("OT/Tired") : "", Color.White);
        foreach (var one in _people) one.Do(!isOn || IsTired(one) ? "Sleep" : Trades.Seen(workshop.Entity.Type));
    }

    protected override void TellPrice() { }

    static bool IsTired(UIActorPickWorker one) => one.Who is { Stat.IsTired: true };

    public override void SetConstruction(BaseConstruction construction)
    {
        Clear();
        for (var i = 0; i < construction.Save.Positions.Count; i++)
        {
            if (!construction.Save.Positions[i].Join) continue;
            var one = Pool.Shared.Spawn(WorkerRows.Listed, _card.People).Get<UIActorPickWorker>()!;
            one.Set(construction, i);
            (one.targetStatus.Active, one._txtName.Object.Active) = (false, false);
            _people.Add(one);
        }
        _card.Show(construction);
        base.SetConstruction(construction);
    }

    internal void Fit(Vector2 card) => _card.People.Transform.LocalScale = new(Vector2.One * _card.Fit(card, _people.Count), 1);

    internal void Clear()
    {
        foreach (var one in _people) Pool.Shared.Despawn(one.Object);
        _people.Clear();
    }
}
