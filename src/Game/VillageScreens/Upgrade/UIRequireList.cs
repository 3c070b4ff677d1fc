namespace Brindlemoor.Game;

/// <summary>A price: a plate for each good, which follows the stock, and one for the time.</summary>
public sealed class UIRequireList : MonoEntity
{
    /// <summary>All plates together, and one of few.</summary>
    const float Room = 948, Gap = 12, Widest = 280;

    /// <summary>What stands beside the plates takes so much of their room.</summary>
    public float Aside { get; set; }

    readonly List<UIRequireMaterial> _mats = [];
    /// <summary>The stocks as they were last written.</summary>
    readonly List<double> _stocks = [];
    UIRequireTime? _time;

    public void Set(IEnumerable<MaterialData> materials, TimeSpan time)
    {
        Clear();
        foreach (var material in materials)
        {
            var line = Pool.Shared.Spawn(TierParts.Material, Object).Get<UIRequireMaterial>()!;
            line.Set(material);
            _mats.Add(line);
            _stocks.Add(material.Save.Value);
        }
        if (time > TimeSpan.Zero)
        {
            _time = Pool.Shared.Spawn(TierParts.Time, Object).Get<UIRequireTime>()!;
            _time.Set(time);
        }
        var plates = Object.Children.Where(static plate => plate.Active).ToList();
        foreach (var plate in plates) plate.Get<LayoutElement>()!.PreferredWidth = Math.Min(Widest, (Room - Aside + Gap) / plates.Count - Gap);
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
