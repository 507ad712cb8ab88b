namespace Tarvo.Model;

/// <summary>
/// The server's calls for purchases with money. A failed call returns null. Receipts are sent to the server exactly as the store wrote
/// them, and nowhere else.
/// </summary>
public sealed class PaymentProxy(BaseModel caller) : BaseProxy(caller)
{
    const string Path = "/api/v2/payments";
    const string Failed = "Connection Error!";

    /// <param name="birthday">The earliest date if the player hasn't entered it.</param>
    public Task<PaymentShopModelDTO?> GetPayments(DateTime birthday)
    {
        var known = birthday != DateTime.MinValue;
        return PostJson<PaymentShopModelDTO>(
                Path,
                new() { ["year"] = known ? birthday.Year : null, ["month"] = known ? birthday.Month : null }
            )
            .OrNothing(Failed);
    }

    public Task<PaymentShopModelDTO?> GetPaidBattlePass(string battlePassCode) =>
        GetJson<PaymentShopModelDTO>(Path + "/paid_battle_pass", new() { ["battle_pass_code"] = battlePassCode }).OrNothing(Failed);

    /// <returns>A record even if the purchase may not begin; its status says why.</returns>
    public Task<PaymentPrepareDTO?> Prepare(string paymentCode, int year, int month) =>
        Told(
            PostJson<PaymentPrepareDTO>(
                Path + "/prepare",
                new()
                {
                    ["payment_code"] = paymentCode,
                    ["year"] = year,
                    ["month"] = month,
                }
            )
        );

    /// <returns>A record even if the server didn't accept the purchase; its status says why.</returns>
    public Task<PaymentPurchaseDTO?> Purchase(string transactionID, string receipt, string paymentCode, int year, int month) =>
        Told(
            PostJson<PaymentPurchaseDTO>(
                Path + "/purchase",
                new()
                {
                    ["payment_code"] = paymentCode,
                    ["transaction_id"] = transactionID,
                    ["receipt_data"] = receipt,
                    ["year"] = year,
                    ["month"] = month,
                }
            )
        );

    public Task ConsumeAsync(string transactionID, string receipt, string paymentCode) =>
        NonResultPostJson(
                Path + "/consume_async",
                new()
                {
                    ["payment_code"] = paymentCode,
                    ["transaction_id"] = transactionID,
                    ["receipt_data"] = receipt,
                }
            )
            .OrNothing("ConsumeAsync Connection Error!");

    public async Task<IReadOnlyList<PaidGemDetailDTO>?> GetPaidGemDetails() =>
        (await GetJson<PaidGemDetailDTOs>(Path + "/paid_gem_detail").OrNothing("GetPaidGemDetails Connection Error!"))?.Details;

    public Task<PaymentForceSyncDTO?> ForceSync() => PostJson<PaymentForceSyncDTO>(Path + "/force_sync").OrNothing("API: ForceSync Error");

    /// <summary>Returns the record of a refused purchase too, because it contains the server's reason.</summary>
    static async Task<T?> Told<T>(Task<ApiAnswer<T>> call)
        where T : class
    {
        var answer = await call;
        if (answer.Record is null)
            Mirel.Engine.Log.Error(Failed);
        return answer.Record;
    }
}
