using Tarvo.Model;
using Tarvo.Shared;
using Tarvo.View.DeckEdit;

namespace Tarvo.Presenter.DeckEdit;

/// <summary>Lets the player choose to see seals before they change the deck, and opens the list of all links.</summary>
public sealed class HeaderPresenter : BasePresenter
{
    [Inject]
    readonly DeckEditDialogModel _model;

    [Inject]
    readonly LinkEffectListDialogModel _linkEffectListDialogModel;

    readonly HeaderView _view = new();

    public HeaderPresenter() => _view.Object.Add(this);

    protected override void OnCreated() => Initialize().Forget();

    /// <summary>Waits for the editor, which creates new commands whenever it opens.</summary>
    async Task Initialize()
    {
        await Wait.Until(() => _model.IsInitialized, Gone);
        _view.UpdateShowConfirm(_model.ShowConfirm);
        _model.ShowSealDetailCommand.Subscribe(_view.UpdateShowConfirm).AddTo(this);
        _view.DisplayConfirmObservable.Subscribe(_model.UpdateShowSealDetail);
        _view.LinkEffectListButtonObservable.Subscribe(_ => OnClickLinkEffectListButton());
    }

    void OnClickLinkEffectListButton()
    {
        _linkEffectListDialogModel.Initialize(null);
        ShowDialog(new(), SharedDialogs.LinkEffectList);
    }
}
