/*
 * Registers still pictures of the arrival animations, with the event's logo and timer as a
 * separate sample. Each animation is built whole and then frozen by At, which makes the samples
 * repeatable.
 */
using Tarvo.Art;
using Tarvo.Server.Content;
using Tarvo.Server.Files;
using Tarvo.View.EventMap;

namespace Tarvo.Shared;

/// <summary>The animations on arrival at an event, each stopped at a telling moment, and the small parts of its screen.</summary>
sealed class EventSamples : ISampleSource
{
    static ArtSubject Host(string fair) => EventArtwork.HostOf(WholeWorld.World, fair);

    public void AddSamples()
    {
        Samples.Add("event-curtain", static () => At(Curtains.Sheet(Host(Fairs.Tournament), "ひよこ騎士団勝ちぬき道場"), 1));
        Samples.Add("event-curtain-peeled", static () => At(Curtains.Sheet(Host(Fairs.WaxFeast), "みつろう祭"), 1.3f));
        // Two moments are combined: the curtain is held at its start, 0, while the logo stands at
        // 1.
        Samples.Add("event-logo", static () =>
            Ui.Layer("Arrival", At(Curtains.Sheet(Host(Fairs.NightMarket), "星ふる夜市"), 0), At(Curtains.Logo("logo_event_0001"), 1))
        );
        Samples.Add("event-clouds", static () => Ui.Layer("Map", Ui.Backdrop(Land.Night), At(Curtains.Clouds(), .25f)));
        Samples.Add("event-period", static () =>
        {
            var (logo, timer) = (new LogoView(), new TimerView());
            logo.Initialize("2031/12/28 04:00", "logo_event_0001", endContent: false);
            timer.SetActive(true);
            timer.SetTimerText("23:59");
            return Ui.Layer("Period", Ui.Backdrop(Land.Night), logo, timer.Placed(static p => p.At(0, -200)));
        });
    }

    /// <summary>
    /// Applies the default clip's pose at the given time and returns the same object, so calls can
    /// be nested in a layer. The curtain must carry a ClipPlayer with a default clip.
    /// </summary>
    static SceneObject At(SceneObject curtain, float time)
    {
        curtain.Get<ClipPlayer>()!.Default!.Sample(curtain, time);
        return curtain;
    }
}
