/*
 * Stages short puppet scenes, each praising one ware, as scripts for PuppetShow; AdScenes.All
 * holds the methods as Play actions. A method first makes its puppets, hidden ones included, then
 * registers cues through At, Say, Sound and Rise; nothing moves until the show's Begin sorts the
 * cues and Go runs them. Cue second t fires at 1.4 + 1.3 * t, but durations given to Move, Leap or
 * Fade are not stretched. Lower depth is drawn on top. Puppets update in order of making, so a
 * prop made after its holder follows it in the same frame.
 */
namespace Brindlemoor.Game;

// Scenes in which the ware itself has something to say.
static partial class AdScenes
{
    /// <summary>The stone is the seller.</summary>
    static void Stones(PuppetShow s)
    {
        s.Market(120);
        var gorm = s.Hero(10).At(-110).Turn().Do("Sit");
        s.Thing("Stone").At(-36, 6);
        var seller = s.Thing("StoneFace").At(24);
        s.Thing("StoneWide").At(88, 8);
        // At alone would take its y of 24 as depth and draw the eyes behind the face, which has 0;
        // Before(-2) brings them over it.
        var eyes = s.Thing("StoneEyes").At(22, 24).Before(-2).Hidden();
        var flake = s.Thing("Snowflake", "Effect").Sized(0.7f).At(-10, 300).Before(-3);
        var coin = s.Thing("Coin").Hidden().At(-88, 40).Before(-4);

        // The end of a Say silences whoever is speaking, so lines must not overlap: this one ends
        // at 2, the next begins at 2.3.
        s.Say(0.1f, 2, gorm, "Ads/Stones_1", 110);
        s.Say(2.3f, 3.7f, gorm, "Ads/Stones_2", 110);
        s.Say(4, 6, seller, "Ads/Stones_3", 60);
        s.At(0.6f, () => flake.Move(-34, 50, 2));
        s.Sound(2.6f, "Chirp");
        s.At(2.8f, () => gorm.Do("SitOffer"));
        s.At(3.8f, () => eyes.Fade(1, 0.12f));
        s.Sound(3.8f, "Hum");
        s.At(4.3f, () => gorm.Do("SitGlad"));
        s.Rise(4.6f, "Heart", gorm, 8, 104);
        s.At(6.2f, () =>
        {
            coin.Fade(1, 0.05f);
            coin.Leap(22, 58, 60, 0.7f);
        });
        s.Sound(6.9f, "Coin");
        s.At(7, () => coin.Fade(0));
        s.At(7.1f, () => eyes.Stretch(1.2f, 0.3f, 0.2f));
        s.At(7.5f, () => eyes.Stretch(1, 1, 0.2f));
        s.Rise(7.6f, "Heart", gorm, 30, 96);
    }

    /// <summary>Exact to the last bite.</summary>
    static void Maps(PuppetShow s)
    {
        s.Market();
        var marlo = s.Hero(26).At(64).Do("Offer");
        var buyer = s.Figure("Villager").Wear("2").At(-30).Turn();
        var paper = s.Thing("Paper").HeldBy(marlo, "Hand", -6, 0).Before(-3);
        var map = s.Thing("Map").At(0, 60).Sized(0.45f).Hidden().Before(-20);
        var chewer = s.Thing("MapGoat").At(84, 323).Sized(0.52f).Hidden().Before(-21);
        var goat = s.Beast("Goat", 0.8f).At(-290, 10).Turn();
        // Zero seconds makes the first Go jump straight to a tenth, so that the cue at 1.8 can
        // grow the map to 1, which Sized turns into 0.45.
        map.Stretch(0.1f, 0.1f, 0);

        s.Say(0, 1.6f, marlo, "Ads/Maps_1", 140);
        s.Say(3.9f, 5.6f, buyer, "Ads/Maps_2");
        s.Say(5.9f, 7.8f, marlo, "Ads/Maps_3", 140);
        s.At(1, () =>
        {
            buyer.Do("Offer");
            paper.HeldBy(buyer, "Hand", 6, 0);
            marlo.Do("Glad");
        });
        s.Sound(1, "Card");
        s.At(1.8f, () =>
        {
            map.Fade(1, 0.1f);
            map.Stretch(1, 1, 0.5f);
            map.Move(14, 290, 0.5f);
        });
        // The way is 196 at 118 a second, about 1.7 real seconds, so the goat is eating before the
        // bite at 3.8, which comes 2.86 real seconds after this cue.
        s.At(1.6f, () => goat.Walk(-94, "Eat"));
        s.At(3.8f, () =>
        {
            map.Show("MapBitten");
            chewer.Fade(1, 0.1f);
        });
        s.Sound(3.8f, "Eat");
        for (var i = 0; i < 6; i++)
        {
            // Six nods begin from 4 to 6, each tilting back 0.2 later. That gap lasts 0.26 real
            // seconds, so a tilt of 0.18 can finish before the next one starts.
            var at = 4 + i * 0.4f;
            s.At(at, () => chewer.Tilt(9, 0.18f));
            s.At(at + 0.2f, () => chewer.Tilt(-5, 0.18f));
        }
        s.At(4.4f, () => buyer.Turn(false).Do("Gasp"));
        s.At(5.9f, () =>
        {
            paper.HeldBy(goat, "Head", 30, -4);
            buyer.Do("Shrug");
        });
        s.Sound(6.6f, "Eat");
        s.At(6.8f, () =>
        {
            paper.Fade(0);
            chewer.Fade(0);
            map.Stretch(0.1f, 0.1f, 0.5f);
            map.Fade(0, 0.5f);
            marlo.Do("Gasp");
        });
        s.Rise(7.2f, "Heart", goat, 30, 74);
    }

