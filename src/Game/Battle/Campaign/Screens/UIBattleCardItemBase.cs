using Brindlemoor.Game.Battle;

namespace Brindlemoor.Game;

/// <summary>
/// A hero in a fight: how he is, and when his skill is ready. A tap casts it. The wait counts with the fight's own steps, so that
/// the same fight goes the same way on every machine.
/// </summary>
public abstract partial class UIBattleCardItemBase : MonoEntity
{
    const int Ours = 0, ActiveSkillId = 0;
    /// <summary>A tap so many seconds too early is kept.</summary>
    const float Early = 1;
    /// <summary>The card jumps this long when it casts.</summary>
    const float CastSeconds = 0.18f;
    /// <summary>How far a card rises that waits for a tap, and how soon.</summary>
    const float Raised = 30, RiseSeconds = 0.25f;
    /// <summary>How large a card calls, and how large when the moment is good.</summary>
    internal const float Calling = 36, Urgent = 48;
    /// <summary>Blue can wait; orange is worth a tap at once, and never more than one is.</summary>
    internal static readonly Color Calm = Color.Hex("#3F74D8"), Hot = Color.Hex("#F0601E");
    internal static readonly Vector2 CallRoom = new(180, 54), UrgentRoom = new(186, 72);

    /// <summary>Around his face: quiet as long as he waits, and gold when he is ready.</summary>
    static readonly Color Coming = Color.Hex("#7780BC"), Come = Color.Hex("#FFD84A");

    internal Image _ground = null!, _heroIcon = null!, _fillMask = null!, _ring = null!;
    internal Label _textCdTime = null!, _call = null!;
    /// <summary>All that is seen of the card: it rises when his skill is ready.</summary>
    internal SceneObject _body = null!;
    internal SceneObject _objActiveSkill = null!, _ready = null!, _tap = null!, _veil = null!;
    internal UIProgressMotion _progressHealth = null!;
    internal UIEffectShiny _shiny = null!;
    internal ParticleGraphic _efUsingSkill = null!;
    Event _evtAutoActiveSkill = null!;
    Event<bool> _evtBattleEnd = null!;
    Event<int> _evtActiveSkill = null!, _evtCastSkill = null!;
    Event<AgentDieArgs> _eventAgentDie = null!;
    HeroBattleEntity _heroBattleEntity = null!;
    float _cdDefaultTimeSkill, _cdFirstTimeSkill, _currentCdTimeSkill;
    int _timeActiveSkill, _told;
    bool _isCounting, _canActiveSkill, _isWanted, _stops;
    /// <summary>A finger has asked while the skill wasn't ready: until it is cast the card tells how long that takes.</summary>
    bool _isAsked;
    /// <summary>What a tap on it does, in a few words.</summary>
    string _does = "";
    IHealth? _health;

    public int HeroId { get; private set; }
    /// <summary>None when he didn't come: the card then does nothing.</summary>
    public Agent? Agent { get; private set; }
    public SceneObject ObjActiveSkill => _objActiveSkill;
    public bool IsFirstTimeActive => _timeActiveSkill < 1;

    float Wait => IsFirstTimeActive ? _cdFirstTimeSkill : _cdDefaultTimeSkill;

    public void Init(int heroId)
    {
        (HeroId, _timeActiveSkill) = (heroId, 0);
        _heroBattleEntity = DataManager.Base.HeroBattle.Dictionary[heroId];
        Agent = BaseGameScene.Instance?.TeamManager.GetTeam(Ours).Allies.Find(IsMine);
        (_cdDefaultTimeSkill, _cdFirstTimeSkill) = (GetDefaultTimeSkill(), GetFirstTimeSkill());
    }

    public void Enter()
    {
        _ground.Sprite = Sprites.Find($"Kit/Card_{_heroBattleEntity.Rarity}");
        _heroIcon.Sprite = _fillMask.Sprite = Sprites.Find("BattleHeroAvatar", $"{HeroId}");
        _call.Text = _does = SkillKinds.CallOf(HeroId);
        _stops = false;
        SetGrey(false);
        _progressHealth.SetMax(1).SetCurrent(1).Fix();
        ResetCdTimeSkill();
        if (Agent is null)
        {
            Log.Error($"[UIBattleCardItemBase] Hero {HeroId} didn't come to the fight.");
            Die();
            return;
        }
        Hear(_evtAutoActiveSkill, CheckAutoActiveSkill);
        Hear(_eventAgentDie, OnAgentDie);
        Hear(_evtBattleEnd, _ => Stop());
        _health = Agent.HealthEngine;
        _health.OnValueChanged += OnValueChanged;
        CdTimeActiveSkill();
    }

    public void Exit()
    {
        Stop();
        StopHearing(_evtAutoActiveSkill, CheckAutoActiveSkill);
        StopHearing(_eventAgentDie, OnAgentDie);
        if (_health is { } health) health.OnValueChanged -= OnValueChanged;
        _health = null;
    }

    /// <summary>Casts the skill if it is ready. Whoever is stopped casts when he can; silence swallows the order. Both stay ready.</summary>
    public virtual void ActiveSkill()
    {
        if (!_canActiveSkill)
        {
            (_isAsked, _isWanted) = (true, _isCounting && _currentCdTimeSkill <= Early * Time.Scale);
            return;
        }
        if (!CanCast)
        {
            _isWanted = Agent!.SkillCaster.GetSkillById(ActiveSkillId) is { IsLocked: false };
            return;
        }
        _evtActiveSkill.Raise(HeroId);
        _evtCastSkill.Raise(_heroBattleEntity.SkillId);
        _timeActiveSkill++;
        CdTimeActiveSkill();
        ShowSkill();
    }

