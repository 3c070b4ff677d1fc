/*
 * Plays short comic scenes with puppets, written as timetables. A method runs through once: it
 * places figures and things, many of them hidden, and books speech, sounds and actions by their
 * second in the show. What stands inside s.At runs later, so it sees the puppets as they are by
 * then. Bookings don't stand strictly in order of time; read their first number. Several effects
 * hang on two bookings that meet, such as a leap of 0.3 seconds and the grip that follows it, so
 * times should be moved together.
 */
namespace Brindlemoor.Game;

// Scenes with noise, paper and smoke.
static partial class AdScenes
{
    /// <summary>He pays the audience.</summary>
    static void Music(PuppetShow s)
    {
        s.Market(128);
        var fiddler = s.Figure("Fiddler").At(50).Do("Fiddle").Hold("Stick");
        // A thing of its own and not part of the fiddler's pose, because it has to come loose and
        // break at 6.6.
        var fiddle = s.Thing("Fiddle").HeldBy(fiddler, "HandFar", -4, 18).Tilted(-58).Before(-3);
        Puppet[] hens = [s.Beast("Hen", 0.6f).At(-6, -12), s.Beast("Hen", 0.6f).At(90, -14).Turn(), s.Beast("Hen", 0.6f).At(-50, -10)];
        Puppet[] crowd = [s.Villager().At(-60).Turn(), s.Villager().At(-116).Turn(), s.Villager().At(-170).Turn()];
        // Notes rise at 0.3, 0.85, 1.4, 1.95 and 2.5. The remainder shifts them sideways to -30,
        // -16 and -2 and then starts over, so they don't climb in one line.
        for (var i = 0; i < 5; i++) s.Rise(0.3f + i * 0.55f, "Note", fiddler, -30 + i % 3 * 14, 96, 40, 1, 0.5f);
        for (var i = 0; i < 4; i++) s.Sound(0.1f + i * 0.7f, "Squeal");

        s.Say(0, 1.5f, fiddler, "Ads/Music_1", 140);
        s.Say(1.8f, 3.2f, crowd[0], "Ads/Music_2");
        s.Say(4.5f, 6.3f, crowd[0], "Ads/Music_3");
        s.At(0.7f, () =>
        {
            hens[0].Walk(-PuppetShow.Away, step: "Run", speed: 190);
            hens[2].Walk(-PuppetShow.Away, step: "Run", speed: 200);
            hens[1].Walk(PuppetShow.Away, step: "Run", speed: 190);
        });
        s.Sound(0.7f, "Chicken");
        s.At(1.5f, () => Array.ForEach(crowd, who => who.Do("Ears")));
        // The one furthest out goes first: crowd[2] at 2.0, crowd[1] at 2.2, crowd[0] at 2.4.
        // Their goals are 30 apart in the same order, so nobody has to pass through another.
        foreach (var (i, who) in crowd.Index()) s.At(2 + (2 - i) * 0.2f, () => who.Walk(-300 - i * 30));
        s.At(3, () => fiddler.Do("Gasp"));
        for (var i = 0; i < 4; i++)
        {
            // The gems fly at 3.3, 3.46, 3.62 and 3.78 and land at -90, -124, -158 and -192, where
            // the crowd was. The variables are declared inside the loop, so the delayed action
            // keeps the values of its own round.
            var (gem, at, x) = (s.Thing("Gem", "Material").Sized(0.3f).Hidden().At(30, 70).Before(-5), 3.3f + i * 0.16f, -90 - i * 34f);
            s.At(at, () =>
            {
                gem.Fade(1, 0.03f);
                gem.Leap(x, 8, 70, 0.6f);
            });
            s.Sound(at + 0.5f, "Gem");
        }
        s.At(3.2f, () => fiddler.Do("Toss"));
        // Back to nearly the old places, -64, -118 and -172, this time with crowd[0] in front.
        // They start while the last gems are still in the air.
        foreach (var (i, who) in crowd.Index()) s.At(3.9f + i * 0.12f, () => who.Walk(-64 - i * 54, "EarsGlad", "Run", 300));
        s.At(4.3f, () => fiddler.Do("Fiddle"));
        s.Rise(4.8f, "Note", fiddler, -20, 96, 40, 1, 0.5f);
        s.At(6, () => fiddler.Once("Bow"));
        s.At(6.6f, () =>
        {
            // Let go first, so that the half fiddle follows its own move to the ground and no
            // longer the hand.
            fiddle.HeldBy(null).Show("FiddleHalf");
            fiddle.Move(20, 4, 0.3f);
        });
        s.Sound(6.6f, "Clong");
        s.Rise(6.8f, "Note", fiddler, -40, 20, 40, 1, 0.5f);
        s.At(7.2f, () => Array.ForEach(crowd, who => who.Do("Cheer")));
        s.Sound(7.2f, "Cheer");
    }

