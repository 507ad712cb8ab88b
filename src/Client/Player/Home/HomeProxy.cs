/*
 * Posts the tried-out seals or background to the server and returns its answer, which HomeModel
 * merges. A refusal surfaces as an exception, so callers change their saved state only after the
 * await.
 */
namespace Tarvo.Model;

/// <summary>The server's calls for the look of the home screen. They send the player's unsaved changes.</summary>
public sealed class HomeProxy(BaseModel caller) : BaseProxy(caller)
{
    /// <summary>
    /// Sends all given slots, changed or not, with their reserved seal and position. An empty seal
    /// code stands for an empty slot.
    /// </summary>
    public Task<HomeSettingDTOs> UpdateSeals(IReadOnlyList<HomeSealDTO> homeSeals, bool isRandom) =>
        PostJson<HomeSettingDTOs>(
                "/api/v2/homes/update_seals",
                new()
                {
                    ["is_random_seal"] = Flag(isRandom),
                    ["home_seals"] = homeSeals.Select(seal => new Param
                    {
                        ["index"] = seal.Index,
                        ["seal_code"] = seal.ReservedSealCode,
                        ["x_pos"] = seal.ReservedPosition.X,
                        ["y_pos"] = seal.ReservedPosition.Y,
                    }),
                }
            )
            .OrThrow();

    /// <summary>
    /// Takes the seal switch as well, so pass the saved one unless a change to it should go along.
    /// </summary>
    public Task<HomeSettingDTOs> UpdateBG(string homeBackgroundCode, bool isRandom) =>
        PostJson<HomeSettingDTOs>(
                "/api/v2/homes/update_bg",
                new() { ["home_background_code"] = homeBackgroundCode, ["is_random_seal"] = Flag(isRandom) }
            )
            .OrThrow();

    static string Flag(bool isRandom) => isRandom ? "1" : "0";
}
