using Tarvo.Model.Master;

namespace Tarvo.Presenter.Shared;

/// <summary>Chooses how a new unit or seal is greeted: guests from elsewhere have a greeting of their own.</summary>
public sealed class NewItemOverlaySelector : Component
{
    const string COLLABO_COMMON_ASSET_NAME = "collabo_common";

    [Inject]
    readonly SealMasterModel _sealMasterModel;

    readonly ObjectTemplate _newItemDialogPrefab = ObjectTemplate.Of<NewItemOverlayPresenter>();
    readonly ObjectTemplate _newItemDialogForCollaboPrefab = new("NewItemOverlayForCollabo", static () =>
        new NewItemOverlayPresenter(isCollabo: true).Object
    );

    /// <summary>A greeting that the game doesn't know is the usual one, so that nothing new goes unseen.</summary>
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
