/*
 * Checks the places that Packer.Pack gives to boxes of width, height, group and atlas: that they
 * keep apart, which boxes share a page, and that an oversized box is refused.
 */
namespace Brindlemoor.Art.Tests;

public class PackerTests
{
    [Fact]
    public void Nothing_overlaps_or_leaves_its_page_and_neighbours_keep_apart()
    {
        // The fixed seed makes the same boxes in each run, so a failure can be repeated.
        var chance = new Random(3);
        // As 14 is twice 7, every atlas lies in one group: group 3 has the atlases 3 and 10.
        var boxes = Enumerable.Range(0, 900).Select(i => (W: chance.Next(5, 420), H: chance.Next(5, 420), Group: $"{i % 7}", Atlas: $"{i % 14}")).ToArray();
        var (places, heights) = Packer.Pack(boxes);
        for (int i = 0; i < boxes.Length; i++)
        {
            Assert.InRange(places[i].X + boxes[i].W, 1, Packer.Size);
            Assert.InRange(places[i].Y + boxes[i].H, 1, heights[places[i].Page]);
            for (int j = 0; j < i; j++)
            {
                if (places[i].Page != places[j].Page) continue;
                // Two pixels must stay free on at least one axis: a box at X 0, 10 wide, allows
                // its neighbour from X 12.
                bool apart = places[i].X + boxes[i].W + 2 <= places[j].X || places[j].X + boxes[j].W + 2 <= places[i].X || places[i].Y + boxes[i].H + 2 <= places[j].Y || places[j].Y + boxes[j].H + 2 <= places[i].Y;
                Assert.True(apart, $"{i} and {j} touch on page {places[i].Page}.");
            }
        }
    }

    [Fact]
    public void The_interface_has_the_first_page_to_itself_and_a_group_that_fits_stays_together()
    {
        var boxes = Enumerable.Range(0, 60).Select(_ => (1000, 500, "Town", "Town")).Concat(Enumerable.Range(0, 20).Select(_ => (1000, 500, "Sea", "Sea"))).Append((50, 50, Family.Interface, "Kit")).ToArray();
        var places = Packer.Pack(boxes).Places;
        // The interface's box comes last in the input, at index 80, and must still be alone on
        // page 0.
        Assert.Equal([boxes.Length - 1], Enumerable.Range(0, boxes.Length).Where(i => places[i].Page == 0));
        Assert.Single(places[60..80].Select(p => p.Page).Distinct());
    }

    [Fact]
    public void A_group_that_needs_more_than_a_page_is_parted_between_its_atlases()
    {
        var boxes = new[] { "Hero", "Kit", "Icon" }.SelectMany((atlas, i) => Enumerable.Range(0, i == 0 ? 26 : 8).Select(_ => (1000, 500, Family.Interface, atlas))).ToArray();
        // ToDictionary throws on a repeated key, so an atlas spread over two pages fails here
        // already.
        var pages = boxes.Zip(Packer.Pack(boxes).Places, (b, p) => (b.atlas, p.Page)).Distinct().ToDictionary(p => p.atlas, p => p.Page);
        Assert.Equal((0, 0, 1), (pages["Kit"], pages["Icon"], pages["Hero"]));
    }

    [Fact]
    public void What_is_larger_than_a_page_is_refused() => Assert.Throws<InvalidOperationException>(() => Packer.Pack([(Packer.Size + 1, 10, "Town", "Town")]));
}
