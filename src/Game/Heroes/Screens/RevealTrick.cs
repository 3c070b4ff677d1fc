using Brindlemoor.Game.Battle;

namespace Brindlemoor.Game;

/// <summary>A newcomer shows what he does in fights: a haystack falls, birds come, ten cuts go over the whole window.</summary>
static class RevealTrick
{
    const float Size = 400, Seconds = 0.35f, Aside = -370;

    /// <summary>Whose haystack and whose animals stay, where and how large.</summary>
    static readonly IReadOnlyDictionary<int, (float X, float Y, float Size)> Faithful = new Dictionary<int, (float, float, float)>
    {
        [2] = (Aside, -20, 1), [22] = (Aside, 0, 0.8f), [25] = (Aside, -20, 1), [44] = (Aside, -20, 1),
    };

    const int Galewing = 5;
    const float Bites = 1.6f;

    /// <summary>Where the sky strikes, one after the other: to both sides of him.</summary>
    static readonly (float X, float Y)[] Struck = [(-960, 200), (900, 220), (-1180, 170), (1150, 190)];

    /// <summary>He has whistled: the storm strikes all around, and then his bird sits down on his arm and takes his ear into her beak.</summary>
    static void Storm(RevealSet set)
    {
        var flies = set.Put(set.Front, Bird, set.Side + 400, 900);
        var show = Tweens.Sequence(flies);
        foreach (var (i, (x, y)) in Struck.Index()) Bolt(set, show, i * 0.24f, x, y, 2.1f);
        show.InsertCall(Bites - 0.7f, () => set.Act("Perch")).Insert(Bites - 0.7f, flies.Rect.TweenAnchored(new(340, 400), 0.7f).SetEase(Ease.OutQuad)).InsertCall(Bites, () =>
        {
            flies.Object.Active = false;
            set.PutOnHead("Place/StormBird_Bites");
            set.Feel("Ouch", lasts: true);
            Sound.Play("Chirp");
        }).SetRealTime();
    }

    const string Bird = "Place/StormBird_Flies";

    static void Bolt(RevealSet set, Sequence show, float at, float x, float y, float size)
    {
        var bolt = set.Put(set.Behind, "Place/Bolt", x, y, size);
        (bolt.Rect.Pivot, bolt.Color) = (bolt.Sprite?.Pivot ?? Vector2.Zero, Color.Clear);
        show.InsertCall(at, () =>
        {
            bolt.Color = Color.White;
            Sound.Play("Storm");
        }).Insert(at, Tweens.Value(0.3f, 0f, 0.2f, left => set.Flash.Color = Color.White.WithAlpha(left))).Insert(at + 0.22f, bolt.TweenAlpha(0, 0.15f));
    }

    /// <summary>How often it is seen. Whoever is seldom met does it with more force.</summary>
    static int Count(SkillShape trick, Rarity rarity) => trick.Archetype == SkillArchetype.Cuts ? trick.Hits : rarity == Rarity.Common ? 1 : 5;

    public static void Show(RevealSet set, SkillShape trick, Rarity rarity)
    {
        foreach (var sound in trick.Sound) Sound.Play(sound);
        if (Sprites.Find(trick.Picture) is not { } sprite) return;
        var scale = Size / MathF.Max(sprite.Size.X, sprite.Size.Y);
        if (trick.Id == Galewing) Storm(set);
        else if (Faithful.TryGetValue(trick.Id, out var place))
            Come(set.Put(set.Beside, trick.Picture, place.X, place.Y + (trick.Way == SightWay.Drop ? 1100 : 0), place.Size * scale), place.X, place.Y, trick.Way);
        if (trick.Id == Galewing || Faithful.ContainsKey(trick.Id)) return;
        if (rarity == Rarity.Legend && trick.Archetype != SkillArchetype.Cuts)
        {
            Fell(set, trick, scale);
            return;
        }
        var count = Count(trick, rarity);
        for (var i = 0; i < count; i++) One(set, trick, scale, i, count);
    }

    /// <summary>It comes from the side, strikes the ice twice, and with the third blow it breaks.</summary>
    public static void Free(RevealSet set, Sequence show, SkillShape trick, params ReadOnlySpan<float> blows)
    {
        const float back = 0.16f, larger = 1.1f;
        var look = trick.Id == Galewing ? Bird : trick.Picture;
        if (Sprites.Find(look) is not { } sprite) return;
        var scale = larger * Size / MathF.Max(sprite.Size.X, sprite.Size.Y);
        var (hit, away) = (new Vector2(-330, 400), new Vector2(-560, 520));
        var helper = set.Put(set.Front, look, -set.Side - 300, 760, scale);
        // Everything looks to the left, and the ice is on the right.
        helper.Transform.LocalScale = new Vector3(-scale, scale, 1);
        var from = 0.2f;
        foreach (var blow in blows)
        {
            show.Insert(from, helper.Rect.TweenAnchored(hit, blow - from).SetEase(Ease.InQuad)).Insert(blow, helper.Rect.TweenAnchored(away, back).SetEase(Ease.OutQuad));
            from = blow + back;
        }
        show.Insert(from, helper.Rect.TweenAnchored(new(-set.Side - 400, 1300), 0.35f).SetEase(Ease.InQuad));
        if (trick.Id == Galewing)
            foreach (var blow in blows) Bolt(set, show, blow, 60, 430, 2.2f);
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
    public static float Breaks(SkillShape? trick) => trick?.Archetype == SkillArchetype.Cuts ? trick.Hits * CutSeconds + 0.45f : FellSeconds + 0.25f;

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
