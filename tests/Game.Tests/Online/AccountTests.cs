/*
 * Checks the parts of the save that deal with the account and the server: cloud copies, locked
 * features, mail, answers and deletion. The tests change sections through Save and read them back,
 * and some restart the game through _game to see what was really stored. Much of the mail testing
 * rests on Cache, which takes a list from the server and returns the ids of those letters that are
 * new.
 */
namespace Brindlemoor.Game.Tests;

[Collection("Game")]
public sealed class AccountTests : SectionTests
{
    [Fact]
    public void A_cloud_copy_replaces_everything_or_nothing()
    {
        Save.Login.SetName("Ingrid");
        Save.Audio.SetMusic(0.25f);
        // The copy is taken between two sets of values, so 0.25 and Ingrid can only come from it,
        // and 0.5 and Sven only from the state after it.
        var copy = Save.MetaData();
        Save.Audio.SetMusic(0.5f);
        Save.Login.SetName("Sven");

        // In turn: a copy cut short, one with a section missing and another there twice, one with
        // a word for a number, no text, a list, and an object without sections.
        foreach (var damaged in new[] { copy[..^50], copy.Replace("\"AudioSave\"", "\"LoginSave\""), copy.Replace("0.25", "\"loud\""), "", "[]", "{}" })
            Assert.False(Save.Override(damaged, keepProvider: false));
        // Music and name lie in different sections, so a copy refused halfway through would show
        // up as a mixture of both states.
        Assert.Equal((0.5f, "Sven"), (Save.Audio.Music, Save.Login.Name));

        Assert.True(Save.Override(copy, keepProvider: false));
        Assert.Equal((0.25f, "Ingrid"), (Save.Audio.Music, Save.Login.Name));
        _game.Restart();
        Assert.Equal((0.25f, "Ingrid"), (Save.Audio.Music, Save.Login.Name));
    }

    [Fact]
    public void What_two_sections_share_is_in_both_after_a_cloud_copy()
    {
        var shared = Goods(MaterialType.Gem, 7);
        // One and the same object stands under Gem in one section and under Wood in the other. A
        // copy that wrote its content in only one place would lose the 7 in the other.
        Save.MaterialInventory.Materials[MaterialType.Gem] = Save.MaterialProductNormal.Materials[MaterialType.Wood] = shared;
        Assert.True(Save.Override(Save.MetaData(), keepProvider: false));
        Assert.Equal((7, 7), (Save.MaterialInventory.Materials[MaterialType.Gem].Value, Save.MaterialProductNormal.Materials[MaterialType.Wood].Value));
    }

    [Theory]
    [InlineData("CloudSave,Arena,Foo,Arena", new[] { Granting.CloudSave, Granting.Arena })]
    [InlineData("", new Granting[0])]
    [InlineData(null, new[] { Granting.Arena })]
    public void The_server_locks_features(string? text, Granting[] locked)
    {
        // Arena is locked beforehand to tell the last two cases apart: an empty text unlocks it,
        // while null leaves the locks as they were. In the first case the unknown Foo is dropped
        // and the repeated Arena counts once.
        Save.Granting.Set("Arena");
        Save.Granting.Set(text);
        Assert.Equal(locked, Save.Granting.Locked);
    }

    [Fact]
    public void Mail_comes_once_and_goes_when_there_is_nothing_left_in_it()
    {
        var gift = new MailRewardItemSave { Id = 4, Title = "Hello", Attachment = "Loots#Material;Gem;5", Read = true };
        var news = new MailRewardItemSave { Id = 5, Title = "News" };
        MailRewardItemSave[] broken = [.. new[] { "Loots#Material;Gem;x", "Loots#Hero", "Loots#Package;none" }.Select((text, i) => new MailRewardItemSave { Id = 6 + i, Attachment = text })];
        // The broken letters have the ids 6 to 8 and stand between the good ones, so one
        // unreadable attachment must not keep the news after it from arriving.
        Assert.Equal([4, 5], Save.MailReward.Cache([gift, .. broken, news]));
        Assert.Empty(Save.MailReward.Cache([new MailRewardItemSave { Id = 4 }]));

        // The gift came marked as read but is stored as unread. Letter 5 is still there although
        // the second list didn't contain it, and it can't be deleted until it has been read.
        var stored = Save.MailReward.Items[4];
        Assert.Equal((false, true, false), (stored.Read, stored.CanClaim, Save.MailReward.Items[5].CanDelete));
        Save.MailReward.Read(5);
        Assert.True(Save.MailReward.Items[5].CanDelete);
        Save.MailReward.Claim([4]);
        Assert.False(stored.CanClaim);
        // Ids made on the device count down from -1, away from the positive ones that the letters
        // here carry.
        Assert.Equal([-1, -2], new[] { Save.MailReward.GenerateId(), Save.MailReward.GenerateId() });
    }

