using Mirel.MVRP;
using static Tarvo.Data.Enum.Shared.SceneHelpEnum;

namespace Tarvo.Shared;

/// <summary>Finds the help page for a screen.</summary>
public static class HelpPages
{
    /// <summary>The main story uses the screen's own page. Past events and all other quests have separate ones.</summary>
    public static string OfQuests(SceneCodes screen, QuestEnum.CATEGORY? category) =>
        category switch
        {
            null or QuestEnum.CATEGORY.Main or QuestEnum.CATEGORY.SecondaryMain => screen.ToString(),
            QuestEnum.CATEGORY.Recollection => "RecollectionQuest",
            _ => "CampaignMap",
        };

    public static string OfParty(QuestMaster? quest) =>
        quest is { IsAllOutBattle: true } ? nameof(SceneCodes.AllOutBattleChallenge) : nameof(SceneCodes.PartyEdit);

    /// <summary>Returns the query to append to the address of the help page.</summary>
    public static string QueryOf(string sceneCode)
    {
        var plan = System.Enum.TryParse<SceneCodes>(sceneCode, out var code) ? ScreenCatalog.Current.PlanOf(code) : null;
        var name = plan?.HelpName ?? sceneCode;
        return QueryOf(System.Enum.GetValues<TYPE>().FirstOrDefault(type => type.GetValue<string>("SCENE_CODE") == name));
    }

    public static string QueryOf(TYPE type) =>
        $"?{(type.GetValue<int>("IS_CATEGORY") == 1 ? "category" : "help")}={type.GetValue<string>("ID")}";
}