    /// <summary>A form for everything.</summary>
    static void Receipts(PuppetShow s)
    {
        s.Market(132);
        s.Thing("Desk").At(20, -2);
        var rimely = s.Hero(48).At(72, 4).Hold("Stamp").Do("Stamp");
        var pile = s.Thing("Pile").At(132, -6).Hidden();
        // Pressed flat at once while hidden. From 5.6 it grows for 2.2 seconds and is full at 7.8,
        // just before he turns round to it at 7.9.
        pile.Stretch(1, 0.06f, 0);
        Puppet[] folk = [s.Villager().At(-60).Turn(), s.Villager().At(-170).Turn()];
        var goat = s.Beast("Goat", 0.8f).At(-300, 2).Turn();

        s.Say(0.5f, 1.7f, folk[0], "Ads/Receipts_1");
        s.Say(1.9f, 3.5f, rimely, "Ads/Receipts_2", 160);
        s.Say(4.8f, 7, rimely, "Ads/Receipts_3", 160);
        foreach (var (i, who) in folk.Index())
        {
            // The two are served at 0.4 and 1.7, and what follows in this loop counts from there.
            var at = 0.4f + i * 1.3f;
            var receipt = s.Thing("Receipt").Hidden().At(18, 62).Before(-4);
            var asks = s.Thing("Question", "Sign").Sized(0.4f).Hidden().HeldBy(who, "Head", 4, 74).Before(-5);
            // The first stands at the desk from the start; his walk would fall at -0.5, before the
            // show. The second sets out at 0.8.
            if (i > 0) s.At(at - 0.9f, () => who.Walk(-40, "Idle"));
            s.At(at, () =>
            {
                receipt.Fade(1, 0.05f);
                // His place is read when the paper flies and not when the scene is built, so it
                // reaches the second man where his walk has brought him.
                receipt.Leap(who.Place.X + 26, 44, 20, 0.3f);
            });
            s.Sound(at, "Hammer_Wood");
            // The leap takes 0.3 seconds. Gripping the paper earlier would cut its flight short.
            s.At(at + 0.35f, () => receipt.HeldBy(who, "Hand", 2, 4));
            s.At(at + 0.3f, () => who.Do("Offer"));
            s.At(at + 0.4f, () => asks.Fade(1, 0.1f));
            s.At(at + 0.9f, () =>
            {
                asks.Fade(0, 0.1f);
                who.Walk(-PuppetShow.Away);
            });
        }
        // Two papers wait on the same spot: one is eaten, the other ends up on the goat's head. A
        // single one couldn't do both, as the first has faded by 4.6.
        var bite = s.Thing("Receipt").Hidden().At(18, 62).Before(-4);
        var fine = s.Thing("Receipt").Hidden().At(18, 62).Before(-4);
        s.At(1.8f, () => goat.Walk(-46, "Idle"));
        s.At(3.7f, () =>
        {
            bite.Fade(1, 0.05f);
            bite.Leap(-8, 56, 16, 0.3f);
        });
        s.Sound(3.7f, "Hammer_Wood");
        s.At(4, () => bite.HeldBy(goat, "Head", 28, -6));
        s.At(4.1f, () => goat.Do("Eat"));
        s.Sound(4.2f, "Eat");
        s.At(4.6f, () => bite.Fade(0));
        s.At(4.7f, () =>
        {
            fine.Fade(1, 0.05f);
            fine.Leap(-8, 70, 16, 0.3f);
        });
        s.Sound(4.7f, "Hammer_Wood");
        s.At(5, () => fine.HeldBy(goat, "Head", 12, 24));
        s.At(5.6f, () => pile.Stretch(1, 1, 2.2f));
        s.At(5.9f, () => pile.Fade(1));
        // Stamps from 5.7 to 7.4, within the time in which the pile grows.
        for (var i = 0; i < 6; i++) s.Sound(5.7f + i * 0.34f, "Hammer_Wood");
        s.At(7.9f, () => rimely.Turn().Do("Glad"));
        s.Rise(8, "Star", rimely, 50, 150, 20, 1, 0.6f);
    }

