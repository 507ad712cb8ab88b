/*
 * Lays an event's logo over a button of fixed size and holds a badge, which
 * EventSelectButtonPresenter fills.
 */
using Tarvo.Presenter;
using Tarvo.Shared;

namespace Tarvo.View.QuestList;

/// <summary>A button with an event's logo.</summary>
public sealed class EventSelectButtonView : BaseView
{
    /// <summary>
    /// Takes no hits, so that a tap on the logo reaches the button beneath it.
    /// </summary>
    readonly Image _logoImage = new() { TakesHits = false };
    readonly CustomButton _button = Ui.Secondary("");

    public EventSelectButtonView() =>
        this.Put(_button.Placed(static p => p.Stretch()), _logoImage.Sized(448, 168)).Marked(Badge).Wide(660).High(180);

    public BadgePresenter Badge { get; } = new();
    public Observable<Unit> ButtonObservable => _button.Clicked;

    public void Initialize(string logoAssetName) => SetImage(_logoImage, logoAssetName).Forget();
}
