using System.Globalization;

/// <summary>Tells after damage from when the village is, what is lost, and where the damaged save lies.</summary>
public sealed partial class UIRecovery : UIView
{
    internal Image _furnace = null!;
    internal SceneObject _loss = null!;
    internal Label _text = null!, _kept = null!, _more = null!;

    public override void Show(object? data)
    {
        base.Show(data);
        if (data is not Recovery recovery) return;
        // Each village's fire has a shape of its own.
        const string furnace = "Construction/Furnace/Lv2";
        var own = $"Theme/{DataManager.Save.Village}/{furnace}";
        _furnace.Sprite = Sprites.Find(Sprites.Has(own) ? own : furnace);
        (_text.Text, _kept.Text) = Words(recovery);
        // Nobody is told that all is well where something begins anew.
        var isWhole = recovery.IsSettings || recovery.BackTo != default;
        _content.Find("Window")!.GetInChildren<LocalisedLabel>()!.Key = isWhole ? "Recovery/Title" : "Recovery/Partly";
        var file = recovery.File.Length == 0 ? "" : $"\n{Localisation.Get("Recovery/File")}\n{recovery.File}";
        _more.Text = Localisation.Get("Recovery/Do") + file;
        Fit(hasFile: file.Length > 0);
    }

    /// <summary>Until here the game might have ended without a word having been read.</summary>
    public override void Hide()
    {
        Recovery.Told();
        base.Hide();
    }

    static (string What, string Kept) Words(Recovery recovery)
    {
        if (recovery.IsSettings) return (Localisation.Get("Recovery/Settings"), Localisation.Get("Recovery/KeptVillage"));
        if (recovery.BackTo == default) return (Localisation.Get("Recovery/Anew"), Localisation.Get("Recovery/Kept"));
        var lost = recovery.LastSaved - recovery.BackTo;
        return (Localisation.Get("Recovery/Back", recovery.BackTo.ToLocalTime().ToString("d MMMM, HH:mm", CultureInfo.CurrentCulture)),
            lost <= TimeSpan.Zero ? Localisation.Get("Recovery/Later")
            : lost.TotalMinutes is > 1.5 and < 120 ? Localisation.Get("Recovery/LostMinutes", Math.Round(lost.TotalMinutes)) : Localisation.Get("Recovery/Lost", lost.Show()));
    }
}
