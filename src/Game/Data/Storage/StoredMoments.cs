using System.Collections;

namespace Brindlemoor.Game;

/// <summary>Marks a moment of the calendar, which is the same for everybody: it stays where it is when a wrong clock is put right.</summary>
[AttributeUsage(AttributeTargets.Field)]
sealed class CalendarAttribute : Attribute;

/// <summary>Puts back all moments that stored objects hold, each once, however many objects lead to it.</summary>
/// <param name="from">Earlier ones stay where they are.</param>
sealed class StoredMoments(TimeSpan by, DateTime from)
{
    readonly HashSet<object> _done = new(ReferenceEqualityComparer.Instance);

    public void PutBack(object target) => Moved(target);

    object? Moved(object? value)
    {
        // Before the beginning of time means never.
        if (value is DateTime moment) return moment < from ? moment : moment.Ticks > by.Ticks ? moment - by : default(DateTime);
        if (value is null or string || value.GetType().IsValueType || !_done.Add(value)) return value;
        if (value is IDictionary map) foreach (var key in map.Keys.Cast<object>().ToArray()) map[key] = Moved(map[key]);
        else if (value is IList list) for (var i = 0; i < list.Count; i++) list[i] = Moved(list[i]);
        else
            foreach (var (_, field) in StoredClass.Of(value.GetType()).Members)
                if (!field.IsDefined(typeof(CalendarAttribute), false)) field.SetValue(value, Moved(field.GetValue(value)));
        return value;
    }
}
