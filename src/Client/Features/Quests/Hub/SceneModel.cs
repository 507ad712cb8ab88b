namespace Tarvo.Model.QuestList;

/// <summary>What the quest hub does as soon as it has opened.</summary>
public sealed class SceneModel : BaseModel
{
    public enum TransitionActionEnum
    {
        None = 0,
        MainQuest = 1,
    }

    [Inject]
    readonly QuestModel _questModel;

    public TransitionActionEnum TransitionAction { get; private set; }

    public void SetTransitionAction(TransitionActionEnum transitionAction) => TransitionAction = transitionAction;

    public void SetNoneTransitionAction() => TransitionAction = TransitionActionEnum.None;

    /// <summary>Requests the player's progress. The hub shows the last known one meanwhile.</summary>
    public void Initialize() => _questModel.GetQuests().Forget();
}
