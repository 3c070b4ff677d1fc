namespace Brindlemoor.Game;

/// <summary>
/// One short scene at the edge of the village: who stands where, and what happens at which second. Everything is made before it
/// begins, so that it runs without a hitch.
/// </summary>
sealed class PuppetShow
{
    /// <summary>Whoever has gone so far is out of every window.</summary>
    public const float Away = 1000;
    /// <summary>Seconds until the curtain is open, and how much longer everything takes than the plays are written: who reads wants time.</summary>
    const float Opening = 1.4f, Pace = 1.3f;
    const int Folk = 10;

    readonly SceneObject _stage = new SceneObject("Players").Size(10, 10);
    readonly List<Puppet> _puppets = [], _order = [];
    readonly List<(float At, Action Happens)> _cues = [];
    readonly Dice _dice;
    readonly List<int> _folk;
    Puppet? _speaker;
    float _over;
    int _next;

    public PuppetShow(SceneObject parent, int seed)
    {
        _dice = new Dice(seed);
        _folk = [.. Enumerable.Range(0, Folk).OrderBy(_ => _dice.Share())];
        parent.Children.Add(ShowStage.Build(_stage));
    }

    /// <summary>Seconds since it began.</summary>
    public float Now { get; private set; }
    /// <summary>The second at which the last thing happens.</summary>
    public float End => Opening + (_cues.Count > 0 ? _cues[^1].At * Pace : 0);
    /// <summary>What is said; none: nobody speaks.</summary>
    public Action<string?>? Speaks { get; set; }
    /// <summary>Where that is, from the middle of the window: over the head of whoever speaks.</summary>
    public Vector2 Said => _speaker is { } speaker ? ShowStage.Seen(speaker.Place + new Vector2(0, _over)) : default;
    /// <summary>Another word on the board.</summary>
    public Action<string>? Writes { get; set; }

    /// <summary>Small things differ each time.</summary>
    public float Chance(float from, float to) => _dice.Range(from, to);

    public Puppet Hero(int id) => Figure($"{id}");
    /// <summary>Somebody of the village; nobody comes twice.</summary>
    public Puppet Villager()
    {
        var skin = _folk[0];
        _folk.RemoveAt(0);
        return Figure("Villager").Wear($"{skin}");
    }

    /// <summary>An animal, smaller than those who look after it.</summary>
    public Puppet Beast(string name, float size) => Figure(name).Sized(size);

    public Puppet Figure(string name)
    {
        var figure = new FigureGraphic($"Show/{name}") { TakesTaps = false, IsRealTime = true };
        figure.Skeleton.SetAnimation("Idle", true);
        // Nobody breathes in step with his neighbour.
        figure.Skeleton.Advance(Chance(0, 2));
        return Add(new SceneObject(name).Size(10, 10).With(figure));
    }

    /// <summary>A thing of the stage, held by the point on which it was drawn.</summary>
    public Puppet Thing(string picture, string atlas = "Show")
    {
        var sprite = Sprites.Find(atlas, picture);
        var thing = new SceneObject(picture).With(new Image { Sprite = sprite, TakesTaps = false });
        if (sprite is not null) (thing.Rect.Size, thing.Rect.Pivot) = (sprite.Size, sprite.Pivot);
        return Add(thing);
    }

    /// <summary>The cart under its awning, with a lamp, and the horse that has brought it. Where she has no room beside it, she grazes in front or further back.</summary>
    public (Puppet Cart, Puppet Awning, Puppet Bella) Market(float x = 96, float y = 26)
    {
        Thing("Lamp").At(x - 104, y + 12);
        var bella = x + 250 < ShowStage.Edge ? Beast("Bella", 0.8f).At(x + 172, y - 6)
            : ShowStage.Edge < 280 ? Beast("Bella", 0.7f).At(-160, -160).Turn() : Beast("Bella", 0.5f).At(-140, 116).Turn();
        return (Thing("Cart").At(x, y), Thing("Awning").At(x, y + 132).Before(y - 0.5f), bella.Do("Eat"));
    }

