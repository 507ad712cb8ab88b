using Mirel.Engine;
using Tarvo.Data.DTO;

namespace Tarvo.View;

/// <summary>How much there is of what levels cost.</summary>
public sealed class SealReinforceHeaderView : BaseView
{
    public const float Width = 280;

    readonly AmountChip _levelUpItemCount = new(Width);

    public SealReinforceHeaderView()
    {
        _levelUpItemCount.Plus.Object.Active = false;
        _levelUpItemCount.Button.Interactable = false;
        _levelUpItemCount.Button.Feedback = null;
        this.Put(_levelUpItemCount).Sized(Width, 60);
    }

    public void Initialize(ItemDTO? item)
    {
        if (item is null)
            return;
        _levelUpItemCount.Amount.Text = $"{item.Quantity:N0}";
        SetImage(_levelUpItemCount.Icon, item.ItemMaster.AssetName, cancellation: Gone).Forget();
    }
}
