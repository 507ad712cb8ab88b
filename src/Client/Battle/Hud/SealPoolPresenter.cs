/*
 * Builds the cards of the hand and shows a seal's turn on the matching card. Initialize readies
 * the view and the details panel, makes the cards from the model's hand and only then subscribes
 * to the ability animations, because ShowTurn looks up the acting card in the list that
 * CreateHandSeals fills.
 */
using Tarvo.Model.Battle;
using Tarvo.View.Battle;

namespace Tarvo.Presenter.Battle;

/// <summary>The seals in the hand, which act by themselves. Holding the pointer on them shows what they do.</summary>
public sealed class SealPoolPresenter : BasePresenter
{
    [Inject]
    readonly SealPoolModel _sealPoolModel;

    [Inject]
    readonly AbilityAnimationModel _abilityAnimationModel;

    readonly SealPoolView _sealPoolView;
    readonly SealInfosPresenter _sealInfosPresenter;
    readonly List<SealPresenter> _sealPresenters = [];

    public SealPoolPresenter()
    {
        // The same rows view goes to both: the presenter fills it, and the pool view places it in
        // its panel and toggles it.
        var infos = new SealInfosView();
        _sealInfosPresenter = new(infos);
        (_sealPoolView = new(infos)).Object.Add(this);
    }

    public void Initialize()
    {
        _sealPoolView.Initialize();
        _sealInfosPresenter.Initialize();
        CreateHandSeals();
        _abilityAnimationModel.OnAbilityAnimationInfoObservable.OnMainThread().Subscribe(added => ShowTurn(added.Value)).AddTo(this);
    }

    void CreateHandSeals()
    {
        // The view returns null from the ninth seal on. Such a seal gets no card, so its turns
        // find no match in ShowTurn.
        foreach (var (index, seal) in _sealPoolModel.Hand.Index())
            if (_sealPoolView.CreateBattleSeal(index, _sealPoolModel.Hand.Count) is { } card)
            {
                card.Initialize(seal, isSpecial: false, isPause: false);
                _sealPresenters.Add(card);
            }
        if (_sealPresenters.Count > 0 && !_sealPoolModel.CoreModel.IsAllOutBattle)
            _sealPoolView.ShowNote();
    }

    void ShowTurn(BattleAbilityAnimationInfo record)
    {
        if (
            record is { ActionInfo: { SealActor: { } seal, IsShowAnimation: true }, ActiveAbilityMaster: { Name.Length: > 0 } ability }
            && _sealPresenters.Find(card => card.BattleSeal?.Id == seal.Id) is { } acting
        )
            _sealPoolView.ShowTurn(acting, ability.Name).Forget();
    }
}
