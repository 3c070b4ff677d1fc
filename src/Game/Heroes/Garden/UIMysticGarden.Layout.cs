/*
 * Builds the objects of the garden view: View makes the sheet with its hint, the button to the
 * battles and the scrolling list, and Card makes one friend for that list. Neither fills in a
 * hero. They hand their widgets to fields of the collection, the item and the item's helper
 * engines, which write to them later. Card is the template behind UIMysticGardenItem.Prefab, so a
 * new widget has to be wired here before the item can use it.
 */
namespace Brindlemoor.Game;

/// <summary>A sheet at the lower edge: above it the friends themselves stand in sight.</summary>
static class MysticGardenLayout
{
    const float Height = 1200, Hint = 96, Sight = 172, Near = 236, Edge = 12, Margin = 20;
    const int Columns = 3;
    /// <summary>
    /// Three columns of 324 with two gaps of 14 take 1000 in width.
    /// </summary>
    static readonly Vector2 Size = new(324, 464);

    /// <summary>Asleep under ice, and awake.</summary>
    static readonly Color[] Icon = [Color.Hex("#E4EEFF"), Color.White];

    [Template("Views/UIMysticGarden")]
    static SceneObject View()
    {
        var view = new UIMysticGarden { Mask = MaskType.None };
        var collection = new UIMysticGardenCollection();
        var list = new SceneObject("Friends").Keep(out collection._content)
            .With(new GridLayout { Cell = Size, Spacing = new(14, 14), Columns = Columns, Align = Align.UpperCenter, CentresLastRow = true },
                new SizeFitter { Height = Fit.Preferred });
        var sheet = Ui.Window("Name_Construction/Garden", 0, 0, view.HideAnimated).Stretch(Align.LowerCenter, Height, 14)
            .With(Ui.Box("Inside", collection).Fill(24, 24, 24, 84 + 10).With(
                Ui.Term("Garden/How", 32, ink: true).Set<Label>(static text => (text.Wrap, text.MinSize, text.Align) = (true, 26, TextAlign.Start)).At(Align.UpperLeft, 12, 0).Size(680, 84),
                Ui.Button("Green_Small", "Menu/BIGMAP", static () => GameScene.Instance?.Show<UIGameMode>(), 250).Named("ToBattles").Keep(out collection._battles)
                    .At(Align.UpperRight, -6, -6),
                Ui.Scroll(list).Keep(out collection._scroll).Fill(0, 0, 0, Hint)));
        // In a wide window it stands on the left, as gardens lie at the right edge of their villages.
        sheet.With(new WholeWindow { Fills = false }, new WhenWide(isWide =>
        {
            // The sheet grows about its middle, so it is moved left by half the room that remains,
            // less the margin. With a window of 2000 and an area of 1000 that is 36 - (2000 -
            // 1250) / 2 = -339.
            const float scale = 1.25f, margin = 36;
            sheet.Transform.LocalScale = isWide ? new(scale, scale, 1) : Vector3.One;
            sheet.Rect.AnchoredPosition = isWide ? new(margin - (Screen.Window.Width - Painter.Area.Width * scale) / 2, margin) : new(0, 14);
        }));
        return Kit.Moving(Kit.View(view, Ui.Box("Beside", new Image { Color = Color.Clear }, new Button { Clicked = view.HideAnimated, Feedback = Feedback.None, IsBehind = true }), sheet));
    }

