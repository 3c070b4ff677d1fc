/*
 * Plays whole journeys of a village between computers, servers and accounts, with the game's own
 * windows and a server that runs for the test. A Computer has a folder that outlives its game, so
 * a test can close the game, change files or the save, and open it again. Earn gives a village a
 * number of gems by which it is known later, and Choose answers the question which of two villages
 * shall stay. SpoilsOne, put in through WebRequestService.Between before the computer starts,
 * ruins one answer to show what the next try does. Most waits are for a state and not for a time,
 * because answers come when they come.
 */
using Brindlemoor.Harness;

namespace Brindlemoor.Game.Tests;

/// <summary>A village goes where its player goes.</summary>
[Collection("Game")]
public class TravelTests
{
    /// <summary>
    /// The name is also what Login.GoogleId holds after signing in, and the tests check for it
    /// there.
    /// </summary>
    const string Name = "Ingrid", Password = "lamp-and-soup";

    /// <summary>
    /// The half second lets the game take up the change before the test goes on.
    /// </summary>
    static void Earn(Computer computer, double gems)
    {
        Computer.Save.MaterialInventory.Increase(new MaterialData { Type = MaterialType.Gem, Value = gems });
        computer.Game.Run(0.5);
    }

    static void Choose(Computer computer, string which = "UseCloud")
    {
        // The window can be open while the waiting screen still lies over it, so both are waited
        // for. The pauses after that let the windows finish moving before a tap.
        computer.Until(() => GameScene.Instance!.IsShow<UILoadCloud>());
        computer.Until(() => !GameScene.Instance!.IsShow<UIWaiting>());
        computer.Game.Run(0.6);
        computer.Game.Tap(which);
        computer.Game.Run(0.6);
        computer.Game.Tap("Yes");
    }

    [Fact]
    public void A_village_goes_on_at_a_second_computer_and_after_the_folder_was_wiped()
    {
        using var server = new ServerAlone();
        using (var first = new Computer(1, server.Address))
        {
            Earn(first, 1234);
            first.SignIn(Name, Password);
            Assert.Equal(Name, Computer.Save.Login.GoogleId);
            // The village has to be at the server before this computer goes away, or the others
            // would find nothing to fetch.
            first.Until(() => !GameScene.Instance!.IsShow<UIWaiting>());
            first.Game.Run(2);
            first.Until(() => CloudManager.Instance.Fail == 0);
            Assert.Empty(first.Game.Errors);
        }
        // What was sent must also outlast a restart of the server.
        server.Restart();
        // Another computer, and then the first one again with nothing on it.
        for (var seed = 2; seed < 4; seed++)
        {
            using var other = new Computer(seed, server.Address);
            // Five gems mark the village that will be replaced, so reaching 1234 can only come
            // from the fetched one.
            Earn(other, 5);
            var id = Computer.Save.Login.Id;
            other.SignIn(Name, Password);
            Choose(other);
            other.Until(() => Computer.Gems >= 1234);
            // The id has to change as well: the computer now plays as the account from the server
            // and not as the one it began with.
            other.Until(() => Computer.Save.Login.IsAuth && Computer.Save.Login.Id != id);
            // What it had before is kept.
            Assert.Single(Directory.GetFiles(other.Folder, "replaced-*.db"));
            Assert.Empty(other.Game.Errors);
        }
    }

