/*
 * Opens an item gacha's dialog from any place that has the needed models. If the gacha is unknown
 * even after a fetch, or isn't running now, a message takes the dialog's place.
 */
using Tarvo.Model;

namespace Tarvo.Presenter.Shared;

/// <summary>Opens item gachas.</summary>
public static class ItemGachaEntrance
{
    public static SimpleMessageDialogData Refusal(string message) =>
        new()
        {
            TitleText = "確認",
            MessageText = message,
            Buttons = ButtonMode.CANCEL,
            CncButtonLabel = "閉じる",
            DialogSize = new(908, 500),
        };

    /// <summary>Shows the gacha, which it fetches first if necessary, or tells the player why it isn't available.</summary>
    public static async Task OpenItemGacha(this IItemGachaModels models, DialogManager dialogs, string code)
    {
        if (models.GachaMasterModel.GetGachaMaster(code) is null)
            await models.GachaModel.Get(false, false);
        // Must come before the dialog is shown, because its presenter reads the code from the
        // model.
        models.ItemGachaDialogModel.SetGachaMasterCode(code);
        // Both limits are inclusive. A gacha without an end never counts as over, since comparing
        // with null gives false.
        var (dialog, _) = await (
            models.GachaMasterModel.GetGachaMaster(code) is not { } gacha
                ? dialogs.ShowSimpleMessage(Refusal("ガチャ情報が取得できませんでした"))
            : ServerTime.Now < gacha.BeginningAt || gacha.EndAt < ServerTime.Now
                ? dialogs.ShowSimpleMessage(Refusal("このガチャは開催期間外です"))
            : dialogs.Show(models.ItemGachaDialogModel)
        );
        dialogs.Hide(dialog);
    }
}
