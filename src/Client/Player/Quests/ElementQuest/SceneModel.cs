namespace Tarvo.Model.ElementQuest;

/// <summary>The category of material quests that the player is in, and the selected group.</summary>
public sealed class SceneModel : BaseModel
{
    public QuestCategoryMaster? CategoryMaster { get; private set; }
    public string SelectGroupCode { get; private set; } = "";

    /// <summary>The group of the last quest cleared, with which the list opens when the player returns.</summary>
    public string FirstOpenGroupCode { get; private set; } = "";

    public void Initialize(QuestCategoryMaster categoryMaster) => CategoryMaster = categoryMaster;

    public void SetGroupCode(string code) => SelectGroupCode = code;

    public void SetFirstOpenGroupCode(string code) => FirstOpenGroupCode = code;
}