    [Fact]
    public void Who_keeps_his_own_village_is_asked_once_and_no_older_version_takes_a_newer_one()
    {
        using var server = new ServerAlone();
        using (var first = new Computer(1, server.Address))
        {
            Earn(first, 1234);
            first.SignIn(Name, Password);
            first.Game.Run(2);
            // Closing with a request still open could leave the server without the 1234 gems.
            first.Until(static () => WebRequestService.Open == 0);
        }
        using var other = new Computer(2, server.Address);
        Earn(other, 5);
        other.SignIn(Name, Password);
        other.Until(() => CloudManager.Instance.IsBehind);
        // Pretends that the village at the server was last played with version 99.0. Choosing it
        // must then change nothing: the five gems stay, and so does the window.
        Computer.Save.Cloud.Login(new LoginResponse { AppVersion = "99.0" });
        Choose(other);
        Assert.Equal((5, true), (Computer.Gems, GameScene.Instance!.IsShow<UILoadCloud>()));

        Computer.Save.Cloud.KeepSupport();
        Choose(other, "UseLocal");
        other.Game.Run(0.6);
        other.Game.Find<UISetting>()!.Hide();
        // Three seconds in the village give the question time to come back, which it must not do
        // once it is answered.
        other.Game.Run(3);
        Assert.Equal((5, false), (Computer.Gems, GameScene.Instance!.IsShow<UILoadCloud>()));
    }

    [Fact]
    public void A_village_that_began_anew_around_the_window_still_lets_its_player_sign_in()
    {
        using var computer = new Computer(1);
        // The task isn't awaited, because it goes on only when the player answers the window. The
        // restart below comes while it is still open, and that must not block the later sign-in.
        _ = AuthManager.Instance.LinkProvider(AuthProvider.Google);
        computer.Game.Run(0.6);
        Assert.True(GameScene.Instance!.IsShow<UIAccount>());
        DataManager.Live.Local.IsComingBack = true;
        GameManager.Instance.Restart();
        computer.Game.Run(1);
        computer.Until(static () => Scenes.Active.Name == SceneNames.Normal);
        computer.Game.Run(6);
        computer.SignIn(Name, Password);
        Assert.Equal(Name, Computer.Save.Login.GoogleId);
    }

    [Fact]
    public void A_computer_that_is_known_as_somebody_else_begins_a_new_account()
    {
        using var computer = new Computer(1);
        Earn(computer, 77);
        // As from an old copy of the game's folder.
        Preferences.Shared.SetText("AdvertisingId", "an earlier one");
        // The settings and the save now agree on an id that isn't the one this computer can prove.
        Computer.Save.Login.Id = "an earlier one";
        Computer.Save.Login.Dirty();
        computer.Game.Run(1);
        // The first start has to find a new account and the second has to keep it. The gems stay
        // through both.
        for (var run = 0; run < 2; run++)
        {
            computer.Game.Dispose();
            computer.Open();
            Assert.Equal((77, true), (Computer.Gems, Computer.Save.Login.IsOwner));
        }
    }

    /// <summary>A backup holds the file in which it stands for a moment.</summary>
    [Fact]
    public void A_computer_that_cant_read_its_secret_asks_later_and_stays_who_it_is()
    {
        using var computer = new Computer(1);
        var (id, file) = (Computer.Save.Login.Id, Path.Combine(computer.Folder, "account-secret"));
        var secret = File.ReadAllText(file);
        computer.Game.Dispose();
        // FileShare.None keeps the game from opening the file for as long as this stream is open.
        using (var held = new FileStream(file, FileMode.Open, FileAccess.Read, FileShare.None))
        using (var game = GameRun.Start(computer.Folder, seed: 1, scene: SceneNames.Normal, isOnline: true))
        {
            game.Run(3);
            // Without its secret the game can't sign in, but it runs on and doesn't make itself a
            // new account.
            Assert.False(Computer.Save.Login.IsAuth);
            // Lets go of the file while the game runs, so that a later try can succeed. The using
            // disposes the stream once more at the end, which does nothing.
            held.Dispose();
            game.RunUntil(() => Computer.Save.Login.IsAuth);
            Assert.Equal(id, Computer.Save.Login.Id);
        }
        // A new secret written over the old one would have cut the player off from his account.
        Assert.Equal(secret, File.ReadAllText(file));
    }

