/*
 * Looks up gift codes and redeems them for the visiting account. Read and Use share Find, which
 * refuses an unknown, used, expired or exhausted code, in that order; only Use then writes the row
 * that later checks look for.
 */
using System.Globalization;

namespace Brindlemoor.Server;

/// <summary>Codes that pay once an account.</summary>
static class GiftCodes
{
    public static Reply Read(Visit visit) => Answer(Find(visit, visit.Argument));

    public static Reply Use(Visit visit)
    {
        visit.MustBeOwn(visit.Fields.Text("UId"));
        var code = Find(visit, visit.Fields.Text("Code"));
        visit.Data.Run("insert into redeemed (code, account) values ($0, $1)", code.Code, visit.Account);
        return Answer(code);
    }

    static Reply Answer(GiftCode code) => Json.Object(("Name", code.Code), ("Value", code.Value));

    static GiftCode Find(Visit visit, string text)
    {
        _ = visit.Computer;
        var code = visit.Rows.Codes.GetValueOrDefault(text) ?? throw new Refusal(Refusal.Unknown);
        if (visit.Data.Any("select 1 from redeemed where code = $0 and account = $1", code.Code, visit.Account)) throw new Refusal(Refusal.Used);
        // An end without a zone is taken as UTC: 2030-01-01 refuses from midnight UTC on. An empty
        // one sets no end.
        if (code.Until.Length > 0 && visit.Now >= DateTime.Parse(code.Until, CultureInfo.InvariantCulture,
            DateTimeStyles.AssumeUniversal | DateTimeStyles.AdjustToUniversal)) throw new Refusal(Refusal.Expired);
        // With Uses at 100, 99 rows still pass and 100 refuse; 0 skips the count.
        if (code.Uses > 0 && visit.Data.One("select count(*) from redeemed where code = $0", row => row.Int(0), code.Code) >= code.Uses) throw new Refusal(Refusal.OutOfCodes);
        return code;
    }
}
