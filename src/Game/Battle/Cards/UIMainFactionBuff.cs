namespace Brindlemoor.Game;

/// <summary>Says in a badge what a line-up gains by its folks. Each kind knows whose line-up it is.</summary>
public abstract class UIMainFactionBuff : MonoEntity
{
    internal Image _iconFactionBuff = null!;
    internal Image _glow = null!;
    /// <summary>How much stronger they are for it.</summary>
    internal Label? _txtBonus;
    SOBattleBonusStat _soBattleBonusStat = null!;

    public virtual void Init() => CalculateFactionBuff();
    public virtual void OnChangeInfo() => CalculateFactionBuff();

    public void CalculateFactionBuff()
    {
        var ids = GetListHero();
        ChangeIconFactionBuff(ids.Count == 0 ? null : DataManager.Base.FactionBuff.GetFactionBuff(ids, AreHeroes));
        if (_txtBonus is { } told) told.Text = Localisation.Get("Battle/FolkBonus", MathF.Round(_soBattleBonusStat.OfLineup(ids, AreHeroes).Damage * 100));
    }

    public void ChangeIconFactionBuff(FactionBuffEntity? row) => FolkBadge.Show(_iconFactionBuff, _glow, row);

    protected virtual bool AreHeroes => true;
    protected abstract List<int> GetListHero();
}

/// <summary>The player's own for the campaign.</summary>
public sealed class UIMainBattleFactionBuffPlayer : UIMainFactionBuff
{
    /// <summary>Lists all that folks can give; what the line-up has shines.</summary>
    public void ShowFactionBuff() => GameScene.Instance?.Show<UIFactionBuff>(DataManager.Save.BattleLocation.Location.ConvertAll(static place => place.HeroId));
    protected override List<int> GetListHero() => DataManager.Save.BattleLocation.GetAllSelect.ConvertAll(static place => place.HeroId);
}

/// <summary>What waits for him there.</summary>
public sealed class UIMainBattleFactionBuffEnemy : UIMainFactionBuff
{
    protected override bool AreHeroes => false;

    protected override List<int> GetListHero() => DataManager.Base.BattleMap.Level.ListCompetitor.ConvertAll(static enemy => enemy.EnemyId);
}

/// <summary>The sign of a bonus: how many of one folk it takes, and a light that grows with what it gives.</summary>
static class FolkBadge
{
    static readonly Color[] Lights = [Color.Hex("#7BE0CF"), Color.Hex("#84C8FF"), Color.Hex("#C99BFF"), Color.Hex("#FFC93C")];

    /// <summary>3 for three of one folk, 32 for three and two.</summary>
    public static string Key(FactionBuffEntity row) => string.Concat(row.ConditionSameNumberOfHeroes);

    public static void Show(Image icon, Image glow, FactionBuffEntity? row)
    {
        icon.Object.Active = true;
        icon.Sprite = Sprites.Find("FactionBuffBattle", row is null ? "0" : Key(row));
        glow.Object.Active = row is not null;
        if (row is not null) glow.Color = Lights[Math.Min(row.Id, Lights.Length - 1)];
    }

    public static SceneObject Build(out Image icon, out Image glow, float size) => new SceneObject("Folk").Size(size, size).With(
        Ui.Still("Kit/Shine", "Light").Size(size * 2, size * 2).With(new Turning { DegreesPerSecond = 20 }).Keep(out glow).At(Align.MiddleCenter),
        Ui.Picture("FactionBuffBattle/0", "Icon").Set<Image>(static icon => icon.KeepsAspect = true).Keep(out icon).Fill());
}
