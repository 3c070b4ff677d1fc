partial class UIOffline
{
    /// <summary>Of the stall: at most so much room, its boards, and what its roof covers.</summary>
    const float Wide = 1240, Narrow = 960, Gap = 8, Few = 2, Least = 0.8f, Roof = 96, Foot = 30, Floor = 440, WideFloor = 190;
    const float Choice = 430, ChoiceHeight = 124, Best = 560, BestHeight = 146, Between = 16, Near = 2.2f;

    protected static SceneObject Build(UIOffline view)
    {
        // There is a choice in it, and a tap beside it makes none.
        view.Mask = MaskType.None;
        var people = new SceneObject[4];
        view._people = [.. people.Select((_, place) =>
        {
            people[place] = UIVillager.Build(out var one, Near);
            return one;
        })];
        var worked = UIProgressOffline.Build(out view.progress);
        var says = Kit.Speech(420, 140, Ui.Text("", 40, ink: true).Keep(out view.txtTime), 300).With(News(view));
        var ribbon = Feast.Ribbon(Ui.Term("Offline/Title", 66));
        var vip = UIVip.Build(new UIVipOffline());
        view._vip = vip.Get<UIVip>()!;
        var stall = Ui.Still("Kit/Cabin", "Stall").Keep(out view._stall).With(
            Ui.Scroll(LootRow.Grid(out view.reward, 4, Gap).Set<UIReward>(static gains => gains.lstLootItem = LootIcons.Gains)
                .Set<GridLayout>(grid => (view._grid, grid.Cell, grid.FillsLastRow) = (grid, LootIcons.GainSize, true))).Fill(24, Foot, 24, Roof),
            Ui.Still("Shop/Awning", "Roof").Keep(out view._roof), OfflineWorth.Build(out view._worth).At(Align.LowerCenter, 0, -OfflineWorth.High - 10));
        var counter = Ui.Still("Kit/Cabin", "Counter").Set<Image>(static boards => boards.Color = Color.Hex("#C39A80")).Keep(out view._counter);
        // The furnace is to be seen beside the stall, on the ground on which people stand.
        var square = Ui.Box("Evening").With(Feast.Square());
        square.Rect.Pivot = new(0.5f, 0.125f);
        return Kit.View(view, square, WidePage.Build(isWide =>
            {
                square.Transform.LocalScale = new Vector3(isWide ? 1.3f : 1);
                ribbon.At(Align.UpperCenter, 0, isWide ? -20 : -70);
                worked.At(Align.UpperCenter, 0, isWide ? -196 : -260);
                foreach (var (i, one) in people.Index())
                {
                    var (side, back) = (i % 2 == 0 ? -1 : 1, i / 2);
                    one.At(Align.LowerCenter, side * (isWide ? 760 + 190 * back : 190 + 220 * back), isWide ? 150 + 70 * back : 380 + 40 * back);
                }
                says.At(Align.LowerCenter, isWide ? -850 : -290, isWide ? 560 : 720);
                view.Arrange();
            }, [counter, stall, people[2], people[3], people[0], people[1], says, ribbon, worked, vip,
                UIOfflineButtonAds.Build(view, Choice), PriceParts.Button("Blue_Large", out view._btnX3, out view._claimText, Choice),
                Ui.Button("Green_Large", "Reward/Claim", view.Claim, Choice).Keep(out view._btnClaim)]));
    }

    /// <summary>A stall as large as what lies in it, which is drawn as large as it can be, and below it the buttons.</summary>
    void Arrange()
    {
        var isWide = WidePage.IsWide;
        var (width, low, top) = isWide ? (Wide, 190f, 304f) : (Narrow, 900f, 362f);
        if (_vip._content.Active) low += 120;
        _vip.Object.At(Align.LowerCenter, 0, low - 110);
        if (_worth.Object.Active) low += OfflineWorth.High + 10;
        _worth.Shape(isWide);
        var height = _stall.Parent!.Rect.Size.Y - low - top - Roof - Foot;
        var count = Math.Max(1, reward.ListItems.Count);
        var cell = LootIcons.GainSize + new Vector2(Gap);
        int Columns(int rows) => (count + rows - 1) / rows;
        float Scale(int rows) => Math.Min(Few, Math.Min((width - 48) / (cell.X * Columns(rows)), height / (cell.Y * rows)));
        var rows = Enumerable.Range(1, count).MaxBy(Scale);
        var scale = Math.Max(Scale(rows), Least);
        _grid.Columns = Columns(rows);
        reward.Transform.LocalScale = new(scale, scale, 1);
        var size = new Vector2(Math.Max(700, scale * cell.X * _grid.Columns + 60), Math.Min(height, scale * cell.Y * rows) + Roof + Foot);
        // Few things stand in the middle of what is free.
        var free = height + Roof + Foot - size.Y;
        _stall.At(Align.LowerCenter, 0, low + free / 2).Size(size.X, size.Y);
        // Upright, those who have filled it stand before its counter, and it reaches down to the snow.
        var legs = low + free / 2 - (isWide ? WideFloor : Floor);
        _counter.Active = legs > Foot;
        _counter.At(Align.LowerCenter, 0, low + free / 2 - legs).Size(size.X - 36, legs + 40);
        _roof.At(Align.UpperCenter, 0, 44).Size(size.X + 60, 150);
        PlaceButtons(isWide);
    }

    /// <summary>
    /// The best is large, and what else can be chosen stands quietly beside or below it. Where what costs gems stands, the middle of no other button
    /// ever does: who takes it as it is every day never pays by habit.
    /// </summary>
    void PlaceButtons(bool isWide)
    {
        const float edge = 34;
        var (best, other) = UIOfflineButtonAds.IsBest && _btnAds.Object.Active ? (_btnAds.Object, _btnClaim) : (_btnClaim, _btnAds.Object);
        foreach (var button in new[] { other, _btnX3.Object }) button.Size(Choice, ChoiceHeight);
        best.Size(Best, BestHeight);
        SceneObject[] row = isWide ? [other, best, _btnX3.Object] : [other, _btnX3.Object];
        row = Array.FindAll(row, static one => one.Active);
        if (!isWide) best.At(Align.LowerCenter, 0, row.Length == 0 ? edge + ChoiceHeight / 2 : edge + ChoiceHeight + Between);
        var left = -(row.Sum(static one => one.Rect.Size.X) + Between * (row.Length - 1)) / 2;
        foreach (var button in row)
        {
            var size = button.Rect.Size;
            button.At(Align.LowerCenter, left + size.X / 2, isWide ? edge + (BestHeight - size.Y) / 2 : edge);
            left += size.X + Between;
        }
    }

    /// <summary>Whoever is there has come to the square.</summary>
    void Gather()
    {
        var all = Assets.Get<SOWorker>().All;
        foreach (var (i, one) in _people.Index())
        {
            one.Object.Active = i < all.Count;
            if (one.Object.Active) one.Show(all[i], i < 2 ? "Cheer" : "Wave", i % 2 == 0 ? Direction.Right : Direction.Left, 0.23f * i);
        }
        ShowNews();
    }
}
