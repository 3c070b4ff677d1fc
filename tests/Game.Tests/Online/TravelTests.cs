using Brindlemoor.Harness;

namespace Brindlemoor.Game.Tests;

/// <summary>A village goes where its player goes.</summary>
[Collection("Game")]
public class TravelTests
{
    const string Name = "Ingrid", Password = "lamp-and-soup";

    static void Earn(Computer computer, double gems)
    {
        Computer.Save.MaterialInventory.Increase(new MaterialData { Type = MaterialType.Gem, Value = gems });
        computer.Game.Run(0.5);
    }

    static void ChooseStored(Computer computer)
    {
        computer.Until(() => GameScene.Instance!.IsShow<UILoadCloud>());
        computer.Until(() => !GameScene.Instance!.IsShow<UIWaiting>());
        computer.Game.Run(0.6);
        computer.Game.Tap("UseCloud");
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
            first.Until(() => !GameScene.Instance!.IsShow<UIWaiting>());
            first.Game.Run(2);
            first.Until(() => CloudManager.Instance.Fail == 0);
            Assert.Empty(first.Game.Errors);
        }
        server.Restart();
        // Another computer, and then the first one again with nothing on it.
        for (var seed = 2; seed < 4; seed++)
        {
            using var other = new Computer(seed, server.Address);
            Earn(other, 5);
            var id = Computer.Save.Login.Id;
            other.SignIn(Name, Password);
            ChooseStored(other);
            other.Until(() => Computer.Gems >= 1234);
            other.Until(() => Computer.Save.Login.IsAuth && Computer.Save.Login.Id != id);
            // What it had before is kept.
            Assert.Single(Directory.GetFiles(other.Folder, "replaced-*.db"));
            Assert.Empty(other.Game.Errors);
        }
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
        other.Game.Dispose();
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
        Assert.Equal(("", false), (Computer.Save.Login.GoogleId, GameScene.Instance!.IsShow<UILoadCloud>()));
    }

    [Fact]
    public void An_update_brings_a_gift_and_a_code_pays_once()
    {
        using var server = new ServerAlone();
        using var computer = new Computer(1, server.Address);
        computer.Until(() => Computer.Save.MailReward.Items.ContainsKey(1));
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
        Assert.Equal(before + 50 + 30, withMail);

        var codes = Assets.Get<SOAPIGiftCodeUse>();
        Assert.True(computer.Wait(codes.Redeem("WARMSOUP")));
        Assert.Equal(withMail + 50, Computer.Gems);
        Assert.Equal((false, withMail + 50), (computer.Wait(codes.Redeem("WARMSOUP")), Computer.Gems));
        Assert.Empty(computer.Game.Errors);
    }

    /// <summary>The server does what it is asked, but the first answer to the use of a code gets lost.</summary>
    sealed class LosesOne(HttpMessageHandler way) : DelegatingHandler(way)
    {
        bool _hasLost;

        protected override async Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancel)
        {
            var reply = await base.SendAsync(request, cancel);
            if (_hasLost || !request.RequestUri!.AbsolutePath.EndsWith("/gift-code/use", StringComparison.Ordinal)) return reply;
            _hasLost = true;
            throw new HttpRequestException("The line is dead.");
        }
    }

    [Theory]
    [InlineData("WARMSOUP", 50)]
    [InlineData("LAMP1OF8", 50 + 80)]
    public void A_code_whose_answer_was_lost_is_paid_with_the_next_try(string next, double gems)
    {
        WebRequestService.Between.Value = static way => new LosesOne(way);
        using var computer = new Computer(1);
        var (before, codes) = (Computer.Gems, Assets.Get<SOAPIGiftCodeUse>());
        Assert.Equal((false, before), (computer.Wait(codes.Redeem("WARMSOUP")), Computer.Gems));
        Assert.Equal((true, before + gems), (computer.Wait(codes.Redeem(next)), Computer.Gems));
    }
}
