/*
 * Arranges a mission as a wide row: text and progress, then rewards, then the action.
 */
namespace Tarvo.View.Shared;

public sealed class MissionListItemView : MissionCellView
{
    public const float Width = 1188;

    public MissionListItemView()
        : base(Ui.Secondary("挑戦", size: 30), 108)
    {
        var words = Ui.Column(_titleText.FillAcross(), Ui.Row(Progress(130).Wide(370), _remainTimeText, Ui.Spacer()).Gap(8)).Gap(10);
        // These share one place, and UpdateItem in the base class chooses which is visible.
        var action = Ui.Row(_completeButton.Grow().High(84), _challengeButton.Grow().High(84), _completeObj);
        _card
            .With(new HorizontalGroup { Spacing = 24, Align = LayoutAlign.MiddleLeft }.Padded(28, 12))
            .Put(words.Grow(), _rewards.Wide(344).High(IconSize), action.Wide(216));
        this.Sized(Width, 140);
    }
}
