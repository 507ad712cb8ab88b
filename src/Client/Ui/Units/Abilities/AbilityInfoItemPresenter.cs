using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>One ability of a unit or a seal, in a list or alone.</summary>
public sealed class AbilityInfoItemPresenter : BasePresenter
{
    readonly AbilityInfoItemView _view;
    Action<string>? _detailButtonCallback;

    public AbilityInfoItemPresenter()
        : this(new AbilityInfoItemView()) { }

    public AbilityInfoItemPresenter(AbilityInfoItemView view)
    {
        (_view = view).Object.Add(this);
        view.OnClickDetail.Subscribe(OnClickDetailButton);
    }

    /// <param name="isDetail">Whether to show the button that opens all levels of the ability.</param>
    /// <param name="callback">Gets the ability's group when the player presses that button.</param>
    public void Initialize(ActiveAbilityMaster? activeAbilityMaster, bool isDetail, Action<string>? callback)
    {
        _detailButtonCallback = callback;
        UpdateData(activeAbilityMaster, isDetail);
    }

    public void UpdateData(ActiveAbilityMaster? activeAbilityMaster, bool isDetail)
    {
        if (activeAbilityMaster is not null)
            _view.SetContent(activeAbilityMaster, isDetail);
    }

    public void OnClickDetailButton(ActiveAbilityMaster activeAbilityMaster) =>
        _detailButtonCallback?.Invoke(activeAbilityMaster.GroupCode);

    public void Initialize(
        PassiveAbilityMaster passiveAbilityMaster,
        bool isLeader,
        int index = 0,
        bool isReleased = true,
        int unlockRank = 0,
        bool isBond = false,
        string label = ""
    ) => _view.SetContent(passiveAbilityMaster, isLeader, index, isReleased, unlockRank, isBond, label);
}
