/*
 * Draws the eyes and mouth of a creature into a cutout. Draw first lets the mood replace the
 * creature's own gaze and jaw, then reserves room for the largest face, adds an eye on each side
 * and last the mouth. Eye and Mouth hold one drawing for each expression, in coordinates around
 * the face's middle, with y down. The caller decides where the face goes and how large it is.
 */
using static Tarvo.Art.Pigments;

namespace Tarvo.Art;

/// <summary>A monster's face around (0, 0), with its own eyes and mouth unless a mood changes them.</summary>
sealed class CreatureFace(Cutout a, Mood mood, SKColor line)
{
    /// <summary>
    /// The distance apart is measured from the middle to one eye, so the eyes stand twice that far
    /// from each other.
    /// </summary>
    public void Draw(Gaze gaze, Jaw jaw, float apart)
    {
        // Some moods replace both parts and some only the mouth. Joy keeps the gaze and grins,
        // while Shout leaves fierce eyes alone but turns a Beady gaze into Glaring. Moods without
        // a case, such as Smile, leave the creature's own face.
        var (felt, said) = mood switch
        {
            Mood.Shout => (
                gaze is Gaze.Furious or Gaze.Raging or Gaze.Burning or Gaze.Scowling or Gaze.Hollow ? gaze : Gaze.Glaring,
                Jaw.Snarl
            ),
            Mood.Anger => (Gaze.Furious, Jaw.Gritted),
            Mood.Joy => (gaze, Jaw.Grin),
            Mood.Ouch => (gaze, Jaw.Wobble),
            Mood.Sad => (Gaze.Tearful, Jaw.Frown),
            Mood.Gasp => (Gaze.Goggling, Jaw.Round),
            Mood.Panic => (Gaze.Frightened, Jaw.Wail),
            Mood.Thought => (Gaze.Sly, Jaw.Frown),
            Mood.Shy => (Gaze.Beady, Jaw.Wobble),
            _ => (gaze, jaw),
        };

        // A live figure's parts have room for its first face only, so every face takes up as much room as the largest.
        a.Mark(Shape.Round(new(-apart - 32, -38, apart + 32, 60), 0), SKColors.Transparent);
        // The side is also the width factor of the joint, so -1 mirrors the left eye. Each eye is
        // therefore drawn once, as a right eye around (0, 0).
        foreach (var side in (int[])[-1, 1])
            a.Joint(
                side * apart,
                0,
                0,
                () =>
                {
                    // When Face.Shut returns true for this mood, it replaces the eye, whatever the
                    // gaze is.
                    if (!Face.Shut(a, mood, line))
                        Eye(felt, side);
                },
                side
            );
        // Tests the creature's own jaw, not the one from the mood. A creature with a beak would
        // otherwise get a second mouth as soon as it shouts, since Shout always asks for Snarl.
        if (jaw is not Jaw.None)
            Mouth(said);
    }

