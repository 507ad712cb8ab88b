/*
 * Switches between a recycling list of places and a message, so that just one of them is active at
 * a time. InitializeInfiniteScroll makes the cells from a template, then UpdateItemData fills them
 * or ShowNowhereMessage replaces them.
 */
using Tarvo.Core.Component;
using Tarvo.Data.Shared;
using Tarvo.Presenter;

namespace Tarvo.View;

/// <summary>The list of places, or a note that there are none.</summary>
public sealed class ReverseLookupView : BaseView
{
    const string NowhereText = "この[Category]は、いまはクエスト・\nショップ・ガチャでは手に入りません。";

    readonly InfiniteScroll _infiniteScroll = Ui.RecyclingList(22);
    readonly Label _nowhereMessage = Ui.Text(Type.Question);

    public ReverseLookupView()
    {
        _infiniteScroll.Place.Stretch(8, 0, 24, 0);
        _nowhereMessage.Place.Stretch();
        this.Put(_infiniteScroll, _nowhereMessage.Hidden());
    }

    /// <summary>Creates the cells, and passes each to the caller.</summary>
    public void InitializeInfiniteScroll(Action<ReverseLookupInfoPresenter> setUp) =>
        _infiniteScroll.Fill(ObjectTemplate.Of<ReverseLookupInfoPresenter>(), cell => setUp(cell.Get<ReverseLookupInfoPresenter>()!));

    public void UpdateItemData(IReadOnlyList<ReverseLookupInfoViewData> places)
    {
        (_infiniteScroll.Object.Active, _nowhereMessage.Object.Active) = (true, false);
        // The list is made active first, since an earlier ShowNowhereMessage may have hidden it.
        _infiniteScroll.UpdateItemData(places);
    }

    public void ShowNowhereMessage(bool isSeal)
    {
        // Replace works on the constant and not on the label, so the placeholder is still there at
        // the next call.
        _nowhereMessage.Text = NowhereText.Replace("[Category]", isSeal ? "シール" : "アイテム");
        (_infiniteScroll.Object.Active, _nowhereMessage.Object.Active) = (false, true);
    }
}
