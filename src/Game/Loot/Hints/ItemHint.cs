namespace Brindlemoor.Game;

/// <summary>Explains its object when it is tapped. A button beside it hears the tap.</summary>
[CallbackBase]
public abstract class ItemHint : MonoEntity
{
    /// <summary>Where the hint points; by default the upper edge of the object.</summary>
    internal SceneObject? _posHint;
    /// <summary>The hint ends when the object goes.</summary>
    internal bool _disableClear;

    public Vector3 PosHint
    {
        get
        {
            if (_posHint is { } anchor) return anchor.Transform.Position;
            var rect = Object.Rect;
            return rect.ToWorld(new Vector2(rect.Rect.Center.X, rect.Rect.Top)).At(0);
        }
    }

    public void OnClick()
    {
        if (GameScene.Instance?.View<UIHint>() is { } host) Show(host, PosHint);
    }

    protected abstract void Show(UIHint host, Vector3 position);

    protected override void OnCreated()
    {
        base.OnCreated();
        if (GetInChildren<Button>(true) is { } button) button.Clicked += OnClick;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        if (_disableClear && GameScene.Instance?.View<UIHint>() is { } host) host.Clear();
    }
}

/// <summary>Explains with one text of the localisation.</summary>
public class TextHint : ItemHint
{
    internal string _key = "Tooltip_Description/Fuel";
    internal float _maxSize = 400;

    public void SetKey(string key) => _key = key;
    protected override void Show(UIHint host, Vector3 position) => host.ShowText(position, Localisation.Get(_key), _maxSize);
}

/// <summary>Explains with a title and a text.</summary>
public sealed class DescHint : ItemHint
{
    internal string _keyTitle = "Time Ticket", _keyDesc = "Tooltip_Description/TimeTicket";

    protected override void Show(UIHint host, Vector3 position) => host.ShowDesc(position, Localisation.Get(_keyTitle), Localisation.Get(_keyDesc));
}

/// <summary>Explains with a picture, too; whoever shows the thing says which.</summary>
public sealed class BonusHint : ItemHint
{
    internal string _nameIcon = "", _atlasIcon = "", _keyTitle = "", _keyDesc = "";

    public BonusHint SetKeyTitle(string key) => Set(ref _keyTitle, key);
    public BonusHint SetKeyDesc(string key) => Set(ref _keyDesc, key);
    public BonusHint SetNameIcon(string name) => Set(ref _nameIcon, name);
    public BonusHint SetAtlasIcon(string atlas) => Set(ref _atlasIcon, atlas);

    protected override void Show(UIHint host, Vector3 position) =>
        host.Show(position, new HintContent(Localisation.Get(_keyTitle), Localisation.Get(_keyDesc)) { Icon = Sprites.Find(_atlasIcon, _nameIcon) });

    BonusHint Set(ref string field, string value)
    {
        field = value;
        return this;
    }
}

/// <summary>A building's picture that explains the building.</summary>
public sealed class UIIconConstruction : ItemHint
{
    internal Image? _imgIcon;
    SOConstruction _soConstruction = null!;
    BaseConstruction? _construction;

    public void Set(int constructionId) => Set(_soConstruction.Get(constructionId));

    public void Set(BaseConstruction? construction)
    {
        _construction = construction;
        if (_imgIcon is { } icon && construction is { } building) icon.Sprite = Sprites.Find("ConstructionIcon", building.Entity.Type.ToString());
    }

    public void SetGray(bool isGray)
    {
        if (_imgIcon is { } icon) icon.IsGrey = isGray;
    }

    protected override void Show(UIHint host, Vector3 position)
    {
        if (_construction != null) host.ShowConstruction(position, _construction);
    }
}
