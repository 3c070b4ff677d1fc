/*
 * Walks the instructions of the game's methods and holds the texts found there against the
 * pictures, sounds and movements that exist. Read gathers texts until a call takes them, Given
 * chooses by the called method which kind of name they must be, and Names answers with null or a
 * fault. Two tables, Strokes and Trades, are asked directly for their values. Faults come lazily,
 * while the caller enumerates.
 */
using System.Collections.Frozen;
using System.Reflection;
using System.Reflection.Emit;

namespace Brindlemoor.Game;

/// <summary>Reads the names of pictures, sounds and movements out of the compiled game, and tells which of them don't exist. Lessons have rules of their own.</summary>
static class CodeRules
{
    /// <summary>Whoever is called with a name, by type and method.</summary>
    static readonly FrozenSet<string> TakeSounds = ["Sound.Play", "AudioManager.PlayOneShoot", "AudioManager.KeepLoopSound", "SoundData..ctor"],
        TakeMovements = ["Skeleton.SetAnimation", "Figure.set_Animation", "FigureGraphic.set_Animation", "SetAnimationTask..ctor"];

    public static IEnumerable<string> FindFaults()
    {
        var names = new Names();
        foreach (var fault in typeof(CodeRules).Assembly.GetTypes().SelectMany(type => FindFaults(type, names))) yield return fault;
        foreach (var (movement, sound) in SOSoundVillage.Strokes)
            foreach (var fault in new[] { names.Movement(movement), names.Sound(sound) })
                if (fault is not null) yield return $"{nameof(SOSoundVillage)}: {fault}";
        foreach (var type in Enum.GetValues<ConstructionType>())
            if (names.Movement(Trades.Of(type)) is { } fault) yield return $"{nameof(Trades)}: {fault}";
    }

    internal static IEnumerable<string> FindFaults(Type type, Names names) =>
        Instructions.MethodsOf(type).SelectMany(method => Read(method, names)).Select(fault => $"{type.Name}: {fault}").Concat(LessonRules.FindFaults(type));

    /// <summary>Texts wait until somebody is called, who then gets them.</summary>
    static IEnumerable<string> Read(MethodBase method, Names names)
    {
        // A call's arguments are loaded before the call itself, so whatever has gathered by then
        // is taken as given to it.
        var texts = new List<string>();
        foreach (var (code, token) in Instructions.Of(method))
        {
            if (code.OperandType == OperandType.InlineString) texts.Add(method.Module.ResolveString(token));
            // Ldftn only fetches a method's address, for a delegate; it takes no texts, so they go
            // on waiting.
            if (code.OperandType != OperandType.InlineMethod || code == OpCodes.Ldftn) continue;
            var called = texts.Count > 0 ? Called(method, token) : "";
            // A function among the arguments is made first.
            if (called.StartsWith("Func`", StringComparison.Ordinal)) continue;
            foreach (var fault in Given(called, texts, names)) yield return fault;
            texts.Clear();
        }
        // What no call took, such as a text that the method returns, is tested as a picture.
        foreach (var text in texts)
            if (names.Picture(text) is { } fault) yield return fault;
    }

    /// <summary>New templates bring their own paths.</summary>
    static IEnumerable<string> Given(string called, List<string> texts, Names names) => texts.Select(text =>
        TakeSounds.Contains(called) ? names.Sound(text) : TakeMovements.Contains(called) ? names.Movement(text) : called is "Template..ctor" or "Template`1..ctor"
            ? null : names.Picture(text)).OfType<string>();

    /// <summary>
    /// A constructor's own name begins with a dot, hence two of them in "SoundData..ctor". A call
    /// that can't be resolved gives ".", which is in no list, so its texts are tested as pictures.
    /// </summary>
    static string Called(MethodBase by, int token)
    {
        var method = Instructions.Called(by, token);
        return $"{method?.DeclaringType?.Name}.{method?.Name}";
    }

    /// <summary>All that there is. A text in the code may be only a part of a name.</summary>
    internal sealed class Names
    {
        readonly HashSet<string> _atlases = [.. Sprites.Names.Select(name => name.Split('/')[0])];
        readonly HashSet<string> _movements = [.. Rigs.Paths.SelectMany(path => Rigs.Find(path).Animations)];
        readonly string[] _paths = [.. Sprites.Names, .. Rigs.Paths, .. Templates.Paths];
        readonly HashSet<string> _sounds = [.. new[] { Path.Combine(Sprites.Folder, "sounds"), ContentFolder.Path("music") }.SelectMany(Directory.GetFiles)
            .Select(file => Path.GetFileNameWithoutExtension(file))];

        /// <summary>
        /// Only a text that looks like a path can fail, and a beginning is enough: if hero is an
        /// atlas and hero/face_1 its only picture, hero/face_ passes and hero/fist fails, while
        /// fist alone is no path and passes.
        /// </summary>
        public string? Picture(string text) => IsPath(text) && !Sprites.Has(text) && !Localisation.Has(text)
            && !_paths.Any(path => path.StartsWith(text, StringComparison.Ordinal) || path.Contains("/" + text, StringComparison.Ordinal))
            ? $"there is no picture {text}" : null;

        /// <summary>
        /// A sound needs its whole name, without folder or extension, whereas a movement passes by
        /// its beginning.
        /// </summary>
        public string? Sound(string name) => _sounds.Contains(name) ? null : $"there is no sound {name}";
        public string? Movement(string text) => _movements.Any(name => name.StartsWith(text, StringComparison.Ordinal)) ? null : $"no figure has the movement {text}";

        /// <summary>
        /// The part before the first slash must be an atlas, and a text with a brace or a space is
        /// never taken for a path.
        /// </summary>
        bool IsPath(string text) => text.IndexOf('/') is var slash and > 0 && _atlases.Contains(text[..slash]) && text.AsSpan().IndexOfAny('{', ' ') < 0;
    }
}
