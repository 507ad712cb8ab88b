/*
 * Moves a slanted band of light across a clipped area by means of an animator with a resting state
 * and a sweep state. The animation is written for a box of fixed size, and a resize handler scales
 * that box to the real size. StartAnimation plays the sweep.
 */
using System.Numerics;
using SkiaSharp;
using Tarvo.Art;

namespace Tarvo.View;

/// <summary>Light that sweeps once over the object below it.</summary>
public sealed class ReflectionMaskView : BaseView
{
    public const string StateName = "SealReflectionAnimation";

    /// <summary>The band moves in a box of this size, which is scaled to the real one.</summary>
    const float Box = 100;

    /// <summary>
    /// The band is .9 of the box wide and moves from -120 to 120 around the middle. At either end
    /// its nearer edge is 120 - 45 = 75 from the middle, beyond the box's half of 50, so it is out
    /// of sight before and after the sweep.
    /// </summary>
    static readonly AnimatorGraph _states = AnimatorGraph.Of(
        new AnimatorState("Idle", new Clip("Idle", 0).Position("Band", new Frame<Vector2>(0, new(-Box * 1.2f, 0)))),
        new AnimatorState(
            StateName,
            new Clip("Sweep", .7f).Position("Band", new Frame<Vector2>(0, new(-Box * 1.2f, 0)), new Frame<Vector2>(.7f, new(Box * 1.2f, 0)))
        )
    );

    readonly Animator _animator = new(_states) { Unscaled = true };
    readonly Sticker _band = new("reflection", DrawBand, 0);

    public ReflectionMaskView()
    {
        Place.Stretch();
        var (clip, room) = (new ClipBox(), new SceneObject("Room").Put(_band.Named("Band").Sized(Box * .9f, Box * 1.3f)));
        room.Add(_animator);
        this.With(clip).Put(room);
        Place.Resized += () =>
        {
            // Half the width rounds a square into a circle. The scale turns box units into real
            // ones: at a width of 200 it is 2.
            clip.Radius = Place.Size.X / 2;
            room.Place.LocalScale = new Vector3(Place.Size / Box, 1);
        };
    }

    public void StartAnimation() => _animator.Play(StateName);

    static void DrawBand(SKCanvas c, SKRect r)
    {
        var lean = r.Width * .35f;
        // Each pair is a stripe's start and width as parts of the band. With the lean of .35 the
        // second one ends at .5 + .35 + .12 = .97, so both stay inside the sticker.
        foreach (var (from, wide) in ((float, float)[])[(.05f, .34f), (.5f, .12f)])
        {
            var x = r.Left + r.Width * from;
            using var band = Shape.Make(b =>
                b.AddPoly(
                    [new(x, r.Bottom), new(x + lean, r.Top), new(x + lean + r.Width * wide, r.Top), new(x + r.Width * wide, r.Bottom)],
                    true
                )
            );
            c.DrawPath(band, Ink.Fill(SKColors.White.Fade(.55f)));
        }
    }
}
