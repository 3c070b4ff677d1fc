/*
 * Shows the leader of one building as a strip on the upgrade sheet, and takes a tap on it to the
 * hero's page. Build makes the strip and fills the fields for its parts; Set then binds it to a
 * building, decides whether it is visible, draws it and starts listening. The handlers rely on the
 * building that Set stored and redraw the whole strip, or only the badge where nothing else can
 * have changed. IsOpen is asked throughout, as it decides whether the strip leads anywhere or
 * merely informs.
 */
namespace Brindlemoor.Game;

/// <summary>
/// Who leads the building and how much better it is for that, or would be. He looks over the upper edge of its sheet; a tap
/// leads to him.
/// </summary>
public sealed class UIUpgradeHeroInMain : MonoEntity
{
    internal const float Wide = 620;

    /// <summary>What somebody would do who isn't here yet.</summary>
    static readonly Color Grey = Color.Hex("#C3CAEC");

    internal Image _imgHero = null!, imgIconBonus = null!;
    internal Label txtTitleBonus = null!, txtLevel = null!, txtBonus = null!;
    internal SceneObject _level = null!, objNoti = null!, _arrow = null!;
    internal Button _button = null!;
    internal UIHighLightFx _highLight = null!;
    SOHeroStatData _soHeroStatData = null!;
    SOSkinHeroData _skinHero = null!;
    Event<int> _evtLevelUpHero = null!, _evtStarUpHero = null!, _evtCollectHero = null!, _evtChangeSkin = null!, _evtChangeEquipGearHero = null!;
    BaseConstruction _construction = null!;

    /// <summary>The building has a hero.</summary>
    public bool IsHero => Object.Active;
    /// <summary>
    /// Read through the building each time, so Set must have stored one first.
    /// </summary>
    Hero Hero => _construction.Data.Hero;
    /// <summary>A tap leads to his page.</summary>
    static bool IsOpen => Features.IsBuilt(Feature.Heroes) && TutorialManager.Instance.Save.Has(Lesson.WimWakes);

    /// <summary>Before heroes can be met only those are shown who are there anyway, and nothing looks as if it led to them.</summary>
    public void Set(BaseConstruction construction)
    {
        _construction = construction;
        // Without a save the strip is hidden. A hero not yet collected appears only once IsOpen
        // holds, a collected one in either case.
        Object.Active = Hero.HeroSave is { } save && (save.IsCollected || IsOpen);
        if (!IsHero) return;
        _arrow.Active = _button.Enabled = IsOpen;
        Render();
        TutorialManager.Instance.RegisterNext(Lesson.WimsPlace, 2, PointHere);
        // Listening starts only past the check above, so the handlers may count on a hero with a
        // save, which Render takes for granted.
        Hear(_evtLevelUpHero, OnChange);
        Hear(_evtStarUpHero, OnChange);
        Hear(_evtCollectHero, OnChange);
        Hear(_evtChangeSkin, OnChange);
        Hear(_evtChangeEquipGearHero, OnChange);
        Hear(EventID.ChangeHeroFragment, SetNoti);
        Hear<MaterialType>(EventID.MaterialChange, OnMaterialChange);
        Hear<int>(EventID.ConstructionProActive, OnProActive);
    }

    public void HighLight()
    {
        // UIUpgradeConstructionMain calls this without asking whether there is a hero, so a hidden
        // strip has to ignore it.
        if (IsHero) _highLight.HighLight();
    }

    public void OnClick()
    {
        var lessons = TutorialManager.Instance;
        if (!IsOpen) return;
        lessons.Check(Lesson.SecondPlace, 2, out var isElsewhere);
        if (isElsewhere) return;
        // The sheet and its tier are read before the page is shown: leaving the sheet clears the
        // tier, and the page is to know whether the player came from there.
        var sheet = GameScene.Instance?.IsShow<UIUpgradeConstruction>() == true ? GameScene.Instance.View<UIUpgradeConstruction>()?.GetEngine<UIUpgradeConstructionMain>() : null;
        var isAtTier = sheet?.Tier != null;
        if (GameScene.Instance?.Show<UIHeroDetailNormal>(Hero) is { } page && sheet != null) (page.From, page.IsFromTier) = (_construction, isAtTier);
        lessons.Next(Lesson.WimsPlace, 3);
    }

    void PointHere() => Manager.UI?.ShowLock(LockType.Black).ShowRaycast(Object).ShowHand(_imgHero.Object, new(0, -30, 0));

