namespace Brindlemoor.Game;

// Letters.
static partial class Constant
{
    /// <summary>Letters with one of these stay until support has done its part.</summary>
    public static readonly IReadOnlyList<RequireType> NotDeleteMailReward = [RequireType.Progress, RequireType.Reset, RequireType.Transfer];

    /// <summary>What a letter's attachment marks it as.</summary>
    public static string GetTag(MailRewardItemSave item) => item switch
    {
        { Type: >= RequireType.Progress and <= RequireType.Rename } => "Sys",
        { Attach.Data: ProductData { IsPurchased: true } } => "IAP",
        _ => "",
    };
}
