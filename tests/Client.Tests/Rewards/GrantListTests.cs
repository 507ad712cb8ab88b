/*
 * Checks the client's list of received rewards against what the server really added to the player.
 * The tests choose only an item and an amount, and Receive does the rest: it sends the item as a
 * present, takes it through the client's present box and builds the RewardSummary from the answer.
 * Holdings is read before and after the receipt, and the growth between the two must match the
 * listed entries. That comparison runs inside Receive, so each call is itself a check and the
 * tests add just what is special to their case.
 */
using Tarvo.Client.Tests.Home;
using Tarvo.Data;
using Tarvo.Data.Master;
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.Model.Shared;
using Tarvo.Presenter.Shared;
using Tarvo.Server.Content;
using Tarvo.Server.State;
using Tarvo.Server.World;
using Kind = Tarvo.Data.Master.ItemMaster.ITEM_KIND;

namespace Tarvo.Client.Tests.Rewards;

/// <summary>The list of what was received, compared with what the server has given the player.</summary>
public sealed class GrantListTests(ServerFixture server) : IDisposable
{
    readonly HomeGame _game = new(server);

    public void Dispose() => _game.Dispose();

    [Fact]
    public void Each_kind_of_reward_is_listed_as_it_was_received_the_first_time_and_again()
    {
        Kind[] kinds =
        [
            Kind.FreeGem,
            Kind.PaidGem,
            Kind.Stamina,
            Kind.UnitReinforceCurrency,
            Kind.ItemBox,
            Kind.Unit,
            Kind.Seal,
            Kind.Title,
            Kind.IconFrame,
            Kind.ProfileBackground,
            Kind.Logo,
            Kind.HomeBackground,
            Kind.Stamp,
        ];
        var frames = _game.Get<ProfileModel>().IconFrames.Count;
        // Last throws if the server's table has no row of a kind, so each kind in the array needs
        // one.
        foreach (var item in kinds.Select(kind => server.World.Rows<ItemMaster>().Last(item => item.Kind == kind)))
        {
            // The first receipt may bring something new, while the second meets a player who
            // already has it. Both must list something.
            Assert.NotEmpty(Receive(item.Code, 3));
            Assert.NotEmpty(Receive(item.Code, 2));
        }
        // Five copies of one icon frame were sent, 3 and then 2, but the client must count a
        // single new frame.
        Assert.Equal(frames + 1, _game.Get<ProfileModel>().IconFrames.Count);
    }

    [Fact]
    public void A_full_bag_lists_only_what_it_had_room_for()
    {
        // Room is left for exactly two, so of five sent two are listed, and the next five find no
        // room and list nothing.
        _game.OnServer(static player => player.Get<ItemsSection>().Amounts[Codes.SkillNote] = DefineValue.ITEM_POSSESSION_LIMIT_NUM - 2);
        Assert.Equal([$"{Codes.SkillNote} 2"], Receive(Codes.SkillNote, 5));
        Assert.Empty(Receive(Codes.SkillNote, 5));
    }

    string[] Receive(string itemCode, int amount)
    {
        long id = 0;
        _game.OnServer(player =>
        {
            // LastID is read in the same server step as Send, so it names the present just made.
            player.Send(itemCode, amount, "");
            id = player.Get<PresentsSection>().LastID;
        });
        // Read after the present is sent and before it is taken, so that the difference holds only
        // what the receipt brought.
        var before = Holdings();
        var grant = _game.Get<RewardEffectCallDialogModel>();
        grant.SetRewardData(_game.Wait(_game.Get<PresentBoxModel>().Receive(id, ""))!);
        _game.Get<RewardModel>().SetMasters(grant.IconResult);
        string[] listed =
        [
            .. new RewardSummary(grant.MakeList(), _game.Get<ItemMasterModel>())
                .Entries.Select(static entry =>
                    $"{entry.ItemMaster?.Code ?? Codes.ItemOf(entry.SealCode + entry.UnitCode)} {entry.Quantity}"
                )
                .Order(),
        ];
        // A key that was missing before counts as 0, and whatever did not change drops out.
        var grown = Holdings().Select(has => (has.Key, By: has.Value - before.GetValueOrDefault(has.Key))).Where(static has => has.By != 0);
        // Both sides are sorted as text, so the order of the entries is not tested here.
        Assert.Equal(grown.Select(static has => $"{has.Key} {has.By}").Order(), listed);
        return listed;
    }

    Dictionary<string, int> Holdings()
    {
        Dictionary<string, int> holdings = [];
        _game.OnServer(player =>
        {
            var (items, has) = (player.Get<ItemsSection>(), player.Get<BelongingsSection>());
            // The amounts are copied into a new dictionary, so the keys added here and below do
            // not reach the server's own state.
            holdings = new(items.Amounts)
            {
                [Codes.FreeGem] = items.FreeGems,
                [Codes.PaidGem] = items.PaidGems,
                [Codes.Stamina] = player.Get<PlayerSection>().StaminaAt(server.Now),
            };
            string[] things =
            [
                .. player.Get<UnitsSection>().Units.Select(static unit => unit.UnitCode),
                .. player.Get<SealsSection>().Seals.Select(static seal => seal.SealCode),
                .. has.Titles,
                .. has.IconFrames,
                .. has.ProfileBackgrounds,
                .. has.Logos,
                .. has.HomeBackgrounds,
                .. has.Stamps,
            ];
            // A thing counts as 1 however many copies there are. A duplicate therefore shows no
            // growth of its own, only that of the items it was turned into.
            foreach (var thing in things)
                holdings[Codes.ItemOf(thing)] = 1;
        });
        return holdings;
    }
}
