using Mirel.Engine;
using R3;
using Tarvo.Core.Component;
using Tarvo.Presenter.Shared;
using Tarvo.Shared;

namespace Tarvo.View.Shared;

/// <summary>All that was received, as a sheet of stickers.</summary>
public sealed class RewardItemListDialogView : DialogView
{
    static readonly ObjectTemplate _scrollItem = ObjectTemplate.Of<RewardListItemPresenter>();

    readonly Panel _panel;
    readonly Label _messageText = Ui.Text(Type.Small);
    readonly InfiniteScroll _infiniteScroll = Ui.RecyclingList(12);
    readonly CustomButton _closeButton = Ui.Primary("OK");

    public RewardItemListDialogView()
    {
        _closeButton.SeTypeValue = CustomButton.SE_TYPE.CLOSE;
        _panel = Ui.Dialog("うけとったもの", 1280, 800, Ui.Buttons(_closeButton)).Put(_messageText.Spot(56, 56, 1168, 56), _infiniteScroll);
        Body(_panel);
    }

    public Observable<Unit> CloseButtonObservable => _closeButton.Clicked;

    /// <summary>As high as the rows need, up to three; a message takes its room from the list.</summary>
    public void Initialize(string title, string message, int rowCount)
    {
        _panel.Place.Size = new(1280, Math.Clamp(rowCount, 1, 3) * 184 + (message.Length > 0 ? 344 : 292));
        if (title.Length > 0)
            _panel.Title = title;
        _messageText.Text = message;
        _messageText.Object.Active = message.Length > 0;
        _infiniteScroll.Place.Stretch(60, 184, 76, message.Length > 0 ? 124 : 72);
        this.PlaySound("reward").Forget();
    }

    public void Fill(Action<RewardListItemPresenter> setUp) => _infiniteScroll.Fill(_scrollItem, cell =>
        {
            var row = cell.Get<RewardListItemPresenter>()!;
            row.SetInfiniteScroll(_infiniteScroll);
            setUp(row);
        });

    public void UpdateItemData(IEnumerable<object> rows) => _infiniteScroll.UpdateItemData(rows);
}
