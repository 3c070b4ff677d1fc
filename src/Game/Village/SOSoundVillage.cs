using System.Collections.Frozen;

namespace Brindlemoor.Game;

/// <summary>Lets the village be heard: who works where the camera looks, the fire or the wind, and what has just been done.</summary>
public sealed class SOSoundVillage : SOEntity
{
    /// <summary>Least seconds between two strokes of work: a whole village at once would be a rattle.</summary>
    const double Between = 0.13;
    const float Work = 0.5f, Fire = 0.16f, Wind = 0.35f, Storm = 0.6f;

    /// <summary>What a moment of a movement sounds like. Quiet work isn't heard.</summary>
    internal static readonly FrozenDictionary<string, string> Strokes = new Dictionary<string, string>
    {
        ["Chop"] = "Chop", ["BoCui"] = "Chop", ["Mine"] = "Stone", ["Dig"] = "Dig", ["Hoe"] = "Dig", ["Hammer"] = "Hammer", ["Forge"] = "Hammer", ["Knock"] = "Hammer_Wood",
        ["Saw"] = "Saw", ["Plane"] = "Saw", ["Cook"] = "Cook", ["Pour"] = "Pour", ["Water"] = "Pour", ["Sew"] = "Sew", ["Weave"] = "Sew", ["Shear"] = "Sew", ["Reap"] = "Harvest",
        ["Pluck"] = "Harvest", ["PhiGiao"] = "Arrow", ["Feed"] = "Chicken", ["Eat"] = "Eat", ["Sleep"] = "Sleep", ["Collapse"] = "Fall",
    }.ToFrozenDictionary();

    Event evtTimeChange = null!;
    Event<int> evtBuildConstruction = null!, evtBuildDoneConstruction = null!, evtUpgradeConstruction = null!, evtUpgradeDoneConstruction = null!, evtLevelUpHero = null!;
    SOTemperatureSnowStorm _temperatureSnowStorm = null!;
    double _next;

    public override void Enter()
    {
        base.Enter();
        _next = 0;
        Hear(evtTimeChange, GoOn);
        Hear(evtBuildConstruction, Begin);
        Hear(evtUpgradeConstruction, Begin);
        Hear(evtBuildDoneConstruction, Stand);
        Hear(evtUpgradeDoneConstruction, Rise);
        Hear(evtLevelUpHero, Learn);
        Hear<FurnaceType>(EventID.FurnaceChangeState, OnFurnace);
        Hear(EventID.MissionComplete, OnMission);
        Hear(EventID.WorkerSpawn, OnNewcomer);
    }

    /// <summary>Somebody's tool comes down. It is louder the nearer the camera is to him.</summary>
    public void Stroke(string movement, Vector2 at)
    {
        if (Time.Now < _next || Camera.Main is not { } camera || !Strokes.TryGetValue(movement, out var sound)) return;
        var loudness = Work * Math.Clamp(1 - Vector2.Distance(at, camera.Transform.Position.XY()) / camera.Size, 0, 1) * MathF.Min(1, MainCamera.StartSize / camera.Size);
        if (loudness < 0.02f) return;
        _next = Time.Now + Between;
        Audio.Shared.Effects.PlayOnce(Audio.Shared.FindSound(sound), loudness);
    }

    /// <summary>At each minute of the village's clock: after a pause or a change of the settings nobody else begins it again.</summary>
    void GoOn()
    {
        if (_temperatureSnowStorm.Phase >= 0) AudioManager.Instance?.KeepLoopSound("Storm", Storm);
        else if (DataManager.Save.Furnace.State == FurnaceType.Off) AudioManager.Instance?.KeepLoopSound("Wind", Wind);
        else AudioManager.Instance?.KeepLoopSound("Fire", Fire);
    }

    void OnFurnace(FurnaceType state)
    {
        Sound.Play(state == FurnaceType.Off ? "Fire_Off" : "Fire_On");
        GoOn();
    }

    static void Begin(int construction) => Sound.Play("Build");
    static void Stand(int construction) => Sound.Play("Build_Done");
    static void Rise(int construction) => Sound.Play("Upgrade_Tier");
    static void Learn(int hero) => Sound.Play("LevelUp");
    static void OnMission() => Sound.Play("Mission_Done");
    static void OnNewcomer() => Sound.Play("Villager_New");
}
