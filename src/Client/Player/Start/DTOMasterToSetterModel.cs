/*
 * Runs the models' SetMasters one after another, with a progress report and a frame's wait before
 * each step, so that the title screen can keep drawing.
 */
namespace Tarvo.Model;

/// <summary>Attaches the master rows to the player's records, a few per frame.</summary>
public sealed class DTOMasterToSetterModel
{
    /// <summary>
    /// Applies to the seals only, whose model spreads its work over frames itself. The other models
    /// finish theirs in one go.
    /// </summary>
    const int SealsInAFrame = 10;

    [Inject]
    readonly SystemModel _systemModel;

    [Inject]
    readonly CollectionBookModel _collectionBookModel;

    [Inject]
    readonly MissionModel _missionModel;

    [Inject]
    readonly UnitModel _unitModel;

    [Inject]
    readonly ItemModel _itemModel;

    [Inject]
    readonly SealModel _sealModel;

    [Inject]
    readonly JourneyModel _journeyModel;

    [Inject]
    readonly ProfileModel _profileModel;

    [Inject]
    readonly HomeModel _homeModel;

    [Inject]
    readonly TowerModel _towerModel;

    public async Task SetMasters()
    {
        await Begin(1);
        _collectionBookModel.SetMasters();
        await Begin(2);
        _missionModel.SetMasters();
        await Begin(3);
        _unitModel.SetMasters();
        await Begin(4);
        _itemModel.SetMasters();
        await Begin(5);
        await _sealModel.SetMastersAsync(SealsInAFrame);
        await Begin(6);
        _journeyModel.SetMastersAtLogin();
        await Begin(7);
        // The last three models share step 7.
        _profileModel.SetMasters();
        _homeModel.SetMasters();
        _towerModel.SetMasters();
    }

    /// <summary>
    /// The total of 7 has to match the number of steps in SetMasters.
    /// </summary>
    Task Begin(int step)
    {
        _systemModel.SetTitleProggress(TitleProgress.SET_MASTERS, step, 7);
        return Wait.NextFrame();
    }
}
