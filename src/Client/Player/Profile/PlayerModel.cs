using Tarvo.Shared;

namespace Tarvo.Model;

/// <summary>Calls for the player that several screens share.</summary>
public sealed class PlayerModel : BaseModel, ITotalPowerReport
{
    [Inject]
    readonly UnitModel _unitModel;

    [Inject]
    readonly AttributionManager _attributionManager;

    /// <summary>The total power that the server last knew.</summary>
    int _totalPower;

    /// <param name="mission_category_code">The current category of seal missions; empty for none.</param>
    public Task<EnterHomeDTO> EnterHome(string mission_category_code) => new PlayerProxy(this).EnterHome(mission_category_code);

    public void SetTotalPower(int totalPower) => _totalPower = totalPower;

    /// <summary>Has the server update the player's total power if it has changed, but not while there is unsent growth.</summary>
    public async Task UpdateTotalPower()
    {
        if (_unitModel.HasUnsentGrowth)
            return;
        var totalPower = _unitModel.GetTotalPower();
        if (totalPower != _totalPower && await new PlayerProxy(this).UpdateTotalPower())
            _totalPower = totalPower;
    }

    /// <summary>Fetches gems that were bought in a store outside the game.</summary>
    /// <returns>False if the call failed.</returns>
    public async Task<bool> GemForceSync()
    {
        if (await new PaymentProxy(this).ForceSync() is not { } answer)
            return false;
        PlayerData.UpdateGem(answer.Gem);
        foreach (var (index, item) in answer.AppPayItems.Index())
            _attributionManager.AppPayPurchase(
                item.ProductId,
                item.ItemPrice,
                item.ItemNum,
                item.CurrencyCode,
                $"{Guid.NewGuid()}_{index}"
            );
        return true;
    }

    /// <summary>Returns a token that opens web pages as this player; null if the call failed.</summary>
    public async Task<string?> GetJwtToken() => (await new PlayerProxy(this).GetJwtToken())?.Token;
}
