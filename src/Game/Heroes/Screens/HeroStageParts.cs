using Brindlemoor.Game.Battle;

namespace Brindlemoor.Game;

/// <summary>The hero himself, in what he wears or tries on. Who isn't there yet stands in the dark until his outfits are looked at; friends of the garden are only asleep.</summary>
public sealed class UISkinHero : UIHeroSkinPart
{
    /// <summary>How large he is before he knows his room.</summary>
    internal const float Largest = 5.1f;
    /// <summary>The room below his feet.</summary>
    const float Below = 60;
    (float Largest, float High, float Wide) _room = (Largest, 690, 1050);
    internal UIHero _figure = null!;
    internal ParticleGraphic _rise = null!;
    Event<bool> _evtIgnoreLock = null!;
    Event<int> _evtChangeEquipGearHero = null!;
    static readonly Color Gold = Color.Hex("#FFE27A");
    Hero? _shown;
    bool _isPosed;
    /// <summary>When he rose, as long as he glows of it.</summary>
    double? _risen;

    public override void Enter()
    {
        base.Enter();
        Hear(_evtIgnoreLock, IgnoreLock);
        Hear(_evtChangeEquipGearHero, OnDress);
    }

    /// <summary>While outfits are looked at he stands in the light, and without gear over them.</summary>
    public void IgnoreLock(bool isIgnored)
    {
        _figure.SetActive(isIgnored || Save.IsCollected || HeroQuestions.IsAsleep(Hero));
        WornGear.Show(_figure.Figure.Skeleton, Row.Id, isOn: !isIgnored);
    }

    /// <summary>So large he may be, with so much room above his feet and from side to side. Whoever is looked at himself stands as on his poster.</summary>
    internal void Fit(float largest, float high, float wide, bool isPosed)
    {
        (_room, _isPosed) = ((largest, high, wide), isPosed);
        if (_shown is not null) Stand();
    }

    string Does => _isPosed && !HeroQuestions.IsAsleep(Hero) ? RevealSet.Feat : "Idle";

    void Stand()
    {
        _figure.Fit(Does, _room.Largest, _room.High, _room.Wide, isCentred: _isPosed, below: Below);
    }

    protected override void Render()
    {
        if (_shown != Hero) _figure.Load(Row.Id);
        _shown = Hero;
        if (_skinHero.GetSkinHeroBase(Row.Id, Skin, out var skin)) _figure.SetSkin(skin.SkinKey);
        IgnoreLock(false);
        // What he wears needs room, too.
        Stand();
        if (HeroQuestions.IsAsleep(Hero)) _figure.Figure.Skeleton.ShowAttachment("Face_Normal", "Face_Sleep");
    }

    /// <summary>He is as glad of a level as whoever gave it to him, and goes on with what he did.</summary>
    protected override void OnRise()
    {
        const string cheer = "Cheer";
        _rise.Play();
        _risen = Time.RealNow;
        if (_figure.Figure.Skeleton.CurrentAnimation == cheer) return;
        _figure.Figure.Skeleton.Play(0, cheer, false, 0.1f);
        _figure.Figure.Skeleton.Queue(0, Does, true);
    }

    /// <summary>A held button raises him again before the last glow is over: it only begins anew.</summary>
    protected override void OnFrame()
    {
        const float glows = 0.6f, bright = 0.7f, larger = 0.12f;
        base.OnFrame();
        if (_risen is not { } risen) return;
        var left = MathF.Max(0, bright * (1 - (float)(Time.RealNow - risen) / glows));
        _figure.Figure.Effect = Effect.None with { Flash = Gold, FlashAmount = left };
        _figure.Transform.LocalScale = new(1 + larger * left, 1 + larger * left, 1);
        if (left == 0) _risen = null;
    }

    void OnDress(int hero)
    {
        if (hero == Row.Id) Render();
    }
}

/// <summary>He stands where he does on his poster, with his name on a plate of his kind.</summary>
public sealed class UIHeroDetailBackGround : UIHeroPart
{
    /// <summary>His place, and the same once more to both sides for the widest windows.</summary>
    internal readonly List<Image> _places = [];
    internal Image _plate = null!;
    /// <summary>Its hollows; there are none on a floor of wood.</summary>
    internal SceneObject _snow = null!;
    bool _isIndoors;

    /// <summary>Whoever looks at his clothes is in the cabin where they hang.</summary>
    internal void Go(bool isIndoors)
    {
        if (_isIndoors == isIndoors) return;
        _isIndoors = isIndoors;
        _snow.Active = !isIndoors;
        ShowPlace();
    }

