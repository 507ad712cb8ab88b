/*
 * Turns a CreatureKind into a painted body and a way of moving. An instance holds the cutout, hue
 * and mood for one creature; Draw looks up the kind in the static table and runs its paint method
 * on that instance, and LifeOf reads the other half of the same row. The paint methods share the
 * tints and the small helpers for faces and limbs. The mascot takes its face from Face, whereas
 * Look builds a CreatureFace.
 */
using static Tarvo.Art.Pigments;

namespace Tarvo.Art;

/// <summary>The bodies of creatures, facing right, with their feet at (0, 0). They are about 230 units high, bosses about 300.</summary>
sealed partial class Menagerie(Cutout a, SKColor hue, Mood mood)
{
    /// <summary>
    /// The lambdas take the instance as an argument, so one table serves all instances. A new kind
    /// needs a row here, since a lookup without one throws KeyNotFoundException. A repeated key
    /// would silently replace the earlier row, because the indexer is used.
    /// </summary>
    static readonly Dictionary<CreatureKind, (Action<Menagerie> Paint, Life Life)> _kinds = new()
    {
        [CreatureKind.Mascot] = (m => m.Mascot(), Life.Wobbling),
        [CreatureKind.StainBat] = (m => m.StainBat(), Life.Flying),
        [CreatureKind.EraserGolem] = (m => m.EraserGolem(), Life.Heavy),
        [CreatureKind.FadedGhost] = (m => m.FadedGhost(), Life.Drifting),
        [CreatureKind.WaveSerpent] = (m => m.WaveSerpent(), Life.Waving),
        [CreatureKind.TornUmbrella] = (m => m.TornUmbrella(), Life.Lively),
        [CreatureKind.BitingChest] = (m => m.BitingChest(), Life.Lively),
        [CreatureKind.ScissorCrab] = (m => m.ScissorCrab(), Life.Waving),
        [CreatureKind.NightOwl] = (m => m.NightOwl(), Life.Lively),
        [CreatureKind.TearJelly] = (m => m.TearJelly(), Life.Drifting),
        [CreatureKind.CryingFlower] = (m => m.CryingFlower(), Life.Lively),
        [CreatureKind.ScorchedLetter] = (m => m.ScorchedLetter(), Life.Drifting),
        [CreatureKind.InkBlot] = (m => m.InkBlot(), Life.Wobbling),
        [CreatureKind.InkBat] = (m => m.InkBat(), Life.Flying),
        [CreatureKind.GarbledStatue] = (m => m.GarbledStatue(), Life.Heavy),
        [CreatureKind.LostShadow] = (m => m.LostShadow(), Life.Wobbling),
        [CreatureKind.PageDragon] = (m => m.PageDragon(), Life.Waving),
        [CreatureKind.BlownUmbrella] = (m => m.BlownUmbrella(), Life.Lively),
        [CreatureKind.ChangeBox] = (m => m.ChangeBox(), Life.Lively),
        [CreatureKind.SulkyCrab] = (m => m.SulkyCrab(), Life.Lively),
        [CreatureKind.ScholarOwl] = (m => m.ScholarOwl(), Life.Lively),
        [CreatureKind.ThawJelly] = (m => m.ThawJelly(), Life.Drifting),
        [CreatureKind.ProudRose] = (m => m.ProudRose(), Life.Lively),
        [CreatureKind.LetterWisp] = (m => m.LetterWisp(), Life.Drifting),
        [CreatureKind.GlueBlob] = (m => m.GlueBlob(), Life.Wobbling),
        [CreatureKind.CandleBat] = (m => m.CandleBat(), Life.Flying),
        [CreatureKind.WaxSteward] = (m => m.WaxSteward(), Life.Heavy),
        [CreatureKind.BlankKing] = (m => m.BlankKing(), Life.Drifting),
        [CreatureKind.AvalancheDragon] = (m => m.AvalancheDragon(), Life.Heavy),
        [CreatureKind.PoisonTaster] = (m => m.PoisonTaster(), Life.Lively),
        [CreatureKind.SafeMaw] = (m => m.SafeMaw(), Life.Heavy),
        [CreatureKind.OneClawCrab] = (m => m.OneClawCrab(), Life.Waving),
        [CreatureKind.OwlCurator] = (m => m.OwlCurator(), Life.Waving),
        [CreatureKind.DreamJelly] = (m => m.DreamJelly(), Life.Drifting),
        [CreatureKind.GrumblingMum] = (m => m.GrumblingMum(), Life.Lively),
        [CreatureKind.DawnFlame] = (m => m.DawnFlame(), Life.Wobbling),
        [CreatureKind.RedStain] = (m => m.RedStain(), Life.Wobbling),
        [CreatureKind.PaleBat] = (m => m.PaleBat(), Life.Waving),
        [CreatureKind.WrestlerRock] = (m => m.WrestlerRock(), Life.Heavy),
    };

