/*
 * Shows the number of hits in a row, popping on each hit and fading out when the combo breaks.
 * UpdateCombo does all of this, and _breaking holds the latest fade so that a new combo can stop
 * it.
 */
using SkiaSharp;
using Tarvo.Art;

namespace Tarvo.View.MiniGame;

/// <summary>Counts the hits in a row, next to the field. Each full round is celebrated, and gives the number a warmer colour.</summary>
public sealed class ComboView : BaseView
{
    public const int Round = 10;

    const int LeastShown = 3;

    /// <summary>
    /// Indexed by full rounds and capped at the last colour: 9 hits give white, 10 mint, 25 gold,
    /// and 30 or more coral.
    /// </summary>
    static readonly SKColor[] _hues = [SKColors.White, Palette.Mint, Palette.Gold, Palette.Coral];

    readonly CanvasGroup _group = new() { Alpha = 0, BlocksHits = false };
    readonly Label _countText = Ui.Text(Type.Great with { Size = 104 });
    readonly ParticleSystem _cheer = new(
        new()
        {
            Burst = 26,
            Life = .6f,
            Speed = 620,
            Size = 34,
            Colors = [Palette.Coral, Palette.Gold, Palette.Mint],
            Shape = Shape.Star(0, 0, .5f),
        }
    )
    {
        // The stars must wait for UpdateCombo to play them at a full round.
        PlaysOnEnable = false,
        Unscaled = true,
    };
    Tween? _breaking;

    public ComboView() =>
        this.Put(
            _cheer.Around(0, 0, 10, 10),
            _group.Put(_countText.Around(0, 0, 200, 120), Ui.Text(Type.Great with { Size = 36 }, "コンボ").Around(0, -74, 200, 48))
        );

    public void UpdateCombo(int combo)
    {
        if (combo == 0)
            _breaking = _group.FadeTo(0, .3f).Unscaled();
        // Combos of 0 to 2 stop here without touching the text, so the broken combo's number stays
        // readable while it fades.
        if (combo < LeastShown)
            return;
        // A fade still under way would pull the number back to invisible after Alpha is set to 1.
        _breaking?.Kill();
        (_group.Alpha, _countText.Text, _countText.Color) = (1, $"{combo}", _hues[Math.Min(combo / Round, _hues.Length - 1)]);
        _group.Pop(combo % Round == 0 ? 1.9f : 1.25f);
        if (combo % Round == 0)
            _cheer.Play();
    }
}
