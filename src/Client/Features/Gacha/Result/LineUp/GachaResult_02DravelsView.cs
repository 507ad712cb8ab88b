/*
 * Supplies the built-in line-up: LineUpStage brings the timeline and slots, and calls Deal to
 * place each packet along its way.
 */
using System.Numerics;
using Tarvo.Shared;

namespace Tarvo.View.Gacha;

/// <summary>The packets are dealt from above like cards.</summary>
public sealed class GachaResult_02DravelsView : LineUpView
{
    public GachaResult_02DravelsView()
    {
        var stage = new LineUpStage(Deal);
        SetStage(stage.Director, stage.Packages);
        this.Put(stage.Director);
    }

    static void Deal(Place place, Vector2 rest, float way)
    {
        var above = Stage.Current.Screen.Height / 2 + 460;
        var at = Vector2.Lerp(new(0, above), rest, Ease.OutBack.At(way));
        // Packets for the left half turn from 360 degrees down to 0, the others from -360 up to 0,
        // so all end upright.
        place.At(at.X, at.Y).LocalRotation = new(0, 0, (rest.X < 0 ? 360 : -360) * (1 - Ease.OutCubic.At(way)));
    }
}
