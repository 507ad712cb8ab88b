/*
 * Lets the player use one unit's special abilities from its face, and keeps that face in step with
 * the unit. Initialize binds a unit and subscribes to its state, the clock and the pointer. A
 * press selects the unit, a drag picks an ability and the drag's end uses it, while a death or a
 * halt of the battle cancels the choice. In all-out battles OnFaceRefresh turns the face over and
 * binds the next unit, so Initialize can run many times for one face.
 */
using Tarvo.Model.Battle;
using Tarvo.View.Battle;
using static Tarvo.Data.Enum.Battle.SpecialAbilityEnum;
using static Tarvo.Model.Battle.PlayerPartyModel;

namespace Tarvo.Presenter.Battle;

/// <summary>A unit's face. The player presses it to see the unit's special abilities, and drags the pointer onto one to use it.</summary>
public sealed class FacePresenter : BasePresenter
{
    [Inject]
    readonly SceneModel _sceneModel;

    [Inject]
    readonly PlayerPartyModel _partyModel;

    readonly FaceView _view = new();
    readonly UnitHPGaugePresenter _unitHPGaugePresenter;
    readonly SpecialAbilityInfosPresenter _specialAbilityInfosPresenter;
    readonly AnimatorPresenter _animatorPresenter;
    PlayerUnitModel? _unitModel;
    CompositeDisposable? _disposable;
    /// <summary>
    /// Kept apart from _disposable, which is renewed for each unit.
    /// </summary>
    IDisposable? _changes;
    CancellationTokenSource? _cancellationTokenSource;
    /// <summary>
    /// True from an accepted press until LetGo. _isDragging is separate because the end of the drag
    /// still needs it after the release has cleared this one.
    /// </summary>
    bool _isPointing;
    bool _isDragging;
    /// <summary>
    /// Blocks the pointer while the face changes from one unit to the next.
    /// </summary>
    bool _isRefreshing;

    public FacePresenter(int positionIndex)
    {
        PositionIndex = positionIndex;
        // Only the first face shifts its row, by 144 * .6 = 86.4.
        _view.RowShift = positionIndex == 0 ? FaceView.Size * .6f : 0;
        _view.Object.Add(this);
        _unitHPGaugePresenter = new(_view.HPGauge);
        _specialAbilityInfosPresenter = new(_view.SpecialAbilityInfos);
        _animatorPresenter = new(_view.Animator);
    }

    /// <summary>The unit's place in the main party, or that of the ace.</summary>
    public int PositionIndex { get; }

    bool IsAce => PositionIndex == (int)POSITION_INDEX.ACE;
    bool CanPoint => _unitModel is { IsAlive: true } && !_isRefreshing;

    public async Task Initialize(PlayerUnitModel unitModel)
    {
        // Set before the first await, since FaceName reads it.
        _unitModel = unitModel;
        await _view.Initialize(
            FaceName(unitModel.FormChangeVariation),
            unitModel.Element,
            unitModel.BattlePlayerUnitDTO.SpecialAbilities.Count
        );
        // Another unit may have been bound while the picture loaded. Going on would tie the gauge,
        // the abilities and the subscriptions to the old one.
        if (_unitModel != unitModel)
            return;
        _unitHPGaugePresenter.Initialize(unitModel, isView: true, 0);
        _specialAbilityInfosPresenter.Initialize(unitModel);
        // Called directly because the subscription to the same state skips its first value.
        OnIsAlive(unitModel.IsAlive);
        SetDisposable(unitModel);
    }

    /// <summary>
    /// The view looks for "_ace" in this name to choose the frame's rarity, so the suffix affects
    /// more than the picture.
    /// </summary>
    string FaceName(UnitEnum.VARIATION form) => _unitModel!.GetFaceNameByFormChangeBuff(form) + (IsAce ? "_ace" : "");

    void UpdateFaceImageForFormChangeBuff(UnitEnum.VARIATION activeForm) => _view.LoadAsset(FaceName(activeForm)).Forget();

    void SetDisposable(PlayerUnitModel unit)
    {
        _disposable?.Dispose();
        _disposable =
        [
            _sceneModel.CurrentRemainingMilliSecObservable.Skip(1).OnMainThread().Subscribe(_ => OnCurrentRemainingMilliSec()),
            _sceneModel.CoreModel.CurrentStatusObservable.Skip(1).OnMainThread().Subscribe(SelectEndStatus),
            unit.OnIsAliveObservable.Skip(1).OnMainThread().Subscribe(OnIsAlive),
            unit.UpdateFormChangeObservable.OnMainThread().Subscribe(UpdateFaceImageForFormChangeBuff),
            _view.OnPointerDownAsObservable.Subscribe(_ => OnPointerDown()),
            _view.EventTrigger.PressEnded.Subscribe(_ => OnPointerUp()),
            _view.OnDragAsObservable.Subscribe(OnDrag),
            _view.OnEndDragAsObservable.Subscribe(OnEndDrag),
        ];
        // Subscribe only once, not for each unit: otherwise a change that follows at once would be lost.
        if (_sceneModel.CoreModel.IsAllOutBattle && !IsAce)
            _changes ??= _partyModel.OnFaceRefreshObservable.OnMainThread().Subscribe(change => OnFaceRefresh(change).Forget()).AddTo(this);
    }

