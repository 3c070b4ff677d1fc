/// <summary>Explains a feature, as high as its text needs.</summary>
public sealed partial class UIWorldOfTextDescription : UIView
{
    internal SceneObject _contentDescription = null!;
    internal RectTransform _fitterContent = null!;
    /// <summary>The least and the greatest height of the window.</summary>
    internal Vector2 _fitterContentSize = new(320, 1050);
    /// <summary>Its height without any line.</summary>
    internal float _offSet = 150 + Foot;
    readonly List<SceneObject> _textDescriptions = [];

    public override void Show(object? data)
    {
        base.Show(data);
        if (data is Description description) SetupText(description);
    }

    public override void Hide()
    {
        base.Hide();
        // The lines return to the pool and the list is emptied, or the next text would stand below
        // this one.
        foreach (var line in _textDescriptions) Pool.Shared.Despawn(line);
        _textDescriptions.Clear();
    }

    void SetupText(Description description)
    {
        for (var i = 0; i < description.Amount; i++)
        {
            var line = Pool.Shared.Spawn(Line, _contentDescription);
            _textDescriptions.Add(line);
            var isTitle = i == 0 && description.FirstTittleCenter;
            var (number, label) = (line.Children[0], line.Children[1].Get<Label>()!);
            // Set on each line, as one from the pool may still have its number hidden from when it
            // was a title.
            number.Active = !isTitle;
            number.GetInChildren<Label>()!.Text = $"{(description.FirstTittleCenter ? i : i + 1)}";
            label.Text = Localisation.Get($"{description.Key}{i}", i < description.Data.Count ? description.Data[i] : []);
            label.Align = isTitle ? TextAlign.Center : TextAlign.Start;
        }
        // The new lines must be laid out now, since their height is read right after.
        _fitterContent.LayOut();
        var height = _offSet + _contentDescription.Rect.Size.Y;
        _fitterContent.Size = _fitterContent.Size with { Y = Math.Clamp(height, _fitterContentSize.X, _fitterContentSize.Y) };
    }
}
