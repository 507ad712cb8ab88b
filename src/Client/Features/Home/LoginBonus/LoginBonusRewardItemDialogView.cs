/*
 * Lays out the dialog for the day's reward. It holds two icons in the same place, one for seals
 * and one for other items, and Initialize shows the one that fits. The presenter supplies the seal
 * icon and answers the clicks of both buttons.
 */
using SkiaSharp;
using Tarvo.Shared;

namespace Tarvo.View;

public sealed class LoginBonusRewardItemDialogView : DialogView
{
    const float IconSize = 200;

    readonly CustomButton _closeButton = Ui.Primary("OK").Sized(360, 96);
    /// <summary>
    /// Transparent but touchable: it fills the screen, so that a click beside the dialog closes it.
    /// </summary>
    readonly CustomButton _modalButton = Ui.Touchable(new Image { Color = SKColors.Transparent }, CustomButton.SE_TYPE.CLOSE);
    readonly SceneObject _itemIcon = new("ItemIcon");
    readonly SceneObject _sealIcon = new("SealIcon");
    readonly ItemIconView _itemIconView = new();
    readonly Label _nameText = Ui.Text(Type.Heading);
    readonly AudioSource _audioSource = new() { Group = AudioMixer.Main.Se };

    public LoginBonusRewardItemDialogView()
    {
        _modalButton.Place.Stretch();
        // A button of this size shouldn't visibly react to a press.
        _modalButton.Feedback = null;
        _itemIcon.Put(_itemIconView.Sized(IconSize, IconSize));
        var icons = new SceneObject("Icons").Put(_itemIcon, _sealIcon);
        icons.Place.Size = new(IconSize, IconSize);
        // Added before the body, so that it lies behind the dialog and doesn't take the clicks
        // meant for OK.
        this.With(_audioSource).Put(_modalButton);
        Body(
            Ui.Dialog(
                "今日のプレゼント",
                760,
                icons,
                _nameText.Sized(640, 44),
                Ui.Text(Type.Caption, "プレゼントに届いています。"),
                Ui.Buttons(_closeButton)
            )
        );
    }

    public Observable<Unit> CloseButtonObservable => _closeButton.Clicked;
    public Observable<Unit> ModalButtonObservable => _modalButton.Clicked;

    internal void PutSealIcon(Component icon) => _sealIcon.Put(icon.Sized(IconSize, IconSize));

    /// <summary>
    /// Needs an ItemMaster, which the presenter checks before the call.
    /// </summary>
    public void Initialize(LoginBonusRewardItemDialogData data, bool isSeal)
    {
        (_itemIcon.Active, _sealIcon.Active) = (!isSeal, isSeal);
        _nameText.Text = data.ItemMaster!.Name;
        this.PlaySound("reward").Forget();
        // A seal has already been set by the presenter, so just the ordinary icon is filled here.
        if (!isSeal)
            _itemIconView.Initialize(data.ItemMaster.AssetName, data.ItemAmount, raycastTarget: false);
    }
}
