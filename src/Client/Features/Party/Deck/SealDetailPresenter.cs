/*
 * Opens, fills and closes the seal panel as the selection in the deck editor changes.
 * OnChangeSelectedSeal is the place that shows or hides it; a successful deck change or a tap
 * outside only clears the selection in the list model. Nothing is subscribed until the editor's
 * model is initialized.
 */
using Tarvo.Model;
using Tarvo.Shared;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>Shows the selected seal to players who want to see seals before they add or remove them.</summary>
public sealed class SealDetailPresenter : BasePresenter
{
    const float ToastSeconds = .5f;

    [Inject]
    readonly DeckEditDialogModel _model;

    [Inject]
    readonly SealListModel _sealListModel;

    [Inject]
    readonly LinkEffectListDialogModel _linkEffectListDialogModel;

    readonly SealIconPresenter _sealIconPresenter = new();
    readonly SealDetailView _view;

    public SealDetailPresenter()
    {
        _view = new SealDetailView(_sealIconPresenter);
        _view.Object.Add(this);
    }

    public bool IsActive => _view.IsActive;

    protected override void OnCreated() => Initialize().Forget();

    /// <summary>
    /// OnFrame reads touches, which are requested only while this object is enabled.
    /// </summary>
    protected override void OnEnabled() => Stage.Current.Input.UseTouches().WhileEnabled(this);

    async Task Initialize()
    {
        await Wait.Until(() => _model.IsInitialized, Gone);
        _sealIconPresenter.Initialize();
        _view.UpdateShowConfirm(_model.ShowConfirm);
        _model.SelectedSealObservable.Subscribe(OnChangeSelectedSeal).AddTo(this);
        // The view sets the toggle without notifying, so a change that came from the toggle
        // doesn't go round through the model again.
        _model.ShowSealDetailCommand.Subscribe(_view.UpdateShowConfirm).AddTo(this);
        _view.DeckChangeButtonObservable.Subscribe(OnClickDeckChangeButton);
        _view.LinkButtonObservable.Subscribe(OnClickLinkButton);
        _view.ShowConfirmToggleObservable.Subscribe(_model.UpdateShowSealDetail);
    }

    void OnChangeSelectedSeal(SealDTO? seal)
    {
        // With ShowConfirm off, selecting a seal leaves the panel closed, or closes it if it is
        // open.
        var isShown = seal is not null && _model.ShowConfirm;
        // A double click must neither close the panel again nor press a button in it or, like the deck's 保存, under it.
        if (isShown || IsActive)
            Stage.Current.Input.RenewFront();
        if (seal is null || !isShown)
        {
            _view.Hide();
            return;
        }
        _view.Show();
        _view.UpdateContent(seal, _model.InDeck(seal));
        _sealIconPresenter.SetData(seal, false, false, true);
    }

    void OnClickDeckChangeButton(SealDTO seal)
    {
        // The selection is cleared only if the change is reported as done; otherwise the panel
        // stays open with the same seal.
        if (_model.ChangeDeck(seal, Object.Id, ToastSeconds))
            _sealListModel.SelectedSeal = null;
    }

    void OnClickLinkButton(SealDTO seal)
    {
        // The list dialog reads its seal and pages from this model, so it must be filled before
        // the dialog opens.
        _linkEffectListDialogModel.Initialize(seal);
        ShowDialog(new(), SharedDialogs.LinkEffectList);
    }

    protected override void OnFrame()
    {
        // Reacts to the first touch only, in the frame where it begins. While a dialog lies over
        // the editor, taps belong to that dialog and must not close the panel.
        if (IsActive && _model.OverlayDialogCount == 0 && Stage.Current.Input.Touches is [{ Phase: TouchPhase.Began } touch, ..])
            TapOutsideAreaProcess(touch.Position);
    }

    /// <summary>Closes the panel on a tap that hits neither the panel nor a seal.</summary>
    void TapOutsideAreaProcess(System.Numerics.Vector2 position)
    {
        // Only the frontmost object counts. A tap on nothing also closes the panel, as both
        // lookups then give null; seal icons are spared because tapping one makes its own
        // selection.
        var hit = Stage.Current.Input.Under(position).FirstOrDefault();
        if (hit?.GetInParents<SealDetailView>() is null && hit?.GetInParents<SealIconPresenter>() is null)
            _sealListModel.SelectedSeal = null;
    }
}
