using Mirel.Interface;
using Mirel.MVRP.Data;
using Tarvo.Model;
using Tarvo.Shared;

namespace Tarvo.Presenter.Shared;

/// <summary>Opens the support form in the browser and closes. The address may contain the player's token, so it isn't logged.</summary>
public sealed class SupportModalDialogPresenter : BasePresenter, IDialogPresenter
{
    public static readonly ObjectTemplate Template = ObjectTemplate.Of<SupportModalDialogPresenter>();

    [Inject]
    readonly ContactDialogModel _model;

    [Inject]
    readonly AccessPointModel _accessPointModel;

    public void Initialize(DialogData? data) =>
        BrowserTabs.OpenURL((_accessPointModel.AccessPoint?.QuillonHost.ContactHost ?? "") + _model.GetContactURI());

    public void ShowAnimation() { }

    public Task HideAnimation() => Task.CompletedTask;

    public Task<ButtonMode> WaitButton() => Task.FromResult(ButtonMode.CLOSE);

    public void OnShowOverredLayer() { }

    public void OnHideOverredLayer() { }
}
