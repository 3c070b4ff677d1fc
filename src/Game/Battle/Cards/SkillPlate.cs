/*
 * Shows one team's latest skill: the caster's face, the skill's sign, name and verb, the damage
 * summed so far and up to two whom it met. OnFrame asks SkillStreak for a helper and OnHit takes
 * skill damage from the event; both start a caster through Show, which resets the sum and the
 * victims. OnFrame then adds victims and hides the plate once _until has passed, after which
 * _caster is null.
 */
using Brindlemoor.Game.Battle;

namespace Brindlemoor.Game;

/// <summary>Says of a side's last skill who did what to whom.</summary>
public sealed class SkillPlate : MonoEntity
{
    public const float Width = 516, Height = 128;
    const int Victims = 2;
    const float Face = 116, Small = 74, Sign = 50, Words = 172, Arrow = 36, Come = 0.18f;
    /// <summary>It stays so long after the last blow, and never longer.</summary>
    const double After = 1.6, Most = 4;
    static readonly Color Taken = Color.Hex("#FFD75E");

    Image _face = null!, _sign = null!;
    Label _name = null!, _does = null!;
    Event<DamageAfterHit> _eventDamageAfterHit = null!;
    Event<bool> _evtBattleEnd = null!;
    Agent? _caster;
    double _begun, _until;
    string _verb = "";
    int _team;
    float _sum;
    Image[] _victims = [];
    readonly List<Agent> _met = [];

    public static SceneObject Build(int team)
    {
        var made = new SkillPlate { _team = team };
        // Both are read from left to right: who, what, whom.
        const Align near = Align.MiddleLeft;
        made._victims = [.. Enumerable.Range(0, Victims).Select(static _ => Victim())];
        // The widths meet exactly: the words run from 146 to 318 and the arrow to 354, where the
        // victims begin, since 516 - 8 - (2 * 74 + 6) = 354.
        return Ui.Picture("Kit/Round", "Skill").Size(Width, Height).Set<Image>(ground => (ground.Color, ground.TakesTaps) = (SideLeaders.SideColor(team), false)).With(made).With(
            Ui.Picture("BattleHeroAvatar/0", "Face").Size(Face, Face).Keep(out made._face).At(near, 6),
            Ui.Picture("BattleIconSkill/0", "Sign").Size(Sign, Sign).Keep(out made._sign).At(near, Face - Sign / 2, -Sign / 2),
            Ui.Text("", 32).Named("Name").Keep(out made._name).Set<Label>(static line => line.MinSize = 18).At(near, Face + 30, 28).Size(Words, 44),
            Ui.Text("", 42).Named("Does").Keep(out made._does).Set<Label>(static line => (line.Color, line.MinSize) = (Taken, 22)).At(near, Face + 30, -24).Size(Words, 56),
            Ui.Picture("Kit/Arrow_Right", "At").Size(Arrow, Arrow).At(near, Face + 30 + Words),
            Ui.Row(6, [.. made._victims.Select(static victim => victim.Object)]).At(Align.MiddleRight, -8));
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        Hear(_eventDamageAfterHit, OnHit);
        Hear(_evtBattleEnd, _ => _until = Math.Min(_until, Time.Now + After));
        // Hidden by scale and not switched off, since OnFrame has to go on looking for a helper.
        Transform.LocalScale = Vector3.Zero;
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        if (SkillStreak.HelperOf(_team) is { } helper && helper != _caster) Show(helper);
        if (_caster == null) return;
        // Starts from 0 in each frame, since more may have been met meanwhile, and passes over
        // whoever is in _met already.
        for (var i = 0; _met.Count < _victims.Length && SkillStreak.MetBy(_caster, i) is { } met; i++)
            if (!_met.Contains(met)) ShowVictim(met);
        if (Time.Now < _until) return;
        _caster = null;
        Tweens.Kill(Object);
        Transform.LocalScale = Vector3.Zero;
    }

    /// <summary>His skill has reached somebody. What is only beginning is told on the field.</summary>
    void Show(Agent caster)
    {
        (_caster, _sum, _begun, _until) = (caster, 0, Time.Now, Time.Now + After);
        var (id, number) = (caster.Identifier.Id, SkillSights.SignOf(caster));
        (_face.Sprite, _sign.Sprite) = (Sprites.Find(SideLeaders.FaceOf(id), $"{id}"), Sprites.Find("BattleIconSkill", $"{number}"));
        _verb = DataManager.Base.SkillShape.Get(id) is { } shape ? SkillWords.Of(shape) : "";
        (_name.Text, _does.Text) = (Localisation.Get($"Name_Skill/{number}"), _verb);
        // _met.Count is also the index of the next free picture, so both are emptied together.
        _met.Clear();
        foreach (var victim in _victims) victim.Object.Active = false;
        Tweens.Kill(Object);
        Transform.LocalScale = new(0.7f);
        Transform.TweenScale(1, Come).SetEase(Ease.OutBack);
    }

    static Image Victim()
    {
        Ui.Picture("BattleHeroAvatar/0", "Victim").With(new LayoutElement { PreferredWidth = Small, PreferredHeight = Small }).Keep(out Image face);
        return face;
    }

    /// <summary>
    /// The caller must have checked that a picture is free. Its index is read before Add raises the
    /// count.
    /// </summary>
    void ShowVictim(Agent victim)
    {
        var (face, id) = (_victims[_met.Count], victim.Identifier.Id);
        _met.Add(victim);
        face.Sprite = Sprites.Find(SideLeaders.FaceOf(id), $"{id}");
        face.Object.Active = true;
    }

    void OnHit(DamageAfterHit hit)
    {
        if (hit.DamageSource.DamageSourceDeal != DamageSourceDeal.Skill || hit.HitResult.Damage <= 0 || hit.Defender.HasTag(Tagger.Troop)) return;
        var striker = hit.Attacker;
        if (striker == null || striker.Identifier.TeamId != _team || striker.HasTag(Tagger.Troop)) return;
        // Must come before the adding, since Show sets the sum to 0.
        if (striker != _caster || Time.Now > _begun + Most) Show(striker);
        _sum += hit.HitResult.Damage;
        // The sum is cut, not each blow: 10.6 and 10.6 give 21, not 20.
        _does.Text = $"{_verb} -{MathF.Floor(_sum).Show()}";
        // A blow 1 second after _begun keeps the plate until 2.6 seconds, one after 3 seconds only
        // until 4.
        _until = Math.Min(_begun + Most, Time.Now + After);
    }
}
