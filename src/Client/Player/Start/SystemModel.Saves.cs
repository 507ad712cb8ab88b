using Mirel.Engine;

namespace Tarvo.Model;

partial class SystemModel
{
    /// <summary>In this order: the access point has to be known before anything asks for it.</summary>
    static readonly System.Type[] _savableModels =
    [
        typeof(AccessPointModel),
        typeof(LoginIdModel),
        typeof(FilterSortModel),
        typeof(PlayerConfigModel),
        typeof(SystemConfigModel),
        typeof(BattleConfigModel),
        typeof(BadgesSaveModel),
        typeof(ChatStampUsageModel),
        typeof(EventOpenSaveModel),
        typeof(TowerOpenSaveModel),
        typeof(TipsOpenSaveModel),
        typeof(LoginMovieReadModel),
        typeof(ShowedMapInMotionSaveModel),
        typeof(QuestGroupOpenSaveModel),
        typeof(PanelMissionOpenSaveModel),
        typeof(HomePopupViewModel),
        typeof(AutoBattleSettingSaveModel),
        typeof(QuestLastSelectModel),
        typeof(AutoFormationSaveModel),
    ];

    /// <summary>The saved data of this device have been taken up.</summary>
    public bool IsRestoredSaveableModels { get; private set; }

    /// <summary>Takes up everything that earlier runs saved.</summary>
    /// <returns>False when some of it couldn't be read; it was moved aside, and that part begins anew.</returns>
    public bool RestoreSavableModels()
    {
        ClientErrorHandlingModel.ResetErrorStatus();
        var isWhole = true;
        foreach (var type in _savableModels)
            isWhole &= ((SavableModel)Stage.Current.Shared.Get(type)!).Load();
        IsRestoredSaveableModels = true;
        return isWhole;
    }
}
