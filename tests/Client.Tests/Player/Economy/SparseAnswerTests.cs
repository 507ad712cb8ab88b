/*
 * Checks what the models do when an answer leaves records out. Lists and totals that are missing
 * keep their earlier values, a profile that was asked for and is missing counts as a connection
 * error, and a profile that arrives without decorations has none. Each test fills a model, sets a
 * sparse answer and compares the model after the call.
 */
using Tarvo.Model;

namespace Tarvo.Client.Tests.Player;

/// <summary>A record that an answer omits isn't an empty one.</summary>
public sealed class SparseAnswerTests : ProgressTest
{
    const string Nothing = """{"user_data":{},"reward":{}}""";

    [Fact]
    public void Records_that_an_answer_omits_stay()
    {
        var (missions, presents, perks) = (Get<MissionModel>(), Get<PresentBoxModel>(), Get<PerkGrantModel>());
        // Each model starts with something that differs from its empty state, so a reset to
        // defaults would show as a 0 in the final comparison.
        missions.SetMissionsAtLogin([new() { MissionCode = "M1" }]);
        presents.UpdateData(new() { TotalCount = 3 });
        perks.UpdatePerkUnitData([new() { UnitId = 7 }]);
        foreach (var path in (string[])["missions", "presents/receive_all", "perk/reset"])
            Server.Answers[path] = Nothing;

        Call(missions.GetMissions(false));
        Call(presents.ReceiveAll(true, ""));
        Call(perks.PerkReset(7));

        Assert.Equal((1, 3, 1), (missions.Missions.Count, presents.TotalCount, perks.PerkPartyUnits.Count));
    }

    [Fact]
    public void A_missing_profile_is_a_failure()
    {
        Server.Answers["players/profiles"] = Nothing;
        Assert.Throws<ConnectionErrorException>(() => Call(Get<ProfileModel>().GetProfile("100008")));
        // The failure must not leave a blank card behind as the other player's profile.
        Assert.Null(Get<ProfileModel>().OtherProfile);
    }

    [Fact]
    public void A_card_without_decorations_is_saved_like_any_other()
    {
        var profile = Get<ProfileModel>();
        // One decoration is present beforehand. The profile itself is in the answer, so here the
        // missing list does mean an empty one, and the count falls from 1 to 0.
        profile.UpdateProfile(new() { ProfileDecorations = [new()] });
        Server.Answers["players/profiles/update_decorations"] = """{"user_data":{"profile":{"profile_background_code":"sea"}}}""";
        Call(profile.UpdateDecorations("sea", []));
        Assert.Equal(("sea", 0), (profile.Profile.ProfileBackgroundCode, profile.Profile.ProfileDecorations.Count));
    }
}
