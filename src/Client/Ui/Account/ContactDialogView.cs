using Mirel.Engine;
using R3;
using Tarvo.Shared;

namespace Tarvo.View.Shared;

/// <summary>Asks what may go along with a letter to the support.</summary>
public sealed class ContactDialogView : DialogView
{
    readonly SwitchesView _switches = new();
    readonly CustomButton _cancelButton = Ui.Quiet("やめる");
    readonly CustomButton _decideButton = Ui.Primary("手紙を書く");

    public ContactDialogView()
    {
        var page = new SceneObject("Page").Put(_switches);
        page.Place.Size = new(SettingRow.Width, 476);
        Body(
            Ui.Dialog(
                "お問い合わせ",
                SettingRow.Width + 140,
                880,
                Ui.Text(Type.Body, "いっしょに送る情報を えらんでください。").Sized(SettingRow.Width, 48),
                page,
                Ui.Buttons(_cancelButton, _decideButton)
            )
        );
        PlayerIdToggleChangeValueObservable = _switches.Add("プレイヤーID", "プレイヤーデータについて たずねるとき", false);
        AppVersionToggleChangeValueObservable = _switches.Add("アプリのバージョン", "", false);
        OsVersionToggleChangeValueObservable = _switches.Add("OSのバージョン", "", false);
        DeviceNameToggleChangeValueObservable = _switches.Add("パソコンの名前", "", false);
    }

    public Observable<Unit> DecideButtonObservable => _decideButton.Clicked;
    public Observable<Unit> CancelButtonObservable => _cancelButton.Clicked;
    public Observable<bool> PlayerIdToggleChangeValueObservable { get; }
    public Observable<bool> AppVersionToggleChangeValueObservable { get; }
    public Observable<bool> OsVersionToggleChangeValueObservable { get; }
    public Observable<bool> DeviceNameToggleChangeValueObservable { get; }
}
