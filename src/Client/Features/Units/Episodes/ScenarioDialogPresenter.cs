/*
 * Connects the episode list to messages: an open episode asks for a yes or no, a covered one just
 * shows its title.
 */
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>Lists a unit's episodes, and closes when the player decides on one.</summary>
public sealed class ScenarioDialogPresenter : BaseDialogPresenter<ScenarioDialogView, ScenarioListDialogData>
{
    protected override void Initialize(ScenarioListDialogData data)
    {
        _view.Initialize(data.Unit, panel =>
        {
            // Subscribed in the set-up callback, which runs once for a cell, so reusing the cell
            // for another episode adds no second handler.
            panel.ClickPanelObservable.Subscribe(OnClickPanel);
            panel.ClickLockCoverObservable.Subscribe(OnClickLockCover);
        });
        _view.UpdateItemData(data.Episodes);
        AnswerOn(_view.OnClickCloseButton.Merge(_view.OnForceClose), ButtonMode.CLOSE);
    }

    /// <summary>
    /// Close goes through the view's OnForceClose, so deciding on an episode gives the same CLOSE
    /// answer as the button.
    /// </summary>
    void OnClickPanel(string episode) => ShowYesNoMessage(episode, "Do you play this scenario?", _view.Close).Forget();

    void OnClickLockCover(string episode) => ShowSimpleMessage("Confirmation", episode).Forget();
}
