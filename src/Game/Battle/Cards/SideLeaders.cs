using Brindlemoor.Game.Battle;

namespace Brindlemoor.Game;

/// <summary>Those whom the player has sent, face by face, while they fight: what each has left, who has fallen, and how long his skill takes. A tap sends whoever is ready to use it.</summary>
public sealed class SideLeaders : MonoEntity
{
    const int Most = 5;
    const float Gap = 7, Quick = 0.2f, Under = 30;
    static readonly Color Ours = Color.Hex("#2E7D32"), Theirs = Color.Hex("#B3261E"), Gone = Color.Hex("#4A4560"), Call = Color.Hex("#F0601E");

    sealed record Place(SceneObject Object, Image Ground, Image Face, SceneObject Mark, ProgressBar Health, Image Call, Label Word, SceneObject Veil, Label Wait)
    {
        /// <summary>The player has tapped: he uses his skill as soon as he can.</summary>
        public bool IsSent { get; set; }
        /// <summary>What he would do.</summary>
        public string Deed { get; set; } = "";
        /// <summary>The seconds that it says.</summary>
        public int Told { get; set; }
    }

    Place[] _places = [];
    Event _evtBattleStart = null!, _evtBattleRetry = null!, _evtBattleNextSuccess = null!;
    Event<AgentDieArgs> _eventAgentDie = null!;
    Event<int> _evtActiveSkill = null!;
    readonly List<Agent> _leaders = [];
    readonly PassingHint _hint = new("Do_Skill");
    /// <summary>The player has sent somebody; he has been shown how in this raid.</summary>
    bool _hasSent, _isTold;

    /// <summary>A row of faces.</summary>
    public static SceneObject Build(float size)
    {
        var side = new SideLeaders();
        side._places = [.. Enumerable.Range(0, Most).Select(place => Make(size, () => side.Send(place)))];
        return new SceneObject("OurLeaders").Size(Most * (size + Gap) - Gap, size).With(side).With([.. side._places.Select((place, i) => place.Object.At(Align.UpperLeft, i * (size + Gap)))]);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        Hear(_evtBattleStart, Begin);
        Hear(_evtBattleRetry, Clear);
        Hear(_evtBattleNextSuccess, Clear);
        Hear(_eventAgentDie, OnAgentDie);
        Clear();
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        for (var i = 0; i < _leaders.Count; i++)
        {
            _places[i].Health.Value = _leaders[i].Exists() ? _leaders[i].HealthEngine.HealthPercentage : 0;
            ShowSkill(_places[i], _leaders[i]);
        }
        ShowHow();
    }

    /// <summary>Fights of the road can be won by looking on, and raids can't: until one is won, the first skill that is ready says what it waits for.</summary>
    void ShowHow()
    {
        if (_hasSent || BaseGameScene.Instance is not BossRaidGameScene { IsUnderWay: true }) _hint.End();
        else if (!_isTold && DataManager.Save.BossRaid.MapSuccess < 0 && TutorialManager.Instance.Save.CurTut == 0 && _leaders.FindIndex(IsReady) is >= 0 and var ready)
        {
            _isTold = true;
            _hint.Show(_places[ready].Object);
        }
    }

    /// <summary>It calls until a tap is answered, which is seen at once; then it counts down to the next.</summary>
    static void ShowSkill(Place place, Agent leader)
    {
        var isReady = IsReady(leader);
        place.IsSent &= isReady;
        place.Call.Object.Active = isReady;
        (place.Call.Color, place.Word.Text) = place.IsSent ? (Ours, Localisation.Get("Battle/OnIt")) : (Call, place.Deed);
        var seconds = !isReady && leader.Exists() && leader is { IsDead: false, AI: true } && leader.SkillCaster.GetSkillById(0) is { IsCooldown: true } skill
            ? (int)MathF.Ceiling(skill.RemainingCooldownTime) : 0;
        place.Veil.Active = seconds > 0;
        if (seconds == place.Told) return;
        place.Told = seconds;
        place.Wait.Text = $"{seconds}s";
    }