    protected override void Render()
    {
        _plate.Sprite = Sprites.Find("Kit/Plate_" + PosterGrade.Of(Row.Rarity).Name);
        ShowPlace();
    }

    void ShowPlace()
    {
        foreach (var place in _places) place.Sprite = Sprites.Find(_isIndoors ? "Poster/Wardrobe" : PosterGrade.PlaceOf(Row.Id));
    }

    protected override void OnRise() { }
}

/// <summary>Whether he fights, or what he lacks for it: levels for who stays at home make no team stronger.</summary>
public sealed class UIHeroInTeam : UIHeroPart
{
    /// <summary>Between the names of his gear.</summary>
    const float Widest = 550;
    internal Image _plate = null!;
    internal Label _text = null!;
    Event<int> _evtChangeEquipGearHero = null!;

    public override void Enter()
    {
        base.Enter();
        Hear<ChangeHeroLocationData>(EventID.AddHeroLocation, _ => Render());
        Hear<ChangeHeroLocationData>(EventID.RemoveHeroLocation, _ => Render());
        Hear(_evtChangeEquipGearHero, Render);
    }

    protected override void Render()
    {
        // Raids have a line-up of their own.
        _plate.Object.Active = Hero is { Fighter: not null, HeroSave.IsCollected: true } && Features.IsBuilt(Feature.Campaign) && Scenes.Active.Name != SceneNames.BossRaid;
        var isSent = HeroQuestions.Fights(Hero);
        var over = HeroRise.OverTeam(Hero);
        var canJoin = over?.Goes is not null && (Scenes.Active.Name == SceneNames.Normal || LocationManager.Instance is not null);
        _plate.Sprite = Sprites.Find(isSent ? "Kit/Badge_Orange" : canJoin ? "Kit/Button_Green_Small" : "Kit/Counter");
        _plate.TakesTaps = canJoin;
        Say(isSent ? Localisation.Get("Hero/InTeam") : over is not { } best ? Localisation.Get("Hero/NotInTeam")
            : best.Goes is { } goes ? Tell(Hero, goes, best.Lead) : TellNeed(Hero), canJoin);
    }

    internal void Say(string text, bool canJoin)
    {
        _text.Text = text;
        // What can be pressed looks like it.
        _plate.Object.Size(MathF.Min(Widest, MathF.Ceiling(_text.Measure().X) + (canJoin ? 64 : 44)), canJoin ? 84 : 54);
        _text.Object.Fill(16, canJoin ? 15 : 3, 16, 5);
    }

    /// <summary>In whose place he would help, and why, where it isn't his strength.</summary>
    internal static string Tell(Hero hero, int goes, double lead)
    {
        var name = Localisation.Get($"Hero_Name/{goes}");
        return lead <= 0 ? Localisation.Get("Hero/BeatsOdds", name)
            : HeroRise.JoinsFolk(hero, goes) ? Localisation.Get("Hero/BeatsFolk", name, lead.Show(), Localisation.Get($"Name_Faction/{hero.HeroBattleEntity!.Faction}"))
            : Localisation.Get("Hero/BeatsTeam", name, lead.Show());
    }

    /// <summary>What keeps him at home. That a level needs stars is told beside them.</summary>
    static string TellNeed(Hero hero) => HeroRise.NeedOf(hero) is { } need ? Localisation.Get("Hero/TeamLevel", need.Level) : Localisation.Get("Hero/NotInTeam");

    /// <summary>He takes the place of whom he would replace best.</summary>
    internal void Join()
    {
        if (HeroRise.OverTeam(Hero) is not { Goes: { } goes, Lead: var lead }) return;
        var (team, comes) = (DataManager.Save.BattleLocation, Hero.HeroEntity!.Id);
        if (LocationManager.Instance is { } field) field.Change(goes, comes);
        else team.Send(team.Location.ConvertAll(place => place.HeroId == goes ? comes : place.HeroId));
        var (came, left) = (Localisation.Get($"Hero_Name/{comes}"), Localisation.Get($"Hero_Name/{goes}"));
        GameScene.Instance?.View<UIToast>()?.Show(lead > 0 ? Localisation.Get("Hero/Joined", came, left, lead.Show()) : Localisation.Get("Hero/JoinedOdds", came, left), ToastType.Normal);
    }
}

