namespace Brindlemoor.Game;

/// <summary>What one hero says: he stands at his side of the screen, beside his name and his words.</summary>
public sealed partial class UIDialogItem : MonoEntity
{
    internal RectTransform rectChat = null!;
    /// <summary>The tails of the speech towards a speaker at the right and at the left.</summary>
    internal SceneObject objChat0 = null!, objChat1 = null!;
    internal Image imgName = null!;
    internal UIHero _hero = null!;
    /// <summary>Looks where his words are.</summary>
    internal SceneObject _turned = null!;
    internal Label txtName = null!, txtChat = null!;

    /// <summary>In place of an outfit: as he is when something is wrong.</summary>
    internal const int Worried = -2;
    /// <summary>The speaker stands so far above the line's lower edge, and between him and his words there is room for the tail.</summary>
    const float Feet = 12, Gap = 30, TailRoom = 50;

    internal int Hero { get; private set; }
    public Direction Side { get; private set; }
    (float Width, bool IsTall) _room;

    public void Set(int hero, string message, Direction direction, int skin)
    {
        Hero = hero;
        _hero.Load(hero);
        _hero.SetSkin(skin switch { -1 => "0", Worried => "Worried", _ => $"{skin}" });
        _room = default;
        txtName.Text = Localisation.Get($"Hero_Name/{hero}");
        imgName.Color = ColorOf(hero);
        txtChat.Text = message;
        Face(direction);
    }

    /// <summary>The speech is as large as its words. A narrow one is taller, so that its letters stay as large.</summary>
    /// <param name="most">So wide it may become.</param>
    /// <param name="isTall">There is room above the words.</param>
    /// <param name="taken">So high above his feet something else stands under the speech.</param>
    /// <returns>How wide it is.</returns>
    public float Fit(float most, bool isTall, float taken)
    {
        var line = Get<LayoutElement>()!;
        if (_room == (most, isTall)) return line.PreferredWidth;
        _room = (most, isTall);
        var isNarrow = most < 900;
        var (wide, tall) = isTall ? (300, Tall) : isNarrow ? (220, Height + 150) : (236, Height + 30);
        _hero.Fit("Idle", 5, tall - 20, wide * 1.1f);

        const float around = 2 * Beside, name = 360;
        var words = Words(most - wide - Gap - around);
        var chat = new Vector2(Math.Max(name, MathF.Ceiling(words.X) + around), Math.Min(MathF.Ceiling(words.Y) + Above + Below, Height + (isNarrow || isTall ? 90 : -30)));
        line.MinWidth = line.PreferredWidth = wide + Gap + chat.X;
        line.PreferredHeight = tall;

        var (side, away) = Side == Direction.Left ? (Align.LowerLeft, wide + Gap) : (Align.LowerRight, -wide - Gap);
        _turned.Parent!.Size(wide, tall).At(side);
        // The tail is at his mouth, and most of the speech below it: what he speaks of lies above.
        var mouth = Feet + _hero.Mouth;
        var foot = Math.Clamp(mouth - chat.Y * 0.6f, taken, Math.Max(taken, tall - chat.Y - Plate / 2));
        rectChat.Object.Size(chat.X, chat.Y).At(side, away, foot);
        var tail = Math.Clamp(mouth - foot - chat.Y / 2, TailRoom - chat.Y / 2, chat.Y / 2 - TailRoom);
        foreach (var one in (ReadOnlySpan<SceneObject>)[objChat0, objChat1]) one.Rect.AnchoredPosition = one.Rect.AnchoredPosition with { Y = tail };
        return line.PreferredWidth;
    }

    /// <summary>How large they are in as few lines as there can be, which are all about as long.</summary>
    Vector2 Words(float most)
    {
        const float step = 10;
        var size = txtChat.Measure(most);
        while (txtChat.Measure(size.X - step) is var narrower && narrower.X < size.X && narrower.Y <= size.Y) size = narrower;
        return size;
    }

    void Face(Direction direction)
    {
        Side = direction;
        objChat1.Active = direction == Direction.Left;
        objChat0.Active = direction != Direction.Left;
        // All look left: a speaker at the left is turned towards the screen. He comes up to say it.
        _turned.Transform.LocalScale = new Vector3((int)direction, 1, 1) * 0.86f;
        _turned.Transform.TweenScale(new Vector3((int)direction, 1, 1), 0.3f).SetEase(Ease.OutBack);
    }

    static Color ColorOf(int hero)
    {
        var color = Color.White;
        DB_Hero.ForEachEntity(row =>
        {
            if (row.HeroId == hero && row.Event == nameof(RemoteEventType.None)) color = new Color(row.Color.X, row.Color.Y, row.Color.Z);
        });
        return color;
    }
}
