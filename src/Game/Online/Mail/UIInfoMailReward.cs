/// <summary>One mail, with what it brings or asks.</summary>
public sealed class UIInfoMailReward : UIView
{
    /// <summary>
    /// Words is the width the text is laid out in and also the width Show measures it with. If the
    /// two differed, the speech bubble would get a height that doesn't fit its lines.
    /// </summary>
    const float Width = 1000, Height = 876, Words = 530;

    SOMailRewardRead _mailRewardRead = null!;
    SOMailRewardClaim _soMailRewardClaim = null!;
    SOAPIUserUpdateGranting _apiUserUpdateGranting = null!;
    Label _txtTitle = null!, _txtContent = null!;
    UIReward _uiReward = null!;
    Image _sender = null!;
    RectTransform _window = null!, _says = null!;
    SceneObject _received = null!, _claim = null!, _close = null!, _progress = null!, _reset = null!, _transfer = null!, _cancel = null!;
    UIGiftWord _code = null!;

    /// <summary>
    /// Set first thing in Show. The buttons' handlers and Fill read it without a null check, so
    /// none of them may run before that.
    /// </summary>
    public MailRewardItemSave Current { get; private set; } = null!;

    [Template("Views/UIInfoMailReward")]
    static SceneObject Build()
    {
        var view = new UIInfoMailReward();
        // Buttons share the bottom centre unless given an x, so Fill has to keep those at the same
        // place from showing together. Only the two transfer choices stand side by side: 360 wide
        // with centres at 200 and -200, which leaves 40 between them.
        SceneObject Choice(string color, string term, Action clicked, out SceneObject button, float x = 0, float width = 360) =>
            button = Ui.Button(color, term, clicked, width).At(Align.LowerCenter, x);
        var says = Ui.Picture("Kit/Speech", "Says").With(
            Ui.Scroll(Ui.Column(0, Ui.Text("", 34, ink: true).Set<Label>(static text => text.Wrap = true).Keep(out view._txtContent)
                .With(new LayoutElement { PreferredWidth = Words }))).Fill(30, 34, 30, 22),
            Ui.Picture("Kit/Speech_Tail").At(Align.LowerLeft, 40, -22));
        var popup = Kit.Popup(view, "", Width, Height,
            // Who writes says it himself.
            Vignette.Build(Width - 72, 440,
                Ui.Picture("Head/0", "Sender").Set<Image>(static head => head.KeepsAspect = true).Keep(out view._sender).Size(290, 290).At(Align.LowerLeft, 12, -12),
                says.At(Align.MiddleRight, -14)).At(Align.UpperCenter),
            LootRow.Build(out view._uiReward, 1.1f).At(Align.LowerCenter, 0, 122),
            Ui.Picture("Kit/Check_On").Size(64, 64).At(Align.LowerCenter, 70, 224).Keep(out view._received),
            UIGiftWord.Build(out view._code, "Green", 360).At(Align.LowerCenter, 190),
            Choice("Green", "Mail/Claim", view.Claim, out view._claim), Choice("Blue", "Mail/Close", view.HideAnimated, out view._close),
            Choice("Green", "Mail/Move", view.Progress, out view._progress), Choice("Red", "Mail/Reset", view.Reset, out view._reset),
            Choice("Green", "Mail/Transfer", view.Transfer, out view._transfer, 200), Choice("Red", "Mail/NoTransfer", view.CancelTransfer, out view._cancel, -200)).Keep(out view._txtTitle);
        (view._window, view._says) = (view._content.Find("Window")!.Rect, says.Rect);
        return popup;
    }

