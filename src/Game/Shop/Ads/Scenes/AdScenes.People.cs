/*
 * Plays puppet scenes in which customers and wares bring the joke. A method sets the stage once,
 * then books speech, sounds and actions by their second; the bodies of s.At run when that second
 * comes. Things that change hands, break or melt are prepared as hidden doubles and swapped by
 * fading within one action. Positions are repeated as plain numbers in the walk and in the double
 * that waits at its end, so changing one means changing the other.
 */
namespace Brindlemoor.Game;

// Scenes that live from who comes to buy.
static partial class AdScenes
{
    /// <summary>Why it is sold singly.</summary>
    static void Mitten(PuppetShow s)
    {
        s.Market();
        var nan = s.Hero(35).At(70).Do("Show").Hold("Mitten");
        var man = s.Villager().At(-190).Turn();
        var goat = s.Beast("Goat", 0.8f).At(-280, 14).Turn();
        // Tied to the goat's head and not to a place, so it comes into view together with him and
        // leads the eye from the mitten to its owner.
        var thread = s.Thing("Thread").HeldBy(goat, "Head", 26, -2).Before(-2);
        var asks = s.Thing("Question", "Sign").Sized(0.4f).Hidden().HeldBy(man, "Head", 6, 74).Before(-3);

        s.Say(0, 1.6f, nan, "Ads/Mitten_1", 140);
        s.Say(2.5f, 3.8f, man, "Ads/Mitten_2");
        s.Say(4, 6.2f, nan, "Ads/Mitten_3", 140);
        s.At(0.1f, () => man.Walk(-10, "Offer"));
        // Given and taken in one action, so that the mitten is never in both hands or in none.
        s.At(1.7f, () =>
        {
            nan.Do("Glad").Hold(null);
            man.Do("Show").Hold("Mitten");
        });
        s.Sound(1.7f, "Claim");
        s.Rise(1.8f, "Heart", man);
        s.At(2.6f, () => man.Turn(false).Do("Shrug"));
        s.At(2.7f, () => asks.Fade(1));
        // Booked after a later line, but it runs at 2.2: the goat is on his way while the man
        // still wonders.
        s.At(2.2f, () => goat.Walk(-112, "Idle"));
        s.At(3.9f, () =>
        {
            asks.Fade(0);
            man.Do("Gasp");
            nan.Do("Gasp");
        });
        s.Sound(3.9f, "Surprised");
        s.At(5.6f, () => man.Do("Offer").Hold("Carrot"));
        // The carrot goes and the thread changes from the goat's head to the man's hand in the
        // same moment, so it looks like a trade.
        s.At(6.6f, () =>
        {
            man.Hold(null).Do("Show");
            thread.HeldBy(man, "Hand", -2, 4);
            goat.Do("Eat");
        });
        s.Sound(6.6f, "Eat");
        s.Rise(6.8f, "Heart", goat, 30, 70);
    }

