namespace Brindlemoor.Game;

/// <summary>Says what the last change of heroes did to the bonus of their folks: a stronger hero can make his team weaker.</summary>
public sealed class FolkNews : MonoEntity
{
    static readonly Color Gained = Color.Hex("#9BF58A"), Lost = Color.Hex("#FF9C8F");

    Label _text = null!;
    SceneObject _plate = null!;
    SOBattleBonusStat _soBattleBonusStat = null!;
    Event _evtBattleStart = null!;
    /// <summary>What the last whole team had.</summary>
    float? _bonus;
    bool _hasChanged = true;

    static BattleLocationSave Team => DataManager.Save.BattleLocation;

    public static SceneObject Build()
    {
        var news = new FolkNews();
        return new SceneObject("FolkNews").Size(10, 10).With(news).With(
            Ui.Still("Kit/Counter", "Says").Size(600, 60).Keep(out news._plate)
                .With(Ui.Text("", 34).Keep(out news._text).Set<Label>(static text => text.MinSize = 24).Fill(24, 4, 24, 6)).At(Align.UpperCenter));
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        _plate.Active = false;
        Hear<ChangeHeroLocationData>(EventID.AddHeroLocation, OnChange);
        Hear<ChangeHeroLocationData>(EventID.RemoveHeroLocation, OnChange);
        Hear(_evtBattleStart, () => _plate.Active = false);
    }

    /// <summary>Two who change places are seen when both stand again.</summary>
    protected override void OnFrame()
    {
        base.OnFrame();
        if (!_hasChanged) return;
        _hasChanged = false;
        _plate.Active = false;
        // Until his place is taken nobody has decided anything.
        if (!Team.IsMaxSlot) return;
        var bonus = _soBattleBonusStat.OfLineup(Team.GetAllSelect.ConvertAll(static place => place.HeroId), true).Damage;
        if (_bonus is { } before && before != bonus) Tell(bonus - before);
        _bonus = bonus;
    }

    void Tell(float change)
    {
        _plate.Active = true;
        _text.Text = Localisation.Get(change > 0 ? "Battle/FolkGained" : "Battle/FolkLost", MathF.Round(Math.Abs(change) * 100));
        _text.Color = change > 0 ? Gained : Lost;
    }

    void OnChange(ChangeHeroLocationData change) => _hasChanged = true;
}
