using Brindlemoor.Game;

partial class UIGameMode
{
    const float Width = 980, Gap = 20, Foot = 44, Both = 1920;
    /// <summary>In a wide window: what can't be played yet is a promise, and leaves its room to what can.</summary>
    static float CampaignWidth => Both - RaidWidth;
    static float RaidWidth => IsRaidOpen ? 760 : 540;
    static bool IsRaidOpen => SOBossRaidConditionUnlock.Instance?.ConditionUnlock() == true;

    /// <summary>Each way that is built, in the order in which the player gets to know them.</summary>
    static IEnumerable<(SceneObject Card, Func<float> Broad)> Cards()
    {
        if (Features.IsBuilt(Feature.Campaign)) yield return (Campaign(), static () => CampaignWidth);
        if (Features.IsBuilt(Feature.BossRaid)) yield return (Raid(), static () => RaidWidth);
    }

    [Template("Views/UIGameMode")]
    static SceneObject Build()
    {
        var view = new UIGameMode();
        var cards = Cards().ToArray();
        // They stand below one another, and side by side in a wide window.
        var all = Ui.Box("Cards").With([.. cards.Select(static card => card.Card)]).With(new WhenWide(isWide =>
        {
            var at = 0f;
            foreach (var (card, broad) in cards)
            {
                card.At(Align.UpperLeft, isWide ? at : 0, isWide ? 0 : -at);
                at += Gap + (isWide ? broad() : GameModeCard.Height);
            }
        }));
        return Kit.Popup(view, "Menu/BIGMAP", Width, 84 + 60 + cards.Length * (GameModeCard.Height + Gap) + Foot, all,
            Ui.Term("Battle/VillageWaits", 34, ink: true).Set<Label>(static text => text.MinSize = 26).At(Align.LowerCenter, 0, -4).Size(Width - 90, Foot))
            .SizedWhenWide(72 + Both + Gap, 84 + 60 + GameModeCard.Tall + Gap + Foot);
    }

    static SceneObject Raid()
    {
        var item = new UIGameModeItemBossRaid { Consume = new() { Type = BattleType.BossRaid, Value = 1 } };
        // Whoever can't be fought yet waits behind the ice.
        static SceneObject Ice(float alpha) => Ui.Picture("Condition/Ice", "Ice").Set<Image>(ice => (ice.TakesTaps, ice.Color) = (false, Color.White.WithAlpha(alpha)))
            .Size(450, 460).At(Align.LowerCenter, 0, -80);
        var (behind, ice) = (Ice(0.8f), Ice(0.16f));
        var card = GameModeCard.Build(item, "Menu/BOSSRAID", static () => RaidWidth, 1, [Kit.Glow("#FF9A3C", 760, 560).At(Align.LowerCenter, 0, -250), behind, Kit.Glow("#FFB04AA0", 620, 300).At(Align.LowerCenter, 0, -170),
            GameModeCard.Figure(out item._boss, true, isAlone: true), ice],
            GameModeCard.Number(out item._levelText).Keep(out SceneObject number), Tickets(BattleType.BossRaid).Keep(out SceneObject tickets));
        var closed = Ui.Box("Closed").Size(GameModeCard.Told, 84)
            .With(Ui.Still("Sign/Lock").Size(44, 44).At(Align.MiddleLeft, -4), Ui.Text("", 34).Set<Label>(static text => (text.MinSize, text.Wrap, text.Align, text.Color) = (24, true, TextAlign.Left, GameModeCard.Gold))
                .Keep(out item._conditionUnlockText).Fill(50));
        // He comes so near that his feet are out of sight.
        item._boss.Object.At(Align.LowerCenter, 86, -74);
        // And over the upper edge: this fight is another kind of fight, as one sees by its colour, too.
        var loom = Ui.Box("Loom", new Mask()).With(item._boss.Object, ice);
        loom.With(new WhenWide(isWide => loom.Fill(4, isWide ? GameModeCard.Strip : 10, isWide ? 10 : GameModeCard.Beside, -70)));
        card.With(loom);
        loom.SiblingIndex = card.Find("Told")!.SiblingIndex;
        card.Find("Frame")!.Get<Image>()!.Color = Color.Hex("#C92F36");
        var night = card.Find("Words")!;
        night.Find("Begins")!.Get<Image>()!.Sprite = Sprites.Find("Kit/Night_Red_Begins");
        (night.Get<Image>()!.Sprite, night.Find("Hills")!.Get<Image>()!.Color) = (Sprites.Find("Kit/Night_Red"), Color.Hex("#FF8A70"));
        // In the place of the number that it will have.
        closed.With(new WhenWide(isWide => closed.At(Align.UpperLeft, 24, isWide ? -82 : -96).Size(isWide ? 490 : GameModeCard.Told, isWide ? 44 : 84)));
        (item._objActive, item._objInActive) = ([.. item._objActive, number, tickets], [closed, behind, ice]);
        item._imgBanner.Sprite = Sprites.Find("Raid/Card");
        item._imgBanner.Object.With(new WhenWide(isWide => item._imgBanner.Object.At(Align.MiddleCenter, isWide ? 0 : GameModeCard.Fades / 2).Size(isWide ? 880 : 660, isWide ? 605 : 454)));
        card.Find("Told")!.With(closed);
        // Until then it tempts with all that it pays.
        return card.With(new WhenWide(isWide =>
        {
            GameModeCard.Tempt(card, item, isWide || !IsRaidOpen);
            // There his head would be out of sight, too.
            if (isWide) item._boss.Object.Transform.LocalScale *= 0.75f;
        }));
    }

