using Mirel.MVRP.Data;
using Tarvo.Model;
using Tarvo.Model.Battle;
using Tarvo.View.AllOutBattle;

namespace Tarvo.Presenter.AllOutBattle;

/// <summary>Lets the player select the faces to replace, at one redraw each. The battle is paused until the dialog is closed.</summary>
public sealed class SpecialAbilityUnitSelectDialogPresenter : BaseDialogPresenter<SpecialAbilityUnitSelectDialogView>
{
    [Inject]
    readonly UnitModel _unitModel;

    [Inject]
    readonly SceneModel _sceneModel;

    [Inject]
    readonly PlayerPartyModel _playerPartyModel;

    [Inject]
    readonly SpecialAbilityUnitSelectDialogModel _model;

    readonly List<SpecialAbilityUnitSelectItemPresenter> _selectItemPresenters = [];

    public override void Initialize(DialogData? data)
    {
        _model.ResetSelectUnit();
        foreach (var face in _playerPartyModel.GetCurrentFaceUnits().OfType<PlayerUnitModel>())
        {
            var item = _view.CreateSelectItem();
            item.Initialize(_unitModel.GetUnitByCode(face.BattlePlayerUnitDTO.UnitCode), face);
            _selectItemPresenters.Add(item);
        }

        _view.NoButtonObservable.Subscribe(_ => OnCloseButton().Forget()).AddTo(this);
        _view.DecideButtonObservable.Subscribe(_ => OnDecideButton().Forget()).AddTo(this);
        _model.SelectCountObservable.Subscribe(OnSelectCount).AddTo(this);
    }

    /// <summary>Returns why no more faces can be selected, if the reason is a lack of units and not of redraws.</summary>
    /// <param name="waiting">The number of living units without a face.</param>
    public static string WarningOf(int marked, int left, int waiting) =>
        waiting <= 0 ? "※人数が足りないので抽選できません"
        : marked < left && marked >= waiting ? $"※戦闘可能なキャラクターが{waiting}体のため、これ以上選択できません"
        : "";

    void OnSelectCount(int marked)
    {
        var left = _playerPartyModel.SpecialRepickCount;
        var waiting =
            _playerPartyModel.GetAllAliveUnits().Count(static unit => unit.PartyIndex != PlayerPartyModel.PARTY_INDEX.ACE)
            - PlayerPartyModel.MAX_FACE_UNIT_COUNT;
        _view.SetRemainingNum(left - marked, left);
        _view.SetDecideActive(marked > 0);
        _view.SetWarningText(WarningOf(marked, left, waiting));
        foreach (var item in _selectItemPresenters)
            item.SetCanSelect(marked < Math.Min(left, waiting));
    }

    async Task OnDecideButton()
    {
        int[] marked = [.. _selectItemPresenters.Where(static item => item.IsSelected).Select(static item => item.BattleIndex)];
        using var hold = HoldLoading();
        if (marked.Length > 0 && _sceneModel.CoreModel.RealTimeBattleProxy is { } proxy && await proxy.ResetSpecialAbilityUnitCmd(marked))
            await OnCloseButton();
    }

    /// <summary>Resumes the battle first. If that fails, the dialog stays open.</summary>
    async Task OnCloseButton()
    {
        using var hold = HoldLoading();
        if (await _sceneModel.GoOnAfterDialog())
            Answer(ButtonMode.CLOSE);
    }
}
