using System.Numerics;

namespace Brindlemoor.Game;

/// <summary>Where and how somebody is presented: the seldomer one meets him, the greater it is.</summary>
/// <param name="Dark">Seconds in which there is only a shape.</param>
/// <param name="Near">How close one comes to it meanwhile.</param>
/// <param name="Awe">Seconds more in which nobody says a word.</param>
public sealed record RevealStage(string Sky, string Ground, string? Wheel, string Plate, string Ribbon, string Light, string Hills, string Name, string Sound, float Dark, float Near, float Awe, int Letters, Emitter? Motes)
{
    static readonly Emitter Rising = new()
    {
        Burst = 14, Rate = 15, Life = new(2, 3.4f), Area = new(900, 260), Direction = new(82, 98), Speed = new(90, 240), Sway = 26, Size = new(10, 26), Growth = 0.4f, Spin = new(-90, 90), Most = 60,
        Pictures = ["Effect/Star", "Effect/Glow"],
    };

    static Gradient Fading(string color) => new((0, Color.Hex(color).WithAlpha(0)), (0.2f, Color.Hex(color)), (0.7f, Color.Hex(color)), (1, Color.Hex(color).WithAlpha(0)));

    public static readonly RevealStage Common = new("Kit/Night", "Kit/Stage_Common", null, "Kit/Plate_Common", "Blue", "#59B4FF", "#FFFFFF", "#FFFFFF", "Hero_New", 0.7f, 1.1f, 0, 92, null);
    static readonly RevealStage Epic = new("Kit/Night_Epic", "Kit/Stage_Epic", "Kit/Wheel_Epic", "Kit/Plate_Epic", "Purple", "#D08BFF", "#D9A8FF", "#FBE9FF", "Hero_Epic", 1, 1.35f, 0.35f, 100, Rising with { Colors = Fading("#F3D4FF") });
    static readonly RevealStage Legend = new("Kit/Night_Legend", "Kit/Stage_Legend", "Kit/Wheel_Legend", "Kit/Plate_Legend", "Yellow", "#FFC94D", "#FF9C8C", "#FFE373", "Hero_Legend", 1, 1.6f, 0.8f, 112, Rising with { Colors = Fading("#FFF0A8"), Rate = 26, Most = 100 });

    public static RevealStage Of(Rarity rarity) => rarity switch { Rarity.Common => Common, Rarity.Legend => Legend, _ => Epic };
}
