/*
 * Shows the wave counter and the countdown on one plate. The constructor lays out both halves
 * once; after that, callers push values in through the update methods, and the view keeps no state
 * but the labels' text.
 */
using Tarvo.Art;

namespace Tarvo.View.Battle;

public sealed class InfoView : BaseView
{
    readonly Label _waveText = Ui.Text(Type.OnPicture with { Size = 30 }, align: TextAlign.MiddleLeft);
    readonly Label _timerText = Ui.Text(Type.OnPicture with { Size = 30 }, align: TextAlign.MiddleRight);
    readonly SceneObject _timer = new("Timer");

    public InfoView()
    {
        Place.Sized(400, 60);
        var plate = new Sticker("battle plate", BattleArt.Plate);
        plate.Place.Stretch();
        _waveText.Place.Pin(0, .5f).At(32, 0).Sized(190, 44);
        _timer.Place.Pin(1, .5f).At(-30, 0).Sized(140, 44);
        _timerText.Place.Stretch(40, 0, 0, 0);
        var clock = new Sticker("battle clock", static (c, r) => Sign.Draw(c, Sign.Clock, r.MidX, r.MidY, r.Width, Palette.Gold), 4);
        clock.Place.Pin(0, .5f).Sized(30, 30);
        this.Put(plate, _waveText, _timer.Put(clock, _timerText));
    }

    public void UpdateWave(int currentWave, int finalWave) => _waveText.Text = $"Wave: {currentWave}/{finalWave}";

    /// <summary>
    /// Fractions of a second are dropped, so 61999 gives 01:01, and a negative rest is raised to
    /// zero and gives 00:00.
    /// </summary>
    public void UpdateTimer(int remainingMilliSec)
    {
        var left = TimeSpan.FromMilliseconds(Math.Max(0, remainingMilliSec));
        _timerText.Text = $"{left.Minutes:D2}:{left.Seconds:D2}";
    }

    /// <summary>
    /// Hides the clock and the digits together, since both are children of this object; the plate
    /// and the wave stay.
    /// </summary>
    public void TimerUnActive() => _timer.Active = false;
}
