using Brindlemoor.Game;

partial class UIHeroCollectionNormal
{
    const int Columns = 3;
    const float Gap = 20, TabWidth = 488, TabHeight = 112;

    [Template("Views/UIHeroCollectionNormal")]
    static SceneObject Build()
    {
        var view = new UIHeroCollectionNormal { Mask = MaskType.Black, _navigation = new UIHeroCollectMainNavigation(), _direction = new UIHeroCollectionDirection() };
        var pages = Ui.Box("Pages").With(Page(HeroCollectMainStatus.HeroNormal), Page(HeroCollectMainStatus.HeroSuperManager));
        view._direction._rectCollection = pages;
        return Kit.Page(view, "Menu/HEROES", Ui.Box("Collection", view._navigation).With(pages,
                Ui.Box("Direction", view._direction).With(Ui.Row(12, Head(HeroCollectMainStatus.HeroNormal), Head(HeroCollectMainStatus.HeroSuperManager)).At(Align.MiddleCenter)).Stretch(Align.LowerCenter, TabHeight)))
            .With(new ViewCounters { _types = [FixType.Gem, FixType.RedStar, FixType.YellowStar] });
    }

    static SceneObject Page(HeroCollectMainStatus status)
    {
        var page = new UIHeroCollectMainNormal { _status = status };
        var groups = Ui.Column(10, Group(out page._collected, Signs(page)), Group(out page._toBeCollected), Group(out page._notUnlocked));
        var heads = Ui.Row(Gap, Way("Hero/Group_Collected", page._collected, page), Way("Hero/Group_ToBeCollected", page._toBeCollected, page), Way("Hero/Group_NotUnlocked", page._notUnlocked, page));
        var holder = Ui.Box($"{status}", page).With(heads.At(Align.UpperCenter), Ui.Scroll(groups).Keep(out page.heroCollectionScroll).Fill(top: 108), Ui.Picture("Kit/Fade").Set<Image>(static fade => fade.TakesTaps = false).Stretch(Align.LowerCenter, 70));
        page._collected._isCollected = true;
        // The way to it says the same.
        page._collected.title.Object.Active = false;
        holder.Active = false;
        return holder;
    }

    /// <summary>Says how many heroes a group has, and leads to it.</summary>
    static SceneObject Way(string term, UIClassifiedHeroCollection group, UIHeroCollectMainNormal page) => Ui.Picture("Kit/Well", "Way").Size(UIHeroCard.Width, 92).Keep(out group._way)
        .With(new LayoutElement { PreferredWidth = UIHeroCard.Width, PreferredHeight = 92 }, new Button { Clicked = () => page.heroCollectionScroll.ScrollTo(group.Object.Rect, 0.3f) })
        .With(Ui.Row(14, Ui.Text("", 50, ink: true).Keep(out group._count), Ui.Term(term, 34, ink: true)).At(Align.MiddleCenter));

    /// <summary>What the signs on the cards mean; those of whom something can be done lead to the first who has them.</summary>
    static SceneObject Signs(UIHeroCollectMainNormal page)
    {
        var signs = new UIHeroSigns { _isGarden = page._status == HeroCollectMainStatus.HeroSuperManager };
        return Ui.Row(20, Led("Green", UIHeroCard.RiseSign(58), out signs._txtRise, () => page.ScrollTo(static card => card.heroUpgradableNotify.Active)).Keep(out signs._rise),
            Led("Yellow", UIHeroCard.StarSign(58), out signs._txtStar, () => page.ScrollTo(static card => card._star.Active)).Keep(out signs._star),
            Ui.Row(10, Sized(UIHeroCard.WorkSign(56), 56), Ui.Term("Hero/AtWork", 32, ink: true)).Keep(out signs._work)).With(signs);
    }

    static SceneObject Led(string color, SceneObject sign, out Label text, Action clicked)
    {
        const float width = 362, height = 76;
        return Ui.Picture($"Kit/Button_{color}_Small", "Led").Size(width, height).With(new LayoutElement { PreferredWidth = width, PreferredHeight = height }, new Button { Clicked = clicked })
            .With(sign.At(Align.MiddleLeft, 12, 3), Ui.Text("", 32).Keep(out text).Set<Label>(static text => text.MinSize = 26).Fill(76, 10, 14, 4));
    }

    static SceneObject Sized(SceneObject item, float size) => item.With(new LayoutElement { PreferredWidth = size, PreferredHeight = size });

    static SceneObject Group(out UIClassifiedHeroCollection group, params SceneObject[] signs)
    {
        var made = group = new UIClassifiedHeroCollection();
        const float width = Columns * UIHeroCard.Width + (Columns - 1) * Gap;
        return Ui.Column(16, Ui.Text("", 40, ink: true).Keep(out made.title).With(new LayoutElement { PreferredWidth = width, PreferredHeight = 64 })).With(signs).With(
            new SceneObject("Cards").With(new GridLayout { Cell = new(UIHeroCard.Width, UIHeroCard.Height), Spacing = new(Gap, Gap), Columns = Columns, Padding = new Edges(0, 8) },
                new SizeFitter { Width = Fit.Preferred, Height = Fit.Preferred }, made._room = new LayoutElement { PreferredWidth = width }).Keep(out made.heroCardContainer).Keep(out made._grid)).Named("Group").With(made);
    }

    /// <summary>It hangs from the page, and the open one is of the same paper.</summary>
    static SceneObject Head(HeroCollectMainStatus status)
    {
        var (head, isHeroes) = (new UIHeroCollectMainDirection { _status = status }, status == HeroCollectMainStatus.HeroNormal);
        var on = Hanging("Kit/Tab_On");
        on.Active = false;
        head._objActives = [on];
        var button = new SceneObject($"{status}").Size(TabWidth, TabHeight).With(head, new LayoutElement { PreferredWidth = TabWidth, PreferredHeight = TabHeight }, new Image { Color = Color.Clear }, new Button { Clicked = head.OnClick, Feedback = Feedback.None }).With(
            Hanging("Kit/Tab"), on, Ui.Term(isHeroes ? "Hero/Tab_HeroNormal" : "Hero/Tab_HeroSuperManager", 42).Fill(20, 44, 20, 8),
            Ui.Term(isHeroes ? "Hero/For_HeroNormal" : "Hero/For_HeroSuperManager", 30).Set<Label>(static text => text.MinSize = 26).Fill(20, 12, 20, 60),
            Ui.Picture("Sign/Lock").Size(52, 52).Keep(out head._lockContent).At(Align.MiddleLeft, 20, 4));
        return status == HeroCollectMainStatus.HeroSuperManager ? button.Badged(Badges.Friends) : button;
    }

    static SceneObject Hanging(string tab)
    {
        var picture = Ui.Picture(tab).Set<Image>(static image => image.TakesTaps = false).Fill();
        picture.Transform.LocalScale = new(1, -1, 1);
        return picture;
    }
}
