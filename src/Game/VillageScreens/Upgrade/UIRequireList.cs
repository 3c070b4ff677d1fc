namespace Brindlemoor.Game;

/// <summary>A price: a plate for each good, which follows the stock, and one for the time.</summary>
public sealed class UIRequireList : MonoEntity
{
    /// <summary>A plate is no wider where there are few, and of a narrow one the stock stands above the price.</summary>
    const float Gap = 12, Widest = 280, Narrow = 228;

    /// <summary>What a sheet has for all plates together.</summary>
    internal const float Whole = 948;

    public float Room { get; set; } = Whole;

    readonly List<UIRequireMaterial> _mats = [];
    /// <summary>The stocks as they were last written.</summary>
    readonly List<double> _stocks = [];
    UIRequireTime? _time;

    public void Set(IEnumerable<MaterialData> materials, TimeSpan time)
    {
        Clear();
        var goods = materials.ToArray();
        var width = Math.Min(Widest, (Room + Gap) / (goods.Length + (time > TimeSpan.Zero ? 1 : 0)) - Gap);
        foreach (var material in goods)
        {
            var line = Pool.Shared.Spawn(TierParts.Material, Object).Get<UIRequireMaterial>()!;
            line._isStacked = width < Narrow;
            line.Set(material);
            _mats.Add(line);
            _stocks.Add(material.Save.Value);
        }
        if (time > TimeSpan.Zero)
        {
            _time = Pool.Shared.Spawn(TierParts.Time, Object).Get<UIRequireTime>()!;
            _time.Set(time);
        }
        foreach (var plate in Object.Children)
            if (plate.Active) plate.Get<LayoutElement>()!.PreferredWidth = width;
    }

    /// <summary>Answers whether the present stocks are enough, and writes those that have changed: it is asked in each frame.</summary>
    public bool Check()
    {
        var isEnough = true;
        for (var i = 0; i < _mats.Count; i++)
        {
            var need = _mats[i].Material.Data!;
            isEnough &= need.IsEnough();
            if (need.Save.Value == _stocks[i]) continue;
            _stocks[i] = need.Save.Value;
            _mats[i].UpdateUI();
        }
        return isEnough;
    }

    /// <summary>Draws the eye to what is missing, and shows who makes it.</summary>
    public void TellMissing()
    {
        foreach (var line in _mats)
            if (!line.UpdateUI()) line.MotionNotEnough();
        if (DataManager.Save.Tutorial.CurTut == 0 && DataManager.Live.Local.Mode == GameMode.Normal) GetMore.Open(_mats.ConvertAll(static line => line.Material.Data!.ToLootData()));
        else GameScene.Instance?.View<UIToast>()?.ShowI2("Not Enough Materials");
    }

    public void Clear()
    {
        foreach (var line in _mats) Pool.Shared.Despawn(line.Object);
        _mats.Clear();
        _stocks.Clear();
        if (_time != null) Pool.Shared.Despawn(_time.Object);
        _time = null;
    }
}
