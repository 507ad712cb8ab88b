using Mirel.Engine;
using R3;
using Tarvo.Shared;
using static Tarvo.Data.Master.ActiveAbilityEffectMaster;
using static Tarvo.Data.PauseTabListDetailDialogData;

namespace Tarvo.View.Battle;

public sealed class PauseTabListDetailDialogView : DialogView
{
    const float Width = 1120;
    const float RowHeight = 116;

    readonly CustomButton _closeButton = Ui.Quiet("とじる");
    readonly VerticalGroup _rows = new()
    {
        Spacing = 12,
        Align = LayoutAlign.UpperCenter,
        Padding = new(8, 8, 10, 10),
    };
    readonly Label _none = Ui.Text(Type.Question, "いまは なにも はたらいていません。");

    public PauseTabListDetailDialogView()
    {
        var scroll = Ui.Scroll(_rows);
        scroll.Place.Stretch(40, 176, 56, 60);
        _none.Place.Stretch(40, 176, 40, 60);
        _closeButton.Place.Pin(.5f, 0).At(0, 48).Sized(416, 104);
        Body(Ui.Panel("はたらいている力").Sized(Width, 800).Put(scroll, _none, _closeButton));
    }

    public Observable<Unit> onClick_CloseButton => _closeButton.Clicked;

    public void Show(IReadOnlyList<PauseTabListDetailData> rows)
    {
        _none.Object.Active = rows.Count == 0;
        foreach (var row in rows)
            _rows.Put(Row(row));
    }

    static Card Row(PauseTabListDetailData row)
    {
        var icon = new ObjectTemplate("Icon", static () => new BuffIconView(68)).Copy<BuffIconView>();
        icon.Initialize(row.ViewData, 0).Forget();
        var title = Ui.Text(Type.Heading, row.ViewData.Name, TextAlign.MiddleLeft);
        var detail = Ui.Text(
            Type.Note with
            {
                Markup = true,
                Wrap = true,
                LineSpacing = 8,
            },
            row.ViewData.Description + GetExplainProgress(row.CancelConditionKind, row.Remain),
            TextAlign.MiddleLeft
        );
        icon.Place.Pin(0, .5f).At(24, 0).Sized(68, 68);
        title.Place.Stretch(116, 66, 28, 8);
        detail.Place.Stretch(116, 8, 28, 48);
        return Ui.Card(icon, title, detail).Sized(Width - 130, RowHeight);
    }

    static string GetExplainProgress(KIND kind, int remain) =>
        kind switch
        {
            KIND.Damage or KIND.Ratio => $"[あと<color=#ff3232>{remain}</color>ダメージで解除]",
            KIND.AttackCount => $"[あと<color=#ff3232>{remain}</color>回攻撃で解除]",
            _ => "",
        };
}
