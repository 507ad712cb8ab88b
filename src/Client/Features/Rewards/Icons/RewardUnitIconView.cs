/*
 * Shows a unit's rarity and element at once, while its picture follows from a load that runs in
 * the background.
 */
using Tarvo.Data.Container;

namespace Tarvo.View;

/// <summary>A unit among rewards, with its rarity as a number.</summary>
public sealed class RewardUnitIconView : BaseView
{
    readonly IconFrame _frame = new();
    CancellationTokenSource? _loading;

    public RewardUnitIconView()
    {
        _frame.Place.Stretch();
        this.Put(_frame).Sized(120, 120);
    }

    public void SetIcon(UnitMaster unitMaster)
    {
        (_frame.LabelText, _frame.Element) = ($"{unitMaster.Rarity}", unitMaster.ElementType.ToArt());
        Load(unitMaster.IconName).Forget();
    }

    async Task Load(string assetName)
    {
        var token = Tasks.Renew(ref _loading, Gone).Token;
        // Checks the token again after the await, because a cancelled load may still deliver a
        // picture, which would then replace a newer unit's.
        if (await LoadTextureAsset(assetName, cancellation: token) is { } icon && !token.IsCancellationRequested)
            _frame.Picture = icon;
    }
}