    /// <summary>The wait is over, and nobody has cast yet unless the card does so by itself.</summary>
    protected abstract void CooldownSkillDone();
    protected abstract bool AutoActiveSkill();
    protected abstract float GetDefaultTimeSkill();
    protected abstract float GetFirstTimeSkill();

    protected override void OnFixedStep()
    {
        if (!_isCounting)
        {
            if (!_canActiveSkill) return;
            if (_tap.Active == IsSilent) Call(!IsSilent);
            if (CanCast && (_isWanted || AutoActiveSkill())) ActiveSkill();
            return;
        }
        _currentCdTimeSkill -= Time.FixedDelta;
        if (_currentCdTimeSkill > 0) ShowWait();
        else BeReady();
    }

    /// <summary>What a tap on it is worth now; 0 if it can wait.</summary>
    public float Worth => _tap.Active && Agent is { } hero ? SkillMoments.WorthOf(hero, _heroBattleEntity.SkillId) : 0;

    /// <summary>It calls louder when it is the one to tap, and says so when that would end an enemy's skill.</summary>
    public void Urge(bool isNow)
    {
        var stops = isNow && Agent is { } hero && SkillMoments.CanStop(hero, _heroBattleEntity.SkillId);
        if (stops != _stops) _call.Text = (_stops = stops) ? Localisation.Get("Battle/Call_Stop") : _does;
        if (isNow == (_call.Size == Urgent)) return;
        (_call.Size, _tap.Rect.Size, _tap.Get<Image>()!.Color) = isNow ? (Urgent, UrgentRoom, Hot) : (Calling, CallRoom, Calm);
    }

    /// <summary>A tap would be lost: the card says so, and calls again when it is over.</summary>
    bool IsSilent => Agent is { SkillCaster: var caster } && caster.GetSkillById(ActiveSkillId) is { IsLocked: true };

    bool CanCast => Agent is null || SkillWaits.CanCast(Agent);

    void CdTimeActiveSkill()
    {
        (_canActiveSkill, _isCounting, _isWanted, _isAsked) = (false, true, false, false);
        _currentCdTimeSkill = Wait;
        Call(false);
        _veil.Active = true;
        _told = -1;
        ShowWait();
    }

    /// <summary>Whole seconds first, tenths only at the end: so few texts are made. A card that casts by itself says what it does, and calls for nobody.</summary>
    void ShowWait()
    {
        _fillMask.FillAmount = Wait > 0 ? Math.Clamp(_currentCdTimeSkill / Wait, 0, 1) : 0;
        const int soon = 10;
        var tenths = Math.Max(1, (int)MathF.Ceiling(_currentCdTimeSkill * 10));
        if (tenths > soon) tenths = (tenths + 9) / 10 * 10;
        if (AutoActiveSkill() && !_isAsked) tenths = 0;
        if (tenths == _told) return;
        _told = tenths;
        _veil.Active = true;
        _textCdTime.Text = tenths == 0 ? _does : tenths > soon ? $"{tenths / 10}s" : $"{tenths / 10f:F1}s";
    }

    void BeReady()
    {
        ResetCdTimeSkill();
        _canActiveSkill = true;
        if (_isWanted || AutoActiveSkill()) ActiveSkill();
        if (_canActiveSkill) Call(!IsSilent);
        CooldownSkillDone();
    }

    void ResetCdTimeSkill()
    {
        (_isCounting, _canActiveSkill) = (false, false);
        _fillMask.FillAmount = 0;
        _veil.Active = false;
        Call(false);
    }

    /// <summary>It waits for the player's finger, or not any more.</summary>
    void Call(bool isReady)
    {
        _ready.Active = _tap.Active = isReady;
        _ring.Color = isReady ? Come : Coming;
        _veil.Active = _canActiveSkill && !isReady;
        if (_veil.Active) _textCdTime.Text = Localisation.Get("Battle/IsSilent");
        if (isReady) _shiny.Enter();
        else _shiny.Clear();
        Tweens.Kill(_body);
        _body.Rect.TweenAnchoredY(isReady ? Raised : 0, RiseSeconds).SetEase(Ease.OutBack);
    }

    void ShowSkill()
    {
        _efUsingSkill.Play();
        Transform.LocalScale = new Vector3(1.12f, 1.12f, 1);
        Transform.TweenScale(Vector3.One, CastSeconds).SetEase(Ease.OutQuad);
    }

    void CheckAutoActiveSkill()
    {
        if (AutoActiveSkill()) ActiveSkill();
    }

    void OnValueChanged(IHealth health) => _progressHealth.SetCurrent(health.HealthPercentage).Fill();

    void OnAgentDie(AgentDieArgs args)
    {
        if (IsMine(args.Agent)) Die();
    }

    void Die()
    {
        SetGrey(true);
        Exit();
        ResetCdTimeSkill();
        // His skill won't come any more.
        _fillMask.FillAmount = 1;
        _progressHealth.SetCurrent(0).Fix();
    }

    void Stop() => (_isCounting, _canActiveSkill) = (false, false);
    void SetGrey(bool isGrey) => _heroIcon.IsGrey = _fillMask.IsGrey = _ground.IsGrey = isGrey;

    /// <summary>Followers and enemies can bear the same number.</summary>
    bool IsMine(Agent agent) => agent.Identifier is { TeamId: Ours } who && who.Id == HeroId && agent.HasTag(Tagger.Hero);
}
