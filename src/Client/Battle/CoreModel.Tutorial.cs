namespace Tarvo.Model.Battle;

/// <summary>The tutorial's battle is a recording: nothing goes to the server.</summary>
public sealed partial class CoreModel
{
    [Inject]
    readonly TutorialBattleModel _tutorialBattleModel;

    public TutorialBattleModel TutorialBattleModel => _tutorialBattleModel;

    /// <summary>Explains the running battle; null except in the tutorial.</summary>
    public ITutorialBattleGuide? TutorialGuide { get; private set; }

    /// <exception cref="System.Text.Json.JsonException">The recording isn't there or can't be read.</exception>
    public void CreateTutorialBattle(ITutorialBattleGuide guide)
    {
        Initialize();

        _tutorialBattleModel.Read();
        TutorialGuide = guide;
        Take(_tutorialBattleModel.BattleStartDTO);
    }

    public TutorialRealTimeBattleProxy CreateTutorialRealTimeBattleProxy()
    {
        var proxy = new TutorialRealTimeBattleProxy(this);
        RealTimeBattleProxy = proxy;
        return proxy;
    }

    public BattleFinishDTO CallTutorialFinishBattle()
    {
        SetMasterToQuestResult(_tutorialBattleModel.BattleFinishDTO);
        return _tutorialBattleModel.BattleFinishDTO;
    }
}
