/*
 * Compares the price of a redraw with the player's gems and answers with the choice; the draw
 * itself isn't made here. DECIDE needs enough gems. Otherwise a message offers the shop, and the
 * figures are refreshed when it closes, so the player can decide again.
 */
using Tarvo.Model;
using Tarvo.Shared;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>Asks whether to draw the perks again, and leads to the gem shop if the player can't pay for it.</summary>
public sealed class PerkReDrawDialogPresenter : BaseDialogPresenter<PerkReDrawDialogView, PerkReDrawDialogData>
{
    const string GemPurchaseConfirmation = "GEM_PURCHASE_CONFIRMATION";

    [Inject]
    readonly ApplicationConfigModel _applicationConfigModel;

    [Inject]
    readonly PlayerDataModel _playerDataModel;

    /// <summary>
    /// Registered under its name before any tap, so that OnClickDecideButton can look it up and
    /// rely on a result.
    /// </summary>
    public PerkReDrawDialogPresenter() =>
        _simpleMessageDialogDataList.Add(
            new()
            {
                DataUniqueName = GemPurchaseConfirmation,
                TitleText = "ジェム不足",
                MessageText = "ジェムが足りません。\nジェムを購入しますか？",
                Buttons = ButtonMode.CANCEL | ButtonMode.DECIDE,
                DecButtonLabel = "ショップへ",
            }
        );

    int RepickCount => _data.PerkGrantLevelData.RepickCount;
    ApplicationConfigDTO Config => _applicationConfigModel.Config;

    /// <summary>
    /// With a FreeRepickCount of 2, a redraw is free at counts 0 and 1, and costs RepickGemCount
    /// from 2 on.
    /// </summary>
    public int GetRepickGemCount() => RepickCount < Config.FreeRepickCount ? 0 : Config.RepickGemCount;

    protected override void Initialize(PerkReDrawDialogData data)
    {
        UpdateView();
        _view.OnClickDecideButtonObservable.Subscribe(_ => OnClickDecideButton());
        AnswerOn(_view.OnClickCancelButtonObservable.Merge(_view.OnClickCloseButtonObservable), ButtonMode.CLOSE);
    }

    void UpdateView() => _view.Initialize(RepickCount, _playerDataModel.Gem.TotalGem, Config.MaxRepickCount, GetRepickGemCount());

    void OnClickDecideButton()
    {
        // A free redraw has the price 0, so it passes even without gems.
        if (_playerDataModel.Gem.TotalGem >= GetRepickGemCount())
            Answer(ButtonMode.DECIDE);
        else
            ShowSimpleDialog(GetSimpleMessageDialogData(GemPurchaseConfirmation)!, OpenPaymentShop).Forget();
    }

    /// <summary>Opens the shop, and updates this dialog when it closes.</summary>
    void OpenPaymentShop() =>
        ShowDialog(new PaymentShopDialogData { IsBattlePass = false }, SharedDialogs.PaymentShop, callBack: UpdateView);
}
