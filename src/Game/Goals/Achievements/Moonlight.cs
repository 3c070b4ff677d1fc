namespace Brindlemoor.Game;

/// <summary>Whoever isn't here yet stands out in the night before a faint light: one guesses who it is, and wants to see him.</summary>
static class Moonlight
{
    const string Portraits = "Hero/", Busts = "HeroBust/", Name = "Night";
    /// <summary>The frame of a portrait, inside which people are seen; only hats reach over its upper edge.</summary>
    const float Rim = 0.08f, Hat = 1.2f;

    static readonly Effect Sky = Effect.None with { Flash = Color.Hex("#31419C"), FlashAmount = 0.9f };
    static readonly Effect Shadow = Effect.None with { Flash = Color.Hex("#161C56"), FlashAmount = 0.84f };
    /// <summary>For what has no silhouette of its own.</summary>
    static readonly Effect Dim = Effect.None with { Grey = 0.85f, Flash = Color.Hex("#2A3AA8"), FlashAmount = 0.5f };

    /// <summary>For what one may look at, but can't have yet.</summary>
    static readonly Effect Far = Effect.None with { Grey = 0.6f, Flash = Color.Hex("#3446B0"), FlashAmount = 0.32f };

    /// <summary>It lies in the blue of the night, and is still to be made out.</summary>
    public static void Rest(Image picture, bool isClosed) => picture.Effect = isClosed ? Far : Effect.None;

    public static void Set(Image picture, bool isMissing)
    {
        var isPerson = picture.Sprite is { } sprite && sprite.Name.StartsWith(Portraits, StringComparison.Ordinal);
        picture.Effect = !isMissing ? Effect.None : isPerson ? Sky : Dim;
        var night = picture.Object.Find(Name);
        if (night != null) night.Active = isMissing && isPerson;
        if (!isMissing || !isPerson) return;
        if (night == null) picture.Object.With(night = Build());
        night.Find("Bust")!.Get<Image>()!.Sprite = Sprites.Find(Busts + picture.Sprite!.Name[Portraits.Length..]);
    }

    static SceneObject Build() => Ui.Box(Name).With(
        Part(Ui.Box("Frame", new Mask()), new(Rim, Rim), new(1 - Rim, Hat)).With(
            Part(Ui.Still("Effect/Glow", "Moon").Set<Image>(static moon => moon.Color = Color.Hex("#D6E6FF")), new(-0.35f, -0.35f), new(1.35f, 0.86f)),
            Part(Ui.Still("HeroBust/0", "Bust").Set<Image>(static bust => bust.Effect = Shadow),
                new Vector2(-Rim) / new Vector2(1 - 2 * Rim, Hat - Rim), new Vector2(1 - Rim) / new Vector2(1 - 2 * Rim, Hat - Rim))));

    static SceneObject Part(SceneObject part, Vector2 from, Vector2 to)
    {
        part.Fill();
        (part.Rect.AnchorMin, part.Rect.AnchorMax) = (from, to);
        return part;
    }
}
