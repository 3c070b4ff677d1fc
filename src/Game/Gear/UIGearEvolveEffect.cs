/*
 * Plays the merging of gear and then shows what came of it. Show sets copies of the merged piece
 * on a circle and lets them shake; after ShakeSeconds Spin draws them into the middle while their
 * parent turns, and after SpinSeconds the result takes their place, filled by ShowOne or ShowAll.
 * Both waits run on the one key _next, so Hide has a single thing to cancel. Whether _content2 is
 * active tells if the animation is over.
 */
using Brindlemoor.Game;

/// <summary>What was merged, what came of it, and how many of these.</summary>
public sealed record DataGearEvolveEffect(GearData GearDataFood, GearData GearDataReward, int NumberReward)
{
    /// <summary>Everything that came of it, where several kinds were merged in one go.</summary>
    public List<LootData> All { get; init; } = [];
}

/// <summary>Three pieces shake, circle into the middle, and are a better one.</summary>
public sealed class UIGearEvolveEffect : UIView
{
    const float Away = 300, ShakeSeconds = 0.5f, SpinSeconds = 1, Turn = 420;
    /// <summary>To both sides, and so long for each.</summary>
    const float Tilt = 7, SwingSeconds = 0.05f;

    readonly UIGearItem[] _food = new UIGearItem[SOGearUpgrade.Needed];
    readonly InvokeKey _next = new();
    UIGearItem _reward = null!;
    internal UIReward _all = null!;
    SceneObject _light = null!, _content2 = null!, _spin = null!;
    internal Label _txtName = null!;
    Label _txtStats = null!, _txtBonus = null!;

    [Template("Views/UIGearEvolveEffect")]
    static SceneObject Build()
    {
        var view = new UIGearEvolveEffect();
        var room = new RewardRoom();
        var spin = view._spin = new SceneObject("Spin").Size(10, 10);
        for (var i = 0; i < view._food.Length; i++) spin.With(UIGearItem.Build(out view._food[i], 280).At(Align.MiddleCenter));
        // All of it has the room between the villagers in a wide window too.
        return Kit.View(view, Feast.QuietSquare(), Feast.Light(), WidePage.Build(static _ => { }, Feast.Crowd(), spin.At(Align.MiddleCenter), Ui.Box("Result").Keep(out view._content2).With(
            Ui.Still("Kit/Shine").Size(1500, 1500).With(new Turning { DegreesPerSecond = 14 }).Keep(out view._light).At(Align.MiddleCenter, 0, 180),
            UIGearItem.Build(out view._reward, 560).With(new PopIn()).At(Align.MiddleCenter, 0, 210),
            Ui.Box("All").Size(1000, 560).At(Align.MiddleCenter, 0, 220).With(LootRow.Rows(out view._all, 0.15f, LootIcons.NamedOnDark)).With([.. room.Places]).With(room),
            Line(72, -150).Keep(out view._txtName), Line(56, -246).Keep(out view._txtStats),
            Line(44, -322).Set<Label>(static text => text.Color = Color.Hex("#FFC93C")).Keep(out view._txtBonus), Feast.GoOn().At(Align.MiddleCenter, 0, -450))),
            Ui.Box("Anywhere", new Image { Color = Color.Clear }, new Button { Clicked = view.OnContinue, Feedback = Feedback.None }).FillWindow());
    }

    /// <summary>Nobody misses what comes of it.</summary>
    public void OnContinue()
    {
        // Until the result is there a tap does nothing, so the animation can't be cut short.
        if (_content2.Active) Hide();
    }

    static SceneObject Line(int size, float y) => Ui.Text("", size).Set<Label>(static text => text.MinSize = 32).At(Align.MiddleCenter, 0, y).Size(1040, size * 1.4f);