    /// <summary>The enemy of light likes it.</summary>
    static void Light(PuppetShow s)
    {
        s.Market(120);
        var phial = s.Hero(101).At(112).Do("Glad");
        var snuffer = s.Hero(4020).At(-280).Turn();
        Puppet[] glows = [.. new[] { -24f, 22, 66 }.Select(x => s.Thing("Glow").At(x, 12).Sized(0.9f).Before(20))];
        Puppet[] jars = [.. new[] { -24f, 22, 66 }.Select(x => s.Thing("Jar").At(x, -2))];
        var helmet = s.Thing("Snuffer").HeldBy(snuffer, "Head", 0, 30).Hidden().Before(-5);
        var warmth = s.Thing("Glow").At(-24, 30).Sized(2).Hidden().Before(19);

        s.Say(0.1f, 2, snuffer, "Ads/Light_1", 170);
        s.Say(4.1f, 5.7f, snuffer, "Ads/Light_2", 140);
        s.Say(6.1f, 7.9f, snuffer, "Ads/Light_3", 140);
        s.At(0.1f, () => snuffer.Walk(-88, "Offer"));
        s.At(0.8f, () => phial.Do("Gasp"));
        s.At(2.2f, () =>
        {
            // It must be let go, or each Go would put it back at the head. At also sets the depth
            // to its y of 86, so Before(-5) has to follow it again, or the helmet would be drawn
            // behind even the cart.
            helmet.HeldBy(null).At(-82, 86).Before(-5).Fade(1, 0.03f);
            snuffer.Wear("1").Do("Point");
            // The curve adds up to 40 to the straight way: halfway, y is 41 + 40 = 81. It lands
            // after 0.5 real seconds, before the cue at 2.7 fires 0.65 after this one.
            helmet.Leap(-24, -4, 40, 0.5f);
        });
        s.At(2.7f, () =>
        {
            glows[0].Fade(0, 0.1f);
            jars[0].Fade(0, 0.05f);
            phial.Do("Sad");
        });
        s.Sound(2.7f, "Clong");
        s.At(3.6f, () =>
        {
            helmet.Show("SnufferLit");
            warmth.Fade(0.9f, 0.7f);
        });
        s.Sound(3.6f, "Hum");
        s.At(4.1f, () => snuffer.Do("Warm"));
        s.At(4.4f, () => phial.Do("Glad"));
        s.Rise(4.7f, "Heart", snuffer, 8, 118);
        s.At(6, () =>
        {
            warmth.Fade(0, 0.3f);
            // Holding carries the place but not the depth, so each prop gets its own: jars at -6
            // over glows at -5, both over the snuffer at 0.
            jars[1].HeldBy(snuffer, "Hand", 0, -10).Before(-6);
            jars[2].HeldBy(snuffer, "HandFar", 0, -10).Before(-6);
            glows[1].HeldBy(snuffer, "Hand", 0, 0).Before(-5);
            glows[2].HeldBy(snuffer, "HandFar", 0, 0).Before(-5);
            snuffer.Walk(-PuppetShow.Away, step: "Tiptoe", speed: 62);
        });
        s.At(6.4f, () => phial.Do("Wave"));
    }

