using Mirel.Engine;
using R3;
using Tarvo.Core.Component;
using Tarvo.Presenter.Shared;
using Tarvo.Shared;

namespace Tarvo.View.Shared;

/// <summary>A plate, if there is one, and below it what came out.</summary>
public sealed class UnPackRewardItemListDialogView : DialogView
{
    static readonly ObjectTemplate _scrollItem = ObjectTemplate.Of<RewardListItemPresenter>();

    readonly Image _plateImage = new() { TakesHits = false };
    readonly InfiniteScroll _infiniteScroll = Ui.RecyclingList(12);
    readonly CustomButton _skipButton = Ui.Quiet("すべて 見る");
    readonly CustomButton _closeButton = Ui.Primary("OK");
    readonly Panel _panel;

    public UnPackRewardItemListDialogView()
    {
        _closeButton.SeTypeValue = CustomButton.SE_TYPE.CLOSE;
        this.DarkenBelow();
        _panel = Ui.Dialog("獲得報酬", 1200, 860, Ui.Buttons(_skipButton.Hidden(), _closeButton))
            .Put(_plateImage.Hidden().Spot(300, 60, 600, 100), _infiniteScroll);
        _infiniteScroll.Place.Stretch(60, 180, 76, 72);
        Body(_panel);
    }

    public Observable<Unit> CloseButtonObservable => _closeButton.Clicked;
    public Observable<Unit> SkipButtonObservable => _skipButton.Clicked;

    public void Initialize(string title)
    {
        if (title.Length > 0)
            _panel.Title = title;
        this.PlaySound("reward").Forget();
    }

    public async Task SetResultPlateImage(string assetName)
    {
        _plateImage.Object.Active = true;
        _infiniteScroll.Place.Stretch(60, 180, 76, 176);
        await SetImage(_plateImage, assetName);
    }

    public void Fill(Action<RewardListItemPresenter> setUp) => _infiniteScroll.Fill(_scrollItem, cell =>
        {
            var row = cell.Get<RewardListItemPresenter>()!;
            row.SetInfiniteScroll(_infiniteScroll);
            setUp(row);
        });

    public void UpdateItemData(IEnumerable<object> rows) => _infiniteScroll.UpdateItemData(rows, updateScroll: false);

    public void MoveAt(int row) => _infiniteScroll.MoveAt(row);

    public void SkipButtonSetActive(bool isActive) => _skipButton.Object.Active = isActive;

    /// <summary>First everything is shown, then the dialog closes.</summary>
    public override Task OnBackKey(Action action)
    {
        if (!_skipButton.Object.Active)
            return base.OnBackKey(action);
        PressQuietly(_skipButton);
        return Task.CompletedTask;
    }
}
