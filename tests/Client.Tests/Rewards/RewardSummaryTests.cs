/*
 * Checks how equal and exchanged rewards are merged, using handmade masters and rewards without a
 * game or a server. Reward builds one entry of a server answer, and List runs it through
 * RewardSummary and turns the result into short texts such as "ink 5". The last test looks instead
 * at the summary of the exchange dialog, which groups by what a reward became.
 */
using Tarvo.Data;
using Tarvo.Data.DTO;
using Tarvo.Data.Master;
using Tarvo.Model.Master;
using Tarvo.Presenter.Shared;

namespace Tarvo.Client.Tests.Rewards;

public sealed class RewardSummaryTests
{
    static readonly ItemMaster _gem = Item("gem", ItemMaster.ITEM_KIND.FreeGem, 1);
    /// <summary>
    /// Ink has a higher sort order than tea, so a list that keeps the order of arrival fails the
    /// tests.
    /// </summary>
    static readonly ItemMaster _ink = Item("ink", ItemMaster.ITEM_KIND.Other, 3);
    static readonly ItemMaster _tea = Item("tea", ItemMaster.ITEM_KIND.Other, 2);
    static readonly SealMaster _seal = new() { Code = "seal" };
    static readonly UnitMaster _unit = new() { Code = "unit" };

    static ItemMaster Item(string code, ItemMaster.ITEM_KIND kind, int order) =>
        new()
        {
            Code = code,
            Kind = kind,
            SortOrder = order,
        };

    /// <summary>
    /// Each cast gives null unless the master is of that type, so exactly one of the three is set.
    /// Without became the exchange list is empty, not null.
    /// </summary>
    static RewardItem2DTO Reward(object master, int quantity, params (ItemMaster Item, int Amount)[] became) =>
        new(
            new RewardItemPartDTO
            {
                ItemMaster = master as ItemMaster,
                SealMaster = master as SealMaster,
                UnitMaster = master as UnitMaster,
                Quantity = quantity,
                ExchangeItems =
                [
                    .. became.Select(static b => new RewardItemConvertedDTO
                    {
                        ItemCode = b.Item.Code,
                        ItemAmount = b.Amount,
                        ItemMaster = b.Item,
                    }),
                ],
            }
        );

    static string[] List(RewardItemListDialogData data)
    {
        var masters = new ItemMasterModel();
        masters.MastersSetup<ItemMaster>([_gem, _ink, _tea]);
        return
        [
            .. new RewardSummary(data, masters).Entries.Select(static e =>
                $"{e.ItemMaster?.Code ?? e.SealMaster?.Code ?? e.UnitMaster?.Code} {e.Quantity}"
            ),
        ];
    }

    [Fact]
    public void Equal_rewards_are_one_entry_and_the_answer_stays_as_it_was()
    {
        // Ink arrives as 3 and 2 and is listed once as 5. Units come first, then seals, then items
        // by sort order: tea with 2 before ink with 3.
        RewardItem2DTO[] rewards = [Reward(_ink, 3), Reward(_seal, 1), Reward(_ink, 2), Reward(_tea, 1), Reward(_unit, 1)];
        Assert.Equal(["unit 1", "seal 1", "tea 1", "ink 5"], List(new() { RewardItems = rewards }));
        // The sum must not be written back into the first ink reward, which still has to read 3.
        Assert.Equal([3, 1, 2, 1, 1], rewards.Select(static reward => reward.MainIcon.Quantity));
    }

    /// <summary>
    /// Two of the three seals were exchanged, so 3 - 2 = 1 is listed as a seal. Tea adds up over
    /// all rewards: 10 + 10 from the seals, 10 from a unit and 1 received as such make 31.
    /// </summary>
    [Fact]
    public void Exchanged_rewards_are_listed_as_what_they_became() =>
        Assert.Equal(
            ["unit 2", "seal 1", "tea 31", "ink 4"],
            List(
                new()
                {
                    RewardItems =
                    [
                        Reward(_seal, 3, (_tea, 10), (_tea, 10)),
                        Reward(_unit, 1, (_ink, 4)),
                        Reward(_unit, 2, (_tea, 10)),
                        Reward(_tea, 1),
                    ],
                }
            )
        );

    [Fact]
    public void Exchanged_seals_count_their_copies_and_units_stay_apart_when_they_became_something_else()
    {
        var rows = ExchangeRewardDialogPresenter.GetRewardSummary([
            Reward(_seal, 1, (_tea, 10)),
            Reward(_unit, 1, (_tea, 100)),
            Reward(_seal, 2, (_tea, 10), (_tea, 10)),
            Reward(_unit, 1, (_tea, 100)),
            Reward(_unit, 1, (_ink, 1)),
        ]);
        // The seals give 1 + 2 = 3 copies and 10 + 10 + 10 = 30 tea. Two units became 200 tea, and
        // the unit that became ink keeps a row of its own. Single also checks that the exchanges
        // of a row are merged into one.
        Assert.Equal(
            [(3, 30), (2, 200), (1, 1)],
            rows.Select(static row => (row.MainIcon.Quantity, row.MainIcon.ExchangeItems.Single().ItemAmount))
        );
    }
}
