namespace Tarvo.Model.Battle;

/// <summary>A model of the running battle. All of these are used on the main thread only, and get their messages there.</summary>
public abstract class BaseBattleModel : BaseModel
{
    [Inject]
    public CoreModel CoreModel { get; private set; }

    public void SetCoreModel(CoreModel coreModel) => CoreModel = coreModel;
}
