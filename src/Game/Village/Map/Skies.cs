namespace Brindlemoor.Game;

/// <summary>
/// The colours of a day: the sun goes down, lamps come on, and by night each land has a sky of its own. At noon the snow is white everywhere.
/// </summary>
static class Skies
{
    /// <summary>As far as the night is bright around the village; the woods lie in the dark.</summary>
    const float Glade = 30;
    /// <summary>Haymoor has fields where others have woods, and Quarrel's steps are told by their own light.</summary>
    const float OpenLand = 60;

    /// <param name="Dawn">From the end of the night to the morning.</param>
    /// <param name="Dusk">From the afternoon to the blue hour.</param>
    /// <param name="Rise">The low sun, with its strength.</param>
    sealed record Hours(string Night, string Late, string[] Dawn, string Day, string[] Dusk, string Rise, string Fall, Sky Sky);

    static Hours Of(int map) => map switch
    {
        // the harvest moon is nearly as bright as a day, and the last of the sun as red as the barns
        1 => new("#7A60A2", "#866AA8", ["#B8A8D0", "#FBDCC8", "#FFF2DC"], "#FCFDFF", ["#FFEBCC", "#D0CEF6", "#988ACC"], "#FFE8B490", "#FF9E74E0", new()
        {
            Glow = 0.7f, Distant = new(0.54f, 0.48f, 0.66f), Moon = Color.Hex("#FFD0C8"), North = Color.Hex("#FFBE9C"), OtherNorth = Color.Hex("#FFC0CC"), Rim = Color.Hex("#F58A74"),
        }),
        // violet rock; the west has its own light, and so has the east
        2 => new("#5B4CB4", "#6858BE", ["#B4A0EC", "#EED4F6", "#FAEEFA"], "#FFFCFF", ["#FFDEEA", "#D8C4F4", "#A08CE6"], "#FFC8E4A0", "#FF94BCB8", new()
        {
            Glow = 0.62f, Distant = new(0.5f, 0.48f, 0.72f), Moon = Color.Hex("#D4C8FF"), North = Color.Hex("#FF9CCC"), OtherNorth = Color.Hex("#8CDCFF"), IsSplit = true, Rim = Color.Hex("#F07FB8"),
        }),
        // steam and northern lights
        3 => new("#2F6C98", "#3C7AA2", ["#90CCD8", "#DCF4EA", "#F6FCF2"], "#FCFFFE", ["#F6FCF2", "#D8F0FA", "#70B4D4"], "#F4FFF890", "#FFF6E6A8", new()
        {
            Glow = 0.85f, Distant = new(0.44f, 0.58f, 0.7f), Moon = Color.Hex("#B4F4F4"), North = Color.Hex("#74FFC0"), OtherNorth = Color.Hex("#6CF0E0"), Rim = Color.Hex("#FFC8B0"), Flame = Color.Hex("#FFEAFF"),
        }),
        // embers in the deep blue of the woods
        _ => new("#2A48A8", "#3352B0", ["#94A8EC", "#FCD4D0", "#FFF0E4"], "#FFFFFF", ["#FFDCC6", "#C4C0EC", "#6C84E0"], "#FFC4A8A0", "#FF8458D0", new()
        {
            Distant = new(0.4f, 0.5f, 0.72f), Moon = Color.Hex("#9CCBFF"), North = Color.Hex("#7CB8FF"), OtherNorth = Color.Hex("#9CA8FF"), Rim = Color.Hex("#F47468"),
        }),
    };

    internal static SceneObject Daylight(MapEntity map)
    {
        var hours = Of(map.MapId);
        var (night, late, day) = (Color.Hex(hours.Night), Color.Hex(hours.Late), Color.Hex(hours.Day));
        Color Dawn(int i) => Color.Hex(hours.Dawn[i]);
        Color Dusk(int i) => Color.Hex(hours.Dusk[i]);
        return new("Daylight")
        {
            Components =
            {
                new Light { IsGlobal = true, OuterRadius = map.MapId is 1 or 2 ? OpenLand : Glade, Sky = hours.Sky },
                new GlobalLight2D
                {
                    _rise = Color.Hex(hours.Rise), _fall = Color.Hex(hours.Fall),
                    gradientLight = new((0, night), (0.19f, late), (0.24f, Dawn(0)), (0.28f, Dawn(1)), (0.31f, Dawn(2)), (0.35f, day),
                        (0.66f, day), (0.705f, Dusk(0)), (0.738f, Dusk(1)), (0.775f, Dusk(2)), (0.87f, late), (1, night)),
                },
            },
        };
    }

    static bool IsEast(Vector2 at) => at.X > 0;

    /// <summary>In Quarrel nobody wants the lamps that they have across the stream.</summary>
    internal static Color Lamp(Vector2 at) => Color.Hex(IsEast(at) ? "#8CD4FF" : "#FF9C8C");
    internal static Color Flame(Vector2 at) => Color.Hex(IsEast(at) ? "#A4E4FFF0" : "#FFA88CF0");
}