    /// <summary>What a fight costs stands where one decides for it, and when there is more to pay with.</summary>
    static SceneObject Tickets(BattleType type)
    {
        var tickets = TicketCounter.Build(type, ink: false, isTold: true);
        return tickets.With(new WhenWide(isWide =>
        {
            tickets.Transform.LocalScale = new(0.9f, 0.9f, 1);
            tickets.At(isWide ? Align.UpperRight : Align.LowerLeft, isWide ? -30 : 30, isWide ? -26 : 134);
        }));
    }

    /// <summary>So much higher they stand.</summary>
    const float Farther = 62;

    static SceneObject Campaign()
    {
        const float land = 1836;
        var item = new UIGameModeItemCampaign();
        // A wide window has room for those who stand by them.
        var behind = new SceneObject("Behind").Size(10, 10).With(GameModeCard.Figure(out item._friend, false), GameModeCard.Figure(out item._other, true)).At(Align.LowerCenter);
        var card = GameModeCard.Build(item, "Menu/CAMPAIGN", static () => CampaignWidth, 0.72f,
            [behind, GameModeCard.Figure(out item._enemy, true), GameModeCard.Figure(out item._hero, false)],
            GameModeCard.Number(out item._stageText),
            Tickets(BattleType.Campaign)).Badged(Badges.BattleTicket).With(new WhenWide(isWide =>
            {
                behind.Active = isWide;
                foreach (var (place, one) in behind.Children.Index()) one.At(Align.LowerCenter, (place == 0 ? -0.26f : 0.26f) * CampaignWidth, Farther);
                // They meet before the gate at the far end of the land, which ends with the card.
                item._imgBanner.Object.At(Align.MiddleCenter, isWide ? Math.Max(-290, (CampaignWidth - land) / 2) : -440, -218);
            }));
        item._imgBanner.Object.Size(land, 1275);
        return card;
    }
}

/// <summary>How all ways to fight look on their cards: who meets there, and beside the picture what it is, what it earns and the way to it.</summary>
static class GameModeCard
{
    public const float Height = 430;
    /// <summary>For so high a card those who stand there are drawn.</summary>
    const float Stage = 330;
    /// <summary>In a wide window the words stand below the picture.</summary>
    public const float Tall = 850, Strip = 326;
    public static readonly Color Gold = Color.Hex("#FFE27A");
    /// <summary>How much of the width is picture, and how much is left for words.</summary>
    public const float Seen = 456, Told = Width - Seen - 50;
    /// <summary>So far the picture goes on behind the words, ever darker.</summary>
    public const float Fades = 200;
    const float Width = 908;
    /// <summary>From its picture to its right edge.</summary>
    public const float Beside = Width - Seen;
    /// <summary>From the middle of the picture to each of two.</summary>
    public const float Apart = 121;
    /// <summary>How large the smallest stand there, and what stays free above a head that nods.</summary>
    const float Largest = 1.7f, Above = 34, Ground = 26;

