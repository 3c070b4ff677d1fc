namespace Brindlemoor.Game;

/// <summary>A rule of a raid in words: whom it helps or hinders, and how much.</summary>
static class RaidRules
{
    public static readonly Color Help = Color.Hex("#36854A"), Harm = Color.Hex("#B23142");

    public static void Show(SceneObject row, BossRaidBuffEntity? rule)
    {
        row.Active = rule is not null;
        if (rule is null) return;
        var isHelp = rule.ChangeProperty == ChangeProperty.Buff;
        row.Set<Image>(ground => ground.Sprite = Sprites.Find(isHelp ? "Kit/Well_On" : "Kit/Well"));
        row.Children[0].Get<Image>()!.Sprite = Sprites.Find("HeroBattleFaction", $"{rule.Faction}");
        row.Set<Label>(text => (text.Text, text.Color) =
            // The words say whether it is more or less.
            (Localisation.Get(rule.BuffDescription, MathF.Abs(MathF.Round(Constant.ConvertI2BuffStat(rule.BuffData.Value, rule.BuffData.StatType), 1))), isHelp ? Help : Harm));
    }

    public static SceneObject Row(float width, float height) => Ui.Picture("Kit/Well", "Rule").Size(width, height).Room().With(
        Ui.Picture("HeroBattleFaction/Sea", "Folk").Size(height - 16, height - 16).Set<Image>(static icon => icon.KeepsAspect = true).At(Align.MiddleLeft, 12),
        Ui.Text("", 32, ink: true).Set<Label>(static text => (text.MinSize, text.Align, text.Wrap) = (20, TextAlign.Left, true)).Fill(height + 10, 4, 12, 4));

    /// <summary>Who waits at the end of a raid.</summary>
    public static int BossOf(BossRaidMapEntity raid) => raid.BossRaidMapDictionary.Values.Last().ListCompetitor.Max(static enemy => enemy.EnemyId);

    /// <summary>The raid that is looked at: after the last the one that was cleared last.</summary>
    public static BossRaidMapEntity Shown
    {
        get
        {
            var (table, save) = (DataManager.Base.BossRaid, DataManager.Save.BossRaid);
            return table.Dictionary.GetValueOrDefault(table.IsLastMap() ? save.MapSuccess : save.Map) ?? table.Dictionary.Values.Last();
        }
    }
}
