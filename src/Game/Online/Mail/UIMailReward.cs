/// <summary>The mailbox.</summary>
public sealed partial class UIMailReward : UIView
{
    SOMailReward _soMailReward = null!;
    SOMailRewardRead _mailRewardRead = null!;
    SOMailRewardClaimAll _soMailRewardClaimAll = null!;
    SOMailRewardDeleteAll _soMailRewardDeleteAll = null!;
    Event _evtMailRewardRefresh = null!;
    internal ListView _scrollView = null!;
    internal UIMailRewardItem _letter = null!;
    internal SceneObject _objEmpty = null!;
    internal Image _claimAll = null!, _deleteAll = null!;
    internal RectTransform _window = null!;

    public override void Show(object? data)
    {
        base.Show(data);
        _soMailReward.Refresh();
        SetUI();
        _scrollView.ScrollTo(0);
        Hear(_evtMailRewardRefresh, SetUI);
    }

    // While rewards are shown one after the other, the mailbox waits for the last.
    public override void Hide()
    {
        if (!_soMailRewardClaimAll.IsBusy) base.Hide();
    }

    void SetUI()
    {
        var count = _soMailReward.Items.Count;
        // It lies open before the player.
        if (count == 1) _mailRewardRead.Read(_soMailReward.Items[0].Id);
        _objEmpty.Active = count == 0;
        // A single letter lies open, and its list sleeps.
        var isOne = count == 1;
        (_letter.Object.Active, _scrollView.Object.Active) = (isOne, !isOne);
        if (isOne) _letter.OnUpdateItem(0);
        ShowDeeds(isOne);
        _window.Size = new(Width, Math.Clamp(144 + Foot + (isOne ? Open + Gap : count * (RowHeight + Gap)), Lowest, Highest));
        _scrollView.Refresh(isOne ? 0 : count);
    }

    /// <summary>A tap on a grey one says what is missing. To a single letter there is one thing to do.</summary>
    void ShowDeeds(bool isOne)
    {
        var (canClaim, canDelete) = (SOMailRewardClaimAll.CanClaimAll, SOMailRewardDeleteAll.CanDeleteAll);
        (_claimAll.IsGrey, _deleteAll.IsGrey) = (!canClaim, !canDelete);
        (_claimAll.Object.Active, _deleteAll.Object.Active) = (!isOne || canClaim, !isOne || canDelete);
        _claimAll.Object.GetInChildren<LocalisedLabel>(true)!.Key = isOne ? "Mail/Claim" : "Mail/ClaimAll";
        _claimAll.Object.At(isOne ? Align.LowerCenter : Align.LowerRight, isOne ? 0 : -40, 14);
        _deleteAll.Object.At(isOne ? Align.LowerCenter : Align.LowerLeft, isOne ? 0 : 40, 14);
    }

    void ClaimAll()
    {
        if (!SOMailRewardClaimAll.CanClaimAll)
        {
            UIToast.Say("Mail/No mail to claim");
            return;
        }
        _soMailRewardClaimAll.ClaimAll();
    }

    void DeleteAll()
    {
        if (SOMailRewardDeleteAll.CanDeleteAll) _soMailRewardDeleteAll.DeleteAll();
        else UIToast.Say("Mail/No mail to delete");
    }
}

/// <summary>A mail in the list.</summary>
public sealed class UIMailRewardItem : MonoEntity, IListRow
{
    SOMailReward _soMailReward = null!;
    internal Label _txtTitle = null!, _txtLine = null!, _txtDate = null!, _txtTag = null!;
    /// <summary>All of it can be read here.</summary>
    internal bool _isOpen;
    /// <summary>What has been taken out of a letter is shown so pale.</summary>
    const float Emptied = 0.45f;
    /// <summary>A word to be kept is as red as the seal.</summary>
    const string Sealed = "#B23142";
    internal readonly CanvasGroup _gift = new();
    internal Label _txtFrom = null!;
    internal SceneObject _traveller = null!;
    internal UIGiftWord _code = null!;
    internal Image _ground = null!, _icon = null!, _sender = null!;
    internal SceneObject _objTag = null!, _objReceived = null!;
    internal UIReward _uiReward = null!;
    readonly TickData _tick = new(Segment.Update, 60);
    int _index = -1;
    MailRewardItemSave? _itemSave;