    /// <summary>The bailiff melts, politely.</summary>
    static void Soup(PuppetShow s)
    {
        // Shared by the squashing, the falling hat and the two times that follow from them.
        // Starting at 3.4, he is flat at 4.9; a longer value shifts the bowl and his fading along
        // with it.
        const float melting = 1.5f;
        s.Market();
        var gusta = s.Hero(7).At(84).Hold("Ladle").Do("Cook");
        s.Thing("Pot").At(36, -4);
        var first = s.Villager().At(-20).Turn().Do("Glad");
        var second = s.Villager().At(-74).Turn();
        var bailiff = s.Hero(4003).At(-270).Turn().Hold("Door", far: true);
        // Puddle, bowl and hat wait at -20, where the bailiff's walk at 1.8 ends, and the door
        // waits beside him. If he stopped elsewhere, his remains would appear away from him.
        var slush = s.Thing("Slush").At(-20, -4).Hidden();
        var bowl = s.Thing("Bowl").At(-20, 2).Hidden();
        var door = s.Thing("Door").At(-62, 42).Before(3).Hidden();
        var hat = s.Thing("TopHat").At(-20, 104).Hidden().Before(-4);
        for (var i = 0; i < 6; i++) s.Rise(0.2f + i * 1.3f, "Steam", gusta, -48, 66, 44, 1.6f, 0.7f);

        s.Say(0, 1.7f, gusta, "Ads/Soup_1", 140);
        s.Say(1.9f, 3.9f, bailiff, "Ads/Soup_2", 160);
        s.Say(4.5f, 7, gusta, "Ads/Soup_3", 140);
        s.At(0.2f, () => bailiff.Walk(-130, "Idle"));
        s.At(1.1f, () =>
        {
            first.Hold("Bowl").Walk(-PuppetShow.Away);
            gusta.Do("Offer");
        });
        s.Sound(1.1f, "Pour");
        s.At(1.3f, () => second.Do("Gasp"));
        // The second customer clears the way 0.2 seconds before the bailiff steps up to the pot.
        s.At(1.6f, () => second.Walk(-PuppetShow.Away, step: "Run", speed: 227));
        s.At(1.8f, () => bailiff.Walk(-20, "Offer"));
        s.At(2.9f, () => bailiff.Hold("Bowl"));
        s.Sound(2.9f, "Pour");
        s.Rise(2.9f, "Steam", bailiff, 30, 40, 60, 1.4f, 0.9f);
        // Drops at 3.0, 3.3 and 3.6, from heights 104, 90 and 76: they come lower and lower, as he
        // is about to do.
        foreach (var (i, x) in new[] { 14, -22, 4 }.Index()) s.Rise(3 + i * 0.3f, "Sweat", bailiff, x, 104 - i * 14);
        s.At(3.1f, () => bailiff.Do("Glad"));
        // Slowly enough that everybody sees where the puddle comes from.
        s.At(3.4f, () =>
        {
            hat.Fade(1, 0.05f);
            slush.Fade(1, 0.5f);
            door.Fade(1, 0.05f);
            // Both hands are emptied, the far one of the door and the near one of the bowl. The
            // door's double appears in the same action; the bowl's comes at 4.4.
            bailiff.Hold(null, far: true).Hold(null);
            bailiff.Stretch(1.35f, 0.04f, melting);
            // The hat sinks from 104 to 16 in the same time in which he flattens, so it seems to
            // rest on him all the way down.
            hat.Move(-20, 16, melting);
        });
        s.Sound(3.4f, "Pour");
        s.At(2.9f + melting, () => bowl.Fade(1, 0.1f));
        // He fades at 4.8, 0.1 seconds before he is quite flat, with the puddle already in full
        // view beneath him.
        s.At(3.3f + melting, () => bailiff.Fade(0, 0.15f));
        s.At(4.4f, () => gusta.Do("Shrug"));
        // The hat tips at 5.7, 6.2 and 6.7 and swings back a quarter of a second later, each time
        // with a sound of eating: he goes on from inside the puddle.
        for (var i = 0; i < 3; i++)
        {
            var at = 5.7f + i * 0.5f;
            s.At(at, () => hat.Tilt(-14, 0.2f));
            s.Sound(at, "Eat");
            s.At(at + 0.25f, () => hat.Tilt(8, 0.2f));
        }
        s.At(7.4f, () => hat.Tilt(0, 0.2f));
        // Tilted with the cook's bow at 7.7, so that hat and cook take leave of each other; it is
        // upright again from 8.5.
        s.At(7.7f, () => hat.Tilt(-42, 0.4f));
        s.At(7.7f, () => gusta.Once("Bow"));
        s.At(8.5f, () => hat.Tilt(0, 0.4f));
    }

    /// <summary>The loudest customer for the quietest ware.</summary>
    static void Bells(PuppetShow s)
    {
        s.Market(128);
        s.Thing("Bells").At(40, 8);
        var mosswick = s.Hero(39).At(-200).Turn();
        var ludmi = s.Hero(42).At(300, -4);
        var eye = s.Thing("CubEye").HeldBy(mosswick, "Head", 20, 58).Before(-4).Hidden();
        var alarm = s.Thing("Warning", "Sign").Sized(0.42f).Hidden().At(-30, 190).Before(-5);

        s.Say(0.1f, 2.1f, mosswick, "Ads/Bells_1", 160);
        s.Say(2.3f, 3.8f, ludmi, "Ads/Bells_2", 140);
        s.Say(4.2f, 6.3f, mosswick, "Ads/Bells_3", 160);
        // The speed fits the next step: from -200 to -56 are 144, which at 62 a second takes about
        // 2.3 seconds, just when he starts to ring.
        s.At(0, () => mosswick.Walk(-56, "Ring", "Tiptoe", 62));
        s.At(2.3f, () => mosswick.Hold("Bell").Do("Ring"));
        s.Rise(2.5f, "Sound_Off", mosswick, 44, 96, 30, 1.2f, 0.4f, "Sign");
        s.At(1.2f, () => ludmi.Walk(62, "Glad"));
        s.At(3.2f, () => ludmi.Do("Blow"));
        s.At(3.9f, () =>
        {
            eye.Fade(1, 0.05f);
            alarm.Fade(1, 0.1f);
            // Both hold still from 3.9 until they creep away at 6.4 and 6.7. His last line falls
            // into this pause, while the eye is open.
            mosswick.Freeze();
            ludmi.Freeze();
        });
        s.Sound(3.9f, "Surprised");
        s.At(5.8f, () =>
        {
            eye.Fade(0, 0.3f);
            alarm.Fade(0);
        });
        s.At(6.4f, () => mosswick.Hold(null).Walk(-PuppetShow.Away, step: "Tiptoe", speed: 70));
        // She starts 0.3 seconds later but is faster, 84 against 70. The distance between them,
        // about 139 by then, shrinks by 14 a second, so she stays behind him for nearly ten
        // seconds.
        s.At(6.7f, () => ludmi.Walk(-PuppetShow.Away, step: "Tiptoe", speed: 84));
    }

