/*
 * Fades a dark image that fills its parent in or out through one canvas group, letting hits pass
 * through.
 */
using Tarvo.Art;

namespace Tarvo.View.Battle;

/// <summary>Darkens the background while a special ability is played.</summary>
public sealed class Spotlight : Component
{
    readonly CanvasGroup _group = new() { Alpha = 0, BlocksHits = false };
    Tween? _fade;

    public Spotlight()
    {
        Place.Stretch();
        this.With(_group).With(new Image { Color = Palette.Night.Deep(.4f).Fade(.66f), TakesHits = false });
    }

    public void Show(bool isOn)
    {
        // Stops a fade that is still running, so that two never drive the alpha at once.
        _fade?.Kill();
        _fade = _group.FadeTo(isOn ? 1 : 0, .25f);
    }
}
