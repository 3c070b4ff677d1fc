namespace Brindlemoor.Game;

/// <summary>One place to work in a building: who is there and what he lacks, or what keeps the place free.</summary>
public sealed class UIActorPickWorker : MonoEntity
{
    const string Atlas = "CommonIcon";

    internal Image targetImg = null!, targetStatusImg = null!;
    internal SceneObject targetStatus = null!, objRequire = null!;
    internal Label txtRequireAmount = null!;
    /// <summary>How he works there, and his name.</summary>
    internal UIVillager _person = null!;
    /// <summary>Where he sits while he eats, and where he lies at night.</summary>
    internal SceneObject _seat = null!, _bed = null!;
    /// <summary>What a cook stirs.</summary>
    internal SceneObject _pot = null!;
    /// <summary>On a free place to which somebody can be sent.</summary>
    internal SceneObject _plus = null!;
    internal Image _head = null!;
    internal Label _txtName = null!;
    /// <summary>What keeps him from it, in his own words.</summary>
    internal SceneObject _says = null!;
    internal Label _txtSays = null!;
    SOActorPickWorkerManager _soActorPickWorkerCondition = null!;
    BaseConstruction _construction = null!;
    /// <summary>The level that the leading hero still lacks: his face stands in the place meanwhile.</summary>
    int? _slotReq;
    /// <summary>Its number in the building.</summary>
    internal int Place { get; private set; }
    string _deed = "";

    public PickerState State { get; private set; } = PickerState.None;
    /// <summary>The picture of what he lacks; empty while he is well.</summary>
    public string Mark { get; private set; } = "";

    public void Set(BaseConstruction construction, int id)
    {
        (_construction, Place) = (construction, id);
        _slotReq = construction.LevelMissing(id);
        objRequire.Active = _slotReq is not null;
        if (_slotReq is { } level)
        {
            txtRequireAmount.Text = $"Lv. {level + 1}";
            State = PickerState.Locked;
            SetIcon("Worker_Lock", "");
        }
        else if (construction.Save.Positions[id].Join)
        {
            SetIcon("Worker_On", SetAssignedState(construction.Positions[id].Actor));
        }
        else
        {
            State = PickerState.Unassigned;
            SetIcon("Worker_Off", "");
        }
        ShowPerson(_slotReq is null && construction.Save.Positions[id].Join ? construction.Positions[id].Actor as WorkerActor : null);
        // On a card a tap on somebody who works there would do nothing.
        Object.Get<Button>()!.Interactable = State is PickerState.Unassigned or PickerState.Locked || IsOnSheet;
    }

    void ShowPerson(WorkerActor? who)
    {
        (_person.Object.Active, targetImg.Object.Active) = (who != null, who == null);
        _txtName.Text = who == null ? "" : Faces.NameOf(who!.Save);
        (_says.Active, _seat.Active, _bed.Active, _pot.Active, _deed) = (false, false, false, false, "");
        if (who != null)
        {
            Act();
            return;
        }
        targetImg.Sprite = _slotReq is null ? Sprites.Find("Kit/Vacant") : Sprites.Find("Hero", $"{_construction.Entity.Hero}");
        targetImg.Object.Rect.SizeDelta = _slotReq is null ? new(106, 148) : new(96, 70);
    }

    /// <summary>Below his feet, on the board.</summary>
    internal void ShowName(bool hasRoom) => _txtName.Object.Active = hasRoom;

    /// <summary>On his building's sheet.</summary>
    internal void Invite(bool isNext) => _plus.Active = isNext && IsOnSheet;

    /// <summary>On his building's sheet he eats and sleeps when he does in the village.</summary>
    internal void Act()
    {
        if (Who is not { } who || targetImg.Object.Active) return;
        var isOff = who.State.Type != StateType.Work && IsOnSheet;
        var deed = State == PickerState.Exhausted ? "Tired" : DataManager.Save.TimeModel.Model!.State switch
        {
            StateType.Sleep when isOff => "Sleep",
            StateType.Eat when isOff => "Eat",
            _ => State == PickerState.CantWork ? "Look" : Trades.Seen(_construction.Entity.Type),
        };
        Do(deed);
    }

    internal void Do(string deed)
    {
        if (deed == _deed || Who is not { } who) return;
        _deed = deed;
        (_bed.Active, _person.Object.Active) = (deed == "Sleep", deed != "Sleep");
        _seat.Active = deed == "Eat";
        // It stays on the fire while he waits for more to do, or eats.
        _pot.Active = IsOnSheet && Trades.Seen(_construction.Entity.Type) == "Cook" && deed != "Sleep";
        if (_bed.Active) _head.Sprite = Sprites.Find(Faces.Asleep(who));
        else _person.Show(who, deed, moment: 0.37f * Place);
    }

    /// <summary>One of those who are held up speaks for all.</summary>
    internal bool Complain()
    {
        if (State is not (PickerState.CantWork or PickerState.Exhausted) || Who is not { } who || UISurvivorsStatus.IsPausing(who)) return false;
        (_says.Active, targetStatus.Active) = (true, State == PickerState.Exhausted);
        _txtSays.Text = UISurvivorsStatus.Complaint(who);
        return true;
    }

    internal void Explain()
    {
        if (Who is { } who) GameScene.Instance?.View<UIHint>()?.ShowText(_says.Transform.Position, UISurvivorsStatus.ReasonOf(who), 640);
    }

    bool IsOnSheet => Object.GetInParent<UIPickWorkerUpgrade>() != null;

    internal WorkerActor? Who => Place < _construction.Positions.Count ? _construction.Positions[Place].Actor as WorkerActor : null;

    /// <summary>Finds out how somebody is. Answers the picture that says so, if there is anything to say.</summary>
    public string SetAssignedState(Actor? actor)
    {
        _soActorPickWorkerCondition.Condition(actor as WorkerActor, out var icon, out var state);
        State = state;
        return state == PickerState.CantWork && IsEverybodyFed ? "" : icon;
    }

    public void SetIcon(string rsIcon, string rsStatusIcon)
    {
        targetImg.Sprite = Sprites.Find(Atlas, rsIcon);
        Mark = rsStatusIcon;
        targetStatus.Active = rsStatusIcon.Length > 0;
        if (targetStatus.Active) targetStatusImg.Sprite = Sprites.Find(Atlas, rsStatusIcon);
    }

    /// <summary>Explains what a closed place waits for; to a free one somebody is sent, also by a second tap where he stands by now who came with the first.</summary>
    public void OnClick()
    {
        if (State == PickerState.Unassigned)
        {
            Object.GetInParent<UIPickWorker>()!.AddTo(Place);
            return;
        }
        if (State != PickerState.Locked)
        {
            Object.GetInParent<UIPickWorkerUpgrade>()?.Click();
            return;
        }
        Object.GetInParent<UIPickWorkerUpgrade>()?.Open();
        if (GameScene.Instance is not { } scene) return;
        var text = Localisation.Get("RequireNameLv", Localisation.Get($"Hero_Name/{_construction.Entity.Hero}"), _slotReq + 1);
        scene.View<UIHint>()?.ShowText(Transform.Position, text);
        UIPickWorker.ShowLeader();
    }

    /// <summary>A cook with enough on the shelves has nothing to do, and nothing is wrong.</summary>
    bool IsEverybodyFed => _construction.Entity.Type == ConstructionType.Canteen && _construction.Data.GetBaseProduct() is { } meal
        && DataManager.Save.MaterialProduct.GetMaterial(meal.Type).Value >= DataManager.Save.Worker.Alive.Count;
}