    public override void Show(object? data)
    {
        base.Show(data);
        // Needs a DataGearEvolveEffect: another type fails at this cast, null at the first use
        // below.
        var merged = (DataGearEvolveEffect)data!;
        // An earlier showing ends with the result visible, the pieces hidden and their parent
        // turned, so all three are set back.
        _content2.Active = false;
        _spin.Active = true;
        _spin.Transform.LocalAngle = 0;
        for (var i = 0; i < _food.Length; i++)
        {
            // A copy, so that the caller's piece keeps its number; with 1 the item shows no count.
            var piece = merged.GearDataFood.Clone();
            piece.Value = 1;
            _food[i].Set(piece);
            // Starts at the top and goes round evenly: three pieces stand at 90, 210 and 330
            // degrees, the first at (0, 300).
            var (sin, cos) = MathF.SinCos(MathF.Tau * i / _food.Length + MathF.PI / 2);
            _food[i].Object.Rect.AnchoredPosition = new Vector2(cos, sin) * Away;
            // Held per round of the loop: the tween runs on after it, when i is already past the
            // end.
            var shaken = _food[i].Transform;
            Tweens.Value(-Tilt, Tilt, SwingSeconds, angle => shaken.LocalAngle = (float)angle).SetLoops(-1, yoyo: true).SetOwner(_food[i]);
        }
        Sound.Play("Card");
        _next.Register(() => Spin(merged), ShakeSeconds);
    }

    public override void Hide()
    {
        // The wait goes first, or its callback would start the next step on a hidden view.
        _next.UnRegister();
        Tweens.Kill(_spin);
        foreach (var piece in _food) Calm(piece);
        base.Hide();
    }

    void Spin(DataGearEvolveEffect merged)
    {
        var isRarer = merged.GearDataReward.Rarity > merged.GearDataFood.Rarity;
        foreach (var piece in _food)
        {
            Calm(piece);
            // Owned by _spin like the turning below, so one Kill in Hide ends both; the shaking
            // belongs to each piece.
            piece.Object.Rect.TweenAnchored(Vector2.Zero, SpinSeconds).SetOwner(_spin);
        }
        Tweens.Value(0, Turn, SpinSeconds, angle => _spin.Transform.LocalAngle = (float)angle).SetEase(Ease.InQuad).SetOwner(_spin);
        _next.Register(() =>
        {
            var better = merged.GearDataReward.Clone();
            better.Value = merged.NumberReward;
            (_spin.Active, _content2.Active) = (false, true);
            // With none or one entry in All, GearDataReward is shown and All is ignored; from two
            // on, the rows are.
            _reward.Object.Active = merged.All.Count < 2;
            if (merged.All.Count < 2) ShowOne(merged.GearDataFood, better);
            else ShowAll(merged.All);
            _light.Active = isRarer;
            Sound.Play(isRarer ? "Hero_New" : "Upgrade_Tier");
        }, SpinSeconds);
    }

    void ShowOne(GearData food, GearData better)
    {
        // Rows from an earlier ShowAll would otherwise stay behind the single piece.
        _all.Clear();
        _reward.Set(better);
        _txtName.Text = GearText.Name(better);
        _txtStats.Text = GearText.Growth(food, better);
        _txtBonus.Text = GearText.NewBonus(food, better);
        // Comes after Set, which clears the wearer's mark.
        _reward.Mark(SOWardrobe.WearerOf(better), false, true);
    }

    /// <summary>The shelf behind it is that of one hero: most of these aren't there.</summary>
    void ShowAll(List<LootData> all)
    {
        // Each entry needs its Data, as the numbers are summed: 2 and 3 give 5.
        _all.SetInRows(all);
        (_txtName.Text, _txtStats.Text, _txtBonus.Text) = (Localisation.Get("Gear/AllMerged", all.Sum(static loot => loot.Data!.Value).ShowInt()), Localisation.Get("Gear/AllWhere"), "");
    }

    static void Calm(UIGearItem piece)
    {
        Tweens.Kill(piece);
        // A killed tween leaves the piece tilted wherever it was.
        piece.Transform.LocalAngle = 0;
    }
}
