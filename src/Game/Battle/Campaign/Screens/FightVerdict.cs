namespace Brindlemoor.Game;

/// <summary>Says over the field how the fight went, while those who stand still cheer. The result comes after it.</summary>
public sealed class FightVerdict : MonoEntity
{
    SceneObject _victory = null!, _defeat = null!;
    ParticleGraphic _confetti = null!;
    Event _evtBattleStart = null!;
    Event<bool> _evtBattleEnd = null!;

    public static SceneObject Build()
    {
        var verdict = new FightVerdict { _victory = Ribbon("Kit/Ribbon_Yellow", "Battle/Victory"), _defeat = Ribbon("Kit/Ribbon_Blue", "Battle/Defeat"), _confetti = new ParticleGraphic { Emitter = Emitters.Confetti, PlaysAtOnce = false } };
        return new SceneObject("Verdict").Size(10, 10).With(verdict).With(verdict._victory, verdict._defeat, new SceneObject("Confetti").Size(10, 10).With(verdict._confetti).At(Align.MiddleCenter, 0, 60)).At(Align.UpperCenter, 0, -400);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Hear(_evtBattleStart, Clear);
        Hear(_evtBattleEnd, Show);
        Clear();
    }

    void Clear() => _victory.Active = _defeat.Active = false;

    void Show(bool isWon)
    {
        (isWon ? _victory : _defeat).Active = true;
        if (isWon) _confetti.Play();
    }

    static SceneObject Ribbon(string ribbon, string title) =>
        Ui.Picture(ribbon).Size(820, 156).With(new PopIn { From = 2.2f }).With(Ui.Term(title, 78).Fill(90, 38, 90, 14)).At(Align.MiddleCenter);
}
