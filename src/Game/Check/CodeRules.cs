/*
 * Walks through the instructions of the methods and constructors in this assembly, gathers the
 * texts they load, and judges each by the call that follows it. FindFaults goes through the types,
 * Read decodes one body, Given picks the kind of name that the called method takes, and Names
 * knows what exists. Names that come from tables of values instead of texts in the code are asked
 * about directly at the end.
 */
using System.Collections.Frozen;
using System.Reflection;
using System.Reflection.Emit;

namespace Brindlemoor.Game;

/// <summary>Reads the names of pictures, sounds and movements out of the compiled game, and tells which of them don't exist.</summary>
static class CodeRules
{
    /// <summary>
    /// Only what a type declares itself, so that an inherited method isn't reported again for each
    /// heir. Static constructors are included, and with them the texts in static fields.
    /// </summary>
    const BindingFlags Own = BindingFlags.DeclaredOnly | BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic;

    /// <summary>
    /// Keyed by the signed value: a code of two bytes such as FE 06 becomes 0xFE06, which is -506
    /// as a short.
    /// </summary>
    static readonly FrozenDictionary<short, OpCode> Codes = typeof(OpCodes).GetFields().Select(field => (OpCode)field.GetValue(null)!).ToFrozenDictionary(code => code.Value);
    /// <summary>Whoever is called with a name, by type and method.</summary>
    static readonly FrozenSet<string> TakeSounds = ["Sound.Play", "AudioManager.PlayOneShoot", "AudioManager.KeepLoopSound", "SoundData..ctor"],
        TakeMovements = ["Skeleton.SetAnimation", "Figure.set_Animation", "FigureGraphic.set_Animation", "SetAnimationTask..ctor"];

    public static IEnumerable<string> FindFaults()
    {
        // One for the whole run, as making it lists folders and goes through the rigs.
        var names = new Names();
        foreach (var fault in typeof(CodeRules).Assembly.GetTypes().SelectMany(type => FindFaults(type, names))) yield return fault;
        foreach (var (movement, sound) in SOSoundVillage.Strokes)
            foreach (var fault in new[] { names.Movement(movement), names.Sound(sound) })
                if (fault is not null) yield return $"{nameof(SOSoundVillage)}: {fault}";
        foreach (var type in Enum.GetValues<ConstructionType>())
            if (names.Movement(Trades.Of(type)) is { } fault) yield return $"{nameof(Trades)}: {fault}";
    }

    internal static IEnumerable<string> FindFaults(Type type, Names names) =>
        type.GetMethods(Own).Concat<MethodBase>(type.GetConstructors(Own)).SelectMany(method => Read(method, names)).Select(fault => $"{type.Name}: {fault}");

    /// <summary>Texts wait until somebody is called, who then gets them.</summary>
    static IEnumerable<string> Read(MethodBase method, Names names)
    {
        // Abstract methods have no body and so nothing to read.
        if (method.GetMethodBody()?.GetILAsByteArray() is not { } code) yield break;
        var texts = new List<string>();
        for (var at = 0; at < code.Length;)
        {
            // 0xFE announces a code of two bytes; any other byte is a whole code.
            var operation = Codes[code[at] == 0xFE ? (short)(0xFE00 | code[at + 1]) : code[at]];
            at += operation.Size;
            if (operation.OperandType == OperandType.InlineString)
            {
                texts.Add(method.Module.ResolveString(BitConverter.ToInt32(code, at)));
            }
            else if (operation.OperandType == OperandType.InlineMethod && operation != OpCodes.Ldftn)
            {
                // Resolving is spared when no text waits, as the answer would change nothing.
                var called = texts.Count > 0 ? Called(method, BitConverter.ToInt32(code, at)) : "";
                // A function among the arguments is made first.
                if (!called.StartsWith("Func`", StringComparison.Ordinal))
                {
                    foreach (var fault in Given(called, texts, names)) yield return fault;
                    texts.Clear();
                }
            }
            at += Length(operation.OperandType, code, at);
        }
        // No call took these, as when a text is only returned, so they are judged as pictures.
        foreach (var text in texts)
            if (names.Picture(text) is { } fault) yield return fault;
    }

