namespace Brindlemoor.Game;

/// <summary>Somebody of one side as he stands before the others. A tap tells his skill.</summary>
public sealed class UIFighterSpot : MonoEntity
{
    const float Width = 170, Height = 250;
    /// <summary>Five of them have room side by side.</summary>
    const float Size = 0.78f;

    FigureGraphic _figure = null!;
    SceneObject _mark = null!;
    Action<UIHint, Vector3> _tellSkill = static (_, _) => { };

    internal static SceneObject Build(bool isOurs, out UIFighterSpot spot)
    {
        var made = spot = new UIFighterSpot { _mark = Kit.Badge("!").At(Align.UpperCenter, 0, 20) };
        made._mark.Active = false;
        return new SceneObject("Fighter").Size(Width, Height).With(made, new Image { Color = Color.Clear }, new Button { Clicked = made.TellSkill, Feedback = Feedback.None }).With(
            GameModeCard.Figure(out made._figure, !isOurs, isAlone: true), made._mark);
    }

    internal void Set(string rig, Action<UIHint, Vector3> tellSkill)
    {
        (Object.Active, _tellSkill) = (true, tellSkill);
        UIGameModeItemCampaign.Stand(_figure, rig, size: Size);
    }

    /// <summary>Shows that he is the one to beware of.</summary>
    internal void Mark(bool isFeared) => _mark.Active = isFeared;

    void TellSkill()
    {
        if (GameScene.Instance?.View<UIHint>() is { } hint) _tellSkill(hint, Object.Rect.ToWorld(new Vector2(Object.Rect.Rect.Center.X, Object.Rect.Rect.Top)).At(0));
    }
}
