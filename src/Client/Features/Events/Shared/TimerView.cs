using Tarvo.Art;

namespace Tarvo.View.EventMap;

/// <summary>The time until the daily reset, when the next stage can be unlocked.</summary>
public sealed class TimerView : BaseView
{
    readonly Label _timerText = Ui.Text(Type.Small);
    readonly Card _card;

    public TimerView()
    {
        _card = Ui.Card(Ui.Row(Ui.Glyph(Sign.Clock, 32, Palette.Dusk), _timerText).Gap(12).Placed(static p => p.Stretch()));
        this.Put(_card.Placed(static p => p.Stretch()).Hidden()).Sized(460, 68);
    }

    public void SetActive(bool isActive) => _card.Object.Active = isActive;

    public void SetTimerText(string timerText) => _timerText.Text = $"日付が変わる朝4時まで {timerText}";
}
