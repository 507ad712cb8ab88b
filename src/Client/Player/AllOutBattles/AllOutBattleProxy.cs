/*
 * Wraps the requests under one base path, which differ in how a failure reaches the caller.
 * Loading, choosing a difficulty and giving up end in OrThrow, while the skip and the background
 * load end in OrNothing and can give null.
 */
namespace Tarvo.Model;

/// <summary>The server's calls for all-out battles. Each returns the player's complete state.</summary>
public sealed class AllOutBattleProxy(BaseModel caller) : BaseProxy(caller)
{
    const string Path = "/api/v2/all_out_battles";

    public Task<AllOutBattleDTO> GetAllOutBattle(string allOutBattleCode) =>
        GetJson<AllOutBattleDTO>(Path, new() { ["all_out_battle_code"] = allOutBattleCode }).OrThrow();

    public async Task<AllOutBattleDTO?> TryGetAllOutBattle(string allOutBattleCode)
    {
        try
        {
            // The await has to stay inside the try: if the task itself were returned, its
            // exception would bypass the catch below.
            return await GetInBackground<AllOutBattleDTO>(Path, new() { ["all_out_battle_code"] = allOutBattleCode }).OrNothing();
        }
        catch (ConnectionErrorException)
        {
            // An unreadable response is treated like a failed call.
            return null;
        }
    }

    public Task<AllOutBattleDTO> SelectDifficulty(string allOutBattleQuestCode, bool mock) =>
        PostJson<AllOutBattleDTO>(
                Path + "/select_difficulty",
                new() { ["all_out_battle_quest_code"] = allOutBattleQuestCode, ["mock"] = mock }
            )
            .OrThrow();

    public Task<AllOutBattleDTO> GiveUP() => PostJson<AllOutBattleDTO>(Path + "/surrender").OrThrow();

    /// <summary>
    /// AllOutBattleModel.MaxScoreSkip takes null as a refusal and then keeps its current battle.
    /// </summary>
    public Task<AllOutBattleDTO?> MaxScoreSkip(string allOutBattleQuestCode, int skipCount) =>
        PostJson<AllOutBattleDTO>(Path + "/skip", new() { ["all_out_battle_quest_code"] = allOutBattleQuestCode, ["count"] = skipCount })
            .OrNothing("Connection Error! AllOutBattleProxy.MaxScoreSkip");
}
