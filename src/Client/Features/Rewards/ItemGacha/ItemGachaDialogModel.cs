using Mirel.Engine;
using Mirel.MVRP;
using Mirel.MVRP.Data;
using Mirel.MVRP.Model;
using Tarvo.Data;
using Tarvo.Model.Master;
using Tarvo.Presenter.Shared;

namespace Tarvo.Model;

/// <summary>A draw in a dialog, without the gacha screen.</summary>
public sealed class ItemGachaDialogModel : DialogModel
{
    [Inject]
    readonly GachaModel _gachaModel;

    [Inject]
    readonly GachaMasterModel _gachaMasterModel;

    public override ObjectTemplate? DialogPrefab { get; set; } = ObjectTemplate.Of<ItemGachaDialogPresenter>();

    public string GachaMasterCode { get; private set; } = "";

    public static SimpleMessageDialogData Refusal(string message) =>
        new()
        {
            TitleText = "確認",
            MessageText = message,
            Buttons = ButtonMode.CANCEL,
            CncButtonLabel = "閉じる",
            DialogSize = new(908, 500),
        };

    public void SetGachaMasterCode(string code) => GachaMasterCode = code;

    /// <summary>Shows the gacha, which is fetched first if need be, or says why it can't be drawn from.</summary>
    public async Task Open(DialogManager dialogs, string code)
    {
        if (_gachaMasterModel.GetGachaMaster(code) is null)
            await _gachaModel.Get(false, false);
        SetGachaMasterCode(code);
        var (dialog, _) = await (
            _gachaMasterModel.GetGachaMaster(code) is not { } gacha ? dialogs.ShowSimpleMessage(Refusal("ガチャ情報が取得できませんでした"))
            : ServerTime.Now < gacha.BeginningAt || gacha.EndAt < ServerTime.Now
                ? dialogs.ShowSimpleMessage(Refusal("このガチャは開催期間外です"))
            : dialogs.Show(this)
        );
        dialogs.Hide(dialog);
    }
}
