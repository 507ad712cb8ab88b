using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.Shared;
using Tarvo.View.Battle;

namespace Tarvo.Presenter.Battle;

/// <summary>A seal that fights along.</summary>
public sealed class SealPresenter : BasePresenter
{
    /// <summary>What has no buff of its own.</summary>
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

    /// <param name="isSpecial">Tells what the seal does.</param>
    /// <param name="isPause">Can be tapped for its details.</param>
    public void Initialize(BattleSealDTO battleSealDTO, bool isSpecial, bool isPause)
    {
        BattleSeal = battleSealDTO;
        _sealView.Initialize(battleSealDTO, isSpecial ? GetBuffNames() : null, isPause);
        if (isPause)
            _sealView.OnClickAsObservable.Subscribe(_ => OnPointerUp()).AddTo(this);
    }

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
        _sealDetailDialogModel.Seal = seal;
        ShowDialog(new(), SharedDialogs.SealDetail);
    }
}
