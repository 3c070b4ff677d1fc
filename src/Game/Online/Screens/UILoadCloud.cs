/*
 * Compares the game on the server with the one on this computer and lets one of them win. Show
 * fills the local card at once, then waits for the server and reveals the cloud card only if its
 * game could be read. Each button opens a confirmation, and only its yes goes on to MayChoose and
 * LoadSuccess, then to TakeOver or Save. The stored game is kept as text in _metaData between Show
 * and that yes.
 */
using System.Globalization;
using System.Text.Json;

/// <summary>Lets the player choose between the stored game and the one on this computer. Nothing else does.</summary>
public sealed class UILoadCloud : UIView
{
    const float CardWidth = 388;

    Event _evtLoadSuccess = null!;
    Card _cloud = null!, _local = null!;
    SceneObject _useCloud = null!;
    /// <summary>
    /// The stored game as text, or null until Show has read one that Summary understands. UseCloud
    /// does nothing while it is null.
    /// </summary>
    string? _metaData;

    [Template("Views/UILoadCloud")]
    static SceneObject Build()
    {
        var view = new UILoadCloud();
        return Kit.Popup(view, "Cloud/Choose", 900, 716,
            Panel("Cloud/Stored", "Sign/Cloud", "Yellow", view.UseCloud, out view._cloud).Keep(out view._useCloud).At(Align.UpperLeft),
            Panel("Cloud/Here", "Sign/Home", "Green", view.UseLocal, out view._local).At(Align.UpperRight));
    }

    /// <summary>
    /// Builds one card and hands its labels back through the out parameter, so Show can fill them
    /// later. The button is named after its handler, "UseCloud" or "UseLocal", so renaming those
    /// methods renames the buttons too.
    /// </summary>
    static SceneObject Panel(string term, string icon, string color, Action use, out Card card)
    {
        var made = card = new Card();
        SceneObject Line(string name, float y, out Label value) => new SceneObject("Line").Size(CardWidth - 40, 86).With(
            Ui.Term(name, 26, ink: true).At(Align.UpperCenter).Size(CardWidth - 40, 36),
            Ui.Text("", 32, ink: true).Set<Label>(text => text.MinSize = 18).Keep(out value).At(Align.LowerCenter).Size(CardWidth - 40, 46)).At(Align.UpperCenter, 0, y);
        return Ui.Picture("Kit/Well", term).Size(CardWidth, 560).With(
            Ui.Picture(icon).Set<Image>(sign => (sign.Color, sign.KeepsAspect) = (Ui.Ink, true)).Size(72, 72).At(Align.UpperCenter, 0, -20),
            Ui.Term(term, 34, ink: true).Set<Label>(text => text.MinSize = 20).At(Align.UpperCenter, 0, -96).Size(CardWidth - 30, 50),
            Line("Last saved", -160, out made.Time), Line("Map", -256, out made.Map), Line("Gem", -352, out made.Gem),
            Ui.Button(color, "Cloud/Use", use, 300).Named(use.Method.Name).At(Align.LowerCenter, 0, 18));
    }

    public override async void Show(object? data)
    {
        base.Show(data);
        _metaData = null;
        // This is the whole cloud panel with its button, so nothing can be chosen there before the
        // answer has come.
        _useCloud.Active = false;
        _local.Set(DateTimeManager.Now, DataManager.Save.MapNormal.Id, DataManager.Save.MaterialInventory.GetMaterial(MaterialType.Gem).Value);
        var response = await CloudManager.Instance.Read();
        // The player may have closed the view during the wait; a late answer must then neither
        // show a toast nor hide anything.
        if (!IsShow) return;
        // No answer or a failed one counts as unreachable. An answer that succeeded but holds no
        // text, or text that Summary can't parse, counts as empty. Either way the view closes.
        if (response is not { IsSucceeded: true } || response.Metadata.IsNullOrEmpty() || Summary(response.Metadata) is not { } stored)
        {
            if (response is { IsSucceeded: true }) UIToast.Say("Cloud/Empty");
            else UIToast.Say("Cloud/Unreachable");
            Hide();
            return;
        }
        _metaData = response.Metadata;
        _cloud.Set(response.UpdatedAt.ToLocalTime(), stored.Map, stored.Gems);
        _useCloud.Active = true;
    }

