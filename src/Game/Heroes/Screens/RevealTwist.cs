namespace Brindlemoor.Game;

/// <summary>What happens to a newcomer just when he is proudest, before his name is read.</summary>
/// <param name="First">What he does at once, for so many seconds, and what from then on.</param>
/// <param name="Named">From there until one reads his name.</param>
sealed record RevealTwist(string First, float Seconds, string Then, float Named, Action<RevealSet> Happens)
{
    static readonly IReadOnlyDictionary<int, RevealTwist> All = new Dictionary<int, RevealTwist>
    {
        [2] = new("Cheer", 0.7f, "Present", 3.4f, LosePlan), [5] = new("Hail", 0.7f, "Trouble", 2.1f, GetBitten),
    };

    public static RevealTwist? Of(int hero) => All.GetValueOrDefault(hero);

    /// <summary>Hay for the barn, none for the goat: she has read it, too.</summary>
    static void LosePlan(RevealSet set)
    {
        const float comes = 1.35f, eats = 1.95f, size = 3;
        // From his hand to the middle of the sheet and of the hole in it.
        var (hangs, hole) = (new Vector2(0.18f, 0.93f), new Vector2(140, -250));
        var plan = set.PutOn("HandFar", "Place/Plan", 1);
        set.Feel("Glad", lasts: true);
        plan.Rect.Pivot = hangs;
        plan.Transform.LocalScale = new(1, 0, 1);
        set.PutOn("HandFar", "Place/Grip");
        var goat = new FigureGraphic("Show/Goat") { TakesTaps = false, IsRealTime = true, Animation = "Run" };
        goat.Skeleton.Scale = new Vector2(size);
        var runs = new SceneObject("Goat").Size(10, 10).With(goat).At(Align.MiddleCenter, set.Side + 300, 30);
        set.Beside.Children.Add(runs);
        var head = set.PutOn("HandFar", "Place/PlanEater", 0);
        head.Rect.Pivot -= hole / (head.Sprite?.Size ?? Vector2.One);
        Tweens.Sequence(plan).Insert(0, plan.Transform.TweenScaleY(1, 0.25f).SetEase(Ease.OutBack)).InsertCall(0, static () => Sound.Play("Card"))
            .Insert(comes, runs.Rect.TweenAnchoredX(hole.X + 330, eats - comes).SetEase(Ease.OutQuad))
            .InsertCall(eats, () =>
            {
                plan.Sprite = Sprites.Find("Place/Plan_Eaten");
                head.Transform.LocalScale = Vector3.One;
                Sound.Play("Eat");
                set.Feel("Gasp", lasts: true);
            }).SetRealTime();
    }

    /// <summary>It rattles in the little house on his staff, and out comes thanks.</summary>
    static void GetBitten(RevealSet set)
    {
        const float bites = 0.8f;
        var bird = set.PutOn("Head", "Place/SmallBird", 0);
        set.Act("Trouble");
        Tweens.Sequence(bird).Insert(0.2f, set.Actor.Transform.TweenShake(new(14, 4), bites - 0.2f, 26)).InsertCall(bites, () =>
        {
            bird.Transform.LocalScale = new Vector3(RevealSet.Size);
            Sound.Play("Chirp");
            set.Feel("Ouch", lasts: true);
        }).SetRealTime();
    }
}