    /// <summary>He is always right, one second later.</summary>
    static void Umbrellas(PuppetShow s)
    {
        s.Thing("Lamp").At(14, 30);
        s.Thing("Cart").At(124, 30);
        s.Thing("Roof").At(-96, 34);
        // Starts deep in the picture at 30, behind the queue, and changes to -6 when it falls, so
        // that it comes down in front of them.
        var slab = s.Thing("Slab").At(-96, 158).Before(30);
        var mizzle = s.Hero(37).At(62).Hold("Umbrella").Do("Offer");
        Puppet[] queue = [s.Villager().At(-36).Turn(), s.Villager().At(-94).Turn(), s.Villager().At(-152).Turn()];
        var umbrella = s.Thing("Umbrella").Hidden().HeldBy(mizzle, "Hand", 8, 50).Before(-4);
        var heap = s.Thing("Heap").At(-96, -8).Hidden();

        s.Say(0, 1.3f, mizzle, "Ads/Umbrellas_1", 140);
        s.Say(1.5f, 3.4f, queue[0], "Ads/Umbrellas_2");
        s.Say(6.3f, 8.2f, heap, "Ads/Umbrellas_3", 140);
        s.At(0.8f, () => queue[0].Do("Shrug"));
        s.At(1.2f, () => queue[1].Do("Look"));
        s.At(1.5f, () => queue[2].Do("Shrug"));
        s.At(2, () =>
        {
            mizzle.Hold(null).Do("Under");
            umbrella.Fade(1, 0.1f);
        });
        s.Sound(2, "Card");
        // First it works loose until 3.4, then it drops at 3.6 and arrives at about 4.0, when the
        // heap takes its place. These times hang together.
        s.At(2.9f, () => slab.Move(-92, 150, 0.5f));
        s.Sound(2.9f, "Dig");
        s.At(3.6f, () => slab.Before(-6).Move(-96, 20, 0.42f, isEven: true));
        s.At(3.6f, () => Array.ForEach(queue, who => who.Do("Gasp")));
        s.At(4, () =>
        {
            slab.Fade(0, 0.1f);
            // Squashed almost at once and eased back to its full shape from 4.1, which gives the
            // impact some weight.
            heap.Stretch(1.1f, 0.7f, 0.01f);
            heap.Fade(1, 0.05f);
            Array.ForEach(queue, who => who.Fade(0, 0.1f));
        });
        s.At(4.1f, () => heap.Stretch(1, 1, 0.3f));
        s.Sound(4, "Fall");
        // The queue is faded by now but still has its places, and so the dust can rise from both
        // ends of the heap.
        s.Rise(4, "Puff", queue[0], -10, 40, 30, 0.8f, 1);
        s.Rise(4, "Puff", queue[2], -10, 40, 30, 0.8f, 1);
        for (var i = 0; i < 3; i++)
        {
            // Umbrellas come up at -156, -96 and -36, about where the buried three stood, at 5.8,
            // 6.3 and 6.8. Being declared in the loop, x and own belong to their round when the
            // action runs.
            var (x, at) = (-156 + i * 60, 5.8f + i * 0.5f);
            var own = s.Thing("Umbrella").At(x, 10).Sized(0.8f).Hidden().Before(-7);
            s.At(at, () =>
            {
                own.Fade(1, 0.05f);
                own.Move(x, 98, 0.35f);
            });
            s.Sound(at, "Card");
        }
    }

