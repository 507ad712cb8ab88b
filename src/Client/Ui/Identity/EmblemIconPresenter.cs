/*
 * Finds the picture in two steps: the code gives the emblem's master, and that one's ItemCode
 * gives the item master with the asset name. The icon is active only if the second step finds an
 * item.
 */
using Tarvo.Model.Master;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>A player's emblem; hidden for a player without one.</summary>
public sealed class EmblemIconPresenter : BasePresenter
{
    [Inject]
    readonly PlayerMasterModel _playerMasterModel;

    [Inject]
    readonly ItemMasterModel _itemMasterModel;

    readonly EmblemIconView _view = new();

    public EmblemIconPresenter() => _view.Object.Add(this);

    public void Initialize(string? emblemCode)
    {
        var emblem = string.IsNullOrEmpty(emblemCode) ? null : _playerMasterModel.GetEmblemMaster(emblemCode);
        var item = _itemMasterModel.GetMasterByCode(emblem?.ItemCode);
        _view.SetIconActive(item is not null);
        if (item is not null)
            _view.SetIcon(item.AlphaAssetName);
    }
}
