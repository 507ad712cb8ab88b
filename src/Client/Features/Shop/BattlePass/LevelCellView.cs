/*
 * Frames two reward icons under their level. SetCellData adapts the frame and the icons each time
 * the cell gets another level.
 */
using System.Numerics;
using Tarvo.Art;

namespace Tarvo.View.BattlePass;

public sealed class LevelCellView : BaseScrollItemView
{
    public const float Width = 236;
    public const float Height = 256;

    readonly Label _levelText = Ui.Text(Type.Heading);
    readonly Card _frame;
    readonly Component _first;
    readonly Component _second;

    public LevelCellView(Component first, Component second)
    {
        (_first, _second) = (first, second);
        // The row is 236 - 16 = 220 wide and 196 high from 52, which leaves 8 at the sides and at
        // the bottom.
        _frame = Ui.Card(_levelText.Spot(16, 8, Width - 32, 44), Ui.Row(first, second).Gap(8).Spot(8, 52, Width - 16, Height - 60));
        _frame.Place.Stretch();
        this.Put(_frame).Sized(Width, Height);
    }

    public void SetCellData(IReadOnlyList<BattlePassRewardItemMaster> rewards)
    {
        _levelText.Text = $"Lv {rewards[0].Level}";
        // One featured reward is enough, even one beyond the two shown. Null clears the gold left
        // from a level shown before.
        _frame.Tint = rewards.Any(static row => row.IsPickup) ? Palette.Gold : null;
        _second.Object.Active = rewards.Count > 1;
        // Two icons are smaller, since they are side by side.
        _first.Place.LocalScale = _second.Place.LocalScale = new Vector3(rewards.Count > 1 ? .98f : 1.14f);
    }
}
