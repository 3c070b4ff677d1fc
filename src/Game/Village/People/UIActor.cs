namespace Brindlemoor.Game;

/// <summary>
/// What shows above a head: in one sign what is wrong, from near how far something is, and what is gained. Who is well shows
/// nothing. Finished work also comes this way into the stores.
/// </summary>
public sealed partial class UIActor : MonoEntity
{
    const float BonusDelay = 0.35f;
    internal const string Sick = "Sick";
    /// <summary>Of those who stand together and lack the same, one tells it.</summary>
    const float Together = 16;
    const float BesideHouse = 4;
    /// <summary>Nearer than that one sign would cover another.</summary>
    const float Width = 1.7f, Height = 0.75f;

    /// <summary>What can be wrong with somebody, the most urgent first.</summary>
    internal static readonly IReadOnlyList<string> Troubles = [Sick, nameof(StatType.Temperature), nameof(StatType.Hungry), nameof(StatType.Physical)];
    /// <summary>All who show a sign now.</summary>
    static readonly RunStatic<List<UIActor>> Telling = new(() => []);

    /// <summary>Until when a building's last number is read, and what it has made of that good since.</summary>
    static readonly RunStatic<Dictionary<(int Building, MaterialType Good), (double Until, double More)>> Gained = new(() => []);

    SOVisibleManager visible = null!;
    SOCamera soCamera = null!;
    Event evtTimeChange = null!;
    Variable<bool> varBoost = null!;
    readonly HashSet<string> _troubles = [];
    /// <summary>From the lowest up.</summary>
    readonly List<WorldBar> _bars = [];
    WorldBar? _progress;
    HeadSign? _sign;
    /// <summary>What the sign says.</summary>
    string? _told;
    SpriteRenderer? _smile;
    /// <summary>Where it all hangs: above one who stands, or above one who lies.</summary>
    static readonly Vector2 Standing = new(0, 1.75f), Lying = new(0, 1);
    static readonly Vector3 HalfSign = new(1.3f, 0, 0);
    Vector2 _head = Standing;
    /// <summary>From there on what was gained rises.</summary>
    static readonly Vector2 AboveBars = new(0, 1.5f);
    /// <summary>Two side by side often gain at once: every other number is a line higher.</summary>
    static readonly Vector2 NextLine = new(0, 0.62f);

    bool IsSeen => soCamera.State != ZoomState.Out && visible.IsVisible(Transform.Position);

    /// <summary>Neither the edge of the window cuts his sign nor does it make room for something else.</summary>
    bool IsInFullView => IsRead && visible.IsVisible(Transform.Position - HalfSign) && visible.IsVisible(Transform.Position + HalfSign);

    bool IsNear => soCamera.IsNear && IsSeen;

