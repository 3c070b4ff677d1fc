/*
 * Checks motions that run on scene time: scaling, pooled effects, progress bars, counting stats,
 * scrolling lists, sequences and repeated motions. Each test hangs its objects under PosPopup of a
 * fresh OpenScene, starts the motion and lets a chosen time pass with Run, then reads the
 * resulting values. The durations are picked so that the check falls clearly before or after the
 * moment that matters.
 */
namespace Brindlemoor.Game.Tests;

[Collection("Game")]
public sealed class MotionTests : IDisposable
{
    readonly OpenScene _scene = new();

    public void Dispose() => _scene.Dispose();

    [Fact]
    public void A_pulse_grows_so_often_and_ends_large()
    {
        // Three rises from 0.5 to 2 have two returns between them, up, down, up, down, up, which
        // makes four turns and ends at 2.
        var thing = Add(new ScaleMotion { count = 3, start = new(0.5f), finish = new(2), duration = 0.1f });
        var turns = 0;
        var (before, up) = (0.5f, true);
        for (var i = 0; i < 60; i++)
        {
            _scene.Run(GameHost.OffscreenFrame);
            var now = thing.Transform.LocalScale.X;
            // Frames in which the scale stands still are skipped, otherwise a pause at either end
            // would count as a turn.
            if (now != before && now > before != up) (turns, up) = (turns + 1, now > before);
            before = now;
        }
        Assert.Equal((4, 2f), (turns, before));
    }

    [Fact]
    public void An_effect_goes_back_to_the_pool_and_comes_back_as_new()
    {
        // With a life of 0.5 s the effect is still there after 0.4 s and gone after 0.6 s.
        var template = new Template("Test/Effect", () => new SceneObject("Effect").With(new AutoDestroyObject { _isEnableDestroy = true, _isPooling = true, _existTime = 0.5f }));
        var first = Pool.Shared.Spawn(template, _scene.Root.PosPopup);
        _scene.Run(0.4);
        Assert.True(first.Active);
        _scene.Run(0.2);
        Assert.False(first.Active);

        Assert.Same(first, Pool.Shared.Spawn(template, _scene.Root.PosPopup));
        // The second call meets an effect that has already gone back and must change nothing. The
        // call before it has to return the effect for the chain to work.
        first.Get<AutoDestroyObject>()!.ForceDestroy().ForceDestroy();
        Assert.False(first.Active);
    }

    /// <summary>
    /// A value beyond an end is cut to it, in the share as well as in the text: 150 of 100 reads
    /// 100/100. A maximum of 0 gives a share of 0 instead of a division by zero.
    /// </summary>
    [Theory]
    [InlineData(100, 150, 1, "100/100"), InlineData(100, -5, 0, "0/100"), InlineData(10, 2.5, 0.25, "2.5/10"), InlineData(0, 5, 0, "0/0")]
    public void A_bar_stays_within_its_ends(double max, double value, float share, string text)
    {
        var (image, label, told) = (new Image(), new Label(), 0);
        _scene.Root.PosPopup.With(Ui.Box("", image), Ui.Box("", label));
        var bar = new UIProgressMotion { image = image, text = label, time = 0.2f };
        _scene.Root.PosPopup.With(Ui.Box("", bar));
        // Fix puts the bar at half first, so that the final share must come from Fill. The 0.5 s
        // that follow outlast the 0.2 s of the motion, and the listener has to be told exactly
        // once.
        bar.SetMax(max).SetPercent(0.5f).Fix().SetMax(max).SetCurrent(value).SetComplete(() => told++).Fill();
        _scene.Run(0.5);

        Assert.Equal((share, text, 1), (image.FillAmount, label.Text, told));
    }

    [Fact]
    public void A_bar_that_is_called_back_at_once_stays_where_it_is()
    {
        var image = new Image { FillAmount = 0 };
        _scene.Root.PosPopup.With(Ui.Box("", image));
        var bar = new UIProgressMotion { image = image, time = 0.2f };
        _scene.Root.PosPopup.With(Ui.Box("", bar));
        // The second Fill aims at 0, where the bar still stands. It must also end the first
        // motion, or the bar would be on its way to 1 after 0.1 s.
        bar.SetPercent(1).Fill().SetPercent(0).Fill();
        _scene.Run(0.1);

        Assert.Equal(0, image.FillAmount);
    }

