namespace Brindlemoor.Game;

/// <summary>The player's mailbox. It comes before whoever sends mail.</summary>
public sealed class SOMailRewardManager : SOManager;

/// <summary>Fetches new mail, and takes in what the game itself sends.</summary>
public sealed class SOMailRewardFindNew : SOEntity
{
    static readonly RunStatic<SOMailRewardFindNew?> Current = new();

    SOAPIUserUpdateInfo _soApiUserUpdateInfo = null!;
    Event _evtMailRewardNew = null!;

    public static SOMailRewardFindNew? Instance => Current.Value;

    public override void Init()
    {
        base.Init();
        Current.Value = this;
        // Who wasn't known when the village opened may be by now.
        Hear(EventID.APILoginSuccess, Request);
    }

    public override void Enter()
    {
        base.Enter();
        Request();
    }

    public override void Exit()
    {
        base.Exit();
        Current.Value = null;
    }

    /// <summary>Stores what is new and does at once what support asks for.</summary>
    public void Receive(IReadOnlyCollection<MailRewardItemSave> records)
    {
        var save = DataManager.Save.MailReward;
        var added = save.Cache(records);
        if (added.Count == 0) return;
        _evtMailRewardNew.Raise();
        foreach (var id in added) Act(save.Items[id]);
    }

    async void Request()
    {
        var login = DataManager.Save.Login;
        await SOMailRewardDeleteAll.Send();
        var response = await new ApiRequest<ListResponse<MailRewardItemSave>>(WebRequestMethod.Get, $"/mail/find-new/{login.Id}").Send();
        if (!response.IsSucceeded || Current.Value != this) return;
        foreach (var mail in response.Items.Where(mail => mail.Source is null or "" or "None")) mail.Source = "Server";
        // What the player threw away comes again until the server has heard of it.
        Receive([.. response.Items.Where(mail => !DataManager.Save.MailReward.Deleted.Contains(mail.Id))]);
    }

    void Act(MailRewardItemSave mail)
    {
        if (mail.Attach?.Data is GrantingData granting) DataManager.Save.Granting.Update(granting);
        else if (mail.Attach?.Data is RenameData rename)
        {
            var login = DataManager.Save.Login;
            login.SetName(rename.NewName);
            // The next login would bring the old name back.
            _ = _soApiUserUpdateInfo.UpdateInfoUser(login.Avatar, login.Name);
        }
    }
}

/// <summary>Thanks for each new version.</summary>
public sealed class SOMailRewardUpdateVersion : SOEntity
{
    const string Mark = "UpdateVersion";

    SOMailRewardFindNew _mailRewardFindNew = null!;

    public override void Init()
    {
        base.Init();
        if (!DataManager.Save.GameUpdate.IsReward) return;
        DataManager.Save.GameUpdate.SetVersion();
        var english = Localisation.Languages[0];
        _mailRewardFindNew.Receive([new MailRewardItemSave
        {
            Id = DataManager.Save.MailReward.GenerateId(),
            Title = Localisation.Get(english, "Mail/Title_Mail_Update_Version"),
            Content = Localisation.Get(english, "Mail/Description_Mail_Update_Version", DeviceManager.AppVersion),
            Attachment = FormattableString.Invariant($"Loots#Material;Gem;{DataManager.Live.Config.GameUpdateGem}"),
            CreatedAt = DateTimeManager.NowUtc, Data = Mark, Source = Mark,
        }]);
    }
}

/// <summary>All mail in the order in which it is shown: first what waits for the player, then the newest.</summary>
public sealed class SOMailReward : SOEntity
{
    Event<int> _evtMailRewardRead = null!, _evtMailRewardClaim = null!;
    Event<List<int>> _evtMailRewardClaimAll = null!;
    Event _evtMailRewardDeleteAll = null!, _evtMailRewardNew = null!, _evtMailRewardRefresh = null!;

    public IReadOnlyList<MailRewardItemSave> Items { get; private set; } = [];

    public override void Init()
    {
        base.Init();
        Hear(_evtMailRewardRead, Refresh);
        Hear(_evtMailRewardClaim, Refresh);
        Hear(_evtMailRewardClaimAll, Refresh);
        Hear(_evtMailRewardDeleteAll, Refresh);
        Hear(_evtMailRewardNew, Refresh);
    }

    public void Refresh()
    {
        Items = [.. DataManager.Save.MailReward.Items.Values.OrderBy(mail => mail.CanDelete).ThenByDescending(mail => mail.CreatedAt)];
        _evtMailRewardRefresh.Raise();
    }
}

