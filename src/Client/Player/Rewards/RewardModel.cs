using Tarvo.Model.Master;

namespace Tarvo.Model;

/// <summary>
/// Distributes the rewards in a response: passes every changed record to the model that keeps it. Records missing from the response stay as
/// they are.
/// </summary>
public sealed class RewardModel
{
    [Inject]
    readonly ItemModel _itemModel;

    [Inject]
    readonly UnitModel _unitModel;

    [Inject]
    readonly SealModel _sealModel;

    [Inject]
    readonly ProfileModel _profileModel;

    [Inject]
    readonly HomeModel _homeModel;

    [Inject]
    readonly CollectionBookModel _collectionBookModel;

    [Inject]
    readonly PlayerDataModel _playerDataModel;

    [Inject]
    readonly ContentsPointModel _contentsPointModel;

    [Inject]
    readonly PerkGrantModel _perkGrantModel;

    [Inject]
    readonly ItemMasterModel _itemMasterModel;

    [Inject]
    readonly UnitMasterModel _unitMasterModel;

    [Inject]
    readonly SealMasterModel _sealMasterModel;

    public void Receive(RewardResponseBaseDTO answer)
    {
        _unitModel.UpdateUnits(answer.Units);
        _collectionBookModel.UpdateWithUnits(answer.CollectionBook);
        ReceiveTheRest(answer);
        // An event's coins also count as its points, wherever they come from.
        if (answer.UserDataDTO?.ContentsPoints is { Count: > 0 } points)
            _contentsPointModel.SetContentsPoints(points, reset: false);
    }

    /// <summary>Like <see cref="Receive"/>, but returns the known units as they were, so that a result can show their progress.</summary>
    public IReadOnlyList<UnitDTO> ReceiveReturnPrevUnits(RewardResponseBaseDTO answer)
    {
        _collectionBookModel.UpdateWithUnits(answer.CollectionBook);
        var previous = _unitModel.UpdateUnitsReturnPrevUnits(answer.Units) ?? [];
        ReceiveTheRest(answer);
        return previous;
    }

    /// <summary>Attaches the master rows to reward icons.</summary>
    public void SetMasters(IEnumerable<RewardItem2DTO> icons)
    {
        foreach (var icon in icons)
        {
            SetMaster(icon.MainIcon);
            if (icon.SubIcon is { } sub)
                SetMaster(sub);
        }
    }

    void ReceiveTheRest(RewardResponseBaseDTO answer)
    {
        _itemModel.UpdateItems(answer.Items);
        _sealModel.UpdateSeals(answer.Seals);
        _profileModel.AddIconFrames(answer.IconFrames);
        _profileModel.UpdateTitles(answer.Titles);
        _profileModel.UpdateLogos(answer.Logos);
        _profileModel.UpdateProfileBackgrounds(answer.ProfileBackgrounds);
        _homeModel.UpdateHomeBackgrounds(answer.HomeBackgrounds);
        _playerDataModel.UpdateData(answer.Player);
        _playerDataModel.UpdateGem(answer.Gem);
        _perkGrantModel.UpdatePerkUnitData(answer.UserDataDTO?.PerkPartyUnits);
    }

    void SetMaster(RewardItemPartDTO icon)
    {
        icon.ItemMaster = icon.ItemCode.Length > 0 ? _itemMasterModel.GetMasterByCode(icon.ItemCode) : null;
        icon.SealMaster = icon.SealCode.Length > 0 ? _sealMasterModel.GetSealMaster(icon.SealCode) : null;
        icon.UnitMaster = icon.UnitCode.Length > 0 ? _unitMasterModel.GetUnitMaster(icon.UnitCode) : null;
        foreach (var converted in icon.ExchangeItems)
            converted.ItemMaster = _itemMasterModel.GetMasterByCode(converted.ItemCode);
    }
}
