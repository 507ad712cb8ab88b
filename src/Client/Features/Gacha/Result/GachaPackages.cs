/*
 * Makes the packet slots for both stages and picks the look they show. Slot stacks one hidden
 * packet per look and adds an animator whose states are named by filling a look into On, ToGod or
 * AlphaOn; callers trigger a state by the same formatted name. Show has to choose the look, since
 * the states move or fade the slot but, apart from the promotion, don't reveal a packet. Clips
 * address the slot itself by an empty path and a packet by the name of its look.
 */
using Mirel.Engine;
using SkiaSharp;
using Tarvo.Art;
using VisualRareType = Tarvo.Data.DTO.RewardItemForEffectWrap.VisualRareType;

namespace Tarvo.Shared;

/// <summary>The packets in which a draw comes. A slot holds one of each look, named after it; only one of them is shown.</summary>
static class GachaPackages
{
    public const int Slots = 10;
    public const string On = "{0}On";
    public const string ToGod = "{0}ToGod";
    public const string AlphaOn = "{0}AlphaOn";
    const float Width = 176;
    const float Height = 232;

    /// <summary>
    /// Drives packets and states alike, so a look added to the enum gets its packet and three
    /// states without further code here. Draw would then give it the dark foil and the Dusk star.
    /// </summary>
    static readonly VisualRareType[] _looks = Enum.GetValues<VisualRareType>();

    public static SceneObject Slot(int number)
    {
        var slot = new SceneObject($"Package{number}");
        slot.Place.Sized(Width, Height);
        List<AnimatorState> states = [new("Idle", Rest())];
        foreach (var look in _looks)
        {
            var packet = new Sticker((look, "gacha packet"), (c, r) => Draw(c, r, look), 96).Sized(Width, Height).Named($"{look}").Hidden();
            slot.Put(packet);
            // For Rare the names are RareOn, RareToGod and RareAlphaOn. Only the first names Idle
            // as the state to follow. The promotion swaps the packet for the God one at 1.25,
            // halfway through the time of its spin. The fade is back at full strength after 3
            // seconds, which is how long the second stage halts for a promotion.
            states.Add(new(string.Format(null, On, look), new Clip("On", .35f).Scale("", (0, .2f), (.22f, 1.14f), (.35f, 1)), "Idle"));
            states.Add(new(string.Format(null, ToGod, look), Promote($"{look}")));
            states.Add(new(string.Format(null, AlphaOn, look), new Clip("Wait", 3).Alpha("", (0, 1), (.3f, .35f), (2.5f, .35f), (3, 1))));
        }
        slot.Add(new CanvasGroup());
        slot.Add(new Animator(AnimatorGraph.Of([.. states])));
        return slot;
    }

    static Clip Rest() => new Clip("Idle", .01f).Scale("", (0, 1)).Alpha("", (0, 1));

    /// <summary>It trembles, spins, and is another one.</summary>
    static Clip Promote(string from) =>
        new Clip("Promote", 2.4f)
            .Rotation("", (0, 0), (.2f, -7), (.4f, 7), (.6f, -9), (.8f, 9), (1, 0))
            .Turn("", (0, 0), (1, 0), (1.5f, 360))
            .Scale("", (0, 1), (1, 1.15f), (1.3f, 1.5f), (1.7f, 1.25f), (2.4f, 1.12f))
            .Active(from, (0, true), (1.25f, false))
            .Active($"{VisualRareType.God}", (0, false), (1.25f, true));

    /// <summary>Shows one look in the slot.</summary>
    public static void Show(SceneObject slot, VisualRareType look)
    {
        slot.Active = true;
        // A slot without a packet of this name becomes active but stays empty.
        if (slot.Find($"{look}") is { } packet)
            packet.Active = true;
    }

    static void Draw(SKCanvas c, SKRect r, VisualRareType look)
    {
        // God takes the default arm. The first arm gets its array type from the others, as a bare
        // collection expression has none of its own.
        var foil = look switch
        {
            VisualRareType.Seal => [Palette.Mint.Light(.35f), Palette.Mint, Palette.MintDeep],
            VisualRareType.Normal => Rarity.R.Foil(),
            VisualRareType.Rare => Rarity.SR.Foil(),
            VisualRareType.Rainbow => Rarity.UR.Foil(),
            _ => new[] { Palette.Dusk, Palette.Night, Palette.Night.Deep(.3f) },
        };
        if (look is VisualRareType.God or VisualRareType.Rainbow)
        {
            var glow = look == VisualRareType.God ? Palette.Gold : Palette.Paper;
            // Drawn before the body, so that it shows only around it: the radius is about 172,
            // while the packet reaches 116 up and 88 sideways from the middle.
            c.DrawCircle(
                r.MidX,
                r.MidY,
                r.Height * .74f,
                Ink.Glow(new(r.MidX, r.MidY), r.Height * .74f, glow.Fade(.95f), glow.Fade(.5f), glow.Fade(0))
            );
        }
        // Both ends are crimped, like on a packet of stickers.
        var body = Shape.Make(b =>
        {
            // The points run along the top from left to right and back along the bottom, so the
            // outline closes without crossing itself. Eleven teeth take 23 points per end, 8 apart
            // at a width of 176, with odd points pushed 8 inwards.
            const int teeth = 11;
            var points = new List<SKPoint>();
            for (var i = 0; i <= teeth * 2; i++)
                points.Add(new(r.Left + r.Width * i / (teeth * 2), r.Top + i % 2 * 8));
            for (var i = teeth * 2; i >= 0; i--)
                points.Add(new(r.Left + r.Width * i / (teeth * 2), r.Bottom - i % 2 * 8));
            b.AddPoly([.. points], true);
        });
        c.Sticker(body, Ink.Across(r, foil), 7, 6);
        foreach (var y in (float[])[r.Top + 28, r.Bottom - 28])
            c.DrawLine(r.Left, y, r.Right, y, Ink.Line(SKColors.White.Fade(.5f), 4));
        c.DrawCircle(
            r.MidX,
            r.MidY,
            r.Width * .33f,
            look == VisualRareType.God ? Ink.Line(Palette.Gold, 6) : Ink.Fill(SKColors.White.Fade(.55f))
        );
        if (look == VisualRareType.Seal)
            c.Sticker(Shape.Star(r.MidX, r.MidY, r.Width * .25f, points: 12, inner: .82f), Ink.Fill(Palette.MintDeep), 4, 2);
        else
            c.DrawPath(
                Shape.Star(r.MidX, r.MidY, r.Width * .25f),
                Ink.Fill(
                    look == VisualRareType.God ? Palette.Gold
                    : look == VisualRareType.Rainbow ? Palette.Coral
                    : Palette.Dusk
                )
            );
        c.DrawPath(Shape.Round(new SKRect(r.Left + 16, r.Top + 42, r.Left + 26, r.Bottom - 42), 5), Ink.Fill(SKColors.White.Fade(.45f)));
    }
}
