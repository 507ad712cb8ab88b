/*
 * Draws a reward's picture with the signs and the claim button for its state. The parts for all
 * states are built once, and SetStateIcon switches between them.
 */
using Tarvo.Art;
using Tarvo.Shared;

namespace Tarvo.View.BattlePass;

public sealed class IconView : BaseView
{
    public const float Size = 104;

    public enum State
    {
        Locked,
        Ready,
        Received,
    }

    /// <summary>
    /// A group of its own, so that fading a received reward leaves the check mark at full strength.
    /// </summary>
    readonly CanvasGroup _picture = new();
    readonly Sticker _lockIcon = Ui.Glyph(Sign.Lock, 36, Palette.Quiet);
    readonly Badge _readyIcon = Ui.Badge("！");
    readonly Sticker _receivedIcon = Ui.Glyph(Sign.Check, 44, Palette.MintDeep);
    readonly CustomButton _receiveButton = Ui.Primary("受け取る", size: 22);

    public IconView(Component icon)
    {
        // The signs below the picture are placed from 104 + 12 = 116, and the whole view is 166
        // high. The button is 108 wide, but its scale of .92 brings it to about 99, within the
        // icon's 104.
        const float foot = Size + 12;
        // Two of these buttons fit side by side.
        _receiveButton.Sized(Size + 4, 46);
        this.Put(
                _picture.Put(icon).Spot(0, 0, Size, Size),
                _readyIcon.Spot(Size - 36, -8, 42, 42),
                _lockIcon.Spot(Size / 2 - 18, foot + 6, 36, 36),
                _receivedIcon.Spot(Size / 2 - 22, foot + 2, 44, 44),
                new CanvasGroup().Put(_receiveButton).Placed(static p => p.Pin(.5f, 1).At(0, -foot - 26).LocalScale = new(.92f))
            )
            .Wide(Size)
            .High(foot + 50);
    }

    public Observable<Unit> OnReceiveButtonObserver => _receiveButton.Clicked;

    public void SetStateIcon(State state)
    {
        _lockIcon.Object.Active = state == State.Locked;
        // The mark and the button appear together, so a reward can be claimed only while it is
        // ready.
        _readyIcon.Object.Active = _receiveButton.Object.Active = state == State.Ready;
        _receivedIcon.Object.Active = state == State.Received;
        _picture.Alpha = state == State.Received ? .45f : 1;
    }
}
