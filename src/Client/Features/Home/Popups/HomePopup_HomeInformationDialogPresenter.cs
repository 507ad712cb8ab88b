/*
 * Fills the announcement dialog from the pop-up's data and follows its link. The picture loads in
 * the background, so the dialog doesn't wait for it. Only pop-ups of the transition kind pass a
 * text for the link button; the others pass null, which hides it.
 */
using Tarvo.Presenter.Shared;
using Tarvo.Shared;
using Tarvo.View.Home;

namespace Tarvo.Presenter.Home;

/// <summary>Shows an announcement. Some have a button that opens what they announce.</summary>
public sealed class HomePopup_HomeInformationDialogPresenter : BaseDialogPresenter<HomePopup_HomeInformationDialogView, HomePopupDialogData>
{
    readonly TransitionPresenter _transitionPresenter = new();

    public HomePopup_HomeInformationDialogPresenter()
    {
        _view.Object.Add(_transitionPresenter);
        AnswerOn(_view.CloseObservable, ButtonMode.CLOSE);
        _view.TransitionObservable.Subscribe(_ => OnClickTransitionButton().Forget());
    }

    protected override void Initialize(HomePopupDialogData data)
    {
        var popup = data.HomePopupDTO;
        _view.SetImage(popup.AssetUrl).Forget();
        _view.SetTransitionButton(popup.PopupKind == HomePopupDTO.PopupKindEnum.TransitionPopup ? popup.TransitionButtonText : null);
    }

    async Task OnClickTransitionButton()
    {
        var popup = _data.HomePopupDTO;
        // With a different result the player stays on this screen, so the dialog stays open too.
        if (await _transitionPresenter.FollowOrTell(popup.TransitionType, popup.TransitionActionCode) == TransitionResult.LoadScene)
            Answer(ButtonMode.CLOSE);
    }
}
