using Tarvo.Model.Master;

namespace Tarvo.Model;

/// <summary>The calls of the shop for purchases with money, and the player's age, which determines the spending limit.</summary>
public sealed class PaymentShopDialogModel : BaseModel
{
    [Inject]
    readonly PlayerConfigModel _playerConfigModel;

    [Inject]
    readonly ItemModel _itemModel;

    [Inject]
    readonly ItemMasterModel _itemMasterModel;

    [Inject]
    readonly SubscriptionMasterModel _subscriptionMasterModel;

    [Inject]
    readonly ProfileModel _profileModel;

    /// <summary>Both send whether the list could be loaded.</summary>
    public Signal<bool> InitializedCommand { get; } = new();
    public Signal<bool> UpdateContentCommand { get; } = new();

    /// <summary>The pass whose products are shown; empty in the normal shop.</summary>
    public string BattlePassCode { get; private set; } = "";
    public bool IsBattlePass => BattlePassCode.Length > 0;

    /// <summary>The normal list. It is kept while a pass's list is shown, because badges and late purchases need it.</summary>
    public PaymentShopModel NormalShop => field ??= NewList();

    /// <summary>The displayed list.</summary>
    public PaymentShopModel PaymentShopModel => IsBattlePass ? PassShop : NormalShop;

    public bool RegisterBirthday => _playerConfigModel.RegisterBirthday;

    public int Age
    {
        get
        {
            var (today, birthday) = (ServerTime.Now.Date, Birthday.Date);
            var years = today.Year - birthday.Year;
            return birthday > today.AddYears(-years) ? years - 1 : years;
        }
    }

    PaymentShopModel PassShop => field ??= NewList();
    PaymentShopModel[] Lists => IsBattlePass ? [PassShop, NormalShop] : [NormalShop, PassShop];
    DateTime Birthday => _playerConfigModel.Birthday;

    public void SetBattlePass(string? battlePassCode) => BattlePassCode = battlePassCode ?? "";

    public void AgeVerification(int year, int month) => _playerConfigModel.SetBirthday(year, month);

    /// <summary>All products that the store may sell or deliver now, those of the displayed list first.</summary>
    /// <param name="kept">Products that the player has paid for. They may no longer be on sale.</param>
    public IReadOnlyList<PaymentStoreMaster> StoreMasters(IReadOnlyCollection<string> kept) =>
        [
            .. Lists
                .SelectMany(static list =>
                    list.GetPaymentStoreMastersByPaymentMasters(list.GetDuringSalesPeriodPaymentMasterByCurrentTime(ServerTime.Now))
                )
                .Concat(Lists.SelectMany(static list => list.PaymentStoreMasters).Where(row => kept.Contains(row.ProductId)))
                .DistinctBy(static row => row.ProductId),
        ];

    /// <summary>Finds a product by its id in the store.</summary>
    public PaymentDTO? FindByProductId(string productId)
    {
        foreach (var list in Lists)
            if (
                list.PaymentStoreMasters.FirstOrDefault(row => row.ProductId == productId) is { } store
                && list.GetPaymentMasterByCode(store.PaymentCode) is { } master
            )
                return list.GetPaymentDto(master);
        return null;
    }

    /// <summary>Whether the price would exceed the monthly spending limit for the player's age.</summary>
    public bool IsLimitPrice(PaymentDTO dto) =>
        ApplicationConfig.Config.LimitPurchasePriceByAge.FirstOrDefault(row => row.Age > Age) is { Price: not 0 } limit
        && limit.Price < (long)PaymentShopModel.PurchaseInfo.MonthlyPurchasePrice + dto.PaymentMaster.Price;

    public async Task Initialize() => InitializedCommand.Send(await GetPayments());

    public void UpdateShop() => Reload().Forget();

    public Task<PaymentPrepareDTO?> Prepare(string paymentCode) =>
        new PaymentProxy(this).Prepare(paymentCode, Birthday.Year, Birthday.Month);

    public async Task<PaymentPurchaseDTO?> Purchase(StoreProduct product, string paymentCode)
    {
        var proxy = new PaymentProxy(this);
        var answer = await proxy.Purchase(product.TransactionId, product.Receipt, paymentCode, Birthday.Year, Birthday.Month);
        // A deferred payment already counts for this month, but doesn't bring a new list.
        if (answer is { PurchaseInfo.MonthlyPurchasePrice: >= 0 and var spent })
            PaymentShopModel.PurchaseInfo.MonthlyPurchasePrice = spent;
        return answer;
    }

    public Task ConsumeAsync(StoreProduct product, string paymentCode) =>
        new PaymentProxy(this).ConsumeAsync(product.TransactionId, product.Receipt, paymentCode);

    async Task Reload() => UpdateContentCommand.Send(await GetPayments());

    /// <returns>Whether the list could be loaded.</returns>
    public async Task<bool> GetPayments()
    {
        var (list, proxy) = (PaymentShopModel, new PaymentProxy(this));
        if (await (IsBattlePass ? proxy.GetPaidBattlePass(BattlePassCode) : proxy.GetPayments(Birthday)) is not { } answer)
            return false;
        list.SetupMasters(answer);
        return true;
    }

    PaymentShopModel NewList() => new(_itemModel, _itemMasterModel, _subscriptionMasterModel, _profileModel);
}
