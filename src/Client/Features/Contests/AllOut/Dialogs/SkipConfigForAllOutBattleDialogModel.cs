/*
 * Carries the choice between the screen that opens the skip dialog and the dialog itself. SetData
 * must come before the dialog opens, since the limit and the score are worked out from what it
 * stores; the dialog then writes the player's choice to SkipCount.
 */
using Mirel.MVRP.Model;

namespace Tarvo.Model;

/// <summary>The number of challenges to skip for the day's best score.</summary>
public sealed class SkipConfigForAllOutBattleDialogModel : DialogModel
{
    AllOutBattleSettingMaster _setting = new();
    AllOutBattleDTO _battle = new();
    string _allOutBattleQuestCode = "";

    public override ObjectTemplate? DialogPrefab { get; set; } =
        ObjectTemplate.Of<Presenter.AllOutBattleChallenge.SkipConfigForAllOutBattleDialogPresenter>();

    public QuestMaster? QuestMaster { get; private set; }
    public int SkipCount { get; set; }

    public void SetData(
        QuestMaster questMaster,
        AllOutBattleSettingMaster allOutBattleSettingMaster,
        AllOutBattleDTO allOutBattleDto,
        string allOutBattleQuestCode
    )
    {
        (QuestMaster, _allOutBattleQuestCode) = (questMaster, allOutBattleQuestCode);
        (_setting, _battle) = (allOutBattleSettingMaster, allOutBattleDto);
        // Starts again from one, so a count chosen in an earlier dialog does not carry over.
        SkipCount = 1;
    }

    /// <summary>The challenges that are left today.</summary>
    public int GetMaxSkipCount() => _setting.DailyChallengeCount - _battle.DailyChallengeCount;

    /// <summary>
    /// Looks up the entry by the all-out battle quest code, and gives 0 if the battle has none for
    /// it.
    /// </summary>
    public long GetMaxScore() =>
        _battle.QuestInfos.FirstOrDefault(info => info.AllOutBattleQuestCode == _allOutBattleQuestCode)?.MaxDailyScore ?? 0;
}
