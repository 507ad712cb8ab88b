/*
 * Gives each habit word a pair of stances, one for rest and one for the flourish. Costume.Habit
 * looks up the pair by the first word of the look that is a key here, so "waving sentry" gives
 * waving. The Of method builds each stance, so that the table can be read as rows of numbers.
 */
namespace Tarvo.Art;

/// <summary>Stances at ease, and at the climax of a cut-in.</summary>
static class Habits
{
    /// <summary>
    /// Keep at-ease first: Costume.Chosen falls back on the first key when a look names no habit.
    /// Keys are case-sensitive, and a key entered twice raises no error, as the later pair replaces
    /// the earlier one. Costume.ByLot writes out at-ease, waving and sentry, so rename those in
    /// both places.
    /// </summary>
    public static readonly Dictionary<string, (Stance Ease, Stance Flourish)> All = new()
    {
        ["at-ease"] = (Of(-58, 28, 40), Of(-100, 62, 70, 9, 3, 24)),
        ["showing"] = (Of(-50, 30, 78, 0, -4, 5), Of(-92, 42, 112, 10, -6, 26)),
        ["waving"] = (Of(-54, 30, 122, -2, 5, 7), Of(-116, 40, 126, -9, 7, 22)),
        ["sentry"] = (Of(-80, 19, 34), Of(-112, 24, 84, -5, -5, 14)),
        ["striding"] = (Of(-72, 20, 52, 3, -5, 15), Of(-98, 50, 100, 16, -8, 34)),
        ["brandishing"] = (Of(-108, 30, 56, -3, 3, 13), Of(-122, 52, 40, 13, -3, 30)),
        ["fencing"] = (Of(-46, 48, 48, 2, -3, 14), Of(-100, 46, 116, 18, -10, 36)),
        ["levelling"] = (Of(-48, 40, 52, 4, -2, 16), Of(-92, 48, 60, 20, -9, 38)),
        ["dozing"] = (Of(-50, 42, 46, -3, -11), Of(-112, 44, 108, -14, -10, 10)),
        ["curtsying"] = (Of(-66, 32, 76, 0, 7, -7), Of(-96, 46, 100, -8, 9, -12)),
        ["soaring"] = (Of(-78, 24, 70, 5, -5, -8), Of(-110, 50, 112, 22, -12, -16)),

        // Each of these belongs to one three-star hero.
        ["unrolling"] = (Of(-70, 22, 98, -2, 6), Of(-118, 44, 108, -10, 8, 10)),
        ["pouring"] = (Of(-60, 40, 92, -5, 9, -8), Of(-104, 54, 104, -12, 11, -14)),
        ["slashing"] = (Of(-96, 34, 84, 5, -6, 16), Of(-118, 58, 108, 15, -12, 36)),
        ["correcting"] = (Of(-84, 44, 14, -4, -7, 9), Of(-98, 62, 20, 8, -4, 28)),
        ["sheltering"] = (Of(-52, 24, 86, -3, -9, -5), Of(-122, 30, 96, -7, -11, -8)),
        ["hiding"] = (Of(-58, 20, 8, -4, 10, -9), Of(-94, 52, 64, 14, 5, 30)),
        ["spooking"] = (Of(-92, 44, 94, 7, -10, 12), Of(-116, 62, 110, -11, 10, 26)),
        ["singing"] = (Of(-66, 22, 104, -3, -8, -6), Of(-112, 42, 120, 6, -13, -12)),
        ["peddling"] = (Of(-88, 36, 20, 6, 7, 8), Of(-108, 48, 112, 12, 8, 20)),
        ["reading"] = (Of(-72, 16, 70, -4, -10, 4), Of(-114, 34, 96, -10, -6, 24)),
    };

    /// <summary>
    /// The order of the arguments is right, weapon, left, then lean, nod and step, which stay 0
    /// when left out. For example, Of(-50, 42, 46, -3, -11) leans by -3, nods by -11 and takes no
    /// step.
    /// </summary>
    static Stance Of(float right, float weapon, float left, float lean = 0, float nod = 0, float step = 0) =>
        new()
        {
            Right = right,
            Weapon = weapon,
            Left = left,
            Lean = lean,
            Nod = nod,
            Step = step,
        };
}
