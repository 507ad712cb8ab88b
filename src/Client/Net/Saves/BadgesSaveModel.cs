/*
 * Stored holds the seen codes and the counts that survive a restart, and the reactive values
 * repeat the counts for observers. Load publishes the saved counts through AfterLoad;
 * ControlOnLogin then prunes the gacha and paid gem shop lists against the current offers and
 * publishes their lengths. Later changes go into the record and are saved, and a count or signal
 * that belongs to them is updated too. The two check methods only compare offered codes with the
 * seen ones.
 */
using System.Globalization;

namespace Tarvo.Model;

/// <summary>Remembers what the player has seen, so that only the rest gets a "new" badge.</summary>
public sealed partial class BadgesSaveModel : SavableModel<BadgesSaveModel.Document>
{
    readonly ReactiveProperty<int> _homeBackgroundCount = new();
    readonly ReactiveProperty<int> _unitCount = new();
    readonly ReactiveProperty<int> _paidGemShopItemsCount = new();
    readonly ReactiveProperty<int> _gachaCount = new();
    readonly ReactiveProperty<int> _profileBackgroundCount = new();
    readonly ReactiveProperty<int> _profileUnitCount = new();
    readonly ReactiveProperty<int> _profileSealCount = new();
    readonly ReactiveProperty<int> _profileOtherItemCount = new();
    /// <summary>
    /// The signals carry no data, so an observer has to ask the model for its new state.
    /// </summary>
    readonly Signal _homeBackgroundListChanged = new();
    readonly Signal _paymentShopRewed = new();

    protected override bool SaveDividedFile => true;

    /// <summary>
    /// Hands out the stored list itself, as do the other code properties. A caller sees later
    /// additions, but must fetch the list again after a Load, which replaces the record.
    /// </summary>
    public IReadOnlyList<string> HomeBackgroundCodes => Stored.HomeBackgroundCodes;
    public int HomeBackgroundInventoryCount => _homeBackgroundCount.Value;
    public IReadOnlyList<string> UnitCodes => Stored.UnitCodes;
    public int UnitInventoryCount => _unitCount.Value;
    public IReadOnlyList<string> PaidGemShopItemsCodes => Stored.PaidGemShopItemsCodes;
    public int PaidGemShopItemsInventoryCount => _paidGemShopItemsCount.Value;
    public IReadOnlyList<string> ViewdGachaCodes => Stored.ViewdGachaCodes;
    public int GachaInventoryCount => _gachaCount.Value;
    public IReadOnlyList<string> QuestGroupCodes => Stored.QuestGroupCodes;

    /// <summary>The game day of the last visit to the element quests, as "yyyyMMdd".</summary>
    public string LastTrainingDate => Stored.LastTrainingDate;
    public IReadOnlyList<string> ProfileBackgroundCodes => Stored.ProfileBackgroundCodes;
    public int ProfileBackgroundInventoryCount => _profileBackgroundCount.Value;
    public IReadOnlyList<string> ProfileUnitCodes => Stored.ProfileUnitCodes;
    public int ProfileUnitInventoryCount => _profileUnitCount.Value;
    public IReadOnlyList<string> ProfileSealCodes => Stored.ProfileSealCodes;
    public int ProfileSealInventoryCount => _profileSealCount.Value;
    public IReadOnlyList<string> ProfileOtherItemCodes => Stored.ProfileOtherItemCodes;
    public int ProfileOtherItemInventoryCount => _profileOtherItemCount.Value;

    public Observable<int> HomeBackgroundInventoryCountObservable => _homeBackgroundCount;
    public Observable<Unit> HomeBackgroundListChangedObservable => _homeBackgroundListChanged;
    public Observable<int> UnitInventoryCountObservable => _unitCount;
    public Observable<int> PaidGemShopItemsInventoryCountObservable => _paidGemShopItemsCount;
    public Observable<Unit> PaymentShopRewedObservable => _paymentShopRewed;
    public Observable<int> GachaInventoryCountObservable => _gachaCount;
    public Observable<int> ProfileBackgroundInventoryCountObservable => _profileBackgroundCount;
    public Observable<int> ProfileUnitInventoryCountObservable => _profileUnitCount;
    public Observable<int> ProfileSealInventoryCountObservable => _profileSealCount;
    public Observable<int> OtherItemInventoryCountObservable => _profileOtherItemCount;

