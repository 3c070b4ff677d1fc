/*
 * Keeps an agent's health, his shields by damage type and the number of whole hits he can block.
 * Blows, healing and Kill all end in the CurrentHealth setter, which clamps the value, tells
 * OnValueChanged and then goes to ReachZero, ReachFull or Pass. Those three share flags that keep
 * an event from being told again while the state lasts. The count of blocked hits is only stored
 * here; DamageCalculator reads it and lowers it.
 */
namespace Brindlemoor.Game.Battle;

/// <summary>How much an agent can still bear, and what is in the way of a blow.</summary>
public interface IHealth : IEngine
{
    event Action<IHealth>? OnValueChanged;

    /// <summary>From then on its events are raised.</summary>
    bool Initialized { get; set; }
    float CurrentHealth { get; set; }
    float MaxHealth { get; set; }
    /// <summary>Damage stops here.</summary>
    float MinHealth { get; set; }
    /// <summary>0 to 1.</summary>
    float HealthPercentage { get; }
    bool Invincible { get; set; }
    /// <summary>Nothing brings him quite down.</summary>
    bool DenyDeath { get; set; }

    void ForceSetHealth(float currentHealth, float maxHealth);
    void AddShieldDamageType(DamageType damageType, float amount);
    void SetShieldDamageType(DamageType damageType, float amount);
    float GetShieldDamageType(DamageType damageType);
    /// <summary>Whole hits that will do nothing. One that isn't stackable adds nothing to what still stands.</summary>
    void AddShieldBlockHit(int amount, bool stackable);
    void SetShieldBlockHit(int amount);
    int GetShieldBlockHit();
    void Damage(float damage, DamageType type);
    void Healing(float amount);
    void Kill();
    void Reset();
    /// <summary>Is told each blow as it came, before shields.</summary>
    void SubscribeReceiveDamageEvent(Action<float, DamageType> callback);
}

/// <inheritdoc cref="IHealth"/>
public sealed class Health : BaseEngine, IHealth
{
    /// <summary>What is left to somebody who can't die.</summary>
    const float LastSpark = 0.1f;

    /// <summary>Thresholds that are told once a life: an amount, and a share of the maximum.</summary>
    internal float _underAmount, _underPercent;
    internal Action? _onHealthZero, _onHealthFull, _onHealthUnderPercent, _onHealthUnderAmount, _onForceSetHealth;
    internal Action<float>? _eventHealth;

    Event<AgentArgs> _eventHealthZero = null!, _eventHealthFull = null!;

    /// <summary>
    /// Indexed by the number of the DamageType, so those values must run from 0 without gaps.
    /// </summary>
    readonly float[] _shields = new float[Enum.GetValues<DamageType>().Length];
    readonly List<Action<float, DamageType>> _onReceiveDamages = [];
    int _shieldBlockHit;
    float _currentHealth;
    /// <summary>
    /// The first two stay set until the agent reaches zero; the last two are cleared by Pass or
    /// Reset.
    /// </summary>
    bool _isUnderPercent, _isUnderAmount, _isZero, _isFull;

    public event Action<IHealth>? OnValueChanged;

    public bool Initialized { get; set; }
    public float MaxHealth { get; set; }
    public float MinHealth { get; set; }
    public float HealthPercentage => MaxHealth > 0 ? CurrentHealth / MaxHealth : 0;
    public bool Invincible { get; set; }
    public bool DenyDeath { get; set; }

    public float CurrentHealth
    {
        get => _currentHealth;
        set
        {
            // NaN is dropped before anything changes, and nobody is told. Other values are
            // clamped: with a maximum of 100, 130 becomes 100 and -5 becomes 0.
            if (float.IsNaN(value)) return;
            _currentHealth = MathF.Max(0, MathF.Min(value, MaxHealth));
            // Told on every write, also when the number stays the same, and before the events for
            // zero, full and the thresholds.
            OnValueChanged?.Invoke(this);
            if (_currentHealth <= 0) ReachZero();
            else if (_currentHealth >= MaxHealth) ReachFull();
            else Pass();
        }
    }

    protected override void OnInit() => Initialized = true;

    public void ForceSetHealth(float currentHealth, float maxHealth)
    {
        CurrentHealth = currentHealth;
        MaxHealth = maxHealth;
        _onForceSetHealth?.Invoke();
    }

    public void AddShieldDamageType(DamageType damageType, float amount) => _shields[(int)damageType] += amount;
    public void SetShieldDamageType(DamageType damageType, float amount) => _shields[(int)damageType] = amount;
    public float GetShieldDamageType(DamageType damageType) => _shields[(int)damageType];

