using Brindlemoor.Game.Battle;

namespace Brindlemoor.Game;

/// <summary>What newcomers do in fights: to whatever stands in their way. Whoever has an animal is followed by it.</summary>
static class RevealTrick
{
    const float Size = 400, Seconds = 0.35f, Aside = -310;

    /// <summary>Whose animals stay, where and how large.</summary>
    static readonly IReadOnlyDictionary<int, (float X, float Y, float Size)> Faithful = new Dictionary<int, (float, float, float)>
    {
        [22] = (Aside, 0, 0.8f), [25] = (Aside, -20, 1),
    };

    /// <param name="victim">Where it hurts whoever stands in his way.</param>
    public static void Show(RevealSet set, SkillShape trick, Vector2? victim)
    {
        var isFaithful = Faithful.TryGetValue(trick.Id, out var place);
        if (!isFaithful && victim is null || Sprites.Find(trick.Picture) is not { } sprite) return;
        foreach (var sound in trick.Sound) Sound.Play(sound);
        var scale = Size / MathF.Max(sprite.Size.X, sprite.Size.Y);
        if (isFaithful) Come(set.Put(set.Beside, trick.Picture, place.X, place.Y + (trick.Way == SightWay.Drop ? 1100 : 0), place.Size * scale), place.X, place.Y, trick.Way);
        else if (trick.Archetype != SkillArchetype.Cuts) Fell(set, trick, scale, victim ?? default);
        else
            for (var i = 0; i < trick.Hits; i++) Slash(set, i, trick.Hits);
    }

    const float FellSeconds = 0.45f;

    /// <summary>What he does is as large as whoever stands in the way.</summary>
    static void Fell(RevealSet set, SkillShape trick, float scale, Vector2 at)
    {
        // What flies was drawn flying to the right, and has its size from the start.
        var flies = trick.Way == SightWay.Fly;
        var full = (flies ? new Vector3(-1, 1, 1) : new Vector3(1.7f)) * scale;
        var falls = trick.Way == SightWay.Drop;
        // What he throws is seen from his hand on.
        var from = falls ? at + new Vector2(0, 1100) : set.Hand;
        var picture = set.Put(falls ? set.Beside : set.Front, trick.Picture, from.X, from.Y);
        picture.Transform.LocalScale = flies || falls ? full : full * 0.45f;
        Tweens.Sequence(picture).Insert(0, picture.Rect.TweenAnchored(at, FellSeconds).SetEase(falls ? Ease.InQuad : Ease.Linear))
            .Insert(0, picture.Transform.TweenScale(full, FellSeconds).SetEase(Ease.OutQuad))
            .Insert(FellSeconds + 0.2f, picture.TweenAlpha(0, 0.06f)).SetRealTime();
    }

    static void Come(Image picture, float x, float y, SightWay way)
    {
        var size = picture.Transform.LocalScale;
        if (way != SightWay.Drop) picture.Transform.LocalScale = size * 0.2f;
        Tweens.Sequence(picture).Insert(0, picture.Rect.TweenAnchored(new(x, y), Seconds).SetEase(way == SightWay.Drop ? Ease.OutBounce : Ease.OutQuad))
            .Insert(0, picture.Transform.TweenScale(size, Seconds).SetEase(Ease.OutBack)).SetRealTime();
    }

    /// <summary>The one after which there is silence: from edge to edge.</summary>
    static void Last(RevealSet set, float at)
    {
        var cut = set.Put(set.Front, "Place/Cut", 0, 430);
        (cut.Color, cut.Transform.LocalAngle, cut.Transform.LocalScale) = (Color.Clear, 9, new Vector3(0.1f, 1.5f, 1));
        Tweens.Sequence(cut).InsertCall(at, () => cut.Color = Color.White).Insert(at, cut.Transform.TweenScaleX(set.Side / 300, 0.1f).SetEase(Ease.OutQuad))
            .Insert(at + 0.3f, cut.Transform.TweenScaleY(0, 0.2f)).SetRealTime();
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
