/*
 * Brings the server's gacha data into the client: loading replaces the whole list, while draws and
 * exchanges merge only what their answer returns. Both of these first store the points from before
 * the call, then send the request through GachaProxy, attach master rows and merge the player's
 * items, units, seals and collection book. Results meant for the result screen are then handed to
 * GachaResultSceneModel. The general change signal goes out last, once the lists that its
 * listeners may read are up to date.
 */
using Tarvo.Model.Master;

namespace Tarvo.Model;

/// <summary>Loads the gachas, draws, and exchanges points.</summary>
partial class GachaModel
{
    [Inject]
    readonly ItemMasterModel _itemMasterModel;

    [Inject]
    readonly RewardModel _rewardModel;

    [Inject]
    readonly SealModel _sealModel;

    [Inject]
    readonly UnitModel _unitModel;

    [Inject]
    readonly CollectionBookModel _collectionBookModel;

    [Inject]
    readonly GachaResultSceneModel _gachaResultSceneModel;

    /// <returns>The result of the call. If it failed, nothing has changed.</returns>
    public async Task<ApiAnswer<GachaDTOs>> Get(bool cancelAutoHideLoadingFlag, bool isExchangePoint)
    {
        var answer = await new GachaProxy(this).Get(cancelAutoHideLoadingFlag, isExchangePoint);
        if (!answer.IsSuccess)
            return answer;
        var list = answer.Record;
        // The master tables go in before the player's records and before any signal, so that a
        // listener looking up a gacha finds rows from the same answer.
        _gachaMasterModel.MastersSetup(list.GachaMasters);
        _gachaMasterModel.MastersSetup(list.GachaCeilingMasters);
        _gachaMasterModel.MastersSetup(list.GachaCeilingItemMasters);
        _gachaMasterModel.MastersSetup(list.GachaCeilingItemRewardMasters);
        _gachaMasterModel.MastersSetup(list.GachaButtonMasters);
        _gachaMasterModel.MastersSetup(list.GachaPickMasters);
        _gachaMasterModel.MastersSetup(list.GachaItemMasters);
        _gachaMasterModel.MastersSetup(list.GachaStepMasters);
        _gachaMasterModel.MastersSetup(list.GachaTabMasters);
        _gachaMasterModel.MastersSetup(list.GachaTransitionMasters);
        // This replaces rather than merges: records absent from the answer are gone afterwards,
        // and null leaves an empty list.
        _gachas = [.. list.Gacha ?? []];
        _gachaCeilings = [.. list.GachaCeilings ?? []];
        // Sends null if there are no points. The exchange counts and reward items are replaced
        // only after this, so listeners that need those have to use the final signal.
        _updateGachaCeiling.Send(_gachaCeilings.FirstOrDefault());
        _gachaCeilingItems = [.. list.GachaCeilingItems ?? []];
        _itemModel.UpdateItems(list.Items);
        RewardItems = list.RewardItems ?? [];
        _itemModel.SetMaster(RewardItems);
        RewardCeilings = list.RewardCeilings ?? [];
        _serverChanged.Send();
        return answer;
    }

    /// <summary>Draws for the result screen.</summary>
    /// <param name="ceilingPoint">The points before the draw.</param>
    public async Task<GachaResultDTOs> MultiplePick(string gachaButtonCode, int ceilingPoint)
    {
        var answer = await Draw(gachaButtonCode, ceilingPoint, screenStays: false);
        // Draw has already attached the master rows, which the result model reads to choose the
        // look of each box.
        Present(answer, answer.GachaResults);
        _serverChanged.Send();
        return answer;
    }

    /// <summary>Draws for a dialog that shows the result itself.</summary>
    public async Task<GachaResultDTOs> MultipleItemPick(string gachaButtonCode, int ceilingPoint)
    {
        // Without a call to Present, the result model keeps the picks and state of the previous
        // presentation; only its points from before the draw change.
        var answer = await Draw(gachaButtonCode, ceilingPoint, screenStays: true);
        _serverChanged.Send();
        return answer;
    }

