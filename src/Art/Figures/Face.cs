/*
 * Draws a face whose parts are chosen by the mood, for callers that place it with x and y. Draw
 * adds cheeks, eyes and mouth; Brows and Signs are separate calls, so that a caller can put other
 * shapes in between. Each of the three wraps its work in Expression. Eyes are described once, for
 * the right side, and mirrored for the left. Eye first asks Shut whether the mood closes them, and
 * only builds an open eye if not.
 */
using static Tarvo.Art.Pigments;

namespace Tarvo.Art;

/// <summary>The face of people and of the mascot: two large eyes, a small mouth, warm cheeks.</summary>
static class Face
{
    /// <summary>
    /// Distance of each eye and brow from the middle of the face, so the eyes are 58 units apart.
    /// </summary>
    const float Apart = 29;

    public static void Draw(Cutout a, Mood mood, EyeShape eyes, SKColor iris, float x, float y) => a.Expression(() => a.Joint(x, y, 0, () =>
            {
                foreach (var side in (int[])[-1, 1])
                {
                    a.Mark(
                        Shape.Oval(side * 44, 21, mood is Mood.Shy ? 17 : 12, mood is Mood.Shy ? 10 : 6.5f),
                        mood is Mood.Shy ? Coral.Fade(.7f) : Blush
                    );
                    // The scale of -1 mirrors the left eye. For a wink only the right eye is given
                    // Joy, which shuts it, while the left keeps Wink and stays open.
                    a.Joint(side * Apart, 0, 0, () => Eye(a, mood is Mood.Wink && side > 0 ? Mood.Joy : mood, eyes, iris, side), side);
                }
                Mouth(a, mood);
            }));

    /// <summary>Draws the eyes if they are shut in this mood, and returns whether they are. The outer corner is on the right.</summary>
    public static bool Shut(Cutout a, Mood mood, SKColor line)
    {
        // Moods without a path here leave the eyes open, and null carries that to the return
        // value.
        var lid = mood switch
        {
            Mood.Joy => "M-13 6Q0-14 14 6",
            Mood.Calm => "M-13 1Q0 14 15 0",
            Mood.Ouch => "M12-10L-10 1L12 11",
            _ => null,
        };
        if (lid is not null)
            a.Line(lid, line, 6);
        return lid is not null;
    }

    static void Eye(Cutout a, Mood mood, EyeShape shape, SKColor iris, int side)
    {
        var startled = mood is Mood.Gasp or Mood.Panic;
        // A Closed shape is drawn with the Calm lid in quiet moods: Closed with Smile gives the
        // Calm curve. Joy and Ouch keep their own lids, while Anger, Shout and the startled moods
        // force even closed eyes open.
        if (
            Shut(
                a,
                shape is EyeShape.Closed && !startled && mood is not (Mood.Joy or Mood.Ouch or Mood.Anger or Mood.Shout) ? Mood.Calm : mood,
                Night
            )
        )
            return;
        // The order matters: startled moods win over the character's own shape, then anger, then
        // sadness. Closed eyes that reach this point in Anger become Sharp.
        shape =
            startled ? EyeShape.Round
            : mood is Mood.Anger or Mood.Shout || shape is EyeShape.Closed ? EyeShape.Sharp
            : mood is Mood.Sad ? EyeShape.Soft
            : shape;
        // The lid is an open curve and rest continues from its end back to its start, so lid +
        // rest is a closed outline and lid alone can be stroked as the upper lash line. When
        // editing, keep the end points equal and rest without a leading M.
        var (lid, rest, lash) = shape switch
        {
            EyeShape.Sharp => ("M-14-3Q-2-13 17-13", "C18 8 10 16 1 16C-8 16-14 10-14-3Z", "M13-13L21-16"),
            EyeShape.Soft => ("M-13-8C-8-19 12-14 17 1", "C16 12 9 17 1 17C-10 17-16 6-13-8Z", "M16-1L20 4"),
            EyeShape.Sleepy => ("M-15-2Q0-5 16-1", "C15 11 8 16 0 16C-8 16-15 11-15-2Z", "M15-1L20 1"),
            _ => ("M-14-4C-13-23 14-23 16-4", "C17 10 10 18 1 18C-9 18-15 10-14-4Z", "M13-11L20-14"),
        };
        // The left eye is mirrored, so x is multiplied by side to make both eyes look the same
        // way. For Thought the left eye gets -5, which the mirror turns back into +5. The
        // highlights below use side for the same reason.
        var (x, y) =
            mood is Mood.Thought ? (5 * side, -4)
            : mood is Mood.Shy ? (-5 * side, 2)
            : (side, 1);
        a.Mark(lid + rest, White);
        // Startled eyes get a small iris and a line around the whole outline. Otherwise the iris
        // is built from dark to light, with the pupil and highlights last so that they stay on
        // top.
        if (startled)
            a.Inlay(Shape.Oval(0, 0, 6, 8), iris.Deep(.5f)).Line(lid + rest, Night, 2.5f);
        else
            a.Inlay(Shape.Oval(x, y, 12.5f, 18), iris.Deep(.62f))
                .Inlay(Shape.Oval(x, y + 7, 10.5f, 10), iris)
                .Inlay(Shape.Oval(x, y + 13, 7, 5), iris.Light(.55f))
                .Inlay(Shape.Oval(x, y + 1, 5, 7), Night)
                .Inlay(Shape.Circle(x - 5 * side, shape is EyeShape.Round ? y - 8 : y - 1, 4.6f), White)
                .Inlay(Shape.Circle(x + 6 * side, y + 9, 2.2f), White);
        a.Line(lid, Night, 5.5f).Line(lash, Night, 4);
        if (mood is Mood.Sad)
            a.Mark("M13 13C22 24 21 32 14 32C7 32 6 24 13 13Z", Aqua.Deep(.1f));
    }

