/*
 * Puts villagers on stage as a crowd, moves them together and sends them off again. Gather and
 * Tumble build each one through Villager, hang it under Behind and note it in _crowd; Crowd and
 * Flee then work on that list. Its count also picks the next villager's skin, so each one has to
 * be added before the following one is made.
 */
namespace Brindlemoor.Game;

/// <summary>The villagers who are there when he comes.</summary>
partial class RevealSet
{
    /// <summary>So many of the village: they are there already, or come running and are glad.</summary>
    internal void Gather(int count, float aside = 440, bool isHere = false, float size = 2.1f)
    {
        const float far = 0.1f, runs = 0.7f;
        for (var i = 0; i < count; i++)
        {
            // Even ones go left, odd ones right, so i / 2 counts pairs. With room enough, five
            // stand at -440, 440, -590, 590 and -740, which asks for Side above 440 + 300 + 60 =
            // 800.
            var side = i % 2 == 0 ? -1 : 1;
            // In a narrow window there is room before him instead.
            var (x, y) = Side > aside + (count - 1) / 2 * 150 + 60 ? (side * (aside + i / 2 * 150), 120 - i * 37 % 80)
                : Side > aside ? (side * (aside + 40 - i / 2 * 130), 120 - i / 2 * 110) : (side * (150 + _crowd.Count / 2 * 180), -340 - _crowd.Count * 37 % 80);
            // Whoever stands higher up is drawn smaller: at y 120 the factor is 0.88, and below
            // zero it stays 1.
            var one = Villager(isHere ? "Warm" : "Run", size * (1 - far * MathF.Max(y, 0) / 100));
            one.Skeleton.FlipX = side < 0;
            var place = Point("Villager").With(one).At(Align.MiddleCenter, isHere ? x : side * (Side + 200 + 60 * i), y);
            Behind.Children.Add(place);
            _crowd.Add(one);
            if (!isHere) Tweens.Sequence(place).Insert(0, place.Rect.TweenAnchoredX(x, runs + 0.06f * i)).InsertCall(runs + 0.06f * i, () => one.Animation = "Cheer").SetRealTime();
        }
    }

    /// <summary>They fly out of something, each to his own place, and get over it soon.</summary>
    internal void Tumble(Vector2 from, IEnumerable<Vector2> places)
    {
        const float flies = 0.6f, high = 1500, size = 2.1f;
        foreach (var to in places)
        {
            var one = Villager("Dread", size);
            var place = Point("Villager").With(one).At(Align.MiddleCenter, from.X, from.Y);
            Behind.Children.Add(place);
            _crowd.Add(one);
            var turn = to.X < from.X ? 720 : -720;
            // The arc adds most halfway, 1500 * 0.25 = 375, and nothing at either end. 720 degrees
            // are two whole turns, so he lands upright.
            Tweens.Sequence(place).Insert(0, Tweens.Value(0f, 1f, flies, way =>
            {
                place.Rect.AnchoredPosition = Vector2.Lerp(from, to, way) + new Vector2(0, high * way * (1 - way));
                place.Transform.LocalAngle = turn * way;
            })).InsertCall(flies + 0.5f, () => one.Animation = "Cheer").SetRealTime();
        }
    }

    internal void Crowd(string does)
    {
        foreach (var one in _crowd) one.Animation = does;
    }

    internal void Flee()
    {
        foreach (var one in _crowd) Leave(one);
        // Only the list is emptied; the figures stay under Behind while they run out, and skins
        // count from 0 again.
        _crowd.Clear();
    }

    void Leave(FigureGraphic one)
    {
        var side = MathF.Sign(one.Object.Rect.AnchoredPosition.X);
        (one.Animation, one.Skeleton.FlipX) = ("Run", side > 0);
        one.Object.Rect.TweenAnchoredX(side * 2 * Side, 0.9f).SetRealTime();
    }

    FigureGraphic Villager(string does, float size)
    {
        var one = new FigureGraphic("Show/Villager") { TakesTaps = false, IsRealTime = true, Skin = $"{_crowd.Count}", Animation = does };
        one.Skeleton.Scale = new Vector2(size);
        return one;
    }

    internal static readonly Emitter Puff = new()
    {
        Pictures = ["Effect/Snow", "Effect/Star"], Burst = 34, Life = new(0.5f, 1.1f), Area = new(160, 160), Direction = new(0, 360), Speed = new(200, 1100), Pull = new(0, -700),
        Size = new(20, 70), Spin = new(-200, 200), Colors = new((0, Color.White), (0.5f, Color.Hex("#E6C8FF")), (1, Color.Clear)), Most = 50,
    };
}
