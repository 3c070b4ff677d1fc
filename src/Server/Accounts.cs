namespace Brindlemoor.Server;

/// <summary>Logins, profiles and what support has locked.</summary>
static class Accounts
{
    const int LongestId = 64, MostNotes = 2000;
    /// <summary>The one lock that a player may turn himself: support sets it while it brings a game back.</summary>
    const string CloudSave = "CloudSave";

    /// <summary>A new id makes an account, which then belongs to whoever has that secret.</summary>
    public static Reply Login(Visit visit)
    {
        var (id, fields) = (visit.Fields.Text("Id"), visit.Fields);
        if (visit.Find() is { } computer) visit.MustBeOwn(id);
        else computer = Open(visit, id);
        visit.Data.Run("update accounts set avatar = $1, frame = $2, attribution = $3, device = $4, currency = $5, level = $6, seen = $7 where id = $0",
            computer.Account, fields.Int("Avatar"), fields.Int("Frame"), fields.Text("AppsflyerId"), $"{fields.Text("DeviceModel")}, {fields.Text("OsVersion")}",
            fields.Text("Currency"), fields.Int("Level"), visit.Now);
        return Profile(visit, computer.Account);
    }

    /// <summary>Takes the profile, and the game if one comes along.</summary>
    public static Reply Update(Visit visit)
    {
        var fields = visit.Fields;
        visit.MustBeOwn(fields.Text("Id"));
        visit.Data.Run("update accounts set name = $1, avatar = $2, frame = $3, currency = $4, level = $5, seen = $6 where id = $0",
            visit.Account, fields.Text("Name"), fields.Int("Avatar"), fields.Int("Frame"), fields.Text("Currency"), fields.Int("Level"), visit.Now);
        visit.Data.Run("update people set name = $1, avatar = $2, frame = $3 where id = $0", visit.Account, fields.Text("Name"), fields.Int("Avatar"), fields.Int("Frame"));
        if (fields.Text("Metadata", Copies.MostLetters) is { Length: > 0 } game) Copies.Write(visit, game, fields.Double("Point"), fields.Text("AppVersion"), fields.Bool("Force"));
        return Profile(visit, visit.Account);
    }

    public static Reply Delete(Visit visit)
    {
        visit.MustBeOwn(visit.Argument);
        // Whoever had joined it has his own again.
        visit.Data.Run("update computers set account = own, saw = 0 where account = $0 and own <> $0", visit.Account);
        visit.Data.Run("delete from people where id = $0", visit.Account);
        visit.Data.Run("delete from redeemed where account = $0", visit.Account);
        // Everything else of the account goes with it.
        visit.Data.Run("delete from accounts where id = $0", visit.Account);
        // Its first computer may be away with another account, and needs one to come back to.
        visit.Data.Run("insert into accounts (id, made, seen) select own, $1, $1 from computers where own = $0", visit.Account, visit.Now);
        return Json.Object();
    }

    public static Reply Grant(Visit visit)
    {
        visit.MustBeOwn(visit.Fields.Text("Id"));
        string[] lockIt = Names("Lock"), unlockIt = Names("UnLock");
        if (lockIt.Concat(unlockIt).Any(name => name != CloudSave)) throw new Refusal(Refusal.NotYours);
        var locked = visit.Data.One("select locked from accounts where id = $0", row => row.Text(0), visit.Account)!;
        locked = string.Join(',', locked.Split(',', StringSplitOptions.RemoveEmptyEntries).Union(lockIt).Except(unlockIt));
        visit.Data.Run("update accounts set locked = $1 where id = $0", visit.Account, locked);
        return Json.Object(("Granting", locked));

        string[] Names(string key) => visit.Fields.Text(key).Split(',', StringSplitOptions.RemoveEmptyEntries);
    }

    /// <summary>What the player gained and spent, for whoever looks into a complaint.</summary>
    public static Reply History(Visit visit)
    {
        visit.MustBeOwn(visit.Fields.Text("UId"));
        foreach (var item in visit.Fields.List("History", MostNotes))
            Note(visit, "resource", string.Create(System.Globalization.CultureInfo.InvariantCulture,
                $"{item.Text("Status")} {item.Double("Value")} {item.Text("Name")} {item.Text("PlaceType")} {item.Text("Place")}"));
        return Json.Object();
    }

    public static Reply Message(Visit visit)
    {
        Note(visit, "message", visit.Fields.Text("Message", 4000));
        return Json.Object();
    }

    static void Note(Visit visit, string kind, string text)
    {
        visit.Data.Run("insert into notes (account, at, kind, text) values ($0, $1, $2, $3)", visit.Account, visit.Now, kind, text);
        visit.Data.Run("delete from notes where account = $0 and id <= (select id from notes where account = $0 order by id desc limit 1 offset $1)", visit.Account, MostNotes);
    }

    static Computer Open(Visit visit, string id)
    {
        if (id.Length is 0 or > LongestId) throw new Refusal(Refusal.Unreadable);
        if (!visit.HasSecret) throw new Refusal(Refusal.NoSecret);
        // Somebody is called so already, and only his own computers may say that they are he.
        if (visit.Data.Any("select 1 from accounts where id = $0 union all select 1 from computers where own = $0 union all select 1 from people where id = $0", id))
            throw new Refusal(Refusal.NoSecret);
        visit.Data.Run("insert into accounts (id, made, seen) values ($0, $1, $1)", id, visit.Now);
        visit.Data.Run("insert into computers (secret, own, account) values ($0, $1, $1)", visit.Secret, id);
        return visit.Computer;
    }

    // One question to the tables: it is the answer to most of what games ask.
    static Reply Profile(Visit visit, string account) => visit.Data.One("""
        select a.name, a.avatar, a.frame, a.displayName, a.photoUrl, a.locked, a.banned, a.currency, a.level, c.point, c.version,
            (select name from identities where provider = 1 and account = a.id), (select name from identities where provider = 2 and account = a.id), (select name from identities where provider = 5 and account = a.id)
        from accounts a left join copies c on c.number = (select max(number) from copies where account = a.id) where a.id = $0
        """, row => Json.Object(
            ("Id", account), ("Name", row.Text(0)), ("Avatar", row.Int(1)), ("Frame", row.Int(2)), ("DisplayName", row.Text(3)), ("PhotoUrl", row.Text(4)),
            ("Granting", row.Text(5)), ("Ban", row.Int(6)),
            ("BalanceCurrency", row.Text(7)), ("CurrentLevel", row.Int(8)), ("Point", row.Double(9)),
            // An older game mustn't write over one of a newer version, nor could it read that.
            ("AppVersion", row.Text(10) is { Length: > 0 } version ? version : "0"), ("FacebookId", row.Text(11)), ("GoogleId", row.Text(12)), ("AppleId", row.Text(13))), account)!;
}
