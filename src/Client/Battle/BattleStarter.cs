/*
 * Passes battle requests on to CoreModel and RequiresAssetPathCreator, and signals each later
 * non-tutorial start; Skip(1) drops the value replayed on subscription.
 */
namespace Tarvo.Model.Battle;

sealed class BattleStarter : IBattleStarter
{
    [Inject]
    readonly CoreModel _coreModel;

    [Inject]
    readonly RequiresAssetPathCreator _requiresAssetPathCreator;

    /// <summary>Not sent for the tutorial, which opens its battle itself.</summary>
    public Observable<Unit> BegunObservable =>
        _coreModel.BattleStartObservable.Skip(1).Where(start => start is not null && _coreModel.TutorialGuide is null).AsUnitObservable();

    /// <summary>
    /// A refusal throws ConnectionErrorException before any start is published; null units count as
    /// none.
    /// </summary>
    public Task CreateBattle(string questCode, IReadOnlyList<long>? unitIds, bool isUseQuestBuff) =>
        _coreModel.CreateBattle(questCode, unitIds, isUseQuestBuff);

    /// <summary>
    /// CoreModel recalculates these only if the result brings no changed units, then clears the
    /// list.
    /// </summary>
    public void SetQuestRevisedStatusesEffectedUnits(IReadOnlyList<long> unitIds) =>
        _coreModel.SetQuestRevisedStatusesEffectedUnits(unitIds);

    public IReadOnlyList<string> GetAssetPaths() => _requiresAssetPathCreator.GetAssetPaths();
}
