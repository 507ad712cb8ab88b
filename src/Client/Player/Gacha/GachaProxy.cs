/*
 * Wraps the gacha endpoints under one base path, one request for each method. Loading the list
 * hands back the answer even on failure, so that the caller can check it and keep its old data.
 * The other calls go through OrThrow, so their callers go on only with a usable result and need no
 * check of their own.
 */
namespace Tarvo.Model;

/// <summary>The server's calls for gachas.</summary>
public sealed class GachaProxy(BaseModel caller) : BaseProxy(caller)
{
    const string Path = "/api/v2/gachas";

    /// <param name="isExchangePoint">Whether to convert the points of ended exchanges into items.</param>
    public async Task<ApiAnswer<GachaDTOs>> Get(bool cancelAutoHideLoadingFlag, bool isExchangePoint)
    {
        var answer = await GetJson<GachaDTOs>(Path, new() { ["exchange_point"] = isExchangePoint }, cancelAutoHideLoadingFlag);
        if (!answer.IsSuccess)
            Log.Error($"Connection Error! {answer.Kind}");
        return answer;
    }

    public Task<GachaResultDTOs> MultiplePick(string gachaButtonCode) =>
        PostJson<GachaResultDTOs>(Path + "/multiple_pick", new() { ["gacha_button_code"] = gachaButtonCode }).OrThrow();

    public Task<GachaResultDTOs> PointTrade(string gachaCode, string gachaCeilingItemCode) =>
        PostJson<GachaResultDTOs>(
                Path + "/point_trade",
                new() { ["gacha_code"] = gachaCode, ["gacha_ceiling_item_code"] = gachaCeilingItemCode }
            )
            .OrThrow();

    /// <summary>
    /// The history comes in the same type as the list of gachas, but only GachaLogs is read; null
    /// becomes an empty list.
    /// </summary>
    public async Task<IReadOnlyList<GachaLogDTO>> Logs() => (await GetJson<GachaDTOs>(Path + "/logs").OrThrow()).GachaLogs ?? [];

    /// <summary>Finds the gacha that a ticket is for.</summary>
    public Task<GachaTicketDTO> GetGachaCodeByTicketItemCode(string itemCode) =>
        GetJson<GachaTicketDTO>(Path + "/find_gacha", new() { ["item_code"] = itemCode }).OrThrow();
}
