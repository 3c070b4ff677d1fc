namespace Brindlemoor.Game;

/// <summary>A page of a screen with tabs. It is prepared when its tab is first opened.</summary>
public abstract class TabView : TabPart
{
    public override void Enter() => Object.Active = true;
    public override void Exit() => Object.Active = false;
}

/// <summary>The page that belongs to a status.</summary>
public abstract class TabView<S> : TabView
{
    internal S _status = default!;

    public S Status => _status;
}
