namespace Brindlemoor.Game;

partial class UIHeroCard
{
    internal const float Width = 232, Height = 372;
    const float Portrait = 212;

    internal static readonly Template<UIHeroCard> Prefab = new("UI/Heroes/Card", Build);

    static SceneObject Build()
    {
        var card = new UIHeroCard { _uiHeroJob = new UIHeroJob(), _uIHeroIsWorking = new UIHeroIsWorking() };
        return Ui.Picture("Kit/Card_Common", "Hero").Size(Width, Height).Keep(out card._ground).With(card, new Button { Clicked = card.OnClick }).With(
            Ui.Picture("Hero/0", "Portrait").Size(Portrait, Portrait).Keep(out card.heroSkin).At(Align.UpperCenter, 0, -10),
            Ui.Picture("Kit/Badge_Green", "Works").Size(52, 52).With(card._uIHeroIsWorking).Keep(out card._uIHeroIsWorking._content)
                .With(Ui.Picture("Sign/Home").Set<Image>(static home => home.KeepsAspect = true).Fill(10, 11, 10, 9)).At(Align.UpperRight, -14, -150),
            Ui.Picture("Kit/Counter", "Locked").Size(64, 64).Keep(out card.lockedIcon).With(Ui.Picture("Sign/Lock").Size(42, 42).At(Align.MiddleCenter, 0, 1)).At(Align.UpperCenter, 0, -182),
            Ui.Picture("Kit/Counter", "Level").Size(168, 46).Keep(out card._level).With(Ui.Row(5, Ui.Text("", 27).Keep(out card.heroLevel),
                // many can, one should
                Ui.Picture("Sign/Up", "CanRise").Set<Image>(static up => (up.TakesTaps, up.KeepsAspect) = (false, true)).With(new LayoutElement { PreferredWidth = 24, PreferredHeight = 24 }).Keep(out card.heroUpgradableNotify)).At(Align.MiddleCenter, 0, 1)).At(Align.UpperCenter, 0, -196),
            Ui.Text("", 32, ink: true).Keep(out card.heroName).At(Align.UpperCenter, 0, -242).Size(Width - 28, 42).Set<Label>(static name => name.MinSize = 20),
            Ui.Row(6, Ui.Picture("Job/Miner", "Job").With(card._uiHeroJob, new LayoutElement { PreferredWidth = 36, PreferredHeight = 36 }).Keep(out card._uiHeroJob._icon), Ui.Text("", 24, ink: true).Keep(out card._trade)).At(Align.UpperCenter, 0, -282),
            UIHeroStars.Build(out card._stars, 36).At(Align.LowerCenter, 0, 18),
            Ui.Text("", 25, ink: true).Keep(out card.unlockCondition).At(Align.LowerCenter, 0, 8).Size(Width - 32, 46).Set<Label>(static text => (text.Wrap, text.MinSize) = (true, 18)),
            Ui.Picture("Kit/Button_Green", "Next").Size(176, 62).Set<Image>(static tag => tag.TakesTaps = false).Keep(out card._next).With(Ui.Term("Level Up!", 30).Set<Label>(static text => text.MinSize = 20).Fill(12, 8, 12, 4)).At(Align.UpperCenter, 0, 18));
    }
}
