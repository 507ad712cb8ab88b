using Mirel.Engine;
using R3;
using Tarvo.Presenter.Shared;
using Tarvo.Shared;

namespace Tarvo.View.Shared;

/// <summary>The runs, one below the other.</summary>
public sealed class SkipResultDialogView : DialogView
{
    readonly Panel _panel;
    readonly VerticalGroup _rows = Ui.Column();
    readonly CustomScrollRect _scroll;
    readonly CustomButton _closeButton = Ui.Primary("");

    public SkipResultDialogView()
    {
        (_rows.Align, _rows.Padding) = (LayoutAlign.UpperCenter, new Padding(0, 0, 10, 16));
        _scroll = Ui.Scroll(_rows);
        _scroll.Place.Stretch(56, 176, 76, 64);
        _panel = Ui.Dialog("スキップ結果", 1160, 900, Ui.Buttons(_closeButton));
        Body(_panel.Put(_scroll));
    }

    public Observable<Unit> CloseButtonObservable => _closeButton.Clicked;

    public void SetTitleText(string title) => _panel.Title = title;

    public void SetButtonText(bool isAnimation, bool isJourney) =>
        _closeButton.Say(
            isAnimation ? "結果を見る"
            : isJourney ? "確認完了"
            : "スキップ完了"
        );

    /// <param name="rows">How many there will be.</param>
    public void SetHeight(int rows) => _panel.Sized(1160, Math.Clamp(280 + rows * 180, 560, 900));

    public SkipResultItemPresenter CreateResultItem() =>
        ObjectTemplate.Of<SkipResultItemPresenter>().Copy<SkipResultItemPresenter>(_rows.Object);

    public void SetScrollDown() => _scroll.NormalizedPosition = new(0, 0);
}
