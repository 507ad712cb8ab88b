namespace Tarvo.Model;

/// <summary>The player's state in the all-out battle that was opened last. The server keeps the score.</summary>
public sealed class AllOutBattleModel : BaseModel
{
    [Inject]
    readonly ContentsPointModel _contentsPointModel;

    [Inject]
    readonly UnitModel _unitModel;

    readonly Signal _onEndSkip = new();

    public AllOutBattleDTO? GetCurrentAllOutBattle { get; private set; }

    /// <summary>The score that the screen counts up from. Only <see cref="UpdateCurrentScore"/> changes it.</summary>
    public long CurrentTotalScore { get; private set; }
    public Observable<Unit> OnEndSkipObservable => _onEndSkip;

    /// <summary>Whether no unit is left to fight: each can fight only once per challenge.</summary>
    public bool IsNobodyLeft =>
        GetCurrentAllOutBattle?.UsedParties is { } used
        && _unitModel.Units.All(unit => used.Any(party => party.UsedUnitIDs.Contains(unit.Id)));

    /// <param name="reset">Whether this battle's points replace all others.</param>
    public async Task<AllOutBattleDTO> GetAllOutBattle(string allOutBattleCode, bool reset) =>
        Take(await new AllOutBattleProxy(this).GetAllOutBattle(allOutBattleCode), reset);

    /// <summary>Loads the battle for the badges only. If that fails, nothing changes, and the player isn't told.</summary>
    public async Task TryGetAllOutBattle(string allOutBattleCode)
    {
        if (await new AllOutBattleProxy(this).TryGetAllOutBattle(allOutBattleCode) is { } battle)
            Take(battle, reset: false);
    }

    /// <param name="mock">Whether the battle is only for practice.</param>
    public async Task<AllOutBattleDTO> SelectDifficulty(string allOutBattleQuestCode, bool mock) =>
        GetCurrentAllOutBattle = await new AllOutBattleProxy(this).SelectDifficulty(allOutBattleQuestCode, mock);

    public async Task<AllOutBattleDTO> GiveUP() => Take(await new AllOutBattleProxy(this).GiveUP(), false);

    /// <summary>Scores the day's best result again without a battle.</summary>
    /// <returns>Null if the server refused. The player has been told why.</returns>
    public async Task<AllOutBattleDTO?> MaxScoreSkip(string allOutBattleQuestCode, int skipCount)
    {
        if (await new AllOutBattleProxy(this).MaxScoreSkip(allOutBattleQuestCode, skipCount) is not { } battle)
            return null;
        Take(battle, false);
        _onEndSkip.Send();
        return battle;
    }

    public void UpdateAllOutBattle(AllOutBattleDTO allOutBattle) => Take(allOutBattle, false);

    public void UpdateCurrentScore() => CurrentTotalScore = GetCurrentAllOutBattle?.Score ?? 0;

    /// <summary>The parties that have fought, whose units and seals can't be used again.</summary>
    public IReadOnlyList<AllOutBattlePartyDTO> GetAllOutBattlePartyDTO(long id) =>
        [.. (GetCurrentAllOutBattle?.UsedParties ?? []).Where(party => party.AllOutBattleID == id)];

    AllOutBattleDTO Take(AllOutBattleDTO battle, bool reset)
    {
        GetCurrentAllOutBattle = battle;
        _contentsPointModel.SetContentsPoints(battle.ContentsPoints, reset);
        _contentsPointModel.SetContentsPointRewards(battle.ContentsPointRewards, reset);
        return battle;
    }
}
