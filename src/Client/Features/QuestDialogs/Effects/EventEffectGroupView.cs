using Tarvo.Art;
using Tarvo.Presenter.Shared;

namespace Tarvo.View.Shared;

/// <summary>A kind of bonus: what it raises, the units and seals that have it, and the total. Its height follows from its icons.</summary>
public sealed class EventEffectGroupView : BaseView
{
    const float IconSize = 96;
    const float TargetSize = 68;

    readonly GridGroup _havingEffectGroupObj = Ui.Grid(9, IconSize, IconSize + 42, 14).Aligned(LayoutAlign.UpperLeft);
    readonly HorizontalGroup _targetContentsParent = Ui.Row().Gap(12);
    readonly Label _label = Ui.Text(Type.Heading);
    readonly Label _forEverybody = Ui.Text(Type.Caption, "シールの合計（全員に）");
    readonly Label _totalLabel = Ui.Text(Type.Heading with { Size = 40 });
    readonly Label _dontHaveEffectGroupObj = Ui.Text(Type.Caption, "対象のユニットやシールを持っていません");

    public EventEffectGroupView() =>
        this.With(new VerticalGroup())
            .FillAcross()
            .Put(
                Ui.Card()
                    .Holding(
                        Ui.Column(
                            Ui.Row(_label, _targetContentsParent, Ui.Spacer(), _forEverybody.Hidden(), _totalLabel).FillAcross(),
                            _havingEffectGroupObj.FillAcross(),
                            _dontHaveEffectGroupObj
                        )
                    )
            );

    /// <param name="isTarget">Whether the icon is for an item that the bonus raises, beside the label.</param>
    public EventEffectIconPresenter CreateEffectIcon(bool isTarget) =>
        new ObjectTemplate("Effect", () =>
            new EventEffectIconPresenter(isTarget ? TargetSize : IconSize).Object
        ).Copy<EventEffectIconPresenter>(isTarget ? _targetContentsParent.Object : _havingEffectGroupObj.Object);

    /// <summary>Shows that the total is only for the seals. Each unit's own bonus is below it.</summary>
    public void ShowForEverybody(bool isShow) => _forEverybody.Object.Active = isShow;

    public void Initialize(string labelText, string totalValueText, bool isNoRate)
    {
        (_label.Text, _totalLabel.Text) = (labelText, totalValueText);
        _totalLabel.Color = isNoRate ? Palette.Quiet : Palette.MintDeep;
        ShowList(_havingEffectGroupObj.Object.Children.Count > 0);
    }

    void ShowList(bool isShow) => (_havingEffectGroupObj.Object.Active, _dontHaveEffectGroupObj.Object.Active) = (isShow, !isShow);
}
