/*
 * Shows puzzle loot in item views: fragments, fragments still to be drawn, and boxes. Each Set
 * first lets the base class take the data, then fills the amount and whatever extra parts the item
 * has. Parts declared nullable are optional and are skipped when a layout leaves them out. The
 * loot variant of the fragment item also runs a LootExchange, which has to be stopped when the
 * item goes away.
 */
namespace Brindlemoor.Game;

/// <summary>A fragment of a picture, with its stars. The best shine.</summary>
public class UIPuzzleFragmentItem : UILootItem<PuzzleFragmentData>
{
    /// <summary>
    /// Up to this many stars a fragment is ordinary; from 6 on it is legendary.
    /// </summary>
    const int MostStars = 5;

    /// <summary>One for each star that can be shown.</summary>
    internal List<Image> _lstStar = [];
    internal Sprite? _star, _starGold;
    internal SceneObject? _glowImage, _objTagNew;
    internal Label? _namePuzzle;
    protected SOLootPuzzleFragment _lootPuzzleFragment = null!;

    public static bool IsLegendary(int star) => star > MostStars;

    public override void Set(PuzzleFragmentData data)
    {
        base.Set(data);
        var star = data.FragmentSetup.Star;
        SetAmount(data.Value);
        SetBackground(Ground(star));
        // Three stars light the first three images and switch off the others. With five images, a
        // fragment of six stars lights all five, and the golden sprite tells it from one of five.
        for (var i = 0; i < _lstStar.Count; i++)
        {
            _lstStar[i].Object.Active = i < star;
            _lstStar[i].Sprite = IsLegendary(star) ? _starGold : _star;
        }
        if (_glowImage is { } glow) glow.Active = IsLegendary(star);
        if (_namePuzzle is { } name) name.Text = Localisation.Get($"Puzzle/Name_picture_{data.CollectID}_{data.Image}");
        if (_objTagNew is { } tag) tag.Active = _lootPuzzleFragment.IsNew(data.FragmentSave);
    }

    /// <summary>
    /// The last case begins at 6 stars, just where IsLegendary does; change both together.
    /// </summary>
    static string Ground(int star) => star switch
    {
        <= 1 => "None",
        2 => "Common",
        3 => "Rare",
        4 or 5 => "Epic",
        _ => "Legend",
    };
}

/// <summary>One that the player had already turns into pieces before his eyes.</summary>
public sealed class UIPuzzleFragmentItemLoot : UIPuzzleFragmentItem
{
    internal SceneObject _fragmentObj = null!;
    internal UILootItem _uiPuzzlePiceItemLoot = null!;
    internal ParticleGraphic? _fxChangePice;
    readonly LootExchange _exchange = new();

    public override void Set(PuzzleFragmentData data)
    {
        base.Set(data);
        // Confirm may give null, and then Show gets no pieces to turn the fragment into. The base
        // call comes first, so the fragment is already filled in when the exchange starts.
        _exchange.Show(_fragmentObj, _uiPuzzlePiceItemLoot, _lootPuzzleFragment.Confirm(data.FragmentSave)?.ToLootData(), _fxChangePice);
    }

    public override void Disable()
    {
        _exchange.Stop();
        base.Disable();
    }

    /// <summary>
    /// The exchange is stopped here as well as in Disable, so it ends whichever of the two is
    /// called.
    /// </summary>
    protected override void OnDisabled()
    {
        base.OnDisabled();
        _exchange.Stop();
    }
}

/// <summary>A fragment that is drawn.</summary>
public sealed class UIPuzzleFragmentRandomItem : UILootItem<PuzzleFragmentRandomData>
{
    internal SceneObject? _objNew;

    public override void Set(PuzzleFragmentRandomData data)
    {
        base.Set(data);
        SetAmount(data.Value);
        // A negative star count means that the stars are drawn too, so no number is shown.
        SetValue(data.Star < 0 ? "" : $"{data.Star}");
        if (_objNew is { } isNew) isNew.Active = data.New >= 1;
    }
}

/// <summary>A box of fragments; the better ones say so.</summary>
public sealed class UIPuzzleBoxItem : UILootItem<PuzzleBoxData>
{
    /// <summary>
    /// Boxes with an Id of 4 or more carry the tag.
    /// </summary>
    const int LastPlainBox = 3;

    internal FigureGraphic? _rig;
    internal SceneObject? _objTagNew;

    public override void Set(PuzzleBoxData data)
    {
        base.Set(data);
        SetAmount(data.Value);
        if (_rig is { } rig) rig.Skin = SkinOf(data);
        if (_objTagNew is { } tag) tag.Active = data.Id > LastPlainBox;
    }

    /// <summary>The later the box, the finer the gift.</summary>
    public static string SkinOf(PuzzleBoxData data) => Skins[Math.Clamp(data.Id, 0, Skins.Length - 1)];

    /// <summary>
    /// Indexed by box Id, with Ids outside the list held to its ends: -1 gives "SkyIsland", and 4
    /// and 9 both give "SuperManager". A skin added at the end therefore changes what the highest
    /// Ids show.
    /// </summary>
    static readonly string[] Skins = ["SkyIsland", "Sea", "Forest", "Wish", "SuperManager"];
}
