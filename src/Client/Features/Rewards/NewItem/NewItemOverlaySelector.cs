using Tarvo.Model.Master;

namespace Tarvo.Presenter.Shared;

/// <summary>Chooses the presentation of a new unit or seal. Those of collaborations have their own.</summary>
public sealed class NewItemOverlaySelector : Component
{
    const string COLLABO_COMMON_ASSET_NAME = "collabo_common";

    [Inject]
    readonly SealMasterModel _sealMasterModel;

    readonly ObjectTemplate _newItemDialogPrefab = ObjectTemplate.Of<NewItemOverlayPresenter>();
    readonly ObjectTemplate _newItemDialogForCollaboPrefab = new("NewItemOverlayForCollabo", static () =>
        new NewItemOverlayPresenter(isCollabo: true).Object
    );

    /// <summary>An unknown name returns the default presentation, so that nothing new is left out.</summary>
    public Task<ObjectTemplate> GetNewItemDialogPrefab(string? assetName) =>
        Task.FromResult(assetName == COLLABO_COMMON_ASSET_NAME ? _newItemDialogForCollaboPrefab : _newItemDialogPrefab);

    public Task<ObjectTemplate> GetNewItemDialogPrefab(SealMaster? gainedSealMaster) =>
        GetNewItemDialogPrefab(
            gainedSealMaster is null ? "" : _sealMasterModel.GetGainEffectMasterBySealMaster(gainedSealMaster)?.AssetName
        );

    public Task<ObjectTemplate> GetNewItemDialogPrefab(UnitMaster gainedUnitMaster) =>
        GetNewItemDialogPrefab(_sealMasterModel.GetSealMasterByUnitcode(gainedUnitMaster.Code));

    public Task<ObjectTemplate> GetNewItemDialogPrefab(RewardItem2DTO rewardItem) =>
        rewardItem.MainIcon.UnitMaster is { } unit ? GetNewItemDialogPrefab(unit) : GetNewItemDialogPrefab(rewardItem.MainIcon.SealMaster);
}
