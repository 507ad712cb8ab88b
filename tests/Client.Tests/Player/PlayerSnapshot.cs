/*
 * Turns the client's models into lines of text, so that two states of a player can be compared. Of
 * collects what Lines yields, including the lines of Progress, and AssertSame compares two such
 * arrays in order. Many lists are sorted by id or code, so that the order in which a model came by
 * its entries doesn't count. Values that may rightly differ between a running client and a new
 * login are left out or blanked.
 */
using Tarvo.Data;
using Tarvo.Data.Json;
using Tarvo.Model;

namespace Tarvo.Client.Tests.Player;

/// <summary>Everything that the client's models hold about a player, as comparable text.</summary>
static class PlayerSnapshot
{
    /// <summary>
    /// The array is built at once. Lines is lazy and would otherwise read the models later, when a
    /// call has already changed them.
    /// </summary>
    public static string[] Of(TestGame game) => [.. Lines(game)];

    public static void AssertSame(string[] expected, string[] actual)
    {
        // Except treats the lines as sets, while SequenceEqual also minds order and repetition. If
        // a, b is expected and b, a found, the assertion fails with both lists in its message
        // empty.
        var (missing, surplus) = (expected.Except(actual), actual.Except(expected));
        Assert.True(expected.SequenceEqual(actual), $"Missing:\n{string.Join("\n", missing)}\nSurplus:\n{string.Join("\n", surplus)}");
    }

    static IEnumerable<string> Lines(TestGame game)
    {
        var player = game.Get<PlayerDataModel>();
        yield return Line("player", player.Player);
        yield return Line("gem", player.Gem);
        yield return Line("album", game.Get<CollectionBookModel>().Collection);
        // The end of a battle also writes the gems into the item that represents them; a login doesn't.
        foreach (
            var item in game.Get<ItemModel>()
                .Items.Where(item => item.Quantity != 0 && !item.ItemMaster.IsGem)
                .OrderBy(item => item.ItemCode)
        )
            yield return Line(item.ItemMaster.Name, item);
        // A box with the quantity 0 gives a line too, unlike the items above, so both clients have
        // to list the same boxes.
        foreach (var (code, box) in game.Get<ItemModel>().ItemBoxDictionary)
            yield return $"box {code}: {box.Quantity}";
        // The power comes from a method and not from the record's text, so it stands in the
        // heading to be compared as well.
        foreach (var unit in game.Get<UnitModel>().Units.OrderBy(unit => unit.Id))
            yield return Line($"{unit.UnitMaster.Name} of power {unit.GetPower()}", unit);
        foreach (var seal in game.Get<SealModel>().Seals.OrderBy(seal => seal.Id))
            yield return Line($"{seal.SealMaster.Name}, {(seal.HasUnitSD ? "with" : "without")} its unit", seal);
        foreach (var preset in game.Get<PartyPresetModel>().PartyPresets.OrderBy(preset => preset.ID))
            yield return Line("formation", preset);
        // The seals by deck are kept apart from the presets below, so both are written: a call
        // could update one and forget the other. A slot without a seal shows just its key.
        foreach (var (id, seals) in game.Get<DeckModel>().DeckSealsDic)
            yield return $"deck {id}: {string.Join(", ", seals.Select(seal => $"{seal.Key} {seal.Value?.SealMaster.Name}"))}";
        foreach (var deck in game.Get<DeckModel>().DeckPresets)
            yield return Line("deck", deck);
        foreach (var unit in game.Get<PerkGrantModel>().PerkPartyUnits)
            yield return Line("perks", unit);
        foreach (var gacha in game.Get<GachaModel>().Gachas)
            yield return Line("gacha", gacha);

        var profile = game.Get<ProfileModel>();
        // Levels, power and ranks are as of the card's last fetch.
        var card = profile.Profile.DeepCopy();
        (card.PlayerLevel, card.TotalPower, card.CollectionBookLevel, card.CollectionLevelCode) = (0, 0, 0, "");
        (card.PowerRank, card.CollectionRank) = (0, 0);
        // Only the copy was blanked. The profile in the model keeps its total power, which the
        // merge test reads after taking this snapshot.
        yield return Line("profile", card);
        // For titles and frames, and for the backgrounds and logos below, owning them is all that
        // is compared, so a name or code is enough.
        foreach (var title in profile.Titles.OrderBy(title => title.TitleCode))
            yield return $"title {title.TitleMaster.Name}";
        foreach (var frame in profile.IconFrames.OrderBy(frame => frame.IconFrameCode))
            yield return $"frame {frame.IconFrameMaster.Name}";
        foreach (var background in profile.ProfileBackgrounds.OrderBy(background => background.ProfileBackgroundCode))
            yield return $"card {background.ProfileBackgroundMaster.Code}";
        foreach (var logo in profile.Logos.OrderBy(logo => logo.LogoCode))
            yield return $"logo {logo.LogoMaster.Code}";

        var home = game.Get<HomeModel>();
        yield return Line("home", home.HomeSetting);
        // Each visit looks up again which seals have their unit beside them, since a draw may have brought one.
        foreach (var seal in home.HomeSeals)
            yield return Line($"{seal.SealMaster?.Name} at home", seal);
        foreach (var background in home.HomeBackgrounds.OrderBy(background => background.HomeBackgroundCode))
            yield return $"background {background.Master.Name}";

        foreach (var line in Progress(game))
            yield return line;
    }

    /// <summary>
    /// Continues Lines with what a player has reached: quests, boxes, missions, passes, towers and
    /// journeys.
    /// </summary>
    static IEnumerable<string> Progress(TestGame game)
    {
        foreach (var quest in game.Get<QuestModel>().Quests.OrderBy(quest => quest.QuestCode))
            yield return Line("quest", quest);
        foreach (var achievement in game.Get<QuestGroupAchievementModel>().QuestGroupAchievements.OrderBy(a => a.QuestGroupCode))
            yield return Line("boxes of a chapter", achievement);
        foreach (var reward in game.Get<QuestStageRewardModel>().QuestStageRewards.OrderBy(reward => reward.QuestStageRewardCode))
            yield return Line("box of a stage", reward);
        // The client may or may not know missions without progress.
        foreach (var mission in game.Get<MissionModel>().Missions.OrderBy(mission => mission.MissionCode))
            if (mission is { KindAmount: > 0 } or { Cleared: true } or { Expired: true })
                yield return Line($"mission {mission.MissionMaster?.Name}", mission);
        foreach (var pass in game.Get<BattlePassModel>().BattlePasses)
            yield return Line($"pass {pass.BattlePassMaster?.Title}", pass);
        // The reward ahead is part of the heading, so a tower whose level moved on while its next
        // reward didn't shows up as a difference.
        foreach (var tower in game.Get<TowerModel>().Towers)
            yield return Line($"tower {tower.Master?.Name}, {tower.RewardPickUpMaster?.ItemCode} ahead", tower);
        foreach (var journey in game.Get<JourneyModel>().Journeys.OrderBy(journey => journey.Id))
            yield return Line($"journey {journey.Master?.Title}", journey);
        // The codes are sorted, so it doesn't matter which journey a unit is on. The line is
        // written even if nobody is away.
        yield return $"away: {string.Join(", ", game.Get<JourneyModel>().GetUsedUnitCodes().Order())}";
    }

    /// <summary>
    /// Whatever RecordJson writes of a record takes part in the comparison, so a property added to
    /// its output is checked without a change here.
    /// </summary>
    static string Line(string what, object record) => $"{what}: {RecordJson.Write(record)}";
}