    public void At(float second, Action happens) => _cues.Add((second, happens));
    public void Sound(float second, string name) => At(second, () => Brindlemoor.Game.Sound.Play(name));

    /// <summary>Somebody says one short sentence.</summary>
    public void Say(float second, float until, Puppet speaker, string key, float height = 128)
    {
        At(second, () =>
        {
            (_speaker, _over) = (speaker, height);
            Speaks?.Invoke(key);
        });
        At(until, () => Speaks?.Invoke(null));
    }

    /// <summary>Something small rises from somebody and is gone: a heart, a note, a drop of sweat.</summary>
    public void Rise(float second, string effect, Puppet from, float x = 0, float y = 118, float height = 26, float seconds = 1.1f, float size = 0.42f, string atlas = "Effect")
    {
        var puff = Thing(effect, atlas).Sized(size).Hidden().Before(-100);
        At(second, () =>
        {
            puff.At(from.Place.X + x, from.Place.Y + y).Before(-100).Move(from.Place.X + x + 5, from.Place.Y + y + height, seconds);
            puff.Fade(1, 0.12f);
        });
        At(second + seconds * 0.6f, () => puff.Fade(0, seconds * 0.4f));
    }

    /// <summary>Everybody takes his place.</summary>
    public void Begin()
    {
        PassBy();
        _cues.Sort(static (a, b) => a.At.CompareTo(b.At));
        _order.AddRange(_puppets);
        Arrange();
        Go(0);
    }

    /// <summary>Behind the players the evening goes on: somebody walks home, children chase each other, and in a wide window one who has nothing to do laughs with the player.</summary>
    void PassBy()
    {
        var (edge, end) = (ShowStage.Edge, _cues.Count > 0 ? _cues.Max(static cue => cue.At) : 0);
        foreach (var (i, (size, from, step, speed)) in new[] { (0.62f, -1, "Walk", 73f), (0.46f, 1, "Run", 104f), (0.46f, 1, "Run", 104f) }.Index())
        {
            if (_folk.Count == 0) return;
            var walker = Villager().Sized(size).At(from * (edge - 30 + 70 * i), 58 + 8 * i);
            At(0.1f, () => walker.Walk(-from * Away, step: step, speed: speed));
        }
        if (edge < 330 || _folk.Count == 0) return;
        var onlooker = Villager().At(-edge + 46, -44).Turn();
        foreach (var second in new[] { end * 0.45f, end * 0.95f })
        {
            At(second, () => onlooker.Do("Glad"));
            Rise(second, "Heart", onlooker);
        }
    }

    /// <summary>Who stands nearer comes later. Before the beginning there is nothing to arrange.</summary>
    public void Arrange()
    {
        // Few change their place at a time; those at equal depth keep their order.
        for (var i = 1; i < _order.Count; i++)
            for (var at = i; at > 0 && _order[at - 1].Depth < _order[at].Depth; at--) (_order[at - 1], _order[at]) = (_order[at], _order[at - 1]);
        for (var i = 0; i < _order.Count; i++)
            if (_order[i].Object.SiblingIndex != i) _order[i].Object.SiblingIndex = i;
    }

    public void Go(float seconds)
    {
        Now += seconds;
        while (_next < _cues.Count && Opening + _cues[_next].At * Pace <= Now) _cues[_next++].Happens();
        // Who is held comes after who holds him.
        foreach (var puppet in _puppets) puppet.Go(Now);
    }

    Puppet Add(SceneObject thing)
    {
        thing.At(Align.MiddleCenter);
        if (thing.Get<Image>()?.Sprite is { } sprite) thing.Rect.Pivot = sprite.Pivot;
        _stage.Children.Add(thing);
        var puppet = new Puppet(this, thing);
        _puppets.Add(puppet);
        return puppet;
    }
}
