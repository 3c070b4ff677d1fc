using System.Text.RegularExpressions;

namespace Brindlemoor.Art;

/// <summary>Four steps of one colour: lit, own, shaded, and the line drawn on it.</summary>
public sealed record Tone(string Light, string Base, string Shade, string Deep)
{
    /// <summary>A roof of straw: snow slides off it, and its gold is seen.</summary>
    public bool IsThatch { get; init; }
}

public static class Pal
{
    public const string Ink = "#2B2448";

    /// <summary>What lies on roofs and trees. Its colours are used for nothing else, so that a theme can exchange them.</summary>
    public static readonly Tone Snow = new("#FDFEFF", "#E2EEFB", "#B5D2F0", "#86AEDB");
    public static readonly Tone Ice = new("#E2FAFF", "#9FE0F7", "#57AEE0", "#2F6FB3");
    public static readonly Tone Wood = new("#E3A364", "#C47C43", "#94562F", "#643724");
    public static readonly Tone DarkWood = new("#A8714A", "#83502F", "#5F3626", "#40231F");
    public static readonly Tone Stone = new("#C5CBDF", "#9AA2C0", "#7078A0", "#4C5280");
    public static readonly Tone Iron = new("#8E97B8", "#626A90", "#444A70", "#2F3256");
    public static readonly Tone Hide = new("#F3D9A8", "#DDB57C", "#B08452", "#7A5538");
    public static readonly Tone Red = new("#FF8C6B", "#E8503F", "#B23142", "#771F3B");
    public static readonly Tone Orange = new("#FFC161", "#F7912F", "#C9612A", "#8A3A26");
    public static readonly Tone Yellow = new("#FFE98A", "#FFC93C", "#E0942A", "#9A5A22");
    public static readonly Tone Green = new("#A6DE62", "#5FB548", "#36854A", "#1F5745");
    public static readonly Tone Teal = new("#7BE0CF", "#2FB0A6", "#1E7C86", "#175266");
    public static readonly Tone Blue = new("#84C8FF", "#3F8BE8", "#2C5FBB", "#243B84");
    public static readonly Tone Purple = new("#C99BFF", "#8E5BE0", "#6339AE", "#40267A");
    public static readonly Tone Pink = new("#FFB9CF", "#F47BA0", "#C24C7E", "#842F60");
    public static readonly Tone White = new("#FFFFFF", "#F4F3F8", "#C6C8DE", "#8F93B8");
    public static readonly Tone Brick = new("#D98A70", "#B85F50", "#8A4048", "#5C2A3D");

    public static readonly Tone Straw = new("#FFE9A3", "#F2C75C", "#C99237", "#7E5526");
    public static readonly Tone Clay = new("#F7A877", "#DD7647", "#A94B35", "#6B2B2B");
    public static readonly Tone Steel = new("#F3F7FF", "#C9D3EA", "#8D9ABF", "#525E88");
    public static readonly Tone Soil = new("#B98A6E", "#96674F", "#6F4840", "#492E33");
    public static readonly Tone Glass = new("#F0FFFB", "#BDEFE6", "#7FCBD0", "#3E8A9C");

    /// <summary>
    /// Themes: a village of another land is the same pictures with other ground and other cover. The exchange is made in the
    /// finished text.
    /// </summary>
    public static readonly (string Name, Tone Cover)[] Themes =
    [
        ("Autumn", new("#FFC95C", "#F2A03D", "#CF6A2E", "#8F4426")), ("Forge", new("#858AA3", "#646985", "#484C68", "#2F3249")), ("SkyIsland", new("#FFFFFF", "#FDEBF6", "#E6C3E2", "#AC88BC")),
        ("Sea", new("#FFEBC2", "#F3D598", "#D2A868", "#9C7446")), ("Forest", new("#BEDD70", "#8DBB4E", "#5C9143", "#365C33")), ("Wish", new("#FFE4F2", "#FBC1DE", "#DB8DBF", "#98578C")),
        ("Dragon", new("#A98C93", "#866A74", "#5F4857", "#3F2F3E")),
    ];
    public static string InTheme(string svg, Tone cover) => svg.Replace(Snow.Light, cover.Light).Replace(Snow.Base, cover.Base).Replace(Snow.Shade, cover.Shade).Replace(Snow.Deep, cover.Deep);

