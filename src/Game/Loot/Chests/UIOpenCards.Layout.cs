partial class UIOpenCards
{
    /// <summary>Cards fly up from the box to the upper half of the screen.</summary>
    const float BoxAt = -700, CardAt = 410, Near = 1.6f, Far = 0.56f, BoxScale = 1.7f, CardScale = 2.9f, GiftScale = 3.2f, HalfCard = 150 * CardScale;
    /// <summary>It grows and shrinks about a point so far below it: as long as it stands near, there is room for words before it.</summary>
    const float Below = 84;

    /// <summary>
    /// The layout that the subclasses share; only the rig of the box differs. It fills the view's
    /// fields through Keep and out parameters, and Init needs them, since it subscribes to both
    /// skeletons. The figures take no taps, so these reach the button that calls OnClick.
    /// </summary>
    protected static SceneObject Build(UIOpenCards view, string rig)
    {
        (view.Mask, view._rig) = (MaskType.None, new FigureGraphic(rig) { TakesTaps = false });
        view._rig.Skeleton.Scale = new Vector2(BoxScale);
        view._rigCard = new FigureGraphic("Card") { TakesTaps = false };
        view._rigCard.Skeleton.Scale = new Vector2(CardScale);
        var crowd = Feast.Crowd(near: 1.4f);
        // Kept in a field as well, because UIOpenChest hides it until the player knows chests.
        var skip = view._btnSkip = Ui.Button("Blue_Small", "Skip", view.OnSkip, 200).At(Align.UpperRight, -30, -40);
        // The pivot of the box layer lies 84 below the box, at -784 from the middle; with a height
        // of 1920 that is 0.5 - 784 / 1920, about 0.09. Scaling therefore moves the box only a
        // little: at Near it stands at -784 + 84 * 1.6, about -650, and at Far at about -737.
        // Change BoxAt or Below and the pivot follows.
        var screen = Kit.View(view,
            Feast.Square(new Button { Clicked = view.OnClick, Feedback = Feedback.None }),
            Ui.Box("Glow").FillWindow().Keep(out view._objGlow).With(
                Shine("#FFD24A90", "Effect/Glow", 900).At(Align.MiddleCenter, 0, BoxAt + 180),
                Shine("#FFC95AA0", "Effect/Glow", 1500).At(Align.MiddleCenter, 0, CardAt),
                Shine("#FFFFFF70", "Kit/Shine", 1700).With(new Turning { DegreesPerSecond = 10 }).At(Align.MiddleCenter, 0, CardAt)),
            Ui.Box("Box").FillWindow().Set<SceneObject>(static box => box.Rect.Pivot = new(0.5f, 0.5f + (BoxAt - Below) / Painter.Height)).Keep(out view._box).With(
                // It leaves the houses beside it as they are.
                Shine("#FFB84A70", "Effect/Glow", 860).At(Align.MiddleCenter, 0, BoxAt + 200),
                Shine("#FFF2C870", "Kit/Shine", 900).With(new Turning { DegreesPerSecond = 8 }).At(Align.MiddleCenter, 0, BoxAt + 140),
                Shine("#FFE9A0D0", "Effect/Glow", 540).At(Align.MiddleCenter, 0, BoxAt + 220),
                Shine("#39407AB0", "Effect/Glow", 620).Size(620, 130).At(Align.MiddleCenter, 0, BoxAt + 6),
                new SceneObject("Glitter").Size(10, 10).With(new ParticleGraphic { Emitter = Glitter }).At(Align.MiddleCenter, 0, BoxAt + 420),
                Effect(Dust, 0, BoxAt, out view._effSpawn),
                Spot(view._rig, BoxAt),
                Effect(Burst, 0, BoxAt + 200, out view._effAttack)),
            // Only a wide window has room for them beside the box.
            WidePage.Build(isWide => crowd.Active = isWide, crowd),
            Remaining(view).At(Align.MiddleCenter, 420, BoxAt + 130),
            Spot(view._rigCard, CardAt),
            Untouched("OnCard").Keep(out SceneObject card).At(Align.MiddleCenter, 0, CardAt - 10),
            Effect(Emitters.Confetti, 0, CardAt, out view._effEpic),
            Ui.Still("Kit/Ribbon_Yellow", "Banner").Keep(out view._banner).Size(760, 128).At(Align.MiddleCenter, 0, CardAt - HalfCard - 8),
            Untouched("Told").Keep(out SceneObject told),
            WidePage.Build(isWide => view.Enlarge(isWide ? 1.4f : 1), skip,
                Untouched("Prompt").Size(430, 124).Keep(out view._btnContinue)
                    .With(Ui.Still("Kit/Button_Green_Large", "Continue").Fill().With(Ui.Term("Tap to continue", 48).Fill(20, 14, 20, 4)).With(Pulse()))
                    .At(Align.LowerCenter, 0, 22)))
            .With(Row(card, GiftScale, LootIcons.Cards, out view._rewardFx), Row(told, 1, CardTexts.All, out view._rewardDesc));
        // Show sets its alpha to 0 while a victory is still to be seen, and OnClick takes that 0
        // as the sign to ignore taps.
        view._content.With(view._seen = new CanvasGroup());
        return screen;
    }

    /// <summary>A wide window is seen from farther away: its words are larger.</summary>
    void Enlarge(float scale)
    {
        // All three must exist by now. Build sets _rewardDesc last, in the Row call after the view
        // is put together, so this cannot run earlier than that.
        foreach (var words in new[] { _banner.Object, _rewardDesc.lootContent, _objRemaining }) words.Transform.LocalScale = new(scale, scale, 1);
        // The card's lower edge is at 410 - 150 * 2.9 = -25. From there the words move down by
        // half of what their height exceeds the name's, times the scale, because a larger block
        // reaches farther up from its middle. If the difference were 200, the middle would be at
        // -125 for scale 1 and at -165 for 1.4.
        _rewardDesc.lootContent.At(Align.MiddleCenter, 0, CardAt - HalfCard - (CardTexts.Height - CardTexts.Name) / 2 * scale);
    }

    /// <summary>Twinkles around the box, so that the night is a feast.</summary>
    static readonly Emitter Glitter = new()
    {
        Pictures = ["Effect/Star", "Effect/Spark"], Rate = 7, Life = new(0.9f, 1.8f), Area = new(980, 900), Direction = new(80, 100), Speed = new(10, 40), Size = new(16, 44), Growth = 0.4f, Most = 14,
        Colors = new((0, Color.Clear), (0.3f, Color.White), (0.7f, Color.White), (1, Color.Clear)),
    };

    /// <summary>
    /// Square unless the caller sets another size afterwards, as the flat shadow under the box
    /// does. It takes no taps, since it lies over the button that fills the window.
    /// </summary>
    static SceneObject Shine(string color, string picture, float size) =>
        Ui.Picture(picture, "Light").Size(size, size).Set<Image>(light => (light.Color, light.TakesTaps) = (Color.Hex(color), false));

    /// <summary>The component stands on the view: rows fill places of the layout.</summary>
    static Component Row(SceneObject place, float scale, LootIcons icons, out UIReward reward)
    {
        // The place itself is scaled, so the icons put into it grow with it and need no sizes of
        // their own.
        place.Transform.LocalScale = new Vector3(scale, scale, 1);
        // The same object goes to the caller's field and onto the view, so Set and Clear on the
        // field act on what is shown.
        return reward = new UIReward { lootContent = place, lstLootItem = icons };
    }

    /// <summary>Taps on it open the next card, as everywhere.</summary>
    static SceneObject Untouched(string name) => new SceneObject(name).Size(10, 10).With(new CanvasGroup { BlocksTaps = false });

    /// <summary>
    /// The object only marks a point; how large the figure appears is decided by the skeleton's
    /// scale.
    /// </summary>
    static SceneObject Spot(FigureGraphic figure, float y) => new SceneObject(figure.Skeleton.Rig.Name).Size(10, 10).With(figure).At(Align.MiddleCenter, 0, y);

    /// <summary>
    /// Stays still until someone calls Play: OnBoxSignal for dust and burst, OnCardSignal for the
    /// confetti.
    /// </summary>
    static SceneObject Effect(Emitter emitter, float x, float y, out ParticleGraphic effect) =>
        new SceneObject("Effect").Size(10, 10).With(new ParticleGraphic { Emitter = emitter, PlaysAtOnce = false }).Keep(out effect).At(Align.MiddleCenter, x, y);

    /// <summary>
    /// ShowRemaining fills in the text and hides the whole when no card is left. The label is wider
    /// than the card back above it and may shrink from 34 to 20, which leaves room for longer
    /// translations.
    /// </summary>
    static SceneObject Remaining(UIOpenCards view) => Untouched("Left").Size(90, 116).Keep(out view._objRemaining).With(
        Ui.Picture("Card/Back").Fill().Set<Image>(image => (image.KeepsAspect, image.TakesTaps) = (true, false)),
        Ui.Text("", 34).Set<Label>(static text => text.MinSize = 20).Size(160, 50).Keep(out view._txtRewardRemaining).At(Align.LowerCenter, 0, -52));

    /// <summary>
    /// Sits on the picture inside the prompt, so the scale of the prompt itself is left alone.
    /// </summary>
    static ScaleMotion Pulse() => new() { check = CheckType.Forever, start = Vector3.One, finish = new Vector3(1.07f, 1.07f, 1), duration = 0.6f };

    /// <summary>
    /// Played when the box lands, that is, at the "attack" signal of the drop animation. The colour
    /// ends fully transparent, so the puffs fade instead of vanishing at once.
    /// </summary>
    static readonly Emitter Dust = new()
    {
        Burst = 14, Life = new(0.4f, 0.8f), Area = new(320, 10), Direction = new(0, 180), Speed = new(60, 220), Size = new(40, 80), Growth = 1.6f, Most = 14,
        Colors = new((0, Color.Hex("#E2EEFBD0")), (1, Color.Hex("#E2EEFB00"))), Pictures = ["Effect/Puff"],
    };

    /// <summary>
    /// Played at the "attack" signal of each opening, 200 above the foot of the box. The downward
    /// pull bends the sparks back after they have shot up.
    /// </summary>
    static readonly Emitter Burst = new()
    {
        Burst = 26, Life = new(0.5f, 1.1f), Area = new(160, 20), Direction = new(40, 140), Speed = new(350, 900), Pull = new(0, -700), Size = new(20, 46), Growth = 0.3f,
        Spin = new(-200, 200), Most = 26,
        Pictures = ["Effect/Star", "Effect/Spark"],
    };
}
