/*
 * Offers the way out of a finished draw: the view is filled while hidden, appears when the scene
 * model reaches ShowButtons, and its clicks lead to GoBack or StartRetry. A retry builds a
 * confirmation from the button and gacha of the last draw; if the player agrees, Draw checks the
 * stock, picks again and loads the result scene anew. Ceiling points come from the records of the
 * result model, matched by the code of the current ceiling.
 */
using Mirel.Engine;
using Mirel.MVRP;
using Mirel.MVRP.Data;
using R3;
using Tarvo.Data;
using Tarvo.Data.Master;
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.Shared;
using Tarvo.View.Gacha;
using static Tarvo.Model.GachaResultSceneModel;

namespace Tarvo.Presenter.Gacha;

/// <summary>After a draw: back, or once more.</summary>
public sealed class GachaResult_06ButtonsPresenter : BasePresenter
{
    static readonly ObjectTemplate _confirmDialogPrefab = ObjectTemplate.Of<LotConfirmDialogPresenter>();

    [Inject]
    readonly GachaModel _gachaModel;

    [Inject]
    readonly GachaSceneModel _gachaSceneModel;

    [Inject]
    readonly GachaResultSceneModel _model;

    [Inject]
    readonly ItemMasterModel _itemMasterModel;

    [Inject]
    readonly SharedSceneModel _sharedSceneModel;

    [Inject]
    readonly AttributionManager _attributionManager;

    [Inject]
    readonly Purse _stock;

    readonly GachaResult_06ButtonsView _view = new();
    bool _isRetrying;

    public GachaResult_06ButtonsPresenter() => _view.Object.Add(this);

    protected override void OnEnabled()
    {
        _view.SetVisible(false);
        _view.SetEnableRetryButton(CanRetry());
        _view.SetExtendItems(_model.GachaResultExtendItems);
        ShowPoints();
        _view.OnClickCancelButton.Subscribe(_ => GoBack()).WhileEnabled(this);
        _view.OnClickRetryButton.Subscribe(_ => StartRetry().Forget()).WhileEnabled(this);
        // The filter keeps the back key from leaving during the earlier stages.
        _sharedSceneModel.BackKeyCommand.Where(_ => _model.State == StateEnum.ShowButtons).Subscribe(_ => GoBack()).WhileEnabled(this);
        _model.StateObservable.Where(static state => state == StateEnum.ShowButtons).Subscribe(_ => Show()).WhileEnabled(this);
    }

    void Show()
    {
        _view.SetVisible(true);
        // SceneInitializeInResult turned the back key off before the scene was shown, so it has to
        // be allowed again here.
        _sharedSceneModel.SetCanUseBackKey(true);
    }

    /// <summary>What is bought with points can't be drawn again, nor what has reached its limit.</summary>
    bool CanRetry()
    {
        if (_model.GachaLotConfirmDialogData is not { GachaButtonMaster: { } button, GachaMaster: { } gacha })
            return false;
        var record = _gachaModel.GetGacha(gacha.Code);
        // A daily limit goes before the total one, and BuyLimit isn't read then. With a daily
        // limit of 3, a DailyCount of 2 allows a retry and 3 doesn't. A gacha without a record
        // counts as never drawn.
        if (button.DailyGachaCount >= 1)
            return (record?.DailyCount ?? 0) < button.DailyGachaCount;
        // A BuyLimit of zero or less means that there is no limit.
        return button.BuyLimit <= 0 || (record?.Count ?? 0) < button.BuyLimit;
    }

    void ShowPoints()
    {
        var code = _gachaSceneModel.GachaCeilingMaster?.Code;
        var after = _model.GachaCeilingDTOs.FirstOrDefault(ceiling => ceiling.GachaCeilingCode == code)?.Point ?? 0;
        // Only a rise is shown: from 30 to 40 the view gets both numbers, while an equal or lower
        // value, or no ceiling at all, turns the display off.
        var isGained = code is not null && after > _model.BeforeCeilingPoint;
        _view.SetExpandPoint(isGained);
        if (isGained)
            _view.SetExpandPointText(_model.BeforeCeilingPoint, after);
    }

    void GoBack()
    {
        // While the tutorial is running, it decides what comes next, and no scene is loaded from
        // here.
        if (_tutorialManager.IsRunning)
            _tutorialManager.TakeOver();
        else
            LoadScene(SceneCodes.Gacha, addHistory: false, drawTips: false, showOverlayLoading: true);
    }

    async Task StartRetry()
    {
        // A click while a retry is under way ends here, so a double tap opens only one dialog.
        if (_isRetrying || _model.GachaLotConfirmDialogData is not { GachaButtonMaster: { } button, GachaMaster: { } gacha })
            return;
        var cost = _gachaModel.GetRequiredItem(button);
        // If no master is found for the item of the cost, the free gem takes its place. Only if
        // that is missing too does the retry end without a dialog.
        if ((_itemMasterModel.GetMasterByCode(cost?.ItemCode ?? "") ?? _itemMasterModel.FreeGemItemMaster) is not { } costItem)
            return;
        _isRetrying = true;
        var data = new GachaLotConfirmDialogData
        {
            InventoryItemAmount = _stock.GetInventoryItemAmount(costItem),
            RequireItemAmount = cost?.ItemAmount ?? 0,
            RequireItemMaster = costItem,
            GachaButtonMaster = button,
            GachaMaster = gacha,
        };
        var (dialog, answer) = await _dialogManager.Show(data, _confirmDialogPrefab);
        // Draw is awaited inside the try, so the flag and the dialog last until it is done, and
        // both are released even if it throws.
        try
        {
            if (answer.IsAdmit())
                await Draw(data, costItem);
        }
        finally
        {
            _isRetrying = false;
            _dialogManager.Hide(dialog);
        }
    }

    async Task Draw(GachaLotConfirmDialogData data, ItemMaster costItem)
    {
        // The stock is read again because it may have changed while the dialog was open; the
        // amount in data is from before.
        if (_stock.GetInventoryItemAmount(costItem) < data.RequireItemAmount)
        {
            ShowSimpleMessage("注意", costItem.Name + "が不足しています。").Forget();
            return;
        }
        using var hold = HoldScreen();
        // The pick comes first: if it throws, no draw is reported and no scene is loaded. The
        // button and the gacha can't be null here, since StartRetry matched both.
        await _gachaModel.MultiplePick(data.GachaButtonMaster!.Code, CeilingPoint());
        _gachaSceneModel.UpdateAvailableJudgeGachaDic();
        _attributionManager.LotGacha(
            data.GachaMaster!.Code,
            data.GachaButtonMaster.Code,
            costItem.Name,
            data.RequireItemAmount,
            retry: true
        );
        LoadScene(SceneCodes.GachaResult, addHistory: false, drawTips: false, showOverlayLoading: true);
    }

    /// <summary>
    /// Gives the points that ShowPoints treats as the state after the last draw, or 0 without a
    /// ceiling or a matching record.
    /// </summary>
    int CeilingPoint() =>
        _gachaSceneModel.GachaCeilingMaster is { } ceiling
            ? _model.GachaCeilingDTOs.FirstOrDefault(record => record.GachaCeilingCode == ceiling.Code)?.Point ?? 0
            : 0;
}
