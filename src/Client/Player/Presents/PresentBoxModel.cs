using Mirel.Engine;
using Tarvo.Data.DTO;
using Tarvo.Model.Master;

namespace Tarvo.Model;

/// <summary>What the server has put aside for the player, until it is taken.</summary>
public sealed class PresentBoxModel : BaseModel
{
    [Inject]
    readonly SealModel _sealModel;

    [Inject]
    readonly UnitModel _unitModel;

    [Inject]
    readonly ItemModel _itemModel;

    [Inject]
    readonly ProfileModel _profileModel;

    [Inject]
    readonly CollectionBookModel _collectionBookModel;

    [Inject]
    readonly HomeModel _homeModel;

    [Inject]
    readonly ItemMasterModel _itemMasterModel;

    [Inject]
    readonly NotificationModel _notificationModel;

    public int TotalCount { get; private set; }
    public IReadOnlyList<PresentDTO> Presents { get; private set; } = [];

    /// <summary>Those taken lately.</summary>
    public IReadOnlyList<PresentDTO> ReceivedPresents { get; private set; } = [];

    public async Task GetPresents() => UpdateData(await new PresentProxy(this).GetPresents());

    /// <returns>Nothing when another call was under way.</returns>
    public async Task<PresentReceiveDTO?> Receive(long presentId, string mission_category_code) =>
        Take(await new PresentProxy(this).Receive(presentId, mission_category_code));

    /// <returns>Nothing when another call was under way.</returns>
    public async Task<PresentReceiveDTO?> ReceiveAll(bool isDescending, string mission_category_code) =>
        Take(await new PresentProxy(this).ReceiveAll(isDescending, mission_category_code));

    public void UpdateData(PresentBoxDTO presentBoxDTO)
    {
        TotalCount = presentBoxDTO.TotalCount;
        Presents = presentBoxDTO.Presents;
        ReceivedPresents = presentBoxDTO.ReceivedPresents;
        _notificationModel.SetPresentBoxCount(TotalCount);
        foreach (var present in Presents.Concat(ReceivedPresents))
            SetMasters(present);
    }

    public void SetMasters(PresentDTO presentDTO) => presentDTO.SetMasters(_itemMasterModel.GetMasterByCode(presentDTO.ItemCode)!);

    /// <summary>Hands everything that an answer changed to the models that keep it.</summary>
    public void UpdateUserData(PresentReceiveDTO result)
    {
        _itemModel.UpdateItems(result.Items);
        _unitModel.UpdateUnits(result.Units);
        _sealModel.UpdateSeals(result.Seals);
        _profileModel.UpdateProfileBackgrounds(result.ProfileBackgrounds);
        _profileModel.UpdateLogos(result.Logos);
        var emblem = result.EmblemPoint;
        _profileModel.SetEmblem(emblem.Point, emblem.CurrentEmblemCode, emblem.ObtainableEmblemCode);
        _collectionBookModel.UpdateWithUnits(result.CollectionBook);
        _homeModel.UpdateHomeBackgrounds(result.HomeBackgrounds);
        PlayerData.UpdateData(result.Player);
        PlayerData.UpdateGem(result.Gem);
        // An answer without frames has an empty list, which would take all of them away.
        if (result.IconFrames.Count > 0)
            _profileModel.UpdateIconFrames(result.IconFrames);
        _profileModel.UpdateTitles(result.Titles);
    }

    PresentReceiveDTO? Take(PresentReceiveDTO? result)
    {
        if (result is null)
            return null;
        var box = result.PresentBoxes;
        UpdateData(box);
        UpdateUserData(result);
        _notificationModel.SetMissionRewardReceivableCount(box.MissionRewardReceivableCount);
        _notificationModel.SetCollectionRewardReceivableCount(box.CollectionRewardReceivableCount);
        _notificationModel.SetPanelMissionAchieve(box.IsPanelMissionReceivable);
        return result;
    }
}