    /// <summary>
    /// Exchanges points for a reward and presents it like a draw. The picks come in CeilingResults
    /// instead of GachaResults, and the count of exchanges is merged instead of gacha records and
    /// gems.
    /// </summary>
    public async Task<GachaResultDTOs> PointTrade(string gachaCode, string gachaCeilingItemCode, int ceilingPoint)
    {
        _gachaResultSceneModel.SetBeforeCeilingPoint(ceilingPoint);
        var answer = await new GachaProxy(this).PointTrade(gachaCode, gachaCeilingItemCode);
        SetMasters(answer.CeilingResults);
        // The flag is set before Present, so the presentation can tell an exchange from a draw as
        // soon as it starts.
        foreach (var pick in answer.CeilingResults?.Picks ?? [])
            pick.MainIcon.IsPointExchange = true;
        MergeUserData(answer);
        _gachaCeilingItems.Merge(answer.GachaCeilingItems, item => item.GachaCeilingItemCode);
        MergePoints(answer);
        Present(answer, answer.CeilingResults);
        _serverChanged.Send();
        return answer;
    }

    /// <summary>The draw history, as sent by the server.</summary>
    public Task<IReadOnlyList<GachaLogDTO>> Logs() => new GachaProxy(this).Logs();

    /// <summary>Attaches the master rows to the drawn items, and merges what the draw has changed.</summary>
    public void SetMasterToGachaResult(GachaResultDTOs gachaResultDTOs)
    {
        SetMasters(gachaResultDTOs.GachaResults);
        UpdateGachas(gachaResultDTOs.Gacha);
        MergeUserData(gachaResultDTOs);
        if (gachaResultDTOs.Gem is { } gem)
            PlayerData.UpdateGem(gem);
    }

    async Task<GachaResultDTOs> Draw(string gachaButtonCode, int ceilingPoint, bool screenStays)
    {
        // Merging the answer can overwrite the points in _gachaCeilings, so the old value is kept
        // apart for the presentation.
        _gachaResultSceneModel.SetBeforeCeilingPoint(ceilingPoint);
        var answer = await new GachaProxy(this).MultiplePick(gachaButtonCode);
        // A screen that stays open shows the points, and the gachas that depend on them. Other screens load the whole list.
        if (screenStays || answer.GachaResults is { HasItemsOnly: true })
            MergePoints(answer);
        SetMasterToGachaResult(answer);
        return answer;
    }

    /// <summary>
    /// Merges the points by code, then sends the first record of the merged list, whichever one has
    /// changed.
    /// </summary>
    void MergePoints(GachaResultDTOs answer)
    {
        _gachaCeilings.Merge(answer.GachaCeilings, ceiling => ceiling.GachaCeilingCode);
        _updateGachaCeiling.Send(_gachaCeilings.FirstOrDefault());
    }

    void MergeUserData(GachaResultDTOs answer)
    {
        _itemModel.UpdateItems(answer.Items);
        _unitModel.UpdateUnits(answer.Units);
        _sealModel.UpdateSeals(answer.Seals);
        _collectionBookModel.UpdateWithUnits(answer.CollectionBook);
    }

    void Present(GachaResultDTOs answer, GachaResultDTO? result)
    {
        _gachaResultSceneModel.SetGachaResult(
            answer.Gacha ?? [],
            answer.GachaCeilings ?? [],
            result?.Picks ?? [],
            result?.ExtendItems ?? []
        );
        // The state is set after the result, so that whoever reacts to it finds the new picks.
        _gachaResultSceneModel.SetState(GachaResultSceneModel.StateEnum.Initializing);
    }

    void SetMasters(GachaResultDTO? result)
    {
        _rewardModel.SetMasters(result?.Picks ?? []);
        _itemModel.SetMaster(result?.ExtendItems ?? []);
    }
}
