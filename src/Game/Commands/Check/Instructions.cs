/*
 * Decodes the bytes of compiled methods so that the checks can see which numbers and fields the
 * game's code uses. Of turns a body into instructions with their operands, and Values tells how
 * each changes the stack. FirstNumbers builds on both: it finds the calls of one method and walks
 * back from each to the instruction that made the first argument. Nothing is kept between calls
 * but the table of opcodes.
 */
using System.Collections.Frozen;
using System.Reflection;
using System.Reflection.Emit;

namespace Brindlemoor.Game;

/// <summary>Reads what the game's own compiled methods do.</summary>
static class Instructions
{
    /// <summary>
    /// DeclaredOnly leaves inherited methods to the class that declares them, so going through all
    /// types reads no method twice.
    /// </summary>
    const BindingFlags Own = BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    /// <summary>
    /// Keyed by the opcode's value as a short; those of two bytes begin with 0xFE and are negative
    /// here.
    /// </summary>
    static readonly FrozenDictionary<short, OpCode> Codes = typeof(OpCodes).GetFields().Select(field => (OpCode)field.GetValue(null)!).ToFrozenDictionary(code => code.Value);

    public static IEnumerable<MethodBase> MethodsOf(Type type) => type.GetMethods(Own).Concat<MethodBase>(type.GetConstructors(Own));

    /// <summary>The number that each call of a method in the same assembly gets first; none where it can't be read off the code.</summary>
    public static IEnumerable<int?> FirstNumbers(MethodBase by, MethodInfo called)
    {
        // Kept as an array because each call found is traced backwards.
        var all = Of(by).ToArray();
        for (var call = 0; call < all.Length; call++)
            if (all[call] is { Code.OperandType: OperandType.InlineMethod, Token: var token } && token == called.MetadataToken)
                yield return FirstNumber(by, all.AsSpan(..call), called.GetParameters().Length);
    }

    /// <summary>Goes back to where the first of the values was made that a call takes.</summary>
    static int? FirstNumber(MethodBase by, ReadOnlySpan<(OpCode Code, int Token)> before, int values)
    {
        // Values counts what is still to be accounted for. For Done(7, a + b) it starts at 2; the
        // addition takes 2 and makes 1, giving 3, then b gives 2, a gives 1 and 7 gives 0, so 7 is
        // the first.
        for (var at = before.Length - 1; at >= 0; at--)
        {
            var (code, token) = before[at];
            // Across a branch the order of the code no longer tells which value arrives, so the
            // search gives up.
            if (code.FlowControl is FlowControl.Branch or FlowControl.Cond_Branch) return null;
            var (taken, made) = Values(by, code, token);
            values += taken - made;
            if (values == 0) return NumberOf(code, token);
        }
        return null;
    }

    /// <summary>
    /// Newobj counts as a call; ldftn, which merely loads a method's address, does not.
    /// </summary>
    public static bool IsCall(OpCode code) => code.OperandType == OperandType.InlineMethod && code.FlowControl == FlowControl.Call;

    /// <summary>How many values an instruction takes, and how many it makes.</summary>
    public static (int Taken, int Made) Values(MethodBase by, OpCode code, int token)
    {
        // Opcodes of calls have no fixed stack effect, so theirs is read from the signature below.
        if (!IsCall(code)) return (Count(code.StackBehaviourPop), Count(code.StackBehaviourPush));
        var called = Called(by, token)!;
        var arguments = called.GetParameters().Length;
        // A constructor is not static, yet newobj takes no instance: it makes one.
        if (code == OpCodes.Newobj) return (arguments, 1);
        return (called.IsStatic ? arguments : arguments + 1, called is MethodInfo method && method.ReturnType != typeof(void) ? 1 : 0);
    }

    /// <summary>
    /// Counts the parts of the enum's name: Popref_popi_popi is 3 and Push1 is 1.
    /// </summary>
    static int Count(StackBehaviour values) => values is StackBehaviour.Pop0 or StackBehaviour.Push0 ? 0 : values.ToString().Split('_').Length;

    /// <summary>The whole number that an instruction makes, if it does.</summary>
    public static int? NumberOf(OpCode code, int token) =>
        code == OpCodes.Ldc_I4 || code == OpCodes.Ldc_I4_S ? token : code.Value >= OpCodes.Ldc_I4_M1.Value && code.Value <= OpCodes.Ldc_I4_8.Value ? code.Value - OpCodes.Ldc_I4_0.Value : null;

    /// <summary>A method's instructions in order, each with the token or number behind it, or 0.</summary>
    public static IEnumerable<(OpCode Code, int Token)> Of(MethodBase method)
    {
        // Abstract methods have no body and yield nothing.
        var body = method.GetMethodBody()?.GetILAsByteArray() ?? [];
        for (var at = 0; at < body.Length;)
        {
            var code = Codes[body[at] == 0xFE ? (short)(0xFE00 | body[at + 1]) : body[at]];
            at += code.Size;
            yield return (code, code.OperandType switch
            {
                OperandType.InlineField or OperandType.InlineMethod or OperandType.InlineString or OperandType.InlineI => BitConverter.ToInt32(body, at),
                OperandType.ShortInlineI => (sbyte)body[at],
                _ => 0,
            });
            // Steps over the operand; a wrong length would make all that follows read as nonsense.
            at += Length(code.OperandType, body, at);
        }
    }

    /// <summary>
    /// Inside generic code a token can refer to type parameters, so the arguments of type and
    /// method are needed to resolve it.
    /// </summary>
    public static MethodBase? Called(MethodBase by, int token) => by.Module.ResolveMethod(token, by.DeclaringType!.GetGenericArguments(), Arguments(by));
    public static FieldInfo? Field(MethodBase by, int token) => by.Module.ResolveField(token, by.DeclaringType!.GetGenericArguments(), Arguments(by));

    /// <summary>
    /// Constructors can't be asked for generic arguments; they aren't generic methods and get an
    /// empty list.
    /// </summary>
    static Type[] Arguments(MethodBase method) => method.IsGenericMethod ? method.GetGenericArguments() : [];

    /// <summary>
    /// A switch holds a count and then 4 bytes for each target: 3 targets take 16.
    /// </summary>
    static int Length(OperandType operand, byte[] body, int at) => operand switch
    {
        OperandType.InlineNone => 0,
        OperandType.ShortInlineBrTarget or OperandType.ShortInlineI or OperandType.ShortInlineVar => 1,
        OperandType.InlineVar => 2,
        OperandType.InlineI8 or OperandType.InlineR => 8,
        OperandType.InlineSwitch => 4 + 4 * BitConverter.ToInt32(body, at),
        _ => 4,
    };
}
