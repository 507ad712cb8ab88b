using Mirel.Engine;
using R3;
using Tarvo.Core.Component;
using Tarvo.Presenter.Shared;
using Tarvo.Shared;

namespace Tarvo.View.Shared;

/// <summary>What became what, row by row.</summary>
public sealed class ExchangeRewardDialogView : DialogView
{
    static readonly ObjectTemplate _scrollItem = ObjectTemplate.Of<ExchangeRewardListItemPresenter>();

    readonly InfiniteScroll _infiniteScroll = Ui.RecyclingList(14);
    readonly Label _subTitleText = Ui.Text(Type.Small, "もう じゅうぶん 持っているので、べつの ものに かわりました。");
    readonly CustomButton _closeButton = Ui.Primary("OK");
    readonly Panel _panel;

    public ExchangeRewardDialogView()
    {
        _closeButton.SeTypeValue = CustomButton.SE_TYPE.CLOSE;
        _infiniteScroll.Place.Stretch(60, 184, 76, 124);
        _panel = Ui.Dialog("いれかわったもの", 1000, 820, Ui.Buttons(_closeButton))
            .Put(_subTitleText.Spot(56, 56, 888, 56), _infiniteScroll);
        Body(_panel);
    }

    public Observable<Unit> CloseButtonObservable => _closeButton.Clicked;

    /// <summary>Empty texts leave the usual ones.</summary>
    public void SetViewText(string title, string subTitle)
    {
        if (title.Length > 0)
            _panel.Title = title;
        if (subTitle.Length > 0)
            _subTitleText.Text = subTitle;
    }

    public void Fill() =>
        _infiniteScroll.Fill(_scrollItem, cell => cell.Get<ExchangeRewardListItemPresenter>()!.SetInfiniteScroll(_infiniteScroll));

    public void UpdateItemData(IEnumerable<object> rows) => _infiniteScroll.UpdateItemData(rows);
}
