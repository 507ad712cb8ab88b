/*
 * Builds the packets that burst out of a box of a draw, and shows, promotes and tears them. Slot
 * makes one slot with a hidden packet for each look and an animator whose state names come from
 * the patterns On, ToGod and AlphaOn. Show then switches a packet on, and from there the look is
 * stored nowhere else: LookOf reads it back from which packet is active, and Tear depends on that.
 * The clips and Tear find their targets by object name, so a name set in Slot or Packet must
 * change together with the paths that use it.
 */
using SkiaSharp;
using Tarvo.Art;
using Tarvo.View.Shared;
using VisualRareType = Tarvo.Data.DTO.RewardItemForEffectWrap.VisualRareType;

namespace Tarvo.Shared;

/// <summary>The packets of a draw. A slot has one of each look, named after it, and shows only one of them.</summary>
static class GachaPackages
{
    public const int Slots = 10;
    /// <summary>
    /// Patterns for the animator's state names, filled with the name of a look: for Rare, On gives
    /// "RareOn". For ToGod, it is the look that the promotion starts from.
    /// </summary>
    public const string On = "{0}On";
    public const string ToGod = "{0}ToGod";
    public const string AlphaOn = "{0}AlphaOn";

    const float Width = 176;
    const float Height = 232;
    const float TopHeight = 30;

    /// <summary>A single packet is shown about twice as large.</summary>
    const float Fineness = 2;

    /// <summary>Seconds from the start of a promotion until the packet changes.</summary>
    const float Changed = 1.25f;

    /// <summary>
    /// In the order of the enum's values, which decides what LookOf returns if several packets in a
    /// slot are active. LookOf casts them to nullable, so that finding none gives null and not the
    /// enum's default value.
    /// </summary>
    static readonly VisualRareType[] _looks = Enum.GetValues<VisualRareType>();

    public static SceneObject Slot(int number)
    {
        var slot = new SceneObject($"Package{number}");
        slot.Place.Sized(Width, Height);
        List<AnimatorState> states = [new("Idle", Rest())];
        foreach (var look in _looks)
        {
            slot.Put(Packet(look));
            // Pops up from a fifth of its size, overshoots to 1.14 and ends at 1, the scale that
            // Idle holds, so the change to Idle doesn't jump.
            states.Add(new(string.Format(null, On, look), new Clip("On", .35f).Scale("", (0, .2f), (.22f, 1.14f), (.35f, 1)), "Idle"));
            // Names no following state, unlike the one above. The clip ends at scale 1.15, so the
            // promoted packet stays a little larger than at rest.
            states.Add(new(string.Format(null, ToGod, look), Promote($"{look}")));
            states.Add(new(string.Format(null, AlphaOn, look), new Clip("Wait", 3).Alpha("", (0, 1), (.3f, .3f), (2.5f, .3f), (3, 1))));
        }
        // Beside the packets and not inside one, because a promotion hides the old packet at the
        // very moment these two start.
        slot.Put(Glitter.Wave(1100).Named("Wave"), Glitter.Sparks(36, 620, LightOf(VisualRareType.God)).Named("Sparks").Hidden());
        slot.Add(new CanvasGroup());
        slot.Add(new Animator(AnimatorGraph.Of([.. states])));
        return slot;
    }

    /// <summary>
    /// Hides no packet that was shown before, so call it once for a slot that is being filled.
    /// </summary>
    public static void Show(SceneObject slot, VisualRareType look)
    {
        slot.Active = true;
        if (slot.Find($"{look}") is { } packet)
            packet.Active = true;
    }

    /// <summary>Null for a slot that the draw doesn't fill.</summary>
    public static VisualRareType? LookOf(SceneObject slot) =>
        _looks.Cast<VisualRareType?>().FirstOrDefault(look => slot.Find($"{look}")!.ActiveSelf);

    /// <summary>
    /// Has at least one colour for any look, which DrawBeam needs: it takes the first for the
    /// bright end and the last for the faded one.
    /// </summary>
    public static SKColor[] LightOf(VisualRareType look) =>
        look switch
        {
            VisualRareType.Rare => NewItemLooks.LightOfUnit(2),
            VisualRareType.Rainbow => NewItemLooks.LightOfUnit(3),
            VisualRareType.God => [Palette.Gold, Palette.Paper, Palette.Coral],
            _ => [new(0xFF7CC8FF)],
        };

