/*
 * Checks how views are stacked, closed and answered in a GameScene. Tests open small views through
 * Root, send taps and back keys through the OpenScene, and let time pass where a closing movement
 * or a message must end. Top and Dark look at the live scene on each read, so their results change
 * as views come and go.
 */
namespace Brindlemoor.Game.Tests;

[Collection("Game")]
public sealed class ViewTests : IDisposable
{
    static readonly Vector2 Corner = new(20, 20);
    readonly OpenScene _scene = new(false, UIToast.Build);

    GameScene Root => _scene.Root;
    UIView? Top => Root.GetEngine<FinalViewEngine>()!.Final;

    public void Dispose() => _scene.Dispose();

    [Fact]
    public void A_view_is_made_once_and_lies_above_those_opened_before()
    {
        var first = Root.Show<First>();
        Root.Show<Second>();
        // Showing an open view again gives the same object and lifts it to the top. The count
        // stays at two.
        Assert.Same(first, Root.Show<First>());

        Assert.Same(first, Top);
        Assert.Equal(2, Root.CountPopup);
        Root.Hide<First>();
        Assert.IsType<Second>(Top);
    }

    [Fact]
    public void Two_back_keys_while_a_view_closes_close_one_view()
    {
        Root.Show<First>();
        Root.Show<Second>();
        _scene.Press(Key.Back);
        // This press comes while Second is still closing. It must be swallowed and not handed on
        // to First.
        _scene.Press(Key.Back);
        _scene.Run(1);

        Assert.False(Root.IsShow<Second>());
        Assert.True(Root.IsShow<First>());
    }

    /// <summary>A window takes a moment to go, and whoever knows his way is faster.</summary>
    [Theory, InlineData(300, true), InlineData(20, false)]
    public void A_tap_beside_a_window_that_is_closing_reaches_what_lies_behind_unless_it_is_the_second_of_a_double_click(float away, bool isHeard)
    {
        var taps = 0;
        // The button fills the view behind, so it would count a tap at either distance unless the
        // tap is held back.
        Root.Show<First>()!.Content.With(Ui.Picture("Kit/Panel", "Behind").Fill().With(new Button { Clicked = () => taps++ }));
        var window = Root.Show<Second>()!;
        _scene.Run(1);
        Input.Push(InputEvent.Move(Corner));
        _scene.Run(GameHost.OffscreenFrame);
        window.HideAnimated();
        _scene.Run(0.05);
        // The pointer lay on Corner when the window began to close. A tap 20 away counts as the
        // second of a double click and is dropped, one 300 away is meant for what lies behind.
        _scene.Tap(Corner + new Vector2(away, 0));
        Assert.Equal(isHeard ? 1 : 0, taps);

        // Opened anew while the movement goes on, it stays.
        Root.Show<Second>();
        _scene.Run(1);
        Assert.Equal((true, Vector2.Zero), (window.IsShow, window.Content.Rect.AnchoredPosition));
    }

    [Fact]
    public void The_back_key_leaves_views_alone_that_must_be_answered()
    {
        Root.Show<First>();
        Root.Show<Third>();
        _scene.Press(Key.Back);

        // Third neither closes nor lets the key through to First, and the question about leaving
        // doesn't come up either.
        Assert.True(Root.IsShow<First>() && Root.IsShow<Third>() && !Root.IsShow<UIConfirm>());
    }

    [Fact]
    public void A_view_that_its_scene_takes_along_hears_nothing_more()
    {
        var open = Root.Show<Listening>()!;
        this.PostEvent(EventID.TimeTicketChange);
        // The object is destroyed without Hide, so the view has to stop listening on its own. Only
        // the event from before this counts.
        open.Object.Destroy();
        _scene.Run(GameHost.OffscreenFrame);
        this.PostEvent(EventID.TimeTicketChange);

        Assert.Equal(1, open.Heard);
    }

    [Fact]
    public void No_window_looks_out_behind_another()
    {
        // The covered view stays open; it is the alpha of its Window that goes to 0 and comes back
        // to 1 when the upper one has closed.
        float Seen<V>() where V : UIView => Root.View<V>()!.Content.Find("Window")!.Get<CanvasGroup>()!.Alpha;
        Root.Show<UIMoreInfo>();
        Root.Show<UIInfoProductionChain>();
        _scene.Run(1);
        Assert.Equal((0, 1), (Seen<UIMoreInfo>(), Seen<UIInfoProductionChain>()));

        Root.Hide<UIInfoProductionChain>();
        _scene.Run(1);
        Assert.Equal(1, Seen<UIMoreInfo>());
    }

    [Fact]
    public void With_nothing_open_the_back_key_asks_whether_to_leave()
    {
        _scene.Press(Key.Back);

        Assert.True(Root.IsShow<UIConfirm>());
    }

    [Fact]
    public void The_dark_lies_behind_the_topmost_view_that_wants_it()
    {
        var first = Root.Show<First>()!;
        var second = Root.Show<Second>()!;
        Root.Show<Third>();
        // Third was opened last but the dark is under Second, so Third doesn't ask for it.
        Assert.Same(second.Object, Dark!.Parent);
        _scene.Tap(Corner);
        Assert.True(second.IsShow);

        second.Hide();
        Assert.Same(first.Object, Dark.Parent);
        // The same tap left Second open, but it closes First. Third is then the only view of the
        // three left, and the dark goes.
        _scene.Tap(Corner);
        Assert.False(first.IsShow);
        Assert.Null(Dark);
    }

    [Theory]
    [InlineData(true, "yes"), InlineData(false, "no")]
    public void A_question_is_answered_once(bool yes, string answer)
    {
        var answers = new List<string>();
        var confirm = Root.Show<UIConfirm>()!;
        confirm.Set(ConfirmType.YesNo, "Yes", "No", () => answers.Add("yes"), () => answers.Add("no"));
        if (yes) confirm.OnClickYes();
        else confirm.Hide();
        confirm.Hide();

        Assert.Equal([answer], answers);
    }

    [Fact]
    public void An_answer_may_ask_the_next_question()
    {
        var asked = false;
        var confirm = Root.Show<UIConfirm>()!;
        // A view is made once, so the inner Show sets new answers on the very object that is
        // handling the click. Clearing the answers after the callback, instead of before it, would
        // wipe out the next question.
        confirm.Set(ConfirmType.YesNo, "Yes", "No", () => Root.Show<UIConfirm>()!.Set(ConfirmType.YesNo, "Yes", "No", () => asked = true, null), null);
        confirm.OnClickYes();
        // This click answers the inner question, which alone sets asked.
        confirm.OnClickYes();

        Assert.True(asked);
    }

    [Fact]
    public void Messages_come_together_and_go_by_themselves()
    {
        var toast = Root.View<UIToast>()!;
        toast.ShowI2("Yes");
        toast.ShowI2("No", ToastType.MissionComplete);
        Assert.Equal(2, Root.Object.GetAllInChildren<UIToastItem>().Count);

        _scene.Run(3);
        Assert.Empty(Root.Object.GetAllInChildren<UIToastItem>());
        // The messages go, but the view that carries them stays shown for the next ones.
        Assert.True(toast.IsShow);
    }

    /// <summary>
    /// Searches anew on each read, because the mask moves from view to view and is gone when no
    /// open view wants it.
    /// </summary>
    SceneObject? Dark => Root.GetInChildren<UIMask>() is { } mask ? mask.Object : null;
}