    /// <summary>A card like a hero's: the friend before his place, what he gives, and how far he is.</summary>
    internal static SceneObject Card()
    {
        var item = new UIMysticGardenItem();
        var icon = new UIHeroFragmentItem { type = LootType.HeroFragment, rsIcon = "HeroBust", _rsBackground = "", befValue = "/", _isShowInt = true };
        item._fragmentItem = icon;
        // SetColor picks from these by index, 0 for asleep and 1 for awake, so their order counts.
        // It tints the same image that the fragment item fills.
        var color = new UIMysticGardenItemColor { _colors = Icon };
        var portrait = Ui.Picture("HeroBust/100", "Portrait").Set<Image>(image => color._icon = icon.imgIcon = image);
        var awake = Ui.Still("Kit/Badge_Blue", "Awake").Size(98, 44)
            .With(Ui.Row(6, Ui.Term("Lv.", 26), Ui.Text("", 26).Set<Label>(label => icon._txtLevel = label)).At(Align.MiddleCenter, 0, 1));
        var pieces = Ui.Bar("Yellow", Size.X - 2 * Margin).Keep(out item._progress)
            .With(Ui.Row(0, Ui.Text("", 30).Set<Label>(label => icon.txtAmount = label), Ui.Text("", 30).Set<Label>(label => icon.txtValue = label))
                .At(Align.MiddleCenter, 0, 2));
        // The bar and the button share one place. UIMysticGardenItem.Show turns on one of the two,
        // and UIMysticGardenItemActive hides the whole block once the friend is awake.
        var asleep = new SceneObject("Asleep").Size(Size.X - 2 * Margin, 70)
            .With(pieces.At(Align.LowerCenter), Ui.Button("Green_Small", "Hero/Summon", item.Wake, Size.X - 2 * Margin).Named("Wake").Keep(out item._wake)
                .At(Align.LowerCenter, 0, -8));
        var much = Ui.Text("", 46, ink: true).Set<Label>(static text => (text.MinSize, text.Color) = (26, PanelParts.Better)).Keep(out item._txtMuch);
        var frame = Ui.Still("Kit/Frame", "Next").Set<Image>(static frame => frame.Color = Color.Hex("#FFC93C")).Fill();
        // Set for a sleeper's picture, as only sleepers get this badge: it starts 138 below the
        // card's top, and with its height of 46 ends at 184, just where the picture does (12 +
        // 172).
        var next = Ui.Still("Kit/Badge_Green", "Where").Size(176, 46)
            .With(Ui.Text("", 28).Set<Label>(static text => text.MinSize = 20).Keep(out item._txtNext).Fill(10, 4, 10, 4))
            .At(Align.UpperCenter, 0, 46 - Edge - Sight);
        item._next = [next, frame];
        var (name, gift) = (Ui.Text("", 38, ink: true), Ui.Text("", 30, ink: true));
        var card = Ui.Picture("Kit/Card_None", "Card").Fill().Keep(out item._card).Set<Image>(ground => item._ground = ground)
            .With(icon, color, new Button { Clicked = item.OnClick }, new UIMysticGardenItemActive { _actives = [awake], _inActives = [asleep] }).With(
            Ui.Still("Kit/Round", "Paper").Keep(out item._paper), Ui.Still("HeroPlace/100", "Place").Set<Image>(place => item._place = place), portrait, much,
            name.Set<Label>(label => (icon.txtName, label.MinSize) = (label, 26)),
            gift.Keep(out item._txtGift).Set<Label>(static text => (text.Wrap, text.MinSize) = (true, 24)),
            awake.At(Align.UpperLeft, Edge + 4, 40 - Edge - Near), asleep.At(Align.LowerCenter, 0, 16), next, frame).Badged(Badges.Friends);
        // Who is awake needs no room below his gift, and comes nearer.
        item._comeNear = isAwake =>
        {
            // The texts hang below the picture, so its height moves them all. Asleep, the gift
            // starts at 12 + 172 + 98 = 282 and ends at 378, exactly where the block of 70 begins
            // that stands 16 above the lower edge of 464. Awake, that block is hidden, and the
            // gift may reach down to 442.
            var sight = isAwake ? Near : Sight;
            item._place.Object.Fill(Edge, Size.Y - Edge - sight, Edge, Edge);
            item._paper.Object.Fill(Edge + 1, 19, Edge + 1, sight - Edge);
            portrait.Size(sight + 20, sight + 20).At(Align.UpperCenter, isAwake ? 0 : -42, 20 - Edge);
            much.At(Align.UpperCenter, 0, -Edge - sight - 44).Size(Size.X - 2 * Margin, 54);
            name.At(Align.UpperCenter, 0, -Edge - sight - 2).Size(Size.X - 2 * Margin, 46);
            gift.At(Align.UpperCenter, 0, -Edge - sight - 98).Size(Size.X - 2 * Edge - 12, 96);
        };
        card.Keep(out item._dot);
        // The list cuts off what stands out.
        item._dot.content!.At(Align.UpperRight, -4, -4);
        // The grid places the outer object, while ShowMotion slides only the card inside it. Were
        // they one object, the slide and the grid would both set its position.
        return new SceneObject("Friend").Size(Size.X, Size.Y).With(item).With(card);
    }
}