    /// <summary>New templates bring their own paths.</summary>
    static IEnumerable<string> Given(string called, List<string> texts, Names names) => texts.Select(text =>
        TakeSounds.Contains(called) ? names.Sound(text) : TakeMovements.Contains(called) ? names.Movement(text) : called is "Template..ctor" or "Template`1..ctor" ? null : names.Picture(text)).OfType<string>();

    static string Called(MethodBase by, int token)
    {
        // Tokens inside generic code resolve only with the arguments of its type and method. A
        // constructor throws when asked for generic arguments, hence the check before.
        var method = by.Module.ResolveMethod(token, by.DeclaringType!.GetGenericArguments(), by.IsGenericMethod ? by.GetGenericArguments() : null);
        // Without namespace or parameters, so all overloads share one entry. Constructors are
        // named ".ctor", which gives the two dots in "SoundData..ctor".
        return $"{method?.DeclaringType?.Name}.{method?.Name}";
    }

    /// <summary>
    /// How many bytes the operand takes. One wrong length and Read would take operands for codes
    /// from there on. A switch holds its count and then 4 bytes for each target: three targets make
    /// 4 + 4 * 3 = 16.
    /// </summary>
    static int Length(OperandType operand, byte[] code, int at) => operand switch
    {
        OperandType.InlineNone => 0,
        OperandType.ShortInlineBrTarget or OperandType.ShortInlineI or OperandType.ShortInlineVar => 1,
        OperandType.InlineVar => 2,
        OperandType.InlineI8 or OperandType.InlineR => 8,
        OperandType.InlineSwitch => 4 + 4 * BitConverter.ToInt32(code, at),
        _ => 4,
    };

    /// <summary>All that there is. A text in the code may be only a part of a name.</summary>
    internal sealed class Names
    {
        /// <summary>
        /// The part before the first slash: "Effect/Glow" gives "Effect".
        /// </summary>
        readonly HashSet<string> _atlases = [.. Sprites.Names.Select(name => name.Split('/')[0])];
        readonly HashSet<string> _movements = [.. Rigs.Paths.SelectMany(path => Rigs.Find(path).Animations)];
        readonly string[] _paths = [.. Sprites.Names, .. Rigs.Paths, .. Templates.Paths];
        readonly HashSet<string> _sounds = [.. new[] { Path.Combine(Sprites.Folder, "sounds"), ContentFolder.Path("music") }.SelectMany(Directory.GetFiles).Select(file => Path.GetFileNameWithoutExtension(file))];

        /// <summary>
        /// Only what looks like a path can be at fault. The beginning of a known path is enough,
        /// because $"BattleLand/Stage{land}" leaves just "BattleLand/Stage" in the code; so is its
        /// end after a slash, for code that puts a folder before it.
        /// </summary>
        public string? Picture(string text) => IsPath(text) && !Sprites.Has(text) && !Localisation.Has(text) && !_paths.Any(path => path.StartsWith(text, StringComparison.Ordinal) || path.EndsWith("/" + text, StringComparison.Ordinal))
            ? $"there is no picture {text}" : null;

        /// <summary>
        /// Needs the whole name, without the file's extension, while a movement may be given by its
        /// beginning.
        /// </summary>
        public string? Sound(string name) => _sounds.Contains(name) ? null : $"there is no sound {name}";
        public string? Movement(string text) => _movements.Any(name => name.StartsWith(text, StringComparison.Ordinal)) ? null : $"no figure has the movement {text}";

        /// <summary>
        /// Without a known atlas before the slash a text counts as something else and isn't
        /// reported; nor is one with a brace or a space.
        /// </summary>
        bool IsPath(string text) => text.IndexOf('/') is var slash and > 0 && _atlases.Contains(text[..slash]) && text.AsSpan().IndexOfAny('{', ' ') < 0;
    }
}
