/*
 * Turns the agree and decline buttons into the YES or NO that LoginButtonPresenter awaits, and
 * opens the terms page from the third button. It stores no agreement itself; the caller does so
 * after a YES.
 */
using Mirel.MVRP.Data;
using Tarvo.Model;
using Tarvo.View.Title;

namespace Tarvo.Presenter.Title;

public sealed class FirstShowTermsOfServiceDialogPresenter : BaseDialogPresenter<FirstShowTermsOfServiceDialogView>
{
    [Inject]
    readonly WebUrlModel _webUrlModel;

    [Inject]
    readonly PlayerConfigModel _playerConfigModel;

    public FirstShowTermsOfServiceDialogPresenter()
    {
        AnswerOn(_view.YesButtonObservable, ButtonMode.YES);
        AnswerOn(_view.NoButtonObservable, ButtonMode.NO);
    }

    public override void Initialize(DialogData? data)
    {
        _view.TermsOfServiceButtonObservable.Subscribe(_ => OnClickTermsOfServiceButton()).AddTo(this);
        // True picks the text about renewed terms.
        _view.SetMainText(_playerConfigModel.FirstShowTermsOfService);
    }

    /// <summary>The question stays open under the page.</summary>
    void OnClickTermsOfServiceButton() => ShowWebPage("利用規約", _webUrlModel.GetAgreementUrl());
}
