/*
 * Gives players their mails from the letters in Rows and remembers what they delete. FindNew first
 * has Deliver write a row for each letter that is due, then lists the undeleted rows. The table
 * holds only ids, dates and marks; the texts come from Rows each time.
 */
using System.Globalization;

namespace Brindlemoor.Server;

/// <summary>Mails to everybody, and what support writes to one player. What he deletes never comes again.</summary>
static class Mails
{
    const int MostAtOnce = 500;

    public static Reply FindNew(Visit visit)
    {
        visit.MustBeOwn(visit.Argument);
        Deliver(visit);
        var letters = visit.Rows.Mails.ToDictionary(letter => letter.Row);
        var mails = visit.Data.All("select id, row, created from mails where account = $0 and deleted = 0 order by id",
            row => (Id: row.Int(0), Row: row.Text(1), Created: row.Moment(2)), visit.Account);
        // A mail whose letter is no longer in Rows is left out, though its row stays.
        return Json.List(mails.Where(mail => letters.ContainsKey(mail.Row)).Select(mail => Item(mail.Id, letters[mail.Row], mail.Created)));
    }

    /// <summary>Ids joined by commas. Those of an account that the player has left don't keep his own.</summary>
    public static Reply Delete(Visit visit)
    {
        var ids = visit.Argument.Split(',');
        if (ids.Length > MostAtOnce) throw new Refusal(Refusal.TooLarge);
        var (hasOwn, hasOthers) = (false, false);
        foreach (var text in ids)
        {
            // Only plain digits pass: a sign, a space or an empty piece, as from "5,,6", is
            // refused.
            if (!int.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out var id)) throw new Refusal(Refusal.Unreadable);
            if (visit.Data.Run("update mails set deleted = 1 where id = $0 and account = $1", id, visit.Account) > 0) hasOwn = true;
            else if (visit.Data.Any("select 1 from mails where id = $0", id)) hasOthers = true;
        }
        // If 5 is his own and 9 another's, "5,9" deletes 5 and succeeds, while "9" alone is
        // refused. An id that nobody has is passed over.
        if (hasOthers && !hasOwn) throw new Refusal(Refusal.NotYours);
        return Json.Object();
    }

    static void Deliver(Visit visit)
    {
        var made = visit.Data.One("select made from accounts where id = $0", row => row.Moment(0), visit.Account);
        // With AfterDays at 3, a letter is due 72 hours after the account was made. The table
        // allows one row for each account and letter, so the insert skips those delivered before,
        // and deleted ones too, as their rows are only marked.
        foreach (var letter in visit.Rows.Mails.Where(letter => (letter.For.Length == 0 || letter.For == visit.Account) && made.AddDays(letter.AfterDays) <= visit.Now))
            visit.Data.Run("insert or ignore into mails (account, row, created) values ($0, $1, $2)", visit.Account, letter.Row, visit.Now);
    }

    static (string, object?)[] Item(int id, Letter letter, DateTime created) =>
        [("Id", id), ("Title", letter.Title), ("Content", letter.Content), ("Attachment", letter.Attachment), ("Source", "Server"), ("Data", letter.Data),
            ("Letter", letter.Row), ("CreatedAt", created), ("Read", false), ("Claimed", false), ("ForceDelete", false)];
}
