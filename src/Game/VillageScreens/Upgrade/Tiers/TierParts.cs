/*
 * Builds the plates for prices and waiting, and the countdown with its two buttons. The
 * countdown's builders are handed a progress engine that already exists and write the labels,
 * images and buttons they make into its fields, so the tree has to stand before the engine runs
 * Prepare or Tick. Progress and ProgressInColumn share Bar and Ways and differ in how they place
 * them. Ways also leaves a callback in _arrange, through which Tick later rearranges the two
 * buttons.
 */
namespace Brindlemoor.Game;

/// <summary>What blocks about prices and waiting are made of.</summary>
static class TierParts
{
    /// <summary>
    /// Both ways at full width take 270 + 12 + 270 = 552 in a column, which fits the 572 that
    /// TierLayout hands to ProgressInColumn.
    /// </summary>
    const float Way = 270, Aside = 136;

    public static readonly Template Material = new("UI/Construction/RequireMaterial", static () => PriceParts.Named(out _, 228)),
        TallMaterial = new("UI/Construction/RequireTallMaterial", static () => PriceParts.Tall(out _)),
        Time = new("UI/Construction/RequireTime", static () => PriceParts.Require(out UIRequireTime _, 228)),
        Unlock = new("UI/Construction/Unlock", static () =>
        {
            // Made first because the calls below write into its fields; it joins the tree only
            // with the root object at the end.
            var unlock = new UIConstructionUnlock();
            var house = Ui.Picture("ConstructionIcon/WoodCutter", "House").Set<Image>(look => (look.KeepsAspect, look.CutsShadow, unlock._house) = (true, true, look))
                .With(unlock._iconConstruction = new UIIconConstruction(), new Button { Feedback = Feedback.Scale }).With(
                Ui.Picture("Kit/Badge_Green", "Up").Size(44, 44).With(Ui.Picture("Sign/Up").Size(28, 28).At(Align.MiddleCenter)).Keep(out unlock.objUp).At(Align.UpperRight),
                Ui.Picture("Kit/Badge_Green", "New").Size(100, 42)
                    .With(Ui.Text("", 28).Set<Label>(static text => text.MinSize = 20).Keep(out unlock.txtNew).Fill(6, 3, 6, 2))
                    .Keep(out unlock.objNew).At(Align.UpperRight));
            var name = Ui.Text("", 30, ink: true).Set<Label>(static text => (text.Wrap, text.MinSize) = (true, 24)).Keep(out unlock._txtName);
            return new SceneObject("Opens").Room(150, UIConstructionUnlock.High).With(unlock).With(house, name);
        });

    /// <summary>How long it still takes, and the two ways to be done sooner.</summary>
    public static SceneObject Progress(UIProgressTimeFinishNow progress) =>
        new SceneObject("Progress").With(progress).With(Bar(progress).Stretch(Align.UpperCenter, 44), Ui.Row(14, Ways(progress)).At(Align.LowerCenter));

    /// <summary>The same beside a picture, as high as the price and the button that stood there. Where the block has moved down meanwhile, the bar comes first.</summary>
    public static SceneObject ProgressInColumn(UIProgressTimeFinishNow progress, float width, bool isBarFirst = false)
    {
        var (ways, time) = (Ui.Row(12, Ways(progress)), new SceneObject("Time").Room(width, Begun).With(Bar(progress).At(Align.MiddleCenter).Size(width, 60)));
        return new SceneObject("Progress").With(progress, new ColumnLayout { Spacing = 18, Align = Align.UpperCenter }).With(isBarFirst ? [time, ways] : [ways, time]);
    }

    /// <summary>As high as the button that began it: nothing that costs gems comes to lie below the finger.</summary>
    const float Begun = 144;

    static SceneObject Bar(UIProgressTimeFinishNow progress) => Ui.Bar("Green", 300).Keep(out progress.imgValue).With(Ui.Text("", 28).Keep(out progress.txtValue).Fill(0, 3));

    static SceneObject[] Ways(UIProgressTimeFinishNow progress)
    {
        var finish = PriceParts.Button("Blue", out progress._buttonConsumeMaterial, out var text, Way);
        // The label handed out with the button is switched off; the term made next goes to index 0
        // of the button's column instead.
        text.Object.Active = false;
        var word = Ui.Term("Finish now", 30);
        finish.GetInChildren<ColumnLayout>()!.Spacing = -8;
        finish.GetInChildren<ColumnLayout>()!.Object.With(word);
        word.SiblingIndex = 0;
        finish.Room();
        var (ticket, gems) = (Ticket(out progress._buttonConsumeTimeTicket), progress._buttonConsumeMaterial);
        // Tick calls this when its answer changes, and on the first look, since _isAside starts as
        // null. If a ticket is worth 60 minutes, 45 are left and the player owns one, gems shrink
        // from 270 to 136, lose their word and move behind the ticket. The LayoutElement must
        // exist by then, or setting the width fails on null.
        progress._arrange = isAside =>
        {
            word.Active = !isAside;
            finish.Get<LayoutElement>()!.PreferredWidth = isAside ? Aside : Way;
            gems._spActive = Sprites.Find(isAside ? "Kit/Button_Pale" : "Kit/Button_Blue");
            gems.SetUICondition();
            finish.SiblingIndex = isAside ? 1 : 0;
        };
        return [finish, ticket];
    }

    static SceneObject Ticket(out UIButtonConsumeTimeTicket button)
    {
        var ticket = new UITimeTicketItem { type = LootType.TimeTicket };
        // A lambda may not capture an out parameter, so made holds the same button for the lambdas
        // that fill _txtOwned and _imgButton.
        var made = button = new UIButtonConsumeTimeTicket { _uiLootItem = ticket, _spActive = Sprites.Find("Kit/Button_Green"), _spInActive = Sprites.Find("Kit/Button_Disabled") };
        // The ticket item sits on the button's face because Tick looks it up among the button's
        // children.
        var face = Ui.Row(8, PanelParts.Icon("TimeTicket/0", 56),
            Ui.Column(-8, Ui.Text("", 30).Set<Label>(text => ticket._txtConfig = text), Ui.Text("", 26).Set<Label>(text => made._txtOwned = text))).With(ticket)
            .At(Align.MiddleCenter, 0, 6);
        return Ui.Button("Green", face, null, Way).With(button).Set<Image>(image => made._imgButton = image);
    }
}
