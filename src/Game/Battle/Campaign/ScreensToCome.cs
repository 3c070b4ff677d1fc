// Empty until their own files are there; each takes its class with it.

/// <summary>The line-up before a fight.</summary>
public sealed class UIMainPreBattle : UIView
{
    internal Transform? _posEff;

    /// <summary>Where the ticket flies from.</summary>
    public Transform? PosEff => _posEff;

    [Template("Views/UIMainPreBattle")]
    internal static SceneObject Build()
    {
        var view = new UIMainPreBattle { IsPopup = false, IsBack = false, Mask = MaskType.None };
        var screen = Kit.View(view, Ui.IconButton("Kit/Back", Assets.Get<SOBattleSettingExit>().Action).At(Align.UpperLeft, 40, -60));
        view._content.Active = true;
        return screen;
    }
}

/// <summary>What the player needs during a fight.</summary>
public sealed class UIBattle : UIView
{
    [Template("Views/UIBattle")] static SceneObject Build() => Kit.View(new UIBattle());
}

public sealed class UIBattleWin : UIView
{
    [Template("Views/UIBattleWin")] static SceneObject Build() => Kit.View(new UIBattleWin());
}

public sealed class UIBattleLose : UIView
{
    [Template("Views/UIBattleLose")] static SceneObject Build() => Kit.View(new UIBattleLose());
}

/// <summary>What a line-up gains by its folks.</summary>
public sealed class UIFactionBuff : UIView
{
    [Template("Views/UIFactionBuff")] static SceneObject Build() => Kit.View(new UIFactionBuff());
}