    /// <summary>
    /// Runs on each change of the clock. The ability at index i belongs to arrow i, and a single
    /// available one is enough for the glow and the hint to pull upwards.
    /// </summary>
    void OnCurrentRemainingMilliSec()
    {
        var isAnyAvailable = false;
        foreach (var (index, code) in _unitModel!.BattlePlayerUnitDTO.SpecialAbilityCodes.Index())
        {
            var isAvailable = _unitModel.GetSpecialAbilityStatus(code) == STATUS.Available;
            _view.UpdateArrow(index, isAvailable);
            isAnyAvailable |= isAvailable;
        }
        _view.SetAvailableObject(isAnyAvailable);
        _view.SetNote(isAnyAvailable ? "上へ引っぱる" : WhyNot(_unitModel));
    }

    /// <summary>
    /// Returns why the ability that will be ready first can't be used yet. The gauge already shows missing points, so they aren't mentioned
    /// unless an enemy has made the ability more expensive than its icon says.
    /// </summary>
    static string WhyNot(PlayerUnitModel unit) =>
        unit.BattlePlayerUnitDTO.SpecialAbilities.MinBy(static ability => ability.LeftMsec) is not { } next
            ? ""
            : unit.GetSpecialAbilityStatus(next.Code) switch
            {
                STATUS.CTDeficiency => $"あと{Math.Ceiling(next.LeftMsec / 1000f)}秒",
                STATUS.TermsFailure => "効果不足",
                STATUS.BPDeficiency when next.ConsumedSpecialPoint > next.ActiveAbilityMaster.ReduceSpecialPoint =>
                    $"いまは{Math.Ceiling(next.ConsumedSpecialPoint / 10f)}%",
                _ => "",
            };

    // --- pointer events

    void OnPointerDown()
    {
        // Comes before the check, so the abilities can be looked at even when the press isn't
        // accepted.
        _view.PointerDown();
        if (!CanPoint)
            return;
        _isPointing = true;
        _animatorPresenter.PlayAnimation("PointerDown");
        _partyModel.SetSelectingSpecialAbilityUnit(_unitModel);
    }

    void OnDrag(PointerEvent e)
    {
        // A drag that goes on after LetGo is ignored until the next press.
        if (!CanPoint || !_isPointing)
            return;
        _isDragging = true;
        _specialAbilityInfosPresenter.SelectSpecialAbility(_view.GetWorldPosition(e.Position));
    }

    void OnPointerUp()
    {
        _view.PointerUp();
        if (CanPoint)
            LetGo();
    }

    void OnEndDrag(PointerEvent e)
    {
        // Tests _isDragging, not _isPointing, because OnPointerUp may already have run and cleared
        // the latter.
        if (!CanPoint || !_isDragging)
            return;
        _isDragging = false;
        // A drag that was cut off ends without using anything.
        if (!e.IsCutOff)
            _specialAbilityInfosPresenter.UseSpecialAbility(_view.GetWorldPosition(e.Position));
    }

    void LetGo()
    {
        // Several events can end the same press. Only the first plays the animation and clears the
        // selection.
        if (!_isPointing)
            return;
        _isPointing = false;
        _specialAbilityInfosPresenter.SelectNothing();
        _animatorPresenter.PlayAnimation("PointerUP");
        _partyModel.SetSelectingSpecialAbilityUnit(null);
    }

    /// <summary>Cancels the player's choice as soon as anything interrupts the battle.</summary>
    void SelectEndStatus(CoreModel.STATUS status)
    {
        if (status == CoreModel.STATUS.LOOP)
            return;
        _view.PointerUp();
        // Otherwise the end of the interrupted drag would still use an ability.
        _isDragging = false;
        LetGo();
    }

    void OnIsAlive(bool isAlive)
    {
        _view.OnIsAlive(isAlive);
        // If another face holds the selection, it must stay untouched.
        if (isAlive || _partyModel.SelectingSpecialAbilityUnit != _unitModel)
            return;
        LetGo();
        _isDragging = false;
    }

    // --- all-out battles

    async Task OnFaceRefresh((int Slot, int BattleIndex) change)
    {
        if (change.Slot != PositionIndex)
            return;
        _isRefreshing = true;
        // A newer change for this slot ends the waits of the older one, which then doesn't bind
        // its unit.
        var token = Tasks.Renew(ref _cancellationTokenSource, Gone).Token;
        await Wait.NextFrame(token);
        Object.Parent!.Active = true;
        _animatorPresenter.StopPrevClipAndPlayAnimation("Wait");
        // Must come before "FaceRefreshStart", because it may play "PointerUP", which would
        // replace the turn.
        LetGo();
        _animatorPresenter.PlayAnimation("FaceRefreshStart");
        await Wait.Until(() => _animatorPresenter.EndState, token);
        // Looked up only after the turn, so that a unit which died in the meantime is noticed.
        var next = _partyModel.GetCurrentFaceUnits().FirstOrDefault(unit => unit?.BattleIndex == change.BattleIndex);
        if (next is not { IsAlive: true })
        {
            Object.Parent.Active = false;
            // Cleared before the wait below, which lasts until a revival that may not come.
            _partyModel.SetWaitFaceRefreshAllOutBattle(false);
            // The same hit may have killed the next unit too. If it is revived, it still gets this face.
            await Wait.Until(() => next is { IsAlive: true }, token);
            Object.Parent.Active = true;
            _animatorPresenter.StopPrevClipAndPlayAnimation("FaceRefreshWait");
        }
        // Not awaited, so the turn back doesn't depend on how long the picture takes to load.
        Initialize(next!).Forget();
        _animatorPresenter.PlayAnimation("FaceRefreshEnd");
        await Wait.Until(() => _animatorPresenter.EndState, token);
        _partyModel.SetWaitFaceRefreshAllOutBattle(false);
        _isRefreshing = false;
    }

    protected override void OnDestroyed()
    {
        _cancellationTokenSource?.Cancel();
        _disposable?.Dispose();
        _specialAbilityInfosPresenter.Release();
    }
}
