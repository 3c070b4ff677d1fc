/*
 * Draws a small field of six places and marks those that a hero's skill reaches. Build makes the
 * sign and the places once, with their throbs still off. Render looks up the skill shape of the
 * hero, has PlacesOf turn it into place numbers, and then recolours, fills and sets throbbing the
 * places made before. PlacesOf reads nothing but the shape and the fixed orders, so it needs no
 * view.
 */
using Brindlemoor.Game.Battle;

namespace Brindlemoor.Game;

/// <summary>
/// Shows whom his skill meets: of six who stand there in three columns, the front ones first, only these have faces, and throb. They
/// are enemies on red, or friends on green.
/// </summary>
public sealed class UISkillSketch : UIHeroPart
{
    const int Columns = 3, Rows = 2;
    const float Face = 58, Gap = 4, Sign = 44;
    const float Unmet = 0.25f;
    internal const float Width = Sign + Columns * (Face + Gap);

    /// <summary>
    /// Places are numbered down each column before the next: 0 and 1 stand in front, 2 and 3 behind
    /// them, 4 and 5 at the back. So Line is the upper row, Near the two front columns, and
    /// Scattered begins with one from each column.
    /// </summary>
    static readonly int[] Everybody = [0, 1, 2, 3, 4, 5], Line = [0, 2, 4], Near = [0, 1, 2, 3], Scattered = [0, 3, 4, 1, 5, 2];

    sealed record Place(Image Ground, Image Face, ScaleMotion Throb);

    Place[] _places = [];
    Image _way = null!;

    public static SceneObject Build()
    {
        var sketch = new UISkillSketch { _places = new Place[Columns * Rows] };
        var made = new SceneObject("Sketch").Size(Width, Rows * (Face + Gap)).With(sketch).With(Ui.Still("Sign/Right").Size(Sign, Sign).Keep(out sketch._way).At(Align.MiddleLeft));
        for (var i = 0; i < sketch._places.Length; i++)
        {
            var throb = new ScaleMotion { check = CheckType.Forever, enable = false, start = new(0.9f, 0.9f, 1), finish = new(1.06f, 1.06f, 1), duration = 0.45f };
            // Place 3 is in column 3 / 2 = 1 and row 3 % 2 = 1, so it lies 44 + 62 = 106 to the
            // right and 62 down.
            made.With(Ui.Picture("Kit/Round", "Place").Size(Face, Face).With(throb).Keep(out Image ground)
                .With(Ui.Picture("BattleEnemyAvatar/4001", "Face").Keep(out Image face).Fill(4, 4, 4, 4))
                .At(Align.UpperLeft, Sign + i / Rows * (Face + Gap), -(i % Rows) * (Face + Gap)));
            (ground.TakesTaps, face.TakesTaps) = (false, false);
            sketch._places[i] = new(ground, face, throb);
        }
        return made;
    }

    /// <summary>The places of those whom such a skill meets, from the front row backwards.</summary>
    internal static int[] PlacesOf(SkillShape shape)
    {
        const float wide = 1.2f, endless = 4;
        if (SkillKinds.IsForFriends(shape))
            return Array.Exists(shape.Friends,
                static status => status.StartsWith("All;", StringComparison.Ordinal) || status.StartsWith("Leaders;", StringComparison.Ordinal))
                ? Everybody : Scattered[..Math.Max(1, shape.Count)];
        // The order of the cases matters: an endless radius wins over any archetype. Without one
        // of the archetypes below, radius 1.5 gives the four near places for Count 1, but only 0,
        // 3 and 4 for Count 3.
        if (shape.Aim == SkillAim.All || shape.Radius >= endless) return Everybody;
        if (shape.Archetype is SkillArchetype.Lance or SkillArchetype.Boomerang or SkillArchetype.Box) return Line;
        if (shape.Archetype is SkillArchetype.Cone or SkillArchetype.Burst || shape.Radius >= wide && shape.Count <= 1) return Near;
        return shape.Count > 1 ? Scattered[..Math.Min(shape.Count, Scattered.Length)] : [shape.Aim switch { SkillAim.Back => 4, SkillAim.Leader or SkillAim.Weakest => 3, _ => 0 }];
    }

    protected override void Render()
    {
        if (Hero.Fighter is not { } fighter || DataManager.Base.SkillShape.Get(fighter.SkillId) is not { } shape) return;
        var (isGift, met) = (SkillKinds.IsForFriends(shape), PlacesOf(shape));
        var color = SideLeaders.ColorOf(isGift ? 0 : 1);
        _way.Color = color;
        // Friends leave out the hero himself; enemies are those of the current level, each kind
        // once.
        int[] faces = isGift ? [.. DataManager.Base.HeroBattle.Dictionary.Keys.Where(id => id != Row.Id)] : [.. DataManager.Base.BattleMap.Level.ListCompetitor.Select(static enemy => enemy.EnemyId).Distinct()];
        foreach (var (i, place) in _places.Index())
        {
            var isMet = met.Contains(i);
            (place.Ground.Color, place.Face.Object.Active) = (color.WithAlpha(isMet ? 1 : Unmet), isMet);
            // Fewer than six faces start again from the first; with none, the picture already
            // there stays.
            if (faces.Length > 0) place.Face.Sprite = SideLeaders.FaceOf(faces[i % faces.Length]);
            if (isMet) place.Throb.Enter();
            else place.Throb.ForceSize();
        }
    }

    protected override void OnRise() { }
}
