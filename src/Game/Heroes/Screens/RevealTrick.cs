using Brindlemoor.Game.Battle;

namespace Brindlemoor.Game;

/// <summary>A newcomer shows what he does in fights: a haystack falls, birds come, ten cuts go over the whole window.</summary>
static class RevealTrick
{
    const float Size = 400, Seconds = 0.35f, Aside = -370;

    /// <summary>Whose animals stay, where and how large.</summary>
    static readonly IReadOnlyDictionary<int, (float X, float Y, float Size)> Faithful = new Dictionary<int, (float, float, float)>
    {
        [22] = (Aside, 0, 0.8f), [25] = (Aside, -20, 1), [44] = (Aside, -20, 1),
    };

    const int Galewing = 5;

    /// <summary>What he is known for, so large that it hides the moon.</summary>
    public static Image Dread(RevealSet set)
    {
        const float large = 2100, y = 800;
        var isBird = set.Hero == Galewing;
        var dread = set.Put(isBird ? set.Front : set.Behind, isBird ? "Place/GreatBird" : set.Trick?.Picture ?? "Place/GreatBird", 0, y);
        dread.Rect.Pivot = new(0.5f);
        if (dread.Sprite is { } sprite) dread.Transform.LocalScale = new Vector3(large / MathF.Max(sprite.Size.X, sprite.Size.Y * 1.3f));
        if (!isBird) dread.Color = Shadow;
        return dread;
    }

    static readonly Color Shadow = Color.Hex("#3A3890");

    /// <summary>How often it is seen. Whoever is seldom met does it with more force.</summary>
    static int Count(SkillShape trick, Rarity rarity) => trick.Archetype == SkillArchetype.Cuts ? trick.Hits : rarity == Rarity.Common ? 1 : 5;

    public static void Show(RevealSet set, SkillShape trick, Rarity rarity)
    {
        foreach (var sound in trick.Sound) Sound.Play(sound);
        if (Sprites.Find(trick.Picture) is not { } sprite) return;
        var scale = Size / MathF.Max(sprite.Size.X, sprite.Size.Y);
        if (Faithful.TryGetValue(trick.Id, out var place))
            Come(set.Put(set.Beside, trick.Picture, place.X, place.Y + (trick.Way == SightWay.Drop ? 1100 : 0), place.Size * scale), place.X, place.Y, trick.Way);
        if (Faithful.ContainsKey(trick.Id)) return;
        if (rarity == Rarity.Legend && trick.Archetype != SkillArchetype.Cuts)
        {
            Fell(set, trick, scale);
            return;
        }
        var count = Count(trick, rarity);
        for (var i = 0; i < count; i++) One(set, trick, scale, i, count);
    }

    const float FellSeconds = 0.3f;

    /// <summary>What a legend does is as large as whoever stands in the way.</summary>
    static void Fell(RevealSet set, SkillShape trick, float scale)
    {
        const float y = 270;
        var full = new Vector3(2.2f * scale);
        var picture = set.Put(set.Beside, trick.Picture, 0, y + (trick.Way == SightWay.Drop ? 1100 : 0));
        picture.Transform.LocalScale = trick.Way == SightWay.Drop ? full : full * 0.1f;
        Tweens.Sequence(picture).Insert(0, picture.Rect.TweenAnchoredY(y, FellSeconds).SetEase(Ease.InQuad)).Insert(0, picture.Transform.TweenScale(full, FellSeconds).SetEase(Ease.OutBack))
            .Insert(FellSeconds + 0.35f, picture.TweenAlpha(0, 0.25f)).SetRealTime();
    }

    static void Come(Image picture, float x, float y, SightWay way)
    {
        var size = picture.Transform.LocalScale;
        if (way != SightWay.Drop) picture.Transform.LocalScale = size * 0.2f;
        Tweens.Sequence(picture).Insert(0, picture.Rect.TweenAnchored(new(x, y), Seconds).SetEase(way == SightWay.Drop ? Ease.OutBounce : Ease.OutQuad))
            .Insert(0, picture.Transform.TweenScale(size, Seconds).SetEase(Ease.OutBack)).SetRealTime();
    }

