namespace Tarvo.Model.ElementQuest;

/// <summary>Which group of a category of material quests the player is at.</summary>
public sealed class SceneModel : BaseModel
{
    public QuestCategoryMaster? CategoryMaster { get; private set; }
    public string SelectGroupCode { get; private set; } = "";

    /// <summary>The group of the quest that was won last; the list opens with it when the player comes back.</summary>
    public string FirstOpenGroupCode { get; private set; } = "";

    public void Initialize(QuestCategoryMaster categoryMaster) => CategoryMaster = categoryMaster;

    public void SetGroupCode(string code) => SelectGroupCode = code;

    public void SetFirstOpenGroupCode(string code) => FirstOpenGroupCode = code;
}
