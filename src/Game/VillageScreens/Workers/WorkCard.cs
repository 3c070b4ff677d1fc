namespace Brindlemoor.Game;

/// <summary>A workplace in the window of all villagers: its people before the house, and below them its name on a board.</summary>
sealed class WorkCard
{
    /// <summary>The board with its rim, and above the people what is told of the place.</summary>
    const float Board = 96, Words = 62, Rim = 8, Plate = 84;
    /// <summary>Of somebody in his place: from the card's edge to his feet, and how high he is with what he holds up.</summary>
    const float Feet = 38, High = 172, Largest = 1.4f;
    /// <summary>Who holds a lantern out to the side does so within his card.</summary>
    const float LeastLeft = 30;
    internal const int Most = 4;
    static readonly Color Evening = Color.Hex("#A49EE0"), Night = Color.Hex("#7C80CC"), Asleep = Color.Hex("#A3A8E4"), Empty = Color.Hex("#A9B4DE");

    internal SceneObject People = null!;
    internal Label Says = null!;
    Label _name = null!, _places = null!;
    SceneObject _plate = null!;
    internal Image _land = null!, _house = null!;
    Image _ground = null!, _light = null!;
    BaseConstruction _building = null!;
    Vector2 _size = new(458, 440);
    /// <summary>How large people are, and where the first of them stands.</summary>
    float _scale = 1, _left;

    public static SceneObject Build(out WorkCard card)
    {
        var made = card = new();
        made.People = Ui.Row(0).Named("Places");
        return Ui.Picture("Kit/Well", "Workplace").Keep(out made._ground).With(
            Ui.Picture("Kit/Yard", "View").Keep(out made._land).With(new Button { Clicked = made.Visit, Feedback = Feedback.None }).Fill(Rim, Rim, Rim, Rim).With(
                Ui.Still("Effect/Glow", "Light").Keep(out made._light).Set<Image>(static light => light.Color = Color.Hex("#FFC25AC8")).Fill(50, 20, -6, 70),
                Ui.Picture("ConstructionIcon/WoodCutter").Set<Image>(house => (house.KeepsAspect, house.CutsShadow, house.TakesTaps, made._house) = (true, true, false, house)),
                Ui.Still("Kit/Counter", "Plate").Keep(out made._plate),
                Ui.Text("", 33).Keep(out made.Says).Stretch(Align.UpperCenter, Words, 16).Set<Label>(static text => (text.Align, text.MinSize) = (TextAlign.Start, 21)),
                Ui.Still("Kit/Counter", "Taken").Size(Plate, 50)
                    .With(Ui.Text("", 33).Set<Label>(static text => (text.MinSize, text.Color) = (24, PanelParts.Fine)).Keep(out made._places).Fill(8, 2, 8, 4))
                    .At(Align.UpperRight, -8, -6).Set<SceneObject>(static plate => plate.Active = false)),
            made.People.At(Align.LowerLeft, 16, Board),
            Ui.Still("Kit/Shelf", "Board").Stretch(Align.LowerCenter, Board - Rim, Rim).Set<SceneObject>(static board => board.Rect.AnchoredPosition = new(0, Rim)).With(
                Ui.Text("", 30).Set<Label>(static name => (name.Wrap, name.MinSize) = (true, 22)).Keep(out made._name)));
    }

    public void Show(BaseConstruction building)
    {
        _building = building;
        _house.Sprite = ConstructionLayout.LookOf(building) ?? Sprites.Find("ConstructionIcon", $"{building.Entity.Type}");
        _name.Text = BuildText.Name(building.Entity);
    }

    void Visit() => Way.To(Way.Look(_building))();

    /// <summary>What is told of the place stands on a dark plate, as roofs reach up to it.</summary>
    public void Say(string text, Color color)
    {
        const float beside = 14, high = 50;
        (Says.Text, Says.Color, _plate.Active) = (text, color, text.Length > 0);
        var room = Says.Object.Rect;
        _plate.At(Align.UpperLeft, room.OffsetMin.X - beside, -6).Size(MathF.Min(Says.Measure().X, _size.X - 2 * Rim + room.SizeDelta.X) + 2 * beside, high);
    }

    /// <summary>Makes room beside the words for how many places are taken.</summary>
    public Label CountPlaces()
    {
        _places.Object.Parent!.Active = true;
        (Says.Object.Rect.SizeDelta, Says.Object.Rect.AnchoredPosition) = (new(-Plate - 32, Words), new(-Plate / 2, 0));
        return _places;
    }

    /// <summary>Where the player is wanted the card has a golden rim; where nobody is up, no light is on.</summary>
    public void Light(bool isWanted, bool isLit)
    {
        _ground.Sprite = Sprites.Find(isWanted ? "Kit/Well_Gift" : "Kit/Well");
        (_land.Color, _house.Color, _light.Object.Active) = isLit ? (Evening, Color.White, true) : (Night, Asleep, false);
    }

    /// <summary>The same under the sky of the hour.</summary>
    public void Light(bool isWanted, bool isLit, StateType hour)
    {
        Light(isWanted, isLit);
        (_land.Sprite, _land.Color) = hour == StateType.Sleep
            ? (Sprites.Find("Kit/Yard"), Night) : (Sprites.Find(hour == StateType.Work ? "Kit/Yard_Wide1" : "Kit/Yard_Wide2"), isLit ? Color.White : Empty);
        // By day nobody needs a lamp.
        if (hour == StateType.Work) _light.Object.Active = false;
    }

    /// <summary>The name has what buttons leave free of the board, to its left and right.</summary>
    public void Leave(float left, float right) => _name.Object.Fill(left + 18, 12, right + 18, 2);

    /// <summary>The house stands between the board and the words, and people are as large as there is room for so many.</summary>
    /// <param name="isTold">Without words above them there is more of it.</param>
    /// <param name="least">Nobody grows larger than where so many stand.</param>
    public float Fit(Vector2 size, int crew, int least = 2, bool isTold = true)
    {
        const float sky = 16, beside = 0.41f, most = 0.68f, small = 0.94f;
        _size = size;
        var words = isTold ? Words : sky;
        var house = _house.Object.Rect;
        (house.AnchorMin, house.AnchorMax, house.SizeDelta, house.AnchoredPosition) = (new(0.36f, (Board + 4) / size.Y), new(0.99f, 1 - (words + 6) / size.Y), default, default);
        var row = Math.Clamp(crew, least, Most) * WorkerRows.Step;
        // Many would hide their house, if they weren't smaller.
        var people = MathF.Min(MathF.Min(Largest, (size.Y - Board - words) / High), MathF.Min((size.X - 52) / row, MathF.Max(small, most * size.X / row)));
        // Few stand close to their house.
        (_scale, _left) = (people, Math.Max(LeastLeft, size.X * beside - crew * WorkerRows.Step * people));
        People.At(Align.LowerLeft, _left, Board + 10 - Feet * people);
        return people;
    }

    /// <summary>What one of the people says stands in the card's upper corner, as large on each card.</summary>
    public void PlaceAbove(SceneObject words, int place)
    {
        var head = Board + 10 + (WorkerRows.High - Feet) * _scale;
        words.At(Align.UpperLeft, (Rim + 6 - _left) / _scale - WorkerRows.Step * place, (_size.Y - Rim - 4 - head) / _scale).Transform.LocalScale = new(1 / _scale, 1 / _scale, 1);
    }
}
