namespace Brindlemoor.Game;

/// <summary>What a hero is good at in the village; a tap explains it.</summary>
public class UIHeroJob : MonoEntity
{
    internal string _atlas = "Job";
    internal Image _icon = null!;
    internal HeroJobHint? _hint;
    Job _job;
    int _heroId;

    public void Set(Job job)
    {
        _job = job;
        if (_hint is { } hint) hint.Set(job, _heroId);
        _icon.Sprite = GetJobIcon();
    }

    /// <summary>Friends of the garden are told apart by their gifts.</summary>
    public UIHeroJob SetId(int heroId)
    {
        _heroId = heroId;
        return this;
    }

    public void Set(Hero hero) => SetId(hero.HeroEntity!.Id).Set(hero.HeroEntity.Job);

    /// <summary>The same for whoever leads a building: where nobody can, nothing is shown. Who isn't there yet is pale.</summary>
    public void SetOf(Hero leader)
    {
        Object.Active = Features.IsBuilt(Feature.Heroes) && leader.HeroSave is not null;
        if (!Object.Active) return;
        Set(leader);
        _icon.IsGrey = !leader.HeroSave!.IsCollected;
    }

    /// <summary>Friends of the garden and many others have a trade of their own.</summary>
    internal static string NameOf(Job job, int heroId) => $"Name_Job/{job}_{heroId}" is var own && (job == Job.Garden || Localisation.Has(own)) ? own : $"Name_Job/{job}";

    /// <summary>He has work in a village, here or further up the road.</summary>
    internal static bool HasTrade(Hero hero) => hero.HeroEntity!.Job == Job.Garden || hero.HeroEntity.Id == SOHospitalStaff.Nurse || HeroPlace.Of(hero.HeroEntity.Id) is not null;

    /// <summary>His trade, and what he is in fights: the same two words wherever one reads of him.</summary>
    internal static string GoodFor(Hero hero)
    {
        var trade = Localisation.Get(NameOf(hero.HeroEntity!.Job, hero.HeroEntity.Id));
        if (hero.HeroEntity.Job == Job.Garden || hero.Fighter is not { } fighter) return trade;
        return $"{trade} · {Localisation.Get($"Name_Role/{fighter.Role}")}";
    }

    /// <summary>
    /// Of his work if this village has a building for him or he is still to come, wherever one looks from, else of what he does in fights.
    /// Who shares his trade's name with others shares its sign, too.
    /// </summary>
    internal static string SignOf(Hero hero)
    {
        var row = hero.HeroEntity!;
        var hasTrade = row.Id == SOHospitalStaff.Nurse || HeroPlace.Of(row.Id) is { } place && (place.IsHere || !hero.HeroSave!.IsCollected);
        return row.Job == Job.Garden ? $"GardenIconSkill/{row.Skill.Type}" : hasTrade || NameOf(row.Job, row.Id) == $"Name_Job/{row.Job}"
            || hero.Fighter is not { } fighter ? $"Job/{row.Job}" : $"HeroBattleRole/{fighter.Role}";
    }

    internal static Sprite? Icon(string atlas, Job job, int heroId) =>
        job == Job.Garden && DataManager.Base.Hero.Data[RemoteEventType.None].GetValueOrDefault(heroId) is { } friend
            ? Sprites.Find("GardenIconSkill", $"{friend.Skill.Type}") : Sprites.Find(atlas, job.ToString());

    protected virtual Sprite? GetJobIcon() => Icon(_atlas, _job, _heroId);
}

/// <summary>Explains a hero's work in the village.</summary>
public sealed class HeroJobHint : TextHint
{
    public void Set(Job job, int heroId) => SetKey(UIHeroJob.NameOf(job, heroId));
}
