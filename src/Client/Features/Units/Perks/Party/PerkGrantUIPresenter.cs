/*
 * Ties the unit selection panel to the scene status: the panel shows only in Edit, and a return to
 * Default also clears the selected slot, so that no slot goes on taking units from the list.
 */
using Tarvo.Model;
using Tarvo.Model.PerkGrant;
using Tarvo.View.PerkGrant;

namespace Tarvo.Presenter.PerkGrant;

/// <summary>Shows the units to choose from while a slot is being edited.</summary>
public sealed class PerkGrantUIPresenter(PerkGrantUnitSelectionView unitSelectionView) : BasePresenter
{
    [Inject]
    readonly SceneModel _sceneModel;

    [Inject]
    readonly PerkGrantModel _perkGrantModel;

    protected override void OnStarted() => _sceneModel.OnCurrentStatusObservable.Subscribe(OnCurrentStatus).AddTo(this);

    void OnCurrentStatus(SceneModel.STATUS status)
    {
        unitSelectionView.SetActive(status == SceneModel.STATUS.Edit);
        if (status == SceneModel.STATUS.Default)
            _perkGrantModel.SelectUnit = null;
    }
}
