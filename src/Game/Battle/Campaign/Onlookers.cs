namespace Brindlemoor.Game.Battle;

/// <summary>People behind the rail: those of the villages on our side, the Court's on the other. Each side hops for its own.</summary>
sealed class Onlookers : MonoEntity
{
    const int Neighbours = 10, Clerks = 8;
    /// <summary>How far from one another and how far out they stand, and where the second row does.</summary>
    const float Apart = 1.3f, Furthest = 17, Behind = 0.62f;
    /// <summary>How high they hop and how often, while they only wait and when they cheer, and how soon they calm down.</summary>
    const float Waiting = 0.05f, High = 0.34f, Pace = 4.2f, Calm = 0.7f;

    /// <summary>The light is on those who fight.</summary>
    static readonly Color Front = Color.Hex("#CFC2EA"), Back = Color.Hex("#8F8ACB");

    readonly List<(Transform Transform, Vector3 Place)> _all = [];
    /// <summary>How glad each side is, ours first.</summary>
    readonly float[] _joy = new float[2];
    Event<AgentDieArgs> _eventAgentDie = null!;
    Event<SkillSeen> _evtSkillSeen = null!;
    Event<bool> _evtBattleEnd = null!;

    /// <param name="foot">The height at which the first row stands.</param>
    public static SceneObject Build(float foot, int order)
    {
        var people = new Onlookers();
        var crowd = new SceneObject("Onlookers") { Components = { people } };
        for (var row = 1; row >= 0; row--)
        {
            var number = 0;
            for (var x = -Furthest + row * Apart / 2; x <= Furthest; x += Apart, number++)
            {
                var (side, kinds) = x < 0 ? ("Ours", Neighbours) : ("Theirs", Clerks);
                // Nobody stands beside himself, nor in a line.
                var place = new Vector3(x + 0.16f * MathF.Sin(number * 2.3f + row), foot + row * Behind + 0.09f * MathF.Sin(number * 1.7f), 0);
                var one = new SceneObject("Onlooker")
                {
                    Transform = { LocalPosition = place, LocalScale = new(1.12f) },
                    Components = { new SpriteRenderer { Sprite = Sprites.Find("Onlooker", $"{side}{(number * 3 + row * 5) % kinds}"), FlipX = x < 0, Order = order - row, Color = row == 0 ? Front : Back } },
                };
                crowd.Children.Add(one);
                people._all.Add((one.Transform, place));
            }
        }
        return crowd;
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Hear(_eventAgentDie, fallen =>
        {
            if (!fallen.Agent.HasTag(Tagger.Troop)) Cheer(1 - fallen.Agent.Identifier.TeamId, 1);
        });
        Hear(_evtSkillSeen, skill => Cheer(skill.Caster.Identifier.TeamId, 0.6f));
        Hear(_evtBattleEnd, isWin => Cheer(isWin ? 0 : 1, 4));
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        for (var side = 0; side < _joy.Length; side++) _joy[side] = Math.Max(0, _joy[side] - Calm * Time.Delta);
        for (var i = 0; i < _all.Count; i++)
        {
            var (one, place) = _all[i];
            var joy = Math.Min(1, _joy[place.X < 0 ? 0 : 1]);
            var hop = float.Lerp(Waiting, High, joy) * Math.Abs((float)Math.Sin(Time.Now * Pace * (0.8 + i * 0.618 % 0.4) + i * 1.9));
            one.LocalPosition = place + new Vector3(0, hop, 0);
        }
    }

    void Cheer(int side, float joy) => _joy[side] = Math.Max(_joy[side], joy);
}
