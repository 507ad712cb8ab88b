/*
 * Animates a seal's arrival in the album, on unscaled time. Load must finish before Play, since it
 * sets both the picture and the landing sound. Play then runs the flight, swaps the flying seal
 * for the real place, and ends after the sound and the sparkles have had their moment.
 */
using System.Numerics;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>Shows a seal that flies from the middle of the screen to its place in the album, and sticks there.</summary>
public sealed class SealInBookView : BaseView
{
    const float Size = 512;
    const float Flight = .8f;

    readonly Image _seal = new Image { TakesHits = false }.Sized(Size, Size);
    readonly CanvasGroup _shade = new CanvasGroup().With(Ui.Shade());
    readonly FocusSparkles _sparkles = new FocusSparkles().Hidden();
    readonly AudioSource _audioSource = new();
    AudioClip? _landing;

    public SealInBookView()
    {
        Place.Stretch();
        _shade.Place.Stretch();
        this.With(_audioSource).Put(_shade, _seal, _sparkles);
    }

    public async Task Load(string frontName)
    {
        await SetImage(_seal, frontName);
        _landing = await LoadAudioAsset("se_seal");
    }

    /// <param name="place">Faded until the seal lands. If null, the seal only shrinks away.</param>
    public async Task Play(TutorialObject? place)
    {
        var empty = place?.Object.Add(new CanvasGroup { Alpha = .25f });
        // Without a place, the area has no size, so the scale below is 0 and the seal vanishes in
        // the middle of the screen.
        var area = place?.Area ?? new Box(Stage.Current.Screen.Size / 2, Vector2.Zero);
        // The shorter side decides: an area of 300 by 240 gives 240 * .85 / 512, about .4. The
        // flight ends at 1.4 times that, and the last .12 seconds press the seal down to it.
        var scale = Math.Min(area.Width, area.Height) * .85f / Size;
        await new Sequence()
            .Interval(.5f)
            .Append(_seal.MoveTo(new(area.Center, 0), Flight).Ease(Ease.InOutSine))
            .Join(_seal.ScaleTo(scale * 1.4f, Flight).Ease(Ease.InOutSine))
            .Join(_seal.TurnTo(8, Flight))
            .Join(_shade.FadeTo(0, Flight))
            .Append(_seal.ScaleTo(scale, .12f).Ease(Ease.InQuad))
            .Join(_seal.TurnTo(0, .12f))
            .Unscaled()
            .With(this);
        // Removing the group ends the fading, so the place shows at full strength just as the
        // flying seal is hidden.
        empty?.Destroy();
        _seal.Object.Active = false;
        _audioSource.PlayOneShot(_landing);
        _sparkles.Surround(area);
        await Wait.Delay(900, unscaled: true, Gone);
    }
}
