/*
 * Shows one member of a collection as present or missing. Set must come first: it stores the thing
 * and fills picture and texts, from which the private Show then derives the look. Someone new is
 * set as missing, and Reveal later turns him to present with light, sound and a growing picture.
 */
namespace Brindlemoor.Game;

/// <summary>One who belongs to a collection. As long as he is missing it says where he is, and a tap leads there.</summary>
public sealed partial class UIAchievementsInfoItem : MonoEntity
{
    internal Image _picture = null!, _ground = null!;
    internal Label _txtName = null!, _txtWhere = null!;
    internal SceneObject _light = null!, _check = null!, _find = null!;
    readonly InvokeKey _lightKey = new();
    LootData _thing = null!;

    public bool IsHere { get; private set; }

    public void Set(LootData thing, bool isHere, bool saysWhere = true)
    {
        _thing = thing;
        var shown = CollectionThing.Of(thing);
        _picture.Sprite = Sprites.Find(shown.Picture);
        (_txtName.Text, _txtWhere.Text) = (shown.Name, saysWhere ? shown.Where : "");
        _light.Active = false;
        Show(isHere);
    }

    /// <summary>
    /// A hero opens his details whether he is here or not; anything else answers only while it is
    /// missing, with a toast.
    /// </summary>
    public void OnClick()
    {
        if (_thing.Data is HeroFragmentData hero) GameScene.Instance?.Show<UIHeroDetailNormal>(Assets.Get<SOHero>().Get(hero.Hero));
        else if (!IsHere) GameScene.Instance?.View<UIToast>()?.ShowI2("Achievements/SkinLock_Click");
    }

    internal void Reveal()
    {
        const float seconds = 1.4f;
        Show(true);
        _light.Active = true;
        // The picture starts at 0.4 of its size and springs to full size.
        _picture.Transform.LocalScale = new(0.4f, 0.4f, 1);
        _picture.Transform.TweenScale(Vector3.One, 0.45f).SetEase(Ease.OutBack).SetOwner(this);
        Sound.Play("Villager_New");
        _lightKey.Register(() => _light.Active = false, seconds);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        _lightKey.UnRegister();
        // Cells go back to a pool, and one taken away in the middle of Reveal would otherwise come
        // back with a shrunken picture.
        _picture.Transform.LocalScale = Vector3.One;
    }

    void Show(bool isHere)
    {
        IsHere = isHere;
        // Moonlight chooses the silhouette by the sprite's name, so the sprite has to be set
        // before this.
        Moonlight.Set(_picture, !isHere);
        _ground.Sprite = Sprites.Find(isHere ? "Kit/Well_On" : "Kit/Well");
        (_check.Active, _txtWhere.Object.Active, _find.Active) = (isHere, !isHere, !isHere && _thing.Data is HeroFragmentData);
        // An empty place, as when the head names it for all, leaves the picture at 210 and the
        // name at 16; otherwise they become 150 and 84.
        var saysWhere = !isHere && _txtWhere.Text.Length > 0;
        _picture.Object.Size(saysWhere ? Small : Portrait, saysWhere ? Small : Portrait);
        _txtName.Object.At(Align.LowerCenter, 0, saysWhere ? 84 : 16);
    }
}
