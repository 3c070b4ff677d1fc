/*
 * Builds the object tree of an advertisement scene, starts the puppet show on its stage and fits
 * the parts to the window. Play calls Build, then hands over the callbacks and adds the tree to
 * the active scene; Fit runs on enabling and whenever the window changes. The frame code moves the
 * parts that Build stores in the screen's fields.
 */
namespace Brindlemoor.Game;

partial class AdScreen
{
    /// <summary>Above everything but the views of loading.</summary>
    const int Order = 1900;
    /// <summary>
    /// SwingBoard brings the board from 130 above its hook (420 - 290) to rest 290 below it.
    /// PlaceBubble uses the bubble's size to keep it within the window.
    /// </summary>
    const float BoardBelow = 290, BubbleWide = 620, BubbleHigh = 170;

    /// <summary>
    /// If anything here throws, Play's own variable is still null, so it logs the error and grants
    /// the reward at once. The earn and close callbacks are set only after the return.
    /// </summary>
    static SceneObject Build(AdScene scene, string reward, out AdScreen screen)
    {
        // The local is needed because the lambda for Writes can't capture an out parameter.
        var player = screen = new AdScreen();
        var stage = Ui.Box("Scene");
        // The gift follows the curtain so that it can hang in front of it once closed.
        var root = Ui.Box("Advertisement", new Canvas { OverridesOrder = true, Order = Order }, player).With(Ui.Box("Content", new Curtain()).With(Ui.Box("Window").FillWindow().With(
            stage,
            new SceneObject("Snow").Keep(out player._snow).At(Align.MiddleCenter, 0, 300).With(new ParticleGraphic { Emitter = Snow, IsRealTime = true }),
            StageCurtain.Build(out player._curtain),
            // Its rope hangs behind the board with the play's name.
            Gift(reward).Keep(out player._gift),
            new SceneObject("Hook").Size(0, 0).Keep(out player._hook).With(Ui.Picture("Show/Board", "Board").Keep(out player._board).With(
                Ui.Term($"Ads/{scene.Ware}", 62).Keep(out player._txtWare).Set<Label>(static text => text.MinSize = 30).Size(600, 110).At(Align.LowerCenter, 0, 26))),
            Ui.Picture("Kit/Speech", "Says").Size(BubbleWide, BubbleHigh).Keep(out player._bubble).With(
                Ui.Text("", 54, ink: true).Keep(out player._txtSays).Set<Label>(static text => (text.Wrap, text.MinSize) = (true, 24)).Fill(26, 22, 26, 16),
                Ui.Picture("Kit/Speech_Tail").Keep(out player._tail).At(Align.LowerCenter, 0, -22)),
            Reward(player, reward).Keep(out player._reward),
            Ui.IconButton("Kit/Close", player.Close).Named("CloseAd").Keep(out player._closeButton).At(Align.UpperRight, -36, -44))));
        (player._board.Anchor, player._board.Pivot) = (new(0.5f, 0.5f), player._board.Object.Get<Image>()!.Sprite!.Pivot);
        // HandDown takes an inactive gift as the sign of its first call: only then does it hide
        // the small reward and play the applause.
        player._bubble.Active = player._closeButton.Active = player._tick.Active = player._gift.Active = false;
        // The show is stored before Begin because Say places the bubble by reading _show.Said.
        player._show = new PuppetShow(stage, RandomSource.Range(0, int.MaxValue)) { Speaks = player.Say, Writes = key => player._txtWare.Text = Localisation.Get(key) };
        foreach (var knock in new[] { -1f, -0.8f, -0.6f }) player._show.Sound(knock, "Hammer_Wood");
        scene.Play(player._show);
        player._show.Begin();
        return root;
    }