    /// <summary>Long enough to tie up its own shop.</summary>
    static void Rope(PuppetShow s)
    {
        const float pace = 130;
        var edge = ShowStage.Edge;
        var (cart, awning, bella) = s.Market(4);
        bella.Sized(0.7f).Do("Idle").Turn().At(142, 20);
        var coil = s.Thing("Coil").At(-2, 66).Before(25);
        var kavi = s.Hero(5).At(-42).Do("Pull");
        var ottil = s.Hero(12).At(-152).Turn().Do("Stretched");
        var left = s.Thing("RopeLong").At(-58, 52).Before(-3).Hidden();
        var right = s.Thing("RopeLong").Turn().At(edge, 72).Before(12).Hidden();
        var knot = s.Thing("Knot").At(180, 72).Before(11).Hidden();
        // Both ends reach out of the window.
        var length = edge / 240;
        // The rope's length follows the width of the stage: an Edge of 240 leaves it as it is, 360
        // makes it half as long again. The left one starts as a stub and is drawn out from 0.4 to
        // 2.2.
        left.Stretch(0.02f, 1, 0);
        right.Stretch(length, 1, 0);
        (Puppet Part, Vector2 At, float Depth)[] shop = [.. new[] { cart, awning, coil, bella, knot }.Select(static part => (part, part.Place, part.Depth))];

        s.Say(0, 1.9f, kavi, "Ads/Rope_1", 140);
        s.Say(2.1f, 3.5f, ottil, "Ads/Rope_2", 140);
        s.Say(3.8f, 5.2f, kavi, "Ads/Rope_3", 140);
        s.At(0.4f, () =>
        {
            left.Fade(1, 0.05f);
            left.Stretch(length, 1, 1.8f);
        });
        s.Sound(0.4f, "Sew");
        s.At(1.5f, () => ottil.Do("Gasp"));
        s.At(2.3f, () => ottil.Turn(false).Do("Point"));
        // The right rope slides in from the edge to 180 and arrives at 3.0, when the knot shows on
        // that very spot.
        s.At(2.5f, () => right.Move(180, 72, 0.5f).Fade(1, 0.05f));
        s.At(3, () => knot.Fade(1));
        s.At(3.2f, () => ottil.Turn().Do("Point"));
        s.At(3.6f, () =>
        {
            bella.Do("Walk");
            Drive(0);
            // The rope isn't part of the shop and is driven on its own. It covers Away in Away /
            // pace seconds, the speed of the shop, so the knot stays at its end.
            right.Move(180 + PuppetShow.Away, 72, PuppetShow.Away / pace, isEven: true);
            kavi.Do("Gasp").Turn();
            left.Fade(0, 0.3f);
        });
        s.Sound(3.6f, "Surprised");
        s.At(4.4f, () => ottil.Do("Gasp"));
        s.At(4.7f, () => kavi.Walk(PuppetShow.Away, step: "Run", speed: 227));
        s.At(4.8f, () => ottil.Walk(PuppetShow.Away, step: "Run", speed: 227));
        s.Sound(4.8f, "Footstep");
        // The road leads round the village.
        var round = 5.6f + edge / 300;
        // A wider stage takes longer to leave, so the return waits for it: an Edge of 240 gives
        // 6.4, one of 300 gives 6.6.
        s.At(round, () =>
        {
            Drive(-edge - 240);
            // Both are set down further out than the shop and run at its pace and no longer at
            // 227. So the gaps stay as they are, 90 between the two, and they don't catch it.
            kavi.At(-edge - 400).Walk(PuppetShow.Away, step: "Run", speed: pace);
            ottil.At(-edge - 490).Walk(PuppetShow.Away, step: "Run", speed: pace);
        });
        s.Sound(round + 1.6f, "Footstep");

        // Sets the parts to their remembered places, shifted by from, and sends them the same
        // distance in the same time, so the shop stays in one piece. The time grows with the way:
        // from 0 it is Away / 130 seconds, from further left accordingly more. Place and depth
        // come from the list taken at the start, so a second drive doesn't build on where the
        // first one ended.
        void Drive(float from) => Array.ForEach(shop, part => part.Part.At(part.At.X + from, part.At.Y).Before(part.Depth)
            .Move(part.At.X + PuppetShow.Away, part.At.Y, (PuppetShow.Away - from) / pace, isEven: true));
    }
}
