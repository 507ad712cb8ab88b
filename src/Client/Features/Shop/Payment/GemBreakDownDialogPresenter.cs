using Mirel.MVRP.Data;
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.View.Shop;

namespace Tarvo.Presenter.Shop;

/// <summary>Shows how many of the player's gems are free and how many are paid.</summary>
public sealed class GemBreakDownDialogPresenter : BaseDialogPresenter<GemBreakDownDialogView>
{
    [Inject]
    readonly ItemMasterModel _itemMasterModel;

    [Inject]
    readonly UserModel _userModel;

    public override void Initialize(DialogData? data)
    {
        _view.Initialize(
            _itemMasterModel.FreeGemItemMaster?.Name ?? "",
            _itemMasterModel.PayedGemItemMaster?.Name ?? "",
            _userModel.PlayerData.Gem
        );
        if (_itemMasterModel is { FreeGemItemMaster: { } free, PayedGemItemMaster: { } paid })
            _view.SetIcons(free.AlphaAssetName, paid.AlphaAssetName);
        _view.PaidGemDetailObservable.Subscribe(_ => OnClickPaidGemDetailButton().Forget());
        AnswerOn(_view.CloseObservable, ButtonMode.CLOSE);
    }

    /// <summary>If the request fails, the player has already been told, and no list opens.</summary>
    async Task OnClickPaidGemDetailButton()
    {
        if (await _userModel.GetPaidGemDetails() is { } details)
            ShowDialog(new PaidGemDetailDialogData { Details = details }, ObjectTemplate.Of<PaidGemDetailDialogPresenter>());
    }
}
