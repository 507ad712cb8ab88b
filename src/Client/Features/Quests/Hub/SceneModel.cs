namespace Tarvo.Model.QuestList;

/// <summary>What the quest hub does as soon as it is there.</summary>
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

    /// <summary>Asks for the player's progress; the hub shows what is known meanwhile.</summary>
    public void Initialize() => _questModel.GetQuests().Forget();
}
