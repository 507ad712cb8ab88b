/*
 * Shows a stamp's image with a short text and an OK button. The constructor builds the layout,
 * Initialize starts loading the image without waiting for it, and OnClick_OKButton lets the
 * presenter answer the dialog.
 */
using Tarvo.Shared;
using Tarvo.View.Shared;

namespace Tarvo.View;

/// <summary>One new stamp.</summary>
public sealed class RewardDialogView : DialogView
{
    readonly Image _stampImage = new() { TakesHits = false };
    readonly CustomButton _okButton = Ui.Primary("OK");

    public RewardDialogView() =>
        Body(
            Ui.Dialog(
                "スタンプをもらった！",
                760,
                _stampImage.Room(320, 320),
                Ui.Text(Type.Body, "チャットで使えます。"),
                Ui.Buttons(_okButton)
            )
        );

    public Observable<Unit> OnClick_OKButton => _okButton.Clicked;

    public void Initialize(StampMaster stamp) => SetImage(_stampImage, stamp.AssetName, cancellation: Gone).Forget();
}
