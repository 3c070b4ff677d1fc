namespace Brindlemoor.Game;

partial class GameLocal
{
    /// <summary>The player was away for a little while: the way back is short, and he looks at what he looked at before.</summary>
    public bool IsComingBack { get; internal set; }

    static readonly Type[] LoadingList = [typeof(UILoading), typeof(UILoadingFirst), typeof(UILoadingLunarNewYear), typeof(UILoading2025), typeof(UILoadingChristmas)];
    Type? _loadingOld;

    /// <summary>Shows any loading view but the last one.</summary>
    public UILoading? ShowRandomUILoading()
    {
        var others = LoadingList.Where(view => view != _loadingOld).ToArray();
        _loadingOld = others[RandomSource.Range(0, others.Length)];
        return (UILoading?)GameScene.Instance?.Show(_loadingOld.FullName!);
    }
}