    [Fact]
    public void A_copied_folder_goes_on_as_somebody_else()
    {
        using var server = new ServerAlone();
        using var first = new Computer(1, server.Address);
        Earn(first, 1234);
        var id = Computer.Save.Login.Id;
        first.Game.Dispose();
        using var other = new Computer(2, server.Address);
        // Both games are closed before their files are touched, so nothing is held open or written
        // afterwards.
        other.Game.Dispose();
        // Only the files of the save change places. The account-secret of the second computer
        // stays, and so the village of the first opens under another id.
        foreach (var file in Directory.GetFiles(other.Folder).Where(IsSave)) File.Delete(file);
        foreach (var file in Directory.GetFiles(first.Folder).Where(IsSave)) File.Copy(file, Path.Combine(other.Folder, Path.GetFileName(file)));
        other.Open();
        Assert.True(Computer.Gems >= 1234);
        Assert.NotEqual(id, Computer.Save.Login.Id);
        Assert.Empty(other.Game.Errors);

        // Who proves the computer stays where it is.
        static bool IsSave(string file) => Path.GetFileName(file).StartsWith("preferences", StringComparison.Ordinal);
    }

    [Fact]
    public void A_wrong_password_opens_nothing()
    {
        using var server = new ServerAlone();
        using (var first = new Computer(1, server.Address)) first.SignIn(Name, Password);
        using var other = new Computer(2, server.Address);
        Earn(other, 5);
        other.SignIn(Name, "lamp-and-goat");
        // Neither a link to the account nor the question about two villages may come from a failed
        // sign-in.
        Assert.Equal(("", false), (Computer.Save.Login.GoogleId, GameScene.Instance!.IsShow<UILoadCloud>()));
    }

    [Fact]
    public void An_update_brings_a_gift_and_a_code_pays_once()
    {
        using var server = new ServerAlone();
        using var computer = new Computer(1, server.Address);
        // The welcome letter has to be there first, since its gift is part of the sum below.
        computer.Until(static () => Computer.Save.MailReward.Letters.Contains("welcome"));
        // Makes the save look as if an older version had written it. It has to be stored before
        // the game closes, hence the second of running.
        Computer.Save.GameUpdate.GameVersion = "0.0.9";
        Computer.Save.GameUpdate.Dirty();
        computer.Game.Run(1);
        computer.Game.Dispose();
        computer.Open();
        var gift = Assert.Single(Computer.Save.MailReward.Items.Values, mail => mail.Data == "UpdateVersion");

        var before = Computer.Gems;
        computer.Game.Tap("UIButtonMore");
        computer.Game.Tap("UIButtonMailReward");
        computer.Game.Run(0.6);
        computer.Game.Tap("Claim all");
        computer.Until(() => !Assets.Get<SOMailRewardClaimAll>().IsBusy);
        Assert.True(gift.Claimed);
        var withMail = Computer.Gems;
        // Claiming all pays two amounts, 50 and 30, from the letters in the box.
        Assert.Equal(before + 50 + 30, withMail);

        var codes = Assets.Get<SOAPIGiftCodeUse>();
        Assert.True(computer.Wait(codes.Redeem("WARMSOUP")));
        Assert.Equal(withMail + 50, Computer.Gems);
        Assert.Equal(["WARMSOUP"], Computer.Save.MailReward.UsedCodes);
        // A tuple is filled from left to right, so the gems are read after the second try has
        // ended. It is refused and pays nothing.
        Assert.Equal((false, withMail + 50), (computer.Wait(codes.Redeem("WARMSOUP")), Computer.Gems));
        Assert.Empty(computer.Game.Errors);
    }

    [Fact]
    public void A_letter_s_gift_comes_once_also_when_the_village_moves_to_another_server()
    {
        using var computer = new Computer(1);
        computer.Until(static () => Computer.Save.MailReward.Letters.Contains("welcome"));
        var mails = Computer.Save.MailReward;
        // The keys are copied into a list of their own, so claiming doesn't work on the collection
        // it may change.
        mails.Claim([.. mails.Items.Keys]);
        Assets.Get<SOMailRewardDeleteAll>().DeleteAll();
        // The claim and the deletion have to be through before the village leaves this server.
        computer.Until(static () => WebRequestService.Open == 0);
        computer.Game.Run(1);

        using var server = new ServerAlone();
        computer.MoveTo(server);
        // The new server hasn't given this player a welcome letter yet, but the village remembers
        // that it had one.
        Assert.Empty(Computer.Save.MailReward.Items);
    }

