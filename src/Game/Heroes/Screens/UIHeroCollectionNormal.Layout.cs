/*
 * Builds the screen of the hero collection: a window with two pages of cards and a tab for each.
 * Build makes the pages first, puts the navigation and direction components into the window, and
 * leaves a callback that arranges window, cards and tabs when the size has changed. Page makes
 * three groups of cards and a row of buttons that scroll to them; Group has to run before Way,
 * because Way writes its count label and button into the finished group. The builders fill the
 * components' fields through out parameters while the tree is put together.
 */
using Brindlemoor.Game;

partial class UIHeroCollectionNormal
{
    const int Columns = 3, WideColumns = 5;
    const float Gap = 20, WayHeight = 78, Margin = 44;

    [Template("Views/UIHeroCollectionNormal")]
    static SceneObject Build()
    {
        var view = new UIHeroCollectionNormal { Mask = MaskType.Black, _navigation = new UIHeroCollectMainNavigation(), _direction = new UIHeroCollectionDirection() };
        var pages = Ui.Box("Pages").With(Page(HeroCollectMainStatus.HeroNormal), Page(HeroCollectMainStatus.HeroSuperManager));
        view._direction._rectCollection = pages;
        // The 84 + 12 at the top is the height of a tab, as Head sets it, and 12 more.
        var window = Ui.Window("Hero/Everybody", 0, 0, view.HideAnimated).With(
            Ui.Box("Inside").Fill(24, 20, 24, 84 + 12).With(Ui.Box("Collection", view._navigation).With(
                Ui.Still("Kit/Panel", "Sheet").Keep(out view._direction._sheet), pages,
                Ui.Row(6, Head(HeroCollectMainStatus.HeroNormal), Head(HeroCollectMainStatus.HeroSuperManager)).Named("Direction").With(view._direction))));
        window.With(Ui.IconButton("Kit/Info", static () => GameScene.Instance?.Show<UIHeroHelp>()).Named("How").Size(64, 64).At(Align.UpperCenter, 204, -10));
        // Starts at zero, so the first real size goes through. An opening at an unchanged size
        // then returns before anything is arranged again.
        var shape = default(Vector2);
        return Kit.Moving(Kit.View(view, WidePage.Build(isWide =>
            {
                // It is told at each opening, too.
                if (shape == window.Parent!.Rect.Size) return;
                shape = window.Parent.Rect.Size;
                var (columns, card) = isWide ? (WideColumns, UIHeroCard.WideWidth) : (Columns, UIHeroCard.Width);
                // A wide window is as broad as its cards: five of them, the four gaps of 20
                // between them and 44 at both ends. The rest is split in half, so it stays
                // centred.
                var side = isWide ? (shape.X - RowOf(columns, card) - 2 * Margin) / 2 : 16;
                window.Fill(side, isWide ? 8 : 40, side, isWide ? 118 : 214);
                // The inactive ones count too: a hidden page left out here would keep its old
                // columns, and the size check would skip it when it is opened later.
                foreach (var group in pages.GetAllInChildren<UIClassifiedHeroCollection>(inactive: true)) group.Arrange(columns, card, RowOf(columns, card));
                view._direction.Arrange(isWide);
            }, window)))
            .With(new ViewCounters { _types = [FixType.Gem, FixType.RedStar, FixType.YellowStar] });
    }

    /// <summary>
    /// Gaps lie only between cards: three cards have two, 3 * width + 40, and five have four, 5 *
    /// width + 80.
    /// </summary>
    static float RowOf(int cards, float width) => cards * width + (cards - 1) * Gap;

