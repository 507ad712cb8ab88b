using Tarvo.Model.Master;
using Tarvo.Model.Shared;

namespace Tarvo.Model;

/// <summary>
/// The models for everything on a quest map. Maps of events and of EX bosses have their own subclass, which also says what is different
/// there.
/// </summary>
public class MainQuestMapModels
{
    [Inject]
    public QuestMasterModel QuestMasterModel { get; private set; }

    [Inject]
    public ItemMasterModel ItemMasterModel { get; private set; }

    [Inject]
    public SealMasterModel SealMasterModel { get; private set; }

    [Inject]
    public QuestModel QuestModel { get; private set; }

    [Inject]
    public SealModel SealModel { get; private set; }

    [Inject]
    public QuestDetailDialogModel DialogModel { get; private set; }

    [Inject]
    public QuestLastSelectModel LastSelectModel { get; private set; }

    [Inject]
    public MainQuest.SceneModel MainQuestSceneModel { get; private set; }

    [Inject]
    public StoryModel StoryModel { get; private set; }

    [Inject]
    public StoryMasterModel StoryMasterModel { get; private set; }

    [Inject]
    public PartyEdit.SceneModel PartyEditSceneModel { get; private set; }

    [Inject]
    public CollectionBookModel CollectionBookModel { get; private set; }

    [Inject]
    public ItemModel ItemModel { get; private set; }

    [Inject]
    public Purse Purse { get; private set; }

    [Inject]
    public SkipAnimationDialogModel SkipAnimationDialogModel { get; private set; }

    [Inject]
    public SharedSceneModel SharedSceneModel { get; private set; }

    [Inject]
    public QuestGroupDialogModel QuestGroupDialogModel { get; private set; }

    // --- what kind of map it is

    public virtual bool IsEvent => false;
    public virtual bool IsEXBoss => false;

    /// <summary>Whether it is an event with a story on a path of its own.</summary>
    public virtual bool IsAdventure => false;

    /// <summary>Whether it is an event with its quests on a map, like those of a chapter.</summary>
    public virtual bool HasQuestMap => false;

    /// <summary>Whether the event can still be viewed, but no longer played.</summary>
    public virtual bool IsOver => false;

    /// <summary>Whether the player's figure goes to the tapped quest.</summary>
    public virtual bool FollowsSelection => true;

    /// <summary>The figure of the map's event; empty for none.</summary>
    public virtual string EventSDAssetName => "";

    public virtual void OnSelectQuest(QuestMaster quest) { }

    public bool IsCleared(string questCode) => QuestModel.IsCleared(questCode);
}
