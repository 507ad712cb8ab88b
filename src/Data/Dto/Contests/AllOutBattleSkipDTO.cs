namespace Tarvo.Data.DTO;

/// <summary>A skip of a stage, with the score that it gives; 0 for an unknown stage.</summary>
public sealed class AllOutBattleSkipDTO(AllOutBattleDTO allOutBattleDTO, string allOutBattleQuestCode, int skipCount)
{
    public AllOutBattleDTO AllOutBattleDTO { get; } = allOutBattleDTO;
    public int SkipCount { get; } = skipCount;
    public long Score { get; } =
        allOutBattleDTO.QuestInfos.FirstOrDefault(info => info.AllOutBattleQuestCode == allOutBattleQuestCode)?.MaxDailyScore ?? 0;
}