/// <summary>Opens mail.</summary>
public sealed class SOMailRewardRead : SOEntity
{
    Event<int> _evtMailRewardRead = null!;

    public void Read(int id)
    {
        var mail = DataManager.Save.MailReward.Items[id];
        // Also of a letter that was opened before: meanwhile the player may have come there by himself.
        if (mail is { Type: RequireType.Progress, Attach.Data: int map } && !CanMoveTo(map)) ForceDelete(id, mail.Read);
        if (mail.Read) return;
        mail.Open();
        _evtMailRewardRead.Raise(id);
    }

    /// <summary>Support has done its part, or can't.</summary>
    public void ForceDelete(int id, bool raise)
    {
        var mail = DataManager.Save.MailReward.Items[id];
        if (mail.ForceDelete) return;
        mail.SetForceDelete(true);
        if (raise) _evtMailRewardRead.Raise(id);
    }

    /// <summary>Only onwards, and only to villages that there are.</summary>
    public static bool CanMoveTo(int map) => map is >= 0 and < 100 && map > DataManager.Save.MapNormal.Id && DataManager.Base.Map.Dictionary.ContainsKey(map);
}

/// <summary>Takes the rewards out of one mail.</summary>
public sealed class SOMailRewardClaim : SOEntity
{
    Event<int> _evtMailRewardClaim = null!;

    public void Claim(int id)
    {
        var mail = DataManager.Save.MailReward.Items[id];
        if (!mail.CanClaim || SOLootShow.Instance is not { } show) return;
        mail.Claim();
        show.Loot(mail.Loot!, Location.Mail, mail.Source, isMask: true);
        _evtMailRewardClaim.Raise(id);
    }
}

/// <summary>Takes out everything, sender after sender, so that each shows what he sent.</summary>
public sealed class SOMailRewardClaimAll : SOEntity
{
    const float AfterList = 0.1f, AfterFlight = 1;

    Event<List<int>> _evtMailRewardClaimAll = null!;
    Event<bool> _evtLootSuccess = null!;
    readonly InvokeKey _invokeKey = new();

    /// <summary>More is to come: the mailbox stays open.</summary>
    public bool IsBusy => _invokeKey.IsRunning;
    public static bool CanClaimAll => DataManager.Save.MailReward.Items.Values.Any(mail => mail.CanClaimAll);

    public override void Exit()
    {
        base.Exit();
        _invokeKey.UnRegister();
    }

    public void ClaimAll()
    {
        var sender = DataManager.Save.MailReward.Items.Values.Where(mail => mail.CanClaimAll).GroupBy(mail => mail.Source).FirstOrDefault();
        if (sender is null || SOLootShow.Instance is not { } show) return;
        var (loots, ids) = (sender.SelectMany(mail => mail.Loot!).Select(loot => loot.Clone()).ToList(), sender.Select(mail => mail.Id).ToList());
        DataManager.Save.MailReward.Claim(ids);
        Hear(_evtLootSuccess, OnLootSuccess);
        show.Loot(loots, Location.Mail, sender.Key, isMask: true);
        _evtMailRewardClaimAll.Raise(ids);
    }

    void OnLootSuccess(bool isList)
    {
        StopHearing(_evtLootSuccess, (Action<bool>)OnLootSuccess);
        if (CanClaimAll) _invokeKey.Register(ClaimAll, isList ? AfterList : AfterFlight);
    }
}

/// <summary>Throws away what is done with. The server hears of it as soon as it can.</summary>
public sealed class SOMailRewardDeleteAll : SOEntity
{
    Event _evtMailRewardDeleteAll = null!;

    public static bool CanDeleteAll => DataManager.Save.MailReward.Items.Values.Any(mail => mail.CanDelete);

    public void DeleteAll()
    {
        DataManager.Save.MailReward.DeleteAll();
        _evtMailRewardDeleteAll.Raise();
        _ = Send();
    }

    /// <summary>Tells the server what it hasn't heard yet.</summary>
    internal static async Task Send()
    {
        var save = DataManager.Save.MailReward;
        int[] ids = [.. save.Deleted];
        if (ids.Length == 0) return;
        var response = await new ApiRequest<EmptyResponse>(WebRequestMethod.Delete, $"/mail/delete-all/{string.Join(',', ids)}").Send();
        // It doesn't know some of them any more: then they can't come again either.
        if (response.IsSucceeded || response.ResponseCode is 403 or 404) save.Forget(ids);
    }
}