    /// <summary>Even thieves pity the bucket.</summary>
    static void Hats(PuppetShow s)
    {
        s.Market(130);
        s.Thing("Rack").At(36, 6);
        foreach (var (hat, x, y) in new[] { ("HatStraw", 36, 126), ("HatBeanie", 2, 96), ("HatWitch", 66, 60) }) s.Thing(hat).At(x, y).Before(4);
        var pail = s.Hero(21).At(-60).Turn();
        var juna = s.Hero(1).At(-140).Turn();
        var bird = s.Beast("Galewing", 0.6f).At(300, 90).Before(-8).Shadowless().Do("Run");
        // At -7 the gift is drawn behind the bird at -8, while the bucket at -9 and the hood at
        // -11 come in front.
        var gift = s.Thing("HatFur").HeldBy(bird, "Body", -8, -30).Before(-7);
        var bucket = s.Thing("Pail").Hidden().HeldBy(bird, "Body", -6, -14).Before(-9);
        var coin = s.Thing("Coin").Hidden().At(-60, 170).Before(-10);
        var hood = s.Thing("Hood").Sized(0.72f).Hidden().HeldBy(bird, "Head", -30, 50).Before(-11);

        s.Say(0, 1.6f, pail, "Ads/Hats_1", 150);
        s.Say(2.8f, 4.1f, pail, "Ads/Hats_2");
        s.Say(4.8f, 6.4f, juna, "Ads/Hats_3", 140);
        s.At(0.3f, () => bird.Move(60, 80, 1, isEven: true));
        s.At(1.3f, () => gift.HeldBy(null).Move(2, 62, 0.25f));
        s.Sound(1.4f, "Claim");
        // Unlike Walk, Move can change the height but neither turns the bird nor ends its
        // animation, so Do starts the steps here and Idle stops them at 3.4.
        s.At(1.6f, () => bird.Do("Walk").Move(-52, 100, 0.8f));
        s.At(2.5f, () =>
        {
            // The skin changes in the same cue in which the bucket appears with the bird; at 4.3
            // both are switched back together.
            pail.Wear("1").Do("Gasp");
            bucket.Fade(1, 0.03f);
            bird.Move(-44, 190, 0.6f);
        });
        s.Sound(2.5f, "Screech");
        s.At(2.9f, () => pail.Do("Sad"));
        s.At(3.4f, () => bird.Do("Idle"));
        s.At(3.8f, () => bird.Move(-54, 94, 0.5f));
        s.At(4.3f, () =>
        {
            bucket.Fade(0, 0.03f);
            pail.Wear("0").Do("Glad");
            coin.Fade(1, 0.05f);
            coin.Move(-60, 116, 0.25f);
        });
        s.Sound(4.5f, "Coin");
        s.At(4.6f, () => coin.Fade(0, 0.1f));
        s.Sound(4.7f, "Clong");
        s.At(5.2f, () => bird.Do("Walk").Move(-120, 100, 0.6f));
        s.At(6, () =>
        {
            juna.Wear("1").Do("Glad");
            hood.Fade(1, 0.03f);
            bird.Move(-90, 126, 0.4f);
        });
        s.Rise(6.3f, "Heart", juna, 6, 120);
        s.Sound(6, "Chirp");
    }

