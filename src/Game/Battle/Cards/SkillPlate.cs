using Brindlemoor.Game.Battle;

namespace Brindlemoor.Game;

/// <summary>Says of a side's last skill whose it was, what it does and what all of its blows together have taken, however far from him they land.</summary>
public sealed class SkillPlate : MonoEntity
{
    public const float Width = 516, Height = 116;
    const int Victims = 2;
    const float Face = 104, Small = 80, Sign = 46, Texts = 134, TextRoom = 172, Come = 0.18f;
    /// <summary>It stays at least so long, so long after the last blow, and never longer.</summary>
    const double Least = 2, After = 1.2, Most = 4.5;
    static readonly Color Taken = Color.Hex("#FFD75E");

    Image _face = null!, _sign = null!;
    Label _name = null!, _does = null!, _taken = null!;
    Event<DamageAfterHit> _eventDamageAfterHit = null!;
    Event<bool> _evtBattleEnd = null!;
    Agent? _caster;
    double _begun, _until;
    float _sum;
    Image[] _victims = [];
    readonly List<Agent> _met = [];

    public static SceneObject Build(int team, out SkillPlate plate)
    {
        var made = plate = new SkillPlate();
        var (near, far, way) = team == 0 ? (Align.MiddleLeft, Align.MiddleRight, 1) : (Align.MiddleRight, Align.MiddleLeft, -1);
        SceneObject Line(string name, float size, out Label text, float y) =>
            Ui.Text("", size).Named(name).Keep(out text).Set<Label>(static line => line.MinSize = 17).At(near, way * Texts, y).Size(TextRoom, size + 10);
        made._victims = [.. Enumerable.Range(0, Victims).Select(static _ => Victim())];
        return Ui.Picture("Kit/Round", "Skill").Size(Width, Height).Set<Image>(ground => (ground.Color, ground.TakesTaps) = (SideLeaders.SideColor(team), false)).With(made).With(
            Ui.Picture("BattleHeroAvatar/0", "Face").Size(Face, Face).Keep(out made._face).At(near, way * 6),
            Ui.Picture("BattleIconSkill/0", "Sign").Size(Sign, Sign).Keep(out made._sign).At(near, way * (Face - Sign / 2), -Sign / 2),
            Line("Name", 32, out made._name, 24), Line("Does", 30, out made._does, -22),
            Ui.Row(-Small / 2, [.. made._victims.Select(static victim => victim.Object)]).At(near, way * (Texts + TextRoom + 4)),
            Ui.Text("", 46).Named("Taken").Keep(out made._taken).Set<Label>(static taken => (taken.Color, taken.MinSize) = (Taken, 28)).At(far, way * -10).Size(88, 60));
    }

    public void Show(SkillSeen skill)
    {
        (_caster, _sum, _begun, _until) = (skill.Caster, 0, Time.Now, Time.Now + Least);
        var id = skill.Caster.Identifier.Id;
        var number = SkillSights.SignOf(skill.Caster);
        (_face.Sprite, _sign.Sprite) = (Sprites.Find(SideLeaders.FaceOf(id), $"{id}"), Sprites.Find("BattleIconSkill", $"{number}"));
        (_does.Text, _name.Text, _taken.Text) = (SkillWords.Of(skill.Shape), Localisation.Get($"Name_Skill/{number}"), "");
        _met.Clear();
        foreach (var victim in _victims) victim.Object.Active = false;
        // Whom he fights is meant, as long as nobody else is.
        if (skill.Shape is { Aim: SkillAim.Target or SkillAim.Follow, Archetype: not SkillArchetype.Gift } && skill.Caster.TargetFinder.AgentTarget is { } meant && meant != null && !meant.HasTag(Tagger.Troop)) ShowVictim(meant);
        Object.Active = true;
        Transform.LocalScale = new(0.7f);
        Transform.TweenScale(1, Come).SetEase(Ease.OutBack);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        Hear(_eventDamageAfterHit, OnHit);
        Hear(_evtBattleEnd, _ => _until = Math.Min(_until, Time.Now + After));
        Object.Active = false;
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        if (Time.Now > _until) Object.Active = false;
    }

    static Image Victim()
    {
        Ui.Picture("BattleHeroAvatar/0", "Victim").With(new LayoutElement { PreferredWidth = Small, PreferredHeight = Small }).Keep(out Image face);
        return face;
    }

    void ShowVictim(Agent victim)
    {
        var (face, id) = (_victims[_met.Count], victim.Identifier.Id);
        _met.Add(victim);
        face.Sprite = Sprites.Find(SideLeaders.FaceOf(id), $"{id}");
        face.Object.Active = true;
    }

    void OnHit(DamageAfterHit hit)
    {
        if (hit.Attacker != _caster || hit.DamageSource.DamageSourceDeal != DamageSourceDeal.Skill || hit.HitResult.Damage <= 0 || hit.Defender.HasTag(Tagger.Troop)) return;
        _sum += hit.HitResult.Damage;
        _taken.Text = MathF.Floor(_sum).Show();
        if (!_met.Contains(hit.Defender) && _met.Count < _victims.Length) ShowVictim(hit.Defender);
        _until = Math.Min(_begun + Most, Math.Max(_until, Time.Now + After));
    }
}
