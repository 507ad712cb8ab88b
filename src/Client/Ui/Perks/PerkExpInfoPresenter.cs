using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>Shows on a result screen the perk points that one unit has gained.</summary>
public sealed class PerkExpInfoPresenter : BasePresenter
{
    [Inject]
    readonly UnitModel _unitModel;

    [Inject]
    readonly PerkGrantModel _perkGrantModel;

    [Inject]
    readonly ActiveAbilityMasterModel _activeAbilityMasterModel;

    [Inject]
    readonly PerkGrantMasterModel _perkGrantMasterModel;

    readonly PerkExpInfoView _view = new();
    bool _isActive;
    CancellationTokenSource? _cancellationTokenSource;

    /// <param name="index">The place in the perk party, for <see cref="InitializePerkParty"/>.</param>
    public PerkExpInfoPresenter(int index)
    {
        Index = index;
        _view.Object.Add(this);
    }

    public int Index { get; }

    /// <summary>Creates a panel for each place in the perk party.</summary>
    public static PerkExpInfoPresenter[] ForParty() =>
        [.. Enumerable.Range(0, PerkGrantModel.Places).Select(static index => new PerkExpInfoPresenter(index))];

    /// <param name="prevUnits">The units as they were before the gain.</param>
    public void InitializePerkParty(IEnumerable<UnitDTO>? prevUnits)
    {
        var unitId = _perkGrantModel.GetDtoUnitData(Index)?.UnitId ?? 0;
        Initialize(unitId, prevUnits?.FirstOrDefault(unit => unit.Id == unitId), loadFaceIcon: true);
    }

    /// <param name="unitId">0 for an empty place.</param>
    public void Initialize(long unitId, UnitDTO? prevUnit, bool loadFaceIcon)
    {
        var unit = unitId == 0 ? null : _unitModel.GetUnitByID(unitId);
        _view.SetActiveContents(_isActive = unit is not null);
        if (unit is null)
            return;
        if (loadFaceIcon)
            _view.Initialize(unit.UnitMaster.FaceName);
        _view.ExpBarView.Initialize(unit, _activeAbilityMasterModel.PerkLevelLimit(unit), _perkGrantMasterModel.PerkLevelMasters, prevUnit);
    }

    public Task StartExpBarAnimation() => StartExpBarAnimation(Tasks.Renew(ref _cancellationTokenSource, Gone).Token);

    public Task StartExpBarAnimation(CancellationToken token) => _isActive ? _view.ExpBarView.StartAnimation(token) : Task.CompletedTask;

    public void SkipExpBarAnimation()
    {
        _cancellationTokenSource?.Cancel();
        SkipExpBarAnimationForUseExternalCancellationToken();
    }

    /// <summary>For callers that have started the animation with their own token, and cancel that.</summary>
    public void SkipExpBarAnimationForUseExternalCancellationToken()
    {
        if (_isActive)
            _view.ExpBarView.SkipAnimation();
    }

    protected override void OnDestroyed()
    {
        _cancellationTokenSource?.Cancel();
        _cancellationTokenSource?.Dispose();
        _cancellationTokenSource = null;
    }
}
