/// <summary>The server wants a newer game than this one. Only testers can go on without.</summary>
public sealed partial class UIForceUpdate : UIView
{
    /// <summary>A running game can't be replaced, so it makes room.</summary>
    public void OnClickUpdate()
    {
        if (DeviceManager.IsBlackList) Hide();
        else GameLoop.Current.AskToQuit();
    }
}
