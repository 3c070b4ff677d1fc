namespace Brindlemoor.Game;

/// <summary>The face that a villager makes.</summary>
public enum Attachment
{
    None = -1, Normal = 0, Tired = 1,
}

// Faces of the figures.
static partial class Constant
{
    public const string AttachmentFaceWorker = "Face_Normal";

    public static readonly IReadOnlyDictionary<Attachment, string> AttachmentFace =
        new Dictionary<Attachment, string> { [Attachment.Tired] = "Face_Metmoi_02", [Attachment.Normal] = "Face_Normal_01" };
}
