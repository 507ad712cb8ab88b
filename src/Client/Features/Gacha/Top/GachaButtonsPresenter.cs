/*
 * Builds a button for each draw that can be quoted for the selected gacha, and rebuilds the row
 * when the selection or the server's data changes. A click passes the end check, then the
 * confirmation and draw in GachaDrawPresenter, and ends in an item dialog or the result scene. The
 * view reuses its button objects, so their click subscriptions are kept in _disposable and renewed
 * with every rebuild.
 */
using Mirel.MVRP;
using Tarvo.Model;
using Tarvo.Shared;
using Tarvo.View.Gacha;

namespace Tarvo.Presenter.Gacha;

/// <summary>Shows the available draws, and takes the player from the question over the payment to the result.</summary>
public sealed class GachaButtonsPresenter : BasePresenter
{
    static readonly ObjectTemplate _onlyItemRewardDialogPrefab = ObjectTemplate.Of<OnlyItemRewardDialogPresenter>();

    [Inject]
    readonly PlayerDataModel _playerDataModel;

    [Inject]
    readonly GachaSceneModel _sceneModel;

    [Inject]
    readonly GachaModel _model;

    [Inject]
    readonly ItemModel _itemModel;

    readonly GachaButtonsView _view = new();
    readonly CompositeDisposable _disposable = [];
    readonly GachaDrawPresenter _drawPresenter = new();

    public GachaButtonsPresenter() => _view.With(_drawPresenter).Object.Add(this);

    /// <summary>The player's gems, which have their own place on the screen.</summary>
    public SceneObject GemPart => _view.GemPart;

    protected override void OnEnabled()
    {
        Watch.Value(() => _playerDataModel.Gem).Subscribe(OnChangedInventoryGem).WhileEnabled(this);
        _view.OnClickAddButton.Subscribe(_ => ShowDialog(new PaymentShopDialogData(), SharedDialogs.PaymentShop)).WhileEnabled(this);
        _sceneModel.OnChangeCurrentGachaMaster.Subscribe(OnChangeCurrentGachaMaster).WhileEnabled(this);
        // A draw, an exchange or a pack may have brought a ticket, or used up the last draw.
        _model.ServerChangedObservable.Merge(_itemModel.ServerChangedObservable).Subscribe(_ => Renew().Forget()).WhileEnabled(this);
    }

    protected override void OnDestroyed() => _disposable.Dispose();

    void OnChangedInventoryGem(GemDTO? gem) => _view.SetInventoryGem(gem?.Free ?? 0, gem?.Paid ?? 0);

    void OnChangeCurrentGachaMaster(GachaMaster? gachaMaster)
    {
        // The buttons are in place before the tutorial takes over, and an empty selection doesn't
        // wake it.
        BuildButtons(gachaMaster);
        if (gachaMaster is not null)
            _tutorialManager.TakeOver();
    }

    /// <summary>Rebuilds the buttons after a draw, unless its result is being loaded.</summary>
    async Task Renew()
    {
        // The notice can arrive while a draw is still running. Waiting for its end and then
        // checking for a scene load avoids rebuilding a row that is about to disappear.
        await Wait.While(() => _drawPresenter.IsDrawing, Gone);
        if (!_sceneManager.IsLoading)
            BuildButtons(_sceneModel.CurrentGachaMaster);
    }

    void BuildButtons(GachaMaster? gacha)
    {
        // The old subscriptions must go before the buttons are handed out again, or a click would
        // also start the draw of the earlier gacha. Clear, unlike Dispose, leaves the collection
        // usable for the next ones.
        _disposable.Clear();
        _view.RemoveAllButtons();
        if (gacha is null)
            return;
        foreach (var button in _sceneModel.GachaButtonMasters)
        {
            // A draw without a quote, or whose quote names no required item, gets no button.
            if (_drawPresenter.Quote(gacha, button, isRetry: false) is not { RequireItemMaster: { } item } cost)
                continue;
            var lot = _view.GetButton();
            lot.Initialize(_model.GetGacha(gacha), button, item, cost.InventoryItemAmount, cost.RequireItemAmount);
            _disposable.Add(lot.OnClick.Subscribe(_ => OnClickLotButton(gacha, button).Forget()));
        }
        // The widths depend on how many buttons are in use, so this has to follow the loop.
        _view.Arrange();
    }

    async Task OnClickLotButton(GachaMaster gacha, GachaButtonMaster button)
    {
        // The buttons stay up while time passes, so the gacha may have ended since they were
        // built.
        if (GachaModel.IsOver(gacha))
        {
            await ShowSimpleMessage("確認", "このガチャは終了しました。", ShowWhatIsOnOffer);
            return;
        }
        // Read before the draw, so this is the balance without the points it brings.
        var ceilingPoint = _sceneModel.GetCurrentGachaCeiling()?.Point ?? 0;
        GachaResultDTOs? result;
        // The filter catches a connection error only if the gacha has ended by now. In any other
        // case the error leaves this method.
        try
        {
            result = await _drawPresenter.ConfirmAndDraw(gacha, button, ceilingPoint, isRetry: false);
        }
        catch (ConnectionErrorException) when (GachaModel.IsOver(gacha))
        {
            // The gacha ended while the question was open. Wait until the player has read the server's message about that.
            await Wait.While(_dialogManager.IsShowAnyDialog, Gone);
            ShowWhatIsOnOffer();
            return;
        }
        if (result is null)
            return;
        // A draw of items alone is shown in a dialog on this scene. Anything else, including a
        // result whose GachaResults is null, goes to the result scene.
        if (result.GachaResults is { HasItemsOnly: true } items)
            ShowItems(gacha, items.Picks);
        else
            LoadScene(SceneCodes.GachaResult, addHistory: false, drawTips: false, showOverlayLoading: true);
    }

    void ShowWhatIsOnOffer() => LoadScene(SceneCodes.Gacha, addHistory: false, drawTips: false);

    void ShowItems(GachaMaster gacha, IReadOnlyList<RewardItem2DTO> picks)
    {
        // Picks whose icon has no item master are left out, so ten picks with one such icon give
        // nine entries. That filter is what lets the later step use the master without a null
        // check.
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
    }
}
