/*
 * Checks buttons that cost goods and lines that show a need. Make builds a button with a price and
 * a list that notes what happened. The tests set the stock by hand, click, and compare stock and
 * list, so that paying and doing are always seen together.
 */
namespace Brindlemoor.Game.Tests;

[Collection("Game")]
public class PriceTests
{
    /// <summary>
    /// Goods lie in more than one collection, so the right one is looked up by type first. What
    /// comes back is the stock itself: setting its Value changes what the button finds.
    /// </summary>
    static MaterialData Stock(MaterialType type) => DataManager.Save.MaterialCollect(type).GetMaterial(type);

    static (UIButtonConsumeMaterial Button, List<string> Done) Make(OpenScene scene, string price)
    {
        // A list rather than a flag, as it also shows how often and in which order things
        // happened.
        var done = new List<string>();
        var made = PriceParts.Button("Green", out var button, out _);
        scene.Root.PosPopup.Children.Add(made);
        button.Init().SetLocation(Location.Upgrade).SetSource("Test").OnSuccess(() => done.Add("bought"));
        button.SetData(new MaterialData(price));
        button.Enter();
        return (button, done);
    }

    [Fact]
    public void A_price_is_paid_before_anything_happens_and_never_without_the_goods()
    {
        using var scene = new OpenScene(withData: true);
        Stock(MaterialType.Wood).Value = 70;
        var (button, done) = Make(scene, "Wood;50");
        button.OnClick();
        Assert.Equal(20, Stock(MaterialType.Wood).Value);
        Assert.Single(done);

        // Only 20 of the 50 are left. The click takes nothing, does nothing and says so in a
        // toast, where wood is called Logs.
        button.OnClick();
        Assert.Equal(20, Stock(MaterialType.Wood).Value);
        Assert.Single(done);
        Assert.Contains(Scenes.FindAll<UIToastItem>(), toast => toast.txtContent.Text == "Not Enough Logs");
    }

    /// <summary>Whoever spends without a word must not make the button believe in what is gone.</summary>
    [Fact]
    public void The_stock_counts_at_the_moment_of_paying()
    {
        using var scene = new OpenScene(withData: true);
        Stock(MaterialType.Wood).Value = 50;
        var (button, done) = Make(scene, "Wood;50");
        // There was enough when the button was made, but one log is missing at the click. An
        // answer remembered from the start would sell it for 49.
        Stock(MaterialType.Wood).Value = 49;
        button.OnClick();
        Assert.Empty(done);
        Assert.Equal(49, Stock(MaterialType.Wood).Value);
    }

    [Fact]
    public void What_blocks_a_button_comes_before_its_price()
    {
        using var scene = new OpenScene(withData: true);
        Stock(MaterialType.Wood).Value = 50;
        var (button, done) = Make(scene, "Wood;50");
        var isBlocked = true;
        // The condition is asked at each click and blocks while it is true. The price could be
        // paid from the start, so nothing else holds the first click back.
        button.SetCondition(() => isBlocked).OnCondition(() => done.Add("blocked"));
        button.OnClick();
        isBlocked = false;
        button.OnClick();
        Assert.Equal(["blocked", "bought"], done);
    }

    /// <summary>
    /// Exactly 50 of 50 is enough. The colour lies on the stock alone, and the number needed stays
    /// plain.
    /// </summary>
    [Theory]
    [InlineData(20, false, "<color=#F2291FFF>20</color>/50")]
    [InlineData(50, true, "<color=#3B3F72FF>50</color>/50")]
    public void A_need_shows_what_is_there(double stock, bool isEnough, string text)
    {
        using var scene = new OpenScene(withData: true);
        Stock(MaterialType.Wood).Value = stock;
        scene.Root.PosPopup.Children.Add(PriceParts.Require(out UIRequireMaterial line));
        Assert.Equal(isEnough, line.Set(new MaterialData("Wood;50")));
        Assert.Equal(text, line.TxtContent.Text);
    }
}
