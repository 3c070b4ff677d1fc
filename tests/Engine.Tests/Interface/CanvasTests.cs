/*
 * Moves a panel that holds a canvas in and out of Root and follows DrawList.Shared.Count: the
 * inner canvas adds to it only while no canvas is above.
 */
namespace Brindlemoor.Engine.Tests.Interface;

[Collection("Game")]
public sealed class CanvasTests : Screen
{
    [Fact]
    public void One_in_a_moved_panel_belongs_to_the_canvas_above_it_or_stands_alone()
    {
        var panel = Box(0, 0, 100, 100);
        panel.Children.Add(Box(0, 0, 100, 100, new Canvas()));
        Scenes.Active.Add(panel);
        Assert.Equal(2, DrawList.Shared.Count);
        panel.SetParent(Root);
        Assert.Equal(1, DrawList.Shared.Count);
        panel.SetParent(null);
        Assert.Equal(2, DrawList.Shared.Count);
        // The panel's canvas now counts in place of the inner one, so the number stays at 2.
        panel.AddComponent<Canvas>();
        Assert.Equal(2, DrawList.Shared.Count);
    }
}
