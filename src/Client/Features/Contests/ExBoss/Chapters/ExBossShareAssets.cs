/*
 * Supplies a numbered plate for each tab index, or logs an error and returns null for a negative
 * one.
 */
using SkiaSharp;
using Tarvo.Art;

namespace Tarvo.Data.Container;

/// <summary>Draws the tabs of the EX boss categories.</summary>
public sealed class ExBossShareAssets
{
    readonly SpriteRow _exBossTabSprites = new(10, 200, 72, static (c, r, i) => c.Plate(r, $"第{i + 1}部", Hue(i), Hue(i).Deep(.15f)));

    public Sprite? GetExBossTabSprite(int index)
    {
        if (index >= 0)
            return _exBossTabSprites[index];
        Log.Error($"<color=\"yellow\">Argument Out Of Range: {index} has no element of _exBossTabSprites.</color>");
        return null;
    }

    /// <summary>
    /// Colours repeat after six tabs: index 6 gives 1 + 0, the same as index 0.
    /// </summary>
    static SKColor Hue(int index) => ((Element)(1 + index % 6)).Hue();
}
