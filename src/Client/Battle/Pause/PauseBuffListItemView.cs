/*
 * Shows a buff's icon, name and description, and appends how much is left until the buff is
 * released.
 */
using static Tarvo.Data.Master.ActiveAbilityEffectMaster;
using static Tarvo.Data.PauseTabListDetailDialogData;

namespace Tarvo.View.Battle;

public sealed class PauseBuffListItemView : PauseListItemView
{
    readonly BuffIconView _icon = new(IconSize);

    public PauseBuffListItemView() => Lay(_icon);

    public void UpdateItem(PauseTabListDetailData row, int index)
    {
        UpdateItem(index);
        _icon.Initialize(row.ViewData, 0).Forget();
        _title.Text = row.ViewData.Name;
        _detail.Text = row.ViewData.Description + GetExplainProgress(row.CancelConditionKind, row.Remain);
    }

    /// <summary>
    /// With AttackCount and 3 left, the text ends in "[あと3回攻撃で解除]", with the 3 in red. Other kinds
    /// add nothing, and their Remain is ignored.
    /// </summary>
    static string GetExplainProgress(KIND kind, int remain) =>
        kind switch
        {
            KIND.Damage or KIND.Ratio => $"[あと<color=#ff3232>{remain}</color>ダメージで解除]",
            KIND.AttackCount => $"[あと<color=#ff3232>{remain}</color>回攻撃で解除]",
            _ => "",
        };
}
