namespace Tarvo.Model;

/// <summary>Calculates how many steps a unit can be boosted, with and without the player's item boxes, and their cost.</summary>
public sealed class EvolutionReach
{
    /// <summary>An item, with the total amount for the steps so far.</summary>
    /// <param name="HasBox">Whether some of it is missing and the player has a box that contains it.</param>
    /// <param name="BoxCovers">Whether the boxes are enough for it, without leaving another item short.</param>
    /// <param name="Boxes">The boxes that would be opened for it.</param>
    public sealed record Need(Cost Cost, bool HasBox, bool BoxCovers, IReadOnlyList<(ItemDTO Box, int Count)> Boxes);

    readonly List<IReadOnlyList<Need>> _needs = [];

    /// <param name="steps">The costs of each step that the unit has yet to take.</param>
    /// <param name="boxesOf">Returns the boxes that contain an item, in the order in which to open them. A box gives one item.</param>
    public EvolutionReach(IEnumerable<IEnumerable<Cost>> steps, Func<string, IReadOnlyList<ItemDTO>> boxesOf)
    {
        var sums = new OrderedDictionary<string, Cost>();
        foreach (var step in steps)
        {
            foreach (var cost in step)
                sums[cost.Item.ItemCode] = cost with { Amount = cost.Amount + sums.GetValueOrDefault(cost.Item.ItemCode).Amount };
            var needs = Cover(sums.Values, boxesOf);
            _needs.Add(needs);
            if (!needs.TrueForAll(static need => need.Cost.IsOwned || need.BoxCovers))
                break;
            StepsWithItemBox++;
            if (needs.TrueForAll(static need => need.Cost.IsOwned))
                Steps++;
        }
    }

    /// <summary>How many steps the player's items pay for.</summary>
    public int Steps { get; }
    public int StepsWithItemBox { get; }

    /// <summary>Returns the items for this number of steps. They are known up to the first step that the player can't afford.</summary>
    public IReadOnlyList<Need> NeedsOf(int steps) => _needs[steps - 1];

    static List<Need> Cover(IEnumerable<Cost> costs, Func<string, IReadOnlyList<ItemDTO>> boxesOf)
    {
        var (needs, opened, contested) = (new List<Need>(), new Dictionary<ItemDTO, int>(), new HashSet<ItemDTO>());
        foreach (var cost in costs)
        {
            var missing = cost.Amount - cost.Item.Quantity;
            var boxes = missing > 0 ? boxesOf(cost.Item.ItemCode) : [];
            var covers = missing > 0 && boxes.Sum(Left) >= missing;
            if (!covers)
                contested.UnionWith(boxes);
            var taken = new List<(ItemDTO, int)>();
            foreach (var box in covers ? boxes : [])
                if (Math.Min(Left(box), missing) is > 0 and var count)
                {
                    taken.Add((box, count));
                    opened[box] = opened.GetValueOrDefault(box) + count;
                    missing -= count;
                }
            needs.Add(new(cost, boxes.Any(static box => box.Quantity > 0), covers, taken));
        }
        return needs.ConvertAll(need => need.Boxes.Any(use => contested.Contains(use.Box)) ? need with { BoxCovers = false } : need);

        int Left(ItemDTO box) => box.Quantity - opened.GetValueOrDefault(box);
    }
}
