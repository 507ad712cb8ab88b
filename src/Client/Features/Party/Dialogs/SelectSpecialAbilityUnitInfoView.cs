/*
 * Builds a card with the number, icon and name in a header and the ability rows below.
 * UpdateSelected switches between the parts for a unit and a hint to choose one, while the number
 * stays visible in both states.
 */
using Tarvo.Art;
using Tarvo.View.Shared;

namespace Tarvo.View;

/// <summary>One place in the order of special abilities: its number, and the chosen unit with all of its own.</summary>
public sealed class SelectSpecialAbilityUnitInfoView : BaseView
{
    const float IconSize = 72;

    readonly Label _nameText = Ui.Text(Type.Heading, align: TextAlign.MiddleLeft);
    readonly Label _emptyObject = Ui.Text(Type.Caption, "左から選んでね", TextAlign.MiddleLeft);
    readonly VerticalGroup _abilityArea = Ui.Column().Gap(12);
    readonly SceneObject _unitIcon;

    public SelectSpecialAbilityUnitInfoView(int number, Component unitIcon)
    {
        // Keeps what Room returns, because that object sits in the header and is the one to switch
        // on and off.
        _unitIcon = unitIcon.Room(IconSize, IconSize);
        // Name and hint both grow into the rest of the header. This works because UpdateSelected
        // shows only one of them at a time.
        var head = Ui.Row(
            Ui.Text(Type.Question with { Color = Palette.CoralDeep }, $"{number}").Wide(36),
            _unitIcon,
            _nameText.Grow(),
            _emptyObject.Grow()
        );
        Ui.Card()
            .Holding(Ui.Column(head.Gap(16).High(IconSize).FillAcross(), _abilityArea.FillAcross()).Gap(10), new Padding(16, 16, 12, 14))
            .With(this);
    }

    public void SetName(string name) => _nameText.Text = name;

    public void AddAbilityRow(Component row) => _abilityArea.Put(row.FillAcross());

    public void UpdateSelected(bool selected)
    {
        _unitIcon.Active = _nameText.Object.Active = _abilityArea.Object.Active = selected;
        _emptyObject.Object.Active = !selected;
    }
}
