using Brindlemoor.Game;

/// <summary>
/// Asks before the player leaves a village for good: the people who stay have come to the square and wave, his heroes are ready to go,
/// and below them stands what stays and what comes along.
/// </summary>
public sealed partial class UIFarewell : UIView
{
    internal UIVillager[] _staying = [];
    internal UIHero[] _going = [];
    internal Label _title = null!, _news = null!, _stays = null!, _goods = null!, _friends = null!;
    internal Image _next = null!;
    internal SceneObject _along = null!;
    internal Tally _people = null!, _heroes = null!, _gear = null!, _gems = null!, _elixir = null!, _tickets = null!, _boost = null!;
    /// <summary>So many goods have room side by side.</summary>
    const int Named = 2;
    SOHero _soHero = null!;
    SOWorker _soWorker = null!;
    SOSkinHeroData _soSkins = null!;
    Action? _leave;

    /// <param name="data">What leaves.</param>
    public override void Show(object? data)
    {
        base.Show(data);
        _leave = data as Action;
        var (save, here) = (DataManager.Save, DataManager.Save.MapNormal.Id);
        UIButtonNextMission.Announce(_next, _title, _news);
        _stays.Text = Localisation.Get("Road/Stays", Localisation.Get($"Name_Village/{here}"));
        var people = _soWorker.All.ToLookup(static one => Faces.GoesAlong(one.Save));
        Gather([.. people[false]]);
        _people.Set(people[false].Count());
        _goods.Text = string.Join("  ", save.MaterialProduct.Materials.Values.OrderByDescending(static good => good.Value).Take(Named)
            .Select(static good => $"<sprite name=Material/{good.Type.ToIcon()}> {good.Value.Show()}"));
        _friends.Text = Faces.NamesOf([.. people[true]]);
        // As many as their page counts: the garden's friends have one of their own.
        _heroes.Set(_soHero.CollectedHeroes.Count(id => _soHero.Get(id)!.HeroEntity!.Job != Job.Garden));
        _gear.Set(save.Gear.GearCollect.Count);
        _gems.Set(save.MaterialInventory.GetMaterial(MaterialType.Gem).Value);
        _elixir.Set(save.MaterialInventory.GetMaterial(MaterialType.YellowStar).Value);
        _tickets.Set(save.TimeTicket.Data.Value);
        _boost.Set(save.BoostNormal.TimeDuration.TotalMinutes);
        FillCard();
    }

    public void OnLeave()
    {
        Hide();
        _leave?.Invoke();
    }

    /// <summary>The strongest heroes go first. Whoever has none yet is led by those who showed him all he knows.</summary>
    void Gather(WorkerActor[] staying)
    {
        foreach (var (i, place) in _staying.Index())
        {
            place.Object.Active = i < staying.Length;
            if (place.Object.Active) place.Show(staying[i], i % 2 == 0 ? "Wave" : "Cheer", Direction.Right, 0.23f * i);
        }
        var heroes = _soHero.CollectedHeroes.Where(DataManager.Base.HeroBattle.Dictionary.ContainsKey).OrderByDescending(static id => DataManager.Save.HeroNormal.Dictionary[id].Level).ToArray();
        if (heroes.Length == 0) heroes = Guides;
        foreach (var (i, place) in _going.Index())
        {
            place.Object.Active = i < heroes.Length;
            if (!place.Object.Active) continue;
            place.Load(heroes[i]);
            if (_soSkins.GetAnimNameCurrentSkinHero(heroes[i], out var worn)) place.SetSkin(worn);
            place.Figure.Animation = i % 2 == 0 ? "Wave" : "Idle";
            place.Figure.Skeleton.Advance(0.31f * i);
        }
    }

    /// <summary>Juna, Fenn and Oru.</summary>
    static readonly int[] Guides = [1, 8, 9];
}

/// <summary>How many there are of something; nobody reads of what there is none.</summary>
public sealed class Tally : MonoEntity
{
    internal Label _txtCount = null!;

    public void Set(double count)
    {
        Object.Active = count >= 1;
        _txtCount.Text = Math.Floor(count).Show();
    }
}
