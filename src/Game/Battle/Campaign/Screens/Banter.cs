using Brindlemoor.Game.Battle;

namespace Brindlemoor.Game;

/// <summary>What one of those who wait for a fight has to say. He stands in front, nearest to whoever looks.</summary>
sealed class Banter : MonoEntity
{
    const int Front = 1;
    /// <summary>Everybody has one line, and speaks before one fight of so many.</summary>
    const int Pause = 6;

    Label _words = null!;
    Event _evtBattleNextSuccess = null!, _evtBattleRetry = null!;
    bool _hasChanged;

    /// <summary>Between both sides, its tail beside his head.</summary>
    public static SceneObject Build()
    {
        var banter = new Banter();
        return Ui.Still("Kit/Speech", "Says").Size(470, 150).With(banter).With(
            Ui.Text("", 42, ink: true).Keep(out banter._words).Set<Label>(static text => (text.Wrap, text.MinSize) = (true, 30)).Fill(28, 16, 28, 16),
            Ui.Still("Kit/Speech_Tail").At(Align.LowerLeft, 40, -22)).At(Align.MiddleCenter, -36, 62);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Hear<ChangeHeroLocationData>(EventID.AddHeroLocation, _ => _hasChanged = true);
        Hear<ChangeHeroLocationData>(EventID.RemoveHeroLocation, _ => _hasChanged = true);
        Hear(_evtBattleNextSuccess, () => _hasChanged = true);
        Hear(_evtBattleRetry, () => _hasChanged = true);
        Speak();
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        if (_hasChanged) Speak();
    }

    static LocationItemSave Speaker => DataManager.Save.BattleLocation.Location[Front];

    /// <summary>A boss is announced where he would speak, and a lesson has words of its own.</summary>
    public static bool IsHeard => Speaker.HasHero && DataManager.Save.BattleMap is { Defeats: 0, Level: var fight } && fight % Pause == Speaker.HeroId % Pause
        && DataManager.Base.BattleMap.Level is { EnemyType: not EnemyType.Boss } and not { MapId: 0, Level: < 2 };

    void Speak()
    {
        _hasChanged = false;
        Transform.LocalScale = IsHeard ? Vector3.One : Vector3.Zero;
        if (IsHeard) _words.Text = Localisation.Get($"Hero_Desc/{Speaker.HeroId}");
    }
}
