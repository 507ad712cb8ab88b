using Mirel.Engine;
using Mirel.MVRP;
using Mirel.MVRP.Data;
using R3;
using Tarvo.Data;
using Tarvo.Data.DTO;
using Tarvo.Data.Master;
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.Shared;
using Tarvo.View.Gacha;

namespace Tarvo.Presenter.Gacha;

/// <summary>The draws on offer, and drawing: asked once more, paid, and on to the result.</summary>
public sealed class GachaButtonsPresenter : BasePresenter
{
    static readonly ObjectTemplate _confirmDialogPrefab = ObjectTemplate.Of<LotConfirmDialogPresenter>();
    static readonly ObjectTemplate _onlyItemRewardDialogPrefab = ObjectTemplate.Of<OnlyItemRewardDialogPresenter>();

    [Inject]
    readonly PlayerDataModel _playerDataModel;

    [Inject]
    readonly GachaSceneModel _sceneModel;

    [Inject]
    readonly GachaResultSceneModel _resultSceneModel;

    [Inject]
    readonly GachaModel _model;

    [Inject]
    readonly ItemMasterModel _itemMasterModel;

    [Inject]
    readonly AttributionManager _attributionManager;

    [Inject]
    readonly Purse _stock;

    readonly GachaButtonsView _view = new();
    readonly CompositeDisposable _disposable = [];
    bool _isDrawing;

    public GachaButtonsPresenter() => _view.Object.Add(this);

    /// <summary>What the player can pay with; it has its own place on the screen.</summary>
    public SceneObject GemPart => _view.GemPart;

    protected override void OnEnabled()
    {
        Watch.Value(() => _playerDataModel.Gem).Subscribe(OnChangedInventoryGem).WhileEnabled(this);
        _view.OnClickAddButton.Subscribe(_ => ShowDialog(new PaymentShopDialogData(), SharedDialogs.PaymentShop)).WhileEnabled(this);
        _sceneModel.OnChangeCurrentGachaMaster.Subscribe(OnChangeCurrentGachaMaster).WhileEnabled(this);
    }

    protected override void OnDestroyed() => _disposable.Dispose();

    void OnChangedInventoryGem(GemDTO? gem) => _view.SetInventoryGem(gem?.Free ?? 0, gem?.Paid ?? 0);

    void OnChangeCurrentGachaMaster(GachaMaster? gachaMaster)
    {
        _disposable.Clear();
        _view.RemoveAllButtons();
        if (gachaMaster is null)
            return;
        var record = _model.GetGacha(gachaMaster.Code);
        foreach (var button in _sceneModel.GachaButtonMasters)
        {
            var cost = button.FirstRequire is { } first && button.isDiscount(record) ? first : _model.GetRequiredItem(button);
            // A draw that costs nothing ever is shown and made like one whose price is 0.
            var costItem = _itemMasterModel.GetMasterByCode(cost?.ItemCode ?? "") ?? _itemMasterModel.FreeGemItemMaster;
            if (costItem is null)
                continue;
            var amount = cost?.ItemAmount ?? 0;
            var lot = _view.GetButton();
            lot.Initialize(record, button, costItem, _stock.GetInventoryItemAmount(costItem), amount);
            _disposable.Add(lot.OnClick.Subscribe(_ => OnClickLotButton(gachaMaster, button, costItem, amount).Forget()));
        }
        _view.Arrange();
        _tutorialManager.TakeOver();
    }

    async Task OnClickLotButton(GachaMaster gacha, GachaButtonMaster button, ItemMaster costItem, int amount)
    {
        if (_isDrawing)
            return;
        _isDrawing = true;
        try
        {
            var data = new GachaLotConfirmDialogData
            {
                InventoryItemAmount = _stock.GetInventoryItemAmount(costItem),
                RequireItemAmount = amount,
                RequireItemMaster = costItem,
                GachaButtonMaster = button,
                GachaMaster = gacha,
            };
            var (dialog, answer) = await _dialogManager.Show(data, _confirmDialogPrefab);
            try
            {
                if (answer.IsAdmit())
                    await Draw(data, costItem);
            }
            finally
            {
                _dialogManager.Hide(dialog);
            }
        }
        finally
        {
            _isDrawing = false;
        }
    }

    async Task Draw(GachaLotConfirmDialogData data, ItemMaster costItem)
    {
        if (_stock.GetInventoryItemAmount(costItem) < data.RequireItemAmount)
        {
            ShowSimpleMessage("注意", costItem.Name + "が不足しています。").Forget();
            return;
        }
        _resultSceneModel.SetGachaConfirmDialogData(data);
        using var hold = HoldScreen();
        var result = await _model.MultiplePick(data.GachaButtonMaster!.Code, _sceneModel.GetCurrentGachaCeiling()?.Point ?? 0);
        _sceneModel.UpdateAvailableJudgeGachaDic();
        _attributionManager.LotGacha(
            data.GachaMaster!.Code,
            data.GachaButtonMaster.Code,
            costItem.Name,
            data.RequireItemAmount,
            retry: false
        );
        if (result.GachaResults?.Picks is { } picks && picks.All(static pick => pick.MainIcon.ItemCode.Length > 0))
            ShowItems(data.GachaMaster, picks);
        else
            LoadScene(SceneCodes.GachaResult, addHistory: false, drawTips: false, showOverlayLoading: true);
    }

    /// <summary>Small things don't need a stage. The buttons then say what the next draw costs.</summary>
    void ShowItems(GachaMaster gacha, IReadOnlyList<RewardItem2DTO> picks)
    {
        ShowDialog(
            new OnlyItemRewardDialogData
            {
                RewardItems =
                [
                    .. picks
                        .Select(static pick => pick.MainIcon)
                        .Where(static icon => icon.ItemMaster is not null)
                        .Select(static icon => new ItemDTO(icon.ItemMaster!) { Quantity = icon.Quantity }),
                ],
                Title = gacha.Name + "結果",
                SubTitle = "獲得アイテム一覧",
            },
            _onlyItemRewardDialogPrefab
        );
        OnChangeCurrentGachaMaster(_sceneModel.CurrentGachaMaster);
    }
}