    readonly SKColor _deep = hue.Deep(.4f),
        _pale = hue.Light(.55f);

    /// <summary>
    /// Static, so the movement can be asked for without a cutout or a mood.
    /// </summary>
    public static Life LifeOf(CreatureKind kind) => _kinds[kind].Life;

    public void Draw(CreatureKind kind) => _kinds[kind].Paint(this);

    /// <summary>
    /// The face is drawn around (0, 0) and the joint places and scales it. The value apart is
    /// scaled too: the default 27 at size 1.05 comes to about 28.4 units on the body. Pass onDark
    /// when the fill beneath is dark, or the Night lines will hardly show.
    /// </summary>
    void Look(float x, float y, float size, Gaze gaze, Jaw jaw, float apart = 27, bool onDark = false) =>
        a.Expression(() => a.Joint(x, y, 0, () => new CreatureFace(a, mood, onDark ? Paper : Night).Draw(gaze, jaw, apart), size, size));

    /// <summary>
    /// Adds a pair of wings, arms or claws: what <paramref name="draw"/> adds on the right, and its mirror image, each with its own joint.
    /// </summary>
    void Limbs(float x, float y, Action draw) =>
        a.AsLimb(Limb.LeftWing, -x, y, () => a.Joint(0, 0, 0, draw, -1)).AsLimb(Limb.RightWing, x, y, draw);

    /// <summary>
    /// The point is only the pivot, so paths in draw keep their body coordinates. This also serves
    /// parts that are no tails, such as a tongue or flames. Swaying and Nodding differ only in the
    /// limb they name.
    /// </summary>
    void Swaying(float x, float y, Action draw) => a.AsLimb(Limb.Tail, x, y, draw);

    void Nodding(float x, float y, Action draw) => a.AsLimb(Limb.Head, x, y, draw);

    void Mascot()
    {
        const string star =
            "M-26-184Q0-222 26-184L42-156L66-153L98-92L82-74L88-34Q92 10 48-4L0-20L-48-4Q-92 10-88-34L-82-74L-110-106Q-136-146-90-151L-42-156Z";
        a.Add(star, hue.To(Lemon, .7f))
            .Inlay(Shape.Oval(-8, -96, 68, 56), hue.To(Lemon, .7f).Light(.5f))
            .Line("M-14-176Q-4-194 4-188M-104-130L-84-136", White, 7)
            .Add("M66-153Q104-140 98-92Q82-114 46-112Q68-128 66-153Z", White)
            .Inlay("M72-148Q98-132 94-100", Steel, 8);
        // The face is centred at x -10 to suit the star's lopsided outline, and the brows use the
        // same x, 30 units higher. Move them together.
        Face.Draw(a, mood, EyeShape.Round, GoldDeep.Deep(.2f), -10, -88);
        // Relaxed moods go without brows. Others, such as Wink or Thought, get them.
        if (mood is not (Mood.Smile or Mood.Calm or Mood.Joy))
            Face.Brows(a, mood, _deep, -10, -118);
        Face.Signs(a, mood, -70, -120);
    }
}
