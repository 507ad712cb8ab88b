/*
 * Builds the title's picture from layers and brings them in with one clip. The constructor creates
 * the sky, clouds, stars, ground, people, name and words, then adds an animator that plays
 * EntryClip. The clip finds its objects by name or path, so the names given here and the names in
 * EntryClip must stay the same. Clouds and stars carry their own components for the motion that
 * goes on, and each person plays a motion from the table.
 */
using System.Numerics;
using Tarvo.Art;
using Tarvo.Shared;

namespace Tarvo.View.Title;

/// <summary>
/// The title's background: a night landscape, four characters who wait for the player, and the game's name, which is there from the start.
/// The rest comes in once, and stays animated.
/// </summary>
sealed class TitleBackground : Component
{
    /// <summary>The animator's state while the background comes in. Downloaded backgrounds have one of the same name.</summary>
    public const string Entry = "TitleBG_In";
    /// <summary>
    /// Covers every track of the clip: the last person stands at 1.12 and the words are fully there
    /// at 1.35.
    /// </summary>
    const float EntryTime = 1.5f;
    /// <summary>
    /// Sky and ground are drawn by separate calls with this same seed, so that both belong to one
    /// landscape.
    /// </summary>
    const int Seed = 8;

    /// <summary>
    /// X counts from the middle of the screen, and its sign also decides who is mirrored. The
    /// position in this list names the person's objects and sets the delay of the entrance.
    /// </summary>
    static readonly (Figure Who, float X, float Height, string Motion)[] _people =
    [
        (Cast.Toneri, -770, 290, "wait"),
        (Cast.Haruno, -470, 360, "quest_wait"),
        (Cast.Nagi, 470, 340, "wait"),
        (Cast.Mimoza, 735, 290, "wait"),
    ];

    readonly SceneObject _crowd = new("People");

    public TitleBackground(Land land)
    {
        Place.Stretch();
        _crowd.Place.Pin(.5f, 0).At(0, 168);
        var words = Ui.Text(Type.OnPicture with { Size = 38, Color = Palette.Paper }, "ひと夜に一枚、星を貼ろう。").Named("Words");
        words.With(new CanvasGroup()).OnScreen(460, 346, 1000, 60, LayoutAlign.UpperCenter);
        this.Put(
            Landscape("Sky", land, LandParts.Sky),
            new NightSky(),
            Clouds(),
            HangingStars(),
            Landscape("Ground", land, LandParts.Ground),
            _crowd,
            new TitleLogo(),
            words
        );
        // These objects lie below "People", which is why their paths in the clip begin with that
        // name.
        for (var i = 0; i < _people.Length; i++)
            _crowd.Put(Person(i));
        // Runs on unscaled time, like the swinging stars and the characters, so a changed time
        // scale doesn't hold up the entrance.
        this.With(new Animator(AnimatorGraph.Of(new AnimatorState(Entry, EntryClip()))) { Unscaled = true });
    }

    static Sticker Landscape(string name, Land land, LandParts part)
    {
        var picture = new Sticker((land, part, "title"), (c, r) => Landscapes.Draw(c, r, land, Seed, .5f, .78f, .52f, part), 0).Named(name);
        picture.Place.Stretch();
        return picture;
    }

    static SceneObject Clouds()
    {
        // The fixed seed gives the same clouds each time. Width, x and y are drawn in this order,
        // so another call of Next in between rearranges them all.
        var (clouds, lot) = (Ui.Layer("Clouds"), new Random(3));
        for (var i = 0; i < 7; i++)
        {
            var wide = 170 + lot.Next(190);
            var cloud = new Sticker((wide, "cloud"), (c, r) => Landscapes.Cloud(c, r.MidX, r.Bottom, r.Width, Land.Night), 2);
            // The clouds start in columns 330 apart and are shifted by up to 119: the first lies
            // between -990 and -871, the last between 990 and 1109.
            cloud.Place.Pin(.5f, 1).Sized(wide, wide * .36f).At((i - 3) * 330 + lot.Next(120), -70 - lot.Next(360));
            clouds.Put(cloud.With(new Drift(5 + wide * .03f)));
        }
        return clouds;
    }

    /// <summary>Creates the stars that are already stuck to the sky.</summary>
    static SceneObject HangingStars()
    {
        var stars = Ui.Layer("Stars");
        foreach (
            var (x, y, size, hue) in ((float, float, float, Element)[])
                [
                    (-850, -400, 84, Element.Yellow),
                    (-640, -360, 50, Element.Blue),
                    (-300, -440, 40, Element.Red),
                    (360, -420, 46, Element.Green),
                    (640, -340, 58, Element.Purple),
                    (860, -380, 90, Element.Yellow),
                ]
        )
        {
            var star = new Sticker((hue, "title star"), (c, r) =>
                c.Sticker(Shape.Star(r.MidX, r.MidY, r.Width / 2), Ink.Down(r, hue.Hue().Light(.35f), hue.Hue()), 7, 5)
            );
            star.Place.Pin(.5f, 1).Sized(size, size).At(x, y);
            // A pivot above the upper edge, by a fifth of the height, lets Sway turn the star
            // around a point on its thread and not around its middle.
            star.Place.Pivot = new Vector2(.5f, 1.2f);
            // Larger stars swing more slowly: size 40 takes about 3.9 seconds, size 90 takes 4.7.
            // Using x as the phase keeps them out of step.
            stars.Put(star.With(new Sway(9, 3.2f + size / 60, x)));
        }
        return stars;
    }

    static SceneObject Person(int index)
    {
        var (who, x, height, motion) = _people[index];
        var figure = new LiveFigure(who, height);
        var zoom = Sharpness.Current;
        // The zoom is read before the task starts, so the worker gets a plain value. Nobody waits
        // for the task.
        Task.Run(() => figure.Prepare(zoom)).Forget();
        var person = new Character(new FigureArt(figure)) { TakesHits = false, IgnoresTimeScale = true };
        person.With(new LiveMotion(motion));
        person.Place.Pivot = new Vector2(.5f, 0);
        person.Place.LocalScale = new Vector3(x > 0 ? -1 : 1, 1, 1);
        // Three nested objects share the work: the stand keeps x, the holder is moved by the clip,
        // and the person inside has the mirroring and the motion. Without the stand, the clip's
        // last key at zero would pull everybody to the middle.
        var holder = new SceneObject(PersonName(index));
        holder.Place.Pivot = new Vector2(.5f, 0);
        var stand = new SceneObject($"Stand{index}");
        stand.Place.At(x, 0);
        return stand.Put(holder.Put(person));
    }

    static string PersonName(int index) => $"Person{index}";

    static Clip EntryClip()
    {
        var clip = new Clip(Entry, EntryTime)
            .Position("Ground", new(0, new(0, -420), Ease.OutCubic), new(.8f, Vector2.Zero))
            .Position("Clouds", new(0, new(0, 160), Ease.OutCubic), new(1, Vector2.Zero))
            .Alpha("Words", (0, 0), (1.05f, 0), (1.35f, 1));
        for (var i = 0; i < _people.Length; i++)
        {
            // Each person starts .09 after the one before: the first moves from .35 to .85, the
            // fourth from .62 to 1.12. The key at 0 keeps them below until then.
            var start = .35f + i * .09f;
            clip.Position(
                $"People/Stand{i}/{PersonName(i)}",
                new(0, new(0, -760)),
                new(start, new(0, -760), Ease.OutBack),
                new(start + .5f, Vector2.Zero)
            );
        }
        return clip;
    }
}