    /// <summary>Too good to be paid for.</summary>
    static void Pillows(PuppetShow s)
    {
        var (_, awning, _) = s.Market(100);
        var pillows = new[] { (64f, 70f), (110, 72), (88, 84) };
        Puppet[] wares = [.. pillows.Select(at => s.Thing("Pillow").At(at.Item1, at.Item2).Before(25))];
        var doze = s.Hero(108).At(62).Do("Offer");
        var osko = s.Hero(3).At(300, -4);
        Puppet[] buyers = [s.Villager().At(-30).Turn(), s.Villager().At(-96).Turn(), s.Villager().At(-160).Turn()];

        s.Say(0, 1.5f, doze, "Ads/Pillows_1", 140);
        // While he still stands: nobody looks for him among the sleepers.
        s.Say(1.9f, 3.6f, doze, "Ads/Pillows_2", 140);
        s.Say(5.8f, 8, osko, "Ads/Pillows_3", 140);
        for (var i = 0; i < 3; i++)
        {
            // These locals are new in each round, so each cue keeps its own buyer. For i = 1 they
            // are at 1.6, x -54 and y 17: the pillow lands at -96, 33 with depth 17.5, just behind
            // the sleeper at 17.
            var (who, ware, at, x, y) = (buyers[i], wares[i], 0.7f + i * 0.9f, -40 - i * 14f, i * 17f);
            s.At(at, () => ware.Before(y + 0.5f).Leap(x - 42, y + 16, 60, 0.45f));
            s.Sound(at, "Card");
            s.At(at + 0.4f, () => who.Turn(false).Before(y).Do("Nap").Move(x, y, 0.3f));
            s.Sound(at + 0.5f, "Sleep");
            // Rise reads the place when its cue fires, so these come from where the sleeper lies
            // by then. For i = 0 they start at 1.6, 3.1 and 4.6.
            for (var z = 0; z < 3; z++) s.Rise(at + 0.9f + z * 1.5f, "Zzz", who, -56 + z * 8, 34, 34, 1.3f, 0.6f);
        }
        s.At(3.5f, () =>
        {
            doze.Do("Stretched");
            s.Writes?.Invoke("Ads/SoldOut");
        });
        s.Sound(3.5f, "Spin_Stop");
        s.At(3.9f, () =>
        {
            // Leap leaves the depth alone, so -6 keeps him over the sleepers at 0, 17 and 34
            // although he lands at y 62.
            doze.Before(-6).Do("Nap");
            doze.Leap(-50, 62, 30, 0.5f);
        });
        s.Sound(4.4f, "Fall");
        s.Rise(4.8f, "Zzz", doze, -40, 60);
        // The way of 240 takes 2.03 real seconds and ends just before the awning's cue, 2.08 after
        // this one. A Do before he arrives would drop the waiting "Offer" and change his steps
        // while he still slides on.
        s.At(5, () => osko.Walk(60, "Offer"));
        s.At(6.6f, () => awning.Before(-8).Leap(-66, 66, 40, 0.7f));
        s.Sound(6.6f, "Sew");
        s.At(7.4f, () => osko.Do("Cosy"));
        s.Rise(7.6f, "Heart", osko, 0, 120);
    }

    /// <summary>The gift is a swap.</summary>
    static void Gifts(PuppetShow s)
    {
        s.Thing("Lamp").At(-150, 30);
        s.Thing("Cart").At(150, 34);
        var balloon = s.Beast("Balloon", 0.66f).At(0, 136).Before(-4).Shadowless();
        var wim = s.Hero(2).At(-4).Do("Reach");
        var crate = s.Thing("Crate").At(-90, 2);
        var duchess = s.Beast("Duchess", 0.66f).At(110, 2);
        var parcel = s.Thing("Parcel").Hidden().At(-40, 160).Before(-5);
        var picture = s.Thing("Picture").Hidden().At(-74, 6).Before(-6);

        s.Say(0, 1.5f, wim, "Ads/Gifts_1", 140);
        s.Say(4.1f, 5.8f, wim, "Ads/Gifts_2", 120);
        s.Say(6.1f, 8, wim, "Ads/Gifts_3", 120);
        s.Sound(0.2f, "Footstep");
        s.At(1.1f, () => crate.Move(-4, 2, 0.4f));
        s.At(1.5f, () => wim.Do("Reach").Move(-4, 40, 0.25f));
        s.Sound(1.5f, "Hammer_Wood");
        s.At(2.1f, () =>
        {
            wim.Move(-4, 92, 0.25f);
            duchess.Before(-1).Leap(0, 40, 40, 0.35f);
        });
        s.Sound(2.4f, "Squeal");
        s.At(2.5f, () => wim.Move(-4, 84, 0.2f));
        // The balloon is down after 0.6 real seconds; the cue that puts the duchess into its
        // basket follows 0.65 after this one.
        s.At(3.2f, () => balloon.Move(0, 40, 0.6f));
        s.At(3.7f, () =>
        {
            wim.Do("Gasp").Leap(-84, 0, 50, 0.5f);
            // Depth -3 puts her behind the balloon at -4, and Sized shrinks her from 0.66 at once,
            // without a transition.
            duchess.HeldBy(balloon, "Basket", 4, -16).Before(-3).Sized(0.5f);
        });
        s.At(4, () => balloon.Move(96, 130, 1.8f));
        s.At(4.2f, () =>
        {
            wim.Do("Sit");
            parcel.Fade(1, 0.05f);
            parcel.Move(-74, 8, 0.35f);
        });
        s.Sound(4.2f, "Fall");
        s.Sound(4.6f, "Surprised");
        s.At(6, () =>
        {
            // The picture waits hidden at -74, 6, almost where the parcel landed at -74, 8, so two
            // equal fades swap them in place.
            parcel.Fade(0, 0.1f);
            picture.Fade(1, 0.1f);
            wim.Do("SitGlad");
        });
        s.Sound(6, "Chest_Open");
        s.Rise(6.4f, "Heart", wim, 20, 90);
    }
}
