using System.Text.Json.Serialization;

namespace Brindlemoor.Engine;

/// <summary>Reads and writes what the studio hands to the game: "sheets.json" and "rigs.json". Generated, so that loading needs no reflection.</summary>
[JsonSourceGenerationOptions(DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingNull)]
[JsonSerializable(typeof(SpriteSheet))]
[JsonSerializable(typeof(List<RigData>))]
public sealed partial class ArtFiles : JsonSerializerContext;
