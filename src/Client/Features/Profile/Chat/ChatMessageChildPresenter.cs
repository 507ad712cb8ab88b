/*
 * Fills one row of the message list. The scroll list passes a message to UpdateItem, which works
 * out whether it is the player's own, looks up its title and stamp, and hands the results to the
 * view and the three icon presenters. Rows are reused, so each update sets every part again.
 */
using Tarvo.Interface;
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.View.Shared;

namespace Tarvo.Presenter.Shared;

/// <summary>A message with its sender. A tap on the portrait opens the sender's card.</summary>
public sealed class ChatMessageChildPresenter : BasePresenter, IScrollItem
{
    [Inject]
    readonly StampMasterModel _stampMasterModel;

    [Inject]
    readonly PlayerDataModel _playerDataModel;

    [Inject]
    readonly PlayerMasterModel _playerMasterModel;

    readonly PlayerIconPresenter _playerIconPresenter = new();
    readonly CollectorRankIconPresenter _collectorRankIconPresenter = new();
    readonly TitleItemPresenter _titlePresenter = new();
    readonly ChatMessageChildView _view;
    MessageDTO? _data;

    public ChatMessageChildPresenter()
    {
        _view = new ChatMessageChildView(_playerIconPresenter, _collectorRankIconPresenter, _titlePresenter);
        _view.Object.Add(this);
    }

    public void UpdateItem(object itemData, int index)
    {
        // A message that the row already shows is skipped, which saves rebuilding it on each
        // refresh of the list.
        if (itemData is not MessageDTO message || message == _data)
            return;
        _data = message;
        var mine = message.PlayerDisplayId == _playerDataModel.Player.DisplayId;
        // An empty or unknown title gives null, and the view then moves the time into the title's
        // place.
        var title = message.PlayerTitle.Length > 0 ? _playerMasterModel.GetTitleMaster(message.PlayerTitle) : null;
        _view.Initialize(message.PlayerName, message.Time, title is not null, mine);
        _titlePresenter.SetDataByMaster(title);
        _collectorRankIconPresenter.SetCollectorRank(message.PlayerCollectionRank, message.PlayerCollectionLevelCode);
        // A stamp code takes precedence over the text. An unknown stamp becomes an empty name,
        // which hides the image.
        if (message.StampCode.Length == 0)
            _view.SetMessage(message.Content, mine);
        else
            _view.SetStamp(_stampMasterModel.GetMaster(message.StampCode)?.AssetName ?? "", mine);
        // The icon takes a whole profile, so one is built from the few fields that a message
        // carries.
        _playerIconPresenter.Initialize(
            ProfileDTO.CreateDummy(
                message.PlayerDisplayId,
                message.PlayerIcon,
                message.PlayerIconFrame,
                message.EmblemCode,
                UnitEnum.VARIATION.ORIGINAL
            )
        );
    }
}
