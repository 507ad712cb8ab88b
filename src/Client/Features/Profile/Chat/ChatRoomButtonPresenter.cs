using Mirel.Engine;
using R3;
using Tarvo.Data.DTO;
using Tarvo.Interface;
using Tarvo.Model;

namespace Tarvo.Presenter.Shared;

/// <summary>One room in the list; the one where the player is has a coloured edge.</summary>
public sealed class ChatRoomButtonPresenter : BasePresenter, IScrollItem
{
    [Inject]
    readonly MessageModel _model;

    readonly Card _card = new();
    readonly Label _roomNameText = new("", Type.Heading) { Markup = false };
    ChatRoomDTO? _data;

    public ChatRoomButtonPresenter()
    {
        _card.Object.Add(this);
        _roomNameText.Place.Stretch(20, 8, 20, 8);
        _card.Sized(320, 92).Put(_roomNameText);
        Ui.Touchable(_card).Clicked.Subscribe(_ => Choose());
    }

    protected override void OnStarted() => _model.CurrentChatRoomObservable.Subscribe(_ => SetSelected()).AddTo(this);

    public void UpdateItem(object itemData, int index)
    {
        _data = itemData as ChatRoomDTO;
        _roomNameText.Text = _data?.Name ?? "";
        SetSelected();
    }

    void Choose()
    {
        if (_data is { } room)
            _model.SetCurrentChatRoom(room.Id);
    }

    void SetSelected() => _card.Chosen = _data is { } room && room.Id == _model.CurrentChatRoom?.Id;
}