/// <summary>Steps to the heroes beside him in the collection, round and round.</summary>
public sealed class UIShiftHero : MonoEngine<Hero>
{
    internal SceneObject[] arrays = [];
    SOHero _heroes = null!;
    SOGetHero _heroesGetter = null!;
    Event<Hero> _evtSelectHero = null!;
    List<Hero> _collections = [];
    Hero? _hero;
    bool _isShifting;

    public override void Init(Hero hero)
    {
        _hero = hero;
        // Whoever was raised on the way keeps his neighbours.
        if (_isShifting) return;
        var group = _heroes.GetCollectHero(hero.HeroEntity!.Id, out var isCollected);
        _collections = CollectionHeroComparer.Of(isCollected).Sort(hero.HeroEntity.Job == Job.Garden ? _heroesGetter.GetHeroesByJob(group, Job.Garden) : _heroesGetter.GetHeroesNormal(group));
        foreach (var arrow in arrays) arrow.Active = _collections.Count > 1;
    }

    public void OnClick_ShiftLeft() => Shift(-1);
    public void OnClick_ShiftRight() => Shift(1);

    void Shift(int by)
    {
        var (count, at) = (_collections.Count, _collections.IndexOf(_hero!));
        // Whoever looks at gear goes on to the next who can wear some.
        var isGear = GameScene.Instance?.IsShow<UIHeroGear>() == true;
        var next = Enumerable.Range(1, Math.Max(0, count - 1)).Select(steps => _collections[(at + steps * (count + by)) % count]).FirstOrDefault(hero => !isGear || UIHeroGear.IsOpenFor(hero));
        if (next is null) return;
        _isShifting = true;
        _evtSelectHero.Raise(next);
        _isShifting = false;
    }
}

/// <summary>Leads to his outfits, and says when there is a new one.</summary>
public sealed class UIHeroDetailSkinBtn : UIHeroSkinPart
{
    internal SceneObject _new = null!;

    public void OnClickSkin() => GameScene.Instance?.Get<UIHeroDetailNormal>(Hero)?.ShowView<UIHeroSkinNormal>();

    /// <summary>With nothing but his own clothes there is nothing to choose, and before there are others to be had nothing to promise.</summary>
    protected override void Render()
    {
        Object.Active = Features.IsBuilt(Feature.Skins)
            ? DataManager.Base.SkinHero.GetSkinsHero(Row.Id, out var skins) && skins!.Count > 1
            : DataManager.Save.SkinHero.GetListSkinHero(Row.Id, out var owned) && owned.ListSkinOwned.Count > 1;
        _new.Active = _skinHero.HeroHasNewSkin(Row.Id);
    }

    protected override void OnRise() { }
}

/// <summary>Leads to what he wears to fights; whoever lacks the star for it hears so.</summary>
public sealed class UIHeroDetailGearBtn : UIHeroPart
{
    const float OpenHeight = 96, ClosedHeight = 66;
    internal UIBadge _dot = null!;
    /// <summary>A piece of it, or a lock.</summary>
    internal Image _sign = null!;
    internal Label _title = null!;

    public void OnClickGear()
    {
        if (UIHeroGear.IsOpenFor(Hero)) GameScene.Instance?.Get<UIHeroDetailNormal>(Hero)?.ShowView<UIHeroGear>();
        else UIToast.Say("Gear/Reach 2 stars Hero to unlock");
    }

    protected override void Render()
    {
        Object.Active = !DataManager.Live.Config.Lock_Gear && Hero is { Fighter: not null, HeroSave.IsCollected: true };
        _dot.Set(Hero);
        OnRise();
    }

    /// <summary>Closed, it is no more than one of the signs beside it.</summary>
    protected override void OnRise()
    {
        var isOpen = UIHeroGear.IsOpenFor(Hero);
        _sign.Sprite = Sprites.Find(isOpen ? "Gear/0" : "Sign/Lock");
        _sign.Object.Size(isOpen ? 58 : 34, isOpen ? 58 : 34).At(Align.MiddleLeft, isOpen ? 10 : 20, isOpen ? 4 : 2);
        Object.Repaint("Blue");
        if (!isOpen) Object.Get<Image>()!.Sprite = Object.Get<Button>()!.PressedSprite = Sprites.Find("Kit/Counter");
        Object.Size(Object.Rect.SizeDelta.X, isOpen ? OpenHeight : ClosedHeight);
        (_title.Text, _title.Size) = isOpen ? (Localisation.Get("Gear/Title"), 38) : (Localisation.Get("Gear/Closed"), 30);
        _title.Object.Fill(isOpen ? 60 : 54, isOpen ? 14 : 2, isOpen ? 16 : 8, isOpen ? 6 : 2);
    }
}
