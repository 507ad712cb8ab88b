/*
 * Connects a seal's battle data to its card, and to the details dialog when taps are enabled.
 * Initialize stores the data, works out the effect names if they are wanted and passes everything
 * to the view. A tap then looks up the player's own seal by its code and opens the dialog with it.
 */
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.Shared;
using Tarvo.View.Battle;

namespace Tarvo.Presenter.Battle;

/// <summary>A seal in a battle.</summary>
public sealed class SealPresenter : BasePresenter
{
    /// <summary>The names of effects that have no buff, by kind.</summary>
    static readonly Dictionary<int, string> UniqueBuffNameDic = new()
    {
        [3] = "回復",
        [111] = "奥義威力上昇",
        [11] = "復活",
    };

    [Inject]
    readonly BuffMasterModel _buffMasterModel;

    [Inject]
    readonly SealDetailDialogModel _sealDetailDialogModel;

    [Inject]
    readonly SealModel _sealModel;

    readonly SealView _sealView;

    public SealPresenter()
        : this(130) { }

    public SealPresenter(float size)
    {
        _sealView = new SealView(size);
        _sealView.Object.Add(this);
    }

    public BattleSealDTO? BattleSeal { get; private set; }

    /// <param name="isSpecial">Whether to name the seal's effects.</param>
    /// <param name="isPause">Whether a tap opens the seal's details.</param>
    public void Initialize(BattleSealDTO battleSealDTO, bool isSpecial, bool isPause)
    {
        // Has to be set before the view is initialized, since GetBuffNames reads it.
        BattleSeal = battleSealDTO;
        _sealView.Initialize(battleSealDTO, isSpecial ? GetBuffNames() : null, isPause);
        if (isPause)
            _sealView.OnClickAsObservable.Subscribe(_ => OnPointerUp()).AddTo(this);
    }

    /// <summary>
    /// The fixed names win over the buff masters: kind 3 gives "回復" without a lookup. For other
    /// kinds, the sign of the ratio takes part in the lookup, and effects without a name are
    /// dropped.
    /// </summary>
    List<string> GetBuffNames() =>
        [
            .. BattleSeal!
                .ActiveAbilityEffectMasters.Select(effect =>
                    UniqueBuffNameDic.GetValueOrDefault(effect.Kind)
                    ?? _buffMasterModel.GetBuffMasterByKind(effect.Kind, effect.BuffRatio > 0)?.Name
                )
                .OfType<string>(),
        ];

    /// <summary>Opens the details of the player's seal.</summary>
    public void OnPointerUp()
    {
        if (_sealModel.GetSealByCode(BattleSeal!.SealCode) is not { } seal)
            return;
        // The dialog gets its seal through this shared model, so it must be set before the dialog
        // opens.
        _sealDetailDialogModel.Seal = seal;
        ShowDialog(new(), SharedDialogs.SealDetail);
    }
}
