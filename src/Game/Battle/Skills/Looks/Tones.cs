namespace Brindlemoor.Game.Battle;

/// <summary>The light in which a skill is known from afar, by the names of the art's tones.</summary>
static class Tones
{
    public static Color Of(string name) => Color.Hex(name switch
    {
        "White" => "#FFFFFF", "Ice" => "#9FE0F7", "Wood" => "#C47C43", "DarkWood" => "#83502F", "Stone" => "#9AA2C0",
        "Iron" => "#626A90", "Hide" => "#DDB57C", "Brick" => "#B85F50", "Red" => "#E8503F", "Orange" => "#F7912F",
        "Yellow" => "#FFC93C", "Green" => "#5FB548", "Teal" => "#2FB0A6", "Blue" => "#3F8BE8", "Purple" => "#8E5BE0",
        "Pink" => "#F47BA0",
        _ => throw new FormatException($"\"{name}\" is no tone"),
    });
}
