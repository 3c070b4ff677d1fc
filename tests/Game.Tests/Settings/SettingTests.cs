/*
 * Leads a village through its settings, help and account pages, mostly by the taps a player would
 * make, then looks at the saved data, the open views and the text on them. Most tests first let
 * six seconds pass for the camera's opening, and a short run after each step gives the views
 * frames to react before anything is checked.
 */
namespace Brindlemoor.Game.Tests;

[Collection("Game")]
public class SettingTests
{
    [Fact]
    public void Switches_act_at_once_and_are_remembered()
    {
        using var village = new Village();
        // The camera shows the village first.
        village.Run.Run(6);
        village.Run.Tap("UIButtonMore");
        village.Run.Tap("UIButtonSetting");
        village.Run.Run(0.5);
        var settings = village.Run.Find<UISetting>()!;
        Assert.True(settings.IsShow);
        var units = 0;
        // Counts how often the change is announced, so that a tap without a change can be told
        // from a real one.
        Assets.Get<Event>("evtTempMeasureUnitChanged").AddListener(() => units++);

        Tap<UISettingSound>(village);
        Assert.True(DataManager.Save.Audio.SoundMute);
        Assert.False(Audio.Shared.Effects.Enabled);
        Tap<UISettingFullScreen>(village);
        Assert.True(FullScreen.IsOn);
        Assert.Equal(TempMeasureUnit.Celsius, DataManager.Save.Temperature.TempMeasureUnit);
        village.Run.Tap("°C");
        village.Run.Run(0.1);
        // Celsius was chosen already, so this tap announces nothing; only the one on Fahrenheit
        // brings the count to 1.
        Assert.Equal(0, units);
        village.Run.Tap("°F");
        village.Run.Run(0.1);
        Assert.Equal((1, TempMeasureUnit.Fahrenheit), (units, DataManager.Save.Temperature.TempMeasureUnit));

        village.Run.Run(1);
        village.Restart();
        Assert.True(DataManager.Save.Audio.SoundMute);
        Assert.Equal(TempMeasureUnit.Fahrenheit, DataManager.Save.Temperature.TempMeasureUnit);
        // The saved switch must also be applied to the sound at the start, not just be read back.
        Assert.False(Audio.Shared.Effects.Enabled);
    }

    [Fact]
    public void Help_leads_from_a_cold_village_to_its_furnace()
    {
        using var village = new LivingVillage(2);
        village.Run.Run(6);
        GameScene.Instance!.Show<UIHelp>();
        village.Run.Run(0.5);
        village.Run.Tap("Go to the Furnace");
        village.Run.Run(2);
        Assert.False(GameScene.Instance.IsShow<UIHelp>());
        // The tap closes the help and opens the upgrade view, which must already have the furnace
        // as its construction.
        Assert.Equal(ConstructionType.Furnace, GameScene.Instance.View<UIUpgradeConstruction>()!.Construction.Entity.Type);
    }

    [Fact]
    public void The_end_of_an_account_is_one_tap_away_from_what_is_said_about_the_game()
    {
        using var village = new Village();
        village.Run.Run(6);
        GameScene.Instance!.Show<UIMoreInfo>();
        village.Run.Run(0.5);
        village.Run.Tap("Delete");
        Assert.True(GameScene.Instance.IsShow<UIDeleteAccount>());
    }

    [Fact]
    public void A_first_visit_to_the_players_page_pays_once()
    {
        // Set before the village is built. The chat's row is then there, while the one for the fan
        // page is not.
        CommunitySettings.Instance = new CommunitySettings { Chat = "https://example.org/" };
        using var village = new Village();
        village.Run.Run(6);
        // Takes away the mark of an earlier visit, so that the first click below counts as the
        // first.
        DataManager.Save.Tutorial.Complete.Remove(Lesson.CommunityChat);
        village.Run.Tap("UIButtonMore");
        village.Run.Tap("UIButtonSetting");
        village.Run.Run(0.5);
        Assert.Null(village.Run.Find<UIJoinFanpage>());

        // This is the living entry and not a copy, so its Value follows the payment; the amount
        // before is kept apart.
        var gems = DataManager.Save.MaterialInventory.GetMaterial(MaterialType.Gem);
        var before = gems.Value;
        for (var i = 0; i < 2; i++)
        {
            village.Run.Find<UIJoinDiscord>()!.OnClick();
            village.Run.Run(4);
            // Both rounds expect the same sum: the first click adds 20, the second adds nothing.
            Assert.Equal(before + 20, gems.Value);
        }
        Assert.Empty(village.Run.Errors);
    }

    [Fact]
    public void A_new_name_is_confirmed_and_shown_as_it_was_typed()
    {
        using var village = new Village(isOnline: true);
        village.Run.Run(6);
        GameScene.Instance!.Show<UISetting>();
        GameScene.Instance.Show<UISettingRename>();
        village.Run.Run(0.5);
        // The field already holds "You" and the typing goes to its end, which gives "You<b>3".
        Input.Push(InputEvent.Type("<b>3"));
        village.Run.Frame();
        village.Run.Tap("Save");
        village.Run.RunUntil(static () => !GameScene.Instance.IsShow<UISettingRename>(), 5);
        Assert.Equal("You<b>3", DataManager.Save.Login.Name);
        // Compares what the layout really shows. If the name were read as markup, the tag would be
        // missing here.
        Assert.Equal("You<b>3", village.Run.Find<UISettingInfoUser>()!.txtName.Layout.ShownText);
        Assert.Contains(Scenes.FindAll<UIToastItem>(), static toast => toast.txtContent.Text == "Success");
    }

    [Fact]
    public void A_frame_says_whether_it_is_there_to_wear_or_where_it_is_to_be_had()
    {
        using var village = new Village();
        village.Run.Run(6);
        GameScene.Instance!.Show<UIInfoUser>();
        village.Run.Run(0.5);
        var frames = GameScene.Instance.View<UIInfoUser>()!._tabViews.OfType<UISettingUserInfoFrameNavigation>().Single();
        GameScene.Instance.View<UIInfoUser>()!._navigation.SetStatus(SettingTabStatus.AvatarFrame);
        Assert.Equal(Localisation.Get("Setting/Unower"), frames._info.Text);
        frames.Select(1);
        // Choosing the frame replaces the general line with the one that says where it comes from.
        // Both are fetched from the table, so the test doesn't depend on their wording.
        Assert.Equal(Localisation.Get("Setting/FromDaily"), frames._info.Text);
    }

    [Fact]
    public void Only_languages_that_the_table_names_are_offered()
    {
        using var village = new Village();
        Assert.All(Localisation.Languages, static language => Assert.NotNull(UILanguage.NameOf(language)));
        // A language without a name in the table gives null and no exception, which is what the
        // check above relies on.
        Assert.Null(UILanguage.NameOf(new Language("Klingon", "tlh", "Latn")));
    }

    /// <summary>Touches the control of a row.</summary>
    static void Tap<T>(Village village) where T : UISettingItem
    {
        // Finds the row by its type and taps the middle of the first control in it, turned into
        // world coordinates. The short run afterwards lets the tap take effect before the caller
        // checks.
        var control = village.Run.Find<T>()!.GetInChildren<Control>()!.Object.Rect;
        village.Run.Tap(control.ToWorld(control.Rect.Center));
        village.Run.Run(0.1);
    }
}
