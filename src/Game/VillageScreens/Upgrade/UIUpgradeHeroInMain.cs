namespace Brindlemoor.Game;

/// <summary>Who leads the building, and how much better it is for that. He looks over the upper edge of its sheet.</summary>
public sealed class UIUpgradeHeroInMain : MonoEntity
{
    SOHeroStatData _soHeroStatData = null!;
    internal Image _imgHero = null!;
    internal Label _txtName = null!, txtBonus = null!;

    public void Set(BaseConstruction construction)
    {
        var hero = construction.Data.Hero;
        Object.Active = hero.HeroSave is { IsCollected: true };
        if (!Object.Active) return;
        var id = hero.HeroEntity!.Id;
        _imgHero.Sprite = Sprites.Find("Hero", $"{id}");
        _txtName.Text = Localisation.Get($"Hero_Name/{id}");
        var skill = hero.HeroEntity.Skill.Type;
        txtBonus.Text = $"{Localisation.Get($"Name_Stat/{skill}")} x{(hero.ClampStatValue(_soHeroStatData.GetStat(hero), skill) / 100).Show()}";
    }

    internal static SceneObject Build(out UIUpgradeHeroInMain hero)
    {
        var made = hero = new UIUpgradeHeroInMain();
        return new SceneObject("Leader").Size(400, 104).At(Align.UpperLeft, 20, 112).With(made, new LayoutElement { Ignored = true }).With(
            Ui.Picture("Kit/Counter").Fill(52, 12, 0, 12).With(
                Ui.Text("", 32).Keep(out made._txtName).Fill(64, 38, 16, 4), Ui.Text("", 26).Keep(out made.txtBonus).Set<Label>(static text => text.MinSize = 18).Fill(64, 6, 16, 40)),
            Ui.Picture("Hero/0").Keep(out made._imgHero).Size(104, 104).At(Align.MiddleLeft));
    }
}
