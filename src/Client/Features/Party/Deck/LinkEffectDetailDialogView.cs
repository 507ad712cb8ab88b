/*
 * Builds a dialog with one link at the top, a recycling list of seal rows below it and a close
 * button. The presenter fills LinkEffectSimpleItem directly and passes the rows to UpdateItemData,
 * which sizes the list before filling it.
 */
using Tarvo.Core.Component;
using Tarvo.Presenter;
using Tarvo.Shared;

namespace Tarvo.View;

public sealed class LinkEffectDetailDialogView : DialogView
{
    const int MostRows = 3;
    const float Gap = 20;

    readonly CustomButton _closeButton = Ui.Quiet("閉じる");

    readonly InfiniteScroll _infiniteScroll = Ui.RecyclingList(Gap);

    public LinkEffectDetailDialogView()
    {
        Body(
            Ui.Dialog(
                "リンク効果",
                LinkEffectSimpleListItemView.Width + 132,
                LinkEffectSimpleItem,
                _infiniteScroll.Wide(LinkEffectSimpleListItemView.Width),
                Ui.Buttons(_closeButton)
            )
        );
    }

    public Observable<Unit> CloseObservable => _closeButton.Clicked;

    public LinkEffectSimpleListItemPresenter LinkEffectSimpleItem { get; } = new();

    public void UpdateItemData(IReadOnlyList<IReadOnlyList<SealMaster>> rows)
    {
        // The list grows with its rows up to three and scrolls beyond that. Two rows give 2 ×
        // (Size + 20) + 20; no rows leave just 20.
        var height = Math.Min(rows.Count, MostRows) * (SealIconView.Size + Gap) + Gap;
        _infiniteScroll.High(height).Sized(LinkEffectSimpleListItemView.Width, height);
        _infiniteScroll.Fill(ObjectTemplate.Of<LinkPossibleSealListItemPresenter>());
        _infiniteScroll.UpdateItemData(rows);
    }
}
