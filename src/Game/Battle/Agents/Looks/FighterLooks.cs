namespace Brindlemoor.Game.Battle;

/// <summary>
/// Lets one see who is who and who is winning without reading: rims, rings and bars in the colours of the sides, numbers over
/// leaders only.
/// </summary>
static class FighterLooks
{
    /// <summary>Who has fallen loses some of his colour and is gone before he lies: those who stand are looked at.</summary>
    const float Grey = 0.65f, Falling = 0.9f, FadeSeconds = 0.42f;
    /// <summary>Whoever lies is drawn below all who stand.</summary>
    const int Behind = -5;
    const float FlashSeconds = 0.1f, OverHead = 0.9f;
    /// <summary>Blows that take less of him aren't worth a flash: of a crowd that strikes one would see nothing but white.</summary>
    const float Felt = 0.02f;
    /// <summary>What followers take of a leader shows on his bar; their numbers would only stand before those that count.</summary>
    const float Crumb = 0.005f;
    const float Wide = 1.2f;
    /// <summary>How much larger the boss of a raid is drawn. A wide window is low, and the heroes have to be seen too.</summary>
    const float RaidBoss = 1.3f, RaidBossWide = 1.25f;
    /// <summary>In units of sprites.</summary>
    const float LeaderRim = 1.9f, TroopRim = 1.2f;
    /// <summary>The second of a kind, and how broad and tall each next one is.</summary>
    internal const string Colleague = "1";
    static readonly Vector2[] Builds = [Vector2.One, new(0.93f, 1.07f), new(1.08f, 0.94f)];
    /// <summary>How much larger followers are drawn. Those of the Court carry as much as their leaders.</summary>
    const float OurFollowers = 1.1f, TheirFollowers = 0.95f;
    /// <summary>The sides' own: nothing else in a fight is so green or so red.</summary>
    static readonly Color Ours = Color.Hex("#7BE04A"), Theirs = Color.Hex("#FF3B30");
    /// <summary>Around them, where the full colours would look like stickers.</summary>
    static readonly Color OurEdge = Color.Hex("#D9F7B8"), TheirEdge = Color.Hex("#FFB5A0");
    static readonly Color OurSkills = Color.Hex("#FFD84A"), TheirSkills = Color.White;
    /// <summary>Around their numbers.</summary>
    static readonly Color OurRim = HitText.Rim, TheirRim = Color.Hex("#C8140C");
    static readonly Color Lucky = Color.Hex("#FFC161"), Dodged = Color.Hex("#9FE0F7"), Healed = Color.Hex("#A6F25C");

    /// <summary>That of his side.</summary>
    public static Color ColorOf(Agent agent) => agent.Identifier.TeamId == 0 ? Ours : Theirs;

    /// <summary>The line around those who lead.</summary>
    public static (Color Color, float Width) RimOf(bool isOurs) => (isOurs ? OurEdge : TheirEdge, LeaderRim);

    /// <summary>Bosses, beside whom one sees nobody else.</summary>
    public static bool IsGiant(Agent agent) => agent.Width > Wide;

    /// <summary>The upper end of him and the bar above him.</summary>
    public static float TopOf(Agent agent) => agent.Height * GrowthOf(agent) + OverHead;

    /// <summary>How much larger than elsewhere he is drawn.</summary>
    public static float GrowthOf(Agent agent) => IsGiant(agent) && BaseGameScene.Instance is BossRaidGameScene ? WidePage.IsWide ? RaidBossWide : RaidBoss : 1;

