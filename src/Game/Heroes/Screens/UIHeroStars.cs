namespace Brindlemoor.Game;

/// <summary>A row of stars: those that a hero has in the colour of their tier, and for the rest of it those of the tier before, or pale ones.</summary>
public sealed class UIHeroStars : MonoEntity
{
    public const int LastTier = 3;
    const float BlinkSeconds = 0.5f, StarSeconds = 0.2f;

    readonly List<Image> _lit = [];
    Tween? _blink;
    int _blinking;

    /// <summary>The next star comes and goes: it could be had now.</summary>
    public bool IsNextThere => _blink is { IsRunning: true };

    /// <summary>Stars of a tier.</summary>
    internal static int Milestone => DataManager.Live.Config.Hero_MilestoneStar;

    /// <summary>How many of them are lit.</summary>
    public int Count => _lit.Count(static star => star.Object.Active);

    /// <summary>What they are good for, and why they change their colour.</summary>
    internal static void Explain(UIHint hint, Vector3 position) => hint.ShowText(position, Localisation.Get("Hero/StarsHow", Milestone), 700);

    /// <summary>One after another; answers when the last one is there.</summary>
    internal float Arrive(Sequence show, float at)
    {
        foreach (var star in _lit.Where(static star => star.Object.Active))
        {
            star.Transform.LocalScale = new(0, 0, 1);
            show.InsertCall(at, static () => Sound.Play("Gem")).Insert(at, star.Transform.TweenScale(1, StarSeconds * 1.6f).SetEase(Ease.OutBack));
            at += StarSeconds;
        }
        return at;
    }

    /// <summary>It is seen at once, and stays larger than the others.</summary>
    const float Comes = 0.25f, Newest = 1.25f;

    /// <summary>The newest comes from there, large, and takes its place beside the others; answers where that is.</summary>
    internal Transform Land(Sequence show, float at, float seconds, Vector2 from, float size)
    {
        var star = _lit.Last(static star => star.Object.Active);
        // The newest of the last time is one of them now.
        foreach (var other in _lit) other.Transform.LocalScale = Vector3.One;
        (star.Rect.AnchoredPosition, star.Transform.LocalScale) = (from, new Vector3(0, 0, 1));
        show.Insert(0, star.Transform.TweenScale(size, Comes).SetEase(Ease.OutBack)).Insert(at, star.Rect.TweenAnchored(Vector2.Zero, seconds).SetEase(Ease.InQuad))
            .Insert(at, star.Transform.TweenScale(1.9f, seconds).SetEase(Ease.InQuad))
            .Insert(at + seconds + 0.25f, star.Transform.TweenScale(Newest, 0.25f).SetEase(Ease.OutBack));
        return star.Object.Parent!.Transform;
    }

    public void Set(int star)
    {
        Clear(star / Milestone);
        for (var i = 0; i <= star % Milestone; i++) Light(i, star / Milestone);
    }

    /// <summary>Without those that are still to come; the stars of an earlier tier stay.</summary>
    internal void SetReached(int star)
    {
        Set(star);
        foreach (var lit in _lit) lit.Object.Parent!.Active = lit.Object.Active || star >= Milestone;
    }

    /// <summary>The same with the rim of the star that the hero could have now, coming and going in its place. A new tier begins on the full row of the last.</summary>
    public void SetWithNext(int star)
    {
        // It goes on as it was while its hero rises.
        if (IsNextThere && _blinking == star) return;
        _blinking = star;
        var next = star + 1;
        if (next % Milestone == 0 && next / Milestone <= LastTier) Clear(next / Milestone);
        else Set(star);
        if (next / Milestone > LastTier) return;
        var blinking = Light(next % Milestone, next / Milestone);
        blinking.Sprite = Sprites.Find("HeroStar", $"Next{next / Milestone}");
        _blink = blinking.TweenAlpha(0, BlinkSeconds).SetEase(Ease.Linear).SetLoops(-1, yoyo: true).SetRealTime();
    }

    /// <summary>Each star the given number of units wide.</summary>
    internal static SceneObject Build(out UIHeroStars stars, float size)
    {
        var made = stars = new UIHeroStars();
        var row = Ui.Row(size / 16).Named("Stars").With(stars);
        for (var i = 0; i < Milestone; i++)
            row.With(Star("HeroStar/Tier-1", size).Room(size)
                .With(Star("HeroStar/Tier0", size).Set<Image>(made._lit.Add).At(Align.MiddleCenter)));
        return row;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        _blink?.Kill();
    }

    static SceneObject Star(string sprite, float size) => Ui.Picture(sprite).Size(size, size).Set<Image>(static star => (star.KeepsAspect, star.TakesTaps) = (true, false));

    void Clear(int tier)
    {
        _blink?.Kill();
        foreach (var star in _lit) (star.Object.Active, star.Object.Parent!.Get<Image>()!.Sprite) = (false, Sprites.Find("HeroStar", $"Tier{tier - 1}"));
    }

    Image Light(int place, int tier)
    {
        var star = _lit[place];
        (star.Sprite, star.Color, star.Object.Active) = (Sprites.Find("HeroStar", $"Tier{tier}"), Color.White, true);
        return star;
    }
}
