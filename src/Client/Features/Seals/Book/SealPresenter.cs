/*
 * Fills one place of the album from a SealCell and passes on the clicks of its view. The
 * constructor joins the view, the tutorial object and the fade-in on one scene object; Initialize
 * then sets the content. ChangeSide relies on that content, as it only switches between pictures
 * that Initialize has asked for.
 */
using Tarvo.Model;
using Tarvo.Model.SealPictorialBook;
using Tarvo.Shared;
using Tarvo.View;
using Tarvo.View.SealPictorialBook;

namespace Tarvo.Presenter.SealPictorialBook;

/// <summary>A place of the album; one without anything to show is hidden.</summary>
public sealed class SealPresenter : BasePresenter
{
    [Inject]
    readonly SystemConfigModel _systemConfigModel;

    readonly SealView _view = new();

    readonly TutorialObject _tutorialObject = new(TutorialEnum.STATE.PICTORIAL_BOOK);

    readonly ListItemAnimationPresenter _entry;

    public SealPresenter()
    {
        _view.With(_tutorialObject).With(new CanvasGroup()).Object.Add(this);
        _entry = new(Object.Add(new ListItemAnimationView { Type = ListItemAnimationView.AnimationType.FadeIn }));
    }

    public SealMaster? CurrentSealMaster { get; private set; }
    public Observable<SealMaster?> FrontImageButtonObservable => _view.FrontImageButtonObservable;
    public Observable<SealMaster?> BackImageButtonObservable => _view.BackImageButtonObservable;
    public Observable<SealMaster?> UnknownCoverButtonObservable => _view.UnknownCoverButtonObservable;

    public void Initialize(SealCell seal, bool isBackSide, CancellationToken cancellationToken)
    {
        // A cell with an order but no master stays visible, since the view shows a cover for it.
        Object.Active = seal.Master is not null || seal.Order is not null;
        CurrentSealMaster = seal.Master;
        _tutorialObject.Name = seal.Master?.Code ?? "";
        if (seal.Master is { } master && _systemConfigModel.SystemConfig.IsPreloadSealAsset)
            AssetWarehouseManager.I.AddAsset(master.BackName + ".png").Forget();
        // Not awaited, so the pictures arrive after this method has returned. Cancelling the token
        // keeps them from being shown if they come too late.
        _view.Initialize(seal, isBackSide, cancellationToken).Forget();
    }

    /// <summary>Fades the place in. Its pictures appear as they are loaded.</summary>
    public void StartAnimation(int index)
    {
        _entry.ListAnimationIndex = index;
        _entry.StartAnimation();
    }

    public void ChangeSide(bool isBackSide) => _view.ChangeSide(isBackSide);
}
