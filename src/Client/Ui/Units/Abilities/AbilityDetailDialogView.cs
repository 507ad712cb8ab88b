using Mirel.Engine;
using R3;
using Tarvo.Data.Master;
using Tarvo.Shared;

namespace Tarvo.View;

public sealed class AbilityDetailDialogView : DialogView
{
    const float RowWidth = 1040;
    const float RowHeight = 132;

    public enum AbilityDetailType
    {
        UnitActiveAbilityDetail = 0,

        /// <summary>Seals have no time to wait: each fires once.</summary>
        SealActiveAbilityDetail = 1,
    }

    readonly Panel _panel = Ui.Panel("能力");
    readonly CustomButton _closeButton = Ui.Quiet("とじる");
    readonly VerticalGroup _rows = Ui.Column().Named("Levels");
    AbilityDetailType _type;

    public AbilityDetailDialogView()
    {
        _closeButton.SeTypeValue = CustomButton.SE_TYPE.CLOSE;
        (_rows.Spacing, _rows.Align, _rows.Padding) = (14, LayoutAlign.UpperCenter, new Padding(0, 0, 12, 18));
        var scroll = Ui.Scroll(_rows);
        scroll.Place.Stretch(60, 176, 72, 64);
        var buttons = Ui.Buttons(_closeButton);
        buttons.Place.Pin(.5f, 0).At(0, 40);
        Body(_panel.Put(scroll, buttons).Sized(RowWidth + 132, 820));
    }

    public Observable<Unit> CloseButtonObservable => _closeButton.Clicked;

    public void Initialize(AbilityDetailType type, string title)
    {
        _type = type;
        if (title.Length > 0)
            _panel.Title = title;
    }

    public void AddLevel(ActiveAbilityMaster ability) =>
        _rows.Put(
            Ui.Card(
                    Ui.Text(Type.Heading, $"Lv.{ability.Level}", TextAlign.MiddleLeft).Spot(28, 14, 130, 44),
                    Ui.Text(Type.Heading, ability.Name, TextAlign.MiddleLeft).Spot(160, 14, 600, 44),
                    Ui.Text(
                            Type.Note,
                            _type == AbilityDetailType.UnitActiveAbilityDetail && ability.RecastSec > 0
                                ? $"再使用 {ability.RecastSec}秒"
                                : "",
                            TextAlign.MiddleRight
                        )
                        .Spot(770, 14, 242, 44),
                    Ui.Text(Type.Note with { Size = 24, Wrap = true, Align = TextAlign.TopLeft }, ability.Description)
                        .Spot(28, 60, RowWidth - 56, 62)
                )
                .Sized(RowWidth, RowHeight)
        );
}