    void Render()
    {
        var (id, save) = (Hero.HeroEntity!.Id, Hero.HeroSave!);
        _imgHero.Sprite = Sprites.Find("Hero", _skinHero.GetCurrentIdIconSkin(id, true));
        txtTitleBonus.Color = txtBonus.Color = save.IsCollected ? Color.White : Grey;
        _level.Active = save.IsCollected;
        // Levels are saved from zero: a saved 0 reads "1".
        txtLevel.Text = $"{save.Level + 1}";
        SetBonus();
        SetNoti();
    }

    void SetBonus()
    {
        // In a canteen, a hero whose skill is among the special stats is shown by the meal served,
        // with its icon and name, instead of by a figure.
        var skill = Hero.HeroEntity!.Skill.Type;
        if (Constant.HeroSpecialStats.Contains(skill) && _construction is CanteenConstruction canteen)
        {
            imgIconBonus.Sprite = Sprites.Find(canteen.Food.ToString(), $"{(int)canteen.ServedMeal}");
            (txtTitleBonus.Text, txtBonus.Text) = (Localisation.Get("Supply"), Localisation.Get($"{canteen.ServedMeal}"));
            return;
        }
        imgIconBonus.Sprite = Sprites.Find("ConstructionIcon", $"{_construction.Entity.Type}");
        var name = Localisation.Get($"Hero_Name/{Hero.HeroEntity.Id}");
        (txtTitleBonus.Text, txtBonus.Text) = (IsForgotten ? Localisation.Get("Hero/Forgotten", name) : name,
            UINewHero.Gives(new StatData(skill, Hero.ClampStatValue(_soHeroStatData.GetStat(Hero), skill)), _construction.Entity));
    }

    /// <summary>
    /// Contains IsOpen itself, so neither the name nor the badge marks anybody as forgotten before
    /// his page can be reached.
    /// </summary>
    bool IsForgotten => IsOpen && HeroQuestions.IsForgotten(Hero);

    /// <summary>The same that calls among the heroes, and whoever leads this building and is looked for nowhere else.</summary>
    void SetNoti() => objNoti.Active = IsOpen && HeroQuestions.IsDue(Hero) || IsForgotten;

    void OnChange(int hero)
    {
        // The events tell of whichever hero has changed; others than this one are passed over.
        if (hero == Hero.HeroData.HeroId) Render();
    }

    void OnMaterialChange(MaterialType type)
    {
        if (type is MaterialType.YellowStar or MaterialType.RedStar) Render();
    }

    /// <summary>Somebody asks for whom the building waits.</summary>
    void OnProActive(int construction)
    {
        // The number is compared with the entity's id, not with the save's, which the sheet uses
        // for finished upgrades.
        if (construction == _construction.Entity.Id && Hero.HeroSave is { IsCollected: false }) HighLight();
    }

    internal static SceneObject Build(out UIUpgradeHeroInMain hero)
    {
        var made = hero = new UIUpgradeHeroInMain();
        // The portrait is 116 wide and the counter starts at 58, so half of it stands out to the
        // left. Within the counter the icon covers 70 to 112, which is why the bonus text starts
        // at 118; whoever resizes one must move the other.
        var slot = new SceneObject("Leader").Size(Wide, 116).With(made, new LayoutElement { PreferredWidth = Wide, PreferredHeight = 116 }, made._button = new Button { Clicked = made.OnClick }).With(
            Ui.Picture("Kit/Counter").Fill(58, 10, 0, 10).With(
                Ui.Text("", 34).Keep(out made.txtTitleBonus).Set<Label>(static text => (text.Align, text.MinSize) = (TextAlign.Left, 26)).Fill(72, 46, 44, 6),
                Ui.Picture("ConstructionIcon/ChopWood", "Bonus").Size(42, 42).Set<Image>(static icon => icon.KeepsAspect = true).Keep(out made.imgIconBonus).At(Align.LowerLeft, 70, 8),
                Ui.Text("", 27).Keep(out made.txtBonus).Set<Label>(static text => (text.Align, text.MinSize) = (TextAlign.Left, 22)).Fill(118, 6, 40, 48),
                Ui.Still("Kit/Arrow_Right").Size(26, 32).Keep(out made._arrow).At(Align.MiddleRight, -14)),
            Ui.Picture("Hero/0").Keep(out made._imgHero).Size(116, 116).At(Align.MiddleLeft),
            Ui.Picture("Kit/Level", "Level").Size(52, 44).Keep(out made._level)
                .With(Ui.Text("", 26).Keep(out made.txtLevel).Set<Label>(static text => text.MinSize = 16).Fill(4, 3, 4, 3)).At(Align.LowerLeft, 66, -10),
            Kit.Badge().Keep(out made.objNoti));
        made._highLight = PanelParts.Pulsing(slot);
        return slot.With(new CoversSigns());
    }
}
