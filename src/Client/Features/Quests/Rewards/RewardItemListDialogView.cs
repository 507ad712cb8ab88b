/*
 * Shows received rewards in a scrolling grid of seven columns, with a message in nearly the same
 * area for when there are none. The presenter creates the icons first and then calls Fall to start
 * them one after another.
 */
using Mirel.Engine;
using R3;
using Tarvo.Art;
using Tarvo.Presenter;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>All that was received, side by side.</summary>
public sealed class RewardItemListDialogView : DialogView
{
    readonly GridGroup _icons = Ui.Grid(7, RewardIconPresenter.Size, RewardIconPresenter.Size, 20);
    readonly Label _nothing = Ui.Text(Type.Question, "");
    readonly CustomButton _closeButton = Ui.Primary("うけとる");

    public RewardItemListDialogView()
    {
        _icons.Align = LayoutAlign.UpperCenter;
        var scroll = Ui.Scroll(_icons);
        scroll.Place.Stretch(56, 176, 72, 72);
        _nothing.Place.Stretch(56, 176, 56, 72);
        Body(Ui.Dialog("うけとったもの", 1140, 700, Ui.Buttons(_closeButton)).Put(_nothing, scroll));
    }

    public Observable<Unit> CloseObservable => _closeButton.Clicked;

    public RewardIconPresenter CreateIcon() => ObjectTemplate.Of<RewardIconPresenter>().Copy<RewardIconPresenter>(_icons.Object);

    /// <summary>
    /// An empty text leaves only the icons to be seen.
    /// </summary>
    public void SetMessage(string text) => _nothing.Text = text;

    public void Fall()
    {
        // The value grows by .05 for each icon and stops at index 14, so from the fifteenth icon
        // on it is .7. Without the limit, a long list would keep growing it. Children without a
        // RewardIconPresenter are skipped.
        foreach (var (index, icon) in _icons.Object.Children.Index())
            icon.Get<RewardIconPresenter>()?.Fall(Math.Min(index, 14) * .05f);
    }
}
