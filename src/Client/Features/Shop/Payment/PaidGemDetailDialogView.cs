/*
 * Shows either a scrolling list of paid gems by unit price or a note that there are none. The
 * header, the list and the note all start hidden, and the presenter calls the one Show method that
 * fits, which reveals its part.
 */
using Tarvo.Core.Component;
using Tarvo.Presenter.Shop;
using Tarvo.Shared;
using Tarvo.View.Shared;

namespace Tarvo.View.Shop;

public sealed class PaidGemDetailDialogView : DialogView
{
    const float RowGap = 20;
    const float MostRows = 4.6f;
    readonly HorizontalGroup _header = Ui.Field("1個あたりの単価", Ui.Text(Type.Caption, "所持数")).Padded(48, 0).Hidden();
    readonly InfiniteScroll _infiniteScroll = Ui.RecyclingList(RowGap).Hidden();
    readonly EmptyNote _emptyNote = Ui.Empty("有償ジェムは持っていません。").Hidden();
    readonly CustomButton _closeButton = Ui.Quiet("閉じる");

    public PaidGemDetailDialogView() =>
        Body(Ui.Dialog("有償ジェムの内訳", 880, _header, _infiniteScroll, _emptyNote, Ui.Buttons(_closeButton)));

    public Observable<Unit> CloseObservable => _closeButton.Clicked;

    public void ShowNotHavePaidGemMessage() => _emptyNote.Object.Active = true;

    /// <summary>Each purchase is a row, so there may be hundreds.</summary>
    public void ShowHavePaidGemContent(IReadOnlyList<PaidGemDetailDTO> details)
    {
        _header.Object.Active = _infiniteScroll.Object.Active = true;
        // The list grows with its rows up to 4.6 of them, then scrolls: 2 rows take 2 × (80 + 20)
        // + 24 = 224, and 10 rows take 4.6 × 100 + 24 = 484.
        _infiniteScroll.Room(
            PaidGemDetailInfoItemView.Width,
            Math.Min(details.Count, MostRows) * (PaidGemDetailInfoItemView.Height + RowGap) + 24
        );
        _infiniteScroll.Fill(ObjectTemplate.Of<PaidGemDetailInfoItemPresenter>());
        _infiniteScroll.UpdateItemData(details);
    }
}
