/*
 * Sends the requests under the players path and unwraps their answers. The profile edits, apart
 * from UpdateDecorations, run through Update, which turns a field name into the end of the path
 * and returns the changed missions; Favorite serves those whose single parameter has the same name
 * as the path's ending. A call that ends in OrThrow raises an exception on failure, while one that
 * ends in OrNothing yields null, so callers have to check for it.
 */
using System.Globalization;

namespace Tarvo.Model;

/// <summary>The server's calls for the player and the profile card.</summary>
public sealed class PlayerProxy(BaseModel caller) : BaseProxy(caller)
{
    const string Path = "/api/v2/players";
    const string Profiles = Path + "/profiles";

    /// <summary>Creates a player for this device. The loading overlay stays open for the steps that follow.</summary>
    public async Task<LoginDTO> CreatePlayer(string playerName)
    {
        var answer = await PostJson<LoginDTO>(
                Path,
                new() { ["player_name"] = playerName, ["os_type"] = Caller.ClientConfig.OSType },
                cancelAutoHideLoadingFlag: true
            )
            .OrThrow();
        // Runs only once OrThrow has let an answer through, so a failed creation leaves the stored
        // ids as they were.
        Caller.LoginId.SetupUUID(Caller.LoginId.UUID);
        Caller.ServerConfig.ClientId = answer.ClientId;
        return answer;
    }

    public Task FinishTutorial() => NonResultPostJson(Path + "/finish_tutorial").OrThrow();

    public Task<EnterHomeDTO> EnterHome(string mission_category_code) =>
        GetJson<EnterHomeDTO>(Path + "/enter_home", new() { ["mission_category_code"] = mission_category_code }).OrThrow();

    /// <returns>Whether the call succeeded.</returns>
    public async Task<bool> UpdateTotalPower()
    {
        const string path = Path + "/update_total_power";
        // A failed call gives null and so false. PlayerModel then keeps its old total, finds the
        // same difference next time and reports again.
        return await Report(path).OrNothing(path + " Connection Error!") is not null;
    }

    public Task<JwtTokenDTO?> GetJwtToken() => GetJson<JwtTokenDTO>(Path + "/jwt_token").OrNothing("Connection Error!");

    public Task<ProfileModelDTO> GetProfiles(string displayId) =>
        GetJson<ProfileModelDTO>(Profiles, new() { ["display_id"] = displayId }).OrThrow();

    public Task<IReadOnlyList<MissionDTO>> UpdateTitle(string code) => Favorite("favorite_title_code", code);

    public Task<IReadOnlyList<MissionDTO>> UpdateIconFrame(string code) => Favorite("favorite_icon_frame_code", code);

    /// <summary>
    /// Needs two parameters and so bypasses Favorite. The variation travels as the enum's number,
    /// written in the invariant culture so that the device's language can't change its form.
    /// </summary>
    public Task<IReadOnlyList<MissionDTO>> UpdateUnit(string code, UnitEnum.VARIATION unitVariation) =>
        Update(
            "favorite_unit_code",
            new()
            {
                ["favorite_unit_code"] = code,
                ["favorite_unit_variation"] = ((int)unitVariation).ToString(CultureInfo.InvariantCulture),
            }
        );

    public Task UpdateSeal(string code) => Favorite("favorite_seal_code", code);

    public Task<IReadOnlyList<MissionDTO>> UpdateComment(string comment) => Update("comment", new() { ["comment"] = comment });

    /// <summary>
    /// The path ends in "name" but the parameter is "player_name", which rules out Favorite.
    /// </summary>
    public Task<IReadOnlyList<MissionDTO>> UpdateName(string name) => Update("name", new() { ["player_name"] = name });

    public Task<UpdateProfileSealsDTO?> UpdateDecorations(string profileBackGroundCode, IReadOnlyList<ProfileDecorationDTO> decorations) =>
        PostJson<UpdateProfileSealsDTO>(
                Profiles + "/update_decorations",
                new() { ["profile_background_code"] = profileBackGroundCode, ["profile_decorations"] = decorations }
            )
            .OrNothing("UpdateDecorations Failed. {0}");

    public Task UpdateEmblem(string nextCode) =>
        PostJson<UpdateEmblemDTO>(Path + "/emblem", new() { ["emblem_code"] = nextCode }).OrThrow();

    /// <summary>
    /// With "favorite_title_code", for instance, it posts to
    /// /api/v2/players/profiles/update_favorite_title_code and sends the code under that same key.
    /// </summary>
    Task<IReadOnlyList<MissionDTO>> Favorite(string what, string code) => Update(what, new() { [what] = code });

    /// <returns>The missions whose progress has changed.</returns>
    async Task<IReadOnlyList<MissionDTO>> Update(string what, Param param) =>
        (await PostJson<EnterHomeDTO>($"{Profiles}/update_{what}", param).OrThrow()).UpdatedMissions;
}
