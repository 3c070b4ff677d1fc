using System.Text.Json;

namespace Brindlemoor.Game;

#pragma warning disable IDE1006 // The server names the members.

/// <summary>When advertisements come by themselves, as the server has it.</summary>
public sealed record BlockAdvertising
{
    static readonly JsonSerializerOptions Options = new() { IncludeFields = true, RespectNullableAnnotations = true };

    public string type = "";
    public string block_calver = "";
    public List<BlockConfig> block_configs = [];

    public static BlockAdvertising Read(string text) => System.Text.Json.JsonSerializer.Deserialize<BlockAdvertising>(text, Options) ?? new();
}

/// <summary>One set of rules; only the first counts.</summary>
public sealed record BlockConfig
{
    public string name = "";
    public JsonConfig json_config = new();
}

/// <summary>The rules by the kind of advertisement.</summary>
public sealed record JsonConfig
{
    public Interstitial interstitial = new();
}

/// <summary>All times in seconds.</summary>
public sealed record Interstitial
{
    /// <summary>0 is off.</summary>
    public int enabled;
    /// <summary>The warning before one comes.</summary>
    public int interstitial_timer;
    public int interstitial_cooldown;
    /// <summary>Until the first one of a run.</summary>
    public int minimum_session_duration;
}
