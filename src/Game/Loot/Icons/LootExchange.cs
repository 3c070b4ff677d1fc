namespace Brindlemoor.Game;

/// <summary>Lets something that the player had already turn into what it is worth.</summary>
sealed class LootExchange
{
    const float EffectAfter = 0.2f, ChangeAfter = 1;

    readonly InvokeKey _key = new();

    /// <summary>Without a worth the thing itself stays.</summary>
    public void Show(SceneObject thing, UILootItem worth, LootData? value, ParticleGraphic? effect)
    {
        Stop();
        thing.Active = true;
        worth.Object.Active = false;
        if (value is null) return;
        _key.Register(() =>
        {
            if (effect != null) effect.Play();
            _key.Register(() =>
            {
                thing.Active = false;
                worth.Object.Active = true;
                worth.Set(value);
            }, ChangeAfter);
        }, EffectAfter);
    }

    /// <summary>An icon that is used again must not turn for what it showed before.</summary>
    public void Stop() => _key.UnRegister();
}
