/*
 * Fills a popup with one live recipe from the current map's production chain, enlarged under fixed
 * speech bubbles. Each showing spawns a whole chain, starts it, moves its plainest recipe into the
 * card and switches the rest off. The chain stays in _chain until hiding or the next showing,
 * because its Exit also stops the recipe that was moved out.
 */
using Brindlemoor.Game;

/// <summary>Shows one of the village's recipes large, as it stands on its page, and says of each part what it is, right where it is.</summary>
public sealed class UIInfoProductionChain : UIView
{
    const float Near = 1.9f, Width = ChainLayout.Width * Near, Height = ChainLayout.Height * Near;
    /// <summary>Below the card: who makes it, what else can stand on a card, and the button.</summary>
    const float Foot = 320;

    SceneObject _place = null!, _makers = null!;
    UIProductionChainGenerate? _chain;

    public override void Show(object? data)
    {
        base.Show(data);
        PutAway();
        // Without a base or a chain for this map, the popup still opens, but its card stays empty.
        if (!DataManager.HasBase || Templates.Find<UIProductionChainGenerate>($"UI/ProductionChain/{DataManager.Base.Map.Data.MapId}") is not { } template) return;
        _chain = template.Spawn(_place);
        _chain.Init();
        // This has to come before Plainest, which sorts by IsMade, and that is only set once the
        // items have entered.
        _chain.Enter();
        var example = _chain.Plainest;
        var recipe = example.Object.Parent!;
        // Moved out before the chain is switched off below, or the recipe would vanish with it.
        recipe.SetParent(_place, false);
        recipe.Fill().Transform.LocalScale = Vector3.One;
        example._fit(ChainLayout.Height);
        _chain.Object.Active = false;
        // With nobody at work the card shows no maker or pace, so the bubbles for them go too.
        _makers.Active = example.IsMade;
    }

    public override void Hide()
    {
        base.Hide();
        PutAway();
    }

    void PutAway()
    {
        // Exit comes before the destroying, since it ends the listeners and ticks that Enter
        // began.
        if (_chain != null) _chain!.Exit();
        _chain = null;
        // Both the chain and the recipe taken from it hang here, so both go.
        foreach (var left in _place.Children.ToArray()) left.Destroy();
    }

    [Template("Views/UIInfoProductionChain")]
    static SceneObject Build()
    {
        // Offsets on the card grow with it: 256 becomes 486.4 at 1.9.
        const float goods = 256 * Near, below = -76;
        var view = new UIInfoProductionChain();
        var card = new SceneObject("Card").Size(Width, Height).With(
            new SceneObject("Example").Size(ChainLayout.Width, ChainLayout.Height).Keep(out view._place).At(Align.MiddleCenter)
                .Set<SceneObject>(static place => place.Transform.LocalScale = new(Near, Near, 1)),
            // Here it is only looked at.
            Ui.Box("Still").With(new Image { Color = Color.Clear }).Fill(),
            Says("Statistic/ChainTakes", 240, isAbove: true).At(Align.LowerLeft, 118 * Near - 120, goods),
            Says("Statistic/ChainGives", 240, isAbove: true).At(Align.LowerRight, 120 - 96 * Near, goods),
            Ui.Box("Makers").Keep(out view._makers).With(Says("Statistic/ChainMakers", 330).At(Align.LowerLeft, 20, below), Says("Statistic/ChainPace", 330).At(Align.LowerRight, -110, below)));
        return Kit.Popup(view, "Statistic/ChainRead", Width + 72, 144 + Height + Foot, card.At(Align.UpperCenter),
            Ui.Row(40, Sign(Ui.Still("Kit/Badge").Size(52, 52).Room().With(Ui.Text("!", 32).Fill(4, 3, 4, 2)), "Statistic/ChainShort"),
                Sign(PanelParts.Icon("Furnace/Normal", 58), "Statistic/ChainFuel")).At(Align.LowerCenter, 0, 136),
            Ui.Button("Green", "Statistic/ChainKnown", view.HideAnimated, 360).At(Align.LowerCenter));
    }

    /// <summary>It points at what is meant, which stays in sight.</summary>
    static SceneObject Says(string term, float width, bool isAbove = false) =>
        Ui.Still("Kit/Speech", "Says").Size(width, 70).With(Ui.Term(term, 38, ink: true).Set<Label>(static text => text.MinSize = 26).Fill(16, 8, 16, 6),
            isAbove ? Kit.Tail(0, Align.LowerCenter, 0, 4) : Kit.Tail(180, Align.UpperCenter, 0, -8));

    static SceneObject Sign(SceneObject sign, string term) => Ui.Row(12, sign, Ui.Term(term, 36, ink: true));
}
