/*
 * Searches the static fields of four assemblies by reflection for anything that one game could
 * leave behind for the next. For a type, Changing lists its suspicious static fields; for a field,
 * it checks whether the field can be replaced and then follows its type down to the first part
 * that can change. The result is a path such as "Leaks.Deep > Holder.Names > List`1". Leaks is a
 * sample that proves the search itself, so that an empty result means something.
 */
using System.Collections.Frozen;
using System.Collections.Immutable;
using System.Reflection;
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.RegularExpressions;

namespace Brindlemoor.Game.Tests;

/// <summary>One process plays many games one after another, so nothing of a game may stay behind in a static field.</summary>
public class StaticFieldTests
{
    const BindingFlags Own = BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    /// <summary>
    /// Matched with IsAssignableFrom, so derived types pass too; MemberInfo, for one, covers Type.
    /// </summary>
    static readonly Type[] Unchanging =
    [
        typeof(string), typeof(MemberInfo), typeof(Delegate), typeof(Lock), typeof(Regex), typeof(Encoding), typeof(TextEncoder), typeof(JsonSerializerOptions), typeof(JsonSerializerContext),
    ];

    /// <summary>
    /// These pass only if their type arguments do: a read-only list of mutable lists is still
    /// reported.
    /// </summary>
    static readonly Type[] UnchangingIfContentsAre =
    [
        typeof(Lazy<>), typeof(IReadOnlyList<>), typeof(IReadOnlyDictionary<,>), typeof(IReadOnlySet<>), typeof(FrozenDictionary<,>), typeof(FrozenSet<>), typeof(ImmutableArray<>),
    ];

    /// <summary>What must change in a static field belongs into a RunStatic; OutlivesRuns says why something needn't.</summary>
    [Fact]
    public void Nothing_of_a_game_stays_behind_in_static_fields() =>
        Assert.Empty(new[] { typeof(EngineObject), typeof(Foundation.Publisher), typeof(Platform.SteadyClock), typeof(GameScene) }.SelectMany(type => type.Assembly.GetTypes()).SelectMany(Changing));

    /// <summary>
    /// The three other fields of Leaks must not appear: a RunStatic, a read-only table of
    /// unchanging values and a field that is marked as allowed.
    /// </summary>
    [Fact]
    public void Each_way_to_stay_behind_is_found() =>
        Assert.Equal(["Leaks.Count", "Leaks.Names > List`1", "Leaks.Deep > Holder.Names > List`1"], Changing(typeof(Leaks)));

#pragma warning disable CS0649, CS0169, IDE0044
    sealed class Leaks
    {
        static int Count;
        static readonly List<string> Names = [];
        static readonly Holder[] Deep = [];
        static readonly RunStatic<List<string>> OfTheRun = new(() => []);
        static readonly IReadOnlyList<(string, Color)> Table = [];
        [OutlivesRuns("It is a test.")]
        static readonly List<string> Allowed = [];
    }

    sealed record Holder(string Name)
    {
        public readonly List<string> Names = [];
    }
#pragma warning restore

    /// <summary>
    /// Constants are skipped because they can't be assigned. Each field starts with an empty set,
    /// otherwise a type found through one field would be passed over in the next.
    /// </summary>
    static IEnumerable<string> Changing(Type type) => type.IsEnum || type.Name.StartsWith('<') ? [] :
        type.GetFields(BindingFlags.Static | Own).Where(field => !field.IsLiteral).Select(field => Changing(field, [])).OfType<string>();

    static bool IsKept(MemberInfo member) => member.IsDefined(typeof(OutlivesRunsAttribute), true);

    /// <summary>What can change in a field, as a path to it; nothing when it stays as it was made.</summary>
    static string? Changing(FieldInfo field, HashSet<Type> asked)
    {
        if (IsKept(field)) return null;
        var name = $"{field.DeclaringType!.Name}.{field.Name}";
        // A writable field of a struct is not reported here, since a struct within a readonly
        // field can't be changed in place; its type is still looked into below.
        if (!field.IsInitOnly && (field.IsStatic || !field.DeclaringType.IsValueType)) return name;
        return Changing(field.FieldType, asked) is { } part ? $"{name} > {part}" : null;
    }

    static string? Changing(Type type, HashSet<Type> asked)
    {
        // A type asked before returns nothing, which ends cycles. No finding gets lost, because
        // the first one ends the whole search for the field.
        if (!asked.Add(type) || type.IsPrimitive || type.IsEnum || type.IsPointer || IsKept(type) || Unchanging.Any(known => known.IsAssignableFrom(type))) return null;
        // An array is a table that nobody writes to.
        if (type.IsArray) return Changing(type.GetElementType()!, asked);
        // Has to come before the general rule for interfaces and library classes, which would
        // report IReadOnlyList and Lazy by name.
        if (type.IsGenericType && type.GetGenericTypeDefinition() is var open)
        {
            if (open == typeof(RunStatic<>)) return null;
            if (UnchangingIfContentsAre.Contains(open)) return type.GetGenericArguments().Select(part => Changing(part, asked)).FirstOrDefault(part => part != null);
        }
        // What may stand behind an interface, an abstract class or object is unknown, and classes
        // of the core library count as changeable unless listed above.
        if (type.IsInterface || type.IsAbstract || type == typeof(object) || type.Assembly == typeof(object).Assembly && !type.IsValueType) return type.Name;
        // Goes up the base classes one by one, because reflection does not return private fields
        // of a base class with those of the derived one.
        for (var at = type; at != null; at = at.BaseType)
            foreach (var field in at.GetFields(BindingFlags.Instance | Own))
                if (Changing(field, asked) is { } part) return part;
        return null;
    }
}
