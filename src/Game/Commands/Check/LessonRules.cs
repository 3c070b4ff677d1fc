using System.Reflection;
using System.Reflection.Emit;

namespace Brindlemoor.Game;

/// <summary>
/// Lessons are called by their names in <see cref="Lesson"/>. Follows what a method lays on its stack, and names the plain
/// numbers that reach a parameter called "lesson" or meet what the save knows of lessons.
/// </summary>
static class LessonRules
{
    const string Saved = "saved";

    /// <summary>Those who only know when lessons begin and end, and give none.</summary>
    static readonly Type[] Books = [typeof(Lesson), typeof(LessonOrder), typeof(LessonEnds), typeof(TutorialSave), typeof(Constant)];

    /// <summary>Each lesson must be able to begin and to end, and somebody has to give it. Those of features still to come are counted.</summary>
    public static IEnumerable<string> FindLost(IDictionary<Feature, int> later)
    {
        var given = typeof(Lesson).Assembly.GetTypes().Where(static type => !Books.Any(book => IsOf(type, book))).SelectMany(Instructions.MethodsOf).SelectMany(Named).ToHashSet();
        foreach (var field in typeof(Lesson).GetFields())
        {
            var lesson = (int)field.GetValue(null)!;
            if (LessonOrder.Retired.Contains(lesson)) continue;
            var canBegin = LessonOrder.Rules.TryGetValue(lesson, out var rule);
            string?[] faults = [canBegin ? null : "can never begin", LessonEnds.Rules.ContainsKey(lesson) ? null : "never ends", given.Contains(field.Name) ? null : "is given by nobody"];
            foreach (var fault in faults.OfType<string>())
                if (!canBegin || Features.IsBuilt(rule.Feature)) yield return $"lesson {field.Name} {fault}";
                else later[rule.Feature] = later.TryGetValue(rule.Feature, out var others) ? others + 1 : 1;
        }
    }

    static IEnumerable<string> Named(MethodBase method) =>
        Instructions.Of(method).Where(static step => step.Code == OpCodes.Ldsfld).Select(step => Instructions.Field(method, step.Token))
            .Where(static field => field?.DeclaringType == typeof(Lesson)).Select(static field => field!.Name);

    static bool IsOf(Type? type, Type book)
    {
        while (type is not null && type != book) type = type.DeclaringType;
        return type is not null;
    }

    public static IEnumerable<string> FindFaults(Type type) =>
        Instructions.MethodsOf(type).SelectMany(Numbers).Distinct().Select(number => $"{type.Name}: lesson {number} has to be called by its name");

    static IEnumerable<int> Numbers(MethodBase method)
    {
        // A number, something saved, or whatever else.
        var stack = new Stack<object?>();
        foreach (var (code, token) in Instructions.Of(method))
        {
            if (code == OpCodes.Dup)
            {
                stack.Push(stack.TryPeek(out var top) ? top : null);
                continue;
            }
            var parameters = Instructions.IsCall(code) ? Instructions.Called(method, token)!.GetParameters() : [];
            var (count, made) = Instructions.Values(method, code, token);
            var taken = Take(stack, count);
            var isSaved = code.OperandType == OperandType.InlineField && IsSaved(Instructions.Field(method, token));
            for (var i = 0; i < taken.Length; i++)
            {
                var parameter = i - taken.Length + parameters.Length;
                if (taken[i] is > 0 and int number && (isSaved || taken.Contains(Saved) || parameter >= 0 && parameters[parameter].Name == "lesson")) yield return number;
            }
            for (; made > 0; made--) stack.Push(isSaved ? Saved : Instructions.NumberOf(code, token));
        }
    }

    static bool IsSaved(FieldInfo? field) => field?.DeclaringType == typeof(TutorialSave) && field.Name is nameof(TutorialSave.CurTut) or nameof(TutorialSave.Complete);

    /// <summary>The last values in the order in which they were laid there. Ways that part and meet can leave too few.</summary>
    static object?[] Take(Stack<object?> stack, int count)
    {
        var taken = new object?[count];
        for (var i = count - 1; i >= 0; i--) taken[i] = stack.TryPop(out var value) ? value : null;
        return taken;
    }
}