    /// <summary>A game of a newer version can't be read here, nor may this one take its place.</summary>
    static bool MayChoose()
    {
        if (DataManager.Save.Cloud.IsSupport) return true;
        UIToast.Say("You need to update to the latest version");
        return false;
    }

    void UseCloud() => GameScene.Instance?.Show<UIConfirm>()?.Set(ConfirmType.YesNo, "Title Confirm Cloud Data", "Des Confirm Cloud Data", () =>
    {
        // Checked when the player says yes, not when the question opens, since Show may have reset
        // the text by then.
        if (_metaData is not { } game || !MayChoose()) return;
        LoadSuccess();
        if (!CloudManager.Instance.TakeOver(game, keepProvider: true)) UIToast.Say("Cloud/Unreadable");
        else GameScene.Instance?.View<UIToast>()?.Show("Use Cloud Data Success", ToastType.Normal);
    }, null);

    void UseLocal() => GameScene.Instance?.Show<UIConfirm>()?.Set(ConfirmType.YesNo, "Title Confirm Local Data", "Des Confirm Local Data", () =>
    {
        if (!MayChoose()) return;
        LoadSuccess();
        CloudManager.Instance.Save(true);
        GameScene.Instance?.View<UIToast>()?.Show("Use Local Data Success", ToastType.Normal);
    }, null);

    /// <summary>
    /// Shared end of both choices: it marks the load time, tells the listeners and closes the view.
    /// Both call it before they take over or save a game, so their toasts come after the view is
    /// hidden.
    /// </summary>
    void LoadSuccess()
    {
        DataManager.Live.Local.SetTimeLoad();
        _evtLoadSuccess.Raise();
        Hide();
    }

    /// <summary>How far a stored game is; none when it can't be read.</summary>
    internal static (int Map, double Gems)? Summary(string metadata)
    {
        try
        {
            using var document = Brindlemoor.Game.JsonSerializer.Parse(metadata);
            // Missing parts count as 0 and don't make the game unreadable: {"Map":{"Id":7}} gives
            // map 7 and 0 gems, and {} gives 0 and 0. Only text that isn't valid JSON gives null.
            return ((int)Number(document.RootElement, "Map", "Id"), Number(document.RootElement, "MaterialInventory", "Materials", "Gem", "Value"));
        }
        catch (JsonException error)
        {
            Log.Warning($"[UILoadCloud] the stored game can't be read: {error.Message}");
            return null;
        }
    }

    /// <summary>
    /// Walks down one property per step, with from replaced by what was found. The kind is tested
    /// first because TryGetProperty throws on anything but an object. A number written as a string,
    /// such as "7", gives 0.
    /// </summary>
    static double Number(JsonElement from, params ReadOnlySpan<string> way)
    {
        foreach (var step in way)
            if (from.ValueKind != JsonValueKind.Object || !from.TryGetProperty(step, out from)) return 0;
        return from.ValueKind == JsonValueKind.Number ? from.GetDouble() : 0;
    }

    sealed class Card
    {
        public Label Time = null!, Map = null!, Gem = null!;

        public void Set(DateTime time, int map, double gems)
        {
            // Twelve-hour clock with month names of the player's culture; 15:05 reads 03:05 PM in
            // English.
            Time.Text = time.ToString("dd MMMM yyyy hh:mm tt", CultureInfo.CurrentCulture);
            Map.Text = Localisation.Get($"Name_Village/{map}");
            Gem.Text = MathExtension.Show(gems);
        }
    }
}