    /// <summary>What is wrong with him, or none.</summary>
    internal string? Trouble { get; private set; }
    internal bool IsTelling => _sign != null;
    internal bool HasBars => _bars.Count > 0;
    /// <summary>He tells it, and nothing that matters more lies where he does.</summary>
    internal bool IsRead => _sign != null && _sign!.IsRead;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Hear(evtTimeChange, Tell);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Hush();
    }

    /// <summary>Brings the product of one piece of work, and what falls off besides, to the stores.</summary>
    public void WorkDone(BaseConstruction? construction, MaterialData mat, MaterialData? orangeElixir)
    {
        var goods = DataManager.Save.MaterialProduct;
        var gain = (MaterialData)mat.Clone();
        var isBoosted = construction is not null && varBoost.Value && Constant.CanX2Boost(construction.Entity.Type);
        if (isBoosted) gain.Multiply(DataManager.Live.Config.Boost_XValue);
        if (construction is { Entity.Type: ConstructionType.Canteen })
        {
            // No more meals than villagers.
            var room = DataManager.Save.Worker.Dictionary.Count - goods.GetMaterial(gain.Type).Value;
            gain.Value = Math.Clamp(room, 0, gain.Value);
        }
        goods.Increase(gain);
        if (orangeElixir is not null) goods.Increase(orangeElixir);
        Toast(gain, isBoosted);
        if (orangeElixir is not null) new InvokeKey().Register(() => Toast(orangeElixir), BonusDelay);
    }

    /// <summary>What a workshop makes while its last number is still to be read is told with the next.</summary>
    /// <param name="isBoosted">It is more than usual, and says so.</param>
    public void Toast(MaterialData mat, bool isBoosted = false)
    {
        if (mat.Value <= 0 || !IsSeen) return;
        var (gained, key) = (Gained.Value, (Get<WorkerActor>()?.Save.WorkConstruction ?? -1, mat.Type));
        var (until, more) = gained.GetValueOrDefault(key);
        more = Time.Now < until + WorkToast.Seconds ? more + mat.Value : mat.Value;
        gained[key] = Time.Now < until ? (until, more) : (Time.Now + WorkToast.Seconds, 0);
        if (Time.Now < until) return;
        var at = Transform.Position.XY() + _head + AboveBars;
        // What stands on a roof says what is made below it.
        if (Get<WorkerActor>() is { } worker && worker.GetWorkConstruction() is { Ui: { } sign } house && house.Extent.Contains(Transform.Position.XY()))
            at.Y = MathF.Max(at.Y, house.Transform.Position.Y + sign.Roof);
        WorkToast.Spawn(at, Sprites.Find("Material", mat.Type.ToIcon()), more, isBoosted);
    }

    /// <summary>Only from near: where many eat or wake up at once, numbers would hide them.</summary>
    public void Toast(StatType stat, double value)
    {
        if (!IsNear) return;
        var at = Transform.Position.XY() + _head + AboveBars;
        WorkToast.Spawn(Get<WorkerActor>() is { Save.WorkPosition: var place } && place % 2 == 1 ? at + NextLine : at, Sprites.Find("Stat", stat.ToString()), value);
    }

    Vector2 Mouth => Transform.Position.XY() + _head;

    /// <summary>What is said aloud here can be read whole.</summary>
    public bool CanSay => soCamera.State != ZoomState.Out && Speech.HasRoom(Mouth);

    public bool Say(string words)
    {
        if (!CanSay) return false;
        Speech.Spawn(Mouth, words);
        return true;
    }

    /// <summary>How much is done, of a whole that takes so much time.</summary>
    public void Progress(double value, double time)
    {
        if (!IsNear)
        {
            DoneProgress();
            return;
        }
        if (_progress == null) _progress = AddBar(StatType.Smile, "Stat/TimeWork");
        _progress!.Set(value / time);
    }

    public void DoneProgress()
    {
        if (_progress != null) Remove(_progress!);
        _progress = null;
    }

    /// <summary>Something is wrong with him, or no longer.</summary>
    public void SetTrouble(string trouble, bool value)
    {
        if (!(value ? _troubles.Add(trouble) : _troubles.Remove(trouble))) return;
        Trouble = Troubles.FirstOrDefault(_troubles.Contains);
        Tell();
    }

    public void Smile(bool value)
    {
        if (value == (_smile != null)) return;
        if (value) (_smile = Add(Bubble, 0.55f)).Object.Children[0].Get<SpriteRenderer>()!.Sprite = Sprites.Find("Emoji/Smile");
        else
        {
            Pool.Shared.Despawn(_smile!.Object);
            _smile = null;
        }
    }

    /// <summary>A crowd would be all bars. They are told anew with each minute of the village, so they come back.</summary>
    public void SetBar(StatType stat, double value, bool isShown)
    {
        WorldBar? bar = null;
        foreach (var one in _bars)
            if (one != _progress && one.Stat == stat) bar = one;
        if (!isShown || !IsNear)
        {
            if (bar != null) Remove(bar);
            return;
        }
        if (bar == null)
        {
            // Of those who sleep or eat close together one shows it.
            if (!WorldBar.HasRoom(Transform.Position.XY() + Above(_bars.Count) * Transform.LocalScale.Y, Object)) return;
            bar = AddBar(stat, $"Stat/{stat}");
        }
        bar.Set(value);
    }

    /// <summary>He goes; nothing stays in the air.</summary>
    public void Clear()
    {
        _progress = null;
        while (_bars.Count > 0) Remove(_bars[^1]);
        _troubles.Clear();
        Trouble = null;
        Hush();
        Smile(false);
    }

    /// <summary>He lies down or gets up.</summary>
    public void SetLying(bool value)
    {
        var way = (value ? Lying : Standing) - _head;
        _head += way;
        foreach (var part in Object.Children) part.Transform.LocalPosition += way.At(0);
    }

    /// <summary>Says what is wrong, unless somebody beside him already does, or the furnace for all of them.</summary>
    void Tell()
    {
        if (Trouble is not { } trouble || trouble == Sick && (IsToldByHouse || !DataManager.Save.Furnace.IsLivedIn || SOFirstMorning.IsThawing) || IsToldBeside(trouble))
        {
            Hush();
            return;
        }
        if (_sign == null)
        {
            _sign = Add(HeadSign.Template, 0.35f);
            Telling.Value.Add(this);
        }
        if (_told == trouble) return;
        _told = trouble;
        _sign!.Set(SignKind.Trouble, Sprites.Find("Emoji", trouble), Localisation.Get($"Trouble/{trouble}"), Help, canWait: trouble == nameof(StatType.Physical));
    }

    /// <summary>Tells what helps him against it.</summary>
    void Help()
    {
        if (DataManager.Save.Tutorial.CurTut == 0 && GameScene.Instance is { CountPopup: 0 } scene) scene.Show("UIVillagerSurvivorStatus", Get<WorkerActor>());
    }

    /// <summary>Where he works a larger sign says it already.</summary>
    bool IsToldByHouse => Get<WorkerActor>() is { } worker && worker.GetWorkConstruction() is { Ui: { } sign } house && sign.Told == Sick
        && Vector3.DistanceSquared(house.Transform.Position, Transform.Position) < BesideHouse * BesideHouse;

    void Hush()
    {
        if (_sign == null) return;
        Telling.Value.Remove(this);
        Pool.Shared.Despawn(_sign!.Object);
        (_sign, _told) = (null, null);
    }

    /// <summary>The more urgent is told, and of the same who began first goes on.</summary>
    bool IsToldBeside(string trouble)
    {
        var (rank, isFirst) = (RankOf(trouble), true);
        foreach (var other in Telling.Value)
        {
            if (other == this) isFirst = false;
            else if (other.Trouble is { } his && other.IsInFullView)
            {
                var (way, others) = (Vector2.Abs(other.Transform.Position.XY() - Transform.Position.XY()), RankOf(his));
                if (others == rank ? isFirst && way.Length() < Together : others < rank && way is { X: < Width, Y: < Height }) return true;
            }
        }
        return false;
    }

    /// <summary>The more urgent, the smaller.</summary>
    internal static int RankOf(string trouble)
    {
        var rank = 0;
        while (Troubles[rank] != trouble) rank++;
        return rank;
    }

    WorldBar AddBar(StatType stat, string picture)
    {
        var bar = Add(WorldBar.Template, 0);
        bar.Show(stat, picture);
        _bars.Add(bar);
        Stack();
        return bar;
    }

    void Remove(WorldBar bar)
    {
        _bars.Remove(bar);
        Pool.Shared.Despawn(bar.Object);
        Stack();
    }

    void Stack()
    {
        for (var i = 0; i < _bars.Count; i++) _bars[i].Transform.LocalPosition = Above(i).At(0);
    }

    Vector2 Above(int bars) => _head + new Vector2(0, 0.2f + WorldBar.Step * bars);

    T Add<T>(Template<T> template, float height) where T : Component
    {
        var part = Pool.Shared.Spawn(template, Object).Get<T>()!;
        part.Transform.LocalPosition = (_head + new Vector2(0, height)).At(0);
        return part;
    }
}
