namespace Tarvo.Art;

/// <summary>The face that figures and creatures share: two tall eyes, a small mouth, warm cheeks.</summary>
public static class Face
{
    static readonly SKColor _lip = new(0xFF8A354C);

    public static void Draw(Cutout a, Mood mood, SKColor iris, float x = 0, float y = 0, float size = 1, float wide = 27, bool mouth = true)
    {
        void Whole()
        {
            foreach (var s in new[] { -1, 1 })
            {
                a.Mark(Shape.Oval(s * (wide + 16), 19, 11, 6.5f), new(0x80FF7F86));
                a.Joint(s * wide, 0, 0, () => Eye(a, mood is Mood.Wink && s > 0 ? Mood.Calm : mood, iris), s);
            }
            if (mouth)
                Mouth(a, mood);
        }
        a.Expression(() => a.Joint(x, y, 0, Whole, size, size));
    }

    static void Eye(Cutout a, Mood mood, SKColor iris)
    {
        if (mood is Mood.Joy)
            a.Line("M-12 5Q0-14 12 5", Night, 6);
        else if (mood is Mood.Calm)
            a.Line("M-12-2Q0 11 12-2", Night, 5.5f);
        else if (mood is Mood.Ouch)
            a.Line("M9-11L-8 0L9 11", Night, 6);
        else
        {
            if (mood is Mood.Cool)
                a.Mark("M-13-4H13Q13 17 0 17Q-13 17-13-4Z", Night).Line("M-14-4H14", Night, 5);
            else
                a.Mark(Shape.Oval(0, 0, 12.5f, mood is Mood.Gasp ? 19 : 17), Night);
            a.Mark(Shape.Oval(0, 5, 9.5f, 10), iris.Deep(.1f)).Mark(Shape.Oval(0, 10, 6.5f, 5), iris.Light(.45f));
            a.Mark(Shape.Circle(4.5f, mood is Mood.Cool ? 2 : -7, 4.6f), White).Mark(Shape.Circle(-5, 9, 2.4f), White);
        }
    }

    static Cutout Mouth(Cutout a, Mood mood) =>
        mood switch
        {
            Mood.Shout or Mood.Joy => a.Mark("M-11 21Q0 18 11 21Q11 40 0 40Q-11 40-11 21Z", _lip)
                .Mark("M-7 34Q0 27 7 34Q4 39 0 39Q-4 39-7 34Z", new(0xFFFF8F94)),
            Mood.Ouch => a.Line("M-12 28Q-7 21-2 27Q4 33 12 25", _lip, 4.5f),
            Mood.Gasp => a.Mark(Shape.Oval(0, 28, 6, 8), _lip),
            Mood.Sad => a.Line("M-8 29Q0 20 8 29", _lip, 4.5f),
            Mood.Cool => a.Line("M-7 26Q2 28 9 23", _lip, 4.5f),
            _ => a.Line("M-9 23Q0 33 9 23", _lip, 4.5f),
        };

    /// <summary>Brows lie over the fringe, so they are added last.</summary>
    public static void Brows(Cutout a, Mood mood, SKColor color, float x, float y, float wide = 27)
    {
        var tilt = mood switch
        {
            Mood.Shout or Mood.Cool => 16,
            Mood.Ouch or Mood.Sad => -20,
            Mood.Gasp or Mood.Joy => -8,
            _ => -2,
        };
        void Brow() => a.Joint(0, 0, -tilt, () => a.Line("M-9 1Q0-4 10 1", color, 5));
        a.Expression(() => a.Joint(x + wide, y, 0, Brow).Joint(x - wide, y, 0, Brow, -1));
    }
}