    [Fact]
    public void Letters_of_support_that_have_become_pointless_can_be_thrown_away_and_a_new_name_lasts()
    {
        using var computer = new Computer(1);
        computer.Wait(Assets.Get<SOAPIUserUpdateInfo>().UpdateInfoUser(0, Name));
        // One letter moves the player on to map 2, the other gives him the name Oskar in place of
        // the one just set.
        Assets.Get<SOMailRewardFindNew>().Receive([new() { Id = 90, Attachment = "Progress#2" }, new() { Id = 91, Attachment = "Rename#Oskar" }]);
        computer.Until(static () => WebRequestService.Open == 0);
        var (mails, move) = (Assets.Get<SOMailRewardRead>(), Computer.Save.MailReward.Items[90]);
        mails.Read(90);
        // While the village is still before map 2 the letter has a use and must stay. With the map
        // at 2 it has none, and reading it again makes it deletable.
        Assert.False(move.CanDelete);
        Computer.Save.MapNormal.Id = 2;
        mails.Read(90);
        Assert.True(move.CanDelete);

        computer.Game.Run(1);
        computer.Game.Dispose();
        computer.Open();
        // The name must have reached the save, as the game was closed and opened in between.
        Assert.Equal("Oskar", Computer.Save.Login.Name);
    }

    /// <summary>The server does what it is asked, but something happens to its first answer to that.</summary>
    sealed class SpoilsOne(HttpMessageHandler way, string question, Func<HttpResponseMessage, Task> spoil) : DelegatingHandler(way)
    {
        /// <summary>
        /// Set once the first matching answer has been hit; all later ones pass untouched.
        /// </summary>
        bool _isSpoilt;