    public static bool IsSnow(string paint) => paint.Contains(Snow.Light) || paint.Contains(Snow.Base) || paint.Contains(Snow.Shade) || paint.Contains(Snow.Deep);

    /// <summary>Whether it shines by night.</summary>
    public static bool IsLight(string paint) => paint.Contains(Window) || paint.Contains(Glare) || paint.Contains(FireWhite) || paint.Contains(FireYellow)
        || paint.Contains(FireOrange) || paint.Contains(FireRed);

    public static string InBlack(string paint) => Regex.Replace(paint, @"(fill|stroke)='(#\w+|url[^']+)'", "$1='#000000'");

    /// <summary>Coloured glass with no light in it.</summary>
    public static string Cold(string paint) => Regex.Replace(paint, "#[0-9A-Fa-f]{6}", static colour => Mix(colour.Value, "#56618F", 0.78));

    /// <summary>As light or dark as it was, and golden.</summary>
    public static string InGold(string paint) => Regex.Replace(paint, "#[0-9A-Fa-f]{6}", static colour =>
    {
        string[] steps = ["#7A4318", Yellow.Shade, Yellow.Base, "#FFE57E"];
        double light = Math.Min(Pale(colour.Value) * (steps.Length - 1), steps.Length - 1.001);
        return Mix(steps[(int)light], steps[(int)light + 1], light % 1);
    });

    /// <summary>How much red (1), green (3) or blue (5) there is in a colour, up to 255.</summary>
    internal static int Part(string colour, int at) => Convert.ToInt32(colour.Substring(at, 2), 16);

    /// <summary>How light a colour looks, up to 1.</summary>
    internal static double Pale(string colour) => (0.3 * Part(colour, 1) + 0.59 * Part(colour, 3) + 0.11 * Part(colour, 5)) / 255;

    /// <summary>What a colour becomes in the light of another.</summary>
    public static string Lit(string color, string light) =>
        "#" + string.Concat(new[] { 1, 3, 5 }.Select(i => (Part(color, i) * Part(light, i) / 255).ToString("X2")));

    /// <summary>How far two colours are from each other: 255 from black to pure red.</summary>
    public static double Apart(string a, string b) => Math.Sqrt(new[] { 1, 3, 5 }.Sum(i => Math.Pow(Part(a, i) - Part(b, i), 2)));

    /// <summary>A colour between two ("#RRGGBB").</summary>
    public static string Mix(string a, string b, double t) =>
        "#" + string.Concat(new[] { 1, 3, 5 }.Select(i => ((int)Math.Round(Part(a, i) + (Part(b, i) - Part(a, i)) * t)).ToString("X2")));

    /// <summary>A tone between two: paint that has faded, wood that is stained.</summary>
    public static Tone Mix(Tone a, Tone b, double t) => new(Mix(a.Light, b.Light, t), Mix(a.Base, b.Base, t), Mix(a.Shade, b.Shade, t), Mix(a.Deep, b.Deep, t)) { IsThatch = a.IsThatch };

    /// <summary>The evening's light on a pane.</summary>
    public const string Glare = "#FFF7CF";
    /// <summary>The same light on the ground, which has a colour of its own.</summary>
    public const string OnSnow = "#FFC463";
    public const string FireWhite = "#FFF6C2", FireYellow = "#FFD24A", FireOrange = "#FF8F2B", FireRed = "#F2502C";
    public static readonly string Window = Defs.Down((0, "#FFE58A", 1), (1, "#FFAF3D", 1));
    public static readonly string Halo = Defs.Radial((0, "#FFE3A6", 0.95), (0.5, "#FFCB85", 0.5), (1, "#FFB870", 0));
}
