namespace Tarvo.Art;

/// <summary>Ways to stand: at ease, and in the great moment of a cut-in.</summary>
static class Habits
{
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
    };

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
