/*
 * Copies a seal's name, level and description into its row and puts a seal icon there. A seal
 * without a master gets an empty name.
 */
using Tarvo.View.Battle;

namespace Tarvo.Presenter.Battle;

/// <summary>A seal in the hand. A click on its card opens its details.</summary>
public sealed class PauseSealListItemPresenter : BasePresenter
{
    readonly PauseSealListItemView _view = new();

    public PauseSealListItemPresenter() => _view.Object.Add(this);

    public void SetBatleSealDTO(BattleSealDTO seal)
    {
        _view.SetSealName(seal.SealMaster?.Name ?? "");
        _view.SetLevel(seal.Level);
        _view.SetSealDescription(seal.AbilityDescription);
        var icon = _view.CreateSealIcon();
        icon.Initialize(seal, isSpecial: false, isPause: true);
        // The icon handles the click, so the whole card acts as if the icon itself were released.
        _view.OnClickAsObservable.Subscribe(_ => icon.OnPointerUp()).AddTo(this);
    }
}
