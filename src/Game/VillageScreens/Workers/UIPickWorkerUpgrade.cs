namespace Brindlemoor.Game;

/// <summary>The row on the upgrade screen. Lessons lead here, and so does everything that wants more hands at work.</summary>
public sealed class UIPickWorkerUpgrade : UIPickWorker
{
    /// <summary>Lessons that end when a building is full, with the step that does it.</summary>
    static readonly (int Lesson, int Step)[] WhenFull = [(Lesson.FirstWorkers, 1), (Lesson.FirstCook, 2), (Lesson.FirstHunter, 2)];
    /// <summary>Whoever has learnt to fill a place is only shown it.</summary>
    static readonly int[] _tutorialRaycast = [
        Lesson.HayMakers, Lesson.FirstWheat, Lesson.FirstBones, Lesson.FirstPotatoes, Lesson.FirstGems, Lesson.FirstDriftwood,
        Lesson.PlantThem, Lesson.OldHexwoodField, Lesson.FirstFlowers,
    ];

    const float ReadingSeconds = 2.5f;

    /// <summary>Beside so many large ones there is room for a few words.</summary>
    const int Beside = 2;
    /// <summary>How large they are alone, below the sign of the night, and above the buttons.</summary>
    const float Large = 1.36f, BelowMoon = 0.92f, Small = 0.88f;
    /// <summary>More stand closer together, and have no room for their names. Nor do those above the buttons.</summary>
    const int Named = 4;
    /// <summary>Beside them, for the sign that there is more.</summary>
    const float Sign = 84, Arrow = 58;
    /// <summary>The same sign with a moon, its name and its switch.</summary>
    const float Moon = 344;

    internal UIHighLightFx? _highLightFx;
    /// <summary>Who works here, all that changes it, and the sign that there is more.</summary>
    internal SceneObject _faces = null!, _ways = null!, _buttons = null!, _sign = null!;
    /// <summary>On that sign: whoever looks for the switch for work at night finds a moon.</summary>
    internal SceneObject _more = null!, _moon = null!;
    internal UIOTWorker _nights = null!;
    internal LayoutElement _places = null!;
    bool _isFolded, _canFold;
    SOWorker _people = null!;
    readonly InvokeKey _lookAt = new();
    readonly TickData _tick = new(Segment.Update, 1);

    static TutorialManager Lessons => TutorialManager.Instance;

    /// <summary>A hand points at the saw: who works there is the next lesson's affair, and nothing here calls meanwhile.</summary>
    internal static bool IsLater => Lessons.Save.CurTut == Lesson.FirstLevels;

    /// <summary>Whoever opens his first sheets finds there only what he is told about.</summary>
    internal static bool IsFirstLook =>
        Lessons.Save.CurTut is var lesson && (IsLater || lesson == Lesson.FirstWorkers || lesson == Lesson.FirstCook || lesson == Lesson.FirstHunter);

    public override void Init(BaseConstruction data)
    {
        base.Init(data);
        Lessons.RegisterComplete(Lesson.BackToSawmill, StartFirst).RegisterComplete(Lesson.FirstLevels, StartFirst);
        Lessons.RegisterInit(Lesson.FirstWorkers, AskForAll).RegisterNext(Lesson.FirstCook, 1, () => Ask("8_0")).RegisterNext(Lesson.FirstHunter, 1, () => Ask("12_0"));
        Lessons.RegisterNext(Lesson.WimsPlace, 1, ShowLedPlace).RegisterNext(Lesson.SecondPlace, 1, ShowNewPlace).RegisterNext(Lesson.SecondPlace, 2, PointAtPlace);
        foreach (var lesson in _tutorialRaycast) Lessons.RegisterNext(lesson, 1, PointAtPlace);
    }

    /// <summary>Those who work here are enough to be seen: a free place takes the next one.</summary>
    internal void Fold(bool isFolded) => _isFolded = _canFold = isFolded;

    /// <summary>Whoever misses a free place by a little means it all the same.</summary>
    internal void Click()
    {
        if (_isFolded && CanAdd) AddWorker();
        else Open();
    }

    internal void Open()
    {
        if (!_isFolded) return;
        _isFolded = false;
        Enter();
    }

    /// <summary>The sign that has opened the drawer closes it, too.</summary>
    internal void Turn()
    {
        _isFolded = !_isFolded;
        Enter();
    }

    public override void Enter()
    {
        // The hand would go with a place that is built anew.
        var isPointed = Manager.UI is { } overlay && overlay.Target == content;
        if (isPointed) Manager.UI!.HideHand();
        base.Enter();
        foreach (var place in Actors) place.ShowName(_isFolded && Actors.Count <= Named);
        (_ways.Active, _sign.Active) = (!_isFolded, _canFold);
        _moon.Active = _isFolded && _nights.Object.Active;
        _more.Active = !_moon.Active;
        _more.Transform.LocalScale = new(1, _isFolded ? 1 : -1, 1);
        PlaceSign();
        // Right behind the drawer, or they would hang in the trees.
        if (!_isFolded) _faces.At(Align.UpperCenter, 0, -24);
        if (isPointed && FreePlace is not null) PointAtPlace();
        ClearHighLight();
        _tick.Action = Act;
        _tick.Register();
        // Nobody who could be sent: the player has done what he can.
        if (Add >= 0 && _people.IsAnybodyFree) return;
        foreach (var (lesson, step) in WhenFull) Lessons.Next(lesson, step);
    }