    /// <summary>
    /// Needs a MailRewardItemSave: null passes the cast but fails at the next line. Reading comes
    /// before Fill, because it may force a Progress letter whose village can't be reached, and Fill
    /// goes by that mark.
    /// </summary>
    public override void Show(object? data)
    {
        Current = (MailRewardItemSave)data!;
        _mailRewardRead.Read(Current.Id);
        base.Show(data);
        (_txtTitle.Text, _txtContent.Text) = (Current.Title ?? "", Current.Content ?? "");
        _code.Find(_txtContent.Text);
        _sender.Sprite = Sprites.Find(UIMailRewardItem.SenderOf(Current));
        // As high as its words.
        _says.Size = new(590, Math.Clamp(_txtContent.Measure(Words).Y + 64, 130, 400));
        // Without rewards the row for them is left out and the window is 876 - 150 = 726 high.
        _window.Size = new(Width, Current.HasReward ? Height : Height - 150);
        if (Current.HasReward) _uiReward.Set(Current.Loot!);
        else _uiReward.Clear();
        Fill();
    }

    /// <summary>
    /// Works out every button anew from Current, so it can be called again after anything that
    /// changes the letter.
    /// </summary>
    void Fill()
    {
        var isOpen = !Current.ForceDelete;
        _received.Active = Current.Claimed;
        _claim.Active = Current.CanClaim;
        // Unlike Reset and Transfer this stays after the letter is forced; Progress then answers
        // with a message instead of moving the player.
        _progress.Active = Current.Type == RequireType.Progress;
        _reset.Active = isOpen && Current.Type == RequireType.Reset;
        _transfer.Active = _cancel.Active = isOpen && Current.Type == RequireType.Transfer;
        // Comes after the four lines above since it reads what they set. Cancel needs no test,
        // being active exactly when transfer is.
        _close.Active = !(_claim.Active || _progress.Active || _reset.Active || _transfer.Active);
        // First the gift that lies in the letter, then the one that it tells of.
        _code.Object.Active = _code.IsThere && _close.Active;
        // Makes room for the gift code at 190: two buttons of 360 then have 20 between them.
        _close.At(Align.LowerCenter, _code.Object.Active ? -190 : 0);
    }

    void Claim()
    {
        // The claim may be refused, for one when no loot display is there. Fill then finds the
        // letter still claimable and leaves the button.
        _soMailRewardClaim.Claim(Current.Id);
        Fill();
    }

    /// <summary>Support moves the player on.</summary>
    void Progress()
    {
        if (Current.Attach?.Data is not int map) return;
        if (Current.ForceDelete || !SOMailRewardRead.CanMoveTo(map))
        {
            // Maps count from 0 but the player's villages from 1, so map 4 is told as 5.
            Tell($"Map Not Found: {map + 1}");
            return;
        }
        // Marked before the restart, so that the letter can be thrown away afterwards.
        _mailRewardRead.ForceDelete(Current.Id, true);
        DataManager.Save.ChangeMap(map);
        GameManager.Instance.Restart();
    }

    /// <summary>
    /// BeginAnew is only handed to the dialog here; the tap itself changes nothing.
    /// </summary>
    void Reset() => GameScene.Instance?.Show<UIConfirm>()?.Set(ConfirmType.YesNo, "Mail/Reset", "Mail/ResetQuestion", () => CloudManager.Instance.BeginAnew(), null);

    /// <summary>The game that support has put on the server comes here.</summary>
    async void Transfer()
    {
        // Cloud saving has to be unlocked before the copy is read; if that fails, nothing more
        // happens.
        if (!await Unlock()) return;
        var response = await CloudManager.Instance.Read();
        if (response is null) return;
        if (!response.IsSucceeded) Tell($"Use Cloud Data Failed: {response.ResponseCode}");
        else if (response.Metadata.IsNullOrEmpty()) Tell("Use Cloud Data Empty");
        else GameScene.Instance?.Show<UILoadCloud>();
    }

    async void CancelTransfer()
    {
        // Another letter may be shown while the server answers. The one that was tapped is the one
        // to be marked.
        var mail = Current;
        if (!await Unlock()) return;
        _mailRewardRead.ForceDelete(mail.Id, true);
        if (IsShow) Fill();
    }

    static void Tell(string text) => GameScene.Instance?.View<UIToast>()?.Show(text, ToastType.Normal);

    Task<bool> Unlock() => _apiUserUpdateGranting.UpdateGranting(new GrantingData { Unlock = [Granting.CloudSave] }, false);
}
