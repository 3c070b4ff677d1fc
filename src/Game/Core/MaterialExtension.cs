namespace Brindlemoor.Game;

/// <summary>What materials are called in pictures and texts.</summary>
public static class MaterialExtension
{
    /// <summary>The name of its picture and, after "Name_Material/", of its text. Some look different in each side village.</summary>
    public static string ToIcon(this MaterialType type)
    {
        var theme = DataManager.Save.RemoteEvent.Data.Type;
        var isThemed = type is MaterialType.Hammer or MaterialType.Certificate or MaterialType.Dollar
            || type is >= MaterialType.Cash and <= (MaterialType)99 && theme != RemoteEventType.None;
        return isThemed ? $"{type}{theme}" : type.ToString();
    }

    public static string ToNameText(this MaterialType type) => Localisation.Get("Name_Material/" + type.ToIcon());
}
