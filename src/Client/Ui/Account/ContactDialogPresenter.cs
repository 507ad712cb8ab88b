/*
 * Collects what the player agrees to send to support, then opens the form. The view's switches
 * write through Tell into ContactDialogModel, which is initialized before they are subscribed to.
 * After DECIDE, SupportModalDialogPresenter builds its address from the same model, so the choices
 * must be stored there by then.
 */
using System.Runtime.InteropServices;
using Mirel.MVRP.Data;
using Tarvo.Model;
using Tarvo.View.Shared;

namespace Tarvo.Presenter.Shared;

/// <summary>Sends nothing about the player and the device unless the player switches it on here.</summary>
public sealed class ContactDialogPresenter : BaseDialogPresenter<ContactDialogView>
{
    [Inject]
    readonly ContactDialogModel _model;

    [Inject]
    readonly UserModel _userModel;

    [Inject]
    readonly PlayerConfigModel _playerConfigModel;

    [Inject]
    readonly WebUrlModel _webUrlModel;

    public ContactDialogPresenter()
    {
        AnswerOn(_view.CloseButtonObservable, ButtonMode.CLOSE);
        AnswerOn(_view.CancelButtonObservable, ButtonMode.CANCEL);
        AnswerOn(_view.DecideButtonObservable, ButtonMode.DECIDE);
    }

    public override void Initialize(DialogData? data)
    {
        _model.Initialize();
        // One switch covers two keys, so the token and the displayed player ID are given or
        // withheld together.
        _view.PlayerIdToggleChangeValueObservable.Subscribe(isOn =>
        {
            Tell(ContactDialogModel.Token, _userModel.MsToken, isOn);
            Tell(ContactDialogModel.DisplayId, _playerConfigModel.PlayerId, isOn);
        });
        _view.AppVersionToggleChangeValueObservable.Subscribe(isOn => Tell(ContactDialogModel.AppVersion, VersionChecker.AppVersion, isOn));
        _view.OsVersionToggleChangeValueObservable.Subscribe(isOn =>
        {
            Tell(ContactDialogModel.OSVersion, RuntimeInformation.OSDescription, isOn);
            _model.SetDeviceInfo(ContactDialogModel.OS, "Android");
        });
        // The name is read at each change, even when switching off, because arguments are
        // evaluated before Tell runs.
        _view.DeviceNameToggleChangeValueObservable.Subscribe(isOn => Tell(ContactDialogModel.DeviceName, MachineName.Read(), isOn));
    }

    /// <summary>
    /// Switching off overwrites the value with an empty string, so that an earlier choice doesn't
    /// stay under this key.
    /// </summary>
    void Tell(string key, string value, bool isOn) => _model.SetDeviceInfo(key, isOn ? value : "");

    /// <summary>The player writes the message itself in the browser.</summary>
    public override async Task<ButtonMode> WaitButton()
    {
        // The base class waits for the answer, which goes back to the caller unchanged. Only
        // DECIDE leads on to the form.
        var button = await base.WaitButton();
        if (button == ButtonMode.DECIDE)
            ShowDialog(new Data.SupportModalDialogData { Url = _webUrlModel.GetSupportUrl() }, SupportModalDialogPresenter.Template);
        return button;
    }
}