    public static void Lead(FighterParts parts, bool isOurs)
    {
        parts.Figure.Transform.LocalScale *= GrowthOf(parts.Agent);
        var room = new ElbowRoom { _agent = parts.Agent, _figure = parts.Figure, _size = parts.Figure.Transform.LocalScale };
        parts.Body.With(room);
        parts.Figure.Rim = RimOf(isOurs);
        var ring = FighterRing.Build(parts.Agent, parts.Graphic, isOurs ? Ours : Theirs);
        parts.Graphic._shadow = ring;
        if (!IsGiant(parts.Agent)) parts.Body.With(new WaitingRank(parts));
        parts.Body.With(ring);
        var bar = Bar(parts.Agent, room, isOurs);
        parts.Body.With(bar);

        Tell(parts, bar.Transform, isOurs);
        // Who falls belongs to no side any more.
        parts.Health._onHealthZero += () =>
        {
            parts.Figure.Rim = default;
            parts.Figure.Effect = parts.Figure.Effect with { Grey = Grey };
            // Late and at once: half faded, all parts of him would shine through one another.
            Tweens.Value(Falling, 0, FadeSeconds, parts.Graphic.SetGraphicAlpha).SetEase(Ease.InQuint).SetOwner(parts.Graphic);
            parts.Graphic.LayerOrder(Behind);
            room.Fall(parts.Hits.Attacker);
        };
        var moods = FighterMoods.Give(parts, isCourt: !isOurs);
        void Flash(float damage)
        {
            if (parts.Hits.IsSkill)
            {
                SkillStreak.Meet(parts.Hits.Attacker, parts.Agent);
                ring.Get<FighterRing>()!.Meet();
            }
            if (damage < parts.Health.MaxHealth * Felt) return;
            parts.Graphic.FlashColor(FlashSeconds);
            room.Shake(parts.Hits.Attacker, parts.Hits.IsSkill);
            moods.Hurt();
            if (parts.Hits.IsSkill && damage >= parts.Health.MaxHealth * CameraKick.Felt) FightEffects.Show(FighterMoods.GreatBlow, ElbowRoom.CenterOf(parts.Agent));
        }
        parts.Hits._eventNormalHit += Flash;
        parts.Hits._eventCriticalHit += Flash;
    }

    /// <summary>Whatever he loses or gets back leaps off him. What they lose is our success, so the colours cross.</summary>
    static void Tell(FighterParts parts, Transform bar, bool isOurs)
    {
        var told = new HitTold();
        T Of<T>(T number, float size, Color color) where T : HitNumber
        {
            (number._agent, number._bar, number._told, number._size, number._color, number._rim) = (parts.Agent, bar, told, size, color, isOurs ? TheirRim : OurRim);
            parts.Body.With(number);
            return number;
        }
        var (plain, skill) = (Of(new NormalHit(), 58, Color.White), Of(new NormalHit(), 74, isOurs ? TheirSkills : OurSkills));
        parts.Hits._eventNormalHit += damage =>
        {
            if (damage >= parts.Health.MaxHealth * Crumb) (parts.Hits.IsSkill ? skill : plain).ShowNormalHitEffect(damage);
        };
        parts.Hits._eventCriticalHit += Of(new CritDamageHit(), 78, Lucky).ShowHitEffect;
        parts.Hits._eventDodgedHit += Of(new DodgeHit(), 32, Dodged).ShowHitEffect;
        var healed = Of(new HealthHit(), 44, Healed);
        healed._rim = OurRim;
        parts.Health._eventHealth += healed.ShowHitEffect;
        parts.Body.With(new HitTexts { _agent = parts.Agent });
    }

    /// <summary>Several of a kind are told apart: each next one is dressed and built a little differently.</summary>
    /// <param name="all">Everybody who comes with him.</param>
    public static void TellApart(Agent agent, CompetitorEntity own, List<CompetitorEntity> all)
    {
        var before = all.TakeWhile(one => one != own).Count(one => one.EnemyId == own.EnemyId);
        if (before == 0 || IsGiant(agent) || agent.GetInChildren<ElbowRoom>(inactive: true) is not { } room) return;
        if (before % 2 == 1) agent.AnimationEngine.SetSkin(Colleague);
        room.Build(Builds[before % Builds.Length]);
    }

    public static void Follow(FighterParts parts, string rig, bool isOurs)
    {
        parts.Figure.Rim = (RimOf(isOurs).Color, TroopRim);
        parts.Body.With(new Follower { _agent = parts.Agent, _figure = parts.Figure, _rig = rig,
            _size = parts.Figure.Transform.LocalScale * (isOurs ? OurFollowers : TheirFollowers), _rim = parts.Figure.Rim });
        void Met(float damage)
        {
            if (parts.Hits.IsSkill && parts.Hits.Attacker is { } striker && striker != null && !striker.HasTag(Tagger.Troop)) SkillStreak.MeetTroop(striker, parts.Agent);
        }
        parts.Hits._eventNormalHit += Met;
        parts.Hits._eventCriticalHit += Met;
    }

    /// <summary>Rain and sparks fall behind the bars, numbers rise before them.</summary>
    const int BeforeSkills = 25;

    static SceneObject Bar(Agent agent, ElbowRoom leader, bool isOurs) => new("Bar")
    {
        Components = { new HealthBar { _agent = agent, _leader = leader, _size = new(96, 16), _fill = isOurs ? Ours : Theirs, Order = BeforeSkills } },
    };
}
