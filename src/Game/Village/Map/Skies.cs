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
        // the harvest moon hangs over the fields, and the dusk is as red as the barns
        1 => new("#84487C", "#8E5080", ["#CFA0B8", "#FFE0C4", "#FFF2DC"], "#FCFDFF", ["#FFE8C4", "#FFCDB4", "#CC88A8"], "#FFE8B490", "#FFA8689C", new()
        {
            Glow = 0.7f, Distant = new(0.6f, 0.46f, 0.62f), Moon = Color.Hex("#FFC890"), North = Color.Hex("#FFAE7C"), OtherNorth = Color.Hex("#E99BB8"), Rim = Color.Hex("#F58A74"),
        }),
        // violet rock; the west has its own light, and so has the east
        2 => new("#5440B4", "#5E49BC", ["#AE94EC", "#EBC8F4", "#FAEAFA"], "#FFFCFF", ["#FFD4E4", "#E8AEEC", "#9A78E4"], "#FFC8E4B0", "#FF82B4C0", new()
        {
            Distant = new(0.5f, 0.48f, 0.72f), Moon = Color.Hex("#C9B4FF"), North = Color.Hex("#FF8CC4"), OtherNorth = Color.Hex("#7CD8FF"), IsSplit = true, Rim = Color.Hex("#F07FB8"),
        }),
        // steam and northern lights
        3 => new("#1C6484", "#256E8C", ["#7CC4CC", "#D2F0DC", "#F4FAEC"], "#FCFFFE", ["#F0FAE8", "#C4F0EC", "#5CBCCC"], "#D8FFF0A0", "#DCFFE8A0", new()
        {
            Glow = 0.72f, Distant = new(0.44f, 0.6f, 0.68f), Moon = Color.Hex("#8CF0E4"), North = Color.Hex("#6CFFB4"), OtherNorth = Color.Hex("#5CE0E0"), Rim = Color.Hex("#B0F2D8"),
        }),
        // embers in the deep blue of the woods
        _ => new("#2A48A8", "#3352B0", ["#94A8EC", "#FCD4D0", "#FFF0E4"], "#FFFFFF", ["#FFD6BC", "#C8B2E2", "#6C84E0"], "#FFC4A8B0", "#FF7E54C0", new()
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
