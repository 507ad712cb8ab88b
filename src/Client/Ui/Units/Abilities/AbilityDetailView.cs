using Tarvo.Presenter;

namespace Tarvo.View.Shared;

/// <summary>A column of abilities, as high as its rows, or a note if there are none.</summary>
public sealed class AbilityDetailView : BaseView
{
    static readonly ObjectTemplate _abilityInfoItem = ObjectTemplate.Of<AbilityInfoItemPresenter>();

    readonly VerticalGroup _abilityInfoRoot = Ui.Column().Gap(24);
    readonly Card _nonAbilityObj = Ui.Card().Holding(Ui.Text(Type.Caption, "なし"));

    public AbilityDetailView() => Ui.Column(_abilityInfoRoot.FillAcross(), _nonAbilityObj.Hidden()).Gap(0).FillAcross().With(this);

    public void DestroyAllInfoItems()
    {
        // Destroyed rows would take up room until the end of the frame.
        foreach (var row in _abilityInfoRoot.Object.Children)
            row.Active = false;
        _abilityInfoRoot.Object.DestroyAllChildren();
    }

    public AbilityInfoItemPresenter CreateAbilityInfo() => _abilityInfoItem.Copy<AbilityInfoItemPresenter>(_abilityInfoRoot);

    public void SetNonAbilityObject(bool isNon) => _nonAbilityObj.Object.Active = isNon;
}
