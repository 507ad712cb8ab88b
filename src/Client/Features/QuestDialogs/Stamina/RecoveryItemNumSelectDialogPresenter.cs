/*
 * Works out how many times the player can restore stamina with gems or an item, and keeps the
 * chosen quantity in the dialog model. The model must be initialized first, since its item is used
 * without a null check.
 */
using Mirel.MVRP.Data;
using Tarvo.Model.Shared;
using Tarvo.View.Shared;

namespace Tarvo.Presenter.Shared;

/// <summary>Asks for the quantity: no more than the player has, and no more than the maximum stamina allows.</summary>
public sealed class RecoveryItemNumSelectDialogPresenter : BaseDialogPresenter<RecoveryItemNumSelectDialogView>
{
    [Inject]
    readonly RecoveryItemNumSelectDialogModel _dialogModel;

    [Inject]
    readonly StaminaShopModel _staminaShopModel;

    public RecoveryItemNumSelectDialogPresenter()
    {
        AnswerOn(_view.CancelButtonObservable, ButtonMode.CANCEL);
        AnswerOn(_view.DecideButtonObservable, ButtonMode.OK);
    }

    public override void Initialize(DialogData? data)
    {
        var (item, isGem) = (_dialogModel.ItemMaster!, _dialogModel.IsGem);
        var (config, player) = (_staminaShopModel.ApplicationConfig.Config, _staminaShopModel.PlayerData);
        var (gain, cost) = isGem ? (config.PaidStamina, config.PaidStaminaGem) : (item.KindValue, 1);
        // Gems have a price per use, while an item counts as 1.
        var owned = isGem ? player.Gem.TotalGem : _dialogModel.Item?.Quantity ?? 0;
        var leftToday = config.PaidStaminaLimitPerDay - player.Player.DailyPaidStaminaCount;
        var stock = isGem ? Math.Min(leftToday, Share(owned, cost)) : owned;
        // Rounding down keeps stamina within the maximum: 150 missing at 60 each allows 2. With
        // 250 gems at 100 each but 1 purchase left today, the stock lowers that to 1.
        var most = Math.Min(Share(config.MaxStamina - player.Player.Stamina, gain), stock);
        _view.Initialize(item, cost, owned, most, player.Player.Stamina, gain, isGem);
        _view.SetPayStaminaNum(isGem, config.PaidStaminaLimitPerDay, leftToday);
        // Needs the values that the view's Initialize has stored.
        SetNum(_dialogModel.UseNum);
        _view.ChangeValueObservable.Subscribe(SetNum).AddTo(this);
    }

    /// <summary>
    /// A gain or cost of 0 allows no uses instead of dividing by zero.
    /// </summary>
    static int Share(int all, int each) => each == 0 ? 0 : all / each;

    void SetNum(int num)
    {
        _dialogModel.UpdateUseNum(num);
        _view.SetUseNum(num);
    }
}