    /// <param name="broad">How wide it is in a wide window.</param>
    /// <param name="size">How large they stand there: the more, the smaller.</param>
    public static SceneObject Build(UIGameModeItem item, string name, Func<float> broad, float size, SceneObject[] scene, params ReadOnlySpan<SceneObject> told)
    {
        var frame = new Mask();
        var place = Ui.Box("Place", frame).With(Ui.Picture("SelectMap/Wide0", "Banner").Keep(out item._imgBanner));
        var (hills, begins) = (Ui.Still("Kit/Hills"), Ui.Still("Kit/Night_Begins", "Begins").Stretch(Align.MiddleLeft, Fades));
        begins.Rect.AnchoredPosition = new(-Fades, 0);
        var words = Ui.Still("Kit/Night", "Words").With(hills.Stretch(Align.LowerCenter, 110), begins);
        var motion = new ScaleMotion { enable = false, start = new(0.96f, 0.96f, 1), duration = 0.18f, count = 3 };
        var play = Ui.Button("Green", "GameMode/Play", item.OnClick, 190).Named("Play");
        item._objActive = [play];
        var card = new SceneObject(name).Size(Width, Height).Room().With(item, motion, item._highLightFx = new UIHighLightFx { _motion = motion }, new Button { Clicked = item.OnClick })
            .With(place, words, Ui.Still("Kit/Frame").Fill(), Ui.Box("Told").Keep(out SceneObject about).With(
                Ui.Term(name, 54).At(Align.UpperLeft, 24, -22).Size(Told, 62).Set<Label>(static text => (text.MinSize, text.Align) = (30, TextAlign.Start)),
                LootRow.Build(out item._reward, 0.6f).At(Align.UpperLeft, 22, -142),
                Ui.Box("Prizes").With(LootRow.Build(out item._prizes, 0.92f).At(Align.LowerLeft, 24, 18),
                    Ui.Term("Battle/YouWin", 32).Set<Label>(static text => text.Align = TextAlign.Start).Keep(out item._forWinning).At(Align.LowerLeft, 24, 152).Size(Told, 42)),
                Ui.Text("", 30).Set<Label>(text => (item._desTexts, text.Align, text.MinSize, text.Wrap) = ([text], TextAlign.Left, 22, true))
                    .At(Align.UpperLeft, 112, -140).Size(Told - 88, 80),
                play).With(told));
        place.With(scene);
        var feet = scene.Select(static part => part.Rect.AnchoredPosition).ToArray();
        return card.With(new WhenWide(isWide =>
        {
            const float apart = 1.25f;
            var near = size * (Tall - Strip - 10) / (Stage - 20);
            card.Size(isWide ? broad() : Width, isWide ? Tall : Height);
            var (left, top) = isWide ? (0f, Tall - Strip) : (Seen, 0f);
            place.Fill(10, isWide ? Strip : 10, isWide ? 10 : Beside, 10);
            (hills.Active, begins.Active, frame.Padding) = (isWide, !isWide, new(0, 0, isWide ? 0 : -Fades, 0));
            words.Fill(isWide ? 10 : left + Fades, 10, 10, Math.Max(top, 10));
            about.Fill(left, 0, 0, top);
            Tempt(card, item, isWide);
            // Upright it is as wide as what is said above it.
            play.At(Align.LowerRight, -26, 24).Size(isWide ? 280 : Told, play.Rect.Size.Y);
            foreach (var (i, part) in scene.Index())
            {
                part.Rect.AnchoredPosition = isWide ? feet[i] * new Vector2(apart * near, near) : feet[i];
                part.Transform.LocalScale = isWide ? new(near, near, 1) : Vector3.One;
            }
            if (!isWide) item.MakeRoom();
        }));
    }

    /// <summary>Where there is room it shows all that the next fight pays, which says more than a word.</summary>
    public static void Tempt(SceneObject card, UIGameModeItem item, bool showsAll)
    {
        card.Find("Prizes")!.Active = showsAll;
        item._reward.Object.Active = item._desTexts[0].Object.Active = !showsAll;
    }

    /// <summary>Which fight it is, below the name.</summary>
    public static SceneObject Number(out Label text) => Ui.Text("", 34).Set<Label>(static text => (text.MinSize, text.Align, text.Color) = (24, TextAlign.Start, Gold))
        .Keep(out text).Named("Number").At(Align.UpperLeft, 24, -80).Size(Told, 44);

    /// <summary>As large as the picture allows with all that he wears on his head, however high he leaps.</summary>
    public static void Fit(FigureGraphic figure, string does)
    {
        var size = Math.Min(Largest, (Stage - Ground - Above) / figure.Skeleton.TopIn(does));
        figure.Skeleton.Scale = new(MathF.CopySign(size, figure.Skeleton.Scale.X), size);
    }

    /// <summary>Ours look to the right and stand left, theirs the other way round. Who is alone stands in the middle.</summary>
    public static SceneObject Figure(out FigureGraphic figure, bool isTheirs, bool isAlone = false)
    {
        figure = new FigureGraphic { TakesTaps = false, IsRealTime = true };
        figure.Skeleton.Scale = new Vector2(isTheirs ? 1 : -1, 1);
        return new SceneObject(isTheirs ? "Enemy" : "Hero").Size(10, 10).With(figure).At(Align.LowerCenter, isAlone ? 0 : isTheirs ? Apart : -Apart, Ground);
    }
}