    protected override void Initialize()
    {
        // The new record must come first, because AfterLoad copies the counts from it; in the
        // other order, observers would keep the old numbers.
        base.Initialize();
        AfterLoad();
        // AfterLoad leaves these two counts alone, so they are reset here.
        _paidGemShopItemsCount.Value = _gachaCount.Value = 0;
    }

    /// <summary>
    /// Leaves out the gacha and paid gem shop counts: their saved lists may still hold codes that
    /// are no longer offered, which ControlOnLogin removes before it publishes the lengths.
    /// </summary>
    protected override void AfterLoad()
    {
        _homeBackgroundCount.Value = Stored.HomeBackgroundInventoryCount;
        _unitCount.Value = Stored.UnitCodes.Count;
        _profileBackgroundCount.Value = Stored.ProfileBackgroundCount;
        _profileUnitCount.Value = Stored.ProfileUnitCount;
        _profileSealCount.Value = Stored.ProfileSealCount;
        _profileOtherItemCount.Value = Stored.ProfileOtherItemCount;
    }

    /// <summary>Forgets what is no longer offered. A new player's only background doesn't count as new.</summary>
    public void ControlOnLogin(
        IReadOnlyCollection<string> gachaCodes,
        IReadOnlyCollection<string> paidGemShopItemsCodes,
        IReadOnlyList<HomeBackgroundDTO>? homeBackgroundDTOs
    )
    {
        // With A and B seen and B and C offered, only B stays and the count becomes 1; C remains
        // unseen. An empty offer clears the list.
        Stored.ViewdGachaCodes.RemoveAll(code => !gachaCodes.Contains(code));
        _gachaCount.Value = Stored.ViewdGachaCodes.Count;
        Stored.PaidGemShopItemsCodes.RemoveAll(code => !paidGemShopItemsCodes.Contains(code));
        _paidGemShopItemsCount.Value = Stored.PaidGemShopItemsCodes.Count;
        // Matches a list of exactly one background, so null, an empty list or several change
        // nothing, and neither does a player who has already seen one.
        if (homeBackgroundDTOs is [var only] && Stored.HomeBackgroundCodes.Count == 0)
        {
            Stored.HomeBackgroundCodes.Add(only.HomeBackgroundCode);
            _homeBackgroundCount.Value = Stored.HomeBackgroundInventoryCount = 1;
        }
        // One save covers all the steps above, and it runs even if none of them changed anything.
        Save();
    }

    public void ApplyPaymentShopCodes(IEnumerable<string> paymentShopCodes)
    {
        AddNew(Stored.PaymentShopCodesV2, paymentShopCodes);
        // Sent even if no code was new. The codes are in the record by now, so an observer that
        // checks the same products again finds nothing new.
        _paymentShopRewed.Send();
        Save();
    }

    /// <summary>
    /// True as soon as one offered code is unseen: A and B offered with only A seen leaves B. An
    /// empty offer gives false.
    /// </summary>
    public bool CheckNewProductInPaymentShopCodes(IEnumerable<string> paymentShopCodes) =>
        paymentShopCodes.Except(Stored.PaymentShopCodesV2).Any();

    public void ApplyPaidGemShopCodes(IEnumerable<string> codes)
    {
        AddNew(Stored.PaidGemShopItemsCodes, codes);
        _paidGemShopItemsCount.Value = Stored.PaidGemShopItemsCodes.Count;
        Save();
    }

    /// <summary>
    /// One unseen code is enough for true, even if the others are known. Null counts as nothing
    /// new.
    /// </summary>
    public bool IsNotInPaidGemShopCodes(IEnumerable<string>? nowShopItemCodes) =>
        nowShopItemCodes?.Except(Stored.PaidGemShopItemsCodes).Any() ?? false;

