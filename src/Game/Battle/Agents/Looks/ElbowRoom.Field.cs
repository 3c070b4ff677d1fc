namespace Brindlemoor.Game.Battle;

partial class ElbowRoom
{
    /// <summary>Draws the field larger about the line between both sides, each as far as its half of the picture has room for it.</summary>
    sealed class Field
    {
        /// <summary>What is free for their feet on a narrow screen, and how much of a wide one they use.</summary>
        const float Half = 4.9f, Widest = 1.8f, Beside = 1.5f, Rim = 0.5f;
        /// <summary>From the feet of a leader to the bar above him.</summary>
        const float Usual = 3.3f;
        const float LeastWide = 0.6f, MostDeep = 1.7f, Quick = 2;
        /// <summary>How much of the room that the smaller side leaves the larger one gets.</summary>
        const float Given = 0.5f;

        /// <summary>The line on the field, and where it is seen.</summary>
        Vector2 _middle, _to;
        float _left = 1, _right = 1, _deep = 1;
        double _looked;

        /// <summary>Between both sides.</summary>
        public float Between => _middle.X;
        /// <summary>The same, where it is seen.</summary>
        public float Line => _to.X;

        // A wide window has room beside them rather than above them. They stand so far back that one sees their land behind them.
        static (float Lowest, float Highest) Rows => WidePage.IsWide ? (0.4f, 3.5f) : (-4.9f, 3.4f);
        static (float LeastDeep, float MostWide) Limits => WidePage.IsWide ? (0.5f, 2.2f) : (1, 1.5f);
        static float HalfWidth => Half * Math.Clamp(Screen.Window.Width / Painter.Width, 1, Widest);

        /// <summary>Once a frame is enough.</summary>
        public void Look(List<ElbowRoom> leaders)
        {
            if (_looked == Time.Now) return;
            var isFirst = Time.Now - _looked > 1;
            _looked = Time.Now;
            var (least, most) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
            foreach (var room in leaders)
            {
                var feet = room._agent.Transform.Position.XY();
                if (!room._agent.IsDead) (least, most) = (Vector2.Min(least, feet), Vector2.Max(most, feet));
            }
            if (least.X > most.X) return;
            var ((lowest, highest), (leastDeep, mostWide)) = (Rows, Limits);
            var middle = new Vector2(Math.Clamp(FindLine(leaders, (least.X + most.X) / 2), least.X, most.X), (least.Y + most.Y) / 2);
            float Fill(float span) => Math.Clamp(HalfWidth / Math.Max(span, 0.5f), LeastWide, mostWide);
            var (left, right) = (Fill(middle.X - least.X), Fill(most.X - middle.X));
            var lean = (least.X - middle.X) * left + (most.X - middle.X) * right;
            var to = new Vector2((least.X + most.X - lean * Given) / 2, (lowest + highest) / 2);
            var share = isFirst ? 1 : Math.Min(1, Quick * Time.Delta);
            (_middle, _to) = (Vector2.Lerp(_middle, middle, share), Vector2.Lerp(_to, to, share));
            (_left, _right, _deep) = (float.Lerp(_left, left, share), float.Lerp(_right, right, share),
                float.Lerp(_deep, Math.Clamp((highest - lowest) / Math.Max(most.Y - least.Y, 1), leastDeep, MostDeep), share));
        }

        /// <summary>Where those meet who strike one another; before they do, halfway between the foremost.</summary>
        static float FindLine(List<ElbowRoom> leaders, float middle)
        {
            var (sum, pairs, ours, theirs) = (0f, 0, float.MinValue, float.MaxValue);
            foreach (var room in leaders)
            {
                if (!room._agent.AI || room._agent.IsDead) continue;
                var here = room._agent.Transform.Position.X;
                if (room.Home < 0) ours = Math.Max(ours, here);
                else theirs = Math.Min(theirs, here);
                if (room.IsStriking(out var enemy)) (sum, pairs) = (sum + (here + enemy!.Transform.Position.X) / 2, pairs + 1);
            }
            return pairs > 0 ? sum / pairs : ours == float.MinValue || theirs == float.MaxValue ? middle : (ours + theirs) / 2;
        }

        /// <summary>How far from its own place something is seen.</summary>
        public Vector2 Shift(Vector2 place)
        {
            if (Time.Now - _looked > 1) return default;
            var from = place - _middle;
            return _to + from * new Vector2(from.X < 0 ? _left : _right, _deep) - place;
        }

        /// <summary>Whole within the picture: whoever is taller stands nearer, or his head would be hidden.</summary>
        public Vector2 Keep(Vector2 seen, float top, float side)
        {
            if (Camera.Main is not { } camera) return seen;
            var (middle, half) = (camera.Transform.Position.X, Math.Min(HalfWidth, camera.VisibleArea.Width / 2 - Math.Max(Beside, side / Body + Rim)));
            return Vector2.Clamp(seen, new(middle - half, Rows.Lowest), new(middle + half, Rows.Highest - Math.Max(0, WidePage.IsWide ? 0 : top - Usual)));
        }
    }
}
