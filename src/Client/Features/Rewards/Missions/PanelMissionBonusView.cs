/*
 * Shows the panel's bonus mission with its picture, progress, rewards and claim button. UpdateItem
 * fills it for an open panel and SetClosed reduces it to a notice, and the same view switches
 * between the two as panels change.
 */
using Tarvo.Art;

namespace Tarvo.View.Shared;

/// <summary>The bonus for completing the whole panel, below a small copy of its picture.</summary>
public sealed class PanelMissionBonusView : MissionCellView
{
    readonly Image _backGroundImage = new() { TakesHits = false };
    readonly Label _waitingText = Ui.Text(Type.Caption with { Wrap = true, Size = 24 });
    readonly VerticalGroup _mission;

    public PanelMissionBonusView()
        : base(Ui.Secondary("挑戦"), 100)
    {
        _titleText.Style = _titleText.Style with { Align = TextAlign.Centered, Wrap = true };
        _backGroundImage.Place.Stretch();
        // Title, progress and rewards form one group, so that SetClosed can hide them together.
        _mission = Ui.Column(_titleText.FillAcross(), Progress(124), _rewards.FillAcross().High(IconSize)).Gap(12);
        _card
            .With(new VerticalGroup { Spacing = 16, Align = LayoutAlign.UpperCenter }.Padded(24, 20))
            .Put(
                Ui.Text(Type.Heading with { Color = Palette.CoralDeep }, "コンプリートボーナス"),
                Ui.Window(16, _backGroundImage).Wide(288).High(162),
                _mission,
                Ui.Row(_completeButton.Grow().High(84), _completeObj, _waitingText.Grow()).Grow().FillAcross()
            );
    }

    public Task SetBGImage(string assetName) => SetImage(_backGroundImage, assetName);

    public override void UpdateItem(MissionDTO mission, string remainTime, int index)
    {
        base.UpdateItem(mission, remainTime, index);
        // SetClosed may have hidden this group for the panel shown before. The waiting text stays
        // until the bonus is cleared, and then makes room in its row.
        _mission.Object.Active = true;
        (_waitingText.Text, _waitingText.Object.Active) = ("絵がすべて見えたら\n受け取れます", !mission.Cleared);
    }

    /// <summary>Nothing can be claimed on a panel that isn't open.</summary>
    public void SetClosed()
    {
        // The picture is left alone here, as the presenter sets it separately.
        _mission.Object.Active = _completeButton.Object.Active = _completeObj.Object.Active = false;
        (_waitingText.Text, _waitingText.Object.Active, _card.Tint) = ("パネルが開いている\nあいだに受け取れます", true, null);
    }
}
