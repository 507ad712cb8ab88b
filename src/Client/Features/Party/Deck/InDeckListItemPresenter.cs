using R3;
using Tarvo.Data.DTO;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>A place of the deck that is being edited. A tap takes the seal out, holding it tells more.</summary>
public sealed class InDeckListItemPresenter : BasePresenter
{
    readonly SealIconPresenter _sealIconPresenter = new();
    readonly InDeckListItemView _view;

    public InDeckListItemPresenter()
    {
        _view = new InDeckListItemView(_sealIconPresenter);
        _view.Object.Add(this);
    }

    public Observable<SealDTO?> OnClickSealObservable => _sealIconPresenter.onClick_Icon;

    public void Initialize() => _sealIconPresenter.Initialize(isHoldToShowDetail: true, isCreateReflectionMask: true);

    /// <summary>Marks the place whose seal the player is looking at.</summary>
    public void UpdateSelectedImage(SealDTO? picked) =>
        _view.UpdateSelected(picked is not null && picked.Id == _sealIconPresenter.CurrentSeal?.Id);

    public void UpdateContent(SealDTO seal)
    {
        var shown = seal.Id == 0 ? null : seal;
        _view.UpdateContent(shown);
        if (shown is null)
            _sealIconPresenter.HideSealIcon();
        else
        {
            _sealIconPresenter.SetData(shown, false, false, true);
            _sealIconPresenter.StartAnimation();
        }
    }
}
