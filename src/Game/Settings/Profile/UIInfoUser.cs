/// <summary>The pages of the player's picture.</summary>
public enum SettingTabStatus { None = 0, Avatar = 1, AvatarFrame = 2 }

/// <summary>Lets the player choose his picture and its frame.</summary>
public sealed partial class UIInfoUser : UIView
{
    internal UISettingUserInfoNavigation _navigation = null!;
    internal List<UISettingUserInfoTabView> _tabViews = [];

    public override void Show(object? data)
    {
        base.Show(data);
        // Has to come before a page is entered, because Enter reads the selection that Reset
        // forgets. As it happens only here, changing tabs in an open view keeps what was selected
        // on each page.
        foreach (var page in _tabViews) page.Reset();
        _navigation.Init();
        _navigation.Enter();
        _navigation.SetStatus(SettingTabStatus.Avatar);
    }

    public override void Hide()
    {
        _navigation.Exit();
        base.Hide();
    }
}

public sealed class UISettingUserInfoNavigation : TabNavigation<SettingTabStatus, UISettingUserInfoTabView, TabViewData<UISettingUserInfoTabView, UISettingUserInfoButtonDirection>, UISettingUserInfoButtonDirection>;
public sealed class UISettingUserInfoButtonDirection : TabDirection<SettingTabStatus>;

/// <summary>
/// A page with everything of one kind that there is. Whoever taps something sees himself with it; what he has won he can wear.
/// </summary>
public abstract class UISettingUserInfoTabView : TabView<SettingTabStatus>
{
    /// <summary>
    /// Zero can't stand for "nothing selected", as picture 0 and frame 0 are real ids.
    /// </summary>
    const int None = -99;

    protected SOAPIUserUpdateInfo _sOApiUserUpdateInfo = null!;
    protected Event evtUpdateInfoUser = null!;
    internal SceneObject _container = null!, _btnOkey = null!, _inUseObject = null!, _unOwnedObject = null!;
    internal ScrollView _scrollRect = null!;
    internal PlayerPicture _picture = null!;
    internal Label _name = null!, _info = null!;
    /// <summary>
    /// Holds the items that are spawned at the moment, by id: Enter fills it, Exit empties it, and
    /// Select goes through it to move the marks.
    /// </summary>
    readonly Dictionary<int, UIInfoUserItem> _items = [];
    /// <summary>
    /// What the player looks at, which needn't be what he wears. It outlives Exit; Reset sets it
    /// back.
    /// </summary>
    int _select = None;

    protected static LoginSave Login => DataManager.Save.Login;
    protected static SettingSave Setting => DataManager.Save.Setting;

    /// <summary>What the player wears.</summary>
    protected abstract int Worn { get; set; }
    /// <summary>All ids in the order in which they are shown, and whether the player has them.</summary>
    protected abstract IEnumerable<(int Id, bool IsUnlocked)> All { get; }
    /// <summary>
    /// The save's own list and not a copy, so clearing it in Enter changes the save.
    /// </summary>
    protected abstract List<int> Unseen { get; }
    /// <summary>The player's picture with that one.</summary>
    protected abstract (int Avatar, int Frame) With(int id);
    protected abstract string NameOf(int id);
    /// <summary>How one gets it.</summary>
    protected abstract string WayTo(int id);
    /// <summary>What is said of one that the player has.</summary>
    protected virtual string Owned => "";
    protected abstract void Entered();

    public void Reset() => _select = None;

    public override void Enter()
    {
        base.Enter();
        foreach (var (id, isUnlocked) in All)
        {
            var item = Pool.Shared.Spawn(UIInfoUserItem.Template, _container).Get<UIInfoUserItem>()!;
            var (avatar, frame) = With(id);
            // Asks Unseen before it is cleared further down. That way a new one still has its
            // badge during this visit and has lost it by the next.
            item.Set(this, id, avatar, frame, isUnlocked, Unseen.Contains(id));
            _items[id] = item;
        }
        // Comes after the loop, because Select marks the items that the loop has spawned. After a
        // Reset it starts with what is worn.
        Select(_select == None ? Worn : _select);
        _scrollRect.Content!.AnchoredPosition = default;
        if (Unseen.Count > 0)
        {
            Unseen.Clear();
            Setting.Dirty();
        }
        Entered();
    }

