/*
 * Checks that edits to the profile, emblem, home screen and total power reach the saved state only
 * after an answer from the server. A path without an entry in Server.Answers acts as a failed
 * request, so most tests call once without an answer, compare the state, add the answer and call
 * again. The models come from one game per test, which lets a change made through one model be
 * read through another.
 */
using Tarvo.Model;

namespace Tarvo.Client.Tests.Player;

/// <summary>The profile card and the home screen change only once the server agrees.</summary>
public sealed class CardTests : ProgressTest
{
    [Fact]
    public void A_name_changes_only_once_the_server_agrees()
    {
        var profile = Get<ProfileModel>();
        Assert.Throws<ConnectionErrorException>(() => Call(profile.UpdateName("ミツ")));
        // The name is held by two models, and a failed request must leave both as they were.
        Assert.Equal(("", ""), (profile.Profile.PlayerName, Get<PlayerDataModel>().Player.Name));

        Server.Answers["players/profiles/update_name"] = """{"updated_missions":[{"mission_code":"M1","kind_amount":1}]}""";
        // The counter starts after the failed attempt, so the single notification expected below
        // belongs to the successful one.
        var told = Count(profile.UpdateProfileCommand);
        Call(profile.UpdateName("ミツ"));

        Assert.Equal(("ミツ", "ミツ"), (profile.Profile.PlayerName, Get<PlayerDataModel>().Player.Name));
        Assert.Equal(1, told());
        // Missions that come along with the answer are merged too, although the request was about
        // the name.
        Assert.Equal("M1", Assert.Single(Get<MissionModel>().Missions).MissionCode);
    }

    [Fact]
    public void An_emblem_changes_only_once_the_server_has_it()
    {
        var profile = Get<ProfileModel>();
        // The arguments are the points, the current emblem and the one that is waiting. Success
        // moves the waiting code to the current one and empties it; the points stay at 30 because
        // the answer says nothing of them.
        profile.SetEmblem(30, "old", "new");
        Assert.Throws<ConnectionErrorException>(() => Call(profile.UpdateEmblem("new")));
        Assert.Equal(("old", "new"), (profile.Profile.EmblemCode, profile.Profile.NextEmblemCode));

        Server.Answers["players/emblem"] = """{"user_data":{}}""";
        Call(profile.UpdateEmblem("new"));
        Assert.Equal(("new", "", 30), (profile.Profile.EmblemCode, profile.Profile.NextEmblemCode, profile.Profile.EmblemPoint));
    }

    [Fact]
    public void Another_players_card_doesnt_become_the_players_own()
    {
        var profile = Get<ProfileModel>();
        // The display id decides where an answer goes: 100007 is the player's own card, and any
        // other id fills OtherProfile and leaves the player's titles alone.
        Get<PlayerDataModel>().Player.DisplayId = "100007";
        profile.SetEmblem(30, "mine", "");
        Server.Answers["players/profiles"] =
            """{"user_data":{"profile":{"display_id":"100008","player_name":"カラ"},"titles":[{"title_code":"t"}]}}""";
        Call(profile.GetProfile("100008"));
        Assert.Equal(("カラ", ""), (profile.OtherProfile!.PlayerName, profile.Profile.PlayerName));
        Assert.Empty(profile.Titles);

        Server.Answers["players/profiles"] =
            """{"user_data":{"profile":{"display_id":"100007","player_name":"ミツ"},"titles":[{"title_code":"t"}]}}""";
        Call(profile.GetProfile("100007"));
        // The answer has no emblem, so the one set before must survive the merge with the new
        // name.
        Assert.Equal(("ミツ", "mine", 30), (profile.Profile.PlayerName, profile.Profile.EmblemCode, profile.Profile.EmblemPoint));
        Assert.Equal(1, profile.TitleInventoryCount);
    }

    [Fact]
    public void A_refused_home_screen_is_kept_beside_the_saved_one()
    {
        var home = Get<HomeModel>();
        home.SetHomeSetting(new() { HomeBackgroundCode = "sea" });
        home.SetHomeSeals([new() { Index = 0, SealCode = "A" }, new() { Index = 1, SealCode = "B" }]);
        home.SetSealMasters();
        home.SetSelectedSeal(home.HomeSeals[0]);
        // Seal B already lies in the other slot, so choosing it for the first slot swaps the two:
        // the reserved codes become B, A while the saved ones stay A, B.
        home.SetSealCodeToHomeSeal("B");
        home.HomeSetting.SetReservedHomeBackgroundCode("hill");

        // Both saves fail here. The reserved values must outlast that, since the second attempt
        // below sends them without choosing anything again.
        Assert.Throws<ConnectionErrorException>(() => Call(home.SaveSealSetting()));
        Assert.Throws<ConnectionErrorException>(() => Call(home.SaveBackground()));
        Assert.Equal(["A", "B"], home.HomeSeals.Select(seal => seal.SealCode));
        Assert.Equal(["B", "A"], home.HomeSeals.Select(seal => seal.ReservedSealCode));
        Assert.Equal(("sea", "hill"), (home.HomeSetting.HomeBackgroundCode, home.HomeSetting.ReservedHomeBackgroundCode));

        Server.Answers["homes/update_seals"] = Server.Answers["homes/update_bg"] = """{"user_data":{}}""";
        Call(home.SaveSealSetting());
        Call(home.SaveBackground());
        Assert.Equal(["B", "A"], home.HomeSeals.Select(seal => seal.SealCode));
        Assert.Equal("hill", home.HomeSetting.HomeBackgroundCode);

        // A reset after the save has to keep B, A. Were the saved order still the old one, going
        // back to it would show here as A, B.
        home.ResetSeal();
        Assert.Equal(["B", "A"], home.HomeSeals.Select(seal => seal.ReservedSealCode));
    }

    [Fact]
    public void A_failed_report_of_power_is_repeated()
    {
        Get<PlayerModel>().SetTotalPower(5);
        // Unlike the saves above, a failed report doesn't throw. It is sent again by the second
        // call, which is answered, and the third call has nothing new to tell, which makes two
        // requests.
        Call(Get<PlayerModel>().UpdateTotalPower());
        Server.Answers["players/update_total_power"] = "{}";
        Call(Get<PlayerModel>().UpdateTotalPower());
        Call(Get<PlayerModel>().UpdateTotalPower());

        Assert.Equal(2, Server.Requests.Count);
    }
}
