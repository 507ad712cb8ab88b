/*
 * Builds the chest animation in code, as a scene object with its own clip player. Make creates the
 * parts, then adds tracks to the clip that find these parts by name, so names and tracks must
 * match.
 */
using System.Numerics;
using Tarvo.Art;
using Tarvo.View;

namespace Tarvo.Shared;

/// <summary>The animation of an item gacha: a chest falls, rattles and bursts. The rarer the result, the more it shines.</summary>
public static class LotChest
{
    const float Burst = 1.1f;
    const float End = 1.8f;

    static readonly Good[] _goods = [Good.Star, Good.Gem, Good.Bookmark, Good.Ticket, Good.Star, Good.Bread, Good.Gem, Good.Bookmark];

    public static SceneObject Make(Rarity rarity)
    {
        var root = Ui.Layer(
            "LotChest",
            Ui.Shade().Placed(static p => p.Stretch()),
            Sunburst.Of(rarity.Hue(), 600),
            Ui.Item(Good.Chest, 360).Named("Chest")
        );
        // R gives 1, and each step above it adds 0.6, so the next rarity gives 1.6.
        var shine = 1 + .6f * (rarity - Rarity.R);
        var clip = new Clip("Open", End)
            .Scale("Rays", (0, 0), (.4f, 0), (.95f, .5f * shine), (Burst + .15f, shine), (End - .15f, shine), (End, 0))
            .Rotation("Rays", (0, 0), (End, -40))
            .Scale("Chest", (0, 1.4f), (.18f, .94f), (.28f, 1), (.95f, 1), (Burst, 1.3f), (Burst + .12f, 0))
            .Rotation("Chest", (0, 8), (.2f, 0), (.4f, 0), (.5f, 10), (.6f, -10), (.7f, 14), (.8f, -14), (.9f, 0));
        foreach (var (index, good) in _goods.Index())
        {
            // Spreads the eight goods evenly, 45 degrees apart. Index 2 gets 90 degrees and flies
            // to (0, 380).
            var (name, angle) = ($"Good{index}", MathF.Tau * index / _goods.Length);
            root.Put(Ui.Item(good, 140).Named(name));
            clip = clip.Scale(name, (0, 0), (Burst, 0), (Burst + .2f, 1), (End - .15f, 1), (End, 0))
                .Position(name, new(Burst, Vector2.Zero, Ease.OutCubic), new(End, 380 * new Vector2(MathF.Cos(angle), MathF.Sin(angle))));
        }
        // Applies the first frame now, or the goods would be visible at full size until the clip
        // plays.
        clip.Sample(root, 0);
        root.Add(new ClipPlayer(clip));
        return root;
    }
}
