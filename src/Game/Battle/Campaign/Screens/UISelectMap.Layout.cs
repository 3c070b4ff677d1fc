using Brindlemoor.Game;

partial class UISelectMap
{
    /// <summary>How high each picture of the strip is, and the room below it for the way into the fight.</summary>
    internal const float LandHeight = 1600;
    internal const float LeaderSize = 0.95f;
    /// <summary>The ground of the tickets and of the way into the fight in a wide window, where what one wins stands left of them.</summary>
    internal const float ShelfWidth = 764;
    const float Foot = 196, Goal = 62, Hem = 25;
    /// <summary>The land lies in a haze behind the road and its fights.</summary>
    static readonly Effect Haze = Effect.None with { Flash = Color.Hex("#5A5796"), FlashAmount = 0.12f };

    [Template("Views/UISelectMap")]
    static SceneObject Build()
    {
        var view = new UISelectMap();
        var (place, title, collect) = (new UISelectMapBackground(), new UISelectMapTitle(), view._collect = new UISelectMapCollect { _templates = Items });
        var lands = DataManager.Base.BattleMap.Dictionary.Values.Select(land =>
            Ui.Picture($"SelectMap/{land.MapId}", "Land").Set<Image>(static land => land.Effect = Haze).At(Align.MiddleCenter, 0, land.MapId * LandHeight)).ToArray();
        var field = Ui.Picture("SelectMap/Wide0", "Field").Keep(out collect._field).Set<Image>(static field => (field.TakesTaps, field.Effect) = (false, Haze))
            .At(Align.MiddleCenter);
        var strip = new SceneObject("Strip").With(place).With(lands).At(Align.MiddleCenter);
        var window = Ui.Window("", 0, 0, view.HideAnimated);
        // Where it ends, nothing that stands further below looks over its edge.
        var ground = Ui.Box("Ground").With(
            field, strip,
            new SceneObject("Road").With(collect._road = new LampRoad { TakesTaps = false }).At(Align.MiddleCenter),
            new SceneObject("Fights").Keep(out collect._container).At(Align.MiddleCenter),
            new SceneObject("Leader").Size(10, 10).With(collect._leader = new FigureGraphic { TakesTaps = false, IsRealTime = true }).At(Align.MiddleCenter));
        var land = Ui.Box("Land", new Image { Color = Color.Hex("#C4DAF1") }, new Mask()).With(collect).With(ground);
        var edge = Ui.Still("Kit/White", "Edge").Set<Image>(static edge => edge.Color = Ui.Ink);
        // The name of a land doesn't say what one does there.
        var goal = Ui.Still("Kit/Counter", "Goal").With(Ui.Text("", 34).Set<Label>(static text => text.MinSize = 26).Keep(out title._goal).Fill(24, 4, 24, 6));
        // Where the land goes on below them, what is won and the way to it stand on one ground.
        var shelf = Ui.Picture("Kit/Panel_Dark", "Shelf").Size(ShelfWidth, 198).At(Align.LowerRight, -6, 6).Keep(out collect._shelf)
            .With(TicketCounter.Build(BattleType.Campaign, ink: false, isAbove: true).At(Align.MiddleRight, -528));
        var tickets = TicketCounter.Build(BattleType.Campaign, ink: false).At(Align.UpperRight, -12, 4);
        var foot = Ui.Box("Foot").Stretch(Align.LowerCenter, Foot - 20).With(
            new SceneObject("Prize").Keep(out collect._prize),
            Ui.Button("Green_Large",
                Ui.Term("Battle/Next", 46).Set<Label>(static text => (text.MinSize, text.Wrap) = (30, true)).Fill(20, 8, 20, 14), view.Fight, 480).Named("Fight")
                .Keep(out collect._fight).At(Align.MiddleRight, -20));
        return Kit.Moving(Kit.View(view, WidePage.Build(isWide =>
            {
                // The road goes to and fro across the whole land, and the strip of narrow lands isn't needed.
                (field.Active, strip.Active, shelf.Active, tickets.Active) = (isWide, !isWide, isWide, !isWide);
                // It is no wider than the land's picture.
                var side = isWide ? (window.Parent!.Rect.Size.X - WidePage.Width) / 2 + 36 : 16;
                window.Fill(side, isWide ? 16 : 6, side, isWide ? 112 : 150);
                foot.Rect.AnchoredPosition = new(0, isWide ? 20 : 14);
                // Its picture reaches the frame.
                if (isWide) land.Fill(-6, 0, -6, -17);
                else land.Fill(0, Foot + Hem, 0, Goal);
                ground.Fill(0, isWide ? 0 : -Hem);
                edge.Active = !isWide;
                goal.At(isWide ? Align.UpperCenter : Align.UpperLeft, 0, isWide ? -12 : 0).Size(isWide ? 760 : 640, Goal - 10);
                collect._prize.At(Align.LowerRight, isWide ? -1150 : -667, isWide ? 7 : 6);
                // Upright it is high, so that there is more room for what one wins.
                collect._fight.Rect.SizeDelta = isWide ? new(480, 124) : new(300, 156);
                collect.Lay();
            },
            window.With(Ui.Box("Inside").Fill(24, 24, 24, 84 + 16).With(land, edge.Stretch(Align.LowerCenter, 5).Set<SceneObject>(static edge => edge.Rect.AnchoredPosition = new(0, Foot + Hem - 5)), shelf, foot, goal, tickets))).With(title).Keep(out title._txtTitle)));
    }

