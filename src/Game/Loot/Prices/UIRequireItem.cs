namespace Brindlemoor.Game;

/// <summary>One line of what something needs: its picture, and what the player has over what it takes.</summary>
[CallbackBase]
public abstract class UIRequireItem : MonoEntity
{
    const float Pulse = 1.3f, PulseSeconds = 0.25f;
    static readonly string Tick = $" <sprite name=Sign/Check color={PanelParts.Better}>";

    internal Label txtContent = null!;
    /// <summary>The text keeps its own colour while there is enough, or too little.</summary>
    internal bool _isEnoughColorToOrigin = true, _isNotEnoughColorToOrigin;
    internal bool _isShowInventory = true;
    /// <summary>Something else has to come first: nobody needs to be warned yet of what paying would leave.</summary>
    internal bool _isAhead;
    /// <summary>Where both don't fit side by side, what is there stands above what it takes.</summary>
    internal bool _isStacked;
    /// <summary>Picture, figure and name stand below each other, and a tick says that there is enough.</summary>
    internal bool _isTall;
    /// <summary>Stands beside what it buys: the stock is told only while it is too small.</summary>
    internal bool _isTile;
    /// <summary>Turns green when there is enough.</summary>
    internal Image? _ground;
    internal Image? _picture;
    /// <summary>What it is, below the figure.</summary>
    internal Label? _txtName;
    Color _originColor;

    public Label TxtContent => txtContent;

    /// <summary>All plates of a price have letters of one size; on narrow ones picture and name make room for them.</summary>
    internal void Fit(bool isNarrow, bool isHigh = false)
    {
        txtContent.Size = isNarrow ? 28 : isHigh ? 40 : 34;
        if (_txtName is { } name) name.Object.Active = !isNarrow;
        if (_picture is not { } picture) return;
        picture.Object.At(Align.MiddleLeft, isNarrow ? 6 : 12).Size(isNarrow ? 54 : 66, isNarrow ? 54 : 66);
        txtContent.Object.Rect.Fill(isNarrow ? 62 : 84, isNarrow || _txtName is null ? 8 : PriceParts.NameHigh, isNarrow ? 8 : 12, 6);
    }

    /// <summary>Writes the present stock and says whether it is enough.</summary>
    public abstract bool UpdateUI();

    public bool SetText(double inventory, double value)
    {
        var isEnough = inventory >= value;
        var isPriceOnly = (_isTile || _isTall) && isEnough;
        if (_ground is { } ground)
        {
            ground.Sprite = Sprites.Find(isEnough && !isPriceOnly ? "Kit/Well_On" : "Kit/Well");
            txtContent.Align = !_isTall && _txtName is { Object.Active: true } ? TextAlign.Start : TextAlign.Center;
        }
        var (have, need) = Math.Floor(inventory).ShowOf(value);
        txtContent.Text = isPriceOnly ? _isTall ? need + Tick : need : $"<color={GetColorText(isEnough)}>{have}</color>{(_isShowInventory ? (_isStacked ? "\n/" : "/") + need : "")}";
        return isEnough;
    }

    public Color GetColorText(bool enough) => enough
        ? _isEnoughColorToOrigin ? _originColor : Constant.Enough
        : _isNotEnoughColorToOrigin ? _originColor : Constant.NotEnough;

    /// <summary>Draws the eye to what is lacking.</summary>
    public void MotionNotEnough()
    {
        Tweens.Kill(txtContent.Object);
        txtContent.Transform.LocalScale = Vector3.One;
        txtContent.Transform.TweenScale(Pulse, PulseSeconds).SetEase(Ease.Linear).SetLoops(2, yoyo: true);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        _originColor = txtContent.Color;
    }
}

/// <summary>The same for one kind of need.</summary>
[CallbackBase]
public abstract class UIRequireItem<T> : UIRequireItem
{
    public abstract bool Set(T data);
}

/// <summary>So much of a good.</summary>
public sealed class UIRequireMaterial : UIRequireItem<MaterialData>
{
    internal UIMaterialItem material = null!;

    public UIMaterialItem Material => material;

    public override bool Set(MaterialData data)
    {
        material.Set(data);
        return UpdateUI();
    }

    public override bool UpdateUI() => material.Data is { } data && SetText(data.Save.Value, data.Value);

    /// <summary>Says in place of the good's name what else is to be thought of.</summary>
    internal void Caution(string? text)
    {
        if (_txtName is not { } name) return;
        name.Color = text is null ? PanelParts.Soft : PanelParts.Worse;
        if (text is null) material.SetName();
        else name.Text = text;
    }
}

/// <summary>So many fragments of a hero.</summary>
public sealed class UIRequireHeroFragment : UIRequireItem<HeroFragmentData>
{
    internal UIHeroFragmentItem heroFrag = null!;

    public override bool Set(HeroFragmentData data)
    {
        heroFrag.Set(data);
        return UpdateUI();
    }

    public override bool UpdateUI() => heroFrag.Data is { } data && SetText(Math.Floor(DataManager.Save.Hero.Dictionary[data.Hero].Fragment), data.Value);
}

/// <summary>So many fragments of a hero of the side village.</summary>
public sealed class UIRequireAutoHeroFragment : UIRequireItem<AutoHeroFragmentData>
{
    internal UIAutoHeroFragmentItem heroFrag = null!;

    public override bool Set(AutoHeroFragmentData data)
    {
        heroFrag.Set(data);
        return UpdateUI();
    }

    public override bool UpdateUI() => heroFrag.Data is { } data && SetText(Math.Floor(DataManager.Save.Hero.Dictionary[data.Hero].Fragment), data.Value);
}

/// <summary>So many fragments of a building.</summary>
public sealed class UIRequireConstructionFragment : UIRequireItem<ConstructionFragmentData>
{
    internal UIConstructionFragmentItem _constructionFragment = null!;

    public override bool Set(ConstructionFragmentData data)
    {
        _constructionFragment.Set(data);
        return UpdateUI();
    }

    public override bool UpdateUI() => _constructionFragment.Data is { Save: { } save } data && SetText(save.Value, data.Value);
}

/// <summary>So much time, which everybody has.</summary>
public sealed class UIRequireTime : UIRequireItem<TimeSpan>
{
    internal Image imgIcon = null!;
    TimeSpan _data;

    public override bool Set(TimeSpan data)
    {
        _data = data;
        return UpdateUI();
    }

    public override bool UpdateUI()
    {
        imgIcon.Sprite = Sprites.Find("Stat", nameof(StatType.TimeWork));
        txtContent.Text = _data.Show(isMilliseconds: true);
        return true;
    }
}