    static Cutout Mouth(Cutout a, Mood mood) =>
        mood switch
        {
            Mood.Joy or Mood.Wink => a.Mark("M-12 20Q0 22 12 20Q11 38 0 38Q-11 38-12 20Z", Lip).Inlay(Shape.Oval(1, 37, 9, 8), Rose),
            Mood.Shout => a.Mark("M-14 20Q0 13 14 20L17 36Q0 45-17 36Z", Lip)
                .Inlay(Shape.Oval(0, 39, 10, 8), Rose)
                .Inlay("M-14 18H14", White, 8),
            Mood.Anger => a.Mark("M-14 34Q-12 21 0 21Q12 21 14 34Q0 31-14 34Z", White)
                .Inlay("M-14 34Q-12 21 0 21Q12 21 14 34Q0 31-14 34ZM-4 22V32M5 22V32", Lip, 3.5f),
            Mood.Panic => a.Mark("M-15 24Q-8 17 0 22Q8 17 15 24Q18 40 8 37Q0 34-8 37Q-18 40-15 24Z", Lip)
                .Inlay(Shape.Oval(0, 38, 11, 7), Rose),
            Mood.Ouch => a.Line("M-12 29Q-7 22-2 28Q4 34 12 26", Lip, 4),
            Mood.Gasp => a.Mark(Shape.Oval(0, 29, 7, 9), Lip),
            Mood.Sad => a.Line("M-8 31Q0 22 8 31", Lip, 4),
            Mood.Thought => a.Line("M-5 28L7 26", Lip, 4),
            Mood.Shy => a.Line("M-7 27Q-3 24 0 27Q3 30 7 27", Lip, 3.5f),
            Mood.Cool => a.Line("M-7 27Q3 30 10 23", Lip, 4),
            _ => a.Line("M-9 24Q0 34 9 24", Lip, 4),
        };

    /// <summary>Draws the eyebrows. They are in front of the fringe, so add them after it.</summary>
    public static void Brows(Cutout a, Mood mood, SKColor color, float x, float y, bool both = true)
    {
        var (tilt, drop) = mood switch
        {
            Mood.Anger => (28, 8),
            Mood.Shout or Mood.Cool => (17, 3),
            Mood.Ouch or Mood.Sad or Mood.Panic or Mood.Shy => (-20, 0),
            Mood.Gasp or Mood.Joy => (-8, -4),
            _ => (-3, 0),
        };
        // Multiplying by -side mirrors the tilt: Anger gives -28 on the right and 28 on the left.
        // For Thought the two factors of side cancel, so both brows turn by -15 and the face looks
        // uneven.
        void Brow(int side) =>
            a.Joint(x + side * Apart, y + drop, -side * (mood is Mood.Thought ? side * 15 : tilt), () =>
                a.Line("M-10 1Q0-4 10 1", color, 4.5f)
            );
        a.Expression(() =>
        {
            if (both)
                Brow(-1);
            Brow(1);
        });
    }

    /// <summary>A drop of sweat or an angry vein at the temple.</summary>
    public static void Signs(Cutout a, Mood mood, float x, float y) => a.Expression(() => a.Joint(x, y, 0, () =>
            {
                const string drop = "M0-16C12 0 12 13 0 13C-12 13-12 0 0-16Z";
                const string vein = "M-13-5Q-5-5-5-13M5-13Q5-5 13-5M13 5Q5 5 5 13M-5 13Q-5 5-13 5";
                // Moods other than Panic and Anger add nothing, so callers need no check. The vein
                // is stroked 9 wide in white and then 5 wide in red, which leaves a white rim of 2
                // units on either side.
                if (mood is Mood.Panic)
                    a.Mark(drop, Aqua).Line(drop, White, 3);
                else if (mood is Mood.Anger)
                    a.Line(vein, White, 9).Line(vein, Scarlet, 5);
            }));
}
