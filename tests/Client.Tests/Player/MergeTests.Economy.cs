/*
 * Maps names to calls that spend, earn or rearrange what a player owns, for the merge tests to run
 * one at a time. Most entries are a single call to a model; where a proxy only returns its answer,
 * the entry merges that answer into the models itself. ProvideEconomy is the counterpart on the
 * server's side: it writes the amounts, levels and journeys that the entries use, so codes and
 * indexes in both places must agree. The two Need methods turn a false or null answer into an
 * exception.
 */
using Tarvo.Data;
using Tarvo.Data.DTO;
using Tarvo.Data.Enum;
using Tarvo.Data.Enum.Share;
using Tarvo.Data.Enum.Shared;
using Tarvo.Model;
using Tarvo.Players;
using Tarvo.Server.Content;
using Tarvo.Server.State;

namespace Tarvo.Client.Tests.Player;

/// <summary>Draws, shops, missions, passes, perks, journeys, the card and the home screen.</summary>
public sealed partial class MergeTests
{
    /// <summary>Calls whose answers include the missions that they advance.</summary>
    static readonly HashSet<string> _missionTellers = ["mission", "all missions", "name", "comment", "card"];

    /// <summary>
    /// A key is the name of a test case and must not occur in _calls, _quests or _battles either:
    /// All joins them with ToDictionary, which throws on a duplicate.
    /// </summary>
    static readonly Dictionary<string, Func<TestGame, Task>> _economy = new()
    {
        ["ten draws"] = async game =>
        {
            await game.Get<GachaModel>().MultiplePick(GachaContent.ButtonOf(GachaContent.Everybody, 10), 0);
            // Points come with the list that the screen fetches each time it opens.
            await game.Get<GachaModel>().Get(false, true);
        },
        ["exchange of points"] = game =>
            game.Get<GachaModel>().PointTrade(GachaContent.Everybody, $"{GachaContent.Everybody}_ceiling_{DefineValue.SHINE_STAR}", 300),
        ["mission"] = game =>
            game.Get<MissionModel>().MissionComplete(MissionContent.CodeOf(MissionPages.Daily, MissionEnum.KIND.LoginDay, 1)),
        ["all missions"] = game => game.Get<MissionModel>().MissionCompleteAll(MissionPages.Beginner, true),
        ["album"] = async game =>
        {
            await game.Get<CollectionBookModel>().GetCollectionBook();
            await game.Get<CollectionBookModel>().CompleteAllMission();
        },
        ["rewards of a pass"] = game => game.Get<BattlePassModel>().ReceiveRewards(PassContent.Season),
        ["levels of a pass"] = game => game.Get<BattlePassModel>().PurchaseLevel(PassContent.Season, 9),
        ["perk party"] = async game =>
        {
            var perks = game.Get<PerkGrantModel>();
            perks.InitializePerkUnits();
            perks.UpdateUnitID(0, 0);
            await perks.SetPerkGrantUnits();
        },
        ["perk training"] = game => game.Get<PerkGrantModel>().PerkLevelUp(2, PerkContent.ExpItem, 3),
        ["perk"] = async game =>
        {
            var perks = game.Get<PerkGrantModel>();
            await perks.PerkRandomPick(PerkContent.SmallCatalyst, Unit(game).Id, 1);
            await perks.PerkRepick(Unit(game).Id, 1);
            // The results are read after the repick, so that the confirmed code comes from the
            // latest ones. Index 2 is the third result; a shorter list would throw here.
            var drawn = perks.GetDtoUnitData(Unit(game).Id)!.PerkLevels[0].PerkDrawingResults;
            await perks.PerkConfirm(Unit(game).Id, 1, drawn[2].PassiveAbilityCode);
        },
        ["journey begun"] = async game =>
        {
            // Journey 1 is the one that ProvideEconomy leaves alone, while 0 and 2 are already
            // under way.
            var journeys = game.Get<JourneyModel>();
            await Need(journeys.AutoSetParty(journeys.Journeys[1].Id));
            // Places without a unit have the id 0, so they are dropped before the first two units
            // are taken.
            var units = journeys.Journeys[1].JourneyUnits.Select(unit => unit.UnitId).Where(id => id > 0).Take(2);
            await Need(journeys.StartJourney(journeys.Journeys[1].Id, [.. units]));
        },
        ["journey over"] = async game =>
        {
            // Journey 0 is the one whose start ProvideEconomy puts far into the past, so it can be
            // completed at once.
            var units = game.Get<UnitModel>().Units.Take(2).ToList();
            await Need(game.Get<JourneyModel>().CompleteJourney(game.Get<JourneyModel>().Journeys[0].Id, units));
            // The answer brings the units' perk points, but not those of the perk party.
            await game.Get<PerkGrantModel>().GetPerkGrantDTO();
        },
        ["journey given up"] = async game => await Need(game.Get<JourneyModel>().CancelJourney(game.Get<JourneyModel>().Journeys[2].Id)),
        ["other journeys"] = async game => await Need(game.Get<JourneyModel>().ResetJourney()),
        ["name"] = game => game.Get<ProfileModel>().UpdateName("ほしのり"),
        ["comment"] = game => game.Get<ProfileModel>().UpdateComment("貼ります！"),
        ["favourite unit on the card"] = game => game.Get<ProfileModel>().UpdateUnit(Codes.Unit(2), UnitEnum.VARIATION.ORIGINAL),
        ["emblem"] = game => game.Get<ProfileModel>().UpdateEmblem(EmblemContent.CodeOf(2)),
        ["card"] = async game =>
        {
            // The count is kept to prove that the new decorations arrived in the model, not just
            // that the call ended without an error.
            var before = game.Get<ProfileModel>().Profile.ProfileDecorations.Count;
            await game.Get<ProfileModel>()
                .UpdateDecorations(
                    HomeContent.FirstProfile,
                    [
                        new(0, 302, _seal, 10, 20, 30, .75f, true, UnitEnum.VARIATION.ORIGINAL),
                        new(1, 302, _seal, 90, 20, 30, .75f, true, UnitEnum.VARIATION.ORIGINAL),
                        new(2),
                    ]
                );
            if (game.Get<ProfileModel>().Profile.ProfileDecorations.Count == before)
                throw new InvalidOperationException("The card is as it was.");
        },
        ["home background"] = async game =>
        {
            var setting = game.Get<HomeModel>().HomeSetting;
            setting.SetReservedHomeBackgroundCode("home_bg_0002");
            // The reservation is undone whether saving works or throws, so a refused call leaves
            // no reserved code behind in the setting.
            try
            {
                await game.Get<HomeModel>().SaveBackground();
            }
            finally
            {
                setting.ResetHomeBackgroundCode();
            }
        },
        ["home seals"] = game =>
        {
            // Only this reservation names the seal: SaveSealSetting takes no arguments and works
            // from what the model holds.
            game.Get<HomeModel>().HomeSeals[3].SetReservedSealCode(_seal);
            return game.Get<HomeModel>().SaveSealSetting();
        },
        ["goods"] = async game =>
        {
            // The proxy's answer goes into the item and player models by hand. Need comes first,
            // so a null answer throws before anything is merged.
            var bought = await Need(new ShopProxy(game.Get<ItemModel>()).PurchaseItem("shop_0001_item_0000_0011", 3, false));
            game.Get<ItemModel>().UpdateItems(bought.Items);
            game.Get<PlayerDataModel>().UpdateGem(bought.Gem);
        },
        ["stamina"] = async game =>
        {
            // Player data and gems are separate parts of the answer, and each needs its own
            // update.
            var answer = await Need(new ShopProxy(game.Get<ItemModel>()).BuyStamina(2));
            game.Get<PlayerDataModel>().UpdateData(answer.Player);
            game.Get<PlayerDataModel>().UpdateGem(answer.Gem);
        },
        ["gems for money"] = async game =>
        {
            // A new GUID each time keeps repeated runs from sending the same first argument to the
            // server twice.
            var answer = await Need(
                new PaymentProxy(game.Get<ItemModel>()).Purchase(Guid.NewGuid().ToString(), "{}", PaymentContent.FirstGems, 1, 1)
            );
            // An answer can exist and still carry another status, which Need doesn't notice. The
            // gems are merged only after this check.
            if (answer.PurchaseStatus != IAPEnum.APP_PURCHASE_STATUS.COMPLETE)
                throw new InvalidOperationException(answer.Message);
            game.Get<PlayerDataModel>().UpdateGem(answer.Gem);
        },
    };

