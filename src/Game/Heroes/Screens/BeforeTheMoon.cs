/*
 * Holds two arrivals in one: the hero whose number is Friend is carried in by a bird and bitten,
 * and the others run up to a rival and beat it. Begin sets the common night and then hands over to
 * BeBitten or Meet, which creates _bird or _rival and returns the moment its part is played.
 * Strike has work only in the second case. Tale, Turned and Deed ask _set through IsFriend, and
 * without the friend Tale asks _rival too, so they can be read only after Begin.
 */
using Brindlemoor.Game.Battle;

namespace Brindlemoor.Game;

/// <summary>What comes from the moon frightens the whole village. One runs towards it, and shows it what he can do. The bird's friend only gets bitten.</summary>
sealed class BeforeTheMoon : RevealPlay
{
    /// <summary>
    /// Lands, Bites and Laughs are moments, 1.3, 2.4 and 2.85; Folds, Runs and Blow are lengths,
    /// and Start is how far outside the screen he begins.
    /// </summary>
    const float Lands = 1.3f, Folds = 0.3f, Bites = Lands + 1.1f, Laughs = Bites + 0.45f, Runs = 0.5f, Start = 450, Blow = 0.62f;
    const int Beats = 4;
    const float Cracks = 2.4f;
    /// <summary>Whose bird it is: it brings him, and stays.</summary>
    internal const int Friend = 5;
    static readonly Color Night = Color.Hex("#0B0A2E"), Dusk = Color.Hex("#9AA0DE"), Violet = Color.Hex("#D9A8FF");

    static readonly Emitter Glitter = new()
    {
        Pictures = ["Effect/Glow"], Burst = 20, Rate = 16, Life = new(2.4f, 4), Area = new(2400, 700), Direction = new(80, 100), Speed = new(50, 160), Sway = 30, Size = new(10, 30), Most = 80,
        Colors = new((0, Color.Clear), (0.2f, Color.Hex("#CFFCEB")), (0.7f, Color.Hex("#E6C8FF")), (1, Color.Clear)),
    };

    RevealSet _set = null!;
    GreatBird _bird = null!;
    GreatRival _rival = null!;
    bool IsFriend => _set.Hero == Friend;
    /// <summary>He stands so far from the middle, and it so far to the other side.</summary>
    float Aside => _set.IsWide ? 600 : 205;
    float Behind => _set.IsWide ? 400 : 80;

    internal override string Land => "Place/Lake";
    internal override (string First, string Then) Tale => IsFriend ? ("Arrival/Bird", "Arrival/BirdThen") : _rival.IsBeast
        ? ("Arrival/Beast", "Arrival/BeastThen") : ("Arrival/Moon", "Arrival/MoonThen");
    /// <summary>
    /// With the rival, the run ends at 2.1 and the blow falls at 2.72; the length of the trick and
    /// of the suffering come on top.
    /// </summary>
    internal override float? Turned => IsFriend ? Lands : Lands + Folds + Runs + Blow + RevealTrick.Breaks(_set.Trick) + GreatRival.Suffers;

    internal override (string Name, float Blow)? Deed => IsFriend ? null : ("Skill", Blow);
    internal override Vector2? Victim => IsFriend ? null : new(-Behind, 330);
    internal override bool Unveils => true;
    internal override float Lasts(SkillShape? trick) => IsFriend ? 0 : RevealTrick.Breaks(trick) + GreatRival.Ends;

    internal override float Begin(RevealSet set, Sequence show)
    {
        _set = set;
        set.Open(Land);
        (set.Land.Color, set.Gloom.Color) = (Dusk, Color.Hex("#050824").WithAlpha(0.45f));
        set.Gather(4, 330, isHere: true);
        set.Throw(Glitter, isLasting: true, 500);
        show.InsertCall(0.3f, () => set.Crowd("Dread")).InsertCall(Lands - 0.6f, set.Flee)
            .InsertCall(Lands, () =>
            {
                set.ThrowFar(RevealSet.Puff, 60);
                Sound.Play("Stomp");
            });
        // Four beats at 0.1, 0.425, 0.75 and 1.075, the last before the landing at 1.3.
        for (var beat = 0; beat < Beats; beat++) show.InsertCall(0.1f + beat * Lands / Beats, () => Sound.Play(IsFriend ? "Storm" : "Stomp"));
        set.Shake(show, Lands, 40, 0.4f);
        if (IsFriend) set.Light(show, Lands, Night, 1, Folds);
        return IsFriend ? BeBitten(show) : Meet(show);
    }

