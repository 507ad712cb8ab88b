/*
 * Offers the selected tower's start story until the save model contains its code, which MarkSeen
 * adds. Without a selected tower, or its master, there is nothing to offer.
 */
using Tarvo.Model;

namespace Tarvo.Shared;

/// <summary>Plays the opening story of the selected tower.</summary>
public sealed class PreloadTowerDetail : PreloadStoryScript
{
    [Inject]
    readonly TowerSceneModel _towerSceneModel;

    [Inject]
    readonly TowerOpenSaveModel _towerOpenSaveModel;

    protected override IReadOnlyList<string> FindUnseen() =>
        _towerSceneModel.SelectedTower?.Master is { } tower && !_towerOpenSaveModel.IsStoryContains(tower.StartStoryCode)
            ? [tower.StartStoryCode]
            : [];

    protected override void MarkSeen(string storyCode) => _towerOpenSaveModel.AddStoryCode(storyCode);
}
