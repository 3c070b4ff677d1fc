/*
 * Shows shop shelves under the ways out of a shortage, each only while its wares would help. Show
 * first hides the panel, asks IsOffered, then activates the object, initialises the shelf once,
 * enters it and lets OnShow fit it to the shortage. Each subclass keeps its own typed reference to
 * the same shelf that the base class drives, and its static Build wires up both.
 */
namespace Brindlemoor.Game;

/// <summary>Wares of the shop below the ways out of a shortage, while they help.</summary>
[CallbackBase]
public abstract class ShopPanel : MonoEntity
{
    /// <summary>How high a card is, with the room above it.</summary>
    protected const float Card = 342, Gap = 12;

    /// <summary>
    /// Set by the generic Build, so a panel must be made through it before Show is called.
    /// </summary>
    UIShopItem _shelf = null!;
    bool _isFilled;

    /// <summary>The room it takes now.</summary>
    internal float Height => Object.Active ? Object.Rect.Size.Y + Gap : 0;

    protected abstract bool IsOffered(DataGetMore lack);
    protected virtual void OnShow(DataGetMore lack) { }

    internal void Show(DataGetMore lack)
    {
        // Exits a shelf still open from an earlier shortage, so that Enter is not called twice in
        // a row; it also leaves the panel hidden if nothing is offered now.
        Hide();
        if (!IsOffered(lack)) return;
        Object.Active = true;
        if (!_isFilled) _shelf.Init();
        _isFilled = true;
        _shelf.Enter();
        OnShow(lack);
    }

    internal void Hide()
    {
        // A shelf that was never initialised, or is already hidden, gets no Exit, so Hide can be
        // called repeatedly.
        if (Object.Active && _isFilled) _shelf.Exit();
        Object.Active = false;
    }

    protected static T Build<T>(T panel, UIShopItem shelf, params SceneObject[] cards) where T : ShopPanel
    {
        panel._shelf = shelf;
        // Starts inactive, so it takes no room until the first Show.
        new SceneObject("Shelf").Size(UIGetMoreBase.Inner, Card).Room().With(panel, shelf).With(Ui.Row(Gap, cards).At(Align.MiddleCenter)).Active = false;
        return panel;
    }

    /// <summary>
    /// The cards and the gaps between them fill the row exactly: with an inner width of 600, three
    /// cards get 612 / 3 - 12 = 192 each, and 3 * 192 + 2 * 12 = 600.
    /// </summary>
    protected static float Wide(int cards) => (UIGetMoreBase.Inner + Gap) / cards - Gap;
}

/// <summary>Time machines, for what the village makes.</summary>
public sealed class SolutionTimeMachine : ShopPanel
{
    UITimeMachine _timeMachine = null!;

    /// <summary>
    /// One missing ware with an unlocked maker is enough.
    /// </summary>
    internal static bool Helps(DataGetMore lack) =>
        lack.TypeGetMore == TypeGetMore.NotBuildConstruction && ShopQuestions.IsOpen
            && GetMore.MissingTo(lack).Exists(static loot => Solutions.MakersOf(loot).Exists(static maker => !maker.Save.Lock));

    protected override bool IsOffered(DataGetMore lack) => Helps(lack);

    protected override void OnShow(DataGetMore lack)
    {
        _timeMachine.Prefer(GetMore.MissingTo(lack));
        Assets.Get<SOTimeMachineLessons>().Introduce(_timeMachine);
    }

    internal static SolutionTimeMachine Build()
    {
        var shelf = new UITimeMachine { _items = [.. DataManager.Base.TimeMachine.Dictionary.Keys.Select(static _ => new UITimeMachineItem())] };
        // The item's index doubles as its card's id, so the order of the items matters.
        return Build(new SolutionTimeMachine { _timeMachine = shelf }, shelf, [.. shelf._items.Select((item, id) => UITimeMachineItem.BuildCard(item, id, Wide(shelf._items.Length), Card))]);
    }
}

/// <summary>The chests that hold the elixir that is missing, one below the other.</summary>
public sealed class SolutionChestShop : ShopPanel
{
    const float Line = 124;
    UIChests _chests = null!;

    internal static bool Helps(DataGetMore lack) => lack.TypeGetMore == TypeGetMore.NotEnoughElixir && ShopQuestions.IsOpen && DataManager.Save.Tutorial.Has(Lesson.HeroesOpen)
        && Held(lack, UIChestCard.OnSale()) is not null;

    /// <summary>What is missing and lies in one of them.</summary>
    static MaterialType? Held(DataGetMore lack, UIChestCard[] chests) => GetMore.MissingTo(lack).Select(static loot => loot.Data).OfType<MaterialData>()
        .FirstOrDefault(good => Array.Exists(chests, card => card.Inside(good.Type) > 0))?.Type;

    protected override bool IsOffered(DataGetMore lack) => Helps(lack);

    protected override void OnShow(DataGetMore lack)
    {
        foreach (var card in _chests._items) card.Offer(Held(lack, _chests._items)!.Value);
        // Counted after the loop, because the height must follow the cards left active once each
        // has its offer.
        var offered = _chests._items.Count(static card => card.Object.Active);
        // The last line has no gap below it: two cards give 2 * 136 - 12 = 260. The layout's
        // preferred height is set to match.
        Object.Size(UIGetMoreBase.Inner, offered * (Line + Gap) - Gap).Get<LayoutElement>()!.PreferredHeight = Object.Rect.Size.Y;
    }

    internal static SolutionChestShop Build()
    {
        var shelf = new UIChests { _items = UIChestCard.OnSale() };
        var lines = Ui.Column(Gap, [.. shelf._items.Select(static card => UIChestCard.BuildLine(card, UIGetMoreBase.Inner, Line))]);
        return Build(new SolutionChestShop { _chests = shelf }, shelf, lines);
    }
}
