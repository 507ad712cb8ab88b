/*
 * Lays out the exchange dialog with a title, a subtitle, a recycling list and an OK button. The
 * presenter sets the texts and then the rows, and SetRows sizes the list to its content up to a
 * limit.
 */
using Tarvo.Core.Component;
using Tarvo.Presenter.Shared;
using Tarvo.Shared;

namespace Tarvo.View.Shared;

/// <summary>The list of exchanges.</summary>
public sealed class ExchangeRewardDialogView : DialogView
{
    const float RowGap = 22;
    /// <summary>
    /// The fraction leaves the last visible row cut off, which shows that the list goes on.
    /// </summary>
    const float MostRows = 3.6f;

    static readonly ObjectTemplate _scrollItem = ObjectTemplate.Of<ExchangeRewardListItemPresenter>();

    readonly InfiniteScroll _infiniteScroll = Ui.RecyclingList(RowGap);
    readonly Label _subTitleText = Ui.Text(Type.Small, "同じものを持っているので、別のものに変わりました。");
    readonly CustomButton _closeButton = Ui.Primary("OK");
    readonly Panel _panel;

    public ExchangeRewardDialogView()
    {
        _closeButton.SeTypeValue = CustomButton.SE_TYPE.CLOSE;
        _panel = Ui.Dialog("入れかわったもの", 1000, _subTitleText.FillAcross(), _infiniteScroll, Ui.Buttons(_closeButton));
        Body(_panel);
    }

    public Observable<Unit> CloseButtonObservable => _closeButton.Clicked;

    /// <summary>Empty texts keep the default ones.</summary>
    public void SetViewText(string title, string subTitle)
    {
        if (title.Length > 0)
            _panel.Title = title;
        if (subTitle.Length > 0)
            _subTitleText.Text = subTitle;
    }

    /// <summary>
    /// The rows are plain objects because two types are possible; the cell's presenter tells them
    /// apart.
    /// </summary>
    public void SetRows(IReadOnlyList<object> rows)
    {
        // Each row takes 136 + 22 = 158. Two rows give 2 × 158 + 24 = 340, and from four rows on
        // the height stays at 3.6 × 158 + 24 = 592.8.
        _infiniteScroll.Room(
            ExchangeRewardListItemView.Width,
            Math.Min(rows.Count, MostRows) * (ExchangeRewardListItemView.Height + RowGap) + 24
        );
        _infiniteScroll.Fill(_scrollItem, cell => cell.Get<ExchangeRewardListItemPresenter>()!.SetInfiniteScroll(_infiniteScroll));
        _infiniteScroll.UpdateItemData(rows);
    }
}
