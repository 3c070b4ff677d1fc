namespace Brindlemoor.Game;

/// <summary>What one hero says: his portrait at his side of the screen, his name and his words.</summary>
public sealed partial class UIDialogItem : MonoEntity
{
    internal RectTransform rectChat = null!;
    /// <summary>The tails of the speech towards a speaker at the right and at the left.</summary>
    internal SceneObject objChat0 = null!, objChat1 = null!;
    internal Image imgBottom = null!, imgHero = null!, imgName = null!;
    internal Label txtName = null!, txtChat = null!;
    internal RowLayout _mainLayoutGroup = null!;

    /// <summary>In place of an outfit: as he is when something is wrong.</summary>
    internal const int Worried = -2;

    internal int Hero { get; private set; }

    public void Set(int hero, string message, Direction direction, int skin)
    {
        Hero = hero;
        imgHero.Sprite = Sprites.Find("Hero", skin switch { -1 => $"{hero}", Worried => $"{hero}_Worried", _ => $"{hero}_{skin}" });
        txtName.Text = Localisation.Get($"Hero_Name/{hero}");
        imgName.Color = ColorOf(hero);
        txtChat.Text = message;
        Face(direction);
    }

    /// <summary>A narrow one is taller, so that its letters stay as large.</summary>
    public void SetWidth(float width)
    {
        var (line, chat) = (Get<LayoutElement>()!, rectChat.Object.Get<LayoutElement>()!);
        var isNarrow = width < 900;
        line.MinWidth = line.PreferredWidth = width;
        line.PreferredHeight = Height + (isNarrow ? 150 : 30);
        chat.MinHeight = chat.PreferredHeight = line.PreferredHeight - 60;
        var portrait = imgHero.Object.Parent!;
        portrait.Get<LayoutElement>()!.PreferredWidth = isNarrow ? Portrait * 0.7f : Portrait;
        imgHero.Rect.Size = new(portrait.Get<LayoutElement>()!.PreferredWidth);
        imgBottom.Rect.Size = imgBottom.Rect.Size with { X = imgHero.Rect.Size.X * 0.85f };
        imgHero.Rect.AnchoredPosition = new(0, isNarrow ? 76 : 6);
        imgBottom.Rect.AnchoredPosition = imgHero.Rect.AnchoredPosition - new Vector2(0, 10);
    }

    void Face(Direction direction)
    {
        var isLeft = direction == Direction.Left;
        objChat1.Active = isLeft;
        objChat0.Active = !isLeft;
        _mainLayoutGroup.Reversed = !isLeft;
        rectChat.Pivot = new Vector2(isLeft ? 0 : 1, 0.5f);
        // Portraits look left: a speaker at the left is turned towards the screen.
        imgBottom.Transform.LocalScale = imgHero.Transform.LocalScale = new Vector3((int)direction, 1, 1);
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
