/*
 * Shows a unit's stars as a single sprite chosen by their count, in a box of 160 by 32.
 */
using Tarvo.Data.Container;

namespace Tarvo.View;

public sealed class UnitStarIconView() : SignIconView(Wide, High)
{
    const float Wide = 160;
    const float High = 32;

    [Inject]
    readonly UnitShareAssets _unitShareAssets;

    /// <param name="attainmentCount">0 for the first star.</param>
    public void SetImage(int attainmentCount) => _iconImage.Sprite = _unitShareAssets.GetStarImage(attainmentCount);
}
