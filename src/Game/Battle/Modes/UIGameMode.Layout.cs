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
        var card = GameModeCard.Build(item, "Menu/BOSSRAID", GameModeCard.Figure(out item._boss, true),
            Ui.Picture("Kit/Level", "Number").Size(190, 56).With(Ui.Text("", 34).Keep(out item._levelText).Fill(10, 4, 10, 4)).Keep(out SceneObject number).At(Align.UpperRight, -26, -24),
            Tickets(BattleType.BossRaid).Keep(out SceneObject tickets));
        var closed = Ui.Picture("Kit/Panel_Dark", "Closed").Size(372, 92).With(Ui.Picture("Sign/Lock").Size(44, 44).At(Align.MiddleLeft, 20), Ui.Text("", 30).Set<Label>(static text => (text.MinSize, text.Wrap) = (24, true)).Keep(out item._conditionUnlockText).Fill(70, 6, 20, 4)).At(Align.MiddleLeft, 34, 6);
        (item._objActive, item._objInActive) = ([.. item._objActive, number, tickets], [closed]);
        item._imgBanner.Sprite = Sprites.Find("Raid/Card");
        item._imgBanner.Object.Fill();
        return card.With(closed);
    }

    /// <summary>What a fight costs stands where one decides for it, and when there is more to pay with.</summary>
    static SceneObject Tickets(BattleType type) => TicketCounter.Build(type, ink: false, isAbove: true).At(Align.UpperLeft, 34, -86);

    static SceneObject Campaign()
    {
        var item = new UIGameModeItemCampaign();
        return GameModeCard.Build(item, "Menu/CAMPAIGN", GameModeCard.Figure(out item._hero, false), GameModeCard.Figure(out item._enemy, true),
            Ui.Picture("Kit/Level", "Stage").Size(230, 56).With(Ui.Text("", 36).Keep(out item._stageText).Fill(10, 4, 10, 4)).At(Align.UpperRight, -26, -24),
            Tickets(BattleType.Campaign)).Badged(Badges.BattleTicket);
    }
}

/// <summary>How all ways to fight look on their cards: a picture of the place, who meets there, and a strip that says what it earns.</summary>
static class GameModeCard
{
    public const float Height = 330;
    const float Width = 908, Strip = 96;
    /// <summary>So far below the middle of each land's picture a road crosses it, on which they stand.</summary>
    const float Road = 150;
    /// <summary>How large the smallest stand there, and what stays free above a head that nods.</summary>
    const float Largest = 1.35f, Above = 38;

    public static SceneObject Build(UIGameModeItem item, string name, params ReadOnlySpan<SceneObject> scene)
    {
        var place = Ui.Box("Place", new Mask()).Fill(10, 10, 10, 10).With(Ui.Picture("SelectMap/0", "Banner").Keep(out item._imgBanner).At(Align.MiddleCenter, 0, Road)).With(scene);
        var strip = Ui.Picture("Kit/White", "Strip").Keep(out item._imgDesFrame).Set<Image>(static strip => (strip.Color, strip.TakesTaps) = (Color.Hex("#343A6B"), false))
            .Stretch(Align.LowerCenter, Strip, 10).With(Ui.Text("", 34).Set<Label>(text => item._desTexts = [text]).Fill(150, 8, 270, 6));
        strip.Rect.AnchoredPosition = new Vector2(0, 10);
        strip.Set<Label>(static text => (text.Align, text.MinSize, text.Wrap) = (TextAlign.Left, 26, true));
        var motion = new ScaleMotion { enable = false, start = new(0.96f, 0.96f, 1), duration = 0.18f, count = 3 };
        var play = Ui.Button("Green", "GameMode/Play", item.OnClick, 230).Named("Play").At(Align.LowerRight, -26, 22);
        item._objActive = [play];
        return new SceneObject(name).Size(Width, Height).With(new LayoutElement { PreferredWidth = Width, PreferredHeight = Height }, item, motion, item._highLightFx = new UIHighLightFx { _motion = motion }, new Button { Clicked = item.OnClick })
            .With(place, strip, Ui.Picture("Kit/Frame").Set<Image>(static frame => frame.TakesTaps = false).Fill(),
                Ui.Term(name, 48).At(Align.UpperLeft, 34, -24).Size(500, 70).Set<Label>(static text => text.MinSize = 30),
                LootRow.Build(out item._reward, 0.8f).At(Align.LowerLeft, 28, 22), play);
    }

    /// <summary>As large as the picture allows with all that he wears on his head, however high he leaps.</summary>
    public static void Fit(FigureGraphic figure, string does)
    {
        var size = Math.Min(Largest, (Height - Strip - Above) / figure.Skeleton.TopIn(does));
        figure.Skeleton.Scale = new(MathF.CopySign(size, figure.Skeleton.Scale.X), size);
    }

    /// <summary>Ours look to the right and stand left, theirs the other way round.</summary>
    public static SceneObject Figure(out FigureGraphic figure, bool isTheirs)
    {
        figure = new FigureGraphic { TakesTaps = false, IsRealTime = true };
        figure.Skeleton.Scale = new Vector2(isTheirs ? 1 : -1, 1);
        return new SceneObject(isTheirs ? "Enemy" : "Hero").Size(10, 10).With(figure).At(Align.LowerCenter, isTheirs ? 100 : -110, Strip + 8);
    }
}
