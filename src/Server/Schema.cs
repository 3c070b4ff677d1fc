/*
 * Creates the database tables and brings older files up to date. Steps holds SQL scripts in order,
 * and SQLite's user_version in the file says how many of them it has taken. Apply reads that
 * number and runs the rest, one transaction for each step. The other classes rely on the keys set
 * here, such as one redemption for each code and account.
 */
namespace Brindlemoor.Server;

/// <summary>The tables, as a row of steps: a file remembers how many it has taken.</summary>
static class Schema
{
    /// <summary>
    /// A step's position is its version, so new steps go at the end: a file that has taken a step
    /// doesn't run it again, and an edit to it would reach new files only. The tables redeemed,
    /// answers and people don't refer to accounts, so deleting an account doesn't cascade to them.
    /// The last step starts mail ids between 1000001 and 2001000000, which still fit the int that
    /// Mails reads. It deletes before it inserts because sqlite_sequence has no key that would
    /// prevent a second row for the same table.
    /// </summary>
    static readonly IReadOnlyList<string> Steps =
    [
        """
        create table accounts (id text primary key, name text not null default '', avatar int not null default 0, frame int not null default 0,
            displayName text not null default '', photoUrl text not null default '', attribution text not null default '', device text not null default '',
            currency text not null default '', level int not null default 0, locked text not null default '', banned int not null default 0,
            made int not null, seen int not null) without rowid;

        -- A computer proves itself with a secret, of which only the hash is here. It has an account of its own and may have joined another.
        create table computers (secret blob primary key, own text not null unique, account text not null references accounts on delete cascade,
            saw int not null default 0) without rowid;
        create index computersOfAccount on computers (account);

        -- How people sign in: a name, and of the password a slow salted hash.
        create table identities (provider int not null, name text not null collate nocase, account text not null references accounts on delete cascade,
            salt blob not null, hash blob not null, primary key (provider, name)) without rowid;
        create index identitiesOfAccount on identities (account);

        -- The newest game of each account, and those that it replaced.
        create table copies (number integer primary key autoincrement, account text not null references accounts on delete cascade, metadata text not null,
            point real not null, version text not null, written int not null);
        create index copiesOfAccount on copies (account, number);

        create table mails (id integer primary key autoincrement, account text not null references accounts on delete cascade, row text not null,
            created int not null, deleted int not null default 0, unique (account, row));
        create table redeemed (code text not null, account text not null, primary key (code, account)) without rowid;

        -- Answers to marked questions, should their askers not have heard them.
        create table answers (secret blob not null, mark text not null, status int not null, body blob not null, at int not null, primary key (secret, mark)) without rowid;
        create index answersByAge on answers (at);

        create table notes (id integer primary key autoincrement, account text not null references accounts on delete cascade, at int not null, kind text not null, text text not null);
        create index notesOfAccount on notes (account, id);
        """,
        """
        -- Everybody of the ladder: who was made up, and who plays.
        create table people (id text primary key, isReal int not null, name text not null, avatar int not null, frame int not null, power real not null,
            strongest real not null default 0, team text not null, gear text not null, teamAttack text not null default '', medal int not null, point real not null) without rowid;
        create index peopleByMedal on people (medal, point);
        create table battles (id integer primary key autoincrement, account text not null references accounts on delete cascade, target text not null,
            point real not null, isActive int not null, at int not null);
        create index battlesOfAccount on battles (account, id);
        create table days (id integer primary key autoincrement, account text not null references accounts on delete cascade, rank int not null, medal int not null, at int not null);
        create index daysOfAccount on days (account, id);
        create table results (account text primary key references accounts on delete cascade, rank int not null, medal int not null, point real not null, percent real not null) without rowid;
        create table ladder (settled int not null);
        """,
        """
        -- Each server numbers its mails from somewhere else: a village that moves to another one takes the numbers of its own along.
        delete from sqlite_sequence where name = 'mails';
        insert into sqlite_sequence (name, seq) values ('mails', 1000000 + abs(random() % 2000000000));
        """,
    ];

    public static void Apply(Database database)
    {
        // A new file has user_version 0 and so takes all the steps.
        var taken = database.One("pragma user_version", static row => row.Int(0));
        for (var step = taken; step < Steps.Count; step++) database.Script($"begin; {Steps[step]} pragma user_version = {step + 1}; commit;");
    }
}