        protected override async Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancel)
        {
            // The server has done its part before anything is spoilt. So a code can be used up
            // there while the game knows nothing of it.
            var reply = await base.SendAsync(request, cancel);
            if (_isSpoilt || !request.RequestUri!.AbsolutePath.Contains(question, StringComparison.Ordinal)) return reply;
            // Has to come before the spoiling, which may throw: otherwise the next try would be
            // lost as well.
            _isSpoilt = true;
            await spoil(reply);
            return reply;
        }
    }

    /// <summary>
    /// Throws at once and not through a task, but SendAsync is async, so its caller sees a failed
    /// request either way.
    /// </summary>
    static Task GetsLost(HttpResponseMessage reply) => throw new HttpRequestException("The line is dead.");

    /// <summary>It tells of something that this game doesn't know.</summary>
    static async Task ComesFromTheFuture(HttpResponseMessage reply) =>
        reply.Content = new StringContent((await reply.Content.ReadAsStringAsync()).Replace("Gem", "Comet", StringComparison.Ordinal));

    /// <summary>
    /// Trying the same code again pays its 50 once. Trying another pays both, 50 for the lost one
    /// and 80 for the new: 130.
    /// </summary>
    [Theory]
    [InlineData("WARMSOUP", 50)]
    [InlineData("LAMP1OF8", 50 + 80)]
    public void A_code_whose_answer_was_lost_is_paid_with_the_next_try(string next, double gems)
    {
        WebRequestService.Between.Value = static way => new SpoilsOne(way, "/gift-code/use", GetsLost);
        using var computer = new Computer(1);
        var (before, codes) = (Computer.Gems, Assets.Get<SOAPIGiftCodeUse>());
        Assert.Equal((false, before), (computer.Wait(codes.Redeem("WARMSOUP")), Computer.Gems));
        Assert.Equal((true, before + gems), (computer.Wait(codes.Redeem(next)), Computer.Gems));
    }

    /// <summary>
    /// If reading was spoilt, the same code works at the next try and pays 50. If using it was
    /// spoilt, the next code pays its own 80 and nothing for the first.
    /// </summary>
    [Theory]
    [InlineData("/gift-code/read", "WARMSOUP", 50)]
    [InlineData("/gift-code/use", "LAMP1OF8", 80)]
    public void A_code_that_only_a_newer_game_can_pay_keeps_nobody_from_the_next(string question, string next, double gems)
    {
        WebRequestService.Between.Value = way => new SpoilsOne(way, question, ComesFromTheFuture);
        using var computer = new Computer(1);
        var (before, codes) = (Computer.Gems, Assets.Get<SOAPIGiftCodeUse>());
        Assert.Equal((false, before), (computer.Wait(codes.Redeem("WARMSOUP")), Computer.Gems));
        Assert.Equal((true, before + gems), (computer.Wait(codes.Redeem(next)), Computer.Gems));
    }

    [Fact]
    public void A_gift_that_can_t_be_shown_locks_nobody_into_the_mailbox()
    {
        using var game = GameRun.Start(scene: SceneNames.Normal);
        game.Run(6);
        Assets.Get<SOMailRewardFindNew>().Receive([new() { Id = 90, Attachment = "Loots#Material;Gem;5" }]);
        var box = GameScene.Instance!.Show<UIMailReward>()!;
        // Breaks the claim at the point where the loot would be shown. The exception comes through
        // to the caller, and still the box must let itself be closed.
        Assets.Get<Event<EventLootData>>("evtAfterLoot").AddListener(static () => throw new InvalidOperationException());
        Assert.Throws<InvalidOperationException>(Assets.Get<SOMailRewardClaimAll>().ClaimAll);
        box.Hide();
        Assert.False(box.IsShow);
    }

    [Fact]
    public void Whose_line_fails_while_he_signs_out_tries_again_and_has_his_own_village_back()
    {
        using var server = new ServerAlone();
        using (var first = new Computer(1, server.Address)) first.SignIn(Name, Password);
        // Set only after the first computer has signed in, so it touches the second one alone.
        WebRequestService.Between.Value = static way => new SpoilsOne(way, "/user/unlink/", GetsLost);
        using var other = new Computer(2, server.Address);
        Earn(other, 5);
        other.SignIn(Name, Password);
        Choose(other);
        // Zero gems mean that the village from the server has taken the place of the one with
        // five.
        other.Until(static () => Computer.Gems == 0 && GameScene.Instance is NormalScene && Computer.Save.Login.IsAuth);
        other.Game.Run(1);
        // The server has undone the link, but its answer was lost. The game must count that as
        // failed and stay in the village it is in.
        Assert.False(other.Wait(AuthManager.Instance.UnLinkProvider(AuthProvider.Google)));
        Assert.Equal(0, Computer.Gems);
        // The second try meets a server where the link is gone already. It has to succeed all the
        // same and bring back the five gems of his own village.
        Assert.True(other.Wait(AuthManager.Instance.UnLinkProvider(AuthProvider.Google)));
        Assert.Equal((5, "", true), (Computer.Gems, Computer.Save.Login.GoogleId, Computer.Save.Login.IsOwner));
    }

    [Fact]
    public void Who_moves_to_another_server_isn_t_told_that_he_is_signed_in_there()
    {
        using var computer = new Computer(1);
        computer.SignIn(Name, Password);
        computer.Game.Run(1);
        using var server = new ServerAlone();
        computer.MoveTo(server);
        // The link belongs to the server left behind. The new one doesn't know the name, so the
        // player has to sign in there anew, and can.
        Assert.False(Computer.Save.Login.IsLoggedIn);
        computer.SignIn(Name, Password);
        computer.Game.Run(1);
        Assert.Equal(Name, Computer.Save.Login.GoogleId);
    }
}
