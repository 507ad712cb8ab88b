/*
 * Checks how many evolution steps EvolutionReach finds payable, from items alone and with item
 * boxes.
 */
using Tarvo.Data.DTO;
using Tarvo.Data.Master;
using Tarvo.Model;

namespace Tarvo.Client.Tests.Units;

public sealed class EvolutionReachTests
{
    static ItemDTO Item(string code, int quantity) => new(new ItemMaster { Code = code }) { Quantity = quantity };

    [Fact]
    public void Steps_add_up_and_boxes_carry_on_where_the_items_end()
    {
        var (ink, box) = (Item("ink", 5), Item("box", 4));
        // 5 ink pay one step of 3. Three steps take 9, and the 4 lacking come from the 4 boxes; a
        // fourth would lack 7.
        var reach = new EvolutionReach(Enumerable.Repeat<Cost[]>([new(ink, 3)], 5), _ => [box]);

        Assert.Equal((1, 3), (reach.Steps, reach.StepsWithItemBox));
        Assert.Equal([(box, 4)], reach.NeedsOf(3).Single().Boxes);
    }

    [Theory]
    [InlineData(4, 1)]
    [InlineData(3, 0)]
    public void A_box_that_holds_two_items_is_opened_only_once(int boxes, int steps)
    {
        var box = Item("box", boxes);
        // Both items lack 2 and draw on the same box, so the step takes 4 boxes and 3 aren't
        // enough.
        var reach = new EvolutionReach(
            [
                [new(Item("red", 0), 2), new(Item("blue", 0), 2)],
            ],
            _ => [box]
        );

        Assert.Equal(steps, reach.StepsWithItemBox);
        Assert.All(reach.NeedsOf(1), need => Assert.Equal(steps == 1, need.BoxCovers));
    }
}
