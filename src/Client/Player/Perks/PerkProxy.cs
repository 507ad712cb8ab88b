/*
 * Carries the perk operations of PerkGrantModel to the server, with all addresses built from one
 * base path. The two reads use GetJson directly, while the changes go through Post and so share
 * one response type. That lets PerkGrantModel merge the results of levelling, drawing, confirming
 * and resetting in a single method.
 */
namespace Tarvo.Model;

/// <summary>The server's calls for perks.</summary>
public sealed class PerkProxy(BaseModel caller) : BaseProxy(caller)
{
    const string Path = "/api/v2/perk";

    public Task<PerkDTO> GetPerkDTO() => GetJson<PerkDTO>(Path + "/perk_tables").OrThrow();

    public Task<PerkGrantPartyResponseDTO> GetPerkGrantDTO() => GetJson<PerkGrantPartyResponseDTO>(Path).OrThrow();

    /// <summary>
    /// The empty call name posts to the base path itself, the one GetPerkGrantDTO reads. The body
    /// holds the bare slot list, not the object around it.
    /// </summary>
    public Task<PerkGrantPartyResponseDTO> SetPerkGrantUnit(PerkGrantPartyDTO perkGrantData) =>
        Post("", new() { ["perk_party"] = perkGrantData.PerkGrantUnits });

    /// <param name="itemCode">An item that gives perk points.</param>
    public Task<PerkGrantPartyResponseDTO> PerkLevelUp(long unitId, string itemCode, int count) =>
        Post(
            "/use_perk_point_item",
            new()
            {
                ["unit_id"] = unitId,
                ["item_code"] = itemCode,
                ["count"] = count,
            }
        );

    /// <param name="itemCode">An item that represents a table of perks.</param>
    public Task<PerkGrantPartyResponseDTO> PerkRandomPick(string itemCode, long unitId, int level) =>
        Post(
            "/random_pick",
            new()
            {
                ["item_code"] = itemCode,
                ["unit_id"] = unitId,
                ["level"] = level,
            }
        );

    public Task<PerkGrantPartyResponseDTO> PerkRepick(long unitId, int level) =>
        Post("/repick", new() { ["unit_id"] = unitId, ["level"] = level });

    public Task<PerkGrantPartyResponseDTO> PerkConfirm(long unitID, int level, string passiveAbilityCode) =>
        Post(
            "/confirm",
            new()
            {
                ["unit_id"] = unitID,
                ["level"] = level,
                ["passive_ability_code"] = passiveAbilityCode,
            }
        );

    public Task<PerkGrantPartyResponseDTO> PerkReset(long unitId) => Post("/reset", new() { ["unit_id"] = unitId });

    /// <summary>
    /// Joins call to Path unchanged, so it must be empty or start with a slash: "/repick" becomes
    /// "/api/v2/perk/repick".
    /// </summary>
    Task<PerkGrantPartyResponseDTO> Post(string call, Param param) => PostJson<PerkGrantPartyResponseDTO>(Path + call, param).OrThrow();
}
