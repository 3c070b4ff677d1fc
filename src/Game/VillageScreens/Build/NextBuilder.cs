namespace Brindlemoor.Game;

/// <summary>Whoever presses a moment before a builder is free wants him, and no list of all sites: the work begins as soon as he is there.</summary>
sealed class NextBuilder(Action begin)
{
    static readonly TimeSpan Moment = TimeSpan.FromSeconds(5);

    bool _isAwaited;

    /// <summary>Says when he comes.</summary>
    public string Text => Localisation.Get(_isAwaited ? "Sites/Begins" : "Sites/Wait", SOConstructionProgress.UntilFree.Show());

    /// <param name="canPay">Else there is nothing that he could begin.</param>
    public void Call(bool canPay)
    {
        _isAwaited = canPay && SOConstructionProgress.UntilFree is var wait && wait > TimeSpan.Zero && wait <= Moment;
        if (!_isAwaited) GameScene.Instance?.Show<UIInfoProgressConstruction>();
    }

    /// <summary>To be asked as long as the player looks at the work.</summary>
    public void Look(bool isFree)
    {
        if (!_isAwaited || !isFree) return;
        _isAwaited = false;
        begin();
    }

    public void Forget() => _isAwaited = false;
}