    /// <summary>One of several: they come one after the other, from the middle to the edges of the window, and go at once.</summary>
    static void One(RevealSet set, SkillShape trick, float scale, int i, int count)
    {
        if (trick.Archetype == SkillArchetype.Cuts)
        {
            Slash(set, i, count);
            return;
        }
        var side = i % 2 == 0 ? -1 : 1;
        var far = count == 1 ? 0 : (i + 1) / 2 / (float)((count + 1) / 2);
        var (x, after) = (side * (MathF.Abs(Aside) + far * MathF.Max(0, set.Side - 500)), i * 0.07f);
        var flies = trick.Way is SightWay.Fly or SightWay.Run or SightWay.Spin;
        var falls = trick.Way is SightWay.Drop or SightWay.Float;
        var start = flies ? new Vector2(side * 130, 330) : falls ? new(x, 1300) : new(x, 60 + 170 * (i % 3));
        var end = flies ? new Vector2(side * (set.Side + 400), 200 + i * 239 % 560) : falls ? new(x, 0) : start;
        var picture = set.Put(flies ? set.Beside : set.Front, trick.Picture, start.X, start.Y, scale);
        // Everything looks to the left.
        var full = new Vector3(side > 0 && flies ? -scale : scale, scale, 1) * (1 + 0.35f * far);
        (picture.Transform.LocalScale, picture.Color) = (full * 0.3f, Color.Clear);
        var stays = flies ? 0.9f : 0.55f;
        var show = Tweens.Sequence(picture).InsertCall(after, () => picture.Color = Color.White)
            .Insert(after, picture.Transform.TweenScale(full, 0.2f).SetEase(Ease.OutBack))
            .Insert(after, picture.Rect.TweenAnchored(end, flies ? 0.9f : Seconds).SetEase(falls ? Ease.OutBounce : Ease.Linear))
            .Insert(after + stays, picture.TweenAlpha(0, 0.3f));
        if (trick.Way == SightWay.Spin) show.Insert(after, picture.Transform.TweenTurnBy(-720, 0.9f).SetEase(Ease.Linear));
        show.SetRealTime();
    }

    /// <summary>The one after which there is silence: from edge to edge.</summary>
    static void Last(RevealSet set, float at)
    {
        var cut = set.Put(set.Beside, "Place/Cut", 0, 300);
        (cut.Color, cut.Transform.LocalAngle, cut.Transform.LocalScale) = (Color.Clear, 9, new Vector3(0.1f, 0.9f, 1));
        Tweens.Sequence(cut).InsertCall(at, () => cut.Color = Color.White).Insert(at, cut.Transform.TweenScaleX(set.Side / 300, 0.1f).SetEase(Ease.OutQuad)).Insert(at + 0.3f, cut.Transform.TweenScaleY(0, 0.2f)).SetRealTime();
    }

    const float CutSeconds = 0.05f;

    /// <summary>Seconds from the blow until what was struck falls apart.</summary>
    public static float Breaks(SkillShape? trick) => trick?.Archetype == SkillArchetype.Cuts ? trick.Hits * CutSeconds + 1.2f : FellSeconds + 0.25f;

    /// <summary>Blow after blow, all over whoever stands in the way.</summary>
    static void Slash(RevealSet set, int i, int count)
    {
        if (i == count - 1)
        {
            Last(set, i * CutSeconds + 0.12f);
            return;
        }
        const float after = CutSeconds;
        var at = new Vector2(420 * (i * 0.618f % 1 * 2 - 1), 240 + i * 0.7549f % 1 * 720);
        var cut = set.Put(set.Beside, "Place/Cut", at.X, at.Y, 0.2f);
        (cut.Color, cut.Transform.LocalAngle) = (Color.Clear, (i % 2 == 0 ? 1 : -1) * (12 + i * 47 % 50));
        var size = new Vector3(1 + 0.4f * i / count, 0.7f, 1);
        Tweens.Sequence(cut).InsertCall(i * after, () => cut.Color = Color.White).Insert(i * after, cut.Transform.TweenScale(size, 0.16f).SetEase(Ease.OutQuad))
            .Insert(i * after + 0.16f, cut.TweenAlpha(0, 0.15f)).SetRealTime();
    }
}
