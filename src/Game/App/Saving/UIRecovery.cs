using System.Globalization;

/// <summary>Tells after damage what is lost, from when the village is, and where the damaged save lies.</summary>
public sealed partial class UIRecovery : UIView
{
    internal Label _text = null!, _file = null!;

    public override void Show(object? data)
    {
        base.Show(data);
        if (data is not Recovery recovery) return;
        _text.Text = string.Join("\n\n", Lines(recovery));
        _file.Text = recovery.File.Length == 0 ? "" : $"{Localisation.Get("Recovery/File")}\n{recovery.File}";
    }

    /// <summary>Until here the game might have ended without a word having been read.</summary>
    public override void Hide()
    {
        Recovery.Told();
        base.Hide();
    }

    static IEnumerable<string> Lines(Recovery recovery)
    {
        if (recovery.BackTo == default) yield return Localisation.Get(recovery.IsSettings ? "Recovery/Settings" : "Recovery/Anew");
        else
        {
            yield return Localisation.Get("Recovery/Back", recovery.BackTo.ToLocalTime().ToString("d MMMM, HH:mm", CultureInfo.CurrentCulture));
            var lost = recovery.LastSaved - recovery.BackTo;
            yield return lost > TimeSpan.Zero ? Localisation.Get("Recovery/Lost", lost.Show()) : Localisation.Get("Recovery/Later");
        }
        yield return Localisation.Get("Recovery/Do");
    }
}
