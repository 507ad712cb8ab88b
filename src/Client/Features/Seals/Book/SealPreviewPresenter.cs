/*
 * Follows the preview flag of the scene model: true makes a copy of the shared preview for the
 * selected seal, false destroys it. The finish button and the back key don't destroy it
 * themselves. They lead to Finish, which hides the controls and then sets the flag to false, so
 * that OnChangeShow does the removal.
 */
using Tarvo.Model;
using Tarvo.Model.SealPictorialBook;

namespace Tarvo.Presenter.SealPictorialBook;

/// <summary>Opens and closes the preview of the selected seal.</summary>
public sealed class SealPreviewPresenter : BasePresenter
{
    static readonly ObjectTemplate _previewObject = ObjectTemplate.Of<Shared.SealPreviewPresenter>();

    [Inject]
    readonly SceneModel _sceneModel;

    [Inject]
    readonly SharedSceneModel _sharedSceneModel;

    Shared.SealPreviewPresenter? _sharedSealPreviewPresenter;
    CompositeDisposable? _previewDisposable;

    protected override void OnCreated() => _sceneModel.ShowSealPreviewObservable.Skip(1).Subscribe(OnChangeShow).AddTo(this);

    protected override void OnDestroyed()
    {
        _previewDisposable?.Dispose();
        // The next visit begins at the album, not at this preview.
        _sceneModel.SetShowPreview(false);
    }

    void OnChangeShow(bool isShow)
    {
        // Clears up before the check, so a second true in a row replaces the copy instead of
        // adding one.
        _previewDisposable?.Dispose();
        _sharedSealPreviewPresenter?.Object.Destroy();
        _sharedSealPreviewPresenter = null;
        if (!isShow || _sceneModel.SelectedSeal is not { } seal)
            return;
        var preview = _sharedSealPreviewPresenter = _previewObject.Copy<Shared.SealPreviewPresenter>(Object);
        preview.Initialize(seal);
        // Take(1) covers both sources together, so a second press while the controls fade doesn't
        // finish twice.
        _previewDisposable =
        [
            preview.FinishButtonObservable.Merge(_sharedSceneModel.BackKeyCommand).Take(1).Subscribe(_ => Finish(preview).Forget()),
        ];
    }

    async Task Finish(Shared.SealPreviewPresenter preview)
    {
        await preview.HideComponents();
        _sceneModel.SetShowPreview(false);
    }
}
