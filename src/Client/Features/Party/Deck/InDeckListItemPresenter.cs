using Tarvo.Model;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>A place of the deck that is being edited, with the level and the ability of its seal.</summary>
public sealed class InDeckListItemPresenter : BasePresenter
{
    readonly InDeckFramePresenter _framePresenter = new();
    readonly InDeckListItemView _view;

    public InDeckListItemPresenter()
    {
        _view = new InDeckListItemView(_framePresenter);
        _view.Object.Add(this);
    }

    /// <summary>Sent when the player taps the seal that is already selected.</summary>
    public Observable<SealDTO> SelectedObservable => _framePresenter.SelectedObservable;

    public Observable<SealDTO?> OnClickSealObservable => _framePresenter.SealIcon.onClick_Icon;

    public void Initialize(DeckEditDialogModel model) => _framePresenter.Initialize(model);

    public void UpdateContent(SealDTO seal)
    {
        var shown = seal.Id == 0 ? null : seal;
        _view.UpdateContent(shown);
        _framePresenter.UpdateData(shown);
    }
}