    [Fact]
    public void The_list_shows_the_beginning_of_a_letter_whether_it_has_words_or_not()
    {
        // The line ends at a line break or at the end of a sentence, if there is one early enough.
        // Else it is cut at a space, here after 80 letters, and a text of 100 letters without any
        // space is cut after 84.
        Assert.Equal("Hello", UIMailRewardItem.FirstLine("Hello\nFenn"));
        Assert.Equal(new string('a', 60) + ".", UIMailRewardItem.FirstLine(new string('a', 60) + ". Here is something for the winter"));
        Assert.Equal(new string('a', 80) + " ...", UIMailRewardItem.FirstLine(new string('a', 80) + " " + new string('b', 20)));
        Assert.Equal(new string('a', 84) + " ...", UIMailRewardItem.FirstLine(new string('a', 100)));
    }

    [Fact]
    public void Letters_of_before_they_had_names_are_known_again_and_no_other_is_taken_for_them()
    {
        MailRewardItemSave Letter(int id, string mark, string? name = null) => new() { Id = id, Data = mark, Attachment = "Loots#Material;Gem;5", Letter = name };
        var mails = Save.MailReward;
        mails.Cache([Letter(1, "Spring"), Letter(2, "Summer")]);
        // The new id 7 doesn't matter: the stored letter without a name is recognised by its Data,
        // so nothing counts as new.
        Assert.Empty(mails.Cache([Letter(7, "Spring", "spring")]));
        // Autumn has the number that summer had elsewhere.
        var autumn = Assert.Single(mails.Cache([Letter(2, "Autumn", "autumn"), Letter(9, "Summer", "summer")]));
        // Summer keeps its place at 2 although it now comes with id 9. Autumn comes with the
        // occupied id 2 and is therefore stored under another, which Cache returned.
        Assert.Equal(("Autumn", "Summer"), (mails.Items[autumn].Data, mails.Items[2].Data));
        // By now autumn is known by its name, so its id 2 no longer leads to summer or to a second
        // autumn.
        Assert.Empty(mails.Cache([Letter(2, "Autumn", "autumn")]));
    }

    [Fact]
    public void A_letter_that_is_worded_anew_reads_so_and_isnt_paid_again()
    {
        static MailRewardItemSave Letter(string content) => new() { Id = 1, Content = content, Attachment = "Loots#Material;Gem;5", Letter = "spring" };
        var mails = Save.MailReward;
        // Cache returns the id of the new letter, which is claimed at once.
        mails.Claim(mails.Cache([Letter("Look in the settings")]));
        Assert.Empty(mails.Cache([Letter("Tap here")]));
        // Only the wording follows the server; the mark that it was claimed stays.
        Assert.Equal(("Tap here", true), (mails.Items[1].Content, mails.Items[1].Claimed));
    }

    [Fact]
    public void A_product_that_is_no_offer_has_nothing_to_claim()
    {
        var offer = DataManager.Base.Package.Dictionary.Values.First(row => row.Reward.Count > 0 && row.ProductId.Length > 0);
        // The same offer has two names, one for each price.
        string[] products = [.. offer.ProductIds.Select(static id => id[(App.Identifier.Length + 1)..]), "moon"];
        // Each product name is the store's id without the app's identifier and the one character
        // after it. Moon belongs to no package and comes last, hence the single false.
        MailRewardItemSave[] mails = [.. products.Select(static (product, i) => new MailRewardItemSave { Id = i + 1, Attachment = $"Product;{product}" })];
        Save.MailReward.Cache(mails);
        Assert.Equal([true, true, false], mails.Select(static mail => mail.CanClaim));
    }

    [Theory]
    [InlineData(200, true)]
    [InlineData(204, true)]
    [InlineData(302, false)]
    [InlineData(404, false)]
    public void Only_the_server_s_own_yes_is_a_success(long code, bool isSucceeded)
    {
        var response = new EmptyResponse();
        // The body is the same in each case, so the code alone decides.
        response.Set(code, "<html>"u8.ToArray());
        Assert.Equal(isSucceeded, response.IsSucceeded);
    }

    [Fact]
    public void A_new_start_forgets_everything()
    {
        Save.Login.SetName("Ingrid");
        Save.MaterialInventory.Increase(Goods(MaterialType.Gem, 5));
        // A frame passes between the changes and the deletion, and the restart then shows that
        // nothing comes back from the disk.
        _game.Game.Frame();
        Save.Delete();
        _game.Restart();
        Assert.Equal(("You", 0.0), (Save.Login.Name, Save.MaterialInventory.GetMaterial(MaterialType.Gem).Value));
    }
}
