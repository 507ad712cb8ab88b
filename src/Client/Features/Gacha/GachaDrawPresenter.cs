using Mirel.MVRP.Data;
using Tarvo.Model;
using Tarvo.Model.Master;

namespace Tarvo.Presenter.Gacha;

/// <summary>Makes a draw, from the question to the server's answer, for the gacha screen and for drawing again.</summary>
public sealed class GachaDrawPresenter : BasePresenter
{
    static readonly ObjectTemplate _confirmDialogPrefab = ObjectTemplate.Of<LotConfirmDialogPresenter>();

    [Inject]
    readonly GachaModel _gachaModel;

    [Inject]
    readonly GachaSceneModel _sceneModel;

    [Inject]
    readonly GachaResultSceneModel _resultSceneModel;

    [Inject]
    readonly ItemMasterModel _itemMasterModel;

    [Inject]
    readonly AttributionManager _attributionManager;

    [Inject]
    readonly Purse _purse;

    /// <summary>True from the question to the server's answer.</summary>
    public bool IsDrawing { get; private set; }

    /// <summary>Returns the current price of a draw, and what the player has. A draw that is always free costs 0 gems.</summary>
    /// <param name="isRetry">Whether it is repeated. Then it never has the price of the first draw.</param>
    public GachaLotConfirmDialogData? Quote(GachaMaster gacha, GachaButtonMaster button, bool isRetry)
    {
        var firstCost = !isRetry && button.isDiscount(_gachaModel.GetGacha(gacha)) ? button.FirstRequire : null;
        var cost = firstCost ?? _gachaModel.GetRequiredItem(button);
        if ((cost is null ? _itemMasterModel.FreeGemItemMaster : _itemMasterModel.GetMasterByCode(cost.ItemCode)) is not { } item)
            return null;
        return new()
        {
            InventoryItemAmount = _purse.GetInventoryItemAmount(item),
            RequireItemAmount = cost?.ItemAmount ?? 0,
            RequireItemMaster = item,
            IsFirstPrice = firstCost is not null,
            GachaButtonMaster = button,
            GachaMaster = gacha,
        };
    }

    /// <param name="ceilingPoint">The points before the draw.</param>
    /// <returns>Null if the player has cancelled or can't pay.</returns>
    public async Task<GachaResultDTOs?> ConfirmAndDraw(GachaMaster gacha, GachaButtonMaster button, int ceilingPoint, bool isRetry)
    {
        if (IsDrawing || Quote(gacha, button, isRetry) is not { } data)
            return null;
        SceneObject? dialog = null;
        IsDrawing = true;
        try
        {
            (dialog, var answer) = await _dialogManager.Show(data, _confirmDialogPrefab);
            if (!answer.IsAdmit())
                return null;
            var item = data.RequireItemMaster!;
            if (_purse.GetInventoryItemAmount(item) < data.RequireItemAmount)
            {
                ShowSimpleMessage("注意", item.Name + "が不足しています。").Forget();
                return null;
            }
            if (!isRetry)
                _resultSceneModel.SetGachaConfirmDialogData(data);
            using var hold = HoldScreen();
            var result = await _gachaModel.MultiplePick(button.Code, ceilingPoint);
            _sceneModel.UpdateAvailableJudgeGachaDic();
            _attributionManager.LotGacha(gacha.Code, button.Code, item.Name, data.RequireItemAmount, isRetry);
            return result;
        }
        finally
        {
            IsDrawing = false;
            _dialogManager.Hide(dialog);
        }
    }
}
