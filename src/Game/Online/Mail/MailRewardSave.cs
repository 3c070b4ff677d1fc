/// <summary>The player's mailbox: mails of the server and of the game itself.</summary>
public sealed class MailRewardSave : BaseDataSave
{
    public Dictionary<int, MailRewardItemSave> Items = [];
    /// <summary>The game's own mails count downwards, so they never meet the server's.</summary>
    public int Id = -1;
    /// <summary>Mail of the server that the player threw away, and of which it hasn't heard.</summary>
    public List<int> Deleted = [];
    /// <summary>The names of all letters that ever came. Another server numbers them anew, and would pay them again.</summary>
    public List<string> Letters = [];
    /// <summary>Gift codes that the player has had.</summary>
    public List<string> UsedCodes = [];

    /// <summary>There is mail that the player hasn't read, or hasn't emptied.</summary>
    public bool IsWaiting
    {
        get
        {
            foreach (var mail in Items.Values)
                if (!mail.Read || mail.CanClaim) return true;
            return false;
        }
    }

    public override void Fix()
    {
        base.Fix();
        Items ??= [];
        Deleted ??= [];
        Letters ??= [];
        UsedCodes ??= [];
        foreach (var mail in Items.Values) TryConvert(mail);
    }

    /// <summary>Takes in mails that aren't known yet and answers with their ids.</summary>
    public List<int> Cache(IEnumerable<MailRewardItemSave> items)
    {
        var added = new List<int>();
        foreach (var mail in items)
        {
            if (IsKnown(mail) || !TryConvert(mail)) continue;
            mail.Read = false;
            if (mail.Letter.IsNotNullEmpty())
            {
                Letters.Add(mail.Letter);
                // Another server's has that number.
                if (Items.ContainsKey(mail.Id)) mail.Id = GenerateId();
            }
            Items.Add(mail.Id, mail);
            added.Add(mail.Id);
            Dirty();
        }
        return added;
    }

    public void Read(int id) => Items[id].Open();

    /// <summary>Marks mails as claimed; granting their contents is the caller's.</summary>
    public void Claim(IEnumerable<int> ids)
    {
        foreach (var id in ids)
        {
            var mail = Items[id];
            if (!mail.Read) mail.Open();
            if (mail.CanClaim) mail.Claim();
        }
    }

    public void DeleteAll()
    {
        foreach (var mail in Items.Values.Where(m => m.CanDelete).ToArray())
        {
            Items.Remove(mail.Id);
            if (mail.Id > 0) Deleted.Add(mail.Id);
            Dirty();
        }
    }

    public void Forget(IEnumerable<int> deleted)
    {
        if (Deleted.RemoveAll(deleted.Contains) > 0) Dirty();
    }

    public void Use(string code)
    {
        if (UsedCodes.Contains(code)) return;
        UsedCodes.Add(code);
        Dirty();
    }

    public int GenerateId()
    {
        Dirty();
        return Id--;
    }

    bool IsKnown(MailRewardItemSave mail)
    {
        if (mail.Letter.IsNullOrEmpty()) return Items.ContainsKey(mail.Id);
        if (Letters.Contains(mail.Letter))
        {
            Rewrite(mail);
            return true;
        }
        // It may have come before letters had names.
        if (Items.Values.FirstOrDefault(old => old.Id > 0 && old.Letter.IsNullOrEmpty()
            && (old.Data ?? "", old.Attachment ?? "") == (mail.Data ?? "", mail.Attachment ?? "")) is not { } same) return false;
        same.Letter = mail.Letter;
        Letters.Add(mail.Letter);
        Rewrite(mail);
        Dirty();
        return true;
    }

    /// <summary>An old letter may tell of things as they were then.</summary>
    void Rewrite(MailRewardItemSave now)
    {
        if (Items.Values.FirstOrDefault(old => old.Letter == now.Letter) is not { } mail || (mail.Title, mail.Content) == (now.Title, now.Content)) return;
        (mail.Title, mail.Content) = (now.Title, now.Content);
        Dirty();
    }

    // One mail with an attachment that nobody understands doesn't keep the others away.
    static bool TryConvert(MailRewardItemSave mail)
    {
        try
        {
            mail.Convert();
            return true;
        }
        catch (Exception error)
        {
            Log.Exception(error, $"[MailRewardSave] mail {mail.Id}");
            return false;
        }
    }
}

/// <summary>One mail.</summary>
public sealed class MailRewardItemSave
{
    public int Id;
    public string? Title;
    public string? Content;
    /// <summary>A requirement text: rewards, a product, or something done by support.</summary>
    public string? Attachment;
    public string Source = "None";
    /// <summary>The sender's own mark.</summary>
    public string? Data;
    /// <summary>What the letter is called on every server; nothing for the game's own.</summary>
    public string? Letter;
    public DateTime CreatedAt;
    public bool Read;
    public bool Claimed;
    public bool ForceDelete;

    RequireData? _attach;
    List<LootData>? _loot;

    public RequireType Type => _attach?.Type ?? RequireType.None;
    public RequireData? Attach => _attach;
    public List<LootData>? Loot => _loot;
    public bool HasReward => _loot is { Count: > 0 };
    public bool CanClaim => !Claimed && HasReward;
    /// <summary>Paid products are claimed one by one.</summary>
    public bool CanClaimAll => CanClaim && _attach?.Data is not ProductData { IsPurchased: true };

    /// <summary>What support has to see to stays unless it is forced.</summary>
    public bool CanDelete =>
        (Claimed || Read && !HasReward) && (ForceDelete || !Constant.NotDeleteMailReward.Contains(Type));

    public void Open()
    {
        Read = true;
        Dirty();
    }

    public void Claim()
    {
        Claimed = true;
        Dirty();
    }

    public void SetForceDelete(bool value)
    {
        if (ForceDelete) return;
        ForceDelete = value;
        Dirty();
    }

    public void Dirty() => DataManager.Save.MailReward.Dirty();
    public void SaveDirty() => DataManager.Save.MailReward.SaveDirty();

    /// <summary>Reads the attachment.</summary>
    public void Convert()
    {
        if (string.IsNullOrEmpty(Attachment) || _attach is not null) return;
        var attach = new RequireData(Attachment);
        // A product is what its offer gives; without one there is nothing to claim.
        _loot = attach.Data is ProductData product ? DataManager.Base.Package.GetPackageByProductId(product.ProductId)?.Reward : attach.Data as List<LootData>;
        _attach = attach;
    }
}
