using Brindlemoor.Game;

partial class UIGameMode
{
    const float Width = 980, Gap = 20, Foot = 44;

    /// <summary>Each way that is built, in the order in which the player gets to know them.</summary>
    static IEnumerable<SceneObject> Cards()
    {
        if (Features.IsBuilt(Feature.Campaign)) yield return Campaign();
        if (Features.IsBuilt(Feature.BossRaid)) yield return Raid();
    }

    [Template("Views/UIGameMode")]
    static SceneObject Build()
    {
        var view = new UIGameMode();
        var cards = Cards().ToArray();
        return Kit.Popup(view, "Menu/BIGMAP", Width, 84 + 60 + cards.Length * (GameModeCard.Height + Gap) + Foot,
            Ui.Column(Gap, cards).At(Align.UpperCenter), Ui.Term("Battle/VillageWaits", 34, ink: true).Set<Label>(static text => text.MinSize = 26).At(Align.LowerCenter, 0, -4).Size(Width - 90, Foot));
    }

    static SceneObject Raid()
    {
        var item = new UIGameModeItemBossRaid { Consume = new() { Type = BattleType.BossRaid, Value = 1 } };
        var card = GameModeCard.Build(item, "Menu/BOSSRAID", GameModeCard.Figure(out item._boss, true, isAlone: true),
            GameModeCard.Number(out item._levelText).Keep(out SceneObject number), Tickets(BattleType.BossRaid).Keep(out SceneObject tickets));
        var closed = Ui.Box("Closed").Size(GameModeCard.Told, 84).With(Ui.Picture("Sign/Lock").Size(52, 52).At(Align.MiddleLeft, 6), Ui.Text("", 32).Set<Label>(static text => (text.MinSize, text.Wrap, text.Align) = (24, true, TextAlign.Left)).Keep(out item._conditionUnlockText).Fill(74, 0, 0, 0)).At(Align.LowerLeft, GameModeCard.Seen + 24, 24);
        (item._objActive, item._objInActive) = ([.. item._objActive, number, tickets], [closed]);
        item._imgBanner.Sprite = Sprites.Find("Raid/Card");
        item._imgBanner.Object.Size(480, 330).At(Align.MiddleCenter);
        return card.With(closed);
    }

    /// <summary>What a fight costs stands where one decides for it, and when there is more to pay with.</summary>
    static SceneObject Tickets(BattleType type)
    {
        var tickets = TicketCounter.Build(type, ink: false, isAbove: true).At(Align.LowerLeft, GameModeCard.Seen + 28, 16);
        tickets.Transform.LocalScale = new(0.9f, 0.9f, 1);
        return tickets;
    }

    static SceneObject Campaign()
    {
        var item = new UIGameModeItemCampaign();
        var card = GameModeCard.Build(item, "Menu/CAMPAIGN", GameModeCard.Figure(out item._hero, false), GameModeCard.Figure(out item._enemy, true),
            GameModeCard.Number(out item._stageText),
            Tickets(BattleType.Campaign)).Badged(Badges.BattleTicket);
        // They meet at the far end of the land, where its lights are.
        item._imgBanner.Object.Size(1836, 1275).At(Align.MiddleCenter, 136, -218);
        return card;
    }
}

/// <summary>How all ways to fight look on their cards: who meets there, and beside the picture what it is, what it earns and the way to it.</summary>
static class GameModeCard
{
    public const float Height = 330;
    /// <summary>How much of the width is picture, and how much is left for words.</summary>
    public const float Seen = 456, Told = Width - Seen - 50;
    const float Width = 908;
    /// <summary>How large the smallest stand there, and what stays free above a head that nods.</summary>
    const float Largest = 1.7f, Above = 34, Ground = 26;

    public static SceneObject Build(UIGameModeItem item, string name, params ReadOnlySpan<SceneObject> scene)
    {
        var place = Ui.Box("Place", new Mask()).Fill(10, 10, Width - Seen, 10).With(Ui.Picture("SelectMap/Wide0", "Banner").Keep(out item._imgBanner));
        var words = Ui.Still("Kit/Night", "Words").Fill(Seen, 10, 10, 10).With(Ui.Still("Kit/Hills").Stretch(Align.LowerCenter, 110));
        var motion = new ScaleMotion { enable = false, start = new(0.96f, 0.96f, 1), duration = 0.18f, count = 3 };
        var play = Ui.Button("Green", "GameMode/Play", item.OnClick, 190).Named("Play").At(Align.LowerRight, -26, 24);
        item._objActive = [play];
        var card = new SceneObject(name).Size(Width, Height).With(new LayoutElement { PreferredWidth = Width, PreferredHeight = Height }, item, motion, item._highLightFx = new UIHighLightFx { _motion = motion }, new Button { Clicked = item.OnClick })
            .With(place, words, Ui.Still("Kit/Frame").Fill(),
                Ui.Term(name, 50).At(Align.UpperLeft, Seen + 24, -22).Size(Told, 62).Set<Label>(static text => (text.MinSize, text.Align) = (30, TextAlign.Start)),
                LootRow.Build(out item._reward, 0.6f).At(Align.UpperLeft, Seen + 22, -126),
                Ui.Text("", 30).Set<Label>(text => (item._desTexts, text.Align, text.MinSize, text.Wrap) = ([text], TextAlign.Left, 22, true)).At(Align.UpperLeft, Seen + 112, -124).Size(Told - 88, 80), play);
        // Whoever fights stands in the picture, all else beside it.
        foreach (var part in scene) (part.Get<FigureGraphic>() == null ? card : place).With(part);
        return card;
    }

    /// <summary>Which fight it is, below the name.</summary>
    public static SceneObject Number(out Label text) => Ui.Text("", 34).Set<Label>(static text => (text.MinSize, text.Align, text.Color) = (24, TextAlign.Start, Color.Hex("#FFE27A"))).Keep(out text).Named("Number").At(Align.UpperLeft, Seen + 24, -80).Size(Told, 44);

    /// <summary>As large as the picture allows with all that he wears on his head, however high he leaps.</summary>
    public static void Fit(FigureGraphic figure, string does)
    {
        var size = Math.Min(Largest, (Height - Ground - Above) / figure.Skeleton.TopIn(does));
        figure.Skeleton.Scale = new(MathF.CopySign(size, figure.Skeleton.Scale.X), size);
    }

    /// <summary>Ours look to the right and stand left, theirs the other way round. Who is alone stands in the middle.</summary>
    public static SceneObject Figure(out FigureGraphic figure, bool isTheirs, bool isAlone = false)
    {
        figure = new FigureGraphic { TakesTaps = false, IsRealTime = true };
        figure.Skeleton.Scale = new Vector2(isTheirs ? 1 : -1, 1);
        return new SceneObject(isTheirs ? "Enemy" : "Hero").Size(10, 10).With(figure).At(Align.LowerCenter, isAlone ? 0 : isTheirs ? 108 : -108, Ground);
    }
}
