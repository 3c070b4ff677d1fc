using System.Security.Cryptography;
using System.Text;

namespace Brindlemoor.Art;

/// <summary>
/// The sprites of all figures. Parts that look alike are one sprite, however many people wear them. `sharp`: sheet pixels for
/// one of the figure, for those who are shown large; `line`: how much of their outlines is left there.
/// </summary>
public sealed class Wardrobe(string atlas, float sharp = 1, double line = 1)
{
    readonly Dictionary<string, string> _names = [];
    readonly List<Drawing> _drawings = [];

    public IReadOnlyList<Drawing> Drawings => _drawings;

    /// <summary>Takes a part in and answers the name of its sprite.</summary>
    public string Add(string part, Pic pic)
    {
        if (line != 1) pic = pic.Fine(line);
        string text = pic.Body();
        if (_names.TryGetValue(text, out string? name)) return name;
        name = $"{atlas}/{part}-{Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(text)))[..6].ToLowerInvariant()}";
        _names.Add(text, name);
        _drawings.Add(new(name, () => pic) { Scale = sharp });
        return name;
    }
}
