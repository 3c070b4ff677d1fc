/*
 * Offers the waiting elixir on a hero's page as a button that claims it. Enter hears claims, the
 * product cache and material changes, and these lead to Render, which asks IsWanted anew and
 * switches the button with its amount. The base class adds the hero's own changes, and Build ties
 * the button to SOIdleClaim.
 */
namespace Brindlemoor.Game;

/// <summary>What waits in the Elixir Jar, where it is wanted: while the next level lacks elixir, or the jar holds as much as the player has.</summary>
public sealed class UIHeroJar : UIHeroPart
{
    const float Width = 262;

    Event _evtIdleClaim = null!, _evtIdleCacheProduct = null!;
    internal SceneObject _way = null!;
    Label _amount = null!;

    /// <summary>
    /// Parts of a unit don't count, so 0.9 hides the button. If the price is already met, 120
    /// waiting shows it to a player with 100 and hides it from one with 500.
    /// </summary>
    bool IsWanted => DataManager.Save.Tutorial.Has(Lesson.LampSweats) && Math.Floor(SOIdleClaim.Waiting) is > 0 and var waiting && Save is { IsCollected: true, IsReachedLevelCapacity: false }
        && Hero.GetLevelUpMatsReq() is [{ Type: MaterialType.YellowStar } price, ..] && (!price.IsEnough() || waiting >= price.Save.Value);

    public override void Enter()
    {
        base.Enter();
        Hear(_evtIdleClaim, Render);
        Hear(_evtIdleCacheProduct, Render);
        Hear<MaterialType>(EventID.MaterialChange, OnMaterialChange);
    }

    protected override void Render()
    {
        _way.Active = IsWanted;
        if (_way.Active) _amount.Text = Localisation.Get("Elixir/Take", Math.Floor(SOIdleClaim.Waiting).Show());
    }

    void OnMaterialChange(MaterialType type)
    {
        if (type == MaterialType.YellowStar) Render();
    }

    internal static SceneObject Build()
    {
        var jar = new UIHeroJar();
        var content = Ui.Box("Words").With(
            Ui.Still("Shop/Jar").Size(76, 76).At(Align.MiddleLeft, 12, 5).With(Ui.Still("Shop/JarElixir").Fill()),
            Ui.Text("", 40).Set<Label>(static text => (text.MinSize, text.Align) = (26, TextAlign.Start)).Keep(out jar._amount).Fill(94, 42, 12, 6),
            Ui.Term("Elixir/Button", 27).Set<Label>(static text => (text.MinSize, text.Align) = (20, TextAlign.Start)).Fill(94, 14, 12, 52));
        // The button is a child of the object that carries the part, so hiding it doesn't switch
        // the part off.
        return new SceneObject("Jar").Size(10, 10).With(jar)
            .With(Ui.Button("Green", content, static () => Assets.Get<SOIdleClaim>().Claim(), Width).Named("ElixirJar").Keep(out jar._way).At(Align.MiddleCenter));
    }
}
