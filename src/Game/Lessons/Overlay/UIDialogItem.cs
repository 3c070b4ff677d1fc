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
    internal RowLayout _mainLayoutGroup = null!;

    /// <summary>In place of an outfit: as he is when something is wrong.</summary>
    internal const int Worried = -2;

    internal int Hero { get; private set; }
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

    /// <summary>A narrow one is taller, so that its letters stay as large.</summary>
    /// <param name="isTall">There is room above the words.</param>
    public void Fit(float width, bool isTall)
    {
        if (_room == (width, isTall)) return;
        _room = (width, isTall);
        var (line, chat, slot) = (Get<LayoutElement>()!, rectChat.Object.Get<LayoutElement>()!, _turned.Parent!.Get<LayoutElement>()!);
        var isNarrow = width < 900;
        line.MinWidth = line.PreferredWidth = width;
        line.PreferredHeight = slot.PreferredHeight = isTall ? Tall : Height + (isNarrow ? 150 : 30);
        chat.MinHeight = chat.PreferredHeight = Height + (isNarrow ? 90 : -30);
        slot.PreferredWidth = isNarrow ? 165 : isTall ? 330 : 236;
        _hero.Fit("Idle", 5, line.PreferredHeight - 20, slot.PreferredWidth * 1.1f);
    }

    void Face(Direction direction)
    {
        var isLeft = direction == Direction.Left;
        objChat1.Active = isLeft;
        objChat0.Active = !isLeft;
        _mainLayoutGroup.Reversed = !isLeft;
        rectChat.Pivot = new Vector2(isLeft ? 0 : 1, 0.5f);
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
