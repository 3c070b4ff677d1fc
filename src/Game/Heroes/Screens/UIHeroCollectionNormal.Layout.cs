using Brindlemoor.Game;

partial class UIHeroCollectionNormal
{
    const int Columns = 4;
    const float Gap = 16;

    [Template("Views/UIHeroCollectionNormal")]
    static SceneObject Build()
    {
        var view = new UIHeroCollectionNormal { Mask = MaskType.Black, _navigation = new UIHeroCollectMainNavigation(), _direction = new UIHeroCollectionDirection() };
        var pages = Ui.Box("Pages").With(Page(HeroCollectMainStatus.HeroNormal), Page(HeroCollectMainStatus.HeroSuperManager));
        view._direction._rectCollection = pages;
        return Kit.Page(view, "Menu/HEROES", Ui.Box("Collection", view._navigation).With(pages,
                Ui.Box("Direction", view._direction).With(Ui.Row(20, Head(HeroCollectMainStatus.HeroNormal), Head(HeroCollectMainStatus.HeroSuperManager)).At(Align.MiddleCenter)).Stretch(Align.LowerCenter, 92)))
            .With(new ViewCounters { _types = [FixType.Gem, FixType.RedStar, FixType.YellowStar] });
    }

    static SceneObject Page(HeroCollectMainStatus status)
    {
        var page = new UIHeroCollectMainNormal { _status = status };
        var groups = Ui.Column(10, Group(out page._collected, Signs(status)), Group(out page._toBeCollected), Group(out page._notUnlocked));
        var holder = Ui.Box($"{status}", page).With(Ui.Scroll(groups).Keep(out page.heroCollectionScroll), Ui.Picture("Kit/Fade").Set<Image>(static fade => fade.TakesTaps = false).Stretch(Align.LowerCenter, 70));
        page._collected._isCollected = true;
        holder.Active = false;
        return holder;
    }

    /// <summary>What the signs on the cards mean.</summary>
    static SceneObject Signs(HeroCollectMainStatus status)
    {
        var signs = new UIHeroSigns { _isGarden = status == HeroCollectMainStatus.HeroSuperManager };
        return Ui.Row(36, Sign(UIHeroCard.RiseSign(50), "Hero/CanRise").Keep(out signs._rise), Sign(UIHeroCard.StarSign(50), "Hero/IsFull").Keep(out signs._full), Sign(UIHeroCard.WorkSign(50), "Hero/AtWork").Keep(out signs._work)).With(signs);
    }

    static SceneObject Sign(SceneObject sign, string term) => Ui.Row(10, sign.With(new LayoutElement { PreferredWidth = 50, PreferredHeight = 50 }), Ui.Term(term, 30, ink: true));

    static SceneObject Group(out UIClassifiedHeroCollection group, params SceneObject[] signs)
    {
        var made = group = new UIClassifiedHeroCollection();
        const float width = Columns * UIHeroCard.Width + (Columns - 1) * Gap;
        return Ui.Column(16, Ui.Text("", 40, ink: true).Keep(out made.title).With(new LayoutElement { PreferredWidth = width, PreferredHeight = 64 })).With(signs).With(
            new SceneObject("Cards").With(new GridLayout { Cell = new(UIHeroCard.Width, UIHeroCard.Height), Spacing = new(Gap, Gap), Columns = Columns, Padding = new Edges(0, 8) },
                new SizeFitter { Width = Fit.Preferred, Height = Fit.Preferred }, made._room = new LayoutElement { PreferredWidth = width }).Keep(out made.heroCardContainer).Keep(out made._grid)).Named("Group").With(made);
    }

    static SceneObject Head(HeroCollectMainStatus status)
    {
        var (head, isHeroes) = (new UIHeroCollectMainDirection { _status = status }, status == HeroCollectMainStatus.HeroNormal);
        var on = Ui.Picture("Kit/Button_Yellow").Set<Image>(static image => image.TakesTaps = false).Fill();
        on.Active = false;
        head._objActives = [on];
        var button = Ui.Picture("Kit/Button_Blue", $"{status}").Size(400, 88).With(head, new LayoutElement { PreferredWidth = 400, PreferredHeight = 88 }, new Button { Clicked = head.OnClick }).With(
            on, Ui.Term(isHeroes ? "Hero/Tab_HeroNormal" : "Hero/Tab_HeroSuperManager", 34).Set<Label>(static text => text.MinSize = 20).Fill(20, 36, 20, 6),
            Ui.Term(isHeroes ? "Hero/For_HeroNormal" : "Hero/For_HeroSuperManager", 24).Set<Label>(static text => text.MinSize = 18).Fill(20, 12, 20, 48),
            Ui.Picture("Sign/Lock").Size(48, 48).Keep(out head._lockContent).At(Align.MiddleLeft, 20, 4));
        return status == HeroCollectMainStatus.HeroSuperManager ? button.Badged(Badges.Friends) : button;
    }
}