    /// <summary>Beside those who work here there is little room for words: none to say that nobody else is free.</summary>
    protected override void ShowFree()
    {
        base.ShowFree();
        FreePlace?.Invite(!IsLater);
        _free.Active &= !IsLater;
        // Beside a place there stands a lesson's hand.
        _free.Active &= Manager.UI is not { } overlay || overlay.Target != content;
        _free.Active &= !_isFolded || Actors.Count <= Beside && (_people.IsAnybodyFree || Construction.Actors.Count == 0);
        Fit();
    }

    /// <summary>The moon hangs in the sky above them, and what closes the drawer lies in it, behind its buttons.</summary>
    void PlaceSign()
    {
        if (_moon.Active) _sign.Size(Moon, Arrow).At(Align.UpperRight, -12, -10);
        else if (_isFolded) _sign.Size(Arrow, Arrow).At(Align.LowerRight, -2, 4);
        else _sign.Size(Arrow, Arrow).At(Align.LowerRight, -20, 25);
        var beside = _canFold ? Arrow : 0;
        // What stands on the board beside it stays in sight.
        var wide = beside + (_nights.Object.Active ? WorkerRows.Ways : WorkerRows.WaysByDay);
        _ways.Size(wide, 92).At(Align.LowerCenter, (WorkerRows.Ways - wide) / 2, 8);
        _buttons.At(Align.MiddleCenter, -beside / 2);
    }

    void Fit()
    {
        // The sign that there is more stands beside the words, not on them.
        var (most, room) = (!_isFolded ? Small : _nights.Object.Active && !_free.Active ? BelowMoon : Large, WorkerRows.Crew - Sign - (_isFolded && _free.Active ? WorkerRows.Free + WorkerRows.BesideFree : 0));
        var apart = Actors.Count > Named ? Math.Clamp(room / most / Actors.Count - WorkerRows.Step, -WorkerRows.Apart, WorkerRows.Apart) : WorkerRows.Apart;
        var width = Actors.Count * (WorkerRows.Step + apart);
        var size = Math.Min(most, room / Math.Max(1, width));
        content.Set<RowLayout>(row => row.Spacing = apart);
        // Free places without a word about them would be ghosts.
        content.Transform.LocalScale = IsLater ? new(0, 0, 1) : new(size, size, 1);
        // They take as much room as they fill, or the last of them would lie over the words beside it.
        _places.PreferredWidth = width * size;
        // However large they are, they stand on the board.
        if (_isFolded) _faces.At(Align.MiddleCenter, -Sign / 2, 57 * size - 81);
    }

    public override void Exit()
    {
        base.Exit();
        ClearHighLight();
        _lookAt.UnRegister();
        _tick.UnRegister();
    }

    /// <summary>Whoever sets out for a fight leaves the sheet open.</summary>
    protected override void OnDestroyed()
    {
        _tick.UnRegister();
        base.OnDestroyed();
    }

    /// <summary>Evening comes while they are looked at.</summary>
    void Act()
    {
        foreach (var villager in Actors) villager.Act();
    }

    public override void AddWorker()
    {
        // He needn't wait until the hand points at it.
        Lessons.Next(Lesson.SecondPlace, 2, 3);
        foreach (var lesson in _tutorialRaycast) Lessons.Next(lesson, 2);
        base.AddWorker();
        if (Lessons.Save.CurTut == Lesson.FirstWorkers) TellMissing();
    }

    /// <summary>A lesson points at the place to which somebody can be sent. Another one will do, too.</summary>
    void PointAtPlace()
    {
        Manager.UI?.PointAt(content, FreePlace?._plus);
        ShowFree();
    }

    /// <summary>Draws the player's eye to the row.</summary>
    public void HighLight() => _highLightFx?.HighLight();

    public void ClearHighLight() => _highLightFx?.Clear();

    static void StartFirst() => Lessons.Init(Lesson.FirstWorkers);

    void AskForAll()
    {
        // The player may have filled them by himself.
        if (FreePlace is null)
        {
            Lessons.Next(Lesson.FirstWorkers, 1);
            return;
        }
        TellMissing();
        PointAtPlace();
    }

    /// <summary>The lesson goes on when all places are filled.</summary>
    void TellMissing() => Manager.UI?.ShowSuggest("4_0", Actors.Count - Construction.Actors.Count);

    void Ask(string key)
    {
        Manager.UI?.ShowSuggest(key);
        PointAtPlace();
    }

    /// <summary>The second place waits for the hero.</summary>
    void ShowLedPlace()
    {
        Manager.UI?.ShowSuggest("41_1");
        LookAtPlace(Lesson.WimsPlace, ReadingSeconds);
    }

    void ShowNewPlace() => LookAtPlace(Lesson.SecondPlace, DataManager.Live.Config.Tutorial_WorkerAssigned);

    void LookAtPlace(int lesson, float seconds)
    {
        if (Actors.Count > 1) Manager.UI?.ShowLock(LockType.Black).ShowRaycast(Actors[1].Object).ShowEffClick(Actors[1].Object).Transform.LocalScale = new(0.5f);
        _lookAt.Register(() => Lessons.Next(lesson, 2), seconds);
    }
}
