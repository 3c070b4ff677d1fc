using Brindlemoor.Game.Battle;

namespace Brindlemoor.Game;

/// <summary>Says of a side's last skill who did what to whom.</summary>
public sealed class SkillPlate : MonoEntity
{
    public const float Width = 516, Height = 128;
    const int Victims = 2;
    const float Face = 116, Small = 88, Sign = 50, Middle = 138, Come = 0.18f;
    /// <summary>It waits so long for its first blow, stays so long after the last, and never longer.</summary>
    const double Waiting = 2.6, After = 1.4, Most = 4;
    static readonly Color Taken = Color.Hex("#FFD75E");

    Image _face = null!, _sign = null!;
    Label _does = null!, _taken = null!;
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
        // Both are read from left to right: who, what, whom.
        const Align near = Align.MiddleLeft;
        made._victims = [.. Enumerable.Range(0, Victims).Select(static _ => Victim())];
        return Ui.Picture("Kit/Round", "Skill").Size(Width, Height).Set<Image>(ground => (ground.Color, ground.TakesTaps) = (SideLeaders.SideColor(team), false)).With(made).With(
            Ui.Picture("BattleHeroAvatar/0", "Face").Size(Face, Face).Keep(out made._face).At(near, 6),
            Ui.Picture("BattleIconSkill/0", "Sign").Size(Sign, Sign).Keep(out made._sign).At(near, (Face - Sign / 2), -Sign / 2),
            Ui.Text("", 36).Named("Does").Keep(out made._does).Set<Label>(static line => line.MinSize = 22).At(near, (Face + 26), 28).Size(Middle, 46),
            Ui.Text("", 54).Named("Taken").Keep(out made._taken).Set<Label>(static taken => (taken.Color, taken.MinSize) = (Taken, 28)).At(near, (Face + 26), -24).Size(Middle, 60),
            Ui.Picture("Kit/Arrow_Right", "At").Size(42, 42).At(near, (Face + 26 + Middle)),
            Ui.Row(6, [.. made._victims.Select(static victim => victim.Object)]).At(Align.MiddleRight, -8));
    }

    public void Show(SkillSeen skill)
    {
        (_caster, _sum, _begun, _until) = (skill.Caster, 0, Time.Now, Time.Now + Waiting);
        var id = skill.Caster.Identifier.Id;
        var number = SkillSights.SignOf(skill.Caster);
        (_face.Sprite, _sign.Sprite) = (Sprites.Find(SideLeaders.FaceOf(id), $"{id}"), Sprites.Find("BattleIconSkill", $"{number}"));
        (_does.Text, _taken.Text) = (SkillWords.Of(skill.Shape), "");
        _met.Clear();
        foreach (var victim in _victims) victim.Object.Active = false;
        Tweens.Kill(Object);
        // There is nothing to tell before it has met somebody.
        Transform.LocalScale = Vector3.Zero;
        Object.Active = true;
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
        else if (_caster != null)
            for (var i = 0; _met.Count < _victims.Length && SkillStreak.MetBy(_caster, i) is { } met; i++)
                if (!_met.Contains(met)) ShowVictim(met);
    }

    static Image Victim()
    {
        Ui.Picture("BattleHeroAvatar/0", "Victim").With(new LayoutElement { PreferredWidth = Small, PreferredHeight = Small }).Keep(out Image face);
        return face;
    }

    void ShowVictim(Agent victim)
    {
        if (_met.Count == 0)
        {
            _until = Math.Min(_begun + Most, Time.Now + After);
            Transform.LocalScale = new(0.7f);
            Transform.TweenScale(1, Come).SetEase(Ease.OutBack);
        }
        var (face, id) = (_victims[_met.Count], victim.Identifier.Id);
        _met.Add(victim);
        face.Sprite = Sprites.Find(SideLeaders.FaceOf(id), $"{id}");
        face.Object.Active = true;
    }

    void OnHit(DamageAfterHit hit)
    {
        if (hit.Attacker != _caster || hit.DamageSource.DamageSourceDeal != DamageSourceDeal.Skill || hit.HitResult.Damage <= 0 || hit.Defender.HasTag(Tagger.Troop)) return;
        _sum += hit.HitResult.Damage;
        _taken.Text = $"-{MathF.Floor(_sum).Show()}";
        _until = Math.Min(_begun + Most, Math.Max(_until, Time.Now + After));
    }
}
