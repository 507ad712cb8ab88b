/*
 * Draws one figure onto the shared Cutout when Whole is called, using colours and build worked out
 * once at construction. Whole nests everything in a joint for the stance, and the order of its
 * calls decides what covers what. Clothes are stretched by the build as a whole, whereas legs,
 * arms and head scale only their anchor points or use a factor of their own.
 */
namespace Tarvo.Art;

/// <summary>
/// Assembles a person, back to front. All pieces are drawn for one body, with its feet at (0, 0) and its neck at -112. The build stretches
/// the body and moves the head.
/// </summary>
sealed class Puppet(Cutout a, Figure who, Stance s, Mood mood)
{
    const float Neck = -112;
    const float Reach = 48;

    readonly Costume _costume = who.Costume;
    readonly (float Wide, float Tall, float Head) _build = who.Costume.Build;
    readonly Tones _tones = TonesOf(who);

    static Tones TonesOf(Figure who)
    {
        var tones = who.Costume.Tones(who.Element);
        // The right-hand sides read the tones before the change, so the hair is lightened from the
        // undarkened cloth. Deep and Pale are computed from Cloth and darken with it.
        return who.Awakened ? tones with { Hair = tones.Cloth.Light(.72f), Trim = Gold, Cloth = tones.Cloth.Deep(.22f) } : tones;
    }

    /// <summary>
    /// The sideways shift makes the body lean about a point 100 above the feet: at 10 degrees that
    /// point swings 17.4 to the right and the joint moves 17.4 to the left.
    /// </summary>
    public Cutout Whole() => a.Joint(-100 * MathF.Sin(s.Lean * MathF.PI / 180), -s.Lift, s.Lean, () =>
        {
            if (who.Awakened)
                Blaze.Draw(a, who.Element.Hue(), Neck * _build.Tall - 24);
            // Burdens follow the height at less than half its rate: a Tall of 1.16 gives 1, and 1
            // gives about .93.
            a.Joint(0, 0, 0, () => Wear(Burdens.All), 1, (1 + _build.Tall) / 2.16f);
            OnHead(() => a.AsLimb(Limb.Hair, 0, -200, () => _costume.Chosen(Hairdos.Backs)(a, _tones)));
            Leg(Limb.LeftLeg, -1);
            Leg(Limb.RightLeg, 1);
            a.Joint(0, 0, 0, Clothes, _build.Wide, _build.Tall);
            Arms(behind: true);
            OnHead(Head);
            Arms(behind: false);
            a.AsLimb(Limb.Spark, 0, 0, () => Wear(Belongings.Companions));
        });

    public void Weapon()
    {
        if (_costume.Named(Armoury.All).FirstOrDefault() is { } own)
            own(a, _tones);
        else
            Items.Arm(a, who.Weapon, _tones.Cloth);
    }

    void Wear(Pieces place)
    {
        foreach (var piece in _costume.Named(place))
            piece(a, _tones);
    }

    void Clothes()
    {
        _costume.Chosen(Outfits.All)(a, _tones);
        Wear(Outfits.Over);
    }

    /// <summary>
    /// The outer joint turns and scales about the stretched neck, and the inner one moves the drawn
    /// neck at -112 onto it. With Tall 1.1 the neck lands at -123.2, but the head itself isn't
    /// stretched.
    /// </summary>
    void OnHead(Action draw) =>
        a.AsLimb(Limb.Head, 0, Neck * _build.Tall, () =>
            a.Joint(0, Neck * _build.Tall, s.Nod, () => a.Joint(0, -Neck, 0, draw), _build.Head, _build.Head)
        );

    void Head()
    {
        var fringe = _costume.Chosen(Hairdos.Fringes);
        a.Add(Shape.Both(Shape.Oval(66, -152, 10, 13)), _tones.Skin)
            .Add("M-66-178C-68-236 68-236 66-178C70-132 40-110 2-110C-38-110-70-132-66-178Z", _tones.Skin)
            .Inlay("M-80-240H80V-100H-80Z", _tones.Skin.To(Coral, .2f))
            .Inlay(Shape.Oval(-3, -170, 70, 55), _tones.Skin)
            .Inlay("M-80-240H80V-168Q0-196-80-168Z", _tones.Skin.To(Coral, .1f));
        var iris =
            who.Awakened ? GoldDeep
            : who.Element is Element.White ? Pigments.Indigo.Light(.3f)
            : who.Element is Element.Black ? Wine
            : _tones.Cloth.Deep(.15f);
        Face.Draw(a, mood, _costume.Eyes, iris, 3, -155);
        fringe(a, _tones);
        Face.Brows(a, mood, _tones.Tress.Deep(.55f), 3, -185, both: fringe != Hairdos.Fringes["over-one-eye"]);
        Wear(Headwear.All);
        Face.Signs(a, mood, 56, -186);
    }

    void Leg(Limb limb, int side)
    {
        // The cast keeps the culture's decimal separator out of the path text. The leg ends 12
        // above the ground, under a shoe that reaches up 22, so the lost fraction leaves no gap.
        var (x, hip) = (side * 15 * _build.Wide, 46 * _build.Tall);
        a.AsLimb(limb, x, -hip, () =>
            a.Joint(
                x,
                -hip,
                -side * s.Step,
                () =>
                    a.Add($"M-11-8H11L8 {(int)hip - 12}H-8Z", _tones.Skin)
                        .Inlay($"M-20-20H20V{(int)hip - 30}H-20Z", _tones.Deep)
                        .Joint(
                            0,
                            hip,
                            0,
                            () =>
                                a.Add("M-10-22H10L11-14Q23-12 22-3Q21 0 14 0H-9Q-13-8-10-22Z", _tones.Deep.Deep(.25f))
                                    .Inlay("M-20-20H20", _tones.Trim, 8),
                            side
                        ),
                MathF.Sqrt(_build.Wide)
            )
        );
    }

    /// <summary>
    /// Called with true and then false, this draws each arm just once. The left arm goes in front
    /// only if it carries something and isn't raised.
    /// </summary>
    void Arms(bool behind)
    {
        var carries = who.Armed && _costume.Named(Belongings.Carried).Any();
        if (behind == (!carries || Stance.IsRaised(s.Left)))
            Arm(Limb.LeftArm, -1, s.Left, carries ? () => InHand(Limb.Carried, -s.Left, () => Wear(Belongings.Carried)) : null);
        // Subtracting the arm's angle cancels its turn: with Right 30 and Weapon 80 the hand turns
        // by 50, which adds up to 80.
        if (behind == Stance.IsRaised(s.Right))
            Arm(Limb.RightArm, 1, s.Right, who.Armed ? () => InHand(Limb.Weapon, s.Weapon - s.Right, Weapon) : null);
    }

    void Arm(Limb limb, int side, float turn, Action? held = null)
    {
        var (x, y) = (side * 27 * _build.Wide, -99 * _build.Tall);
        a.AsLimb(limb, x, y, () => a.Joint(x, y, turn, () =>
            {
                // The right hand closes over what it holds, while the left hand is covered by it.
                if (side > 0)
                    held?.Invoke();
                a.Ball(0, Reach, 10.5f, _tones.Skin)
                    .Add("M-10-2Q0-13 10-2L14 38Q0 45-14 38Z", _tones.Cloth)
                    .Inlay("M-16 35Q0 42 16 35", _tones.Trim, 9);
                if (side < 0)
                    held?.Invoke();
            }));
    }

    void InHand(Limb limb, float turn, Action draw) => a.AsLimb(limb, 0, Reach, () => a.Joint(0, Reach, turn, draw));
}