    public int GetIndex() => _index;

    public void OnUpdateItem(int index)
    {
        _index = index;
        if (index >= _soMailReward.Items.Count) return;
        _itemSave = _soMailReward.Items[index];
        _txtTitle.Text = _itemSave.Title ?? "";
        var sender = SenderOf(_itemSave);
        _txtFrom.Text = Localisation.Get(HeroOf(sender) is { } name ? $"Hero_Name/{name}" : "Mail/Traveller");
        _gift.Alpha = _itemSave.Claimed ? Emptied : 1;
        _txtLine.Text = _isOpen ? _itemSave.Content ?? "" : FirstLine(_itemSave.Content ?? "");
        if (_isOpen) Sign(sender);
        else
        {
            _ground.Sprite = Sprites.Find(_itemSave.CanDelete ? "Kit/Well" : "Kit/Well_Gift");
            _icon.Sprite = Sprites.Find(_itemSave.Read ? "Mail/Opened" : "Mail/Sealed");
            _sender.Sprite = Sprites.Find(sender);
        }
        if (_itemSave.HasReward) _uiReward.Set(_itemSave.Loot!);
        else _uiReward.Clear();
        _objReceived.Active = _itemSave.Claimed;
        _txtTag.Text = Constant.GetTag(_itemSave);
        _objTag.Active = _txtTag.Text.Length > 0;
        _tick.Action = () => _txtDate.Text = (DateTimeManager.NowUtc - _itemSave.CreatedAt).ShowAgo();
        _tick.Action();
        _tick.UnRegister();
        _tick.Register();
    }

    /// <summary>The open letter has room for a whole picture of whoever writes, and for the word that he gives away.</summary>
    void Sign(string sender)
    {
        var letter = _itemSave!.Content ?? "";
        _code.Find(letter);
        if (UIGiftWord.In(letter) is { } word) _txtLine.Text = letter.Replace(word, $"<color={Sealed}>{word}</color>", StringComparison.Ordinal);
        // First the gift that lies in the letter, then the one that it tells of.
        _code.Object.Active = _code.IsThere && !_itemSave.CanClaim;
        var hero = HeroOf(sender);
        (_sender.Object.Active, _traveller.Active) = (hero is not null, hero is null);
        if (hero is not null) _sender.Sprite = Sprites.Find("HeroBust", hero);
    }

    static string? HeroOf(string sender) => sender.StartsWith("Hero/", StringComparison.Ordinal) ? sender[5..] : null;

    internal void OnClick() => GameScene.Instance?.Show<UIInfoMailReward>(_itemSave);

    /// <summary>A letter closes with the hero who sends something. The others are from people along the road.</summary>
    internal static string SenderOf(MailRewardItemSave mail)
    {
        var (sender, last) = ("Head/Traveller", -1);
        foreach (var hero in DataManager.Save.HeroNormal.Dictionary.Keys)
            if (mail.Content?.LastIndexOf(Localisation.Get($"Hero_Name/{hero}"), StringComparison.Ordinal) is { } place && place > last) (sender, last) = ($"Hero/{hero}", place);
        return sender;
    }

    /// <summary>As much as has room beside the letter: whole sentences, or else whole words, unless there is only one.</summary>
    internal static string FirstLine(string content)
    {
        const int most = 84, least = 40;
        var line = content.Split('\n')[0];
        if (line.Length <= most) return line;
        if (line.LastIndexOf(". ", most, StringComparison.Ordinal) is >= least and var stop) return line[..(stop + 1)];
        var end = line.LastIndexOf(' ', most);
        return line[..(end > 0 ? end : most)] + " ...";
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        _tick.UnRegister();
    }
}

/// <summary>Leads to the mailbox. Its dot says that something in it waits.</summary>
public sealed class UIButtonMailReward : UIButtonItem
{
    public static UIButtonItem Build()
    {
        var button = new UIButtonMailReward();
        Kit.Side(button, "Sign/Mail", "Mail/Title").Object.Badged(Badges.Mail);
        return button;
    }

    public override void OnClick() => GameScene.Instance?.Show<UIMailReward>();
}
