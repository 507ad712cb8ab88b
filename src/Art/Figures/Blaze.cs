/*
 * Draws a ring of eleven flames with a gold ball, a pale disc and a star over it, all in one Spark
 * limb.
 */
namespace Tarvo.Art;

/// <summary>The wheel of flames behind a figure in its second form.</summary>
static class Blaze
{
    /// <summary>
    /// The flames start 100 from the centre, so the ball of radius 116 covers their roots.
    /// </summary>
    public static void Draw(Cutout a, SKColor hue, float y) =>
        a.AsLimb(Limb.Spark, 0, y, () =>
            a.Around(0, y, 11, () =>
                    a.Add("M-30-100C-44-134-14-144 4-174C8-152 44-136 30-100Z", hue.Light(.2f))
                        .Inlay("M-14-100Q-18-128 3-146Q22-124 14-100Z", Pigments.Lemon)
                )
                .Ball(0, y, 116, Gold)
                .Inlay(Shape.Circle(0, y, 102), hue.Light(.7f))
                .Inlay(Shape.Star(0, y, 100, 12, .6f), White.Fade(.7f))
        );
}
