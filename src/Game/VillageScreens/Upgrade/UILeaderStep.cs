/*
 * Build lays the block out and wires its taps; Show then fills it for one building and has to run
 * before anything reads the hero. Show picks one of three states: the level can be paid and Rise
 * takes it, goods are still being saved, or the level cap is reached and fragments for a star are
 * counted instead. Gain words what that step brings. While the block is enabled, the leader's
 * plate is marked unseen.
 */
namespace Brindlemoor.Game;

/// <summary>Where a building itself is finished, whoever leads it can still become better: what his next step brings there, what it costs, and the button that takes it.</summary>
public sealed class UILeaderStep : MonoEntity
{
    internal const float Height = 188;
    /// <summary>
    /// Widths that the text insets in Build rest on: the words start at 140 + 46 = 186, past the
    /// face that ends at 162, and stop 317 + 36 = 353 from the right, clear of the button.
    /// </summary>
    const float Picture = 140, Button = 317;

    Image _face = null!, _good = null!;
    Label _what = null!, _who = null!, _gain = null!, _price = null!;
    ProgressBar _saved = null!;
    SceneObject _raise = null!, _saving = null!, _more = null!, _visit = null!;
    Label _cost = null!;
    Image _costGood = null!;
    SOLevelUpHeroNormal _levels = null!;
    SOHeroStatData _stats = null!;
    BaseConstruction _building = null!;
    UIUpgradeHeroInMain _plate = null!;

    /// <summary>
    /// Looked up anew at each use, so the taps wired in Build follow whichever building Show was
    /// last given.
    /// </summary>
    Hero Hero => _building.Data.Hero;

    internal void Show(BaseConstruction building)
    {
        _building = building;
        var save = Hero.HeroSave!;
        var name = Localisation.Get($"Hero_Name/{Hero.HeroEntity!.Id}");
        _face.Sprite = Sprites.Find("Hero", Assets.Get<SOSkinHeroData>().GetCurrentIdIconSkin(Hero.HeroEntity.Id, true));
        var isStar = save.IsReachedLevelCapacity;
        _what.Text = Localisation.Get(isStar ? "Leader/Star" : "Leader/Level", name);
        _gain.Text = GainWords.Large(isStar ? Gain(stars: 1) : Gain(levels: 1));
        var price = Hero.GetLevelUpMatsReq()[0];
        // At the level cap this is false even with the goods in stock, so the saving column shows,
        // with the visit button in place of the one for more goods.
        var isEnough = !isStar && price.IsEnough();
        (_raise.Active, _saving.Active, _more.Active, _visit.Active) = (isEnough, !isEnough, !isStar, isStar);
        if (isStar)
        {
            // Parts of a fragment do not count: 7.8 of 20 reads 7/20 and fills the bar to 0.35.
            var (pieces, needed) = (Math.Floor(save.Fragment), Hero.StarUpEntity.FragmentRequirement);
            (_good.Sprite, _good.Color, _price.Text) = (Sprites.Find("Sign/Puzzle"), PanelParts.Soft, $"{pieces}/{needed}");
            _saved.SetValue((float)(pieces / needed), instant: true);
            _who.Text = Localisation.Get("Leader/Visit", name);
            _visit.Repaint(Hero.IsStarUpgradable() ? "Green" : "Blue");
            return;
        }
        (_good.Color, _good.Sprite) = (Color.White, _costGood.Sprite = Sprites.Find("Material", price.Type.ToIcon()));
        (_cost.Text, _price.Text) = (price.Value.Show(), UtilityHelper.ShowPrice(price, _price.Color));
        _saved.SetValue((float)(price.Save.Value / price.Value), instant: true);
    }

