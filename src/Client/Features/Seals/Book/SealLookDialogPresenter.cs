/*
 * Runs the large view of one seal and the ways out of it. Its data comes from SealLookDialogModel,
 * which has to be filled before the dialog opens, because Initialize shows it at once. The list of
 * places opens as a dialog of its own and steers this one through the commands subscribed to in
 * FollowPlaces.
 */
using Mirel.MVRP.Data;
using Tarvo.Model;
using Tarvo.Model.SealPictorialBook;
using Tarvo.Shared;
using Tarvo.View.SealPictorialBook;

namespace Tarvo.Presenter.SealPictorialBook;

/// <summary>Shows both sides of a seal from the album, and leads to its details, its preview and the places where to get it.</summary>
public sealed class SealLookDialogPresenter : BaseDialogPresenter<SealLookDialogView>
{
    const string LockReverseLookupMessage = "いまはクエスト・ショップ・ガチャでは手に入りません";
    const string LockPreviewMessage = "手に入れるとながめられます";

    static readonly ObjectTemplate _reverseLookupForPictorialBookDialogPrefab =
        ObjectTemplate.Of<ReverseLookupForPictorialBookDialogPresenter>();

    [Inject]
    readonly SealLookDialogModel _model;

    [Inject]
    readonly ReverseLookupForPictorialBookDialogModel _reverseLookupForPictorialBookDialogModel;

    [Inject]
    readonly SealDetailDialogModel _detailDialogModel;

    [Inject]
    readonly SceneModel _sealPictorialBookSceneModel;

    public override void Initialize(DialogData? data)
    {
        Show();
        _view.OnCloseObservable.Subscribe(_ => Close()).AddTo(this);
        _view.OnDetailButtonObservable.Subscribe(_ => OnClickDetail()).AddTo(this);
        _view.OnReverseLookupButtonObservable.Subscribe(_ => OnClickReverseLookup()).AddTo(this);
        _view.OnPreviewButton.Subscribe(_ => OnClickPreview()).AddTo(this);
        FollowPlaces();
        if (!_model.IsReverseLookup)
            return;
        // Cleared before the list opens, so that it opens by itself just once for each request.
        _model.ResetReverseLookupFlag();
        OnClickReverseLookup();
    }

    /// <summary>Hides, shows and closes this dialog with the list of places. The album keeps its selected seal, for the way back.</summary>
    void FollowPlaces()
    {
        var places = _reverseLookupForPictorialBookDialogModel;
        // Comes before the subscriptions to its commands. OnDestroyed is the counterpart, which
        // disposes of them.
        places.Initialize();
        places.HideCommand.Subscribe(_ => HideAnimation().Forget()).AddTo(this);
        places.CloseCommand.Subscribe(_ => Answer(ButtonMode.CLOSE)).AddTo(this);
        places
            .ShowCommand.Subscribe(_ =>
            {
                Show();
                _view.CallInitAnimation();
                ShowAnimation();
            })
            .AddTo(this);
    }

    protected override void OnDestroyed() => _reverseLookupForPictorialBookDialogModel.DisposeCommand();

    void Show()
    {
        // Without a master the view is left as it is.
        if (_model.CurrentSealMaster is { } master)
            _view.Initialize(_model.CurrentSeal, master, _model.HasPlaces);
    }

    void Close()
    {
        // Only this way out clears the selection. The preview and the close command of the places
        // leave the seal selected.
        _sealPictorialBookSceneModel.ResetSelectedSeal();
        Answer(ButtonMode.CLOSE);
    }

    void OnClickDetail()
    {
        // An owned seal goes to the details as the player's own record, a missing one as its
        // master alone.
        if (_model.CurrentSeal is { } owned)
            _detailDialogModel.Seal = owned;
        else
            _detailDialogModel.SealMaster = _model.CurrentSealMaster;
        _detailDialogModel.DialogPrefab = SharedDialogs.SealDetail;
        ShowModelDialog(_detailDialogModel);
    }

    void OnClickReverseLookup()
    {
        // The button sends even while it is locked, so this check is what stops the list from
        // opening empty.
        if (!_model.HasPlaces)
        {
            Utility.ShowToast(LockReverseLookupMessage, Object.Id, 1);
            return;
        }
        _sealPictorialBookSceneModel.SelectSeal(_model.CurrentSealMaster, forReverseLookup: true);
        ShowDialog(new(), _reverseLookupForPictorialBookDialogPrefab);
    }

    void OnClickPreview()
    {
        if (_model.CurrentSeal is null)
        {
            Utility.ShowToast(LockPreviewMessage, Object.Id, 1);
            return;
        }
        // SealListPresenter reacts to this flag: it hides the screen now, and opens this dialog
        // again when the flag goes back to false.
        _sealPictorialBookSceneModel.SetShowPreview(true);
        Answer(ButtonMode.CLOSE);
    }
}
