namespace Brindlemoor.Game;

/// <summary>What comes before the moon frightens the whole village, and one stays. It is his, and very much smaller.</summary>
sealed class BeforeTheMoon : RevealPlay
{
    const float Comes = 1.15f, Run = 0.45f, Hails = Comes + Run, Dives = Hails + 0.6f, Home = Dives + 0.9f, Small = 0.55f, Kept = 0.16f;
    static readonly Color Night = Color.Hex("#0B0A2E"), Dusk = Color.Hex("#9AA0DE"), Violet = Color.Hex("#D9A8FF"), Moonlight = Color.Hex("#EDEBFF");

    static readonly Emitter Glitter = new()
    {
        Pictures = ["Effect/Glow"], Burst = 20, Rate = 16, Life = new(2.4f, 4), Area = new(2400, 700), Direction = new(80, 100), Speed = new(50, 160), Sway = 30, Size = new(10, 30), Most = 80,
        Colors = new((0, Color.Clear), (0.2f, Color.Hex("#CFFCEB")), (0.7f, Color.Hex("#E6C8FF")), (1, Color.Clear)),
    };

    internal override string Style => "Epic";
    internal override string Land => "Place/Lake";
    internal override Color Light => Color.Hex("#DDB2FF");
    internal override Color Name => Color.Hex("#FBE9FF");
    internal override int Letters => 102;

    internal override float Begin(RevealSet set, Sequence show)
    {
        set.Open(Land);
        (set.Land.Color, set.Gloom.Color) = (Dusk, Color.Hex("#050824").WithAlpha(0.45f));
        var dread = RevealTrick.Dread(set);
        var size = dread.Transform.LocalScale.X;
        set.Gather(4, 330, isHere: true);
        set.Throw(Glitter, isLasting: true, 500);
        (set.Actor.Rect.AnchoredPosition, set.Actor.Transform.LocalScale) = (new(set.Side + 300, 0), new Vector3(Small));
        set.Hide(Night, Violet);
        set.Shade(Night, 0.4f);
        set.Act("Run");
        show.Insert(0, Tweens.Value(0.2f, 1f, Dives, near => dread.Transform.LocalScale = new Vector3(size * near)).SetEase(Ease.InQuad))
            .InsertCall(0.3f, () => set.Crowd("Dread")).InsertCall(Comes - 0.1f, set.Flee)
            .Insert(Comes, set.Actor.Rect.TweenAnchoredX(60, Run).SetEase(Ease.OutQuad)).InsertCall(Hails, () => set.Act("Hail"));
        foreach (var beat in new[] { 0.35f, 0.8f, 1.25f, 1.7f })
        {
            show.InsertCall(beat, static () => Sound.Play("Storm"));
            set.Shake(show, beat, 10 + 20 * beat, 0.25f);
        }
        // It goes where he keeps it, and there isn't much of it left.
        show.Insert(Dives, dread.Rect.TweenAnchored(new(-60, 520), Home - Dives).SetEase(Ease.InOutSine)).Insert(Dives, dread.Transform.TweenScale(Vector3.One * size * Kept, Home - Dives).SetEase(Ease.InOutSine))
            .InsertCall(Dives, static () => Sound.Play("Miss"))
            .InsertCall(Home, () =>
            {
                dread.Object.Active = false;
                set.ThrowFar(RevealSet.Puff, 420);
                (set.Land.Color, set.Gloom.Color, set.Rays.Color) = (Color.White, Color.Hex("#050824").WithAlpha(0.25f), Violet.WithAlpha(0.4f));
                Sound.Play("Hero_Epic");
                set.Feel("Glad", lasts: true);
                set.Gather(5, 440);
            });
        show.Insert(Home, set.Actor.Transform.TweenScale(1, 0.35f).SetEase(Ease.OutBack)).Insert(Home, set.Actor.Rect.TweenAnchoredX(0, 0.35f));
        set.Shake(show, Home, 40, 0.4f);
        set.Blaze(show, Home, Moonlight, 0.6f, 0.2f);
        set.Light(show, Home, Moonlight, 0.9f, 0.25f);
        return Home;
    }
}
