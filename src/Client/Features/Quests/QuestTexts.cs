using Tarvo.Model.Master;

namespace Tarvo.Shared;

/// <summary>The messages for quests that can't be entered, shared by all quest screens.</summary>
static class QuestTexts
{
    public const string PeriodIsOver = "開催期間が終了しました";
    public const string TriesAreOver = "このクエストは上限回数までクリアしています。";

    /// <summary>For an unknown code, only names the quest before.</summary>
    public static string OpensAfter(QuestMasterModel masters, string questCode)
    {
        var quest = masters.GetQuestMaster(questCode);
        return $"{NameOf(masters, quest)}をクリアで解放";
    }

    /// <summary>The same with the name of the category, for screens outside the quest's own map.</summary>
    public static string OpensAfterWithCategory(QuestMasterModel masters, string questCode)
    {
        var quest = masters.GetQuestMaster(questCode);
        var (category, title) = (masters.GetQuestCategoryMasterByGroupCode(quest?.QuestGroupCode)?.Title ?? "", quest?.Title ?? "");
        // Some quests already have it in their own name.
        return $"{(title.StartsWith(category, StringComparison.Ordinal) ? title : category + title)}をクリアで解放";
    }

    public static string NameOf(QuestMasterModel masters, QuestMaster? quest) =>
        quest is null ? "前のクエスト" : $"{masters.GetQuestGroupMaster(quest.QuestGroupCode)?.Title}/{quest.Title}";

    public static string OpensAt(DateTime time) => $"{time:yyyy'/'MM'/'dd HH':'mm} に解放";

    public static SimpleMessageDialogData Reread(string what) =>
        new()
        {
            TitleText = "確認",
            MessageText = $"{what}をもう一度見ますか？",
            Buttons = ButtonMode.BUNDLE_YES_NO,
            YesButtonLabel = "再生する",
            NoButtonLabel = "戻る",
        };

    public static SimpleMessageDialogData PlayStoryAgain(QuestMasterModel masters, QuestMaster quest) =>
        new()
        {
            TitleText = NameOf(masters, quest),
            MessageText = "このストーリーを再生しますか？",
            Buttons = ButtonMode.BUNDLE_YES_NO,
            YesButtonLabel = "再生する",
            NoButtonLabel = "戻る",
        };
}
