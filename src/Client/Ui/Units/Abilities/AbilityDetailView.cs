using Tarvo.Presenter;

namespace Tarvo.View.Shared;

/// <summary>Abilities below each other, as high as they are together; a word where there are none.</summary>
public sealed class AbilityDetailView : BaseView
{
    static readonly ObjectTemplate _abilityInfoItem = ObjectTemplate.Of<AbilityInfoItemPresenter>();

    readonly VerticalGroup _abilityInfoRoot = Ui.Column().Gap(24);
    readonly Card _nonAbilityObj = Ui.Card().Holding(Ui.Text(Type.Caption, "なし"));

    public AbilityDetailView() => Ui.Column(_abilityInfoRoot.FillAcross(), _nonAbilityObj.Hidden()).Gap(0).FillAcross().With(this);

    public void DestroyAllInfoItems()
    {
        // Destroyed rows would take their room until the frame is over.
        foreach (var row in _abilityInfoRoot.Object.Children)
            row.Active = false;
        _abilityInfoRoot.Object.DestroyAllChildren();
    }

    public AbilityInfoItemPresenter CreateAbilityInfo() => _abilityInfoItem.Copy<AbilityInfoItemPresenter>(_abilityInfoRoot);

    public void SetNonAbilityObject(bool isNon) => _nonAbilityObj.Object.Active = isNon;
}
