/*
 * Lays out four switches and three buttons, and passes their events on as observables. It keeps no
 * choice itself: ContactDialogPresenter subscribes, stores the values in its model and answers the
 * dialog.
 */
using Tarvo.Shared;

namespace Tarvo.View.Shared;

/// <summary>Asks what to send along with a message to support.</summary>
public sealed class ContactDialogView : DialogView
{
    readonly CustomToggle _playerIdToggle = Ui.Switch();
    readonly CustomToggle _appVersionToggle = Ui.Switch();
    readonly CustomToggle _osVersionToggle = Ui.Switch();
    readonly CustomToggle _deviceNameToggle = Ui.Switch();
    readonly CustomButton _closeButton = Ui.CloseMark();
    readonly CustomButton _cancelButton = Ui.Quiet("やめる");
    readonly CustomButton _decideButton = Ui.Primary("手紙を書く");

    public ContactDialogView()
    {
        // The hint for the computer's name promises the model name given by the maker.
        // MachineName.Read looks up just that, so the text and the lookup must change together.
        var rows = Ui.Column(
            SettingRow.Switch("プレイヤーID", "プレイヤーデータについてたずねるとき", _playerIdToggle),
            SettingRow.Switch("アプリのバージョン", "ゲームがうまく動かないとき", _appVersionToggle),
            SettingRow.Switch("OSのバージョン", "起動や表示がおかしいとき", _osVersionToggle),
            SettingRow.Switch("パソコンの名前", "メーカーがつけた機種の名前", _deviceNameToggle)
        );
        // The width is derived from SettingRow.Width, so that the dialog grows along with its
        // rows.
        Body(
            Ui.Dialog(
                "お問い合わせ",
                SettingRow.Width + 140,
                Ui.Text(Type.Body, "いっしょに送る情報を選んでください。").Sized(SettingRow.Width, 48),
                rows.Gap(24),
                Ui.Buttons(_cancelButton, _decideButton),
                _closeButton
            )
        );
    }

    /// <summary>
    /// Closing and cancelling stay separate, because the presenter answers them with different
    /// button modes.
    /// </summary>
    public Observable<Unit> CloseButtonObservable => _closeButton.Clicked;
    public Observable<Unit> DecideButtonObservable => _decideButton.Clicked;
    public Observable<Unit> CancelButtonObservable => _cancelButton.Clicked;
    /// <summary>
    /// Carries the new state of the switch; true means that the player agrees to send this.
    /// </summary>
    public Observable<bool> PlayerIdToggleChangeValueObservable => _playerIdToggle.Changed;
    public Observable<bool> AppVersionToggleChangeValueObservable => _appVersionToggle.Changed;
    public Observable<bool> OsVersionToggleChangeValueObservable => _osVersionToggle.Changed;
    public Observable<bool> DeviceNameToggleChangeValueObservable => _deviceNameToggle.Changed;
}
