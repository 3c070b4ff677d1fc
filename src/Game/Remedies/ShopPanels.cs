namespace Brindlemoor.Game;

/// <summary>Wares of the shop below the ways out of a shortage, while they help.</summary>
[CallbackBase]
public abstract class ShopPanel : MonoEntity
{
    /// <summary>How high a card is, with the room above it.</summary>
    protected const float Card = 342, Gap = 12;

    UIShopItem _shelf = null!;
    bool _isFilled;

    /// <summary>The room it takes now.</summary>
    internal float Height => Object.Active ? Card + Gap : 0;

    protected abstract bool IsOffered(DataGetMore lack);
    protected virtual void OnShow(DataGetMore lack) { }

    internal void Show(DataGetMore lack)
    {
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
        if (Object.Active && _isFilled) _shelf.Exit();
        Object.Active = false;
    }

    protected static T Build<T>(T panel, UIShopItem shelf, params SceneObject[] cards) where T : ShopPanel
    {
        panel._shelf = shelf;
        new SceneObject("Shelf").Size(UIGetMoreBase.Inner, Card).Room().With(panel, shelf).With(Ui.Row(Gap, cards).At(Align.MiddleCenter)).Active = false;
        return panel;
    }

    protected static float Wide(int cards) => (UIGetMoreBase.Inner + Gap) / cards - Gap;
}

/// <summary>Time machines, for what the village makes.</summary>
public sealed class SolutionTimeMachine : ShopPanel
{
    UITimeMachine _timeMachine = null!;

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
        return Build(new SolutionTimeMachine { _timeMachine = shelf }, shelf, [.. shelf._items.Select((item, id) => UITimeMachineItem.BuildCard(item, id, Wide(shelf._items.Length), Card))]);
    }
}

/// <summary>Chests, where one of them holds the elixir that is missing.</summary>
public sealed class SolutionChestShop : ShopPanel
{
    internal static bool Helps(DataGetMore lack) => lack.TypeGetMore == TypeGetMore.NotEnoughElixir && ShopQuestions.IsOpen && DataManager.Save.Tutorial.Has(Lesson.HeroesOpen)
        && GetMore.MissingTo(lack).Exists(static loot => loot.Data is MaterialData good && Array.Exists(UIChestCard.OnSale(), card => card.HasInside(good.Type)));

    protected override bool IsOffered(DataGetMore lack) => Helps(lack);

    internal static SolutionChestShop Build()
    {
        var shelf = new UIChests { _items = UIChestCard.OnSale() };
        return Build(new SolutionChestShop(), shelf, [.. shelf._items.Select(card => UIChestCard.BuildCard(card, Wide(shelf._items.Length), Card))]);
    }
}
