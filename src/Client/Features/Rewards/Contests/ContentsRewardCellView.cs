/*
 * Draws a goal and a strip of rewards that scrolls sideways, built to be reused for many rows.
 * UpdateScore must come first for each row: it sets the goal and hides the title and all icons.
 * The caller then turns on what the new row needs through SetActiveTitleItem and UpdateItemIcon.
 */
using Tarvo.Art;
using Tarvo.Presenter;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>The goal on the left, with a mark once it is reached. Its rewards on the right, where they scroll if there are many.</summary>
public sealed class ContentsRewardCellView : BaseView
{
    public const float Width = 1280;

    readonly Card _card = Ui.Card();
    readonly Label _receivePointLabel = Ui.Text(Type.Heading with { Size = 34 });
    readonly HorizontalGroup _receivedObject = Ui.Row(
            Ui.Glyph(Sign.Check, 26, Palette.MintDeep),
            Ui.Text(Type.Small with { Color = Palette.MintDeep }, "達成")
        )
        .Gap(8);
    readonly HorizontalGroup _rewardIconParent = Ui.Row().Gap(16).Aligned(LayoutAlign.MiddleLeft).Padded(12, 0);
    readonly CustomScrollRect _customScrollRect;
    readonly List<ContentsRewardIconPresenter> _rewardIcons = [];

    public ContentsRewardCellView()
    {
        // The title is the strip's first child, so icons added later follow it. The strip's width
        // fits its content, which gives the scroll view something to move.
        _rewardIconParent.Put(TitleItem.Wide(315).High(54)).With(new FitToContent { Height = false });
        _customScrollRect = Ui.ScrollOver(_rewardIconParent, horizontal: true);
        _card.Holding(
            Ui.Row(
                    Ui.Column(_receivePointLabel.FillAcross(), _receivedObject).Gap(4).Wide(240),
                    Ui.Rule(3).High(96),
                    _customScrollRect.Grow().FillAcross()
                )
                .Gap(20),
            new Padding(24, 24, 12, 12)
        );
        _card.Place.Stretch();
        this.Put(_card).Sized(Width, 140);
    }

    public TitleItemPresenter TitleItem { get; } = new();

    /// <summary>Vertical drags that begin on the rewards scroll the list.</summary>
    public void Initialize(ScrollView? scrollRect) => _customScrollRect.SetParentScrollRect(scrollRect);

    /// <summary>Starts another row, with no rewards yet.</summary>
    public void UpdateScore(string receivePointText, bool isReceived)
    {
        (_receivePointLabel.Text, _receivedObject.Object.Active) = (receivePointText, isReceived);
        // Null clears the tint that a reached goal left behind.
        _card.Tint = isReceived ? Palette.Gold.Light(.5f) : null;
        _rewardIconParent.Object.DeactivateAllChildren();
        // Moves the strip back to its start, in case the previous row was scrolled.
        _rewardIconParent.Place.AnchoredPosition = default;
    }

    public void SetActiveTitleItem(bool isActive) => TitleItem.Object.Active = isActive;

    /// <summary>Icons are reused for other rows.</summary>
    public ContentsRewardIconPresenter UpdateItemIcon(int index)
    {
        // Creates icons up to the index asked for: with one icon, index 2 adds two more. Later
        // rows find them already there.
        while (_rewardIcons.Count <= index)
            _rewardIcons.Add(
                vInstantiate(ObjectTemplate.Of<ContentsRewardIconPresenter>(), _rewardIconParent).Get<ContentsRewardIconPresenter>()!
            );
        // UpdateScore has switched off the icons of the previous row, so a reused one must be
        // switched on again.
        _rewardIcons[index].Object.Active = true;
        return _rewardIcons[index];
    }
}
