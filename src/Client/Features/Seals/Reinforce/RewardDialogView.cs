using Mirel.Engine;
using R3;
using Tarvo.Art;
using Tarvo.Data.Master;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>One new stamp.</summary>
public sealed class RewardDialogView : DialogView
{
    readonly Image _stampImage = new() { TakesHits = false };
    readonly CustomButton _okButton = Ui.Primary("OK");

    public RewardDialogView() =>
        Body(
            Ui.Dialog(
                "スタンプを もらった！",
                760,
                620,
                Ui.Glyph(Sign.Chat, 200, Palette.Haze).Spot(280, 140, 200, 200),
                _stampImage.Spot(220, 84, 320, 320),
                Ui.Buttons(_okButton)
            )
        );

    public Observable<Unit> OnClick_OKButton => _okButton.Clicked;

    public void Initialize(StampMaster stamp) => SetImage(_stampImage, stamp.AssetName, cancellation: Gone).Forget();
}
