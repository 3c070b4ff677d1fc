namespace Brindlemoor.Game;

/// <summary>
/// What a level has brought springs up over the building, large enough to be read in passing. Levels of one hold add up to one
/// number.
/// </summary>
sealed class GainToast : MonoEntity
{
    const float Rest = 0.9f, Seconds = 0.35f, Above = 2.5f;
    /// <summary>Nothing of the village covers it.</summary>
    const int Order = 60;
    static readonly Color Usual = Color.Hex("#C8F58A"), Great = Color.Hex("#FFE14D");
    static readonly RunStatic<GainToast?> Current = new();

    static readonly Template<GainToast> Template = new("UI/Construction/GainToast", static () =>
    {
        var toast = new GainToast { _group = new CanvasGroup { BlocksTaps = false } };
        var row = Ui.Row(12, PanelParts.Icon("Sign/Up", 66).Keep(out toast._icon), Ui.Text("", 62).Keep(out toast._text).With(new SizeFitter { Width = Fit.Preferred }));
        return new SceneObject("Gain") { Components = { toast } }
            .With(new SceneObject("Canvas") { Rect = { Size = new Vector2(900, 120) } }.With(new Canvas { InWorld = true, TakesTaps = false, Order = Order }, toast._group).With(row.At(Align.MiddleCenter)));
    });

    Image _icon = null!;
    Label _text = null!;
    CanvasGroup _group = null!;
    /// <summary>Kept: while a button is held, levels come several times a second.</summary>
    readonly Action _leave;
    (int Building, StatType Stat) _of;
    double _share;

    GainToast() => _leave = Leave;

    /// <param name="share">The part of what the building does now that this level adds; none where things are counted.</param>
    public static void Add(BaseConstruction building, StatData gain, double? share, Sprite? icon)
    {
        var of = (building.Save.Id, gain.Type);
        var toast = Current.Value != null && Current.Value!._of == of && share is not null ? Current.Value : Spawn(building);
        toast._of = of;
        toast._share = gain.IsFaster() ? 1 - (1 - toast._share) * (1 - (share ?? 0)) : (1 + toast._share) * (1 + (share ?? 0)) - 1;
        toast.Show(GainWords.Of(building, gain, share is null ? null : toast._share), icon, Usual, 1);
    }

    /// <summary>Something that isn't had every time.</summary>
    public static void ShowGreat(BaseConstruction building, string words, Sprite? icon) => Spawn(building).Show(words, icon, Great, 1.2f);

    static GainToast Spawn(BaseConstruction building)
    {
        if (Current.Value != null) Current.Value!.Leave();
        var toast = Pool.Shared.Spawn(Template).Get<GainToast>()!;
        (toast._share, toast._of, toast.Transform.Position) = (0, default, building.Transform.Position + new Vector3(0, Above, 0));
        Current.Value = toast;
        return toast;
    }

    void Show(string words, Sprite? icon, Color color, float size)
    {
        (_text.Text, _text.Color, _icon.Sprite, _group.Alpha) = (words, color, icon, 1);
        Tweens.Kill(Object);
        Tweens.Kill(_group.Object);
        Transform.LocalScale = new(size * 0.6f, size * 0.6f, 1);
        Transform.TweenScale(size, Seconds).SetEase(Ease.OutBack);
        _group.TweenAlpha(0, Seconds).SetDelay(Rest).OnComplete(_leave);
    }

    void Leave()
    {
        if (Current.Value == this) Current.Value = null;
        Tweens.Kill(_group.Object);
        Pool.Shared.Despawn(Object);
    }
}
