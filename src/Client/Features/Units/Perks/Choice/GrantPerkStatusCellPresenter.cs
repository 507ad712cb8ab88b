using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>A perk on a plate of its rarity: a candidate that can be selected, or the selected one, only for display.</summary>
public sealed class GrantPerkStatusCellPresenter : BasePresenter
{
    readonly GrantPerkStatusCellView _view = new();
    readonly AnimatorPresenter _animatorPresenter;
    PassiveAbilityMaster _passiveAbilityMaster = new();
    int _cellIndex;

    public GrantPerkStatusCellPresenter()
    {
        _view.Object.Add(this);
        _animatorPresenter = new(_view.Animator);
    }

    public Observable<(PassiveAbilityMaster Master, int Index)> OnClickSelectButtonObservable =>
        _view.SelectButtonObservable.Select(_ => (_passiveAbilityMaster, _cellIndex));

    /// <summary>Shows a candidate. Only its shine is visible until it is revealed.</summary>
    /// <param name="cellBgParent">An object behind all candidates, so that no shine covers a neighbour.</param>
    public void Initialize(PassiveAbilityMaster passiveAbilityMaster, int cellIndex, SceneObject cellBgParent)
    {
        _cellIndex = cellIndex;
        Show(passiveAbilityMaster, isCandidate: true);
        MoveShine(cellBgParent).Forget();
    }

    /// <summary>Shows a perk that can't be selected.</summary>
    public void Initialize(PassiveAbilityMaster passiveAbilityMaster) => Show(passiveAbilityMaster, isCandidate: false);

    public void UpdateView(int selectIndex) => _view.SelectIconActive(selectIndex == _cellIndex);

    public void PlayAnimation() => _animatorPresenter.PlayAnimation(GrantPerkStatusCellView.GetState);

    public void SetViewActive(bool isActive) => _view.SetActive(isActive);

    void Show(PassiveAbilityMaster perk, bool isCandidate)
    {
        _passiveAbilityMaster = perk;
        _view.Initialize(perk.Description, perk.Rarity, buttonActive: isCandidate);
        _view.SetActive(!isCandidate);
        _view.SetShineActive(isCandidate);
    }

    /// <summary>The cell has its final position only after a frame.</summary>
    async Task MoveShine(SceneObject cellBgParent)
    {
        await Wait.NextFrame(Gone);
        _view.SetShineParent(cellBgParent);
    }
}