    static SceneObject Page(HeroCollectMainStatus status)
    {
        var page = new UIHeroCollectMainNormal { _status = status };
        var groups = Ui.Column(10, Group(out page._collected), Group(out page._toBeCollected), Group(out page._notUnlocked));
        var heads = Ui.Row(12, Way("Hero/Group_Collected", page._collected, page), Way("Hero/Group_ToBeCollected", page._toBeCollected, page), Way("Hero/Group_NotUnlocked", page._notUnlocked, page));
        // In a wide window the buttons of the pages stand in the same line.
        heads.With(new WhenWide(isWide =>
        {
            // The layout element comes from Room in Way. Three buttons of 190 with two gaps of 12
            // take 594.
            foreach (var head in heads.Children) head.Get<LayoutElement>()!.PreferredWidth = isWide ? 190 : UIHeroCard.Width;
            heads.At(isWide ? Align.UpperLeft : Align.UpperCenter, isWide ? 20 : 0);
        }));
        // The scroll is stored after Way has made its buttons. That works because a click reads
        // the field when it comes, not when the button is built.
        var holder = Ui.Box($"{status}", page).With(heads, Ui.Scroll(groups).Keep(out page.heroCollectionScroll).Fill(top: WayHeight + 10));
        page._collected._isCollected = true;
        // The way to it says the same.
        page._collected.title.Object.Active = false;
        // Both pages start hidden; Show names the one to open through SetStatus.
        holder.Active = false;
        return holder;
    }

    /// <summary>Says how many heroes a group has, and leads to it.</summary>
    static SceneObject Way(string term, UIClassifiedHeroCollection group, UIHeroCollectMainNormal page)
    {
        return Ui.Picture("Kit/Well", "Way").Size(UIHeroCard.Width, WayHeight).Keep(out group._way)
            .Room(UIHeroCard.Width, WayHeight).With(new Button { Clicked = () => page.heroCollectionScroll.ScrollTo(group.Object.Rect, 0.3f) })
            .With(Ui.Row(10, Ui.Text("", 44, ink: true).Keep(out group._count), Ui.Term(term, 32, ink: true)).At(Align.MiddleCenter));
    }

    static SceneObject Group(out UIClassifiedHeroCollection group)
    {
        var made = group = new UIClassifiedHeroCollection();
        // Sized for three upright cards at first. The grid and both layout elements stay within
        // reach of the group, to which the window's callback passes new columns and widths.
        var width = RowOf(Columns, UIHeroCard.Width);
        return Ui.Column(16, Ui.Text("", 40, ink: true).Keep(out made.title).With(made._titleRoom = new LayoutElement { PreferredWidth = width, PreferredHeight = 64 })).With(
            new SceneObject("Cards").With(new GridLayout { Cell = new(UIHeroCard.Width, UIHeroCard.Height), Spacing = new(Gap, 18), Columns = Columns, Padding = new Edges(0, 8) },
                new SizeFitter { Width = Fit.Preferred, Height = Fit.Preferred },
                made._room = new LayoutElement { PreferredWidth = width }).Keep(out made.heroCardContainer).Keep(out made._grid)).Named("Group").With(made);
    }

    static SceneObject Head(HeroCollectMainStatus status)
    {
        var (head, isHeroes) = (new UIHeroCollectMainDirection { _status = status }, status == HeroCollectMainStatus.HeroNormal);
        var on = Ui.Still("Kit/Tab_On").Fill();
        // Unlit at first; the component gets the lit picture in _objActives.
        on.Active = false;
        head._objActives = [on];
        var button = Ui.Picture("Kit/Tab", $"{status}").Size(100, 84)
            .With(head, new LayoutElement { PreferredHeight = 84 }, new Button { Clicked = head.OnClick, Feedback = Feedback.None }).With(
            on, Ui.Term(isHeroes ? "Hero/Tab_HeroNormal" : "Hero/Tab_HeroSuperManager", 38).Fill(20, 12, 20, 8),
            Ui.Picture("Sign/Lock").Size(38, 38).Keep(out head._lockContent).At(Align.UpperLeft, 8, -14));
        return status == HeroCollectMainStatus.HeroSuperManager ? button.Badged(Badges.FriendsPage) : button;
    }
}
