using Tarvo.Core.Component;
using Tarvo.Presenter;

namespace Tarvo.View;

/// <summary>The list of saved decks, with their number and the limit.</summary>
public sealed class DeckListView : BaseView
{
    public enum BUTTON_KIND
    {
        Edit = 0,

        /// <summary>Overwrites the deck with the one that the editor started with. No row offers this.</summary>
        Copy = 1,
        Delete = 2,
        Apply = 3,
    }

    const float Gap = 26;

    readonly FreeSlotView _freeSlot = new(DeckListItemView.Height, Gap);
    readonly InfiniteScroll _infiniteScroll = Ui.RecyclingList(Gap);
    readonly Label _recordNumText = Ui.Text(Type.Heading, align: TextAlign.MiddleRight);

    readonly EmptyNote _emptyNote = Ui.Empty("");

    public DeckListView()
    {
        _infiniteScroll.Place.Stretch(0, 0, 20, 60);
        _recordNumText.Place.Pin(1, 1).At(-24, 0).Sized(240, 50);
        _emptyNote.Place.Stretch(0, 0, 20, 60 + DeckListItemView.Height);
        this.Put(_freeSlot, _infiniteScroll, _recordNumText, _emptyNote.Hidden());
    }

    public void CreateListItems(Action<DeckListItemPresenter> setUp) =>
        _infiniteScroll.Fill(ObjectTemplate.Of<DeckListItemPresenter>(), item => setUp(item.Get<DeckListItemPresenter>()!));

    public void SetRecordNum(int recordNum, int limitNum)
    {
        (_recordNumText.Text, _emptyNote.Object.Active) = ($"{recordNum}/{limitNum}", recordNum == 0);
        _freeSlot.Show(recordNum, limitNum);
    }

    /// <param name="rows">Empty if there are no saved decks and no party, whose own deck could be saved here.</param>
    public void UpdateItemData(IReadOnlyList<DeckListItemView.ViewData> rows)
    {
        _emptyNote.Text = (rows.Count > 0 ? "" : "パーティ編成の「プリセット」で") + "保存したデッキが、ここに並びます";
        _infiniteScroll.UpdateItemData(rows);
    }

    public float SavePos() => _infiniteScroll.SaveCurrentMovePos();

    public void MoveLastPos() => _infiniteScroll.MoveLastPos();

    public void MovePos(float position) => _infiniteScroll.MovePos(position);
}