    static Template<UISelectMapItem>[] Items =>
    [
        new("UI/Battle/Fight_Normal", static () => Stop(new UISelectMapItemNormal(), 84, 118)),
        new("UI/Battle/Fight_Elite", static () => Faced(EnemyType.Elite, 128, 168)),
        new("UI/Battle/Fight_Boss", static () => Faced(EnemyType.Boss, 180, 206)),
    ];

    static SceneObject Stop(UISelectMapItemNormal item, float size, float next)
    {
        (item._spriteNormal, item._spriteLock, item._spriteDoing) = (Sprites.Find("Kit/Stop_Passed"), Sprites.Find("Kit/Stop_Lock"), Sprites.Find("Kit/Stop_Doing"));
        return Fight(item, size, next, Ui.Picture("Kit/Stop_Lock", "Ground").Keep(out item._imageIcon).Fill());
    }

    /// <summary>Elites and bosses show whom the player will meet.</summary>
    static SceneObject Faced(EnemyType type, float size, float next)
    {
        var item = new UISelectMapItem { _enemyType = type };
        return Fight(item, size, next, Ui.Box("Face")
            .With(Ui.Picture("BattleEnemyAvatar/4001", "Enemy").Set<Image>(face => (item._face, face.KeepsAspect, face.TakesTaps) = (face, true, false)).Fill())).With(
            Ui.Picture(type == EnemyType.Boss ? "Chest/Epic" : "Chest/Common", "Treasure").Size(size * 0.46f, size * 0.46f)
                .Set<Image>(static chest => (chest.KeepsAspect, chest.TakesTaps) = (true, false)).Set<SceneObject>(chest => item._treasure = chest)
                .At(Align.LowerRight, size * 0.1f, -size * 0.08f));
    }

    static SceneObject Fight(UISelectMapItem item, float size, float next, SceneObject ground)
    {
        (item._size, item._next) = (size, next);
        var isFaced = size > 100;
        var shine = next * 1.85f;
        // A portrait has no colour that tells that it comes next, so it stands on the sign of the others.
        var here = new SceneObject("Here").Size(10, 10).Keep(out item._here).With(Kit.Glow("#FFB52E", shine * 1.35f, shine * 1.35f).At(Align.MiddleCenter),
            Ui.Still("Kit/Shine").Size(shine, shine).Set<Image>(static light => light.Color = Color.Hex("#FFD24A")).With(new Turning { DegreesPerSecond = 25 }).At(Align.MiddleCenter));
        if (isFaced) here.With(Ui.Still("Kit/Stop_Doing").Size(next * 1.34f, next * 1.34f).At(Align.MiddleCenter));
        var number = Ui.Text("", isFaced ? 34 : 38).Keep(out item._textName);
        var stop = new SceneObject("Stop").Size(size, size)
            .With(item, item._pulse = new ScaleMotion { check = CheckType.Forever, enable = false, start = new(0.94f, 0.94f, 1), finish = new(1.08f, 1.08f, 1),
                duration = 0.5f },
                new Button { Clicked = item.Click })
            .With(here.At(Align.MiddleCenter),
                ground,
                isFaced ? Disc(56).With(number.Fill(2, 2, 2, 2)).At(Align.LowerLeft, -6, -10) : number.Size(size, 48).At(Align.MiddleCenter, 0, 2),
                Ui.Picture("Kit/Badge_Green").Size(40, 40).Keep(out item._objTick).With(Ui.Picture("Sign/Check").Fill(7, 7, 7, 7))
                    .At(Align.UpperRight, isFaced ? 8 : 16, isFaced ? 8 : 14)).At(Align.MiddleCenter);
        return isFaced ? stop.With(item._objLock = Disc(46).At(Align.UpperRight, 8, 8).With(Ui.Picture("Sign/Lock").Size(28, 28).At(Align.MiddleCenter))) : stop;
    }

    static SceneObject Disc(float size) => Ui.Picture("Kit/Disc").Set<Image>(static ground => (ground.Color, ground.TakesTaps) = (Color.Hex("#343A6B"), false)).Size(size, size);
}
