/*
 * Holds the present box as the server last sent it, and spreads the effects of a claim to the
 * models concerned. GetPresents only replaces the box, through UpdateData. Receive and ReceiveAll
 * hand their response to Take, which passes on rewards and emblem data first, then the box and its
 * notification states.
 */
using Tarvo.Model.Master;

namespace Tarvo.Model;

/// <summary>The presents that the server keeps for the player until they are claimed.</summary>
public sealed class PresentBoxModel : BaseModel
{
    [Inject]
    readonly RewardModel _rewardModel;

    [Inject]
    readonly ProfileModel _profileModel;

    [Inject]
    readonly ItemMasterModel _itemMasterModel;

    [Inject]
    readonly NotificationModel _notificationModel;

    /// <summary>
    /// Taken from the server rather than counted from Presents, so the two need not agree.
    /// </summary>
    public int TotalCount { get; private set; }
    public IReadOnlyList<PresentDTO> Presents { get; private set; } = [];

    /// <summary>The presents claimed recently.</summary>
    public IReadOnlyList<PresentDTO> ReceivedPresents { get; private set; } = [];

    public async Task GetPresents()
    {
        // A null answer leaves the present box and its notification count as they were.
        if (await new PresentProxy(this).GetPresents() is { } box)
            UpdateData(box);
    }

    /// <returns>Null if another call was running.</returns>
    public async Task<PresentReceiveDTO?> Receive(long presentId, string mission_category_code) =>
        Take(await new PresentProxy(this).Receive(presentId, mission_category_code));

    /// <returns>Null if another call was running.</returns>
    public async Task<PresentReceiveDTO?> ReceiveAll(bool isDescending, string mission_category_code) =>
        Take(await new PresentProxy(this).ReceiveAll(isDescending, mission_category_code));

    public void UpdateData(PresentBoxDTO presentBoxDTO)
    {
        TotalCount = presentBoxDTO.TotalCount;
        Presents = presentBoxDTO.Presents;
        ReceivedPresents = presentBoxDTO.ReceivedPresents;
        _notificationModel.SetPresentBoxCount(TotalCount);
        // Claimed presents need their item masters as well, so the loop covers both lists.
        foreach (var present in Presents.Concat(ReceivedPresents))
            SetMasters(present);
    }

    public void SetMasters(PresentDTO presentDTO) => presentDTO.SetMasters(_itemMasterModel.GetMasterByCode(presentDTO.ItemCode)!);

    /// <summary>Passes everything that a response has changed to the models that keep it.</summary>
    public void UpdateUserData(PresentReceiveDTO result)
    {
        _rewardModel.Receive(result);
        var emblem = result.EmblemPoint;
        _profileModel.SetEmblem(emblem.Point, emblem.CurrentEmblemCode, emblem.ObtainableEmblemCode);
    }

    PresentReceiveDTO? Take(PresentReceiveDTO? result)
    {
        if (result is null)
            return null;
        // Comes before the box check because a response without a box still carries rewards and
        // emblem points that must be applied.
        UpdateUserData(result);
        if (result.PresentBoxes is not { } box)
            return result;
        UpdateData(box);
        // UpdateData sets only the present count, so these three states change after a claim but
        // not after GetPresents.
        _notificationModel.SetMissionRewardReceivableCount(box.MissionRewardReceivableCount);
        _notificationModel.SetCollectionRewardReceivableCount(box.CollectionRewardReceivableCount);
        _notificationModel.SetPanelMissionAchieve(box.IsPanelMissionReceivable);
        return result;
    }
}
