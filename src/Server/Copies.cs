namespace Brindlemoor.Server;

/// <summary>Games that travel: the newest of each account, and for a while those that it replaced.</summary>
static class Copies
{
    public const int MostLetters = 4 << 20;
    const int Kept = 5;

    /// <summary>
    /// Puts a game in the place of the newest. That must be the one from which this game comes: should another computer have
    /// written since, only force does it, which is the player's own word.
    /// </summary>
    public static void Write(Visit visit, string game, double point, string version, bool force)
    {
        if (Newest(visit) is { Number: > 0 } newest && newest.Number != visit.Computer.Saw && !force) throw new Refusal(Refusal.OtherGameIsNewer);
        visit.Data.Run("insert into copies (account, metadata, point, version, written) values ($0, $1, $2, $3, $4)", visit.Account, game, point, version, visit.Now);
        visit.Data.Run("delete from copies where account = $0 and number <= (select number from copies where account = $0 order by number desc limit 1 offset $1)", visit.Account, Kept);
        visit.Data.Run("update computers set saw = $1 where secret = $0", visit.Secret, Newest(visit).Number);
    }

    public static Reply Read(Visit visit)
    {
        visit.MustBeOwn(visit.Argument);
        var copy = Newest(visit);
        return visit.Data.One("select name, avatar, banned, displayName, photoUrl, made from accounts where id = $0", row => Json.Object(
            ("Id", visit.Account), ("Name", row.Text(0)), ("Avatar", row.Int(1)), ("Ban", row.Int(2)), ("DisplayName", row.Text(3)), ("PhotoUrl", row.Text(4)),
            ("Point", copy.Point), ("Metadata", copy.Game ?? ""), ("UpdatedAt", copy.Number > 0 ? copy.Written : row.Moment(5))), visit.Account)!;
    }

    public static (long Number, string? Game, double Point, DateTime Written) Newest(Visit visit) =>
        visit.Data.One("select number, metadata, point, written from copies where account = $0 order by number desc limit 1",
            row => (row.Long(0), (string?)row.Text(1), row.Double(2), row.Moment(3)), visit.Account);
}
