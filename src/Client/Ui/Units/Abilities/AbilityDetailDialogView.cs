/*
 * Builds a scrolling column that starts empty and grows by one entry per CreateAbilityInfo call.
 * Initialize has to run first, because the type it stores selects the template for the entries.
 * The presenter fills each entry that it gets back.
 */
using Tarvo.Presenter;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>An ability at each of its levels.</summary>
public sealed class AbilityDetailDialogView : DialogView
{
    /// <summary>
    /// The values are indexes into _abilityInfoObjs, so the two must stay in the same order.
    /// </summary>
    public enum AbilityDetailType
    {
        UnitActiveAbilityDetail = 0,

        /// <summary>Without the time to wait, since each seal is used only once.</summary>
        SealActiveAbilityDetail = 1,
    }

    static readonly ObjectTemplate[] _abilityInfoObjs =
    [
        ObjectTemplate.Of<AbilityInfoItemPresenter>(),
        new("SealAbility", static () => new AbilityInfoItemPresenter(new AbilityInfoItemView(hasCosts: false))),
    ];

    readonly Panel _panel;
    readonly CustomButton _closeButton = Ui.Quiet("閉じる");
    readonly VerticalGroup _abilityInfoRoot = Ui.Column().Gap(24);
    AbilityDetailType _abilityDetailType;

    public AbilityDetailDialogView()
    {
        _closeButton.SeTypeValue = CustomButton.SE_TYPE.CLOSE;
        Body(_panel = Ui.Dialog("スキル詳細", 1120, Ui.ScrollColumn(640, _abilityInfoRoot.FillAcross()), Ui.Buttons(_closeButton)));
    }

    public Observable<Unit> CloseButtonObservable => _closeButton.Clicked;

    /// <param name="title">Empty for the usual one.</param>
    public void Initialize(AbilityDetailType type, string title)
    {
        _abilityDetailType = type;
        // An empty title keeps the one from the constructor.
        if (title.Length > 0)
            _panel.Title = title;
    }

    /// <summary>
    /// SealActiveAbilityDetail is 1, so it copies the second template, whose view has no costs.
    /// </summary>
    public AbilityInfoItemPresenter CreateAbilityInfo() =>
        _abilityInfoObjs[(int)_abilityDetailType].Copy<AbilityInfoItemPresenter>(_abilityInfoRoot);
}
