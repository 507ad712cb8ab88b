namespace Tarvo.Model.Battle;

/// <summary>A part of the battle that runs. Everything here lives on the main thread: messages reach it there, too.</summary>
public abstract class BaseBattleModel : BaseModel
{
    [Inject]
    public CoreModel CoreModel { get; private set; }

    public void SetCoreModel(CoreModel coreModel) => CoreModel = coreModel;
}