    /// <summary>The outer corner is on the right; <paramref name="side"/> turns the pupils of both eyes the same way.</summary>
    Cutout Eye(Gaze gaze, int side) =>
        gaze switch
        {
            Gaze.Beady => a.Mark(Shape.Oval(0, 0, 8, 11), line)
                .Dots(3, line == Night ? White : Night, -2 * side, -4)
                .Mark(Shape.Oval(12, 18, 11, 6), Blush),
            Gaze.Goggling => Eyeball(Shape.Circle(0, 0, side > 0 ? 20 : 16), White)
                .Dots(8, Night, 4 * side, 1)
                .Dots(2.6f, White, 2 * side, -2),
            Gaze.Glaring => Eyeball(Shape.Svg("M-16-2L18-14C22 20-14 24-16-2Z"), White)
                .Inlay(Shape.Circle(3 * side, 2, 8), Night)
                .Line("M-19-1L21-15", Night, 6),
            Gaze.Furious => Eyeball(Shape.Svg("M-18 6L22-16C26 16-4 22-18 6Z"), Lemon)
                .Inlay(Shape.Circle(4, 2, 10), Scarlet)
                .Inlay(Shape.Oval(4, 2, 3.5f, 9), Night)
                .Mark("M-24 10L-18-4L30-30L26-14Z", Night),
            Gaze.Raging => Eyeball(Shape.Svg("M-16-2L14-16C34 18-16 30-16-2Z"), White)
                .Inlay(Shape.Circle(1, 4, 9), Orange)
                .Dots(4.5f, Night, 1, 4)
                .Line("M-19-1L20-20", Night, 9),
            Gaze.Burning => Eyeball(Shape.Svg("M-18 10L22-14L16 12Z"), Aqua.Light(.5f)).Line("M-21 10L25-17", Night, 7),
            Gaze.Scowling => Eyeball(Shape.Svg("M-14 2L16-8C22 20-14 22-14 2Z"), White)
                .Inlay(Shape.Circle(0, 6, 5), Night)
                .Line("M-14-10L22-25", Night, 10),
            Gaze.Weary => Eyeball(Shape.Svg("M-18-3H18C18 22-18 22-18-3Z"), White)
                .Inlay(Shape.Circle(2 * side, 1, 7), Night)
                .Line("M-20-3H20", Night, 6)
                .Line("M-13 22Q0 29 13 22", Violet, 3.5f),
            Gaze.Hollow => a.Mark("M-13-6L13-16C20 26-16 26-13-6Z", Night).Dots(3.5f, Aqua, 1, 4),
            Gaze.Tearful => a.Mark(Shape.Oval(0, 0, 14, 17), Night)
                .Inlay("M-16 6Q0 0 16 6V20H-16Z", Aqua)
                .Dots(5.5f, White, -4 * side, -7)
                .Dots(5, White, 14, 16)
                .Line("M-11-27L13-19", line, 4),
            Gaze.Dizzy => a.Line("M0 0a4 4 0 1 1 6 3a9 9 0 1 1 0-14a14 14 0 0 1 2 23", line, 4),
            Gaze.Asleep => a.Line("M-14 0Q0 14 15 0M-7 7L-9 13M8 7L11 13", line, 4.5f),
            Gaze.Sly => Eyeball(Shape.Svg("M-17 0Q0-9 18-4C14 16-12 16-17 0Z"), White)
                .Inlay(Shape.Circle(8 * side, 1, 8), Night)
                .Line("M-19 0Q0-9 20-5", Night, 5.5f),
            _ => Eyeball(Shape.Oval(0, 0, 16, 20), White).Dots(3.5f, Night, -2, 1).Line("M-12-32L14-24", line, 4),
        };

    /// <summary>
    /// Lays a dark line of width 6 along the same outline as the fill. Pupils and lids are chained
    /// after it, so they come on top.
    /// </summary>
    Cutout Eyeball(SKPath eye, SKColor color) => a.Mark(eye, color).Inlay(eye, Night, 6);

    /// <summary>
    /// The mouth is added once, outside the mirrored joints of the eyes, so its path has to cover
    /// both halves. Snarl has no case of its own and is the last arm. None would land there too,
    /// which is why Draw checks for it before the call.
    /// </summary>
    Cutout Mouth(Jaw jaw) =>
        jaw switch
        {
            Jaw.Fangs => a.Mark("M-15 27L-10 42L-4 30ZM15 27L10 42L4 30Z", White).Line("M-20 24Q0 36 20 24", line, 4.5f),
            Jaw.Grin => a.Mark("M-28 20Q0 30 28 18C20 52-20 52-28 20Z", Lip).Inlay("M-30 21Q0 32 30 19", White, 14),
            Jaw.Frown => a.Line("M-14 36Q0 22 14 36", line, 5),
            Jaw.Wobble => a.Line("M-18 32Q-12 24-6 32T6 32T18 32", line, 4.5f),
            Jaw.Round => a.Mark(Shape.Oval(0, 33, 8, 10), Lip),
            Jaw.Gritted => a.Mark("M-28 42Q-28 22 0 24Q28 22 28 42Q0 38-28 42Z", White)
                .Inlay("M-28 42Q-28 22 0 24Q28 22 28 42Q0 38-28 42Z", Night, 6)
                .Inlay("M-14 20V44M0 20V44M14 20V44", Night, 3),
            Jaw.Tongue => a.Mark("M-4 30H18Q22 56 8 56Q-6 56-4 30Z", Coral).Line("M-22 24Q0 38 24 25", line, 4.5f),
            Jaw.Wail => a.Mark("M-20 46Q-22 22 0 22Q22 22 20 46Q0 40-20 46Z", Lip).Inlay(Shape.Oval(0, 45, 12, 8), Rose),
            _ => a.Mark("M-32 22Q0 28 32 22Q38 58 0 54Q-38 58-32 22Z", Lip)
                .Inlay(Shape.Oval(0, 56, 18, 12), Coral)
                .Inlay("M-32 18L-22 42L-12 28L-6 34L0 28L6 34L12 28L22 42L32 18Z", White),
        };
}
