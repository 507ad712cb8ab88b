/*
 * Draws one featured button: a picture with a dark foot, the name over it, the remaining time, a
 * balloon and a badge. They lie in one layer, so that a single rotation tilts them together. Two
 * calls complete the view, in either order: Initialize sets the texts and starts loading the
 * picture, and SetPosition takes width, tilt and offsets from the place in the row and the number
 * of buttons. SetTimeText can renew the time alone, without loading the picture again.
 */
using Tarvo.Art;
using Tarvo.Presenter;
using Tarvo.Shared;
using static Tarvo.View.QuestList.ButtonPosition;
using KIND = Tarvo.Data.Enum.Scene.QuestListBalloonKindEnum.KIND;

namespace Tarvo.View.QuestList;

/// <summary>A featured event or quest: its picture, its name, and the remaining time.</summary>
public sealed class PickUpContentView : BaseView
{
    /// <summary>The buttons at the sides lean outwards, like stickers put on by hand.</summary>
    static readonly ButtonPosition[] _buttonPositions =
    [
        new(PositionKind.Center, ButtonQuantity.One, 0, new(36, 96), new(14, 4), new(40, 44), 2),
        new(PositionKind.Left, ButtonQuantity.Two, 1, new(32, 92), new(14, 4), new(24, 48), 3),
        new(PositionKind.Right, ButtonQuantity.Two, -1, new(32, 92), new(14, 4), new(24, 40), -2),
        new(PositionKind.Left, ButtonQuantity.Three, 1, new(28, 92), new(14, 4), new(8, 48), 3),
        new(PositionKind.Center, ButtonQuantity.Three, 0, new(28, 92), new(14, 4), new(8, 44), 0),
        new(PositionKind.Right, ButtonQuantity.Three, -1, new(28, 92), new(14, 4), new(8, 40), -2),
    ];

    readonly CoveringPicture _picture = new();
    readonly Label _name = Ui.Text(Type.Screen with { Size = 40 });
    readonly Badge _remainTime = Ui.Badge();
    readonly SceneObject _rotateParent;
    readonly SceneObject _badgeSpot = new("BadgeSpot");
    readonly CustomButton _button;

    public PickUpContentView(KIND balloon)
    {
        // The order matters: the foot lies over the picture and the name over the foot, or the
        // name would be darkened or hidden.
        var window = Ui.Window(34, _picture, Foot(), _name);
        window.Place.Stretch();
        (_name.Place.AnchorMin, _name.Place.AnchorMax) = (new(0, 0), new(1, 0));
        (_name.Place.OffsetMin, _name.Place.OffsetMax) = (new(28, 20), new(-28, 84));
        _remainTime.Place.Pin(0, 0);
        _button = Ui.Touchable(window, CustomButton.SE_TYPE.DECIDE);
        Balloon = new QuestListBalloonPresenter(balloon).Placed(static p => p.Pin(0, 1));
        // Time and balloon are beside the window and not in it, because they reach over its edge,
        // where the window would cut them off.
        _rotateParent = Ui.Layer("Tilt", window, _remainTime, Balloon);
        this.Put(_rotateParent);
        // The badge hangs on a spot without size at a corner of the layer. SetPosition moves the
        // spot, so the badge's own placing is left alone.
        _rotateParent.Put(_badgeSpot.Put(Badge));
        _badgeSpot.Place.Pin(1, 1).Sized(0, 0);
    }

    /// <summary>Darkens the picture behind the name.</summary>
    static Sticker Foot()
    {
        // The strip is 150 high and fades from clear to three quarters of the night colour. The
        // name takes the part from 20 to 84 above the lower edge, where the strip is already dark.
        var foot = new Sticker(
            "pick-up-foot",
            static (c, r) => c.DrawRect(r, Ink.Down(r, Palette.Night.Fade(0), Palette.Night.Fade(.75f))),
            0
        );
        (foot.Place.AnchorMin, foot.Place.AnchorMax) = (new(0, 0), new(1, 0));
        (foot.Place.OffsetMin, foot.Place.OffsetMax) = (new(0, 0), new(0, 150));
        return foot;
    }

    public BadgePresenter Badge { get; } = new();
    public QuestListBalloonPresenter Balloon { get; }
    public Observable<Unit> PickUpButtonObservable => _button.Clicked;

    public void Initialize(string assetName, string name, string remainTimeText)
    {
        _name.Text = name;
        SetTimeText(remainTimeText);
        // Not awaited, so name and time can be read before the picture has loaded.
        _picture.Show(assetName).Forget();
    }

    /// <summary>An empty text hides the badge.</summary>
    public void SetTimeText(string remainTimeText) => _remainTime.Text = remainTimeText;

    public void ChangeButtonSE(AudioClip audioClip) => _button.SetNextSe(audioClip);

    /// <summary>The fewer buttons there are, the larger they are.</summary>
    public void SetPosition(PositionKind kind, ButtonQuantity quantity)
    {
        // First throws if no row fits. The table knows Center for one button, Left and Right for
        // two, and all three places for three; a pair such as Center with Two needs a new row
        // before it is used.
        var position = _buttonPositions.First(known => known.Kind == kind && known.Quantity == quantity);
        // A quantity other than One or Two gets the width for three. MainButtonsView gives the
        // featured contents 1792: two buttons take 1640 of it and three take 1716, which leaves
        // 152 and 76 for the gaps.
        this.Wide(
                quantity switch
                {
                    ButtonQuantity.One => 1240,
                    ButtonQuantity.Two => 820,
                    _ => 572,
                }
            )
            .FillAcross();
        // Turns the layer, and with it window, time, balloon and badge. The balloon's own rotation
        // below is added to this one.
        _rotateParent.Place.LocalRotation = new(0, 0, position.ButtonRotate);
        _remainTime.Place.AnchoredPosition = position.RemainTimePosition;
        _badgeSpot.Place.AnchoredPosition = position.BadgePosition;
        (Balloon.Place.AnchoredPosition, Balloon.Place.LocalRotation) = (position.BalloonPosition, new(0, 0, position.BalloonRotate));
    }
}
