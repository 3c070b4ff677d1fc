namespace Brindlemoor.Game;

partial class GameLocal
{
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
