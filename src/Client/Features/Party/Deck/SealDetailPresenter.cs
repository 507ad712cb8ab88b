using Mirel.Engine;
using R3;
using Tarvo.Data.DTO;
using Tarvo.Model;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>Shows the picked seal to a player who wants to see seals before they go into the deck or out of it.</summary>
public sealed class SealDetailPresenter(SealDetailView view, EditSealListPresenter editSealListPresenter) : BasePresenter
{
    [Inject]
    readonly DeckEditDialogModel _model;

    protected override void OnCreated() => Initialize().Forget();

    protected override void OnEnabled() => Stage.Current.Input.UseTouches().WhileEnabled(this);

    async Task Initialize()
    {
        await Wait.Until(() => _model.IsInitialized, Gone);
        view.SealIcon.Initialize();
        view.UpdateShowConfirm(_model.ShowConfirm);
        view.ShowConfirmToggleObservable.Subscribe(_model.UpdateShowSealDetail);
        view.DeckChangeButtonObservable.Subscribe(OnClickDeckChangeButton);
        _model.ShowSealDetailCommand.Subscribe(view.UpdateShowConfirm).AddTo(this);
        _model.SelectedSealObservable.Subscribe(OnChangeSelectedSeal).AddTo(this);
    }

    void OnChangeSelectedSeal(SealDTO? seal)
    {
        if (seal is null || !_model.ShowConfirm)
        {
            view.Hide();
            return;
        }
        view.Show();
        view.UpdateContent(seal, _model.InDeck(seal));
    }

    void OnClickDeckChangeButton(SealDTO seal)
    {
        if (editSealListPresenter.ChangeDeck(seal))
            _model.SelectedSeal = null;
    }

    protected override void OnFrame()
    {
        if (view.IsActive && _model.OverlayDialogCount == 0 && Stage.Current.Input.Touches is [{ Phase: TouchPhase.Began } touch, ..])
            TapOutsideAreaProcess(touch.Position);
    }

    /// <summary>A tap on neither the sheet nor a seal puts the sheet away.</summary>
    void TapOutsideAreaProcess(System.Numerics.Vector2 position)
    {
        var hit = Stage.Current.Input.Under(position).FirstOrDefault();
        if (hit?.GetInParents<SealDetailView>() is null && hit?.GetInParents<SealIconPresenter>() is null)
            _model.SelectedSeal = null;
    }
}
