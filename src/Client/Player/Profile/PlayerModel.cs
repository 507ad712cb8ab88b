using Tarvo.Shared;

namespace Tarvo.Model;

/// <summary>Calls about the player that several screens make.</summary>
public sealed class PlayerModel : BaseModel, ITotalPowerReport
{
    [Inject]
    readonly UnitModel _unitModel;

    [Inject]
    readonly AttributionManager _attributionManager;

    /// <summary>As the server last knew it.</summary>
    int _totalPower;

    /// <param name="mission_category_code">The seal missions being played; empty when there are none.</param>
    public Task<EnterHomeDTO> EnterHome(string mission_category_code) => new PlayerProxy(this).EnterHome(mission_category_code);

    public void SetTotalPower(int totalPower) => _totalPower = totalPower;

    /// <summary>Has the server add up the player's power, if it changed. Growth that the server doesn't know yet has to wait.</summary>
    public async Task UpdateTotalPower()
    {
        if (_unitModel.HasUnsentGrowth)
            return;
        var totalPower = _unitModel.GetTotalPower();
        if (totalPower != _totalPower && await new PlayerProxy(this).UpdateTotalPower())
            _totalPower = totalPower;
    }

    /// <summary>Fetches gems that were bought in a store outside the game.</summary>
    /// <returns>False when the server didn't tell.</returns>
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

    /// <summary>Opens a web page in the player's name.</summary>
    public async Task<string?> GetJwtToken() => (await new PlayerProxy(this).GetJwtToken())?.Token;
}
