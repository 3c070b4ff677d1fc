namespace Brindlemoor.Game;

/// <summary>What happens to a newcomer just when he is proudest, before his name is read.</summary>
/// <param name="First">What he does at once, for so many seconds, and what from then on.</param>
/// <param name="Named">From there until one reads his name.</param>
/// <param name="Near">How near one goes to him then, so that all of it is seen.</param>
sealed record RevealTwist(string First, float Seconds, string Then, float Named, float Near, Action<RevealSet> Happens)
{
    static readonly IReadOnlyDictionary<int, RevealTwist> All = new Dictionary<int, RevealTwist>
    {
        [2] = new("Cheer", 0.7f, "Present", 3f, 0.74f, LosePlan),
    };

    public static RevealTwist? Of(int hero) => All.GetValueOrDefault(hero);

    static readonly Emitter Scraps = new()
    {
        Pictures = ["Material/Paper"], Burst = 12, Life = new(0.5f, 0.9f), Area = new(300, 200), Direction = new(30, 150), Speed = new(500, 1200), Pull = new(0, -1900), Size = new(40, 80), Spin = new(-400, 400), Most = 16,
    };

    /// <summary>Hay for the village and none for the goat, who can't read.</summary>
    static void LosePlan(RevealSet set)
    {
        const float comes = 0.9f, eats = 1.45f, size = 3, sheet = 2, aside = -150, stands = 430;
        set.Feel("Glad", lasts: true);
        var (plan, rest) = (set.PutOn("HandFar", "Place/Plan", sheet), set.PutOn("HandFar", "Place/Plan_Eaten", 0));
        plan.Transform.LocalScale = new(sheet, 0, 1);
        set.PutOn("HandFar", "Place/Grip");
        var goat = new FigureGraphic("Show/Goat") { TakesTaps = false, IsRealTime = true, Animation = "Run" };
        goat.Skeleton.Scale = new Vector2(size);
        var runs = new SceneObject("Goat").Size(10, 10).With(goat).At(Align.MiddleCenter, set.Side + 300, 10);
        set.Front.Children.Add(runs);
        Tweens.Sequence(plan).Insert(0, plan.Transform.TweenScaleY(sheet, 0.25f).SetEase(Ease.OutBack)).InsertCall(0, static () => Sound.Play("Card"))
            .Insert(0, set.Actor.Rect.TweenAnchoredX(aside, 0.3f)).Insert(comes, runs.Rect.TweenAnchoredX(stands, eats - comes).SetEase(Ease.OutQuad))
            .InsertCall(eats, () =>
            {
                (plan.Object.Active, rest.Transform.LocalScale) = (false, new Vector3(sheet));
                goat.Load("Show/PlanEater");
                (goat.Skeleton.Scale, goat.Animation) = (new Vector2(size), "Idle");
                set.Throw(Scraps, y: 230, x: stands - 150);
                Sound.Play("Eat");
                set.Feel("Gasp", lasts: true);
            }).SetRealTime();
    }
}
