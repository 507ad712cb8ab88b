namespace Tarvo.Data.DTO;

/// <summary>What a skip of one stage will give; an unknown stage gives nothing.</summary>
public sealed class AllOutBattleSkipDTO(AllOutBattleDTO allOutBattleDTO, string allOutBattleQuestCode, int skipCount)
{
    public AllOutBattleDTO AllOutBattleDTO { get; } = allOutBattleDTO;
    public int SkipCount { get; } = skipCount;
    public long Score { get; } =
        allOutBattleDTO.QuestInfos.FirstOrDefault(info => info.AllOutBattleQuestCode == allOutBattleQuestCode)?.MaxDailyScore ?? 0;
}
