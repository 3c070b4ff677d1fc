using System.Reflection;

namespace Brindlemoor.Foundation;

public enum LogLevel : byte { Info, Warning, Error, Off }

/// <summary>Standards for tools that developers look at.</summary>
public static class Settings
{
    public static class Log
    {
        public const LogLevel DefaultLevel = LogLevel.Info;
        public static readonly Color InfoColor = new(0.2f, 0.8f, 0.2f), WarningColor = new(1, 0.52f, 0.29f), ErrorColor = new(1, 0.2f, 0.47f);
    }

    /// <summary>A display of the frame rate.</summary>
    public static class FPS
    {
        public const float WaitingToStartCounting = 2;
        public const int UpdatePerSecond = 2, HistoryFrames = 100, WarningFPS = 30, BadFPS = 20;
        public static readonly Color GoodColor = new(0.2f, 0.8f, 0.2f), WarningColor = new(0.4f, 0.4f, 0.2f), BadColor = new(0.8f, 0.2f, 0.2f);
    }

    /// <summary>Shapes drawn over a scene to see what code does there.</summary>
    public static class DebugDraw
    {
        public const string Profiler = "com.zelbor.foundation.DebugDraw";
        public const bool DrawInSceneView = true, DrawInGameView = true;
        public const int Capacity = 5000, TextCapacity = 100, Divisions = 64;
        public const float Transparency = 0.7f, OccludedColor = 0.1f, PointSize = 0.5f, LineGapSize = 0.05f, ArrowTipSize = 0.25f, ArrowWidth = 0.5f,
            RayLength = 1000, HitRadius = 0.1f, HitLength = 0.25f, DiamondSize = 0.5f;
        public static readonly Color AxisXColor = new(1, 0, 0), AxisYColor = new(0, 1, 0), AxisZColor = new(0, 0, 1),
            LineColor = new(0.941f, 0.796f, 0.788f), ArrowColor = new(0.043f, 0.561f, 0.988f), RayColor = Color.Hex("#a94241"), HitColor = Color.Hex("#C91211"),
            CircleColor = Color.Hex("#affff1"), CubeColor = Color.Hex("#bee6e4"), SphereColor = Color.Hex("#f5df8c"), ArcColor = Color.Hex("#90d3be"),
            DiamondColor = Color.Hex("#f5d59a"), ConeColor = Color.Hex("#f3ed80"), BoundsColor = Color.Hex("#f1c59c");
    }
}

/// <summary>Names the build of the running program in reports of errors. The compiler gives each its own id, so nobody has to keep one.</summary>
public sealed record BuildInfo(string Version, string BuildId)
{
    public static BuildInfo Instance { get; } = new(App.Version, (Assembly.GetEntryAssembly() ?? typeof(BuildInfo).Assembly).ManifestModule.ModuleVersionId.ToString());
}
