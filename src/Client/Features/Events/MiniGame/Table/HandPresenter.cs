/*
 * Creates the seals of the hand, passes presses to the model and shows what the model reports
 * back. _seals and _animators are both indexed by slot. Effects of a play appear at the slot the
 * model has selected, so that index must still be the played one when the signals arrive.
 */
using Tarvo.Model.MiniGame;
using Tarvo.View.MiniGame;
using static Tarvo.Data.Enum.MiniGameEnum;

namespace Tarvo.Presenter.MiniGame;

/// <summary>Plays the seals that the player presses, and shows the effects.</summary>
public sealed class HandPresenter : BasePresenter
{
    [Inject]
    readonly SceneModel _model;

    readonly HandView _view = new();
    readonly List<SealPresenter> _seals = [];
    readonly List<Animator> _animators = [];

    public HandPresenter() => _view.Object.Add(this);

    /// <summary>
    /// Merges the seals that exist at the time of the call, so subscribe after Initialize has
    /// filled _seals.
    /// </summary>
    public Observable<int> SealSelectObservable => _seals.Select(static seal => seal.SealFrontClickObservable).Merge();

    SealPresenter Played => _seals[_model.SelectHandIndex];

    public void Initialize()
    {
        // Slots come in ascending order, so each Add lands at the index of its slot, which the
        // next lines rely on.
        foreach (var (slot, sealMaster) in _model.Hands.Index())
        {
            var (seal, animator) = _view.CreateHand(slot, ObjectTemplate.Of<SealPresenter>());
            _seals.Add(seal.Get<SealPresenter>()!);
            _animators.Add(animator);
            _seals[slot].Initialize(sealMaster, _model.NextHeads[slot], slot);
        }

        // Presses outside a running game, such as during the countdown, are dropped here.
        SealSelectObservable.Where(_ => _model.GameState == GAME_STATE.RUNNING).Subscribe(_model.SetSelectHandIndex).AddTo(this);
        _model.OnUpdateHandsObservable.Subscribe(_ => UpdateSeal(_model.SelectHandIndex)).AddTo(this);
        _model.OnRerollObservable.Subscribe(_ => UpdateSeals()).AddTo(this);
        _model.OnSpecialTypeSealEffectObservable.Subscribe(ShowCuts).AddTo(this);
        _model.OnHeadEffectSeObservable.Subscribe(ShowHeadEffect).AddTo(this);
        _model.OnMissSelectSealObservable.Subscribe(_ => _animators[_model.SelectHandIndex].Play(HandView.Miss)).AddTo(this);
        // A shield that is used up shows as "-1" over the played seal.
        _model.OnShieldUseSeObservable.Subscribe(_ => Played.CreateFloatEffect().InitializeForShieldEffect(-1)).AddTo(this);
        _model
            .OnGetScoreObservable.Subscribe(points => Played.CreateFloatScoreText().Initialize(points, _model.GetScoreColorType()))
            .AddTo(this);
    }

    void UpdateSeal(int slot) => _seals[slot].UpdateSeal(_model.Hands[slot], _model.NextHeads[slot]);

    void UpdateSeals()
    {
        for (var slot = 0; slot < _seals.Count; slot++)
            UpdateSeal(slot);
    }

    /// <summary>
    /// Refreshes the seals before the effects start, so the new counts are already there. Zip pairs
    /// by position: cuts must be in the order of the slots, and seals beyond its end get no effect.
    /// </summary>
    void ShowCuts(IReadOnlyList<int> cuts)
    {
        UpdateSeals();
        foreach (var (seal, cut) in _seals.Zip(cuts))
            seal.ShowHeadCountEffect(cut);
    }

    /// <summary>
    /// Only these two kinds float a number here, and the amounts come from the tuning rather than
    /// from the signal.
    /// </summary>
    void ShowHeadEffect(SealEnum.KIND kind)
    {
        if (kind == SealEnum.KIND.Defense)
            Played.CreateFloatEffect().InitializeForShieldEffect(_model.Tuning.AddShieldCount);
        else if (kind == SealEnum.KIND.Intellect)
            Played.CreateFloatEffect().InitializeForTimerEffect(FLOAT_TEXT_FONT_TYPE.ADD, _model.Tuning.TimeHealValue);
    }
}
