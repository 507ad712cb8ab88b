using Mirel.Engine;
using Mirel.MVRP;
using Mirel.MVRP.Data;
using R3;
using Tarvo.Data;
using Tarvo.Data.DTO;
using Tarvo.Data.Enum.Scene;
using Tarvo.Data.Enum.Shared;
using Tarvo.Model;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>Edits a deck of seals: that of a party or a saved one. Changes are not lost without a question.</summary>
public sealed class DeckEditDialogPresenter : BaseDialogPresenter<DeckEditDialogView>
{
    static readonly ObjectTemplate _linkEffectListDialog = ObjectTemplate.Of<LinkEffectListDialogPresenter>();

    [Inject]
    readonly DeckEditDialogModel _model;

    [Inject]
    readonly LinkEffectListDialogModel _linkEffectListDialogModel;

    [Inject]
    readonly FilterSortModel _filterSortModel;

    readonly SimpleMessageDialogData _confirmationData = new()
    {
        TitleText = "確認",
        MessageText = "デッキが 変わっています。\n保存しますか？",
        Buttons = ButtonMode.BUNDLE_YES_NO,
        YesButtonLabel = "保存する",
        NoButtonLabel = "保存しない",
    };
    bool _isLeaving;
    bool _isOverSeals;

    public DeckEditDialogPresenter() => _view.CloseRequested = () => OnClickBackButton().Forget();

    public override void Initialize(DialogData? data)
    {
        _isOverSeals = GetActiveSceneCode() == nameof(SceneCodes.SealList);
        _view.Title.Initialize("シールデッキ編集", SceneHelpEnum.TYPE.DeckEdit);
        _view.Title.BackButtonObservable.Subscribe(_ => OnClickBackButton().Forget());
        _view.LinkEffectListButtonObservable.Subscribe(_ => ShowLinks(null));
        _view.SealDetail.LinkButtonObservable.Subscribe(ShowLinks);
        _model.Initialize();
        _view.UpdateShowConfirm(_model.ShowConfirm);
        _view.DisplayConfirmObservable.Subscribe(_model.UpdateShowSealDetail);
        _model.ShowSealDetailCommand.Subscribe(_view.UpdateShowConfirm).AddTo(this);

        _model.SaveCommand.Subscribe(_ => Leave()).AddTo(this);
    }

    /// <param name="seal">None for all links.</param>
    void ShowLinks(SealDTO? seal)
    {
        _linkEffectListDialogModel.Initialize(seal);
        ShowDialog(new(), _linkEffectListDialog);
    }

    async Task OnClickBackButton()
    {
        if (_isLeaving)
            return;
        _isLeaving = true;
        try
        {
            if (!_model.IsModified() || !await AskToSave())
                Leave();
        }
        finally
        {
            _isLeaving = false;
        }
    }

    /// <returns>Whether the deck was saved, which ends the dialog by itself.</returns>
    async Task<bool> AskToSave()
    {
        var (dialog, button) = await _dialogManager.ShowSimpleMessage(_confirmationData);
        try
        {
            if (!button.IsAdmit())
                return false;
            await _model.SaveDeck();
            return true;
        }
        finally
        {
            _dialogManager.Hide(dialog);
        }
    }

    void Leave()
    {
        _model.RemoveTransitionHistory();
        _model.SetQuestMaster(null);
        Answer(ButtonMode.CLOSE);
    }

    public override void OnShowOverredLayer() => _model.IncrementOverlayDialogCount();

    public override void OnHideOverredLayer() => _model.DecrementOverlayDialogCount();

    /// <summary>The screen below gets its list and its filter back.</summary>
    protected override void OnDisabled()
    {
        _model.EndScene();
        if (_isOverSeals)
            _filterSortModel.SetFilterSetting(FilterSortEnum.FILTER_TARGET_CATEGORY.SealReinforce, SceneCodes.SealList);
        else
            _filterSortModel.SetFilterSetting(FilterSortEnum.FILTER_TARGET_CATEGORY.UnitList, SceneCodes.PartyEdit);
    }
}