    [Fact]
    public void A_stat_that_gets_another_value_stops_counting()
    {
        var label = new Label();
        var stat = new UIStat { _txtCurrentValue = label };
        _scene.Root.PosPopup.With(Ui.Box("", label), Ui.Box("", stat));
        stat.Set(new StatData(StatType.RatioStrangeGem, 250));
        stat.ShowMotion(100);
        _scene.Run(0.2);
        // The count towards the earlier value is still meant to be under way here. If it went on,
        // it would write over the 7 in the next half second.
        stat.Set(new StatData(StatType.RatioStrangeGem, 7));
        _scene.Run(0.5);

        Assert.Equal("7", label.Text);
    }

    [Fact]
    public void On_the_way_a_bar_shows_whole_numbers()
    {
        var image = new Image { FillAmount = 0 };
        _scene.Root.PosPopup.With(Ui.Box("", image));
        var shown = new List<double>();
        var bar = new UIProgressMotion { image = image, time = 1 };
        _scene.Root.PosPopup.With(Ui.Box("", bar));
        bar.SetMax(10).SetCurrent(10).SetUpdate(shown.Add).Fill();
        _scene.Run(0.25);

        // At an even pace the bar stands at 2.5 of 10 after a quarter of its second, so the
        // listener has had 0, 1 and 2. Distinct drops the repeats from frame to frame.
        Assert.Equal([0, 1, 2], shown.Distinct());
    }

    /// <summary>Five entries of 100 with 10 between them, the fourth hidden, in a window of 200.</summary>
    [Theory]
    [InlineData(-1, 0), InlineData(0, 0), InlineData(2, 170), InlineData(3, 230), InlineData(9, 230)]
    public void A_list_brings_an_entry_to_its_middle(int index, float offset)
    {
        // The hidden entry takes no room, so the content is 4 x 100 + 3 x 10 = 430 high and can
        // move by 230 at most. Entry 2 has its middle at 270, less half the window is 170. Entry 0
        // would need -50 and stays at 0, and an index outside the list ends at the nearer end.
        var items = Enumerable.Range(0, 5).Select(_ => new SceneObject().Size(300, 100)).ToArray();
        items[3].Active = false;
        var list = Ui.Scroll(Ui.Column(10, items)).At(Align.UpperLeft).Size(300, 200);
        var motion = new UIScrollViewMotion { _container = list.Children[0].Rect };
        _scene.Root.PosPopup.With(list.With(motion));
        motion.MoveToIndex(index);

        Assert.Equal(offset, motion._container.AnchoredPosition.Y);
    }

    [Fact]
    public void Steps_of_a_sequence_wait_for_pauses_only()
    {
        var (first, last) = (new SceneObject("First"), new SceneObject("Last"));
        // Takes 5 s, far longer than the test runs. The last step still appears after the pause of
        // 0.5 s, which shows that the sequence doesn't wait for the scaling.
        var grow = new UIAnimationSequencerActionScaleObject { _containMotion = first.Transform, _hideOnInit = true, _duration = 5 };
        var end = new UIAnimationSequencerActionScaleObject { _containMotion = last.Transform, _hideOnInit = true };
        var pause = new UIAnimationSequencerActionWait { _waitTime = 0.5f };
        _scene.Root.PosPopup.With(Ui.Box("Panel", new UIAnimationSequencer { _isEnable = true, _sequencerActions = [grow, pause, end] }, pause).With(first.With(grow), last.With(end)));
        _scene.Run(0.4);
        Assert.Equal((true, false), (first.Active, last.Active));
        _scene.Run(0.2);
        Assert.True(last.Active);
    }

    [Fact]
    public void What_hops_or_swings_is_at_rest_again_when_it_is_stopped()
    {
        // None of these values is a default, so a motion that went back to zero or one instead of
        // to the state it found would be noticed.
        var content = new SceneObject("Content") { Rect = { AnchoredPosition = new(5, 7), LocalScale = new(2), LocalAngle = 30 } };
        _scene.Root.PosPopup.With(content);
        foreach (var motion in new RepeatedMotion[] { new JumpButtonMotion { _content = content.Rect }, new ClockWiseMotion { _content = content.Rect } })
        {
            Add(motion);
            motion.Play();
            _scene.Run(0.25);
            // Switching off the object that carries the motion is what stops it. The content is
            // another object and stays active, so the motion has to put it back itself.
            motion.Object.Active = false;
            _scene.Run(0.25);
            Assert.Equal((new Vector2(5, 7), new Vector3(2), 30), (content.Rect.AnchoredPosition, content.Rect.LocalScale, MathF.Round(content.Rect.LocalAngle, 3)));
        }
    }

    /// <summary>
    /// The components are put on the object before it enters the scene, so they come to life
    /// together.
    /// </summary>
    SceneObject Add(params Component[] components)
    {
        var thing = new SceneObject("Thing").With(components);
        _scene.Root.PosPopup.Children.Add(thing);
        return thing;
    }
}
