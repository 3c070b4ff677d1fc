using Brindlemoor.Game.Battle;

namespace Brindlemoor.Game;

/// <summary>The leaders of a side while they fight, face by face: who has fallen and who casts.</summary>
public sealed class SideLeaders : MonoEntity
{
    const int Most = 5;
    const float Usual = 72, Gap = 7, Raised = 1.2f, Quick = 0.2f;
    static readonly Color Ours = Color.Hex("#2E7D32"), Theirs = Color.Hex("#B3261E"), Gone = Color.Hex("#4A4560");

    /// <summary>What he has left stands below a large face, which keeps still.</summary>
    const float Readable = 100, Under = 30;

    sealed record Place(SceneObject Object, Image Ground, Image Face, SceneObject Skull, ProgressBar? Health);

    internal int _team;
    Place[] _places = [];
    Event _evtBattleStart = null!, _evtBattleRetry = null!, _evtBattleNextSuccess = null!;
    Event<AgentDieArgs> _eventAgentDie = null!;
    Event<SkillSeen> _evtSkillSeen = null!;
    Event<AgentSpawnArgs> _evtAgentSpawn = null!;
    readonly List<Agent> _leaders = [];

    /// <summary>A row of faces.</summary>
    public static SceneObject Build(int team, float size = Usual)
    {
        var side = new SideLeaders { _team = team };
        var (upper, way) = team == 0 ? (Align.UpperLeft, 1) : (Align.UpperRight, -1);
        side._places = [.. Enumerable.Range(0, Most).Select(_ => Make(team, size))];
        return new SceneObject(team == 0 ? "OurLeaders" : "TheirLeaders").Size(Most * (size + Gap) - Gap, size).With(side)
            .With([.. side._places.Select((place, i) => Centred(place.Object.At(upper, way * i * (size + Gap)), size))]);
    }

    /// <summary>He grows to all sides when he casts.</summary>
    static SceneObject Centred(SceneObject place, float size)
    {
        place.Rect.AnchoredPosition += (new Vector2(0.5f) - place.Rect.Pivot) * size;
        place.Rect.Pivot = new(0.5f);
        return place;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        Hear(_evtBattleStart, Begin);
        Hear(_evtBattleRetry, Clear);
        Hear(_evtBattleNextSuccess, Clear);
        Hear(_eventAgentDie, OnAgentDie);
        Hear(_evtSkillSeen, OnSkillSeen);
        Hear(_evtAgentSpawn, OnAgentSpawn);
        Clear();
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        foreach (var (i, leader) in _leaders.Index())
            if (_places[i].Health != null) _places[i].Health!.Value = leader == null ? 0 : leader.HealthEngine.HealthPercentage;
    }

    void Clear()
    {
        _leaders.Clear();
        foreach (var place in _places) place.Object.Active = false;
    }

    void Begin()
    {
        if (BaseGameScene.Instance is not { } scene) return;
        var now = scene.TeamManager.GetTeam(_team).Allies.FindAll(static agent => !agent.HasTag(Tagger.Troop));
        // Those who go on to the next wave keep their fallen friends beside them.
        if (now.Count > 0 && now.TrueForAll(_leaders.Contains)) return;
        Clear();
        foreach (var leader in now) Add(leader);
    }

    void Add(Agent leader)
    {
        if (_leaders.Count == Most) return;
        var (place, id) = (_places[_leaders.Count], leader.Identifier.Id);
        _leaders.Add(leader);
        place.Face.Sprite = FaceOf(id);
        Show(place, isStanding: true);
        place.Object.Active = true;
    }

    /// <summary>The next wave is seen from the moment it comes.</summary>
    void OnAgentSpawn(AgentSpawnArgs spawned)
    {
        var agent = spawned.Agent;
        if (agent != null && agent.Identifier.TeamId == _team && _leaders.Count > 0 && !agent.HasTag(Tagger.Troop) && BaseGameScene.Instance is BossRaidGameScene { IsUnderWay: true })
        {
            if (_leaders.TrueForAll(static leader => leader == null || leader.IsDead)) Clear();
            Add(agent);
        }
    }

    void OnAgentDie(AgentDieArgs args)
    {
        if (FindPlace(args.Agent) is not { } place) return;
        Show(place, isStanding: false);
        place.Skull.Transform.LocalScale = new(2.2f);
        place.Skull.Transform.TweenScale(1, Quick).SetRealTime();
    }

    void OnSkillSeen(SkillSeen skill)
    {
        if (skill.Caster.Identifier.TeamId != _team) return;
        if (FindPlace(skill.Caster) is not { } place || place.Health != null) return;
        place.Object.Transform.LocalScale = new(Raised);
        place.Object.Transform.TweenScale(1, Quick).SetDelay(1);
    }

    Place? FindPlace(Agent agent) => _leaders.IndexOf(agent) is >= 0 and var index ? _places[index] : null;

    void Show(Place place, bool isStanding)
    {
        (place.Face.IsGrey, place.Skull.Active) = (!isStanding, !isStanding);
        (place.Ground.Color, place.Face.Color) = (isStanding ? ColorOf(_team) : Gone, Color.White.WithAlpha(isStanding ? 1 : 0.5f));
    }

    /// <summary>Whatever a side does is written on its colour.</summary>
    internal static Color ColorOf(int team) => team == 0 ? Ours : Theirs;
    internal static Sprite? FaceOf(int id) => Sprites.Find(DataManager.Base.HeroBattle.GetHeroById(id) is null ? "BattleEnemyAvatar" : "BattleHeroAvatar", $"{id}");

    static Place Make(int team, float size)
    {
        var made = Ui.Picture("Kit/Round", "Leader").Size(size, size).Keep(out Image ground).With(
            Ui.Picture("BattleHeroAvatar/0", "Face").Keep(out Image face).Fill(5, 5, 5, 5),
            Ui.Picture("Sign/Skull", "Fallen").Size(size * 2 / 3, size * 2 / 3).Keep(out SceneObject skull).At(Align.MiddleCenter));
        (ground.Color, ground.TakesTaps, face.TakesTaps) = (ColorOf(team), false, false);
        if (size <= Readable) return new(made, ground, face, skull, null);
        made.With(Ui.Bar(team == 0 ? "Green" : "Red", size, small: true).Keep(out ProgressBar health).At(Align.LowerCenter, 0, -Under));
        return new(made, ground, face, skull, health);
    }
}
