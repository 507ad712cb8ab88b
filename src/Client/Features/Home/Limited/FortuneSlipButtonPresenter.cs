using Mirel.Engine;
using R3;
using Tarvo.Art;
using Tarvo.Data;
using Tarvo.Data.Master;
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.View.Home;

namespace Tarvo.Presenter.Home;

/// <summary>The luck of the day: opens the small gacha that its row names.</summary>
public sealed class FortuneSlipButtonPresenter : BasePresenter
{
    [Inject]
    readonly GachaModel _gachaModel;

    [Inject]
    readonly GachaMasterModel _gachaMasterModel;

    [Inject]
    readonly ItemGachaDialogModel _itemGachaDialogModel;

    readonly SideButton _view = new(Sign.Star, "おみくじ");
    HomeButtonMaster _master = new();

    public FortuneSlipButtonPresenter()
    {
        _view.Object.Add(this);
        _view.Button.Clicked.Subscribe(_ => OnClickGachaButton().Forget());
    }

    public void Initialize(HomeButtonMaster master) => _master = master;

    static bool IsNow(DateTime? beginning, DateTime? end) =>
        !(beginning is { } first && ServerTime.Now < first) && !(end is { } last && last < ServerTime.Now);

    async Task OnClickGachaButton()
    {
        if (!IsNow(_master.BeginningAtDateTime, _master.EndAtDateTime))
        {
            ShowMessageDialog("このボタンは表示期間外です");
            return;
        }
        if (_gachaMasterModel.GetGachaMaster(_master.ActionCode) is null)
            await _gachaModel.Get(false, false);
        if (_gachaMasterModel.GetGachaMaster(_master.ActionCode) is not { } gacha)
            ShowMessageDialog("ガチャ情報が取得できませんでした");
        else if (!IsNow(gacha.BeginningAt, gacha.EndAt))
            ShowMessageDialog("このガチャは開催期間外です");
        else
        {
            _itemGachaDialogModel.SetGachaMasterCode(_master.ActionCode);
            ShowModelDialog(_itemGachaDialogModel);
        }
    }

    void ShowMessageDialog(string message) =>
        ShowSimpleDialog(
                new SimpleMessageDialogData
                {
                    TitleText = "確認",
                    MessageText = message,
                    Buttons = ButtonMode.CANCEL,
                    CncButtonLabel = "閉じる",
                    DialogSize = new(908, 500),
                }
            )
            .Forget();
}
