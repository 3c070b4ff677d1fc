using Brindlemoor.Game.Battle;

namespace Brindlemoor.Game;

/// <summary>
/// Says above the field who has begun a skill last and what it does, on his own side and in its colour. Whom it meets is shown by an
/// arrow, and what was done to him by a picture: no other word disturbs.
/// </summary>
public sealed class SkillBanner : MonoEntity
{
    const double Seconds = 2.2;
    const float Height = 86, Face = 106, Size = 50, Beside = 26, Pop = 0.18f;

    SceneObject _plate = null!;
    Image _ground = null!, _face = null!;
    Label _word = null!;
    Agent? _caster;
    double _until;
    Event<SkillSeen> _evtSkillSeen = null!;

    /// <summary>As wide as both sides together.</summary>
    public static SceneObject Build()
    {
        var banner = new SkillBanner();
        banner._plate = Ui.Picture("Kit/Round", "Plate").Keep(out banner._ground).With(
            Ui.Text("", Size).Keep(out banner._word).Fill(Face, 6, Beside, 4),
            Ui.Picture("BattleHeroAvatar/0", "Face").Size(Face, Face).Keep(out banner._face).At(Align.MiddleLeft, -8, 0));
        banner._ground.TakesTaps = banner._face.TakesTaps = false;
        return Ui.Box("Skill", banner).With(banner._plate);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Hear(_evtSkillSeen, skill => Show(skill.Caster));
        Show(null);
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        // Whoever has fallen does nothing more, and when it is decided, those who cheer are looked at.
        if (_plate.Active && (Time.Now > _until || _caster == null || _caster.IsDead || !_caster.AI)) Show(null);
    }

    void Show(Agent? caster)
    {
        (_caster, _until) = (caster, Time.Now + Seconds);
        _plate.Active = caster != null;
        if (caster == null) return;
        var team = caster.Identifier.TeamId;
        (_word.Text, _ground.Color, _face.Sprite) = (Localisation.Get($"Deed_Skill/{SkillSights.SignOf(caster)}"), SideLeaders.ColorOf(team), SideLeaders.FaceOf(caster.Identifier.Id));
        _plate.Size(Face + Beside + _word.Text.Length * Size * 0.56f, Height).At(team == 0 ? Align.UpperLeft : Align.UpperRight);
        _plate.Transform.LocalScale = new(1.2f, 1.2f, 1);
        _plate.Transform.TweenScale(1, Pop).SetEase(Ease.OutBack);
    }
}