    public void AddShieldBlockHit(int amount, bool stackable)
    {
        // With 2 hits standing, adding 3 gives 5 if stackable and leaves 2 if not.
        if (_shieldBlockHit < 1 || stackable) _shieldBlockHit += amount;
    }

    public void SetShieldBlockHit(int amount) => _shieldBlockHit = amount;
    public int GetShieldBlockHit() => _shieldBlockHit;

    public void Damage(float damage, DamageType type)
    {
        // A blow that ends here uses up no shield and isn't told to the receivers.
        if (Invincible || CurrentHealth <= MinHealth) return;
        // A reference into the array, so the subtraction below changes the stored shield.
        ref var shield = ref _shields[(int)type];
        // A shield of 30 against a blow of 50 stops 30, falls to 0 and lets 20 through. The upper
        // bound is kept at 0 or more because Math.Clamp throws when it lies below the lower one.
        var stopped = Math.Clamp(shield, 0, MathF.Max(damage, 0));
        shield -= stopped;
        DamageHealth(damage - stopped);
        // A callback must not subscribe another one: changing the list during the loop makes it
        // throw.
        foreach (var callback in _onReceiveDamages) callback(damage, type);
    }

    /// <summary>Takes health away past everything that protects it.</summary>
    public void DamageHealth(float damage) => CurrentHealth = MathF.Max(MinHealth, CurrentHealth - damage);

    public void Healing(float amount)
    {
        CurrentHealth += amount;
        // Tells the amount asked for, not what was gained: healing 20 at 90 of 100 still tells 20.
        _eventHealth?.Invoke(amount);
    }

    /// <summary>
    /// Passes over Invincible, MinHealth and the shields, but DenyDeath still holds in ReachZero.
    /// </summary>
    public void Kill() => CurrentHealth = 0;
    /// <summary>
    /// Lets zero and full be told again; health, shields and the threshold flags stay as they are.
    /// </summary>
    public void Reset() => _isZero = _isFull = false;
    public void SubscribeReceiveDamageEvent(Action<float, DamageType> callback) => _onReceiveDamages.Add(callback);

    void ReachZero()
    {
        if (Initialized && DenyDeath)
        {
            // Writes the field, since the property would run the whole setter again and tell
            // OnValueChanged twice.
            _currentHealth = LastSpark;
            return;
        }
        var isNew = Initialized && !_isZero;
        // Set before the events, so a listener who writes 0 again doesn't raise them a second
        // time. It is set before initialization too, and that zero is then not told later.
        _isZero = true;
        if (!isNew) return;
        _isUnderPercent = _isUnderAmount = false;
        _onHealthZero?.Invoke();
        _eventHealthZero.Raise(new AgentArgs(Agent));
    }

    void ReachFull()
    {
        var isNew = Initialized && !_isFull;
        _isFull = true;
        if (!isNew) return;
        _onHealthFull?.Invoke();
        _eventHealthFull.Raise(new AgentArgs(Agent));
    }

    void Pass()
    {
        _isZero = _isFull = false;
        // With _underAmount at 30, a fall from 35 to 28 is told; healing to 60 and falling again
        // is not. A blow from 35 straight to 0 skips this method and tells no threshold. A
        // threshold of 0 isn't met here, as health is above it.
        if (!_isUnderAmount && _currentHealth <= _underAmount)
        {
            _isUnderAmount = true;
            _onHealthUnderAmount?.Invoke();
        }
        if (!_isUnderPercent && HealthPercentage <= _underPercent)
        {
            _isUnderPercent = true;
            _onHealthUnderPercent?.Invoke();
        }
    }
}

/// <summary>
/// Keeps the plain properties as they are written, but has no shields, takes no damage and raises
/// nothing.
/// </summary>
public sealed class NullHealth : NullEngine, IHealth
{
    public event Action<IHealth>? OnValueChanged { add { } remove { } }

    public bool Initialized { get; set; }
    public float CurrentHealth { get; set; }
    public float MaxHealth { get; set; }
    public float MinHealth { get; set; }
    public float HealthPercentage => 0;
    public bool Invincible { get; set; }
    public bool DenyDeath { get; set; }

    public void ForceSetHealth(float currentHealth, float maxHealth) { }
    public void AddShieldDamageType(DamageType damageType, float amount) { }
    public void SetShieldDamageType(DamageType damageType, float amount) { }
    public float GetShieldDamageType(DamageType damageType) => 0;
    public void AddShieldBlockHit(int amount, bool stackable) { }
    public void SetShieldBlockHit(int amount) { }
    public int GetShieldBlockHit() => 0;
    public void Damage(float damage, DamageType type) { }
    public void Healing(float amount) { }
    public void Kill() { }
    public void Reset() { }
    public void SubscribeReceiveDamageEvent(Action<float, DamageType> callback) { }
}
