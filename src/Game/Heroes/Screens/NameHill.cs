namespace Brindlemoor.Game;

/// <summary>The hill on whose top somebody stands, with room for what is told about him on its side. It comes up from below.</summary>
sealed class NameHill
{
    /// <summary>How far it reaches above the ground on which he stands, and how much wider than the window it is.</summary>
    const float Up = 34, High = 1100, Rim = 60, SnowHigh = 200, VillageWide = 2000, VillageHigh = 820, Drop = 84, Rises = 0.22f;

    internal readonly SceneObject Whole;
    readonly Image _earth, _village, _snow;

    public NameHill() => Whole = new SceneObject("Hill").Size(10, 10).At(Align.MiddleCenter)
        .With(Layer("Place/Hill", out _earth), Layer("Place/Below_Common", out _village), Layer("Place/Hill_Snow", out _snow));

    static SceneObject Layer(string sprite, out Image picture) =>
        Ui.Still(sprite).Keep(out picture).At(Align.MiddleCenter);

    /// <summary>As wide as the window, with its top at this height. In a wide one all is told beside him, and he stands in the snow of his place.</summary>
    public void Fit(float ground, bool isWide)
    {
        Whole.Active = !isWide;
        _earth.Rect.Pivot = _village.Rect.Pivot = _snow.Rect.Pivot = new(0.5f, 1);
        var wide = Screen.Window.Width + Rim;
        (_earth.Rect.SizeDelta, _snow.Rect.SizeDelta) = (new(wide, High), new(wide, SnowHigh));
        _earth.Rect.AnchoredPosition = _snow.Rect.AnchoredPosition = new(0, ground + Up);
        // It begins below the snow that hangs over the edge.
        (_village.Rect.SizeDelta, _village.Rect.AnchoredPosition) = (new(MathF.Max(wide, VillageWide), VillageHigh), new(0, ground + Up - Drop));
    }

    public void Hide() => _earth.Color = _village.Color = _snow.Color = Color.Clear;

    public void Rise(Sequence show, float at, PosterGrade grade) => show.InsertCall(at, () =>
        {
            (_earth.Color, _village.Color, _snow.Color) = (grade.Deep, Color.White, grade.Light);
            _village.Sprite = Sprites.Find("Place/Below_" + grade.Name);
        })
        .Insert(at, Tweens.Value(-High, 0f, Rises, y => Whole.Rect.AnchoredPosition = new(0, y)).SetEase(Ease.OutQuad));
}