    /// <summary>Tears the packet open: the top flies off, and light comes out.</summary>
    /// <param name="share">From 0 (closed) to 1.</param>
    public static void Tear(SceneObject slot, float share)
    {
        // A share of 0 leaves the packet as it is and doesn't close a torn one. Above 1, the scale
        // of the top would turn negative.
        if (share <= 0 || LookOf(slot) is not { } look)
            return;
        var (top, beam, gone) = (slot.Find($"{look}/Packet/Top")!, slot.Find($"{look}/Packet/Beam")!, Ease.OutCubic.At(share));
        // Starts from the place that Packet gives the top, 101 above the centre. At share 1 it is
        // at (90, 231), turned by 50 degrees and shrunk to nothing.
        top.Place.At(90 * gone, (Height - TopHeight) / 2 + 130 * gone).LocalRotation = new(0, 0, -50 * gone);
        top.Place.LocalScale = new(1 - share * share);
        beam.Active = true;
        beam.Place.LocalScale = new(1, gone, 1);
    }

    static SceneObject Packet(VisualRareType look)
    {
        var beam = new Sticker((look, "packet beam"), (c, r) => DrawBeam(c, r, LightOf(look)), 0) { Fineness = .25f }.Sized(300, 320);
        // The pivot is at the middle of the lower edge, so that Tear's vertical scaling makes the
        // beam grow upwards out of the packet and not in both directions.
        beam.Place.Pivot = new(.5f, 0);
        // The beam comes first, so the body covers its foot, which is 4 below the tear line. Body
        // (-116 to 86) and top (86 to 116) meet without a gap while the packet is closed.
        var packet = new CanvasGroup()
            .Named("Packet")
            .Put(
                beam.Named("Beam").Hidden().Placed(static p => p.At(0, Height / 2 - TopHeight - 4)),
                new Sticker((look, "packet"), (c, r) => PacketArt.DrawBody(c, r, look)) { Fineness = Fineness }
                    .Sized(Width, Height - TopHeight)
                    .Placed(static p => p.At(0, -TopHeight / 2)),
                new Sticker((look, "packet top"), (c, r) => PacketArt.DrawTop(c, r, look)) { Fineness = Fineness }
                    .Sized(Width, TopHeight)
                    .Named("Top")
                    .Placed(static p => p.At(0, (Height - TopHeight) / 2))
            );
        var root = new SceneObject($"{look}") { Active = false };
        if (look is VisualRareType.Seal or VisualRareType.Normal)
            return root.Put(packet);
        // Only precious packets move.
        packet.Put(
            Glitter.Glint(64).Placed(static p => p.At(-74, 84)).Twinkling(1.1f),
            Glitter.Glint(48).Placed(static p => p.At(78, -40)).Twinkling(1.5f)
        );
        // The rays are outside "Packet", so they turn behind it without taking part in its
        // swaying.
        return root.Put(NewItemLooks.Rays(look == VisualRareType.Rare ? 380 : 480, LightOf(look)).Turning(24), packet.Swaying(4, 1.1f));
    }

    /// <summary>
    /// Sets scale and alpha explicitly, to undo what another state left behind.
    /// </summary>
    static Clip Rest() => new Clip("Idle", .01f).Scale("", (0, 1)).Alpha("", (0, 1));

    /// <summary>The packet trembles, spins, and becomes another one.</summary>
    static Clip Promote(string from) =>
        new Clip("Promote", 2.4f)
            .Rotation("", (0, 0), (.15f, -6), (.3f, 6), (.42f, -8), (.54f, 8), (.64f, -10), (.74f, 10), (.82f, -12), (.9f, 12), (1, 0))
            .Turn("", (0, 0), (.9f, 0), (Changed, 360))
            .Scale("", (0, 1), (.9f, 1.15f), (Changed - .1f, .8f), (Changed + .15f, 1.7f), (1.8f, 1.35f), (2.4f, 1.15f))
            .Active(from, (0, true), (Changed, false))
            .Active($"{VisualRareType.God}", (0, false), (Changed, true))
            .Spread("Wave", Changed)
            .Throw("Sparks", Changed);

    static void DrawBeam(SKCanvas c, SKRect r, SKColor[] light)
    {
        // Half the beam's width at the bottom: 80, so its 160 fit into the packet's 176 with 8 to
        // spare on each side.
        const float mouth = Width / 2 - 8;
        using var beam = Shape.Make(b =>
            b.AddPoly([new(r.Left, r.Top), new(r.Right, r.Top), new(r.MidX + mouth, r.Bottom), new(r.MidX - mouth, r.Bottom)], true)
        );
        c.DrawPath(beam, Ink.Down(r, light[^1].Fade(0), light[0].Light(.4f).Fade(.7f), SKColors.White));
    }
}
