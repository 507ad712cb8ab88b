using System.Numerics;
using SkiaSharp;
using Tarvo.Art;
using Tarvo.Core;
using Tarvo.View.Shared;
using VisualRareType = Tarvo.Data.DTO.RewardItemForEffectWrap.VisualRareType;

namespace Tarvo.Shared;

/// <summary>
/// The common part of every box of a draw: it lands, waits for a tap, jumps at three knocks from inside, and bursts open. With each knock,
/// its light becomes more precious, as far as its best packet allows. Its timeline, sound and skip area are on its root, and the packets
/// below "Packages".
/// </summary>
static class GachaBox
{
    public const string InnerSkip = "InnerSkip";
    public const float Side = 440;

    /// <summary>Seconds until it bursts, and until everything is over.</summary>
    public const float Open = 2.2f,
        End = 3.9f;

    const float Landed = .4f;
    const float Wait = .7f;

    /// <summary>The height of the box's centre while it rests.</summary>
    const float Rest = -140;

    static readonly VisualRareType[] _omens = [VisualRareType.Normal, VisualRareType.Rare, VisualRareType.Rainbow];

    /// <summary>The times at which it jumps, in seconds.</summary>
    public static IReadOnlyList<float> Knocks { get; } = [.8f, 1.2f, 1.6f];

    /// <summary>Turns any parts into a box that lands, waits and bursts.</summary>
    /// <param name="isSpecial">Whether it shines even before the first tap.</param>
    /// <param name="opening">Animates the parts, which are below "Box", and the light.</param>
    /// <param name="light">Drawn behind the packets.</param>
    public static SceneObject Assemble(bool isSpecial, Clip opening, SceneObject light, params ReadOnlySpan<SceneObject> parts)
    {
        var rays = NewItemLooks.Rays(1500, GachaPackages.LightOf(_omens[0])).Placed(static p => p.At(0, -40));
        var box = new SceneObject("Box").Put(parts);
        box.Place.At(0, Rest).Sized(Side, Side);
        var packages = new SceneObject("Packages") { Active = false };
        for (var i = 0; i < GachaPackages.Slots; i++)
            packages.Put(GachaPackages.Slot(i).Get<Animator>()!.Hidden());
        var root = Ui.Layer("GachaBox", Veil("Dark", Palette.Night.Deep(.5f)));
        if (isSpecial)
            root.Put(Glory());
        root.Put(
            rays,
            light,
            Glitter.Wave(2400).Named("Wave"),
            Glitter.Confetti(120, 1700, NewItemLooks.LightOfUnit(3), spread: 130).Named("Confetti").Hidden(),
            box,
            Onlooker(),
            packages,
            Veil("Flash", SKColors.White)
        );
        root.Add(new AudioSource());
        root.Add(new SkipAreaAdapter());
        var player = root.Add(new TimelinePlayer());
        player.Timeline = new Timeline()
            .Animate(0, root, Jumps())
            .Animate(0, root, Lights())
            .Animate(0, root, Looking())
            .Animate(0, root, opening)
            .Add(new(Open, End - Open) { Running = time => Scatter(packages, time) })
            .AddTrack(new WaitClickTrack().PauseAt(Wait))
            .AddTrack(new SkipAreaTrack(InnerSkip).Area(Wait + .05f, Open - Wait - .05f))
            .Sound(Landed, player, "land")
            .Sound(Knocks[^1], player, "charge")
            .Sound(Open, player, "open");
        foreach (var (knock, time) in Knocks.Index())
            player.Timeline.Sound(time, player, "stick").Call(time, () => Foretell(rays, packages, knock));
        // Apply the first frame of each clip, so that nothing is in the wrong place before the timeline plays.
        foreach (var clip in (Clip[])[Jumps(), Lights(), Looking(), opening])
            clip.Sample(root, 0);
        return root;
    }

    /// <summary>Adds a sound that isn't played if the player skips past it.</summary>
    public static Timeline Sound(this Timeline timeline, float time, TimelinePlayer player, string name) => timeline.Call(time, () =>
        {
            if (player.Elapsed - time < .25f)
                player.PlaySound(name).Forget();
        });

    /// <summary>Covers the whole screen once its alpha is raised.</summary>
    public static Image Veil(string name, SKColor hue) =>
        new Image
        {
            Color = hue,
            Alpha = 0,
            TakesHits = false,
        }
            .Named(name)
            .Placed(static p => p.Stretch());

    /// <summary>Changes the light from blue to gold, then to the rainbow, but never promises more than the best packet.</summary>
    static void Foretell(Sticker rays, SceneObject packages, int knock)
    {
        var best = packages.Children.Max(static slot =>
            GachaPackages.LookOf(slot) switch
            {
                VisualRareType.Rainbow or VisualRareType.God => 2,
                VisualRareType.Rare => 1,
                _ => 0,
            }
        );
        if (knock == 0 || knock > best)
            return;
        NewItemLooks.Shine(rays, GachaPackages.LightOf(_omens[knock]));
        rays.PlaySound("star").Forget();
    }

