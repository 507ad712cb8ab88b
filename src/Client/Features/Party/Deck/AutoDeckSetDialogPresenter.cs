/*
 * Collects the player's wishes for an automatically chosen deck. They go straight into the shared
 * AutoDeckSetDialogModel, so the dialog's answer says only OK or CLOSE, and the caller reads the
 * rest from the model. That caller has to initialize the model before it shows the dialog.
 */
using Mirel.MVRP.Data;
using Tarvo.Model;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>Asks what kind of seals the server should choose.</summary>
public sealed class AutoDeckSetDialogPresenter : BaseDialogPresenter<AutoDeckSetDialogView>
{
    [Inject]
    readonly AutoDeckSetDialogModel _model;

    public AutoDeckSetDialogPresenter()
    {
        AnswerOn(_view.CloseButtonObservable, ButtonMode.CLOSE);
        AnswerOn(_view.AutoSetButtonObservable, ButtonMode.OK);
    }

    public override void Initialize(DialogData? data)
    {
        // Copies KeepDeck only once; after that, changes flow from the toggle to the model.
        _view.Initialize(_model.KeepDeck);
        _view.KeepDeckToggleObservable.Subscribe(_model.SetKeepDeck);
        SetSelectKindItem();
    }

    void SetSelectKindItem()
    {
        foreach (var kind in Enum.GetValues<AutoFormationDialogModel.SELECT_SEAL_KIND>().Order())
        {
            var item = _view.CreateSealTypeItem();
            item.SetAutoDeckSetDialogModel(_model);
            // Balance starts out selected, and the common group ties the items together as one
            // choice.
            item.Initialize(kind, kind == AutoFormationDialogModel.SELECT_SEAL_KIND.Balance, _view.KindGroup);
        }
    }
}