    /// <summary>A wide window has board and reward in its corners, which leaves the middle to the players.</summary>
    void Fit()
    {
        var isWide = WidePage.IsWide;
        // Only the hook moves here; SwingBoard sets the board's position within it, so the two
        // don't overwrite each other.
        _hook.At(isWide ? Align.UpperLeft : Align.UpperCenter, isWide ? 560 : 0);
        _reward.At(isWide ? Align.LowerRight : Align.LowerCenter, isWide ? -50 : 0, isWide ? 40 : 130);
        // A narrow window sets the scale back to one, since the window may have been wide before.
        // PlaceBubble reads this scale: at 1.6 the bubble's half width counts as 310 * 1.6 = 496.
        foreach (var (part, size) in new[] { (_hook, 1.3f), (_reward, 1.2f), (_gift, 1.6f), (_bubble, 1.6f), (_closeButton, 1.9f), (_snow, 1.6f) })
            part.Rect.LocalScale = isWide ? new(size, size, 1) : Vector3.One;
    }

    /// <summary>What is earned, with a ring that closes until it is. Many signs are white, so its ground is dark.</summary>
    static SceneObject Reward(AdScreen player, string reward)
    {
        // OnFrame fills it by elapsed time over the time to earn, so 2.5 of 5 seconds give half.
        // The ground of 154 covers the middle of the 190 disc and leaves a band 18 wide.
        var ring = Ui.Picture("Kit/Disc", "Time").Size(190, 190)
            .Set<Image>(static image => (image.Fill, image.FillFrom, image.FillAmount, image.Color) = (Fill.Circle, Edge.Top, 0, Color.Hex("#FFC93C")));
        return Ui.Picture("Kit/Disc", "Reward").Size(212, 212).Set<Image>(static image => image.Color = Color.Hex("#2B2448")).With(
            ring.Keep(out player._imgTime).At(Align.MiddleCenter), Ui.Picture("Kit/Disc", "Ground").Size(154, 154)
                .Set<Image>(static image => image.Color = Color.Hex("#5561B0")).At(Align.MiddleCenter),
            Ui.Picture(reward, "Icon").Set<Image>(static image => image.KeepsAspect = true).Size(108, 108).At(Align.MiddleCenter),
            Ui.Picture("Kit/Badge_Green", "Earned").Size(84, 84).Keep(out player._tick).At(Align.LowerRight, 8, -8).With(Ui.Picture("Sign/Check").Size(56, 56).At(Align.MiddleCenter)));
    }

    /// <summary>The same once more, large and on a rope, as it is handed down after the play.</summary>
    static SceneObject Gift(string reward) => new SceneObject("Gift").Size(0, 0).At(Align.MiddleCenter).With(
        new SceneObject("Rope").With(new Image { Color = Color.Hex("#DDB57C") }).Size(14, 1500).At(Align.MiddleCenter, 0, 860),
        new SceneObject("Confetti").Size(10, 10).With(new ParticleGraphic { Emitter = Emitters.Confetti, IsRealTime = true }).At(Align.MiddleCenter, 0, 200),
        Ui.Picture("Kit/Disc", "Edge").Size(400, 400).Set<Image>(static image => image.Color = Color.Hex("#FFC93C")).At(Align.MiddleCenter),
        Ui.Picture("Kit/Disc", "Ground").Size(364, 364).Set<Image>(static image => image.Color = Color.Hex("#5561B0")).At(Align.MiddleCenter),
        Ui.Picture(reward, "Icon").Set<Image>(static image => image.KeepsAspect = true).Size(250, 250).At(Align.MiddleCenter));

    /// <summary>
    /// It is drawn in real time because Play sets Time.Scale to 0. The colours fade in over the
    /// first tenth and out from 0.85, so flakes don't pop in or out.
    /// </summary>
    static readonly Emitter Snow = new()
    {
        Burst = 60, Rate = 14, Life = new(7, 9), Area = new(2400, 1700), Direction = new(250, 275), Speed = new(60, 130), Sway = 18,
        Size = new(8, 18), Colors = new((0, Color.Clear), (0.1f, Color.White), (0.85f, Color.White), (1, Color.Clear)), Most = 130,
    };
}
