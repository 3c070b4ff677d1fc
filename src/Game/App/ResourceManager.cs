namespace Brindlemoor.Game;

/// <summary>
/// The one place where the game gets its pictures, templates and sounds. Something that is missing is logged and answered
/// with none; who asked goes on without it.
/// </summary>
public sealed class ResourceManager : LiveSingleton<ResourceManager>
{
    /// <summary>Pictures and music are at hand; no scene is loaded before.</summary>
    public bool IsLoadAssetDone { get; private set; }
    /// <summary>How much of them is, from 0 to 1.</summary>
    public float Progress { get; private set; }

    public void InitAssetBundle()
    {
        Progress = 1;
        IsLoadAssetDone = true;
    }

    /// <summary>A picture of a family, as "Material", "Wood".</summary>
    public Sprite? LoadSprite(string atlas, string name) => Sprites.Find(atlas, name);
    public Sprite? LoadSprite(string path) => Sprites.Find(path);

    public AudioClip? LoadSound(string name) => Audio.Shared.FindSound(name);
    public AudioClip? LoadMusic(string name) => Audio.Shared.FindMusic(name);

    public Template? LoadTemplate(string path) => Templates.Find(path);
    /// <summary>A template whose root carries a T.</summary>
    public Template<T>? Load<T>(string path) where T : class => Templates.Find<T>(path);
}
