/*
 * Fills the dialog with one row per way to restore stamina and carries a use from tap to result.
 * Initialize adds the gem row first, then the held items, and links the clock texts. A tap goes
 * through OnSelectUseItem, which either refuses it or passes the choice on in _itemNumDialogModel;
 * ShowItemNumDialog then sends the request and shows the stamina before and after. The rows stay
 * in _cells, so their quantities can be renewed without rebuilding the list.
 */
using Mirel.MVRP.Data;
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.Model.Shared;
using Tarvo.Shared;
using Tarvo.View.Shared;

namespace Tarvo.Presenter.Shared;

/// <summary>Restores stamina with gems or items, as often as the player likes before closing.</summary>
public sealed class RecoveryItemSelectDialogPresenter : BaseDialogPresenter<RecoveryItemSelectDialogView>
{
    static readonly ObjectTemplate _completeDialogPrefab = ObjectTemplate.Of<RecoveryCompleteDialogPresenter>();

    [Inject]
    readonly StaminaModel _staminaModel;

    [Inject]
    readonly ItemMasterModel _itemMasterModel;

    [Inject]
    readonly ItemModel _itemModel;

    [Inject]
    readonly StaminaShopModel _staminaShopModel;

    [Inject]
    readonly RecoveryItemNumSelectDialogModel _itemNumDialogModel;

    /// <summary>
    /// Rows by item code, including the gem row. Adding the same code twice would leave the earlier
    /// row on screen but out of reach of later updates.
    /// </summary>
    readonly Dictionary<string, RecoverySelectItemView> _cells = [];

    public RecoveryItemSelectDialogPresenter() => AnswerOn(_view.CloseButtonObservable, ButtonMode.CLOSE);

    ApplicationConfigDTO Config => _staminaShopModel.ApplicationConfig.Config;
    PlayerDataModel PlayerData => _staminaShopModel.PlayerData;

    public override void Initialize(DialogData? data)
    {
        if (_itemMasterModel.FreeGemItemMaster is { } gem)
        {
            Add(gem, Config.PaidStaminaGem, PlayerData.Gem.TotalGem, Config.PaidStamina);
            // The player may buy gems while this dialog is open below the shop.
            PlayerData.UpdateGemObservable.Subscribe(_ => _cells[gem.Code].SetQuantity(PlayerData.Gem.TotalGem)).AddTo(this);
        }
        // Only items that the player holds get a row, smallest gain first. KindValue is both the
        // sort key and the stamina shown.
        foreach (
            var item in _itemModel
                .GetItemsByKind(ItemMaster.ITEM_KIND.StaminaGain)
                .Where(static item => item.Quantity > 0)
                .OrderBy(static item => item.ItemMaster.KindValue)
        )
            Add(item.ItemMaster, 1, item.Quantity, item.ItemMaster.KindValue);
        _staminaModel.OnChangeTextObservable.Subscribe(_view.SetRecoveryTimeText).AddTo(this);
    }

    void Add(ItemMaster master, int cost, int quantity, int recoveryValue)
    {
        var cell = _cells[master.Code] = _view.CreateItem();
        cell.Initialize(master, cost, quantity, recoveryValue);
        cell.ClickButtonObservable.Subscribe(_ => OnSelectUseItem(master)).AddTo(this);
    }

    void OnSelectUseItem(ItemMaster master)
    {
        var isGem = master.Kind == ItemMaster.ITEM_KIND.FreeGem;
        // Checks a single use; the number is chosen in the next dialog. Reaching the maximum
        // exactly is allowed: with a maximum of 100 and a gain of 40, a stamina of 60 passes and
        // 61 is refused. The daily limit is tested before the gems, so a player who has used it up
        // is not offered the shop.
        if (PlayerData.Player.Stamina + (isGem ? Config.PaidStamina : master.KindValue) > Config.MaxStamina)
            Utility.ShowToast("スタミナ上限を超えるため、スタミナ回復ができません", Object.Id);
        else if (isGem && PlayerData.Player.DailyPaidStaminaCount >= Config.PaidStaminaLimitPerDay)
            Utility.ShowToast("本日のスタミナ回復回数上限に達しています", Object.Id);
        else if (isGem && PlayerData.Gem.TotalGem < Config.PaidStaminaGem)
            ShowLackGem();
        else
        {
            // Must come before ShowItemNumDialog, which shows this same model and later reads the
            // choice from it.
            _itemNumDialogModel.Initialize(master, _itemModel.GetItemByCode(master.Code));
            ShowItemNumDialog().Forget();
        }
    }

    void ShowLackGem() =>
        ShowSimpleDialog(
                new()
                {
                    TitleText = "確認",
                    MessageText = "ジェムが不足しています\n購入しますか？",
                    Buttons = ButtonMode.BUNDLE_YES_NO,
                    YesButtonLabel = "購入する",
                    NoButtonLabel = "キャンセル",
                    DialogSize = new(1272, 500),
                },
                () => ShowDialog(new PaymentShopDialogData { IsBattlePass = false }, SharedDialogs.PaymentShop)
            )
            .Forget();

    async Task ShowItemNumDialog()
    {
        // Read before the request, which changes the player's stamina; afterwards the old value
        // could not be shown.
        var before = PlayerData.Player.Stamina;
        var (dialog, button) = await _dialogManager.Show(_itemNumDialogModel);
        _dialogManager.Hide(dialog);
        if (button.IsDeny())
            return;
        // The chosen number comes back in the model, and IsGem picks the request. A false result
        // ends here without the completion dialog.
        var count = _itemNumDialogModel.UseNum;
        if (!await (_itemNumDialogModel.IsGem ? _staminaShopModel.BuyStamina(count) : UseItem(_itemNumDialogModel.ItemMaster!.Code, count)))
            return;
        ShowDialog(
            new RecoveryCompleteDialogData { BeforeStamina = before, CurrentStamina = PlayerData.Player.Stamina },
            _completeDialogPrefab
        );
    }

    /// <summary>Uses an item, and hides its row if it was the last one.</summary>
    async Task<bool> UseItem(string itemCode, int count)
    {
        if (!await _staminaShopModel.AddStaminaByItem(itemCode, count))
            return false;
        // AddStaminaByItem has already taken count off the stored quantity, so this is what
        // remains: 5 held and 2 used gives 3. An item that is not found counts as 0. The row is
        // hidden rather than removed, so _cells stays valid.
        var left = _itemModel.GetItemByCode(itemCode)?.Quantity ?? 0;
        _cells[itemCode].Hidden(left <= 0).SetQuantity(left);
        return true;
    }
}
