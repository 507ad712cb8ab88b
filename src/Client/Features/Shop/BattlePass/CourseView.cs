/*
 * Puts a course on one card: a title column, the list of levels, a rule and the featured cell it
 * was given. CoursePresenter fills the list and calls the setters.
 */
using Tarvo.Art;
using Tarvo.Core.Component;
using Tarvo.Shared;

namespace Tarvo.View.BattlePass;

public sealed class CourseView : BaseView
{
    readonly Label _titleText = Ui.Text(Type.Heading);
    readonly Sticker _freeSign = Ui.Item(Good.Diary, 120);
    readonly Sticker _paidSign = Ui.Item(Good.Bookmark, 120, Element.Yellow);
    readonly CustomButton _purchaseButton = Ui.Gold("購入", size: 28);
    readonly Card _ground;

    public CourseView(Component pickUpCell)
    {
        var title = Ui.Column(_freeSign, _paidSign, _titleText, _purchaseButton.Wide(180).High(60)).Gap(12);
        var row = Ui.Row(
            title.Wide(220),
            List.Grow().High(LevelCellView.Height),
            Ui.Rule(3).Wide(3).High(LevelCellView.Height),
            pickUpCell.Wide(LevelCellView.Width).High(LevelCellView.Height)
        );
        _ground = Ui.Card().Holding(row.Gap(20), new Padding(20, 28, 16, 16)).High(300);
        // The view joins the card's object instead of making the card its child, so the view's
        // Object is the whole card.
        _ground.Object.Add(this);
    }

    public InfiniteScroll List { get; } = Ui.RecyclingList(20, horizontal: true);
    public Observable<Unit> OnPurchaseButtonClicked => _purchaseButton.Clicked;

    public void SetTitle(string title, bool isPaid)
    {
        _titleText.Text = title;
        (_freeSign.Object.Active, _paidSign.Object.Active) = (!isPaid, isPaid);
        // Gold marks the paid course and mint the free one, matching the sign chosen above.
        _ground.Tint = (isPaid ? Palette.Gold : Palette.Mint).Light(.6f);
        List.ScrollItemOffset = new(8, 0);
    }

    /// <summary>
    /// A free course has no button. On a paid one, isPurchasable changes only the words and the
    /// style; it doesn't switch off clicks.
    /// </summary>
    public void SetPurchaseButton(bool isPaid, bool isPurchasable)
    {
        _purchaseButton.Object.Active = isPaid;
        _purchaseButton.Say(isPurchasable ? "購入" : "購入済").Get<ButtonFace>()!.Act = isPurchasable ? Act.Gold : Act.Secondary;
    }
}
