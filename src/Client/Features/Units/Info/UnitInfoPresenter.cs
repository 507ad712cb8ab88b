using Mirel.Engine;
using Mirel.MVRP;
using R3;
using Tarvo.Data;
using Tarvo.Data.DTO;
using Tarvo.Data.Master;
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.Model.Shared;
using Tarvo.Model.UnitList;
using Tarvo.Shared;
using Tarvo.View.UnitList;

namespace Tarvo.Presenter.UnitList;

/// <summary>Shows the selected unit and what each growth step has brought it.</summary>
public sealed class UnitInfoPresenter : BasePresenter
{
    [Inject]
    readonly SceneModel _sceneModel;

    [Inject]
    readonly DetailDialogModel _detailDialogModel;

    [Inject]
    readonly QuestModel _questModel;

    [Inject]
    readonly QuestMasterModel _questMasterModel;

    [Inject]
    readonly QuestDetailDialogModel _questDetailDialogModel;

    [Inject]
    readonly QuestStarter _questStarter;

    static readonly ObjectTemplate _bondDialog = ObjectTemplate.Of<UnitImpressionLevelUpDialogPresenter>();

    readonly UnitInfoView _view = new();

    public UnitInfoPresenter() => _view.Object.Add(this);

    public Observable<Unit> MenuButtonObservable => _view.MenuButtonObservable;

    public void SetMenuOpen(bool isOpen) => _view.SetMenuOpen(isOpen);

    protected override void OnCreated() => Initialize().Forget();

    async Task Initialize()
    {
        await Wait.Until(() => _sceneModel.IsInitialized, Gone);
        _sceneModel.SelectedUnitObservable.Subscribe(Show).AddTo(this);
        _sceneModel.OnEnhancementDiffObservable.Subscribe(texts => ShowDifferences(texts).Forget()).AddTo(this);
        _view.DetailButtonObservable.Subscribe(_ => OpenDetail());
        _view.BondButtonObservable.Subscribe(_ => OnClickBondButton());
        _view.FavoriteObservable.Subscribe(_ => _sceneModel.UpdateFavorite().Forget());
    }

    void Show(UnitDTO? unit)
    {
        if (unit is not null)
            _view.Show(unit);
    }

    async Task ShowDifferences(IReadOnlyList<string> texts)
    {
        await Wait.While(() => _sceneModel.NowEnhancing, Gone);
        _view.ShowDifferences(texts);
    }

    // --- the bond

    /// <summary>A unit may have a quest to be won before it opens its heart.</summary>
    void OnClickBondButton()
    {
        if (_sceneModel.SelectedUnit is not { } unit)
            return;
        var quest = _questMasterModel.GetQuestMastersByGroupCode(unit.BondMaster.QuestGroupCode).FirstOrDefault();
        var record = _questModel.GetQuestByCode(quest?.Code ?? "");
        if (quest is null || record is { TotalClearCount: > 0 })
            ShowDialog(new UnitImpressionLevelUpDialogData(unit, false), _bondDialog);
        else if (GetReleaseCondition(quest, record) is { Length: > 0 } condition)
            Utility.ShowToast(condition, Object.Id);
        else
            OpenBondQuest(quest, record);
    }

    /// <returns>What has to be done first; nothing for an open quest.</returns>
    string GetReleaseCondition(QuestMaster quest, QuestDTO? record)
    {
        var isLocked =
            quest.ReleaseQuestCode.Length > 0
                ? _questModel.GetQuestByCode(quest.ReleaseQuestCode) is not { TotalClearCount: > 0 }
                : quest.ReleaseConditionCodes.Count > 0 && record is null;
        if (!isLocked)
            return "";
        return _questMasterModel.GetQuestMaster(quest.ReleaseQuestCode) is { } release
            ? $"{_questMasterModel.GetQuestGroupMaster(release.QuestGroupCode)?.Title}/{release.Title}をクリアで解放"
            : "まだ 解放されていません";
    }

    void OpenBondQuest(QuestMaster quest, QuestDTO? record)
    {
        _questDetailDialogModel.SetQuest(record);
        _questDetailDialogModel.SetQuestMaster(quest, isBossQuest: true);
        ShowModelDialog(_questDetailDialogModel, admitCallBack: () =>
        {
            _sceneModel.SetFirstSelectUnit(null, showReverseLookUpDialog: false);
            _questStarter.Start(_sceneManager, quest, record, SceneCodes.UnitList).Forget();
        });
    }

    void OpenDetail()
    {
        _detailDialogModel.DialogPrefab = SharedDialogs.UnitDetail;
        _detailDialogModel.Unit = _sceneModel.SelectedUnit;
        ShowModelDialog(_detailDialogModel);
    }
}
