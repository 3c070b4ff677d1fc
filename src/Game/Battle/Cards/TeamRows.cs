namespace Brindlemoor.Game;

/// <summary>One place of a raid's line-up: who stands there, and his skill, which a tap explains.</summary>
public sealed class UIInfoHeroBattleItem : MonoEntity
{
    internal static readonly Template<UIInfoHeroBattleItem> Prefab = new("UI/Battle/HeroRow", static () =>
    {
        var row = new UIInfoHeroBattleItem();
        return FighterCard.Wide(new UIInfoTeamCardItem(),
            new SceneObject("Skill").Size(88, 88).Keep(out row._skillContent).With(new Image { Color = Color.Clear }, new Button { Clicked = row.ShowHint })
                .With(Ui.Picture("BattleIconSkill/0").Set<Image>(static icon => (icon.KeepsAspect, icon.TakesTaps) = (true, false)).Keep(out row._skill).Fill())).With(row);
    });

    internal Image _skill = null!;
    internal SceneObject _skillContent = null!;

    /// <summary>-1 for nobody.</summary>
    public int IdHero { get; private set; } = -1;

    /// <param name="row">None for an empty place.</param>
    public void InitData(HeroBattleEntity? row)
    {
        var card = Get<UIInfoTeamCardItem>()!;
        IdHero = row?.HeroId ?? -1;
        if (row is null)
        {
            card.Empty();
            return;
        }
        card.InitData(row);
        _skillContent.Active = true;
        _skill.Sprite = Sprites.Find("BattleIconSkill", $"{row.SkillId}");
    }

    /// <summary>Tells what the skill does.</summary>
    public void ShowHint() => GameScene.Instance?.View<UIHint>()?.ShowHintCurrentLevelHeroSkill(
        _skillContent.Rect.ToWorld(new Vector2(_skillContent.Rect.Rect.Center.X, _skillContent.Rect.Rect.Top)).At(0), new HeroBattleData(IdHero, DataManager.Save.HeroNormal.Dictionary[IdHero].Level));
}
