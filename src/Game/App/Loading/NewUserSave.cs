/// <summary>Whether the story of the beginning is still to be told.</summary>
public sealed class NewUserSave : BaseDataSave
{
    public bool ShowCutScene = true;

    public void ShowCutSceneDone()
    {
        ShowCutScene = false;
        // At once, as the way to the village comes next: nobody sees the beginning twice.
        Save();
    }
}