    static SceneObject Glory() =>
        Ui.Layer(
            "Glory",
            NewItemLooks.Rays(1700, GachaPackages.LightOf(VisualRareType.God)).Placed(static p => p.At(0, Rest)).Turning(-10),
            Glitter.Dust(1100, 700, 30, Palette.Gold, Palette.Paper)
        );

    /// <summary>The mascot, with a face for each part of the show.</summary>
    static SceneObject Onlooker()
    {
        var onlooker = new SceneObject("Onlooker");
        foreach (var mood in (Mood[])[Mood.Smile, Mood.Gasp, Mood.Joy])
            onlooker.Put(Ui.Figure(Cast.Pukuri with { Feels = mood }, 190).Named($"{mood}").Breathing());
        return onlooker;
    }

    static Clip Jumps()
    {
        var hops = Knocks.SelectMany(static (time, i) => Hop(time, new(0, Rest), 40 + 30 * i));
        var squashes = Knocks
            .Prepend(Landed - .3f)
            .SelectMany(static time =>
                new Frame<Vector2>[]
                {
                    new(time + .1f, new(.96f, 1.05f)),
                    new(time + .28f, Vector2.One),
                    new(time + .35f, new(1.12f, .88f)),
                }
            );
        return new Clip("Jumps", End)
            .Position(
                "Box",
                [
                    new(0, new(0, 900), Ease.InQuad),
                    new(Landed, new(0, Rest)),
                    .. hops,
                    new(Open + .9f, new(0, Rest), Ease.InCubic),
                    new(End - .3f, new(0, -1000)),
                ]
            )
            .Scale(
                "Box",
                [
                    .. squashes.Take(3),
                    new(Wait - .05f, Vector2.One),
                    .. squashes.Skip(3),
                    new(Open - .06f, new(1.2f, .78f)),
                    new(Open + .06f, new(.9f, 1.16f)),
                    new(Open + .3f, Vector2.One),
                ]
            )
            .Rotation(
                "Box",
                [
                    .. Knocks.SelectMany(
                        static (time, i) => new[] { (time, 0f), (time + .14f, (i % 2 * 2 - 1) * (4f + 2 * i)), (time + .3f, 0f) }
                    ),
                ]
            );
    }

    static Clip Lights() =>
        new Clip("Lights", End)
            .Alpha("Dark", (Wait, 0), (Open - .1f, .7f), (End - .5f, .6f), (End, 0))
            .Alpha("Rays", (Wait, 0), (Knocks[0] + .1f, .8f), (Open, 1), (End - .4f, 1), (End, 0))
            .Scale(
                "Rays",
                [
                    .. Knocks.SelectMany(static (time, i) => new[] { (time, .4f + .14f * i), (time + .14f, .75f + .2f * i) }),
                    (Open - .05f, .45f),
                    (Open + .3f, 1.5f),
                    (End, 1.7f),
                ]
            )
            .Rotation("Rays", (0, 0), (End, -70))
            .Spread("Wave", Open)
            .Throw("Confetti", Open)
            .Alpha("Flash", (Open - .05f, 0), (Open + .03f, .85f), (Open + .3f, 0));

    static Clip Looking()
    {
        var (near, far) = (new Vector2(350, -350), new Vector2(410, -340));
        return new Clip("Looking", End)
            .Active("Onlooker/Smile", (0, true), (Knocks[0], false))
            .Active("Onlooker/Gasp", (0, false), (Knocks[0], true), (Open, false))
            .Active("Onlooker/Joy", (0, false), (Open, true))
            .Position(
                "Onlooker",
                [
                    .. Hop(Landed - .02f, near, 70),
                    new(Knocks[0], near, Ease.OutCubic),
                    new(Knocks[1], far),
                    .. Hop(Open + .1f, far, 110),
                    .. Hop(Open + .5f, far, 110),
                    new(Open + .9f, far, Ease.InCubic),
                    new(End - .3f, far with { Y = -1000 }),
                ]
            );
    }

    static Frame<Vector2>[] Hop(float time, Vector2 from, float height) =>
        [new(time, from, Ease.OutQuad), new(time + .15f, from + new Vector2(0, height), Ease.InQuad), new(time + .3f, from)];

    /// <summary>The packets shoot out one after the other, stay in a fan for a moment, and vanish upwards.</summary>
    /// <param name="time">Seconds since the burst.</param>
    static void Scatter(SceneObject packages, float time)
    {
        packages.Active = true;
        var slots = packages.Children.Where(static slot => slot.ActiveSelf).ToList();
        foreach (var (i, slot) in slots.Index())
        {
            var rise = Ease.OutBack.At(Math.Clamp((time - i * .04f) / .45f, 0, 1));
            var leave = Ease.InCubic.At(Math.Clamp((time - 1.2f - i * .02f) / .3f, 0, 1));
            var lean = slots.Count == 1 ? 0 : (i / (slots.Count - 1f) - .5f) * 2;
            var (sin, cos) = MathF.SinCos(lean * .8f);
            slot.Place.At(sin * 1030 * rise, (cos * 900 - 620) * rise + leave * 1100);
            slot.Place.LocalRotation = new(0, 0, -lean * 36 * rise);
            slot.Place.LocalScale = new(rise * (slots.Count == 1 ? 1.6f : .95f));
        }
    }
}