    /// <summary>
    /// Saves at every call, even with an unchanged count, unlike the profile counts, which go
    /// through UpdateCount.
    /// </summary>
    public void ApplyHomeBackgroundInventoryCount(int count)
    {
        _homeBackgroundCount.Value = Stored.HomeBackgroundInventoryCount = count;
        Save();
    }

    public void AddHomeBackgroundCode(string code)
    {
        // A known code neither sends the signal nor writes the file. The background count isn't
        // touched here; it has its own setter.
        if (AddNew(Stored.HomeBackgroundCodes, [code]))
        {
            _homeBackgroundListChanged.Send();
            Save();
        }
    }

    public void AddUnitCode(string code)
    {
        Mark(Stored.UnitCodes, code);
        // Read after Mark, which may have added the code. For a known code the length, and so the
        // count, stays the same.
        _unitCount.Value = Stored.UnitCodes.Count;
    }

    public void AddGachaCode(string code)
    {
        Mark(Stored.ViewdGachaCodes, code);
        _gachaCount.Value = Stored.ViewdGachaCodes.Count;
    }

    public void AddQuestGroupCode(string code) => Mark(Stored.QuestGroupCodes, code);

    /// <summary>
    /// Passes both places that hold the count, the observable value and the record's field, so that
    /// UpdateCount keeps them equal.
    /// </summary>
    public void UpdateProfileBackgroundCount(int count) =>
        UpdateCount(_profileBackgroundCount, count, stored => stored.ProfileBackgroundCount = count);

    public void UpdateProfileUnitCount(int count) => UpdateCount(_profileUnitCount, count, stored => stored.ProfileUnitCount = count);

    public void UpdateProfileSealCount(int count) => UpdateCount(_profileSealCount, count, stored => stored.ProfileSealCount = count);

    public void UpdateProfileOtherItemCount(int count) =>
        UpdateCount(_profileOtherItemCount, count, stored => stored.ProfileOtherItemCount = count);

    /// <summary>
    /// Marks codes as seen without changing the profile count, which is updated separately.
    /// </summary>
    public void AddProfileBackgroundCodes(IEnumerable<string> codes) => MarkAll(Stored.ProfileBackgroundCodes, codes);

    public void AddProfileUnitCodes(IEnumerable<string> codes) => MarkAll(Stored.ProfileUnitCodes, codes);

    public void AddProfileSealCodes(IEnumerable<string> codes) => MarkAll(Stored.ProfileSealCodes, codes);

    public void AddProfileOtherItemCodes(IEnumerable<string> codes) => MarkAll(Stored.ProfileOtherItemCodes, codes);

    /// <param name="today">Null while no element quest is open.</param>
    public void SetLastDate(DateTime? today) =>
        Change(stored =>
            stored.LastTrainingDate = today is { } time ? GameDay.Of(time).ToString("yyyyMMdd", CultureInfo.InvariantCulture) : ""
        );

    void UpdateCount(ReactiveProperty<int> shown, int count, Action<Document> store)
    {
        // AfterLoad made the shown count equal to the stored one, so comparing with it is enough
        // to avoid a needless write.
        if (shown.Value == count)
            return;
        Change(store);
        // Comes after the record has changed, so observers that look at the record find the new
        // count there. It is shown even if the save failed.
        shown.Value = count;
    }

    /// <summary>
    /// Saves once for the whole batch, and not at all if it holds nothing new.
    /// </summary>
    void MarkAll(List<string> marks, IEnumerable<string> codes)
    {
        if (AddNew(marks, codes))
            Save();
    }

    static bool AddNew(List<string> marks, IEnumerable<string> codes)
    {
        var before = marks.Count;
        // Except also drops repeats within the new codes: marks A and B with codes B, C and C gain
        // one C, and the result is true. ToArray completes the query before the list grows, which
        // matters if the codes are themselves read lazily from that list.
        marks.AddRange(codes.Except(marks).ToArray());
        return marks.Count > before;
    }
}
