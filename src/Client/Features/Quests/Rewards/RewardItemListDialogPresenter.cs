/*
 * Fills the dialog of received rewards: one icon for each reward, or a hint to look in the present
 * box when there are none.
 */
using Mirel.Engine;
using Mirel.MVRP.Data;
using Tarvo.Data;
using Tarvo.Shared;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>Shows what the player has just received.</summary>
public sealed class RewardItemListDialogPresenter : BaseDialogPresenter
{
    readonly RewardItemListDialogView _view;

    public RewardItemListDialogPresenter()
        : this(new RewardItemListDialogView()) { }

    /// <summary>
    /// Lets one view go both to the base class and into the field.
    /// </summary>
    RewardItemListDialogPresenter(RewardItemListDialogView view)
        : base(view)
    {
        _view = view;
        AnswerOn(view.CloseObservable, ButtonMode.CLOSE);
    }

    public override void Initialize(DialogData? data)
    {
        // Null or data of another type counts as an empty list.
        var items = (data as RewardItemListDialogData)?.RewardItems ?? [];
        foreach (var item in items)
            _view.CreateIcon().Initialize(item.MainIcon);
        _view.SetMessage(items.Count == 0 ? "プレゼントボックスを 見てください。" : "");
        // Comes after the icons are created, because Fall goes through the children the grid has
        // by then.
        _view.Fall();
        _view.PlaySound("reward").Forget();
    }
}
