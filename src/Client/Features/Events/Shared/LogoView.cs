/*
 * Stacks a logo 180 high on a label 40 high, which together fill the view's 220. Once endContent
 * is true, the label says that the event is over and endAt is ignored.
 */
namespace Tarvo.View.EventMap;

/// <summary>An event's logo with its last day below.</summary>
public sealed class LogoView : BaseView
{
    readonly Image _logoImage = new() { TakesHits = false };
    readonly Label _openPeriodLabel = Ui.Text(Type.Tag with { Size = 24 });

    public LogoView() =>
        this.Put(Ui.Column(_logoImage.Wide(480).High(180), _openPeriodLabel.Wide(480).High(40)).Gap(0).Placed(static p => p.Stretch()))
            .Sized(480, 220);

    public void Initialize(string endAt, string logoAssetName, bool endContent)
    {
        _openPeriodLabel.Text = endContent ? "イベントは終了しました" : $"開催期間：{endAt}まで";
        SetImage(_logoImage, logoAssetName).Forget();
    }
}
