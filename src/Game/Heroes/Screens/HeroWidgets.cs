using Brindlemoor.Game.Battle;

namespace Brindlemoor.Game;

/// <summary>A fact of a hero's fights as an icon that a tap explains. Heroes who don't fight have none.</summary>
[CallbackBase]
public abstract class UIHeroBattleIcon<T> : MonoEngine<Hero> where T : struct, Enum
{
    const float HintWidth = 700;

    internal Image _icon = null!;
    internal HeroHint _hint = null!;
    Label? _word;
    T _value;

    /// <summary>Where the pictures are, and before which names the texts stand.</summary>
    protected abstract string Atlas { get; }
    protected abstract string Terms { get; }
    /// <summary>What a tap tells.</summary>
    protected virtual string Meaning(T value) => Localisation.Get($"{Terms}/{value}");
    protected abstract T Of(HeroBattleEntity fighter);

    public override void Init(Hero hero)
    {
        Object.Active = hero.Fighter is not null;
        if (hero.Fighter is { } fighter) Set(fighter);
    }

    void Set(HeroBattleEntity fighter)
    {
        _value = Of(fighter);
        _icon.Sprite = Sprites.Find(Atlas, $"{_value}");
        if (_word != null) _word.Text = Localisation.Get($"{Terms}/{_value}");
    }

    HeroHint Hint() => new() { _tell = (hint, position) => hint.ShowText(position, Meaning(_value), HintWidth) };

    /// <summary>The icon on a dark ground with its word.</summary>
    internal SceneObject BuildNamed(float width) => Ui.Picture("Kit/Counter", GetType().Name).Size(width, 68)
        .With(this, new LayoutElement { PreferredWidth = width, PreferredHeight = 68 }, new Button(), _hint = Hint()).With(
        Ui.Picture("Kit/Counter", "Icon").Size(76, 76).Set<Image>(static icon => icon.KeepsAspect = true).Keep(out _icon).At(Align.MiddleLeft, -6),
        Ui.Text("", 38).Set<Label>(word => (_word = word).MinSize = 24).Fill(74, 3, 16, 5));

    internal SceneObject Build(float size)
    {
        _hint = Hint();
        return new SceneObject(GetType().Name).Size(size, size).Room().With(_icon = new Image { KeepsAspect = true }, new Button(), _hint, this);
    }
}

/// <summary>The hero's folk.</summary>
public sealed class UIHeroBattleFaction : UIHeroBattleIcon<HeroBattleFaction>
{
    protected override string Atlas => "HeroBattleFaction";
    protected override string Terms => "Name_Faction";
    protected override string Meaning(HeroBattleFaction folk) => Localisation.Get("Battle/FolksHow");
    protected override HeroBattleFaction Of(HeroBattleEntity fighter) => fighter.Faction;
}

/// <summary>What the hero does in a fight.</summary>
public sealed class UIHeroBattleRole : UIHeroBattleIcon<HeroBattleRole>
{
    protected override string Atlas => "HeroBattleRole";
    protected override string Terms => "Name_Role";
    protected override string Meaning(HeroBattleRole role) => Localisation.Get($"HeroRole/How_{role}");
    protected override HeroBattleRole Of(HeroBattleEntity fighter) => fighter.Role;
}

/// <summary>Holds what is only told of heroes who fight.</summary>
public sealed class UIHeroAttributes : MonoEngine<Hero>
{
    public override void Init(Hero hero) => Object.Active = hero.Fighter is not null;
}

/// <summary>Explains what belongs to a hero; who shows it knows how.</summary>
public sealed class HeroHint : ItemHint
{
    internal Action<UIHint, Vector3> _tell = static (_, _) => { };

    protected override void Show(UIHint host, Vector3 position) => _tell(host, position);
}
