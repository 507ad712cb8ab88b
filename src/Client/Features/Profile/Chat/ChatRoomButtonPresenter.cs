/*
 * Shows one room in the reused rows of the room list; a click only changes the model, whose stream
 * then updates the mark on the buttons.
 */
using Tarvo.Interface;
using Tarvo.Model;
using Tarvo.View.Shared;

namespace Tarvo.Presenter.Shared;

/// <summary>One room in the list; a click enters it.</summary>
public sealed class ChatRoomButtonPresenter : BasePresenter, IScrollItem
{
    [Inject]
    readonly MessageModel _model;

    readonly ChatRoomButtonView _view = new();
    ChatRoomDTO? _data;

    public ChatRoomButtonPresenter() => _view.With(this).ButtonObservable.Subscribe(_ => Choose());

    protected override void OnStarted() => _model.CurrentChatRoomObservable.Subscribe(_ => SetSelected()).AddTo(this);

    public void UpdateItem(object itemData, int index)
    {
        // Data of another type becomes null, which gives a blank, unmarked button that ignores
        // clicks.
        _data = itemData as ChatRoomDTO;
        _view.SetName(_data?.Name ?? "");
        // A reused row can get another room while the current one stays the same, so the stream
        // alone wouldn't correct the mark.
        SetSelected();
    }

    void Choose()
    {
        if (_data is { } room)
            _model.SetCurrentChatRoom(room.Id);
    }

    void SetSelected() => _view.SetSeleced(_data is { } room && room.Id == _model.CurrentChatRoom?.Id);
}