    /// <summary>What he does for the building then, in the same unit as on the plate with his name; else what it is worth in fights.</summary>
    string Gain(int stars = 0, int levels = 0)
    {
        var type = Hero.HeroEntity!.Skill.Type;
        // Both values are rounded before they are subtracted, so the gain matches the difference
        // between the rounded figures: 10.04 to 10.16 counts as 10.0 to 10.2 and gives 0.2, not
        // 0.1.
        double Shown(int stars, int levels) => Math.Round(_stats.GetStat(Hero, stars, levels), 1);
        var more = Constant.HeroSpecialStats.Contains(type) ? 0 : Math.Abs(Shown(stars, levels) - Shown(0, 0));
        // Zero stands for a special stat as well as for a gain lost in rounding; both fall back to
        // fighting strength, or to no words for a hero without a Fighter.
        if (more == 0) return Hero.Fighter is null ? "" : Localisation.Get("Hero/Stronger", HeroRise.Of(Hero.HeroSave!, levels, stars).Show());
        var product = _building.Entity.Product;
        // Order matters: time without a product is taken by the first case, so in the last one
        // Profit or TimeWork names the product, and other stats their own name.
        return type switch
        {
            StatType.TimeWork when product is null => Localisation.Get("Machine/Faster", $"{more:0.#}"),
            StatType.ReduceCost => Localisation.Get("Leader/Saves", $"{more:0.#}"),
            _ => Localisation.Get("Machine/More", $"{more:0.#}", product is not null && type is StatType.Profit or StatType.TimeWork ? product.Type.ToNameText() : Localisation.Get($"Name_Stat/{type}")),
        };
    }

    void Rise()
    {
        _levels.LevelUp(Hero.HeroEntity!.Id);
        _levels.SaveLevelUp();
    }

    /// <summary>One face of his is enough on a sheet.</summary>
    protected override void OnEnabled()
    {
        base.OnEnabled();
        _plate.IsSeen = false;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        _plate.IsSeen = true;
    }

    /// <param name="leader">His plate on the same sheet. A tap here leads to his page as well.</param>
    internal static SceneObject Build(out UILeaderStep step, UIUpgradeHeroInMain leader)
    {
        // A lambda may not capture an out parameter, so the taps hold this local instead.
        var made = step = new UILeaderStep { _plate = leader };
        return Ui.Box("Leader", made).With(new Image { Color = Color.Clear }, new Button { Clicked = leader.OnClick, Feedback = Feedback.None }).With(
            Ui.Still("Hero/0", "Face").Size(Picture, Picture).Keep(out made._face).At(Align.MiddleLeft, 22),
            Ui.Text("", 38, ink: true).Set<Label>(static text => (text.Align, text.MinSize) = (TextAlign.Start, 26)).Keep(out made._what).Fill(Picture + 46, 112, Button + 36, 26),
            Ui.Text("", 50, ink: true).Set<Label>(static text => (text.Align, text.MinSize, text.Color) = (TextAlign.Start, 28, PanelParts.Better)).Keep(out made._gain).Fill(Picture + 46, 34, Button + 36, 78),
            Ui.Button("Green_Large", Ui.Column(-2, Ui.Term("Level Up!", 40), Ui.Row(8, PanelParts.Icon("Material/YellowStar", 56).Keep(out made._costGood), Ui.Text("", 50).Keep(out made._cost))).At(Align.MiddleCenter, 0, 6), made.Rise).Size(Button, 137).Named("Raise").Keep(out made._raise).At(Align.MiddleRight, -18),
            new SceneObject("Saving").Size(Button, 136).Keep(out made._saving).At(Align.MiddleRight, -18).With(
                PanelParts.Saved(Button, 60, out made._saved, out made._good, out made._price).At(Align.UpperCenter),
                Ui.Button("Blue_Small", "Get More", () => GetMore.ForLevel(made.Hero), Button).Named("GetMore").Keep(out made._more).At(Align.LowerCenter),
                Ui.Button("Blue", Ui.Text("", 40).Keep(out made._who).Set<Label>(static text => text.MinSize = 26).Fill(16, 12, 16, 12), leader.OnClick, Button).Named("ToLeader").Keep(out made._visit).At(Align.LowerCenter)));
    }
}