    void Brighten() => (_set.Land.Color, _set.Gloom.Color, _set.Rays.Color) = (Color.White, Color.Hex("#050824").WithAlpha(0.25f), Violet.WithAlpha(0.4f));

    /// <summary>He doesn't run away but to where it stands.</summary>
    float Meet(Sequence show)
    {
        _rival = new GreatRival(_set, -Behind);
        var actor = _set.Actor;
        (actor.Rect.AnchoredPosition, actor.Transform.LocalScale) = (new(_set.Side + Start, 0), new Vector3(GreatBird.Full));
        _set.Reach(Aside);
        // Starts with beat 1, since beat 0 would shake with strength 0. The strengths are 8, 16
        // and 24, and the landing itself gives 40.
        for (var beat = 1; beat < Beats; beat++) _set.Shake(show, beat * Lands / Beats, 8 * beat, 0.2f);
        show.Insert(0, Tweens.Value(0f, 1f, Lands, _rival.Near).SetEase(Ease.InQuad)).InsertCall(Lands, () =>
            {
                _rival.Threaten();
                _set.Gloom.Color = _set.Gloom.Color.WithAlpha(0.12f);
            }).Insert(Lands, Tweens.Value(0f, 1f, Folds, _rival.Tint)).Insert(Lands + Folds, actor.Rect.TweenAnchoredX(Aside, Runs));
        return Lands + Folds + Runs;
    }

    /// <summary>Nobody has ever done that to it.</summary>
    internal override void Strike(RevealSet set)
    {
        // The friend's scene has had its light from Brighten at the landing, and no rival was made
        // for it.
        if (IsFriend) return;
        Brighten();
        // It is his light.
        set.Light(Color.White, 1, 0.35f);
        _rival.Suffer();
        Sound.Play("Hero_Epic");
        Sound.Play("Ice");
        if (!_rival.IsBeast)
        {
            // Only a rival that is no beast cracks. The cracks grow from 2.4 to 3 and are hidden
            // at Suffers, the moment when it leaves.
            var cracks = set.PutJoint(set.Behind, "Place/Snowball_Cracks", -Behind, 480, Cracks);
            Tweens.Sequence(cracks).Insert(0, cracks.Transform.TweenScale(1.25f * Cracks, GreatRival.Suffers)).InsertCall(GreatRival.Suffers, () => cracks.Object.Active = false).SetRealTime();
        }
        // Kept apart from the sequence of the cracks, so that a beast leaves too and he is glad
        // either way.
        Tweens.Sequence(set.Actor).InsertCall(GreatRival.Suffers, () =>
        {
            _rival.Leave();
            set.Feel("Glad", lasts: true);
        }).SetRealTime();
    }

    float BeBitten(Sequence show)
    {
        _bird = new GreatBird(_set);
        _bird.Beat(show, 0, Lands, Beats);
        // He hangs from the bird until the landing, where Release and Idle come in one call, so
        // that he doesn't hang from nothing.
        _set.Act("Hang");
        show.Insert(0, Tweens.Value(0f, 1f, Lands, _bird.Near).SetEase(Ease.InQuad)).InsertCall(Lands, () =>
            {
                _bird.Release();
                _set.Act("Idle");
                Brighten();
            })
            .Insert(Lands, Tweens.Value(0f, 1f, Folds, folded =>
            {
                _bird.Fold(folded);
                _bird.Tint(folded);
            }));
        _bird.Bite(show, Bites);
        show.InsertCall(Bites, () =>
        {
            _set.Feel("Ouch", lasts: true);
            _set.Love(330, 900);
        }).InsertCall(Laughs, () =>
        {
            Sound.Play("Hero_Epic");
            _set.Feel("Glad", lasts: true);
            _set.Gather(5, 540);
        });
        _set.Shake(show, Bites, 14, 0.2f);
        return Laughs;
    }
}
