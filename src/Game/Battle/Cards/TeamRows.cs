/*
 * Fills the rows of a line-up, for the player's heroes and for enemies, each with a card and a
 * skill icon that can be tapped. The base class builds the row and holds the icon; the two sealed
 * classes fill it through InitData, which has to run before a tap can explain anything. IdHero is
 * -1 while a place is empty.
 */
namespace Brindlemoor.Game;

/// <summary>One place of a line-up: who stands there, and his skill, which a tap explains.</summary>
public abstract class UIInfoBattleItemBase : MonoEntity
{
    internal Image _skill = null!;
    internal SceneObject _skillContent = null!;

    /// <summary>-1 for nobody.</summary>
    public int IdHero { get; protected set; } = -1;

    /// <summary>
    /// Null without a scene, and then a tap on a skill does nothing.
    /// </summary>
    protected static UIHint? Host => GameScene.Instance?.View<UIHint>();
    protected Vector3 HintPosition => _skillContent.Rect.ToWorld(new Vector2(_skillContent.Rect.Rect.Center.X, _skillContent.Rect.Rect.Top)).At(0);

    /// <summary>Tells what the skill does.</summary>
    public abstract void ShowHint();

    protected void ShowSkill(int skill)
    {
        _skillContent.Active = true;
        _skill.Sprite = Sprites.Find("BattleIconSkill", $"{skill}");
    }

    /// <summary>
    /// The clear image is there to take the taps for the button, as the icon over it takes none.
    /// The item is put on the card's own row, where InitData finds the card with Get.
    /// </summary>
    protected static SceneObject Build(UIInfoBattleItemBase item, UIInfoBaseCardItem card) => FighterCard.Wide(card,
        new SceneObject("Skill").Size(88, 88).Keep(out item._skillContent).With(new Image { Color = Color.Clear }, new Button { Clicked = item.ShowHint })
            .With(Ui.Picture("BattleIconSkill/0").Set<Image>(static icon => (icon.KeepsAspect, icon.TakesTaps) = (true, false)).Keep(out item._skill).Fill())).With(item);
}

public sealed class UIInfoHeroBattleItem : UIInfoBattleItemBase
{
    internal static readonly Template<UIInfoHeroBattleItem> Prefab = new("UI/Battle/HeroRow", static () => Build(new UIInfoHeroBattleItem(), new UIInfoTeamCardItem()));
    /// <summary>The same as a way to his page.</summary>
    internal static readonly Template<UIInfoHeroBattleItem> Way = new("UI/Battle/HeroWay", static () =>
    {
        var item = new UIInfoHeroBattleItem();
        return Build(item, new UIInfoTeamCardItem()).With(new Button { Clicked = item.OpenPage });
    });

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
        ShowSkill(row.SkillId);
    }

    void OpenPage()
    {
        // An empty place keeps its button, so -1 has to be turned away here.
        if (IdHero != -1) GameScene.Instance?.Show<UIHeroDetailNormal>(Hero.Own(IdHero));
    }

    /// <summary>
    /// The level is read from the save at the tap, so the hint follows a hero who has risen since
    /// InitData. IdHero must be a key there.
    /// </summary>
    public override void ShowHint() => Host?.ShowHintCurrentLevelHeroSkill(HintPosition, new HeroBattleData(IdHero, DataManager.Save.HeroNormal.Dictionary[IdHero].Level));
}

public sealed class UIInfoEnemyBattleItem : UIInfoBattleItemBase
{
    internal static readonly Template<UIInfoEnemyBattleItem> Prefab = new("UI/Battle/EnemyRow", static () => Build(new UIInfoEnemyBattleItem(), new UIInfoEnemyCardItem()));

    /// <summary>
    /// Kept from InitData for the hint, since an enemy's levels come with the line-up entry and not
    /// from the save.
    /// </summary>
    EnemyBattleData _enemyBattleData;

    /// <param name="enemy">None for an empty place.</param>
    public void InitData(CompetitorEntity? enemy)
    {
        var card = Get<UIInfoEnemyCardItem>()!;
        IdHero = enemy?.EnemyId ?? -1;
        if (enemy is null)
        {
            card.Empty();
            return;
        }
        // The entry names only the enemy; which skill he has stands in the base data under his id.
        var skill = DataManager.Base.EnemyBattle.Enemy[enemy.EnemyId].SkillId;
        _enemyBattleData = new(enemy.EnemyId, skill, enemy.EnemyLevel, enemy.EnemySkillLevel, enemy.SlotId, enemy.EnemyStar);
        card.InitData(enemy);
        ShowSkill(skill);
    }

    public override void ShowHint() => Host?.ShowHintCurrentLevelEnemySkill(HintPosition, _enemyBattleData);
}
