/*
 * Runs an item gacha in a dialog, for the gacha whose code was put into the dialog's model
 * beforehand. ViewInitialize fills the view and makes a button for each draw that has a price. A
 * tap sends the button's code to OnClickGachaButton, which draws, plays the animation and opens
 * the rewards. The rewards dialog gets ViewInitialize as its callback, so that prices, stock and
 * remaining draws are worked out anew.
 */
using Mirel.MVRP.Data;
using Tarvo.Data.Shared;
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.Shared;
using Tarvo.View.Shared;

namespace Tarvo.Presenter.Shared;

/// <summary>Draws from an item gacha and shows the results. Blocks all other taps meanwhile.</summary>
public sealed class ItemGachaDialogPresenter : BaseDialogPresenter<ItemGachaDialogView>
{
    [Inject]
    readonly ItemGachaDialogModel _model;

    [Inject]
    readonly GachaMasterModel _gachaMasterModel;

    [Inject]
    readonly GachaModel _gachaModel;

    [Inject]
    readonly Purse _purse;

    [Inject]
    readonly ItemMasterModel _itemMasterModel;

    public ItemGachaDialogPresenter() => AnswerOn(_view.CloseButtonObservable, ButtonMode.CLOSE);

    public override void Initialize(DialogData? data)
    {
        ViewInitialize();
        // Subscribed once here and not in ViewInitialize, which runs again after draws and would
        // add a second subscription, and so a second draw per tap.
        _view.GachaButtonObservable.FirstOfEach(.5f).Subscribe(code => OnClickGachaButton(code).Forget()).AddTo(this);
    }

    void ViewInitialize()
    {
        if (_gachaMasterModel.GetGachaMaster(_model.GachaMasterCode) is { } gacha)
        {
            _view.Initialize(gacha);
            _view.SetBackTexture(gacha.AssetName);
        }

        _view.CreateGachaButtons(
            _gachaMasterModel
                .ButtonMasters.Where(button => button.GachaCode == _model.GachaMasterCode)
                .Select(DataOf)
                .OfType<ItemGachaButtonData>()
        );
    }

    /// <summary>Null for a draw without any price.</summary>
    ItemGachaButtonData? DataOf(GachaButtonMaster button)
    {
        var record = _gachaModel.GetGacha(button.GachaCode);
        if (GetRequiredMaster(button, record) is not { } price)
            return null;
        // With 3 draws a day and 1 done, 2 are left. A gacha without a record counts as not drawn
        // today.
        var left = button.DailyGachaCount - (record?.DailyCount ?? 0);
        // A daily count of 0 means no limit: the text stays empty and the button isn't blocked,
        // although the difference above may be negative.
        var isCounted = button.DailyGachaCount > 0;
        return new(
            button,
            _itemMasterModel.GetMasterByCode(price.ItemCode) is { } item ? _purse.RecordOf(item) : null,
            isCounted ? $"{left}" : "",
            price.ItemAmount,
            1,
            isCounted && left < 1
        );
    }

    /// <summary>The first draw has its own price. In some gachas, this applies to the first draw of each day.</summary>
    GachaButtonRequiredMaster? GetRequiredMaster(GachaButtonMaster button, GachaDTO? record) =>
        button.FirstRequire is { } first && (record is null or { Count: 0 } || button.isDiscount(record))
            ? first
            : _gachaModel.GetRequiredItem(button);

    async Task OnClickGachaButton(string buttonCode)
    {
        // Held until the method ends, so it covers both the request and the animation.
        using var hold = HoldScreen();
        var ceiling = ScreenCatalog.Current.Get<IGachaOffers>().GetCurrentGachaCeiling();
        var answer = await _gachaModel.MultipleItemPick(buttonCode, ceiling?.Point ?? 0);
        // Without results there is nothing to play or show, and the buttons stay as they were.
        if (answer.GachaResults is not { } result)
            return;
        await _view.PlayOpenAnimation(result.GetAnimationAssetName(), result.GetSEAssetName());
        var rewards = new ItemGachaRewardDialogData
        {
            TitleText = "獲得報酬",
            RewardItems = result.Picks,
            PlateAssetName = result.GetLabelAssetName(),
        };
        ShowDialog(rewards, ObjectTemplate.Of<UnPackRewardItemListDialogPresenter>(), callBack: ViewInitialize);
    }
}