    /// <summary>
    /// Some calls report a refusal by returning false. The refusal test waits for an exception, so
    /// false has to become one.
    /// </summary>
    static async Task Need(Task<bool> call)
    {
        if (!await call)
            throw new InvalidOperationException("The server refused.");
    }

    /// <summary>
    /// Does the same for calls that answer null, and otherwise hands on the answer as non-null. A
    /// Task of bool can't come here because of the class constraint, so it goes to the other
    /// overload.
    /// </summary>
    static async Task<T> Need<T>(Task<T?> call)
        where T : class => await call ?? throw new InvalidOperationException("The server refused.");

    /// <summary>Gives points and levels, and sends units on journeys, as if the player had played for a while.</summary>
    void ProvideEconomy(PlayerState player)
    {
        var items = player.Get<ItemsSection>();
        items.FreeGems = 50_000;
        items.Amounts[PerkContent.ExpItem] = 10;
        items.Amounts[PerkContent.SmallCatalyst] = 10;
        player.Get<BelongingsSection>().HomeBackgrounds.Add("home_bg_0002");
        player.PassOf(server.World, PassContent.Season).Level = 6;
        // The exchange of points asks for exactly these 300.
        player.SetGachaPoints(server.World, GachaContent.Everybody, 300);
        // They are converted to an item when the gacha screen opens.
        player.SetGachaPoints(server.World, GachaContent.Bygone, 7);
        // The obtainable emblem is the same one that the emblem call chooses; change both
        // together.
        player.Get<ProfileSection>().Emblem = new()
        {
            Id = player.ID,
            CurrentEmblemCode = "",
            Point = 5,
            ObtainableEmblemCode = EmblemContent.CodeOf(2),
        };
        // The level of a unit's special ability limits its perk level.
        var finale = player.Get<UnitsSection>().Units[1].SpecialActiveAbilities[0];
        finale.Level = 3;
        // The last character of the code has to follow the level: a code that ends in 1 ends in 3
        // afterwards. Replacing one character is enough only for levels of one digit.
        finale.ActiveAbilityCode = finale.ActiveAbilityCode[..^1] + "3";
        var journeys = player.Get<JourneysSection>().Journeys;
        // The first journey began long ago and can be completed, the other starts in the far
        // future and can't be over when it is given up. Journey 1 stays free for the call that
        // begins one.
        Send(journeys[0], "2020-01-01T00:00:00+09:00", 1, 2);
        Send(journeys[2], "2099-01-01T00:00:00+09:00", 3);
    }

    static void Send(JourneyDTO journey, string start, params long[] units)
    {
        journey.Status = JourneyEnum.STATUS.OnJourney;
        journey.StartTimeText = start;
        // Always writes four places and fills the missing ones with the id 0: the units 1 and 2
        // become 1, 2, 0, 0. Units beyond the fourth would be left out.
        journey.JourneyUnits = [.. Enumerable.Range(0, 4).Select(place => new JourneyUnitDTO { UnitId = units.ElementAtOrDefault(place) })];
    }
}
