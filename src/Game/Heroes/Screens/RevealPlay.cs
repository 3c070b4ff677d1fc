using Brindlemoor.Game.Battle;

namespace Brindlemoor.Game;

/// <summary>How somebody comes into the village: each in a way of his own.</summary>
public abstract class RevealPlay
{
    public static RevealPlay Of(Rarity rarity) => rarity switch { Rarity.Common => new BehindTheLoad(), Rarity.Legend => new AlongTheLamps(), _ => new BeforeTheMoon() };

    /// <summary>Some meet something great on their way. The others bring what they are good for.</summary>
    public static RevealPlay Of(Rarity rarity, int hero) => hero switch
    {
        AtTheGreatFever.Doctor => new AtTheGreatFever(),
        AtTheHungryFurnace.Stoker => new AtTheHungryFurnace(),
        OutOfTheWhale.Sailor => new OutOfTheWhale(),
        InTheWatchfulWood.Forester => new InTheWatchfulWood(),
        BeforeTheSnowball.Climber => new BeforeTheSnowball(),
        _ when BehindTheLoad.Knows(hero) => new BehindTheLoad(),
        _ => Of(rarity),
    };

    /// <summary>The picture of his place.</summary>
    internal abstract string Land { get; }
    /// <summary>What is going on before he is there, and what from then on.</summary>
    internal abstract (string First, string Then) Tale { get; }
    /// <summary>When the second line is told, if not when he is there.</summary>
    internal virtual float? Turned => null;
    /// <summary>In a wide window the lines would hide something at the lower edge.</summary>
    internal virtual bool IsToldAbove => false;
    /// <summary>What he does first of all, if it is more than to stand there, and when the blow of it lands.</summary>
    internal virtual (string Name, float Blow)? Deed => null;
    /// <summary>Where his blow hurts whoever stands in his way.</summary>
    internal virtual Vector2? Victim => null;
    /// <summary>His name is written with light, letter after letter.</summary>
    internal virtual bool IsCarved => false;

    /// <summary>What happens ends in the light in which he is seen. Nobody asks who he is any longer.</summary>
    internal virtual bool Unveils => false;

    /// <summary>Where what hides him comes down.</summary>
    internal virtual Vector2 Spot => Vector2.Zero;
    /// <summary>How large what stood behind him stays there on his poster, if it does.</summary>
    internal virtual float? Backdrop => null;

    /// <summary>From the blow until it is over.</summary>
    internal virtual float Lasts(SkillShape? trick) => 1;

    /// <summary>What his blow does to the place.</summary>
    internal virtual void Strike(RevealSet set) { }

    /// <summary>Lets him come. Answers when he is there and shows what he can do.</summary>
    internal abstract float Begin(RevealSet set, Sequence show);
}

/// <summary>Somebody whom one knows steps into the lantern's light in something new.</summary>
sealed class FromTheDark : RevealPlay
{
    const float Seen = 0.7f;
    static readonly Color Night = Color.Hex("#141C4E");

    internal override string Land => "Place/Village";
    internal override (string First, string Then) Tale => ("Arrival/Dark", "Arrival/Light");

    internal override float Begin(RevealSet set, Sequence show)
    {
        set.Open(Land);
        (set.Land.Color, set.Gloom.Color) = (Color.Hex("#6F7CC4"), Night.WithAlpha(0.8f));
        set.PutLight(set.Behind, 250, 760, 1500, Color.Hex("#FFCB6B").WithAlpha(0.8f));
        set.PutTall(set.Behind, "Place/Lantern", 400, 30);
        set.Act("Idle");
        set.Hide(Night, Color.White);
        show.InsertCall(Seen, () =>
        {
            (set.Land.Color, set.Gloom.Color) = (Color.White, Night.WithAlpha(0.25f));
            Sound.Play("Hero_New");
        });
        set.Blaze(show, Seen, Color.White, 0.7f, 0.4f);
        set.Light(show, Seen, Color.White, 1, 0.4f);
        return Seen;
    }
}