    /// <summary>She hears it the wrong way round.</summary>
    static void Fireworks(PuppetShow s)
    {
        s.Thing("Lamp").At(-176, 34);
        s.Thing("Cart").At(150, 34);
        var poppi = s.Hero(34).At(52).Hold("Stick").Do("Crouch");
        s.Thing("Rocket").At(2, -4);
        Puppet[] crowd = [s.Villager().At(-70, 6).Turn(), s.Villager().At(-124, 10).Turn(), s.Villager().At(-178, 4).Turn()];
        var star = s.Thing("Star", "Effect").Sized(0.3f).Hidden().At(2, 90).Before(-4);
        // Twelve bursts share four pictures. Sideways they are spread by the width of the stage:
        // -160 becomes two thirds of Edge to the left, however wide it is. Heights are only scaled
        // down, 450 to 333.
        Puppet[] bursts = [.. new[] { (-110f, 330f), (70, 380), (-10, 270), (140, 290), (-160, 420), (20, 450), (-70, 400), (100, 300), (-150, 300), (150, 420), (0, 340),
            (-30, 440) }.Select((at, i) => s.Thing($"Burst{i % 4}").Sized(0.55f).Hidden().At(at.Item1 * ShowStage.Edge / 240, at.Item2 * 0.74f).Before(90))];

        s.Say(0, 1.6f, poppi, "Ads/Fireworks_1", 140);
        s.Say(3.8f, 4.9f, crowd[0], "Ads/Fireworks_2");
        s.Say(5, 6.4f, poppi, "Ads/Fireworks_3", 140);
        s.Sound(0.3f, "Fire_On");
        s.Rise(0.5f, "Spark", poppi, -40, 26, 20, 0.6f, 0.5f);
        s.At(0.9f, () =>
        {
            poppi.Hold(null).Do("Ears");
            Array.ForEach(crowd, who => who.Do("Ears"));
        });
        s.At(3, () => crowd[0].Do("Look"));
        s.At(3.6f, () =>
        {
            star.Fade(1, 0.05f);
            star.Move(6, 118, 0.5f);
        });
        s.Rise(3.6f, "Puff", poppi, -48, 70, 14, 0.7f, 0.3f);
        s.Sound(3.6f, "Breath");
        s.At(4.2f, () => star.Fade(0, 0.2f));
        s.At(4, () => poppi.Do("Glad"));
        s.At(4.3f, () => Array.ForEach(crowd, who => who.Do("Shrug")));
        // The bursts start 0.18 seconds apart, from 6 to 7.98, and overlap, since one takes 1.6
        // seconds until it has faded. The last is gone at about 9.6.
        foreach (var (i, burst) in bursts.Index())
        {
            var at = 6 + i * 0.18f;
            s.At(at, () =>
            {
                burst.Stretch(0.2f, 0.2f, 0);
                burst.Fade(1, 0.05f);
            });
            // Booked a moment after the shrinking to 0.2, so that the growth begins from the small
            // size.
            s.At(at + 0.03f, () => burst.Stretch(1.15f, 1.15f, 0.7f));
            s.At(at + 0.9f, () => burst.Fade(0, 0.7f));
            s.Sound(at, "Cannon");
        }
        s.At(6.6f, () => Array.ForEach(crowd, who => who.Do("Cheer")));
        s.At(6.8f, () => poppi.Do("Wave"));
    }

    /// <summary>Some need no ware.</summary>
    static void Air(PuppetShow s)
    {
        s.Thing("Furnace").At(128, 30);
        s.Thing("Lamp").At(270, 10);
        var oru = s.Hero(9).At(62).Do("Hug");
        var filled = s.Thing("Sack").HeldBy(oru, "Hand", -10, 34).Before(-3);
        var buyer = s.Figure("Villager").Wear("1").At(-64).Turn();
        // The sack exists twice, with the seller and with the buyer. At 1.3 one fades as the other
        // appears, which looks like a sale and spares moving it from hand to hand.
        var sack = s.Thing("Sack").Hidden().HeldBy(buyer, "Hand", 10, 34).Before(-4);
        var ayola = s.Hero(13).At(-480, 200).Turn().Do("Drift").Before(60);
        var tether = s.Thing("Tether").Hidden().Before(-5);
        // Starts slack and is blown up from 0.1 to 1.1, so it is full before it changes hands at
        // 1.3.
        filled.Stretch(0.4f, 0.5f, 0);

        s.Say(0, 1.6f, oru, "Ads/Air_1", 140);
        s.Say(2.3f, 4.1f, buyer, "Ads/Air_2");
        s.Say(6.6f, 8.2f, buyer, "Ads/Air_3");
        s.At(0.1f, () => filled.Stretch(1, 1, 1));
        s.Sound(0.1f, "Breath");
        s.At(1.3f, () =>
        {
            filled.Fade(0, 0.05f);
            sack.Fade(1, 0.05f);
            oru.Do("Glad");
            buyer.Do("Hug");
        });
        s.Sound(1.3f, "Claim");
        // He rises in three moves that don't overlap: to 54 by 4.2, to 60 by 5.4, and to 112 from
        // 5.6 on.
        s.At(2, () => buyer.Do("Float").Move(-64, 54, 2.2f));
        s.Sound(2, "Surprised");
        s.At(2.4f, () => oru.Do("Gasp"));
        // She passes above them while nobody speaks: no bubble hides her.
        s.At(2.8f, () => ayola.Move(PuppetShow.Away, 206, 8.7f, isEven: true));
        s.At(4.4f, () => buyer.Move(-58, 60, 1));
        s.At(4.8f, () => ayola.Do("Wave"));
        s.At(5.8f, () => ayola.Do("Drift"));
        s.At(5.6f, () =>
        {
            // Released before it moves, or it would stay tied to his hand. The tether takes over
            // in the same action, so he isn't seen hanging from nothing.
            sack.HeldBy(null).Move(-40, PuppetShow.Away, 4);
            tether.HeldBy(buyer, "Hip", 0, 6).Fade(1, 0.1f);
            oru.Walk(-6, "Show");
            // Beside him: above his head she would seem to stand on it.
            buyer.Do("Drift").Move(-62, 112, 1);
        });
        s.At(6.6f, () => buyer.Do("Wave"));
        s.Rise(6.8f, "Heart", buyer, 6, 110);
    }
}