    public override void Exit()
    {
        // Items go back to the pool and are forgotten at once; otherwise a later Select would mark
        // objects that may already serve elsewhere.
        foreach (var item in _items.Values) Pool.Shared.Despawn(item.Object);
        _items.Clear();
        base.Exit();
    }

    /// <summary>
    /// Shows an id in the mirror without wearing it; that is left to Confirm. Called by a tap on an
    /// item, by Enter and after Confirm.
    /// </summary>
    internal void Select(int id)
    {
        _select = id;
        foreach (var (other, item) in _items) item.Mark(other == id, other == Worn);
        // An id that All doesn't list counts as locked.
        var (isWorn, isUnlocked) = (id == Worn, All.Any(one => one.Id == id && one.IsUnlocked));
        var (avatar, frame) = With(id);
        _picture.Set(avatar, frame);
        _name.Text = NameOf(id);
        // Of button, "worn" and "locked" exactly one is active. Being worn goes first: what is
        // worn shows as worn even if it isn't unlocked.
        _btnOkey.Active = !isWorn && isUnlocked;
        _inUseObject.Active = isWorn;
        _unOwnedObject.Active = !isWorn && !isUnlocked;
        _info.Text = isWorn || isUnlocked ? Owned : WayTo(id);
    }

    /// <summary>Worn at once; others see it when the server has heard of it.</summary>
    internal async void Confirm()
    {
        // Kept in a local, since the player can tap something else while the answer is awaited.
        var id = _select;
        if (id == Worn) return;
        // Set before the request, whose arguments are read from Login and so already hold a new
        // picture. A failed answer shows an error and doesn't take the choice back, which is why
        // the event is raised in both cases.
        Worn = id;
        var response = await UIWaiting.While(_sOApiUserUpdateInfo.UpdateInfoUser(Login.Avatar, Login.Name));
        if (response.IsSucceeded) UIToast.Say("Success");
        else GameScene.Instance?.View<UIToast>()?.ShowError(response.ResponseCode);
        evtUpdateInfoUser.Raise();
        // The page may have been left during the wait, and then there are no items to mark.
        if (Object.Active) Select(id);
    }
}

public sealed class UISettingUserInfoAvatarNavigation : UISettingUserInfoTabView
{
    /// <summary>
    /// Has to equal SettingSave.GetSkinIndex(0, 0), where the ids of outfits begin.
    /// </summary>
    const int FirstSkin = 1000;

    Event _evtEnterSettingAvatar = null!;

    protected override int Worn { get => Login.Avatar; set => Login.SetAvatar(value); }
    protected override List<int> Unseen => Setting.NewAvatar;

    /// <summary>
    /// Pictures without a sprite are left out. False sorts before true, so picture 0 leads, then
    /// come unlocked before locked, plain ones before outfits, and lower ids first. With 3 locked
    /// and 0, 1, 5 and 1001 unlocked that gives 0, 1, 5, 1001, 3.
    /// </summary>
    protected override IEnumerable<(int Id, bool IsUnlocked)> All => Setting.Avatar.Where(avatar => Sprites.Find(PlayerPicture.SpriteOf(avatar.Key)) is not null)
        .OrderBy(avatar => avatar.Key != 0).ThenBy(avatar => !avatar.Value).ThenBy(avatar => avatar.Key >= FirstSkin).ThenBy(avatar => avatar.Key).Select(avatar => (avatar.Key, avatar.Value));

    protected override (int Avatar, int Frame) With(int id) => (id, Login.Frame);
    protected override void Entered() => _evtEnterSettingAvatar.Raise();
    protected override string WayTo(int id) => Localisation.Get("Unlock x", NameOf(id));

    /// <summary>
    /// Goes by the ranges of SettingSave: 0 and 1 are the default pictures, 2 is hero 0, and 1102
    /// is hero 1 in outfit 1, as 102 = 1 * 101 + 1. An outfit that the table doesn't know gets the
    /// hero's name alone.
    /// </summary>
    protected override string NameOf(int id)
    {
        if (id < SettingSave.GetHeroId(0)) return Localisation.Get(id == 1 ? "Setting/Name_Avatar_Default_Female" : "Setting/Name_Avatar_Default_Male");
        if (id < FirstSkin) return Localisation.Get($"Hero_Name/{id - SettingSave.GetHeroId(0)}");
        var (hero, skin) = SettingSave.ExtractHeroAndSkin(id);
        var name = Localisation.Get($"Hero_Name/{hero}");
        return DataManager.Base.SkinHero.GetSkinHero(hero, skin, out var outfit) ? Localisation.Get("Skin_Name/" + outfit!.SkinName, name) : name;
    }
}