    static bool IsReady(Agent leader) => leader.Exists() && leader is { IsDead: false, AI: true, SkillCaster: { } caster } && caster.GetSkillById(0) is { CanCast: true };

    void Send(int place)
    {
        if (place >= _leaders.Count || _leaders[place] is var leader && !IsReady(leader)) return;
        _places[place].IsSent = _hasSent = true;
        _evtActiveSkill.Raise(leader.Identifier.Id);
    }

    void Clear()
    {
        _leaders.Clear();
        _isTold = false;
        foreach (var place in _places) place.Object.Active = false;
    }

    void Begin()
    {
        if (BaseGameScene.Instance is not { } scene) return;
        var now = scene.TeamManager.GetTeam(0).Allies.FindAll(static agent => !agent.HasTag(Tagger.Troop));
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
        place.Deed = SkillKinds.CallOf(id);
        Show(place, isStanding: true);
        place.Object.Active = true;
    }

    void OnAgentDie(AgentDieArgs args)
    {
        if (FindPlace(args.Agent) is not { } place) return;
        Show(place, isStanding: false);
        place.Mark.Transform.LocalScale = new(2.2f);
        place.Mark.Transform.TweenScale(1, Quick).SetRealTime();
    }

    Place? FindPlace(Agent agent) => _leaders.IndexOf(agent) is >= 0 and var index ? _places[index] : null;

    void Show(Place place, bool isStanding)
    {
        (place.Face.IsGrey, place.Mark.Active, place.Call.Object.Active, place.Veil.Active, place.IsSent) = (!isStanding, !isStanding, false, false, false);
        (place.Ground.Color, place.Face.Color) = (isStanding ? Ours : Gone, Color.White.WithAlpha(isStanding ? 1 : 0.5f));
    }

    /// <summary>Whatever a side does is written on its colour.</summary>
    internal static Color ColorOf(int team) => team == 0 ? Ours : Theirs;
    internal static Sprite? FaceOf(int id) => Sprites.Find(DataManager.Base.HeroBattle.GetHeroById(id) is null ? "BattleEnemyAvatar" : "BattleHeroAvatar", $"{id}");

    /// <summary>For the corner of a face that is out of the fight.</summary>
    internal static SceneObject Mark(string ground, string sign, float size) =>
        Ui.Still(ground).Size(size, size).With(Ui.Still(sign).Size(size * 0.6f, size * 0.6f).At(Align.MiddleCenter));

    static Place Make(float size, Action send)
    {
        var made = Ui.Picture("Kit/Round", "Leader").Size(size, size).Keep(out Image ground).With(new Button { Clicked = send, Feedback = Feedback.Scale }).With(
            Ui.Picture("BattleHeroAvatar/0", "Face").Keep(out Image face).Fill(5, 5, 5, 5),
            Mark("Kit/Badge", "Sign/Close", 44).Named("Fallen").Keep(out SceneObject mark).At(Align.LowerRight, 6, -10));
        (ground.Color, face.TakesTaps) = (Ours, false);
        made.With(Ui.Bar("Green", size, small: true).Keep(out ProgressBar health).At(Align.LowerCenter, 0, -Under));
        var call = Ui.Picture("Kit/Round", "Tap").Size(size, 46).Set<Image>(static tag => (tag.Color, tag.TakesTaps) = (Call, false))
            .With(Ui.Text("", 30).Set<Label>(static word => word.MinSize = 19).Keep(out Label word).Fill(3, 5, 3, 3))
            .With(new ScaleMotion { check = CheckType.Forever, start = Vector3.One, finish = new(1.08f, 1.08f, 1), duration = 0.4f });
        var veil = Ui.Still("Kit/Round", "Wait").Size(size * 0.62f, 42).Set<Image>(static veil => veil.Color = Color.Hex("#1B1D3F").WithAlpha(0.78f))
            .With(Ui.Text("", 30).Set<Label>(static wait => wait.MinSize = 22).Keep(out Label wait).Fill(6, 4, 6, 3));
        made.With(call.At(Align.UpperCenter, 0, 8), veil.At(Align.LowerCenter, 0, 8));
        return new(made, ground, face, mark, health, call.Get<Image>()!, word, veil, wait);
    }
}
