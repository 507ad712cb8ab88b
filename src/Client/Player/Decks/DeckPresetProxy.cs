/*
 * Sends the requests that list, create, change, delete and auto-fill saved seal decks, and unwraps
 * each response to the list inside it. The calls that alter saved decks share Change, which posts
 * below the common base path. DeckModel keeps the first deck returned by a create or update as the
 * saved one, and ignores the list returned by a delete.
 */
namespace Tarvo.Model;

/// <summary>The server's calls for saved seal decks.</summary>
public sealed class DeckPresetProxy(BaseModel caller) : BaseProxy(caller)
{
    const string Path = "/api/v2/deck_presets";

    public async Task<IReadOnlyList<PartyDeckPresetDTO>> GetPartyDeckPresets() =>
        (await GetJson<PartyDeckPresetDTOs>(Path).OrThrow()).DeckPresets;

    /// <summary>
    /// The empty suffix posts to the base path itself, which GetPartyDeckPresets reads with a GET.
    /// </summary>
    public Task<IReadOnlyList<PartyDeckPresetDTO>> CreateDeck(IReadOnlyList<PartyDeckSealDTO> seals) =>
        Change("", new() { ["decks"] = seals });

    public Task<IReadOnlyList<PartyDeckPresetDTO>> UpdateDeck(long presetId, IReadOnlyList<PartyDeckSealDTO> seals) =>
        Change("/update_deck", new() { ["preset_id"] = presetId, ["decks"] = seals });

    public Task<IReadOnlyList<PartyDeckPresetDTO>> UpdateDeckName(long presetId, string name) =>
        Change("/update_deck_name", new() { ["preset_id"] = presetId, ["name"] = name });

    public Task<IReadOnlyList<PartyDeckPresetDTO>> DeleteDeckPreset(long presetId) =>
        Change("/delete_deck", new() { ["preset_id"] = presetId });

    /// <summary>Returns a proposal, which the server doesn't save.</summary>
    public async Task<IReadOnlyList<PartyDeckSealDTO>> AutoSelect(int kind, IReadOnlyList<PartyDeckSealDTO> seals, string? questCode) =>
        (
            await PostJson<PartyDeckPresetDTO>(
                    Path + "/auto_select",
                    new()
                    {
                        ["kind"] = kind,
                        ["current_deck"] = seals,
                        ["quest_code"] = questCode,
                    }
                )
                .OrThrow()
        ).PartySeals;

    /// <summary>
    /// Joins call to Path as it stands, so a suffix must bring its own leading slash.
    /// </summary>
    async Task<IReadOnlyList<PartyDeckPresetDTO>> Change(string call, Param param) =>
        (await PostJson<PartyDeckPresetDTOs>(Path + call, param).OrThrow()).DeckPresets;
}
