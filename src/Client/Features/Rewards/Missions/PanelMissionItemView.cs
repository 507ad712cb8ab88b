/*
 * Lays out a mission as a card over its piece of the picture. UpdateItem decides whether the card
 * is there, and Uncover animates it away after a claim.
 */
using Tarvo.Art;

namespace Tarvo.View.Shared;

/// <summary>One of the nine missions. Its card hides a piece of the panel's picture until the reward is claimed.</summary>
public sealed class PanelMissionItemView : MissionCellView
{
    /// <summary>
    /// Fades the whole card at once, with its texts and buttons.
    /// </summary>
    readonly CanvasGroup _cover = new();

    public PanelMissionItemView()
        : base(Ui.IconButton(Sign.Next, Act.Secondary, 68), 80)
    {
        _titleText.Style = _titleText.Style with { Size = 26, Folds = true };
        _card.Place.Stretch(5, 5, 5, 5);
        _card
            .With(_cover)
            .With(new VerticalGroup { Spacing = 6, Align = LayoutAlign.MiddleLeft }.Padded(22, 12))
            .Put(
                _titleText.FillAcross().High(52),
                Progress(116).High(32),
                Ui.Row(_rewards.Grow().High(IconSize), _challengeButton.Wide(68).High(68)).Gap(8).High(IconSize + 8)
            );
    }

    public override void UpdateItem(MissionDTO mission, string remainTime, int index)
    {
        base.UpdateItem(mission, remainTime, index);
        // The view is reused for other panels, so the alpha and scale that Uncover leaves behind
        // are reset too.
        _card.Object.Active = !mission.Completed;
        (_cover.Alpha, _card.Place.LocalScale) = (1, System.Numerics.Vector3.One);
    }

    /// <summary>Removes the card from the picture.</summary>
    public void Uncover(float delay)
    {
        // The card grows while it fades. It stays active until the next UpdateItem finds the
        // mission completed.
        _card.ScaleTo(1.15f, .25f).Delay(delay).Unscaled();
        _cover.FadeTo(0, .25f).Delay(delay).Unscaled();
    }
}
