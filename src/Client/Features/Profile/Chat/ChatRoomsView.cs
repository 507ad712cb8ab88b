/*
 * Lists the rooms in a scroll list that creates its buttons when data arrives and drops them when
 * the view is disabled.
 */
using Tarvo.Core.Component;
using Tarvo.Presenter.Shared;

namespace Tarvo.View.Shared;

/// <summary>The list of the channel's rooms.</summary>
public sealed class ChatRoomsView : BaseView
{
    static readonly ObjectTemplate _roomButtonPrefab = ObjectTemplate.Of<ChatRoomButtonPresenter>();

    readonly InfiniteScroll _infiniteScroll = Ui.RecyclingList(24);

    public ChatRoomsView() => this.Put(_infiniteScroll.Placed(static p => p.Stretch()));

    public void UpdateItemData(IReadOnlyList<ChatRoomDTO> rooms)
    {
        // Must come before the data, because OnDisabled may have removed the buttons that show it.
        _infiniteScroll.Fill(_roomButtonPrefab);
        _infiniteScroll.UpdateItemData(rooms);
    }

    /// <summary>Removes the buttons. <see cref="UpdateItemData"/> creates new ones.</summary>
    protected override void OnDisabled() => _infiniteScroll.Initialize();
}
