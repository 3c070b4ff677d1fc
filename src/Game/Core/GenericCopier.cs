/*
 * Clones one object at a time and then swaps what each clone holds for copies of their own, while
 * one map from originals to clones goes through the whole recursion of a DeepCopy call.
 */
using System.Reflection;
using System.Runtime.CompilerServices;

namespace Brindlemoor.Game;

/// <summary>Copies an object with everything that it holds. What is held twice is copied once.</summary>
public static class GenericCopier<T>
{
    public static T DeepCopy(T objectToCopy) => (T)Copy(objectToCopy, new Dictionary<object, object>(ReferenceEqualityComparer.Instance))!;

    static object? Copy(object? original, Dictionary<object, object> copies)
    {
        // These are handed back as they are, so the copy shares its strings, delegates and
        // reflection objects with the original.
        if (original is null or string or Delegate or MemberInfo || original.GetType().IsPrimitive || original.GetType().IsEnum) return original;
        if (copies.TryGetValue(original, out var known)) return known;
        var copy = Clone(original);
        // Noted before the contents are visited: when A holds B and B holds A, the second visit to
        // A finds this copy instead of recursing without end.
        copies[original] = copy;
        if (copy is Array array)
        {
            // The clone of an int[] already has its numbers; other elements go through Copy one by
            // one.
            if (!array.GetType().GetElementType()!.IsPrimitive)
                for (var i = 0; i < array.Length; i++) array.SetValue(Copy(array.GetValue(i), copies), i);
            return copy;
        }
        // Reflection doesn't report a base class's private fields on the derived type, so each
        // level is asked for its own.
        for (var type = copy.GetType(); type is not null; type = type.BaseType)
            foreach (var field in type.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
                field.SetValue(copy, Copy(field.GetValue(copy), copies));
        return copy;
    }

    [UnsafeAccessor(UnsafeAccessorKind.Method, Name = "MemberwiseClone")]
    static extern object Clone(object original);
}