public sealed class UISettingUserInfoFrameNavigation : UISettingUserInfoTabView
{
    Event _evtEnterSettingFrame = null!;

    protected override int Worn { get => Login.Frame; set => Login.SetFrame(value); }
    protected override List<int> Unseen => Setting.NewFrame;
    /// <summary>
    /// Frames keep the order of the save's dictionary, and one without a sprite is listed all the
    /// same.
    /// </summary>
    protected override IEnumerable<(int Id, bool IsUnlocked)> All => Setting.Frame.Select(frame => (frame.Key, frame.Value));
    protected override (int Avatar, int Frame) With(int id) => (Login.Avatar, id);
    protected override void Entered() => _evtEnterSettingFrame.Raise();
    protected override string NameOf(int id) => Localisation.Get($"Setting/Frame_Avatar_{id}");
    protected override string Owned => Localisation.Get("Setting/Unower");
    /// <summary>
    /// A frame that is missing from the table or names no place gets an empty text.
    /// </summary>
    protected override string WayTo(int id) => DataManager.Base.FrameAvatar.Dictionary.GetValueOrDefault(id) is { PlaceOfReceipt.Length: > 0 } frame
        ? Localisation.Get("Setting/" + frame.PlaceOfReceipt) : "";
}

/// <summary>One picture or frame to choose.</summary>
public sealed class UIInfoUserItem : MonoEntity
{
    /// <summary>
    /// As large as a cell of the grid in UIInfoUser.Page.
    /// </summary>
    const float Size = 176;

    /// <summary>
    /// Built once and used again for other ids: the click is tied to the item, and Set tells it
    /// which page and id it stands for.
    /// </summary>
    internal static readonly Template Template = new("UI/Profile/Item", static () =>
    {
        var item = new UIInfoUserItem();
        return new SceneObject("Item").Size(Size, Size).With(item, new Image { Color = Color.Clear }, new Button { Clicked = item.OnClick }).With(
            Ui.Picture("Kit/Glow").Fill(-14, -14, -14, -14).Keep(out item._objSelect),
            PlayerPicture.Build(Size, out item._picture).At(Align.MiddleCenter),
            Ui.Picture("Sign/Lock").Size(60, 60).At(Align.MiddleCenter).Keep(out item._objLock),
            Ui.Picture("Kit/Badge_Green").Size(48, 48).With(Ui.Picture("Sign/Check").Size(34, 34).At(Align.MiddleCenter, 0, 2)).At(Align.LowerRight, -4, 4).Keep(out item._objSelected),
            Kit.Badge().Keep(out item._notiObject));
    });

    SceneObject _objLock = null!, _objSelect = null!, _objSelected = null!, _notiObject = null!;
    PlayerPicture _picture = null!;
    UISettingUserInfoTabView? _page;
    int _index;

    /// <summary>
    /// Leaves glow and check mark as they were; the Select at the end of Enter puts them right
    /// through Mark.
    /// </summary>
    internal void Set(UISettingUserInfoTabView page, int id, int avatar, int frame, bool isUnlocked, bool isNew)
    {
        (_page, _index) = (page, id);
        _picture.Set(avatar, frame);
        _objLock.Active = !isUnlocked;
        _notiObject.Active = isNew;
        // Written in both cases, because an item from the pool may still be tinted from its last
        // use.
        _picture._avatar.Color = isUnlocked ? Color.White : Color.Hex("#8A93B8");
    }

    internal void Mark(bool isSelecting, bool isSelected) => (_objSelect.Active, _objSelected.Active) = (isSelecting, isSelected);

    void OnClick()
    {
        _page!.Select(_index);
        // Hides just the badge; the save's list was emptied when the page was entered.
        _notiObject.Active = false;
    }
}
