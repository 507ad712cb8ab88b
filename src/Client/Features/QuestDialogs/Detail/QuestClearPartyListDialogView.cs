/*
 * Shows the parties in a recycling list, or a message in its place when there are none. Call Fill
 * first, to give the list its template and the set-up of each cell, and then SetData.
 */
using Tarvo.Core.Component;
using Tarvo.Presenter.Shared;
using Tarvo.Shared;

namespace Tarvo.View.Shared;

/// <summary>Players who have won, with the power of their parties.</summary>
public sealed class QuestClearPartyListDialogView : DialogView
{
    readonly InfiniteScroll _infiniteScroll = Ui.RecyclingList(24);
    readonly Label _noDataText = Ui.Text(Type.Question, "ほかの人の編成は、まだありません。");
    readonly CustomButton _closeButton = Ui.Quiet("閉じる");

    public QuestClearPartyListDialogView()
    {
        _closeButton.SeTypeValue = CustomButton.SE_TYPE.CLOSE;
        _infiniteScroll.Place.Stretch(56, 196, 76, 64);
        _noDataText.Place.Stretch(56, 176, 56, 64);
        Body(Ui.Dialog("クリア編成", 1180, 860, Ui.Buttons(_closeButton)).Put(_infiniteScroll, _noDataText));
    }

    public Observable<Unit> CloseButtonObservable => _closeButton.Clicked;

    public void Fill(Action<QuestClearPartyListChildPresenter> setUp) =>
        _infiniteScroll.Fill(ObjectTemplate.Of<QuestClearPartyListChildPresenter>(), cell =>
            setUp(cell.Get<QuestClearPartyListChildPresenter>()!)
        );

    /// <summary>
    /// The list takes plain objects, but each must be a QuestClearParty, since a cell ignores
    /// anything else.
    /// </summary>
    public void SetData(IReadOnlyList<object> parties)
    {
        _infiniteScroll.UpdateItemData(parties);
        // The message starts out active, so this call is also what hides it when there are
        // parties.
        _noDataText.Object.Active = parties.Count == 0;
    }
}
