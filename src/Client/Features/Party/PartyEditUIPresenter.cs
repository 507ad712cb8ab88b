using Tarvo.Model;
using Tarvo.Model.PartyEdit;

namespace Tarvo.Presenter;

/// <summary>Shows at the foot of the screen what the player does just now: set out, choose units, or choose leaders.</summary>
public sealed class PartyEditUIPresenter(
    SceneObject deck,
    DefaultFooterPresenter defaultFooterPresenter,
    UnitSelectionPresenter selectionPresenter
) : BasePresenter
{
    [Inject]
    readonly SceneModel _sceneModel;

    [Inject]
    readonly PartyModel _partyModel;

    protected override void OnCreated()
    {
        selectionPresenter.Initialize();
        _sceneModel.OnCurrentStatusObservable.Subscribe(OnCurrentStatus).AddTo(this);
        // The place that was chosen may hold somebody else now.
        _partyModel
            .OnChangeAllPartyObservable.Skip(1)
            .Where(static isChanged => isChanged)
            .Subscribe(_ => _sceneModel.UpdateStatus(SceneModel.STATUS.Default))
            .AddTo(this);
    }

    void OnCurrentStatus(SceneModel.STATUS status)
    {
        switch (status)
        {
            case SceneModel.STATUS.Default:
                ShowFooter(true);
                defaultFooterPresenter.UpdateButton(false);
                _partyModel.SetSelectUnit(null);
                break;
            case SceneModel.STATUS.Edit:
                ShowFooter(false);
                break;
            case SceneModel.STATUS.Leader:
                defaultFooterPresenter.UpdateButton(true);
                break;
        }
    }

    void ShowFooter(bool isShown)
    {
        deck.Active = isShown;
        defaultFooterPresenter.SetActive(isShown);
        selectionPresenter.SetActive(!isShown);
    }
}
