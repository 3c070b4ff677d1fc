namespace Brindlemoor.Game;

/// <summary>Says within another screen what VIP days would add there. Nobody hears of it before they can be had.</summary>
[CallbackBase]
public abstract class UIVip : MonoEntity
{
    internal SceneObject _content = null!;
    internal Label _txtValue = null!;
    /// <summary>In a list it takes no room while it is hidden.</summary>
    internal LayoutElement _room = null!;

    protected static GameConfig Config => DataManager.Live.Config;
    protected abstract string Value { get; }
    /// <summary>Whether VIP days change anything here.</summary>
    protected virtual bool IsOfUse => true;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        _txtValue.Text = Value;
        Look();
        Hear(EventID.GameChangeVip, Look);
    }

    public virtual void Get() => GameScene.Instance?.Show<UIBuyVip>();

    void Look() => _room.Ignored = !(_content.Active = IsOfUse && !DataManager.Save.Vip.IsVip && ShopQuestions.IsOpen && Store.Wait(Products.Vip) <= TimeSpan.Zero);

    /// <summary>A strip with a crown, the gain and the way to it.</summary>
    public static SceneObject Build(UIVip block, float width = 860)
    {
        var strip = Ui.Picture("Kit/Panel_Dark", "Vip").Size(width, 112).Keep(out block._content).With(
            Ui.Picture("Shop/Vip").At(Align.MiddleLeft, 20).Size(80, 80),
            Ui.Text("", 32).Keep(out block._txtValue).Set<Label>(text => (text.Wrap, text.MinSize, text.Align) = (true, 20, TextAlign.Start)).Fill(120, 10, 250, 10),
            Ui.Button("Yellow_Small", "Shop/VipLook", block.Get, 210).At(Align.MiddleRight, -20));
        block._room = new LayoutElement { PreferredWidth = width, PreferredHeight = 112 };
        return new SceneObject(block.GetType().Name).Size(width, 112).With(block, block._room).With(strip);
    }
}

/// <summary>In the list of building sites: more of them at once.</summary>
public sealed class UIVipInfoProgressConstruction : UIVip
{
    protected override string Value => string.Format(Localisation.Get("Building Queue Title"), Config.Vip_MaxProgressConstruction);
}

/// <summary>Where the elixir is that comes by itself: a larger jar.</summary>
public sealed class UIVipIdleElixir : UIVip
{
    protected override string Value => string.Format(Localisation.Get("Shop/VipElixir"), Config.Vip_MaxMinutesIdleElixir / 60, Config.IdleElixir_MaxMinutesNormal / 60);
}

/// <summary>On the gains of an absence, which lie above everything: more hours count.</summary>
public sealed class UIVipOffline : UIVip
{
    const int AboveGains = 501;

    protected override string Value => string.Format(Localisation.Get("Shop/VipAway"), Config.Vip_MaxHoursOffline, Config.Offline_MaxHoursNormal);

    /// <summary>Side villages work as long with them as without.</summary>
    protected override bool IsOfUse => DataManager.Live.Local.Mode == GameMode.Normal;

    public override void Get() => GameScene.Instance?.Show<UIBuyVip>()?.SetSorting(AboveGains);
}
