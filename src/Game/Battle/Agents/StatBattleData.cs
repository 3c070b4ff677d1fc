namespace Brindlemoor.Game;

/// <summary>A named stat of fighters.</summary>
public sealed partial class StatBattleData : BaseCommonData
{
    public string StatType { get; set; } = "";
    public float Value { get; set; }

    public StatBattleData() { }
    public StatBattleData(string[] fields, int start) => Set(fields, start);

    // Fighters have tens of thousands of these, so the plain form "Damage;12.5" is read without cutting it into texts.
    public StatBattleData(string? text, int start = 0)
    {
        var end = text?.IndexOf(';') ?? -1;
        if (start > 0 || end < 0 || text!.AsSpan(end + 1).ContainsAny(';', '#'))
        {
            Parse(text, start);
            return;
        }
        Content = text;
        StatType = SharedTexts.Get(text.AsSpan(0, end));
        Value = Read.Float(text.AsSpan(end + 1));
    }

    public override void Set(string[] fields, int start)
    {
        StatType = Field(fields, start);
        Value = Read.Float(Field(fields, start + 1));
    }
}
