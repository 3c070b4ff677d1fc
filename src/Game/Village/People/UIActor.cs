namespace Brindlemoor.Game;

/// <summary>
/// What shows above a head: how far something is, what is gained, how the villager feels. Only what can be seen is there at
/// all. Finished work also comes this way into the stores.
/// </summary>
public sealed partial class UIActor : MonoEntity
{
    /// <summary>Of more complaints than these the oldest is forgotten.</summary>
    const int MostEmoji = 3;
    const float BonusDelay = 0.35f;

    SOVisibleManager visible = null!;
    SOCamera soCamera = null!;
    Variable<bool> varBoost = null!;
    readonly List<string> _emoji = [];
    readonly Dictionary<StatType, WorldBar> _bars = [];
    WorldBar? _progress;
    SpriteRenderer? _bubble;
    /// <summary>Where it all hangs: above one who stands, or above one who lies.</summary>
    static readonly Vector2 Standing = new(0, 1.75f), Lying = new(0, 1);
    Vector2 _head = Standing;
    /// <summary>From there on what was gained rises: above the bars.</summary>
    static readonly Vector2 AboveBars = new(0, 0.7f);

    bool IsSeen => soCamera.State != ZoomState.Out && visible.IsVisible(Transform.Position);

    bool IsNear => soCamera.IsNear && IsSeen;

    /// <summary>Brings the product of one piece of work, and what falls off besides, to the stores.</summary>
    public void WorkDone(BaseConstruction? construction, MaterialData mat, MaterialData? orangeElixir)
    {
        var goods = DataManager.Save.MaterialProduct;
        var gain = (MaterialData)mat.Clone();
        if (construction is not null && varBoost.Value && Constant.CanX2Boost(construction.Entity.Type)) gain.Multiply(DataManager.Live.Config.Boost_XValue);
        if (construction is { Entity.Type: ConstructionType.Canteen })
        {
            // No more meals than villagers.
            var room = DataManager.Save.Worker.Dictionary.Count - goods.GetMaterial(gain.Type).Value;
            if (gain.Value > room) gain.Value = room;
        }
        goods.Increase(gain);
        if (orangeElixir is not null) goods.Increase(orangeElixir);
        Toast(gain);
        if (orangeElixir is not null) new InvokeKey().Register(() => Toast(orangeElixir), BonusDelay);
    }

    public void Toast(MaterialData mat)
    {
        if (mat.Value > 0) Toast(Sprites.Find("Material", mat.Type.ToIcon()), mat.Value);
    }

    public void Toast(StatType stat, double value) => Toast(Sprites.Find("Stat", stat.ToString()), value);

    void Toast(Sprite? icon, double value)
    {
        if (IsSeen) WorkToast.Spawn(Transform.Position.XY() + _head + AboveBars, icon, value);
    }

    /// <summary>How much is done, of a whole that takes so much time.</summary>
    public void Progress(double value, double time)
    {
        if (!IsNear)
        {
            DoneProgress();
            return;
        }
        if (_progress == null) (_progress = Add(WorldBar.Template, 0.12f)).Stat = StatType.Smile;
        _progress!.Set(value / time);
    }

    public void DoneProgress()
    {
        if (_progress != null) Pool.Shared.Despawn(_progress!.Object);
        _progress = null;
    }

    public void SetEmoji(StatType stat, bool value) => SetEmoji(stat.ToString(), value);

    /// <summary>Says something with a picture in a bubble. The oldest one shows.</summary>
    public void SetEmoji(string name, bool value)
    {
        if (_emoji.Contains(name) == value) return;
        if (value) _emoji.Add(name);
        else _emoji.Remove(name);
        if (_emoji.Count > MostEmoji) _emoji.RemoveAt(0);
        ShowBubble();
    }

    /// <summary>A crowd would be all bars. They are told anew with each minute of the village, so they come back.</summary>
    public void SetBar(StatType stat, double value, bool isShown)
    {
        var has = _bars.TryGetValue(stat, out var bar);
        if (!isShown || !IsNear)
        {
            if (!has) return;
            Pool.Shared.Despawn(bar!.Object);
            _bars.Remove(stat);
            return;
        }
        if (!has) (_bars[stat] = bar = Add(WorldBar.Template, 0.12f + 0.14f * (_bars.Count + 1))).Stat = stat;
        bar!.Set(value);
    }

    /// <summary>He goes; nothing stays in the air.</summary>
    public void Clear()
    {
        DoneProgress();
        foreach (var bar in _bars.Values) Pool.Shared.Despawn(bar.Object);
        _bars.Clear();
        _emoji.Clear();
        ShowBubble();
    }

    /// <summary>He lies down or gets up.</summary>
    public void SetLying(bool value)
    {
        var way = (value ? Lying : Standing) - _head;
        _head += way;
        foreach (var part in Object.Children) part.Transform.LocalPosition += way.At(0);
    }

    void ShowBubble()
    {
        if (_emoji.Count == 0)
        {
            if (_bubble != null) Pool.Shared.Despawn(_bubble!.Object);
            _bubble = null;
            return;
        }
        if (_bubble == null) _bubble = Add(Bubble, 0.55f);
        _bubble!.Object.Children[0].Get<SpriteRenderer>()!.Sprite = Sprites.Find("Emoji", _emoji[0]);
    }

    T Add<T>(Template<T> template, float height) where T : Component
    {
        var part = Pool.Shared.Spawn(template, Object).Get<T>()!;
        part.Transform.LocalPosition = (_head + new Vector2(0, height)).At(0);
        return part;
    }
}
