namespace Brindlemoor.Game;

/// <summary>Beside the task: what else the same builders could begin, and what it brings. It only leads there: nobody pays for what he didn't ask for.</summary>
public sealed class UIOtherWork : MonoEntity
{
    /// <summary>Seconds for which it keeps its place once the builders are busy: whoever has begun the task may want this next, and would tap a house behind it.</summary>
    const double Parting = 6;
    /// <summary>Seconds after that for which a tap in its room still isn't meant for what lies behind.</summary>
    const float Glance = 1.5f;

    internal Image _picture = null!, _sign = null!;
    internal Label _txtName = null!, _txtGain = null!;
    internal SceneObject _show = null!, _room = null!;
    readonly InvokeKey _leave = new();
    BaseConstruction? _work, _former;
    double _rightUntil = double.NegativeInfinity, _formerUntil;

    /// <summary>A finger may be on its way to what was offered until now. What the task asks for in the meantime stands there only once.</summary>
    public void Show(BaseConstruction? what)
    {
        if (what != _work && _work != null)
        {
            if (_work != SOConstruction.Instance?.Asked && _work!.Save is { IsBuilding: false, IsUpgrading: false } && Time.Now < _rightUntil + Parting) return;
            (_former, _formerUntil) = (_work, Time.RealNow + UIButtonNextMission.Glance);
            _room.Active = true;
            _leave.Register(() => _room.Active = false, Glance);
        }
        _rightUntil = Time.Now;
        Object.Active = what != null;
        _work = what;
        if (what is not { } work) return;
        _picture.Sprite = Sprites.Find("ConstructionIcon", work.Entity.Type.ToString());
        _sign.Sprite = Sprites.Find("ExtraIcon", work.Save.Lock ? "Build" : "Upgrade");
        // Whoever does it waits in vain for the bar of the tasks to grow.
        (_txtName.Text, _txtGain.Text) = (Localisation.Get("Mission/Extra", BuildText.Next(work)), Proposal.NextGain(work));
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        _leave.UnRegister();
    }

    public void Lead()
    {
        if ((Time.RealNow < _formerUntil ? _former : _work) is { } meant) Proposal.Lead(meant);
    }
}

/// <summary>What a button says, and below it what that costs.</summary>
sealed class BeginButton
{
    /// <summary>So many goods fit there.</summary>
    const int Goods = 2;

    internal LocalisedLabel _word = null!;
    Label _price = null!;

    /// <summary>Whoever chooses between two things wants to know what each costs.</summary>
    public void ShowPrice(IReadOnlyList<MaterialData>? price)
    {
        _price.Text = string.Join(" ", (price ?? []).OrderByDescending(static good => good.Value).Take(Goods).Select(static good => $"{good.Value.Show()}<sprite name=Material/{good.Type.ToIcon()}>"));
        _word.Object.Fill(12, _price.Text.Length > 0 ? 50 : 14, 12, 6);
    }

    public SceneObject Build(string color, Action act, float width) => Ui.Button(color, Ui.Box("Face").With(
        Ui.Term("Go", 38).Set<LocalisedLabel>(word => (_word, word.MinSize) = (word, 24)).Fill(12, 14, 12, 6),
        Ui.Text("", 30).Set<Label>(static price => price.MinSize = 19).Keep(out _price).Fill(8, 14, 8, 52)), act, width);
}
