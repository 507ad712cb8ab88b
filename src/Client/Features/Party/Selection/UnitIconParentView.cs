/*
 * Puts a unit icon in a box 112 wide and 138 high, with a kind icon on it and a badge for the
 * unit's role. Level and stars go into the icon's own frame.
 */
using Tarvo.Presenter;

namespace Tarvo.View;

/// <summary>A unit's portrait with its level and stars, and whether it leads or is the ace.</summary>
public sealed class UnitIconParentView : BaseView
{
    public const float Size = 112;

    readonly IconFrame _frame;
    readonly Badge _mark = Ui.Badge();

    public UnitIconParentView(UnitIconPresenter icon)
    {
        _frame = icon.View.Frame;
        icon.Place.Stretch();
        _mark.Place.Pin(.5f, 1).At(0, 20).LocalScale = new(.84f);
        this.Put(icon, KindIcon.Spot(Size - 34, 6, 28, 28), _mark).Sized(Size, Size + 26);
        icon.Place.Stretch(0, 26, 0, 0);
    }

    public UnitKindIconView KindIcon { get; } = new();

    public void Initialize(bool isLeader, int level, int attainmentStatus, bool isAce)
    {
        // Ace comes before leader, so a unit that is both shows エース alone.
        _mark.Text =
            isAce ? "エース"
            : isLeader ? "リーダー"
            : "";
        (_frame.LabelText, _frame.StarCount) = ($"Lv.{level}", attainmentStatus);
    }
}
