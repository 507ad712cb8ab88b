/*
 * Builds the channel picker's panel, with a scrolling column of channel buttons above the buttons
 * to cancel and decide. ChatSelectChannelDialogPresenter subscribes to the clicks and asks for new
 * channel buttons with each list. The panel starts hidden and opens with the animation of
 * ChatSheet.
 */
using Tarvo.Art;
using Tarvo.Presenter.Shared;
using Tarvo.Shared;

namespace Tarvo.View.Shared;

/// <summary>The list of channels.</summary>
public sealed class ChatSelectChannelDialogView : ChatSheet
{
    static readonly ObjectTemplate _channelButtonPrefab = ObjectTemplate.Of<ChatSelectChannelButtonPresenter>();

    readonly VerticalGroup _channelsParent = Ui.Column().Gap(24);
    readonly CustomButton _retryButton = Ui.Secondary("読み直す", Sign.Again);
    readonly CustomButton _closeButton = Ui.CloseMark();
    readonly CustomButton _cancelButton = Ui.Quiet("やめる");
    readonly CustomButton _decideButton = Ui.Primary("移動する");

    /// <summary>
    /// The retry button sits next to the column of channels, not inside it, so it survives when
    /// CreateButtons destroys that column's children.
    /// </summary>
    public ChatSelectChannelDialogView() =>
        Body(
            Ui.Dialog(
                "チャンネル",
                800,
                Ui.ScrollColumn(540, _channelsParent, _retryButton.Hidden()),
                Ui.Buttons(_cancelButton, _decideButton),
                _closeButton
            )
        );

    public Observable<Unit> CloseButtonObservable => _closeButton.Clicked;
    public Observable<Unit> CancelButtonObservable => _cancelButton.Clicked;
    public Observable<Unit> DecideButtonObservable => _decideButton.Clicked;
    public Observable<Unit> RetryButtonObservable => _retryButton.Clicked;

    public void SetEnableDecideButton(bool isEnable) => _decideButton.Interactable = isEnable;

    public void SetRetryActive(bool isActive) => _retryButton.Object.Active = isActive;

    /// <summary>Replaces the previous buttons.</summary>
    public List<ChatSelectChannelButtonPresenter> CreateButtons(int count)
    {
        _channelsParent.Object.DestroyAllChildren();
        // The list is built at once, so each button is copied exactly once, in the order of the
        // channels. A count of 0 gives an empty list.
        return [.. Enumerable.Range(0, count).Select(_ => _channelButtonPrefab.Copy<ChatSelectChannelButtonPresenter>(_channelsParent))];
    }
}
