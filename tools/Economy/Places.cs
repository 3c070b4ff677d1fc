namespace Brindlemoor.Economy;

/// <summary>
/// Where the buildings of the villages along the road stand, by their numbers: in streets, with open snow between them. Steps to
/// the east and to the north, each as long as a villager is wide.
/// </summary>
static class Places
{
    static readonly Dictionary<int, Dictionary<int, (double X, double Y)>> Villages = new()
    {
        // Whoever comes sees the land down to some 15 steps south of the fire in a wide window: what lies further south begins at 16, and where signs stand on high roofs at 19, or they would look in from below.
        // a clearing in the woods, with a lake at its southern edge: neighbours stand together, with open snow around the fire and the great fir
        [0] = new()
        {
            [1] = (0, 0), [0] = (-8, 0.5), [7] = (-12.4, -0.6), [4] = (7.5, 6.2), [15] = (12.8, 6.3), [12] = (11.3, -5.5), [16] = (15.4, -6.8), [6] = (12, -0.2),
            // supper, and those who bring it home
            [3] = (-6, -5.8), [5] = (4.8, -6.2), [10] = (-12.6, -5.8), [14] = (0, -17.6), [17] = (-9.2, -17.2),
            // up to the woodcutters, and the upper lane
            [2] = (-5, 6), [8] = (-11, 5.4), [9] = (-8.2, 13.6), [11] = (-1, 13.6), [13] = (6.2, 13.4),
        },
        // yards around the green and along the high street; the slopes between them are left to the hay
        [1] = new()
        {
            [1] = (0, 0), [0] = (-8.6, -0.6), [2] = (-4.2, 5.7), [3] = (6, -6.5), [4] = (4, 6.4), [5] = (-4.3, -6.1), [6] = (10.5, 1.8),
            [7] = (-11.8, -6.6), [8] = (-15.4, 0.2), [9] = (-11.4, 6.4), [10] = (11.8, -5.9), [14] = (18.6, -4.4), [18] = (17.9, 1.7), [15] = (14, 8),
            [11] = (-16, 6.6), [20] = (-22.4, 0.8), [21] = (-20.2, -5.8), [12] = (-12.2, 13), [13] = (-4.6, 12.8), [16] = (3.2, 13.6),
            [17] = (-2.8, -16.2), [19] = (5.2, -15.8), [22] = (-11, -14),
        },
        // one terrace with the castle on it: red houses in a row to the west, blue ones to the east
        [2] = new()
        {
            [1] = (0, 0), [6] = (-18.4, -1.4), [8] = (-14.2, -1.4), [0] = (-9.95, -1.4), [17] = (10, -1.4), [13] = (14.25, -1.4), [20] = (18.5, -1.4),
            // above the street
            [19] = (-13.7, 5), [2] = (-8.1, 5.8), [4] = (7.9, 6), [15] = (13.3, 5.1),
            // below the wall of rock: the herds, the kitchen and two smithies
            [7] = (-16.3, -9.7), [3] = (-11.6, -8.5), [5] = (6.2, -8.5), [24] = (11.8, -11), [26] = (17, -10.8),
            // the craftsmen's lane in the south, and the friends' garden
            [12] = (-7.6, -16.6), [22] = (-3, -19.6), [14] = (1.8, -19.4), [16] = (7.2, -19.6), [18] = (16.2, -18.6),
            // homes, wall to wall
            [9] = (-12.6, 12.2), [11] = (0.2, 13.6), [21] = (-17.2, 12), [23] = (-21.3, 12.2), [10] = (-14.6, -15.4), [25] = (-18.4, -15.8), [27] = (-13.2, -19.8),
        },
        // around the spring
        [3] = new()
        {
            [1] = (0, 0), [0] = (-9.4, -0.8), [3] = (3.5, 7), [4] = (-7.6, 7.2), [5] = (-3.9, -8.4), [2] = (-12.5, -6.1),
            // the clay bank above the fountain, and homes beside it
            [6] = (7.6, 7.4), [7] = (14, 4), [9] = (17.9, 3.7), [12] = (9.4, 13), [16] = (13, 13), [32] = (3, 13.8),
            // the healers' way to the west
            [10] = (-15, 5.6), [8] = (-17.8, -2.6), [11] = (-10.6, -12.8), [13] = (-3.4, -16.4), [14] = (-3.4, 14.4),
            // vines and barrels
            [15] = (11.4, -11.3), [17] = (15.6, -8.6), [19] = (13.4, -16), [21] = (19.4, -15.8), [18] = (17.6, -0.6),
            [20] = (-19.4, -9), [33] = (-24.4, 4.1), [22] = (-22.6, 13.8), [23] = (-10.2, 13.6), [24] = (-16.4, 13.2), [25] = (-19, -15), [26] = (2.6, -17.2), [27] = (-22.6, -14.6),
            [28] = (-22, 8.2), [29] = (-8.4, -18.4), [30] = (8.4, -18), [31] = (17.2, 13.4),
        },
    };

    public static string Find(int map, int building) => Honeycomb.Text(Villages[map][building]);
}
