namespace Brindlemoor.Game.Battle;

/// <summary>Base of statuses that change one stat of the agent while they last.</summary>
public abstract class ModifierStatus : StatusBase
{
    ModifierData? _change;

    /// <summary>What it changes this time.</summary>
    protected abstract ModifierData Change { get; }

    protected override void OnBegin()
    {
        _change = Change;
        if (Agent.StatEngine.HasStat(_change.StatName)) Agent.StatEngine.AddModifier(_change.StatName, _change.Modifier, this);
    }

    protected override void OnEnd()
    {
        // Who has fallen has no stats any more.
        if (_change is not null && Agent.StatEngine.HasStat(_change.StatName)) Agent.StatEngine.RemoveModifier(_change.StatName, _change.Modifier);
    }
}

/// <summary>Changes any stat.</summary>
public sealed class StatStatus : ModifierStatus
{
    public ModifierData ModifierData { get; internal init; } = new("", new(0, StatModType.Flat, null));

    protected override ModifierData Change => ModifierData;

    public override StatusBase SetModifierValue(float value)
    {
        ModifierData.Modifier.Value = value;
        return this;
    }
}

/// <summary>The agent strikes slower: his pauses grow by a share.</summary>
public sealed class ATKSpeed : ModifierStatus
{
    internal float _speedPercentage;

    protected override ModifierData Change => new(Stat.AttackSpeed, new(1 + _speedPercentage, StatModType.PercentMul, this));
}

/// <summary>The agent heals others less, where he can be kept from healing at all.</summary>
public sealed class ReduceHealing : ModifierStatus
{
    internal float _reduceHealing = 0.5f;

    protected override ModifierData Change => new(Stat.ReduceHeal, new(_reduceHealing, StatModType.Flat, this));
}
