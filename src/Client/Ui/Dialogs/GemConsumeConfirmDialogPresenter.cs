/*
 * Asks whether to spend the required gems, answering YES only when the balance covers them or
 * nothing is required, and offering the shop otherwise. The constructor ties the close and cancel
 * buttons to their answers, and Initialize then fills the view from the injected models and
 * connects the decide button. Each gem update redraws the amounts while OnDecide reads the balance
 * anew at each press, so gems gained in the meantime count.
 */
using System.Globalization;
using Mirel.MVRP.Data;
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.Shared;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>Lets the player spend gems, or get some more first.</summary>
public sealed class GemConsumeConfirmDialogPresenter : BaseDialogPresenter<GemConsumeConfirmDialogView>
{
    const float DecideInterval = .5f;

    [Inject]
    readonly GemConsumeConfirmDialogModel _model;

    [Inject]
    readonly ItemMasterModel _itemMasterModel;

    [Inject]
    readonly PlayerDataModel _playerDataModel;

    public GemConsumeConfirmDialogPresenter()
    {
        AnswerOn(_view.CloseButtonObservable, ButtonMode.CLOSE);
        AnswerOn(_view.CancelButtonObservable, ButtonMode.NO);
    }

    /// <summary>Shown if the player doesn't have enough gems.</summary>
    public static SimpleMessageDialogData OpenShopConfirm =>
        new()
        {
            DataUniqueName = "OPEN_SHOP_CONFIRM",
            TitleText = "ジェムが足りません",
            MessageText = "ジェムが足りません。\nショップを開きますか？",
            Buttons = ButtonMode.BUNDLE_YES_NO,
            YesButtonLabel = "ショップへ",
            NoButtonLabel = "やめる",
        };

    public override void Initialize(DialogData? data)
    {
        var count = _model.RequireCount.ToString(CultureInfo.InvariantCulture);
        // Replace throws on an empty search text, so a message without a keyword is used as it is.
        // With the keyword "[N]" and a count of 50, "Use [N]?" becomes "Use 50?".
        var message = _model.ReplaceKeyword.Length > 0 ? _model.Message.Replace(_model.ReplaceKeyword, count) : _model.Message;
        _view.Initialize(_playerDataModel.Gem.TotalGem, _model.RequireCount, message, _itemMasterModel.FreeGemItemMaster);
        _view.DecideButtonObservable.FirstOfEach(DecideInterval).Subscribe(_ => OnDecide()).AddTo(this);
        _playerDataModel.UpdateGemObservable.Subscribe(UpdateContent).AddTo(this);
    }

    void UpdateContent(GemDTO gem) => _view.UpdateContent(gem.TotalGem, _model.RequireCount);

    void OnDecide()
    {
        // A requirement below 1 passes whatever the balance is. With 50 required, 50 gems are
        // enough and 49 lead to the shop question, which leaves this dialog unanswered.
        if (_model.RequireCount < 1 || _playerDataModel.Gem.TotalGem >= _model.RequireCount)
            Answer(ButtonMode.YES);
        else
            ShowSimpleDialog(OpenShopConfirm, OnClickShowShop).Forget();
    }

    void OnClickShowShop() => ShowDialog(new PaymentShopDialogData(), SharedDialogs.PaymentShop);
}
