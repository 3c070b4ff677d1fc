/// <summary>One mail, with what it brings or asks.</summary>
public sealed class UIInfoMailReward : UIView
{
    SOMailRewardRead _mailRewardRead = null!;
    SOMailRewardClaim _soMailRewardClaim = null!;
    SOAPIUserUpdateGranting _apiUserUpdateGranting = null!;
    Label _txtTitle = null!, _txtContent = null!;
    UIReward _uiReward = null!;
    SceneObject _received = null!, _claim = null!, _close = null!, _progress = null!, _reset = null!, _transfer = null!, _cancel = null!;

    public MailRewardItemSave Current { get; private set; } = null!;

    [Template("Views/UIInfoMailReward")]
    static SceneObject Build()
    {
        var view = new UIInfoMailReward();
        SceneObject Choice(string color, string term, Action clicked, out SceneObject button, float x = 0, float width = 360) =>
            button = Ui.Button(color, term, clicked, width).At(Align.LowerCenter, x);
        return Kit.Popup(view, "", 900, 900,
            Ui.Scroll(Ui.Column(0, Ui.Text("", 34, ink: true).Set<Label>(text => text.Wrap = true).Keep(out view._txtContent).With(new LayoutElement { PreferredWidth = 800 }))).Fill(10, 330, 10, 0),
            LootRow.Build(out view._uiReward).At(Align.LowerCenter, 0, 150),
            Ui.Picture("Sign/Check").Set<Image>(sign => sign.Color = Color.Hex("#5FB548")).Size(88, 88).At(Align.LowerCenter, 0, 170).Keep(out view._received),
            Choice("Green", "Mail/Claim", view.Claim, out view._claim), Choice("Blue", "Mail/Close", view.HideAnimated, out view._close),
            Choice("Green", "Mail/Move", view.Progress, out view._progress), Choice("Red", "Mail/Reset", view.Reset, out view._reset),
            Choice("Green", "Mail/Transfer", view.Transfer, out view._transfer, 200), Choice("Red", "Mail/NoTransfer", view.CancelTransfer, out view._cancel, -200)).Keep(out view._txtTitle);
    }

    public override void Show(object? data)
    {
        Current = (MailRewardItemSave)data!;
        _mailRewardRead.Read(Current.Id);
        base.Show(data);
        (_txtTitle.Text, _txtContent.Text) = (Current.Title ?? "", Current.Content ?? "");
        if (Current.HasReward) _uiReward.Set(Current.Loot!);
        else _uiReward.Clear();
        Fill();
    }

    void Fill()
    {
        var isOpen = !Current.ForceDelete;
        _received.Active = Current.Claimed;
        _claim.Active = Current.CanClaim;
        _progress.Active = isOpen && Current.Type == RequireType.Progress;
        _reset.Active = isOpen && Current.Type == RequireType.Reset;
        _transfer.Active = _cancel.Active = isOpen && Current.Type == RequireType.Transfer;
        _close.Active = !(_claim.Active || _progress.Active || _reset.Active || _transfer.Active);
    }

    void Claim()
    {
        _soMailRewardClaim.Claim(Current.Id);
        Fill();
    }

    /// <summary>Support moves the player on.</summary>
    void Progress()
    {
        if (Current.Attach?.Data is not int map || !SOMailRewardRead.CanMoveTo(map)) return;
        _mailRewardRead.ForceDelete(Current.Id, true);
        DataManager.Save.ChangeMap(map);
        GameManager.Instance.Restart();
    }

    void Reset() => GameScene.Instance?.Show<UIConfirm>()?.Set(ConfirmType.YesNo, "Mail/Reset", "Mail/ResetQuestion", () => CloudManager.Instance.BeginAnew(), null);

    /// <summary>The game that support has put on the server comes here.</summary>
    async void Transfer()
    {
        if (!await Unlock()) return;
        var response = await CloudManager.Instance.Read();
        if (response is not { IsSucceeded: true }) UIToast.Say("Cloud/Unreachable");
        else if (response.Metadata.IsNullOrEmpty()) UIToast.Say("Cloud/Empty");
        else GameScene.Instance?.Show<UILoadCloud>();
    }

    async void CancelTransfer()
    {
        var mail = Current;
        if (!await Unlock()) return;
        _mailRewardRead.ForceDelete(mail.Id, true);
        if (IsShow) Fill();
    }

    Task<bool> Unlock() => _apiUserUpdateGranting.UpdateGranting(new GrantingData { Unlock = [Granting.CloudSave] }, false);
}
