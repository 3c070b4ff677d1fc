using System.Text.Json;

namespace Brindlemoor.Platform;

/// <summary>The server whose values steer the game without a new version.</summary>
public interface IConfigProvider
{
    /// <summary>What the server says now. Fails when it can't be asked or its answer can't be read.</summary>
    Task<IReadOnlyDictionary<string, JsonElement>> Fetch();
}
